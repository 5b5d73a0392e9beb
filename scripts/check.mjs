import { spawn } from 'node:child_process';
import { environment, forgetSettings, installMissing, root } from './tools.mjs';

/** `npm run check`: all that needs no browser, at the same time. */

installMissing();
forgetSettings();

const checks = {
  'types, phone': ['npx', 'tsc', '--noEmit', '-p', 'tsconfig.json'],
  'types, browser': ['npx', 'tsc', '--noEmit', '-p', 'tsconfig.web.json'],
  lint: ['npx', 'biome', 'check'],
  'rules to upload': ['npm', 'run', '-s', 'rules', '--', '--check'],
  tests: ['npx', 'vitest', 'run'],
};

const results = await Promise.all(
  Object.entries(checks).map(
    ([name, [program, ...args]]) =>
      new Promise((resolve) => {
        const env = name === 'tests' ? environment : process.env;
        const child = spawn(program, args, { cwd: root, env: { ...env, FORCE_COLOR: '1' } });
        let output = '';
        for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => (output += text));
        // Not "exit": the last lines may come after it.
        child.on('close', (code) => {
          console.log(`${code === 0 ? '✓' : '✗'} ${name}`);
          if (code !== 0 || name === 'tests') console.log(output);
          resolve(code === 0);
        });
      }),
  ),
);
// Not `process.exit`: it would drop what a pipe has yet to take.
process.exitCode = results.every(Boolean) ? 0 : 1;
