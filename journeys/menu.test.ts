import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page, Route } from 'playwright-core';
import {
  approveBoard,
  button,
  keepMenu,
  logIn,
  MEMBER,
  menuPhoto,
  openRoute,
  openWorld,
  tryAgain,
  untilTrue,
} from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const isAt = (page: Page, route: string) => page.waitForURL(new RegExp(`/${route}(\\?|$)`));
const shown = (page: Page, name: string | RegExp) => button(page, name).filter({ visible: true }).first();
const field = (page: Page, label: string) => page.getByLabel(label, { exact: true }).filter({ visible: true });

const says = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).first().waitFor();

async function write(page: Page, row: RegExp, label: string, text: string): Promise<void> {
  await button(page, row).first().click();
  // The sheet that it stands in may have the same name.
  const input = page.getByRole('textbox', { name: label, exact: true });
  await input.fill(text);
  await button(page, '저장').click();
  await input.waitFor({ state: 'detached' });
}

/** A member registers their shop without a card. */
async function openShop(page: Page): Promise<void> {
  await page.getByRole('tab', { name: '홈', exact: true }).click();
  await button(page, '광고주로 시작하기').click();
  await button(page, '명함 없이 광고주 등록 시작').click();
  await write(page, /^상호명/, '상호 수정', '하늘분식');
  await write(page, /^사업장 주소/, '주소 수정', '경기도 성남시 분당구 정자로 5');
  await page.getByRole('checkbox', { name: /약정을 확인했습니다/ }).click();
  await button(page, '다음').click();
  await isAt(page, 'EventAdd0Complete');
}

/** Puts an item right where the owner sees that something is missing, or wrong. */
async function correct(page: Page, item: string, changes: Record<string, string>): Promise<void> {
  await shown(page, `${item} 내용 수정`).click();
  await button(page, '이름 · 가격 · 소개글 · 상세글 수정').click();
  for (const [label, text] of Object.entries(changes)) await field(page, label).fill(text);
  await button(page, '저장').click();
  await page.getByLabel('메뉴명', { exact: true }).waitFor({ state: 'detached' });
}

/** What the kiosk was last told of each item. */
const sentItems = async () =>
  (await world.calls('merchant/kiosk-preview')).at(-1)?.body.menu_items as Record<string, unknown>[];

test('a new shop types its menu, puts it right, and offers it in an event', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await openShop(page);
  await page.getByLabel('메뉴명과 가격').fill('떡볶이(2인분) 4500\n모둠튀김 6,000원\n순대\n단무지 0원');
  await page.reload();
  await page.getByText('순대').waitFor();
  await button(page, '메뉴 직접 입력으로 초안 만들기').click();
  const approve = button(page, '승인 후 다음');
  await button(page, '순대 가격을 입력해 주세요').click();
  await field(page, '가격').fill('5000');
  await page.goBack();
  await button(page, '계속 수정').click();
  assert.equal(await approve.isEnabled(), false);
  await button(page, '저장').click();
  await page.getByLabel('메뉴명', { exact: true }).waitFor({ state: 'detached' });
  await says(page, '5,000원');

  // What was put right outlives a reload, a second look at the text, and a server in trouble.
  await keepMenu(page);
  await page.reload();
  await says(page, '5,000원');
  // Whoever comes to make a board finds the one that waits before any way to begin another.
  await openRoute(page, 'MerchantKioskPreview', { view: 'new' });
  const waiting = await shown(page, '저장된 메뉴·사진 검수 이어가기').elementHandle();
  const ways = await page.getByText('하나만 골라 주세요').filter({ visible: true }).first().elementHandle();
  const follows = await waiting?.evaluate((row, other) => row.compareDocumentPosition(other as Node), ways);
  assert.equal(follows, 4);
  await openRoute(page, 'EventAdd0Complete');
  await button(page, '메뉴 직접 입력으로 초안 만들기').click();
  await says(page, '5,000원');
  await world.answer('merchant/kiosk-preview', { status: 500, times: 1 });
  await approve.click();
  await page.getByText('키오스크를 저장하지 못했어요').waitFor();
  await button(page, '확인').click();
  // The kiosk takes the menu, though the phone never hears of it.
  const loseAnswer = async (call: Route) => {
    await call.fetch();
    await call.abort();
  };
  await page.route('**/merchant/kiosk-preview', loseAnswer, { times: 1 });
  await approve.click();
  await approveBoard(page);
  await isAt(page, 'EventAdd1');
  assert.deepEqual(
    (await sentItems()).map(({ name, price }) => [name, price]),
    [
      ['떡볶이(2인분)', 4500],
      ['모둠튀김', 6000],
      ['순대', 5000],
      ['단무지', 0],
    ],
  );
  await button(page, '다음 단계').click();
  await button(page, '이 이벤트 제목으로 결정').click();
  await button(page, '다음 단계').click();
  await isAt(page, 'EventAdd3');
  await page.getByText('4,500원').filter({ visible: true }).first().waitFor();

  const other = await world.phone();
  await logIn(other, MEMBER);
  await openRoute(other, 'EventAdd3', { from: 'kiosk_approved' });
  await other.getByRole('radio', { name: '순대 · 5,000원' }).waitFor();
  // What is given away has a price, too.
  await openRoute(other, 'MerchantKioskPreview');
  await other.getByText('0원', { exact: true }).filter({ visible: true }).first().waitFor();
});

async function choosePhotos(page: Page, press: string, numbers: number[]): Promise<void> {
  const choosing = page.waitForEvent('filechooser');
  await shown(page, press).click();
  await (await choosing).setFiles(numbers.map(menuPhoto));
}

test('photos of a menu are read after all, whatever comes in between', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await openShop(page);
  await choosePhotos(page, '갤러리에서 메뉴판 사진 선택', [1, 2]);
  await page.getByText('2장 선택').waitFor();

  // A reload before the reading, or in its midst, costs no photo.
  await page.waitForURL(/stagedPhotosKey=/);
  await page.reload();
  await page.getByText('2장 선택').waitFor();
  const reading = world.hold('analyzeBusinessImage');
  await button(page, 'AI 분석 시작').click();
  await page.getByText('이미지 1/2 분석 중').waitFor();
  await reading.isAsked;
  await page.route('**/analyzeBusinessImage', (call) => call.abort());
  await page.reload();
  reading.release();
  await page.getByText('API 연결 실패').waitFor();
  await page.getByRole('img', { name: '메뉴판 사진' }).waitFor();
  await page.unroute('**/analyzeBusinessImage');

  // Who rather writes comes back to the photos.
  await button(page, '메뉴 직접 추가').click();
  await page.getByText('메뉴를 추가해 주세요').waitFor();
  await page.goBack();
  await world.answer('analyzeBusinessImage', { status: 500, times: 1 });
  await shown(page, '다시 분석').click();
  await page.getByRole('img', { name: '1번째 사진' }).waitFor();
  await correct(page, '우유식빵', { 가격: '5900' });
  await keepMenu(page);

  // What the lost photo gives comes to the menu, and changes nothing that was put right.
  await world.answer('analyzeBusinessImage', { body: { ok: true, rawText: '메뉴\n쌀식빵 6,100원' }, times: 1 });
  await page.reload();
  await shown(page, '1번째 사진 다시 읽기').click();
  await says(page, '6,100원');
  await says(page, '5,900원');
  assert.equal(await page.getByText('읽지 못한 사진이 있어요').count(), 0);

  // A further photo comes to it as well, before the menu can be approved, and brings only the prices that its owner wants.
  const body = { ok: true, rawText: '메뉴\n밤식빵 7,100원\n우유 식빵 5,500' };
  const further = world.hold('analyzeBusinessImage', { status: 200, body });
  await shown(page, '메뉴판 사진 다시 올리기').click();
  await button(page, '이 메뉴에 더하기').click();
  await choosePhotos(page, '갤러리에서 선택', [3]);
  await further.isAsked;
  await says(page, '사진을 다 읽으면 저장할 수 있어요');
  assert.equal(await shown(page, '승인 후 다음').isDisabled(), true);
  further.release();
  await page.getByText('우유식빵 5,900원 → 5,500원').waitFor();
  await button(page, '그대로 두기').click();
  await says(page, '사진에서 읽은 메뉴 1개를 더했어요.');
  await says(page, '7,100원');
  await says(page, '5,900원');
  // For another menu its owner says so, and the first one is still there.
  await shown(page, '메뉴판 사진 다시 올리기').click();
  await button(page, '새 메뉴 만들기').click();
  await isAt(page, 'EventAdd0_5');
  await page.goBack();
  await says(page, '5,900원');
});

test('an owner types the menu of photos that gave nothing, and finds the photos where they chose them', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await openShop(page);
  await choosePhotos(page, '갤러리에서 메뉴판 사진 선택', [1, 2]);
  await world.answer('analyzeBusinessImage', { body: { ok: true, rawText: '' }, times: 2 });
  await button(page, 'AI 분석 시작').click();
  await page.getByText('OCR 결과가 없습니다').waitFor();
  await button(page, '직접 입력으로 계속').click();
  await isAt(page, 'EventAdd0Complete');
  await page.reload();
  await page.getByLabel('메뉴명과 가격').fill('순대 5000');
  await button(page, '메뉴 직접 입력으로 초안 만들기').click();
  await says(page, '5,000원');
  await page.goBack();
  await shown(page, '메뉴판 사진 올리기').click();
  await page.getByText('2장 선택').waitFor();
});

test('a shop opens its kiosk without anybody who paints, and says which pictures are none of its own', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await openShop(page);
  await world.answer('merchant/menu-image-candidates', { status: 503, times: 99 });
  await world.answer('ai/image/menu-item', { status: 503, times: 99 });
  await page.getByLabel('메뉴명과 가격').fill('김치찌개 9000\n할매 얼큰이 8000');
  await button(page, '메뉴 직접 입력으로 초안 만들기').click();
  await page.getByText('예시 이미지').waitFor();
  await button(page, '승인 후 다음').click();
  await page.getByText('메뉴 1개는 사진 없이 저장했어요.').waitFor();
  await approveBoard(page);
  await isAt(page, 'EventAdd1');
  const [stew, own] = await sentItems();
  assert.partialDeepStrictEqual(stew, { imageDisclosure: '예시 이미지', storeEnabled: true, pickupEnabled: true });
  assert.partialDeepStrictEqual(own, { image: null, storeEnabled: true, pickupEnabled: true });
});

async function ask(page: Page, sentence: string): Promise<void> {
  await field(page, '한 문장으로 고치기').fill(sentence);
  await shown(page, 'AI에게 맡기기').click();
}

test('an owner says in a sentence what is wrong, and gives an item its own photo', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await openShop(page);
  await choosePhotos(page, '갤러리에서 메뉴판 사진 선택', [1]);
  await button(page, 'AI 분석 시작').click();

  const say = async (sentence: string, reply: string) => {
    await ask(page, sentence);
    await page.getByText(reply).waitFor();
  };
  await say('우유식빵 이름을 통식빵으로 바꾸고 가격은 6천원', '우유식빵의 메뉴명, 가격을 반영했어요.');
  await says(page, '6,000원');
  // What may be a remark, and what a machine has written, is theirs once they have saved it.
  for (const [sentence, text] of [
    ['소금빵 소개글 써줘', '우리 가게에서 만나는 소금빵'],
    ['통식빵 소개글은 아침마다 구워요', '아침마다 구워요'],
  ] as const) {
    await ask(page, sentence);
    await untilTrue(async () => (await field(page, '한 줄 소개').inputValue()) === text);
    await button(page, '저장').click();
    await page.getByText(`${sentence.split(' ')[0]}의 소개글을 반영했어요.`).waitFor();
  }
  await say('통식빵 사진 바꿔줘', '통식빵 메뉴 사진 후보를 다시 찾고 있어요.');
  await page.getByRole('radio', { name: /^통식빵 사진 2/ }).click();
  await button(page, '이 사진 사용하기').click();

  await button(page, '소금빵 사진 바꾸기').click();
  await choosePhotos(page, '사진 선택', [3]);
  await button(page, '소금빵 내용 수정').click();
  await page.getByText('자동 정리 완료').waitFor();
  await page.keyboard.press('Escape');
  await keepMenu(page);
  await page.reload();
  await button(page, '승인 후 다음').click();
  await approveBoard(page);
  await isAt(page, 'EventAdd1');
  await page.getByText(/^AI 추천 \d+%$/).waitFor();
  const [bread, loaf] = await sentItems();
  // It travels along, having no address yet.
  assert.doesNotMatch(String(bread?.image), /^http|^null/);
  assert.match(String(loaf?.image), /shot=2/);
  // By now the photo lies where every phone finds it.
  await shown(page, '이전').click();
  await shown(page, '판매판 승인 · 이벤트 등록 시작 →').waitFor();
  await page.goBack();
  await shown(page, '승인 후 다음').click();
  await approveBoard(page);
  await isAt(page, 'EventAdd1');
  assert.match(String((await sentItems())[0]?.image), /uploads\/menu/);
});

test('a shop that left its menu for later writes it where its event asks for one', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await openShop(page);
  await openRoute(page, 'EventAdd3');
  await page.getByRole('radio', { name: '상품(제품) 할인 이벤트' }).click();
  await button(page, '판매판 만들기').click();
  await button(page, '+ 메뉴 수동 추가').click();
  await field(page, '메뉴명').fill('김밥');
  await field(page, '가격').fill('3500');
  await button(page, '메뉴 추가').click();
  await button(page, '승인 후 다음').click();
  await page.getByRole('radio', { name: '김밥 · 3,500원' }).click();
  await button(page, '김밥 · 3,500원').waitFor();

  // A menu that can't be had for the moment is never taken for an empty one.
  await page.route('**/kiosk-menu/load', (call) => call.abort());
  await button(page, '김밥 · 3,500원').click();
  await button(page, '판매판 편집').click();
  await page.getByText('주문판을 불러오지 못했어요').waitFor();
  assert.equal(await button(page, '+ 메뉴 수동 추가').count(), 0);
  await page.unroute('**/kiosk-menu/load');
  await tryAgain(page);
  await correct(page, '김밥', { 가격: '4000' });
  await button(page, '승인 후 다음').click();
  // The dish, and the regular price of the event.
  await page.getByText('4,000원', { exact: true }).filter({ visible: true }).nth(1).waitFor();
});

test("changes of a shop's own menu wait on the phone until its owner saves them, and cost nothing else", async () => {
  const page = await world.phone();
  const known = {
    ...{ options: [{ name: '곱빼기', price: 1000 }], qtyAvailable: 0 },
    ...{ origin: '돼지고기(국내산)', allergens: ['돼지고기', '대두'] },
  };
  const kiosk = {
    ...{ kioskId: 'K-77', representativeMenuId: 'b', confirmationStatus: 'advertiser_confirmed' },
    menuItems: [
      { menuId: 'a', name: '국밥', price: 9000, imageUri: '/a.png', ...known },
      { menuId: 'b', name: '수육', price: 30000, imageUri: '/b.png' },
    ],
  };
  await world.answer('merchant/kiosk-menu/load', { status: 200, body: { ok: true, kiosk }, times: 99 });
  await logIn(page, MEMBER);
  await openShop(page);
  await openRoute(page, 'EventAdd0_5Analyze', { returnTo: 'Home' });
  await page.getByText(/BEST\s*수육/).waitFor();
  await correct(page, '국밥', { 가격: '9500' });
  // Sold out for today: it stays with its price, and comes back to its place.
  await shown(page, '국밥 내용 수정').click();
  await button(page, '이 메뉴 숨기기').click();
  await says(page, '숨긴 메뉴 1개');
  await keepMenu(page);
  await page.reload();
  await button(page, '국밥 다시 팔기').click();
  await page.getByText('숨긴 메뉴 1개').waitFor({ state: 'detached' });
  await button(page, '닫기').click();
  await openRoute(page, 'EventAdd0_5Analyze', { returnTo: 'Home' });
  await says(page, '9,500원');
  await page.reload();
  await says(page, '9,500원');
  await button(page, '주문판에 저장').click();
  await page.getByText('주문판을 저장했어요.').waitFor();
  const { kioskId } = (await world.calls('merchant/kiosk-preview')).at(-1)?.body ?? {};
  const [soup] = await sentItems();
  assert.deepEqual([kioskId, soup?.menuId, soup?.price], ['K-77', 'a', 9500]);
  // What customers have to be told of a dish stays with it.
  const { options, qtyAvailable, origin, allergens } = soup ?? {};
  assert.deepEqual({ options, qtyAvailable, origin, allergens }, known);
});

test('nothing leaves the kiosk unasked, and what was put right outlives every way back', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await openShop(page);
  await page.getByLabel('메뉴명과 가격').fill('순대 5000\n모둠튀김 3000');
  await button(page, '메뉴 직접 입력으로 초안 만들기').click();
  await correct(page, '순대', { 가격: '7777' });
  await page.goBack();
  await page.getByLabel('메뉴명과 가격').fill('순대 5000\n모둠튀김 3000\n김치찌개 8000');
  await button(page, '메뉴 직접 입력으로 초안 만들기').click();
  await says(page, '7,777원');

  // The approval that was left is slow to arrive, and the newer one has to be the last.
  const approval = world.hold('merchant/kiosk-preview');
  await shown(page, '승인 후 다음').click();
  await approval.isAsked;
  await page.goBack();
  await button(page, '메뉴 직접 입력으로 초안 만들기').click();
  await correct(page, '순대', { 가격: '9000' });
  await shown(page, '승인 후 다음').click();
  await page.getByText('메뉴 사진을 확인하고 있어요').filter({ visible: true }).waitFor();
  assert.equal((await world.calls('merchant/kiosk-preview')).length, 1, 'it waits for the other one');
  approval.release();
  await page.getByText('완성 판매판 보기').waitFor();
  const onKiosk = async () => (await sentItems()).map(({ name, price }) => `${name} ${price}`);
  assert.deepEqual(await onKiosk(), ['순대 9000', '모둠튀김 3000', '김치찌개 8000']);
  // Back leads to where the menu was begun, though it has one now.
  await page.goBack();
  await shown(page, '이전').click();
  await shown(page, '메뉴 직접 입력으로 초안 만들기').waitFor();

  const read = async (rawText: string) => {
    await world.answer('analyzeBusinessImage', { body: { ok: true, rawText }, times: 1 });
    await choosePhotos(page, '갤러리에서 선택', [1]);
    await shown(page, 'AI 분석 시작').click();
  };
  await openRoute(page, 'EventAdd0_5Analyze', { returnTo: 'Home' });
  await shown(page, '메뉴판 사진 올리기').click();
  await read('메뉴\n콜라 2,000\n순대 9,500');
  await page.getByText('순대 9,000원 → 9,500원').waitFor();
  await button(page, '사진 가격으로').click();
  await correct(page, '콜라', { 가격: '2500' });
  await keepMenu(page);
  await page.reload();
  await says(page, '2,500원');
  await shown(page, '주문판에 저장').click();
  await page.getByText('주문판을 저장했어요.').waitFor();
  assert.deepEqual(await onKiosk(), ['순대 9500', '모둠튀김 3000', '김치찌개 8000', '콜라 2500']);

  // Another menu of the same shop.
  await openRoute(page, 'EventAdd0_5', { returnTo: 'Home' });
  await read('메뉴\n라면 4,000\n순대 9,500');
  await shown(page, '주문판에 저장').click();
  await page.getByText('‘모둠튀김’ 외 2개가').waitFor();
  await button(page, '함께 두기').click();
  await untilTrue(async () => (await onKiosk()).length === 5);
  assert.deepEqual(await onKiosk(), ['순대 9500', '모둠튀김 3000', '김치찌개 8000', '콜라 2500', '라면 4000']);
});

test('what an owner has begun, and what they call their shop, outlives the approval of another menu', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await openShop(page);
  await choosePhotos(page, '갤러리에서 메뉴판 사진 선택', [1]);
  await button(page, 'AI 분석 시작').click();
  await button(page, '판매 유형 바꾸기').click();
  await page.getByRole('radio', { name: '분식' }).click();
  await button(page, '맞습니다').click();
  await shown(page, '우유식빵 내용 수정').click();
  await button(page, '이 메뉴 숨기기').click();
  await says(page, '숨긴 메뉴 1개');
  await button(page, '승인 후 다음').click();
  await approveBoard(page);
  await isAt(page, 'EventAdd1');

  await openRoute(page, 'EventAdd0_5');
  await world.answer('analyzeBusinessImage', { body: { ok: true, rawText: '메뉴\n라떼 4,000' }, times: 1 });
  await choosePhotos(page, '갤러리에서 선택', [2]);
  await shown(page, 'AI 분석 시작').click();
  await correct(page, '라떼', { 가격: '4400' });
  await openRoute(page, 'MerchantKioskPreview');
  await shown(page, '메뉴 고치기').click();
  await says(page, '우리 가게 주문판');
  // It was hidden before there was a kiosk.
  await shown(page, '우유식빵 다시 팔기').waitFor();
  await says(page, '분식 선택 완료');
  await page.goBack();
  const ways = button(page, '저장된 메뉴·사진 검수 이어가기').filter({ visible: true });
  await ways.first().click();
  await ways.nth(1).click();
  await says(page, '4,400원');
  await says(page, '분식 선택 완료');
  await page.goBack();

  // Who asks for an event there gets one.
  await shown(page, '메뉴 고치기').click();
  await ask(page, '소금빵 가격을 3300원으로 바꿔줘');
  await says(page, '3,300원');
  await ask(page, '이벤트 등록 시작해줘');
  await isAt(page, 'EventAdd1');
  assert.equal((await sentItems())[0]?.price, 3300);
});
