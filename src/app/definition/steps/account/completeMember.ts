import {
  type Binding,
  computed,
  outputOf,
  recordOf,
  result,
  text,
  userData,
  userId,
  userName,
  userPhone,
  userPhoto,
} from '../../vocabulary';
import { byValue, ifEmpty, ifFilled, ifTrue } from '../shared/common';
import { keepInMember, read, saveTogether } from '../shared/database';
import { joined, trimmed } from '../shared/values';
import { watchPlan } from '../wallet/expiry';

/**
 * What earlier versions stored in the registration request alone. Clients get the member's name and photo with
 * each message, and by the mode a plan that has ended closes the days. Where the request has no mode either, it is
 * the one with which everybody begins.
 */

const request = outputOf('func_requestOfMember');

const take = (field: 'name' | 'phone' | 'photoURL', stored: Binding) =>
  ifFilled(stored, [saveTogether({ writes: [], member: recordOf({ [field]: stored }) }, { onWaiting: [] })]);

const takeName = [
  take(
    'name',
    trimmed(
      'func_nameInRequest',
      // Either may be missing.
      joined('func_namesInRequest', [request.at('Nombre'), text(' '), request.at('Apellido')]),
    ),
  ),
];

const mode = userData('Modalidad');

export const completeMember = read(request.id, ['Solicitudes', userId], {
  successProcess: [
    // An account has the first of these from the sign-up, the second if it came without a name.
    byValue(userName, { 'Sin aprobar': takeName, 'User name': takeName }),
    ifEmpty(userPhone, [take('phone', joined('func_phoneInRequest', [request.at('Telefono')]))]),
    ifEmpty(userPhoto, [take('photoURL', request.at('Fotografia'))]),
    ifTrue(
      [userData('status'), '!=', text('activo')],
      [keepInMember('status', text('activo'), { onWaiting: [] })],
    ),
    ifEmpty(mode, [
      keepInMember(
        'Modalidad',
        computed(
          ifEmpty(request.at('Modalidad'), [result(text('Suscripcion'))], [result(request.at('Modalidad'))]),
        ),
        { onWaiting: [] },
      ),
    ]),
  ],
  onEnd: [ifFilled(mode, watchPlan)],
});
