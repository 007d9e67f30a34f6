/*
 * Checks the market's list of events and shops as a member uses it: paging, search, order,
 * regions, and the visits that earn points. Most tests open it with openMarket, act through the
 * small helpers below, and compare what is drawn with the requests the world has counted. Scroll
 * position is a main concern, so it is set, read and waited for on the list element and not on the
 * window. Some tests hold back, refuse or cut off answers, or change the clock, the place or the
 * size of the window. The world is shared and reset before each test.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { BrowserContextOptions, Page } from 'playwright-core';
import { button, JEONGJA, logIn, MEMBER, openWorld, untilTrue } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const shops = (page: Page) => page.getByRole('button', { name: /매장 정보 보기$/ });
const search = (page: Page) => page.getByLabel('매장·업종·주소 검색');
/**
 * Several lists can be in the document at once, and the last one is taken; standsAt follows the
 * same rule.
 */
const list = (page: Page) => page.getByTestId('reward-market-list').last();
const says = (page: Page, text: string | RegExp) => page.getByText(text).last().waitFor();

async function openMarket(options: BrowserContextOptions = {}): Promise<Page> {
  const page = await world.phone(options);
  await logIn(page);
  return page;
}

/** The first events on show that pay points, by their cards. */
const eventsOn = async (page: Page) => {
  // Cards are told apart from other buttons by their text, which begins with 40P and ends with a
  // date such as 2030.01.31.
  const cards = page.getByRole('button').filter({ visible: true, hasText: /^40P.* - \d{4}\.\d\d\.\d\d$/ });
  // Those that lie further down are drawn after the first.
  await cards.nth(8).waitFor();
  // Nine is the number waited for above. Without the cut, cards drawn later would make two
  // readings of the same list differ.
  return (await cards.allTextContents()).slice(0, 9);
};

/** Ends when the page has heard of it, as nobody scrolls and leaves within one frame. */
const scrollTo = (page: Page, top: number) =>
  list(page).evaluate((element, y) => {
    element.scrollTop = y;
    // Scroll events are sent with a later frame, so a listener added after the change still hears
    // it. Nothing is sent if the list already stands at that height, and the promise would then
    // not end. The timeout lets the page's own listeners run first.
    return new Promise((heard) => element.addEventListener('scroll', () => setTimeout(heard), { once: true }));
  }, top);
const scrolled = (page: Page) => list(page).evaluate((element) => element.scrollTop);
/**
 * Waits for the exact position, as a list that is drawn again may get its place back a little
 * later.
 */
const standsAt = (page: Page, top: number) =>
  page.waitForFunction((y) => {
    const lists = document.querySelectorAll('[data-testid=reward-market-list]');
    return lists[lists.length - 1]?.scrollTop === y;
  }, top);

/** Browses a province or the whole country. */
async function browse(page: Page, region: string) {
  await button(page, /지역 변경$/)
    .last()
    .click();
  // For the whole country both clicks look for the same word: first its first visible match, then
  // its last.
  await page.getByText('전국', { exact: true }).filter({ visible: true }).first().click();
  await page.getByText(region, { exact: true }).filter({ visible: true }).last().click();
  await button(page, /이벤트 보기$/)
    .last()
    .click();
}

/** Another app comes to the front, and this one again. */
const leaveAndReturn = (page: Page) =>
  page.evaluate(() => {
    for (const state of ['hidden', 'visible']) {
      // An own property of the document hides the browser's value. It has to be configurable, as
      // the second round defines it again.
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });

test('events and shops of the town stand in the list, and every way back leads to the same place', async () => {
  const page = await openMarket();
  await button(page, '정자동 · 지역 변경').waitFor();
  await says(page, '반경 3km · 매장 165곳 · 50곳 보기');
  await page.getByText('이벤트 보기', { exact: true }).waitFor();

  await scrollTo(page, 400);
  // The switch above the list makes room, and the list moves up by as much.
  await page.getByLabel('사용자 모드').first().waitFor({ state: 'detached' });
  // A click scrolls to its target by itself, so the scrolling is done beforehand; otherwise the
  // place read next would not be the one that was left.
  await button(page, /참나무 화덕/).scrollIntoViewIfNeeded();
  const place = await scrolled(page);
  await button(page, /참나무 화덕/).click();
  await page.waitForURL(/event/);
  await page.goBack();
  await button(page, /참나무 화덕/).waitFor();
  await standsAt(page, place);

  await scrollTo(page, 2500);
  await page.getByRole('tab', { name: '홈', exact: true }).click();
  await page.getByText('지금 만나는 이벤트').waitFor();
  await page.getByRole('tab', { name: '보상마켓' }).click();
  await shops(page).first().waitFor();
  await standsAt(page, 2500);
  // Neither the event's page nor the change of tabs may load again, so one request for each path
  // covers the whole test.
  for (const path of ['loadNearbySmallShops', 'loadHomeEventList'])
    assert.equal((await world.calls(path)).length, 1, `${path}: what came a moment ago holds`);
});

test('every event of the town is found: page by page, by what comes first, and by its name', async () => {
  const page = await openMarket();
  const chicken = button(page, /옛날통닭 두 마리/);
  // Ten events are added with each press: 10 of 24, then 20, then all 24, after which the button
  // is gone.
  await button(page, '이벤트 더 보기 (24개 중 10개)').click();
  await chicken.waitFor();
  await button(page, '이벤트 더 보기 (24개 중 20개)').scrollIntoViewIfNeeded();
  const place = await scrolled(page);
  await page.getByRole('tab', { name: '홈', exact: true }).click();
  await page.getByText('지금 만나는 이벤트').waitFor();
  await page.getByRole('tab', { name: '보상마켓' }).click();
  // The list must come back with its second ten events still open, or it would be too short for
  // this position.
  await standsAt(page, place);
  await button(page, '이벤트 더 보기 (24개 중 20개)').click();
  await button(page, /^이벤트 더 보기/).waitFor({ state: 'detached' });

  // A price with its comma and a word from the name are searched together, and one event remains.
  await search(page).fill('19,900 통닭');
  await says(page, '검색한 이벤트 1개');
  await chicken.waitFor();
  await search(page).fill('');
  await button(page, '이벤트 더 보기 (24개 중 10개)').waitFor();
  // All 24 events were open before the search. Emptying it starts again with the first ten, and
  // the chicken is not among them.
  assert.equal(await chicken.count(), 0);
  await button(page, /^정렬: /).click();
  await page.getByText('마감임박순', { exact: true }).filter({ visible: true }).last().click();
  // By deadline the same event stands among the first, so it is found without opening more.
  await chicken.waitFor();
});

test('pages of fifty follow each other, and each begins with its first shop', async () => {
  const page = await openMarket();
  const next = button(page, '다음 50곳 보기');
  // Cards follow their button a little later.
  const turnPage = async () => {
    const first = await shops(page).first().getAttribute('aria-label');
    await next.click();
    // The old first shop has to go before the new cards are read, or the same page would be
    // counted twice.
    await button(page, first ?? '').waitFor({ state: 'detached' });
    await page.getByTestId('reward-market-card-0').waitFor();
  };
  const names = new Set<string | null>();
  for (const count of [50, 50, 50, 15]) {
    await says(page, `반경 3km · 매장 165곳 · ${count}곳 보기`);
    // The line with the count can change before the cards do, so the cards themselves are counted
    // before their names are read.
    await page.waitForFunction(
      (shown) => document.querySelectorAll('[data-testid^=reward-market-card]').length === shown,
      count,
    );
    const shown = await shops(page).evaluateAll((cards) => cards.map((card) => card.ariaLabel));
    for (const name of shown) names.add(name);
    // The last page has 15 shops and no button to press.
    if (count < 50) break;
    await turnPage();
  }
  // 50 + 50 + 50 + 15 makes 165 different names. A shop shown on two pages would leave the set
  // smaller.
  assert.equal(names.size, 165);
  assert.equal(await next.count(), 0);
  await button(page, /^정렬: /).click();
  await page.getByText('인기순', { exact: true }).filter({ visible: true }).last().click();
  // What is most popular stands on the first page.
  await says(page, '반경 3km · 매장 165곳 · 50곳 보기');
  await turnPage();
  // Choosing a kind on the second page leads back to the top of the list.
  await button(page, '전체').click();
  await standsAt(page, 0);
});

test('chip, order and search outlast a renewed session, another region and a lost connection', async () => {
  const page = await openMarket();
  await button(page, '음식·음료').click();
  await button(page, '정렬: 거리순').click();
  await page.getByText('최신순').click();
  await search(page).fill('커피');
  await says(page, /‘커피’ 검색 결과 \d곳 중/);
  const found = await shops(page).count();

  // The session's access ends just before the connection does, so the return to the app can
  // neither renew it nor load anything. The shops found so far must stay.
  await world.expire(MEMBER, 'access');
  await page.context().setOffline(true);
  await leaveAndReturn(page);
  assert.equal(await shops(page).count(), found);
  await page.context().setOffline(false);

  await browse(page, '전국');
  await button(page, '전국 · 지역 변경').waitFor();
  await says(page, /‘커피’ 검색 결과 \d+곳 중/);
  // Several requests may need a new session after the connection is back, yet it is renewed once.
  assert.equal((await world.calls('refresh')).length, 1);
  await button(page, '정렬: 최신순').last().waitFor();
  assert.equal(await search(page).last().inputValue(), '커피');
  assert.equal(await button(page, '음식·음료').last().getAttribute('aria-pressed'), 'true');
  await button(page, /^연남 모퉁이커피, .* 매장 정보 보기$/).waitFor();
});

test('whoever goes from one kind of shops back to the events sees that all kinds are chosen', async () => {
  const page = await openMarket();
  await button(page, '기타').click();
  await button(page, '이벤트 보기').click();
  const all = button(page, '전체');
  // The chip counts as back in view when its left edge is at 0 or further right. Without a box the
  // value is -1, and the waiting goes on.
  await untilTrue(async () => ((await all.boundingBox())?.x ?? -1) >= 0);
  assert.equal(await all.getAttribute('aria-pressed'), 'true');
});

test('a shop that was searched for opens at the first press, though the keyboard goes at its beginning', async () => {
  const page = await openMarket({ viewport: { width: 360, height: 740 }, isMobile: true, hasTouch: true });
  await search(page).tap();
  await search(page).fill('빠른인쇄복사');
  await page.getByText('이벤트 보기', { exact: true }).waitFor({ state: 'detached' });
  // The place is measured while the search field still has the focus. Press and release then
  // happen at this point, even if the page moves in between.
  const place = await shops(page).first().boundingBox();
  assert.ok(place);
  // Twelve pixels below the upper edge, a small shift of the cards would be enough for the release
  // to miss the shop.
  await page.mouse.move(place.x + 100, place.y + 12);
  await page.mouse.down();
  // The thumb stays until the page has drawn whatever the end of typing changes.
  await page.evaluate(async () => {
    await new Promise((heard) => setTimeout(heard));
    for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame);
  });
  await page.mouse.up();
  await page.getByText('영업시간').or(page.getByText('무료 노출 업체')).first().waitFor();
});

test('no shop is ever shown under the name of another region', async () => {
  const page = await openMarket();
  await shops(page).first().waitFor();
  // The answer is held before the region changes, so the page has to show the new name while it
  // has no shops for it yet.
  const answer = world.hold('loadNearbySmallShops');
  await browse(page, '울산');
  await button(page, /^울산.* 지역 변경$/).waitFor();
  // This count does not wait. It is taken after the heading changed and before the answer is
  // released, when old shops would still be seen.
  assert.equal(await page.getByRole('button', { name: /매장 정보 보기$/ }).count(), 0);
  answer.release();
  await says(page, '조건에 맞는 상점이 없습니다.');
  assert.equal(await button(page, /참나무 화덕/).count(), 0);

  await page.reload();
  await button(page, /^울산.* 지역 변경$/).waitFor();
  // Distances are still the member's own, not those from the middle of the province.
  assert.deepEqual((await world.calls('loadNearbySmallShops')).at(-1)?.body.coordinate, JEONGJA);
});

test('a shop picked on the region page stands alone until its chip is taken off', async () => {
  const page = await openMarket();
  // The search is typed first to show that picking a shop ends it: the field is empty once the
  // chip is off.
  await search(page).fill('커피');
  await button(page, /지역 변경$/).click();
  await button(page, /빵집에 들르면/).click();
  const chip = button(page, '정자동빵집만 보기 해제');
  await chip.waitFor();
  await says(page, '이벤트 3개 · 매장 1곳');
  await button(page, /갓 구운 소금빵/)
    .last()
    .waitFor();
  assert.equal(await button(page, /참나무 화덕/).count(), 0);
  await chip.click();
  await button(page, /참나무 화덕/).waitFor();
  assert.equal(await search(page).last().inputValue(), '');
});

test('every order has its own first shop, and all events of Home lead to the top of the market', async () => {
  const page = await openMarket();
  const first = () => page.getByTestId('reward-market-card-0').innerText();
  // Starts with the first shop of the order the market opens with. Five more orders make the six
  // different shops expected at the end.
  const firsts = new Set([await first()]);
  for (const order of ['최신순', '할인순', '인기순', '마감임박순', '지역화폐 혜택순']) {
    await button(page, /^정렬: /).click();
    await page.getByText(order, { exact: true }).filter({ visible: true }).last().click();
    await button(page, `정렬: ${order}`).waitFor();
    // The new order is waited for by its result, as the button's label may change before the cards
    // do. A shop that was already first under an earlier order does not count.
    await untilTrue(async () => !firsts.has(await first()));
    firsts.add(await first());
    // The events above the shops follow where they can; else the shops come into view.
    const { bottom, firstShop } = await list(page).evaluate((element) => ({
      bottom: element.getBoundingClientRect().bottom,
      firstShop: element.querySelector('[data-testid=reward-market-card-0]')?.getBoundingClientRect().top ?? 0,
    }));
    // The shops are in view when the first card begins above the lower edge of the list. That is
    // expected for two orders; for the other three the events fill the view. The order is passed
    // along to name the failing round.
    assert.equal(firstShop < bottom, ['인기순', '지역화폐 혜택순'].includes(order), order);
  }
  assert.equal(firsts.size, 6);

  // Leaves a search behind, which the way over Home has to clear.
  await search(page).fill('전문서비스');
  await shops(page).first().waitFor();
  await page.getByRole('tab', { name: '홈', exact: true }).click();
  const seen = await eventsOn(page);
  await button(page, '보상마켓 이벤트 전체 보기').click();
  await button(page, '전국 · 지역 변경').waitFor();
  await button(page, /참나무 화덕/).waitFor();
  assert.deepEqual([await search(page).inputValue(), await scrolled(page)], ['', 0]);
  // The nine events seen on Home must stand in the market too, in the same sequence.
  assert.deepEqual(await eventsOn(page), seen);
  // The member's own town and order are back with the next start.
  await page.reload();
  await button(page, '정자동 · 지역 변경').waitFor();
  await button(page, '정렬: 지역화폐 혜택순').waitFor();
});

test('what fails can be tried again', async () => {
  const page = await world.phone();
  const fails = { status: 503, json: { code: 'SOURCE_UNAVAILABLE', ok: false, sourceStatus: 'source_unavailable' } };
  // Set before the login, so that the very first load of both shops and events fails.
  await page.route(/loadNearbySmallShops|loadHomeEventList/, (route) => route.fulfill(fails));
  await logIn(page);
  await button(page, '정자동 · 지역 변경').waitFor();
  await page.getByText('이벤트를 확인할 수 없습니다').waitFor();
  await page.getByText('실제 소상공인 상권정보를 연결할 수 없습니다.').waitFor();
  await page.unrouteAll();
  // Shops and events are loaded again by separate buttons, each of which must bring back its own
  // part.
  await button(page, '새로고침').click();
  await shops(page).first().waitFor();
  await button(page, '이벤트 다시 불러오기').click();
  await button(page, /참나무 화덕/).waitFor();

  await search(page).fill('없는 가게');
  await page.getByText('‘없는 가게’와 일치하는 상점이 없습니다').waitFor();
  await button(page, '검색어 지우기').click();
  await button(page, /참나무 화덕/).waitFor();
});

test('whoever comes back from a map finds the list as it was, around themselves and not around the shop', async () => {
  const page = await openMarket();
  // The route belongs to the context because the map opens in a tab of its own, which a route on
  // this page would not reach.
  await page.context().route('https://map.naver.com/**', (route) => route.fulfill({ body: 'a map' }));
  await button(page, '건강·뷰티').click();
  await button(page, /길찾기$/)
    .first()
    .click();
  await page.getByText('어떤 지도로 길찾기를 하시겠습니까?').waitFor();
  // Listening starts before the click, as the new tab could otherwise open unnoticed. The response
  // further down is awaited in the same way.
  const opened = page.context().waitForEvent('page');
  await button(page, '네이버지도').click();
  const map = await opened;
  // A tab that is still on its way somewhere may miss that it was closed.
  await map.getByText('a map').waitFor();
  await map.close();
  const reload = page.waitForResponse(/loadNearbySmallShops/);
  await page.evaluate((soon) => {
    // The clock of the page is fixed 61 seconds ahead, so what was loaded is no longer fresh and
    // the return asks again. In the first test, a quick return made no second request.
    Date.now = () => soon;
  }, Date.now() + 61_000);
  await leaveAndReturn(page);
  await reload;
  // Skips the first request and looks at the one made on the return, which must carry the member's
  // own place.
  const [, again] = await world.calls('loadNearbySmallShops');
  assert.deepEqual(again?.body.coordinate, JEONGJA);
  assert.equal(await button(page, '건강·뷰티').getAttribute('aria-pressed'), 'true');
  await button(page, '정자동 · 지역 변경').waitFor();
});

test('a double tap opens the choice of maps and chooses none', async () => {
  const page = await openMarket();
  const directions = button(page, /길찾기$/).first();
  await directions.scrollIntoViewIfNeeded();
  const place = await directions.boundingBox();
  // Where the first map will stand.
  await list(page).evaluate((element, by) => element.scrollBy(0, by), (place?.y ?? 0) - 360);
  await directions.dblclick();
  await page.getByText('어떤 지도로 길찾기를 하시겠습니까?').waitFor();
  await button(page, '취소').click();
  // One page means that no map was opened by the second tap. The choice is closed first, which
  // shows that it was still open.
  assert.equal(page.context().pages().length, 1);
});

test('a visit to a partner is proven at the shop and paid once', async () => {
  // About 950 metres north of the place used for the proof below, 0.00855 degrees of latitude, and
  // so too far away to be accepted.
  const page = await openMarket({ geolocation: { latitude: 37.375, longitude: 127.1086 } });
  const openShop = async () => {
    await search(page).fill('정자동빵집');
    await button(page, /^정자동빵집, .* 매장 정보 보기$/).click();
  };
  await openShop();
  await page.getByText('소금빵', { exact: true }).waitFor();
  await button(page, '🎁 +40P 참여하기').click();
  await page.getByText('참여 시작').waitFor();
  await button(page, '확인').click();
  await button(page, '방문 인증하기').click();
  await page.getByText('매장 근처에서 다시 인증해 주세요').waitFor();
  await button(page, '확인').click();

  await page.context().setGeolocation({ latitude: 37.36645, longitude: 127.10815 });
  await button(page, '방문 인증하기').click();
  await page.getByText('방문 인증 성공').waitFor();
  await button(page, '확인').click();
  await page.getByText('+40P 지급 완료').waitFor();
  // The member had 1,000 points before the visit, and 40 were added.
  assert.equal((await world.member(MEMBER)).points, 1040);
  await button(page, '뒤로').click();
  await shops(page).first().click();
  // Opened again, the shop shows the visit as paid and does not start a new one.
  await page.getByText('+40P 지급 완료').waitFor();
});

test('a visit that waits for its points stands on the shop’s page and in the wallet after a reload', async () => {
  const page = await openMarket({ geolocation: { latitude: 37.36645, longitude: 127.10815 } });
  const openShop = async () => {
    await search(page).fill('정자동빵집');
    await button(page, /^정자동빵집, .* 매장 정보 보기$/).click();
  };
  await openShop();
  await button(page, '🎁 +40P 참여하기').click();
  await button(page, '확인').click();
  // Called between joining and the proof: joining goes as usual, and the proof is accepted but its
  // points stay open.
  world.leaveRewards(1003, 0);
  await button(page, '방문 인증하기').click();
  await page.getByText('방문 인증 대기').waitFor();
  await button(page, '확인').click();
  // After the reload the waiting visit cannot come from the memory of the page, neither at the
  // shop nor in the wallet.
  await page.reload();
  await openShop();
  await page.getByText('매장에 계신 것을 확인했어요.').waitFor();
  await button(page, '뒤로').click();
  await page.getByRole('tab', { name: '지갑' }).click();
  await page.getByText('포인트를 기다리는 방문 인증 1건').waitFor();
});

test('a partner that pays for a quiz leads to its event, answers questions, and leads back to the market after a reload', async () => {
  const page = await openMarket();
  await search(page).fill('헤어살롱 결');
  await shops(page).first().click();
  // Here the same button opens the event, whereas a partner paid by visit shows a dialog and stays
  // on its page.
  await button(page, '🎁 +40P 참여하기').click();
  await says(page, '첫 방문 커트와 두피 진단 19,000원');
  await page.goBack();
  await button(page, '채팅문의').last().click();
  await says(page, '[헤어살롱 결 문의]');
  await page.goBack();
  await button(page, '채팅문의').last().waitFor();
  await page.reload();
  await search(page).waitFor();
});

test('the cards stay under the thumb while the switch above them makes room and comes back', async () => {
  const page = await openMarket({ viewport: { width: 360, height: 740 } });
  await button(page, /참나무 화덕/).waitFor();
  const { moves, tops } = await list(page).evaluate(async (element) => {
    const card = element.querySelector('button, [role=button]');
    const cardTop = () => card?.getBoundingClientRect().top ?? 0;
    const moves = new Set<number>();
    const tops = new Set<number>();
    // Fifteen steps down and ten up, 10 pixels each, end 50 below the start. On the way the switch
    // goes away and returns.
    for (const step of [...Array<number>(15).fill(10), ...Array<number>(10).fill(-10)]) {
      const before = cardTop();
      element.scrollTop += step;
      // Four frames give the page time to react to the scroll and to correct the position before
      // it is measured.
      for (let frame = 0; frame < 4; frame++) await new Promise(requestAnimationFrame);
      // What remains is the movement the thumb did not cause: a card that goes from 300 to 290 in
      // a step of 10 gives 0. The set also turns -0 into 0, which the strict comparison would tell
      // apart.
      moves.add(Math.round(before - cardTop() - step));
      tops.add(element.getBoundingClientRect().top);
    }
    return { moves: [...moves], tops: tops.size };
  });
  // The only movement allowed is 0, and the list's upper edge has two positions, with the switch
  // and without it.
  assert.deepEqual([moves, tops], [[0], 2]);
});

test('in a low window the head scrolls away with the cards, but not from under a phone’s keyboard', async () => {
  const low = await openMarket({ viewport: { width: 640, height: 400 } });
  // The wheel acts where the mouse is, so it is first placed on the head and not on the cards.
  await search(low).hover();
  await low.mouse.wheel(0, 300);
  // A missing heading counts as 0, which is not below 0, so the test does not pass just because
  // there is none.
  await low.waitForFunction(() => (document.querySelector('h1')?.getBoundingClientRect().bottom ?? 0) < 0);

  const phone = await openMarket({ viewport: { width: 360, height: 740 }, hasTouch: true, isMobile: true });
  await search(phone).tap();
  // The window shrinks as it does when a keyboard opens. The field must keep the focus, or some of
  // the keys typed next would be lost.
  await phone.setViewportSize({ width: 360, height: 420 });
  await phone.keyboard.type('cafe', { delay: 50 });
  assert.equal(await search(phone).inputValue(), 'cafe');
});

test('a visit that was started shows its button, also when the shop is opened again', async () => {
  const page = await openMarket({ viewport: { width: 360, height: 740 } });
  const shop = button(page, /^정자동빵집, .* 매장 정보 보기$/);
  const verify = button(page, '방문 인증하기');
  // Ends when the whole button is visible and does not scroll by itself, so the page must have
  // brought it into view. A button that is partly hidden keeps the test waiting.
  const isInView = () =>
    verify.evaluate(
      (element) =>
        new Promise((seen) => {
          new IntersectionObserver(([entry]) => entry?.intersectionRatio === 1 && seen(true), { threshold: 1 }).observe(
            element,
          );
        }),
    );
  await search(page).fill('정자동빵집');
  await shop.click();
  await button(page, /참여/).first().click();
  await button(page, '확인').click();
  await isInView();
  await page.goBack();
  await shop.click();
  // The second opening has no press on the join button before it, so the visit already started
  // must be enough to bring the button into view.
  await isInView();
});
