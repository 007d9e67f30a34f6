import type { Page } from 'playwright-core';
import { openBrowser } from '../journeys/browser.ts';
import { ADVERTISER, button, JEONGJA, logIn, openRoute } from '../journeys/world.ts';
import { startServer } from '../sandbox/server/server.ts';
import { middle } from './middle.ts';
import type { Figure } from './run.ts';

/** An event takes ten pictures, and the first photo brings four more along. */
const ROUNDS = 5;

declare global {
  /** A photo of twelve megapixels. */
  var photo: Blob;
  /** When the last photo was chosen, and when the list first showed it. */
  var chosenAt: number;
  var shownAt: number;
}

/** Draws the photo, notes when one comes and shows, and answers its bytes. */
const prepare = (page: Page): Promise<string> =>
  page.evaluate(async () => {
    document.addEventListener(
      'change',
      () => Object.assign(globalThis, { chosenAt: performance.now(), shownAt: 0 }),
      true,
    );
    document.addEventListener('load', () => (globalThis.shownAt ||= performance.now()), true);
    const scene = Object.assign(document.createElement('canvas'), { width: 4000, height: 3000 });
    const paint = scene.getContext('2d') as CanvasRenderingContext2D;
    for (let place = 0; place < 3000; place++) {
      paint.fillStyle = `hsl(${place * 7} 70% 60%)`;
      paint.fillRect((place * 977) % 4000, (place * 619) % 3000, 160, 120);
    }
    globalThis.photo = await new Promise((resolve) => scene.toBlob((blob) => resolve(blob as Blob), 'image/jpeg', 0.8));
    const bytes = new Uint8Array(await globalThis.photo.arrayBuffer());
    return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
  });

/** How long the browser itself needs to read the photo and to write it in the size of an event's page. */
const timeByHand = (page: Page): Promise<number> =>
  page.evaluate(async () => {
    const start = performance.now();
    const image = Object.assign(new Image(), { src: URL.createObjectURL(globalThis.photo) });
    await image.decode();
    const canvas = Object.assign(document.createElement('canvas'), { width: 1080, height: 810 });
    canvas.getContext('2d')?.drawImage(image, 0, 0, 1080, 810);
    await new Promise((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.8));
    return performance.now() - start;
  });

/** How long after it was chosen the photo stands in the registration's list. */
async function timeInApp(page: Page, buffer: Buffer): Promise<number> {
  await button(page, '＋ 사진·GIF 추가').click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, '휴대폰·컴퓨터의 사진 올리기').click();
  await (await chooser).setFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer });
  await page.waitForFunction(() => globalThis.shownAt > 0);
  const time = await page.evaluate(() => globalThis.shownAt - globalThis.chosenAt);
  await page.getByText('사진과 상품이 맞나요?').waitFor();
  return time;
}

export default async function measure(): Promise<Figure[]> {
  const server = await startServer({ port: 0, client: 'build/web' });
  const browser = await openBrowser();
  const place = { geolocation: JEONGJA, permissions: ['geolocation'] };
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, ...place });
  await page.goto(server.url);
  await logIn(page, ADVERTISER);
  await page.getByText('건너뛰기').click();
  await openRoute(page, 'EventAdd4');
  const photo = Buffer.from(await prepare(page), 'base64');

  const times = { byHand: [] as number[], inApp: [] as number[] };
  for (let round = 0; round < ROUNDS; round++) {
    times.byHand.push(await timeByHand(page));
    times.inApp.push(await timeInApp(page, photo));
    if (round === 0) await button(page, '사진 수정').click();
  }
  await Promise.all([browser.close(), server.close()]);

  const yardstick = middle(times.byHand);
  return [
    {
      name: 'a photo of twelve megapixels, from its choice to the list of a registration',
      value: middle(times.inApp),
      unit: 'ms',
      limit: {
        amount: yardstick * 1.5,
        about: `1.5 times the ${yardstick.toFixed(0)} ms of reading and writing it once`,
      },
    },
  ];
}
