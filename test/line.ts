import net, { type AddressInfo } from 'node:net';
import type { FirebaseServices } from '../src/platform/contracts';

/** The way from the phone to the backend. The test itself and the other apps reach the backend beside it. */
export async function openLine(backendPort: number) {
  const sockets = new Set<net.Socket>();
  let isCut = false;
  const server = net.createServer((phone) => {
    if (isCut) return void phone.destroy();
    const backend = net.connect(backendPort, '127.0.0.1');
    for (const [from, to] of [
      [phone, backend],
      [backend, phone],
    ]) {
      sockets.add(from);
      from.setNoDelay().pipe(to);
      from.on('error', () => to.destroy()).on('close', () => sockets.delete(from));
    }
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));

  const cut = () => {
    isCut = true;
    for (const socket of sockets) socket.destroy();
  };
  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    cut,
    restore: () => {
      isCut = false;
    },
    close: () => {
      cut();
      server.close();
    },
  };
}

/** Counts what the app hands over that changes something: updates of the database and calls of the cloud. */
export function watchWrites<Services extends FirebaseServices>(firebase: Services) {
  const counts = { sent: 0, answered: 0 };
  let last: { count: number; onAnswer: () => void } | undefined;

  const watched =
    <Input, Answer>(send: (input: Input) => Promise<Answer>) =>
    (input: Input) => {
      counts.sent += 1;
      return send(input).finally(() => {
        counts.answered += 1;
        if (!last || counts.answered < last.count) return;
        last.onAnswer();
        return new Promise(() => {});
      });
    };

  const services: Services = {
    ...firebase,
    database: () => ({
      ...firebase.database(),
      ref: (path) => {
        const reference = firebase.database().ref(path);
        return { ...reference, update: watched(reference.update) };
      },
    }),
    functions: () => ({ httpsCallable: (name) => watched(firebase.functions().httpsCallable(name)) }),
  };
  return {
    services,
    writes: {
      counts,
      /** Resolves when so many further writes are answered. The app never hears of the last answer. */
      stopAfter: (count: number) =>
        new Promise<void>((onAnswer) => {
          last = { count: counts.answered + count, onAnswer };
        }),
    },
  };
}
