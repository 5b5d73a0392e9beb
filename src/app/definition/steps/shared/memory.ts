import { type Binding, constant, type Outcomes, type Slot, type Step, step, text } from '../../vocabulary';

/** What steps do with the slots of `memory.ts`. The binding `remembered` reads one. */

export const remember = ({ key, entry }: Slot, value?: Binding, outcomes?: Outcomes<'setAppValue'>) =>
  step('setAppValue', { key: text(key), entry, value }, outcomes);

export const forget = (slot: Slot) => remember(slot);

/** A lock, or "done already": until the slot is forgotten only one run gets the first steps, also of two in one frame. */
export const ifFirst = (slot: Slot, first: Step[], otherwise?: Step[]) =>
  remember(slot, constant(true), { onChanged: first, onUnchanged: otherwise });
