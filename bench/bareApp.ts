import { execFileSync } from 'node:child_process';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { brotliCompressSync } from 'node:zlib';

export const BARE = 'build/bare';

/** A form and nothing else, on the same foundations: what the machine needs for that is the yardstick for the app. */
export function buildBareApp(): void {
  mkdirSync(BARE, { recursive: true });
  const paths = ['--entry-file', 'bench/bare/entry.tsx', '--bundle-output', `${BARE}/app.js`];
  execFileSync('expo', ['export:embed', '--platform', 'web', '--dev', 'false', ...paths], {
    stdio: 'pipe',
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  });
  writeFileSync(`${BARE}/app.js.br`, brotliCompressSync(readFileSync(`${BARE}/app.js`)));
  writeFileSync(`${BARE}/index.html`, '<!doctype html><div id="root"></div><script defer src="/app.js"></script>');
}

declare global {
  /** Milliseconds from the visit's begin until the form was there. */
  var formAfter: number | undefined;
}

/** Runs in the page: whoever asks it from outside hears of the form only at the next turn of asking. */
export function noteForm(): void {
  new MutationObserver((_changes, observer) => {
    if (!document.querySelector('input')) return;
    globalThis.formAfter = performance.now();
    observer.disconnect();
  }).observe(document, { childList: true, subtree: true });
}
