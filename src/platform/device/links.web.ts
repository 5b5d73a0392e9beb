import type { Links } from '../contracts';

export const links = {
  open: async (url) => {
    const { protocol } = new URL(url);
    // The address may come from the database, and these would run as a script of this page.
    if (protocol === 'javascript:' || protocol === 'data:')
      throw new Error(`Can't open ${protocol} addresses`);
    if (!protocol.startsWith('http')) {
      window.location.assign(url);
      return;
    }
    const opened = window.open(url, '_blank');
    if (!opened) throw new Error('The browser blocked the new tab');
    opened.opener = null;
  },
  openSettings: async () => {
    throw new Error('Browsers have no settings page for an app');
  },
} satisfies Links;
