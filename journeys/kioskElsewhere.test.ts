/*
 * Checks what becomes of a shop's menu when it is changed in several places: in two tabs, on
 * another phone, on the page of the shop, or on a board made from its website. The tests edit
 * through the pages, while renew and world.changeKiosk alter the kiosk directly, as another phone
 * would. Saving has to join both sides, keep changes that don't collide and ask where they do.
 * soldNow then reads what customers can buy. Where the order of answers matters, a save is held
 * back and released at a chosen moment.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import type { KioskMenuItem } from '../src/core/records/kioskMenuItem.ts';
import { ADVERTISER, button, keepMenu, logIn, menuPhoto, openRoute, openWorld, untilTrue } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

/**
 * Counts only what is visible, so a text that is in the document but hidden doesn't pass for the
 * page that is shown.
 */
const says = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first().waitFor();

/** Another phone gives a dish of the kiosk other words or another price. */
const renew = (name: string, changes: Partial<KioskMenuItem> & { unitPrice?: number; imageUri?: string }) =>
  world.changeKiosk((sold) =>
    sold.map((item) =>
      item.name === name ? { ...item, ...changes, price: changes.unitPrice ?? item.unitPrice } : item,
    ),
  );

async function write(page: Page, item: string, field: string, text: string): Promise<void> {
  await button(page, `${item} 내용 수정`).filter({ visible: true }).click();
  await button(page, '이름 · 가격 · 소개글 · 상세글 수정').click();
  await page.getByLabel(field, { exact: true }).fill(text);
  await button(page, '저장').click();
  // The wait for the form to go keeps the next step from pressing something behind it while it
  // still closes.
  await page.getByLabel('메뉴명', { exact: true }).waitFor({ state: 'detached' });
}

const reprice = (page: Page, item: string, price: string) => write(page, item, '가격', price);

/** A merchant writes another price on the page of their shop. */
async function setPrice(page: Page, dish: string, price: string): Promise<void> {
  await button(page, dish).filter({ visible: true }).click();
  await page.getByLabel('가격(원)').fill(price);
  await button(page, '저장').click();
  await page.getByLabel('가격(원)').waitFor({ state: 'detached' });
  // Waits for the word that it was saved, so that a reload or another page right afterwards
  // doesn't come before the price is stored.
  await page.getByText('저장됨', { exact: true }).filter({ visible: true }).waitFor();
}

/**
 * Reads the kiosk through the call that changes it. The callback hands back the same items, so
 * nothing is altered, and each dish becomes a line such as '소금빵 3300'.
 */
const soldNow = async () => {
  const sold: string[] = [];
  world.changeKiosk((items) => {
    sold.push(...items.map(({ name, unitPrice }) => `${name} ${unitPrice}`));
    return items;
  });
  return sold;
};

/**
 * With returnTo set to Home, the screen for reading a menu opens on the menu of the shop.
 */
const openMenu = (page: Page) => openRoute(page, 'EventAdd0_5Analyze', { returnTo: 'Home' });

test('changes that wait are told on the home of the kiosk, and a dish that was hidden comes back as it is sold elsewhere', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openMenu(page);
  await keepMenu(page);
  await openRoute(page, 'MerchantKioskPreview');
  await says(page, '키오스크가 준비됐어요');
  // count doesn't wait, so the line before has to show that the page is there. Otherwise zero
  // would prove nothing.
  assert.equal(await page.getByText(/^고친 메뉴가 아직/).count(), 0);
  await openMenu(page);
  await button(page, '앙버터 내용 수정').click();
  await button(page, '이 메뉴 숨기기').click();
  // Back on the menu, it opens no sheet.
  await button(page, '앙버터 다시 팔기').click();
  await button(page, '앙버터 내용 수정').waitFor();
  // The dish is for sale again and its sheet has stayed shut, so the button in that sheet must not
  // be found.
  assert.equal(await button(page, '이 메뉴 숨기기').count(), 0);
  await button(page, '앙버터 내용 수정').click();
  await button(page, '이 메뉴 숨기기').click();
  await button(page, '주문판에 저장').click();
  await says(page, '주문판을 저장했어요.');

  // Another phone sells the hidden dish again, with a new id and at 6,000 won. The menu has to
  // show it at that price and not keep it hidden.
  world.changeKiosk((sold) => [
    ...sold,
    {
      ...{ id: 'again', menuId: 'again', name: '앙버터', price: 6000, unitPrice: 6000 },
      imageUri: null,
      description: '',
    },
  ]);
  await openMenu(page);
  await says(page, '6,000원');
  await reprice(page, '소금빵', '3300');
  await keepMenu(page);
  await openRoute(page, 'MerchantKioskPreview');
  // The new price of 소금빵 is kept in the menu but hasn't reached the kiosk, and its home says so
  // until the menu is saved.
  await says(page, /^고친 메뉴가 아직 주문판에 없어요/);
  await button(page, '메뉴 고치기').click();
  await button(page, '주문판에 저장').filter({ visible: true }).click();
  await says(page, '키오스크가 준비됐어요');
  await page
    .getByText(/^고친 메뉴가 아직/)
    .filter({ visible: true })
    .waitFor({ state: 'detached' });
  const sold = await soldNow();
  // Both sides survive the save: 3,300 was written here, 6,000 came from the other phone.
  assert.ok(sold.includes('소금빵 3300') && sold.includes('앙버터 6000'), sold.join());
});

test('of two tabs the one that saved last has the last word, however slow the other one is', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  // A page from the same context shares its storage with the first, as two tabs of one browser do.
  const tab = await page.context().newPage();
  await tab.goto(world.url());
  await openMenu(page);
  await openMenu(tab);
  await reprice(page, '우유식빵', '5600');
  const slow = world.hold('merchant/kiosk-preview');
  await button(page, '주문판에 저장').click();
  // The other tab starts only when the first save has reached the server. Without this wait,
  // chance would decide which came first.
  await slow.isAsked;
  await reprice(tab, '앙버터', '5000');
  await button(tab, '주문판에 저장').click();
  // The second save is still under way while the first is held, and may finish only after the
  // release.
  await says(tab, '메뉴 사진을 확인하고 있어요');
  slow.release();
  await says(tab, '주문판을 저장했어요.');
  const sold = await soldNow();
  // The later save must contain the earlier one. If it sent the menu as the tab had opened it,
  // 우유식빵 would lose its 5,600.
  assert.ok(sold.includes('우유식빵 5600') && sold.includes('앙버터 5000'), sold.join());
});

test('who prices one dish in two tabs is told which price stands when they save', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  const tab = await page.context().newPage();
  await tab.goto(world.url());
  await openMenu(page);
  await openMenu(tab);
  await reprice(page, '소금빵', '3100');
  await keepMenu(page);
  await reprice(tab, '소금빵', '3200');
  await keepMenu(tab);
  await button(page, '주문판에 저장').click();
  // The tab kept its price later, so 3,200 stands. The page that still shows 3,100 has to say so
  // before it saves.
  await says(page, /소금빵 3,100원 → 3,200원/);
  await button(page, '확인').click();
  await page.waitForURL(/MerchantKioskPreview/);
  assert.ok((await soldNow()).includes('소금빵 3200'));
});

test('a menu that its owner leaves while it is being saved is the kiosk’s all the same, and undoes nothing later', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'MerchantKioskPreview');
  await button(page, '메뉴 고치기').click();
  await reprice(page, '소금빵', '3300');
  await button(page, '앙버터 내용 수정').click();
  await button(page, '이 메뉴 숨기기').click();
  await button(page, '+ 메뉴 수동 추가').click();
  await page.getByLabel('메뉴명', { exact: true }).fill('무화과빵');
  await page.getByLabel('가격', { exact: true }).fill('4500');
  await button(page, '메뉴 추가').click();
  // Three kinds of change are on their way in one request: a new price, a hidden dish and an added
  // one.
  const slow = world.hold('merchant/kiosk-preview');
  await button(page, '주문판에 저장').click();
  await slow.isAsked;
  await button(page, '이전').filter({ visible: true }).click();
  // As long as the answer is due, the home still counts the changes as waiting. The notice goes by
  // itself once the save is through.
  await says(page, /^고친 메뉴가 아직 주문판에 없어요/);
  slow.release();
  await page
    .getByText(/^고친 메뉴가 아직/)
    .filter({ visible: true })
    .waitFor({ state: 'detached' });
  await says(page, '3,300원');

  // Another phone turns two of the saved changes round: the added dish is gone and the hidden one
  // is sold again.
  world.changeKiosk((sold) => [
    ...sold.filter(({ name }) => name !== '무화과빵'),
    {
      ...{ id: 'menu-5', menuId: 'menu-5', name: '앙버터', price: 4800, unitPrice: 4800 },
      imageUri: null,
      description: '',
    },
  ]);
  await button(page, '메뉴 고치기').click();
  await reprice(page, '소금빵', '3500');
  await button(page, '주문판에 저장').click();
  await says(page, '주문판을 저장했어요.');
  const sold = await soldNow();
  assert.ok(sold.includes('소금빵 3500') && sold.includes('앙버터 4800'), sold.join());
  // Only the new price may be sent as a change. The earlier adding and hiding are done with, and
  // repeating them would bring back 무화과빵 and remove 앙버터.
  assert.ok(!sold.some((dish) => dish.startsWith('무화과빵')), sold.join());
});

test('a dish that was hidden when the app closed before the answer, and is sold again elsewhere, is asked about', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openMenu(page);
  await button(page, '앙버터 내용 수정').click();
  await button(page, '이 메뉴 숨기기').click();
  const slow = world.hold('merchant/kiosk-preview');
  await button(page, '주문판에 저장').click();
  await slow.isAsked;
  // The second page belongs to the same context, so it starts with what the first had stored when
  // it closed.
  const again = await page.context().newPage();
  await page.close();
  slow.release();
  // The save reaches the kiosk although nobody is left to hear the answer. The dish may be put
  // back only after it has gone, or this save would remove it again.
  await untilTrue(async () => !(await soldNow()).some((dish) => dish.startsWith('앙버터')));
  const typed = { id: 'again', menuId: 'again', name: '앙버터', price: 4900, unitPrice: 4900 };
  world.changeKiosk((sold) => [...sold, { ...typed, imageUri: null, description: '' }]);

  await again.goto(world.url());
  await openMenu(again);
  await reprice(again, '아메리카노', '4300');
  await button(again, '주문판에 저장').click();
  // The app can't tell whether its hiding or the other phone's selling is newer, so it asks the
  // merchant.
  await says(again, /손님 화면에만 있는 메뉴: ‘앙버터’/);
  await button(again, '손님 화면 그대로 두기').click();
  await says(again, '주문판을 저장했어요.');
  const sold = await soldNow();
  assert.ok(sold.includes('앙버터 4900') && sold.includes('아메리카노 4300'), sold.join());
});

test('what two phones write of one dish stands side by side, and is asked about only where both have written the same', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openMenu(page);
  // Saves, answers a question if one is expected, and returns 소금빵 as the last request sent it.
  // Waiting for the next page first makes sure that the request has been recorded.
  const save = async (answer?: string) => {
    await button(page, '주문판에 저장').filter({ visible: true }).click();
    if (answer) await button(page, answer).click();
    await page.waitForURL(/MerchantKioskPreview/);
    const items = (await world.calls('merchant/kiosk-preview')).at(-1)?.body.menu_items as Record<string, unknown>[];
    return items.find(({ name }) => name === '소금빵');
  };
  await write(page, '소금빵', '짧은 설명', '겉은 바삭해요');
  await keepMenu(page);
  renew('소금빵', { detailDescription: '버터로 구웠어요', pickupEnabled: false });
  await openRoute(page, 'MerchantKioskPreview');
  await says(page, /^고친 메뉴가 아직 주문판에 없어요/);
  await openMenu(page);
  const { description, detailDescription, pickupEnabled } = (await save()) ?? {};
  // Each side wrote different fields of the same dish, so all three values are sent and no
  // question comes up.
  assert.deepEqual([description, detailDescription, pickupEnabled], ['겉은 바삭해요', '버터로 구웠어요', false]);

  await openMenu(page);
  await write(page, '소금빵', '특징 (한 줄에 하나씩)', '천일염');
  // Now both have written the features, and neither text can be kept without dropping the other.
  renew('소금빵', { features: ['당일 생산'] });
  await button(page, '주문판에 저장').filter({ visible: true }).click();
  await says(page, /올릴 메뉴: 천일염\s+손님 화면: 당일 생산/);
  await button(page, '취소').click();
  // Cancelling settled nothing, so the next save asks again and sends what the merchant chooses
  // then.
  assert.deepEqual((await save('올릴 메뉴대로 바꾸기'))?.features, ['천일염']);
});

test('the page of a shop follows its kiosk, and its events sell what that calls the dish', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'MiniHomepageStandalone');
  await button(page, '소금빵 단가 3,000원, 고치기').waitFor();
  renew('소금빵', { unitPrice: 3900 });
  renew('앙버터', { name: '수제 앙버터' });
  // A price, a name and a dish less: after the reload the page has to follow all three.
  world.changeKiosk((sold) => sold.filter(({ name }) => name !== '아메리카노'));
  await page.reload();
  await button(page, '소금빵 단가 3,900원, 고치기').waitFor();
  await button(page, /^수제 앙버터 단가/).waitFor();
  assert.equal(await button(page, /^아메리카노 단가/).count(), 0);

  // What its merchant has written there sells for that only once they say so.
  await setPrice(page, '우유식빵 단가 5,500원, 고치기', '5700');
  renew('우유식빵', { unitPrice: 5900 });
  await page.reload();
  await button(page, /^우유식빵.*이벤트/).click();
  // 5,700 was written on this page and 5,900 on the other phone afterwards, so making an event
  // asks which of them it should sell for.
  await says(page, /올릴 메뉴: 5,700원\s+손님 화면: 5,900원/);
  await button(page, '손님 화면 그대로 두기').click();
  await page.waitForURL(/OneClickOnboarding/);
  await openRoute(page, 'MiniHomepageStandalone');
  // The merchant chose what customers see, so the page gives up its own 5,700 and shows 5,900.
  await button(page, '우유식빵 단가 5,900원, 고치기').waitFor();

  // It is sold as it is called there by now, also where the page hasn't heard of it yet.
  renew('수제 앙버터', { name: '통팥 앙버터', unitPrice: 5200 });
  // The button still has the old name, because the page wasn't reloaded after the dish was
  // renamed.
  await button(page, /^수제 앙버터.*이벤트/).click();
  await page.waitForURL(/OneClickOnboarding/);
  // In this whole test the kiosk was only followed: taking over its price and name sends no save
  // to it.
  assert.equal((await world.calls('merchant/kiosk-preview')).length, 0);
});

test('a price that a merchant saves in their menu is the page’s, too, whatever they wrote there before', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'MiniHomepageStandalone');
  await setPrice(page, '우유식빵 단가 5,500원, 고치기', '5300');
  await button(page, /^우유식빵.*이벤트/).click();
  await page.waitForURL(/OneClickOnboarding/);
  await page.goBack();
  // The two dishes differ in what happened before: the page's price of 우유식빵 has already gone into
  // an event, that of 소금빵 was only written down. The menu's price has to win for both.
  await setPrice(page, '소금빵 단가 3,000원, 고치기', '3200');
  await openMenu(page);
  await reprice(page, '우유식빵', '5100');
  await reprice(page, '소금빵', '3100');
  await button(page, '주문판에 저장').click();
  await says(page, '주문판을 저장했어요.');
  await openRoute(page, 'MiniHomepageStandalone');
  await button(page, '우유식빵 단가 5,100원, 고치기').filter({ visible: true }).waitFor();
  await button(page, '소금빵 단가 3,100원, 고치기').filter({ visible: true }).waitFor();

  // What they write there afterwards outlasts a day on which the dish is sold out.
  await setPrice(page, '우유식빵 단가 5,100원, 고치기', '4900');
  // Two rounds, each saved to the kiosk: first the dish is hidden, then it is sold again.
  for (const press of ['이 메뉴 숨기기', '우유식빵 다시 팔기']) {
    await openMenu(page);
    // Hiding is done in the sheet of the dish, which has to be opened first. The button for
    // selling again stands on the menu itself.
    if (press === '이 메뉴 숨기기') await button(page, '우유식빵 내용 수정').filter({ visible: true }).click();
    await button(page, press).filter({ visible: true }).click();
    await button(page, '주문판에 저장').filter({ visible: true }).click();
    await page.waitForURL(/MerchantKioskPreview/);
  }
  await openRoute(page, 'MiniHomepageStandalone');
  // The 4,900 written on the page was newer than the 5,100 of the menu, and hiding the dish in
  // between doesn't bring the older price back.
  await button(page, '우유식빵 단가 4,900원, 고치기').filter({ visible: true }).waitFor();
});

test('a board that becomes an event again, here or in another tab, brings back what its shop has sold since', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'MerchantKioskPreview');
  await button(page, '새 주문판 만들기').click();
  await page.getByLabel('회사 홈페이지 주소').fill('cafe.quillora.example');
  await button(page, '이 홈페이지로 만들기').click();
  await page.getByRole('checkbox', { name: /확인했습니다/ }).click();
  await button(page, '다음 단계 · 대표 메뉴 선택').click();
  await button(page, '대표 메뉴 확인 · 다음 단계').click();
  // The tab opens at the same step, so both hold the same finished board, and the tab's copy grows
  // old while the first goes on.
  const tab = await page.context().newPage();
  await tab.goto(page.url());
  await button(tab, '이 메뉴판으로 이벤트 만들기').waitFor();
  await button(page, '이 메뉴판으로 이벤트 만들기').click();
  await button(page, '함께 두기').click();
  await button(page, '올릴 메뉴대로 바꾸기').click();
  await page.waitForURL(/EventAdd1/);

  // Two dishes of the board get newer prices on the kiosk, and one of them is then hidden from the
  // menu.
  renew('느티 라떼', { unitPrice: 5900 });
  renew('아메리카노', { unitPrice: 4300 });
  await openMenu(page);
  await button(page, '아메리카노 내용 수정').click();
  await button(page, '이 메뉴 숨기기').click();
  await button(page, '주문판에 저장').click();
  await says(page, '주문판을 저장했어요.');
  await button(tab, '이 메뉴판으로 이벤트 만들기').click();
  await tab.waitForURL(/EventAdd1/);
  const sold = await soldNow();
  // The tab's board brings 아메리카노 back, but at the 4,300 it was last sold for, and leaves 느티 라떼 at
  // 5,900.
  assert.ok(sold.includes('느티 라떼 5900') && sold.includes('아메리카노 4300'), sold.join());

  // What gets another name on the board is the same dish for its customers, and whoever leaves meanwhile isn't called back.
  await openRoute(page, 'MerchantKioskPreview');
  await button(page, '저장한 주문판 보기').click();
  await page
    .getByRole('button', { name: /^cafe.quillora.example · 4개/ })
    .first()
    .click();
  // Two steps back, from 5 and then from 4, to the one where names can be corrected.
  for (const _step of [5, 4]) await button(page, '← 이전 단계에서 수정').click();
  await button(page, '느티 라떼 내용 수정').click();
  await page.getByLabel('메뉴명 수정').fill('제주 말차 라떼');
  await page.getByRole('checkbox', { name: /확인했습니다/ }).click();
  await button(page, '다음 단계 · 대표 메뉴 선택').click();
  await button(page, '대표 메뉴 확인 · 다음 단계').click();
  const slow = world.hold('merchant/kiosk-preview');
  await button(page, '이 메뉴판으로 이벤트 만들기').click();
  await slow.isAsked;
  await page.goBack();
  // Noted after leaving, to be compared once the held answer has arrived and had its chance to
  // open the event.
  const left = page.url();
  await slow.deliver(page);
  await untilTrue(async () => (await soldNow()).includes('제주 말차 라떼 5900'));
  // The new name has taken the old price of 5,900 with it, and the number of dishes is unchanged,
  // so the old name isn't sold beside it.
  assert.equal((await soldNow()).length, sold.length);
  // A board is put aside only after it could have opened its event.
  await page.waitForFunction(() =>
    Object.entries(localStorage).some(([key, value]) => key.endsWith('domainDraft:latest:v1') && value === 'none'),
  );
  assert.equal(page.url(), left);
});

test('one typed dish that comes beside the menu doesn’t stand for its shop', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  const typed = { sourceType: 'manual_menu_input', analysisRunKey: 'typed', manualMenuText: '컵라면 1500' };
  await openRoute(page, 'EventAdd0_5Analyze', { returnTo: 'Home', ...typed });
  await button(page, '주문판에 저장').click();
  await button(page, '함께 두기').click();
  // Six dishes and the typed one make seven, and 소금빵 still represents the shop instead of 컵라면.
  await says(page, /상품 7개 · 대표: 소금빵/);
});

test('after a summer menu the old one comes back as it is typed again, with all that its shop has written of it', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  const sell = async (manualMenuText: string) => {
    // The length of the text makes the key, so the two menus count as separate readings: the first
    // has 16 characters and the second 27.
    const typed = { sourceType: 'manual_menu_input', analysisRunKey: `typed-${manualMenuText.length}`, manualMenuText };
    await openRoute(page, 'EventAdd0_5Analyze', { returnTo: 'Home', ...typed });
    await button(page, '주문판에 저장').filter({ visible: true }).click();
    await button(page, '새 메뉴로 바꾸기').click();
    await page.waitForURL(/MerchantKioskPreview/);
  };
  await sell('팥빙수 8000\n냉면 9000');
  assert.deepEqual(await soldNow(), ['팥빙수 8000', '냉면 9000']);
  await sell('소금빵 3000\n앙버터 4800\n크루아상 4000');
  // Compares the whole list with its order, so a summer dish left behind would fail as well as a
  // wrong price.
  assert.deepEqual(await soldNow(), ['소금빵 3000', '앙버터 4800', '크루아상 4000']);
});

test('a correction of an older record, and a further photo, change no newer price unasked', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  // Sets the kiosk to 3,900 before the older record is opened, so every lower price that follows
  // is out of date.
  renew('소금빵', { unitPrice: 3900 });
  await openRoute(page, 'MerchantKioskPreview');
  await button(page, '저장한 주문판 보기').click();
  await page
    .getByRole('button', { name: /^정자동빵집 · 6개/ })
    .first()
    .click();
  // Corrects the first dish of the record, 소금빵. Saving this makes a new record and leaves the
  // kiosk at 3,900.
  await page.getByLabel('메뉴 1 가격').fill('3300');
  await button(page, '수정본을 새 기록으로 저장').click();
  await says(page, '수정본을 새 검수 기록으로 저장했어요.');
  await openMenu(page);
  await button(page, '메뉴판 사진 올리기').click();
  // Stands for what is read from the photo: one dish that the menu has already, at another price,
  // and one that is new to it.
  const body = { ok: true, rawText: '메뉴\n소금빵 2,800\n라면 4,000' };
  await world.answer('analyzeBusinessImage', { body, times: 1 });
  const choosing = page.waitForEvent('filechooser');
  await button(page, '갤러리에서 선택').click();
  await (await choosing).setFiles(menuPhoto(1));
  await button(page, 'AI 분석 시작').click();
  // First question: the photo against the menu, which has 3,300 from the corrected record. It is
  // kept.
  await says(page, /소금빵 3,300원 → 2,800원/);
  await button(page, '그대로 두기').click();
  await button(page, '주문판에 저장').click();
  // Second question, at the save: the 3,300 of the menu against the 3,900 that customers see.
  await says(page, /올릴 메뉴: 3,300원\s+손님 화면: 3,900원/);
  await button(page, '손님 화면 그대로 두기').click();
  await says(page, '주문판을 저장했어요.');
  const sold = await soldNow();
  // Neither 2,800 nor 3,300 got through unasked, while 라면 collides with nothing and is simply
  // added.
  assert.ok(sold.includes('소금빵 3900') && sold.includes('라면 4000'), sold.join());
});
