import { type ReactNode, useContext, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useScreenEdges } from '../../../components/screen/ScreenEdges';
import type { ControlRecord, PageRecord } from '../../core/model';
import { childrenOf } from '../../core/store/controlIndex';
import { closeBottomMenu } from '../../core/store/overlays';
import { slideSheet } from '../../functions/navigation/slideSheet';
import { PageFocusContext, PageShellContext, RenderContext } from '../contexts';
import { StyleFormaterContext } from '../style/StyleFormater';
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
  const close = () => (transition && speed ? slideSheet(root, 'SlideTopOut', speed) : closeAtOnce());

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
        style={[StyleSheet.absoluteFill, styles.seeThrough]}
      >
        <Render.SafeAreaView style={styles.area} avoidsKeyboard={Boolean(page.avoidKeboard)}>
          <Render.View style={[styles.seeThrough, { height: height ? computeComplexUnit(height) : '80%' }]}>
            {children}
          </Render.View>
        </Render.SafeAreaView>
        <SheetFoot sheet={page.bottomMenuSheet!} />
      </TransitionRenderer>
    </>
  );
}

/** A sheet that stands on the lower edge runs on under the system's bar; cards that float leave it in the shade. */
function SheetFoot({ sheet }: { sheet: ControlRecord }) {
  const { Render } = useContext(RenderContext);
  const { formatStyle } = useContext(StyleFormaterContext);
  const { bottom } = useScreenEdges();
  const { width, background } = formatStyle(childrenOf(sheet).at(-1) ?? sheet);
  const backgroundColor = width === '100%' ? background : undefined;
  return <Render.View style={[styles.foot, { height: bottom, backgroundColor }]} />;
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: '#1a2b3473' },
  seeThrough: { pointerEvents: 'box-none' },
  area: { justifyContent: 'flex-end' },
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
});
