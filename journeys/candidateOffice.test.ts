/*
 * Fills in a candidate's office, opening hours and promotion days on a narrow phone, meeting the
 * message for a wrong entry before giving a right one. The routes are opened one after another in
 * the same page, and the last visit to the first of them checks that the office's details outlived
 * the others.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, logIn, openRoute, openWorld, talkFast } from './world.ts';

const world = openWorld();

test('a candidate says where the campaign has its office, when it is open and on which days voters see the promotion', async () => {
  const page = await world.phone({ prepare: talkFast, viewport: { width: 360, height: 740 } });
  // Several fields can carry the same label, so the last visible one is taken.
  const field = (label: string) => page.getByLabel(label, { exact: true }).filter({ visible: true }).last();
  const press = (name: string | RegExp) => button(page, name).last().click();
  await logIn(page);
  await openRoute(page, 'EventAdvertiserUpdate1', { mode: 'election', electionMode: true });
  await field('후보자명 또는 선거홍보 주체').fill('김이웃');
  // Two characters fall short of the four that the search asks for.
  await field('주소 검색').fill('정자');
  await press('검색');
  await page.getByText('주소를 4글자 이상 입력한 뒤 검색해 주세요.').waitFor();
  await press('확인');
  await field('주소 검색').fill('경기도 성남시 분당구 정자일로 95');
  await press('검색');
  await button(page, '지도, 경기도 성남시 분당구 정자일로 95').waitFor();
  await field('상세 주소').fill('3층');
  await field('선거사무소 연락처').fill('031-700-1234');
  await press('다음');
  await page.getByText('후보 프로필 (0/1)').waitFor();

  await openRoute(page, 'EventAdd6', { mode: 'election', electionMode: true });
  await press('휴무로 표시');
  await page.getByText('주말·공휴일 휴무').waitFor();
  await page.getByRole('switch', { name: '24시간' }).last().click();
  await page.getByRole('switch', { name: '운영함' }).last().click();
  await page.getByText('주말도 24시간 이용 가능').waitFor();
  assert.equal(await button(page, '다음').last().isDisabled(), false);
  // Switching it off again leaves no hours chosen, and the page asks for them.
  await page.getByRole('switch', { name: '24시간' }).last().click();
  await page.getByText('홍보 노출 시간을 정해 주세요.').waitFor();

  await openRoute(page, 'EventAdd5', { mode: 'election', electionMode: true });
  await field('이벤트 종료일 직접 입력').fill('20200101');
  // Moving to the other field brings up the complaint about an end that lies before the start.
  await field('이벤트 시작일 직접 입력').click();
  await page.getByText('종료일은 시작일 이후여야 합니다.').waitFor();
  await press('종료일 달력 열기');
  await press('다음 달');
  // Each month has a 28th, and next month's lies ahead of today whatever day the test runs.
  await press(/월 28일$/);
  await press('다음');
  await page.waitForURL(/EventAdd6/);

  await openRoute(page, 'EventAdvertiserUpdate1', { mode: 'election', electionMode: true });
  assert.equal(await field('상세 주소').inputValue(), '3층');
});
