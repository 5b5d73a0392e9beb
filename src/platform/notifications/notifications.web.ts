/*
 * Shows notifications in the browser as banner buttons fixed over the page. A banner goes after
 * eight seconds, or at once when it is clicked, and the click hands its data to the listeners that
 * onOpened has registered. Two sets hold the listeners and the banners now on the page, so that
 * cancelAll can find what is still there.
 */
import type { Notifications } from '../contracts';

const shownFor = 8000;
const listeners = new Set<(data: Record<string, unknown>) => void>();
const shown = new Set<HTMLElement>();

const style = `position:fixed; z-index:2147483647; top:12px; left:50%; transform:translateX(-50%);
  width:min(92vw,380px); padding:12px 16px; border:0; border-radius:14px; background:#fff; color:#222;
  box-shadow:0 4px 24px rgba(0,0,0,.3); font:14px sans-serif; text-align:left; white-space:pre-line;
  cursor:pointer`;

const iconStyle = 'float:right; width:40px; height:40px; margin-left:12px; border-radius:8px';
const pictureStyle = 'display:block; clear:both; width:100%; max-height:180px; padding-top:8px';

function imageOf(url: string | undefined, cssText: string): HTMLImageElement[] {
  if (!url) return [];
  // The handler names `image` before it is assigned, which works because an error event comes
  // later. A picture that can't be loaded leaves the banner, and the text stays.
  const image = Object.assign(new Image(), { src: url, alt: '', onerror: () => image.remove() });
  image.style.cssText = `${cssText}; object-fit:cover`;
  return [image];
}

/** A banner on the page in place of the phone's: it needs no permission, and it can be tapped in a test. */
export const notifications = {
  createChannel: async () => {},
  requestPermission: async () => {},
  show: async ({ title, body, largeIconUrl, bigPictureUrl, data }) => {
    const banner = document.createElement('button');
    banner.style.cssText = style;
    banner.dataset.testid = 'notification';
    const heading = document.createElement('strong');
    heading.textContent = title;
    banner.append(
      ...imageOf(largeIconUrl, iconStyle),
      heading,
      `\n${body}`,
      ...imageOf(bigPictureUrl, pictureStyle),
    );
    const close = () => {
      banner.remove();
      shown.delete(banner);
    };
    banner.onclick = () => {
      close();
      for (const listener of listeners) listener(data);
    };
    document.body.append(banner);
    shown.add(banner);
    // The timer runs on after a click or cancelAll. Closing a banner twice does nothing, so it
    // needs no clearing.
    setTimeout(close, shownFor);
  },
  onOpened: (listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  cancelAll: async () => {
    for (const banner of shown) banner.remove();
    shown.clear();
  },
} satisfies Notifications;
