import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import {
  ADVERTISER,
  button,
  FRIEND,
  finishRegistration,
  logIn,
  MEMBER,
  openRoute,
  openWorld,
  pressAtEnd,
  talkFast,
} from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const INTRODUCTION = '산업용 온도 센서를 만드는 회사입니다. 소매 판매는 하지 않으며 기업 상담을 받습니다.';

const press = (page: Page, name: string | RegExp) => button(page, name).last().click();
const openTopic = async (page: Page, topic: string) => {
  await page.getByRole('tab', { name: /지역소통/ }).click();
  await page.getByRole('tab', { name: topic }).click();
};

/** From the first step to the one that asks for pictures. */
async function announce(page: Page, title: string, answer = async () => {}): Promise<void> {
  await press(page, '다음');
  await page.getByLabel('이벤트 제목').filter({ visible: true }).last().fill(title);
  await press(page, '다음');
  for (const field of ['참가 대상', '참가 방법', '주최자']) {
    await page.getByLabel(field, { exact: true }).filter({ visible: true }).last().fill('한빛전자');
  }
  await answer();
  await press(page, '다음');
}

test('who has no shop to visit lets members earn their points at home', async () => {
  const page = await world.phone({ viewport: { width: 360, height: 740 } });
  await logIn(page, ADVERTISER);
  await openRoute(page, 'EventAdd1');
  await page.getByRole('radio', { name: /공지·모임 이벤트/ }).click();
  await announce(page, '한빛전자 센서 소개', () => page.getByRole('radio', { name: '소개 퀴즈' }).click());
  await finishRegistration(page, { introduction: INTRODUCTION });
  await world.approve();

  const member = await world.phone({ prepare: talkFast });
  await logIn(member, MEMBER);
  const { points } = await world.member(MEMBER);
  await openTopic(member, '생활·행사');
  await member.getByText('한빛전자 센서 소개').filter({ visible: true }).first().click();
  await member.getByText('상세내용').waitFor();
  await pressAtEnd(member, '이벤트 알아보기');
  await press(member, '정자동빵집');
  await member.getByText('새로 적립했어요').waitFor();
  assert.equal((await world.member(MEMBER)).points, points + 40);
});

test('a plumber names no more than a town, and pays for a quiz instead of a visit', async () => {
  const page = await world.phone({ viewport: { width: 360, height: 740 } });
  const correct = async (row: string, field: string, text: string) => {
    await page.getByText(row, { exact: true }).last().click();
    await page.getByRole('textbox', { name: field }).fill(text);
    await press(page, '저장');
  };
  await logIn(page, FRIEND);
  await openRoute(page, 'EventAdd0', { source: 'reward_market', forceAdvertiserRegistration: true });
  await press(page, '명함 없이 광고주 등록 시작');
  await correct('상호명', '상호 수정', '정자 배관수리');
  await correct('사업장 주소', '주소 수정', '분당구 정자동');
  await page.getByRole('checkbox', { name: /약정을 확인했습니다/ }).click();
  await press(page, '다음');
  await page.getByRole('checkbox', { name: /생략하고/ }).click();
  await press(page, '생략하고 이벤트 등록 시작');
  await press(page, '카테고리를 선택해주세요.');
  await page.getByText('가정 & 생활').click();
  await press(page, '선택 완료');
  await page.getByRole('radio', { name: '전국' }).click();
  await press(page, '다음');
  await page.getByLabel('이벤트 제목').filter({ visible: true }).last().fill('수도꼭지 교체 5만원');
  await press(page, '다음');
  await page.getByRole('radio', { name: '소개 퀴즈', checked: true }).waitFor();
  assert.equal(await page.getByRole('radio', { name: '매장 방문 인증' }).count(), 0);
  await press(page, '다음');
  await finishRegistration(page, { introduction: '집으로 찾아가 수도꼭지를 바꿔 드립니다.' });
  await world.approve();

  const member = await world.phone({ prepare: talkFast });
  await logIn(member, MEMBER);
  const { points } = await world.member(MEMBER);
  await member.getByRole('tab', { name: '보상마켓' }).click();
  await member.getByText('수도꼭지 교체 5만원').filter({ visible: true }).first().click();
  await member.getByText('분당구 정자동').waitFor();
  assert.equal(
    await member
      .getByText(/장소 지도보기|길찾기/)
      .filter({ visible: true })
      .count(),
    0,
  );
  await pressAtEnd(member, '이벤트 알아보기');
  await press(member, '수도꼭지 교체');
  await member.getByText('새로 적립했어요').waitFor();
  assert.equal((await world.member(MEMBER)).points, points + 40);
});

test('a company that tells its news among those of companies is found there, and promised nothing', async () => {
  const page = await world.phone({ viewport: { width: 360, height: 740 } });
  await logIn(page, ADVERTISER);
  await openTopic(page, '회사·제품');
  await press(page, '소식 등록');
  await page.getByRole('checkbox', { name: /약정을 확인했습니다/ }).click();
  await press(page, '다음');
  await press(page, /유형 선택/);
  await page.getByText('회사·제품 작성 체크리스트').waitFor();
  assert.equal(await page.getByText('+40P 인센티브 제공').count(), 0);
  await announce(page, '한빛전자를 소개합니다');
  await finishRegistration(page, { introduction: INTRODUCTION, preview: '소식 페이지 보기' });
  await world.approve();

  const member = await world.phone();
  await logIn(member, FRIEND);
  await openTopic(member, '회사·제품');
  await member.getByText('한빛전자를 소개합니다').waitFor();
});

test('a closed day is told to everybody and pays nobody; what a shop sells is no news', async () => {
  const page = await world.phone({ viewport: { width: 360, height: 740 } });
  await logIn(page, ADVERTISER);
  await openRoute(page, 'EventAdd1');
  await page.getByRole('radio', { name: /공지·모임 이벤트/ }).click();
  await page.getByText('행사와 생활 소식을 전해요').click();
  await press(page, '다음');
  await page.getByLabel('이벤트 제목').filter({ visible: true }).last().fill('소금빵 2천원에 팔아요');
  await press(page, '다음');
  await page.getByText('소식으로는 상품을 팔 수 없어요').waitFor();
  await press(page, '이전');
  await press(page, '이전');
  await announce(page, '1월 5일 화요일 쉽니다');
  await finishRegistration(page, {
    introduction: '하루 쉬고 수요일에 다시 문을 엽니다.',
    preview: '소식 페이지 보기',
    hours: '',
  });
  await world.approve();

  const member = await world.phone();
  await logIn(member, MEMBER);
  await openTopic(member, '생활·행사');
  await member.getByText('1월 5일 화요일 쉽니다').filter({ visible: true }).first().click();
  await member.getByText('상세내용').waitFor();
  assert.equal(
    await member
      .getByText(/\+\d+P|방문 인증|평일/)
      .filter({ visible: true })
      .count(),
    0,
  );
});
