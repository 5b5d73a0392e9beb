/**
 * The app definition as the engine reads it: pages, controls, steps, processes
 * and API modules, all data. Field names are the stored ones, odd spellings
 * included.
 */

import type { CodeRead } from '../../platform/contracts';

export type UnknownRecord = Record<string, unknown>;

// Styles

export type PaletteBase = 'primary' | 'secondary' | 'black';
export type PaletteShade = 50 | 100 | 200 | 300 | 400 | 500 | 600 | 700 | 800 | 900 | 'A100' | 'A700';

export type ColorSpecification =
  | { type: 'custom'; value: string }
  | { type: 'palette'; value: { base: PaletteBase; shade: PaletteShade; alpha?: number } };

export interface UnitValue {
  unit: 'px' | '%';
  value: number;
}

export type FontSizeValue = { type: 'custom'; value: number } | { type: 'global' };

/** The `style` of a control or page as stored; `FormattedStyle` is what the renderers draw with. */
export interface StyleRecord {
  width?: UnitValue;
  height?: UnitValue;
  heightAuto?: boolean;
  background?: ColorSpecification;
  color?: ColorSpecification;
  borderColor?: ColorSpecification;
  placeHolderColor?: ColorSpecification;
  statusBarColor?: ColorSpecification;
  fontSize?: FontSizeValue;
  [key: string]: unknown;
}

// Controls and pages

export interface ControlEvent {
  id: string;
  type: string;
  /** Function ids, run in this order. */
  process: string[];
}

/** Event type ("onPress") -> what runs it; the value reaches the steps as the event's output. */
export type ControlEventHandlers = { [type in ControlEvent['type']]?: (value?: unknown) => unknown };

export interface ControlRecord {
  id: string;
  tag: string;
  name?: string;
  style?: StyleRecord;
  events?: ControlEvent[];
  controls?: ControlRecord[];
  /** "wrapper" lays its children out in a row, "inner" is one cell of it. */
  containerType?: 'wrapper' | 'inner';
  isHidden?: boolean;
  isDynamicLoadingEnabled?: boolean;
  /** Set by a step; the renderer then runs the control's event of this type. */
  triggeredEvent?: string;
  [key: string]: unknown;
}

export interface PageRecord extends ControlRecord {
  tag: 'page';
  initialPage?: boolean;
  inputData?: Record<string, { type: string }>;
  sideMenu?: boolean;
  bottomMenuSheet?: ControlRecord;
  topNavigationBar?: ControlRecord;
  statusBarHidden?: boolean;
  statusBarStyle?: string;
  rotation?: boolean;
  avoidKeboard?: boolean;
  backgroundImage?: string | { fileName: string };
  resizeMode?: string;
}

export type ControlContext =
  | { type: 'isPage'; id: string }
  | {
      type:
        | 'pageControl'
        | 'isBottomMenuSheet'
        | 'pageBottomMenuSheetControl'
        | 'isPageTopNavBar'
        | 'pageTopNavControl';
      pageId: string;
    }
  | { type: 'sideMenu' | 'pageSideMenuControl'; pageId?: string };

/** One entry of the control index: the record and its place in the definition. */
export interface FlattedControl {
  control: ControlRecord;
  context: ControlContext;
  path?: number[];
  parentControlId?: string;
}

// Steps

export interface DbPathSegment {
  collectionName: string;
  itemId?: EntryVar;
}

export interface DbUpdate {
  path: DbPathSegment[];
  data: EntryVar;
  /** Where this has no value, the update is left out. */
  onlyWith?: EntryVar;
  /** A collection: the update is made for each of its elements, which it reads as a list's row. */
  forEach?: EntryVar;
}

/** How one input of a step gets its value just before the step runs. */
export type EntryVar =
  | { source: 'string'; value: string }
  | { source: 'self'; value: unknown }
  | { source: 'text'; subPath: string; isProp?: true }
  | { source: 'tagsString'; joiner: string; subPath: EntryVar[] }
  | { source: 'elements'; subPath: string; controlTag?: string; property?: string }
  | { source: 'selfElement' }
  | { source: 'pageInputData'; subPath: string | { value: string; subAtribute: EntryVar } }
  | {
      source: 'outVar';
      subPath: { functionId: string; subAtribute?: '' | EntryVar };
      fields?: string[];
    }
  | { source: 'listItemData'; subPath?: { subAtribute?: '' | EntryVar } }
  | { source: 'listItemId' }
  | { source: 'appValue'; key: string; entry?: EntryVar }
  | { source: 'routeKey' }
  | { source: 'routeOpening' }
  | { source: 'eventOutputs'; subPath?: { subAtribute?: '' | EntryVar } }
  | { source: 'computeFunction'; process: string[]; executeAfterRender?: boolean }
  | { source: 'objectOfEntryVars'; subPath: Record<string, EntryVar> }
  | { source: 'dbWritePath'; path: DbPathSegment[]; fields?: string[] }
  | { source: 'updatesDB'; updates: DbUpdate[] }
  | {
      source: 'pageTransition';
      subPath: { pageId: string; transition?: TransitionSpec; dataToSend?: Record<string, EntryVar> };
    }
  | { source: 'listInstructions'; subPath: ListInstructions }
  | { source: 'colorValue'; value: string }
  | { source: 'userCustomData'; value: string }
  /** With `waits`, the step that asks is held until the profile comes or the user signs out. */
  | { source: 'isProfileLoaded'; waits?: boolean }
  | {
      source:
        | 'currentUserId'
        | 'email'
        | 'name'
        | 'userPhone'
        | 'currentUserProfilePicUrl'
        | 'currentTimestamp'
        | 'uuidv1';
    };

/** How a list control is filled: its options and what changes in each row's controls. */
export interface ListInstructions {
  listControlId: string;
  listPageId?: string;
  listOptions?: UnknownRecord;
  listStyles?: UnknownRecord;
  modifications?: Record<string, ListItemModification>;
}

export interface ListItemModification {
  persist?: boolean;
  /** Property path, its parts joined by "|" -> value, evaluated with the row's item. */
  props?: Record<string, EntryVar>;
  events?: ControlEvent[];
  itemModifications?: UnknownRecord;
  [key: string]: unknown;
}

export interface FunctionRecord {
  id: string;
  /** The function type: a key of the registry, or a callback name of the surrounding app process. */
  function: string;
  name?: string;
  customName?: string;
  entryVars?: Record<string, EntryVar>;
  /** Outcome -> function ids. */
  callback?: Record<string, string[]>;
  appProcessDetails?: { id: string; entryVars?: UnknownRecord };
  moduleDefinition?: ApiModuleDefinition & { apiId?: string; apiName?: string; moduleId?: string };
  outVars?: UnknownRecord;
  executionStatus?: string;
}

export interface AppProcess {
  name: string;
  description?: string;
  functions: string[];
  inputData?: Record<string, { type: string }>;
  callbacks?: Record<string, { type: string }>;
  runingOnCloud?: boolean;
}

// API modules

export interface ApiField {
  defaultValue?: string;
  helpText?: string;
  label?: string;
  required?: boolean;
  type?: string;
}

export interface RequestParam {
  path?: string;
  type: 'field' | 'value';
  value: string;
}

export interface RequestDefinition {
  httpHeaders?: Record<string, RequestParam>;
  requestBody?: Record<string, RequestParam>;
  concatParams?: { type: 'field' | 'value'; value: string }[];
  shouldOmitEmptyParameters?: boolean;
  shouldQueryStringRequestBody?: boolean;
}

export interface ApiModuleDefinition {
  name: string;
  description?: string;
  endPoint?: string;
  requestType?: string | null;
  inputFields?: Record<string, ApiField>;
  outputFields?: Record<string, { path: string; type?: string }>;
  requestDefinition?: RequestDefinition;
  baseInputsUpdater?: Record<string, { outputValue: string }>;
}

export interface ApiBaseDefinition {
  baseURL?: string;
  requestDefinition?: RequestDefinition;
  baseDefinition?: ApiBaseDefinition;
  [key: string]: unknown;
}

export interface ApiDefinition {
  definition: {
    baseDefinition?: ApiBaseDefinition;
    baseURL?: string;
    configInputs?: Record<string, ApiField>;
    modulesCategories?: Record<
      string,
      { name?: string; description?: string; modules?: Record<string, ApiModuleDefinition> }
    >;
    [key: string]: unknown;
  };
  generalInformation?: UnknownRecord;
  versionNumber?: number;
  baseInputValues?: UnknownRecord;
}

// The whole definition

export interface BuildOrders {
  apis?: Record<string, ApiDefinition>;
  appProcesses?: Record<string, AppProcess>;
  configurations?: {
    appIcon?: string;
    currentNotificationSoundId?: number;
    loadingLottieSrc?: string;
    customFontUrl?: string;
  };
  editorUniqueIdentifier?: string;
  fontFamily?: string;
  fontSize?: number;
  functions?: Record<string, FunctionRecord>;
  googleApis?: { googleApiKey?: string };
  menus?: { sideMenu?: ControlRecord };
  pages?: Record<string, PageRecord>;
  palette?: { shadeBases?: Record<string, string> };
}

// Routes and menus

export type TransitionSpeed = 'Slow' | 'Regular' | 'Fast';

export interface TransitionSpec {
  type: string;
  speed: TransitionSpeed;
}

export interface Route {
  pageId: string;
  transition?: TransitionSpec;
  params: UnknownRecord;
  key: string;
}

export interface MenuContext {
  isOpened: boolean;
  transition?: string;
  speed?: TransitionSpeed;
}

// Overlays: each record is a field of the store and is drawn while `isOpened`

export interface AlertContext {
  isOpened: boolean;
  title: string;
  description: string;
  imageSrc?: string;
  onOk?: () => void;
}

export interface InputDialogContext {
  isOpened: boolean;
  title: string;
  description: string;
  mask?: string;
  onSubmit?: (text: string) => void;
  onClose?: () => void;
  onEmpty?: () => void;
}

export interface ConfirmAlertContext {
  isOpened: boolean;
  title: string;
  description: string;
  onOkText?: string;
  onCancelText?: string;
  onOk?: () => void;
  onCancel?: () => void;
}

export interface LoadingPageContext {
  isOpened: boolean;
  lottieUrl?: string;
}

export interface AdMobInterstitialAdsContext {
  isOpened: boolean;
  onLoaded?: () => void;
  onOpened?: () => void;
  onClicked?: () => void;
  onClosed?: () => void;
}

export interface ImageViewerContext {
  isOpened: boolean;
  urls?: string[];
}

/** What the camera overlay is opened with, and what it reports to. */
export interface CameraContext {
  isOpened: boolean;
  /** Records videos in place of taking photos. */
  isRecord?: boolean;
  onTakePicture?: (uri: string) => void;
  /** A recording has ended and its file is ready. */
  onStartRecord?: (uri: string) => void;
  /** The user has stopped the recording. */
  onStopRecord?: () => void;
  onQRCodeRead?: (code: CodeRead) => void;
  onBarCodeRead?: (code: CodeRead) => void;
  onRejectedPermissions?: () => void;
  onClose?: () => void;
}
