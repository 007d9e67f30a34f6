/*
 * Checks that an answer which arrives after a change of member touches nothing of the next one. A
 * fake `fetch` records each request with its token and holds the answer back in `held` until a
 * test releases it. Most tests go through `answerLate`, which asks as member 5, logs in member 6
 * and only then lets the server speak. They then look at atoms, stored entries and the tokens in
 * `sent`. `beforeEach` empties all of these lists, since they are shared by the whole file.
 */
import { loadShop } from '@/advertiser/information/shopRequests';
import { loadAdvertiserProfile, saveAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { addFriend } from '@/chat/friends/addFriend';
import { chatRoomListState } from '@/core/atoms/chat';
import { bankInfoState, friendListState, idState, pointState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { forgetMember, readAtom, writeAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { APIfetchMediaRegistEvent } from '@/core/http/registerEvent';
import { noticesState } from '@/core/notice';
import { loadChatRoomList } from '@/core/storage/chatRecords';
import { loadJson, saveJson } from '@/core/storage/keyValueStore';
import { readForm } from '@/eventForm/formFields';
import { loadShopDetails } from '@/eventForm/prefill/loadShopDetails';
import { createChatInquiry } from '@/participation/createChatInquiry';
import { keepVisit, keptVisits } from '@/participation/unsentVisits';
import { sendKeptVisits } from '@/participation/visitProof';
import { entries } from '@/platform/keyValue.memory';
import { confirmKeptPayments, paymentsEntry } from '@/wallet/checkout/unconfirmedPayments';
import { registerAccount } from '@/wallet/payout/registerAccount';
import { loadPointBalance } from '@/wallet/pointBalance';

const shop = { name: '다섯째네 빵집', adress: '정자일로 5', updatedAt: '2099-01-01' };
const ANSWERS: Record<string, object> = {
  loadMyPoint: { myPoint: 5555 },
  'rm-analytics': { ok: true },
  checkPayment: { ok: true },
  registAccount: { ok: true },
  loadAdvertiserInfo: shop,
  createChatInquiry: { topic: 'room of 5', advertiserId: 3, nick: '빵집' },
  addFriend: { addedFriend: { mb_id: 9, mb_nick: '가온' } },
};

let sent: { path: string; token: string }[] = [];
/** What the server still keeps back: an answer, or a lost connection. */
let held: ((outcome: 'answer' | 'lose') => void)[] = [];

// Answers are chosen by the last part of the address, and a path that `ANSWERS` doesn't list gets
// an empty object. The token is noted at the moment of sending, which is how a test tells as whom
// a request went out.
globalThis.fetch = ((url: string, { headers }: { headers: Record<string, string> }) => {
  const path = url.slice(url.lastIndexOf('/') + 1);
  sent.push({ path, token: String(headers.Authorization).replace('Bearer ', '') });
  return new Promise((resolve, reject) => {
    held.push((outcome) => {
      if (outcome === 'lose') return reject(new TypeError('Failed to fetch'));
      resolve({ status: 200, headers: new Headers(), text: async () => JSON.stringify(ANSWERS[path] ?? {}) });
    });
  });
}) as unknown as typeof fetch;

const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

function logIn(id: number): void {
  // Forgetting comes first: the other way round it could take the new id and token with it.
  forgetMember();
  writeAtom(idState, id);
  writeAtom(tokenState, `token of ${id}`);
}

/** Member 5 asks and leaves; 6 has logged in by the time the server answers. */
async function answerLate(ask: () => Promise<unknown>, outcome: 'answer' | 'lose' = 'answer'): Promise<void> {
  logIn(5);
  const goOn = jest.fn();
  ask().then(goOn, goOn);
  await settle();
  expect(sent.length).toBeGreaterThan(0);
  logIn(6);
  // `splice(0)` empties the list before anything is released, so a request sent in reaction to
  // these outcomes lands in `held` anew. The second round below lets those fail, so that none is
  // left hanging.
  for (const release of held.splice(0)) release(outcome);
  await settle();
  for (const release of held.splice(0)) release('lose');
  await settle();
  // The promise must stay pending for good: neither its result nor its failure may carry on code
  // that was started for member 5.
  expect(goOn).not.toHaveBeenCalled();
}

beforeEach(() => {
  for (const method of ['log', 'warn'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  entries.clear();
  writeAtom(noticesState, []);
  sent = [];
  held = [];
});

test.each<[string, () => Promise<unknown>, () => unknown]>([
  ['points', () => loadPointBalance(), () => readAtom(pointState)],
  ['bank account', () => registerAccount('국민', '123-45'), () => readAtom(bankInfoState)],
  ['shop in the form of an event', loadShopDetails, () => readForm().businessName],
  ['chat with a shop', () => createChatInquiry(1), () => readAtom(chatRoomListState)],
  ['new friend', () => addFriend({ mb_id: 9, mb_nick: '가온' }), () => readAtom(friendListState)],
])('the %s of a member who has left never become the next one’s', async (_what, ask, read) => {
  logIn(6);
  // Read as member 6 before member 5 asks, so the comparison holds whatever the value is for
  // somebody who has just logged in.
  const own = read();
  await answerLate(ask);
  expect(read()).toEqual(own);
  expect(await loadChatRoomList()).toEqual({});
});

test('the phone’s copy of the next member’s shop stays theirs', async () => {
  logIn(6);
  await saveAdvertiserProfile({ businessName: '여섯째네', lastSource: 'user_confirm' }, { userId: 6 });
  await answerLate(() => loadShop(5));
  // Member 6 is logged in by now, so a direct attempt to save for member 5 is turned down with
  // null, not only the late answer.
  expect(await saveAdvertiserProfile({ businessName: '다섯째네' }, { userId: 5 })).toBeNull();
  expect(await loadAdvertiserProfile(6)).toMatchObject({ businessName: '여섯째네' });
});

test('what a member has left behind isn’t tried again as the next one, who hears nothing of a lost connection', async () => {
  await answerLate(() => APIfetchMediaRegistEvent(() => new FormData()), 'lose');
  await answerLate(() => callServer('loadMyPoint', { myId: 5 }), 'lose');
  // One request for each call: a retry after the lost connection would show up here as a third
  // entry, with the token of 6.
  expect(sent.map(({ token }) => token)).toEqual(['token of 5', 'token of 5']);
  expect(readAtom(noticesState)).toEqual([]);
});

test('of what waits to be sent again nothing goes out as the next member', async () => {
  const visit = {
    userId: 5,
    rmId: 1,
    screenName: '',
    shopName: '',
    distance_m: 3,
    verified_at: '2027-01-01T00:00:00.000Z',
  };
  for (const targetKey of ['1', '2']) await keepVisit({ ...visit, targetKey });
  const payments = [1, 2].map((number) => ({ impUid: `imp_${number}`, orderId: '', amount: 5000 }));
  await saveJson(paymentsEntry(5), payments);
  await answerLate(() => Promise.all([sendKeptVisits(5), confirmKeptPayments()]));
  // Two visits and two payments wait, yet only the first of each goes out. The second ones would
  // have followed after the answer, when member 6 was already logged in.
  expect(sent.map(({ path, token }) => [path, token]).sort()).toEqual([
    ['checkPayment', 'token of 5'],
    ['rm-analytics', 'token of 5'],
  ]);
  // Even the entries that the server answered with ok are still kept, because the code that would
  // strike them off didn't go on. They are there for member 5's next login.
  expect(await keptVisits(5)).toHaveLength(2);
  expect(await loadJson(paymentsEntry(5))).toHaveLength(2);
});

test('what was asked before the login is answered after it', async () => {
  forgetMember();
  const asked = callServer('loadMyPoint', { myId: '' });
  await settle();
  // Nobody was logged in when the question was asked, so this login replaces no member and the
  // promise resolves. 5555 is the `myPoint` of the prepared answer.
  logIn(6);
  held.pop()?.('answer');
  expect(await asked).toMatchObject({ said: 5555 });
});
