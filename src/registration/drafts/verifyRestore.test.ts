/*
 * Runs the restore check against stubbed readers that agree with each other, then changes what one
 * of them answers and expects the matching error code. The last test compares drafts directly,
 * without any reader.
 */
import type { Row } from '@/core/values/read';
import { savedEventDraftMatches } from './sameDraft';
import { verifyOwnedEventDraftRestore } from './verifyRestore';

/**
 * Source and job agree on draft 3, version 2 and menu m1, and the job made the draft's only
 * picture, a.
 */
const source = { ownerId: 7, draftId: 3, version: 2, representativeMenuId: 'm1', readbackVerified: true };
const job = {
  status: 'succeeded',
  storageReadbackVerified: true,
  sourceDraftId: 3,
  sourceVersion: 2,
  menuId: 'm1',
  images: [{ assetKey: 'a' }],
};
/**
 * The token is there to show that it doesn't reach the params. The text '7' has to pass for the
 * member 7.
 */
const draft = {
  title: '소금빵',
  images: [{ uri: 'https://quillora.kr/a.jpg', workflowJobId: 'job', assetKey: 'a' }],
  flowParams: { myId: '7', sourceDraftId: 3, resumeStep: 5, token: 'secret' },
};

const verify = (told: { loads?: Row[]; source?: Row; job?: Row } = {}) => {
  // A copy, since shift would otherwise empty the list in the table of cases.
  const loads = [...(told.loads ?? [])];
  return verifyOwnedEventDraftRestore({
    ownerId: 7,
    // The queue answers first, the plain draft afterwards. A full run loads three times, so a
    // change in second place fails before the server is asked, and one in third place after it has
    // answered.
    loadLocal: async () => loads.shift() ?? draft,
    readOwnedSource: async () => told.source ?? source,
    readMedia: async () => told.job ?? job,
  });
};

test('a draft whose sources the server confirms goes on where it was left', async () => {
  const { step, params, proof } = await verify();
  expect([step, params.source, proof.serverMediaVerified]).toEqual([5, 'owner_verified_draft_restore', true]);
  expect(params).not.toHaveProperty('token');
});

test.each([
  ['OWNED_LOCAL_DRAFT_NOT_FOUND', { loads: [{ ...draft, flowParams: { myId: 8 } }] }],
  ['LOCAL_DRAFT_READBACK_CHANGED', { loads: [draft, { ...draft, title: '식빵' }] }],
  ['LOCAL_DRAFT_READBACK_CHANGED', { loads: [draft, draft, { ...draft, title: '식빵' }] }],
  ['OWNED_SOURCE_READBACK_REQUIRED', { source: { ...source, ownerId: 8 } }],
  ['OWNED_MEDIA_READBACK_REQUIRED', { job: { ...job, sourceVersion: 1 } }],
  ['SELECTED_MEDIA_READBACK_MISMATCH', { job: { ...job, images: [] } }],
])('%s', (code, told) => expect(verify(told)).rejects.toThrow(code));

test('where the menu is kept makes no difference between drafts, what it says does', () => {
  const menu = [{ name: '소금빵', price: 3000 }];
  const withParams = (flowParams: Row) => ({ title: '소금빵', flowParams });
  const one = withParams({ menuItems: menu, previewData: { title: 'outdated' } });
  expect(savedEventDraftMatches(one, withParams({ menus: menu }))).toBe(true);
  expect(savedEventDraftMatches(one, withParams({ menus: [] }))).toBe(false);
  expect(savedEventDraftMatches(one, { ...one, title: '식빵' })).toBe(false);
  expect(savedEventDraftMatches(null, null)).toBe(false);
});
