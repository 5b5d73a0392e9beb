import type { Face } from './fontFile';
import type { View } from './view';

interface TextBlock {
  face: Face;
  fontSize: number;
  lineHeight: number;
  /** All of them, also those beyond `numberOfLines`. */
  lines: string[];
  width: number;
  height: number;
}

/** Breaks what a text or a field shows into lines of at most this width. */
export function setText(view: View, face: Face, fontScale: number, maxWidth: number): TextBlock {
  const { props } = view;
  const largest = props.maxFontSizeMultiplier || Number.POSITIVE_INFINITY;
  const scale = props.allowFontScaling === false ? 1 : Math.min(fontScale, largest);
  const fontSize = (props.fontSize ?? 14) * scale;
  const lineHeight = props.lineHeight ? props.lineHeight * scale : fontSize * face.lineHeight;
  const widthOf = (line: string) => face.widthOf(line) * fontSize;

  const typed = props.secureTextEntry ? '•'.repeat(view.text.length) : view.text;
  const text = typed || props.placeholder || '';
  const isOneLineField = view.isField && !props.multiline;
  // Half a point of grace, for a box that was rounded to pixels.
  const fits = (line: string) => isOneLineField || widthOf(line.trimEnd()) <= maxWidth + 0.5;
  const paragraphs: string[] = text.split('\n');
  const lines = paragraphs.flatMap((paragraph) => breakLines(paragraph, fits));

  return {
    face,
    fontSize,
    lineHeight,
    lines,
    width: Math.min(maxWidth, Math.ceil(Math.max(...paragraphs.map(widthOf)))),
    height: Math.min(lines.length, props.numberOfLines || lines.length) * lineHeight,
  };
}

/** Between words, and within a word only where it is too long for a line of its own. */
function breakLines(paragraph: string, fits: (line: string) => boolean): string[] {
  if (fits(paragraph)) return [paragraph];
  const pieces = paragraph.split(/(?<= )/).flatMap((word) => (fits(word) ? [word] : [...word]));
  const lines = [''];
  for (const piece of pieces) {
    const line = lines.at(-1)!;
    if (line && !fits(line + piece)) lines.push(piece);
    else lines[lines.length - 1] += piece;
  }
  return lines;
}
