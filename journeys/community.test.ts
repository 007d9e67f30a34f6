import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, FRIEND, finishRegistration, logIn, MEMBER, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

async function openCommunity(phone = MEMBER): Promise<Page> {
  const page = await world.phone();
  await logIn(page, phone);
  await tab(page, '동네, 지역소통').click();
  return page;
}

test('a member reads of a gathering, comes back, and looks what goes on elsewhere', async () => {
  const page = await openCommunity();
  await tab(page, '생활·행사').click();
  await button(page, /수요일 저녁, 함께 읽는 모임/).click();
  await page.getByText('이달의 책은 단편소설집').waitFor();
  await page.goBack();
  await page.getByLabel('공개된 지역 소식 검색').fill('배달');
  await page.getByText('‘배달’과 일치하는 소식이 없습니다').waitFor();
  await tab(page, '회사·제품').click();
  await button(page, /정자상인회가 동네 가게의 배달을/)
    .last()
    .waitFor();
  await button(page, '검색어 지우기').click();

  await button(page, '정자동 · 지역 변경').click();
  await tab(page, '전국').click();
  await button(page, '서울').first().click();
  await button(page, '서울 소식 보기').click();
  await page.getByText('선택한 지역에서 확인된 이벤트가 없습니다').waitFor();
  assert.equal(await tab(page, '동네, 지역소통').getAttribute('aria-selected'), 'true');
  await button(page, '정보광장 지역소식').click();
  await page.getByText('표시할 정보가 없습니다.').waitFor();
  await page.goBack();
  await button(page, /지역 변경$/)
    .first()
    .click();
  await tab(page, '동네').click();
  await button(page, '정자동 소식 보기').first().click();
  await button(page, /정자상인회가 동네 가게의 배달을/)
    .last()
    .waitFor();
});

test('a member finds the information hub in the neighbourhood, and comes back from it', async () => {
  const page = await openCommunity();
  await button(page, '정보광장 지역소식').click();
  await page.getByRole('heading', { name: '지역소식' }).waitFor();
  await button(page, /수요일 저녁, 함께 읽는 모임/).click();
  await page.waitForURL(/InformationHubDetail/);
  await page.goBack();
  await page.waitForURL(/InformationHubList/);
  await page.goBack();
  await button(page, '정보광장 전체').waitFor();
});

test('whoever was elected is listed page by page, and a silent server is no empty election', async () => {
  const page = await openCommunity();
  await world.answer('election/officialWinners', { status: 500 });
  await tab(page, '공식 정보').click();
  await page.getByText(/^공식 당선인 정보를 불러오지 못했습니다/).waitFor();
  await button(page, '다시 조회').click();
  await page.getByText('이 페이지에서 표시할 정보 17건').waitFor();
  await tab(page, '시장·군수·구청장').click();
  await button(page, '다음').click();
  await page.getByText('이 페이지에서 표시할 정보 6건').waitFor();
  await page.getByLabel('공개된 지역 소식 검색').fill('가평');
  await page.getByText('이 페이지에서 표시할 정보 1건').waitFor();
});

test('a resident who looks for help is found by their neighbours, and nobody reads where they live', async () => {
  const page = await openCommunity();
  await button(page, '소식 등록').click();
  const place = page.getByLabel('만나는 곳 (선택)');
  await place.fill('느티마을 305동 1202호');
  await page.getByText('집 주소 말고 다들 아는 곳을 적어 주세요.', { exact: true }).waitFor();
  await place.fill('정자역 4번 출구');
  const press = (name: string | RegExp) => button(page, name).last().click();
  const fill = (label: string, text: string) =>
    page.getByLabel(label, { exact: true }).filter({ visible: true }).last().fill(text);
  await press('다음');
  await page.getByText('함께 일할 사람을 찾고 있어요').click();
  await press('카테고리를 선택해주세요.');
  await page.getByText('기타', { exact: true }).click();
  await press('선택 완료');
  await page.getByRole('radio', { name: '전국' }).click();
  await press('다음');
  await fill('이벤트 제목', '아이 하원 도우미 구해요');
  await press('다음');
  await fill('참가 대상', '이웃 누구나');
  await fill('참가 방법', '채팅');
  await press('다음');
  await finishRegistration(page, {
    introduction: '평일 오후 세 시에 아이를 데려와 주실 분을 찾아요.',
    preview: '소식 페이지 보기',
  });
  await world.approve();

  const neighbour = await world.phone();
  await logIn(neighbour, FRIEND);
  await tab(neighbour, '동네, 지역소통').click();
  await neighbour.getByText('아이 하원 도우미 구해요').first().click();
  await neighbour.getByText('정자역 4번 출구').waitFor();
  await neighbour.getByText('정자동 이웃').last().waitFor();
  assert.equal(await neighbour.getByText(/장소 지도보기|길찾기|영업시간|이벤트 알아보기/).count(), 0);
  await button(neighbour, '채팅으로 문의하기').click();
  await neighbour.waitForURL(/\/Chat/);
  // Their friends know them by another name.
  await button(neighbour, '채팅방 메뉴').click();
  await button(neighbour, /^정자동 이웃/)
    .last()
    .click();
  await button(neighbour, '차단').waitFor();
  assert.equal(await button(neighbour, /친구 추가|1:1 채팅/).count(), 0);

  await openRoute(page, 'MyRewardMarketList');
  await page.getByText('아이 하원 도우미 구해요').filter({ visible: true }).last().click();
  await button(page, '수정하기').click();
  await button(page, '매장 정보·링크 수정').click();
  await page.getByText('어느 동네의 소식인가요?').waitFor();
  assert.equal(await page.getByLabel('만나는 곳 (선택)').inputValue(), '정자역 4번 출구');
});

test('an owner who tells news as a neighbour still does so after a reload, and their shop has no part in it', async () => {
  const page = await openCommunity(ADVERTISER);
  await button(page, '소식 등록').click();
  await page.getByRole('radio', { name: '이웃으로 알리기' }).click();
  const place = page.getByLabel('만나는 곳 (선택)');
  await place.fill('정자동 3단지 놀이터');
  await page.getByText('경기도 성남시 분당구 정자동').waitFor();
  await page.reload();
  await place.waitFor();
  assert.equal(await place.inputValue(), '정자동 3단지 놀이터');
  await button(page, '다음').click();
  await page.getByText('함께 일할 사람을 찾고 있어요').click();
  // The shop's own trade would stand here.
  await button(page, '카테고리를 선택해주세요.').waitFor();
});

test('a member begins news of their shop, and comes back to the neighbourhood when they give up', async () => {
  const page = await openCommunity();
  await button(page, '소식 등록').click();
  await page.getByRole('radio', { name: '가게·회사로 알리기' }).click();
  await button(page, '다음').click();
  await page.getByText('어떻게 시작할까요?').waitFor();
  await button(page, '광고주 등록 취소').click();
  await page.getByText('우리 동네의 새로운 발견').waitFor();
});
