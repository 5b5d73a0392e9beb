import type { FunctionType } from '../contract';

/**
 * Returns to the page before. After a late answer it only does so while the
 * page where the run started is still on top: the user may have gone back
 * already, and the page below must stay.
 */
export const backSreen: FunctionType<never, never> = ({ controlCallerId, processor: { root } }) => {
  const context =
    controlCallerId === undefined ? undefined : root.getControlInfoById(controlCallerId)?.context;
  const startPageId = context?.type === 'isPage' ? context.id : context?.pageId;
  if (startPageId === undefined || startPageId === root.routing.getCurrentPageId()) root.routing.goBack();
};
