/*
 * Lays out a page: the navigation bar if it is active, then a box with the background image and
 * the page's controls. The formatted style becomes the box's layout, or is handed to the host's
 * renderChildrenWrapper where there is one. While the keyboard is open on a page that makes room
 * for it, keepBars first fixes the heights of the bars.
 */
import { useContext, useMemo } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { pickPaddings } from '../../../components/atoms/stylePicks';
import { useScreenEdges } from '../../../components/screen/ScreenEdges';
import type { PageRecord } from '../../core/model';
import { childrenOf } from '../../core/store/controlIndex';
import { ControlRenderer } from '../ControlRenderer';
import { RenderContext } from '../contexts';
import { BackgroundImage } from '../controls/parts/BackgroundImage';
import type { FormattedStyle } from '../style/style';
import { keepBars } from './keepBars';

interface Props {
  control: PageRecord;
  style: FormattedStyle;
}

/** The page's content between the system's bars. It makes room for the keyboard where the page asks for it. */
export function PageRendererWrapper({ control, style }: Props) {
  const { Render, wrappers } = useContext(RenderContext);
  const { keyboard, safeHeight } = useScreenEdges();

  // Rebuilt only when style is a new object, so the box keeps the same style through redraws
  // caused by the keyboard.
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
  // With a wrapper, the layout and paddings go to it and the outer box only fills the space;
  // otherwise the paddings would count twice.
  const renderChildren = wrappers?.renderChildrenWrapper;

  const avoidsKeyboard = Boolean(control.avoidKeboard);
  const stored = childrenOf(control);
  // With a safeHeight of 800, a View of 10% gets a minHeight of 80 and keeps it while the rest
  // shrinks.
  const controls = avoidsKeyboard && keyboard > 0 ? keepBars(stored, safeHeight) : stored;
  // The id as key lets keepBars swap in copies of the controls without mounting them anew, so a
  // field keeps its focus as the keyboard opens.
  const children = controls.map((child) => (
    <ControlRenderer key={child.id} control={child} parent={control} />
  ));

  return (
    <Render.SafeAreaView avoidsKeyboard={avoidsKeyboard}>
      {control.topNavigationBar?.active ? <ControlRenderer control={control.topNavigationBar} /> : null}
      <Render.View style={renderChildren ? styles.wrapped : content} testID={control.id}>
        <BackgroundImage image={control.backgroundImage} resizeMode={control.resizeMode} />
        {renderChildren
          ? renderChildren({ control, style: { ...(content as FormattedStyle), height: '100%' }, children })
          : children}
      </Render.View>
    </Render.SafeAreaView>
  );
}

const styles = StyleSheet.create({
  wrapped: { width: '100%', height: '100%', maxHeight: '100%', flexGrow: 1 },
});
