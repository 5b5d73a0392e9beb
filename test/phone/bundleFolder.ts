import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TestProject } from 'vitest/node';

declare module 'vitest' {
  interface ProvidedContext {
    os: 'android' | 'ios';
    bundleFolder: string;
  }
}

/** Gives each run an empty folder for its bundles, so that none is older than the code. */
export default async function provideBundleFolder(project: TestProject) {
  const folder = await mkdtemp(join(tmpdir(), 'phone-bundles-'));
  project.provide('bundleFolder', folder);
  return () => rm(folder, { recursive: true });
}
