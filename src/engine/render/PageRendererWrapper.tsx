/*
 * Lays out a page as a keyboard avoiding box that holds the optional top navigation bar and, below
 * it, the content over its background image. The page's formatted style is turned into a content
 * style, which goes either to the content view or to the host's children wrapper.
 */
import { type ReactNode, useContext, useMemo } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import type { PageRecord } from '../core/model';
import { BackgroundImage } from './BackgroundImage';
import { ControlRenderer } from './ControlRenderer';
import { RenderContext } from './contexts';
import type { FormattedStyle } from './style';

interface Props {
  control: PageRecord;
  style: FormattedStyle;
  children: ReactNode;
}

/** The page's content, which makes room for the keyboard where the page asks for it. */
export function PageRendererWrapper({ control, style, children }: Props) {
  const { Render, dimentions, wrappers, functions } = useContext(RenderContext);
  const { screen, window, statusBarHeight } = dimentions;
  const isIos = functions.processor.root.platformOS === 'ios';
  // With the status bar hidden, the offset is what the window lacks of the screen: 800 less 752
  // gives 48. iOS gets 0 below, so this counts on the other platforms only.
  const offset = control.statusBarHidden ? screen.height - window.height : statusBarHeight;

  // Rebuilt only when the formatted style changes. `background` has to be renamed here, as a
  // native view knows `backgroundColor` only.
  const content = useMemo<ViewStyle>(
    () => ({
      flexDirection: style.flexDirection ?? 'column',
      justifyContent: style.justifyContent,
      alignItems: style.alignItems,
      paddingTop: style.paddingTop,
      paddingRight: style.paddingRight,
      paddingBottom: style.paddingBottom,
      paddingLeft: style.paddingLeft,
      backgroundColor: style.background,
      width: '100%',
      flex: 1,
    }),
    [style],
  );
  // With a host wrapper, the content style is handed to it and the view around takes plain
  // full-size styles; otherwise the paddings would apply twice.
  const renderChildren = wrappers?.renderChildrenWrapper;

  // The navigation bar stands outside the content view, so the page's paddings don't shift it. The
  // image comes before the children and so lies behind them.
  return (
    <Render.KeyboardAvoidingView
      behavior={isIos ? 'padding' : 'height'}
      keyboardVerticalOffset={isIos ? 0 : offset}
      enabled={Boolean(control.avoidKeboard)}
      style={[styles.box, { backgroundColor: style.background }]}
    >
      {control.topNavigationBar?.active ? <ControlRenderer control={control.topNavigationBar} /> : null}
      <Render.View style={renderChildren ? styles.wrapped : content} testID={control.id}>
        <BackgroundImage image={control.backgroundImage} resizeMode={control.resizeMode} />
        {renderChildren
          ? renderChildren({ control, style: { ...(content as FormattedStyle), height: '100%' }, children })
          : children}
      </Render.View>
    </Render.KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, width: '100%', maxHeight: '100%' },
  wrapped: { width: '100%', height: '100%', maxHeight: '100%', flexGrow: 1 },
});
