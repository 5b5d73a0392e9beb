/*
 * Checks the props of one node against a table of rules and passes the accepted ones that affect
 * layout on to its Yoga node. applyStyle takes the props one by one, and findRule picks the rule
 * by name, first by pattern for colours and radii, then from the table. A rule first judges the
 * value, and only an accepted value reaches its setter. Refused values are gathered as text and
 * returned, while names without a rule pass unmentioned. The small factories near the top build
 * the rules, so a new style is usually one more entry in the table.
 */
import {
  Align,
  Display,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  type Node,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout';
import type { Props } from './view';

/** Which values a phone takes for each style, and what those that lay out mean to Yoga. */

interface Rule {
  accepts(value: unknown): boolean;
  /**
   * Absent where a style is only checked and has no effect on layout. The never lets rules with
   * different value types share this interface, so a caller must cast, and may do so only after
   * accepts has said yes.
   */
  apply?(node: Node, value: never): void;
}

type Length = number | `${number}%`;

/**
 * Takes 12, "auto", "50%" and "-12.5%", but not "12", "10px", NaN or Infinity: a number must come
 * as a number, and a string needs its percent sign.
 */
const isLength = (value: unknown) =>
  Number.isFinite(value) || (typeof value === 'string' && /^(auto|-?[\d.]+%)$/.test(value));

const number = (apply?: (node: Node, value: number) => void): Rule => ({ accepts: Number.isFinite, apply });
const length = (apply?: (node: Node, value: Length) => void): Rule => ({ accepts: isLength, apply });
/**
 * Compares as text, so the number 700 matches the word 700. The list is split at spaces, so no
 * single choice can contain one.
 */
const oneOf = (words: string): Rule => ({ accepts: (value) => words.split(' ').includes(String(value)) });
/** A limit or an offset that is "auto" is none. */
const bound = (apply: (node: Node, value: Length) => void): Rule => ({
  accepts: isLength,
  // "auto" is accepted yet never reaches Yoga: the node keeps what it had for this style.
  apply: (node, value: Length | 'auto') => value !== 'auto' && apply(node, value),
});
const choice = <Value>(values: Record<string, Value>, apply: (node: Node, value: Value) => void): Rule => ({
  accepts: (value) => String(value) in values,
  // The lookup relies on accepts having found the value among the keys.
  apply: (node, value: string) => apply(node, values[value]),
});

const alignments = {
  auto: Align.Auto,
  'flex-start': Align.FlexStart,
  center: Align.Center,
  'flex-end': Align.FlexEnd,
  stretch: Align.Stretch,
  baseline: Align.Baseline,
  'space-between': Align.SpaceBetween,
  'space-around': Align.SpaceAround,
  'space-evenly': Align.SpaceEvenly,
};

/**
 * Four styles for each edge: Top gives marginTop, paddingTop, borderTopWidth and top, while All
 * has an empty side and gives margin, padding, borderWidth and inset. The filter at the end drops
 * the bare offsets "horizontal" and "vertical", but marginHorizontal and its like stay. Only
 * margins hand "auto" on to Yoga.
 */
const edgeRules = (
  ['All', 'Horizontal', 'Vertical', 'Top', 'Right', 'Bottom', 'Left', 'Start', 'End'] as const
)
  .map((name) => ({ edge: Edge[name], side: name === 'All' ? '' : name }))
  .flatMap(({ edge, side }): [string, Rule][] => [
    [`margin${side}`, length((node, value) => node.setMargin(edge, value))],
    [`padding${side}`, bound((node, value) => node.setPadding(edge, value))],
    [`border${side}Width`, number((node, value) => node.setBorder(edge, value))],
    [side.toLowerCase() || 'inset', bound((node, value) => node.setPosition(edge, value))],
  ])
  .filter(([name]) => name !== 'horizontal' && name !== 'vertical');

const rules: Record<string, Rule> = {
  ...Object.fromEntries(edgeRules),
  width: length((node, value) => node.setWidth(value)),
  height: length((node, value) => node.setHeight(value)),
  minWidth: bound((node, value) => node.setMinWidth(value)),
  minHeight: bound((node, value) => node.setMinHeight(value)),
  maxWidth: bound((node, value) => node.setMaxWidth(value)),
  maxHeight: bound((node, value) => node.setMaxHeight(value)),
  aspectRatio: number((node, value) => node.setAspectRatio(value)),
  flex: number((node, value) => node.setFlex(value)),
  flexGrow: number((node, value) => node.setFlexGrow(value)),
  flexShrink: number((node, value) => node.setFlexShrink(value)),
  flexBasis: length((node, value) => node.setFlexBasis(value)),
  gap: bound((node, value) => node.setGap(Gutter.All, value)),
  rowGap: bound((node, value) => node.setGap(Gutter.Row, value)),
  columnGap: bound((node, value) => node.setGap(Gutter.Column, value)),
  alignItems: choice(alignments, (node, value) => node.setAlignItems(value)),
  alignSelf: choice(alignments, (node, value) => node.setAlignSelf(value)),
  alignContent: choice(alignments, (node, value) => node.setAlignContent(value)),
  justifyContent: choice(
    {
      'flex-start': Justify.FlexStart,
      center: Justify.Center,
      'flex-end': Justify.FlexEnd,
      'space-between': Justify.SpaceBetween,
      'space-around': Justify.SpaceAround,
      'space-evenly': Justify.SpaceEvenly,
    },
    (node, value) => node.setJustifyContent(value),
  ),
  flexDirection: choice(
    {
      row: FlexDirection.Row,
      'row-reverse': FlexDirection.RowReverse,
      column: FlexDirection.Column,
      'column-reverse': FlexDirection.ColumnReverse,
    },
    (node, value) => node.setFlexDirection(value),
  ),
  flexWrap: choice(
    { nowrap: Wrap.NoWrap, wrap: Wrap.Wrap, 'wrap-reverse': Wrap.WrapReverse },
    (node, value) => node.setFlexWrap(value),
  ),
  position: choice(
    { relative: PositionType.Relative, absolute: PositionType.Absolute, static: PositionType.Static },
    (node, value) => node.setPositionType(value),
  ),
  overflow: choice(
    { visible: Overflow.Visible, hidden: Overflow.Hidden, scroll: Overflow.Scroll },
    (node, value) => node.setOverflow(value),
  ),
  display: choice({ flex: Display.Flex, none: Display.None, contents: Display.Contents }, (node, value) =>
    node.setDisplay(value),
  ),

  fontSize: { accepts: (value) => Number.isFinite(value) && Number(value) > 0 },
  lineHeight: number(),
  letterSpacing: number(),
  numberOfLines: number(),
  maxLength: number(),
  opacity: number(),
  zIndex: number(),
  elevation: number(),
  fontWeight: oneOf('normal bold 100 200 300 400 500 600 700 800 900'),
  fontStyle: oneOf('normal italic'),
  textAlign: oneOf('auto left right center justify'),
  textAlignVertical: oneOf('auto top bottom center'),
  textDecorationLine: {
    // Both lines together are accepted in one order only: "underline line-through" passes,
    // "line-through underline" is refused.
    accepts: (value) => /^(none|underline|(underline )?line-through)$/.test(String(value)),
  },
  borderStyle: oneOf('solid dotted dashed'),
  pointerEvents: oneOf('auto none box-none box-only'),
  keyboardType: oneOf(
    'default numeric email-address phone-pad number-pad decimal-pad url visible-password ascii-capable numbers-and-punctuation name-phone-pad twitter web-search',
  ),
};

/** React Native has turned every colour that it understands into a number, or into the name of a system's one. */
const color: Rule = { accepts: (value) => typeof value !== 'string' };

function findRule(name: string): Rule | undefined {
  // Must come before the table, which has no entries for these names. borderTopColor is caught
  // here, while borderTopWidth falls through to the table.
  if (/^(color|(background|border\w*|shadow|placeholderText)Color)$/.test(name)) return color;
  return /^border\w*Radius$/.test(name) ? length() : rules[name];
}

/** Gives the styles that a phone would refuse, as "name: value". */
export function applyStyle(node: Node, props: Props): string[] {
  const refused: string[] = [];
  for (const [name, value] of Object.entries(props)) {
    // Null and undefined count as not set, so they are neither applied nor refused; 0 and an empty
    // string are still checked.
    const rule = value == null ? undefined : findRule(name);
    // A width of "10px" never touches the node and is reported as width: "10px", with quotes that
    // tell a string from a number.
    if (rule?.accepts(value)) rule.apply?.(node, value as never);
    else if (rule) refused.push(`${name}: ${typeof value === 'string' ? `"${value}"` : value}`);
  }
  return refused;
}
