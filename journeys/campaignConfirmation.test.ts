/*
 * Takes an owner's event from a refused registration through a menu draft and a few corrected
 * steps to an accepted application, then checks what was sent. The steps build on each other: the
 * draft is saved before the page is loaded anew, and photo and hours are filled in before the
 * confirmation is opened again.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, addPhoto, button, logIn, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

/**
 * The same name can stand in the document more than once, and the last match is the one pressed.
 */
const press = (page: Page, name: string | RegExp) => button(page, name).last().click();
const says = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first().waitFor();

test('an owner looks a campaign through on one page, puts a part of it right, and registers it from there', async () => {
  const page = await world.phone({ viewport: { width: 360, height: 740 } });
  await logIn(page, ADVERTISER);
  await openRoute(page, 'OnePageCampaignConfirm');
  await press(page, /^이벤트 승인하고 고객 모집 시작/);
  await says(page, '광고주 주소 좌표가 없습니다. 광고주 정보를 다시 확인해 주세요.');
  await press(page, '확인');
  await page.goBack();

  await page.getByRole('tab', { name: '광고주 모드' }).click();
  await page.getByRole('tab', { name: '내 정보' }).click();
  await press(page, '키오스크 메뉴판 열기');
  await press(page, '1. 키오스크 메뉴로 만들기');
  await page.getByRole('radio', { name: '할인', exact: true }).click();
  await page.getByLabel('혜택 값', { exact: true }).fill('20%');
  await press(page, 'AI 초안 미리보기');
  await page.waitForURL(/EventAdd9/);
  // Put aside and taken up again, it is an event like any other.
  for (const name of ['임시저장', '네', '확인']) await press(page, name);
  // Loading the address anew drops what the page held in memory, so the event has to come back
  // from the saved draft.
  await page.goto(world.url());
  for (const name of ['새 이벤트 만들기', '네', '전체 단계 보기', /^4 /]) await press(page, name);
  await addPhoto(page);
  for (const name of ['전체 단계 보기', /^6 /, '09–18시']) await press(page, name);
  await openRoute(page, 'OnePageCampaignConfirm');
  await says(page, '정자동빵집');
  await press(page, /^노출 범위, /);
  await press(page, '이 거리로 결정');
  await press(page, '등록 신청으로 돌아가기');
  await press(page, /^이벤트 승인하고 고객 모집 시작/);
  await press(page, '신청하기');
  await says(page, '광고 등록 접수 중');
  await says(page, '신청이 접수되었습니다.');
  const [sent] = await world.calls('registEvent');
  // The event travels as JSON text in one field of the body. The radio's 할인 and the typed 20%
  // arrive joined, as 할인 20%.
  const event = JSON.parse(String(sent?.body.CSRegistEvent));
  // What the owner offers themselves stays.
  assert.deepEqual([event.reward_type, event.reward_point, event.benefit[0]], ['visit', 40, '할인 20%']);
});
