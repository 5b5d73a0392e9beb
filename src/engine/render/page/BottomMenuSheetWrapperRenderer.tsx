import { type ReactNode, useContext, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { PageRecord } from '../../core/model';
import { closeBottomMenu } from '../../core/store/overlays';
import { executeTransition } from '../../functions/navigation/executeTransition';
import { PageFocusContext, PageShellContext, RenderContext } from '../contexts';
import { computeComplexUnit } from '../style/style';
import { TransitionRenderer } from './TransitionRenderer';

interface Props {
  page: PageRecord;
  children: ReactNode;
}

/** The page's open bottom sheet. A press beside its controls closes it. */
export function BottomMenuSheetWrapperRenderer({ page, children }: Props) {
  const { Render, functions } = useContext(RenderContext);
  const { transition, speed } = useContext(PageShellContext).bottomMenuContext ?? {};
  const { isFocused } = useContext(PageFocusContext);
  const { root } = functions.processor;

  const closeAtOnce = () => closeBottomMenu(root);
  const close = async () => {
    if (transition && speed) {
      root.setTransitionBottomMenu({ type: 'SlideTopOut', speed });
      await executeTransition(speed);
    }
    closeAtOnce();
  };

  // "Open" holds for the whole app: left open, the sheet of the next page would come up by itself.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the page's loss of focus counts
  useEffect(() => (isFocused ? closeAtOnce : undefined), [isFocused]);

  const height = page.bottomMenuSheet?.style?.height;
  const fade = transition === 'SlideTop' ? 'FadeIn' : 'FadeOut';
  return (
    <>
      <TransitionRenderer
        transition={transition && speed ? { type: fade, speed } : undefined}
        style={[StyleSheet.absoluteFill, styles.backdrop]}
      >
        <Render.TouchableOpacity
          style={StyleSheet.absoluteFill}
          accessibilityLabel="Cerrar"
          onPress={close}
        />
      </TransitionRenderer>
      <TransitionRenderer
        transition={transition && speed ? { type: transition, speed } : undefined}
        style={[styles.sheet, { height: height ? computeComplexUnit(height) : '80%' }]}
      >
        {children}
      </TransitionRenderer>
    </>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: '#1a2b3473' },
  sheet: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'box-none' },
});
