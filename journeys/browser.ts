import { execFileSync } from 'node:child_process';
import { type Browser, chromium } from 'playwright-core';

export const chromiumOptions = () => ({
  executablePath:
    process.env.CHROMIUM ??
    execFileSync('sh', ['-c', 'command -v chromium || command -v google-chrome']).toString().trim(),
  // A machine without a microphone hears beeps.
  args: ['--disable-background-networking', '--use-fake-device-for-media-stream'],
});

/** The browser that all files of a run share, or one of its own for a file that runs by itself. */
export const openBrowser = (): Promise<Browser> =>
  process.env.JOURNEYS_BROWSER ? chromium.connect(process.env.JOURNEYS_BROWSER) : chromium.launch(chromiumOptions());
