import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, logIn, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const press = (page: Page, name: string | RegExp) => button(page, name).last().click();
const choose = (page: Page, name: string | RegExp) => page.getByRole('radio', { name, exact: true }).last().click();
const isAtStep = (page: Page, label: string) => page.getByText(label, { exact: true }).last().waitFor();

async function jumpTo(page: Page, step: string): Promise<void> {
  await press(page, '전체 단계 보기');
  await press(page, `${step} 단계로 이동`);
  await isAtStep(page, step.replace(' ', '/9 '));
}

const candidateData = {
  candidateName: '김하나',
  candidateAddress: '경기도 성남시 정자동 12',
  partyName: '새길당',
  districtName: '성남시 분당구',
};

test('a candidate decides whom the promotion reaches, what it is called and what it says, and nothing is written over', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'EventAdd1', { mode: 'election', electionMode: true, candidateData });
  await page.getByText(/최적 홍보 지역: 경기도 성남시/).waitFor();
  await press(page, '카테고리, 카테고리를 선택해주세요.');
  await choose(page, '핵심 공약 안내');
  await press(page, '선택 완료');
  await press(page, '내 동네 변경');
  await press(page, '서울특별시 강남구');
  await press(page, '역삼1동');
  await page.getByText('서울특별시 강남구 역삼1동').waitFor();
  await press(page, '다음');

  await isAtStep(page, '2/9 · 대표 홍보 제목');
  await press(page, '김하나, 이웃의 말부터 듣습니다');
  const title = page.getByLabel('홍보 제목', { exact: true }).filter({ visible: true }).last();
  assert.equal(await title.inputValue(), '김하나, 이웃의 말부터 듣습니다');

  await jumpTo(page, '4 글로벌 홍보 지휘소');
  const agree = page.getByRole('checkbox', { name: '이 전략으로 진행' });
  await press(page, 'AI 홍보 전략 초안 · AB 테스트');
  await choose(page, /^안 B/);
  await agree.click();
  await page.getByLabel('공약 상세 입력').fill('마을버스를 십 분마다 다니게 합니다.');
  // What is changed has to be agreed to again.
  await agree.click();
  await press(page, '다음');
  await isAtStep(page, '5/9 대표 이미지');

  await jumpTo(page, '4 글로벌 홍보 지휘소');
  await choose(page, /^안 B/);
  await press(page, '그대로 두기');
  await page.getByText('마을버스를 십 분마다 다니게 합니다.').last().waitFor();
  await jumpTo(page, '1 선거홍보 · 카테고리·공개 범위');
  await button(page, 'AI 추천 다시 적용').last().waitFor();
  await page.getByText('서울특별시 강남구 역삼1동').last().waitFor();
});
