/*
 * Checks the rules that tie media to a product, without any server: which board proves a product,
 * which job belongs to it, how addresses are renewed and what may be submitted. One reviewed draft
 * serves as the base, and the cases change single fields of it. Helpers turn a thrown error into
 * its code, so that successes and failures can be compared alike.
 */
import { companySubmissionMedia, isJobOf, ownedCompanyMediaSubject, refreshSelectedMedia } from './companyMedia';

/**
 * Passes all checks as it stands. The second menu shows that the product is picked by
 * representativeMenuId.
 */
const draft = {
  ownerId: 202,
  draftId: 12,
  version: 3,
  readbackVerified: true,
  menuReviewConfirmed: true,
  representativeConfirmed: true,
  representativeMenuId: 'm1',
  menus: [
    { id: 'm1', name: '정수기', summary: '얼음까지' },
    { id: 'm2', name: '비데' },
  ],
};

test('only the reviewed board of its owner proves a product', () => {
  const asked = { ownerId: '202', draftId: 12 };
  expect(ownedCompanyMediaSubject(draft, asked)).toMatchObject({ name: '정수기', description: '얼음까지', version: 3 });
  // Gives the product's name or the error code, for the draft with some fields replaced.
  const codeOf = (fields: object, owner = asked) => {
    try {
      return ownedCompanyMediaSubject({ ...draft, ...fields }, owner).name;
    } catch (error) {
      return (error as Error).message;
    }
  };
  expect(codeOf({}, { ownerId: '203', draftId: 12 })).toBe('OWNED_SOURCE_REQUIRED');
  // The text 'true' isn't accepted for the flag, which is compared strictly with true.
  expect(codeOf({ readbackVerified: 'true' })).toBe('OWNED_SOURCE_REQUIRED');
  expect(codeOf({ representativeConfirmed: false })).toBe('REPRESENTATIVE_REVIEW_REQUIRED');
  // Two menus share the id m1, so the representative is ambiguous, and neither is taken.
  expect(codeOf({ menus: [...draft.menus, { id: 'm1', name: '다른 정수기' }] })).toBe('REPRESENTATIVE_REQUIRED');
});

test('a media job counts only for the very version it was made from', () => {
  const subject = ownedCompanyMediaSubject(draft, { ownerId: 202, draftId: 12 });
  const done = {
    isRunning: false,
    status: 'succeeded',
    storageReadbackVerified: true,
    sourceDraftId: 12,
    menuId: 'm1',
  };
  // Versions are compared without conversion: the number 3 matches the board, the text '3'
  // doesn't.
  const isOf = (sourceVersion: unknown) => isJobOf({ ...done, sourceVersion }, subject);
  expect([isOf(3), isOf('3')]).toEqual([true, false]);
});

test('selected media get their current addresses, all or none', () => {
  const selected = [
    { assetKey: 'a', uri: 'old', gifUri: 'old.gif' },
    { assetKey: 'b', uri: 'old' },
  ];
  // Stored in the opposite order, so a match by place instead of assetKey would fail.
  const stored = [
    { assetKey: 'b', uri: 'new-b', gifUri: 'b.gif' },
    { assetKey: 'a', uri: 'new-a' },
  ];
  // The first keeps old.gif because its asset has no GIF address. The second had none selected, so
  // b.gif isn't added to it.
  expect(refreshSelectedMedia(selected, stored)).toEqual([
    { assetKey: 'a', uri: 'new-a', gifUri: 'old.gif' },
    { assetKey: 'b', uri: 'new-b' },
  ]);
  // Dropping the first stored asset leaves b without a match, and that fails the whole call
  // although a was found.
  expect(() => refreshSelectedMedia(selected, stored.slice(1))).toThrow('SELECTED_MEDIA_READBACK_MISMATCH');
});

test('what goes out with a company promotion was made for its product and title, each once', () => {
  const subject = ownedCompanyMediaSubject(draft, { ownerId: 202, draftId: 12 });
  // The key must equal the JSON text of owner, draft, version, menu and title. The owner is the
  // text "202" in it although the draft holds a number.
  const media = {
    assetKey: 'a',
    uri: 'old',
    kind: 'company_ai_generated',
    serverReadbackVerified: true,
    companyContextKey: '["202",12,3,"m1","얼음 정수기"]',
    workflowJobId: 'j1',
  };
  // A single frame doesn't count as animated. That matters only for a selected picture with a
  // gifUri; without one the picture goes out as a still.
  const stored = [{ assetKey: 'a', uri: 'new', gifUri: 'new.gif', gifFrames: 1, gifDurationMs: 400 }];
  const send = (selected: object[], title = '얼음 정수기') => {
    try {
      return companySubmissionMedia(selected, { subject, title, jobId: 'j1', stored });
    } catch (error) {
      return (error as Error).message;
    }
  };
  expect(send([media])).toMatchObject([{ kind: 'ai_generated', uri: 'new', generationKey: media.companyContextKey }]);
  expect(send([media], '다른 제목')).toBe('SELECTED_COMPANY_MEDIA_MISMATCH');
  // The first use removes the asset from the map, so the second finds none.
  expect(send([media, media])).toBe('SELECTED_COMPANY_MEDIA_MISMATCH');
  expect(send([{ ...media, gifUri: 'old.gif' }])).toBe('COMPANY_GIF_READBACK_REQUIRED');
  // Eleven exceed the limit of ten, which is checked before any picture is compared; hence the
  // other code.
  expect(send(Array(11).fill(media))).toBe('OWNED_COMPANY_MEDIA_REQUIRED');
});
