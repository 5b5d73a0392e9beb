/*
 * Turns a command-line action name into a method of `peerOf`, calls it with the remaining
 * arguments as strings and prints the outcome. Arguments left out stay undefined, so the method's
 * own defaults apply.
 */
import { peerOf } from './index';

/** `npm run peer`: the actions of the two other apps, from the command line. */

const usage = `npm run peer -- <action>
  approve [email]                 an administrator approves a registration request (the newest that waits)
  refuse [email]                  an administrator refuses it
  book [email] [time]             a client books an appointment (activo@example.com, at the next full hour)
  cancel [email] [appointment]    the client cancels the next appointment, or the one with this id
  chat [email] [message]          a client writes
  process-recharge [email]        an administrator accepts the oldest waiting recharge: a longer plan, or a higher balance
  reject-recharge [email]         an administrator rejects it
  expire-plan [email]             the plan ended an hour ago; the app finds that at its next start
  notice [title] [message]        the administrators write to every professional`;

async function main([name = '', ...inputs]: string[]) {
  // "process-recharge" becomes `processRecharge`, so a new method of `peerOf` can be called
  // without a change here.
  const key = name.replace(/-(\w)/g, (_, letter: string) => letter.toUpperCase());
  const actions = peerOf(`http://127.0.0.1:${process.env.BACKEND_PORT || 9000}`) as Record<
    string,
    (...texts: string[]) => Promise<unknown>
  >;
  // Checks own properties only, so that an inherited name such as "toString" prints the usage
  // instead of being called. A missing action ends here too.
  if (!Object.hasOwn(actions, key)) {
    console.log(usage);
    return;
  }
  const result = await actions[key](...inputs);
  console.log(`Done: ${name}${result ? ` (${result})` : ''}`);
}

main(process.argv.slice(2)).catch((error: Error) => {
  // This is the message with which Node's `fetch` rejects when no connection comes about.
  const isDown = error.message === 'fetch failed';
  console.error(isDown ? 'The backend does not answer. Start it with npm start.' : error.message);
  process.exit(1);
});
