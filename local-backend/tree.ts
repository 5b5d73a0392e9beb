/**
 * JSON trees as the Realtime Database keeps them: no empty nodes, no lists.
 * A write gives a new tree that shares every untouched branch with the old one.
 */

export type Tree = string | number | boolean | null | Branch;
export interface Branch {
  readonly [key: string]: Tree;
}
export type Path = readonly string[];

export const isBranch = (tree: Tree | undefined): tree is Branch => typeof tree === 'object' && tree !== null;

export const pathOf = (text: string): string[] => text.split('/').filter((key) => key !== '');

export const startsWith = (path: Path, start: Path): boolean => start.every((key, i) => path[i] === key);

export function read(tree: Tree, path: Path): Tree {
  let node = tree;
  for (const key of path) {
    if (!isBranch(node) || !Object.hasOwn(node, key)) return null;
    node = node[key];
  }
  return node;
}

export function write(tree: Tree, path: Path, value: Tree): Tree {
  if (path.length === 0) return value;
  const [key, ...rest] = path;
  const branch: Record<string, Tree> = isBranch(tree) ? { ...tree } : {};
  const child = write(read(branch, [key]), rest, value);
  if (child === null) delete branch[key];
  else branch[key] = child;
  return Object.keys(branch).length > 0 ? branch : null;
}

/** A plain record as a tree; absent fields are left out. */
export const plain = (record: object): Tree => JSON.parse(JSON.stringify(record));

/** Gives the value that a placeholder such as the server's time stands for. */
type Resolve = (placeholder: Tree, old: Tree) => Tree;

/** Turns what a client sent into a tree: lists become records, empty nodes vanish. */
export function treeFrom(value: unknown, old: Tree, resolve: Resolve): Tree {
  if (value === undefined || value === null) return null;
  if (typeof value !== 'object') return value as Tree;
  if ('.sv' in value) return resolve(value['.sv'] as Tree, old);
  if ('.value' in value) return treeFrom(value['.value'], old, resolve);
  const children: Record<string, Tree> = {};
  for (const [key, child] of Object.entries(value)) {
    if (key === '.priority') continue;
    if (key === '' || /[.#$/[\]]/.test(key)) throw new Error(`Invalid key "${key}"`);
    const tree = treeFrom(child, read(old, [key]), resolve);
    if (tree !== null) children[key] = tree;
  }
  return Object.keys(children).length > 0 ? children : null;
}

/** The placeholders that the client's `serverTimestamp()` and `increment()` send. */
export const resolveServerValue =
  (now: number): Resolve =>
  (placeholder, old) => {
    if (placeholder === 'timestamp') return now;
    const increment = read(placeholder, ['increment']);
    if (typeof increment !== 'number') throw new Error('Unknown server value');
    return (typeof old === 'number' ? old : 0) + increment;
  };
