import { createContext, type ReactNode } from 'react';
import type { Animated } from 'react-native';
import type { RenderComponents } from '../../components/atoms';
import type { ControlEventHandlers, ControlRecord, MenuContext } from '../core/model';
import type { Processor } from '../core/processor/processorTypes';
import type { FormattedStyle } from './style/style';

interface Size {
  width: number;
  height: number;
}

export interface ScrollDirections {
  vertical?: boolean;
  horizontal?: boolean;
  /** Content that fits keeps its own place, such as the middle. Otherwise it stands at the start. */
  keepsPlace?: boolean;
}

export interface ScrollFlag {
  isScroll: boolean;
  scroll?: ScrollDirections;
}

/**
 * What every renderer works with. The app booter builds one value and keeps its
 * identity as long as nothing in it changes, since a new one redraws every control.
 */
export interface RenderContextValue {
  Render: RenderComponents;
  imageStaticSourcesByFileName: Record<string, number>;
  dimentions: { window: Size; screen: Size; statusBarHeight: number };
  locale?: string;
  Animated: typeof Animated;
  functions: {
    processor: Processor;
    generateControlEvents?: (control: ControlRecord) => ControlEventHandlers;
    listenerBackHandler?: (event: string, listener: () => boolean) => { remove(): void };
  };
  /** A host that edits pages draws its own frames around controls through these. */
  wrappers?: {
    renderChildrenWrapper?: (drawn: {
      control: ControlRecord;
      style: FormattedStyle;
      children: ReactNode;
    }) => ReactNode;
    renderControlWrapper?: (drawn: {
      isContainerViewScroll?: ScrollFlag;
      control: ControlRecord;
      parent?: ControlRecord;
      style: FormattedStyle;
      children: ReactNode;
    }) => ReactNode;
  };
}

interface PageShellContextValue {
  sideMenu?: ControlRecord;
  sideMenuContext?: MenuContext;
  bottomMenuContext?: MenuContext;
}

// Nothing is drawn outside the app booter, so there is no value to stand in for its context.
export const RenderContext = createContext<RenderContextValue>({} as RenderContextValue);
export const PageShellContext = createContext<PageShellContextValue>({});
export const PageFocusContext = createContext({ isFocused: false });
/** Whether another page or layer lies over this one. */
export const CoveredContext = createContext(false);
