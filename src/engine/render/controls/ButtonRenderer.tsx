/*
 * Draws a button as a pressable box with an optional icon and a translated label, or the loading
 * placeholder in its stead. The formatted style is split in two: margins, borders and size go to
 * the box, letters to the label. The translated label also serves as the accessible name, so what
 * is read out matches what is shown.
 */
import { useContext } from 'react';
import { StyleSheet, type TextStyle } from 'react-native';
import { pickBorders, pickMargins } from '../../../components/atoms/stylePicks';
import { RenderContext } from '../contexts';
import { useEvents, useOnLoad } from '../events';
import type { RendererProps } from '../RendererProps';
import { buttonLetters, getLetterStyle } from '../style/style';
import { cacheStyles } from '../style/styleCache';
import { getIconConfig } from './parts/iconConfig';
import { drawOrPlaceholder } from './parts/LoadingPlaceholder';
import { drawPressableBox } from './parts/pressableBox';
import { useInternationalizationTranslator } from './parts/useInternationalizationTranslator';

/**
 * The margins and borders are spread first, so the keys named below win wherever both set one.
 */
const getBoxStyle = cacheStyles((style) => ({
  ...pickMargins(style),
  ...pickBorders(style),
  backgroundColor: style.background,
  width: style.width,
  height: style.height,
  minHeight: style.minHeight,
  flexDirection: style.flexDirection ?? 'row',
  alignItems: 'center',
  justifyContent: 'center',
  overflow: 'hidden',
}));

/**
 * The growth values stand before the letter style, which may replace them. The alignment stands
 * after it, so a style without one gets a centred label.
 */
const getLabelStyle = cacheStyles(
  (style): TextStyle => ({
    flexGrow: 1,
    flexShrink: 1,
    ...getLetterStyle(style),
    textAlign: style.textAlign ?? 'center',
  }),
);

/** A centred label that filled the button would push its icon to the edge. */
const getLabelStyleBesideIcon = cacheStyles((style): TextStyle => {
  // Works on the finished label style, so an absent alignment has already become "center" and
  // counts as such: the label stops growing, and icon and label sit together in the middle. A
  // "left" label is returned unchanged.
  const label = getLabelStyle(style);
  return label.textAlign === 'center' ? { ...label, flexGrow: 0 } : label;
});

/** Tags "button" and "fileInput". */
export function ButtonRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const handlers = useEvents(control);
  useOnLoad(control, handlers);

  // Without an icon the label keeps its full-width style; with one it takes the style made for
  // standing beside it. The icon follows the label's font size and colour, or 10 and white where
  // the style has none.
  const icon = getIconConfig(control.iconConfig);
  const translate = useInternationalizationTranslator();
  const label = translate({
    value: control.label,
    internationalizationValues: control.internationalizationValues,
  });
  // The box is built even when the placeholder is shown in its place. The hooks above run in both
  // cases, which keeps their order the same when loading ends.
  return drawOrPlaceholder(
    control,
    style,
    drawPressableBox({
      Render,
      control,
      style: getBoxStyle(style),
      accessibilityLabel: label,
      events: handlers,
      children: (
        <>
          {icon && (
            <Render.View style={styles.icon}>
              <Render.SvgIcon {...icon} size={style.fontSize ?? 10} color={style.color ?? 'white'} />
            </Render.View>
          )}
          <Render.Text
            {...buttonLetters}
            style={icon ? getLabelStyleBesideIcon(style) : getLabelStyle(style)}
          >
            {label}
          </Render.Text>
        </>
      ),
    }),
  );
}

const styles = StyleSheet.create({ icon: { marginLeft: 10, marginRight: 10 } });
