/*
 * Runs the app's own client code in Node, without a page, and changes the member while a request
 * is still waiting for its answer. The world holds the answer back, the session is ended, somebody
 * logs in, and then the old answer is delivered. What was begun before must neither go on nor end:
 * its promise stays pending, and no further call is made in the name of the next member. The core
 * is shared by all tests here, so sessions have to be ended by hand.
 */
import assert from 'node:assert/strict';
import { beforeEach, mock, test } from 'node:test';
import { loadCore, logInCore } from './clientCore.ts';
import { ADVERTISER, FRIEND, MEMBER, openWorld } from './world.ts';

const BREAD = 5001;

const world = openWorld();
// Errors still get printed; only these two are silenced.
for (const method of ['log', 'warn'] as const) mock.method(console, method, () => {});
let core: Awaited<ReturnType<typeof loadCore>>;
beforeEach(async () => {
  // Loaded once and kept for the later tests, while the world is reset for each of them.
  core ??= await loadCore(world.url());
  await world.reset();
});

async function logOut(): Promise<void> {
  await core.APIfetchLogout();
  // The request alone isn't the whole logout: the state that the core keeps in memory is reset as
  // well.
  core.resetSessionAtoms();
}

/** A member begins something, whose first question takes long. Before the answer comes, the next one has logged in. */
async function leaveUnderWay(begin: () => Promise<unknown>, first: string, next: string): Promise<void> {
  // Held before begin() runs, or the first question could be answered at once.
  const question = world.hold(first);
  const goOn = mock.fn();
  // Success and failure both count as going on, so end itself never rejects.
  const end = begin().then(goOn, goOn);
  // Without end in the race, an action that stops before asking anything would leave the test
  // waiting forever.
  await Promise.race([question.isAsked, end]);
  assert.equal(goOn.mock.callCount(), 0, `it ended before it asked for ${first}`);
  await logOut();
  await logInCore(core, next);
  await question.deliver();
  // Still nothing after the late answer: the code that awaited it is neither resumed nor given an
  // error.
  assert.equal(goOn.mock.callCount(), 0);
  assert.deepEqual([core.readAtom(core.noticesState), core.readAtom(core.toastState)], [[], null]);
}

test('a menu whose pictures are still being made never becomes the next member’s', async () => {
  const { approveWithPictures } = await import('@/menuMaking/review/approveWithPictures');
  const { contextOf } = await import('@/menu/industry/merchantImageContext');
  const editableMenuItems = ['떡볶이', '모둠튀김'].map((name) => ({ id: name, name, unitPrice: 4000, imageUri: null }));
  const review = { editableMenuItems, approvedIds: [], confirmedIndustryKey: 'snack_food', kioskJson: null };
  // A menu that takes no changes and keeps nothing, so what is left to observe are the calls to
  // the server.
  const menu = { latest: () => review, change() {}, keep: async () => {} };
  const options = { menu, draftId: undefined, repaired: async () => false };
  const imageContext = async () => contextOf({ menuItems: editableMenuItems });
  await logInCore(core, MEMBER);
  const approve = () => approveWithPictures({ ...options, imageContext }, () => {});
  await leaveUnderWay(approve, 'ai/image/menu-item', ADVERTISER);
  // Two dishes lack a picture, but one call was made: the late answer didn't lead on to the other
  // dish.
  assert.equal((await world.calls('ai/image/menu-item')).length, 1);
  assert.deepEqual(await world.calls('merchant/kiosk-preview'), []);
});

test('a shop whose business is still being checked isn’t registered for the next member', async () => {
  const { approveAdvertiser } = await import('@/advertiser/shopSignup/approve');
  const { readReviewValues } = await import('@/advertiser/shopSignup/review');
  const shop = {
    ...{
      businessName: '하늘분식',
      ownerName: '김하늘',
      phone: '010-1000-0001',
      address: '경기도 성남시 분당구 정자일로 1',
    },
    ...{ businessNumber: '1234567891', businessOpenDate: '20200101' },
  };
  await logInCore(core, MEMBER);
  const approve = () => approveAdvertiser(readReviewValues(shop), { agreed: true, signupPhone: '' });
  await leaveUnderWay(approve, 'advertiser/verify-business-registration', FRIEND);
  assert.deepEqual(await world.calls('advertiser/save-profile'), []);
});

test('an answer to a quiz pays nobody but the member who gave it', async () => {
  const { recommendSelectionFromGPT } = await import('@/participation/quizSheet/quizSource');
  const { claimQuizReward } = await import('@/participation/quizSheet/submitAnswer');
  // Both get a quiz, so the server would have one for FRIEND too if the claim went out in the
  // wrong name. MEMBER comes last and is the one logged in when it begins.
  for (const phone of [FRIEND, MEMBER]) {
    await logInCore(core, phone);
    await recommendSelectionFromGPT(BREAD);
  }
  const { points } = await world.member(FRIEND);
  const answer = { rmId: BREAD, place: 0, quizSessionId: 'quiz', retryCount: 0, uncountedBefore: null };
  await leaveUnderWay(() => claimQuizReward(answer), 'loadMyPoint', FRIEND);
  // Looking at the calls matters here, because the points would also stay the same if place 0 were
  // a wrong answer.
  assert.deepEqual(await world.calls('rewardMarket/claimQuizReward'), []);
  assert.equal((await world.member(FRIEND)).points, points);
});

test('who logs out while everything loads, and comes back, waits for nothing from before', async () => {
  const { checkAdvertiser } = await import('@/advertiser/access/advertiserAccess');
  const { loadFriendListFromServer, loadChatRoomsFromServer } = await import('@/chat/serverLists');
  const { findOwnedKioskMenu } = await import('@/menu/loadOwnedKioskMenu');
  const { changeEventFavor } = await import('@/event/changeEventFavor');
  const loads: Record<string, () => Promise<unknown>> = {
    isSignAdvertiser: () => checkAdvertiser(),
    loadFriendList: loadFriendListFromServer,
    loadChatRoom: loadChatRoomsFromServer,
    'merchant/kiosk-menu/load': findOwnedKioskMenu,
    changeEventFavor: () => changeEventFavor(BREAD, true),
  };
  await logInCore(core, ADVERTISER);
  const goOn = mock.fn();
  const questions = [];
  for (const [path, load] of Object.entries(loads)) {
    const question = world.hold(path);
    // Not awaited on purpose: this promise is expected to stay open to the end.
    load().then(goOn, goOn);
    await question.isAsked;
    questions.push(question);
  }
  await logOut();
  await logInCore(core, ADVERTISER);
  // The first loads are still held at this point. If a new load joined one of them instead of
  // asking again, this line would never finish.
  await Promise.all(Object.values(loads).map((load) => load()));
  for (const question of questions) await question.deliver();
  assert.equal(goOn.mock.callCount(), 0);
  // Two calls for each path: the one left behind and the one after coming back.
  for (const path of Object.keys(loads)) assert.equal((await world.calls(path)).length, 2, path);
});
