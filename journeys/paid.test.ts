/*
 * Talks to the server directly, without the app, and checks who is paid, how much and how often. A
 * member's ask sends a request in their name, while the plain ask takes a token or none. Most
 * tests read points or remaining rewards before and after, and try the same thing through several
 * paths or several times. The numbers build on the world's starting data, to which it is reset
 * before each test: MEMBER has 1,000 points, FRIEND 320, and the events used here pay 40 unless a
 * test sets another reward.
 */
import assert from 'node:assert/strict';
import { beforeEach, mock, test } from 'node:test';
import { askingAt } from './asking.ts';
import { ADVERTISER, FRIEND, MEMBER, openWorld } from './world.ts';

const world = openWorld();
/**
 * The function itself is handed over, not the address it returns.
 */
const { ask, logIn, signUp, register } = askingAt(world.url);
beforeEach(() => world.reset());

const QUIZ_EVENT = 5001;
/** The answers to its questions: what it sells, for how much, and whose it is. */
const ANSWERS = ['소금빵 5개 묶음', '9,900원', '정자동빵집'];
/**
 * The place of the right answer among the choices, or -1 if none of them is one.
 */
const rightIn = (choices: string[]) => choices.findIndex((choice) => ANSWERS.includes(choice));
const wrongIn = (choices: string[]) => choices.findIndex((choice) => !ANSWERS.includes(choice));
const VISIT_EVENT = 5002;

test('who guesses on after a wrong answer is neither told the right one nor paid for it, at any door', async () => {
  const member = await logIn(MEMBER);
  // The path that gives the quiz, the path that takes the answer, and the name under which that
  // one expects the chosen place.
  const doors = [
    ['recommendSelectionFromGPT', 'rewardMarket/claimQuizReward', 'selectedIndex'],
    ['campaign/quiz', 'campaign/quiz/verify', 'answer'],
    ['campaign/quiz', 'election/submitQuiz', 'answer'],
  ] as const;
  for (const [question, claim, field] of doors) {
    const { recommendSelection } = await member.ask(question, { rmId: QUIZ_EVENT });
    // A wrong answer goes first, then all four places in turn, so the right one is surely among
    // the later guesses.
    for (const place of [wrongIn(recommendSelection), 0, 1, 2, 3])
      await member.ask(claim, { rmId: QUIZ_EVENT, [field]: place });
    // Asked after the guesses as well, since a reward could also be fetched by this separate call.
    await member.ask('campaign/quiz/reward', { rmId: QUIZ_EVENT });
  }
  assert.equal(await member.points(), 1000);
});

test('nobody can foretell where the right answer stands', async () => {
  const member = await logIn(MEMBER);
  const places = new Set<number>();
  // Goes on until the right answer has stood in each of four places. If it kept to fewer, the loop
  // would not end.
  while (places.size < 4) {
    const { recommendSelection } = await member.ask('recommendSelectionFromGPT', { rmId: QUIZ_EVENT });
    places.add(rightIn(recommendSelection));
    // A quiz that is still open is given again unchanged, so it is answered wrongly to get a newly
    // arranged one.
    await member.ask('rewardMarket/claimQuizReward', { rmId: QUIZ_EVENT, selectedIndex: wrongIn(recommendSelection) });
  }
});

test('an event pays what its shop may promise, to its guests alone', async () => {
  const [member, owner] = [await logIn(MEMBER), await logIn(ADVERTISER)];
  // Negative, zero, a fraction, just above 100, huge, and a number written as text are refused.
  // Only null passes, as no amount was named.
  for (const reward_point of [-900, 0, 0.5, 101, 1e9, '50', null]) {
    const { status } = await register(owner, { reward_point });
    assert.equal(status, reward_point === null ? 200 : 400, String(reward_point));
  }
  const { rmId } = await register(owner, { reward_point: 80 });
  // News come from anybody, so they have nothing to give.
  const news = await register(await logIn(FRIEND), { rmType: 'public' });
  // The events registered above have to be approved before guests can take part.
  await world.approve();
  const before = await owner.points();
  // Three attempts with the same answer: a guest at the event, the owner at their own event, and a
  // guest at the news. The first alone may pay, which makes 1,000 + 80 points.
  for (const [one, event] of [
    [member, rmId],
    [owner, rmId],
    [member, news.rmId],
  ] as const) {
    const { recommendSelection } = await one.ask('recommendSelectionFromGPT', { rmId: event });
    // 소금빵 is the right answer for events made by register.
    const selectedIndex = recommendSelection.indexOf('소금빵');
    await one.ask('rewardMarket/claimQuizReward', { rmId: event, selectedIndex });
  }
  assert.deepEqual([await member.points(), await owner.points()], [1080, before]);
});

test('a deleted event has spent what it paid, and leaves its number to no other', async () => {
  const [member, owner] = [await logIn(MEMBER), await logIn(ADVERTISER)];
  // How many more guests the shop can reward, as the server tells the owner.
  const left = async () => (await owner.ask('advertiser/reward-status', {})).remainingReward;
  const before = await left();
  // Two rounds, because the second shows that the number is not used again. If the new event took
  // over the number of the deleted one, the member would count as paid already and stay at 1,040.
  for (const expected of [1040, 1080]) {
    const { rmId } = await register(owner);
    await world.approve();
    const { recommendSelection } = await member.ask('recommendSelectionFromGPT', { rmId });
    await member.ask('rewardMarket/claimQuizReward', { rmId, selectedIndex: recommendSelection.indexOf('소금빵') });
    assert.equal(await member.points(), expected);
    await owner.ask('deleteEvent', { rmId });
    assert.equal((await owner.ask('loadAdvertiserEditEvent', { rmId })).status, 404);
  }
  // Each round used up one reward, and deleting the event gave none back.
  assert.equal(await left(), before - 2);
});

test('a shop rewards as many guests as it has paid for, and promises nothing to those who come later', async () => {
  const shop = await logIn(FRIEND);
  const profile = { businessName: '바다네', address: '경기 성남시 분당구 정자동 1' };
  await shop.ask('advertiser/save-profile', { profile });
  const { remainingReward: guests } = await shop.ask('advertiser/reward-status', {});
  const { rmId } = await register(shop, { reward_type: 'visit' });
  await world.approve();
  // What the app reports after a visit: proven by position, five metres away.
  const visit = { event_name: 'rm_visit_verify_success', event_id: rmId, verify_method: 'gps', distance_m: 5 };
  const paid = [];
  // What a member is shown of the event: whether the list at home has it, and the points it
  // promises.
  const seen = async (token: string) => {
    const { eventList } = await ask('loadHomeEventList', { isNationwide: true }, token);
    const isListed = eventList.some((event: { rm_id: number }) => event.rm_id === rmId);
    return [isListed, (await ask('loadEvent', { rmId }, token)).reward_point];
  };
  // This member looks on and never visits. The promise is gone for them later because others used
  // it up, not because they were paid.
  const { accessToken: first } = await signUp('01030000099');
  assert.deepEqual(await seen(first), [true, 40]);
  // One guest more than there are rewards. With ten rewards the numbers end in 00 to 10, which
  // keeps clear of the 99 of the onlooker.
  for (let guest = 0; guest <= guests; guest += 1) {
    const { accessToken } = await signUp(`010300000${String(guest).padStart(2, '0')}`);
    paid.push((await ask('rewardMarket/rm-analytics', visit, accessToken)).ok);
  }
  assert.deepEqual(await seen(first), [false, 0]);
  // The last one is told no lasting no: the shop may pay for more.
  assert.deepEqual([paid.indexOf(undefined), paid.length], [guests, guests + 1]);
});

test('who leaves and comes back is somebody new, and not paid again for what was paid before', async () => {
  const owner = await logIn(ADVERTISER);
  const left = async () => (await owner.ask('advertiser/reward-status', {})).remainingReward;
  const visit = { event_name: 'rm_visit_verify_success', event_id: VISIT_EVENT, verify_method: 'gps', distance_m: 5 };
  const before = await left();
  const phone = '01030000000';
  const numbers = [];
  // The same phone number signs up three times. The first account gets 40 points, the next two
  // none, and the shop's rewards go down by one in total.
  for (const points of [40, 0, 0]) {
    const { accessToken, id } = await signUp(phone);
    numbers.push(id);
    await ask('rewardMarket/rm-analytics', visit, accessToken);
    assert.deepEqual([(await world.member(phone)).points, await left()], [points, before - 1]);
    // Leaving ends each round, so that the number is free to sign up again.
    assert.equal((await ask('withdrawal', {}, accessToken)).status, 200);
  }
  // Three accounts, three different member numbers.
  assert.equal(new Set(numbers).size, 3);
});

test('a free trial is had once with each number', async () => {
  const profile = { businessName: '바다네', address: '경기 성남시 분당구 정자동 1' };
  const trials = [];
  for (let account = 0; account < 2; account += 1) {
    const member = await signUp('01030000001');
    // The status is read before each save, so the second round shows it with the profile of the
    // first already stored.
    for (const save of [{ profile }, { profile }]) {
      const { freeTrialEligible, remainingReward } = await member.ask('advertiser/reward-status', {});
      trials.push([freeTrialEligible, remainingReward]);
      await member.ask('advertiser/save-profile', save);
    }
    await member.ask('withdrawal', {});
  }
  // Two readings for each account. Saving the profile doesn't use up the trial of the first one,
  // but the second, with the same number, gets none from the start.
  assert.deepEqual(trials, [
    [true, 10],
    [true, 10],
    [false, 0],
    [false, 0],
  ]);
});

test('what is on its way to a bank, and what was paid, outlasts the account', async () => {
  const [friend, owner] = [await logIn(FRIEND), await logIn(ADVERTISER)];
  // All 320 points are paid out, and the account is deleted right afterwards.
  assert.equal((await friend.ask('withdrawPoint', { requestId: 'last', point: 320 })).status, 200);
  for (const member of [friend, owner]) assert.equal((await member.ask('withdrawal', {})).status, 200);
  const { payouts, payments } = world.records();
  // The payout still has the bank details, which can no longer be looked up in an account.
  assert.deepEqual(payouts.at(-1), { mb_id: 1002, bank: '국민은행', number: '123-45-6789-012', point: 320 });
  assert.equal(payments.filter(({ mb_id }) => mb_id === 1003).length, 3);
});

test('a payout that comes again is the same one only for the same amount', async () => {
  const friend = await logIn(FRIEND);
  const statuses = [];
  // The same requestId three times. The repetition with 150 is accepted without paying again, the
  // one with 120 is refused, and 320 - 150 = 170 points are left.
  for (const point of [150, 150, 120]) {
    statuses.push((await friend.ask('withdrawPoint', { requestId: 'one', point })).status);
  }
  assert.deepEqual([statuses, await friend.points()], [[200, 200, 500], 170]);
});

test('nothing is paid for but a package', async () => {
  // 5,000 is the price of a package, so the first two just miss one. The others are huge, negative
  // or empty.
  for (const amount of [5000.5, 5001, 1e30, -5000, '']) {
    assert.equal((await ask('checkout/pay', { custom_data: 1003, amount, pay_method: 'card' })).status, 400);
  }
});

test('the dashboard counts what was paid, by card or into an account', async () => {
  const owner = await logIn(ADVERTISER);
  for (const pay_method of ['card', 'vbank'])
    await ask('checkout/pay', { custom_data: 1003, amount: 5000, pay_method });
  const count = async () => (await owner.ask('advertiser/funnel-summary', {})).payments;
  // The card counts at once. The transfer into an account is still open.
  assert.equal(await count(), 1);
  // The real clock is kept aside, or the replacement below would call itself.
  const now = Date.now;
  // The world sees this clock too. A minute later the transfer counts as paid.
  const clock = mock.method(Date, 'now', () => now() + 60_000);
  assert.equal(await count(), 2);
  clock.mock.restore();
});

test('a shop buys the starter package three times, however it pays', async () => {
  const owner = await logIn(ADVERTISER);
  // Four orders before any of them is paid, so the limit has to hold when the money arrives and
  // not just when ordering.
  for (let account = 0; account < 4; account += 1) {
    await ask('checkout/pay', { custom_data: 1003, amount: 1000, pay_method: 'vbank' });
  }
  const now = Date.now;
  const clock = mock.method(Date, 'now', () => now() + 60_000);
  // Read while the clock is ahead, because the transfers count as paid only then.
  const { starterPurchaseCount } = await owner.ask('advertiser/reward-status', {});
  clock.mock.restore();
  assert.equal(starterPurchaseCount, 3);
});

test('a quiz that is open in two tabs is answered in either', async () => {
  const member = await logIn(MEMBER);
  const ask = () => member.ask('recommendSelectionFromGPT', { rmId: QUIZ_EVENT });
  const first = await ask();
  // Asking again doesn't replace an open quiz. Otherwise the place chosen in the first tab would
  // point into another order of choices.
  assert.deepEqual(await ask(), first);
  const selectedIndex = rightIn(first.recommendSelection);
  const claim = { rmId: QUIZ_EVENT, selectedIndex, quizSessionId: 'first tab' };
  assert.equal((await member.ask('rewardMarket/claimQuizReward', claim)).rewardGranted, true);
});

test('two members whose phones thought of the same quiz session are both paid', async () => {
  for (const phone of [MEMBER, FRIEND]) {
    const member = await logIn(phone);
    const before = await member.points();
    const { recommendSelection } = await member.ask('recommendSelectionFromGPT', { rmId: QUIZ_EVENT });
    // Both send the same quizSessionId, so a session must be told apart by its member as well. If
    // it weren't, the second claim would look like a repetition of the first.
    const claim = { rmId: QUIZ_EVENT, selectedIndex: rightIn(recommendSelection), quizSessionId: 'same' };
    await member.ask('rewardMarket/claimQuizReward', claim);
    assert.equal(await member.points(), before + 40);
  }
});

test('a visit is paid for being there, and not to the shop’s owner', async () => {
  const report = { event_name: 'rm_visit_verify_success', event_id: VISIT_EVENT, verify_method: 'gps', distance_m: 20 };
  // The two false distances come before the true one. After a paid visit they could be refused for
  // being repeated, and would prove nothing about the distance. The owner reports a fitting
  // distance and is refused all the same.
  for (const [phone, change, isPaid] of [
    [MEMBER, { distance_m: -1 }, false],
    [MEMBER, { distance_m: 101 }, false],
    [MEMBER, {}, true],
    [ADVERTISER, {}, false],
  ] as const) {
    const { ok } = await (await logIn(phone)).ask('rewardMarket/rm-analytics', { ...report, ...change });
    assert.equal(ok, isPaid, `${phone} ${JSON.stringify(change)}`);
  }
});

test('a visit is not paid for by a quiz, at any door', async () => {
  const member = await logIn(MEMBER);
  const { businessName } = await member.ask('loadEvent', { rmId: VISIT_EVENT });
  const { recommendSelection } = await member.ask('recommendSelectionFromGPT', { rmId: VISIT_EVENT });
  // The quiz is answered with the name of the shop, which is one of the right answers for events
  // like these.
  const answer = recommendSelection.indexOf(businessName);
  await member.ask('rewardMarket/claimQuizReward', { rmId: VISIT_EVENT, selectedIndex: answer });
  // The same answer goes through the other path, and the reward is then asked for separately.
  await member.ask('campaign/quiz/verify', { rmId: VISIT_EVENT, answer });
  await member.ask('campaign/quiz/reward', { rmId: VISIT_EVENT });
  assert.equal(await member.points(), 1000);
});

test('a card that was charged is credited, though the app never came back to say so', async () => {
  const owner = await logIn(ADVERTISER);
  // The card is charged, but checkPayment isn't called yet, as when the app is closed on the way
  // back.
  const { imp_uid } = await ask('checkout/pay', { custom_data: 1003, amount: 50_000, pay_method: 'card' });
  const { paymentHistory } = await owner.ask('loadPaymentHistory', {});
  // Loading the history is enough to find the charge: it stands first and counts as paid.
  assert.deepEqual([paymentHistory[0].imp_uid, paymentHistory[0].status], [imp_uid, 'paid']);
  // The app reports after all. That is accepted, but must not add a second entry for the same
  // payment.
  assert.equal((await owner.ask('checkPayment', { impUid: imp_uid, balance: 50_000 })).status, 200);
  assert.equal((await owner.ask('loadPaymentHistory', {})).paymentHistory.length, paymentHistory.length);
});
