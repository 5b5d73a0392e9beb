/*
 * Fills the page of one appointment and offers the ways to reach the client. The fields are drawn
 * from the page value detalles_cita, first from the copy the page opened with and again whenever
 * the watched record changes, because followChanges replaces that value and runs the same steps.
 * The status decides which action blocks are visible, and one test of the coordinates governs
 * marker, map and navigation. The marker and the Waze link run as processes that read their own
 * named inputs.
 */
import { settings } from '../../../../settings';
import { actionBlocks, appointment, regionWithoutPlace } from '../../controlNames/appointments';
import { processes } from '../../processes';
import {
  type Binding,
  type ControlName,
  computed,
  constant,
  control,
  input,
  type Output,
  optionalId,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  result,
  runProcess,
  type Step,
  type StepId,
  step,
  text,
} from '../../vocabulary';
import {
  alert,
  ask,
  byValue,
  change,
  empty,
  hideLoader,
  ifEmpty,
  ifTrue,
  setPageValue,
  toast,
} from '../shared/common';
import { follow } from '../shared/database';
import { convert, formatTime, formattedTime, join, joined } from '../shared/values';

/**
 * What the page of one appointment shows. Control changes outlive the page, so
 * every opening writes every field: nothing of the appointment before remains.
 */

const detail = (field: string) => pageValue('detalles_cita', field);

/**
 * Both ends count as inside: with a limit of 90, 90 passes and 95 fails the second test. The
 * otherwise steps are placed at both levels, so a value too low and one too high end alike, and a
 * step in there with a fixed id would appear twice.
 */
const ifWithin = (field: string, limit: number, then: Step[], otherwise: Step[], id?: StepId) =>
  ifTrue(
    id,
    [detail(field), '>=', constant(-limit)],
    [ifTrue([detail(field), '<=', constant(limit)], then, otherwise)],
    otherwise,
  );

/** The one test for marker, map and navigation: both numbers are there, and name a place on earth. */
const ifPlaceIsKnown = (known: Step[], unknown: Step[], id?: StepId) =>
  ifWithin('Latitude', 90, [ifWithin('Longitude', 180, known, unknown)], unknown, id);

// The map

const showClientOnMap = runProcess('func_3pQrvBG3GquTwHaBBbGPUq', processes.showMarker, {
  MAP: control(appointment.map),
  'Negocio Nombre': text('Cliente'),
  'Latitude Negocio': detail('Latitude'),
  'Longitude Negocio': detail('Longitude'),
  // Without a picture of its own, the marker is the app's pin.
  Logo_Image_Negocio: text(''),
});

/** The path of the marker in the map control, or of one of its members. */
const markerPath = (member = ''): Binding => {
  const path = outputOf(`func_markerPath${member}`);
  // For the name Cliente, the member latitude gives markers.Cliente.latitude. With an empty member
  // the spread adds nothing, and markers.Cliente addresses the whole marker.
  return computed(
    step(path.id, 'concat', {
      value1: text('markers.'),
      value2: input('Negocio Nombre'),
      ...(member && { value3: text(`.${member}`) }),
    }),
    result(path.value),
  );
};

const changeMarker = optionalId((member?: string, data?: Binding, note?: string) =>
  step('modifyDOM', { data, element: input('MAP'), property: markerPath(member) }, undefined, {
    note,
  }),
);

/**
 * The write without a member has to stay first: it covers the whole marker, so placed later it
 * would wipe the coordinates set before it.
 */
const showMarker = processBody(processes.showMarker, [
  // Else the marker would first jump to half the place before and half the new one.
  changeMarker(),
  changeMarker('func_e3nPd8WauTgKrzPV8yLx1n', 'latitude', input('Latitude Negocio'), 'Negocio1'),
  changeMarker('func_7Vr9qfd37kz15GbfvgZiAN', 'longitude', input('Longitude Negocio'), 'Negocio'),
  changeMarker('func_4XAc4728AisvSZ7ivfCH3y', 'image', input('Logo_Image_Negocio'), 'Negocio'),
]);

/**
 * Both branches set the region, so the map does not keep the view of an earlier appointment. The
 * zoom is the same either way, as the deltas come from regionWithoutPlace in both.
 */
const showPlace = ifPlaceIsKnown(
  [
    showClientOnMap,
    change(
      appointment.map,
      'region',
      recordOf({
        latitude: detail('Latitude'),
        longitude: detail('Longitude'),
        latitudeDelta: constant(regionWithoutPlace.latitudeDelta),
        longitudeDelta: constant(regionWithoutPlace.longitudeDelta),
      }),
    ),
  ],
  [empty(appointment.map, 'markers'), change(appointment.map, 'region', constant(regionWithoutPlace))],
  'func_vyiX9CsdPw3bh6X2N24jf3',
);

// The words

const longDay = outputOf('func_dVrp41VyK9YY263miDvxNL');
const hour = outputOf('func_pUjMdjogM9n2VXYpAVpGmX');
const hourLine = outputOf('func_hourOfAppointment');
const agreedTime = outputOf('func_agreedTimeOfAppointment');
const comments = outputOf('func_kaCTLdHnEiNS884GPj4Zys');

/** The field, or words that say that the client left it out. */
const showField = (id: StepId, element: ControlName, field: string, none: string) =>
  ifEmpty(id, detail(field), [change(element, 'text', text(none))], [change(element, 'text', detail(field))]);

const { answer, cancel, finish } = actionBlocks;

/**
 * Sets all three blocks each time, not only the offered ones: offer(answer) shows the first and
 * hides the other two, and offer() hides them all.
 */
const offer = (...offered: ControlName[]) =>
  [answer, cancel, finish].map((action) => change(action, 'isHidden', constant(!offered.includes(action))));

/**
 * These states mirror requested and agreed in the appointment actions, which check the status
 * again before acting. A state without an entry here, such as Rechazada or Concluida, leaves no
 * action on the page.
 */
const offerFittingActions = byValue('func_v7LJScCJzU8czhfjVGvWAK', detail('Status'), {
  Programada: offer(answer),
  Reprogramada: offer(answer),
  Confirmada: offer(cancel, finish),
  onDefault: offer(),
});

/**
 * Where a formatting step stands on its own, as for the day and the hour, it must come before the
 * change that reads its output. An hour of 14:30 ends up as 14:30 hrs.
 */
const showDetails = [
  formatTime(longDay.id, detail('Time cita'), 'dddd, LL', { note: 'Fecha' }),
  change('func_oFQtpoLNR1VjHEgccPS1z7', appointment.day, 'text', longDay.value),
  formatTime(hour.id, detail('Time cita'), 'HH:mm'),
  change(
    'func_mx4eV296yhUPEhUc7uC6Qg',
    appointment.hour,
    'text',
    joined(hourLine.id, [hour.value, text(' '), text('hrs')]),
  ),
  change('func_iie2tvJXeAkh4iZoE1CfEo', appointment.client, 'text', detail('Usuario nombre'), {
    note: 'NombreCliente',
  }),
  change(
    'func_cCTc1kEBbLNFpz7vUEQxhR',
    appointment.agreedTime,
    'text',
    formattedTime(agreedTime.id, detail('Hora agendada'), 'LLLL'),
  ),
  showField('func_rSJgDck3WeN2hSw33vkqUU', appointment.phone, 'Usuario telefono', 'Sin teléfono'),
  showField('func_tHcuaZBo7p3fZNH9uVuFA8', appointment.address, 'Direccion', 'Sin dirección'),
  change('func_gZmEcsaQU6RuTBHWSRoauz', appointment.status, 'text', detail('Status'), { note: 'StatusCita' }),
  ifEmpty(
    'func_w4HmPCcJfGrjhx5rLV37fB',
    detail('Comentarios'),
    [change(appointment.comments, 'text', text('Sin comentarios'))],
    [
      join(comments.id, [text('Comentarios del cliente:'), text(' '), detail('Comentarios')]),
      change(appointment.comments, 'text', comments.value),
    ],
  ),
  offerFittingActions,
  showPlace,
];

/** A page opens with the copy of the tapped row. The client may change the appointment at any moment. */
export const followChanges = (record: Output, show: Step[], offerNothing: Step[]) =>
  follow(record.id, ['Citas', pageValue('idCita')], {
    successProcess: [setPageValue('detalles_cita', record.value), ...show],
    onNoData: [...offerNothing, alert('Esta cita ya no existe.')],
    errorProcess: [toast('No pudimos comprobar si la cita cambió. Revisa tu conexión.')],
  });

/**
 * The details are also shown outside the watcher's branches, so the page fills from its copy even
 * when the read fails and only a toast appears. If the record is gone, the actions are hidden and
 * an alert says so.
 */
export const showAppointment = [
  followChanges(outputOf('func_nCAvDPM1rXMSwSxrduV7zV'), showDetails, offer()),
  ...showDetails,
  hideLoader('func_sbU3iF5871X7cdGidh8yo1'),
];

// The ways to the client

const noPlace = [toast('El cliente no indicó su ubicación.')];

/**
 * The place is tested before the question is asked. Waze sits on the cancel button, so declining
 * Google Maps starts the Waze process instead of merely closing the dialog.
 */
export const navigate = [
  ifPlaceIsKnown(
    [
      ask(
        {
          title: 'Consulta:',
          subtitle: '¿Como desea navegar a su destino?',
          accept: 'Google Maps',
          cancel: 'Waze',
        },
        [
          step(
            'openGeoMap',
            { latitude: detail('Latitude'), longitude: detail('Longitude') },
            { onError: [alert('No se pudo abrir el mapa.')] },
          ),
        ],
        [
          runProcess(processes.openWaze, {
            Latitude: detail('Latitude'),
            Longitude: detail('Longitude'),
          }),
        ],
      ),
    ],
    noPlace,
  ),
];

/**
 * First half of the link. For 19.4 and -99.1 it ends in ?ll=19.4%2C, where %2C is an encoded
 * comma, and wazeLink then adds -99.1.
 */
const linkToLatitude = outputOf('func_apMYikPoqaCjDjG1kty9F3');
const wazeLink = outputOf('func_o2GD7BKawNq3z7hC5fmhp8');

/** As a number: the record could hold a text that changes where the link leads. */
const numberIn = (name: string): Binding => {
  const number = outputOf(`func_numberIn${name}`);
  return computed(convert(number.id, input(name), 'string', 'number'), result(number.value));
};

/**
 * The order matters, as each step reads the output of the one before.
 */
const openWaze = processBody(processes.openWaze, [
  join(linkToLatitude.id, [text(`${settings.wazeUrl}?ll=`), numberIn('Latitude'), text('%2C')]),
  join(wazeLink.id, [linkToLatitude.value, numberIn('Longitude')]),
  step('func_goHDVRZoz3dBHVGEuwwZXv', 'openURL', { url: wazeLink.value }),
]);

/**
 * Tests the record's own field, since the words Sin teléfono are written only to the control on
 * the page, not to the number that is dialled.
 */
export const callClient = [
  ifEmpty(
    detail('Usuario telefono'),
    [toast('El cliente no dejó un teléfono.')],
    [
      step(
        'makeCall',
        { phoneNumber: detail('Usuario telefono') },
        { onError: [alert('No se pudo iniciar la llamada.')] },
      ),
    ],
  ),
];

export const appointmentProcesses = [showMarker, openWaze];
