import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { Keyboard, type KeyboardEventName } from 'react-native';
import { SafeAreaProvider, useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * The app is drawn from edge to edge, under the system's bars and under the keyboard.
 * Only this file asks where they are; everything else keeps clear of them through it.
 */

interface ScreenEdges {
  /** What the system's bars and the screen's notch take at each edge. */
  top: number;
  right: number;
  bottom: number;
  left: number;
  /** What the keyboard takes above the lower bar; 0 while it is closed. */
  keyboard: number;
  /** The height between the bars, whether or not the keyboard is open. */
  safeHeight: number;
}

const EdgesContext = createContext<ScreenEdges>({
  top: 0,
  right: 0,
  bottom: 0,
  left: 0,
  keyboard: 0,
  safeHeight: 0,
});

export const useScreenEdges = () => useContext(EdgesContext);

/** Stands at the root: what appears while the keyboard is open would never hear of it by itself. */
export function ScreenEdgesProvider({ children }: { children: ReactNode }) {
  return (
    <SafeAreaProvider>
      <MeasuredEdges>{children}</MeasuredEdges>
    </SafeAreaProvider>
  );
}

function MeasuredEdges({ children }: { children: ReactNode }) {
  const { top, right, bottom, left } = useSafeAreaInsets();
  const { y, height } = useSafeAreaFrame();
  const keyboardTop = useKeyboardTop();
  const keyboard = keyboardTop ? Math.max(0, y + height - bottom - keyboardTop) : 0;
  const edges = useMemo(
    () => ({ top, right, bottom, left, keyboard, safeHeight: height - top - bottom }),
    [top, right, bottom, left, keyboard, height],
  );
  return <EdgesContext value={edges}>{children}</EdgesContext>;
}

/** Where on the screen the open keyboard begins. */
function useKeyboardTop(): number | undefined {
  const [top, setTop] = useState<number>();
  useEffect(() => {
    const follow = (name: KeyboardEventName, isOpen: boolean) =>
      Keyboard.addListener(name, (event) => {
        if (name.startsWith('keyboardWill')) Keyboard.scheduleLayoutAnimation(event);
        setTop(isOpen ? event.endCoordinates.screenY : undefined);
      });
    // iOS tells beforehand, so that the page can move with the keyboard; Android only afterwards.
    const subscriptions = [
      follow('keyboardWillShow', true),
      follow('keyboardWillHide', false),
      follow('keyboardDidShow', true),
      follow('keyboardDidHide', false),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return top;
}
