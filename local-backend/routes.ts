/*
 * Decides which handler answers a request. The table of methods and address patterns is turned
 * into regular expressions once, when the module loads, and `findRoute` walks it from top to
 * bottom. The server uses the result to call the handler, to fill its `params` and to look for a
 * fault that is to strike.
 */
import { handleAccounts, handlePasswordReset, handleToken, handleVerification } from './accounts/auth';
import { handleGraphql } from './accounts/graphql';
import { handleCallable } from './cloud/callables';
import {
  handleCustomerRemoval,
  handleCustomers,
  handleNewCardToken,
  handleNewCustomer,
  handleNewPayment,
} from './cloud/payments';
import { handleFile, handleUpload } from './cloud/storage';
import {
  handleAbout,
  handleFaults,
  handleMails,
  handleMessages,
  handleNewFault,
  handleNoFaults,
  handleReset,
  handleSearchIndex,
} from './control';
import { handleDatabase } from './database/rest';
import { handleDrawing } from './demo/drawings';
import type { Fault } from './faults';
import { handleAutocomplete, handleDetails, handleDistances, handleGeocode } from './maps/google';
import { handleTile } from './maps/tiles';
import type { Handler } from './services';

/** `*` stands for one part of the address, `**` for any; the last column names the faults that can strike. */
type Route = [methods: string, address: string, handle: Handler, fault?: Fault['kind']];

/** The first match answers. */
// biome-ignore format: reads as a table
const routes: Route[] = [
  ['GET', '/', handleAbout],
  ['GET', '/mails', handleMails],
  ['GET', '/messages', handleMessages],
  ['GET', '/search-index', handleSearchIndex],
  ['POST', '/reset', handleReset],
  ['GET', '/faults', handleFaults],
  ['POST', '/faults', handleNewFault],
  ['DELETE', '/faults', handleNoFaults],

  ['POST', '/identitytoolkit.googleapis.com/v1/accounts:*', handleAccounts, 'auth'],
  ['POST', '/securetoken.googleapis.com/v1/*', handleToken, 'auth'],
  ['GET POST', '/password-reset', handlePasswordReset],
  ['GET', '/verify-email', handleVerification],

  ['POST', '/v0/b/*/o', handleUpload, 'upload'],
  ['GET DELETE', '/v0/b/*/o/*', handleFile],

  ['POST', '/v1/places:autocomplete', handleAutocomplete],
  ['GET', '/v1/places/*', handleDetails],
  ['GET', '/maps/api/geocode/json', handleGeocode],
  ['GET', '/maps/api/distancematrix/json', handleDistances],
  ['GET', '/tiles/*/*/*.png', handleTile],
  ['GET', '/drawings/*.png', handleDrawing],

  ['POST', '/payments/v1/payments', handleNewPayment],
  ['POST', '/payments/v1/card_tokens', handleNewCardToken],
  ['POST', '/payments/v1/customers', handleNewCustomer],
  ['GET', '/payments/v1/customers/search', handleCustomers],
  ['DELETE', '/payments/v1/customers/*', handleCustomerRemoval],

  ['POST', '/graphql', handleGraphql],
  ['GET PUT PATCH DELETE', '/**.json', handleDatabase],
  ['POST', '/*/*/*', handleCallable, 'callable'],
];

const patternParts: Record<string, string> = { '**': '(.*)', '*': '([^/]+)', '.': '\\.' };

const patternOf = (address: string): RegExp =>
  new RegExp(`^${address.replace(/\*\*|[*.]/g, (part) => patternParts[part])}$`);

const compiled = routes.map(([methods, address, handle, fault]) => ({
  methods: methods.split(' '),
  pattern: patternOf(address),
  handle,
  fault,
}));

/** The handler for a request, with what the stars in its address matched. */
export function findRoute(method: string, address: string) {
  for (const { methods, pattern, handle, fault } of compiled) {
    const match = methods.includes(method) && pattern.exec(address);
    if (match) return { handle, fault, params: match.slice(1).map(decodeURIComponent) };
  }
  return undefined;
}
