import { execFileSync, spawnSync } from 'node:child_process';

const has = (command: string) => spawnSync('sh', ['-c', `command -v ${command}`]).status === 0;

if (!process.env.CHROMIUM && !has('chromium') && !has('google-chrome')) {
  const mayInstall = process.getuid?.() === 0 && has('apt-get');
  if (!mayInstall) {
    console.error('The journeys need a browser: install Chromium (Debian: "apt install chromium") or set CHROMIUM.');
    process.exit(1);
  }
  console.log('Installing Chromium for the journeys …');
  execFileSync('sh', ['-c', 'apt-get update -qq && apt-get install -y -qq chromium fonts-noto-cjk'], {
    stdio: ['ignore', 'ignore', 'inherit'],
  });
}
