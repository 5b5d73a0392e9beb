import { createRequire } from 'node:module';
import type { OS } from '../device/device';
import { type Face, readFace } from './fontFile';
import type { Props } from './view';

/** Stands in for the phones' own fonts, which aren't at hand. */
export const systemFace = readFace(
  createRequire(import.meta.url).resolve('@expo-google-fonts/fira-sans/400Regular/FiraSans_400Regular.ttf'),
);

const wantsBold = ({ fontWeight }: Props) => fontWeight === 'bold' || Number(fontWeight) >= 700;
const wantsItalic = ({ fontStyle }: Props) => fontStyle === 'italic';

/** The fonts that the app has loaded, and how each phone finds one for a text. */
export class Fonts {
  readonly loaded = new Map<string, Face>();

  constructor(private readonly os: OS) {}

  /** Nothing where the phone falls back on its own font. */
  find(style: Props): Face | undefined {
    const named = this.loaded.get(style.fontFamily);
    // Android has a loaded font for the normal style only, and takes its own for any other.
    if (this.os === 'android') return wantsBold(style) || wantsItalic(style) ? undefined : named;
    const family = [...this.loaded.values()].filter(({ family }) => family === style.fontFamily);
    const fitting = family.find(
      (face) => face.isBold === wantsBold(style) && face.isItalic === wantsItalic(style),
    );
    return fitting ?? family[0] ?? named;
  }
}
