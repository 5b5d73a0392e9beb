import type { FileKind } from '../contracts';

/** What the document picker offers for each kind. */
export const contentTypes: Record<FileKind, string> = {
  allFiles: '*/*',
  audio: 'audio/*',
  images: 'image/*',
  pdf: 'application/pdf',
  plainText: 'text/plain',
};
