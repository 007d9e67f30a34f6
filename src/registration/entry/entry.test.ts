/*
 * Runs the ways into a registration against stores held in memory and a faked server, from the
 * member's answers to the route and parameters that come out. `findWayIn` waits on questions, so
 * most tests run it beside `answerAll`, which presses the buttons meanwhile. Form, route
 * parameters, atoms, drafts and server answers are shared by the whole file, so each scenario sets
 * what it depends on first. The tables at the end check plain decisions that need none of this.
 */
import { readRewardStatus } from '@/advertiser/loadRewardStatus';
import { saveAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { isBudgetUsedUp } from '@/advertiser/rewardBudget';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { noticesState } from '@/core/notice';
import { readForm, resetForm, writeForm } from '@/eventForm/formFields';
import { readEventAddParams, registrationKindOf, writeEventAddParams } from '@/eventForm/routeParams';
import { drafts } from '@/platform/draftDatabase.memory';
import { entries } from '@/platform/keyValue.memory';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { keepOwnDraft, loadOwnDraft, removeOwnDraft } from '../drafts/ownedDraft';
import { openElectionPromoRegistration } from './electionEntry';
import { findWayIn } from './findWayIn';
import { startFaceOf } from './startFace';

// Jest lifts this above the imports, so the modules under test get the fake from the start.
jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));
/**
 * Looked up at each call, so a test changes the server by adding or deleting a path. A path
 * without an entry gets a 404.
 */
const answers: Record<string, unknown> = {};
(APIfetch as jest.Mock).mockImplementation(async (path: string) => {
  const data = answers[path];
  return { ok: Boolean(data), status: data ? 200 : 404, data: data ?? null };
});

/** Presses the named button of each question that comes up; where there is none of that name, it closes the question. */
async function answerAll(...pressed: string[]): Promise<void> {
  for (const text of pressed) {
    // Gives the code under test a turn until its next question is up. If none comes, this waits
    // until Jest's time limit.
    while (readAtom(noticesState).length === 0) await new Promise((resolve) => setTimeout(resolve));
    const [notice] = readAtom(noticesState);
    notice?.answer(notice.buttons.findIndex((button) => button.text === text));
  }
}

describe('an advertiser with a draft', () => {
  beforeEach(async () => {
    Object.assign(answers, { isPossibleEventAdd: { ok: true } });
    drafts.clear();
    writeAtom(idState, 7);
    writeAtom(isAdvertiserState, true);
    writeForm({ title: '소금빵 반값' });
    // The draft takes its title from the form, so the form is written before this and emptied
    // after it. The step named here is where the first test resumes, at `EventAdd4`.
    await keepOwnDraft({}, 'next_EventAdd4');
    resetForm();
    // Leftovers of another registration: `draftId` 1 shows afterwards whether the parameters were
    // replaced or left alone.
    writeEventAddParams({ source: 'an earlier registration', draftId: 1 });
  });

  test('goes on with it', async () => {
    const [way] = await Promise.all([findWayIn(), answerAll('네')]);
    expect(way).toEqual(['EventAdd4', expect.objectContaining({ source: 'saved_event_draft' })]);
    expect(readForm().title).toBe('소금빵 반값');
  });

  test('or begins anew and finds it again when the new one is done', async () => {
    // The first no turns the draft down, the second refuses to delete it.
    const [way] = await Promise.all([findWayIn(), answerAll('아니요', '아니요')]);
    expect(way?.[0]).toBe('EventAdd1');
    expect(readEventAddParams()).toMatchObject({ source: 'reward_market', myId: 7 });
    expect(readEventAddParams()).not.toHaveProperty('draftId');
    expect(readForm().title).toBe('');
    expect((await loadOwnDraft())?.draft.title).toBe('소금빵 반값');
  });

  test('or keeps it beside the one that a purchase begins', async () => {
    // A paid amount skips the server's verdict and the search for a first step, but the draft is
    // still offered.
    const [way] = await Promise.all([findWayIn({ paidAmount: 1000 }), answerAll('아니요', '아니요')]);
    const start = { registrationKind: 'shop', fromPaymentComplete: true, paidAmount: 1000 };
    expect(way).toEqual(['EventAdvertiserUpdate1', start]);
    expect((await loadOwnDraft())?.draft.title).toBe('소금빵 반값');
  });

  // The empty row closes the first question, the other row the second. Either way `resumeOr`
  // returns before `endRegistration`, so the old `draftId` stays.
  test.each([[[]], [['아니요']]])('or closes the question, and nothing has changed: %j', async (pressed) => {
    const [way] = await Promise.all([findWayIn(), answerAll(...pressed, 'closed')]);
    expect(way).toBeNull();
    expect(readEventAddParams()).toMatchObject({ draftId: 1 });
    expect((await loadOwnDraft())?.draft.title).toBe('소금빵 반값');
  });

  test('finds it again after a promotion for a candidate, which began in its form', async () => {
    await Promise.all([findWayIn(), answerAll('네')]);
    // `navigate` is the one method this path calls on the navigation.
    await openElectionPromoRegistration({ navigate() {} } as unknown as Navigation);
    await removeOwnDraft();
    expect((await loadOwnDraft())?.draft.title).toBe('소금빵 반값');
  });

  // The tab to return to mustn't decide the kind. The rows cover both ways on: the resumed draft
  // and the new registration.
  test.each([['네'], ['아니요', '아니요']])(
    'registers a shop’s event also where it leads back to the promotions: %s %s',
    async (...pressed) => {
      await Promise.all([findWayIn({ returnTab: 'election' }), answerAll(...pressed)]);
      expect(registrationKindOf(readEventAddParams())).toBe('reward');
    },
  );

  test('or wants it no more', async () => {
    await Promise.all([findWayIn(), answerAll('아니요', '네')]);
    expect(await loadOwnDraft()).toBeNull();
  });
});

test('the shop that only this phone knows of goes on to its event, whose server asks for a registration', async () => {
  // With the answer gone the server gives a 404, which leads to the guide unless the phone knows a
  // shop.
  delete answers.isPossibleEventAdd;
  resetForm();
  drafts.clear();
  entries.clear();
  writeAtom(idState, 7);
  writeAtom(isAdvertiserState, false);
  expect(await findWayIn({ mode: 'existing_advertiser_ai' })).toEqual(['AdvertiserGuide']);
  await saveAdvertiserProfile({ businessName: '하늘분식', roadAddress: '정자로 5', isOnlyHere: true }, { userId: 7 });
  // No question may come up here, since nobody answers: the cleared drafts leave nothing to offer.
  expect(await findWayIn()).toEqual(['EventAdd1', expect.anything()]);
  expect(readForm()).toMatchObject({ businessName: '하늘분식', adress: '정자로 5' });
  // A shop left here would count as known in the next test, which would then get a first step
  // instead of null.
  entries.clear();
});

test('nobody starts as a newcomer while the server can’t tell whether they have a shop', async () => {
  Object.assign(answers, { isPossibleEventAdd: { ok: true } });
  drafts.clear();
  writeAtom(isAdvertiserState, false);
  // This mode gets past the early return to the guide. The entry is allowed, but the check for a
  // shop fails, so `beginAnew` asks, tries once more and asks again.
  const entering = findWayIn({ mode: 'existing_advertiser_ai' });
  const [way] = await Promise.all([entering, answerAll('다시 시도', '닫기')]);
  expect(way).toBeNull();
});

/**
 * Has `myId`, without which a shop's registration would stop at the door.
 */
const MARKET = { source: 'reward_market', submitSource: 'reward_market', myId: 7 };

// The order of the checks matters: the first row also has `hybridMode` "kiosk", yet the photos
// win. Going back shows the shop even without `myId`, where the door would otherwise come up.
test.each([
  ['menuPhotos', { ...MARKET, resumeKioskSelection: true, hybridMode: 'kiosk' }],
  ['hybridInput', { ...MARKET, hybridMode: 'manual' }],
  ['shop', { ...MARKET, hybridMode: 'kiosk' }],
  ['shop', MARKET],
  ['shop', { source: 'saved_event_draft', eventAddNavDirection: 'back' as const }],
  ['candidate', { source: 'election_board', mode: 'election' }],
  ['door', { source: 'event_management_new', workflowIntent: 'event', myId: 7 }],
  ['door', { source: 'reward_market' }],
  [null, { source: 'saved_event_draft', submitSource: 'reward_market', myId: 7 }],
])('a registration starts with %s for %j', (face, params) => expect(startFaceOf(params)).toBe(face));

// 399 is too little and 400 is enough, but only with participations left. A free trial outweighs
// both zeros, and a balance that is missing counts against nobody.
test.each([
  [false, { freeTrialEligible: true, adBalance: 0, remainingReward: 0 }],
  [true, { adBalance: 399, remainingReward: 5 }],
  [true, { adBalance: 400, remainingReward: 0 }],
  [false, { adBalance: 400, remainingReward: 1 }],
  [false, { remainingReward: 82 }],
])('the budget is used up: %s for %j', (isUsedUp, status) =>
  expect(isBudgetUsedUp(readRewardStatus({ ok: true, ...status }))).toBe(isUsedUp),
);
