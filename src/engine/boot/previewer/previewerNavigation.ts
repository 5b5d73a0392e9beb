import type { UnknownRecord } from '../../core/model';
import type { Routing } from '../../core/processor/processorTypes';

interface Screen {
  pageId: string;
  params?: UnknownRecord;
}

interface NavigatorHandle {
  push(screen: Screen): void;
  replace(screen: Screen): void;
  goBack(): void;
}

/** The previewer's stack of screens, once it is mounted. This app has one screen and mounts none. */
export const navigationRef: { current: NavigatorHandle | null } = { current: null };

export const navigation: NavigatorHandle = {
  push: (screen) => navigationRef.current?.push(screen),
  replace: (screen) => navigationRef.current?.replace(screen),
  goBack: () => navigationRef.current?.goBack(),
};

/** The previewer's own screens have no route stack, but share components that ask for one. */
export const idleRouting: Routing = {
  goBack: () => {},
  push: () => {},
  cleanPreviousAfterReplace: () => {},
  replaceTop: () => {},
  subscribe: () => {},
  boot: () => {},
  dangerouslySetCurrentPageParam: () => {},
  updateTransitionCurrentPage: () => {},
  getCurrentParams: () => undefined,
  getCurrentPageId: () => undefined,
  isContainsPrevious: () => false,
};

const fontNames: Record<string, { android: string; ios: string } | undefined> = {
  material: { android: 'MaterialIcons-Regular', ios: 'MaterialIcons-Regular' },
  AntDesign: { android: 'AntDesign', ios: 'anticon' },
  Foundation: { android: 'Foundation', ios: 'fontcustom' },
  MaterialCommunityIcons: { android: 'MaterialCommunityIcons', ios: 'Material Design Icons' },
  SimpleLineIcons: { android: 'SimpleLineIcons', ios: 'simple-line-icons' },
  Zocial: { android: 'Zocial', ios: 'zocial' },
};

/** The name under which the platform knows an icon font. */
export const mapfontFamilyToFontName =
  (platformOS: string) =>
  (family: string): string =>
    fontNames[family]?.[platformOS === 'ios' ? 'ios' : 'android'] ?? family;
