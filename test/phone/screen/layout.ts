import Yoga, { Direction, Edge, Errata, MeasureMode, type Node, PositionType } from 'yoga-layout';
import type { Device } from '../device/device';
import { type Fonts, systemFace } from './fonts';
import { applyStyle } from './style';
import { setText } from './text';
import type { Props, View } from './view';

export const pixelsPerPoint = 3;

// As React Native sets Yoga up.
const config = Yoga.Config.create();
config.setErrata(Errata.All);
config.setPointScaleFactor(pixelsPerPoint);

const sides = [
  { side: 'top', name: 'Top', axis: 'Vertical' },
  { side: 'right', name: 'Right', axis: 'Horizontal' },
  { side: 'bottom', name: 'Bottom', axis: 'Vertical' },
  { side: 'left', name: 'Left', axis: 'Horizontal' },
] as const;
type Side = (typeof sides)[number];

/** Gives every view its frame, and reports what a phone would refuse to draw. */
export function layOut(root: View, device: Device, fonts: Fonts): void {
  const nodes = new Map<View, Node>();

  const build = (view: View): Node => {
    const node = Yoga.Node.create(config);
    nodes.set(view, node);
    // The sizes of a vector shape are lengths of its drawing, and no styles.
    const isShape = view.name.startsWith('RNSVG') && !view.name.startsWith('RNSVGSvgView');
    for (const style of applyStyle(node, isShape ? {} : view.props))
      device.faults.add(`Refused style ${style} of ${view}`);
    if (view.name === 'RCTRawText') device.faults.add(`A text outside <Text>: "${view.props.text}"`);
    if (device.os === 'android' && isLostInMarker(view))
      device.faults.add(`Android's map can't draw ${view} in a marker`);
    if (view.isText || view.isField) sizeByText(node, view, device, fonts);
    addNativeSizes(node, view, device);
    for (const [index, child] of view.children.entries()) node.insertChild(build(child), index);
    return node;
  };

  const top = build(root);
  top.calculateLayout(device.width, device.height, Direction.LTR);
  for (const [view, node] of nodes) {
    const { left, top, width, height } = node.getComputedLayout();
    view.frame = { x: left, y: top, width, height };
    for (const { side, name } of sides) view.padding[side] = node.getComputedPadding(Edge[name]);
    if (device.os === 'ios' && view.isText && losesLine(view, device, fonts))
      device.faults.add(`iOS leaves out the last line of ${view}`);
  }
  top.freeRecursive();
}

/**
 * Google's map draws a marker on a canvas of its own, which refuses the pictures of `expo-image`. It draws the
 * marker anew for one that comes late only if that stands directly in it.
 */
function isLostInMarker({ name, lineage: [, parent, ...others] }: View): boolean {
  const isMarker = (view?: View) => view?.name === 'RNMapsMarker';
  return name.includes('Image') && (others.some(isMarker) || (isMarker(parent) && name !== 'RCTImageView'));
}

/** A box whose edges were rounded one by one can be a hair lower than its text. iOS then drops what doesn't fit. */
function losesLine(view: View, device: Device, fonts: Fonts): boolean {
  const { frame, padding } = view;
  const { height } = setText(view, fonts.find(view.props) ?? systemFace, device.fontScale, frame.width);
  const missing = height - (frame.height - padding.top - padding.bottom);
  return missing > 0 && missing < 0.02;
}

function sizeByText(node: Node, view: View, device: Device, fonts: Fonts): void {
  const face = fonts.find(view.props) ?? systemFace;
  node.setMeasureFunc((width, widthMode, height, heightMode) => {
    const maxWidth = widthMode === MeasureMode.Undefined ? Number.POSITIVE_INFINITY : width;
    const text = setText(view, face, device.fontScale, maxWidth);
    return {
      width: text.width,
      height: heightMode === MeasureMode.Undefined ? text.height : Math.min(height, text.height),
    };
  });
}

const spacingOf = (props: Props, kind: string, { name, axis }: Side) =>
  props[kind + name] ?? props[kind + axis] ?? props[kind];

/** What the native views add to their styles. */
function addNativeSizes(node: Node, view: View, { os, width, height, insets }: Device): void {
  const { props } = view;
  if (view.isSwitch) node.setMeasureFunc(() => ({ width: 51, height: 31 }));
  if (view.isModal) {
    node.setPositionType(PositionType.Absolute);
    node.setWidth(width);
    node.setHeight(height);
  }
  if (view.isField && os === 'android') {
    const ofTheme = { top: 10, right: 4, bottom: 11, left: 4 };
    const unset = sides.filter((side) => spacingOf(props, 'padding', side) == null);
    for (const { side, name } of unset) node.setPadding(Edge[name], ofTheme[side]);
  }
  if (view.name === 'RNCSafeAreaView') {
    const kind = props.mode ?? 'padding';
    for (const side of sides.filter(({ side }) => props.edges[side] !== 'off')) {
      const [own, inset] = [Number(spacingOf(props, kind, side)) || 0, insets[side.side]];
      const space = props.edges[side.side] === 'maximum' ? Math.max(own, inset) : own + inset;
      node[kind === 'margin' ? 'setMargin' : 'setPadding'](Edge[side.name], space);
    }
  }
}
