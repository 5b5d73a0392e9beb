import type { FunctionType } from '../contract';

const outcomes = { ios: 'onIos', android: 'onAndroid', web: 'onWeb' } as const;

export const basedOnCurrentOs: FunctionType<never, 'onIos' | 'onAndroid' | 'onWeb'> = ({
  callbacks,
  executeProcesses,
  processor: { root },
}) => executeProcesses(undefined, callbacks[outcomes[root.platformOS]]);
