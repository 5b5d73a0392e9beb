import moment from 'moment';

/** Reads leniently: what the text doesn't say, such as the time of a plain date, counts as zero. */
export const strDateToDate = (text: string, pattern: string): Date => moment(text, pattern).toDate();

export type DateMode = 'date' | 'datetime' | 'time';

export const getDatePattern = (mode: DateMode): string =>
  mode === 'time' ? 'HH:mm:ss a' : 'DD-MM-YYYY HH:mm:ss a';
