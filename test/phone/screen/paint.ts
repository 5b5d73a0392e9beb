import { readFileSync } from 'node:fs';
import { findChromium } from '../../../scripts/chromium.mjs';
import type { App } from '../device/app';
import { systemFace } from './fonts';
import { layersOf } from './stacking';
import { setText } from './text';
import type { Point, View } from './view';

/** Paints each view where layout put it. The browser is only the brush: it decides nothing but the glyphs' shapes. */
export async function paint(app: App, file: string): Promise<void> {
  // Loaded here so that Playwright is needed only once something is painted.
  const { chromium } = await import('@playwright/test');
  const { width, height } = app.device;
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    const page = await browser.newPage({ viewport: { width, height } });
    await page.setContent(toHtml(app));
    // Without this wait the screenshot could be taken before the embedded fonts are in use.
    await page.evaluate('document.fonts.ready');
    await page.screenshot({ path: file });
  } finally {
    await browser.close();
  }
}

function toHtml(app: App): string {
  // Each face is named after its file, not its family, so `drawText` can pick exactly the file
  // that was measured, even when several share a family.
  const faces = [systemFace, ...app.screen.fonts.loaded.values()].map(
    ({ file }) => `@font-face { font-family: '${file}'; src: url(${dataUrl(readFileSync(file))}) }`,
  );
  return `<style>${faces.join('')} body { margin: 0; overflow: hidden } div { position: absolute; box-sizing: border-box }</style>
    ${app.screen.windows.map((window) => draw(app, window, { x: 0, y: 0 })).join('')}${drawSystem(app)}`;
}

type Css = Record<string, string | number | undefined | false>;

const dataUrl = (bytes: Buffer) => `data:;base64,${bytes.toString('base64')}`;
const px = (length: number | string = 0) => (typeof length === 'number' ? `${length}px` : length);
/**
 * React Native's colours carry alpha in front, CSS puts it last: 0xff112233 becomes #112233ff.
 * `>>> 0` undoes the sign that the bit operations can leave, and padding keeps leading zeros, as
 * in #00000080. Anything but a number gives `false`, which `div` leaves out.
 */
const rgba = (argb: unknown) =>
  typeof argb === 'number' && `#${(((argb << 8) | (argb >>> 24)) >>> 0).toString(16).padStart(8, '0')}`;

function div(css: Css, content = ''): string {
  // Only `undefined` and `false` drop a property; a zero, such as an opacity of 0, must stay.
  const set = Object.entries(css).filter(([, value]) => value !== undefined && value !== false);
  return `<div style="${set.map(([name, value]) => `${name}:${value}`).join(';')}">${content}</div>`;
}

function draw(app: App, view: View, origin: Point): string {
  // Boxes are measured from the page, but a `div` is placed within the one around it. A box at x
  // 50 inside a layer at x 20 therefore gets `left: 30px`. The origin is the box of the enclosing
  // layer, which needn't be the view's parent in the tree, as `layersOf` lifts children.
  const { props, box } = view;
  const corners = ['TopLeft', 'TopRight', 'BottomRight', 'BottomLeft'];
  // A side's own width or colour wins over the common one, and a missing width becomes 0px. The
  // borders go on a `div` of their own, because absolute children are placed from inside their
  // parent's border and would shift by its width.
  const borders = ['Top', 'Right', 'Bottom', 'Left'].map((side) => {
    const width = px(props[`border${side}Width`] ?? props.borderWidth);
    const color = rgba(props[`border${side}Color`] ?? props.borderColor) || 'black';
    return [`border-${side}`, `${width} ${props.borderStyle ?? 'solid'} ${color}`];
  });
  const shadows = (props.boxShadow ?? []).map(
    ({ offsetX, offsetY, blurRadius, color }: Record<string, number>) =>
      `${px(offsetX)} ${px(offsetY)} ${px(blurRadius)} ${rgba(color)}`,
  );
  // Later siblings paint over earlier ones: first the content, then the border, then the layers
  // from lowest to topmost.
  return div(
    {
      left: px(box.x - origin.x),
      top: px(box.y - origin.y),
      width: px(box.width),
      height: px(box.height),
      opacity: props.opacity,
      background: rgba(props.backgroundColor),
      overflow: view.clips && 'hidden',
      'box-shadow': shadows.join(),
      'border-radius': corners
        .map((corner) => px(props[`border${corner}Radius`] ?? props.borderRadius))
        .join(' '),
    },
    [
      drawContent(app, view),
      div({ inset: 0, 'border-radius': 'inherit', ...Object.fromEntries(borders) }),
      ...layersOf(view).map((layer) => draw(app, layer, box)),
    ].join(''),
  );
}

function drawContent(app: App, view: View): string {
  if (view.isText || view.isField) return drawText(app, view);
  if (view.name.includes('Image')) return drawImage(app, view);
  const isPlain = view.isScroller || view.isModal || /^(Root|RCTView|RNCSafeArea)|Content/.test(view.name);
  // What only a phone could draw, such as a map, shows as a named patch.
  return isPlain
    ? ''
    : div({ inset: 0, background: '#9cb8', font: '10px sans-serif', overflow: 'hidden' }, view.name);
}

function drawText({ screen, device }: App, view: View): string {
  const { props, padding, frame } = view;
  // `setText` gets the width inside the padding and the same fallback face as in layout, so that
  // the lines break where they were measured.
  const room = frame.width - padding.left - padding.right;
  const text = setText(view, screen.fonts.find(props) ?? systemFace, device.fontScale, room);
  // A `numberOfLines` of 0 or none keeps all lines. With 2 allowed out of 5, the first two remain
  // and an ellipsis follows the second.
  const lines = text.lines.slice(0, props.numberOfLines || undefined).map((line) => line.trimEnd());
  const shown = lines.join('\n') + (lines.length < text.lines.length ? '…' : '');
  // `pre` keeps the browser from wrapping the lines anew. The ampersand is escaped first, or the
  // one in `&lt;` would be escaped again.
  return div(
    {
      inset: [padding.top, padding.right, padding.bottom, padding.left].map(px).join(' '),
      font: `${px(text.fontSize)}/${px(text.lineHeight)} '${text.face.file}'`,
      color: view.isField && !view.text ? rgba(props.placeholderTextColor) || 'gray' : rgba(props.color),
      overflow: 'hidden',
      'white-space': 'pre',
      'text-align': props.textAlign,
      'text-decoration': props.textDecorationLine,
      'align-content': view.isField && !props.multiline && 'center',
    },
    shown.replaceAll('&', '&amp;').replaceAll('<', '&lt;'),
  );
}

function drawImage({ launch, device }: App, { props }: View): string {
  // The source may be a single object or a list, of which the first entry counts.
  const uri: string = [props.source ?? props.src].flat()[0]?.uri ?? '';
  const asset = launch.bundle.findAsset(uri);
  const bytes = asset ? readFileSync(asset) : device.files.get(uri)?.bytes;
  // Bytes from the bundle or the device's files are embedded in the page. Otherwise the address
  // itself is used only for data URIs and the local host; an image from elsewhere stays empty.
  const source = bytes ? dataUrl(bytes) : /^(data:|http:\/\/127\.0\.0\.1)/.test(uri) && uri;
  const fit = props.contentFit ?? props.resizeMode ?? 'cover';
  const style = `width:100%;height:100%;border-radius:inherit;object-fit:${fit}`;
  return source ? `<img src="${source}" style="${style}">` : '';
}

/** The clock, the keyboard and the lower bar, with a line where the safe area ends. */
function drawSystem({ device: { insets }, screen: { statusBar }, keyboard }: App): string {
  const across = { left: 0, right: 0 };
  const line = '1px dashed #f008';
  const color = statusBar.style === 'light-content' ? 'white' : 'black';
  // These heights include the dashed line, since the page sets `border-box`, so the line ends
  // exactly at the inset.
  return [
    div(
      {
        ...across,
        top: 0,
        height: px(insets.top),
        padding: '8px 24px',
        font: 'bold 14px sans-serif',
        color,
        'border-bottom': line,
      },
      statusBar.isHidden ? '' : '9:41',
    ),
    div({ ...across, top: px(keyboard.top), bottom: 0, background: '#333c' }),
    div({ ...across, bottom: 0, height: px(insets.bottom), background: '#8884', 'border-top': line }),
  ].join('');
}
