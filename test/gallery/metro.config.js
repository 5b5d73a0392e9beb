const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const appConfig = require('../../metro.config');

/** The gallery is bundled like the app, with another entry. */
module.exports = {
  ...getDefaultConfig(__dirname),
  watchFolders: [join(__dirname, '../..')],
  resolver: appConfig.resolver,
  cacheVersion: appConfig.cacheVersion,
};
