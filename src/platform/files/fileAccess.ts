import type { Files } from '../contracts';

/** Only Android asks before files are read. */
export const requestAccess: Files['requestAccess'] = async () => true;
