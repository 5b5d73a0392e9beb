const { createHash } = require('node:crypto');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The program that reads codes in browsers.
config.resolver.assetExts.push('wasm');

// A container draws controls of every kind, containers among them: this circle is meant.
config.resolver.requireCycleIgnorePatterns.push(/src\/engine\/render\//);

// Settings are written into the bundle, so what was bundled with others must not be used again.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = createHash('sha1').update(JSON.stringify(settings.sort())).digest('hex');

module.exports = config;
