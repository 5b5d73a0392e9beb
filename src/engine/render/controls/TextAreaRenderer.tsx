import { useContext } from 'react';
import type { TextStyle, ViewStyle } from 'react-native';
import { pickBorders, pickMargins, pickPaddings } from '../../../components/atoms/stylePicks';
import { readNumber, valueIsNullOrUndef } from '../../core/values';
import { RenderContext } from '../contexts';
import { drawWithEvents } from '../events';
import type { RendererProps } from '../RendererProps';
import { getLetterStyle } from '../style/style';
import { cacheStyles } from '../style/styleCache';
import { drawOrPlaceholder } from './parts/LoadingPlaceholder';
import { drawPressableBox } from './parts/pressableBox';
import { readText } from './parts/recordFields';

/** Data that has not come shows nothing; a record shows what it holds. */
function getShownText(text: unknown): string {
  if (valueIsNullOrUndef(text)) return '';
  return typeof text === 'object' ? JSON.stringify(text) : String(text);
}

const getBoxStyle = cacheStyles((style): ViewStyle => {
  const { height, heightAuto } = style;
  return {
    ...pickBorders(style),
    ...pickPaddings(style),
    ...pickMargins(style),
    backgroundColor: style.backgroundColor ?? style.background,
    width: style.width,
    // A stored height leaves too little room for the larger letters that some users need.
    ...(typeof height === 'number'
      ? { minHeight: heightAuto ? undefined : height }
      : { height: heightAuto ? 'auto' : height }),
  };
});

const getTextStyle = cacheStyles(
  (style) =>
    ({
      ...getLetterStyle(style),
      textAlign: style.textAlign,
      // Only browsers know this one.
      whiteSpace: style.whiteSpace,
    }) as TextStyle,
);

/** Tag "text". */
export function TextAreaRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const text = getShownText(control.text);
  const spokenText = readText(control.accessibilityLabel);
  // For texts of any length, and for users with large letters, in a box that cannot grow.
  const limits = {
    numberOfLines: readNumber(control.numberOfLines),
    maxFontSizeMultiplier: readNumber(control.maxFontSizeMultiplier),
  };

  return drawWithEvents(control, ({ onPress }) =>
    drawOrPlaceholder(
      control,
      style,
      drawPressableBox({
        Render,
        control,
        style: getBoxStyle(style),
        accessibilityLabel: spokenText ?? text,
        events: { onPress },
        children: (
          <Render.Text style={getTextStyle(style)} accessibilityLabel={spokenText} {...limits}>
            {text}
          </Render.Text>
        ),
      }),
    ),
  );
}
