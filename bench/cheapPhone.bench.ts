import type { Browser, Page } from 'playwright-core';
import '../journeys/clientCore.ts';
import { openBrowser } from '../journeys/browser.ts';
import { JEONGJA, logInOnTheWay } from '../journeys/world.ts';
import { DEMO_ACCOUNTS } from '../sandbox/records/members.ts';
import { startServer } from '../sandbox/server/server.ts';
import { BARE, buildBareApp, noteForm } from './bareApp.ts';
import type { Figure } from './run.ts';

const ROUNDS = 8;
/** In bytes a second: 1.5 Mbit. */
const LINE = 187_500;

async function slowDown(page: Page): Promise<void> {
  const phone = await page.context().newCDPSession(page);
  const line = { offline: false, latency: 40, downloadThroughput: LINE, uploadThroughput: LINE / 2 };
  await phone.send('Network.emulateNetworkConditions', line);
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 6 });
}

declare global {
  /** How many milliseconds after the press it was seen, and how many parts the page had by then. */
  var firstEvent: { time: number; parts: number } | undefined;
}

/** Runs in the page: whoever asks it from outside takes part of its time. */
function noteFirstEvent(): void {
  let pressed = 0;
  const notePress = () => {
    pressed = performance.now();
  };
  addEventListener('click', notePress, { capture: true, once: true });
  new MutationObserver((_changes, observer) => {
    if (!document.querySelector('[aria-label="관심 이벤트 저장"]')) return;
    observer.disconnect();
    const parts = document.querySelectorAll('body *').length;
    // Once it is drawn.
    const note = () => {
      globalThis.firstEvent = { time: performance.now() - pressed, parts };
    };
    requestAnimationFrame(() => setTimeout(note));
  }).observe(document, { childList: true, subtree: true });
}

async function logIn(browser: Browser, address: string, guides: string[]) {
  const context = await browser.newContext({
    viewport: { width: 360, height: 740 },
    geolocation: JEONGJA,
    permissions: ['geolocation'],
  });
  await context.addInitScript((keys) => {
    for (const key of keys) localStorage.setItem(key, 'dismissed');
  }, guides);
  const page = await context.newPage();
  await page.goto(address);
  await page.getByLabel('휴대폰 번호', { exact: true }).waitFor();
  // The member types, and what follows comes meanwhile.
  await page.waitForTimeout(2500);
  await slowDown(page);
  await page.evaluate(noteFirstEvent);
  await logInOnTheWay(page);
  const seen = await page.waitForFunction(() => globalThis.firstEvent);
  const first = await seen.jsonValue();
  await context.close();
  return first ?? { time: Number.NaN, parts: Number.NaN };
}

/** What the same phone needs to draw a bare form whose code it has already. */
async function openForm(browser: Browser, address: string): Promise<number> {
  const page = await browser.newPage();
  await page.addInitScript(noteForm);
  await page.goto(address);
  await page.getByLabel('비밀번호').waitFor();
  await slowDown(page);
  await page.reload();
  await page.getByLabel('비밀번호').waitFor();
  const time = (await page.evaluate(() => globalThis.formAfter)) ?? Number.NaN;
  await page.close();
  return time;
}

/** A processor six times slower than this machine's, and 1.5 Mbit a second. */
export default async function measure(): Promise<Figure[]> {
  const { guideEntry } = await import('@/participation/startGuide/reward40');
  const guides = DEMO_ACCOUNTS.map(({ id }) => guideEntry(id));
  buildBareApp();
  const app = await startServer({ port: 0, client: 'build/web' });
  const bare = await startServer({ port: 0, client: BARE });
  const browser = await openBrowser();
  const times = { app: [] as number[], bare: [] as number[] };
  let parts = 0;
  for (let round = 0; round < ROUNDS; round++) {
    times.bare.push(await openForm(browser, bare.url));
    const first = await logIn(browser, app.url, guides);
    times.app.push(first.time);
    parts = Math.max(parts, first.parts);
  }
  await Promise.all([browser.close(), app.close(), bare.close()]);
  const yardstick = Math.min(...times.bare);
  return [
    {
      name: 'from the login to the first event on a cheap phone',
      value: Math.min(...times.app),
      unit: 'ms',
      limit: { amount: yardstick * 6, about: `6 times a bare form of ${yardstick.toFixed(0)} ms` },
    },
    {
      name: 'what is drawn by then',
      value: parts,
      unit: 'parts',
      limit: { amount: 230, about: 'no more events than the screen shows' },
    },
  ];
}
