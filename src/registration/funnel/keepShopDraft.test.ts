/*
 * Runs keepShopDraft against an in-memory draft store and checks which draft survives a pause, a
 * reload, another tab or the end of the app. Saves are asynchronous, so a test lets promises
 * settle before it looks at the store. endRegistration serves both to give a registration up and
 * to empty the form as a fresh page would, which is why a draftId needed later is read before it.
 */
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { ownKey } from '@/core/storage/entryKey';
import { endRegistration } from '@/eventForm/flowContext';
import { readForm, writeForm } from '@/eventForm/formFields';
import { drafts } from '@/platform/draftDatabase.memory';
import { moveApp } from '@/platform/foreground.memory';
import { runtime } from '@/platform/runtime.memory';
import { loadDraftUnderWay, loadOwnDraft } from '../drafts/ownedDraft';
import { keepShopDraft } from './keepShopDraft';
import { takeLeftStep } from './leftStep';

jest.mock('@/core/config/abilities', () => ({ keepsDrafts: true }));

const settle = () => jest.advanceTimersByTimeAsync(0);
const kept = async () => (await loadOwnDraft())?.draft.title;

beforeEach(() => {
  jest.useFakeTimers();
  drafts.clear();
  endRegistration();
  writeAtom(idState, 7);
});

test('what was typed is kept at a pause, when the app is put away and when the step is left', async () => {
  const leave = keepShopDraft('EventAdd2');
  writeForm({ title: '소금빵' });
  await jest.advanceTimersByTimeAsync(2500);
  expect(await kept()).toBe('소금빵');
  writeForm({ title: '소금빵 하나' });
  moveApp(false);
  await settle();
  expect(await kept()).toBe('소금빵 하나');
  writeForm({ title: '소금빵 하나 더' });
  leave();
  await settle();
  expect(await loadOwnDraft()).toMatchObject({ draft: { title: '소금빵 하나 더' }, step: 2 });
});

// A title set while the first step is in front, and a second step left untouched, start no draft.
// In the second half the draft exists already, and leaving with the emptied form must not
// overwrite it.
test('a step that was only looked at, or given up, leaves the draft as it was', async () => {
  const lookAround = keepShopDraft('EventAdd1');
  writeForm({ title: '추천 제목' });
  lookAround();
  keepShopDraft('EventAdd2')();
  await settle();
  expect(await kept()).toBeUndefined();

  const leave = keepShopDraft('EventAdd2');
  writeForm({ title: '소금빵' });
  await jest.advanceTimersByTimeAsync(2500);
  endRegistration();
  leave();
  await settle();
  expect(await kept()).toBe('소금빵');
});

test('what a reload cuts off is there again, in the tab that wrote it, whatever another tab has saved since', async () => {
  const leave = keepShopDraft('EventAdd2');
  writeForm({ title: '소금빵' });
  await jest.advanceTimersByTimeAsync(2500);
  writeForm({ title: '소금빵 하나 더' });
  // Swallows the next write to the store, as when a reload cuts a save off; only what noteUnsaved
  // recorded just before it holds the newer title.
  jest.spyOn(drafts, 'set').mockImplementationOnce(() => drafts);
  moveApp(false);
  await settle();
  leave();

  // The form is the page's: another tab starts with an empty one.
  const { draftId } = readForm();
  endRegistration();
  writeForm({ title: '빙수' });
  // Same member, other tab: the savedAt of 2999 makes this draft the newest, so choosing by time
  // would bring back the wrong title.
  drafts.set(ownKey('tempRewardMarketInfo:other', 7), { draft: { ...readForm(), savedAt: '2999' }, pictures: {} });
  endRegistration();
  expect(await kept()).toBeUndefined();
  expect(await loadDraftUnderWay()).toMatchObject({ draft: { title: '소금빵 하나 더', draftId }, step: 2 });
});

test('a reload of the preview, which lies over the step, goes on with the event that it shows', async () => {
  const leave = keepShopDraft('EventAdd9');
  writeForm({ title: '소금빵' });
  leave();
  await settle();
  const { draftId } = readForm();
  endRegistration();
  drafts.set(ownKey('tempRewardMarketInfo:other', 7), {
    draft: { ...readForm(), title: '빙수', savedAt: '2999' },
    pictures: {},
  });
  expect(await loadDraftUnderWay()).toMatchObject({ draft: { title: '소금빵', draftId } });
});

test('a phone that ends the app behind another one leads back to the step, for half an hour', async () => {
  runtime.native = true;
  const leave = keepShopDraft('EventAdd3');
  writeForm({ title: '소금빵' });
  moveApp(false);
  await settle();
  expect(await takeLeftStep()).toBe('EventAdd3');
  // Taking the step removes its entry, so a second call finds nothing.
  expect(await takeLeftStep()).toBeNull();

  // Coming back to the front forgets the step, because the app is still open at it.
  moveApp(false);
  moveApp(true);
  await settle();
  expect(await takeLeftStep()).toBeNull();

  moveApp(false);
  await settle();
  // Moves only the clock, without running timers: 31 minutes exceed the 30 for which a left step
  // is valid.
  jest.setSystemTime(Date.now() + 31 * 60_000);
  expect(await takeLeftStep()).toBeNull();
  leave();
  runtime.native = false;
});
