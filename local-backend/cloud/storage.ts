/*
 * Takes uploads over HTTP, keeps the files and serves them again. An upload either arrives whole
 * and goes straight to `save`, or opens an entry in `uploads` whose random id ties the later
 * requests together until one of them finalizes it. What is known of a file lies in the store
 * under `files`, bucket and name, while its bytes lie on disk or, without a folder, in memory.
 * Reading and deleting start from the listing, so a file that is not listed does not exist for a
 * client, whatever lies in the folder.
 */
import { createHash, randomUUID } from 'node:crypto';
import fs from 'node:fs';
import path from 'node:path';
import { bearerOf, HttpError, type Reply, type Request } from '../http';
import type { Handler, Services } from '../services';
import type { Store } from '../store';
import { isBranch, plain } from '../tree';

/**
 * Stored as it stands and also sent to clients as it stands. The size is a decimal text, so 1500
 * bytes are "1500".
 */
interface Metadata {
  bucket: string;
  name: string;
  contentType: string;
  size: string;
  timeCreated: string;
  updated: string;
  downloadTokens: string;
  uploader: string;
}

interface Upload {
  bucket: string;
  name: string;
  contentType: string;
  uploader: string;
  /**
   * The pieces in order of arrival. They are joined only when the file is saved; no pieces make an
   * empty file.
   */
  received: Buffer[];
}

const denied = () => new HttpError(403, { error: { code: 403, message: 'Permission denied.' } });

/** Uploaded files: the list lies in the store, the contents in a folder of their own. */
export class Files {
  private readonly inMemory = new Map<string, Buffer>();
  /**
   * Uploads that are neither finalized nor cancelled. They live in memory only, so their ids mean
   * nothing after a restart.
   */
  readonly uploads = new Map<string, Upload>();

  constructor(
    private readonly store: Store,
    private readonly folder?: string,
  ) {
    if (folder) fs.mkdirSync(folder, { recursive: true });
  }

  /** A file is written once. Its contents are on disk before it is listed. */
  save({ bucket, name, contentType, uploader, received }: Upload): Metadata {
    // A deleted file reads as null here, which frees its name for another upload.
    if (this.store.get('files', bucket, name) !== null) throw denied();
    const contents = Buffer.concat(received);
    // Without `flush` the bytes could still wait in the operating system's cache when the file
    // gets listed.
    if (this.folder) fs.writeFileSync(this.file(bucket, name), contents, { flush: true });
    else this.inMemory.set(`${bucket}/${name}`, contents);
    const now = new Date().toISOString();
    const metadata: Metadata = {
      bucket,
      name,
      contentType,
      size: String(contents.length),
      timeCreated: now,
      updated: now,
      downloadTokens: randomUUID(),
      uploader,
    };
    this.store.set(['files', bucket, name], plain(metadata));
    return metadata;
  }

  find(bucket: string, name: string): Metadata {
    const metadata = this.store.get('files', bucket, name);
    if (!isBranch(metadata)) throw new HttpError(404, { error: { code: 404, message: 'Not Found.' } });
    return metadata as unknown as Metadata;
  }

  contents(bucket: string, name: string): Buffer {
    if (this.folder) return fs.readFileSync(this.file(bucket, name));
    return this.inMemory.get(`${bucket}/${name}`) ?? Buffer.alloc(0);
  }

  delete(bucket: string, name: string): void {
    // Called for its 404: a name that is not listed ends here, before anything changes.
    this.find(bucket, name);
    // The listing goes first. A stop between the two steps then leaves bytes that nobody finds,
    // not a listed file without contents.
    this.store.set(['files', bucket, name], null);
    if (this.folder) fs.rmSync(this.file(bucket, name), { force: true });
  }

  /** Names come from outside, so none of them becomes part of a path. */
  private file(bucket: string, name: string): string {
    // The hash is always 64 hexadecimal digits, whatever the length or characters of the name. The
    // bucket is part of it, so equal names in two buckets get two files.
    return path.join(this.folder as string, createHash('sha256').update(`${bucket}/${name}`).digest('hex'));
  }
}

/** The id of whoever is signed in, or "owner". */
function callerOf({ headers }: Request, { accounts }: Services): string {
  const auth = accounts.authOf(bearerOf(headers));
  if (!auth) throw denied();
  return auth === 'owner' ? auth : auth.uid;
}

/** `POST /v0/b/<bucket>/o?name=…`: a small file comes whole, a larger one in steps. */
export const handleUpload: Handler = (request, services) => {
  // This comes before the branches, so each form of upload, later steps included, answers 403
  // without a sign-in.
  const uploader = callerOf(request, services);
  const { files } = services;
  const { url, headers, body } = request;
  const [bucket] = request.params;
  const name = url.searchParams.get('name') ?? '';
  const id = url.searchParams.get('upload_id');
  if (headers['x-goog-upload-protocol'] === 'multipart') {
    return {
      body: files.save({ bucket, name, uploader, ...multipart(headers['content-type'] ?? '', body) }),
    };
  }
  // A request with an id belongs to an upload already begun; past this line it would open a second
  // one.
  if (id) return continueUpload(files, id, String(headers['x-goog-upload-command']), body);

  const contentType = String(headers['x-goog-upload-header-content-type'] ?? 'application/octet-stream');
  const newId = randomUUID();
  files.uploads.set(newId, { bucket, name, contentType, uploader, received: [] });
  // The name is encoded because a "&" or "#" in it would otherwise cut the query short.
  const next = `http://${headers.host}${url.pathname}?name=${encodeURIComponent(name)}&upload_id=${newId}`;
  return { headers: { 'X-Goog-Upload-Status': 'active', 'X-Goog-Upload-URL': next }, body: {} };
};

function continueUpload(files: Files, id: string, command: string, body: Buffer): Reply {
  const upload = files.uploads.get(id);
  if (!upload) throw new HttpError(404, { error: { code: 404, message: 'Unknown upload.' } });
  // One command may say both, as in "upload, finalize". Hence the search within the text, and
  // hence this order: the last piece has to be added before the file is saved.
  if (command.includes('upload')) upload.received.push(body);
  if (command.includes('finalize')) {
    // Removed before saving, so an upload that `save` refuses does not stay in memory either.
    files.uploads.delete(id);
    return { headers: { 'X-Goog-Upload-Status': 'final' }, body: files.save(upload) };
  }
  if (command === 'cancel') files.uploads.delete(id);
  // Pieces of 100 and 50 bytes give 150. A command that is none of those above changes nothing and
  // just learns this size.
  const size = upload.received.reduce((sum, { length }) => sum + length, 0);
  const status = command === 'cancel' ? 'cancelled' : 'active';
  return { headers: { 'X-Goog-Upload-Status': status, 'X-Goog-Upload-Size-Received': size }, body: {} };
}

/** Two parts: what the file is, then the file. */
function multipart(type: string, body: Buffer): Pick<Upload, 'contentType' | 'received'> {
  const boundary = `--${/boundary=(.+)$/.exec(type)?.[1]}`;
  // The search starts behind the first boundary and so finds the one that opens the second part.
  // With the boundary "--b" and the body "--b␍␊␍␊{}␍␊--b␍␊Content-Type: text/plain␍␊␍␊hi␍␊--b--",
  // `second` is 11, `start` 40 and `end` 46, and bytes 44 to 45 are the file, "hi".
  const second = body.indexOf(boundary, boundary.length);
  const start = body.indexOf('\r\n\r\n', second);
  const end = body.lastIndexOf(`\r\n${boundary}--`);
  // A missing closing boundary makes `end` -1, which the last comparison catches.
  if (second < 0 || start < 0 || end < start) throw new HttpError(400, { error: 'Malformed upload' });
  const contentType = /content-type: *(.+)/i.exec(body.toString('utf8', second, start))?.[1].trim();
  return {
    contentType: contentType ?? 'application/octet-stream',
    received: [body.subarray(start + 4, end)],
  };
}

/** A file that a browser took for a page would run with this backend's origin, which may act as the owner. */
const harmless = (type: string): string =>
  /^((image|audio|video)\/[\w.-]+|application\/pdf|text\/plain)$/.test(type)
    ? type
    : 'application/octet-stream';

/** `GET` and `DELETE /v0/b/<bucket>/o/<name>`. The address with the token works for everybody who has it. */
export const handleFile: Handler = (request, services) => {
  const { files } = services;
  const { method, url } = request;
  const [bucket, name] = request.params;
  const metadata = files.find(bucket, name);
  // The token opens reading only. A DELETE that carries it still has to come from the owner or the
  // uploader.
  const isReadWithToken = method === 'GET' && url.searchParams.get('token') === metadata.downloadTokens;
  const caller = isReadWithToken ? undefined : callerOf(request, services);
  if (method === 'DELETE') {
    if (caller !== 'owner' && caller !== metadata.uploader) throw denied();
    files.delete(bucket, name);
    return { status: 204 };
  }
  if (url.searchParams.get('alt') !== 'media') return { body: metadata };
  // "text/html" and "image/svg+xml" both go out as "application/octet-stream", the latter because
  // "+" is not among the accepted characters. `nosniff` keeps the browser from guessing a page
  // from the contents after all.
  return {
    headers: { 'Content-Type': harmless(metadata.contentType), 'X-Content-Type-Options': 'nosniff' },
    body: files.contents(bucket, name),
  };
};
