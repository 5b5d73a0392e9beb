/*
 * Starts the app with its own definition and push processes.
 */
import { buildOrders } from './app/definition';
import { pushProcesses } from './app/definition/processes';
import { launch } from './launch';

launch(buildOrders, pushProcesses);
