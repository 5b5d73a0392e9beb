import { type ReactNode, useContext, useMemo } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { pickPaddings } from '../../../components/atoms/stylePicks';
import type { PageRecord } from '../../core/model';
import { ControlRenderer } from '../ControlRenderer';
import { RenderContext } from '../contexts';
import { BackgroundImage } from '../controls/parts/BackgroundImage';
import type { FormattedStyle } from '../style/style';

interface Props {
  control: PageRecord;
  style: FormattedStyle;
  children: ReactNode;
}

/** The page's content, which makes room for the keyboard where the page asks for it. */
export function PageRendererWrapper({ control, style, children }: Props) {
  const { Render, wrappers, functions } = useContext(RenderContext);
  const { top } = useSafeAreaInsets();

  const content = useMemo<ViewStyle>(
    () => ({
      flexDirection: style.flexDirection ?? 'column',
      justifyContent: style.justifyContent,
      alignItems: style.alignItems,
      ...pickPaddings(style),
      backgroundColor: style.background,
      width: '100%',
      flex: 1,
    }),
    [style],
  );
  const renderChildren = wrappers?.renderChildrenWrapper;

  return (
    <Render.KeyboardAvoidingView
      behavior={functions.processor.root.platformOS === 'ios' ? 'padding' : 'height'}
      // The keyboard counts from the edge of the screen, the content from below the status bar.
      keyboardVerticalOffset={top}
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
