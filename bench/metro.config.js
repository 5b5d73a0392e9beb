const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

/** The figures are taken in a bundle like the app's own, with another entry. */
const config = getDefaultConfig(__dirname);
config.watchFolders = [join(__dirname, '..')];
config.resolver.nodeModulesPaths = [join(__dirname, '../node_modules')];
config.resolver.assetExts.push('wasm');

module.exports = config;
