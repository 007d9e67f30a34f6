import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { askingAt } from './asking.ts';
import { button, FRIEND, logIn, logInOnTheWay, openRoute, openWorld, tryAgain, withOlderInterface } from './world.ts';

const world = openWorld();
beforeEach(() => world.reset());

const SERVICE = '9760000/PofelcddInfoInqireService/getPofelcddInfoInqire';
const text = (page: Page, words: string | RegExp) => page.getByText(words, { exact: true }).last();
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).last();

test('a voter compares the candidates of their district, and tries how a promotion works', async () => {
  const page = await world.phone();
  await logIn(page);
  await tab(page, '동네, 지역소통').click();
  await tab(page, '공식 정보').click();
  await button(page, /^선거 홍보판/).click();
  await text(page, '지역을 선택해주세요.').waitFor();

  await world.answer(SERVICE, { status: 200, body: '<OpenAPI_ServiceResponse/>' });
  await button(page, /^시·도 선택/).click();
  await button(page, '경기도').click();
  await text(page, /^선거 정보를 불러올.수.없습니다/).waitFor();
  await tryAgain(page);
  await button(page, /^기호 1.*차하람/).waitFor();

  await tab(page, '시장·군수·구청장').click();
  await text(page, '지역을 선택해주세요.').waitFor();
  await button(page, /^시·군·구 선택/).click();
  await button(page, '성남시 분당구').click();
  await button(page, /^기호 2.*도가람/).click();
  await text(page, '골목 상권 임대료 상담소 운영').waitFor();
  await button(page, '공유').click();

  await button(page, '선관위 후보 정보 더 보기').click();
  await button(page, 'AI로 선거홍보 등록').scrollIntoViewIfNeeded();
  await button(page, '이벤트 알아보기').click();
  await text(page, /광고 참여 흐름은 정상적으로/).waitFor();
  await button(page, '확인').click();
  await text(page, '연습 운영 안내').waitFor();
  // Back leads through all of it to the same list.
  for (const part of ['AI로 선거홍보 등록', '선관위 후보 정보 더 보기', /^기호 1.*한누리/]) {
    await page.goBack();
    await button(page, part).waitFor();
  }
  await page.getByRole('link', { name: '당선 결과 보기' }).click();
  await text(page, '공식 당선인 정보').waitFor();
});

test('a voter finds who promotes themselves in a town, and answers a quiz about them', async () => {
  const page = await world.phone();
  await logIn(page);
  await openRoute(page, 'InformationHubList', { category: 'election', title: '선거정보' });
  await world.answer('election/list', { status: 500 });
  await button(page, /^선거판/).click();
  await text(page, '불러올 수 없습니다.').waitFor();
  await page.getByPlaceholder('예: 성남시').fill('부산');
  await page.keyboard.press('Enter');
  await text(page, '등록된 후보가 없습니다.').waitFor();
  await page.getByPlaceholder('예: 성남시').fill('정자동');
  await button(page, '적용 / 새로고침').click();
  await button(page, /^한누리/)
    .last()
    .click();
  await button(page, /^후보자를 알아보는 퀴즈/).click();
  await button(page, '동네 도서관').click();
  await text(page, '제출 완료').waitFor();
});

test('a voter asks a candidate who has brought no quiz, and is asked nothing', async () => {
  const { logIn: asMember, register } = askingAt(world.url);
  const election_meta = { candidateName: '김하늘', region: '경기도 성남시', sgTypecode: '4', pledgeFull: '도서관' };
  const promotion = { title: '김하늘 후보', election_mode: 1, election_meta, quiz_json: {}, isInquireChat: true };
  const { rmId } = await register(await asMember(FRIEND), promotion);
  await world.approve();
  const page = await world.phone({ path: `/event?rmId=${rmId}` });
  await logInOnTheWay(page);
  await button(page, '채팅으로 문의하기').waitFor();
  assert.equal(await page.getByText(/퀴즈|이벤트 참여하기/).count(), 0);
  await button(page, '채팅으로 문의하기').click();
  await page.waitForURL(/\/Chat/);
});

test('in the older interface a voter reads who was elected, and looks who stands in each race around them and elsewhere', async () => {
  const page = await world.phone({ prepare: withOlderInterface });
  await logInOnTheWay(page);
  // The commission's whole catalogue fails at first, and comes by itself.
  await world.answer('election/necCatalog', { times: 6, status: 500 });
  await button(page, /지역 변경$/).click();
  await button(page, '정자동 소식 보기').click();
  await tab(page, '지자체장').click();
  await text(page, '차하람 / 경기도지사').waitFor();
  await text(page, '심야 광역버스 20개 노선 신설').waitFor();

  // Both the list and the numbers of the races fail. Neither may pass for a race without candidates.
  await page.route('**/election/listV2', (route) => route.abort());
  await tab(page, '선거 홍보').click();
  await text(page, /^지역 소식을 불러오지 못했습니다/).waitFor();
  await tab(page, '광역단체장').waitFor();
  await page.unroute('**/election/listV2');
  await tryAgain(page);
  await tab(page, '전체 23명').waitFor();
  await button(page, /도가람/).waitFor();

  await tab(page, '광역단체장 3명').click();
  await button(page, /차하람/).waitFor();
  await button(page, /도가람/).waitFor({ state: 'detached' });
  await tab(page, '교육감 0명').click();
  await text(page, '해당 지역의 소식을 준비 중입니다.').waitFor();
  // Whoever has moved on to another race isn't shown the one that comes late.
  const late = world.hold('election/listV2');
  await tab(page, '기초단체장 20명').click();
  await late.isAsked;
  await tab(page, '광역단체장 3명').click();
  await button(page, /차하람/).waitFor();
  await late.deliver(page);
  assert.equal(await button(page, /도가람/).count(), 0);

  await tab(page, '전국').click();
  await tab(page, '광역단체장 51명').waitFor();
  // A part of the country is a region like any other.
  await button(page, '전국 · 지역 변경').click();
  await button(page, '부산').first().click();
  await button(page, '부산광역시 소식 보기').click();
  await tab(page, '선거 홍보').click();
  await tab(page, '광역단체장 3명').waitFor();
  await page.getByLabel('후보, 정당, 지역을 검색해 보세요').fill('한빛당');
  await button(page, /부산광역시 · 기호 2번/).click();
  await text(page, /^직업: 변호사/).evaluate((life) => life.scrollIntoView());
  await button(page, /^후보자를 알아보는 퀴즈/).click();
  await button(page, /변호사/).click();
  await text(page, /^정답이에요!/).waitFor();
});

test('a promotion that was written for a candidate still asks them for their symbol, and whether it may replace another', async () => {
  const page = await world.phone();
  await logIn(page);
  // Who has only looked at the first page has nothing to lose.
  await openRoute(page, 'ElectionCandidateUpdate1');
  await text(page, '후보자 정보 입력').waitFor();
  await page.goBack();
  const candidate = { electionCategory: 'municipalMayor', candidateId: '10014991' };
  await openRoute(page, 'ElectionNecDetail', candidate);
  await world.answer('election/necAdvertiserDraft', { status: 500 });
  await button(page, 'AI로 선거홍보 등록').click();
  await text(page, /^초안을 불러오지 못했습니다/).waitFor();
  await button(page, '확인').click();
  await button(page, 'AI로 선거홍보 등록').click();
  await text(page, '후보자 심볼을 먼저 등록해 주세요.').waitFor();
  await page.goBack();
  await button(page, 'AI로 선거홍보 등록').click();
  await text(page, /^작성 중인 선거홍보가 있어요/).waitFor();
});
