import { type Control, wordsIn } from './controls';

/**
 * Some controls and events keep an id although no step names them. These ids stand beside the page,
 * in `<page>.ids.ts`, in an outline of its boxes. Each line is one control: its kind, then perhaps
 * its first words, its id and the ids of its events.
 *
 *   page onLoad=evn_3WJx
 *     wrapper 613975d0
 *       inner "Entrar" 61399ce0 onPress=1e997460
 *       inner
 *
 * Below a line stand either all the controls in it or, where none of them keeps an id, none.
 * An outline that doesn't fit its page is refused, so that no id slips to another control.
 */

interface Line {
  number: number;
  kind: string;
  words?: string;
  id?: string;
  eventIds: Record<string, string>;
  below: Line[];
}

function parse(outline: string): Line {
  const lastAtDepth: Line[] = [];
  for (const [index, text] of outline.split('\n').entries()) {
    const [, indent, kind, words, rest] = text.match(/^( *)(\w+)(?: "(.*)")?(.*)$/) ?? [];
    if (!kind) continue;
    const ids = rest.split(' ').filter(Boolean);
    const line: Line = {
      number: index + 1,
      kind,
      words,
      id: ids.find((id) => !id.includes('=')),
      eventIds: Object.fromEntries(ids.filter((id) => id.includes('=')).map((id) => id.split('='))),
      below: [],
    };
    const depth = Math.floor(indent.length / 2);
    lastAtDepth[depth - 1]?.below.push(line);
    lastAtDepth[depth] = line;
  }
  return lastAtDepth[0];
}

const kindOf = (control: Control) => (control.tag === 'View' ? String(control.containerType) : control.tag);

const describe = (control: Control) =>
  [
    kindOf(control),
    ...wordsIn(control)
      .slice(0, 1)
      .map((words) => JSON.stringify(words)),
  ].join(' ');

/** The page with the outline's ids at its controls and events. */
export function withOutlineIds(page: Control, outline: string): Control {
  const wordsOnPage = wordsIn(page);

  function misfit(line: Line, control: Control) {
    const inside = control.controls ?? [];
    if (line.kind !== kindOf(control)) return `the page has ${describe(control)} there`;
    // Words that are nowhere on the page were only rewritten.
    if (line.words && wordsOnPage.includes(line.words) && !wordsIn(control).includes(line.words)) {
      return `"${line.words}" stands elsewhere on the page`;
    }
    if (line.below.length > 0 && line.below.length !== inside.length) {
      return `it lists ${line.below.length} controls, and the page has ${inside.length}: ${inside.map(describe).join(', ')}`;
    }
    if (line.id && control.id) return `the control there has an id of its own, ${control.id}`;
    const lost = Object.keys(line.eventIds).find(
      (type) => !control.events?.some((event) => event.type === type),
    );
    return lost && `the control there has no ${lost}`;
  }

  function place(line: Line, control: Control): Control {
    const reason = misfit(line, control);
    if (reason) {
      throw new Error(
        `The page "${page.name}" doesn't fit line ${line.number} of its outline (${line.kind}): ${reason}. ` +
          'In the .ids.ts file beside the page, add, remove or move lines as you did with the controls. ' +
          'The line of a new control is just its kind, such as "text"; an id moves with its control.',
      );
    }
    return {
      ...control,
      ...(line.id && { id: line.id }),
      events: control.events?.map((event) => ({ ...event, id: line.eventIds[event.type] ?? event.id })),
      controls: control.controls?.map((child, index) =>
        line.below[index] ? place(line.below[index], child) : child,
      ),
    };
  }

  return place(parse(outline), page);
}
