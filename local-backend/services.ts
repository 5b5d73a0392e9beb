import type { Accounts } from './accounts';
import type { Database } from './database';
import type { Faults } from './faults';
import type { Reply, Request } from './http';
import type { Push } from './push';
import type { Files } from './storage';
import type { Store } from './store';

/** The parts of one running backend. */
export interface Services {
  /** Its own address. */
  url: string;
  store: Store;
  accounts: Accounts;
  database: Database;
  files: Files;
  push: Push;
  faults: Faults;
}

export type Handler = (request: Request, services: Services) => Reply;
