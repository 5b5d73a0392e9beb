/*
 * Shows whether the cost of updating a control grows with the definition around it. The app's
 * definition is copied ten times under new ids, each size gets its own store, and both stores
 * receive updates to the same controls. Nothing is rendered, so the figure covers dispatching
 * alone.
 */
import { buildOrders } from '../src/app/definition';
import type { BuildOrders, ControlRecord, PageRecord } from '../src/engine/core/model';
import { buildAppUpdateControlByIdAction } from '../src/engine/core/store/actions';
import { flatBuildOrdersControls } from '../src/engine/core/store/controlIndex';
import { createAppStore } from '../src/engine/core/store/store';
import { type Measurement, timeInTurns } from './measurement';

/** Sets a field of one control again and again, in the app's definition and in one ten times as large. */

const updatesPerRound = 2000;
const rounds = 60;

const storage = { get: async () => null, set: async () => {}, remove: async () => {} };

/**
 * Copies the whole subtree, since each nested control needs an id of its own too.
 */
const withOtherIds = <Control extends ControlRecord>(control: Control, suffix: string): Control => ({
  ...control,
  id: control.id + suffix,
  ...(control.controls && { controls: control.controls.map((child) => withOtherIds(child, suffix)) }),
});

function repeatDefinition(definition: BuildOrders, times: number): BuildOrders {
  const pages: Record<string, PageRecord> = {};
  const functions: NonNullable<BuildOrders['functions']> = {};
  for (let copy = 0; copy < times; copy++) {
    // The first copy keeps its ids, so the controls picked from the small definition exist in the
    // large one as well. With `times` at 10, the others end in `-1` to `-9`.
    const suffix = copy === 0 ? '' : `-${copy}`;
    for (const page of Object.values(definition.pages ?? {})) {
      pages[page.id + suffix] = withOtherIds(page, suffix);
    }
    for (const step of Object.values(definition.functions ?? {})) functions[step.id + suffix] = step;
  }
  return { ...definition, pages, functions };
}

/** The same controls in both definitions, so that only the size around them differs. */
function findControls(definition: BuildOrders): ControlRecord[] {
  const index = flatBuildOrdersControls(definition);
  const controls: ControlRecord[] = [];
  const look = (control: ControlRecord) => {
    // Takes only controls without a `controls` list that the index knows by a path. Even an empty
    // list rules a control out.
    if (index.get(control.id)?.path && !control.controls) controls.push(control);
    control.controls?.forEach(look);
  };
  Object.values(definition.pages ?? {}).forEach(look);
  return controls;
}

function buildRound(definition: BuildOrders, controls: ControlRecord[]): () => number {
  const store = createAppStore({ appId: 'app', projectId: 'project', buildOrders: definition, storage });
  let count = 0;
  return () => {
    const start = performance.now();
    for (let update = 0; update < updatesPerRound; update++) {
      // Counts on from round to round, so each update writes a new number. The controls take
      // turns: with 300 of them, update 301 goes to index 1 again.
      count += 1;
      const control = controls[count % controls.length];
      store.dispatch(buildAppUpdateControlByIdAction({ control, dataToUpdate: { value: count } }));
    }
    return performance.now() - start;
  };
}

export async function measure(): Promise<Measurement> {
  const controls = findControls(buildOrders);
  const small = buildRound(buildOrders, controls);
  const large = buildRound(repeatDefinition(buildOrders, 10), controls);
  return {
    name: '2,000 control updates in ten times the definition, against the app alone',
    ...(await timeInTurns([large, small], { rounds })),
    limit: 1.3,
  };
}
