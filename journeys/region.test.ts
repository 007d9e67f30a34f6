import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { BrowserContextOptions, Page } from 'playwright-core';
import { button, logIn, openRoute, openWorld, restFinger, untilTrue } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const chip = (page: Page, town: string) => button(page, `${town} · 지역 변경`);

/** The region screen, as a member opens it from the market. */
async function openRegions(options: BrowserContextOptions = {}): Promise<Page> {
  const page = await world.phone(options);
  await logIn(page);
  await chip(page, '정자동').waitFor();
  await page.getByText(/^반경 3km · 매장 .*보기$/).waitFor();
  // Until the member is found, the map may still be another one.
  const found = page.waitForResponse('**/reverseGeocodingNaver');
  await chip(page, '정자동').click();
  await found;
  await page.getByRole('button', { name: '현재 위치 갱신', disabled: false }).waitFor();
  return page;
}

async function search(page: Page, name: string): Promise<void> {
  await button(page, '다른 동네 찾기').click();
  await page.getByLabel('동네명', { exact: true }).fill(name);
  await page.keyboard.press('Enter');
}

/** Below a chip of the same name. */
const confirm = (page: Page, town: string) => button(page, `${town} 이벤트 보기`).last();

test('another town begins at the top of its list, however far the last one was scrolled', async () => {
  const page = await openRegions();
  const list = page.getByTestId('reward-market-list').last();
  const standsAt = () => list.evaluate(({ scrollTop }) => scrollTop);
  await confirm(page, '정자동').click();
  await page
    .getByText(/^반경 3km · 매장 .*보기$/)
    .last()
    .waitFor();
  await list.hover();
  await page.mouse.wheel(0, 2600);
  await untilTrue(async () => (await standsAt()) > 2000);
  await chip(page, '정자동').last().click();
  await search(page, '서현동');
  await confirm(page, '서현동').click();
  await chip(page, '서현동').last().waitFor();
  await untilTrue(async () => (await standsAt()) === 0);
});

test('one word finds a town, and the market shows it; the way back leads home', async () => {
  const page = await openRegions();
  await search(page, '서현동');
  const before = (await world.calls('loadNearbySmallShops')).length;
  await confirm(page, '서현동').click();
  await chip(page, '서현동').waitFor();
  await page
    .getByText(/^반경 3km · 매장 .*보기$/)
    .last()
    .waitFor();
  assert.equal((await world.calls('setLocation')).length, 1);
  assert.equal((await world.calls('loadNearbySmallShops')).length, before + 1, 'one choice, one load');
  await page.goBack();
  await page.waitForURL(/Home/);

  // Where the member has been comes first, and takes no second word.
  await chip(page, '서현동').click();
  // By itself the page proposes where they are.
  await page.getByText('📍 살펴볼 동네').waitFor();
  await button(page, '다른 동네 찾기').click();
  await button(page, '죽전동').click();
  await confirm(page, '죽전동').waitFor();
  await button(page, '서현동').click();
  await confirm(page, '서현동').waitFor();
});

test('neither an unknown name nor a refusal of the server takes the old region away', async () => {
  const page = await world.phone();
  await logIn(page);
  await chip(page, '정자동').waitFor();
  // Neither the answer to where they are nor a map that is slow to come changes what the member types by then.
  const position = world.hold('reverseGeocodingNaver');
  const map = Promise.withResolvers<void>();
  await page.route('**/map/map.css', (route) => map.promise.then(() => route.continue()));
  await chip(page, '정자동').click();
  await position.isAsked;
  await page.getByLabel('동네명', { exact: true }).fill('없는동네');
  await position.deliver(page);
  await page.keyboard.press('Enter');
  await page.getByText('동네를 찾지 못했습니다. 다른 이름으로 검색해 주세요.').waitFor();
  await button(page, '확인').click();
  map.resolve();
  await confirm(page, '정자동').waitFor();
  // A district has a name, too.
  await search(page, '강남구');
  await confirm(page, '강남구').waitFor();
  await button(page, '강남구 상점 보기').waitFor();
  assert.equal(await page.getByText('동네를 선택해 주세요').count(), 0);

  await search(page, '서현동');
  await confirm(page, '서현동').waitFor();
  await world.answer('setLocation', { status: 500 });
  await confirm(page, '서현동').click();
  await page.getByText('위치 등록 실패', { exact: true }).waitFor();
  await button(page, '확인').click();
  await button(page, '닫기').click();
  await chip(page, '정자동').waitFor();
});

test('a member who keeps their position to themselves still finds a town with one tap', async () => {
  const page = await world.phone({ permissions: [] });
  await logIn(page);
  await page.getByText('위치 정보를 동의해주세요.').waitFor();
  await button(page, '확인').click();
  await chip(page, '전국').click();
  await tab(page, '동네').click();
  await page.getByText('위치 권한이 필요합니다. 설정에서 허용해 주세요.').waitFor();
  await button(page, '확인').click();
  // What lies around the map's first place isn't around them.
  await page.getByText('동네를 선택해 주세요', { exact: true }).waitFor();
  await page.waitForLoadState('networkidle');
  assert.equal(await page.getByText(/^(\d+개|…|이 동네 이벤트)$/).count(), 0);
  await button(page, '정자동').click();
  await page.getByText('정자동 이벤트', { exact: true }).waitFor();
  await confirm(page, '정자동').click();
  await chip(page, '정자동').waitFor();
});

test('the country opens step by step, down to a town that is then browsed as one', async () => {
  const page = await openRegions();
  await tab(page, '전국').click();
  await button(page, '서울').first().click();
  await page.getByText('25개 시·군·구').waitFor();
  await button(page, '강남구').click();
  await button(page, '강남구 이벤트 보기').waitFor();
  await button(page, '역삼1동').click();
  await button(page, '역삼1동 이벤트 보기').click();
  await chip(page, '역삼1동').waitFor();
  await untilTrue(async () => {
    const asked = (await world.calls('loadNearbySmallShops')).map(({ body }) => body);
    return asked.some(({ isNationwide, regionHint }) => !isNationwide && /역삼1동/.test(String(regionHint)));
  });
});

test('the map leads to what is near, and names the town that it is moved to', async () => {
  const page = await openRegions();
  await page.getByText('23개').waitFor();
  await button(page, '카페 느티').click();
  await page.getByText('현재 위치 175m').waitFor();
  await button(page, '길찾기').click();
  await page.getByText('어떤 지도로 길찾기를 하시겠습니까?').waitFor();
  await button(page, '취소').click();
  await button(page, '닫기').last().click();
  await page.getByText('현재 위치 175m').waitFor({ state: 'detached' });

  const map = await page.locator('canvas').last().boundingBox();
  assert.ok(map);
  for (const town of ['수내동', '판교동']) {
    // Northwards, along the edge that no marker stands on.
    await page.mouse.move(map.x + 12, map.y + 10);
    await page.mouse.down();
    await page.mouse.move(map.x + 12, map.y + 200, { steps: 6 });
    await restFinger(page);
    await page.mouse.up();
    await confirm(page, town).waitFor();
  }
});

/** Over the map, with so many fingers. */
async function swipe(page: Page, fingers: number, direction: 'up' | 'down'): Promise<void> {
  const map = await page.locator('canvas').last().boundingBox();
  assert.ok(map);
  const phone = await page.context().newCDPSession(page);
  const step = direction === 'up' ? -10 : 10;
  // A swipe that begins where the last one did is a tap and a pull to the map, and zooms.
  const start = map.y + 30 + fingers * 50;
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', moved: number) => {
    const ids = type === 'touchEnd' ? [] : Array.from({ length: fingers }, (_, id) => id);
    const touchPoints = ids.map((id) => ({ id, x: map.x + 20 + id * 60, y: start + moved * step }));
    return phone.send('Input.dispatchTouchEvent', { type, touchPoints });
  };
  await touch('touchStart', 0);
  for (let moved = 1; moved <= 18; moved++) await touch('touchMove', moved);
  await touch('touchEnd', 0);
}

test('what lies around is asked for again after a lost answer', async () => {
  const page = await world.phone();
  await logIn(page);
  await world.answer('map/nearby-markers', { status: 500 });
  await openRoute(page, 'RegionSelect');
  await page.getByText('동네 현황을 불러오지 못했어요.').waitFor();
  await button(page, '현재 위치 갱신').click();
  await page.getByText('165개').waitFor();
  await page.getByText('동네 현황을 불러오지 못했어요.').waitFor({ state: 'detached' });
});

test('one finger scrolls the page over the map, two move the map', async () => {
  const page = await openRegions({ viewport: { width: 360, height: 740 }, hasTouch: true, isMobile: true });
  await page.getByText('23개').waitFor();
  const map = page.locator('canvas').last();
  const before = await map.boundingBox();
  await swipe(page, 1, 'up');
  await page.waitForFunction((top) => {
    const maps = document.querySelectorAll('canvas');
    return (maps[maps.length - 1]?.getBoundingClientRect().top ?? top) < top - 50;
  }, before?.y ?? 0);
  await confirm(page, '정자동').waitFor();
  await swipe(page, 2, 'down');
  await confirm(page, '정자동').waitFor({ state: 'detached' });
});

test('the town’s news stand on a tab of Home', async () => {
  const page = await openRegions();
  await button(page, '정자동 소식 보기').click();
  await page.waitForURL(/Home/);
  await page.getByRole('tab', { selected: true }).filter({ hasText: '동네' }).waitFor();
});
