import assert from 'node:assert/strict';
import { beforeEach, mock, test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import { flagOf } from '../src/core/values/read.ts';
import { loadCore } from './clientCore.ts';
import { ADVERTISER, DEMO_PASSWORD, JEONGJA, logInOnTheWay, MEMBER, openWorld, untilTrue } from './world.ts';

const world = openWorld();
mock.method(console, 'log', () => {});

const REPORTS = 'rewardMarket/rm-analytics';
/** The bakery pays 40 points for coming by; its quiz event doesn't pay for a visit. */
const VISIT_EVENT = 5002;
const QUIZ_EVENT = 5001;

const loadVisits = async () => ({
  ...(await loadCore(world.url())),
  ...(await import('@/participation/visitProof')),
  ...(await import('@/participation/participationRecord')),
  ...(await import('@/platform/location.memory')),
  ...(await import('@/platform/keyValue.memory')),
});
let client: Awaited<ReturnType<typeof loadVisits>>;
let memberId = 0;
let shop = JEONGJA;

beforeEach(async () => {
  client ??= await loadVisits();
  await world.reset();
  await client.keyValue.remove(await client.keyValue.keys());
  memberId = await enter(MEMBER);
  const event = await loadEvent(VISIT_EVENT);
  shop = { latitude: Number(event?.latitude), longitude: Number(event?.longitude) };
  client.phone.fixes.High = shop;
  await client.startRewardParticipation(memberId, String(VISIT_EVENT));
});

async function enter(phone: string): Promise<number> {
  const reply = await client.callAsGuest('login', { email: phone, phone, password: DEMO_PASSWORD });
  if (reply.is !== 'done') throw new Error(reply.told);
  client.writeAtom(client.tokenState, reply.said.accessToken);
  return Number(reply.said.userInfo.mb_id);
}

/** What the shop has left for rewards. */
async function budget(): Promise<number> {
  await enter(ADVERTISER);
  const { data } = await client.APIfetch('loadRemainingAd', {});
  await enter(MEMBER);
  return Number(data?.remainAd);
}

const loadEvent = async (rmId: number) => (await client.APIfetch('loadEvent', { rmId })).data;
const isPaid = async () => flagOf((await loadEvent(VISIT_EVENT))?.isRecvPoint);

async function prove(rmId = VISIT_EVENT) {
  const visit = { userId: memberId, targetKey: String(rmId), rmId, targetItem: shop, screenName: 'EventPage' };
  const { code } = await client.runGpsVisitVerify(visit);
  // The report of the attempt comes beside the proof, in its own time.
  while ((await world.calls(REPORTS)).length < 2) await wait(5);
  return code;
}

const proofs = async () =>
  (await world.calls(REPORTS)).filter(({ body }) => body.event_name === 'rm_visit_verify_success').length;
const status = () => client.loadRewardParticipationPhase(memberId, String(VISIT_EVENT));
const points = async () => (await world.member(MEMBER)).points;

test('a visit is verified when the server has it, and paid once', async () => {
  const before = await budget();
  assert.equal(await isPaid(), false);
  assert.deepEqual([await prove(), await status(), await prove()], ['SUCCESS', 'verified', 'SUCCESS']);
  assert.deepEqual([await points(), await isPaid()], [1040, true]);
  assert.equal(before - (await budget()), 100);
});

for (const [name, answer, paidMeanwhile] of [
  ['the request is lost', { drop: 'before' }, 1000],
  ['the answer is lost', { drop: 'after' }, 1040],
  ['the server fails', { status: 500 }, 1000],
] as const) {
  test(`a proof is kept and sent again when ${name}`, async () => {
    await world.answer(REPORTS, { ...answer, times: 2 });
    assert.deepEqual([await prove(), await status(), await points()], ['NOT_SENT', 'in_progress', paidMeanwhile]);

    client.phone.fixes = {};
    await client.sendKeptVisits(memberId);
    assert.deepEqual([await status(), await points()], ['verified', 1040]);
    await client.sendKeptVisits(memberId);
    assert.equal(await proofs(), 2);
  });
}

test('nobody waits for a server that takes no reports', async () => {
  await world.answer(REPORTS, { status: 404, body: `Cannot POST /${REPORTS}`, times: 2 });
  assert.deepEqual([await prove(), await status()], ['SUCCESS', 'verified']);
  await client.sendKeptVisits(memberId);
  assert.equal(await proofs(), 1);
});

test('a proof waits for the review of an event that its shop has just changed, and is paid after it', async () => {
  const event = await loadEvent(VISIT_EVENT);
  await enter(ADVERTISER);
  const form = new FormData();
  form.append('CSEditEvent', JSON.stringify({ ...event, rmId: VISIT_EVENT, imageNum: 3, coordinate: shop }));
  const headers = { authorization: `Bearer ${client.readAtom(client.tokenState)}` };
  assert.equal((await fetch(`${world.url()}/editEvent`, { method: 'POST', headers, body: form })).status, 200);
  await enter(MEMBER);
  assert.deepEqual([await prove(), await status(), await points()], ['NOT_SENT', 'in_progress', 1000]);
  await world.approve();
  await client.sendKeptVisits(memberId);
  assert.deepEqual([await status(), await points()], ['verified', 1040]);
});

test('a shop without points stays a partner, and owes whoever was there their visit until it has bought more', async () => {
  const owner = await enter(ADVERTISER);
  await enter(MEMBER);
  world.leaveRewards(owner, 0);
  const offer = async () => {
    const { data } = await client.APIfetch('loadNearbySmallShops', { coordinate: shop, isNationwide: false } as never);
    const shops = data?.searchItems ?? data?.shops;
    const bakery = shops?.find(({ businessName }) => businessName === '정자동빵집');
    const event = await loadEvent(VISIT_EVENT);
    return [bakery?.isRegistered, bakery?.reward_enabled, bakery?.takesChat, event?.reward_enabled].map(flagOf);
  };
  assert.deepEqual(await offer(), [true, false, true, false]);
  assert.equal(await prove(), 'NOT_SENT');
  assert.deepEqual(await offer(), [true, true, true, true]);
  world.leaveRewards(owner, 1);
  await client.sendKeptVisits(memberId);
  assert.deepEqual([await status(), await points()], ['verified', 1040]);
  await enter(ADVERTISER);
  assert.deepEqual((await offer()).slice(0, 3), [true, false, false]);
});

test('a member who has gone home proves the visit with what the phone kept', async () => {
  await world.answer(REPORTS, { drop: 'before', times: 2 });
  await prove();
  client.phone.fixes.High = { latitude: 35.1, longitude: 129 };
  assert.deepEqual([await prove(), await status()], ['SUCCESS', 'verified']);
});

test('a proof that the server turns down is neither called verified nor sent again', async () => {
  assert.equal(await prove(QUIZ_EVENT), 'REFUSED');
  await client.sendKeptVisits(memberId);
  assert.deepEqual([await proofs(), await points()], [1, 1000]);
});

test('a shop without a connection: the page says so, and the visit is paid once the member is back online', async () => {
  const page = await world.phone({ geolocation: shop, path: `/event?rmId=${VISIT_EVENT}` });
  await logInOnTheWay(page);
  const press = (name: string | RegExp) => page.getByRole('button', { name }).last().click();
  await press(/40P 참여하기/);
  await press('확인');
  await page.route(`**/${REPORTS}`, (route) => route.abort());
  await press('방문 인증하기');
  await page.getByText('방문 인증 대기').waitFor();
  assert.equal(await points(), 1000);
  await press('확인');
  await page.getByText('참여 진행 중').first().waitFor();
  await page.getByText('매장에 계신 것을 확인했어요.').waitFor();

  // Another tab keeps the same visit. Both want to send it, and one of them does.
  const before = await proofs();
  const [asked, answered] = [Promise.withResolvers<void>(), Promise.withResolvers<void>()];
  await page.context().route(`**/${REPORTS}`, async (route) => {
    if (route.request().postData()?.includes('rm_visit_verify_success')) {
      asked.resolve();
      await answered.promise;
    }
    await route.continue();
  });
  const other = await page.context().newPage();
  await other.goto(world.url());
  await asked.promise;
  await page.unroute(`**/${REPORTS}`);
  await page.reload();
  const isWaiting = async () => (await navigator.locks.query()).pending?.some(({ name }) => name?.includes('visit'));
  await untilTrue(async () => (await page.evaluate(isWaiting)) === true);
  answered.resolve();
  await page.getByText('인증 완료 · 지급 대기').or(page.getByText('주문판 보기')).first().waitFor();
  assert.deepEqual([await points(), (await proofs()) - before], [1040, 1]);
});

test('a visit to an event that has ended meanwhile is refused once, and not offered again', async () => {
  const page = await world.phone({ geolocation: shop, path: `/event?rmId=${VISIT_EVENT}` });
  await logInOnTheWay(page);
  const press = (name: string | RegExp) => page.getByRole('button', { name }).last().click();
  await press(/40P 참여하기/);
  await press('확인');
  await page.getByRole('button', { name: '방문 인증하기' }).waitFor();
  const body = { ...(await loadEvent(VISIT_EVENT)), rm_state: 'end' };
  await world.answer('loadEvent', { body, times: 9 });
  const refusal = { ok: false, message: '이미 끝난 이벤트라 포인트를 드릴 수 없습니다.' };
  await world.answer(REPORTS, { body: refusal, times: 9 });
  await press('방문 인증하기');
  await page.getByText(refusal.message).waitFor();
  await press('확인');
  await page.getByText('종료된 이벤트입니다.').waitFor();
  assert.equal(await page.getByRole('button', { name: '방문 인증하기' }).count(), 0);
});

test('a customer who asks a shop finds the room under its name, whatever its owner is called', async () => {
  await enter(ADVERTISER);
  await client.callServer('changeNickName', { nickName: '빵사랑' });
  await enter(MEMBER);
  const { data: inquiry } = await client.APIfetch('createChatInquiry', { rmId: QUIZ_EVENT });
  const reply = await client.callServer('loadChatRoom', {});
  const rooms = reply.is === 'done' ? reply.said : {};
  const members = Object.values(rooms[inquiry?.topic ?? '']?.memberListObj ?? {});
  assert.deepEqual(
    members.map(({ mb_nick }) => mb_nick),
    ['정자동빵집'],
  );
});
