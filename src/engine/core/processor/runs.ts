import type { ControlRecord, Route, UnknownRecord } from '../model';
import type { ControlIndex } from '../store/controlIndex';
import type { RootProcessor, RouteRequest } from './processorTypes';
import type { Session } from './session';

/**
 * All that follows from one event: its steps, their outcomes however late, the
 * processes that they call. A run belongs to the route and the session in which
 * it began. `docs/bad-connection.md` tells what that means for steps.
 */
export interface Run {
  /** That of a later run is greater. */
  order: number;
  /** Its `params` are the run's page values, whatever is on top by now. */
  getRoute(): Route | undefined;
  /** Its page, with the values that it was opened with. */
  getOpening(): RouteRequest | undefined;
  isInFront(): boolean;
  /** Its person has signed out. */
  hasEnded(): boolean;
  /** False for the controls of a page that has been opened since the user left the run's own. */
  mayChange(controlId: string): boolean;
  /** A control that the run may no longer change reads as the user left it. */
  getControl(controlId: string): ControlRecord | undefined;
  /** The run moves on to the page that this opens, and takes its loader along. */
  openPage(open: () => void): void;
  /** For the run that has itself signed someone in or out: it goes on, on the page that is on top. */
  joinSession(): void;
  showLoader(lottieUrl?: string): void;
  /** Leaves the loader of a later run up. */
  hideLoader(): void;
}

export type RunStart = { cause: 'press' | 'event'; controlId: string } | { cause: 'message' | 'answer' };

export interface Runs {
  begin(start: RunStart): Run;
  /** For work that no event has begun: it is at home on every page and in every session. */
  unbound: Run;
}

/** A route from its opening on. Runs keep it after it has left the stack. */
interface Visit {
  route: Route;
  openedWith: UnknownRecord;
  order: number;
  controlsWhenLeft?: ControlIndex;
}

/** Where a run stands. */
interface Place {
  order: number;
  visit?: Visit;
  session?: Session;
}

type Services = Pick<
  RootProcessor,
  'getRoutingState' | 'getFlattedControls' | 'getSession' | 'setIsLoadingPageOpened'
>;

export function buildRuns({ getRoutingState, getFlattedControls, getSession, ...loader }: Services) {
  let count = 0;
  let visits: Visit[] = [];
  /** By page: the visit that its controls stand for, which was opened or returned to last. */
  const latestVisits = new Map<string, Visit>();
  let loaderOwner: Place | undefined;
  let opener: Place | undefined;
  /** The user wants the message's page, also if the app opens one by itself first. The next press ends that. */
  let tappedMessage: Place | undefined;

  const getTop = () => visits.at(-1);

  const closeLoader = () => {
    loaderOwner = undefined;
    loader.setIsLoadingPageOpened({ isOpened: false });
  };

  const getPageId = (controlId: string) => {
    const context = getFlattedControls()?.get(controlId)?.context;
    return context?.type === 'isPage' ? context.id : context?.pageId;
  };

  /** The side menu belongs to no page: its runs are those of the page on top. */
  const findVisit = (controlId: string) => {
    const pageId = getPageId(controlId) ?? '';
    return visits.findLast(({ route }) => route.pageId === pageId) ?? latestVisits.get(pageId) ?? getTop();
  };

  const addVisit = (route: Route): Visit => {
    const visit = { route, openedWith: { ...route.params }, order: ++count };
    latestVisits.set(route.pageId, visit);
    return visit;
  };

  /** To be called once the route stack has changed. Tells whether another route is on top. */
  function followRoutes(): boolean {
    const left = getTop();
    visits = (getRoutingState() ?? []).map(
      (route) => visits.find((visit) => visit.route.key === route.key) ?? addVisit(route),
    );
    const top = getTop();
    if (!left || left === top) return false;

    if (top) latestVisits.set(top.route.pageId, top);
    left.controlsWhenLeft = getFlattedControls();
    const moving = opener ? [opener, tappedMessage] : [];
    for (const place of moving) if (place?.visit === left) place.visit = top;
    if (!opener || opener === tappedMessage) tappedMessage = undefined;
    if (loaderOwner && loaderOwner !== opener) closeLoader();
    // A subscriber of the routing may open a further page in another run.
    opener = undefined;
    return true;
  }

  function buildRun(place: Place): Run {
    const getVisit = () => place.visit ?? getTop();
    const isInFront = () => getVisit() === getTop();
    const hasEnded = () => place.session !== undefined && place.session !== getSession();
    const isOpenedSince = (controlId: string) => {
      const [own, latest] = [getVisit(), latestVisits.get(getPageId(controlId) ?? '')];
      if (isInFront() || !own || !latest || latest === own) return false;
      // A page that stood on the stack twice has its controls only once.
      return latest.order > own.order || latest.route.pageId === own.route.pageId;
    };

    return {
      order: place.order,
      getRoute: () => getVisit()?.route,
      getOpening: () => {
        const visit = getVisit();
        return visit && { pageId: visit.route.pageId, params: { ...visit.openedWith } };
      },
      isInFront,
      hasEnded,
      mayChange: (controlId) => !hasEnded() && !isOpenedSince(controlId),
      getControl: (controlId) => {
        const controls = isOpenedSince(controlId) ? getVisit()?.controlsWhenLeft : getFlattedControls();
        return controls?.get(controlId)?.control;
      },
      openPage: (open) => {
        // All but the one run that everybody shares.
        if (place.session) place.visit ??= getTop();
        opener = place;
        try {
          open();
        } finally {
          opener = undefined;
        }
      },
      joinSession: () => {
        place.session &&= getSession();
        place.visit &&= getTop();
      },
      showLoader: (lottieUrl) => {
        if (!isInFront()) return;
        loaderOwner = place;
        loader.setIsLoadingPageOpened({ isOpened: true, lottieUrl });
      },
      hideLoader: () => {
        if (isInFront() && !hasEnded() && (loaderOwner?.order ?? 0) <= place.order) closeLoader();
      },
    };
  }

  const runs: Runs = {
    begin: (start) => {
      const place: Place = { order: ++count, session: getSession() };
      // Nobody on the open page has asked for an answer: it is at home on every page, until it opens one itself.
      if (start.cause !== 'answer')
        place.visit = 'controlId' in start ? findVisit(start.controlId) : getTop();
      if (start.cause === 'message') tappedMessage = place;
      if (start.cause === 'press') tappedMessage = undefined;
      return buildRun(place);
    },
    unbound: buildRun({ order: 0 }),
  };
  return { runs, followRoutes, closeLoader };
}

/** The page values of a run or, inside an app process, the inputs of the process. */
export const getPageValues = (processor: {
  run: Run;
  ovewritedPageParams?: UnknownRecord;
}): UnknownRecord | undefined => processor.ovewritedPageParams ?? processor.run.getRoute()?.params;
