import type { BuildOrders, ControlContext, ControlRecord, FlattedControl, PageRecord } from '../model';
import { valueIsRecord } from '../values';

const chunkSize = 64;

type Chunk = (FlattedControl | undefined)[];

/**
 * Finds every page, container and control of a definition by its id. It is
 * never changed: `with` gives a new index that shares all but the chunks of the
 * changed entries, so an update costs the same in a large definition.
 */
export class ControlIndex {
  private constructor(
    /** Id -> place of its entry. `with` only adds ids, so an index shares them with its successors. */
    private readonly places: Map<string, number>,
    private readonly chunks: readonly Readonly<Chunk>[],
    /** Only the keys count, and their order. */
    private readonly pageKeys: Record<string, PageRecord>,
  ) {}

  static build(entries: Iterable<FlattedControl>, pages: Record<string, PageRecord> = {}): ControlIndex {
    return new ControlIndex(new Map(), [], { ...pages }).with(entries);
  }

  get(id: string): FlattedControl | undefined {
    const place = this.places.get(id);
    return place === undefined ? undefined : this.chunks[Math.floor(place / chunkSize)]?.[place % chunkSize];
  }

  with(entries: Iterable<FlattedControl>): ControlIndex {
    const chunks = this.chunks.slice();
    const copies = new Map<number, Chunk>();
    for (const entry of entries) {
      const { id } = entry.control;
      const place = this.places.get(id) ?? this.places.size;
      this.places.set(id, place);
      const position = Math.floor(place / chunkSize);
      const chunk = copies.get(position) ?? chunks[position]?.slice() ?? [];
      chunk[place % chunkSize] = entry;
      chunks[position] = chunk;
      copies.set(position, chunk);
    }
    return new ControlIndex(this.places, chunks, this.pageKeys);
  }

  /** Builds the index anew, which takes as long as the definition is large. */
  without(ids: Set<string>): ControlIndex {
    if (ids.size === 0) return this;
    const kept = this.chunks.flat().filter((entry) => entry && !ids.has(entry.control.id));
    return ControlIndex.build(kept as FlattedControl[], this.pageKeys);
  }

  /**
   * The page records by id. It reads like a plain record, but a record would
   * have to be copied at each update, which takes longer the more pages there are.
   */
  viewPages(): Record<string, PageRecord> {
    return new Proxy(this.pageKeys, {
      get: (pages, id) => (Object.hasOwn(pages, id) ? this.get(id as string)?.control : undefined),
    });
  }
}

/** The index of a whole definition. */
export function flatBuildOrdersControls({ pages = {}, menus }: BuildOrders): ControlIndex {
  const containers = Object.values(pages).flatMap(flatPage);
  if (menus?.sideMenu) containers.push({ control: menus.sideMenu, context: { type: 'sideMenu' } });
  return ControlIndex.build(
    containers.flatMap((entry) => [entry, ...flatControlsArray(entry)]),
    pages,
  );
}

function flatPage(page: PageRecord): FlattedControl[] {
  const { id, bottomMenuSheet, topNavigationBar } = page;
  const entries: FlattedControl[] = [{ control: page, context: { type: 'isPage', id } }];
  const add = (control: ControlRecord | undefined, type: 'isBottomMenuSheet' | 'isPageTopNavBar') => {
    if (control) entries.push({ control, context: { type, pageId: id }, parentControlId: id });
  };
  add(bottomMenuSheet, 'isBottomMenuSheet');
  add(topNavigationBar, 'isPageTopNavBar');
  return entries;
}

/** The entries of everything below a record. */
export const flatControlsArray = (parent: FlattedControl): FlattedControl[] =>
  flatChildren(parent).flatMap((entry) => [entry, ...flatControlsArray(entry)]);

/** The controls in a record. Steps can write anything into `controls`; only the records of a list count. */
export const childrenOf = ({ controls }: ControlRecord): ControlRecord[] =>
  Array.isArray(controls) ? controls.filter(valueIsRecord) : [];

export function flatChildren(parent: FlattedControl): FlattedControl[] {
  const context = calculateControlContextFromParentInfo(parent);
  const { controls, id: parentControlId } = parent.control;
  if (!Array.isArray(controls)) return [];
  return controls.flatMap((control, position) =>
    valueIsRecord(control)
      ? { control, context, path: [...(parent.path ?? []), position], parentControlId }
      : [],
  );
}

function calculateControlContextFromParentInfo({ context }: FlattedControl): ControlContext {
  switch (context.type) {
    case 'isPage':
      return { type: 'pageControl', pageId: context.id };
    case 'isBottomMenuSheet':
      return { type: 'pageBottomMenuSheetControl', pageId: context.pageId };
    case 'isPageTopNavBar':
      return { type: 'pageTopNavControl', pageId: context.pageId };
    case 'sideMenu':
      return { type: 'pageSideMenuControl' };
    default:
      return context;
  }
}
