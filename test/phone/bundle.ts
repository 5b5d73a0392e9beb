import { execFile } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join, parse } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { promisify } from 'node:util';
import { Script } from 'node:vm';
import { inject } from 'vitest';

export const projectRoot = join(import.meta.dirname, '../..');

export interface BundleOptions {
  /** From the project's root; by default the app's own entry file. */
  entry?: string;
  /** `EXPO_PUBLIC_*` values. Those of the shell and of `.env` don't reach the bundle. */
  settings?: Record<string, string>;
}

export interface Bundle {
  source: string;
  script: Script;
  /** The file of an image or font that was packed with the script, by the address that the app has for it. */
  findAsset(uri: string): string | undefined;
}

const loaded = new Map<string, Promise<Bundle>>();

/** The release bundle for this run's phone. Of all the test files that ask for it, the first one makes it. */
export function getBundle({ entry = 'src/index.ts', settings = {} }: BundleOptions = {}): Promise<Bundle> {
  const key = createHash('sha1')
    .update(JSON.stringify([entry, settings]))
    .digest('hex');
  const bundle = loaded.get(key) ?? load(join(inject('bundleFolder'), key), { entry, settings });
  loaded.set(key, bundle);
  return bundle;
}

async function load(folder: string, options: Required<BundleOptions>): Promise<Bundle> {
  const outcome = join(folder, 'outcome');
  const isFirst = mkdirSync(folder, { recursive: true }) !== undefined;
  if (isFirst) writeFileSync(outcome, await build(folder, options).then(() => 'built', String));
  const readOutcome = () => (existsSync(outcome) ? readFileSync(outcome, 'utf8') : '');
  while (!readOutcome()) await setTimeout(100);
  if (readOutcome() !== 'built') throw new Error(`The bundle could not be made. ${readOutcome()}`);

  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' });
  const source = readFileSync(join(folder, 'main.js'), 'utf8');
  return {
    source,
    script: new Script(source, { filename: `${inject('os')}.bundle` }),
    findAsset: (uri) => {
      // iOS names a path beside the script, Android a resource without its folder and ending.
      const file = files.find((file) => uri.endsWith(`/${file}`) || parse(file).name === uri);
      return file && join(folder, file);
    },
  };
}

function build(folder: string, { entry, settings }: Required<BundleOptions>) {
  const inherited = Object.entries(process.env).filter(([name]) => !name.startsWith('EXPO_PUBLIC_'));
  const flags = {
    platform: inject('os'),
    dev: 'false',
    // Readable names in the stack of an error.
    minify: 'false',
    'entry-file': entry,
    'bundle-output': join(folder, 'main.js'),
    'assets-dest': folder,
  };
  return promisify(execFile)(
    'npx',
    ['expo', 'export:embed', ...Object.entries(flags).flatMap(([name, value]) => [`--${name}`, value])],
    {
      cwd: projectRoot,
      env: {
        ...Object.fromEntries(inherited),
        ...settings,
        NODE_ENV: 'production',
        EXPO_NO_DOTENV: '1',
        EXPO_NO_TELEMETRY: '1',
        EXPO_OFFLINE: '1',
      },
    },
  );
}
