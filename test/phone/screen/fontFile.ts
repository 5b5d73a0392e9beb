import { readFileSync } from 'node:fs';

export interface Face {
  file: string;
  family: string;
  isBold: boolean;
  isItalic: boolean;
  /** In parts of the font's size. */
  lineHeight: number;
  widthOf(text: string): number;
}

/** Reads what layout needs out of a TrueType file. The offsets are those of the format's tables. */
export function readFace(file: string): Face {
  const bytes = readFileSync(file);
  const word = (at: number) => bytes.readUInt16BE(at);
  const records = (first: number, size: number, count: number) =>
    Array.from({ length: count }, (_, index) => first + index * size);

  const { head, hhea, hmtx, cmap, name } = Object.fromEntries(
    records(12, 16, word(4)).map((at) => [bytes.toString('latin1', at, at + 4), bytes.readUInt32BE(at + 8)]),
  );
  const unitsPerEm = word(head + 18);
  const macStyle = word(head + 44);

  const readFamily = () => {
    const record = records(name + 6, 12, word(name + 2)).find((at) => word(at + 6) === 1)!;
    const start = name + word(name + 4) + word(record + 10);
    return bytes.toString('latin1', start, start + word(record + 8)).replaceAll('\0', '');
  };

  // The table of format 4 maps ranges of letters to glyphs, in four columns.
  const ranges = records(cmap + 4, 8, word(cmap + 2))
    .map((at) => cmap + bytes.readUInt32BE(at + 4))
    .find((at) => word(at) === 4)!;
  const column = word(ranges + 6);
  const rangeEnds = records(ranges + 14, 2, column / 2);

  const findGlyph = (code: number): number => {
    const end = rangeEnds.find((at) => word(at) >= code);
    if (!end) return 0;
    const [start, delta, offset] = [1, 2, 3].map((index) => end + 2 + index * column);
    if (code < word(start)) return 0;
    const base = word(offset) ? word(offset + word(offset) + (code - word(start)) * 2) : code;
    return (base + word(delta)) & 0xffff;
  };

  const widths = new Map<string, number>();
  const widthOfLetter = (letter: string): number => {
    if (!widths.has(letter)) {
      const glyph = findGlyph(letter.codePointAt(0)!);
      // What the font lacks, such as an emoji, comes from another and is about square.
      widths.set(letter, glyph ? word(hmtx + Math.min(glyph, word(hhea + 34) - 1) * 4) / unitsPerEm : 1);
    }
    return widths.get(letter)!;
  };

  return {
    file,
    family: readFamily(),
    isBold: Boolean(macStyle & 1),
    isItalic: Boolean(macStyle & 2),
    lineHeight: (bytes.readInt16BE(hhea + 4) - bytes.readInt16BE(hhea + 6)) / unitsPerEm,
    widthOf: (text) => [...text].reduce((sum, letter) => sum + widthOfLetter(letter), 0),
  };
}
