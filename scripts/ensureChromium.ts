/*
 * Makes sure that the journeys find a browser: if there is none it installs Chromium, or exits
 * with 1 where it can't.
 */
import { execFileSync, spawnSync } from 'node:child_process';
import { findBrowser } from '../journeys/browser.ts';

if (!findBrowser()) {
  // Windows has no getuid, so the answer there is no.
  const mayInstall = process.getuid?.() === 0 && spawnSync('sh', ['-c', 'command -v apt-get']).status === 0;
  if (!mayInstall) {
    console.error(
      'The journeys need a browser: install Chromium (Debian: "apt install chromium-headless-shell") or set CHROMIUM.',
    );
    process.exit(1);
  }
  console.log('Installing Chromium for the journeys …');
  execFileSync('sh', ['-c', 'apt-get update -qq && apt-get install -y -qq chromium-headless-shell fonts-noto-cjk'], {
    stdio: ['ignore', 'ignore', 'inherit'],
  });
}
