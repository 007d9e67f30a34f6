/*
 * Walks a shop through the third step of registering an event, where it settles what is offered,
 * and checks when the way on opens. The first journey starts from an approved kiosk, the second
 * has no kiosk menu at all, and the third offers a gathering instead of a product. Each ends when
 * the address changes to EventAdd4.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { ADVERTISER, button, logIn, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

test('a shop says the discount of its menu, decides it and who gets it, and only then goes on', async () => {
  const page = await world.phone({ permissions: ['geolocation', 'microphone'] });
  await logIn(page, ADVERTISER);
  await openRoute(page, 'EventAdd3', { from: 'kiosk_approved' });
  const next = button(page, '다음 단계');
  await page.getByRole('radio', { name: /^우유식빵 · / }).click();

  // On a busy machine the microphone gives nothing yet when somebody stops it at once: it ends by itself.
  await button(page, '할인율 음성 입력').click();
  await page.getByText('“오십오 퍼센트” → 55%로 입력했습니다.').waitFor();
  await button(page, '판매 조건 결정').click();
  // 55% off 5,500원 leaves 45% of it: 2,475원.
  await page.getByText(/^✓ 5,500원 상품을 55% 할인해 2,475원에/).waitFor();
  // The terms are decided, the guests aren't yet, and both are needed.
  assert.equal(await next.isEnabled(), false);
  await button(page, '제공 대상 결정').click();
  assert.equal(await next.isEnabled(), true);

  // Changing the discount, here from 55% to 50%, takes back what was decided, so both decisions
  // are made again below.
  await button(page, '할인율 5퍼센트 낮추기').click();
  assert.equal(await next.isEnabled(), false);
  await page.getByRole('radio', { name: '1+1' }).click();
  await button(page, '판매 조건 결정').click();
  await page.getByRole('radio', { name: '선착순 인원' }).click();
  await page.getByLabel('선착순 혜택 인원').fill('30');
  await button(page, '제공 대상 결정').click();
  await next.click();
  await page.waitForURL(/EventAdd4/);
});

test('a shop without a kiosk sells what it names itself', async () => {
  const page = await world.phone();
  const missing = { status: 404, body: 'Cannot POST /merchant/kiosk-menu/load' };
  // Set before the login, so that no load of the menu can get ahead of it.
  await page.route('**/merchant/kiosk-menu/load', (route) => route.fulfill(missing));
  await logIn(page, ADVERTISER);
  await openRoute(page, 'EventAdd3');
  await page.getByRole('radio', { name: '상품(제품) 할인 이벤트' }).click();
  await button(page, '새 상품·서비스 직접 입력').click();
  const name = page.getByLabel('이벤트 상품(메뉴)명', { exact: true });
  // As a Korean keyboard writes: it goes on with the letter in the field that has the cursor.
  const keyboard = await page.context().newCDPSession(page);
  // Each call replaces the letter being composed, and insertText then settles it: ㄸ, 따 and 딸 end
  // as the one syllable 딸.
  const compose = (text: string) =>
    keyboard.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });
  await name.click();
  for (const letter of ['ㄸ', '따', '딸']) await compose(letter);
  await page.keyboard.insertText('딸');
  for (const letter of ['ㄱ', '기']) await compose(letter);
  await page.keyboard.insertText('기');
  // Two settled syllables, with no half-written letters left between them.
  assert.equal(await name.inputValue(), '딸기');
  // One press for each syllable. If anything stayed behind, the check after the next text would
  // show it.
  await page.keyboard.press('Backspace');
  await page.keyboard.press('Backspace');
  await page.keyboard.insertText('딸기 케이크');
  assert.equal(await name.inputValue(), '딸기 케이크');
  await page.getByLabel('정상가격', { exact: true }).fill('20000');
  await button(page, '할인율 10퍼센트 선택').click();
  // 10% of 20,000원 is 2,000원.
  await page.getByText('딸기 케이크 · 20,000원 → 18,000원').waitFor();
  await button(page, '다음').click();
  await page.waitForURL(/EventAdd4/);
});

test('a gathering needs no menu, whatever was chosen before', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'EventAdd3');
  await page.getByRole('radio', { name: '상품(제품) 할인 이벤트' }).click();
  // Chosen first so that there is something to leave behind when the kind of event changes.
  await page.getByRole('radio', { name: /^소금빵 · / }).click();
  await page.getByRole('radio', { name: '일반 이벤트' }).click();
  for (const [label, text] of [
    ['이벤트명', '정자동 봄 축제'],
    ['참가 대상', '누구나'],
    ['참가 방법', '현장 참여'],
  ] as const) {
    // Asked before each of the three fields is filled, so with none, one and two of them done the
    // way on must be closed.
    assert.equal(await button(page, '다음').isEnabled(), false);
    await page.getByLabel(label, { exact: true }).fill(text);
  }
  // Nobody typed this: the organizer is filled in with the name of the shop.
  assert.equal(await page.getByLabel('주최자', { exact: true }).inputValue(), '정자동빵집');
  await button(page, '다음').click();
  await page.waitForURL(/EventAdd4/);
});
