/*
 * Walks a member through registering a company in the browser, and checks what the pages say, what
 * the form keeps and what the server is sent. The tests enter through the guide, accept the terms,
 * fill in the company and choose its place by address search or on the map. Two of them slow the
 * address lookups down or leave halfway, to see which value wins and what is emptied. They share
 * one world, which is reset before each test.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page, Route } from 'playwright-core';
import { button, logIn, MEMBER, openRoute, openWorld, talkFast, untilTrue } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

/**
 * Playwright refuses to wait for or click a locator that matches several elements. Taking the last
 * match keeps these helpers usable when the same words stand in more than one place in the
 * document.
 */
const says = (page: Page, text: string | RegExp) => page.getByText(text).last().waitFor();
const press = (page: Page, name: string | RegExp) => button(page, name).last().click();
const nameField = (page: Page) => page.getByLabel('상호명 혹은 광고 주체');

/** From the guide to the company's own page. */
async function agree(page: Page): Promise<void> {
  await press(page, '광고주 등록하기');
  await page.getByRole('checkbox', { name: '모두 동의' }).click();
  await press(page, '다음');
  await says(page, '회사 정보 입력');
}

/**
 * The words are typed into the search and then turned into a pattern for the result, so they must
 * hold no characters that mean something in a regular expression. They need only be part of the
 * result's name.
 */
async function searchPlace(page: Page, words: string): Promise<void> {
  await press(page, '주소 검색');
  await page.getByLabel('주소', { exact: true }).filter({ visible: true }).last().fill(words);
  await page.keyboard.press('Enter');
  await press(page, new RegExp(words));
}

test('a newcomer to the market becomes an advertiser, past a hidden position and a server in trouble', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await page.getByRole('tab', { name: '보상마켓' }).click();
  await press(page, '새 이벤트 등록');
  await agree(page);
  await nameField(page).fill('하늘분식');
  await page.getByLabel('홍보 URL 3').fill('video.example/3');

  // Without the permission the map has no position to start from. It says so twice, and each
  // message has to be confirmed before the address search can be reached.
  await page.context().clearPermissions();
  await press(page, '지도에서 위치 선택하기');
  await says(page, '위치 권한이 필요합니다');
  await press(page, '확인');
  await says(page, '현재 위치를 찾지 못했습니다. 주소 검색을 이용해주세요.');
  await press(page, '확인');
  assert.equal(await button(page, '이 위치로 설정').isDisabled(), true);
  await press(page, '닫기');
  assert.equal(await nameField(page).inputValue(), '하늘분식');
  // The name is filled in, but there is no address yet, and that alone keeps the way on closed.
  assert.equal(await button(page, '다음').last().isDisabled(), true);

  await press(page, '지도에서 위치 선택하기');
  await press(page, '확인');
  await press(page, '확인');
  await searchPlace(page, '정자일로 140');
  await press(page, '이 위치로 설정');
  await button(page, /^주소, .*정자일로 140/).waitFor();
  await press(page, '다음');
  await says(page, '광고 이미지 업로드 (선택)');
  await page.context().grantPermissions(['geolocation']);
  // Nothing is entered again after the reload, so the registration has to come back at the image
  // step with the company's details intact.
  await page.reload();

  // The wait starts before the click, because a chooser that opened earlier than the wait would be
  // missed.
  const chosen = page.waitForEvent('filechooser');
  await button(page, '파일 업로드').first().click();
  await (await chosen).setFiles('src/assets/icon.png');
  await says(page, '전체 로고 (1/1)');
  await press(page, 'AI로 로고 생성하기');
  await press(page, '로고 추천');
  await says(page, '브랜드 이미지를 입력해주세요.');
  await press(page, '확인');
  for (const wish of ['브랜드 이미지', '선호 색상', '특징']) await page.getByLabel(wish, { exact: true }).fill('밝은');
  await press(page, '로고 추천');
  await page.getByAltText('추천 로고 3').waitFor();
  // Going back has to close the suggestions only; the registration goes on from the same step.
  await page.goBack();
  await page.getByAltText('추천 로고 3').waitFor({ state: 'detached' });

  await world.answer('signupAdvertiser', { status: 500, body: { message: '점검 중입니다.' } });
  await press(page, '광고주 등록');
  await says(page, '점검 중입니다.');
  await press(page, '확인');
  // A status of 200 is not enough: an empty body has to be told as a failure too. The third press
  // has no prepared answer and goes through.
  await world.answer('signupAdvertiser', { status: 200, body: {} });
  await press(page, '광고주 등록');
  await says(page, /서버 오류로 광고주 등록에 실패했습니다/);
  await press(page, '확인');
  await press(page, '광고주 등록');
  await says(page, /광고주 등록이 완료되었습니다/);
  await page.goBack();
  await press(page, '이벤트 등록하기');
  await page.waitForURL(/\/EventAdd0Complete/);
  await says(page, '하늘분식');

  // Three calls were made, and the last is the one that succeeded. Its field holds JSON as text.
  // Only the third link was filled in, so the first two places must be null instead of the link
  // moving up.
  const sent = (await world.calls('signupAdvertiser')).at(-1)?.body.CSSignupAdvertiser;
  const { youtubeUrl, detailAdress } = JSON.parse(String(sent));
  assert.deepEqual([youtubeUrl, detailAdress], [[null, null, 'video.example/3'], null]);
});

test('a shop stands where the pin does, and giving up asks before it empties anything', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await openRoute(page, 'AdvertiserGuide');
  await agree(page);
  await nameField(page).fill('하늘분식');
  await press(page, '지도에서 위치 선택하기');
  await page.getByRole('button', { name: '이 위치로 설정', disabled: false }).waitFor();

  // The address of where the map was must not come after that of where it is.
  const late: Route[] = [];
  let isLate = true;
  // A question that is put aside stays unanswered until the test fulfils it, while later ones are
  // answered at once.
  await page.route('**/reverseGeocodingNaver', (question) =>
    isLate ? void late.push(question) : question.fulfill({ json: { adress: '새 주소' } }),
  );
  const drag = async () => {
    await page.mouse.move(150, 300);
    await page.mouse.down();
    // The move is split into five steps, so that the map gets a real drag of 100 pixels to the
    // right and 40 down.
    await page.mouse.move(250, 340, { steps: 5 });
    await page.mouse.up();
  };
  await drag();
  await says(page, '위치를 불러오는 중입니다.');
  assert.equal(await button(page, '이 위치로 설정').isDisabled(), true);
  // The first question must have arrived before the switch is turned, or it would get the new
  // address itself.
  await untilTrue(async () => late.length > 0);
  isLate = false;
  await drag();
  await says(page, '새 주소');
  // The old answers come last. If the map took them, the button below would carry the late address
  // and the wait for the new one would fail.
  for (const question of late) await question.fulfill({ json: { adress: '늦은 주소' } });
  await press(page, '이 위치로 설정');
  await button(page, '주소, 새 주소').waitFor();

  // Nor can the former place be set while a chosen address is still being found.
  const place = world.hold('geocodingNaver', { status: 200, body: { x: '127.1086', y: '37.3661' } });
  await press(page, '주소, 새 주소');
  await searchPlace(page, '정자일로 140');
  assert.equal(await button(page, '이 위치로 설정').isDisabled(), true);
  place.release();
  await press(page, '이 위치로 설정');
  await button(page, /^주소, .*정자일로 140/).waitFor();

  // Declining keeps the name; only agreeing empties the form, which the direct way back into it
  // confirms.
  await press(page, '광고주 등록 취소');
  await press(page, '아니요');
  assert.equal(await nameField(page).inputValue(), '하늘분식');
  await press(page, '광고주 등록 취소');
  await press(page, '네');
  await page.waitForURL(/\/Home/);
  await openRoute(page, 'AdvertiserRegist1');
  assert.equal(await nameField(page).inputValue(), '');
});

test('a candidate registers a company: neither takes the other’s name, whatever is given up', async () => {
  const page = await world.phone({ prepare: talkFast });
  await logIn(page, MEMBER);
  const candidate = page.getByLabel('후보자 이름', { exact: true });
  const openPromotion = async () => {
    await openRoute(page, 'ElectionList');
    await press(page, '선거홍보 등록');
    await candidate.waitFor();
  };
  // Looks for the name in any input and waits for it, where a single reading could come before the
  // page has filled its fields.
  const hasOwnName = () => page.locator('input[value="김이웃"]').waitFor();
  await openPromotion();
  await candidate.fill('김이웃');
  await page.getByLabel('선거사무소 주소', { exact: true }).fill('경기도 성남시 분당구 정자일로 95');

  await openRoute(page, 'AdvertiserGuide');
  await agree(page);
  // The candidate's form was left filled in. Its name must not turn up here, and giving up the
  // company below must not empty it either.
  assert.equal(await nameField(page).inputValue(), '');
  await nameField(page).fill('하늘분식');
  await press(page, '광고주 등록 취소');
  await press(page, '네');
  await page.waitForURL(/\/Home/);
  await openPromotion();
  await hasOwnName();

  await openRoute(page, 'AdvertiserGuide');
  await agree(page);
  await nameField(page).fill('하늘분식');
  // With a space in it this is neither a web address nor a channel name. The hint has to appear,
  // and the corrected value below has to be accepted.
  await page.getByLabel('회사 홈페이지').fill('하늘 분식');
  await press(page, '지도에서 위치 선택하기');
  await searchPlace(page, '정자일로 140');
  await press(page, '이 위치로 설정');
  await says(page, '홈페이지를 확인해 주세요. 예: https://example.com 또는 @채널이름');
  await page.getByLabel('회사 홈페이지').fill('@haneul_shop');
  await press(page, '다음');
  await press(page, '광고주 등록');
  await press(page, '이벤트 등록하기');
  await page.waitForURL(/\/EventAdd0Complete/);
  await says(page, '하늘분식');
  assert.equal(await page.getByText('김이웃').count(), 0);

  // The name of its channel keeps nobody from correcting the rest.
  await openRoute(page, 'EventAdd0', { source: 'reward_market', myId: 1001, openAdvertiserEdit: true });
  await press(page, '사업자등록증 선택');
  await press(page, /^대표자명/);
  await page.getByRole('textbox', { name: '대표자 수정', exact: true }).fill('김하늘');
  await press(page, '저장');
  await page.getByRole('checkbox', { name: /약정을 확인했습니다/ }).click();
  await press(page, '다음');
  await page.waitForURL(/\/EventAdd0Complete/);
  await openPromotion();
  await hasOwnName();
});
