import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { button, logIn, MEMBER, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const isAt = (page: Page, route: string) => page.waitForURL(new RegExp(`/${route}(\\?|$)`));

async function write(page: Page, row: RegExp, label: string, text: string): Promise<void> {
  await button(page, row).first().click();
  await page.getByLabel(label, { exact: true }).fill(text);
  await button(page, '저장').click();
  await page.getByLabel(label, { exact: true }).waitFor({ state: 'detached' });
}

/** A member registers their shop without a card. */
async function openShop(page: Page): Promise<void> {
  await page.getByRole('tab', { name: '홈', exact: true }).click();
  await button(page, '광고주로 시작하기').click();
  await button(page, '명함 없이 광고주 등록 시작').click();
  await write(page, /^상호명/, '상호 수정', '하늘분식');
  await write(page, /^사업장 주소/, '주소 수정', '경기도 성남시 분당구 정자로 5');
  await page.getByRole('checkbox', { name: /약정을 확인했습니다/ }).click();
  await button(page, '다음').click();
  await isAt(page, 'EventAdd0Complete');
}

test('a new shop types its menu, puts it right, and offers it in an event', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await openShop(page);
  await page.getByLabel('메뉴명과 가격').fill('떡볶이 4500\n모둠튀김 6,000원\n순대');
  await page.reload();
  await page.getByText('순대').waitFor();
  await button(page, '메뉴 직접 입력으로 초안 만들기').click();
  await page.getByText('가격을 입력해 주세요').waitFor();
  const approve = button(page, '승인 후 다음');
  assert.equal(await approve.isEnabled(), false);
  await button(page, '순대 내용 수정').click();
  await page.getByLabel('가격', { exact: true }).fill('5000');
  await button(page, '저장').click();
  await page.getByText('5,000원').waitFor();

  // What was put right outlives a reload, and a server in trouble.
  await page.reload();
  await page.getByText('5,000원').waitFor();
  await world.answer('merchant/kiosk-preview', { status: 500, times: 1 });
  await approve.click();
  await page.getByText('키오스크를 저장하지 못했어요').waitFor();
  await button(page, '확인').click();
  await approve.click();
  await isAt(page, 'EventAdd1');
  await button(page, '다음 단계').click();
  await button(page, '이 이벤트 제목으로 결정').click();
  await button(page, '다음 단계').click();
  await isAt(page, 'EventAdd3');
  await page.getByText('4,500원').filter({ visible: true }).first().waitFor();

  const other = await world.phone();
  await logIn(other, MEMBER);
  await openRoute(other, 'EventAdd3', { from: 'kiosk_approved' });
  await button(other, '순대 · 5,000원').waitFor();
});

test('photos of a menu are read after all, and an item takes its own photo to the kiosk', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await openShop(page);
  const photo = async (number: number) => ({
    name: `${number}.png`,
    mimeType: 'image/png',
    buffer: Buffer.from(await (await fetch(`${world.url()}/uploads/made/${number}.png`)).arrayBuffer()),
  });
  const choose = async (press: string, numbers: number[]) => {
    const choosing = page.waitForEvent('filechooser');
    await button(page, press).filter({ visible: true }).click();
    await (await choosing).setFiles(await Promise.all(numbers.map(photo)));
  };
  await choose('갤러리에서 메뉴판 사진 선택', [1, 2]);
  await page.getByText('2장 선택').waitFor();
  // Names without a price are a menu only if their owner says so.
  await world.answer('analyzeBusinessImage', { status: 200, body: { ok: true, rawText: '순대\n라면' }, times: 4 });
  await button(page, 'AI 분석 시작').click();
  await page.getByText('OCR 결과가 없습니다').waitFor();
  await button(page, '메뉴판').click();
  await button(page, '순대 내용 수정').getByText('가격을 입력해 주세요').waitFor();
  await button(page, '메뉴판 사진 다시 올리기').click();
  await choose('갤러리에서 선택', [1, 2]);
  await page.getByText('2장 선택').waitFor();

  await page.route('**/analyzeBusinessImage', (call) => call.abort());
  await button(page, 'AI 분석 시작').click();
  await page.getByText('API 연결 실패').waitFor();
  await page.unroute('**/analyzeBusinessImage');
  await button(page, '다시 분석').click();

  const say = async (sentence: string, reply: string) => {
    await page.getByLabel('한 문장으로 고치기').fill(sentence);
    await button(page, 'AI에게 맡기기').click();
    await page.getByText(reply).waitFor();
  };
  await say('우유식빵 가격을 6천원으로 바꿔줘', '우유식빵의 가격을 반영했어요.');
  await button(page, '우유식빵 내용 수정').getByText('6,000원').waitFor();
  await world.answer('ai/enrich/menu-item', { status: 200, body: {}, times: 1 });
  await say('소금빵 소개글 써줘', '지금은 글을 쓰지 못했어요. 잠시 후 다시 말씀해 주세요.');
  await say('소금빵 소개글 써줘', '소금빵의 상세글을 반영했어요.');

  await button(page, '소금빵 내용 수정').click();
  assert.match(await page.getByLabel('상세글').inputValue(), /소금빵/);
  await choose('갤러리에서 선택', [3]);
  await page.getByRole('img', { name: '소금빵 사진' }).waitFor();
  await page.waitForTimeout(600);
  await button(page, '저장').click();
  await button(page, '승인 후 다음').click();
  await isAt(page, 'EventAdd1');
  await button(page, '이전').filter({ visible: true }).click();
  await isAt(page, 'EventAdd0_5Analyze');
  // By now the photo lies where every phone finds it.
  await button(page, '승인 후 다음').click();
  await isAt(page, 'EventAdd1');
  const again = (await world.calls('merchant/kiosk-preview')).at(-1)?.body.menu_items as { image: string }[];
  assert.match(again[0]?.image ?? '', /uploads\/menu/);
});

test('a shop that left its menu for later writes it where its event asks for one', async () => {
  const page = await world.phone();
  await logIn(page, MEMBER);
  await openShop(page);
  await openRoute(page, 'EventAdd3');
  await page.getByRole('radio', { name: '상품(제품) 할인 이벤트' }).click();
  await button(page, '판매판 만들기').click();
  await button(page, '+ 메뉴 수동 추가').click();
  await page.getByLabel('메뉴명', { exact: true }).fill('김밥');
  await page.getByLabel('가격', { exact: true }).fill('3500');
  await button(page, '저장').click();
  await button(page, '승인 후 다음').click();
  await button(page, '김밥 · 3,500원').click();
  await page.getByText('선택한 메뉴: 김밥 · 키오스크 가격 3,500원').waitFor();

  // A menu that can't be had for the moment is never taken for an empty one.
  await page.route('**/kiosk-menu/load', (call) => call.abort());
  await button(page, '판매판 편집').click();
  await page.getByText('API 연결 실패').waitFor();
  assert.equal(await button(page, '메뉴 직접 추가').count(), 0);
  await page.unroute('**/kiosk-menu/load');
  await button(page, '다시 분석').click();
  await button(page, '김밥 내용 수정').click();
  await page.getByLabel('가격', { exact: true }).fill('4000');
  await button(page, '저장').click();
  await button(page, '승인 후 다음').click();
  await page.getByText('선택한 메뉴: 김밥 · 키오스크 가격 4,000원').waitFor();
});
