import { account } from './account';
import { appointments } from './appointments';
import { chat } from './chat';
import { hours } from './hours';
import { registration } from './registration';
import { shared } from './shared';
import { wallet } from './wallet';

/** What each app process takes and answers with. Its steps stand with its section in `steps/`. */
export const processes = {
  ...account,
  ...registration,
  ...appointments,
  ...hours,
  ...chat,
  ...wallet,
  ...shared,
};

/** The only ones that a push message may start: each opens the page that the message is about. */
export const pushProcesses: readonly string[] = [
  processes.newAppointment.id,
  processes.newMessage.id,
  processes.adminNotice.id,
  processes.rechargeApproved.id,
  processes.requestApproved.id,
];
