import { valueIsFilledText, valueIsRecord, valueIsString } from '../../../core/values';

/** The icon beside a button's or a field's text, if it is switched on and named. */
export function getIconConfig(config: unknown): { name: string; family?: string } | undefined {
  if (!valueIsRecord(config) || config.enabled !== true) return undefined;
  const { icon } = config;
  if (valueIsFilledText(icon)) return { name: icon, family: 'material' };
  return valueIsRecord(icon) && valueIsFilledText(icon.name)
    ? { name: icon.name, family: valueIsString(icon.family) ? icon.family : undefined }
    : undefined;
}
