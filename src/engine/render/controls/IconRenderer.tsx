/*
 * Draws a vector icon in a box and, over it, a small text badge. Name and family of the icon come
 * from the record by way of readIcon, size and colours from the style. The size governs the badge
 * as well, since its offset and its letters are fractions of it, so both scale together.
 */
import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { pickCorners, pickMargins, pickPaddings } from '../../../components/atoms/stylePicks';
import { valueIsFilledText } from '../../core/values';
import { RenderContext } from '../contexts';
import { useEvents, useOnLoad, withoutValue } from '../events';
import type { RendererProps } from '../RendererProps';
import { cacheStyles } from '../style/styleCache';
import { getAccessibleName } from './parts/accessibleName';
import { readIcon } from './parts/iconConfig';
import { drawOrPlaceholder } from './parts/LoadingPlaceholder';
import { readOneOf } from './parts/recordFields';

const defaultIcon = { name: 'insert_emoticon', family: 'material' };

/**
 * Here background goes before backgroundColor. The relative position makes this box the frame in
 * which the absolute badge is placed.
 */
const getBoxStyle = cacheStyles((style) => ({
  ...pickPaddings(style),
  ...pickMargins(style),
  ...pickCorners(style),
  backgroundColor: style.background ?? style.backgroundColor,
  position: 'relative',
}));

/** Tag "icon", with a small marker on it where the record has one. */
export function IconRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const handlers = useEvents(control);
  useOnLoad(control, handlers);

  const { hasBadge, badgeText } = control;
  // The default steps in only for a null or undefined src. When readIcon gives nothing for a src,
  // the icon is left out, but the box and a badge can still be drawn.
  const icon = readIcon(control.src ?? defaultIcon);
  // At a size of 30 the badge is pushed 18 to the right and its letters measure 10.
  const size = style.fontSize ?? 10;
  return drawOrPlaceholder(
    control,
    style,
    <Render.View style={getBoxStyle(style)} testID={control.id}>
      {icon && (
        <Render.SvgIcon
          {...icon}
          size={size}
          color={style.color ?? 'white'}
          onPress={withoutValue(handlers.onPress)}
          accessibilityLabel={getAccessibleName(control)}
          isSelected={readOneOf(control.isSelected, [true, false])}
        />
      )}
      {Boolean(hasBadge) && valueIsFilledText(badgeText) && (
        <Render.View
          // On the icon's shoulder, also where the box is wider than the icon.
          style={[styles.badge, { marginLeft: size * 0.6, backgroundColor: style.badgeColor }]}
        >
          <Render.Text style={{ fontSize: size / 3, color: style.badgeTextColor }}>{badgeText}</Render.Text>
        </Render.View>
      )}
    </Render.View>,
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    borderRadius: 100,
    paddingHorizontal: 4,
    paddingVertical: 1,
  },
});
