import { readFileSync } from 'node:fs';
import { stripTypeScriptTypes } from 'node:module';
import { chromium } from 'playwright-core';
import { chromiumOptions } from '../journeys/browser.ts';
import { middle } from './middle.ts';
import type { Figure } from './run.ts';

const ROUNDS = 7;

/** Runs in the page: how long a photo of twelve megapixels takes, by hand and as the registration prepares it. */
const COMPARE = `(async () => {
  const canvasOf = (width, height) => Object.assign(document.createElement('canvas'), { width, height });
  const encode = (canvas) => new Promise((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.8));
  const scene = canvasOf(4000, 3000);
  const paint = scene.getContext('2d');
  for (let place = 0; place < 3000; place++) {
    paint.fillStyle = 'hsl(' + place * 7 + ' 70% 60%)';
    paint.fillRect((place * 977) % 4000, (place * 619) % 3000, 160, 120);
  }
  const photo = URL.createObjectURL(await encode(scene));
  const byHand = async () => {
    const image = Object.assign(new Image(), { src: photo });
    await image.decode();
    const canvas = canvasOf(1080, 810);
    canvas.getContext('2d').drawImage(image, 0, 0, 1080, 810);
    await encode(canvas);
  };
  const prepared = () => twin.encode(photo, { width: 1080, quality: 0.8 });
  const timed = async (work) => {
    const start = performance.now();
    await work();
    return performance.now() - start;
  };
  const times = { byHand: [], prepared: [] };
  for (let round = 0; round < ${ROUNDS}; round++) {
    times.byHand.push(await timed(byHand));
    times.prepared.push(await timed(prepared));
  }
  return times;
})()`;

export default async function measure(): Promise<Figure[]> {
  const browser = await chromium.launch(chromiumOptions());
  const page = await browser.newPage();
  const source = readFileSync('src/platform/pictureEncoder.web.ts', 'utf8');
  await page.addScriptTag({
    type: 'module',
    content: `${stripTypeScriptTypes(source)}\nglobalThis.twin = pictureEncoder;`,
  });
  await page.waitForFunction('globalThis.twin');
  const times = await page.evaluate<{ byHand: number[]; prepared: number[] }>(COMPARE);
  await browser.close();

  const yardstick = middle(times.byHand);
  return [
    {
      name: 'a photo of twelve megapixels, ready for a registration',
      value: middle(times.prepared),
      unit: 'ms',
      limit: {
        amount: yardstick * 1.5,
        about: `1.5 times the ${yardstick.toFixed(0)} ms of reading and writing it once`,
      },
    },
  ];
}
