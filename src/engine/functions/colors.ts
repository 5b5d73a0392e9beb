/*
 * Parses colour texts strictly: each pattern spans the whole text, and the palette form is tried
 * before the custom one.
 */
import type { ColorSpecification, PaletteBase, PaletteShade } from '../core/model';

const palette = /^palette:(primary|secondary|black):([1-9]00|50|A100|A700)(?::([01]|\d\.\d{1,2}))?$/;
const custom = /^custom:([#A-Za-z0-9]+)$/;

/** Reads "palette:primary:A700:0.5" and "custom:#ebeb11", the colours that steps name; anything else gives nothing. */
export function getControlsColorSpecificationByString(text: string): ColorSpecification | undefined {
  // No match gives an empty list, so `base` stays undefined; a match without alpha takes "1".
  const [, base, shade, alpha = '1'] = palette.exec(text) ?? [];
  if (base) {
    return {
      type: 'palette',
      value: {
        base: base as PaletteBase,
        shade: (shade.startsWith('A') ? shade : Number(shade)) as PaletteShade,
        alpha: Number(alpha),
      },
    };
  }
  const [, value] = custom.exec(text) ?? [];
  return value ? { type: 'custom', value } : undefined;
}
