const { existsSync, readFileSync } = require('node:fs');
const { join } = require('node:path');
const { parseEnv } = require('node:util');

const file = join(__dirname, '../.env');

/**
 * The settings of `.env`, overruled by those of the shell. Expo's own commands
 * read that file too, but the local backend and the native builds don't.
 */
exports.readSettings = () => ({
  ...(existsSync(file) && parseEnv(readFileSync(file, 'utf8'))),
  ...process.env,
});
