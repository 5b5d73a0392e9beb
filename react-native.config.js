/**
 * Turns off native autolinking, platform by platform, for libraries that the settings leave out.
 */
const { leftOutOf } = require('./scripts/linkedLibraries.cjs');
const { readSettings } = require('./scripts/settings.cjs');

const dependencies = {};
for (const platform of ['android', 'ios']) {
  for (const name of leftOutOf(platform, readSettings())) {
    // The inner spread keeps the earlier platform: left out of both gives `{ android: null, ios:
    // null }`.
    dependencies[name] = { platforms: { ...dependencies[name]?.platforms, [platform]: null } };
  }
}

module.exports = { dependencies };
