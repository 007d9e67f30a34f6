/*
 * Drives the app in a browser page as an advertiser and reads off the screen what it says about
 * their own events. One world serves the whole file and is reset before each test; counts such as
 * 6건 come from the data it starts with. Waiting for a text is itself the check, as it fails when
 * the text doesn't come.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, logIn, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

/**
 * A string matches any part of a text. Taking the last match keeps Playwright from refusing when
 * several elements fit.
 */
const says = (page: Page, words: string | RegExp) => page.getByText(words).last().waitFor();
const cards = (page: Page) => page.getByRole('button', { name: /기록:/ });
const choose = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).last().click();

async function openMyEvents(): Promise<Page> {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'MyRewardMarketList');
  return page;
}

test('an advertiser finds out what became of each event, and why one was sent back', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await page.getByRole('tab', { name: '설정', exact: true }).click();
  await button(page, /이벤트 현황/).click();
  await says(page, '6건');
  await choose(page, '승인 대기');
  await says(page, '1건');
  await says(page, '버터쿠키 선물 상자 사전 예약');
  await choose(page, '수정 요청·반려');
  await says(page, /^반려 사유: 배송 지역이 소개 글에 없습니다/);
  await choose(page, '승인');
  await says(page, '3건');

  await button(page, '검색').click();
  await page.getByLabel('내 이벤트 제목 검색').fill('케이크');
  await says(page, '1건');
  // Playwright refuses this if more than one card fits, so it also proves that the search left
  // one. The single step back below has to undo both presses.
  await cards(page).dblclick();
  await button(page, '수정하기').waitFor();
  await page.goBack();
  // What was looked for is still there.
  await says(page, '1건');
  await choose(page, '구인');
  await says(page, '선택한 상태의 이벤트가 없습니다.');
  // Folded, the search says why so few events are left.
  await button(page, '검색').click();
  await button(page, '구인 · 케이크').click();
  await button(page, '검색·유형 초기화').click();
  // The status 승인 outlasts the reset: three events come back, not all six.
  await says(page, '3건');
});

/** From the first step of a new registration. */
async function putAside(page: Page, title: string): Promise<void> {
  await says(page, '어떤 이벤트를 만들까요?');
  await button(page, '다음').click();
  await page.getByLabel('이벤트 제목', { exact: true }).fill(title);
  await button(page, '임시저장').click();
  await button(page, '네').click();
  await button(page, '확인').click();
  await openRoute(page, 'MyRewardMarketList');
}

test('each registration that was put aside goes on from there, also where a newer one waits', async () => {
  const page = await openMyEvents();
  await button(page, '새 이벤트 만들기').click();
  await putAside(page, '소금빵 반값');
  await button(page, '새 이벤트 만들기').click();
  // Saying no to taking the draft over brings the question about deleting it. A second no keeps
  // it, so that two drafts exist from here on.
  for (const question of ['임시 저장된 글을 가져오시겠습니까?', '임시 저장된 글을 삭제하시겠습니까?']) {
    await says(page, /^소금빵 반값\s\d{4}\. \d{1,2}\. \d{1,2}\. 저장$/);
    await says(page, question);
    await button(page, '아니요').click();
  }
  await putAside(page, '버터쿠키 하나 더');
  // putAside presses 다음 once, so the draft waits at step 2 of 11. The locator is looked up anew at
  // each use and serves again after the way back.
  const newer = button(page, /^작성 중 초안 이어가기 · 2\/11\s*버터쿠키 하나 더$/);
  await newer.waitFor();
  await button(page, /^작성 중 초안 이어가기 · 2\/11\s*소금빵 반값$/).click();
  await page.waitForURL(/EventAdd2/);
  assert.equal(await page.getByLabel('이벤트 제목', { exact: true }).last().inputValue(), '소금빵 반값');
  await page.goBack();
  await says(page, '6건');
  await newer.waitFor();
});

test('events that could not be read are said to be safe, and come when asked for again', async () => {
  await world.answer('loadMyEventList', { status: 403, body: { code: 'OWNER_MISMATCH' } });
  const page = await openMyEvents();
  await says(page, '현재 계정의 소유 권한 확인 필요 · HTTP 403 · OWNER_MISMATCH');
  // A list that is null counts as a failure, not as an empty one.
  await world.answer('loadMyEventList', { status: 200, body: { myEventList: null } });
  await button(page, '다시 불러오기').click();
  await says(page, '내역을 불러오지 못했어요. 신청은 삭제되지 않았습니다.');
  // The page of a Wi-Fi stands there for no answer, which members are told wherever they are.
  await world.answer('loadMyEventList', { status: 200, body: '<html>Wi-Fi</html>' });
  await button(page, '다시 불러오기').click();
  await button(page, '확인').click();
  await says(page, '조회 응답 확인 필요 · HTTP 0 · READ_FAILED');
  assert.equal(await page.getByText('0건').count(), 0);
  // No new answer is set here: the last one is used up, and the world's own six events come.
  await button(page, '다시 불러오기').click();
  await says(page, '6건');
  // What is there stays when it can't be read anew.
  await world.answer('loadMyEventList', { status: 503, times: 9 });
  // Listening starts before the connection comes back, or the response could pass unnoticed.
  const asked = page.waitForResponse('**/loadMyEventList');
  await page.context().setOffline(true);
  await page.context().setOffline(false);
  await asked;
  // The refusal gets time to reach the screen, since isVisible looks once and doesn't wait.
  await page.waitForTimeout(300);
  assert.equal(await page.getByText('6건').isVisible(), true);
});
