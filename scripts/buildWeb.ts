import { execFileSync } from 'node:child_process';
import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';
import { CLIENT_SOURCES, isFresh } from './isFresh.ts';
import { LOCAL_CLIENT } from './localClient.ts';
import { joinWebChunks } from './webChunks.ts';
import { writeFonts } from './webFonts.ts';
import { writeMapFiles } from './webMap.ts';

const OUT = resolve(process.env.QUILLORA_CLIENT ?? 'build/web');
/** As old as the sources of the client that stands there; it comes only once that is whole. */
const BUILT = `${OUT}.built`;

/** Everybody waits for these; packing all others as tightly would take the build a minute. */
const FIRST_FILES = /^(start|entry)-/;

async function compress(): Promise<void> {
  const pack = promisify(brotliCompress);
  const texts = readdirSync(OUT, { recursive: true, withFileTypes: true }).filter((entry) =>
    /\.(m?js|css|html|wasm|ttf)$/.test(entry.name),
  );
  await Promise.all(
    texts.map(async (entry) => {
      const path = join(entry.parentPath, entry.name);
      const quality = FIRST_FILES.test(entry.name) ? constants.BROTLI_MAX_QUALITY : 6;
      const packed = await pack(readFileSync(path), { params: { [constants.BROTLI_PARAM_QUALITY]: quality } });
      writeFileSync(`${path}.br`, packed);
    }),
  );
}

if (process.argv.includes('--if-stale') && isFresh(BUILT, ['public', 'scripts/webChunks.ts', ...CLIENT_SOURCES])) {
  console.log('The web client is up to date.');
} else {
  await writeFonts({ everyIcon: false });
  writeMapFiles();
  mkdirSync(dirname(OUT), { recursive: true });
  rmSync(BUILT, { force: true });
  writeFileSync(`${BUILT}.next`, '');
  execFileSync('expo', ['export', '--platform', 'web', '--output-dir', OUT], {
    stdio: 'inherit',
    env: { ...process.env, ...LOCAL_CLIENT },
  });
  joinWebChunks(OUT);
  await compress();
  renameSync(`${BUILT}.next`, BUILT);
}
