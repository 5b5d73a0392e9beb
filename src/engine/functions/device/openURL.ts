import type { Links } from '../../../platform/contracts';
import type { FunctionType } from '../contract';

/** Hands the address to the system and goes on at once; only a failure shows. */
export const openURL =
  (links: Pick<Links, 'open'>): FunctionType<'url', never> =>
  ({ entryVars: { url }, processor: { root } }) => {
    if (typeof url !== 'string') return root.alert('Error', 'The url to open should be an string');
    links.open(url).catch(() => root.alert('Error', "The supplied url can't be open"));
  };
