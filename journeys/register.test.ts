/*
 * Walks an advertiser through the registration of an event in a browser page, up to the request
 * and its approval. Both tests begin with offerBread, which fills in the offer and stops at the
 * seventh step, and then go their own way. Progress is read from the step text on the page, which
 * jump waits for before anything else is pressed. The tests share one world, which is reset before
 * each of them.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, isAtHome, logIn, MEMBER, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const isAtStep = (page: Page, step: number) => page.getByText(`${step}단계 진행 중`).last().waitFor();
const press = (page: Page, name: string | RegExp) => button(page, name).last().click();
const says = (page: Page, text: string | RegExp) => page.getByText(text).last().waitFor();

async function jump(page: Page, step: number): Promise<void> {
  await press(page, '전체 단계 보기');
  // The blank after the number keeps step 2 from matching a name that begins with 20.
  await press(page, new RegExp(`^${step} `));
  await isAtStep(page, step);
}

/** An advertiser with an offer, at the step that puts it into words. */
async function offerBread(): Promise<Page> {
  const page = await world.phone();
  await logIn(page, ADVERTISER);
  await page.getByRole('tab', { name: '보상마켓' }).click();
  await press(page, '새 이벤트 등록');
  await isAtStep(page, 1);
  await jump(page, 2);
  await page.getByRole('textbox').last().fill('소금빵 반값');
  await jump(page, 3);
  await page.getByRole('radio', { name: '상품(제품) 할인 이벤트' }).click();
  await press(page, /^소금빵 · /);
  await page.getByLabel('할인율').fill('50');
  await jump(page, 5);
  await press(page, '7일 기간 선택');
  await jump(page, 7);
  return page;
}

test('an offer is put into words, looked at and registered, and members find it once it was approved', async () => {
  const page = await offerBread();
  // The bread costs 3,000 won in the menu, as the 50 percent entered in offerBread leave 1,500.
  await says(page, /^소금빵, 50% 할인으로 1,500원\./);
  await press(page, '직접 수정');
  await page.getByLabel('이벤트 소개 문구 수정').fill('갓 구운 소금빵을 반값에 만나 보세요.');
  await page.getByRole('checkbox', { name: '□ 내용이 맞아요' }).click();
  await press(page, '다음 · 8단계');
  await isAtStep(page, 8);
  await page.getByRole('checkbox', { name: '□ 내용이 맞아요' }).last().click();
  await press(page, '다음 · 9단계');
  await isAtStep(page, 9);
  await press(page, '카드 미리보기 확인하기');
  await press(page, '이 카드가 마음에 들어요');
  await press(page, '상세 미리보기 확인하기');
  await press(page, '미리보기 완료');
  await says(page, '이벤트 등록을 신청할까요?');
  // Half a second without an answer leaves time for the second click and for the loading text to
  // be seen.
  await world.answer('registEvent', { delayMs: 500 });
  await button(page, '등록 신청하기').dblclick();
  await says(page, '로딩중');
  await says(page, '신청이 접수되었습니다.');
  await press(page, '보상마켓으로 이동');
  await isAtHome(page);
  assert.equal((await world.calls('registEvent')).length, 1);

  // One approval also shows that the double click left no second registration behind.
  assert.deepEqual(await world.approve(), { approved: 1 });
  const member = await world.phone();
  await logIn(member, MEMBER);
  await member.getByRole('tab', { name: '보상마켓' }).click();
  await says(member, '소금빵 반값');
});

test('customers are given no contact that nobody answers, and a yes to the card ends with a change', async () => {
  const page = await offerBread();
  await jump(page, 9);
  await page.getByRole('checkbox', { name: /^휴대전화/ }).click();
  await page.getByLabel('휴대전화 번호').fill('');
  await says(page, '문의 받을 전화번호를 입력해주세요.');
  // isDisabled looks once and does not wait, so the message above has to come first.
  assert.equal(await button(page, '카드 미리보기 확인하기').isDisabled(), true);
  await page.getByRole('checkbox', { name: /^휴대전화/ }).click();
  await press(page, '이 카드가 마음에 들어요');
  await says(page, '이벤트 카드 결정 완료');
  await press(page, '수정하고 싶어요');
  await isAtStep(page, 8);
  await jump(page, 9);
  // The button for the yes is back, so the earlier decision no longer stands.
  await button(page, '이 카드가 마음에 들어요').waitFor();
});
