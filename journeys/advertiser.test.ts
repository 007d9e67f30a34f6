import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, FRIEND, logIn, MEMBER, menuPhoto, openRoute, openWorld, untilTrue } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const says = (page: Page, text: string | RegExp) => page.getByText(text).last().waitFor();
const isAt = (page: Page, route: string) => page.waitForURL(new RegExp(`/${route}(\\?|$)`));

async function begin(page: Page): Promise<void> {
  await page.getByRole('tab', { name: '홈', exact: true }).click();
  await button(page, '광고주로 시작하기').click();
}

async function addEvent(page: Page): Promise<void> {
  await page.getByRole('tab', { name: '보상마켓' }).click();
  await button(page, '새 이벤트 등록').click();
}

async function logOut(page: Page): Promise<void> {
  await page.getByRole('tab', { name: '설정', exact: true }).click();
  await button(page, '로그아웃').click();
  await button(page, '로그아웃 확인').click();
  await page.getByLabel('비밀번호', { exact: true }).waitFor();
}

async function write(page: Page, row: RegExp, label: string, text: string): Promise<void> {
  await button(page, row).first().click();
  // The sheet that it stands in may have the same name.
  const input = page.getByRole('textbox', { name: label, exact: true });
  await input.fill(text);
  await button(page, '저장').click();
  await input.waitFor({ state: 'detached' });
}

async function agree(page: Page): Promise<void> {
  await page.getByRole('checkbox', { name: /약정을 확인했습니다/ }).click();
}

interface Photo {
  name: string;
  mimeType: string;
  buffer: Buffer;
}

async function choose(page: Page, press: string | RegExp, photo: Photo): Promise<void> {
  const chosen = page.waitForEvent('filechooser');
  await button(page, press).click();
  await (await chosen).setFiles(photo);
}

async function photoOf(card: string): Promise<Photo> {
  const picture = await (await fetch(`${world.url()}/sample-cards/${card}`)).arrayBuffer();
  return { name: 'card.svg', mimeType: 'image/svg+xml', buffer: Buffer.from(picture) };
}

test('a photographed card makes an advertiser, on this phone as on every other', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await begin(page);
  await choose(page, '저장된 명함 사진 선택', await photoOf('company'));
  await says(page, '퀼로라 AI가 정보를 읽고 있습니다');
  await says(page, 'AI가 읽은 정보를 확인해 주세요');
  await says(page, '경기도 성남시 분당구 정자일로 95');
  await agree(page);
  await button(page, '다음').click();
  await isAt(page, 'EventAdd0Complete');
  await says(page, '(주)한빛커피');

  await page.goto(`${world.url()}/Home`);
  await addEvent(page);
  await isAt(page, 'EventAdd1');

  await page.goto(`${world.url()}/Home`);
  await logOut(page);
  await logIn(page, FRIEND);
  for (const route of ['EventAdd0Complete', 'EventAdd0_5', 'EventAdd0_5Analyze?returnTo=Home']) {
    await page.goto(`${world.url()}/${route}`);
    await isAt(page, 'AdvertiserGuide');
  }
  await page.goto(`${world.url()}/Home`);
  await addEvent(page);
  await isAt(page, 'AdvertiserGuide');
  await page.goto(`${world.url()}/Home`);
  await logOut(page);
  await logIn(page, MEMBER);
  await addEvent(page);
  await isAt(page, 'EventAdd1');

  const another = await world.phone();
  await logIn(another, MEMBER);
  await openRoute(another, 'EventAdd0', { source: 'reward_market', myId: 1001 });
  await says(another, '(주)한빛커피');
  await agree(another);
  await button(another, '다음').click();
  await isAt(another, 'EventAdd0Complete');
  await says(another, /AD-\d+/);
  assert.equal((await world.calls('advertiser/save-profile')).length, 1);
});

test('a photographed certificate is held against the tax office, and its trade helps to sort the menu', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await begin(page);
  await choose(page, '저장된 사업자등록증 사진을 골라 주세요', await photoOf('certificate'));
  await agree(page);
  await button(page, '다음').click();
  await isAt(page, 'EventAdd0Complete');
  const [asked] = await world.calls('advertiser/verify-business-registration');
  assert.partialDeepStrictEqual(asked?.body, { businessNumber: '1234567890', businessOpenDate: '20220401' });

  // Who would rather type than photograph it anew begins with what is registered.
  await button(page, '명함 수정').click();
  await button(page, '명함 없이 광고주 등록 시작').click();
  await button(page, /^상호명.*부산어묵/).waitFor();
  assert.equal(await page.getByLabel('개업일자').inputValue(), '20220401');
  await agree(page);
  await button(page, '다음').click();
  await isAt(page, 'EventAdd0Complete');

  await choose(page, /갤러리에서 메뉴판 사진 선택/, menuPhoto(1));
  await button(page, 'AI 분석 시작').click();
  await button(page, '판매 유형 바꾸기').click();
  await says(page, '종목 분식');
});

test('what is typed survives a refused number and a server in trouble', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await begin(page);
  await button(page, '명함 없이 광고주 등록 시작').click();
  await says(page, '필수 2개 남음');
  await write(page, /^상호명/, '상호 수정', '하늘분식');
  await write(page, /^사업장 주소/, '주소 수정', '경기도 성남시 분당구 정자로 5');
  await button(page, '사업자등록증 선택').click();
  await write(page, /^대표자명/, '대표자 수정', '김하늘');
  await page.reload();
  await says(page, '하늘분식');
  await button(page, '사업자등록증 선택').click();
  await page.getByLabel('사업자등록번호').fill('111-22-33333');
  await page.getByLabel('개업일자').fill('20200101');
  await agree(page);
  await button(page, '다음').click();
  await says(page, '등록 불가');
  await button(page, '확인').click();
  assert.equal(await button(page, '다음').isDisabled(), true);

  await page.getByLabel('사업자등록번호').fill('123-45-67890');
  await button(page, '사업자 정보 확인').click();
  await says(page, '국세청 등록정보와 일치합니다.');
  await world.answer('advertiser/save-profile', { status: 500, times: 1 });
  await button(page, '다음').click();
  await says(page, '저장 실패');
  await button(page, '확인').click();

  await page.goto(`${world.url()}/Home`);
  await begin(page);
  await says(page, '하늘분식');
  await agree(page);
  await button(page, '다음').click();
  await isAt(page, 'EventAdd0Complete');
  await says(page, '하늘분식');
});

test('where the server keeps no shop before its first event, the owner goes straight on to that', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await world.answer('advertiser/save-profile', { status: 404, body: 'Cannot POST /advertiser/save-profile' });
  await begin(page);
  await button(page, '명함 없이 광고주 등록 시작').click();
  await write(page, /^상호명/, '상호 수정', '하늘분식');
  await write(page, /^사업장 주소/, '주소 수정', '경기도 성남시 분당구 정자로 5');
  await agree(page);
  await button(page, '다음').click();
  await isAt(page, 'EventAdd1');
  await says(page, '어떤 이벤트를 만들까요?');

  await page.goto(`${world.url()}/Home`);
  await addEvent(page);
  await isAt(page, 'EventAdd1');
  await says(page, '어떤 이벤트를 만들까요?');
});

test('an address that is searched for comes with its point, and nothing is sent before', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await begin(page);
  await button(page, '명함 없이 광고주 등록 시작').click();
  await write(page, /^상호명/, '상호 수정', '하늘분식');
  await write(page, /^사업장 주소/, '주소 수정', '경기도 성남시 분당구 정자로 5');
  await agree(page);
  await button(page, /^사업장 주소/).click();
  await button(page, '주소 검색').click();
  const search = page.getByLabel('주소', { exact: true });
  await search.waitFor();
  await page.waitForFunction(() => document.activeElement?.getAttribute('aria-label') === '주소');
  await search.fill('정자일로 121');
  await page.keyboard.press('Enter');
  const place = world.hold('geocodingNaver', { status: 200, body: { x: '127.1', y: '37.36' } });
  await button(page, /정자일로 121/).click();
  await says(page, '사업장 주소의 위치를 확인하고 있어요.');
  assert.equal(await button(page, '다음').isDisabled(), true);
  await write(page, /^상호명/, '상호 수정', '바다분식');
  place.release();
  await button(page, /^사업장 주소.*정자일로 121/).waitFor();
  await button(page, /^상호명 바다분식/).waitFor();
});

test('a pin that is moved within its address moves the shop, and the owner finds it there again', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'EventAdd0', { source: 'reward_market', myId: 1003, openAdvertiserEdit: true });
  const address = '경기도 성남시 분당구 정자일로 140';
  await button(page, /^사업장 주소/).click();
  await button(page, '지도에서 선택').click();
  await page.getByRole('button', { name: '이 위치로 설정', disabled: false }).waitFor();
  await world.answer('reverseGeocodingNaver', { status: 200, body: { adress: address }, times: 99 });
  const lookUps = async () => (await world.calls('reverseGeocodingNaver')).length;
  const before = await lookUps();
  // The map can be moved a little later than its page is there.
  await untilTrue(async () => {
    await page.mouse.move(150, 300);
    await page.mouse.down();
    await page.mouse.move(250, 340, { steps: 5 });
    await page.mouse.up();
    return (await lookUps()) > before;
  });
  await button(page, '이 위치로 설정').click();
  await agree(page);
  await button(page, '다음').click();
  await isAt(page, 'EventAdd0Complete');
  const [sent] = await world.calls('advertiser/save-profile');
  const profile = sent?.body.profile as { address: string; coordinate: object };
  assert.equal(profile.address, address);

  const other = await world.phone();
  const told = other.waitForResponse('**/loadAdvertiserInfo');
  await logIn(other, ADVERTISER);
  await openRoute(other, 'AdvertiserManage');
  const { latitude, longitude } = (await (await told).json()).coordinate;
  assert.deepEqual({ latitude: Number(latitude), longitude: Number(longitude) }, profile.coordinate);
});

test('whoever has waited half a minute for their approval may go on, and is taken along once it is there', async () => {
  const page = await world.phone({ prepare: (phone) => phone.clock.install() });
  await logIn(page, MEMBER);
  await begin(page);
  await choose(page, '저장된 사업자등록증 사진을 골라 주세요', await photoOf('certificate'));
  await agree(page);
  // Each answer comes just in time.
  const check = world.hold('advertiser/verify-business-registration');
  const save = world.hold('advertiser/save-profile');
  const readBack = world.hold('isSignAdvertiser');
  await button(page, '다음').click();
  await check.isAsked;
  await page.clock.fastForward(11_500);
  check.release();
  await save.isAsked;
  await page.clock.fastForward(9500);
  save.release();
  await readBack.isAsked;
  await page.clock.fastForward(9500);
  await says(page, '광고주 등록 처리 시간이 초과되었습니다. 입력값을 유지한 채 다시 승인해 주세요.');
  readBack.release();
  await isAt(page, 'EventAdd0Complete');
});

test('an advertiser corrects the shop, and Back leads through the steps', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'EventAdd0', { source: 'reward_market', myId: 1003, openAdvertiserEdit: true });
  await says(page, '정자동빵집');
  await page.reload();
  await says(page, '정자동빵집');
  await page.goBack();
  await says(page, '어떻게 시작할까요?');
  await page.goBack();
  await isAt(page, 'Home');
});

test('a shop that the server couldn’t tell of isn’t written over unawares', async () => {
  const page = await world.phone();
  await page.route('**/isSignAdvertiser', (route) => route.fulfill({ status: 500 }));
  await logIn(page, ADVERTISER);
  await addEvent(page);
  await says(page, /일부 확인이 지연되고 있습니다/);
  await button(page, '닫기').click();

  await begin(page);
  await button(page, '명함 없이 광고주 등록 시작').click();
  await write(page, /^상호명/, '상호 수정', '새가게');
  await write(page, /^사업장 주소/, '주소 수정', '경기도 성남시 분당구 정자로 5');
  await agree(page);
  await button(page, '다음').click();
  await says(page, '등록 상태를 확인하지 못했습니다. 잠시 후 다시 시도해 주세요.');

  await page.unroute('**/isSignAdvertiser');
  await button(page, '다음').click();
  await says(page, '이미 등록한 가게가 있어요');
  await button(page, '취소').click();
  await button(page, '다음').waitFor();
  assert.equal((await world.calls('advertiser/save-profile')).length, 0);
});
