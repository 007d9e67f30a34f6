const { createHash } = require('node:crypto');
const { readdirSync } = require('node:fs');
const { join, relative } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { writeNotices } = require('./scripts/notices.ts');
const { missingServers } = require('./scripts/serviceSettings.ts');
const { settingsIn } = require('./scripts/settings.ts');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm');

// A build with other settings mustn't take its code from the cache.
config.cacheVersion = settingsIn(process.env);

/** SQLite's own worker is named in a way that the bundler can't follow, and the app's does without it. */
const LIBRARY_WORKER = '/sqlite3-worker1-promiser.mjs';
/** Only browsers work on their database in a worker. */
const APP_WORKER = '/messageWorker';

config.resolver.resolveRequest = (context, name, platform) => {
  const isLeftOut = name.endsWith(LIBRARY_WORKER) || (platform !== 'web' && name.endsWith(APP_WORKER));
  return isLeftOut ? { type: 'empty' } : context.resolveRequest(context, name, platform);
};

const SOURCES = join(__dirname, 'src');
/** What the login form is made of, in the folder of sources. */
const BEFORE_LOGIN = /^(auth|core|platform|ui|shell\/(startup|navigation|\w+\.)|\w+\/routes\.)/;
const afterLogin = () => readdirSync(SOURCES, { recursive: true }).filter((file) => !BEFORE_LOGIN.test(file));

const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...about) => {
  // Android Studio and a store's build come by no script of ours: an app without its servers is found out here.
  // The bytecode alone, which nobody installs, shows that the app can be built.
  const isInstalled = about[1].platform === 'android' && !process.argv.includes('export');
  const missing = isInstalled ? missingServers(process.env) : [];
  if (missing.length > 0) throw new Error(`The app needs ${missing.join(' and ')}: see docs/settings.md.`);

  // Up to the login form a module runs when its first name is used, so that the form doesn't wait for what only later
  // screens need. Those run whole as their code comes, while the member types: later each part would hold up the events.
  const blockList = Object.fromEntries(afterLogin().map((file) => [join(SOURCES, file), true]));
  const given = await getTransformOptions(...about);
  return { ...given, transform: { ...given.transform, inlineRequires: { blockList } } };
};

config.serializer.experimentalSerializerHook = writeNotices;

const bitsOf = (text) => createHash('sha256').update(text).digest().readUInt16BE() >> 6;

/**
 * A module's number comes from its path. Numbered in order, one new module would change nearly every file of the web
 * client: members would fetch them all again, and pages that are open would look for files that are gone.
 */
config.serializer.createModuleIdFactory = () => {
  const numbers = new Map();
  const taken = new Set();
  return (path) => {
    const known = numbers.get(path);
    if (known !== undefined) return known;
    const place = relative(__dirname, path);
    // Packages and features stay together: their code packs better side by side.
    const [folder] = /^.*node_modules\/(@[^/]+\/)?[^/]+|^(\w+\/){0,2}/.exec(place) ?? [''];
    let number = bitsOf(folder) * 1024 + bitsOf(place);
    while (taken.has(number)) number += 1;
    taken.add(number);
    numbers.set(path, number);
    return number;
  };
};

module.exports = config;
