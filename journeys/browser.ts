import { spawnSync } from 'node:child_process';
import { type Browser, chromium } from 'playwright-core';

/** The shell comes first: the whole browser spends several seconds on hidden pages of its own beside every page. */
const BROWSERS = ['chromium-headless-shell', 'chromium', 'google-chrome'];

export const findBrowser = (): string =>
  process.env.CHROMIUM ??
  spawnSync('sh', ['-c', BROWSERS.map((name) => `command -v ${name}`).join(' || ')])
    .stdout.toString()
    .trim();

/** Every file of journeys has its own: pages of several files in one browser wait for each other. */
export const openBrowser = (args: string[] = []): Promise<Browser> =>
  chromium.launch({
    executablePath: findBrowser(),
    args: [
      '--disable-background-networking',
      // A machine without a microphone hears beeps, and the shell has nobody to ask whether it may.
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
      ...args,
    ],
  });
