/*
 * Runs keepCandidateDraft against an election part whose save and restore are mocks, while the
 * tests move the clock and the app's foreground state by hand. Each test opens a step, lets
 * promises or time pass, and counts what reached saveDraft. The restore has to settle first, since
 * no save gets through before it. Form and route parameters are shared state, so they are set anew
 * before each test.
 */
import { endRegistration } from '@/eventForm/flowContext';
import { writeForm } from '@/eventForm/formFields';
import { writeEventAddParams } from '@/eventForm/routeParams';
import { moveApp } from '@/platform/foreground.memory';
import { runtime } from '@/platform/runtime';
import { type ElectionPart, joinElection } from '../parts/electionPart';
import { keepCandidateDraft } from './keepCandidateDraft';
import { takeLeftStep } from './leftStep';

const saveDraft = jest.fn(async () => {});
const restoreDraft = jest.fn(async () => {});
const part: ElectionPart = {
  faces: { EventAdd0: () => null },
  parts: [],
  saveDraft,
  noteUnsaved() {},
  restoreDraft,
  putDraftAside: async () => {},
  giveUpDraft: async () => {},
  removeDraft: async () => {},
  forget() {},
  followCandidate() {},
  completeRegistration: () => Promise.reject(new Error('NOTHING_SENT')),
  completePreview: (preview) => preview,
};
joinElection(async () => part);

// endRegistration also takes the election mode away, so the parameters are written after it;
// without that mode every save would be skipped.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  endRegistration();
  writeEventAddParams({ mode: 'election' });
});

test('a step in front is kept from time to time and on leaving, and restored whenever it comes there', async () => {
  const leave = keepCandidateDraft('EventAdd4');
  await jest.advanceTimersByTimeAsync(30_000);
  leave();
  // The timer saves at 12 and 24 seconds, and leaving adds the third save.
  expect(saveDraft).toHaveBeenCalledTimes(3);
  keepCandidateDraft('EventAdd4')();
  await jest.advanceTimersByTimeAsync(0);
  expect(restoreDraft).toHaveBeenCalledTimes(2);
});

test('what was typed is kept at the first pause, and when the app is left', async () => {
  const leave = keepCandidateDraft('EventAdd4');
  await jest.advanceTimersByTimeAsync(500);
  writeForm({ title: '함께하는 변화' });
  // Only 2.5 seconds have passed by the end of this, so the save comes from the pause and not from
  // the 12-second timer.
  await jest.advanceTimersByTimeAsync(2000);
  expect(saveDraft).toHaveBeenCalledTimes(1);
  moveApp(false);
  expect(saveDraft).toHaveBeenCalledTimes(2);
  moveApp(true);
  leave();
});

test('nothing is kept before the stored draft is back', async () => {
  restoreDraft.mockReturnValueOnce(new Promise(() => {}));
  const leave = keepCandidateDraft('EventAdd4');
  await jest.advanceTimersByTimeAsync(30_000);
  leave();
  expect(saveDraft).not.toHaveBeenCalled();
});

test("a draft that couldn't be read is replaced only by something new", async () => {
  restoreDraft.mockRejectedValueOnce(new Error('locked'));
  const leave = keepCandidateDraft('EventAdd4');
  // This takes in one timer tick, which saves nothing because the form still equals the one noted
  // when the restore failed.
  await jest.advanceTimersByTimeAsync(13_000);
  expect(saveDraft).not.toHaveBeenCalled();
  writeForm({ title: '함께하는 변화' });
  leave();
  expect(saveDraft).toHaveBeenCalledTimes(1);
});

test('giving the registration up keeps the stored draft as it was', async () => {
  const leave = keepCandidateDraft('EventAdd4');
  await jest.advanceTimersByTimeAsync(0);
  endRegistration();
  leave();
  expect(saveDraft).not.toHaveBeenCalled();
});

test('a candidate whose phone ends the app behind its camera comes back to their step', async () => {
  runtime.native = true;
  // A numbered step carries the mode in its address, while a page from before the first step comes
  // back bare.
  for (const [screen, address] of [
    ['EventAdd4', 'EventAdd4?mode=election'],
    ['PartyLogoUpload', 'PartyLogoUpload'],
  ] as const) {
    const leave = keepCandidateDraft(screen);
    await jest.advanceTimersByTimeAsync(0);
    moveApp(false);
    await jest.advanceTimersByTimeAsync(0);
    expect(await takeLeftStep()).toBe(address);
    moveApp(true);
    leave();
  }
  runtime.native = false;
});
