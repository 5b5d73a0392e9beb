import type { ApiModuleDefinition } from '../../../../engine/core/model';
import { processes } from '../../processes';
import {
  answer,
  input,
  optionalId,
  processBody,
  runProcess,
  type Step,
  type StepId,
  step,
  text,
  userId,
} from '../../vocabulary';
import { read } from './database';

/**
 * The index in which clients search for professionals. These processes run on
 * the server, which also writes the index; phones only ask for them.
 */

const removeEntry = (id: StepId, success: StepId | undefined, error: StepId | undefined) =>
  step(
    id,
    'apiModule',
    { indexName: text('Profesionistas'), objectID: userId },
    { success: [answer(success, 'success')], error: [answer(error, 'error')] },
    { moduleDefinition: deleteObject },
  );

const field = (label: string) => ({ defaultValue: '', helpText: '', label, required: true, type: 'string' });

const deleteObject: ApiModuleDefinition & Record<'apiId' | 'apiName' | 'moduleId', string> = {
  apiId: '-LxqU5qvkV2UB_DOuXHQ',
  apiName: 'Algolia',
  description: 'Delete object',
  endPoint: '1/indexes',
  inputFields: { indexName: field('indexName'), objectID: field('objectID') },
  moduleId: '-LxqaVxEsexDDyNY-uSf',
  name: 'Delete object',
  outputFields: { result: { path: 'data', type: 'object' } },
  requestDefinition: {
    concatParams: [
      { type: 'field', value: 'indexName' },
      { type: 'field', value: 'objectID' },
    ],
    shouldOmitEmptyParameters: false,
  },
  requestType: 'DELETE',
};

export const searchIndexProcesses = [
  processBody(processes.updateIndex, [
    read(
      'func_8pEv96UkHrhtzvETsVQxNt',
      ['Solicitudes', input('id')],
      { onNoData: [answer('func_ayggEfpzRpLWYWomxC8HB6', 'Error')] },
      { note: 'Data' },
    ),
  ]),
  processBody(processes.removeFromIndex, [
    removeEntry('func_12ZuYqa4CczKyyEgwrBpC6', 'func_syuEMWRnYQ7Qv3d9jaRrik', 'func_iXDGYLfPM5dGHi4eUWt6nh'),
  ]),
];

/**
 * Brings the own entry up to date. Each start does so too, and makes up for what failed. Without steps
 * for either end nobody waits for the index, or is told that it takes long.
 */
export const updateSearchIndex = optionalId((ends?: { done: Step[]; failed: Step[] }) =>
  runProcess(
    processes.updateIndex,
    { id: userId },
    ends ? { Exito: ends.done, Error: ends.failed } : { onWaiting: [] },
  ),
);

/** `then` runs when the index has answered, has failed to, and when it takes long. */
export const leaveSearchIndex = (then: Step[] = []) =>
  runProcess(processes.removeFromIndex, undefined, { success: then, error: then, onWaiting: then });
