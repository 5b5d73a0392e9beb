/** What a position of a mask takes; any other character of a mask stands in the text as it is. */
const positions: Record<string, RegExp> = {
  '9': /\d/,
  A: /\p{L}/u,
  S: /[\p{L}\d]/u,
  '*': /[\s\S]/,
};

/**
 * The text in the form of the mask: characters that don't fit are dropped. The
 * mask's own characters come in once something follows them: put in earlier,
 * they could not be deleted.
 */
export function maskText(mask: string, text: string): string {
  const typed = [...text];
  let masked = '';
  let pending = '';
  for (const position of mask) {
    const accepts = positions[position];
    if (!accepts) {
      pending += position;
      if (typed[0] !== position) continue;
      typed.shift();
    } else {
      while (typed[0] !== undefined && !accepts.test(typed[0])) typed.shift();
      const next = typed.shift();
      if (next === undefined) return masked;
      pending += next;
    }
    masked += pending;
    pending = '';
  }
  return masked;
}
