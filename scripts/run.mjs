import { installMissing, run } from './tools.mjs';

/** Runs one of the project's TypeScript programs with the settings of `.env`: `node scripts/run.mjs <file> …` */

installMissing();
run(process.execPath, ['--import', 'tsx', ...process.argv.slice(2)]);
