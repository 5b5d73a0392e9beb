const { execFileSync } = require('node:child_process');
const { createHash } = require('node:crypto');
const { mkdirSync, renameSync, writeFileSync } = require('node:fs');
const { dirname, join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const hashOf = (text) => createHash('sha1').update(text).digest('hex');

// The program that reads codes in browsers.
config.resolver.assetExts.push('wasm');

// A container draws controls of every kind, containers among them: this circle is meant.
config.resolver.requireCycleIgnorePatterns.push(/src\/engine\/render\//);

// Settings are written into the bundle, so what was bundled with others must not be used again.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = hashOf(JSON.stringify(settings.sort()));

// A release for phones holds the definition assembled: to put it together took more than half of its loading.
// The bundler only finds a file that exists before it begins, and a server that goes on running would miss what
// changes later: so it is made here, and only exports take it.
const definition = join(__dirname, 'src/app/definition/index.ts');
const assembled = process.env.NODE_ENV === 'production' && assembleDefinition();
config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  const isForPhones = !context.dev && platform !== 'web' && context.customResolverOptions.exporting;
  return assembled && isForPhones && found.filePath === definition
    ? { ...found, filePath: assembled }
    : found;
};

/** The file is named by its content: neither a cache nor another build at the same time can mix two of them up. */
function assembleDefinition() {
  const program = ['--import', 'tsx', 'scripts/definition.ts'];
  const printed = execFileSync(process.execPath, program, {
    cwd: __dirname,
    maxBuffer: Number.POSITIVE_INFINITY,
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const content = JSON.stringify({ buildOrders: JSON.parse(printed) });
  const file = join(__dirname, `node_modules/.cache/definition-${hashOf(content)}.json`);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(`${file}.${process.pid}`, content);
  renameSync(`${file}.${process.pid}`, file);
  return file;
}

module.exports = config;
