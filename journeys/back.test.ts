import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, isAtHome, logIn, MEMBER, openRoute, openWorld } from './world.ts';

const world = openWorld();

/** Without a pause between two presses, nor a look at what they do. */
const pressBack = (page: Page, times = 1) =>
  page.evaluate((times) => {
    for (let press = 0; press < times; press += 1) history.back();
  }, times);

test('Back closes what lies on top, and only then leads to the page before', async () => {
  const page = await world.phone();
  await logIn(page);
  const tabs = page.getByRole('tablist', { name: '주 메뉴' });
  await tabs.getByRole('tab', { name: '홈', exact: true }).click();
  const guide = page.getByLabel('40포인트 온보딩');
  await button(page, '시작 가이드 다시 보기').click();
  await guide.waitFor();
  await page.goBack();
  await guide.waitFor({ state: 'detached' });

  // Closed by its own button, it leaves nothing behind that Back would have to pass.
  await button(page, '시작 가이드 다시 보기').click();
  await button(page, '건너뛰기').click();
  await guide.waitFor({ state: 'detached' });
  await tabs.getByRole('tab', { name: '보상마켓', exact: true }).click();
  await button(page, /지역 변경$/)
    .first()
    .click();
  const search = page.getByLabel('주소', { exact: true });
  await page.getByText('주소로 동네 찾기').click();
  await search.waitFor();
  await page.goBack();
  await search.waitFor({ state: 'detached' });
  await page.getByText('주소로 동네 찾기').waitFor();

  await page.goBack();
  await page.getByText('주소로 동네 찾기').waitFor({ state: 'detached' });
  await isAtHome(page);
  assert.equal(await tabs.getByRole('tab', { selected: true }).getAttribute('aria-label'), '보상마켓');
});

test('a reload that is under way takes place, whatever closes meanwhile', async () => {
  const page = await world.phone();
  await logIn(page);
  await page.getByRole('tab', { name: '홈', exact: true }).click();
  await button(page, '시작 가이드 다시 보기').click();
  const guide = page.getByLabel('40포인트 온보딩');
  await guide.waitFor();
  // The new page comes when the guide has closed beneath it, and the history would have been tidied up.
  await page.route(page.url(), async (route) => {
    await wait(700);
    await route.continue();
  });
  await button(page, '건너뛰기').evaluate((skip: HTMLElement) => void setTimeout(() => skip.click(), 200));
  await page.reload();
  await isAtHome(page);
});

test('Back brings back nothing of a registration that has ended', async () => {
  const giveUpRegistration = async (page: Page) => {
    for (const step of ['EventAdd1', 'EventAdd2']) {
      await openRoute(page, step);
      await page.waitForURL(`**/${step}`);
    }
    await button(page, '이벤트 등록 취소').click();
    await button(page, '등록 취소').click();
    await isAtHome(page);
    await page.waitForURL(/Home/);
  };
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  const opened = page.waitForEvent('popup');
  await page.evaluate(() => void window.open('/'));
  await giveUpRegistration(page);
  await pressBack(page);
  await page.waitForURL('about:blank');

  // Nothing lies beyond the first page of this tab.
  const tab = await opened;
  await isAtHome(tab);
  await giveUpRegistration(tab);
  const passed = tab.waitForURL(/EventAdd/);
  await pressBack(tab);
  await passed;
  await tab.waitForURL(/Home/);
  await isAtHome(tab);
});

test('Back leads home from the event that was just registered', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  const { readEvent } = await import('@/event/eventRecord');
  const registered = { event: readEvent({ rmId: 5001 }), pendingReview: true, registResultCode: '' };
  await openRoute(page, 'EventAddComplete', registered);
  await button(page, '등록한 이벤트 보기').click();
  await page.waitForURL(/rmId=5001/);
  await page.goBack();
  await page.waitForURL(/Home/);
  await isAtHome(page);
});

test('Back leads through pages on which something lay, however fast it is pressed', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  const isAt = (route: string) => page.waitForURL(new RegExp(`/${route}(\\?|$)`));
  const write = async (row: RegExp, label: string, text: string) => {
    await button(page, row).first().click();
    const field = page.getByRole('textbox', { name: label, exact: true });
    await field.fill(text);
    await button(page, '저장').click();
    await field.waitFor({ state: 'detached' });
  };
  await page.getByRole('tab', { name: '홈', exact: true }).click();
  await button(page, '광고주로 시작하기').click();
  await button(page, '명함 없이 광고주 등록 시작').click();
  await write(/^상호명/, '상호 수정', '하늘분식');
  await write(/^사업장 주소/, '주소 수정', '경기도 성남시 분당구 정자로 5');
  await page.getByRole('checkbox', { name: /약정을 확인했습니다/ }).click();
  await button(page, '다음').click();
  await isAt('EventAdd0Complete');
  await page.getByLabel('메뉴명과 가격').fill('떡볶이 4500');
  await button(page, '메뉴 직접 입력으로 초안 만들기').click();
  await button(page, '떡볶이 내용 수정').click();
  await write(/^이름 · 가격/, '가격', '5000');
  await button(page, '메뉴판 사진 올리기').click();
  await button(page, '새 메뉴 만들기').click();
  await isAt('EventAdd0_5');
  await pressBack(page);
  await isAt('EventAdd0_5Analyze');
  await button(page, '떡볶이 내용 수정').click();
  await button(page, /^이름 · 가격/)
    .first()
    .click();
  const price = page.getByRole('textbox', { name: '가격', exact: true });
  await price.waitFor();
  await pressBack(page, 2);
  await price.waitFor({ state: 'detached' });
  await isAt('EventAdd0Complete');
  await pressBack(page);
  await page.waitForURL(/Home/);
  await isAtHome(page);
});
