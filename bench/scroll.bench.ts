import { chromium, type Page } from 'playwright-core';
import { chromiumOptions } from '../journeys/browser.ts';
import { logIn } from '../journeys/world.ts';
import { startServer } from '../sandbox/server.ts';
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
      for (let before = Number.NaN; list.scrollTop !== before; frames++) {
        before = list.scrollTop;
        list.scrollTop += step;
        end = await nextFrame();
      }
    }
    return (end - start) / frames;
  }, selector);

export default async function measure(): Promise<Figure[]> {
  const server = await startServer({ port: 0, client: 'build/web' });
  const browser = await chromium.launch(chromiumOptions());
  const phone = { viewport: { width: 390, height: 844 } };

  const bare = await browser.newPage(phone);
  await bare.setContent('<main style="height:460px;overflow:auto"><div style="height:8500px">…</div></main>');
  const market = await browser.newPage(phone);
  await market.goto(server.url);
  await logIn(market);
  await market.getByText('건너뛰기').click();
  await market.getByText('다음 50곳 보기').waitFor();

  const frames = { bare: [] as number[], market: [] as number[] };
  for (let round = 0; round < ROUNDS; round++) {
    await bare.bringToFront();
    frames.bare.push(await averageFrame(bare, 'main'));
    await market.bringToFront();
    frames.market.push(await averageFrame(market, LIST));
  }
  await Promise.all([browser.close(), server.close()]);

  const yardstick = middle(frames.bare);
  return [
    {
      name: 'a frame while the market scrolls',
      value: middle(frames.market),
      unit: 'ms',
      limit: { amount: yardstick * 1.1, about: `1.1 times an empty page's ${yardstick.toFixed(1)} ms` },
    },
  ];
}
