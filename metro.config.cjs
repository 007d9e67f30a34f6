const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm');

/** SQLite's own worker is named in a way that the bundler can't follow, and the app's does without it. */
const LIBRARY_WORKER = '/sqlite3-worker1-promiser.mjs';
/** Only browsers work on their database in a worker. */
const APP_WORKER = '/messageWorker';

config.resolver.resolveRequest = (context, name, platform) => {
  const isLeftOut = name.endsWith(LIBRARY_WORKER) || (platform !== 'web' && name.endsWith(APP_WORKER));
  return isLeftOut ? { type: 'empty' } : context.resolveRequest(context, name, platform);
};

module.exports = config;
