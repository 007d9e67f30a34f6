import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { button, isAtHome, logIn, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const guide = (page: Page) => page.getByLabel('40포인트 온보딩');

async function meetGuide(): Promise<Page> {
  const page = await world.phone({ isNewcomer: true });
  await logIn(page);
  await page.getByText('1 / 6').waitFor();
  return page;
}

async function readToEnd(page: Page): Promise<void> {
  for (let scene = 2; scene <= 6; scene++) {
    await button(page, '다음').click();
    await page.getByText(`${scene} / 6`).waitFor();
  }
  await button(page, '시작하기').click();
}

test('a newcomer is led to the event that the guide shows, and is met by it only once', async () => {
  const page = await meetGuide();
  await page.getByText('발견', { exact: true }).waitFor();
  await readToEnd(page);
  const title = await page
    .getByAltText(/ 승인 이벤트 미디어$/)
    .first()
    .getAttribute('alt');
  await button(page, '+40포인트 적립 참여하기').click();
  await page.waitForURL(/event\?rmId=/);
  await page.getByText(String(title).replace(' 승인 이벤트 미디어', '')).last().waitFor();
  await page.goBack();
  await page.reload();
  await isAtHome(page);
  await page.getByRole('tab', { name: '홈', exact: true }).click();
  assert.equal(await guide(page).count(), 0);

  await button(page, '시작 가이드 다시 보기').click();
  await page.getByText('1 / 6').waitFor();
});

test('a guide without an event to show ends at the reward market', async () => {
  await world.answer('reward-market/live-events', { status: 500, times: 9 });
  const page = await meetGuide();
  await readToEnd(page);
  await page.getByText('이벤트 연결을 확인할 수 없어요').waitFor();
  await button(page, '보상마켓 둘러보기').click();
  await guide(page).waitFor({ state: 'detached' });
  const selected = page.getByRole('tablist', { name: '주 메뉴' }).getByRole('tab', { selected: true });
  assert.equal((await selected.innerText()).trim(), '보상');
});

test('whoever skips the guide is left alone, and finds it again at its beginning', async () => {
  const page = await meetGuide();
  await button(page, '다음').click();
  await button(page, '가이드 음성 끄기').click();
  assert.equal(await page.getByText(/다시 듣기/).count(), 0);
  await page.keyboard.press('Escape');
  await guide(page).waitFor({ state: 'detached' });

  await page.getByRole('tab', { name: '홈', exact: true }).click();
  await button(page, '시작 가이드 다시 보기').click();
  await page.getByText('1 / 6').waitFor();
  await button(page, '건너뛰기').click();
  await page.reload();
  await page.getByRole('tab', { name: '홈', exact: true }).click();
  await button(page, '시작 가이드 다시 보기').waitFor();
  assert.equal(await guide(page).count(), 0);
});
