/*
 * Sends the step moves through a navigation made of mocks and checks which way each one takes,
 * with which parameters, and whether a draft was kept before it. A candidate's draft goes to the
 * joined part's saveDraft, an advertiser's to the draft database, and either can be made to fail.
 * Questions to the user are answered through the list of notices while the move is still waiting.
 * The form and the registration's parameters carry over from test to test unless a test ends the
 * registration.
 */
import { idState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { noticesState } from '@/core/notice';
import { endRegistration } from '@/eventForm/flowContext';
import { writeForm } from '@/eventForm/formFields';
import { readEventAddParams } from '@/eventForm/routeParams';
import { type DraftDatabase, draftDatabase } from '@/platform/draftDatabase';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { type ElectionPart, joinElection } from '../parts/electionPart';
import { goNextRegistrationStep, goPrevRegistrationStep, jumpToRegistrationStep } from './stepMoves';

/**
 * Stands apart from the part so that a test can count its calls or let a single one fail.
 */
const saveDraft = jest.fn(async () => {});
const part: ElectionPart = {
  faces: { EventAdd0: () => null },
  parts: [],
  saveDraft,
  noteUnsaved() {},
  putDraftAside: async () => {},
  giveUpDraft: async () => {},
  removeDraft: async () => {},
  forget() {},
  restoreDraft: async () => {},
  followCandidate() {},
  completeRegistration: () => Promise.reject(new Error('NOTHING_SENT')),
  completePreview: (preview) => preview,
};
joinElection(async () => part);

// Jest lifts this above the imports, so the modules under test already load with keepsDrafts set.
jest.mock('@/core/config/abilities', () => ({ keepsDrafts: true }));

const navigate = jest.fn();
const popTo = jest.fn();
const push = jest.fn();
const finishWith = jest.fn();
const leave = jest.fn();
const goBack = jest.fn();
/**
 * Gives undefined unless a test says otherwise: no screen beneath, hence no preview or application
 * to return to.
 */
const beneath = jest.fn();
const isFocused = () => true;
const navigation = {
  navigate,
  popTo,
  push,
  finishWith,
  leave,
  goBack,
  beneath,
  isFocused,
} as Partial<Navigation> as Navigation;

beforeEach(() => {
  // Clears the recorded calls but not the implementations, so a test that changes what beneath
  // answers has to undo it itself if later ones need the default.
  jest.clearAllMocks();
  writeAtom(idState, 7);
});

test('a step hands on what it adds, and the registration remembers it', async () => {
  expect(await goNextRegistrationStep(navigation, 'EventAdd2', { myId: 7 }, { menus: [] })).toBe(true);
  const params = { myId: 7, menus: [], eventAddNavDirection: 'forward', quizData: null };
  // Compared as a whole, so a stray parameter from elsewhere would fail it as well.
  expect(navigate).toHaveBeenCalledWith('EventAdd3', params);
  // No step comes before this screen, so the move leaves without keeping a draft.
  await goPrevRegistrationStep(navigation, 'EventAdvertiserUpdate1', {});
  expect(leave).toHaveBeenCalled();
});

test('Back from the first step returns to the start screen only for those who came by it', async () => {
  await goPrevRegistrationStep(navigation, 'EventAdd1', {});
  expect([leave, popTo].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  // Answers for EventAdd0 alone. Were EventPage to get an answer with a preview, the move would
  // count as a trip back to it and never reach popTo.
  beneath.mockImplementation((name) => (name === 'EventAdd0' ? { source: 'reward_market' } : undefined));
  await goPrevRegistrationStep(navigation, 'EventAdd1', {});
  expect(popTo).toHaveBeenCalledWith('EventAdd0', expect.objectContaining({ eventAddNavDirection: 'back' }));
  beneath.mockReset();
});

test("a candidate's draft is kept first; when it can't be, the candidate is asked whether to go on", async () => {
  const params = { mode: 'election' };
  await goNextRegistrationStep(navigation, 'EventAdd2', params);
  expect(saveDraft).toHaveBeenCalledTimes(1);
  expect(navigate).toHaveBeenCalledWith('EventAdd7', expect.objectContaining(params));

  // The first move has already navigated, which would spoil the check that the second one waits.
  navigate.mockClear();
  saveDraft.mockRejectedValueOnce(new Error('full'));
  const moving = goNextRegistrationStep(navigation, 'EventAdd7', params);
  // One turn of the timers lets the refused save become a question. The move can't be awaited yet,
  // since it ends only with the answer.
  await new Promise((resolve) => setTimeout(resolve));
  expect(navigate).not.toHaveBeenCalled();
  readAtom(noticesState).at(-1)?.answer(0);
  expect(await moving).toBe(false);
});

test('an advertiser whose browser keeps nothing can go back, and on once they have said so', async () => {
  // A move merges its parameters with those of the registration under way, and the test before has
  // written the election mode there.
  endRegistration();
  writeForm({ title: '소금빵' });
  jest.spyOn(draftDatabase as DraftDatabase, 'put').mockRejectedValue(new Error('blocked'));
  const goOn = async (answer?: number) => {
    const moving = goNextRegistrationStep(navigation, 'EventAdd2', {});
    await new Promise((resolve) => setTimeout(resolve, 20));
    if (answer !== undefined) readAtom(noticesState).at(-1)?.answer(answer);
    return moving;
  };
  expect(await goOn(0)).toBe(false);
  // A failed save is only logged on the way back, so no question holds this move up.
  await goPrevRegistrationStep(navigation, 'EventAdd2', {});
  expect(popTo).toHaveBeenCalledWith('EventAdd1', expect.anything());
  // The calls run one after the other: the first agrees to go on unsaved, and the second gets
  // through without being asked.
  expect([await goOn(1), await goOn()]).toEqual([true, true]);
  jest.restoreAllMocks();
});

test('who uses the words of an election is asked once whether the event is for a candidate, who registers elsewhere', async () => {
  endRegistration();
  // The title is about coffee beans, but its first word also means a candidate in an election.
  writeForm({ title: '후보 원두 시음회' });
  const goOn = async (...answers: number[]) => {
    const moving = goNextRegistrationStep(navigation, 'EventAdd2', {});
    for (const answer of answers) {
      // Each question appears only after the one before is answered, so a turn is needed before
      // the newest notice is the right one.
      await new Promise((resolve) => setTimeout(resolve));
      readAtom(noticesState).at(-1)?.answer(answer);
    }
    return moving;
  };
  // Two questions, both answered with 1, lead to the list of elections, and the move itself counts
  // as not made.
  expect([await goOn(1, 1), finishWith.mock.calls]).toEqual([false, [['ElectionList']]]);
  expect([await goOn(0), await goOn()]).toEqual([true, true]);
});

test('the last steps of the list are parts of the preview, which shows the form as it is', async () => {
  writeForm({ title: '소금빵 하나 더' });
  // A jump to the step already open returns before anything is kept.
  await jumpToRegistrationStep(navigation, 'EventAdd2', 'EventAdd2', {});
  expect(navigate).not.toHaveBeenCalled();
  await jumpToRegistrationStep(navigation, 'EventAdd2', 'EventAdd10', { mode: 'reward' });
  const previewData = expect.objectContaining({ title: '소금빵 하나 더' });
  expect(push).toHaveBeenCalledWith('EventPage', expect.objectContaining({ eventAddStage: 10, previewData }));
  // The form's copy belongs to the opened page alone; kept among the parameters, it would go along
  // to later steps and grow stale.
  expect(readEventAddParams()).not.toHaveProperty('previewData');
});

test('both ways out of a step that was opened from the preview lead back there', async () => {
  // Any screen asked for now counts as a preview beneath, so both moves end in goBack instead of
  // their own routes.
  beneath.mockReturnValue({ preview: true });
  await goNextRegistrationStep(navigation, 'EventAdd3', {});
  await goPrevRegistrationStep(navigation, 'EventAdd3', {});
  expect([goBack, navigate].map(({ mock }) => mock.calls.length)).toEqual([2, 0]);

  // An event page of the market is no preview.
  beneath.mockReturnValue({ rmId: 7 });
  // The same answer is given for the application screens too, but without isBeingCorrected it
  // makes no correction, and the usual order leads on to EventAdd4.
  await goNextRegistrationStep(navigation, 'EventAdd3', {});
  expect(navigate).toHaveBeenCalledWith('EventAdd4', expect.anything());
});
