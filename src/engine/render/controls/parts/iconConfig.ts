import { valueIsFilledText, valueIsRecord } from '../../../core/values';
import { readText } from './recordFields';

/** An icon is given as {name, family}, or by its name alone. One without a name is none. */
export function readIcon(icon: unknown): { name: string; family: string } | undefined {
  const { name, family } = valueIsRecord(icon) ? icon : { name: icon, family: undefined };
  return valueIsFilledText(name) ? { name, family: readText(family) ?? 'material' } : undefined;
}

/** The icon beside a button's or a field's text, if it is switched on and named. */
export const getIconConfig = (config: unknown) =>
  valueIsRecord(config) && config.enabled === true ? readIcon(config.icon) : undefined;
