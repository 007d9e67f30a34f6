import { spawnSync } from 'node:child_process';
import { type Browser, chromium } from 'playwright-core';

/** The shell comes first: the whole browser spends several seconds on hidden pages of its own beside every page. */
const BROWSERS = ['chromium-headless-shell', 'chromium', 'google-chrome'];

export const findBrowser = (): string =>
  process.env.CHROMIUM ??
  spawnSync('sh', ['-c', BROWSERS.map((name) => `command -v ${name}`).join(' || ')])
    .stdout.toString()
    .trim();

export const chromiumOptions = () => ({
  executablePath: findBrowser(),
  args: [
    '--disable-background-networking',
    // A machine without a microphone hears beeps, and the shell has nobody to ask whether it may.
    '--use-fake-device-for-media-stream',
    '--use-fake-ui-for-media-stream',
  ],
});

/** The browser that all files of a run share, or one of its own for a file that runs by itself. */
export const openBrowser = (): Promise<Browser> =>
  process.env.JOURNEYS_BROWSER ? chromium.connect(process.env.JOURNEYS_BROWSER) : chromium.launch(chromiumOptions());
