/*
 * Follows the order board of a shop through the screens that lead to it: after a reward, from an
 * event already paid, from the news of a shop, and as the owner's own preview. Products go into a
 * cart whose amounts are worked out on the screen, and the payment at the end is a trial that
 * charges nothing. Chosen answers of the server are replaced beforehand with world.answer; where
 * times is 1, the next request gets the real answer again, which is how a retry succeeds.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import {
  ADVERTISER,
  approveBoard,
  button,
  logIn,
  logInOnTheWay,
  MEMBER,
  openRoute,
  openWorld,
  pressAtEnd,
  talkFast,
  tryAgain,
} from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

test('a member is paid, looks around the board of the shop, fills a cart and ends without having ordered', async () => {
  // The advertisement fails here, and the whole journey has to work without it.
  await world.answer('reward-market/event-advertisement', { status: 500 });
  const page = await world.phone({ path: '/event?rmId=5001', prepare: talkFast });
  const says = (text: string | RegExp) => page.getByText(text).first().waitFor();
  await logInOnTheWay(page);
  await says('이벤트 내용을 끝까지 확인해 주세요.');
  await pressAtEnd(page, '이벤트 알아보기');
  await button(page, '소금빵 5개 묶음').click();
  await says('잠시 후 이 이벤트의 주문판을 자동으로 보여드려요.');
  await says('전체 메뉴 7개');
  await button(page, /^소금빵 5개 묶음 34% 할인 9,900원/).waitFor();
  const { points } = await world.member(MEMBER);
  // The member had 1,000 points and got 40 for the answer.
  assert.equal(points, 1040);

  await button(page, /^우유식빵 5,500원/).click();
  await says('메뉴 소개');
  await page.goBack();
  // Going back closes the sheet and leaves the board open. The wait keeps the next press from
  // landing on a sheet that is still going away.
  await page.getByText('메뉴 소개', { exact: true }).waitFor({ state: 'detached' });
  await button(page, /^우유식빵 5,500원/).click();
  await button(page, '우유식빵 수량 늘리기').click();
  await button(page, '주문 진행').click();
  await page.getByText('메뉴 소개', { exact: true }).waitFor({ state: 'detached' });

  // Of two quick presses each counts, and none lands on what comes up meanwhile.
  await button(page, '앙버터 장바구니 담기').dblclick();
  await says('선택한 상품과 결제 금액을 확인해 주세요.');
  // This is the line of one product, not the whole cart: two 앙버터 at 4,800원. The 우유식빵 ordered
  // before has its own line.
  await says('2개 · 9,600원');
  // Looked for within the dialog, so that a button of the same name on the board can't be taken
  // for it.
  const fewer = page.getByRole('dialog').getByRole('button', { name: '앙버터 수량 줄이기' });
  await fewer.click();
  await button(page, '우유식빵 수량 늘리기').click();
  // Two 우유식빵 at 5,500원. One 앙버터 is left besides, which makes the three pieces counted after the
  // trial payment.
  await says('2개 · 11,000원');
  // The second press must not reach the payment button that comes up next.
  await button(page, '금액·조건 확인').dblclick();
  await says('최종 결제 금액을 확인해 주세요');
  await button(page, '가상 결제 실행').click();
  await says('가상 결제 흐름 확인 완료 · 실제 주문 없음 · 실제 청구 0원');
  await button(page, '결제 조건 확인 완료 · 결제되지 않아요').click();
  await says('장바구니 3개');
  // Trying out the payment neither costs points nor earns any.
  assert.equal((await world.member(MEMBER)).points, points);

  await button(page, '장바구니 보기').click();
  // The first press takes away the last 앙버터. The second must not hit the line that moves up: the
  // 우유식빵 still count two afterwards.
  await fewer.dblclick();
  await fewer.waitFor({ state: 'detached' });
  await says('2개 · 11,000원');
  await button(page, '장바구니 닫기').click();

  await page.reload();
  // After a reload the board opens straight away, without the quiz, as the reward has been
  // received.
  await button(page, '주문판 보기').click();
  await says('전체 메뉴 7개');
  await button(page, '보상마켓으로 돌아가기').click();
  await page.getByRole('tab', { name: '보상마켓', exact: true, selected: true }).waitFor();
});

test('a gift costs nothing on the board, and two for the price of one are one thing to buy', async () => {
  const page = await world.phone({ viewport: { width: 360, height: 740 } });
  await logIn(page);
  const says = (text: string) => page.getByText(text).filter({ visible: true }).last().waitFor();
  const openBoard = async (offer: { salePrice: number; rm_promotion_label: string }) => {
    const menuItems = [
      { id: 'perm', name: '펌', price: 70000 },
      { id: 'cut', name: '여성 커트', price: 25000 },
    ];
    const event = { rmId: 5001, title: '여성 커트 행사', productName: '여성 커트', originPrice: 25000, menuItems };
    // The offer is laid over the event, and isRecvPoint marks the reward as received, so the board
    // can be opened without a quiz.
    await world.answer('loadEvent', { status: 200, body: { ...event, ...offer, isRecvPoint: true } });
    await page.goto(`${new URL(page.url()).origin}/event?rmId=5001`);
    await button(page, '주문판 보기').click();
  };
  // A sale price of 0 is a real price, not a missing one: 25,000원 becomes 0원, which is 100% off.
  await openBoard({ salePrice: 0, rm_promotion_label: '' });
  await button(page, /^여성 커트 100% 할인 .*0원/).waitFor();
  await button(page, '여성 커트 장바구니 담기').click();
  await says('1개 · 0원');
  await button(page, '금액·조건 확인').click();
  await says('화면 확인 금액 0원 · 실제 청구 0원');

  // The price stays whole and the label carries the offer. The cart counts one piece for 25,000원,
  // although the guest gets two.
  await openBoard({ salePrice: 25000, rm_promotion_label: '1+1' });
  await button(page, /^여성 커트 1\+1 .*25,000원/).waitFor();
  await button(page, '여성 커트 1+1 장바구니 담기').click();
  await says('1개 · 25,000원');
});

test('the news of a shop leads to its menu with the prices, once the board could be read', async () => {
  const page = await world.phone();
  await logIn(page);
  // Answered once with something that is no event, so the retry below reads the real one.
  await world.answer('loadEvent', { status: 200, body: 'odd', times: 1 });
  await openRoute(page, 'CustomerKioskScreen', { rmId: 5028, catalogType: 'inquiry', showRewardCompletion: true });
  await page.getByText('제품을 불러오지 못했어요. 홈에서 다시 열어 주세요.').waitFor();
  await tryAgain(page);
  await button(page, /^핸드드립 커피 5,000원/).waitFor();
  await button(page, '지역소통탭 인벤토리로 돌아가기').waitFor();
  await button(page, '핸드드립 커피 장바구니 담기').click();
  await page.getByText('1개 · 5,000원').waitFor();
  await button(page, '금액·조건 확인').click();
  await page.getByText('최종 결제 금액을 확인해 주세요').waitFor();
});

test('an owner approves their finished board, and tries what members find after the reward', async () => {
  const page = await world.phone({ prepare: talkFast });
  await logIn(page, ADVERTISER);
  await openRoute(page, 'EventAdd0_5Analyze', { from: 'kiosk_approved' });

  // Each product can be checked large, and put right from there.
  await page.getByRole('button', { name: /^BEST.*소금빵/ }).click();
  await button(page, '제목·가격 고치기').click();
  await button(page, '이름 · 가격 · 소개글 · 상세글 수정').waitFor();
  await page.goBack();
  await button(page, '승인 후 다음').click();
  // Fails once, after the board is finished but before the registration starts. The approval has
  // to survive that, since the owner goes on below without approving again.
  await world.answer('isSignAdvertiser', { status: 500, times: 1 });
  await approveBoard(page);
  await page.getByText('현재 메뉴와 사진은 유지됩니다.').waitFor();
  await button(page, '확인').click();
  await button(page, '판매판 승인 · 이벤트 등록 시작 →').click();
  await page.waitForURL(/EventAdd1/);

  // Who goes back needn't order once more.
  await page.goBack();
  await button(page, '승인 후 다음').click();
  await button(page, '판매판 승인 · 이벤트 등록 시작 →').click();
  await page.waitForURL(/EventAdd1/);

  await button(page, '전체 단계 보기').last().click();
  await button(page, /적립·키오스크 미리보기/)
    .last()
    .click();
  await page.getByText('고객 화면 미리보기').waitFor();
  await pressAtEnd(page, /적립하기$/);
  // The owner isn't at the shop, so the preview lets them pretend the visit.
  await button(page, '방문했다고 가정하기').click();
  await button(page, '확인').last().click();
  await page.getByText('전체 메뉴 6개').last().waitFor();
  // One failure, so that trying again brings the pictures.
  await world.answer('merchant/menu-image-candidates', { status: 500, times: 1 });
  await button(page, '⚡ AI 추천 이미지 찾기').click();
  await page.getByText('추천 이미지를 불러오지 못했어요').waitFor();
  await tryAgain(page);
  for (const place of [0, 1]) await page.getByRole('checkbox').nth(place).click();
  await button(page, '2장 추가하기').click();
  await page.getByText('2 / 10').waitFor();
  // Two pictures were added, so taking one out leaves 1 of the 10 there is room for.
  await button(page, '1번 이미지 빼기').click();
  await page.getByText('1 / 10').waitFor();
});
