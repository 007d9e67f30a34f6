import type { Locator, Page } from 'playwright-core';
import { openBrowser } from '../journeys/browser.ts';
import { ADVERTISER, button, JEONGJA, logIn, openRoute } from '../journeys/world.ts';
import { DEMO_ACCOUNTS } from '../sandbox/records/members.ts';
import { startServer } from '../sandbox/server/server.ts';
import type { Figure } from './run.ts';

const ROUNDS = 6;
const PRESSES = 30;

const picture = (place: number) => ({
  uri: `data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' width='1080' height='${1000 + place}'/%3E`,
});

/** A registration with nothing left to say. */
const FORM = {
  businessName: '해오름 베이커리',
  adress: '경기도 성남시 분당구 정자일로 95',
  detailAdress: '1층',
  coordinate: { latitude: 37.3661, longitude: 127.1086 },
  homepageUrl: 'https://haeoreum.example',
  eventKind: 'commerce',
  category: { name: '음식 & 음료', tag: 'food' },
  locationShowRange: { name: '동네', tag: 'town' },
  title: '소금빵',
  copywrite: '갓 구운 소금빵을 이웃에게 더 가볍게',
  images: Array.from({ length: 10 }, (_, place) => picture(place)),
  isExceptProduct: false,
  productName: '소금빵 세트',
  originPrice: '12000',
  salePrice: '9900',
  benefit: ['한 개 더', '음료 할인', '포장 할인', '적립 두 배', '생일 쿠폰'],
  startDate: '2027.03.01',
  endDate: '2027.03.31',
  introduce: '매일 아침 여섯 시에 반죽을 시작합니다. '.repeat(20),
  openHour: '09:00',
  closeHour: '21:00',
  phoneNumber: '0315550177',
  isInquirePhone: true,
  isInquireChat: true,
};

/** Puts the form where the member's own draft would be, for the registration to go on with it. */
async function putAside(page: Page): Promise<void> {
  const { ownKey } = await import('@/core/storage/entryKey');
  const owner = DEMO_ACCOUNTS.find(({ phone }) => phone === ADVERTISER)?.id ?? '';
  const draft = {
    ...FORM,
    draftId: 'evt_1',
    flowParams: { myId: owner, resumeStep: 2 },
    savedAt: new Date().toISOString(),
  };
  await page.evaluate(
    ([key, record]) =>
      new Promise<void>((done, failed) => {
        const opening = indexedDB.open('quillora-event-drafts', 1);
        opening.onupgradeneeded = () => opening.result.createObjectStore('drafts');
        opening.onerror = () => failed(opening.error);
        opening.onsuccess = () => {
          const change = opening.result.transaction('drafts', 'readwrite');
          change.objectStore('drafts').put(record, key);
          change.oncomplete = () => {
            opening.result.close();
            done();
          };
        };
      }),
    [ownKey(`tempRewardMarketInfo:${draft.draftId}`, owner), { draft, pictures: {} }] as const,
  );
}

declare global {
  /** Milliseconds from each key press to the end of its frame. */
  var waits: number[];
}

const noteFrames = () => {
  const { port1, port2 } = new MessageChannel();
  let start = 0;
  port1.onmessage = () => globalThis.waits.push(performance.now() - start);
  const onPress = () => {
    start = performance.now();
    requestAnimationFrame(() => port2.postMessage(null));
  };
  addEventListener('keydown', onPress, { capture: true });
};

/** Types and deletes a letter over and over, and answers how long each took to be seen. */
async function typeInto(field: Locator): Promise<number[]> {
  const page = field.page();
  await page.bringToFront();
  await field.click();
  await page.evaluate(() => {
    globalThis.waits = [];
  });
  for (let press = 0; press < PRESSES; press++) {
    await page.keyboard.press(press % 2 ? 'Backspace' : 'a');
    await page.waitForFunction((count) => globalThis.waits.length > count, press);
  }
  return page.evaluate(() => globalThis.waits);
}

const middle = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

export default async function measure(): Promise<Figure[]> {
  const server = await startServer({ port: 0, client: 'build/web' });
  const browser = await openBrowser();
  const phone = { viewport: { width: 390, height: 844 }, geolocation: JEONGJA, permissions: ['geolocation'] };

  const bare = await browser.newPage(phone);
  await bare.setContent('<input>');
  const app = await browser.newPage(phone);
  await app.goto(server.url);
  await logIn(app, ADVERTISER);
  await putAside(app);
  await openRoute(app, 'OneClickOnboarding', { mode: 'existing_advertiser_ai' });
  await button(app, '네').click();
  const title = app.getByLabel('이벤트 제목', { exact: true });
  await title.waitFor();
  if ((await title.inputValue()) !== FORM.title) throw new Error('the form is empty');

  await Promise.all([bare, app].map((page) => page.evaluate(noteFrames)));
  const frames = { bare: [] as number[], app: [] as number[] };
  for (let round = 0; round < ROUNDS; round++) {
    frames.bare.push(...(await typeInto(bare.locator('input'))));
    frames.app.push(...(await typeInto(title)));
  }
  await Promise.all([browser.close(), server.close()]);

  const yardstick = middle(frames.bare);
  return [
    {
      name: 'from a key press in a filled registration to its frame',
      value: middle(frames.app),
      unit: 'ms',
      limit: { amount: yardstick * 1.5, about: `1.5 times a bare field's ${yardstick.toFixed(1)} ms` },
    },
  ];
}
