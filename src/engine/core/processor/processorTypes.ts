import type { DatabaseReference, FirebaseServices, LocalDataListener } from '../../../platform/contracts';
import type { FunctionLogger } from '../backend/functionLogger';
import type {
  AdMobInterstitialAdsContext,
  AlertContext,
  ApiDefinition,
  BuildOrders,
  CameraContext,
  ConfirmAlertContext,
  ControlRecord,
  EntryVar,
  FlattedControl,
  FunctionRecord,
  ImageViewerContext,
  InputDialogContext,
  LoadingPageContext,
  MenuContext,
  Route,
  TransitionSpec,
  UnknownRecord,
} from '../model';
import type { ControlIndex } from '../store/controlIndex';
import type { DbCacheUpdate } from '../store/dbCache';
import type { Run, RunStart, Runs } from './runs';
import type { Session } from './session';
import type { ControlRunContext, FunctionOutputs, ItemContext } from './stepContract';

/** Evaluates one binding for the run that it was made for: the value, or a promise where it has to wait. */
export type EvaluateVar = (binding: EntryVar) => unknown;

export interface RunContext {
  controlCallerId?: string;
  lastFunctionsOutputs: FunctionOutputs;
  itemContext: ItemContext;
  eventOutputs?: unknown;
  extraFunctionDefinitions?: ControlRunContext['extraFunctionDefinitions'];
  trackWork?: (work: Promise<unknown>) => void;
}

/** The one object through which renderers and function types reach the running app. */
export interface Processor {
  id: string;
  root: RootProcessor;
  run: Run;
  /** A copy for the run that an event begins. */
  beginRun(start: RunStart): Processor;
  /** A copy whose page parameters are the given record itself: what an app process runs with. */
  copyProcessorWithContext(params: UnknownRecord): Processor;
  destroy(): void;
  evaluateVarFactory(run: RunContext): EvaluateVar;
  ovewritedPageParams?: UnknownRecord;
}

export interface ProcessorUserInfo {
  name: string | null;
  email: string | null;
  phone: string | number | null;
  photoURL: string | null;
  customData?: UnknownRecord;
}

export interface AlertButton {
  text: string;
  onPress?: () => void;
}
/** With `until`, the alert goes by itself when that has ended. */
export type PlatformAlert = (
  title: string,
  message?: string,
  buttons?: AlertButton[],
  until?: Promise<unknown>,
) => void;

/** With what a live read ends. */
export type LiveSpan = 'page' | 'session';

export interface DatabaseReadRequest {
  path: string;
  projectId: string;
  isDevelopment: boolean;
  isRealTime: boolean;
  liveSpan?: LiveSpan;
  /** Without a connection a one-time read then fails as soon as a write does. */
  needsConnection?: boolean;
  /** Reads once for the present connection and once for each later one, until the session ends. */
  atEachConnection?: boolean;
  /** A one-time read that has failed for want of an answer still takes it when it comes. */
  howeverLate?: boolean;
  shouldUpdateDbCache: boolean;
  timeToRefresh?: number;
  filter?: string | number;
  startAt?: string | number | boolean;
  endAt?: string | number | boolean;
  orderBy?: string;
  limitToFirst?: unknown;
  limitToLast?: unknown;
  /** Gets each result; `val()` gives the value, null when there is none. */
  listener: (snapshot: { val(): unknown; exists(): boolean }) => void;
  /** A read that the database refuses or that can't be sent. */
  onError?: (error: Error) => void;
  sendUpdateToDbCache: (update: DbCacheUpdate) => void;
}

export interface DatabaseWriteRequest {
  /** Path below the data root -> value; one multi-path update. */
  updates: Record<string, unknown>;
  /** Whole path -> value; what the same update changes in other parts of the database. */
  outsideData?: UnknownRecord;
  /** Path below the data root -> the value that it must still hold, or a list of such values. */
  onlyIf?: UnknownRecord;
  /** Asked just before the write is handed over. */
  isCancelled?: () => boolean;
  projectId: string;
  isDevelopment: boolean;
  shouldUpdateDbCache: boolean;
  /** Called once: with nothing on success, with the failure otherwise. */
  listener: (error?: Error | null) => void;
  setRenderDbCache: (update: DbCacheUpdate) => void;
}

export interface DatabaseDeleteRequest extends Omit<DatabaseWriteRequest, 'updates'> {
  path: string;
}

export interface DatabaseCore {
  read(request: DatabaseReadRequest): void;
  write(request: DatabaseWriteRequest): void;
  delete(request: DatabaseDeleteRequest): void;
  /** Resolves once all writes so far are taken or refused. Until then reads show them as if they were stored. */
  whenAnswered(): Promise<unknown>;
  cleanListeners(span?: LiveSpan): void;
}

export interface RouteRequest {
  pageId: string;
  transition?: TransitionSpec;
  params?: UnknownRecord;
  /** Opens the page also where it is on top already. */
  isAfresh?: boolean;
}

export interface Routing {
  goBack(): void;
  push(route: RouteRequest): void;
  replaceTop(route: RouteRequest): void;
  cleanPreviousAfterReplace(): void;
  updateTransitionCurrentPage(transition: TransitionSpec): void;
  boot(pageId: string): void;
  dangerouslySetCurrentPageParam(name: string, value: unknown): void;
  subscribe(listener: (route: RouteRequest) => void): void;
  getCurrentParams(): UnknownRecord | undefined;
  getCurrentPageId(): string | undefined;
  isContainsPrevious(): boolean;
}

export interface ListUpdater {
  cancel(): void;
  makeIteration?: () => void;
}

type CloudCall = (payload: UnknownRecord) => Promise<unknown>;

export interface RootProcessor {
  // Services
  alert: PlatformAlert;
  dispatch: (action: { type: unknown; payload?: unknown }) => unknown;
  /** The build that previews apps. False under `npm start`, which runs this app itself. */
  isInDevelopment: boolean;
  firebase: FirebaseServices;
  platformOS: 'ios' | 'android' | 'web';
  getLanguageLocale: () => string;
  /** Nothing reads it yet. */
  environment?: unknown;
  databaseCore: DatabaseCore;
  cloud: Record<
    | 'rendererLogIn'
    | 'rendererUpdateCloudMessageToken'
    | 'saveMemberData'
    | 'rendererChangeMyPassword'
    | 'executeAppProcessCloud'
    | 'renderForgetPassword',
    CloudCall
  >;
  routing: Routing;
  runs: Runs;
  /** No step keeps a log yet. */
  createFunctionLogger(functionId: string): Promise<FunctionLogger>;

  // User
  getSession(): Session;
  /** Missing while it isn't loaded. With nobody signed in its fields are null. */
  userInfo?: ProcessorUserInfo;
  waitForUserInfo(): Promise<void>;
  setUserInfo(info: ProcessorUserInfo | undefined): void;
  loadFirebaseUserInfo(): Promise<void>;
  /** Nothing reads it yet. */
  userUid?: string;
  setUserUid(uid: string | undefined): void;

  // State readers: each reads the store when it is called
  getProjectId(): string | undefined;
  getAppId(): string | undefined;
  getRoutingState(): Route[] | undefined;
  getBottomMenuContext(): MenuContext;
  /** The question that was asked last. */
  getQuestion(): ConfirmAlertContext | undefined;
  getBuildOrders(): BuildOrders | undefined;
  getFlattedControls(): ControlIndex | undefined;
  getAPIInformationById(id: string): ApiDefinition | undefined;
  getControlInfoById(id: string): FlattedControl | undefined;
  getControlById(id: string): ControlRecord | null;

  // Dispatchers
  updateRoutingState(routes: Route[]): void;
  /**
   * Puts the embedded definition back, so that the next person finds nothing
   * that was typed or shown before. The open pages stay open.
   */
  resetDefinition(): void;
  updateControlById(update: { control: { id: string }; dataToUpdate: UnknownRecord }): void;
  updateControlPropByPathIfExist(update: { controlId: string; propPath: string[]; value: unknown }): void;
  updateControlToList(list: ControlListUpdate): void;
  updateSwiperContent(update: {
    controlId: string;
    listItemControlTemplate?: ControlRecord | ControlRecord[];
    controls: ControlRecord[];
    functionsToUpdate?: Record<string, FunctionRecord>;
  }): void;
  addItemsToFlatList(update: {
    controlId: string;
    controls: ControlRecord[];
    listControlsInfo: Record<string, FlattedControl>;
  }): void;
  updateRenderDBCache(update: DbCacheUpdate): void;
  updateApplicationPaletteColors(colors: { primary: string; secondary: string; black: string }): void;
  setIsSideMenuOpened(isOpened?: boolean): void;
  setTransitionSideMenu(transition?: TransitionSpec): void;
  setIsBottomMenuOpened(isOpened?: boolean): void;
  setTransitionBottomMenu(transition?: TransitionSpec): void;
  setIsLoadingPageOpened(context: LoadingPageContext): void;
  openCamera(context: CameraContext): void;
  openInputDialog(context: InputDialogContext): void;
  openAlert(context: AlertContext): void;
  openConfirmAlert(context: ConfirmAlertContext): void;
  openAdMobInterstitialAds(context: AdMobInterstitialAdsContext): void;
  openImageViewer(context: ImageViewerContext): void;
  localStorage: {
    getData(): UnknownRecord | undefined;
    update(updates: UnknownRecord): void;
    clean(): void;
    addListener(entry: { path: string; listener: LocalDataListener }): void;
    cleanListeners(): void;
  };

  // App data, kept until the session ends
  appParams: UnknownRecord;
  setAppParam(name: string, value: unknown): void;
  controlsExtraData: UnknownRecord;
  setControlExtraData(entry: { controlId: string; path?: string; data: unknown }): void;
  controlsRunContext: Record<string, ControlRunContext>;
  setControlRunContext(id: string, context: ControlRunContext): void;
  getControlRunContext(id: string): ControlRunContext | undefined;
  isSideMenuOpened?: boolean;
  isBottomMenuOpened?: boolean;

  // What pages start and leave behind: released together at each route change
  registerListUpdater(controlId: string, updater: ListUpdater): void;
  registerGeoQuery(subscriptions: { cancel(): void }[]): void;
  registerTimer(entry: { timer: ReturnType<typeof setTimeout> }): void;
  registerGeoFireListener(entry: { path: string; listener: Parameters<DatabaseReference['on']>[1] }): void;
  /** `onReturn` runs at each return to the front; without it, the callback does. */
  registerInterval(
    callback: () => void,
    milliseconds: number,
    onReturn?: () => void,
  ): ReturnType<typeof setInterval>;
  stopInterval(handle: ReturnType<typeof setInterval>): void;
  /** For the return to the front: while a phone sleeps, its timers stand still. */
  runIntervals(): void;
  cleanListeners(): void;
  destroy(): void;
}

/** The first batch of a list's rows, with everything that turns the control into a list. */
export interface ControlListUpdate {
  controlId: string;
  controls: ControlRecord[];
  /** Index entries of the rows and of everything below them. */
  listControlsInfo: Record<string, FlattedControl>;
  /** Several where a field of the item chooses its template. */
  listItemControlTemplate?: ControlRecord | ControlRecord[];
  functionsToUpdate?: Record<string, FunctionRecord>;
  shouldAddTabsToList?: boolean;
  inverted?: boolean;
  categoryField?: string;
  listStyles?: UnknownRecord;
  filterEnabled?: boolean;
  filterProperty?: string;
  filterPlaceholder?: string;
  isHorizontal?: boolean;
  numColumns?: number;
}
