/*
 * Hands a picker the dialling codes of five countries and, while it is empty, sets it to the code
 * of the country the device is in. The exported step runs one process that fills the picker and
 * then runs a second one with the same list. That second process goes from position to address,
 * from address to country letters and from letters to dialling code, and its answers travel back
 * through the first. Where the position, the address or the match fails, the answer is +52.
 */
import { registrationFields as fields } from '../../controlNames/registration';
import { processes } from '../../processes';
import {
  answer,
  constant,
  contentOf,
  control,
  input,
  outputOf,
  pageValue,
  processBody,
  runProcess,
  step,
  text,
} from '../../vocabulary';
import { change, ifEmpty, ifTrue, setPageValue } from '../shared/common';
import { convert } from '../shared/values';
import { positionWords } from './address';

/** The phone's country code: a list to choose from, and a first choice made from where the device is. */

const countries = [
  { Code: 'MX', Lada: '+52', Bandera: '🇲🇽 +52' },
  { Code: 'US', Lada: '+1', Bandera: '🇺🇸+1' },
  { Code: 'CO', Lada: '+57', Bandera: '🇨🇴+57' },
  { Code: 'SV', Lada: '+503', Bandera: '🇸🇻+503' },
  { Code: 'EC', Lada: '+593', Bandera: '🇪🇨+593' },
];
/**
 * Leaves out the letters, which serve the lookup in findCode and not the choice.
 */
export const countryCodes = countries.map(({ Bandera, Lada }) => ({ Bandera, Lada }));

const list = outputOf('func_vqte2Ef8HWu1JUzrd9R1yc');
const codeHere = outputOf('func_h2HnT8A6SfMbykb3sdLJHP');

/**
 * The items are set before the search for the position starts, so the list can be used without
 * waiting for it. The same list goes along as Ladas, because findCode looks the country up in it.
 */
const offerCodes = processBody(processes.countryCodes, [
  convert(
    list.id,
    constant(Object.fromEntries(countries.map((country) => [country.Code, country]))),
    'object',
    'arrayWithoutId',
  ),
  change('func_js4CXE8fXwWH61A1RwMmLL', input('Picker'), 'items', list.value),
  runProcess(
    codeHere.id,
    processes.countryCodeHere,
    { Ladas: list.value },
    { Code: [answer('func_9BvFFgo2WiCAz7PYa7MQbp', 'Codigo', codeHere.value)] },
  ),
]);

const position = outputOf('func_aM5wwqvULSd4t25wc6TAsQ');
const place = outputOf('func_7K9vbdGfLKDtNsz33qxm5Q');
/**
 * One address component per round. Its first type tells whether it is the country.
 */
const part = outputOf('func_gpNveH9KymhPXcnWEVK1Gf');
const matches = outputOf('func_5Q1QM8xmvUBtC5AmnXZPkm');

/** Without a code, a complete number would be refused as incomplete. */
const assumeMexico = [answer('Code', text('+52'))];

/**
 * The loop only notes the country's letters under 'code'; the lookup belongs in onDone, since the
 * country may be the last component. In Colombia the process answers 'CO' and then, from the
 * matching entry, '+57'. A country outside the list, such as 'ES', ends in onEmpty with '+52'.
 */
const findCode = processBody(processes.countryCodeHere, [
  step(
    position.id,
    'getLocation',
    // The country is right however vague the position is, and with "lowPower" a vague one fails.
    { desiredAccuracy: text('balancedPowerAccuracy'), ...positionWords },
    {
      geoError: assumeMexico,
      geoSuccess: [
        step(
          place.id,
          'geocoding',
          { latitude: position.at('latitude'), longitude: position.at('longitude') },
          {
            error: assumeMexico,
            success: [
              step(
                part.id,
                'forEach',
                { collection: place.at('details.address_components'), sync: text('async') },
                {
                  onIteration: [
                    ifTrue(
                      'func_gTnGKCYGn3DcrBw6oSimpF',
                      [part.at('item.types.0'), text('=='), text('country')],
                      [setPageValue('func_acv5eEkV7njCnM7mxPo6GD', 'code', part.at('item.short_name'))],
                    ),
                  ],
                  onDone: [
                    answer('func_frn47JavzeHAwwp5gA2kJX', 'Code', pageValue('code')),
                    step(
                      matches.id,
                      'searchInObject',
                      { object: input('Ladas'), path: text('Code'), valueToMatch: pageValue('code') },
                      {
                        onMatch: [answer('func_9UZ2wBZPu8oqGn2ekqavCs', 'Code', matches.at('0.Lada'))],
                        onEmpty: assumeMexico,
                        onError: assumeMexico,
                      },
                    ),
                  ],
                },
              ),
            ],
          },
        ),
      ],
    },
  ),
]);

/**
 * The answer that the Codigo steps test: 'CO' does not fit the pattern and changes nothing, '+57'
 * fits and becomes the field's value.
 */
const found = outputOf('func_eKJADdRjsyPbDBa43VkoZN');

/** Fills the picker. The process answers with the country's letters too; a code that was chosen stays. */
export const offerCountryCodes = runProcess(
  found.id,
  processes.countryCodes,
  { Picker: control(fields.countryCode) },
  {
    Codigo: [
      ifEmpty('func_sDJg83VpvtDd9WwttyRUwx', contentOf(fields.countryCode), [
        step(
          'regexTest',
          { regex: text('\\+\\d+'), text: found.value },
          { successProcess: [change(fields.countryCode, 'value', found.value)] },
        ),
      ]),
    ],
  },
);

export const countryCodeProcesses = [offerCodes, findCode];
