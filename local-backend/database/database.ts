/*
 * Carries out reads and writes on the part of the store under `database`, for a caller whom the
 * rules have to allow. Single and multiple writes take the same way: work out the new values,
 * build the tree as it would be, ask the rules, then store everything in one call. A refusal is
 * thrown as `PermissionDenied`, which the callers turn into an answer of their protocol. The
 * hashes let a client make a write depend on what is stored.
 */
import { createHash } from 'node:crypto';
import type { Store } from '../store';
import { isBranch, type Path, pathOf, read, resolveServerValue, type Tree, treeFrom, write } from '../tree';
import { compareKeys, type Query, select } from './query';
import type { Auth, Rules } from './rules';

export class PermissionDenied extends Error {}

/** The Realtime Database: reads and writes under the rules, whoever carries them here. */
export class Database {
  constructor(
    private readonly store: Store,
    readonly rules: Rules,
  ) {}

  canRead(auth: Auth, path: Path, query?: Query): boolean {
    // The rules get the whole tree, since a rule may look at data outside the path.
    return this.rules.canRead(auth, this.store.get('database'), path, query);
  }

  read(auth: Auth, path: Path, query?: Query): Tree {
    if (!this.canRead(auth, path, query)) throw new PermissionDenied('Permission denied');
    return select(this.store.get('database', ...path), query);
  }

  set(auth: Auth, path: Path, value: unknown): void {
    this.write(auth, [{ path, value }]);
  }

  /** All updates or none; their keys may be paths. */
  update(auth: Auth, path: Path, updates: object): void {
    this.write(
      auth,
      Object.entries(updates).map(([key, value]) => ({ path: [...path, ...pathOf(key)], value })),
    );
  }

  /** Tells the paths of every write, once it is stored. */
  onWrite(listener: (paths: Path[]) => void): () => void {
    return this.store.onWrite((changes) => {
      // The store holds more than the database, and other changes are left out. The first key is
      // dropped: `database/Citas/x` is told as `Citas/x`.
      const paths = changes.filter(({ path }) => path[0] === 'database').map(({ path }) => path.slice(1));
      if (paths.length > 0) listener(paths);
    });
  }

  private write(auth: Auth, updates: { path: Path; value: unknown }[]): void {
    const before = this.store.get('database');
    // One moment serves all updates, so the server times within one write are equal.
    const resolve = resolveServerValue(Date.now());
    const changes = updates.map(({ path, value }) => ({
      path,
      value: treeFrom(value, read(before, path), resolve),
    }));
    const after = changes.reduce((tree, change) => write(tree, change.path, change.value), before);
    const paths = changes.map((change) => change.path);
    // Nothing has been stored up to here, so a refused update leaves no part of itself behind.
    if (!this.rules.canWrite(auth, before, after, paths)) throw new PermissionDenied('Permission denied');
    this.store.write(changes.map(({ path, value }) => ({ path: ['database', ...path], value })));
  }
}

/** The client sends this with a transaction, to be refused when the value has changed meanwhile. */
export function hashOf(tree: Tree): string {
  if (tree === null) return '';
  return createHash('sha1').update(hashText(tree)).digest('base64');
}

function hashText(tree: Exclude<Tree, null>): string {
  if (isBranch(tree)) {
    // The order of the keys changes the hash, so it has to be the client's order: 9, 10, a.
    const keys = Object.keys(tree).sort(compareKeys);
    return keys.map((key) => `:${key}:${hashOf(tree[key])}`).join('');
  }
  if (typeof tree !== 'number') return `${typeof tree}:${tree}`;
  // A number is hashed by the eight bytes of its double, highest first, so 1 becomes
  // "number:3ff0000000000000".
  const bytes = Buffer.alloc(8);
  bytes.writeDoubleBE(tree);
  return `number:${bytes.toString('hex')}`;
}
