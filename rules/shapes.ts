import { after, all, any, not, same, text } from './conditions';

/** What may be stored, whoever writes it. Only what a write touches is judged. */

export type Rules = Record<string, unknown>;

/** How many levels of records a field may hold that this app doesn't read. */
const depth = 4;

const isPlain = not(after.isRecord);

const levelsFrom = (level: number): Rules => ({
  [`$level${level}`]: level < depth ? levelsFrom(level + 1) : { '.validate': isPlain },
});

/** A record in which these fields are plain values. Others are welcome: the other apps have their own. */
export function record(...plainFields: string[]): Rules {
  const isUnknown = not(any(...plainFields.map((field) => same('$field', text(field)))));
  return {
    '.validate': after.isRecord,
    $field: { ...(plainFields.length > 0 && { '.validate': any(isPlain, isUnknown) }), ...levelsFrom(1) },
  };
}

/** Changes the rules of each node below, at any depth. */
const mapBelow = (rules: Rules, change: (node: Rules, name: string) => Rules): Rules =>
  Object.fromEntries(
    Object.entries(rules).map(([name, node]) => [
      name,
      name.startsWith('.') ? node : mapBelow(change(node as Rules, name), change),
    ]),
  );

/** The database's client throws on an answer with the key "hasOwnProperty" in it, and all of that answer is lost. */
export const withReadableKeys = (rules: Rules) =>
  mapBelow(rules, (node, name) => {
    if (!name.startsWith('$')) return node;
    const { '.validate': form, ...others } = node;
    const isReadable = `${name} !== ${text('hasOwnProperty')}`;
    return { '.validate': form ? all(isReadable, String(form)) : isReadable, ...others };
  });

/**
 * For a collection that is read by queries. Their grant holds for every node below it too, and where a
 * query finds no index, the database answers with all that is stored.
 */
export function indexedThroughout(fields: string[], rules: Rules): Rules {
  const indexed = (node: Rules) => ({ '.indexOn': fields, ...node });
  return mapBelow(indexed(rules), indexed);
}

/** One tree of rules, each of them below its path. */
export function placed(rulesByPath: [path: string[], rules: Rules][]): Rules {
  const tree: Rules = {};
  for (const [path, rules] of rulesByPath) {
    let node = tree;
    for (const name of path) {
      node[name] ??= {};
      node = node[name] as Rules;
    }
    Object.assign(node, rules);
  }
  return tree;
}
