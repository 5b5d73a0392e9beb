import { useContext } from 'react';
import { getValueByPathFromUnknown } from '../../../core/values';
import { RenderContext } from '../../contexts';
import { readText } from './recordFields';

interface Translatable {
  value: unknown;
  /** The text in other languages, by locale ("es-MX") or by language ("es"). */
  internationalizationValues: unknown;
}

/** Gives a text in the device's language, or as it is where there is no such translation. */
export function useInternationalizationTranslator() {
  const { locale = '' } = useContext(RenderContext);
  return ({ value, internationalizationValues }: Translatable) => {
    const textIn = (key: string) => readText(getValueByPathFromUnknown(internationalizationValues, [key]));
    return textIn(locale) || textIn(locale.split('-')[0]) || readText(value);
  };
}
