/*
 * Defines two cloud processes around the current user's entry: one deletes it from the search
 * index through an API call, the other reads the user's approved request. The call is described by
 * a module definition kept here, and the step supplies the values for its inputs.
 */
import type { ApiModuleDefinition } from '../../../engine/core/model';
import { read } from '../steps/shared/database';
import { answer, processBody, type StepId, step, text, userId } from '../vocabulary';

/** Two more processes for the search index. */

const signatures = {
  removeFromIndex2: {
    id: '9kDgKf1cqu2bvNsjduE1WW',
    name: 'Eliminar Algolia',
    inputs: [],
    outcomes: ['error', 'success'],
    description: 'Elimina el restaurante de algolia',
    runsInCloud: true,
  },
  saveInIndex: {
    id: 'sCYJAGjTJSVZccAVGGPzkh',
    name: 'Guardar en algolia',
    inputs: ['Restaurante id'],
    outcomes: ['Error', 'Exito'],
    runsInCloud: true,
  },
} as const;

/**
 * Maps the two ends of the call to the process's outcomes, success and error. It refers to
 * deleteObject, declared further down, which works because the function is first called after that
 * constant has its value.
 */
const removeEntry = (id: StepId, success: StepId | undefined, error: StepId | undefined) =>
  step(
    id,
    'apiModule',
    { indexName: text('Profesionistas'), objectID: userId },
    { success: [answer(success, 'success')], error: [answer(error, 'error')] },
    { moduleDefinition: deleteObject },
  );

/**
 * Label and key are kept equal by the callers, and each input made this way is a required string.
 */
const field = (label: string) => ({ defaultValue: '', helpText: '', label, required: true, type: 'string' });

/**
 * The order in concatParams matters: index name first, then object id, as Algolia's path for
 * deleting an object expects. The names there must match both the keys of inputFields and the
 * values that removeEntry passes.
 */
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

const saveInIndex = processBody(signatures.saveInIndex, [
  read('func_enpP7iFRifAc92LqC7FMHu', ['Solicitudes aprobadas', userId]),
]);

const removeFromIndex2 = processBody(signatures.removeFromIndex2, [
  removeEntry('func_4EVxJ1jR7i5WZFj8jaToRE', 'func_2xSWDJpjoDLHGKiQzR8n3U', 'func_rjpQjo2RcJNDNn2RMkznb9'),
]);

export const unusedSearchIndex = {
  processes: [saveInIndex, removeFromIndex2],
  steps: [],
};
