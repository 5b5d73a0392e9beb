import type { IncomingMessage, ServerResponse } from 'node:http';

export interface Request {
  method: string;
  url: URL;
  headers: IncomingMessage['headers'];
  body: Buffer;
  /** What the address pattern's groups matched, decoded. */
  params: string[];
}

export interface Reply {
  status?: number;
  headers?: Record<string, string | number>;
  /** Bytes go out as they are, anything else as JSON. */
  body?: unknown;
}

/** Ends a request with this status and a JSON body. */
export class HttpError extends Error {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {
    super(JSON.stringify(body));
  }
}

export const jsonOf = (request: Request): Record<string, unknown> => {
  try {
    return JSON.parse(request.body.toString() || '{}');
  } catch {
    throw new HttpError(400, { error: 'The body is no valid JSON' });
  }
};

/** A field of a request that should hold a text; anything else counts as empty. */
export const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

/** The entry of a table under a name from outside. "constructor" and its like name none. */
export const entryOf = <Entry>(table: Record<string, Entry>, name: string): Entry | undefined =>
  Object.hasOwn(table, name) ? table[name] : undefined;

export const bearerOf = (headers: Request['headers']): string =>
  /^(?:Bearer|Firebase) (.+)$/.exec(headers.authorization ?? '')?.[1] ?? '';

const isLocal = (address = ''): boolean =>
  /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(address);

/**
 * Only programs and pages of this machine may call: any other site open in the browser could read the data.
 * One that has pointed its own name at this machine sends no origin, but that name as the host.
 */
export const isFromThisMachine = ({ headers: { host, origin } }: IncomingMessage): boolean =>
  isLocal(`http://${host}`) && (!origin || isLocal(origin));

export function corsHeaders({ headers }: IncomingMessage): Record<string, string> {
  if (!isLocal(headers.origin)) return {};
  return {
    'Access-Control-Allow-Origin': headers.origin as string,
    'Access-Control-Allow-Methods': 'GET, POST, PUT, PATCH, DELETE',
    'Access-Control-Allow-Headers': headers['access-control-request-headers'] ?? '*',
    'Access-Control-Allow-Private-Network': 'true',
    'Access-Control-Expose-Headers': 'X-Goog-Upload-Status, X-Goog-Upload-URL, X-Goog-Upload-Size-Received',
    'Access-Control-Max-Age': '600',
    Vary: 'Origin',
  };
}

export async function bodyOf(request: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk);
  return Buffer.concat(chunks);
}

export function send(response: ServerResponse, { status = 200, headers, body }: Reply): void {
  response.writeHead(status, { 'Content-Type': 'application/json; charset=utf-8', ...headers });
  response.end(Buffer.isBuffer(body) || body === undefined ? body : `${JSON.stringify(body, null, 2)}\n`);
}
