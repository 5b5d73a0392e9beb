import { getContainerStyle } from '../style/containerStyle';
import { cacheStyles } from '../style/styleCache';

/** The box around a list. Higher than its place on the page, it would end below the screen instead of scrolling. */
export const getListBoxStyle = cacheStyles((style, parent) => ({
  ...getContainerStyle({ ...style, flexDirection: 'column' }, parent),
  flexShrink: 1,
}));
