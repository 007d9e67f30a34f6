import { readFileSync } from 'node:fs';
import type { BrowserContextOptions, Page } from 'playwright-core';
import type { openWorld } from '../world.ts';

/** The controls stand in a bundle of their own, which takes the app's place in the page: see scripts/buildKit.ts. */
export function openKit(world: ReturnType<typeof openWorld>) {
  const script = readFileSync('build/kit/app.js', 'utf8');
  const prepare = (page: Page) =>
    page.route('**/_expo/static/js/web/*.js', (route) =>
      route.fulfill({
        contentType: 'text/javascript',
        body: route.request().url().includes('/entry-') ? script : '',
      }),
    );
  /** A page that shows the controls of one name; `showControls` there shows others. */
  return (name: string, options?: BrowserContextOptions) => world.phone({ ...options, path: `/#${name}`, prepare });
}
