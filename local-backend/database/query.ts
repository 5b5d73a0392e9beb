import { isBranch, pathOf, read, type Tree } from '../tree';

/** A query as the client's wire protocol writes it. */
export interface Query {
  /** Index: a child path, ".key" or ".value". */
  i?: string;
  /** First value, the key that goes with it, and whether that first one is included. */
  sp?: Tree;
  sn?: string;
  sin?: boolean;
  /** The same of the last value. */
  ep?: Tree;
  en?: string;
  ein?: boolean;
  /** At most so many, from the left end (the first ones) or from the right. */
  l?: number;
  vf?: 'l' | 'r';
}

const integer = /^(0|-?[1-9]\d{0,9})$/;

/** Whole numbers come first, by value; other keys follow as texts. */
export function compareKeys(a: string, b: string): number {
  if (a === b) return 0;
  const [aIsNumber, bIsNumber] = [integer.test(a), integer.test(b)];
  if (aIsNumber && bIsNumber) return Number(a) - Number(b);
  if (aIsNumber !== bIsNumber) return aIsNumber ? -1 : 1;
  return a < b ? -1 : 1;
}

const ranks: unknown[] = [null, false, true, 'number', 'string', 'object'];
const rank = (value: Tree): number =>
  ranks.indexOf(value === null || typeof value === 'boolean' ? value : typeof value);

/** Nothing, false, true, numbers, texts, records: the order of the official client. */
function compareValues(a: Tree, b: Tree): number {
  const byRank = rank(a) - rank(b);
  if (byRank !== 0 || a === b || isBranch(a) || isBranch(b)) return byRank;
  return (a as string | number) < (b as string | number) ? -1 : 1;
}

function sortValue(query: Query, key: string, child: Tree): Tree {
  if (query.i === '.key') return key;
  if (query.i === '.value') return child;
  return query.i === undefined ? null : read(child, pathOf(query.i));
}

/** The children that the query selects; the client puts them in order itself. A plain value has none. */
export function select(tree: Tree, query: Query | undefined): Tree {
  // The client sends an empty query with a plain read.
  if (!query || Object.keys(query).length === 0) return tree;
  if (!isBranch(tree)) return null;
  const byKey = query.i === '.key';
  const compareBound = (value: Tree, key: string, bound: Tree, boundKey: string | undefined): number => {
    if (byKey) return compareKeys(key, String(bound));
    return compareValues(value, bound) || (boundKey === undefined ? 0 : compareKeys(key, boundKey));
  };
  let entries = Object.entries(tree)
    .map(([key, child]) => ({ key, child, value: sortValue(query, key, child) }))
    .filter(({ key, value }) => {
      if (query.sp !== undefined) {
        const order = compareBound(value, key, query.sp, query.sn);
        if (order < 0 || (order === 0 && query.sin === false)) return false;
      }
      if (query.ep !== undefined) {
        const order = compareBound(value, key, query.ep, query.en);
        if (order > 0 || (order === 0 && query.ein === false)) return false;
      }
      return true;
    });
  if (query.l !== undefined && entries.length > query.l) {
    entries.sort((a, b) => (byKey ? 0 : compareValues(a.value, b.value)) || compareKeys(a.key, b.key));
    entries = query.vf === 'r' ? entries.slice(-query.l) : entries.slice(0, query.l);
  }
  return entries.length > 0 ? Object.fromEntries(entries.map(({ key, child }) => [key, child])) : null;
}
