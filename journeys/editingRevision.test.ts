import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { ADVERTISER, button, logIn, loseAnswer, openRoute, openWorld } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const says = (page: Page, words: string | RegExp) => page.getByText(words).last().waitFor();

async function openList(): Promise<Page> {
  const page = await world.phone({ viewport: { width: 360, height: 740 } });
  await logIn(page, ADVERTISER);
  await openRoute(page, 'MyRewardMarketList');
  return page;
}

const unfoldRevisions = (page: Page) => button(page, '문구·기간 수정본 관리').click();

test('a revision waits beside its event, which members go on seeing as it was approved', async () => {
  const page = await openList();
  const market = async () => (await fetch(`${world.url()}/reward-market/live-events?limit=99`)).text();
  const before = await market();
  await world.answer('events/owned-revision/load', { status: 200, body: { environment: 'production', event: {} } });
  await unfoldRevisions(page);
  const open = button(page, / · 수정본 열기$/).first();
  await open.click();
  await says(page, '소유 수정본 조회에 실패했습니다. 원본을 빈 값으로 대체하지 않습니다.');
  await open.click();
  const title = page.getByLabel('수정 이벤트명');
  await title.fill('가을 수정본 ');

  await world.answer('events/owned-revision/save', { status: 200, body: { readbackVerified: false } });
  await button(page, '수정본 저장 · 원본 보존').click();
  await says(page, '수정본 저장·재조회 미완료. 입력과 승인 원본을 유지합니다.');
  assert.equal(await title.inputValue(), '가을 수정본 ');
  for (const name of ['가을 수정본 ', '겨울 수정본 ']) {
    await title.fill(name);
    await button(page, '수정본 저장 · 원본 보존').click();
    // The server cuts the blank off: so it was read again.
    await page.waitForFunction(
      (stored) => document.querySelector<HTMLInputElement>('[aria-label="수정 이벤트명"]')?.value === stored,
      name.trim(),
    );
    await says(page, /독립 재조회 완료/);
  }
  const saves = await world.calls('events/owned-revision/save');
  assert.deepEqual(
    saves.map(({ body }) => body.expectedRevision),
    [0, 0, 1],
  );

  await title.fill('잃을 뻔한 이름');
  await page.goBack();
  await button(page, '계속 수정').click();
  await button(page, '목록으로').click();
  await button(page, '나가기').click();
  await open.click();
  assert.equal(await title.inputValue(), '겨울 수정본');
  assert.equal(await market(), before);
});

test('a revision outlives a lost answer, another tab that saves one, and a list that fails beneath it', async () => {
  const page = await openList();
  const other = await page.context().newPage();
  await other.goto(page.url());
  const save = async (tab: Page, label: string, text: string) => {
    await tab.getByLabel(label).fill(text);
    await button(tab, '수정본 저장 · 원본 보존').click();
  };
  for (const tab of [page, other]) {
    await unfoldRevisions(tab);
    await button(tab, / · 수정본 열기$/)
      .first()
      .click();
    // Both tabs begin with the same.
    await tab.getByLabel('수정 이벤트명').waitFor();
  }
  await loseAnswer(page, 'events/owned-revision/save');
  await save(page, '수정 이벤트명', '가을 이름');
  await says(page, /독립 재조회 완료/);

  await save(other, '수정 소개', '가을에 새로 쓴 소개');
  await says(other, /다른 곳에서 저장한 새 내용이 있어 함께 불러왔습니다/);
  assert.equal(await other.getByLabel('수정 이벤트명').inputValue(), '가을 이름');
  await save(other, '수정 시작일', '2027.2.30');
  await says(other, /이벤트 기간을 확인해 주세요/);
  await save(other, '수정 시작일', '2026-12-24');
  await says(other, /독립 재조회 완료/);

  const introduction = page.getByLabel('수정 소개');
  await introduction.fill('쓰다 만 소개');
  const refused = world.hold('loadMyEventList', { status: 500, body: {} });
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await refused.isAsked;
  await refused.deliver(page);
  assert.equal(await introduction.inputValue(), '쓰다 만 소개');
  assert.equal(await page.getByText('내역을 불러오지 못했어요.', { exact: false }).count(), 0);
});

test('an answer that comes late leads nobody away from what they do by then', async () => {
  world.ownComputerFirm();
  const page = await openList();
  const draft = world.hold('merchant/kiosk-source/draft/load');
  const revision = world.hold('events/owned-revision/load');
  await button(page, 'DI zav · 이벤트 3단계 복구').click();
  await draft.isAsked;
  await unfoldRevisions(page);
  await button(page, / · 수정본 열기$/)
    .first()
    .click();
  await revision.isAsked;
  await button(page, /케이크.*기록:/).click();
  await button(page, '수정하기').click();
  for (const answer of [draft, revision]) await answer.deliver(page);
  await button(page, '이벤트 제목 수정').click();
  assert.equal(await page.getByText('이벤트 수정본').count(), 0);
});

test('the computer firm finds its promotion again: the approved one, or a draft of it', async () => {
  world.ownComputerFirm();
  const page = await openList();
  const recover = button(page, 'DI zav · 이벤트 3단계 복구');
  await world.answer('isSignAdvertiser', { status: 200, body: { ok: true, advertiserRegistered: false } });
  await recover.click();
  await says(page, /이 계정의 광고주 등록을 확인하지 못했어요/);
  await page.route('**/merchant/kiosk-source/draft/load', (route) => route.abort(), { times: 1 });
  await recover.click();
  await says(page, /인터넷 연결을 확인한 뒤/);
  await recover.click();
  await page.waitForURL(/EventAdd3/);
  await openRoute(page, 'MyRewardMarketList');

  const approved = { rm_id: 5003, rm_title: 'QZ 맞춤 PC', rm_state: 'run', review_status: 'approved' };
  await world.answer('loadMyEventList', { status: 200, body: { myEventList: [approved] }, times: 9 });
  await recover.last().click();
  await button(page, '수정하기').waitFor();
});
