/*
 * Computes the next state of the running app from the former one and an action. Most cases replace
 * one member in a shallow copy, while changes to controls go through `changeDefinition`, which
 * hands out the definition with its index and stores both together. Former states are not written
 * to, so whoever compares references can tell what changed. Control changes need a definition in
 * the state, from the initial state or from BOOT; before that they have no effect.
 */
import type { LocalDataListener } from '../../../platform/contracts';
import type {
  AdMobInterstitialAdsContext,
  AlertContext,
  BuildOrders,
  CameraContext,
  ConfirmAlertContext,
  ImageViewerContext,
  InputDialogContext,
  LoadingPageContext,
  MenuContext,
  Route,
  TransitionSpec,
  UnknownRecord,
} from '../model';
import type { ControlListUpdate } from '../processor/processorTypes';
import { getValueByPathFromUnknown, setObjectPropByPath } from '../values';
import { type AppAction, appActionTypes as types } from './actions';
import { type ControlIndex, flatBuildOrdersControls } from './controlIndex';
import { addControlsToParent, type Definition, forgetRows, updateControlById } from './controlTree';
import { type DbCacheEntry, updateDatabaseCache } from './dbCache';
import { updateLocalData } from './localData';

export interface LocalStorageState {
  /**
   * Absent before the first boot or update, after a clean, and when the boot brought nothing.
   */
  data?: UnknownRecord;
  /** The start could not read the device's copy. It stays as it is, and what changes lasts until the app ends. */
  isUnread?: boolean;
  /** By the path that they were registered with. */
  listeners: Record<string, LocalDataListener[]>;
  /**
   * The payload of the latest update as it was given, not the merged result. Cleaning keeps it,
   * and booting the storage drops it.
   */
  lastUpdates?: UnknownRecord;
}

/** Everything that the running app shows and remembers. */
export interface AppState {
  appId?: string;
  projectId?: string;
  buildOrders?: BuildOrders;
  /**
   * Index over `buildOrders`. Its entries hold the same record objects as the definition, so
   * neither may be replaced without the other.
   */
  flattedControls?: ControlIndex;
  routeStack?: Route[];
  dbCache: DbCacheEntry[];
  localStorage: LocalStorageState;
  openCameraParams?: CameraContext;
  openInputDialog?: InputDialogContext;
  openAlert?: AlertContext;
  openConfirmAlert?: ConfirmAlertContext;
  openAdMobInterstitialAds?: AdMobInterstitialAdsContext;
  loadingPageContext: LoadingPageContext;
  sideMenuContext: MenuContext;
  bottomMenuContext: MenuContext;
  customFontName?: string;
  openImageViewer: ImageViewerContext;
}

/**
 * What a store can start with. The remaining members have fixed first values.
 */
type InitialAppState = Pick<
  AppState,
  'appId' | 'projectId' | 'buildOrders' | 'flattedControls' | 'customFontName'
>;

export function buildApplicationStateReducer(initialAppState: InitialAppState) {
  // Shared by the default parameter and RESET, so a case that wrote into its state could spoil
  // every later reset.
  const firstState: AppState = {
    ...initialAppState,
    dbCache: [],
    localStorage: { listeners: {} },
    loadingPageContext: { isOpened: false },
    sideMenuContext: { isOpened: false },
    bottomMenuContext: { isOpened: false },
    openImageViewer: { isOpened: false },
  };

  return (state: AppState = firstState, action: AppAction): AppState => {
    switch (action.type) {
      case types.UPDATE_ROUTE_STACK:
        return { ...state, routeStack: action.payload };
      // Returns to the initial definition and also empties the cache, the local data and the
      // listeners held in memory.
      case types.RESET:
        return firstState;
      // Keeps what the payload does not name, such as the route stack, the cache and the local
      // storage. The index is built anew because its entries must hold the records of the new
      // definition.
      case types.BOOT:
        return {
          ...state,
          ...action.payload,
          flattedControls: flatBuildOrdersControls(action.payload.buildOrders),
        };

      case types.UPDATE_CONTROL_BY_ID: {
        const { control, dataToUpdate } = action.payload;
        // An unknown id makes `updateControlById` throw, so the dispatch fails and the former
        // state stays.
        return changeDefinition(state, (definition) =>
          updateControlById({ ...definition, controlId: control.id, dataToUpdate }),
        );
      }
      case types.UPDATE_CONTROL_PROP_BY_PATH_IF_EXIST: {
        const { controlId, propPath, value } = action.payload;
        return changeDefinition(state, (definition) => {
          const control = definition.flattedControls.get(controlId)?.control;
          // Strict comparison: an equal string or number ends here, but a new array with the same
          // content counts as a change. Returning the given definition keeps the state object
          // itself.
          if (!control || getValueByPathFromUnknown(control, propPath) === value) return definition;
          const dataToUpdate = setObjectPropByPath(control, propPath, value);
          return updateControlById({ ...definition, controlId, dataToUpdate });
        });
      }
      case types.UPDATE_CONTROL_TO_LIST:
        return changeDefinition(state, (definition) => turnIntoList(definition, action.payload));
      case types.ADD_ITEMS_TO_FLAT_LIST: {
        const { controlId, controls, listControlsInfo } = action.payload;
        return changeDefinition(state, ({ buildOrders, flattedControls }) => {
          const list = flattedControls.get(controlId)?.control;
          // The wrapper object is new, but `changeDefinition` compares `buildOrders` alone, so the
          // state still stays the same.
          if (!list) return { buildOrders, flattedControls };
          // Earlier rows remain, so the index is extended without forgetting any. The paths in
          // `listControlsInfo` must count on from them: after five rows, the next one has position
          // 5, not 0.
          return updateControlById({
            buildOrders,
            flattedControls: flattedControls.with(Object.values(listControlsInfo)),
            controlId,
            dataToUpdate: { controls: [...(list.controls ?? []), ...controls] },
          });
        });
      }
      case types.UPDATE_SWIPER_CONTENT: {
        const { controlId, listItemControlTemplate, controls, functionsToUpdate } = action.payload;
        // Works from the inside out: `forgetRows` treats the index, the update turns the control
        // into a swiper, and only then do the new controls go in. The payload brings no index
        // entries, so `addControlsToParent` makes them. An unknown id throws here instead of being
        // ignored.
        return changeDefinition(state, (definition) =>
          addControlsToParent({
            ...updateControlById({
              ...definition,
              flattedControls: forgetRows(definition.flattedControls, controlId),
              controlId,
              functionsToUpdate,
              dataToUpdate: { tag: 'Swiper', isHidden: true, listItemControlTemplate },
            }),
            parentId: controlId,
            controlsToAdd: controls,
          }),
        );
      }
      case types.UPDATE_PALETTE_COLORS: {
        const { primary, secondary, black } = action.payload;
        // Replaces the three shade bases as a whole and keeps the rest of the palette. No control
        // record changes, so the index can stay.
        return changeDefinition(state, ({ buildOrders, flattedControls }) => ({
          buildOrders: {
            ...buildOrders,
            palette: { ...buildOrders.palette, shadeBases: { primary, secondary, black } },
          },
          flattedControls,
        }));
      }

      case types.UPDATE_DB_CACHE: {
        const { dbCache: currentCacheData } = state;
        // The clock is read here, so the same state and action can give different results at
        // different times.
        const currentTimeInMillis = Date.now();
        return {
          ...state,
          dbCache: updateDatabaseCache({ currentCacheData, currentTimeInMillis, ...action.payload }),
        };
      }
      case types.OVERWRITE_DB_CACHE:
        return { ...state, dbCache: action.payload };

      case types.UPDATE_LOCAL_STORAGE: {
        const data = updateLocalData(state.localStorage.data, action.payload);
        return { ...state, localStorage: { ...state.localStorage, data, lastUpdates: action.payload } };
      }
      case types.CLEAN_LOCAL_STORAGE:
        // After a clean, the content is known to be empty, so the unread mark goes too. Listeners
        // stay registered.
        return { ...state, localStorage: { ...state.localStorage, data: undefined, isUnread: false } };
      case types.BOOT_LOCAL_STORAGE:
        // Listeners start from nothing, so those registered before this action are gone. `{}` is
        // truthy and counts as read; only a missing payload sets the mark.
        return {
          ...state,
          localStorage: { listeners: {}, data: action.payload, isUnread: !action.payload },
        };
      case types.CLEAN_LOCAL_STORAGE_LISTENERS:
        return { ...state, localStorage: { ...state.localStorage, listeners: {} } };
      case types.ADD_LOCAL_STORAGE_LISTENER: {
        const { path, listener } = action.payload;
        const { listeners } = state.localStorage;
        // `Object.hasOwn` matters for a path such as `constructor`: plain access would find the
        // inherited function, and spreading that throws. A listener that is added twice is kept
        // twice.
        return {
          ...state,
          localStorage: {
            ...state.localStorage,
            listeners: {
              ...listeners,
              [path]: [...(Object.hasOwn(listeners, path) ? listeners[path] : []), listener],
            },
          },
        };
      }

      case types.SET_IS_SIDE_MENU_OPENED: {
        // The default applies to `undefined` alone, so an explicit `false` closes the menu. With
        // the menu open, a missing payload gives `!true` and closes it as well.
        const { payload: isOpened = !state.sideMenuContext.isOpened } = action;
        // The new context holds `isOpened` alone, so a transition set earlier does not outlast
        // this action.
        return { ...state, sideMenuContext: { isOpened } };
      }
      case types.SET_IS_BOTTOM_MENU_OPENED: {
        const { payload: isOpened = !state.bottomMenuContext.isOpened } = action;
        return { ...state, bottomMenuContext: { isOpened } };
      }
      case types.SET_TRANSITION_SIDE_MENU:
        return { ...state, sideMenuContext: withTransition(state.sideMenuContext, action.payload) };
      case types.SET_TRANSITION_BOTTOM_MENU:
        return { ...state, bottomMenuContext: withTransition(state.bottomMenuContext, action.payload) };

      // This and the following cases replace the whole member. Nothing of the former context is
      // merged in.
      case types.OPEN_CAMERA:
        return { ...state, openCameraParams: action.payload };
      case types.UPDATE_INPUTDIALOG_CONTEXT:
        return { ...state, openInputDialog: action.payload };
      case types.UPDATE_ALERT_CONTEXT:
        return { ...state, openAlert: action.payload };
      case types.UPDATE_CONFIRM_ALERT_CONTEXT:
        return { ...state, openConfirmAlert: action.payload };
      case types.UPDATE_ADMOB_INTERSTITIAL_CONTEXT:
        return { ...state, openAdMobInterstitialAds: action.payload };
      case types.SET_IS_LOADING_PAGE_OPENED:
        return { ...state, loadingPageContext: action.payload };
      case types.OPEN_IMAGE_VIEWER:
        return { ...state, openImageViewer: action.payload };
      case types.SET_CUSTOM_FONT_NAME:
        return { ...state, customFontName: action.payload };
      default:
        // An unknown action gives back the same object, so nothing appears changed.
        return state;
    }
  };
}

/** A change that gives back the definition it was given leaves the state as it is. */
function changeDefinition(state: AppState, change: (definition: Definition) => Definition): AppState {
  const { buildOrders, flattedControls } = state;
  if (!buildOrders || !flattedControls) return state;
  const changed = change({ buildOrders, flattedControls });
  // Only `buildOrders` is compared. A change that renewed the index alone would be discarded here.
  return changed.buildOrders === buildOrders ? state : { ...state, ...changed };
}

/**
 * Replaces the rows of a control with those of the payload and makes it a list. A missing control
 * is only warned about, and the definition comes back as it was.
 */
function turnIntoList(definition: Definition, list: ControlListUpdate): Definition {
  const { controlId, listControlsInfo, functionsToUpdate, shouldAddTabsToList, isHorizontal } = list;
  const control = definition.flattedControls.get(controlId)?.control;
  if (!control) {
    console.warn('The base control to generate the list was not found');
    return definition;
  }
  // On the first conversion, the style comes from the control's first child, the sample row. On a
  // refill, the children are generated rows, so the style already stored on the list goes first.
  const isList = control.tag === 'flatList' || control.tag === 'sectionList';
  // `forgetRows` runs before the new entries are added, so it cannot remove a new row that reuses
  // an old id.
  return updateControlById({
    buildOrders: definition.buildOrders,
    flattedControls: forgetRows(definition.flattedControls, controlId).with(Object.values(listControlsInfo)),
    controlId,
    functionsToUpdate,
    dataToUpdate: {
      tag: shouldAddTabsToList ? 'sectionList' : 'flatList',
      contentContainerStyle: (isList && control.contentContainerStyle) || control.controls?.[0]?.style,
      inverted: list.inverted,
      categoryField: list.categoryField,
      listItemControlTemplate: list.listItemControlTemplate,
      filterEnabled: list.filterEnabled,
      filterPlaceholder: list.filterPlaceholder,
      listStyles: list.listStyles,
      filterProperty: list.filterProperty,
      controls: list.controls,
      numColumns: list.numColumns,
      isHorizontal: Boolean(isHorizontal),
    },
  });
}

/**
 * Without a transition, both `transition` and `speed` become `undefined`, and the menu stays open
 * or closed.
 */
const withTransition = ({ isOpened }: MenuContext, transition?: TransitionSpec): MenuContext => ({
  isOpened,
  transition: transition?.type,
  speed: transition?.speed,
});
