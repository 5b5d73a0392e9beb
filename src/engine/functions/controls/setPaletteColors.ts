import { getColorText } from '../../core/palette';
import { valueIsString } from '../../core/values';
import { getControlsColorSpecificationByString } from '../colors';
import type { FunctionType } from '../contract';

/** Replaces the base colours that all shades of the app come from. */
export const setPaletteColors: FunctionType<'primaryColor' | 'secondaryColor', 'onSuccess' | 'onError'> = ({
  entryVars: { primaryColor, secondaryColor },
  report,
  processor: { root },
}) => {
  const fail = (message: string) => report('onError', message);
  if (!valueIsString(primaryColor)) return fail('Primary color is not valid');
  if (!valueIsString(secondaryColor)) return fail('Secondary color is not valid');

  // Both come from the present palette, also where one names a shade of the other.
  const shadeBases = root.getBuildOrders()?.palette?.shadeBases ?? {};
  const [primary, secondary] = [primaryColor, secondaryColor].map((color) =>
    getColorText(getControlsColorSpecificationByString(color), shadeBases),
  );
  if (!primary || !secondary) return fail('Colors is not valid');
  root.updateApplicationPaletteColors({ primary, secondary, black: 'black' });
  return report('onSuccess', { primaryColor, secondaryColor });
};
