/*
 * Reports the one outcome that belongs to the platform, such as `onAndroid` on 'android'.
 */
import type { FunctionType } from '../contract';

const outcomes = { ios: 'onIos', android: 'onAndroid', web: 'onWeb' } as const;

export const basedOnCurrentOs: FunctionType<never, 'onIos' | 'onAndroid' | 'onWeb'> = ({
  report,
  processor: { root },
}) => report(outcomes[root.platformOS]);
