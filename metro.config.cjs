const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm');

/** Settings are written into the code, so that a build with others mustn't take it from the cache. */
const SETTING = /^(EXPO_PUBLIC_|QUILLORA_KAKAO|UI_RENEWAL_V1|INFO_HUB_ENABLED)/;
const settings = Object.entries(process.env).filter(([name]) => SETTING.test(name));
config.cacheVersion = JSON.stringify(settings.sort());

/** SQLite's own worker is named in a way that the bundler can't follow, and the app's does without it. */
const LIBRARY_WORKER = '/sqlite3-worker1-promiser.mjs';
/** Only browsers work on their database in a worker. */
const APP_WORKER = '/messageWorker';

config.resolver.resolveRequest = (context, name, platform) => {
  const isLeftOut = name.endsWith(LIBRARY_WORKER) || (platform !== 'web' && name.endsWith(APP_WORKER));
  return isLeftOut ? { type: 'empty' } : context.resolveRequest(context, name, platform);
};

/** A module runs when its first name is used: the first screen doesn't wait for what only later ones need. */
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...about) => {
  const given = await getTransformOptions(...about);
  return { ...given, transform: { ...given.transform, inlineRequires: true } };
};

module.exports = config;
