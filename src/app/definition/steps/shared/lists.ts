import type { ListInstructions } from '../../../../engine/core/model';
import {
  type About,
  type Binding,
  type ControlName,
  constant,
  contentOf,
  listInstructions,
  optionalId,
  type Step,
  step,
  text,
} from '../../vocabulary';
import { ifEmpty } from './common';

/** How lists are filled. A page holds each list with one sample row, of which every row is a copy. */

export type RowChanges = NonNullable<ListInstructions['modifications']>;

interface Rows {
  page: string;
  data: Binding;
  /** The member of the records that orders the rows. */
  orderBy?: string;
  listReverse?: Binding;
  scrollInverted?: Binding;
  isHorizontal?: Binding;
  /** Control in the sample row -> what each record changes there. */
  changes: RowChanges;
}

export const fillList = optionalId(
  (list: ControlName, { page, data, orderBy, changes, ...direction }: Rows, onDone?: Step[], about?: About) =>
    step(
      'pushCollectionDOM',
      {
        ...direction,
        listData: data,
        listInstructions: listInstructions({
          listControlId: list.id,
          listPageId: page,
          listOptions: {
            ...(orderBy && { orderByEnabled: true, orderByField: text(orderBy) }),
            selectorProp: '',
          },
          modifications: changes,
        }),
      },
      { onDone },
      about,
    ),
);

/** Marks the controls that a row keeps. Nothing reads it. */
export const kept = { persist: true };
export const keep = (...ids: string[]): RowChanges => Object.fromEntries(ids.map((id) => [id, kept]));

export const removeRows = (list: ControlName, direction: { isHorizontal?: Binding } = {}) =>
  step('pushCollectionDOM', {
    ...direction,
    listData: constant({}),
    listInstructions: listInstructions({ listControlId: list.id }),
  });

/**
 * Until its first rows arrive, a list would show the sample row as if it were one. `meanwhile` runs
 * on the first visit only; later ones begin with the rows of the last.
 */
export const removeSample = (list: ControlName, ...meanwhile: Step[]) =>
  ifEmpty(contentOf(list, 'listItemControlTemplate'), [removeRows(list), ...meanwhile]);
