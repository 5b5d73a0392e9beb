import { colorSpecification, type StyleWords } from '../../definition/vocabulary';

/** Styles that make the pages look like one app. */

/** What the cards of a page lie on. */
export const ground = '#f3f5f7';
export const softShadow: StyleWords = {
  shadowColor: '#000',
  shadowOffset: { width: 0, height: 0 },
  shadowOpacity: 0.08,
  shadowRadius: 6.27,
};

/** A white row that stands out from the page's ground. */
export const raisedRow: StyleWords = {
  background: 'black:50',
  border: [1, 0, 1, 0],
  borderColor: 'black:100',
  radius: 9,
  ...softShadow,
  elevation: 10,
};

/** Many icons carry the colours of a badge. None shows one. */
export const idleBadge = {
  badgeColor: colorSpecification('primary:900'),
  badgeTextColor: colorSpecification('primary:50'),
};
