/*
 * Measures in a browser how smoothly two lists scroll and how fast a chat search answers. An
 * almost empty page and the market take turns at being scrolled, and the median frame of the empty
 * one sets the limit for both the market and the chat room. The room comes afterwards on a page of
 * its own: its history is filled through the app's message worker, scrolled back and then searched
 * from where the scrolling ended.
 */
import type { Page } from 'playwright-core';
import { openBrowser } from '../journeys/browser.ts';
import { button, JEONGJA, logIn, openRoute } from '../journeys/world.ts';
import { startServer } from '../sandbox/server/server.ts';
import { fillRoom, watchForWorker } from './longRoom.ts';
import { middle } from './middle.ts';
import type { Figure } from './run.ts';

const ROUNDS = 5;
const LIST = '[data-testid="reward-market-list"]';

/** Scrolls down and up again, a step with each frame, and answers how long a frame took on average. */
const averageFrame = (page: Page, selector: string): Promise<number> =>
  page.evaluate(async (place) => {
    const list = document.querySelector(place) as Element;
    const nextFrame = () => new Promise<number>((drawn) => requestAnimationFrame(drawn));
    const start = await nextFrame();
    let [end, frames] = [start, 0];
    for (const step of [40, -40]) {
      // NaN equals nothing, so the first step is always taken; a step that no longer moves the
      // list ends the direction. The bare page has 8500 - 460 = 8040 pixels to go, which makes 201
      // steps and a last one that stays, 202 frames each way.
      for (let before = Number.NaN; list.scrollTop !== before; frames++) {
        before = list.scrollTop;
        list.scrollTop += step;
        end = await nextFrame();
      }
    }
    return (end - start) / frames;
  }, selector);

const TOPIC = 'room-haneul-bada';
const MESSAGES = 100_000;
/** As fast as a finger throws it, for some fifteen seconds. */
const THROW = { step: 100, frames: 900 };

/** Opens a long conversation and scrolls back in it; then searches what has come on screen that way. */
async function measureRoom(page: Page, url: string): Promise<{ frame: number; search: number }> {
  // Has to come before the page loads, or the worker's first messages go by unnoticed and fillRoom
  // may wait in vain.
  await watchForWorker(page);
  await page.goto(url);
  await logIn(page);
  await page.getByText('건너뛰기').click();
  // Filled before the room is opened. One message in 50 holds the word, so 2000 of them can be
  // found.
  await fillRoom(page, 1001, TOPIC, MESSAGES, '사과', 50);
  await openRoute(page, 'Chat', { topic: TOPIC });
  await page.getByText('정자역 5번 출구에서').first().waitFor();

  const { frame, way } = await page.evaluate(async ({ step, frames }) => {
    const list = document.querySelector('[data-testid="chat-messages"]') as Element;
    const nextFrame = () => new Promise<number>((drawn) => requestAnimationFrame(drawn));
    const start = await nextFrame();
    let end = start;
    for (let count = 0; count < frames; count++) {
      // This list counts from its newest end: scrollTop is 0 there and falls below zero on the way
      // back, hence the minus here and in `way`.
      list.scrollTop -= step;
      end = await nextFrame();
    }
    return { frame: (end - start) / frames, way: -list.scrollTop };
  }, THROW);
  // The full way is 100 * 900 = 90,000 pixels. Below 81,000 the list has stood still for want of
  // messages, and frames without movement would flatter the average.
  if (way < 0.9 * THROW.step * THROW.frames) throw new Error(`the history came too slowly: only ${way} pixels`);

  await button(page, '대화내용 검색').click();
  await page.getByPlaceholder('대화내용 검색').fill('사과');
  const waits: number[] = [];
  // The first press starts the search, the eight others step to earlier results: nine waits.
  for (const name of ['검색', ...Array(8).fill('이전 검색 결과')]) {
    waits.push(
      await button(page, name).evaluate(async (pressed: HTMLElement) => {
        // Clock and click both run in the page, so the time that Playwright needs to reach it is
        // not counted.
        const start = performance.now();
        pressed.click();
        // The second frame begins when the first one has been drawn.
        for (let frames = 0; frames < 2; frames++) await new Promise(requestAnimationFrame);
        return performance.now() - start;
      }),
    );
  }
  const left = await page.getByTestId('chat-messages').evaluate((list) => -list.scrollTop);
  // An unchanged position means that no result was scrolled to, and the waits would have measured
  // nothing.
  if (left === way) throw new Error('the search led nowhere');
  return { frame, search: Math.max(...waits) };
}

export default async function measure(): Promise<Figure[]> {
  const server = await startServer({ port: 0, client: 'build/web' });
  const browser = await openBrowser();
  const phone = { viewport: { width: 390, height: 844 } };

  const bare = await browser.newPage(phone);
  await bare.setContent('<main style="height:460px;overflow:auto"><div style="height:8500px">…</div></main>');
  const market = await browser.newPage(phone);
  await market.goto(server.url);
  await logIn(market);
  await market.getByText('건너뛰기').click();
  await market.getByText('다음 50곳 보기').waitFor();

  const frames = { bare: [] as number[], market: [] as number[] };
  // Taking turns lets a busy spell of the machine fall on both pages alike.
  for (let round = 0; round < ROUNDS; round++) {
    // Browsers hold back animation frames in a page that is not in front.
    await bare.bringToFront();
    frames.bare.push(await averageFrame(bare, 'main'));
    await market.bringToFront();
    frames.market.push(await averageFrame(market, LIST));
  }
  const room = await measureRoom(
    await browser.newPage({ ...phone, geolocation: JEONGJA, permissions: ['geolocation'] }),
    server.url,
  );
  await Promise.all([browser.close(), server.close()]);

  const yardstick = middle(frames.bare);
  return [
    {
      name: 'a frame while the market scrolls',
      value: middle(frames.market),
      unit: 'ms',
      limit: { amount: yardstick * 1.1, about: `1.1 times an empty page's ${yardstick.toFixed(1)} ms` },
    },
    {
      name: `a frame while a room of ${MESSAGES} messages is scrolled back`,
      value: room.frame,
      unit: 'ms',
      limit: { amount: yardstick * 1.1, about: `1.1 times an empty page's ${yardstick.toFixed(1)} ms` },
    },
    {
      name: 'from a press in its search to the found message, the slowest of nine',
      value: room.search,
      unit: 'ms',
      limit: { amount: 100, about: 'what feels immediate' },
    },
  ];
}
