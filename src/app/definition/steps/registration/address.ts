import { officeMap, placeSearch } from '../../controlNames/registration';
import { memory } from '../../memory';
import { pages } from '../../names';
import { processes } from '../../processes';
import {
  type Binding,
  constant,
  control,
  eventValue,
  type Output,
  outputOf,
  pageValue,
  processBody,
  recordOf,
  remembered,
  runProcess,
  type Step,
  type StepId,
  step,
  text,
  thisRoute,
} from '../../vocabulary';
import { leave } from '../account/signOut';
import {
  alert,
  allowAgain,
  change,
  giveUp,
  goBack,
  hideLoader,
  ifEmpty,
  ifFilled,
  ifTrue,
  once,
  open,
  replaceAllWith,
  say,
  setPageValue,
  showLoader,
} from '../shared/common';
import { read, settingsPath } from '../shared/database';
import { remember } from '../shared/memory';
import { saveProfile } from '../shared/ownRecords';
import { updateSearchIndex } from '../shared/searchIndex';
import { convert } from '../shared/values';

/**
 * Where the office is: found by its address, then placed on the map. Both pages
 * serve the registration request and, opened with `perfil`, the profile.
 */

const noPosition = 'No se pudo obtener tu ubicación. Busca tu dirección o mueve el mapa.';

type Place = Pick<Output, 'value' | 'at'>;
const chosenPlace: Place = { value: eventValue(), at: eventValue };

/** The map shows the place, if there is one, and serves the profile where the search does. */
function openMap(place?: Place, ids: { question?: StepId; forForm?: StepId; forProfile?: StepId } = {}) {
  const data = place && {
    direccion: place.at('formattedAddress'),
    latitude: place.at('location.latitude'),
    longitude: place.at('location.longitude'),
  };
  return ifEmpty(
    ids.question,
    pageValue('perfil'),
    [open(ids.forForm, pages.addressMap, data)],
    [open(ids.forProfile, pages.addressMap, { ...data, perfil: constant(true) })],
  );
}

/** After a refusal, Android shows them before it asks again. */
export const positionWords = {
  permissionRequestTile: text('Tu ubicación'),
  permissionRequestMessage: text('Sirve para encontrar la dirección de tu oficina.'),
};

// Finding the address

const storedFilter = outputOf('func_4sDx19rLYVvDx68GrtjRLV');
const filterPath = [...settingsPath, 'Paises autocomplete'];

export const limitSearchToOurCountries = [
  runProcess('func_ekTj3bc2jAW2oRDV6CB4j9', processes.placeSearchCountries, { Field: control(placeSearch) }),
];

const askForCountries = processBody(processes.placeSearchCountries, [
  read('func_g9sLgHKAZERzMCqijQfMEq', filterPath, {
    onEnd: [runProcess('func_ndgsn9aZ62yrR5Nf4hsHs7', processes.limitPlaceSearch)],
  }),
]);

const limitPlaceSearch = processBody(processes.limitPlaceSearch, [
  read(storedFilter.id, filterPath, {
    onEnd: [
      ifEmpty(
        'func_5QmdFYLvHjB2SVHXc5Z8To',
        storedFilter.value,
        // Switched off: without a stored filter the field keeps its own, the country that we serve.
        [
          change('func_jnHm6qfQDCgk1Crqj4y8SL', placeSearch, 'components', text('country:PE'), {
            disabled: true,
          }),
        ],
        [change('func_22cJnGTVTX5GULviP8apdW', placeSearch, 'components', storedFilter.value)],
      ),
    ],
  }),
]);

export const showChosenPlaceOnMap = [
  openMap(chosenPlace, {
    question: 'func_kfeJqVRgsqhCF6WQgRPGW3',
    forForm: 'func_aQ7oeSooLAYMr2B8qawpdB',
    forProfile: 'func_fcRxdpE2jHbn9cvzeR4FGh',
  }),
];

const here = outputOf('func_vXt5cstedWwVCHNQMorbM2');
const addressHere = outputOf('func_gwpmiAfmF8HHDoxETsaqq7');

/** "Buscar en el mapa" starts where the device is. Without a position, the map can still be moved by hand. */
export const searchOnMap = [
  showLoader('func_uT19anF6eUQWsqwhJf9MVJ'),
  step(
    here.id,
    'getLocation',
    { desiredAccuracy: text('highAccuracy'), ...positionWords },
    {
      geoError: [hideLoader(), openMap(), alert(noPosition)],
      geoSuccess: [
        step(
          addressHere.id,
          'geocoding',
          { latitude: here.at('latitude'), longitude: here.at('longitude') },
          {
            error: [hideLoader('func_kqwZZpwmAuRnY3ZFhZJqAT')],
            success: [
              hideLoader('func_r3fv277fForwmVnMzf1xWj'),
              openMap(addressHere, { forForm: 'func_ccY6gEHELkj2A5d9CrqJCj' }),
            ],
          },
        ),
      ],
    },
  ),
];

// Placing it on the map

/** The address text, then the centre. A map that was opened without a position stays where it is. */
export const showOffice = [
  change('func_ccCr8axGqxTquTaxE93DUB', officeMap.address, 'text', pageValue('direccion')),
  ifEmpty(pageValue('direccion'), [
    change(officeMap.address, 'text', text('Mueve el mapa hasta tu oficina')),
  ]),
  ifFilled('func_nVxJEnzwp8qYU29CikEBPA', pageValue('latitude'), [
    change('func_btZwoZkAkjZixwHUR6EvAP', officeMap.map, 'region.latitude', pageValue('latitude')),
    change(officeMap.map, 'region.longitude', pageValue('longitude')),
  ]),
];

/**
 * While the address of a place is looked up, the place stands in this page
 * value. An answer counts only as long as it does: the pin may have moved on.
 */
const pin = 'pin';
const whilePinIs = (place: Binding, steps: Step[], otherwise?: Step[]) =>
  ifTrue([pageValue(pin), '===', place], steps, otherwise);

interface LookUp {
  place: Place;
  ids: { address: StepId; text?: StepId; direccion?: StepId; latitude?: StepId };
  then?: Step[];
  overtaken?: Step[];
  failed?: Step[];
}

/** Address, latitude and longitude follow the pin together, or not at all. */
function lookUpAddress({ place, ids, then = [], overtaken, failed }: LookUp) {
  const found = outputOf(ids.address);
  return step(
    found.id,
    'geocoding',
    { latitude: place.at('latitude'), longitude: place.at('longitude') },
    {
      success: [
        whilePinIs(
          place.value,
          [
            change(ids.text, officeMap.address, 'text', found.at('formattedAddress')),
            setPageValue(ids.direccion, 'direccion', found.at('formattedAddress')),
            setPageValue(ids.latitude, 'latitude', place.at('latitude')),
            setPageValue('longitude', place.at('longitude')),
            setPageValue(pin, constant(undefined)),
            ...then,
          ],
          overtaken,
        ),
      ],
      error: failed,
    },
  );
}

export const followPin = [
  setPageValue(pin, eventValue()),
  step(
    'func_b1CpKXnFY2LcTTWNk9Ced2',
    'debounce',
    { timeMilliSeconds: text('300') },
    {
      onActivated: [
        whilePinIs(eventValue(), [
          lookUpAddress({
            place: chosenPlace,
            ids: {
              address: 'func_vr7WKSfUCWwMHr9X9S8cDY',
              text: 'func_m4cQoZrp5T9KRzhdaiV1mm',
              direccion: 'func_68yPoBuPPMRtVWx8YQSUtZ',
              latitude: 'func_4TES1ReFXS8p2tRp7qzT2w',
            },
          }),
        ]),
      ],
    },
  ),
];

const position = outputOf('func_cFW6znfgiffc9ctg2gMcZP');

export const useMyPosition = [
  step(
    position.id,
    'getLocation',
    { desiredAccuracy: text('highAccuracy'), ...positionWords },
    {
      geoSuccess: [
        setPageValue(pin, position.value),
        change('func_9VMExKLP1g2mcVR33qvBEn', officeMap.map, 'region', position.value),
        change('func_2dRnVUUxQiKfegZnq1m6PT', officeMap.map, 'zoom', text('0.002')),
        lookUpAddress({
          place: position,
          ids: {
            address: 'func_nAZCwbZKD4Uja5K9B4nseF',
            direccion: 'func_kffrbTbhovJVSMNb3AJ3PN',
            latitude: 'func_5A4LAMB8Y3xEH6JbX27AhU',
          },
        }),
      ],
      geoError: [alert(noPosition)],
    },
    {
      outputs: {
        latitude: { name: 'Latitude', type: 'number' },
        longitude: { name: 'Longitude', type: 'number' },
      },
    },
  ),
];

const office = {
  Direccion: pageValue('direccion'),
  latitude: pageValue('latitude'),
  longitude: pageValue('longitude'),
};

const storeInProfile = once(
  showLoader(),
  saveProfile(
    'func_6GxgA8zeWWsezXUBEBKj5g',
    { fields: office },
    {
      sucessProcess: [
        allowAgain,
        updateSearchIndex('func_mc3ghVwxkoSu3qdx6duC7n', {
          done: [
            hideLoader('func_vj8iGsTieZUsyxuPC6aMM'),
            replaceAllWith('func_vTm5r16FK1ZhdugmFGHj6J', pages.profile),
            say('Dirección actualizada'),
          ],
          failed: [
            hideLoader(),
            replaceAllWith(pages.profile),
            alert('Guardamos tu dirección, pero tus clientes tardarán un poco en verla.'),
          ],
        }),
      ],
      errorProcess: giveUp('No se pudo guardar la dirección. Inténtalo de nuevo.'),
    },
  ),
);

const handOver = ifEmpty(
  'func_nXEJDd2ytPn5EzDnwTnYRU',
  pageValue('latitude'),
  [alert('Mueve el mapa hasta que el marcador señale tu oficina.')],
  [
    ifEmpty(
      pageValue('perfil'),
      [
        replaceAllWith(pages.registration, {
          direccion: pageValue('direccion'),
          latitude: pageValue('latitude'),
          longitude: pageValue('longitude'),
        }),
      ],
      // The look-up may have taken until after another place was saved.
      [ifTrue([remembered(memory.latestOfficeMap), '===', thisRoute], [storeInProfile])],
    ),
  ],
);

const pinNow = outputOf('func_pinNow');

/** Only where there is something to save: the look-up of an earlier map may still bring an address. */
const noteMap = remember(memory.latestOfficeMap, thisRoute);

/** "Guardar ubicación". Pressed while the pin's address is still unknown, it looks that up first. */
export const saveOffice = [
  ifEmpty(
    pageValue(pin),
    [ifFilled(pageValue('latitude'), [noteMap]), handOver],
    [
      noteMap,
      showLoader(),
      convert(pinNow.id, recordOf({ pin: pageValue(pin) }), ['object', 'pin'], 'get'),
      lookUpAddress({
        place: pinNow,
        ids: { address: 'func_addressOfPin' },
        then: [hideLoader(), handOver],
        // The look-up that the move itself started was faster, or the map has moved on.
        overtaken: [hideLoader(), ifEmpty(pageValue(pin), [handOver])],
        failed: [hideLoader()],
      }),
    ],
  ),
];

/** The arrow leaves the app, as on the form; an approved professional only leaves the map. */
export const leaveMap = [
  ifEmpty(
    pageValue('perfil'),
    leave({
      question: 'func_4zBF84dWEe2ED7zHqE3UT4',
      signOut: 'func_7YinPNaRis3Ro7zgnNVvq4',
      landing: 'func_7XQnGGcW8iJiTGK1uXf5NK',
    }),
    [goBack()],
  ),
];

export const addressProcesses = [askForCountries, limitPlaceSearch];
