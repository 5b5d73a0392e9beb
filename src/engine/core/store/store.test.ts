/*
 * Drives a real store through its actions and reads the outcome from its state, with a memory
 * store in place of the device. The tests open a store of their own, so no state passes from one
 * to the next. They cover the side and bottom menus, the exchange and reset of the app definition,
 * and the split between the previewer's user and the app's state.
 */
import { expect, test } from 'vitest';
import { buildMemoryStore } from '../../../../test/memoryStore';
import type { BuildOrders } from '../model';
import {
  type AppAction,
  buildAppResetAction,
  buildAppUpdatePaletteColorsActionAction,
  buildAppUpdateRouteStackAction,
  buildAppSetIsBottomMenuOpenedAction as openSheet,
  buildAppSetIsSideMenuOpenedAction as openSideMenu,
  buildAppSetTransitionBottomMenuAction as setSheetTransition,
  buildAppSetTransitionSideMenuAction as setSideTransition,
} from './actions';
import { selectApplicationFontFamily, selectCurrentRendererUser } from './selectors';
import { appBootAction, createAppStore, setRendererCurrentUser } from './store';

const openStore = (buildOrders: BuildOrders = {}) =>
  createAppStore({ appId: 'app', projectId: 'project', buildOrders, storage: buildMemoryStore() });

const slide = { type: 'SlideRight', speed: 'Fast' } as const;
/**
 * A toggle without an argument turns the state round, so two of them end at false. The last two
 * rows dispatch the same two actions in opposite order: a slide set after opening leaves all three
 * fields, one set before opening leaves just isOpened.
 */
const cases: { what: string; actions: AppAction[]; menu: object }[] = [
  { what: 'opens and closes by turns', actions: [openSideMenu(), openSideMenu()], menu: { isOpened: false } },
  { what: 'stays closed', actions: [openSideMenu(false)], menu: { isOpened: false } },
  { what: 'stays open', actions: [openSideMenu(true), openSideMenu(true)], menu: { isOpened: true } },
  {
    what: 'moves once it is open',
    actions: [openSideMenu(true), setSideTransition(slide)],
    menu: { isOpened: true, transition: 'SlideRight', speed: 'Fast' },
  },
  {
    what: 'loses its movement when it opens',
    actions: [setSideTransition(slide), openSideMenu(true)],
    menu: { isOpened: true },
  },
];
test.each(cases)('the side menu $what', ({ actions, menu }) => {
  const store = openStore();
  for (const action of actions) store.dispatch(action);
  // toEqual passes over fields that are undefined, so a cleared transition may be absent or
  // undefined.
  expect(store.getState().appState.sideMenuContext).toEqual(menu);
});

test('an open sheet stays open when its movement ends', () => {
  const store = openStore();
  store.dispatch(openSheet(true));
  store.dispatch(setSheetTransition(slide));
  store.dispatch(setSheetTransition());
  expect(store.getState().appState.bottomMenuContext).toEqual({ isOpened: true });
});

test('a new definition takes the place of the old one under the open pages; a reset ends everything', () => {
  const store = openStore({ palette: { shadeBases: { primary: '#000', accent: '#111' } } });
  // Kept by reference, because the reset at the end must bring back this very object and not a
  // copy.
  const first = store.getState().appState;
  const colors = { primary: '#222', secondary: '#333', black: 'black' };
  store.dispatch(buildAppUpdatePaletteColorsActionAction(colors));
  // The new colors replace the old set as a whole: accent is gone, not merged in.
  expect(store.getState().appState.buildOrders?.palette?.shadeBases).toEqual(colors);

  const routes = [{ pageId: 'home', params: {}, key: 'a' }];
  store.dispatch(buildAppUpdateRouteStackAction(routes));
  const pages = { home: { id: 'home', tag: 'page' } } as const;
  appBootAction(store)({ appId: 'next', projectId: 'project', buildOrders: { fontFamily: '', pages } });
  const { appState } = store.getState();
  expect(appState).toMatchObject({ appId: 'next', routeStack: routes });
  // The control index has to be built anew from the next definition, and it holds the page object
  // itself.
  expect(appState.flattedControls?.get('home')?.control).toBe(pages.home);
  expect(selectApplicationFontFamily(store.getState())).toBe('Arial');

  store.dispatch(buildAppResetAction());
  expect(store.getState().appState).toBe(first);
});

test('the previewer’s user is kept apart from the app', () => {
  const store = openStore();
  const { appState } = store.getState();
  const user = { uid: 'u1' } as Parameters<ReturnType<typeof setRendererCurrentUser>>[0];
  setRendererCurrentUser(store)(user);
  expect(selectCurrentRendererUser(store.getState())).toBe(user);
  // The same reference shows that the app's slice was not even copied, so what is drawn from it
  // stays as it is.
  expect(store.getState().appState).toBe(appState);
});
