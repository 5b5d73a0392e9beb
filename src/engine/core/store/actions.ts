/*
 * Ties each action key to the type of its payload, to the string that marks it at run time, and to
 * a function that builds it. The payload interface is the source: the record of strings must have
 * exactly its keys, and the action union is derived from it. A caller builds an action here and
 * dispatches it, and the reducer in appState.ts compares its type with the same strings. Nothing
 * here holds state or changes it.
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
  Route,
  TransitionSpec,
  UnknownRecord,
} from '../model';
import type { RootProcessor } from '../processor/processorTypes';
import type { DbCacheEntry, DbCacheUpdate } from './dbCache';

/**
 * Takes the payload type from the processor's method of the same purpose, so the action follows
 * when that method's signature changes. A member that is not such a function gives `never`, which
 * no payload satisfies.
 */
type ArgumentOf<Dispatcher extends keyof RootProcessor> = RootProcessor[Dispatcher] extends (
  payload: infer Payload,
) => void
  ? Payload
  : never;

/** What each change of the running app's state carries. */
interface AppActionPayloads {
  /**
   * The reducer spreads these members into the state under the same names and derives the control
   * index from `buildOrders`.
   */
  BOOT: { appId: string; projectId: string; buildOrders: BuildOrders };
  RESET: undefined;
  UPDATE_CONTROL_BY_ID: ArgumentOf<'updateControlById'>;
  UPDATE_ROUTE_STACK: Route[];
  /**
   * Carries only the change. The reducer adds the current entries and the time.
   */
  UPDATE_DB_CACHE: DbCacheUpdate;
  /**
   * The complete new list, which replaces the former entries without merging.
   */
  OVERWRITE_DB_CACHE: DbCacheEntry[];
  UPDATE_LOCAL_STORAGE: UnknownRecord;
  CLEAN_LOCAL_STORAGE: undefined;
  /**
   * `undefined` says that the device's copy could not be read. An empty record counts as read.
   */
  BOOT_LOCAL_STORAGE: UnknownRecord | undefined;
  CLEAN_LOCAL_STORAGE_LISTENERS: undefined;
  ADD_LOCAL_STORAGE_LISTENER: { path: string; listener: LocalDataListener };
  OPEN_CAMERA: CameraContext;
  UPDATE_INPUTDIALOG_CONTEXT: InputDialogContext;
  UPDATE_ALERT_CONTEXT: AlertContext;
  UPDATE_CONFIRM_ALERT_CONTEXT: ConfirmAlertContext;
  UPDATE_ADMOB_INTERSTITIAL_CONTEXT: AdMobInterstitialAdsContext;
  /**
   * `true` opens and `false` closes, while `undefined` turns the present state round. The side
   * menu follows the same rule.
   */
  SET_IS_BOTTOM_MENU_OPENED: boolean | undefined;
  SET_IS_LOADING_PAGE_OPENED: LoadingPageContext;
  SET_IS_SIDE_MENU_OPENED: boolean | undefined;
  UPDATE_CONTROL_PROP_BY_PATH_IF_EXIST: ArgumentOf<'updateControlPropByPathIfExist'>;
  UPDATE_CONTROL_TO_LIST: ArgumentOf<'updateControlToList'>;
  UPDATE_SWIPER_CONTENT: ArgumentOf<'updateSwiperContent'>;
  ADD_ITEMS_TO_FLAT_LIST: ArgumentOf<'addItemsToFlatList'>;
  SET_CUSTOM_FONT_NAME: string;
  UPDATE_PALETTE_COLORS: ArgumentOf<'updateApplicationPaletteColors'>;
  /**
   * `undefined` removes the transition and its speed but leaves the menu open or closed as it is.
   * The bottom menu does likewise.
   */
  SET_TRANSITION_SIDE_MENU: TransitionSpec | undefined;
  SET_TRANSITION_BOTTOM_MENU: TransitionSpec | undefined;
  OPEN_IMAGE_VIEWER: ImageViewerContext;
}

/**
 * `as const` keeps every value a literal type, which lets a `switch` on the type narrow the
 * payload. `satisfies` refuses a missing or surplus key without widening those literals. The
 * values must stay distinct: with two equal ones, the reducer would run the earlier case for both
 * actions.
 */
export const appActionTypes = {
  BOOT: 'otyyeXMBiZisi3bCk1eDU4',
  RESET: 'kqUsEPYf24i3Afp3uQNA3x',
  UPDATE_CONTROL_BY_ID: 'pZngUmpEc2eBVh51AohSxi',
  UPDATE_ROUTE_STACK: 'fYTGrSEhhzXreNvEJ6w5PA',
  UPDATE_DB_CACHE: 'h5dzERPxRvwE7LBrJAHZD8',
  OVERWRITE_DB_CACHE: 's9481a9rrURUkc7hrHPPeb',
  UPDATE_LOCAL_STORAGE: '6ZJXbsHkDwsghHUb3inz6v',
  CLEAN_LOCAL_STORAGE: '5J6D58fixuxYTGWhaHdhsn',
  BOOT_LOCAL_STORAGE: 'dbaN2jaMfmwr6kysHmpJqg',
  CLEAN_LOCAL_STORAGE_LISTENERS: 'smepawVN2ogCDDdf2UyHoA',
  ADD_LOCAL_STORAGE_LISTENER: 'r4fFZY1Srpp3DnNASzEQG6',
  OPEN_CAMERA: 'wJokWRSf2Cma4ytqNaa14A',
  UPDATE_INPUTDIALOG_CONTEXT: 'dVsjnENCCgYZRfokhrQ8zi',
  UPDATE_ALERT_CONTEXT: 'iR3zjM9STGWhaHdhsn',
  UPDATE_CONFIRM_ALERT_CONTEXT: 'a4vhAoFGeWRhpRV2WEKaVN',
  UPDATE_ADMOB_INTERSTITIAL_CONTEXT: 'c2Nntz9xWoQ4d239so2VXo',
  SET_IS_BOTTOM_MENU_OPENED: 'onx9fYKfVYZwVSPBz1LLW2',
  SET_IS_LOADING_PAGE_OPENED: 'GoJjxemePHsjMCMCcuuTM',
  SET_IS_SIDE_MENU_OPENED: 'skt8vofufsZR3i731uF2G9',
  UPDATE_CONTROL_PROP_BY_PATH_IF_EXIST: 'qepJCYssK7fKgfd9xrwJJH',
  UPDATE_CONTROL_TO_LIST: 'iR3zjM9SCUDhSKt1WAajoj',
  UPDATE_SWIPER_CONTENT: 'nTF69Bw4wG5H9cSKeximAc',
  ADD_ITEMS_TO_FLAT_LIST: '7seTf7ir68pvWzCxeSsAxq',
  SET_CUSTOM_FONT_NAME: 'wQYF1iZ2gnpAbDeYWN5w6h',
  UPDATE_PALETTE_COLORS: 'onx9fYKir68pvWzCxeSsAxq',
  SET_TRANSITION_SIDE_MENU: '4nx9fYKir683vWzCxeSsAj3',
  SET_TRANSITION_BOTTOM_MENU: '46587Tzxa179213asdwWzxc',
  OPEN_IMAGE_VIEWER: '5006Tz240519999sdwWzxc',
} as const satisfies Record<keyof AppActionPayloads, string>;

type Key = keyof AppActionPayloads;
/**
 * Binds the literal type string of one key to the payload of that same key.
 */
type ActionOf<K extends Key> = { type: (typeof appActionTypes)[K]; payload: AppActionPayloads[K] };
/**
 * The mapped type makes one action per key and the index joins them into a union. `ActionOf<Key>`
 * would be a single object type in which any type string could go with any payload.
 */
export type AppAction = { [K in Key]: ActionOf<K> }[Key];

/** An action without a payload is built by calling its builder with nothing. */
const builder =
  <K extends Key>(key: K) =>
  (...[payload]: undefined extends AppActionPayloads[K] ? [AppActionPayloads[K]?] : [AppActionPayloads[K]]) =>
    ({ type: appActionTypes[key], payload }) as ActionOf<K>;

/**
 * The argument fixes `K` to one literal key, so the resulting function accepts that key's payload
 * alone and demands it unless it may be `undefined`.
 */
export const buildAppBootAction = builder('BOOT');
/**
 * Called with nothing, it gives an action whose `payload` is `undefined`.
 */
export const buildAppResetAction = builder('RESET');
export const buildAppUpdateControlByIdAction = builder('UPDATE_CONTROL_BY_ID');
export const buildAppUpdateRouteStackAction = builder('UPDATE_ROUTE_STACK');
export const buildAppUpdateDbCacheAction = builder('UPDATE_DB_CACHE');
export const buildAppOverwriteDbCacheAction = builder('OVERWRITE_DB_CACHE');
export const buildAppUpdateLocalStorageAction = builder('UPDATE_LOCAL_STORAGE');
export const buildAppCleanLocalStorageAction = builder('CLEAN_LOCAL_STORAGE');
/**
 * The argument may be left out here too, and that has a meaning: the reducer then marks the local
 * storage as unread.
 */
export const buildAppBootLocalStorageAction = builder('BOOT_LOCAL_STORAGE');
export const buildAppCleanLocalStorageListenersAction = builder('CLEAN_LOCAL_STORAGE_LISTENERS');
export const buildAppAddLocalStorageListenerAction = builder('ADD_LOCAL_STORAGE_LISTENER');
export const buildAppOpenCameraAction = builder('OPEN_CAMERA');
export const buildAppUpdateInputdialogContextAction = builder('UPDATE_INPUTDIALOG_CONTEXT');
export const buildAppUpdateAlertContextAction = builder('UPDATE_ALERT_CONTEXT');
export const buildAppUpdateConfirmAlertContextAction = builder('UPDATE_CONFIRM_ALERT_CONTEXT');
export const buildAppUpdateAdmobInterstitialContextAction = builder('UPDATE_ADMOB_INTERSTITIAL_CONTEXT');
/**
 * A call with nothing toggles the menu, so pass `true` or `false` where the outcome must not
 * depend on the present state.
 */
export const buildAppSetIsBottomMenuOpenedAction = builder('SET_IS_BOTTOM_MENU_OPENED');
export const buildAppSetIsLoadingPageOpenedAction = builder('SET_IS_LOADING_PAGE_OPENED');
export const buildAppSetIsSideMenuOpenedAction = builder('SET_IS_SIDE_MENU_OPENED');
export const buildAppUpdateControlPropByPathIfExistAction = builder('UPDATE_CONTROL_PROP_BY_PATH_IF_EXIST');
export const buildAppUpdateControlToListAction = builder('UPDATE_CONTROL_TO_LIST');
export const buildAppUpdateSwiperContentAction = builder('UPDATE_SWIPER_CONTENT');
export const buildAppAddItemsToFlatListAction = builder('ADD_ITEMS_TO_FLAT_LIST');
export const buildAppSetCustomFontNameAction = builder('SET_CUSTOM_FONT_NAME');
export const buildAppUpdatePaletteColorsActionAction = builder('UPDATE_PALETTE_COLORS');
export const buildAppSetTransitionSideMenuAction = builder('SET_TRANSITION_SIDE_MENU');
export const buildAppSetTransitionBottomMenuAction = builder('SET_TRANSITION_BOTTOM_MENU');
export const buildAppOpenImageViewer = builder('OPEN_IMAGE_VIEWER');
