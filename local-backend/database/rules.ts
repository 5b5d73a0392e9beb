import { ruleset } from 'targaryen';
import { isBranch, type Path, pathOf, read, type Tree } from '../tree';
import type { Query } from './query';

/** Who asks. The owner is the server itself, or a tool that runs beside it. */
export type Auth = { uid: string; token: Record<string, unknown> } | 'owner' | null;

/** What the rules see of the data. The evaluator tells the class by this name. */
class RuleDataSnapshot {
  constructor(
    private readonly root: Tree,
    private readonly path: Path,
  ) {}
  val = () => read(this.root, this.path);
  exists = () => this.val() !== null;
  child = (path: string) => new RuleDataSnapshot(this.root, [...this.path, ...pathOf(path)]);
  parent = () => new RuleDataSnapshot(this.root, this.path.slice(0, -1));
  hasChild = (path: string) => this.child(path).exists();
  hasChildren = (names?: string[]) => (names ? names.every(this.hasChild) : isBranch(this.val()));
  isString = () => typeof this.val() === 'string';
  isNumber = () => typeof this.val() === 'number';
  isBoolean = () => typeof this.val() === 'boolean';
  getPriority = () => null;
  toString = () => this.path.join('/');
}

/** One state of the data in the form that the evaluator walks. */
function state(root: Tree, auth: Exclude<Auth, 'owner'>) {
  const walk = (path: string, visit: (snapshot: RuleDataSnapshot) => boolean): void => {
    const node = read(root, pathOf(path));
    for (const key of isBranch(node) ? Object.keys(node) : []) {
      const stop = visit(new RuleDataSnapshot(root, pathOf(`${path}/${key}`)));
      if (!stop) walk(`${path}/${key}`, visit);
    }
  };
  const snapshot = (path: string) => new RuleDataSnapshot(root, pathOf(path));
  return { snapshot, walk, auth, timestamp: Date.now(), debug: false };
}

/** What the rules see of a query: the field that it goes by, and its value if it looks for only one. */
function termsOf({ i: index, sp: first, ep: last }: Query = {}) {
  if (index === undefined || index.startsWith('.')) return {};
  return { orderByChild: index, equalTo: first === last ? (first ?? null) : null };
}

// The evaluator looks a key's rules up as a member of their node. For "toString" and the like it would
// find what every object inherits, and pass over the rules that hold for any key.
const everyNode = Object.getPrototypeOf(ruleset({ rules: {} }).root);
Object.setPrototypeOf(everyNode, null);
delete everyNode.constructor;

export interface RuleSet {
  rules: object;
}

/** For tests of what the app's own rules leave no room for: whoever is signed in may do anything. */
export const openRules: RuleSet = { rules: { '.read': 'auth != null', '.write': 'auth != null' } };

export class Rules {
  private readonly set;

  constructor(private readonly definition: RuleSet) {
    this.set = ruleset(definition);
  }

  canRead(auth: Auth, root: Tree, path: Path, query?: Query): boolean {
    if (auth === 'owner') return true;
    const options = { now: Date.now(), query: termsOf(query) };
    return this.set.tryRead(path.join('/'), state(root, auth), options).allowed;
  }

  /** One write may touch several paths; each is judged against the state after all of them. */
  canWrite(auth: Auth, before: Tree, after: Tree, paths: Path[]): boolean {
    if (auth === 'owner') return true;
    const [old, next] = [state(before, auth), state(after, auth)];
    return paths.every((path) => this.set.tryWrite(path.join('/'), old, next, null).allowed);
  }

  hasIndex(path: Path, index: string): boolean {
    if (index.startsWith('.')) return true;
    let node = this.definition.rules as Tree;
    for (const key of path) {
      if (!isBranch(node)) return false;
      const wildcard: string | undefined = Object.keys(node).find((name) => name.startsWith('$'));
      node = read(node, [key]) ?? (wildcard ? node[wildcard] : null);
    }
    return [read(node, ['.indexOn'])].flat().includes(index);
  }
}
