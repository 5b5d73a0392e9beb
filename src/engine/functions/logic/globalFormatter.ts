import type { Digests } from '../../../platform/contracts';
import { formatDate } from '../../core/formatDate';
import {
  getNumberFromUnknown,
  getValueByPathFromUnknown,
  textOf,
  valueIsNullOrUndef,
} from '../../core/values';
import type { FunctionType } from '../contract';
import { listWithIds } from '../lists/listWithIds';

/** The details say how: a date's pattern, the text to replace, the field to take. */
interface Details {
  origin: string;
  target: string;
}
type Conversion = (value: unknown, details: Details) => unknown;

const buildConversions = (digests: Digests): Record<string, Record<string, Conversion>> => ({
  date: {
    date: (value, { origin, target }) =>
      // A weekday's number is no time: only "x" reads milliseconds.
      formatDate(origin === 'x' ? value : textOf(value), origin, target),
  },
  number: {
    round: (value) => roundToCents(getNumberFromUnknown(value)),
    moneyNumber: (value) => formatMoney(getNumberFromUnknown(value)),
  },
  string: {
    upperCase: (value) => textOf(value).toUpperCase(),
    number: getNumberFromUnknown,
    trim: (value) => textOf(value).trim(),
    noSpaces: (value) => textOf(value).replace(/\s/g, ''),
    slice: (value, { target }) => textOf(value).slice(...target.split(',').map(Number)),
    replace: (value, { origin, target }) => (origin ? textOf(value).split(origin).join(target) : value),
    removeMatches: (value, { origin }) => textOf(value).replace(new RegExp(origin, 'g'), ''),
    encryptMD5: (value) => digests.md5(textOf(value)),
    sha256: (value) => digests.sha256(textOf(value)),
    hmacSha256Base64: (value, { target }) => digests.hmacSha256(target, textOf(value), 'base64'),
    hmacSha256Hex: (value, { target }) => digests.hmacSha256(target, textOf(value), 'hex'),
  },
  object: {
    get: (value, { origin }) => getValueByPathFromUnknown(value, [origin]),
    arrayWithId: (value) => listWithIds(value as object),
    arrayWithoutId: (value) => Object.values(value as object),
  },
});

/**
 * Converts a value, such as a time to "MMYYYY". A missing value stays missing, and
 * what is no date gives none, so that neither a screen nor a database key reads
 * "undefined" or "Invalid date". Dates are always written in Spanish, the only
 * language that `locale` names.
 */
export function globalFormatter(
  digests: Digests,
): FunctionType<
  'originData' | 'originType' | 'originTypeDetail' | 'targetType' | 'targetTypeDetail' | 'locale',
  never
> {
  const conversions = buildConversions(digests);
  return ({ entryVars: { originData, originType, originTypeDetail, targetType, targetTypeDetail } }) => {
    if (valueIsNullOrUndef(originData)) return undefined;
    const convert = conversions[textOf(originType)]?.[textOf(targetType)];
    if (!convert) throw new Error(`No conversion from "${originType}" to "${targetType}"`);
    return convert(originData, { origin: detailOf(originTypeDetail), target: detailOf(targetTypeDetail) });
  };
}

const detailOf = (detail: unknown): string => (valueIsNullOrUndef(detail) ? '' : textOf(detail));

const roundToCents = (amount: number): number => Math.round((amount + Number.EPSILON) * 100) / 100;

/** "1,234.50" */
function formatMoney(amount: number): string {
  const [whole, cents] = roundToCents(amount).toFixed(2).split('.');
  return `${whole.replace(/\B(?=(\d{3})+$)/g, ',')}.${cents}`;
}
