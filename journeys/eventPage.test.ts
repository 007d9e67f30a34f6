import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { button, isAtHome, logIn, logInOnTheWay, MEMBER, openWorld, pressAtEnd, untilTrue } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const QUIZ_EVENT = 5001;
const VISIT_EVENT = 5002;
/** An event of a shop that the member has never written to. */
const CAFE_EVENT = 5004;

/** Opens an event as a member who follows a link to it. */
async function openEvent(rmId: number, options: Parameters<typeof world.phone>[0] = {}): Promise<Page> {
  const page = await world.phone({ ...options, path: `/event?rmId=${rmId}` });
  await logInOnTheWay(page);
  return page;
}

const reportsOf = async (name: string) =>
  (await world.calls('rewardMarket/rm-analytics')).filter(({ body }) => body.event_name === name);

/** A heart shows at once what its member wants; the server has it a little later. */
async function keep(page: Page): Promise<void> {
  const kept = page.waitForResponse((answer) => /changeEventFavor$/.test(answer.url()) && answer.ok());
  await button(page, '관심 이벤트 저장').click();
  await kept;
  await button(page, '관심 이벤트 저장 취소').waitFor();
}

test('the button opens the event’s story once the member has seen the whole page', async () => {
  const page = await openEvent(QUIZ_EVENT);
  await page.getByText('이벤트 내용을 끝까지 확인해 주세요.').waitFor();
  // The market beneath names the same price.
  await page.getByText('9,900원', { exact: true }).filter({ visible: true }).waitFor();
  assert.equal(await button(page, '이벤트 알아보기').count(), 0);
  const map = page.locator('canvas');
  assert.equal(await map.count(), 0, 'a map far below the screen is not started');

  await pressAtEnd(page, '이벤트 알아보기');
  await map.waitFor({ state: 'attached' });
  await page.getByText('이벤트 안내').waitFor();
  await untilTrue(async () => (await reportsOf('rm_event_cta_click')).length === 1);

  // Only the next visit begins at its beginning.
  const reloaded = page.waitForResponse('**/loadEvent');
  await page.keyboard.press('Escape');
  await reloaded;
  await page.getByText('이벤트 안내').waitFor({ state: 'detached' });
  await button(page, '이벤트 알아보기').click();
  await page.getByText('이벤트 안내').waitFor();
});

test('an event that was opened without a connection is loaded once that is back', async () => {
  const page = await world.phone();
  await logIn(page);
  const cake = page.getByText('딸기 생크림 케이크 예약하면 20% 할인').first();
  await cake.waitFor();
  let backAt = Number.POSITIVE_INFINITY;
  // A line that is back may carry nothing yet for some seconds.
  await page.route('**/loadEvent', (route) => (Date.now() < backAt + 2500 ? route.abort() : route.continue()));
  await cake.click();
  const notice = page.getByText(/^최신 정보를 불러오지 못해/);
  await notice.waitFor();
  await page.context().setOffline(true);
  backAt = Date.now();
  await page.context().setOffline(false);
  await notice.waitFor({ state: 'detached' });
});

test('a page at rest draws nothing, neither does Home beneath it', async () => {
  const page = await openEvent(QUIZ_EVENT);
  // The market beneath names the same price.
  await page.getByText('9,900원', { exact: true }).filter({ visible: true }).waitFor();
  const browser = await page.context().newCDPSession(page);
  await browser.send('Performance.enable');
  const countDrawn = async () => {
    const { metrics } = await browser.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'RecalcStyleCount')?.value;
  };
  const countRunning = () =>
    page.evaluate(() => document.getAnimations().filter(({ playState }) => playState === 'running').length);
  // The pictures turn every few seconds, and rest in between.
  await untilTrue(async () => {
    const before = await countDrawn();
    await wait(1000);
    // Whoever asks for animations has the page look at its styles: that comes last.
    return (await countDrawn()) === before && (await countRunning()) === 0;
  });
});

test('on a small phone the price is seen at once, however much the shop tells', async () => {
  const texts = {
    title: '볼륨매직 오픈기념 첫 방문 손님 할인',
    copywrite:
      '볼륨매직, 30% 할인으로 84,000원. 선착순 20명, 2027-01-15까지 매장에 들러 방문 인증을 하면 +40P를 받아요.',
  };
  const prepare = (page: Page) =>
    page.route('**/loadEvent', async (route) => {
      const response = await route.fetch();
      await route.fulfill({ response, json: { ...(await response.json()), ...texts } });
    });
  const page = await openEvent(CAFE_EVENT, { viewport: { width: 360, height: 640 }, prepare });
  await page.getByText(texts.copywrite).waitFor();
  const price = await page.getByText('5,500원', { exact: true }).filter({ visible: true }).first().boundingBox();
  const question = await button(page, '채팅문의').boundingBox();
  // Nothing lies over it: the button for questions begins where the page ends.
  assert.ok(price && question && price.y + price.height <= question.y, JSON.stringify({ price, question }));
});

test('a heart is kept by the server, and stays empty when the server refuses', async () => {
  const page = await openEvent(QUIZ_EVENT);
  await world.answer('changeEventFavor', { status: 500 });
  await button(page, '관심 이벤트 저장').click();
  await keep(page);
  await page.reload();
  await button(page, '관심 이벤트 저장 취소').waitFor();
});

test('a heart that was turned elsewhere is turned on the page that the member comes back to', async () => {
  const page = await openEvent(CAFE_EVENT);
  await button(page, '관심 이벤트 저장').waitFor();
  await button(page, '채팅문의').click();
  await page.waitForURL(/\/Chat/);
  const elsewhere = await page.context().newPage();
  await elsewhere.goto(`${world.url()}/event?rmId=${CAFE_EVENT}`);
  await keep(elsewhere);
  await page.goBack();
  await button(page, '관심 이벤트 저장 취소').waitFor();
});

test('the advertiser can be written to, in one and the same room', async () => {
  const page = await openEvent(CAFE_EVENT);
  await world.answer('createChatInquiry', { status: 500 });
  await button(page, '채팅문의').click();
  await page.getByText('요청을 처리할 수 없습니다.').waitFor();
  await button(page, '확인').click();

  await button(page, '채팅문의').click();
  await page.waitForURL(/\/Chat/);
  const composer = page.getByLabel('메시지', { exact: true });
  const write = async (text: string) => {
    await composer.fill(text);
    await composer.press('Enter');
    await page.getByText(text).last().waitFor();
  };
  await write('포장도 되나요?');
  await page.goBack();
  await button(page, '채팅문의').click();
  await page.getByText('포장도 되나요?').last().waitFor();
  await write('두 개요');
  await untilTrue(async () => (await world.calls('socket:SendChat')).length > 1);
  assert.equal((await world.calls('socket:CreateChatRoom')).length, 1);
  // The room has the name of a person: which event they mean is said once.
  const said = (await world.calls('socket:SendChat')).map(({ body }) => String(body.chatting));
  assert.deepEqual([said.length, said[1]], [2, '두 개요']);
  assert.match(said[0] ?? '', /^\[.+ · .+ 문의\]\n포장도 되나요\?$/);
});

test('the shop’s own page is introduced by name, and a press opens it', async () => {
  const page = await openEvent(QUIZ_EVENT);
  const opened = page.context().waitForEvent('page');
  await page.getByRole('link', { name: '정자동빵집 · 오늘의 메뉴' }).click();
  assert.match((await opened).url(), /\/shops\/jeongja-bakery$/);
});

test('an event that is gone says so and closes', async () => {
  const page = await openEvent(9999);
  await page.getByText('존재하지 않거나 삭제된 이벤트입니다.').waitFor();
  await button(page, '확인').click();
  await isAtHome(page);
});

test('a member starts a visit, and proves it at the shop', async () => {
  const page = await openEvent(VISIT_EVENT, { geolocation: { latitude: 37.4, longitude: 127.1 } });
  await button(page, /\+40P 참여하기/)
    .last()
    .click();
  await page.getByText('참여 시작').waitFor();
  await button(page, '확인').click();
  await page.getByText('참여 진행 중').first().waitFor();

  await button(page, '방문 인증하기').click();
  await page.getByText('매장 근처에서 다시 인증해 주세요').waitFor();
  await button(page, '확인').click();
  await page.context().setGeolocation({ latitude: 37.36645, longitude: 127.10815 });
  await button(page, '방문 인증하기').click();
  await page.getByText('방문 인증 성공').waitFor();
  assert.equal((await world.member(MEMBER)).points, 1040);
  await button(page, '확인').click();
  await button(page, '주문판 보기').waitFor();
});
