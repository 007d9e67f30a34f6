import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, logIn, openRoute, openWorld, untilTrue } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const press = (page: Page, name: string | RegExp) => button(page, name).last().click();
const isShown = (page: Page, text: string) => page.getByText(text, { exact: true }).last().waitFor();
const turn = (page: Page, wheel: string, to: string) =>
  page.getByRole('radiogroup', { name: wheel }).getByText(to, { exact: true }).click();

async function openPeriod(): Promise<Page> {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await openRoute(page, 'EventAdd5');
  return page;
}

async function chooseTime(page: Page, field: string, hour: string): Promise<void> {
  await press(page, new RegExp(`^${field} .*시간 변경$`));
  await turn(page, '시', hour);
  await turn(page, '분', '00');
  await press(page, '시간 적용');
}

test('an advertiser says on which days an event takes place, and at which hours', async () => {
  const page = await openPeriod();
  await press(page, '직접 입력');
  const firstDay = page.getByLabel('시작일 직접 입력');
  const today = await firstDay.inputValue();
  await firstDay.fill('');
  await firstDay.pressSequentially('20300105');
  assert.equal(await firstDay.inputValue(), '2030-01-05');
  await firstDay.fill('');
  await firstDay.blur();
  await button(page, `시작일 ${today} 달력 열기`).waitFor();
  await page.getByLabel('종료일 직접 입력').fill('2020.01.01');
  await isShown(page, '종료일을 시작일과 같거나 늦은 날짜로 바꿔 주세요.');
  assert.equal(await button(page, '다음 · 운영 시간').isDisabled(), true);
  await press(page, '7일 기간 선택');
  await isShown(page, '총 7일 진행해요');
  await press(page, /^종료일 .* 달력 열기$/);
  await press(page, '다음 달');
  await press(page, /월 28일$/);
  const lastDay = await page.getByLabel('종료일 직접 입력').inputValue();
  assert.match(lastDay, /-28$/);
  await press(page, '다음 · 운영 시간');

  await chooseTime(page, '시작', '22');
  await chooseTime(page, '종료', '02');
  await isShown(page, '평일  22:00 – 02:00 (다음 날)');

  // A screen reader hears which hour the arrow keys have turned to.
  await press(page, /^시작 .*시간 변경$/);
  const hours = page.getByRole('radiogroup', { name: '시' });
  await hours.press('ArrowDown');
  await untilTrue(() =>
    hours.evaluate((wheel) => {
      const heard = wheel.getAttribute('aria-activedescendant') ?? '';
      return document.getElementById(heard)?.textContent === '23';
    }),
  );
  await press(page, '취소');
  // Nobody has said anything of the weekend.
  assert.equal(await page.getByText(/^주말·공휴일 {2}/).count(), 0);
  await press(page, '다른 시간');
  assert.equal(await button(page, '다음 · 7단계').isDisabled(), true);
  await press(page, '24시간');
  await isShown(page, '주말·공휴일  24시간');
  await press(page, '휴무');
  await isShown(page, '주말·공휴일  휴무');
  await press(page, '이전');
  await button(page, `종료일 ${lastDay} 달력 열기`).waitFor();
});

test('a saved draft is brought back where it was left', async () => {
  const page = await openPeriod();
  await page.getByText('한 번에 기간 선택').waitFor();
  assert.equal(await page.getByText('현재 계정의 저장 초안').count(), 0);

  // The first step takes the title from the shop's kiosk: an event without one isn't kept.
  await press(page, '전체 단계 보기');
  await press(page, '1 유형 단계로 이동');
  await page.getByText(/^저장된 판매판 정보에서 .* 복구했습니다/).waitFor();
  await press(page, '전체 단계 보기');
  await press(page, '6 영업시간 단계로 이동');
  await press(page, '10–20시');
  await press(page, '다음 · 7단계');
  await isShown(page, '7단계 진행 중');

  await page.reload();
  await isShown(page, '7단계 진행 중');
  await press(page, '이전');
  await isShown(page, '평일  10:00 – 20:00');
  await page.goto(`${world.url()}/Home`);
  await page.getByRole('tab', { name: '광고주 모드' }).click();
  await press(page, '저장 초안 복구·검증');
  await page
    .getByText(/^[67]단계 진행 중/)
    .last()
    .waitFor();
});
