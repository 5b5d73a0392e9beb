/*
 * Checks what a run may still do when its steps arrive after the user, another run or a sign-out
 * has changed the situation. `openAna` starts an engine with a form above a list; `begin` fixes
 * the page and session of a run, and the function it returns executes named steps of that run
 * later. Between the two, the tests navigate directly or through other runs. They then compare the
 * values noted in `seen`, the open pages, the controls and the overlays.
 */
import { expect, onTestFinished, test } from 'vitest';
import { startBackend } from '../../../../local-backend/server';
import { startEngine } from '../../../../test/engine/startEngine';
import type { FunctionDefinitions } from '../../functions/contract';
import { modifyDOM } from '../../functions/controls/modifyDOM';
import { confirmationAlert } from '../../functions/dialogs/confirmationAlert';
import { togglePageLoader } from '../../functions/dialogs/togglePageLoader';
import { backSreen } from '../../functions/navigation/backSreen';
import { pushWindow } from '../../functions/navigation/pushWindow';
import { replaceTopPage } from '../../functions/navigation/replaceTopPage';
import { setAppValue } from '../../functions/navigation/setAppValue';
import { setPageValue } from '../../functions/navigation/setPageValue';
import { toggleBottomMenu } from '../../functions/navigation/toggleBottomMenu';
import { buildFunctionRunners, executeProcessesFactory } from '../../functions/runner';
import type { EntryVar, FunctionRecord } from '../model';
import type { RunStart } from './runs';

const text = (value: string): EntryVar => ({ source: 'string', value });
const field: EntryVar = { source: 'elements', subPath: 'field', property: 'value' };
const change = (id: string) => ({
  function: 'modifyDOM',
  entryVars: { element: text(id), property: text('value'), data: text('changed') },
});

const steps = {
  noteId: { function: 'note', entryVars: { value: { source: 'pageInputData', subPath: 'id' } } },
  noteField: { function: 'note', entryVars: { value: field } },
  setId: { function: 'setPageValue', entryVars: { key: text('id'), value: text('set') } },
  changeField: change('field'),
  changeTitle: change('title'),
  back: { function: 'backSreen' },
  open: {
    function: 'pushWindow',
    entryVars: {
      pageTransition: {
        source: 'pageTransition',
        subPath: { pageId: 'form', dataToSend: { id: text('new') } },
      },
    },
  },
  reopen: { function: 'replaceTopPage', entryVars: { pageTransition: { source: 'routeOpening' } } },
  ask: { function: 'confirmationAlert' },
  openSheet: { function: 'toggleBottomMenu' },
  showLoader: { function: 'togglePageLoader' },
  hideLoader: { function: 'togglePageLoader', entryVars: { onlyDisable: text('yes') } },
  lock: {
    function: 'setAppValue',
    entryVars: { key: text('lock'), value: text('taken') },
    callback: { onChanged: ['noteId'] },
  },
  signOut: { function: 'logout', callback: { successProcess: ['open'] } },
} satisfies Record<string, Omit<FunctionRecord, 'id'>>;

/** A list with the form of Ana above it. */
async function openAna(backendUrl?: string) {
  const engine = await startEngine({
    backendUrl,
    pages: {
      list: { controls: [{ id: 'title', tag: 'text' }] },
      form: { controls: [{ id: 'field', tag: 'ionitem' }] },
    },
  });
  onTestFinished(engine.stop);
  const { root } = engine;
  const seen: unknown[] = [];
  const functionDefinitions: FunctionDefinitions = {
    ...{ backSreen, pushWindow, replaceTopPage, setAppValue, setPageValue, toggleBottomMenu },
    ...{ modifyDOM, confirmationAlert, togglePageLoader },
    // `void` drops the length that `push` returns, which would otherwise become the output of the
    // step.
    note: ({ entryVars }) => void seen.push(entryVars.value),
    logout: async ({ callbacks, executeProcesses }) => {
      await engine.firebase.auth().signOut();
      return executeProcesses(undefined, callbacks.successProcess);
    },
  };
  // The steps are declared without an id; their key serves as one, so `begin` and the callbacks
  // can name them.
  const functions = Object.fromEntries(Object.entries(steps).map(([id, step]) => [id, { id, ...step }]));

  const openForm = (id: string) => {
    // Pushed on the routing itself, not by a run, so no run moves along with the new page.
    root.routing.push({ pageId: 'form', params: { id } });
    // Both records share the one control `field`, so opening a second form overwrites the value
    // seen on the first.
    root.updateControlById({ control: { id: 'field' }, dataToUpdate: { value: `words to ${id}` } });
  };
  root.routing.boot('list');
  openForm('ana');

  return {
    ...engine,
    seen,
    openForm,
    // The list was booted without params and appears by its page id, a form by its current `id`
    // value.
    open: () => root.getRoutingState()?.map(({ pageId, params }) => params.id ?? pageId),
    isLoading: () => engine.getState().loadingPageContext.isOpened,
    /** Begins a run. Its steps come whenever the test says so, as after an answer. */
    begin: (start: RunStart = { cause: 'press', controlId: 'field' }) => {
      // Built once per run, so every later call of the returned function acts for the same page
      // and session.
      const context = {
        processor: engine.processor.beginRun(start),
        itemContext: {},
        lastFunctionsOutputs: new Map(),
      };
      return (...ids: (keyof typeof steps)[]) =>
        executeProcessesFactory(context)(
          undefined,
          buildFunctionRunners(ids, { functions, functionDefinitions }),
        );
    },
  };
}

test('a late run keeps its own values, and leaves the same page for another record alone', async () => {
  const app = await openAna();
  const late = app.begin();
  app.root.routing.goBack();
  app.openForm('beto');
  // The run reads and sets the params of Ana's route, which it keeps after that has left the
  // stack. `field` now stands for Beto's later visit, so it is read from the controls kept when
  // Ana's page was left, and the change to it is refused.
  await late('noteId', 'noteField', 'setId', 'noteId', 'changeField', 'changeTitle');
  // None of these may take effect, as the run's page is no longer in front.
  await late('back', 'open', 'ask', 'openSheet', 'showLoader');

  expect(app.seen).toEqual(['ana', 'words to ana', 'set']);
  expect(app.open()).toEqual(['list', 'beto']);
  expect(app.root.getControlById('field')?.value).toBe('words to beto');
  // The list was open before: it is to show what has been stored.
  expect(app.root.getControlById('title')?.value).toBe('changed');
  // The alert is undefined, not merely closed, because the late run never got to open one.
  const { openConfirmAlert, bottomMenuContext } = app.getState();
  expect([openConfirmAlert, bottomMenuContext.isOpened, app.isLoading()]).toEqual([undefined, false, false]);
});

test('a late run leaves the same page alone that the user has gone back to', async () => {
  const app = await openAna();
  app.openForm('beto');
  const late = app.begin();
  app.root.routing.goBack();
  app.root.updateControlById({ control: { id: 'field' }, dataToUpdate: { value: 'more to ana' } });
  // Ana's visit is older than Beto's, so order alone would not protect it. It counts as opened
  // since because both visits use the same page and so the same controls.
  await late('noteField', 'changeField');
  expect([app.seen, app.root.getControlById('field')?.value]).toEqual([['words to beto'], 'more to ana']);
});

test('a run moves on with the page that it opens, and closes one page only', async () => {
  const app = await openAna();
  // The run that opens the page owns the loader, so both move on together: `noteId` reads the new
  // form and the loader stays up.
  await app.begin()('showLoader', 'open', 'noteId');
  expect([app.seen, app.isLoading()]).toEqual([['new'], true]);
  // The first step closes the new form. The run still belongs to that form, which is no longer in
  // front, so the second step does nothing. The loader belonged to the earlier run and closes when
  // its page is left.
  await app.begin()('back', 'back');
  expect([app.open(), app.isLoading()]).toEqual([['list', 'ana'], false]);
});

test('an answer is at home on every page, until it opens one itself', async () => {
  const app = await openAna();
  const answer = app.begin({ cause: 'answer' });
  app.openForm('beto');
  // Without a page of its own the run uses the top, hence `beto`. Opening a page binds it to that
  // page, so Carla's form, opened afterwards, is neither read nor closed by it.
  await answer('noteId', 'open');
  app.openForm('carla');
  await answer('noteId', 'back');
  expect([app.seen, app.open()]).toEqual([
    ['beto', 'new'],
    ['list', 'ana', 'beto', 'new', 'carla'],
  ]);
});

test('a page is opened again with the values that it was opened with', async () => {
  const app = await openAna();
  const before = app.begin();
  // `setId` changes the params of the route, but the copy taken at its opening still says `ana`,
  // and that is what the page is opened with again.
  await app.begin()('setId', 'reopen');
  // The replacement has a new key and is another visit, so a run begun on the former one cannot
  // close it.
  await before('back');
  expect(app.open()).toEqual(['list', 'ana']);
});

test('question, sheet and loader go with their page; an earlier run closes no later loader', async () => {
  const app = await openAna();
  // The order of these calls matters: the second run gets the greater number, and a run closes a
  // loader only if its owner's number is not above its own.
  const [earlier, later] = [app.begin(), app.begin()];
  await later('openSheet', 'ask', 'showLoader');
  await earlier('hideLoader');
  expect(app.isLoading()).toBe(true);

  // Another run than the loader's owner opens the page, so the loader is closed instead of being
  // taken along.
  await app.begin({ cause: 'message' })('open');
  const { openConfirmAlert, bottomMenuContext } = app.getState();
  expect([openConfirmAlert?.isOpened, bottomMenuContext.isOpened, app.isLoading()]).toEqual([
    false,
    false,
    false,
  ]);
});

test.each([
  { cause: 'event', goesBack: true },
  { cause: 'press', goesBack: false },
] as const)(
  'a tapped message acts on the page that an $cause has opened since: $goesBack',
  async ({ cause, goesBack }) => {
    const app = await openAna();
    const message = app.begin({ cause: 'message' });
    // An event leaves the tapped message waiting, so its run moves to the new form and `back`
    // returns to `ana`. A press ends that wait; the message stays with Ana's page, and its `back`
    // leaves `new` on top.
    await app.begin({ cause, controlId: 'field' })('open');
    await message('back');
    expect(app.open()?.at(-1)).toBe(goesBack ? 'ana' : 'new');
  },
);

test('a lock lets one of two presses through, and ends with the session as all runs but the one that signs out', async () => {
  const backend = await startBackend({ port: 0 });
  onTestFinished(backend.stop);
  const app = await openAna(backend.url);
  // Begun while nobody was signed in. Signing in fills the uid of the same session, so this run
  // does not end.
  const beforeSignIn = app.begin();
  await app.firebase.auth().signInWithEmailAndPassword('activo@example.com', 'tarvelio');
  await Promise.all([beforeSignIn('lock'), app.begin()('lock')]);
  // One entry means that `onChanged` ran for only one of the two presses. `splice(0)` also empties
  // the list for the second half.
  expect(app.seen.splice(0)).toEqual(['ana']);

  const late = app.begin();
  await app.begin()('signOut');
  await late('noteId');
  await app.begin()('lock');
  // The single `new` shows three things: the run that signed out still opened its page, the late
  // run noted nothing, and the lock could be taken again.
  expect(app.seen).toEqual(['new']);
});
