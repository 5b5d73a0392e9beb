/*
 * Declares what a request handler works with: the request and the parts of one backend.
 */
import type { Accounts } from './accounts/accounts';
import type { Push } from './cloud/push';
import type { Files } from './cloud/storage';
import type { Database } from './database/database';
import type { Faults } from './faults';
import type { Reply, Request } from './http';
import type { Store } from './store';

/** The parts of one running backend. */
export interface Services {
  /** Its own address. */
  url: string;
  /**
   * Listeners run inside a write, so they have a handler's change before its reply is returned.
   */
  store: Store;
  accounts: Accounts;
  database: Database;
  files: Files;
  push: Push;
  faults: Faults;
}

export type Handler = (request: Request, services: Services) => Reply;
