import { glyphLabels } from '../../../../components/atoms/FontIcon/glyphs';
import type { ControlRecord } from '../../../core/model';
import { childrenOf } from '../../../core/store/controlIndex';
import { valueIsRecord, valueIsString } from '../../../core/values';

const collect = (control: ControlRecord, read: (control: ControlRecord) => unknown): string[] => {
  if (control.isHidden) return [];
  const own = read(control);
  const inside = valueIsString(own) && own.trim() ? [own.trim()] : [];
  const children = childrenOf(control);
  return inside.concat(...children.map((child) => collect(child, read)));
};

const getText = ({ tag, text, label }: ControlRecord) =>
  tag === 'text' ? text : tag === 'button' ? label : undefined;
const getGlyph = ({ tag, src }: ControlRecord) =>
  tag === 'icon' && valueIsRecord(src) ? glyphLabels[String(src.name)] : undefined;

/** What a screen reader says for something that can be pressed: its own name, the texts in it, else what its icon stands for. */
export function getAccessibleName(control: ControlRecord): string | undefined {
  if (valueIsString(control.accessibilityLabel)) return control.accessibilityLabel;
  const texts = collect(control, getText);
  const names = texts.length > 0 ? texts : collect(control, getGlyph);
  return names.join(', ') || undefined;
}
