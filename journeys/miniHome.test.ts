/*
 * Follows a shop's page from the customer's view and from the merchant's: reading a menu from a
 * photo, correcting it, sharing it and carrying it into an event. Failures are staged in two ways,
 * by aborting requests in the browser or by having the world give a set answer once, and the page
 * must recover without losing what the merchant wrote. Edits are checked through the names of the
 * dish buttons, which contain the current price. Where a reload follows an edit, the tests first
 * wait for the saved sign.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, logIn, MEMBER, menuPhoto, openRoute, openWorld, tryAgain } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

/**
 * Compares the path alone, so a query behind the route doesn't matter, and resolves at once if the
 * page is already there.
 */
const isAt = (page: Page, route: string) => page.waitForURL((url) => url.pathname === `/${route}`);

/** Presses, and gives the browser the photo that it then asks for. */
async function choosePhoto(page: Page, press: string, number: number): Promise<void> {
  // Listening starts before the press, since the chooser could open before a later listener was in
  // place. Awaiting it here would block the press that triggers it.
  const choosing = page.waitForEvent('filechooser');
  await button(page, press).click();
  await (await choosing).setFiles(menuPhoto(number));
}

test('after the reward a customer finds the page of a shop that has no menu', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  // The abort stays in force until it is removed below, so the error shows however often the page
  // asks; after that the retry can get through.
  await page.route('**/loadEvent', (call) => call.abort());
  await openRoute(page, 'MiniHomepage', { rmId: 5001 });
  await button(page, '확인').click();
  await page.getByText('미니홈 정보를 불러올 수 없습니다. 다시 시도해 주세요.').waitFor();
  await page.unroute('**/loadEvent');
  await tryAgain(page);
  await page.getByRole('heading', { name: '정자동빵집' }).waitFor();
  // Editing belongs to the merchant. The heading is awaited first because count() would also give
  // 0 on a page that hasn't been drawn yet.
  assert.equal(await button(page, '매장 정보 수정').count(), 0);
  await page.reload();
  await page.getByRole('heading', { name: '정자동빵집' }).waitFor();
});

test('a merchant makes the page from a photo, puts it right, shares it and goes on with their event', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'EventAdd1');
  await button(page, '다시 스캔').click();
  await button(page, '메뉴판 사진 선택').click();
  await choosePhoto(page, '갤러리에서 선택', 1);
  // The analysis fails once. The second attempt uses the stored photo, so the merchant doesn't
  // have to choose it again.
  await world.answer('analyzeBusinessImage', { status: 500, times: 1 });
  await button(page, '인식하기').click();
  await page.getByText('AI 분석에 실패했습니다. 잠시 후 다시 시도해주세요.').waitFor();
  await button(page, '확인').click();
  await button(page, '저장된 메뉴판 사진으로 판매판 만들기').click();

  await button(page, '소금빵 단가 3,000원, 고치기').click();
  // A range is no single price, so the field explains itself and saving stays disabled.
  await page.getByLabel('가격(원)').fill('3000~3500');
  await page.getByText('숫자로 적어 주세요').waitFor();
  assert.equal(await button(page, '저장').isDisabled(), true);
  // A small decimal is read as thousands: 3.3 becomes 3,300원, and the form shows that reading
  // before it is saved.
  await page.getByLabel('가격(원)').fill('3.3');
  await page.getByText('표시: 3,300원').waitFor();
  await button(page, '저장').click();
  // The editor must be closed before going back, because with an open edit the back button raises
  // a question, as happens further down.
  await page.getByLabel('가격(원)').waitFor({ state: 'detached' });
  await page.goBack();
  await isAt(page, 'MiniHomepageCreate');
  // Going back and forward must bring the corrected price, not the 3,000 that was read from the
  // photo.
  await page.goForward();
  await button(page, '소금빵 단가 3,300원, 고치기').waitFor();
  await button(page, '소금빵 사진 변경').click();
  await choosePhoto(page, '갤러리에서 선택', 2);
  await page.getByRole('tab', { name: '카페/베이커리' }).click();
  await button(page, '소금빵 추가 정보').click();
  await page.getByLabel('사이즈').fill('한 손 크기');
  // Back with unsaved text asks first. Choosing to continue must leave the text in the form, since
  // it is saved right after without being typed again.
  await page.goBack();
  await button(page, '계속 수정').click();
  await button(page, '저장').click();
  await page.getByText('사이즈: 한 손 크기').waitFor();

  // Reloading before the save is done could cut it off, and the check after the reload would then
  // fail by chance.
  await page.getByText('저장됨', { exact: true }).waitFor();
  await page.reload();
  await page.getByText('사이즈: 한 손 크기').waitFor();
  await button(page, '소금빵 단가 3,300원, 고치기').waitFor();

  await button(page, '소금빵 수량 늘리기').click();
  await button(page, '소금빵 수량 늘리기').click();
  // Two pieces at the corrected price: 2 × 3,300 = 6,600.
  await page.getByText('합계 6,600원').waitFor();
  await button(page, '공유').click();
  await page.getByRole('button', { name: /명$/ }).first().click();
  await page.getByText('채팅방으로 보내고 있어요.').waitFor();
  await button(page, '이벤트 등록 계속').click();
  await button(page, '취소').click();
  // Cancelling the question must leave the kiosk alone, so no call may have gone out up to here.
  assert.deepEqual(await world.calls('merchant/kiosk-preview'), []);
  await button(page, '이벤트 등록 계속').click();
  await button(page, '올릴 메뉴대로 바꾸기').click();
  await isAt(page, 'EventAdd1');
  const [kiosk] = await world.calls('merchant/kiosk-preview');
  // The fallbacks turn a missing call or an empty menu into undefined values, so the comparison
  // below fails with a readable difference instead of a type error.
  const [bread] = (kiosk?.body.menu_items ?? []) as { name: string; price: number }[];
  assert.deepEqual([bread?.name, bread?.price], ['소금빵', 3300]);
});

test('a page that was opened before its shop had a kiosk shows the menu once there is one', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  // A lost connection says nothing about the menu, so the page has to show an error and must not
  // claim that there is no menu.
  await page.route('**/merchant/kiosk-menu/load', (call) => call.abort());
  await openRoute(page, 'MiniHomepageStandalone');
  await page.getByText('미니홈 정보를 불러올 수 없습니다. 다시 시도해 주세요.').waitFor();
  assert.equal(await page.getByText('아직 메뉴가 없어요').count(), 0);
  await page.unroute('**/merchant/kiosk-menu/load');
  // This answer does mean that no menu exists. It is given once, so the load after the reload
  // finds the kiosk's menu.
  await world.answer('merchant/kiosk-menu/load', { status: 404, body: { ok: false, code: 'NOT_FOUND' }, times: 1 });
  await tryAgain(page);
  await page.getByText('아직 메뉴가 없어요').waitFor();
  // The page without dishes is saved before the reload. The menu must therefore appear on a page
  // that already exists, not just on a fresh one.
  await page.getByText('저장됨', { exact: true }).waitFor();
  await page.reload();
  await button(page, '소금빵 단가 3,000원, 고치기').waitFor();
});

test('what two tabs write on one page stays, and a menu that was approved beneath it shows there', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'MiniHomepageStandalone');
  await button(page, '소금빵 단가 3,000원, 고치기').waitFor();
  // A page of the same context shares cookies and local storage with the first, as two tabs of one
  // browser do.
  const other = await page.context().newPage();
  await other.goto(page.url());
  const setPrice = async (tab: Page, dish: string, price: string) => {
    await button(tab, dish).click();
    await tab.getByLabel('가격(원)').fill(price);
    await button(tab, '저장').click();
    await tab.getByLabel('가격(원)').waitFor({ state: 'detached' });
    await tab.getByText('저장됨', { exact: true }).waitFor();
  };
  // Both tabs must show the old menu before either writes, so that each starts from a state
  // without the other's change.
  await button(other, '소금빵 단가 3,000원, 고치기').waitFor();
  // In the same moment, which is when one of them could get lost.
  await Promise.all([
    setPrice(page, '소금빵 단가 3,000원, 고치기', '3,500'),
    setPrice(other, '우유식빵 단가 5,500원, 고치기', '9,900'),
  ]);
  await other.reload();
  // One tab is loaded anew and must show both prices; if one write had replaced the other, one of
  // the two dishes would have its old price.
  for (const dish of ['소금빵 단가 3,500원, 고치기', '우유식빵 단가 9,900원, 고치기'])
    await button(other, dish).waitFor();
  await other.close();

  await button(page, '매장 정보 수정').click();
  await page.getByLabel('전화번호').fill('031-777-7777');
  await button(page, '저장').click();
  await page.getByText('저장됨', { exact: true }).waitFor();
  await openRoute(page, 'EventAdd0_5Analyze', { returnTo: 'Home' });
  await button(page, '앙버터 내용 수정').click();
  await button(page, '이름 · 가격 · 소개글 · 상세글 수정').click();
  await page.getByLabel('가격', { exact: true }).fill('5000');
  await button(page, '저장').click();
  await page.getByLabel('가격', { exact: true }).waitFor({ state: 'detached' });
  // This changes the menu outside the page. Afterwards the page must take over 5,000원 for this
  // dish and keep its own 3,500원 and the phone number.
  await button(page, '주문판에 저장').click();
  await isAt(page, 'MerchantKioskPreview');
  await page.goBack();
  await button(page, '앙버터 단가 5,000원, 고치기').waitFor();
  await button(page, '소금빵 단가 3,500원, 고치기').waitFor();
  await button(page, '매장 정보 수정').click();
  assert.equal(await page.getByLabel('전화번호').inputValue(), '031-777-7777');
});

test('a photo without a menu, or one with another, takes nothing off the page until its merchant says so', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await world.answer('merchant/kiosk-menu/load', { status: 404, body: { ok: false, code: 'NOT_FOUND' }, times: 1 });
  await openRoute(page, 'MiniHomepageStandalone');
  await page.getByText('아직 메뉴가 없어요').waitFor();
  await button(page, '메뉴판 사진 선택').click();
  await isAt(page, 'MiniHomepageCreate');
  await button(page, '메뉴판 사진 선택').click();
  await choosePhoto(page, '갤러리에서 선택', 1);
  await button(page, '인식하기').click();
  // A locator searches anew at each use. The last step relies on this: the same name matches again
  // once the price is back at 3,000.
  const bread = button(page, '소금빵 단가 3,000원, 고치기');
  await bread.click();
  await page.getByLabel('가격(원)').fill('3,300');
  await button(page, '저장').click();
  await page.getByLabel('가격(원)').waitFor({ state: 'detached' });
  await page.getByText('저장됨', { exact: true }).waitFor();

  // Stops at the press, since what follows depends on the answer to the analysis, and each caller
  // deals with that itself.
  const readAgain = async () => {
    await page.goBack();
    await button(page, '저장된 메뉴판 사진으로 판매판 만들기').click();
  };
  // The analysis succeeds but finds no dishes, which must not be taken for an order to empty the
  // page.
  const empty = { ok: true, homepageData: { businessName: '', menuItems: [] } };
  await world.answer('analyzeBusinessImage', { body: empty, times: 1 });
  await readAgain();
  await page.getByText('지금 판매판은 그대로 있어요.').waitFor();
  await button(page, '확인').click();
  await button(page, '저장된 메뉴판 사진으로 판매판 만들기').click();
  // This reading does find a menu, so the merchant is asked. Keeping the old one leaves the edited
  // 3,300원 in place.
  await button(page, '그대로 두기').click();
  await button(page, '내 판매판 열기').click();
  await button(page, '소금빵 단가 3,300원, 고치기').waitFor();
  await readAgain();
  // Agreeing replaces the menu as a whole: the merchant's 3,300원 gives way to the 3,000원 from the
  // photo.
  await button(page, '새 메뉴로 바꾸기').click();
  await bread.waitFor();
});
