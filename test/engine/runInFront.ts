/*
 * Builds a run with fixed answers: it stays in front, hasn't ended and may change things, so steps
 * that check these go ahead. Only controls and the loader reach the given root, and both tolerate
 * a root without those methods.
 */
import type { UnknownRecord } from '../../src/engine/core/model';
import type { RootProcessor } from '../../src/engine/core/processor/processorTypes';
import type { Run } from '../../src/engine/core/processor/runs';

/** For tests without a store: a run whose page the user never leaves. */
export const buildRunInFront = (root: Partial<RootProcessor> = {}, params: UnknownRecord = {}): Run => ({
  getRoute: () => ({ pageId: 'page', key: 'route', params }),
  getOpening: () => undefined,
  isInFront: () => true,
  hasEnded: () => false,
  mayChange: () => true,
  // The root's null for an unknown id becomes undefined here.
  getControl: (id) => root.getControlById?.(id) ?? undefined,
  openPage: (open) => open(),
  joinSession: () => {},
  showLoader: (lottieUrl) => root.setIsLoadingPageOpened?.({ isOpened: true, lottieUrl }),
  hideLoader: () => root.setIsLoadingPageOpened?.({ isOpened: false }),
});
