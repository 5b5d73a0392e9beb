/*
 * Fills a page with one appointment's date, hour, status and client data, and shows only the
 * action controls that suit its status. showBriefly comes first: it copies the record and its key
 * to the page values that the shared actions read, draws the details, then follows the stored
 * appointment and redraws when it changes. Rejecting and cancelling run through callOff, which
 * reads those copies, so they depend on showBriefly having run.
 */
import { appointmentBrief as brief } from '../../controlNames/appointments';
import {
  type Binding,
  type ControlName,
  outputOf,
  pageValue,
  type Step,
  type StepId,
  text,
} from '../../vocabulary';
import {
  booleanResult,
  change,
  goBack,
  hide,
  hideLoader,
  ifEmpty,
  ifTrue,
  setPageValue,
  show,
} from '../shared/common';
import { formatTime, join } from '../shared/values';
import { followChanges } from './appointment';
import { agreed, callOff, requested } from './appointmentActions';

/** The lighter page of one appointment, which no step opens. Its actions are those of the other page. */

const record = pageValue('detalles cita');
const detail = (field: string) => pageValue('detalles cita', field);

const day = outputOf('func_8uwqYerh8v86AA6wCRUPwz');
const hour = outputOf('func_bbiF6YSUZmZyJwajKeJVdD');
const hourLine = outputOf('func_hourInBrief');

/** Without its text, a card would stand there empty. */
const showCard = (card: ControlName, element: ControlName, value: Binding) => [
  change(element, 'text', value),
  ifEmpty(value, [hide(card)], [show(card)]),
];

/**
 * An empty branch leaves the controls as an earlier test set them.
 */
const ifStatusIs = (id: StepId, status: string, then: Step[], otherwise: Step[]) =>
  ifTrue(id, [detail('Status'), '==', text(status)], then, otherwise, booleanResult);

/** The second test has the last word on "confirmar": what is over can't be confirmed. */
const offerFittingActions = [
  ifStatusIs(
    'func_8wh5D5NY1pqVo36L7vu9K3',
    'Confirmada',
    [
      hide('func_o7H5g92Y1aChrG48NSU3TD', brief.answer),
      show('func_p64bmz9H1pkLUSyAgqP6aH', brief.cancel),
      show('func_f9uuGhhqG6G4youSUqDhL5', brief.navigate),
    ],
    [
      hide('func_opQ4AxmnpajMbeb6Q3Smvj', brief.cancel),
      show('func_cQQMeP6cWrDhPevdKVMNmr', brief.answer),
      hide('func_fJbCsz79bEmu3nt9HHyViM', brief.navigate),
    ],
  ),
  ifStatusIs(
    'func_7uvt7tot4HSW8dLgkkkJ5C',
    'Programada',
    [show('func_henMtdgAzxLRqqeMVmEGKt', brief.answer)],
    [ifStatusIs('func_pqkb2bQ7v4YcJxULKYQhAd', 'Reprogramada', [], [hide(brief.answer)])],
  ),
];

/**
 * Runs on opening and again on a change, so the status tests set controls both ways. For
 * "Concluida" the first test shows the answer controls and the second hides them, so no action is
 * left.
 */
const showDetails = [
  formatTime(day.id, detail('Time cita'), 'dddd, LL'),
  change('func_5czsTnAT8i4boKpjovTbBm', brief.day, 'text', day.value),
  formatTime(hour.id, detail('Time cita'), 'HH:mm'),
  join(hourLine.id, [hour.value, text(' hrs')]),
  change(brief.hour, 'text', hourLine.value),
  change(brief.status, 'text', detail('Status')),
  ...showCard(brief.clientCard, brief.client, detail('Usuario nombre')),
  ...showCard(brief.phoneCard, brief.phone, detail('Usuario telefono')),
  ...showCard(brief.commentsCard, brief.comments, detail('Comentarios')),
  ...offerFittingActions,
];

const currentRecord = outputOf('func_currentRecordInBrief');

/**
 * The new record goes into 'detalles cita' before the redraw, because detail() reads from there.
 */
export const showBriefly = [
  // Under these names the steps that both pages share know the appointment.
  setPageValue('detalles_cita', record),
  setPageValue('idCita', pageValue('id cita')),
  ...showDetails,
  followChanges(
    currentRecord,
    [setPageValue('detalles cita', currentRecord.value), ...showDetails],
    [hide(brief.answer), hide(brief.navigate), hide(brief.cancel)],
  ),
  hideLoader(),
];

export const rejectBriefly = callOff(requested, 'Rechazada', goBack());
/**
 * Stores "Cancelada" where the other page's cancel stores "Rechazada"; the client gets the same
 * 'calledOff' notice.
 */
export const cancelBriefly = callOff(agreed, 'Cancelada', goBack());
