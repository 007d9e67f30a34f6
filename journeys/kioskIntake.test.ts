import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, finishRegistration, logIn, MEMBER, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const says = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first().waitFor();

const shown = (page: Page, name: string) => button(page, name).filter({ visible: true }).first();

async function openIntake(page: Page): Promise<void> {
  await logIn(page, ADVERTISER);
  await openRoute(page, 'MerchantKioskPreview');
  await button(page, '새 주문판 만들기').click();
  await says(page, '하나만 골라 주세요');
}

async function choose(page: Page, press: string, file: string | { name: string; mimeType: string; buffer: Buffer }) {
  const chooser = page.waitForEvent('filechooser');
  await button(page, press).click();
  await (await chooser).setFiles(file);
}

const confirmMenus = async (page: Page) => {
  await page.getByRole('checkbox', { name: /확인했습니다/ }).click();
  await button(page, '다음 단계 · 대표 메뉴 선택').click();
};

test('a photo of a board becomes an order board, which outlives a reload at every step, and then an event whose customers find it', async () => {
  const page = await world.phone();
  await openIntake(page);
  await choose(page, '저장된 메뉴판 사진 선택', 'sandbox/pictures/boards/cafe.png');
  await button(page, '사진 가격은 원 단위예요').click();
  await says(page, /가격 확인 필요/);
  await button(page, '사진 가격은 천원 단위예요').click();
  await button(page, '카페라떼 내용 수정').click();
  await page.getByLabel('3번 메뉴명 수정').fill('느티 라떼');
  // Menus without a photo get one, and nobody has to wait for it.
  await says(page, 'AI 생성 예시 · 실제 제품과 다를 수 있어요');

  await page.reload();
  await says(page, '느티 라떼');
  await confirmMenus(page);
  await button(page, '다른 대표 메뉴 선택').click();
  await button(page, '느티 라떼, 이 메뉴를 대표로 변경').click();
  await button(page, '대표 메뉴 확인 · 다음 단계').click();
  await says(page, '주문판을 확인하고 다음으로');

  await page.reload();
  // Customers see the shop's other menu: its owner may stay with that.
  await button(page, '이 메뉴판으로 이벤트 만들기').click();
  await says(page, /지금 손님에게 보이는 ‘우유식빵’ 외 4개가 새 메뉴에는 없어요/);
  await button(page, '취소').click();
  await button(page, '이 메뉴판으로 이벤트 만들기').click();
  await button(page, '새 메뉴로 바꾸기').click();
  // Both menus have the same bread, at two prices.
  await button(page, '올릴 메뉴대로 바꾸기').click();
  await page.waitForURL(/EventAdd1/);
  await page.reload();
  await button(page, '다음 단계').click();
  assert.equal(await page.getByLabel('이벤트 제목', { exact: true }).inputValue(), '느티 라떼 메뉴 소개');

  await button(page, '다음').last().click();
  await button(page, /· 5,000원$/).click();
  await page.getByRole('radio', { name: '치즈케이크 · 7,000원' }).waitFor();

  // Before the first step stands the board, as customers find it by now.
  await page.goBack();
  await page.waitForURL(/EventAdd2/);
  await page.goBack();
  await page.waitForURL(/EventAdd1/);
  await shown(page, '이전').click();
  await says(page, '완성 판매판 보기');
  await says(page, '정자동빵집');
  await button(page, '판매판 승인 · 이벤트 등록 시작 →').click();
  await shown(page, '다음 단계').click();
  await says(page, '5,000원 · 키오스크에서 확인한 메뉴');
  await button(page, '이 이벤트 제목으로 결정').click();
  await shown(page, '다음 단계').click();
  await button(page, '할인율 10퍼센트 선택').click();
  await button(page, '판매 조건 결정').click();
  await button(page, '제공 대상 결정').click();
  await shown(page, '다음 단계').click();
  await finishRegistration(page);
  await world.approve();

  const member = await world.phone();
  await logIn(member, MEMBER);
  await member.getByRole('tab', { name: '보상마켓' }).click();
  await member.getByText('느티 라떼 메뉴 소개').filter({ visible: true }).first().click();
  await says(member, /^주문판의 전체 메뉴 6개를 확인해 주세요\.$/);
  await button(member, /참여하기$/).click();
  await button(member, '확인').click();
  await button(member, '방문 인증하기').click();
  await button(member, '확인').click();
  await button(member, '주문판 보기').click();
  await says(member, '전체 메뉴 6개');
  await button(member, /느티 라떼.*4,500원/).click();
  await button(member, '주문 진행').click();
  await says(member, '장바구니 1개');
});

test('a web site and a flyer become order boards too, and what can’t be read is told in words', async () => {
  const page = await world.phone();
  await openIntake(page);
  await page.getByLabel('회사 홈페이지 주소').fill('town.quillora.example');
  await button(page, '이 홈페이지로 만들기').click();
  await says(page, /메뉴가 30개를 넘어요/);
  await page.getByLabel('회사 홈페이지 주소').fill('cafe.quillora.example');
  await button(page, '이 홈페이지로 만들기').click();
  await world.answer('merchant/kiosk-source/draft/save', { status: 500, times: 1 });
  await confirmMenus(page);
  await says(page, /서버 저장·재조회 실패/);
  await button(page, '다음 단계 · 대표 메뉴 선택').click();
  await button(page, '대표 메뉴 확인 · 다음 단계').click();
  await world.answer('merchant/kiosk-preview', { status: 500, times: 1 });
  await button(page, '이 메뉴판으로 이벤트 만들기').click();
  await button(page, '함께 두기').click();
  await button(page, '올릴 메뉴대로 바꾸기').click();
  await button(page, '확인').click();
  await button(page, '이 메뉴판으로 이벤트 만들기').click();
  await button(page, '함께 두기').click();
  await button(page, '올릴 메뉴대로 바꾸기').click();
  await page.waitForURL(/EventAdd1/);
  const sold = (await world.calls('merchant/kiosk-preview')).at(-1)?.body.menu_items as { name: string }[];
  // Four came to six, and both menus have an americano.
  assert.equal(sold.length, 9);

  // The menu that customers see by now stands alone there.
  await page.goBack();
  await shown(page, '메뉴 고치기').waitFor();
  await button(page, '전단지 파일 고르기').waitFor({ state: 'hidden' });
  await button(page, '새 주문판 만들기').click();
  const scan = { name: 'scan.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4 a picture') };
  await choose(page, '전단지 파일 고르기', scan);
  await says(page, /다른 자료로 다시 시도해 주세요/);
  const buffer = Buffer.from(await (await fetch(`${world.url()}/sample-flyers/menu.pdf`)).arrayBuffer());
  await choose(page, '전단지 파일 고르기', { name: 'menu.pdf', mimeType: 'application/pdf', buffer });
  await says(page, /PDF 전단지 검수 대기/);
  await confirmMenus(page);
  await says(page, '가장 먼저 보여줄 메뉴 하나');

  // What a new board takes the place of can be taken up again.
  await button(page, '저장한 주문판 보기').click();
  await page.getByRole('button', { name: /^cafe.quillora.example · 4개/ }).click();
  await says(page, '주문판을 확인하고 다음으로');
  await button(page, '저장한 주문판 보기').click();
  await button(page, '＋ 새 주문판 만들기').click();
  await page.getByLabel('회사 홈페이지 주소').waitFor();
  await page.goto(world.url());
  await page.getByRole('tab', { name: '광고주 모드' }).click();
  await button(page, '새 주문판 만들기').click();
  await page.getByLabel('회사 홈페이지 주소').waitFor();
});

test('what two tabs change on one board stays', async () => {
  const page = await world.phone();
  await openIntake(page);
  await page.getByLabel('회사 홈페이지 주소').fill('cafe.quillora.example');
  await button(page, '이 홈페이지로 만들기').click();
  await button(page, '아메리카노 내용 수정').waitFor();
  const other = await page.context().newPage();
  await other.goto(page.url());
  const edit = async (tab: Page, dish: string, name: string, price: string) => {
    await button(tab, `${dish} 내용 수정`).click();
    await tab.getByLabel('메뉴명 수정').fill(name);
    await tab.getByLabel('메뉴 가격 수정').fill(price);
    await confirmMenus(tab);
    await says(tab, '가장 먼저 보여줄 메뉴 하나');
  };
  await button(other, '당근케이크 내용 수정').waitFor();
  await edit(page, '아메리카노', '느티 아메리카노', '3,300');
  await edit(other, '당근케이크', '제주 당근케이크', '7,000');
  await button(other, '다른 대표 메뉴 선택').click();
  for (const text of ['느티 아메리카노', '3,300원', '제주 당근케이크', '7,000원']) await says(other, text);

  // Of one price that both change the last one stands, and its merchant is told of the other.
  await page.reload();
  for (const tab of [page, other]) await button(tab, '← 이전 단계에서 수정').click();
  await edit(page, '제주 당근케이크', '제주 당근케이크', '7,200');
  await edit(other, '제주 당근케이크', '제주 당근케이크', '7,500');
  await says(other, '‘제주 당근케이크 7,500원’으로 두었어요. 다른 곳에서 고친 것은 ‘제주 당근케이크 7,200원’이에요.');
});

test('a member without a shop learns before they look through any menu that they have to register it', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await openRoute(page, 'MerchantKioskPreview');
  await page.getByLabel('회사 홈페이지 주소').fill('cafe.quillora.example');
  await button(page, '이 홈페이지로 만들기').click();
  await button(page, '가게 등록하기').click();
  await page.waitForURL(/OneClickOnboarding|EventAdd|Advertiser/);
});
