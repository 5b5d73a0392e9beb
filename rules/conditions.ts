/** The words in which `database.ts` is written. Each gives an expression of the database's rule language. */

type Expression = string;

export const all = (...conditions: Expression[]) => `(${conditions.join(' && ')})`;
export const any = (...conditions: Expression[]) => `(${conditions.join(' || ')})`;
export const not = (condition: Expression) => `!(${condition})`;
export const same = (one: Expression, other: Expression) => `${one} === ${other}`;
export const text = (value: string) => `'${value}'`;

export const me = 'auth.uid';
export const signedIn = 'auth != null';
export const isMe = (person: Expression) => same(person, me);

/** The value of a `.read` or `.write`: for whoever is signed in and meets one of the conditions. */
export const allow = (...conditions: Expression[]) => `${signedIn} && ${any(...conditions)}`;

/** A node of the database, as a rule sees it. */
export class Place {
  constructor(private readonly snapshot: Expression) {}

  /** A name that begins with "$" is the key that the rule's own path has there. */
  at(...names: string[]): Place {
    return names.reduce<Place>((place, name) => place.under(name.startsWith('$') ? name : text(name)), this);
  }

  under(key: Expression): Place {
    return new Place(`${this.snapshot}.child(${key})`);
  }

  up(levels: number): Place {
    return new Place(`${this.snapshot}${'.parent()'.repeat(levels)}`);
  }

  get value() {
    return `${this.snapshot}.val()`;
  }

  get exists() {
    return `${this.snapshot}.exists()`;
  }

  get isAbsent() {
    return `!${this.exists}`;
  }

  get isText() {
    return `${this.snapshot}.isString()`;
  }

  get isNumber() {
    return `${this.snapshot}.isNumber()`;
  }

  get isRecord() {
    return `${this.snapshot}.hasChildren()`;
  }

  get isMe() {
    return isMe(this.value);
  }

  is(...values: string[]) {
    return any(...values.map((value) => same(this.value, text(value))));
  }
}

/** The whole database and the rule's own node before the write. */
export const root = new Place('root');
export const before = new Place('data');
/** The rule's own node after the write, with all that the same update changes elsewhere. */
export const after = new Place('newData');

export const stays = (field: string) => same(after.at(field).value, before.at(field).value);

/** Removing what is gone already must not fail the update that it is part of. */
export const removesNothing = all(before.isAbsent, after.isAbsent);

/** The record's status stays, or goes one of these ways: from each key to one of its values. */
export const statusGoes = (ways: Record<string, string[]>) =>
  any(
    stays('Status'),
    ...Object.entries(ways).map(([from, to]) =>
      all(before.at('Status').is(from), after.at('Status').is(...to)),
    ),
  );

/** The value that a query looks for. */
export const sought = 'query.equalTo';

/** A query for the records in which one of these fields has one value, and what must hold of that value. */
export const queryBy = (fields: string[], condition: Expression) =>
  all(any(...fields.map((field) => same('query.orderByChild', text(field)))), condition);
