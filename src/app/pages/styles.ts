import { colorSpecification, type StyleWords } from '../definition/records';

/** Styles that say nothing to a reader of a page, and those that make the pages look like one app. */

export const full = { width: '100%', height: '100%' } as const;
export const centred = { alignItems: 'center', justifyContent: 'center' };
/** Below each other from the top, each in the middle of the line. */
export const fromTop = { flexDirection: 'column', alignItems: 'center', justifyContent: 'flex-start' };

/** What the cards of a page lie on. */
export const ground = '#f3f5f7';
export const softShadow: StyleWords = {
  shadowColor: '#000',
  shadowOffset: { width: 0, height: 0 },
  shadowOpacity: 0.08,
  shadowRadius: 6.27,
};

/** Many icons are stored with the colours of a badge. None shows one. */
export const idleBadge = {
  badgeColor: colorSpecification('primary:900'),
  badgeTextColor: colorSpecification('primary:50'),
};
