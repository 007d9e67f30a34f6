/*
 * Plays a shop owner registering an event and checks what the steps make of the words in its
 * title: which dish, at what price, on which days and for whom. There are two ways in, from the
 * kiosk at `EventAdd1` with `titleField`, and from the market tab with `beginFromMarket`. The
 * expected prices follow from the regular ones shown, 3,000원 for 소금빵 and 4,800원 for 앙버터. Most
 * checks are waits for a text, so a wrong result shows up as a time-out.
 */
import { equal } from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, finishRegistration, logIn, MEMBER, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

/** The field of the step for a menu of the kiosk, once that has proposed a title. */
async function titleField(page: Page) {
  const field = page.getByLabel('이벤트 제목', { exact: true });
  // Both conditions must hold for the same element, so this waits until the proposal is in the
  // field; a title typed sooner might be overwritten by it. The locator returned lacks the
  // condition and so still finds the field once it holds another dish.
  await field.and(page.locator('[value*="소금빵"]')).waitFor();
  return field;
}

/**
 * Takes the last visible match, as the same words may stand on the page more than once. A string
 * may be part of a longer text; a pattern with `^` and `$` has to fit the whole.
 */
const says = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).last().waitFor();

test('a title for some is asked about, and all other members pay the regular price', async () => {
  const title = '소금빵 반값, 비 오는 날';
  const owner = await world.phone();
  await logIn(owner, ADVERTISER);
  await openRoute(owner, 'EventAdd1', { from: 'kiosk_approved' });
  const press = (name: string | RegExp) => button(owner, name).last().click();
  await press('다음 단계');
  await (await titleField(owner)).fill(title);
  await press('이 이벤트 제목으로 결정');
  // 「반값」 halves 3,000 to 1,500, and 「비 오는 날」 raises the question whether everybody gets that
  // price.
  await says(owner, '소금빵 · 3,000원 → 1,500원, 조건 없이 모든 손님께 드리나요?');
  await press('조건이 있어요');
  await says(owner, /그 밖에는 3,000원/);
  await press('다음 단계');
  // What everybody pays is no rate to press, and its words say already who gets it.
  equal(await button(owner, '할인율 50퍼센트 선택').count(), 0);
  await press('판매 조건 결정');
  await press('다음 단계');
  await finishRegistration(owner);
  await world.approve();

  const member = await world.phone();
  await logIn(member, MEMBER);
  await member.getByRole('tab', { name: '보상마켓' }).click();
  await member.getByText(title).filter({ visible: true }).first().click();
  // The member is shown the regular price, since the 1,500원 depends on a condition.
  await says(member, /3,000원/);
  await says(member, title);
});

test('an event lasts as long as its title says', async () => {
  const owner = await world.phone();
  await logIn(owner, ADVERTISER);
  await openRoute(owner, 'EventAdd1', { from: 'kiosk_approved' });
  const press = (name: string | RegExp) => button(owner, name).last().click();
  // Set before the step is opened, so that the menu is still on its way while the owner types and
  // presses.
  await world.answer('merchant/kiosk-menu/load', { delayMs: 1500, times: 9 });
  await press('다음 단계');
  await (await titleField(owner)).fill('소금빵 내일 하루 2천원');
  // However early they press, the kiosk's prices are there before anybody is asked about them.
  await press('이 이벤트 제목으로 결정');
  // 「2천원」 is the new price itself and not an amount taken off, so 3,000 becomes 2,000. 「내일 하루」
  // turns into one date.
  await says(owner, /^소금빵 · 3,000원 → 2,000원 · \d+월 \d+일 하루$/);
  // On the day itself, 「내일」 would name the next one.
  await owner.locator('[value^="소금빵"][value$="일 하루 2천원"]').waitFor();
  await press('다음 단계');
  await press('판매 조건 결정');
  await press('제공 대상 결정');
  await press('다음 단계');
  await owner.waitForURL(/EventAdd4/);
  await openRoute(owner, 'EventAdd5');
  await says(owner, '총 1일 진행해요');
});

/** The step of the title, with the event that the kiosk proposes. */
async function beginFromMarket() {
  const owner = await world.phone();
  const press = (name: string | RegExp) => button(owner, name).last().click();
  await logIn(owner, ADVERTISER);
  await owner.getByRole('tab', { name: '보상마켓' }).click();
  await press('새 이벤트 등록');
  await press('다음');
  // The title's locator is returned and not its value, so a test can fill and read the field as it
  // changes.
  return { owner, press, title: owner.getByLabel('이벤트 제목').filter({ visible: true }).last() };
}

test('from the market, too, a title says which dish is sold, for how much and when', async () => {
  const { owner, press, title } = await beginFromMarket();
  await says(owner, '소금빵 · 3,000원 → 2,700원');
  // Here 「할인」 follows the amount, so 1,000 is taken off: 4,800 becomes 3,800.
  await title.fill('내일 하루 앙버터 천원 할인');
  // The kiosk has proposed another dish, which nobody has chosen.
  await says(owner, /^앙버터 · 4,800원 → 3,800원 · /);
  await press('다음');
  await owner.waitForURL(/EventAdd3/);
  await says(owner, '앙버터 · 4,800원 → 3,800원');
  await openRoute(owner, 'EventAdd5');
  await says(owner, '총 1일 진행해요');
});

test('a discount that was only proposed goes with its title, and its owner says what is taken off', async () => {
  const { owner, press, title } = await beginFromMarket();
  await says(owner, '소금빵 · 3,000원 → 2,700원');
  // Kept to be typed in again below: the very same words must bring back the proposed 2,700원.
  const proposed = await title.inputValue();
  await title.fill('단종된 소금빵');
  await says(owner, '소금빵 · 3,000원 · 할인은 다음에 정해요');
  // However long they think about it, nothing is lost until they go on.
  await owner.waitForTimeout(1500);
  await title.fill(proposed);
  await says(owner, '소금빵 · 3,000원 → 2,700원');
  // 「정가」 is the regular price, so this title carries no discount. Going on with it gives up the
  // proposed one, and the next step asks for a rate.
  await title.fill('소금빵 오늘부터 정가');
  await press('다음');
  await owner.waitForURL(/EventAdd3/);
  await says(owner, '할인율을 입력해주세요.');
  await press('할인율 20퍼센트 선택');
  // 20 percent of 3,000 is 600, which leaves 2,400.
  await says(owner, '소금빵 · 3,000원 → 2,400원');
});

test('a title that tells news is asked about', async () => {
  const { owner, press, title } = await beginFromMarket();
  // Names neither a dish nor a price, so there is nothing to sell and the owner is asked what it
  // announces.
  await title.fill('정기 휴무 안내');
  await press('다음');
  await says(owner, '「정기 휴무 안내」, 무엇을 알리나요?');
  // Back leads to the words, and not out of their step.
  await owner.goBack();
  await press('다음');
  await says(owner, '「정기 휴무 안내」, 무엇을 알리나요?');
  await press('가게 소식');
  await owner.waitForURL(/EventAdd3/);
  // The answer 「가게 소식」 arrives in the next step as an event type that is already chosen.
  await owner.getByRole('radio', { name: '일반 이벤트', checked: true }).waitFor();
});

test('where a later step settles another price or period, its owner hears at once that the title says otherwise', async () => {
  const { owner, press, title } = await beginFromMarket();
  await title.fill('내일 하루 소금빵 반값');
  await press('다음');
  await owner.waitForURL(/EventAdd3/);
  // The title promises half, so 20 contradicts it and the owner is offered a title with 20%. The
  // 50 entered afterwards agrees with 「반값」, and the step lets them go on.
  await owner.getByLabel('할인율', { exact: true }).filter({ visible: true }).last().fill('20');
  await press('다음');
  await says(owner, /「소금빵 20% 할인」/);
  await press('고칠게요');
  await owner.getByLabel('할인율', { exact: true }).filter({ visible: true }).last().fill('50');
  await press('다음');
  await owner.waitForURL(/EventAdd4/);

  await openRoute(owner, 'EventAdd5');
  // Seven days contradict the single day of 「내일 하루」. The message quotes a date, though the owner
  // typed 「내일」.
  await press('7일 기간 선택');
  await press(/^다음/);
  await says(owner, /‘\d+월 \d+일’ 부분을 확인해 주세요/);
  await press('제목 바꾸기');
  await owner.waitForURL(/EventAdd6/);
  await openRoute(owner, 'EventAdd8');
  // The sentence is made from what the steps settled, 7 days and 50%, and no longer from the
  // title's one day.
  await says(owner, /소금빵, 7일 동안 50% 할인합니다/);
});

test('an owner who comes from the kiosk may sell what that doesn’t list', async () => {
  const owner = await world.phone();
  await logIn(owner, ADVERTISER);
  await openRoute(owner, 'EventAdd1', { from: 'kiosk_approved' });
  const press = (name: string | RegExp) => button(owner, name).last().click();
  await press('다음 단계');
  // The kiosk doesn't list this dish, so the owner has to say that it is another one and then name
  // it.
  await (await titleField(owner)).fill('단팥빵 2+1');
  await press('이 이벤트 제목으로 결정');
  await press('다른 메뉴');
  await says(owner, /^어떤 메뉴인가요/);
  await owner.getByRole('textbox').last().fill('단팥빵');
  await press('확인');
  await says(owner, '키오스크에 없는 메뉴');
  await press('다음 단계');
  // No regular price is known for such a dish, so the owner is asked to enter it.
  await says(owner, '정상가격을 입력해주세요.');
});
