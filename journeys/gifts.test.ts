/*
 * Sends gifts in a chat room and checks what becomes of their points, their events and the lists
 * they are picked from. Two members on phones of their own enter the same room, so that what one
 * sends reaches the other. The first test takes the world as it opens; the later ones reset it and
 * then set the replies they need, some before entering the room.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page, Route } from 'playwright-core';
import { button, FRIEND, logIn, MEMBER, openRoute, openWorld } from './world.ts';

const world = openWorld();
const COLLECT = '클릭하고 포인트 적립';
/**
 * This button wants to be held, so the tests press it for 800 milliseconds; the one above takes a
 * plain click.
 */
const LEARN_MORE = '꾹 누르고 페이지 이동';

async function enterRoom(phone: string): Promise<Page> {
  const page = await world.phone();
  await logIn(page, phone);
  await openRoute(page, 'Chat', { topic: 'room-haneul-bada' });
  return page;
}

async function send(page: Page, gift: string): Promise<void> {
  await button(page, `이모티콘 ${gift}`).click();
  await button(page, '전송').click();
}

test('a friend finds a gift by a word, and its points and event wait for whoever gets it', async () => {
  // Both are in the room before anything is sent. The logins run one after the other, as each
  // `await` in the array finishes before the next begins.
  const [haneul, bada] = [await enterRoom(MEMBER), await enterRoom(FRIEND)];
  await button(haneul, '이모티콘').click();
  await button(haneul, '이모티콘 검색').click();
  await haneul.getByRole('textbox', { name: '이모티콘 검색' }).fill('맛있');
  await button(haneul, '맛있는 선물').click();
  await haneul.getByRole('heading', { name: "'맛있는 선물' 검색 결과" }).waitFor();
  await send(haneul, '빵 먹으러 가요');

  // A refusal means that the points were surely not given, so the message says so and a second
  // press collects them.
  await world.answer('cpsr', { status: 400 });
  await button(bada, COLLECT).click();
  await bada.getByText('포인트를 받지 못했어요. 다시 눌러 주세요.').waitFor();
  await button(bada, COLLECT).click();
  await bada.getByLabel('포인트를 받았어요').waitFor();
  await button(bada, LEARN_MORE).click({ delay: 800 });
  await bada.getByRole('heading', { name: /소금빵 5개/ }).waitFor();

  // The request does reach the server and only its answer is lost. The page can't know whether the
  // points were given, so its message differs from that after a refusal, and the next press learns
  // that they were.
  const loseAnswer = async (route: Route) => {
    await route.fetch();
    await route.abort();
  };
  await haneul.route('**/cpsr', loseAnswer, { times: 1 });
  await button(haneul, COLLECT).click();
  await haneul.getByText('포인트를 받았는지 확인하지 못했어요. 다시 눌러 주세요.').waitFor();
  await button(haneul, COLLECT).click();
  await haneul.getByText('이미 받은 포인트예요.', { exact: false }).waitFor();
});

test('a server that names neither the events of gifts nor the gifts of keywords leaves no dead ends', async () => {
  await world.reset();
  // Without an `ad_word` to name it, this gift is offered under a plain 1.
  const gift = { ad_mirvo: 'saltbread', a_idx: 5, c_idx: 1, ad_event_gb: 'Y' };
  await world.answer('loadMirvoList', { status: 200, body: { mirvoList: [gift] } });
  await world.answer('loadMirvoKeywordList', { status: 200, body: { mirvoKeywordList: [{ keyword: '인사' }] } });
  const [haneul, bada] = [await enterRoom(MEMBER), await enterRoom(FRIEND)];
  await button(haneul, '이모티콘').click();
  await send(haneul, '1');
  // The keyword has no gifts behind it, so neither its button nor the search may be offered.
  assert.deepEqual([await button(haneul, '인사').count(), await button(haneul, '이모티콘 검색').count()], [0, 0]);

  await button(bada, COLLECT).click();
  await button(bada, LEARN_MORE).click({ delay: 800 });
  await bada.getByText('존재하지 않거나 삭제된 이벤트입니다.').waitFor();
  // Holding the button asks for one event, once, and its absence is told in words.
  assert.deepEqual(
    (await world.calls('loadEvent')).map(({ body }) => body.rmId),
    [207],
  );
});

test('favourites and the gifts sent last are kept, but for those that the shop no longer has', async () => {
  await world.reset();
  const page = await enterRoom(MEMBER);
  await button(page, '이모티콘').click();
  // 커피 한잔? is sent twice, with another gift in between, and must still be listed once at the end.
  for (const gift of ['커피 한잔?', '최고예요', '커피 한잔?']) await send(page, gift);
  await button(page, '이모티콘 축하해요').click();
  await button(page, '즐겨찾기 추가').click();
  await button(page, '즐겨찾기 해제').waitFor();
  await button(page, '닫기').click();

  // Reads the names of the gifts on show and leaves out the buttons for search and closing. It
  // doesn't wait, so the list must have settled before it is called.
  const shown = () =>
    page.getByRole('button', { name: /^이모티콘 (?!검색|닫기)/ }).evaluateAll((all) => all.map((one) => one.ariaLabel));
  const first = button(page, '이모티콘 커피 한잔?');
  await button(page, '즐겨찾기').click();
  await first.waitFor({ state: 'detached' });
  await button(page, '이모티콘 축하해요').waitFor();
  assert.deepEqual(await shown(), ['이모티콘 축하해요']);

  // 최고예요 was sent too, but the shop's list no longer has it, so it has to drop out of the recent
  // ones.
  await world.answer('loadEmoticonListFromData', {
    status: 200,
    body: { emoticonObjList: [{ ad_mirvo: 'coffee', ad_word: '커피 한잔?' }] },
  });
  await button(page, '최근 보낸 이모티콘').click();
  await first.waitFor();
  await button(page, '추천').click();
  await button(page, '이모티콘 안녕!').waitFor();
  await button(page, '최근 보낸 이모티콘').click();
  // The detour through 추천 makes the change of lists visible: once 안녕! has come and gone, the names
  // read below belong to the recent gifts.
  await button(page, '이모티콘 안녕!').waitFor({ state: 'detached' });
  await first.waitFor();
  assert.deepEqual(await shown(), ['이모티콘 커피 한잔?']);
});
