import { dataRoot } from '../../src/settings';
import type { Store } from '../store';
import { type Path, pathOf, read, type Tree } from '../tree';

type ProcessReply = { callbackKey: string; returnData?: Tree };

const failed: ProcessReply = { callbackKey: 'Error' };

/** Copies a record into the search index. Clients must find only who is approved. */
function copy(store: Store, uid: string, collection: string): ProcessReply {
  const record = read(store.get('database'), [...pathOf(dataRoot), collection, uid]);
  if (read(record, ['Status']) !== 'activo') return failed;
  store.set(indexed(uid), record);
  return { callbackKey: 'Exito' };
}

function remove(store: Store, uid: string): ProcessReply {
  store.set(indexed(uid), null);
  return { callbackKey: 'success' };
}

const indexed = (uid: string): Path => ['searchIndex', 'Profesionistas', uid];

/**
 * The four app processes that run on the server. They keep the clients' search
 * for professionals up to date; here the index is a node beside the database.
 * In a real search service the index is called `Profesionistas`, and the key of an
 * entry is the professional's uid. This app asks only for the first and the third.
 */
export const serverProcesses: Record<
  string,
  (store: Store, caller: string, inputs: Record<string, unknown>) => ProcessReply
> = {
  // "Actualizar algolia"
  appp_4Ucd65UnprxaUAJzcMJMBT: (store, caller, { id }) =>
    id === caller ? copy(store, caller, 'Solicitudes') : failed,
  // "Guardar en algolia"
  sCYJAGjTJSVZccAVGGPzkh: (store, caller) => copy(store, caller, 'Solicitudes aprobadas'),
  // "Eliminar Algolia", stored twice
  uC7Bpd19xZq2PY9bCZJhjP: remove,
  '9kDgKf1cqu2bvNsjduE1WW': remove,
};
