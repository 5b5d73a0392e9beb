/*
 * Turns appointment records into the rows of three lists: this month, the next month and a chosen
 * period. A caller hands over a binding to the appointments, and fillList receives it with a map
 * from control id to what changes in that control. Colours, day and hour are computed from the
 * row's own 'Status' and 'Time cita'. The two month lists share monthRows, while the period list
 * describes its own layout. Pressing a row shows the loader and opens the appointment page with
 * that row's record and key.
 */
import {
  nextMonth,
  nextMonthRow,
  period,
  periodRow,
  type RowIds,
  thisMonth,
  thisMonthRow,
} from '../../controlNames/appointments';
import { pages } from '../../names';
import {
  type Binding,
  color,
  computed,
  constant,
  outputOf,
  result,
  rowKey,
  rowPress,
  rowValue,
  type Step,
  type StepId,
  text,
} from '../../vocabulary';
import { byValue, hideLoader, offerReload, open, showLoader } from '../shared/common';
import { fillList, keep, kept, type RowChanges } from '../shared/lists';
import { convert, formatTime, formattedTime } from '../shared/values';

/** The rows of the dashboard's three lists: who comes, when, and in which state the appointment is. */

/** One question for all lists: where several fail, it takes its own place. */
export const notLoaded = offerReload(
  'No se pudieron cargar tus citas. Revisa tu conexión e inténtalo de nuevo.',
);

/**
 * The keys are the status texts as they are stored, so a renamed status must be renamed here too.
 * A status that a list gives no answer takes the onDefault colour: the icons leave out "Concluida"
 * and still get palette:secondary:500, but only as long as these two entries are equal.
 */
const colors = {
  Cancelada: 'palette:primary:A700',
  Concluida: 'palette:secondary:500',
  Confirmada: 'palette:secondary:900',
  Programada: 'custom:#ebeb11',
  Rechazada: 'palette:primary:800',
  Reprogramada: 'custom:#4022d7',
  onDefault: 'palette:secondary:500',
};
/**
 * Limits the answers to statuses that have a colour, so a misspelt one in an object literal fails
 * to compile. Leaving a key out and giving it undefined differ: statusColor goes through the
 * entries, so an undefined id still yields an answer with that status's colour, while a missing
 * key yields none.
 */
type ColorIds = { [status in keyof typeof colors]?: StepId };
/** For colours whose answers need no ids. */
const everyStatus = Object.fromEntries(Object.keys(colors).map((status) => [status, undefined])) as ColorIds;

/** The row's colour. Each answer stands under an id of its own. */
const statusColor = (id: StepId, answers: ColorIds, palette: Record<string, string> = colors) =>
  computed(
    byValue(
      id,
      rowValue('Status'),
      Object.fromEntries(
        Object.entries(answers).map(([status, answer]) => [status, [result(answer, color(palette[status]))]]),
      ),
      { outputs: { result: { type: 'string' } } },
    ),
  );

/**
 * Read for the row being drawn, so this one binding serves the day and hour of all three lists.
 */
const time = rowValue('Time cita');

/** "LUNES 12" */
const dayInCapitals = (formatId: StepId, capitalsId: StepId, resultId: StepId): Binding =>
  computed(
    formatTime(formatId, time, 'dddd DD'),
    convert(capitalsId, outputOf(formatId).value, 'string', 'upperCase'),
    result(resultId, outputOf(capitalsId).value),
  );

/**
 * The record and its key travel under two spellings each, because the pages and shared steps read
 * different ones: the brief page takes 'detalles cita' and 'id cita', the actions take
 * 'detalles_cita' and 'idCita'. Dropping one pair would leave its readers without an appointment.
 */
const openAppointment = (id: StepId) =>
  open(id, pages.appointment, {
    'detalles cita': rowValue(),
    detalles_cita: rowValue(),
    'id cita': rowKey,
    idCita: rowKey,
  });

/**
 * What the two month lists can't share. Their steps and events carry different ids, so each list
 * builds these bindings itself and monthRows only puts them in place.
 */
interface MonthRows {
  /** Has no effect: no control has these ids. */
  alsoKept: [string, string];
  /**
   * Goes on the row's outer control, not on the card or the texts.
   */
  onPress: ReturnType<typeof rowPress>;
  iconColor: Binding;
  /**
   * Computed apart from the icon's colour, though both follow the status, since the answers of
   * each have their own ids.
   */
  stripeColor: Binding;
  /**
   * Weekday and day of the month in capitals, without the month, which the list's title names.
   */
  day: Binding;
  hour: Binding;
}

/**
 * Sorts by the start of the appointment. fillPeriod spreads it as well, so a change here reaches
 * all three lists.
 */
const byTime = { page: pages.dashboard, orderBy: 'Time cita' };

/**
 * Builds the change map for one month's row, keyed by the control ids in row. Later entries
 * replace earlier ones with the same id, so a control that gets properties must come after the
 * keep calls. The stripe appears twice: inside the card's itemModifications, and by itself with
 * its colour.
 */
const monthRows = (row: RowIds, its: MonthRows): RowChanges => ({
  ...keep(row.iconColumn, row.cardColumn, row.stripeColumn, row.stripeFiller, row.nameColumn, row.timeColumn),
  ...keep(...its.alsoKept),
  [row.row]: { events: its.onPress },
  [row.icon]: { ...kept, props: { 'style|color': its.iconColor } },
  [row.card]: { ...kept, itemModifications: { [row.stripe]: kept } },
  [row.stripe]: { ...kept, props: { 'style|background': its.stripeColor } },
  [row.name]: { ...kept, props: { text: rowValue('Usuario nombre') } },
  [row.status]: { ...kept, props: { text: rowValue('Status') } },
  [row.day]: { ...kept, props: { text: its.day } },
  [row.hour]: { ...kept, props: { text: its.hour } },
});

/**
 * Hides the loader once the list is filled, which the next month's list leaves to the process that
 * reads its appointments. An appointment at 16:30 on Monday the 12th shows "LUNES 12" and "16:30".
 */
export const fillThisMonth = (appointments: Binding) =>
  fillList(
    'func_2JzbSV8mfGRpbzi7njgCa4',
    thisMonth.list,
    {
      ...byTime,
      data: appointments,
      listReverse: constant(false),
      changes: monthRows(thisMonthRow, {
        alsoKept: ['uSmp9BkZvUsNKiBeVdigHe', 'uuY93GU1RvHUgu6TKtp4hn'],
        onPress: rowPress('evn_qHEd7rdqyS3sQfsfNbC44', [
          showLoader('func_4rCjabwZPpLKh7K7Xc3e9n'),
          openAppointment('func_KxL5DQ1CbbafCugaw9667'),
        ]),
        iconColor: statusColor('func_5qvjLwD4xHWh3Mxh7YPurM', {
          Cancelada: 'func_bTSHMkyTtqnzgEoZx7BdZf',
          Confirmada: 'func_2A2QrST4N8Rsrdygpyhvmj',
          Programada: 'func_ut2Tk8MGsJZCbPrYdJFFPU',
          Rechazada: 'func_3Dtzc48PP37YMtWGRaUote',
          Reprogramada: 'func_kecz9jbPA28DG4YJwtHu3o',
          onDefault: 'func_jDnXEY6W3cFnMhRkvjV7R1',
        }),
        stripeColor: statusColor('func_cP97vsLZUqcPvwym9pmwHr', {
          Cancelada: 'func_3k1KTCErv4omS9pAjHxTnc',
          Concluida: 'func_p4a48hes3tDzMiSYD7sfdw',
          Confirmada: 'func_oymBMVztbg4sf4LB8JSKP8',
          Programada: 'func_c75WMYQjxcopJhifYs8Asn',
          Rechazada: 'func_dm2gGbpatFsPBv7f8rnoPX',
          Reprogramada: 'func_2w8owK5UdYdo8DZC5uRTVJ',
          onDefault: 'func_nejw8HDPnXvVcUwvE92REB',
        }),
        day: dayInCapitals(
          'func_ww9qYCCrsVptzfc3U2j2L6',
          'func_2ePztpLKiUGEDnAPV59XXH',
          'func_ubKTsgmR35X9uw1vqS8yzE',
        ),
        hour: formattedTime('func_okszXVJ9nq2nYWbmLheqwz', time, 'HH:mm', 'func_uNkeGdeHguyZg1EzLz7aN4'),
      }),
    },
    [hideLoader('func_kyvE4BrtgigCW7meAUvTVc')],
    { note: 'NEW' },
  );

/**
 * The stripe takes everyStatus, so each status in colors has an answer here, without an id. The
 * icon names its answers one by one, so a status added to colors reaches the stripe by itself but
 * leaves the icon on the onDefault colour until it is listed.
 */
export const fillNextMonth = (appointments: Binding) =>
  fillList('func_mqgcVckxXvP5VLWT9dkxtv', nextMonth.list, {
    ...byTime,
    data: appointments,
    changes: monthRows(nextMonthRow, {
      alsoKept: ['fKRfad45zfmLXG5ts9WwYU', 'fSWACeH9J4TzQ8drh17WUd'],
      onPress: rowPress('evn_wtnXFDsne8xoCZPXnnmGXz', [
        showLoader('func_mAtG1uFrsJp9kc2wek1vtS'),
        openAppointment('func_oMALCuirj3Fp9PYNbsHGFX'),
      ]),
      iconColor: statusColor('func_cWoBAwLXDiBN594Nun7AZG', {
        Cancelada: 'func_8AYJkhWtGE2o8XrTu4Hxf2',
        Confirmada: 'func_hLjvjoBRaaqbspAKys9gZN',
        Programada: 'func_c2JJNMrewCuEksYNXUnMRR',
        Rechazada: 'func_6HwHcn4DPfcYadPc1StK91',
        Reprogramada: 'func_phjadMayG5bJwyLJ28zFiw',
        onDefault: 'func_omdzHE5aKbFfkoM9kesTEq',
      }),
      stripeColor: statusColor('func_wYkTGPivYHHvT7oAEFSoKw', everyStatus),
      day: dayInCapitals(
        'func_m4Kn8TX6N4koPuMnpZbcnq',
        'func_cTL2MSeAKS5rMtWYf33apC',
        'func_m7BtBN9y2hfHxWv1jstawX',
      ),
      // The clock has 24 hours, so no "PM" stands behind them.
      hour: formattedTime('func_2QZFYAPdPu9mZqCq4hdhf', time, 'HH:mm', 'func_vXWivER92gKzFK3pLEYojH'),
    }),
  });

/** Yellow words could not be read on a white card. */
const textColors = { ...colors, Programada: 'palette:black:500' };

/**
 * The caller decides in onDone what follows the filling, such as hiding a loader. The day is given
 * as "DD/MM", so 12 March reads "12/03". Only the status text takes its colours from textColors:
 * for "Programada" the word is black, while the icon and the stripe stay yellow.
 */
export const fillPeriod = (appointments: Binding, onDone: Step[]) =>
  fillList(
    'func_8irspV7JGEGhCPdg4vh8WL',
    period.list,
    {
      // By their keys, the appointments of a week would stand in the order of their booking.
      ...byTime,
      data: appointments,
      changes: {
        ...keep(
          periodRow.iconColumn,
          periodRow.cardColumn,
          periodRow.card,
          periodRow.stripeColumn,
          periodRow.stripeFiller,
          periodRow.nameColumn,
          '8e151b1f-9c86-11ea-80bf-15dbdee73b97',
          '8e151b20-9c86-11ea-80bf-15dbdee73b97',
        ),
        [periodRow.row]: {
          events: rowPress('evn_dh6sBHzeAWWUwwo7GsjYfH', [
            showLoader('func_ofnixyRpPuLForWcQsQuzD'),
            openAppointment('func_2YMqhaJKVUGbz38wkwjP5f'),
          ]),
        },
        [periodRow.icon]: {
          ...kept,
          props: {
            name: {
              ...computed(result('func_pmCssoVoZCh655kivE6LPM', text('Icon'))),
              executeAfterRender: false,
            } as Binding,
            'style|color': statusColor('func_aPrrN3b3xVt6U6aPLkAobB', {
              Cancelada: 'func_rdS5hVrT9moCf9bEhnhnmK',
              Confirmada: 'func_4L9RgB7ZxL4aHDX7zVT91P',
              Programada: 'func_hvvKQdr7Yf1M5QAY8AVF5V',
              Rechazada: 'func_wV8nnvHFMpR3ynXtS9jT7y',
              Reprogramada: 'func_vbUNEa4xVXQHaFzoX18Tn8',
              onDefault: 'func_wBKsuwjeryGGLawewyydrz',
            }),
          },
        },
        [periodRow.stripe]: {
          ...kept,
          props: { 'style|background': statusColor('func_qWyaJVfcinqWTgaxRcCK6T', everyStatus) },
        },
        [periodRow.name]: { ...kept, props: { text: rowValue('Usuario nombre') } },
        [periodRow.status]: {
          props: {
            text: rowValue('Status'),
            'style|color': statusColor(
              'func_gLNdZLR29souJjB11JF7P8',
              {
                Cancelada: 'func_8TzPgJ4yfXDGBJGwfdnsKd',
                Confirmada: 'func_2vEpj9g6Q2vpQEMyXgtNMh',
                Programada: 'func_oaWEVm5gsdUhw2SfQdh14F',
                Rechazada: 'func_fPnm3VwsAe31RZdPJhBvJF',
                Reprogramada: 'func_hQ7gkmAB9XqkVnxm6yTYdh',
                onDefault: 'func_t3erx3wF2RbGfG7i2DKspx',
              },
              textColors,
            ),
          },
        },
        [periodRow.hour]: {
          props: {
            text: formattedTime('func_k111KJNZYB1t1p2ZUyCyqM', time, 'HH:mm', 'func_9i9oX1FKz3679G8NvyNjFt'),
          },
        },
        [periodRow.day]: {
          props: {
            text: formattedTime('func_oyZZ3dC8YwFSfVxc6XBG1k', time, 'DD/MM', 'func_ac9x7BBjapZAq7mbaHDXFd'),
          },
        },
      },
    },
    onDone,
  );
