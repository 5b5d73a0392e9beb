/*
 * Builds two pages, one with date and time fields and one with calendars.
 */
import { exhibit, framed, scrollingPage } from '../kit';

/**
 * The mode is also the id, so each mode fits once on the page. A given value has to be written in
 * `dateFormat`; without one, as for 'datetime', the field starts empty.
 */
const dateField = (modeDate: string, dateFormat: string, value?: string) =>
  exhibit(
    'datePicker',
    modeDate,
    { modeDate, dateFormat, value, style: framed },
    { logs: { onDateChange: [''] }, reads: ['value'] },
  );

export const datesPage = scrollingPage('Fechas', [
  dateField('date', 'DD-MM-YYYY', '15-03-2027'),
  dateField('time', 'HH:mm', '09:30'),
  dateField('datetime', 'DD-MM-YYYY HH:mm'),
]);

export const calendarsPage = scrollingPage('Calendarios', [
  exhibit(
    'calendar',
    'month',
    { value: '2027-03-15', minDate: '2027-03-05', style: { width: '100%' } },
    { logs: { onChange: [''] } },
  ),
  exhibit('calendar', 'agenda', { isAgenda: true, style: { width: '100%', height: 300 } }),
]);
