import { setTimeout as wait } from 'node:timers/promises';
import type { Browser } from 'playwright-core';
import { openBrowser } from '../journeys/browser.ts';
import { logInOnTheWay } from '../journeys/world.ts';
import { startServer } from '../sandbox/server/server.ts';
import { BARE, buildBareApp, noteForm } from './bareApp.ts';
import type { Figure } from './run.ts';

const ROUNDS = 15;

/** Opens an address as a new visitor. The form counts as soon as it stands, the start's picture over it or not. */
async function visit(browser: Browser, address: string): Promise<{ time: number; script: number }> {
  const context = await browser.newContext();
  const page = await context.newPage();
  const network = await context.newCDPSession(page);
  await network.send('Network.enable');
  const scripts = new Set<string>();
  let script = 0;
  network.on('Network.responseReceived', ({ requestId, type }) => type === 'Script' && scripts.add(requestId));
  network.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) script += encodedDataLength;
  });
  await page.addInitScript(noteForm);
  await page.goto(address, { waitUntil: 'commit' });
  await page.getByLabel('휴대폰 번호', { exact: true }).waitFor();
  const time = (await page.evaluate(() => globalThis.formAfter)) ?? Number.NaN;
  await context.close();
  return { time, script };
}

/** How many files of script are asked for before the first events are there, by a member who has typed at leisure. */
async function logInAtLeisure(browser: Browser, address: string): Promise<number> {
  const page = await browser.newPage();
  await page.goto(address);
  await page.getByLabel('휴대폰 번호', { exact: true }).waitFor();
  await wait(3000);
  let files = 0;
  page.on('request', (request) => {
    if (request.resourceType() === 'script') files += 1;
  });
  const events = page.waitForResponse(/loadHomeEventList/);
  await logInOnTheWay(page);
  await events;
  const asked = files;
  await page.close();
  return asked;
}

export default async function measure(): Promise<Figure[]> {
  buildBareApp();
  const app = await startServer({ port: 0, client: 'build/web' });
  const bare = await startServer({ port: 0, client: BARE });
  const browser = await openBrowser();
  const visits = { app: [] as number[], bare: [] as number[], script: 0 };
  for (let round = 0; round < ROUNDS; round++) {
    visits.bare.push((await visit(browser, bare.url)).time);
    const { time, script } = await visit(browser, app.url);
    visits.app.push(time);
    visits.script = Math.max(visits.script, script);
  }
  const asked = await logInAtLeisure(browser, app.url);
  await Promise.all([browser.close(), app.close(), bare.close()]);

  // The quickest visit says what the code costs; the others also say what else the machine was doing.
  const yardstick = Math.min(...visits.bare);
  return [
    {
      name: 'from the address to the login form',
      value: Math.min(...visits.app),
      unit: 'ms',
      limit: { amount: yardstick * 1.5, about: `1.5 times a bare form of ${yardstick.toFixed(0)} ms` },
    },
    {
      name: 'compressed script for the login form',
      value: visits.script / 1000,
      unit: 'KB',
      limit: { amount: 300, about: 'however many screens the app has' },
    },
    {
      name: 'script between a login and its first events',
      value: asked,
      unit: 'files',
      limit: { amount: 5, about: 'all others have come while the member typed' },
    },
  ];
}
