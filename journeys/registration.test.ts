/*
 * Checks the ways into the registration of an event, through it and back to it, mostly by the
 * address the page ends up at. Tests start from openMarket, which logs a phone in and waits on the
 * market tab for the button that add presses; the last one starts from a kit page instead and
 * moves on to the app. Answers of the server are replaced, cut off or left as they are, to see
 * where the advertiser lands. Drafts and previews are followed over back steps and reloads. One
 * world serves all tests and is reset before each.
 */
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { openKit } from './kit/openKit.ts';
import { ADVERTISER, button, logIn, MEMBER, openRoute, openWorld, pressAtEnd } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const says = (page: Page, text: string | RegExp) => page.getByText(text).last().waitFor();
/**
 * The route has to be followed by a question mark or the end of the address, so that EventAdd0
 * does not pass for EventAdd0Complete.
 */
const isAt = (page: Page, route: string) => page.waitForURL(new RegExp(`/${route}(\\?|$)`));
const add = (page: Page) => button(page, '새 이벤트 등록').click();

async function openMarket(phone: string): Promise<Page> {
  const page = await world.phone();
  await logIn(page, phone);
  await page.getByRole('tab', { name: '보상마켓' }).click();
  await button(page, '새 이벤트 등록').waitFor();
  return page;
}

test('who has no shop is told how to become an advertiser, who has one starts with the event', async () => {
  const member = await openMarket(MEMBER);
  await add(member);
  await isAt(member, 'AdvertiserGuide');
  await member.goBack();
  await isAt(member, 'Home');

  const owner = await openMarket(ADVERTISER);
  await add(owner);
  await isAt(owner, 'EventAdd1');
  // The address of the introduction, opened directly, also takes a shop owner on to the first
  // step.
  await owner.goto(`${world.url()}/EventAdd0?source=reward_market`);
  await isAt(owner, 'EventAdd1');
  await owner.goto(`${world.url()}/Home`);
  await owner.getByRole('tab', { name: '광고주 모드' }).click();
  await owner.getByText('새 이벤트 만들기').click();
  await isAt(owner, 'EventAdd1');
});

test('an advertiser whose money is used up buys a package first, or stays', async () => {
  const page = await openMarket(ADVERTISER);
  // Three refusals are used up by the two presses on the market and the first one on
  // EventAdd0Complete. The second press there gets the world's usual answer and reaches EventAdd1.
  await world.answer('isPossibleEventAdd', { status: 402, body: { code: 'INSUFFICIENT_AD_BALANCE' }, times: 3 });
  await add(page);
  await says(page, '광고 잔액이 최소 400원 미만입니다.');
  await button(page, '닫기').click();
  await isAt(page, 'Home');
  await add(page);
  await button(page, '패키지 구매').click();
  await isAt(page, 'AdCostCharge');
  await page.goBack();
  await isAt(page, 'Home');

  await openRoute(page, 'EventAdd0Complete', { manageKiosk: true });
  await page.getByRole('checkbox', { name: /생략하고/ }).click();
  await button(page, '생략하고 이벤트 등록 시작').click();
  await says(page, '광고 잔액이 최소 400원 미만입니다.');
  await button(page, '닫기').click();
  await isAt(page, 'EventAdd0Complete');
  await button(page, '생략하고 이벤트 등록 시작').click();
  await isAt(page, 'EventAdd1');
});

test('without an answer the member stays where they were, and may try again', async () => {
  const page = await openMarket(ADVERTISER);
  // The request is cut off, so the page meets a failed connection and not a refusal with a status.
  await page.route('**/isPossibleEventAdd', (call) => call.abort());
  await add(page);
  await says(page, /일부 확인이 지연되고 있습니다/);
  await button(page, '닫기').click();
  await isAt(page, 'Home');
  await add(page);
  await button(page, '다시 시도').waitFor();
  // The block has to be lifted before the press, or the second attempt would fail like the first.
  await page.unroute('**/isPossibleEventAdd');
  await button(page, '다시 시도').click();
  await isAt(page, 'EventAdd1');
});

test('a shop says who sees its event and what it is called, and goes on as soon as nothing is missing', async () => {
  const page = await openMarket(ADVERTISER);
  await add(page);
  await says(page, /대표 메뉴 「소금빵」/);
  await page.getByRole('radio', { name: '동네', exact: true }).click();
  await page.getByRole('radio', { name: '3km' }).click();
  await says(page, '거리를 결정하면 다음 단계 버튼이 활성화됩니다.');
  // The button stays in the page and is marked by aria-disabled, so the test looks for that
  // attribute. Choosing 3km is not enough; the distance must also be confirmed.
  await button(page, '다음').and(page.locator('[aria-disabled=true]')).waitFor();
  await button(page, '이 거리로 결정').click();
  await button(page, '선택 완료 · 반경 3km').waitFor();
  await button(page, '다음').click();
  await isAt(page, 'EventAdd2');

  const title = page.getByLabel('이벤트 제목', { exact: true });
  // One character is below the minimum of three.
  await title.fill('빵');
  await says(page, '제목은 3글자 이상 입력해주세요.');
  await title.fill('오늘의 소금빵');
  await button(page, '다음').click();
  await isAt(page, 'EventAdd3');
});

test('a shop that looks at the promotions of candidates finds its own event again, as it was', async () => {
  const page = await openMarket(ADVERTISER);
  await add(page);
  await button(page, '다음').click();
  await isAt(page, 'EventAdd2');
  const title = page.getByLabel('이벤트 제목', { exact: true });
  // This title brings up two questions after the next button, whereas the plain bread title of the
  // test before went straight to EventAdd3.
  await title.fill('유세윤 사인회 소금빵 할인');
  await button(page, '다음').click();
  await button(page, '네, 조건 없이').click();
  await button(page, '네, 선거홍보예요').click();
  await button(page, '선거판 열기').click();
  await isAt(page, 'ElectionList');
  await button(page, '선거홍보 등록').click();
  await page.getByLabel('후보자 이름', { exact: true }).fill('김이웃');
  await page.goBack();
  await isAt(page, 'ElectionList');
  // Back from the list leads to Home and not into the unfinished event, which is offered as a
  // draft at the next start.
  await page.goBack();
  await isAt(page, 'Home');

  await add(page);
  await says(page, '임시 저장된 글을 가져오시겠습니까?');
  await button(page, '네').click();
  await isAt(page, 'EventAdd2');
  await page.locator('input[value="유세윤 사인회 소금빵 할인"]').waitFor();
  await button(page, '다음').click();
  await button(page, '아니요, 매장 이벤트예요').click();
  await isAt(page, 'EventAdd3');
});

test('an approved menu brings its title, on which the advertiser decides', async () => {
  const page = await openMarket(ADVERTISER);
  // The title is made from the first menu with the words around the product left out: ‘인센티브 아메리카노
  // 패키지’ becomes ‘아메리카노 특별 할인’.
  const menus = [
    { id: 'a', name: '인센티브 아메리카노 패키지', unitPrice: 9900 },
    { id: 'b', name: '라떼', unitPrice: 5000 },
  ];
  await openRoute(page, 'EventAdd1', { from: 'kiosk_approved', menus });
  await button(page, '다음 단계').click();
  const title = page.getByLabel('이벤트 제목', { exact: true });
  await page.locator('input[value="아메리카노 특별 할인"]').waitFor();
  await button(page, '이 이벤트 제목으로 결정').click();
  await says(page, /^✓ 이 제목으로 결정했어요/);
  // Typing after the decision takes it back, and the request to decide appears again.
  await title.fill('라떼 반값');
  await says(page, '제목이 마음에 들면 ‘결정’을 눌러 주세요.');

  await button(page, '대표 메뉴 바꾸기').click();
  await page.getByRole('radio', { name: '라떼' }).click();
  // The price follows the newly chosen menu, whose unitPrice is 5000.
  await says(page, /^5,000원/);
  await button(page, '이 이벤트 제목으로 결정').click();
  await button(page, '다음 단계').click();
  await isAt(page, 'EventAdd3');
});

test('from the preview an advertiser changes one thing after the other, and always comes back to it', async () => {
  const page = await openMarket(ADVERTISER);
  await add(page);
  await isAt(page, 'EventAdd1');
  await button(page, '전체 단계 보기').click();
  await button(page, /^9 /).click();
  await button(page, '이 카드가 마음에 들어요').click();
  await button(page, '+40P 적립 체험하기').click();
  await says(page, '고객 화면 미리보기');

  // Members are paid for a visit, so that is what the advertiser rehearses.
  await pressAtEnd(page, '+40P 적립하기');
  await button(page, '방문했다고 가정하기').click();
  await says(page, '방문 인증 성공');
  await button(page, '확인').click();
  await says(page, '체험 완료 · 등록 단계로 돌아가기');

  // Ways to leave a step for the preview. This one has to complete the offer first, with a product
  // and a rate, and then uses the button that leads back.
  const sellBread = async () => {
    await page.getByRole('radio', { name: '상품(제품) 할인 이벤트' }).click();
    await button(page, /^소금빵 · /).click();
    await page.getByLabel('할인율', { exact: true }).fill('15');
    await button(page, '미리보기로 돌아가기').click();
  };
  const goOn = async () => {
    await button(page, '미리보기로 돌아가기').click();
    await button(page, '미리보기 완료').waitFor();
    // The second tap of a double one meets the button that ends the preview.
    await page.mouse.down({ clickCount: 2 });
    await page.mouse.up({ clickCount: 2 });
  };
  const approveMenu = async () => {
    await button(page, '판매판 편집').last().click();
    await button(page, '승인 후 다음').click();
    await isAt(page, 'EventAdvertiserUpdate1');
    await goOn();
  };
  await page.getByText('항목별 수정').click();
  // Each row holds the label of a part, the route its button opens and the way to leave it. With
  // as const every place in a row keeps its own type; otherwise leave would be a string or a
  // function and could not be called.
  for (const [part, step, leave] of [
    ['매장 로고', 'EventAdvertiserUpdate2', goOn],
    ['매장·주소', 'EventAdvertiserUpdate1', approveMenu],
    ['상품·가격', 'EventAdd3', sellBread],
    ['일정', 'EventAdd5', () => button(page, '이전').click()],
    ['이미지', 'EventAdd4', () => page.goBack()],
  ] as const) {
    await button(page, `${part} 수정`).click();
    await isAt(page, step);
    await leave();
    // A preview has no address of its own.
    await isAt(page, 'EventAdd9');
    await says(page, '9단계로 돌아가기');
  }

  await button(page, '9단계로 돌아가기').click();
  await isAt(page, 'EventAdd9');
  // From the ninth step itself, back leads to the eighth and not into one of the parts edited
  // before.
  await button(page, '이전').last().click();
  await isAt(page, 'EventAdd8');
});

test('a registration that was put aside is there after a reload, with its photo, also when a later save failed', async () => {
  const page = await openKit(world)('ownDraft');
  const write = (title: string) => page.getByText(`${title} 쓰기`).click();
  const save = async () => {
    await button(page, '임시저장').click();
    await button(page, '네').click();
  };
  await write('소금빵 반값');
  // The photo has to be there before the save, or the draft could be stored without it.
  await page.locator('img').waitFor();
  await save();
  await says(page, '현재까지 입력한 내용이 저장됐어요.');
  await button(page, '확인').click();

  await page.evaluate(() => {
    // Storage is made to fail as if it were full. The replacement lives in the scripts of this
    // page alone, so the reload below removes it.
    IDBObjectStore.prototype.put = () => {
      throw new DOMException('full', 'QuotaExceededError');
    };
  });
  await write('소금빵 하나 더');
  await save();
  await says(page, '저장되지 않았어요. 다시 시도해 주세요.');
  await says(page, '저장 실패 · 다시 눌러 주세요');

  await page.reload();
  await page.getByText('이어 쓰기').click();
  // The end of the pattern matters: the title must be that of the first save, so the failed one
  // neither replaced nor damaged it.
  await says(page, /소금빵 반값$/);
  // A picture that could not be loaded has a naturalWidth of 0, so a width of 40 proves that the
  // photo itself came back.
  await page.waitForFunction(() => document.querySelector('img')?.naturalWidth === 40);

  // A second page of the same context shares its storage, which is how the app finds the draft
  // written on the kit page.
  const app = await page.context().newPage();
  await app.goto(world.url());
  await logIn(app, ADVERTISER);
  await app.getByRole('tab', { name: '보상마켓' }).click();
  await add(app);
  await says(app, '임시 저장된 글을 가져오시겠습니까?');
  await button(app, '네').click();
  await isAt(app, 'EventAdd1');
  // The third step shows the card as it stands.
  await button(app, '전체 단계 보기').click();
  await button(app, /^3 /).click();
  await says(app, '소금빵 반값');
  await button(app, '전체 단계 보기').last().click();
  await button(app, /^9 /).last().click();
  await isAt(app, 'EventAdd9');
  // The reload on the ninth step must keep both the place and the title.
  await app.reload();
  await says(app, '문의 방법을 선택해 주세요');
  await says(app, /소금빵 반값/);
});
