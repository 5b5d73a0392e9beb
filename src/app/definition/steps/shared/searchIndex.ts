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
import { settle } from './followUps';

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

/** Steps for either end. Without them nobody waits for the index, or is told that it takes long. */
interface Ends {
  done: Step[];
  failed: Step[];
}

const settled = (ends?: Ends) => [...(ends?.done ?? []), settle('searchIndex')];

/** Brings the own entry up to date, after a write with `owing('searchIndex')`. */
export const updateSearchIndex = optionalId((ends?: Ends) =>
  runProcess(
    processes.updateIndex,
    { id: userId },
    { Exito: settled(ends), ...(ends ? { Error: ends.failed } : { onWaiting: [] }) },
  ),
);

export const leaveSearchIndex = optionalId((ends?: Ends) =>
  runProcess(processes.removeFromIndex, undefined, {
    success: settled(ends),
    ...(ends ? { error: ends.failed } : { onWaiting: [] }),
  }),
);
