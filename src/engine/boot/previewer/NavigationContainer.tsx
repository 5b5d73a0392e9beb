import { createContext, createRef, type ReactNode, useImperativeHandle, useState } from 'react';
import type { UnknownRecord } from '../../core/model';

/** The stack of the previewer's own screens. The pages of the app that it shows have theirs in the store. */

interface Screen {
  pageId: string;
  params?: UnknownRecord;
}

interface Navigator {
  push(screen: Screen): void;
  replace(screen: Screen): void;
  goBack(): void;
}

/** Empty until the container has mounted. */
export const navigationRef = createRef<Navigator>();

export const navigation: Navigator = {
  push: (screen) => navigationRef.current?.push(screen),
  replace: (screen) => navigationRef.current?.replace(screen),
  goBack: () => navigationRef.current?.goBack(),
};

/** The screens that are open above the app, the top one last. */
export const ScreensContext = createContext<Screen[]>([]);

export function NavigationContainer({ children }: { children: ReactNode }) {
  const [screens, setScreens] = useState<Screen[]>([]);
  useImperativeHandle(
    navigationRef,
    () => ({
      push: (screen) => setScreens((open) => [...open, screen]),
      replace: (screen) => setScreens((open) => [...open.slice(0, -1), screen]),
      goBack: () => setScreens((open) => open.slice(0, -1)),
    }),
    [],
  );
  return <ScreensContext value={screens}>{children}</ScreensContext>;
}
