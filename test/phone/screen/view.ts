import type { Insets } from '../device/device';

export const rootTag = 1;

// biome-ignore lint/suspicious/noExplicitAny: each native view has props of its own, styles among them
export type Props = Record<string, any>;

/** A node as React's renderer hands it over. Nodes never change: each commit brings clones. */
export interface ShadowNode {
  tag: number;
  name: string;
  props: Props;
  children: ShadowNode[];
}

export interface Point {
  x: number;
  y: number;
}

export interface Box extends Point {
  width: number;
  height: number;
}

/** A node with its place on the screen. It stands for one commit: after an action, find it anew. */
export class View {
  readonly tag: number;
  /** The native component, such as `RCTView` or `RNMapsMapView`. */
  readonly name: string;
  readonly props: Props;
  readonly children: View[];
  /** Within the parent, before any scrolling or transform. */
  frame: Box = { x: 0, y: 0, width: 0, height: 0 };
  padding: Insets = { top: 0, right: 0, bottom: 0, left: 0 };

  constructor(
    private readonly node: ShadowNode,
    private readonly scrollOffsets: Map<number, Point>,
    readonly parent?: View,
  ) {
    this.tag = node.tag;
    this.name = node.name;
    this.props = node.props;
    // What stands inside a text is part of that text, and has no box of its own.
    const inner = this.isText || this.isField ? [] : node.children;
    this.children = inner.map((child) => new View(child, scrollOffsets, this));
  }

  get isText(): boolean {
    return this.name === 'RCTText';
  }

  get isField(): boolean {
    return this.name.includes('TextInput');
  }

  get isSwitch(): boolean {
    return this.name.endsWith('Switch');
  }

  get isScroller(): boolean {
    return this.name.endsWith('ScrollView');
  }

  /** A modal has a window of its own, over everything else. */
  get isModal(): boolean {
    return this.name.endsWith('ModalHostView');
  }

  get clips(): boolean {
    return this.isScroller || ['hidden', 'scroll'].includes(this.props.overflow);
  }

  /** What a text or a field shows. */
  get text(): string {
    if (this.isField) return this.props.text ?? '';
    return this.isText ? textOf(this.node) : '';
  }

  get scrollOffset(): Point {
    return this.scrollOffsets.get(this.tag) ?? { x: 0, y: 0 };
  }

  /** This view and those around it, from the inside out, up to its window. */
  get lineage(): View[] {
    return this.parent && !this.isModal ? [this, ...this.parent.lineage] : [this];
  }

  /** This view and all inside it, in the order of the tree. */
  get subtree(): View[] {
    return [this, ...this.children.flatMap((child) => child.subtree)];
  }

  /** Where it is on the screen. Of transforms, shifts and mirroring (an inverted list) count. */
  get box(): Box {
    const { width, height } = this.frame;
    let [x, y] = [0, 0];
    for (const view of this.lineage) {
      if (view.isModal) break;
      if (view !== this) [x, y] = [x - view.scrollOffset.x, y - view.scrollOffset.y];
      for (const { translateX, translateY, scale, scaleX = scale, scaleY = scale } of view.props.transform ??
        []) {
        if (scaleX === -1) x = view.frame.width - x - width;
        if (scaleY === -1) y = view.frame.height - y - height;
        if (typeof translateX === 'number') x += translateX;
        if (typeof translateY === 'number') y += translateY;
      }
      [x, y] = [x + view.frame.x, y + view.frame.y];
    }
    return { x, y, width, height };
  }

  get centre(): Point {
    const { x, y, width, height } = this.box;
    return { x: x + width / 2, y: y + height / 2 };
  }

  /** For the message of a failed test. */
  toString(): string {
    const words = this.subtree.map(({ text, props }) => props.accessibilityLabel || text || props.testID);
    return `${this.name} "${words.find(Boolean) ?? ''}"`;
  }
}

const textOf = ({ name, props, children }: ShadowNode): string =>
  name === 'RCTRawText' ? props.text : children.map(textOf).join('');
