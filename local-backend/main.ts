/*
 * Starts the local backend on the port from `BACKEND_PORT`, or 9000, and keeps it running until
 * SIGINT or SIGTERM arrives.
 */
import { startBackend } from './server';

const port = Number(process.env.BACKEND_PORT || 9000);

async function main() {
  const backend = await startBackend({
    port,
    // A folder for each port: two backends must never write into one journal.
    dataFolder: process.env.DATA_FOLDER || `.data/${port}`,
    log: console.error,
  });
  console.log(`The local backend listens on ${backend.url}`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    // The exit waits for `stop` to resolve, so the backend can finish its own shutdown first.
    process.once(signal, () => backend.stop().then(() => process.exit(0)));
  }
}

main().catch((error: NodeJS.ErrnoException) => {
  const isTaken = error.code === 'EADDRINUSE';
  console.error(
    isTaken ? `Port ${port} is taken. Stop the other program, or choose a port: BACKEND_PORT=9001` : error,
  );
  process.exit(1);
});
