import { execFileSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';
import { LOCAL_CLIENT } from './localClient.ts';
import { writeFonts } from './webFonts.ts';
import { writeMapFiles } from './webMap.ts';

const OUT = resolve(process.env.QUILLORA_CLIENT ?? 'build/web');

/** The newest change of anything that ends up in the client. */
function newestChange(folder: string): number {
  return Math.max(
    ...readdirSync(folder, { recursive: true, withFileTypes: true })
      .filter((entry) => entry.isFile() && !/\.test\.tsx?$/.test(entry.name))
      .map((entry) => statSync(join(entry.parentPath, entry.name)).mtimeMs),
  );
}

function isFresh(): boolean {
  const built = join(OUT, 'index.html');
  if (!existsSync(built)) return false;
  const sources = Math.max(newestChange('src'), newestChange('public'), statSync('package-lock.json').mtimeMs);
  return statSync(built).mtimeMs > Math.max(sources, statSync('app.config.ts').mtimeMs);
}

async function compress(): Promise<void> {
  const pack = promisify(brotliCompress);
  const texts = readdirSync(OUT, { recursive: true, withFileTypes: true }).filter((entry) =>
    /\.(m?js|css|html|wasm|ttf)$/.test(entry.name),
  );
  await Promise.all(
    texts.map(async (entry) => {
      const path = join(entry.parentPath, entry.name);
      const packed = await pack(readFileSync(path), { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } });
      writeFileSync(`${path}.br`, packed);
    }),
  );
}

if (process.argv.includes('--if-stale') && isFresh()) {
  console.log('The web client is up to date.');
} else {
  await writeFonts({ everyIcon: false });
  writeMapFiles();
  execFileSync('expo', ['export', '--platform', 'web', '--output-dir', OUT], {
    stdio: 'inherit',
    env: { ...process.env, ...LOCAL_CLIENT },
  });
  await compress();
}
