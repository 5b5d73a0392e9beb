import { buildOrders } from '../src/app/definition/index';

/** `npm run definition`: the assembled definition as JSON, to be searched and compared. */
process.stdout.write(`${JSON.stringify(buildOrders, null, 2)}\n`);
