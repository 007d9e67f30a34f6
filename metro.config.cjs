const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm');

// SQLite brings a worker of its own, named in a way that the bundler can't follow. The app's worker does without it.
config.resolver.resolveRequest = (context, name, platform) =>
  name.endsWith('/sqlite3-worker1-promiser.mjs') ? { type: 'empty' } : context.resolveRequest(context, name, platform);

module.exports = config;
