/*
 * Runs the client's own modules in Node, without a page, against a sandbox server held to its lean
 * answers, and checks that market, rewards, payout, checkout, signup, registration and chat still
 * work. The tests share one world and one client. Before each test the world is reset and the
 * member logged in, so what a test expects, such as a number of points, counts from the same
 * start.
 */
import assert from 'node:assert/strict';
import { beforeEach, mock, test } from 'node:test';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { dayFromNow } from '../sandbox/records/events.ts';
import { loadCore, logInCore } from './clientCore.ts';
import { ADVERTISER, DEMO_PASSWORD, JEONGJA, MEMBER, openWorld } from './world.ts';

// The real server may send no more than this.
process.env.SANDBOX_LEAN = '1';

/**
 * Must stay below the assignment of SANDBOX_LEAN. Static imports are evaluated before that line,
 * so the variable can count for nothing that was read while they loaded.
 */
const world = openWorld();
// Keeps logs and warnings out of the test output; console.error still prints.
for (const level of ['log', 'warn'] as const) mock.method(console, level, () => {});

const QUIZ_EVENT = 5001;
const VISIT_EVENT = 5002;

/**
 * Dynamic imports put off loading until the function is called, when beforeEach has already set
 * the server's address in the environment. The exports are merged into one object, so if two
 * modules export the same name, the later one silently wins.
 */
const loadClient = async () => ({
  ...(await loadCore(world.url())),
  ...(await import('@/event/liveEvents')),
  ...(await import('@/event/loadEventPage')),
  ...(await import('@/market/merchants/nearbyMerchants')),
  ...(await import('@/participation/quizSheet/quizSource')),
  ...(await import('@/participation/quizSheet/submitAnswer')),
  ...(await import('@/participation/visitProof')),
  ...(await import('@/platform/location.memory')),
  ...(await import('@/wallet/payout/payoutPassword')),
  ...(await import('@/wallet/payout/payoutRecord')),
  ...(await import('@/wallet/payout/registerAccount')),
  ...(await import('@/wallet/payout/sendWithdrawal')),
  ...(await import('@/wallet/checkout/unconfirmedPayments')),
  ...(await import('@/advertiser/access/confirmAdvertiser')),
  ...(await import('@/advertiser/shopSignup/approve')),
  ...(await import('@/advertiser/shopSignup/review')),
  ...(await import('@/chat/rooms/openRoom')),
  ...(await import('@/chat/serverLists')),
  ...(await import('@/core/atoms/chat')),
  ...(await import('@/registration/submission/submitRegistration')),
  ...(await import('@/eventForm/formFields')),
  ...(await import('@/eventForm/prefill/loadShopDetails')),
  ...(await import('@/platform/files.memory')),
});
let client: Awaited<ReturnType<typeof loadClient>>;

beforeEach(async () => {
  process.env.EXPO_PUBLIC_TEST_API_URL = world.url();
  // The modules load once for the whole run. Their own state, such as atoms, is therefore not
  // built anew by this line for later tests; the reset below concerns the world.
  client ??= await loadClient();
  await world.reset();
  await logInCore(client, MEMBER);
});

/**
 * Asks the world and not the client, so the number is what the server has booked, whatever the
 * client believes.
 */
const points = async () => (await world.member(MEMBER)).points;

async function eventOf(rmId: number) {
  const { event } = await client.loadEventPage(rmId);
  assert.ok(event);
  return event;
}

test('the market shows its events and shops', async () => {
  const myId = client.readAtom(client.idState);
  const events = await client.loadLiveEvents({ myId });
  const around = await client.loadNearbySmallShops({ coordinate: JEONGJA, isNationwide: false, regionHint: '정자동' });
  assert.ok(events.length > 0 && around.ok && around.shops.length > 0);
});

test('a right answer to a quiz and a visit are paid', async () => {
  const event = await eventOf(QUIZ_EVENT);
  const quiz = await client.recommendSelectionFromGPT(QUIZ_EVENT);
  assert.ok('quizOptions' in quiz);
  // The right option is the one whose text is the event's product name. If none matches, the claim
  // goes out with place -1 and the comparison below fails, instead of the test breaking on
  // undefined.
  const right = quiz.quizOptions.find(({ text }) => text === event.productName);
  const answer = { rmId: QUIZ_EVENT, quizSessionId: 'q1', retryCount: 0, uncountedBefore: null };
  const { result } = await client.claimQuizReward({ ...answer, place: right?.place ?? -1 });
  // The member starts with 1000 points, and the quiz pays 40. Array elements are evaluated from
  // left to right, and the claim is already awaited, so the points are read after the payment.
  assert.deepEqual([result, await points()], ['right', 1040]);

  const { coordinate } = await eventOf(VISIT_EVENT);
  assert.ok(coordinate);
  // Puts the phone on the exact spot of the event before the visit is checked, so the distance is
  // zero.
  client.phone.fixes.High = coordinate;
  const visit = { userId: 1001, targetKey: String(VISIT_EVENT), rmId: VISIT_EVENT, screenName: 'EventPage' };
  const { code } = await client.runGpsVisitVerify({ ...visit, targetItem: coordinate });
  // No reset lies between the two rewards, so they add up: 1040 and another 40 make 1080.
  assert.deepEqual([code, await points()], ['SUCCESS', 1080]);
});

test('points are paid out to the account that the member has named', async () => {
  assert.equal(await client.hasPayoutPassword(), true);
  assert.equal((await client.callServer('confirmPassword', { password: DEMO_PASSWORD })).is, 'done');
  assert.equal(await client.registerAccount('신한은행', '110-123-456789'), 'registered');
  // Loaded before anything is sent, and used for both withdrawals below.
  const asked = await client.loadPayoutRecord(200);
  // The withdrawal stands before the points in the array, so it is finished when they are read:
  // 1000 less 200 is 800.
  assert.deepEqual([await client.sendWithdrawal(200, asked), await points()], [{ made: true }, 800]);
  // The record now predates a payout. The client answers that one was made elsewhere, and the 101
  // points stay: the balance is still 800.
  assert.deepEqual([await client.sendWithdrawal(101, asked), await points()], [{ made: 'elsewhere' }, 800]);
});

test('a package that was paid for is there', async () => {
  const body = JSON.stringify({ custom_data: 1003, amount: 5000, pay_method: 'card' });
  const headers = { 'Content-Type': 'application/json' };
  // The payment is made straight at the checkout, past the client. The client then learns of it
  // through the id in the answer, and has to confirm it with the same amount, 5000.
  const taken = await fetch(`${world.url()}/checkout/pay`, { method: 'POST', headers, body });
  const { imp_uid: impUid } = await taken.json();
  await logInCore(client, ADVERTISER);
  assert.equal(await client.confirmPayment({ impUid, orderId: 'o1', amount: 5000 }), 'paid');
});

test('a member registers a shop', async () => {
  const shop = { businessName: '한빛커피', ownerName: '김하늘', phone: MEMBER, businessNumber: '1234567890' };
  const place = { address: '경기도 성남시 분당구 정자일로 140', coordinate: JEONGJA };
  // NO_VALUES comes first in the spread, so the fields given here replace its entries and the rest
  // keep their defaults.
  const values = { ...client.NO_VALUES, ...shop, ...place, businessOpenDate: '20220401' };
  const approval = await client.approveAdvertiser(values, { agreed: true, signupPhone: MEMBER });
  assert.equal(approval.is, 'registered');
});

test('an advertiser registers an event, which waits for its review', async () => {
  await logInCore(client, ADVERTISER);
  // Loaded before the fields are written, so that the values below have the last word over any
  // that come with the shop.
  await client.loadShopDetails();
  // The name must match the uri under `images`, or the submission would find no picture on the
  // disk in memory.
  client.disk.set('file:///1.jpg', new Blob(['photo'], { type: 'image/jpeg' }));
  const subject = { subjectType: 'menu', subjectId: 'menu-1', noticeTopic: null } as const;
  // The prices have to agree with each other: 3000 less 50 percent is 1500, and the confirmed
  // kiosk price is 3000 too. The form holds prices as text, the kiosk price as a number.
  client.writeFields({
    ...{ title: '소금빵 반값', copywrite: '소금빵이 반값입니다.', introduce: '아침마다 새로 굽습니다.' },
    ...{ productName: '소금빵', isExceptProduct: false, originPrice: '3000', salePercent: '50', salePrice: '1500' },
    ...{ startDate: dayFromNow(0), endDate: '2099-12-31', openHour: '09:00', closeHour: '18:00' },
    canonicalSubject: { ...subject, canonicalSubjectKey: 'menu:menu-1', normalizedMenuIds: ['menu-1'] },
    kioskConfirmedRegularPrice: 3000,
    category: { name: '음식 & 음료', tag: 'food' },
    locationShowRange: { name: '동네', tag: 'town', radiusKm: 5, radiusConfirmed: true },
    images: [{ uri: 'file:///1.jpg' }],
  });
  const opened: unknown[] = [];
  const open = (route: string) => opened.push(route);
  const navigation = { finishWith: open, push: open, setParams() {}, isFocused: () => true } as unknown as Navigation;
  const isTaken = await client.submitRegistration(navigation, { source: 'reward_market' });
  // Success means three things together: the submission returns true, the completion page is the
  // one route opened, and no notice is left for the member.
  assert.deepEqual([isTaken, opened, client.readAtom(client.noticesState)], [true, ['EventAddComplete'], []]);
});

test('a member finds their friends, and a room for two of them', async () => {
  await client.loadFriendListFromServer();
  await client.loadChatRoomsFromServer();
  // Read after both lists have loaded, since startConversation takes its friends from this list.
  // The new room must then stand in the room list under the returned topic.
  const friends = client.readAtom(client.friendListState);
  const topic = await client.startConversation(friends.slice(0, 2));
  assert.ok(topic && client.readAtom(client.chatRoomListState)?.[topic]);
});
