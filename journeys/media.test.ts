import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, logIn, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

/** Photos that can be told apart by their colour. */
const takePhotos = (page: Page, count: number) =>
  page.evaluate(
    (count) =>
      Promise.all(
        Array.from({ length: count }, async (_, place) => {
          const canvas = Object.assign(document.createElement('canvas'), { width: 1600, height: 1200 });
          const paint = canvas.getContext('2d');
          if (!paint) throw new Error('no canvas');
          paint.fillStyle = `hsl(${place * 36} 70% 50%)`;
          paint.fillRect(0, 0, 1600, 1200);
          return canvas.toDataURL('image/jpeg').replace(/^.*,/, '');
        }),
      ),
    count,
  );

async function addPhotos(page: Page, count: number): Promise<void> {
  const photos = await takePhotos(page, count);
  await button(page, '＋ 사진·GIF 추가').click();
  const chosen = page.waitForEvent('filechooser');
  await button(page, '휴대폰·컴퓨터의 사진 올리기').click();
  await (await chosen).setFiles(
    photos.map((photo, place) => ({
      name: `${place}.jpg`,
      mimeType: 'image/jpeg',
      buffer: Buffer.from(photo, 'base64'),
    })),
  );
}

async function openMediaStep(): Promise<Page> {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'EventAdd4');
  await page.getByText('사진을 한 장 이상 추가해 주세요.').waitFor();
  return page;
}

const says = (page: Page, text: string) => page.getByText(text, { exact: true }).last().waitFor();
const agree = (page: Page) => page.getByRole('checkbox').last().click();
const next = (page: Page) => button(page, '다음 · 기간 설정').last();

/** The hue of each photo in the list, as it is drawn. */
const hues = (page: Page) =>
  page.getByRole('button', { name: /번째 사진 미리보기$/ }).evaluateAll(async (tiles) => {
    const hueOf = async (tile: Element) => {
      const paint = Object.assign(document.createElement('canvas'), { width: 1, height: 1 }).getContext('2d');
      const photo = tile.querySelector('img');
      if (!paint || !photo) throw new Error('no photo');
      await photo.decode();
      paint.drawImage(photo, 0, 0, 1, 1);
      const [red = 0, green = 0, blue = 0] = paint.getImageData(0, 0, 1, 1).data;
      const most = Math.max(red, green, blue);
      const spread = most - Math.min(red, green, blue);
      const sector =
        most === red
          ? (green - blue) / spread + 6
          : most === green
            ? (blue - red) / spread + 2
            : (red - green) / spread + 4;
      return Math.round((sector * 60) / 36) % 10;
    };
    return Promise.all(tiles.map(hueOf));
  });

test('ten photos are taken in, put in order, and there again after a reload', async () => {
  const page = await openMediaStep();
  await addPhotos(page, 10);
  await says(page, '전체 사진 · 10장');
  await says(page, '사진과 상품이 맞나요?');
  assert.deepEqual(await hues(page), [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]);

  await agree(page);
  await says(page, '확인 완료 · 다음으로 가세요');
  await button(page, '사진 수정').click();
  await button(page, '4번째 사진 대표로 설정').click();
  await button(page, '2번째 사진 삭제').click();
  await button(page, '수정 마치기').click();
  // What was changed has to be looked at again.
  assert.equal(await next(page).isDisabled(), true);
  await says(page, '사진과 상품이 맞나요?');
  const order = [3, 1, 2, 4, 5, 6, 7, 8, 9];
  assert.deepEqual((await hues(page)).slice(0, 9), order);
  await agree(page);
  await next(page).click();
  await page.waitForURL(/EventAdd5/);

  await page.reload();
  await says(page, '5단계 진행 중');
  await button(page, '이전').last().click();
  await page.waitForURL(/EventAdd4/);
  await says(page, '사진과 상품이 맞나요?');
  assert.deepEqual((await hues(page)).slice(0, 9), order);
});

test('a lone photo gets a set in the shapes of card and page, but not again once it was removed', async () => {
  const page = await openMediaStep();
  await addPhotos(page, 1);
  await says(page, '전체 사진 · 5장');
  await says(page, '사진과 상품이 맞나요?');
  await button(page, '사진 수정').click();
  for (const left of [4, 3, 2, 1]) {
    await button(page, '2번째 사진 삭제').click();
    await says(page, `전체 사진 · ${left}장`);
  }
  await says(page, '사진과 상품이 맞나요?');
  await addPhotos(page, 1);
  await says(page, '전체 사진 · 2장');
  await button(page, '수정 마치기').click();
  await says(page, '전체 사진 · 6장');
});

test('photos that the browser can’t keep hold the advertiser back, who is told so', async () => {
  const page = await openMediaStep();
  await page.evaluate(() => {
    IDBObjectStore.prototype.put = () => {
      throw new DOMException('full', 'QuotaExceededError');
    };
  });
  await addPhotos(page, 1);
  await says(page, '사진과 상품이 맞나요?');
  await agree(page);
  await next(page).click();
  await says(page, '사진 저장 실패');
  await button(page, '확인').click();
  await says(page, '4단계 진행 중');
  assert.match(page.url(), /EventAdd4/);
});
