import type { Browser, Page } from 'playwright-core';
import '../journeys/clientCore.ts';
import { openBrowser } from '../journeys/browser.ts';
import { JEONGJA, logInOnTheWay } from '../journeys/world.ts';
import { DEMO_ACCOUNTS } from '../sandbox/records/members.ts';
import { startServer } from '../sandbox/server/server.ts';
import { BARE, buildBareApp, noteForm } from './bareApp.ts';
import type { Figure } from './run.ts';

const ROUNDS = 8;
const EVENT = '딸기 생크림 케이크 예약하면';
/** In bytes a second: 1.5 Mbit. */
const LINE = 187_500;

async function slowDown(page: Page): Promise<void> {
  const phone = await page.context().newCDPSession(page);
  const line = { offline: false, latency: 40, downloadThroughput: LINE, uploadThroughput: LINE / 2 };
  await phone.send('Network.emulateNetworkConditions', line);
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 6 });
}

interface Drawing {
  /** How many milliseconds after the press the awaited part was seen. */
  time: number;
  /** How many parts were drawn for that, also those that have gone again: the same however busy the machine is. */
  parts: number;
  /** The longest time for which the page could hear no other press. */
  block: number;
}

declare global {
  var drawing: Drawing | undefined;
}

/** Runs in the page: whoever asks it from outside takes part of its time. */
function noteDrawing(awaited: string): void {
  globalThis.drawing = undefined;
  let pressed = 0;
  const notePress = () => {
    pressed = performance.now();
  };
  addEventListener('click', notePress, { capture: true, once: true });
  let block = 0;
  const blocks = new PerformanceObserver((list) => {
    for (const { startTime, duration } of list.getEntries()) {
      // The press itself begins it.
      if (pressed > 0) block = Math.max(block, startTime + duration - Math.max(startTime, pressed));
    }
  });
  blocks.observe({ entryTypes: ['longtask'] });
  let parts = 0;
  new MutationObserver((changes, observer) => {
    for (const { addedNodes } of changes) {
      for (const node of addedNodes) {
        // Code that comes is no part of the page.
        if (node instanceof Element && !node.matches('script, style')) parts += 1 + node.querySelectorAll('*').length;
      }
    }
    if (!document.querySelector(awaited)) return;
    observer.disconnect();
    // Once it is drawn, and the browser has told how long that took.
    const note = () => {
      const time = performance.now() - pressed;
      setTimeout(() => {
        blocks.disconnect();
        globalThis.drawing = { time, parts, block };
      }, 500);
    };
    requestAnimationFrame(() => setTimeout(note));
  }).observe(document, { childList: true, subtree: true });
}

async function draw(page: Page, awaited: string, press: () => Promise<unknown>): Promise<Drawing> {
  await page.evaluate(noteDrawing, awaited);
  await press();
  const drawn = await page.waitForFunction(() => globalThis.drawing);
  return (await drawn.jsonValue()) ?? { time: Number.NaN, parts: Number.NaN, block: Number.NaN };
}

async function visit(browser: Browser, address: string, guides: string[]) {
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
  const login = await draw(page, '[aria-label="관심 이벤트 저장"]', () => logInOnTheWay(page));
  // The member looks around, and the code of an event's page comes meanwhile.
  await page.waitForTimeout(3000);
  const card = await page.getByText(EVENT).first().boundingBox();
  // What looks for the card in the page would count as a part of the press.
  const press = () => page.mouse.click((card?.x ?? 0) + 5, (card?.y ?? 0) + 5);
  const opening = await draw(page, '[aria-label="전화 문의"]', press);
  await context.close();
  return { login, opening };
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
  const bareTimes: number[] = [];
  const visits: Awaited<ReturnType<typeof visit>>[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    bareTimes.push(await openForm(browser, bare.url));
    visits.push(await visit(browser, app.url, guides));
  }
  await Promise.all([browser.close(), app.close(), bare.close()]);
  const yardstick = Math.min(...bareTimes);
  const about = `a bare form of ${yardstick.toFixed(0)} ms`;
  return [
    {
      name: 'from the login to the first event on a cheap phone',
      value: Math.min(...visits.map(({ login }) => login.time)),
      unit: 'ms',
      limit: { amount: yardstick * 5, about: `5 times ${about}` },
    },
    {
      name: 'what is drawn by then',
      value: Math.min(...visits.map(({ login }) => login.parts)),
      unit: 'parts',
      limit: { amount: 230, about: 'no more events than the screen shows, and nothing in their place before' },
    },
    {
      name: 'how long an event that opens lets nothing else be pressed',
      value: Math.min(...visits.map(({ opening }) => opening.block)),
      unit: 'ms',
      limit: { amount: yardstick, about },
    },
    {
      name: 'what is drawn for it',
      value: Math.min(...visits.map(({ opening }) => opening.parts)),
      unit: 'parts',
      limit: { amount: 230, about: 'its page once' },
    },
  ];
}
