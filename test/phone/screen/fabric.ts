/*
 * Plays the native half that React's renderer calls: it keeps the tree as plain nodes and leaves
 * everything on the screen to the host. `uiManager` builds and clones nodes, and `completeRoot`
 * hands the finished set to `host.commit`. Measurements ask the host again on each call, so they
 * reflect its current layout and not the node passed in. `handles` links a tag to React's object;
 * `createNode` and `linkRootNode` fill it, `dispatch` and the `dom` lookups read it. React must
 * call `registerEventHandler` before the first event is dispatched.
 */
import { type Props, rootTag, type ShadowNode, type View } from './view';

/** React's own object for a node. The native side only keeps it, to name the target of an event. */
type Handle = object;

interface Host {
  commit(nodes: ShadowNode[]): void;
  /** The node as it is laid out now, if it is on the screen. */
  viewOf(tag: number): View | undefined;
  command(tag: number, name: string, args: unknown[]): void;
  moveScreenReader(tag: number): void;
}

const priorities = { default: 0, discrete: 1, continuous: 2, idle: 3 };
const unhurriedEvents = ['layout', 'scroll', 'insetsChange'];

/** The native half of React Native's renderer: what React calls to build, commit and measure its tree. */
export function playFabric(host: Host) {
  const handles = new Map<number, Handle>();
  let handleEvent: (target: Handle, type: string, payload: object) => void;
  let priority = priorities.default;

  // The tag survives cloning, so the handle stored by `createNode` serves each clone as well.
  // Changed props are merged over the old ones: `{ a: 1, b: 2 }` with `{ b: 3 }` gives `{ a: 1, b:
  // 3 }`, and the old node keeps its own props.
  const clone = (node: ShadowNode, changed: Props | undefined, children: ShadowNode[]): ShadowNode => ({
    ...node,
    props: changed ? { ...node.props, ...changed } : node.props,
    children,
  });
  const boxOf = ({ tag }: ShadowNode) => {
    // A view that isn't on the screen measures as four zeros instead of throwing.
    const { x = 0, y = 0, width = 0, height = 0 } = host.viewOf(tag)?.box ?? {};
    return [x, y, width, height];
  };

  type Measured = (...numbers: number[]) => void;
  const measuring = {
    getBoundingClientRect: boxOf,
    measureInWindow: (node: ShadowNode, done: Measured) => done(...boxOf(node)),
    measure: (node: ShadowNode, done: Measured) => {
      // The box gives the place on the page, while the frame gives the place within the parent.
      const [pageX, pageY, width, height] = boxOf(node);
      const { x = 0, y = 0 } = host.viewOf(node.tag)?.frame ?? {};
      done(x, y, width, height, pageX, pageY);
    },
    measureLayout: (node: ShadowNode, ancestor: ShadowNode, fail: () => void, done: Measured) => {
      const lineage = host.viewOf(node.tag)?.lineage ?? [];
      // The lineage starts at the view itself and goes outwards, so summing the frames before the
      // ancestor gives the offset inside it. With x 10 in a parent at x 20 in the ancestor, depth
      // is 2 and the result 30.
      const depth = lineage.findIndex(({ tag }) => tag === ancestor.tag);
      if (depth < 0) return fail();
      const offset = (axis: 'x' | 'y') =>
        lineage.slice(0, depth).reduce((sum, { frame }) => sum + frame[axis], 0);
      done(offset('x'), offset('y'), lineage[0].frame.width, lineage[0].frame.height);
    },
    setNativeProps: () => {},
  };

  const uiManager = {
    ...measuring,
    createNode: (
      tag: number,
      name: string,
      _root: number,
      props: Props | null,
      handle: Handle,
    ): ShadowNode => {
      handles.set(tag, handle);
      return { tag, name, props: props ?? {}, children: [] };
    },
    cloneNodeWithNewProps: (node: ShadowNode, changed: Props) => clone(node, changed, node.children),
    // The empty list is a new one, which `appendChild` can fill without touching the old node's
    // children.
    cloneNodeWithNewChildren: (node: ShadowNode) => clone(node, undefined, []),
    cloneNodeWithNewChildrenAndProps: (node: ShadowNode, changed: Props) => clone(node, changed, []),
    appendChild: (parent: ShadowNode, child: ShadowNode) => parent.children.push(child),
    createChildSet: () => [],
    appendChildToSet: (set: ShadowNode[], child: ShadowNode) => set.push(child),
    completeRoot: (_root: number, set: ShadowNode[]) => host.commit(set),
    dispatchCommand: ({ tag }: ShadowNode, name: string, args: unknown[]) => host.command(tag, name, args),
    findShadowNodeByTag_DEPRECATED: host.viewOf,
    registerEventHandler: (handler: typeof handleEvent) => {
      handleEvent = handler;
    },
    sendAccessibilityEvent: ({ tag }: ShadowNode) => host.moveScreenReader(tag),
    setIsJSResponder: () => {},
    configureNextLayoutAnimation: () => {},
    unstable_DefaultEventPriority: priorities.default,
    unstable_DiscreteEventPriority: priorities.discrete,
    unstable_ContinuousEventPriority: priorities.continuous,
    unstable_IdleEventPriority: priorities.idle,
    unstable_getCurrentEventPriority: () => priority,
  };

  /** What the refs of views ask. */
  const dom = {
    ...measuring,
    linkRootNode: (_root: number, handle: Handle) => {
      handles.set(rootTag, handle);
      return { tag: rootTag };
    },
    isConnected: ({ tag }: ShadowNode) => Boolean(host.viewOf(tag)),
    getParentNode: ({ tag }: ShadowNode) => handles.get(host.viewOf(tag)?.parent?.tag ?? 0),
    getChildNodes: ({ tag }: ShadowNode) =>
      host.viewOf(tag)?.children.map(({ tag }) => handles.get(tag)) ?? [],
  };

  const dispatch = (tag: number, event: string, payload: object) => {
    const target = handles.get(tag);
    if (!target || tag === rootTag) return;
    // React reads this through `unstable_getCurrentEventPriority` while the handler runs, so it
    // must be set before the call and put back even if the handler throws.
    priority = unhurriedEvents.includes(event) ? priorities.default : priorities.discrete;
    try {
      // React knows native events by their "top" names: "valueChange" goes out as
      // "topValueChange".
      handleEvent(target, `top${event[0].toUpperCase()}${event.slice(1)}`, payload);
    } finally {
      priority = priorities.default;
    }
  };

  return { uiManager, dom, dispatch };
}
