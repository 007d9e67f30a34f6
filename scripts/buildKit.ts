/*
 * Exports the kit's entry as a web bundle with its assets into build/kit, unless the bundle there
 * is still fresh.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync } from 'node:fs';
import { CLIENT_SOURCES, isFresh } from './isFresh.ts';
import { LOCAL_CLIENT } from './localClient.ts';

const OUT = 'build/kit';
const BUNDLE = `${OUT}/app.js`;

/** The bundle of single controls that the journeys look at. */
if (!isFresh(BUNDLE, ['journeys/kit', ...CLIENT_SOURCES])) {
  mkdirSync(OUT, { recursive: true });
  const paths = ['--entry-file', 'journeys/kit/entry.tsx', '--bundle-output', BUNDLE, '--assets-dest', OUT];
  // Only what expo writes as errors gets through; a failed export throws and ends the script.
  execFileSync('expo', ['export:embed', '--platform', 'web', '--dev', 'false', ...paths], {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, ...LOCAL_CLIENT },
  });
}
