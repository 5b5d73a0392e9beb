/*
 * Builds the one root object that ties store, backend, routing and sessions together. State is
 * read from the store at each call and changed by dispatching actions; what isn't in the store,
 * such as `userInfo` and `appParams`, lives on the root itself. A route change goes through the
 * store first and then releases what the former page left running. The end of a session goes
 * further: it clears the user's data, puts the first definition back and may lead to the start
 * page.
 */
import type { FirebaseServices } from '../../../platform/contracts';
import { cloudFunctions } from '../backend/cloudFunctions';
import { databaseCore } from '../backend/databaseCore';
import { buildFunctionLogger } from '../backend/functionLogger';
import { readUserInfo } from '../backend/userInfo';
import type { Route, UnknownRecord } from '../model';
import { makeShortId } from '../shortId';
import * as actions from '../store/actions';
import type { AppState } from '../store/appState';
import { closePageOverlays } from '../store/overlays';
import { setObjectPropByPath } from '../values';
import { buildPageWork } from './pageWork';
import type { RootProcessor as Root } from './processorTypes';
import { buildRoutingHandler, findInitialPageId } from './routing';
import { buildRuns } from './runs';
import { buildSessions, type Session } from './session';
import type { ControlRunContext } from './stepContract';

export type RootServices = Pick<
  Root,
  'alert' | 'dispatch' | 'isInDevelopment' | 'firebase' | 'platformOS' | 'getLanguageLocale' | 'environment'
> & {
  /**
   * A function and not the state itself, since each dispatch may put a new state in place.
   */
  getApplicationState: () => AppState;
  onClearListeners?: () => void;
  /** Removes what the device keeps of a session that has ended. */
  onLoggedOut?: () => void;
};

/** What all processors of a run share: the way to the store, the backend and everything that pages leave running. */
export function RootProcessor({
  getApplicationState,
  onClearListeners,
  onLoggedOut,
  ...services
}: RootServices): Root {
  const { dispatch, firebase } = services;
  // Taken once, before anything can change it: the store's `buildOrders` may be different later,
  // and `resetDefinition` needs the first ones.
  const embeddedDefinition = getApplicationState().buildOrders;
  const getControlInfoById = (id: string) => getApplicationState().flattedControls?.get(id);

  // Turns an action builder into a method that takes the same arguments, builds the action and
  // dispatches it.
  const send =
    <Arguments extends unknown[]>(build: (...payload: Arguments) => actions.AppAction) =>
    (...payload: Arguments): void => {
      dispatch(build(...payload));
    };
  const getRoutingState = () => getApplicationState().routeStack;
  const getFlattedControls = () => getApplicationState().flattedControls;
  const setIsLoadingPageOpened = send(actions.buildAppSetIsLoadingPageOpenedAction);
  const pageWork = buildPageWork(firebase);
  // Those who wait for a user that isn't loaded; `setUserInfo` wakes them.
  const waitingForUserInfo: (() => void)[] = [];

  /** However a session ends, the next person finds nothing of it. */
  const endSession = ({ phase }: Session) => {
    // Runs as a callback of `buildSessions`, and uses `root`, which is assigned further down. That
    // works because nothing calls it before `root` exists.
    root.setUserInfo(undefined);
    root.appParams = {};
    root.databaseCore.cleanListeners('session');
    closeLoader();
    closePageOverlays(root, getApplicationState());
    onLoggedOut?.();
    // A sign-in that fails has shown nothing yet, and keeps what was typed.
    if (phase !== 'signingIn') root.resetDefinition();
    // Comes after the reset, so that the start page opens on the restored definition and not on
    // the former person's.
    if (!phase) startOver();
  };
  const startOver = () => {
    const pageId = findInitialPageId(embeddedDefinition?.pages);
    // Before the first page is open there is nothing to lead away from, and without a start page
    // nowhere to go.
    if (!pageId || !root.routing.getCurrentPageId()) return;
    // The start page may be the very one on top. Without `isAfresh` it would then not be opened
    // anew.
    root.routing.push({ pageId, isAfresh: true });
    root.routing.cleanPreviousAfterReplace();
    // Where somebody is signed in already, a request to sign in again would be wrong.
    if (firebase.auth().currentUser) return;
    root.alert('Tu sesión terminó', 'Inicia sesión de nuevo para continuar.');
  };
  // The uid is passed as a function, so that sessions can compare the present user with the one
  // they began with.
  const getSession = buildSessions(() => firebase.auth().currentUser?.uid, endSession);
  const { runs, followRoutes, closeLoader } = buildRuns({
    getRoutingState,
    getFlattedControls,
    getSession,
    setIsLoadingPageOpened,
  });
  const updateRoutingState = (routes: Route[]) => {
    // The store has to hold the new stack before `followRoutes` runs, because runs read the routes
    // from there through `getRoutingState`. Overlays are closed only when it reports true.
    dispatch(actions.buildAppUpdateRouteStackAction(routes));
    if (followRoutes()) closePageOverlays(root, getApplicationState());
  };

  // The methods name `root` and not `this`, so they can be taken off the object and passed on. The
  // registrations of the page work become methods of the root itself.
  const root: Root = {
    ...services,
    ...pageWork.registrations,
    databaseCore: databaseCore({
      database: firebase.database(),
      getDatabaseCache: () => getApplicationState().dbCache,
    }),
    cloud: buildCloud(firebase),
    routing: buildRoutingHandler({
      maxRoutesOnStack: 40,
      getRoutingStack: getRoutingState,
      onSetRoutingStack: updateRoutingState,
    }),
    runs,
    createFunctionLogger: async (functionId) => {
      const { appId } = getApplicationState();
      // Thrown within an async function, so the caller gets a rejected promise.
      if (!appId) throw new Error('To build a funciton logger an app id is required');
      return buildFunctionLogger({
        appId,
        functionId,
        database: firebase.database(),
        generateId: makeShortId,
        getTimestamp: Date.now,
      });
    },

    getSession,
    setUserInfo: (info) => {
      root.userInfo = info;
      // Only a loaded user wakes the waiting; `undefined` leaves them in the list. `splice(0)`
      // empties the list before the first one resumes, so nobody is woken twice, and whoever
      // starts to wait meanwhile is kept for the next time.
      if (info) for (const resume of waitingForUserInfo.splice(0)) resume();
    },
    waitForUserInfo: async () => {
      // Resolves without a wait when the user is there. With nobody signed in that holds too,
      // since the object with null fields is a loaded user.
      if (!root.userInfo) await new Promise<void>((resume) => waitingForUserInfo.push(resume));
    },
    loadFirebaseUserInfo: async () => {
      const { appId, projectId } = getApplicationState();
      // Without these ids no record can be named. The promise then resolves and `userInfo` stays
      // as it was, so `followUser` sets no retry.
      if (!appId || !projectId) return;
      const getUid = () => firebase.auth().currentUser?.uid;
      // Noted before the read, to be compared after it: if 'u1' signs out while the record is on
      // its way, 'u1' meets undefined and the result is dropped. A failed read rejects, which is
      // what makes `followUser` try again.
      const uid = getUid();
      const info = await readUserInfo(firebase, { appId, projectId });
      // Someone else has signed in meanwhile, or nobody is signed in any more: that change loads for itself.
      if (getUid() === uid) root.setUserInfo(info);
    },
    setUserUid: (uid) => {
      root.userUid = uid;
    },

    getProjectId: () => getApplicationState().projectId,
    getAppId: () => getApplicationState().appId,
    getRoutingState,
    getBottomMenuContext: () => getApplicationState().bottomMenuContext,
    getQuestion: () => getApplicationState().openConfirmAlert,
    getBuildOrders: () => getApplicationState().buildOrders,
    getFlattedControls,
    getAPIInformationById: (id) => getApplicationState().buildOrders?.apis?.[id],
    getControlInfoById,
    // An unknown id gives null here, but undefined from `getControlInfoById`.
    getControlById: (id) => getControlInfoById(id)?.control ?? null,

    updateRoutingState,
    resetDefinition: () => {
      const { appId, projectId } = getApplicationState();
      // Checked before anything is touched: either the whole reset happens or none of it.
      if (!appId || !projectId || !embeddedDefinition) return;
      // Lists that are still being filled would go on with the former person's rows.
      root.cleanListeners();
      // These two aren't in the store, so the boot action below wouldn't clear them.
      root.controlsExtraData = {};
      root.controlsRunContext = {};
      dispatch(actions.buildAppBootAction({ appId, projectId, buildOrders: embeddedDefinition }));
    },
    updateControlById: send(actions.buildAppUpdateControlByIdAction),
    updateControlPropByPathIfExist: send(actions.buildAppUpdateControlPropByPathIfExistAction),
    updateControlToList: send(actions.buildAppUpdateControlToListAction),
    updateSwiperContent: send(actions.buildAppUpdateSwiperContentAction),
    addItemsToFlatList: send(actions.buildAppAddItemsToFlatListAction),
    updateRenderDBCache: send(actions.buildAppUpdateDbCacheAction),
    updateApplicationPaletteColors: send(actions.buildAppUpdatePaletteColorsActionAction),
    setIsSideMenuOpened: send(actions.buildAppSetIsSideMenuOpenedAction),
    setTransitionSideMenu: send(actions.buildAppSetTransitionSideMenuAction),
    setIsBottomMenuOpened: send(actions.buildAppSetIsBottomMenuOpenedAction),
    setTransitionBottomMenu: send(actions.buildAppSetTransitionBottomMenuAction),
    setIsLoadingPageOpened,
    openCamera: send(actions.buildAppOpenCameraAction),
    openInputDialog: send(actions.buildAppUpdateInputdialogContextAction),
    openAlert: send(actions.buildAppUpdateAlertContextAction),
    openConfirmAlert: send(actions.buildAppUpdateConfirmAlertContextAction),
    openAdMobInterstitialAds: send(actions.buildAppUpdateAdmobInterstitialContextAction),
    openImageViewer: send(actions.buildAppOpenImageViewer),
    localStorage: {
      getData: () => getApplicationState().localStorage.data,
      update: send(actions.buildAppUpdateLocalStorageAction),
      clean: send(actions.buildAppCleanLocalStorageAction),
      addListener: send(actions.buildAppAddLocalStorageListenerAction),
      cleanListeners: send(actions.buildAppCleanLocalStorageListenersAction),
    },

    appParams: {},
    setAppParam: (name, value) => {
      root.appParams[name] = value;
    },
    controlsExtraData: {},
    setControlExtraData: ({ controlId, path, data }) => {
      // For the control 'password' and the path 'a.b' the keys are ['password', 'a', 'b']. Without
      // a path the data takes the place of all that is kept for the control.
      const keys = [controlId, ...(path ? path.split('.') : [])];
      root.controlsExtraData = setObjectPropByPath<UnknownRecord>(root.controlsExtraData, keys, data);
    },
    controlsRunContext: {},
    setControlRunContext: (id, context) => {
      root.controlsRunContext[id] = context;
    },
    getControlRunContext: (id): ControlRunContext | undefined => root.controlsRunContext[id],

    cleanListeners: () => {
      // List updaters go first, so that no list is still being filled while the reads that feed it
      // are ended.
      pageWork.cancelListUpdaters();
      root.databaseCore.cleanListeners();
      pageWork.cancelRest();
      root.localStorage.cleanListeners();
      onClearListeners?.();
    },
    destroy: () => {
      root.cleanListeners();
      // `cleanListeners` names no span; reads that last as long as the session need this call of
      // their own.
      root.databaseCore.cleanListeners('session');
    },
  };
  // Subscribed only now, as the listener needs the finished root. From here on each route change
  // that routing reports ends the page's work.
  root.routing.subscribe(() => root.cleanListeners());
  return root;
}

function buildCloud({ functions }: FirebaseServices): Root['cloud'] {
  // `functions()` is asked for at each call and not when the root is built. The type of `name`
  // ties every entry below to a function that `Root['cloud']` lists.
  const call =
    (name: keyof Root['cloud']) =>
    (payload: UnknownRecord): Promise<unknown> =>
      cloudFunctions[name](functions())(payload);
  return {
    rendererLogIn: call('rendererLogIn'),
    rendererUpdateCloudMessageToken: call('rendererUpdateCloudMessageToken'),
    saveMemberData: call('saveMemberData'),
    rendererChangeMyPassword: call('rendererChangeMyPassword'),
    executeAppProcessCloud: call('executeAppProcessCloud'),
    renderForgetPassword: call('renderForgetPassword'),
  };
}
