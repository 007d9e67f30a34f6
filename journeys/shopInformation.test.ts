import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page, Route } from 'playwright-core';
import { placedPhoto, saysPlace } from './placedPhoto.ts';
import { ADVERTISER, button, FRIEND, logIn, openRoute, openWorld, tryAgain } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

async function openShop(page: Page): Promise<void> {
  await openRoute(page, 'AdvertiserManage');
  await button(page, '수정').waitFor();
}

/** Closes the notice that says so. */
async function acknowledge(page: Page, text: string): Promise<void> {
  await page.getByText(text, { exact: false }).waitFor();
  await button(page, '확인').click();
}

/** A browser itself repeats a request whose connection the server breaks. */
const loseNext = (page: Page, path: string) => page.route(`**/${path}`, (route) => route.abort(), { times: 1 });

test('a changed shop stays typed until the server has it, follows its owner, and is hidden from the next member', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openShop(page);
  await button(page, '수정').click();
  // The map begins at the shop, not where its owner stands.
  await page.getByText('주소 찾기').click();
  await button(page, '이 위치로 설정').click();
  await page.getByText('주소 찾기').waitFor();
  assert.match(await page.getByPlaceholder('상세 주소').inputValue(), /^1층/);
  const name = page.getByLabel('상호명 또는 광고 주체');
  await name.fill('정자동 소금빵집');
  await page.getByLabel('회사 홈페이지').fill('bread.example');
  await world.answer('editAdvertiserInfo', { status: 500 });
  await button(page, '변경사항 저장').click();
  await acknowledge(page, '저장하지 못했습니다.');
  await loseNext(page, 'editAdvertiserInfo');
  await button(page, '저장').click();
  await acknowledge(page, '변경한 내용은 그대로 유지됩니다.');
  assert.equal(await name.inputValue(), '정자동 소금빵집');
  await button(page, '저장').click();
  await acknowledge(page, '광고주 정보가 저장되었습니다.');

  await page.reload();
  await openShop(page);
  await page.getByText('bread.example').waitFor();
  await openRoute(page, 'MiniHomepageStandalone');
  await page.getByRole('heading', { name: '정자동 소금빵집' }).filter({ visible: true }).waitFor();
  assert.equal(await button(page, '홈페이지').isEnabled(), true);
  const other = await world.phone();
  await logIn(other, ADVERTISER);
  await openShop(other);
  await other.getByRole('heading', { name: '정자동 소금빵집' }).waitFor();

  await acknowledge(page, '타 기기에서 로그인하여 로그아웃합니다.');
  await logIn(page, FRIEND);
  await loseNext(page, 'loadAdvertiserInfo');
  await openRoute(page, 'AdvertiserManage');
  await page.getByText('네트워크 오류가 발생했습니다.', { exact: false }).waitFor();
  await tryAgain(page);
  await page.getByText('아직 등록된 가게가 없어요').waitFor();
  await button(page, '가게 등록하기').click();
  await page.getByText('아직 등록된 가게가 없어요').waitFor({ state: 'hidden' });
});

test('an owner whose login ends while they change their shop finds their changes again', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openShop(page);
  await button(page, '수정').click();
  const name = page.getByLabel('상호명 또는 광고 주체');
  await name.fill('정자동 소금빵집');
  await logIn(await world.phone(), ADVERTISER);
  await acknowledge(page, '타 기기에서 로그인하여 로그아웃합니다.');
  const comeBack = async () => {
    await logIn(page, ADVERTISER);
    await openRoute(page, 'AdvertiserManage');
    await name.waitFor();
    assert.equal(await name.inputValue(), '정자동 소금빵집');
  };
  await comeBack();
  await world.expire(ADVERTISER, 'refresh');
  await button(page, '변경사항 저장').click();
  await acknowledge(page, '로그인 정보가 만료되어 로그아웃합니다.');
  await comeBack();

  // Who leaves it doesn't want it any more.
  await page.goBack();
  await button(page, '나가기').click();
  await openShop(page);
});

test('a shop that moves is led to the events that go on at its old door, and moves them', async () => {
  const page = await world.phone({ viewport: { width: 360, height: 740 } });
  await logIn(page, ADVERTISER);
  await openShop(page);
  await button(page, '수정').click();
  await page.getByText('주소 찾기').click();
  await button(page, '주소 검색').click();
  await page.getByLabel('주소', { exact: true }).fill('소담국밥');
  await button(page, '주소 찾기').click();
  await page.getByText('소담국밥', { exact: true }).filter({ visible: true }).last().click();
  await button(page, '이 위치로 설정').click();
  await button(page, '변경사항 저장').click();
  await page.getByText(/옛 주소로 손님을 부르는 이벤트가 있어요/).waitFor();
  await button(page, '이벤트 고치기').click();
  await button(page, /케이크.*기록:/).click();
  await button(page, '수정하기').click();
  await button(page, '매장 정보·링크 수정').click();
  const address = button(page, /^주소, /).last();
  const former = await address.getAttribute('aria-label');
  await button(page, '지금 매장 주소로 바꾸기').click();
  await button(page, '지금 매장 주소로 바꾸기').waitFor({ state: 'detached' });
  assert.notEqual(await address.getAttribute('aria-label'), former);
});

test("a shop's logo doesn't tell everybody where it was photographed", async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openShop(page);
  await button(page, '수정').click();
  const photo = placedPhoto(await page.screenshot({ type: 'jpeg' }));
  assert.equal(saysPlace(photo), true);
  const choosing = page.waitForEvent('filechooser');
  await button(page, '광고주 로고 변경').click();
  await button(page, '앨범에서 로고 선택').click();
  await (await choosing).setFiles({ name: 'logo.jpg', mimeType: 'image/jpeg', buffer: photo });
  await button(page, '변경사항 저장').click();
  await acknowledge(page, '광고주 정보가 저장되었습니다.');
  const logo = Buffer.from(await (await fetch(`${world.url()}/uploads/logo/1003`)).arrayBuffer());
  assert.deepEqual([logo.length, saysPlace(logo)], [photo.length, false]);
});

test('who is about to make a kiosk reads their number, and changes the shop from there', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'EventAdd0Complete');
  await page.getByText('광고번호 AD-1').waitFor();
  await button(page, '수정').click();
  await page.getByLabel('상호명 또는 광고 주체').fill('정자동 소금빵집');
  await page.goBack();
  await button(page, '계속 수정').click();
  await page.getByLabel('상호명 또는 광고 주체').and(page.locator('input[value="정자동 소금빵집"]')).waitFor();
  await page.goBack();
  await button(page, '나가기').click();
  await page.getByText('광고번호 AD-1').waitFor();
  await button(page, '수정').click();
  await page.getByLabel('상호명 또는 광고 주체').and(page.locator('input[value="정자동빵집"]')).waitFor();
});

test('a company made from its certificate is saved once, however its answer fares', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openShop(page);
  const pick = async (buffer: Buffer) => {
    const choosing = page.waitForEvent('filechooser');
    await button(page, '사업자등록증 PDF를 골라 주세요').click();
    await (await choosing).setFiles({ name: '사업자등록증.pdf', mimeType: 'application/pdf', buffer });
  };
  await pick(Buffer.alloc(11_000_000));
  await page.getByText('10MB 이하 PDF를 선택해 주세요.').waitFor();
  assert.equal((await world.calls('ocr/business-registration')).length, 0);

  const paper = await fetch(`${world.url()}/sample-certificates/paper.pdf`);
  await pick(Buffer.from(await paper.arrayBuffer()));
  await page.getByText('PDF에서 읽은 내용이에요.', { exact: false }).waitFor();
  assert.equal(await page.getByLabel('사업자번호 10자리').inputValue(), '1234567890');

  // The company is made, but what the server has of it can't be read at first.
  await world.answer('advertiser/companies', {});
  await world.answer('advertiser/companies', { status: 500 });
  const save = button(page, '내용 확인했어요 · 이 회사에 저장');
  await save.click();
  await page.getByText('처리하지 못했어요.', { exact: false }).waitFor();
  await save.click();
  await page.getByText('저장·재조회가 완료됐어요.', { exact: false }).waitFor();
  await button(page, '부산어묵 · 선택됨').waitFor();
  const asked = (await world.calls('advertiser/companies')).map(({ body }) => body.action);
  assert.deepEqual(asked, ['create', 'load', 'save', 'load']);

  // The papers of another company don't take its place, and one whose answer got lost isn't made twice.
  await page.getByLabel('회사 이름').fill('가나상회');
  await page.getByLabel('사업자번호 10자리').fill('');
  const loseAnswer = async (route: Route) => {
    await route.fetch();
    await route.abort();
  };
  await page.route('**/advertiser/companies', loseAnswer, { times: 1 });
  await save.click();
  await button(page, '새 회사로 저장').click();
  await page.getByText('처리하지 못했어요.', { exact: false }).waitFor();
  await save.click();
  await page.getByText('저장·재조회가 완료됐어요.', { exact: false }).waitFor();
  await button(page, '저장된 회사 불러오기').click();
  await page.getByText('저장된 회사 목록을 불러왔어요.').waitFor();
  assert.equal(await page.getByRole('button', { name: /^가나상회/ }).count(), 1);

  await button(page, '다른 회사 추가').click();
  await button(page, '부산어묵').click();
  await page.getByText('서버 저장 정보를 불러왔어요.', { exact: false }).waitFor();
  assert.equal(await page.getByLabel('대표자 이름').inputValue(), '윤서아');
});
