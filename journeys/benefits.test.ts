/*
 * Walks a browser page through the benefits tab and the information hub, pressing what a member
 * would press, and compares what the screen says with what the server counted. A planted answer
 * has to be in place before the press that is to meet it; afterwards points and calls are read
 * from the world, not from the page. The tests share one world, and the reset before each lets the
 * counts of calls start afresh.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  button,
  logIn,
  logInOnTheWay,
  loseAnswer,
  MEMBER,
  openRoute,
  openWorld,
  tryAgain,
  withOlderInterface,
} from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

/**
 * A regular expression ignores `exact`, so patterns still match a part of a text. `last()` takes
 * the latest match in the document, as waiting on a locator with several matches would throw.
 */
const text = (page: Page, words: string | RegExp) => page.getByText(words, { exact: true }).last();
const pointsOf = async (): Promise<number> => (await world.member(MEMBER)).points;

/**
 * The campaign asks to be read to its end, and bringing this part into view is what counts as
 * reading. The presses that join come after it.
 */
const readToEnd = (page: Page) => page.getByText('안내 사항').evaluate((part) => part.scrollIntoView());

test('a benefit is taken part in elsewhere and paid once, however often it is pressed', async () => {
  await world.answer('loadViewBenefitList', { status: 500 });
  const page = await world.phone({ prepare: withOlderInterface });
  await logInOnTheWay(page);
  await page.getByRole('tab', { name: '혜택적립' }).click();
  await text(page, /혜택 목록을 불러오지 못했습니다/).waitFor();
  await tryAgain(page);
  // Each card promises what its campaign pays.
  await text(page, '참여 보상 +11원').waitFor();
  await button(page, /동네책방 뉴스레터 신청하기/).click();
  await text(page, '캠페인 내용을 끝까지 확인해 주세요.').waitFor();
  await readToEnd(page);

  const partner = page.context().waitForEvent('page');
  await button(page, '캠페인 참여하러 가기').dblclick();
  await (await partner).getByText(/참여해 주셔서 고맙습니다/).waitFor();
  // Taken before the first attempt at being paid: a refusal, a lost answer and two double presses
  // may together add 40 points, so 1000 would become 1040.
  const before = await pointsOf();
  await world.answer('confirmParticipationBenefit', { status: 400 });
  await button(page, '40포인트 적립하기').click();
  await text(page, '캠페인 포인트 적립이 실패하였습니다.').waitFor();
  await button(page, '확인').click();
  await loseAnswer(page, 'confirmParticipationBenefit');
  await button(page, '40포인트 적립하기').dblclick();
  await text(page, /적립 결과를 확인하지 못했어요/).waitFor();
  await button(page, '40포인트 적립하기').dblclick();
  await text(page, '캠페인 포인트 적립이 완료되었습니다.').waitFor();
  await button(page, '확인').click();
  await text(page, '이미 참여한 캠페인입니다.').waitFor();
  assert.equal(await pointsOf(), before + 40);
  assert.equal((await world.calls('requestParticipationBenefit')).length, 1);
});

test('a partner page that the browser held back opens at the next press, and nobody joins twice', async () => {
  // Browsers refuse a new page whose press lies too far back; the one of the journeys lets everything through.
  const holdFirstBack = (page: Page) =>
    page.addInitScript(() => {
      // The first call puts the real function back and returns null, as a blocked page does, so
      // the second press gets through. An init script runs again in each new document, so a
      // navigation would arm this anew.
      const { open } = window;
      Object.defineProperty(navigator, 'userActivation', { value: { isActive: false } });
      window.open = () => {
        window.open = open;
        return null;
      };
    });
  const page = await world.phone({
    prepare: async (opened) => {
      await withOlderInterface(opened);
      await holdFirstBack(opened);
    },
  });
  await logInOnTheWay(page);
  await page.getByRole('tab', { name: '혜택적립' }).click();
  await button(page, /동네책방 뉴스레터 신청하기/).click();
  await readToEnd(page);
  await button(page, '캠페인 참여하러 가기').click();
  await text(page, /캠페인 페이지를 열지 못했어요/).waitFor();
  const partner = page.context().waitForEvent('page');
  await button(page, '캠페인 참여하러 가기').click();
  // With a null opener the partner's page has no handle on the app's window.
  assert.equal(await (await partner).evaluate(() => window.opener), null);
  await button(page, '40포인트 적립하기').waitFor();
  assert.equal((await world.calls('requestParticipationBenefit')).length, 1);
});

test('in a web view that knows no second page, a partner’s page opens in the app’s place', async () => {
  const page = await world.phone({
    prepare: async (opened) => {
      await withOlderInterface(opened);
      // Calling it would throw here, so the app has to move its own page. The wait for the same
      // page's address below shows that it did.
      await opened.addInitScript(() => Object.assign(window, { open: undefined }));
    },
  });
  await logInOnTheWay(page);
  await page.getByRole('tab', { name: '혜택적립' }).click();
  await button(page, /동네책방 뉴스레터 신청하기/).click();
  await readToEnd(page);
  await button(page, '캠페인 참여하러 가기').click();
  await page.waitForURL('**/partners/*');
});

test('the information hub leads from a category to its entries, their quiz and their event', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'Home', { initialTab: '홍보판' });
  // Planted before the category is pressed, since that press asks for the list. The retry then
  // gets the real one.
  await world.answer('information/list', { status: 500 });
  await button(page, '선거정보').click();
  await text(page, '불러올 수 없습니다.').waitFor();
  await tryAgain(page);
  await button(page, /한누리 후보/)
    .first()
    .click();
  await text(page, '동네 도서관 밤 10시까지 운영').waitFor();
  await button(page, '사진·소개 더 보기').click();
  await page.waitForURL(/\/event\?rmId/);
  await page.goBack();
  await button(page, '후보자를 알아보는 퀴즈').click();
  await button(page, '동네 도서관').click();
  await text(page, '제출 완료').waitFor();
  await button(page, '확인').click();
  await button(page, '뒤로 가기').click();
  await button(page, '뒤로 가기').click();
  await button(page, '이벤트/캠페인').click();
  await button(page, /소금빵 5개 묶음/).click();
  await page.getByRole('link', { name: '정자동빵집 · 오늘의 메뉴' }).waitFor();
});

test('the quiz of news without a reward neither promises points nor tells of any', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'Home', { initialTab: '홍보판' });
  await button(page, '지역소식').click();
  await button(page, /함께 읽는 모임/).click();
  await button(page, '퀴즈 참여').click();
  // Neither `isVisible` nor `count` waits. Without this line, the count of zero below would also
  // hold for a quiz that isn't drawn yet.
  await button(page, '책방 봄볕').waitFor();
  assert.equal(await text(page, '보상 없음').last().isVisible(), true);
  assert.equal(await text(page, /40P 받기/).count(), 0);
  await button(page, '책방 봄볕').click();
  await button(page, /정답이에요/).click();
  await button(page, '퀴즈 참여').waitFor();
});
