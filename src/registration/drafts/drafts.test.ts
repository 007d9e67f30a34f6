import { idState } from '@/core/atoms/member';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { toastState } from '@/core/notice';
import { ownKey } from '@/core/storage/entryKey';
import { writeFeatureCopy } from '@/eventForm/copy/featureCopy';
import { recogniseOwnTexts } from '@/eventForm/copy/ownTexts';
import { readForm, resetForm, writeFields } from '@/eventForm/formFields';
import { chooseKioskMenu } from '@/eventForm/offer/chooseKioskMenu';
import { applyDiscountRate } from '@/eventForm/offer/discount';
import { readEventAddParams } from '@/eventForm/routeParams';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { type DraftDatabase, draftDatabase } from '@/platform/draftDatabase';
import { drafts } from '@/platform/draftDatabase.memory';
import { disk } from '@/platform/files.memory';
import { ownedEventDraftResumeStep } from './draftRecord';
import {
  giveUpOwnDraft,
  keepOwnDraft,
  loadOwnDraft,
  loadOwnDrafts,
  persistOwnedEventDraftNow,
  putDraftAside,
  type ResumableDraft,
  removeOwnDraft,
  takeUpOtherTab,
} from './ownedDraft';
import { restoreDraft } from './resumeDraft';

jest.mock('@/core/config/abilities', () => ({ keepsDrafts: true }));
jest.mock('@/menu/loadOwnedKioskMenu');

const database = draftDatabase as DraftDatabase;
const PHOTO = 'blob:photo';

function fillIn(title: string) {
  disk.set(PHOTO, new Blob([title]));
  writeFields({ title, images: [{ uri: PHOTO }] });
}

beforeEach(() => {
  for (const store of [drafts, disk]) store.clear();
  resetForm();
  writeAtom(idState, 7);
});

test('a draft waits for its member with its pictures, whoever uses the phone meanwhile', async () => {
  fillIn('소금빵 반값');
  await keepOwnDraft({ submitSource: 'reward_market' }, 'next_EventAdd4');

  writeAtom(idState, 8);
  expect(await loadOwnDraft()).toBeNull();
  fillIn('빙수');
  await keepOwnDraft({});
  await removeOwnDraft();

  // The page is closed: its addresses lead nowhere any more.
  disk.clear();
  resetForm();
  writeAtom(idState, '7');
  const [route, params] = restoreDraft((await loadOwnDraft()) as ResumableDraft);
  expect([route, params]).toEqual(['EventAdd4', expect.objectContaining({ source: 'saved_event_draft', myId: '7' })]);
  expect(readEventAddParams()).toMatchObject({ submitSource: 'reward_market', restoredEventDraft: true });
  expect(readForm().title).toBe('소금빵 반값');
  expect(disk.get(readForm().images[0]?.uri ?? '')?.size).toBe(new Blob(['소금빵 반값']).size);
});

test.each<[string, () => void]>([
  ['a full storage', () => jest.spyOn(database, 'put').mockRejectedValueOnce(new Error('no space left'))],
  [
    'a storage that loses half',
    () =>
      jest.spyOn(database, 'put').mockImplementationOnce(async (key, value) => {
        drafts.set(key, { ...(value as object), pictures: {} });
      }),
  ],
  ['a picture that is gone', () => disk.clear()],
])('%s fails the save, and the former draft is still there', async (_name, breakDown) => {
  fillIn('소금빵 반값');
  await keepOwnDraft({});
  fillIn('소금빵 하나 더');
  breakDown();
  await expect(keepOwnDraft({})).rejects.toThrow();
  expect((await loadOwnDraft())?.draft.title).toBe('소금빵 반값');
});

test('each registration has a draft of its own, and the last one is offered first', async () => {
  fillIn('첫째 글');
  await putDraftAside({});
  const first = readForm().draftId;
  resetForm();
  await new Promise((resolve) => setTimeout(resolve, 2));
  fillIn('둘째 글');
  await keepOwnDraft({});
  expect((await loadOwnDraft())?.draft.title).toBe('둘째 글');
  expect((await loadOwnDrafts()).map(({ draft }) => draft.title)).toEqual(['둘째 글', '첫째 글']);
  await removeOwnDraft();
  expect((await loadOwnDraft())?.draft).toMatchObject({ title: '첫째 글', draftId: first, isPutAside: true });
});

test('giving up throws away what was written since the member’s own save, and nothing of the save', async () => {
  fillIn('소금빵 반값');
  await putDraftAside({});
  writeFields({ title: '망친 제목', images: [] });
  await keepOwnDraft({});
  disk.clear();
  await giveUpOwnDraft();
  const draft = (await loadOwnDraft())?.draft as { title: string; images: { uri: string }[] };
  expect(draft.title).toBe('소금빵 반값');
  expect(disk.has(draft.images[0]?.uri ?? '')).toBe(true);

  resetForm();
  fillIn('버릴 글');
  await keepOwnDraft({});
  await giveUpOwnDraft();
  expect((await loadOwnDraft())?.draft.title).toBe('소금빵 반값');
});

test('two tabs with one draft are views of one registration: each adds to what the other one has saved', async () => {
  fillIn('소금빵');
  writeFields({ productName: '소금빵', salePercent: '10', salePrice: '2700' });
  await keepOwnDraft({});
  const { draftId } = readForm();
  let saves = 0;
  const saveInOtherTab = (changes: object) => {
    saves += 1;
    const key = ownKey(`tempRewardMarketInfo:${draftId}`, 7);
    const stored = drafts.get(key) as { draft: object };
    const savedAt = new Date(Date.now() + saves * 1000).toISOString();
    drafts.set(key, { ...stored, draft: { ...stored.draft, ...changes, savedAt } });
  };

  saveInOtherTab({ productName: '우유식빵', salePercent: '15', salePrice: '3400' });
  writeFields({ title: '소금빵 하나' });
  await takeUpOtherTab();
  const joined = { title: '소금빵 하나', productName: '우유식빵', salePercent: '15' };
  expect(readForm()).toMatchObject(joined);
  expect(readForm().images).toHaveLength(1);
  expect(readAtom(toastState)?.text).toBe('다른 탭에서 고친 내용을 불러왔어요.');

  // A price is never that of the other tab's menu.
  saveInOtherTab({ productName: '단팥빵', salePrice: '1700', introduce: '갓 구운 빵' });
  writeFields({ salePercent: '20', salePrice: '3200' });
  // Who leaves the registration at once still saves all of it.
  const saving = keepOwnDraft({}, 'at_EventAdd3');
  resetForm();
  await saving;
  const left = { ...joined, salePercent: '20', salePrice: '3200', introduce: '갓 구운 빵' };
  expect(await loadOwnDraft()).toMatchObject({ step: 3, draft: left });
  expect(readForm().title).toBe('');
});

test('a draft is kept with the service’s text for the event as it is now, whatever tab has changed it', async () => {
  const offer = { productName: '소금빵', salePercent: '10', salePrice: '2700', openHour: '09:00', closeHour: '18:00' };
  writeFields({ title: '소금빵 하나', isExceptProduct: false, ...offer, endDate: '2027-01-08' });
  writeFields({ copywrite: writeFeatureCopy(readForm()) });
  recogniseOwnTexts();
  writeFields({ endDate: '2027-01-15' });
  await keepOwnDraft({});
  restoreDraft((await loadOwnDraft()) as ResumableDraft);
  expect(readForm().copywrite).toContain('1월 15일까지');

  const key = ownKey(`tempRewardMarketInfo:${readForm().draftId}`, 7);
  const stored = drafts.get(key) as { draft: object };
  const other = { ...readForm(), endDate: '2027-01-22' };
  const savedAt = new Date(Date.now() + 1000).toISOString();
  const draft = { ...stored.draft, endDate: other.endDate, copywrite: writeFeatureCopy(other), savedAt };
  drafts.set(key, { ...stored, draft });
  writeFields({ openHour: '10:00' });
  await keepOwnDraft({});
  expect(readForm().copywrite).toMatch(/1월 22일까지.*10:00–18:00/);
});

test('an empty form never takes the place of a draft', async () => {
  fillIn('소금빵 반값');
  expect(await keepOwnDraft({})).toBe(true);
  resetForm();
  expect(await keepOwnDraft({})).toBe(false);
  expect((await loadOwnDraft())?.draft.title).toBe('소금빵 반값');
});

test('who only looked at the first step, where the kiosk has proposed a title, is asked about no draft later', async () => {
  writeFields({ title: '추천 제목' });
  expect(await persistOwnedEventDraftNow({}, 'back_EventAdd1')).toEqual({ saved: false });
  expect(await persistOwnedEventDraftNow({}, 'next_EventAdd1')).toMatchObject({ saved: true });
});

test('a distance around the shop is kept from the first step on, though the event has no title yet', async () => {
  const range = { tag: 'town', name: '동네', radiusKm: 3, radiusConfirmed: true };
  writeFields({ locationShowRange: range });
  expect(await persistOwnedEventDraftNow({}, 'at_EventAdd1')).toEqual({ saved: false });
  writeFields({ productName: '소금빵' });
  expect(await persistOwnedEventDraftNow({}, 'at_EventAdd1')).toMatchObject({ saved: true });
  expect((await loadOwnDraft())?.step).toBe(1);
});

test('a move keeps what has a title, under the member who is logged in, and no secret with it', async () => {
  expect(await persistOwnedEventDraftNow({})).toEqual({ saved: false });
  writeFields({ title: '소금빵 반값' });
  await expect(persistOwnedEventDraftNow({ myId: 8 })).rejects.toThrow('OWNED_DRAFT_OWNER_REQUIRED');
  const kioskDraft = { session: 'secret', menus: [{ Authorization: 'secret', name: '소금빵' }] };
  await persistOwnedEventDraftNow({ myId: '7', kioskDraft }, 'jump_EventAdd3_EventAdd7');
  expect(JSON.stringify([...drafts])).not.toContain('secret');
  expect(await loadOwnDraft()).toMatchObject({ step: 3, draft: { flowParams: { kioskDraft: { menus: [{}] } } } });
});

const owned = { flowParams: { myId: '7' }, title: '소금빵', productName: '소금빵' };
const images = [{ uri: 'https://quillora.kr/a.jpg' }];

test.each([
  [3, owned],
  [4, { ...owned, images }],
  [9, { ...owned, images, startDate: '2027-01-01', endDate: '2027-01-31', introduce: '갓 구운 빵' }],
  [1, { ...owned, productName: '' }],
  [7, { ...owned, flowParams: { myId: 7, resumeStep: '7' } }],
  [3, { ...owned, flowParams: { myId: 7, resumeStep: 12 } }],
  [null, { flowParams: { myId: 7, resumeStep: 7 } }],
  [1, { copywrite: '첫 방문 손님만 반값', flowParams: { myId: 7, resumeStep: 1 } }],
  [null, { ...owned, flowParams: { myId: 8 } }],
])('a draft goes on at step %s: %j', (step, draft) => expect(ownedEventDraftResumeStep(draft, 7)).toBe(step));

test.each([10, 11])('step %s is a part of the preview, which the ninth opens', (step) => {
  expect(restoreDraft({ draft: owned, step })).toEqual(['EventAdd9', expect.objectContaining({ eventAddStage: step })]);
});

test.each([
  ['as the steps hand it on', { menus: [{ id: 'r1', menuId: '77', name: '쿠키', unitPrice: 4500 }] }],
  ["as the server's kiosk lists it", { menus: [{ menuId: 77, displayName: '쿠키', price: '4,500', category: '빵' }] }],
  ['as the photos of a board gave it', { menus: [], editableMenuItems: [{ id: '77', name: '쿠키', unitPrice: 4500 }] }],
  ['under its older name', { menuItems: [{ id: '77', name: '쿠키', price: 4500 }, '?'] }],
  [
    'in the copy that another client keeps',
    { eventAddRouteParams: { menus: [{ id: '77', name: '쿠키', price: 4500 }] } },
  ],
])('a stored draft opens with its menu %s', (_, stored) => {
  const draft = { title: '쿠키', flowParams: { myId: 7, promoImages: ['banner.jpg', null], ...stored } };
  const [, params] = restoreDraft({ draft, step: 3 });
  expect(params).toMatchObject({ menus: [{ id: '77', name: '쿠키', unitPrice: 4500 }], heroImages: ['banner.jpg'] });
  expect(params).not.toHaveProperty('menuItems');
});

test('a draft without a menu brings none, so that the kiosk is asked for it', () => {
  const [, params] = restoreDraft({ draft: { title: '쿠키', flowParams: { myId: 7, menus: [] } }, step: 3 });
  expect(params).not.toHaveProperty('menus');
});

test('a draft tells the price that its menu has on the kiosk by now', async () => {
  chooseKioskMenu({ id: 'm1', name: '소금빵', unitPrice: 3000 });
  applyDiscountRate('10');
  writeFields({ title: '소금빵 잔치', copywrite: writeFeatureCopy(readForm()) });
  await keepOwnDraft({}, 'next_EventAdd6');
  jest.mocked(loadOwnedKioskMenu).mockResolvedValue({ menuItems: [{ id: 'm1', name: '소금빵', unitPrice: 4000 }] });
  restoreDraft((await loadOwnDraft()) as ResumableDraft);
  expect(readForm().copywrite).toMatch('2,700원');
  await new Promise(process.nextTick);
  expect(readForm().copywrite).toMatch('3,600원');
});
