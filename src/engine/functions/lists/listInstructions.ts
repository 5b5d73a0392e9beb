/*
 * Describes the instructions of a list after evaluation and tests at run time whether a value has
 * that shape. Small tests are combined into larger ones, and one wrong field refuses the whole
 * value.
 */
import type { ListInstructions, ListItemModification } from '../../core/model';
import {
  valueIsBoolean,
  valueIsNullOrUndef,
  valueIsNumber,
  valueIsRecord,
  valueIsShapeAssertion,
  valueIsString,
  valueIsUndefined,
} from '../../core/values';

/** The options of a list, once their bindings are evaluated. */
export interface ListOptions {
  categoryField?: string;
  categorytabsEnabled?: boolean;
  filterListEnabled?: boolean;
  filterPlaceholder?: string;
  filterProperty?: string;
  numColumnsEnabled?: boolean;
  numColumnsField?: number;
  orderByEnabled?: boolean;
  /**
   * Left out of the shape test below, hence unknown: whoever reads it has to check its type, as
   * `generateSwiperContent` does.
   */
  orderByField?: unknown;
  /** The field of an item whose value chooses the item's template. */
  selectorProp?: string;
}

export type EvaluatedListInstructions = Omit<ListInstructions, 'listControlId' | 'listOptions'> & {
  listControlId?: string | null;
  listOptions?: ListOptions;
};

/** One that stands for all changes of the items with its `selectorValue`. */
type MultipleListModification = ListItemModification & {
  /**
   * Compared strictly with the item's field, so 1 does not match "1".
   */
  selectorValue: unknown;
  itemModifications: Record<string, ListItemModification>;
};

export const isMultipleListModification = (
  modification: ListItemModification,
): modification is MultipleListModification =>
  'selectorValue' in modification && valueIsRecord(modification.itemModifications);

type Test = (value: unknown) => boolean;
/**
 * Lets only undefined through by itself; null still has to pass the inner test.
 */
const optional =
  (test: Test): Test =>
  (value) =>
    valueIsUndefined(value) || test(value);
/**
 * Null and undefined pass too, so a caller that needs the id must still check for a string.
 */
const valueIsId: Test = (value) => valueIsNullOrUndef(value) || valueIsString(value);

/**
 * A field of the wrong type is not converted: `numColumnsField` as the text "2" makes the
 * instructions invalid.
 */
const valueIsListOptions = valueIsShapeAssertion({
  categoryField: optional(valueIsString),
  categorytabsEnabled: optional(valueIsBoolean),
  filterListEnabled: optional(valueIsBoolean),
  filterPlaceholder: optional(valueIsString),
  filterProperty: optional(valueIsString),
  numColumnsEnabled: optional(valueIsBoolean),
  numColumnsField: optional(valueIsNumber),
  orderByEnabled: optional(valueIsBoolean),
  selectorProp: optional(valueIsString),
});

const valueIsShapeOfInstructions = valueIsShapeAssertion({
  listControlId: valueIsId,
  listPageId: valueIsId,
  listOptions: optional(valueIsListOptions),
  listStyles: optional(valueIsShapeAssertion({ tab: valueIsRecord })),
  modifications: optional((value) => valueIsRecord(value) && Object.values(value).every(valueIsRecord)),
});

export const valueIsListInstructions = (value: unknown): value is EvaluatedListInstructions =>
  valueIsShapeOfInstructions(value);
