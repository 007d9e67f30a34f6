/*
 * Takes a photo through the image studio, from choosing and enhancing it to framing, captioning
 * and handing it back, and looks at the layout on three screen sizes. The studio runs in a kit
 * page, and `show` opens it and lends its requests an advertiser's login. `openStudio` expects the
 * sheet with the photo sources to be open already and gives it a picture drawn by `dimPhoto`. What
 * the studio hands back is read as JSON from the kit page, once the studio has closed.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { BrowserContextOptions, Page } from 'playwright-core';
import { decodePhoto, encodeJpeg } from '../sandbox/pictures/jpeg.ts';
import { findFaults } from './kit/faults.ts';
import { openKit } from './kit/openKit.ts';
import { ADVERTISER, button, DEMO_PASSWORD, openWorld } from './world.ts';

const world = openWorld();
const showAnyone = openKit(world);

/** The kit has no login of its own: what goes out to the studio's services goes out as an advertiser's. */
async function show(name: string, options?: BrowserContextOptions): Promise<Page> {
  const page = await showAnyone(name, options);
  const login = await fetch(`${world.url()}/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ email: ADVERTISER, phone: ADVERTISER, password: DEMO_PASSWORD }),
  });
  const { accessToken } = await login.json();
  // Adds the token to what the page sends under `/ai/` and keeps its other headers. Playwright
  // gives header names in lower case, so `authorization` replaces one that is already there
  // instead of doubling it. Only requests made after this line are covered.
  await page.route('**/ai/**', (route) =>
    route.continue({ headers: { ...route.request().headers(), authorization: `Bearer ${accessToken}` } }),
  );
  return page;
}

/** A cup on a table, taken with too little light. */
function dimPhoto(width = 1200, height = 900): Promise<Buffer> {
  // Four bytes for a pixel: red, green, blue and opacity.
  const data = Buffer.alloc(width * height * 4);
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      // The distance from the middle decides the colour: up to 180 pixels the drink, up to 230 the
      // rim of the cup, beyond that the table. The table grows slightly lighter to the right and
      // downwards, its green from 36 to about 51, so it isn't one flat area.
      const away = Math.hypot(x - width / 2, y - height / 2);
      const [red, green, blue] =
        away < 180 ? [70, 42, 24] : away < 230 ? [104, 100, 94] : [52, 36 + x / 80, 30 + y / 60];
      data.set([red, green, blue, 255], (y * width + x) * 4);
    }
  }
  return encodeJpeg({ width, height, data });
}

async function openStudio(page: Page) {
  // The wait comes before the click, or the file dialog could open unheard.
  const chosen = page.waitForEvent('filechooser');
  await button(page, /사진 선택/).click();
  await (await chosen).setFiles({ name: 'latte.jpg', mimeType: 'image/jpeg', buffer: await dimPhoto() });
  await page.getByText('AI 이미지 스튜디오').waitFor();
}

const resultOf = async (page: Page) => JSON.parse((await page.getByTestId('result').textContent()) ?? '');

/**
 * The studio changes to a view by itself when its picture is ready, so waiting for the selected
 * tab is waiting for the result.
 */
const isShown = (page: Page, view: string) => page.getByRole('tab', { name: view, selected: true }).waitFor();

test('a dim photo is enhanced, framed and handed back', async () => {
  const page = await show('studio');
  await button(page, '사진 추가').click();
  await openStudio(page);
  await button(page, 'AI 보정 시작').click();
  await isShown(page, 'AI 보정');
  await button(page, '이미지 자르기').click();
  await page.getByRole('radio', { name: /1:1/ }).click();
  const frame = page.getByLabel('크롭 영역');
  // The mouse waits until the frame has come to rest.
  await frame.hover();
  await page.mouse.down();
  // Drags far beyond the left side of the photo. The frame must stop at the edge, so `x` ends at 0
  // and not below. The largest square in 1200 by 900 takes the full height, which leaves `y` at 0
  // as well.
  await page.mouse.move(0, 300, { steps: 5 });
  await page.mouse.up();
  await button(page, '크롭 완료').click();
  await page.getByText('1:1 비율로 자를 위치를 정했어요.').waitFor();
  await button(page, '완료').click();
  await page.getByText('AI 메뉴 이미지 스튜디오').waitFor({ state: 'detached' });

  const { uri, mode, width, height, cropData, menuOverlay } = await resultOf(page);
  // Width and height are still those of the whole photo: the frame is handed back as data and
  // isn't cut out.
  assert.deepEqual([mode, width, height, menuOverlay], ['enhanced', 1200, 900, null]);
  assert.deepEqual([cropData.aspectRatio, cropData.x, cropData.y], ['1:1', 0, 0]);
  const photo = Buffer.from(await (await fetch(uri)).arrayBuffer());
  // Reads the red of the pixel in the middle, which lies in the drink. It was drawn with 70, so
  // the enhanced photo needs more than about 91. The dim photo is encoded and decoded too, so the
  // losses of JPEG touch both sides.
  const middle = async (file: Buffer) => {
    const { width, height, data } = await decodePhoto(file);
    return data[(Math.floor(height / 2) * width + Math.floor(width / 2)) * 4] ?? 0;
  };
  assert.ok((await middle(photo)) > (await middle(await dimPhoto())) * 1.3);
});

test('a server that fails leaves the photo and a caption of the menu’s own words, and says so', async () => {
  const page = await show('studio');
  await button(page, '사진 추가').click();
  await openStudio(page);
  await world.answer('ai/image/enhance', { status: 500, body: {} });
  await button(page, 'AI 보정 시작').click();
  await page.getByText(/사진을 보정하지 못해/).waitFor();
  await page.getByRole('tab', { name: '원본' }).click();
  // Success in name only: the answer is fine, but the page can't get a picture from it. The member
  // must read the same message as after a server error.
  await world.answer('ai/image/enhance', { status: 200, body: { ok: true, enhancedImageUrl: '/gone.jpg' } });
  await button(page, 'AI 보정 시작').click();
  await page.getByText(/사진을 보정하지 못해/).waitFor();
  await world.answer('ai/menu/generate-caption', { status: 200, body: { ok: false } });
  await page.getByRole('tab', { name: 'AI 포스터' }).click();
  await page.getByText('🎁 바닐라라떼').waitFor();
  await button(page, '완료').click();
  await page.getByText('AI 메뉴 이미지 스튜디오').waitFor({ state: 'detached' });
  const { uri, mode, menuOverlay } = await resultOf(page);
  // The photo is still the one held in the browser, as its `blob:` address shows.
  assert.match(uri, /^blob:/);
  assert.equal(mode, 'poster');
  assert.deepEqual(menuOverlay, { title: '바닐라라떼', price: 15000, feature: '매일 아침 볶은 원두로 내려요' });
});

test('Back closes the frame, the studio and the sheet, one after the other', async () => {
  const page = await show('studio');
  await button(page, '사진 추가').click();
  await openStudio(page);
  await button(page, '이미지 자르기').click();
  await button(page, '크롭 완료').waitFor();
  // One step back closes one layer. Each time the test waits until that layer is gone and then
  // looks for the one beneath, so a step that closed two would be noticed.
  await page.goBack();
  await button(page, '크롭 완료').waitFor({ state: 'detached' });
  await button(page, '완료').waitFor();
  await page.goBack();
  await button(page, '완료').waitFor({ state: 'detached' });
  await button(page, /앨범/).waitFor();
  await page.goBack();
  await button(page, /앨범/).waitFor({ state: 'detached' });
  await button(page, '사진 추가').waitFor();
});

for (const [width, height] of [
  [360, 740],
  [390, 844],
  [1280, 800],
] as const) {
  test(`${width} wide, no text of the studio is cut`, async () => {
    const page = await show('studio', { viewport: { width, height } });
    // Neither the check nor the screenshot waits for a view, so it has to be on screen before this
    // is called. The view's name becomes the message of a failure and part of the file name, as in
    // `studio-crop-360.png`.
    const look = async (name: string) => {
      assert.deepEqual(await page.evaluate(findFaults), [], name);
      await page.screenshot({ path: `build/kit/studio-${name}-${width}.png` });
    };
    await button(page, '사진 추가').click();
    await look('sources');
    await openStudio(page);
    await look('original');
    await button(page, 'AI 보정 시작').click();
    await isShown(page, 'AI 보정');
    await look('enhanced');
    await page.getByRole('tab', { name: 'AI 포스터' }).click();
    // The poster is judged with its caption in place, since a text that comes later could be the
    // one that is cut.
    await page.getByText('✨ AI 자동 생성').waitFor();
    await look('poster');
    await button(page, '이미지 자르기').click();
    await button(page, '크롭 완료').waitFor();
    await look('crop');
  });
}
