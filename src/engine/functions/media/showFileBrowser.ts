/*
 * Checks the kind of file, asks the gallery or the document picker, and shapes the answer by how
 * many files came back.
 */
import type { FileKind, Files } from '../../../platform/contracts';
import type { FunctionType } from '../contract';

/**
 * Typed as unknown so that includes accepts a value of any type, while satisfies still checks each
 * entry against FileKind.
 */
const kinds: readonly unknown[] = ['allFiles', 'audio', 'images', 'pdf', 'plainText'] satisfies FileKind[];

const isFileKind = (value: unknown): value is FileKind => kinds.includes(value);

/** Lets the user pick. One file comes as an address, several as a list. Closing the picker is an error too. */
export const showFileBrowser =
  (
    files: Pick<Files, 'pickImages' | 'pickDocuments'>,
  ): FunctionType<'typeFile' | 'isMediaGalery' | 'multipleFiles', 'successProcess' | 'errorProcess'> =>
  async ({ entryVars, report }) => {
    const { typeFile: type, isMediaGalery, multipleFiles } = entryVars;
    const multiple = Boolean(multipleFiles);
    // The kind is required for the gallery too, although pickImages is not told about it.
    if (!isFileKind(type)) return report('errorProcess', 'Invalid typeFile');
    let addresses: string[];
    try {
      addresses = isMediaGalery
        ? await files.pickImages({ multiple })
        : await files.pickDocuments({ type, multiple });
    } catch (error) {
      return report('errorProcess', error);
    }
    // An empty list hands on undefined.
    const picked = addresses.length > 1 ? addresses : addresses[0];
    return report('successProcess', picked);
  };
