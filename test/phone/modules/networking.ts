/*
 * Takes the script's requests, blobs, sockets and Expo's fetch down to `app.network`. A classic
 * request goes through `sendRequest` to `send`, which lets `load` get the bytes from a device file
 * or the network and then reports in events that carry the request's id. Bytes kept as blobs lie
 * in one map, which requests, the blob module and the file reader share. Sockets report in events
 * too, whereas `playFetch` fills a response object that the script reads once its promise
 * resolves.
 */
import { randomUUID } from 'node:crypto';
import type { WebSocket } from 'ws';
import type { App } from '../device/app';
import { SharedObject } from './expoCore';
import { constants, idle, type Play } from './play';

/** The bytes of a blob stay on the native side; the script holds only this. */
interface BlobData {
  blobId: string;
  offset: number;
  size: number;
  type?: string;
}

type BlobPart = { type: 'string'; data: string } | { type: 'blob'; data: BlobData };

interface Request {
  method: string;
  url: string;
  headers: HeadersInit;
  data: { string?: string; base64?: string; blob?: BlobData };
  responseType: 'text' | 'base64' | 'blob';
}

/** An iPhone gives a request up that has gone without an answer for so long. Android waits on. */
const iosPatienceMs = 60_000;

/** What lies below `fetch`, `XMLHttpRequest`, `Blob` and `WebSocket`. */
export const playNetworking: Play = (app) => {
  const blobs = new Map<string, Buffer>();
  // Gives a view of the stored bytes, not a copy: offset 2 and size 3 mean the bytes 2, 3 and 4.
  // The id must be in the map. Entries stay there for the whole run, as `release` does nothing.
  const bytesOf = ({ blobId, offset, size }: BlobData) => blobs.get(blobId)!.subarray(offset, offset + size);

  // Looks among the device's files first, so any URL with an entry there is answered without the
  // network.
  const load = async ({ method, url, headers, data }: Request) => {
    const file = app.device.files.get(url);
    if (file) return { status: 200, headers: { 'content-type': file.type }, bytes: file.bytes };
    // Keeps a missing local file from being asked of the network. The error reaches the script as
    // a failed request.
    if (/^(file|content):/.test(url)) throw new Error(`There is no file ${url}`);
    // A blob goes before base64, and the plain string is used when neither gives bytes.
    const bytes = data.blob ? bytesOf(data.blob) : data.base64 && Buffer.from(data.base64, 'base64');
    return app.network.request(url, { method, headers, body: bytes ? new Uint8Array(bytes) : data.string });
  };

  const send = (id: number, request: Request) => {
    // The last argument tells the script that this was a timeout. Other failures pass false there.
    const giveUp = () => app.emit('didCompleteNetworkResponse', [id, 'The request timed out.', true]);
    const limit = app.device.os === 'ios' ? app.clock.after(iosPatienceMs, giveUp) : 0;
    const answered = load(request).then(({ status, headers, bytes }) => {
      // Describes the whole body from offset 0. The description is made for every answer, but the
      // bytes are stored only if the script asked for a blob.
      const blob = { blobId: randomUUID(), offset: 0, size: bytes.length, type: headers['content-type'] };
      const { responseType } = request;
      if (responseType === 'blob') blobs.set(blob.blobId, bytes);
      const body =
        responseType === 'blob' ? blob : bytes.toString(responseType === 'base64' ? 'base64' : 'utf8');
      // The order matters: the script needs the status and headers before the body, and the
      // completion with a null error closes the request.
      app.emit('didReceiveNetworkResponse', [id, status, headers, request.url]);
      app.emit('didReceiveNetworkData', [id, body]);
      app.emit('didCompleteNetworkResponse', [id, null]);
    });
    // What is handed over has its failure already turned into an event. The timer is cancelled
    // either way, or an iPhone would report a timeout after 60 seconds for a request that had long
    // been answered.
    app.network.expect(
      answered
        .catch(({ message }: Error) => app.emit('didCompleteNetworkResponse', [id, message, false]))
        .finally(() => app.clock.cancel(limit)),
    );
  };

  let lastId = 0;
  // The two systems differ in who picks the id: on Android the script passes it in, on an iPhone
  // the native side counts it up and tells the script.
  const sendRequest = {
    android: (method: string, url: string, id: number, ...[headers, data, responseType]: AndroidRest) =>
      send(id, { method, url, headers, data, responseType }),
    ios: (request: Request, started: (id: number) => void) =>
      app.soon(() => {
        // Comes before `send`, so that the script knows the id when the first event for it
        // arrives.
        started(++lastId);
        send(lastId, request);
      }),
  };

  return {
    native: {
      Networking: { ...idle('abortRequest'), sendRequest: sendRequest[app.device.os] },
      WebSocketModule: playSockets(app),
      BlobModule: {
        ...constants({ BLOB_URI_SCHEME: 'blob', BLOB_URI_HOST: null }),
        ...idle('addNetworkingHandler', 'release'),
        // Joins the parts in their order into new memory: the string `ab` and a blob of 3 bytes
        // give a blob of 5 bytes under the id that the script chose.
        createFromParts: (parts: BlobPart[], id: string) => {
          const pieces = parts.map(({ type, data }) =>
            type === 'string' ? Buffer.from(data) : bytesOf(data),
          );
          blobs.set(id, Buffer.concat(pieces));
        },
      },
      FileReaderModule: {
        readAsText: async (blob: BlobData) => bytesOf(blob).toString(),
        readAsDataURL: async (blob: BlobData) =>
          `data:${blob.type};base64,${bytesOf(blob).toString('base64')}`,
      },
    },
    expo: { ExpoFetchModule: playFetch(app) },
  };
};

type AndroidRest = [Request['headers'], Request['data'], Request['responseType']];

function playSockets(app: App) {
  // Keyed by the id that the script passes to `connect`. Sending or closing with an unknown id
  // does nothing.
  const sockets = new Map<number, WebSocket>();
  return {
    connect: (
      url: string,
      _protocols: unknown,
      options: { headers?: Record<string, string> },
      id: number,
    ) => {
      const socket = app.network
        .connect(url, options.headers)
        .on('open', () => app.emit('websocketOpen', { id, protocol: '' }))
        .on('message', (data) => app.emit('websocketMessage', { id, type: 'text', data: String(data) }))
        .on('close', (code) => app.emit('websocketClosed', { id, code, reason: '' }))
        .on('error', ({ message }) => app.emit('websocketFailed', { id, message }));
      sockets.set(id, socket);
    },
    send: (text: string, id: number) => sockets.get(id)?.send(text),
    close: (_code: number, _reason: string, id: number) => sockets.get(id)?.close(),
  };
}

function playFetch(app: App) {
  class NativeResponse extends SharedObject {
    /**
     * Empty until the request is answered, so the getters can be read at any time without failing.
     */
    answer = { url: '', status: 0, headers: {}, bytes: Buffer.alloc(0) };
    get url() {
      return this.answer.url;
    }
    get status() {
      return this.answer.status;
    }
    get _rawHeaders() {
      // Turns the headers into pairs: `{ a: '1' }` becomes `[['a', '1']]`.
      return app.runtime.adopt(Object.entries(this.answer.headers));
    }
    text() {
      return app.promise(Promise.resolve(this.answer.bytes.toString()));
    }
    arrayBuffer() {
      // Uses the `Uint8Array` of the app's runtime, so the buffer is of the script's own kind.
      // Copying also gives a buffer of exactly the body's length, while a Node `Buffer` may be a
      // window on a larger one.
      return app.promise(Promise.resolve(app.runtime.global.Uint8Array.from(this.answer.bytes).buffer));
    }
  }

  class NativeRequest extends SharedObject {
    /**
     * One for each request, so that `cancel` ends this request and no other.
     */
    private readonly cancelling = new AbortController();
    constructor(private readonly response: NativeResponse) {
      super();
    }
    start(url: string, { method, headers }: RequestInit, body: Uint8Array | null) {
      const init = { method, headers, body: body && new Uint8Array(body), signal: this.cancelling.signal };
      return app.promise(
        app.network.request(url, init).then((answer) => {
          // Fills the response that was passed to the constructor, which is why the promise itself
          // resolves with nothing.
          this.response.answer = { url, ...answer };
        }),
      );
    }
    cancel() {
      this.cancelling.abort(new Error('Fetch request has been canceled'));
    }
  }

  return { NativeRequest, NativeResponse };
}
