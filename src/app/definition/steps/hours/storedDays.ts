import {
  type Binding,
  computed,
  constant,
  outputOf,
  type PathParts,
  pageValue,
  recordOf,
  result,
  type Step,
  type StepId,
  text,
  userData,
  userId,
  type Write,
} from '../../vocabulary';
import { allowAgain, giveUp, hideLoader, ifTrue } from '../shared/common';
import { readAtOnce, saveTogether } from '../shared/database';

/** The days on which clients can book, as they are stored. They are numbered from Monday, "0". */

export const weekPath: PathParts = ['Horarios', userId, 'Horarios'];

/** While the mark says that the plan has run out, every stored day has the status `inactive`. */
export const expiryMark = { path: ['Wallet_Suscripciones', userId, 'Status'], value: text('Vencido') };
export const inactive = text('Inactivo');

/** Only a plan closes days: in another mode, or one that isn't known, a mark is left from before. */
export const ifPlanDecides = (then: Step[], otherwise?: Step[], mode = userData('Modalidad')) =>
  ifTrue([mode, '===', text('Suscripcion')], then, otherwise);

interface Saving {
  /** Of the step that reads the mark, and of the one that writes. */
  ids: { mark: StepId; write: StepId };
  writes: (day: Binding) => Write[];
  then: Step[];
}

/** Ends what `once` began. `day` has the hours in the page values "inicio" and "fin". */
export function storeDays({ ids, writes, then }: Saving): Step {
  const mark = outputOf(ids.mark);
  const day = recordOf({
    Inicio: pageValue('inicio'),
    Fin: pageValue('fin'),
    Status: computed(
      ifTrue([mark.value, '===', expiryMark.value], [ifPlanDecides([result(inactive)])]),
      // Days of earlier versions can be closed without the mark.
      result(constant(null)),
    ),
  });
  const notSaved = giveUp('No se pudo guardar tu horario. Revisa tu conexión e inténtalo de nuevo.');
  const store = saveTogether(
    ids.write,
    { writes: writes(day) },
    { sucessProcess: [allowAgain, hideLoader(), ...then], errorProcess: notSaved },
  );
  return readAtOnce(mark.id, expiryMark.path, {
    successProcess: [store],
    onNoData: [store],
    errorProcess: notSaved,
  });
}
