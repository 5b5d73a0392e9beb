/*
 * Shows a picture, a vector image or an animation, chosen by sourceType, inside a frame that takes
 * presses. For a picture, src and fallbackSrc are both resolved on each render and one of them is
 * picked. When the picture element reports an error, the address is remembered as failed, which
 * brings the fallback forward, and is then tested for being a vector file. If it is one,
 * sourceType is rewritten in the record and a later render takes the vector branch.
 */
import { useContext, useState } from 'react';
import type { ImageStyle, ViewStyle } from 'react-native';
import { pickBorders, pickBorderWidths, pickMargins } from '../../../components/atoms/stylePicks';
import { valueIsString } from '../../core/values';
import { RenderContext } from '../contexts';
import { useEvents, useOnLoad } from '../events';
import type { RendererProps } from '../RendererProps';
import type { FormattedStyle } from '../style/style';
import { cacheStyles } from '../style/styleCache';
import { getAccessibleName } from './parts/accessibleName';
import { isSvgResource } from './parts/isSvgResource';
import { drawOrPlaceholder } from './parts/LoadingPlaceholder';
import { drawPressableBox } from './parts/pressableBox';
import { readText } from './parts/recordFields';
import { useImageSource } from './parts/useImageSource';
import { useUpdateControl } from './parts/useUpdateControl';

/** Android drops the clipping of an image whose corners have no radius at all. */
const getRadii = (style: FormattedStyle) => ({
  borderTopLeftRadius: style.borderTopLeftRadius || 0.1,
  borderTopRightRadius: style.borderTopRightRadius || 0.1,
  borderBottomLeftRadius: style.borderBottomLeftRadius || 0.1,
  borderBottomRightRadius: style.borderBottomRightRadius || 0.1,
});

/**
 * The order of the spreads matters: a borderWidth that pickBorders brings replaces the one above
 * it, and getRadii comes last so that its radii, which are never zero, win over the plain ones.
 */
const getFrameStyle = cacheStyles(
  (style): ViewStyle => ({
    borderWidth: Object.values(pickBorderWidths(style)).some(Boolean) ? 0.01 : 0,
    ...pickBorders(style),
    ...pickMargins(style),
    ...getRadii(style),
    width: style.width,
    height: style.height,
    flexShrink: style.flexShrink,
  }),
);

const getPictureStyle = cacheStyles(
  (style): ImageStyle => ({ width: '100%', height: '100%', ...getRadii(style) }),
);

/** Tag "image": a picture, a vector image or an animation. `fallbackSrc` stands in for a picture that can't be had. */
export function ImageRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const handlers = useEvents(control);
  useOnLoad(control, handlers);
  const updateControl = useUpdateControl(control);
  const { onPress } = handlers;
  const { src, sourceType } = control;
  // A src that isn't text has no address: it still goes to useImageSource, but recover then does
  // nothing.
  const address = valueIsString(src) ? src : undefined;
  // Keeping the failed address instead of a flag means that a new src is tried at once, with
  // nothing to reset.
  const [failedAddress, setFailedAddress] = useState<string>();
  const wanted = useImageSource(src);
  const fallback = useImageSource(control.fallbackSrc);
  // Once the address has failed the fallback goes first, and the wanted source is used only if
  // there is no fallback. Before that the order is reversed, so the fallback also shows while the
  // wanted source is not there.
  const source = address && address === failedAddress ? (fallback ?? wanted) : (wanted ?? fallback);

  const recover = async () => {
    if (!address) return;
    // Noted before the wait below, so the fallback can show while the file is being tested.
    setFailedAddress(address);
    // The picture element can't read vector files; what looked like a picture may be one.
    if (await isSvgResource(address)) updateControl({ sourceType: 'svg' });
  };

  const picture = getPictureStyle(style);
  const drawn = () => {
    if (sourceType === 'lottie') return <Render.Lottie src={address || undefined} visible />;
    if (sourceType === 'svg') return <Render.SvgImage src={address} />;
    if (sourceType !== 'image') return null;
    return source === undefined ? (
      <Render.View style={[picture as ViewStyle, { backgroundColor: '#e4e7ec' }]} />
    ) : (
      <Render.Image
        source={source}
        resizeMode={readText(control.resizeMode) || 'cover'}
        style={picture}
        onError={recover}
      />
    );
  };

  return drawOrPlaceholder(
    control,
    style,
    drawPressableBox({
      Render,
      control,
      style: getFrameStyle(style),
      accessibilityLabel: getAccessibleName(control) ?? 'Imagen',
      events: { onPress },
      children: drawn(),
    }),
  );
}
