/*
 * Builds the web client, for local use or with --for-service for the service, and swaps it in only
 * when it is complete. Fonts and map files come first, then the export into a folder beside the
 * old client, the joining of chunks, the compression and the exchange. With --if-stale it stops
 * early if neither sources nor settings have changed.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';
import { CLIENT_SOURCES, isFresh } from './isFresh.ts';
import { LOCAL_CLIENT, OFFLINE } from './localClient.ts';
import { missingPictures, missingServers, standInsIn } from './serviceSettings.ts';
import { settingsIn } from './settings.ts';
import { joinWebChunks } from './webChunks.ts';
import { writeFonts } from './webFonts.ts';
import { writeMapFiles } from './webMap.ts';

const isForService = process.argv.includes('--for-service');
const OUT = resolve(process.env.QUILLORA_CLIENT ?? (isForService ? 'build/service' : 'build/web'));
/** The client stands here until it is whole: somebody may be using the one before it. */
const NEXT = `${OUT}.next`;
/** As old as the sources of the client that stands there, and holds the settings that it was built with. */
const BUILT = `${OUT}.built`;

/**
 * What the caller has set wins over these defaults.
 */
const environment: NodeJS.ProcessEnv = { ...(isForService ? OFFLINE : LOCAL_CLIENT), ...process.env };
const settings = settingsIn(environment);

/** Everybody waits for these; packing all others as tightly would take the build a minute. */
const FIRST_FILES = /^(start|entry)-/;

async function compress(): Promise<void> {
  const pack = promisify(brotliCompress);
  const texts = readdirSync(NEXT, { recursive: true, withFileTypes: true }).filter((entry) =>
    /\.(m?js|css|html|wasm|ttf)$/.test(entry.name),
  );
  await Promise.all(
    texts.map(async (entry) => {
      const path = join(entry.parentPath, entry.name);
      // Quality 6 for the rest trades some size for speed.
      const quality = FIRST_FILES.test(entry.name) ? constants.BROTLI_MAX_QUALITY : 6;
      const packed = await pack(readFileSync(path), { params: { [constants.BROTLI_PARAM_QUALITY]: quality } });
      writeFileSync(`${path}.br`, packed);
    }),
  );
}

/**
 * Moves the old client aside instead of deleting it first, so OUT is missing only between two
 * renames. The first removal clears what an interrupted run left, which would block the rename.
 */
function takePlace(): void {
  const former = `${OUT}.former`;
  rmSync(former, { recursive: true, force: true });
  if (existsSync(OUT)) renameSync(OUT, former);
  renameSync(NEXT, OUT);
  rmSync(former, { recursive: true, force: true });
}

const isUpToDate = () =>
  isFresh(BUILT, [
    'public',
    'scripts/webChunks.ts',
    'scripts/webFonts.ts',
    'scripts/emojiFont.ts',
    ...CLIENT_SOURCES,
  ]) && readFileSync(BUILT, 'utf8') === settings;

/**
 * Checked before anything is written, so a refused build leaves the client that stands there as it
 * was.
 */
const missing = isForService ? missingServers(environment) : [];

if (missing.length > 0) {
  console.log(`A client for the service needs ${missing.join(' and ')}: see docs/settings.md.`);
  process.exitCode = 1;
} else if (process.argv.includes('--if-stale') && isUpToDate()) {
  console.log('The web client is up to date.');
} else {
  await writeFonts({ everyIcon: false });
  writeMapFiles();
  mkdirSync(dirname(OUT), { recursive: true });
  // Gone before the work starts, so a build that breaks off leaves no stamp behind.
  rmSync(BUILT, { force: true });
  rmSync(NEXT, { recursive: true, force: true });
  // Written before the export and merely renamed after it, which keeps its time: a source edited
  // meanwhile is newer than the stamp.
  writeFileSync(`${BUILT}.next`, settings);
  execFileSync('expo', ['export', '--platform', 'web', '--output-dir', NEXT], { stdio: 'inherit', env: environment });
  joinWebChunks(NEXT);
  await compress();
  takePlace();
  renameSync(`${BUILT}.next`, BUILT);
  const madeUp = isForService ? standInsIn(environment) : [];
  if (madeUp.length > 0) console.log(`\nMade up, until a setting says it:\n  ${madeUp.join('\n  ')}`);
  const unseen = isForService ? missingPictures(environment) : [];
  if (unseen.length > 0) console.log(`\nNo pictures, until a setting says where they lie:\n  ${unseen.join('\n  ')}`);
}
