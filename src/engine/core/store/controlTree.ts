import type {
  BuildOrders,
  ControlRecord,
  FlattedControl,
  FunctionRecord,
  PageRecord,
  UnknownRecord,
} from '../model';
import { type ControlIndex, childrenOf, flatChildren, flatControlsArray } from './controlIndex';

/** The definition and its index. They change together. */
export interface Definition {
  buildOrders: BuildOrders;
  flattedControls: ControlIndex;
}

/**
 * Sets fields of one page, container or control. Only the records on the way
 * down to it are new; whatever is drawn from another record needs no new drawing.
 */
export function updateControlById({
  buildOrders,
  flattedControls: index,
  controlId,
  dataToUpdate,
  functionsToUpdate,
}: Definition & {
  controlId: string;
  dataToUpdate: UnknownRecord;
  functionsToUpdate?: Record<string, FunctionRecord>;
}): Definition {
  const info = index.get(controlId);
  if (!info) throw new Error(`Control with id ${controlId} not found`);
  const { container, page, field } = findContainer(buildOrders, index, info);

  const updated = { ...info.control, isDynamicLoadingEnabled: false, ...dataToUpdate };
  const entries: FlattedControl[] = [{ ...info, control: updated }];
  if (updated.controls !== info.control.controls) entries.push(...flatNewControls(entries[0], index));

  const newContainer = info.path ? replaceAtPath(container, info.path, updated, index, entries) : updated;
  const result = { ...buildOrders, ...(functionsToUpdate && { functions: functionsToUpdate }) };
  // Without a container, the control was dropped from its list: nothing that is drawn changes.
  if (!newContainer) return { buildOrders: result, flattedControls: index.with(entries) };

  const replace = (control: ControlRecord) => {
    const entry = index.get(control.id);
    if (entry) entries.push({ ...entry, control });
  };
  replace(newContainer);
  if (page && field) replace({ ...page, [field]: newContainer });
  const flattedControls = index.with(entries);
  if (page) result.pages = flattedControls.viewPages();
  else result.menus = { ...buildOrders.menus, sideMenu: newContainer };
  return { buildOrders: result, flattedControls };
}

/** Gives a record new children in place of those that it has. */
export const addControlsToParent = ({
  parentId,
  controlsToAdd,
  ...definition
}: Definition & { parentId: string; controlsToAdd: ControlRecord[] }): Definition =>
  updateControlById({ ...definition, controlId: parentId, dataToUpdate: { controls: controlsToAdd } });

/**
 * The index without the rows that a list has now. Each fill gives the controls
 * in its rows new ids, and the former ones would pile up while the app runs.
 */
export function forgetRows(index: ControlIndex, listId: string): ControlIndex {
  const list = index.get(listId);
  return list?.control.listItemControlTemplate ? index.without(collectIds(list.control)) : index;
}

/** The ids of everything below a record. */
function collectIds(parent: ControlRecord, ids = new Set<string>()): Set<string> {
  for (const control of childrenOf(parent)) {
    ids.add(control.id);
    collectIds(control, ids);
  }
  return ids;
}

interface Container {
  /** The record whose `controls` are the root of the tree. */
  container: ControlRecord;
  page?: PageRecord;
  /** Where the page holds the container, unless it is the page itself. */
  field?: 'bottomMenuSheet' | 'topNavigationBar';
}

function findContainer({ pages, menus }: BuildOrders, index: ControlIndex, info: FlattedControl): Container {
  const { context, control } = info;
  switch (context.type) {
    case 'isPage':
      return { container: control, page: control as PageRecord };
    case 'pageControl': {
      const page = ensure(pages?.[context.pageId], 'No updated page found');
      ensure(index.get(context.pageId), 'No page found');
      return { container: page, page };
    }
    case 'isBottomMenuSheet': {
      const page = ensure(
        ensure(pages, 'the build order has no pages to search for a bottom menu')[context.pageId],
        'No page found',
      );
      ensure(index.get(context.pageId), `No page info found [${context.pageId}]`);
      return { container: control, page, field: 'bottomMenuSheet' };
    }
    case 'pageBottomMenuSheetControl': {
      const page = ensure(
        ensure(pages, 'the build order has no pages to search for a bottom menu control')[context.pageId],
        `No page found ${context.pageId}`,
      );
      const container = ensure(page.bottomMenuSheet, 'The Page has no bottom menu');
      ensure(index.get(context.pageId), 'Page info not found');
      ensure(index.get(container.id), 'No new bottom menu info found');
      return { container, page, field: 'bottomMenuSheet' };
    }
    case 'isPageTopNavBar': {
      const page = ensure(pages?.[context.pageId], 'No page found');
      ensure(index.get(context.pageId), 'No page info found');
      return { container: control, page, field: 'topNavigationBar' };
    }
    case 'pageTopNavControl': {
      const page = ensure(pages?.[context.pageId], 'No page found');
      const container = ensure(page.topNavigationBar, 'No top navbar controls');
      ensure(index.get(context.pageId), 'Page info not found');
      ensure(index.get(container.id), 'No new top navbar info found');
      return { container, page, field: 'topNavigationBar' };
    }
    case 'sideMenu':
      return { container: control };
    case 'pageSideMenuControl': {
      const container = ensure(menus?.sideMenu, 'No side menu found');
      ensure(index.get(container.id), 'No new side menu info founc');
      return { container };
    }
    default:
      throw new Error('Invalid control context type');
  }
}

function ensure<T>(value: T | undefined, message: string): T {
  if (value === undefined) throw new Error(message);
  return value;
}

/**
 * A copy of the parent in which the updated control has taken its place; the
 * entries of the records between are noted. Gives nothing when another control
 * stands at that place: the list was filled anew while a late value was on its way.
 */
function replaceAtPath(
  parent: ControlRecord,
  [position, ...rest]: number[],
  updated: ControlRecord,
  index: ControlIndex,
  entries: FlattedControl[],
): ControlRecord | undefined {
  const child = parent.controls?.[position];
  if (!child) return undefined;
  let newChild: ControlRecord | undefined;
  if (rest.length > 0) {
    newChild = replaceAtPath(child, rest, updated, index, entries);
    const entry = index.get(child.id);
    if (newChild && entry) entries.push({ ...entry, control: newChild });
  } else if (child.id === updated.id) {
    newChild = updated;
  }
  if (!newChild) return undefined;
  const controls = parent.controls!.slice();
  controls[position] = newChild;
  return { ...parent, controls };
}

/** The entries of children that were not at their place before, and of all below them. */
const flatNewControls = (parent: FlattedControl, index: ControlIndex): FlattedControl[] =>
  flatChildren(parent)
    .filter(({ control, parentControlId, path }) => {
      const known = index.get(control.id);
      const isInPlace = known?.parentControlId === parentControlId && known?.path?.at(-1) === path?.at(-1);
      return !isInPlace || known?.control !== control;
    })
    .flatMap((entry) => [entry, ...flatControlsArray(entry)]);
