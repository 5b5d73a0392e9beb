import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { gallery } from './definition';

const tagsIn = (json: string) => new Set([...json.matchAll(/"tag":"(\w+)"/g)].map(([, tag]) => tag));

test('the gallery shows every tag that has a renderer', () => {
  // Read as text: the renderers themselves load only in a bundle.
  const table = readFileSync('src/engine/render/controls/renderers.ts', 'utf8');
  const drawable = new Set([...table.matchAll(/^ {2}(\w+): /gm)].map(([, tag]) => tag));
  expect(tagsIn(JSON.stringify(gallery))).toEqual(drawable);
});
