/*
 * Takes an advertiser through the steps of a new event and checks which contacts the event card
 * lets customers see. The file shares one world, which is reset before each test, so nothing
 * carries over. The helpers wait for text on the page instead of for a fixed time, and jump goes
 * to a step by way of the list of all steps.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, logIn, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

/**
 * With last(), a text that occurs more than once doesn't break Playwright's rule that a locator
 * must match one element.
 */
const isAtStep = (page: Page, step: number) => page.getByText(`${step}단계 진행 중`).last().waitFor();
const press = (page: Page, name: string | RegExp) => button(page, name).last().click();
const says = (page: Page, text: string | RegExp) => page.getByText(text).last().waitFor();

async function jump(page: Page, step: number): Promise<void> {
  await press(page, '전체 단계 보기');
  // The space after the number matters: "1 " finds step 1, but not step 10.
  await press(page, new RegExp(`^${step} `));
  await isAtStep(page, step);
}

test('customers are given no contact that nobody answers, and a yes to the card ends with a change', async () => {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await page.getByRole('tab', { name: '보상마켓' }).click();
  await press(page, '새 이벤트 등록');
  await isAtStep(page, 1);
  await jump(page, 9);
  await page.getByRole('checkbox', { name: /^휴대전화/ }).click();
  await page.getByLabel('휴대전화 번호').fill('');
  await says(page, '문의 받을 전화번호를 입력해주세요.');
  assert.equal(await button(page, '카드 미리보기 확인하기').isDisabled(), true);
  // This second click undoes the first, so the empty number no longer blocks the preview.
  await page.getByRole('checkbox', { name: /^휴대전화/ }).click();
  await page.getByRole('checkbox', { name: /^AI 상담/ }).click();
  await press(page, '이 카드가 마음에 들어요');
  await says(page, '이벤트 카드 결정 완료');
  // Customers are promised an assistant only where one answers.
  await press(page, '상세 미리보기 확인하기');
  await says(page, 'AI 챗봇 상담');
  await press(page, '9단계로 돌아가기');
  await page.getByRole('checkbox', { name: /^AI 상담/ }).click();
  await press(page, '상세 미리보기 확인하기');
  await says(page, '채팅 문의');
  assert.equal(await page.getByText('AI 챗봇 상담').count(), 0);
  await press(page, '9단계로 돌아가기');
  await press(page, '수정하고 싶어요');
  await isAtStep(page, 8);
  await jump(page, 9);
  await button(page, '이 카드가 마음에 들어요').waitFor();
});
