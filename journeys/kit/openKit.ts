import { execFileSync } from 'node:child_process';
import { mkdirSync, readFileSync } from 'node:fs';
import type { BrowserContextOptions, Page } from 'playwright-core';
import type { openWorld } from '../world.ts';

const OUT = 'build/kit';

/** The controls stand in a bundle of their own, which takes the app's place in the page. */
function bundle(): string {
  mkdirSync(OUT, { recursive: true });
  const paths = ['--entry-file', 'journeys/kit/entry.tsx', '--bundle-output', `${OUT}/app.js`, '--assets-dest', OUT];
  execFileSync('expo', ['export:embed', '--platform', 'web', '--dev', 'false', ...paths], {
    stdio: 'pipe',
    env: {
      ...process.env,
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      EXPO_PUBLIC_ENV_API_BASE_URL: 'same-origin',
      EXPO_PUBLIC_ENV_E2E_ISOLATION: 'true',
    },
  });
  return readFileSync(`${OUT}/app.js`, 'utf8');
}

export function openKit(world: ReturnType<typeof openWorld>) {
  let script: string | undefined;
  /** A page that shows the controls of one name; another name in its address shows others. */
  return async (name: string, options?: BrowserContextOptions): Promise<Page> => {
    script ??= bundle();
    const prepare = (page: Page) =>
      page.route('**/_expo/static/js/web/*.js', (route) =>
        route.fulfill({
          contentType: 'text/javascript',
          body: route.request().url().includes('/entry-') ? script : '',
        }),
      );
    return world.phone({ ...options, path: `/#${name}`, prepare });
  };
}
