import { useContext } from 'react';
import { StyleSheet, type TextStyle } from 'react-native';
import { RenderContext } from './contexts';
import { useEvents, useOnLoad } from './events';
import { getIconConfig } from './iconConfig';
import { drawOrPlaceholder } from './LoadingPlaceholder';
import type { RendererProps } from './RendererProps';
import { cacheStyles } from './styleCache';
import { pickBorders, pickMargins } from './stylePicks';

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

const getLabelStyle = cacheStyles(
  (style): TextStyle => ({
    flexGrow: 1,
    flexShrink: 1,
    color: style.color,
    fontSize: style.fontSize,
    fontWeight: style.fontWeight,
    fontStyle: style.fontStyle,
    textAlign: style.textAlign ?? 'center',
    textDecorationLine: style.textDecoration,
  }),
);

/** Tags "button" and "fileInput". */
export function ButtonRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const handlers = useEvents(control);
  useOnLoad(control, handlers);
  const { onPress, onLongPress } = handlers;

  const icon = getIconConfig(control.iconConfig);
  const content = (
    <>
      {icon && (
        <Render.View style={styles.icon}>
          <Render.SvgIcon {...icon} size={style.fontSize ?? 10} color={style.color ?? 'white'} />
        </Render.View>
      )}
      <Render.Text style={getLabelStyle(style)}>{control.label as string}</Render.Text>
    </>
  );
  return drawOrPlaceholder(
    control,
    style,
    onPress || onLongPress ? (
      <Render.TouchableOpacity
        style={getBoxStyle(style)}
        testID={control.id}
        accessibilityLabel={control.label as string}
        onPress={onPress && (() => onPress())}
        onLongPress={onLongPress && (() => onLongPress())}
      >
        {content}
      </Render.TouchableOpacity>
    ) : (
      <Render.View style={getBoxStyle(style)} testID={control.id}>
        {content}
      </Render.View>
    ),
  );
}

const styles = StyleSheet.create({ icon: { marginLeft: 10, marginRight: 10 } });
