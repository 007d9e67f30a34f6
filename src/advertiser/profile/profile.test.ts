/*
 * Runs the profile and draft functions against an in-memory key-value store, with the logged-in
 * member set through `idState`. Store tests save, change or load through the public functions and
 * look into `entries` where the stored text itself matters. The table tests and the merging ones
 * pass plain records straight to the readers and need no store. Names, phones and addresses are
 * made up so that each expected value can be told from its rivals.
 */
import { idState } from '@/core/atoms/member';
import { writeAtom } from '@/core/atoms/store';
import { entries } from '@/platform/keyValue.memory';
import { loadAdvertiserDraft, saveAdvertiserDraft } from './advertiserDraft';
import { isConfirmedAdvertiserProfile, resolveAdvertiserProfileFromSources } from './mergeProfiles';
import { normalizeAdvertiserProfile } from './normalizeProfile';
import { readAdvertiserProfile } from './profileFields';
import {
  changeAdvertiserProfile,
  clearAdvertiserProfile,
  loadAdvertiserProfile,
  profileEntry,
  saveAdvertiserProfile,
} from './profileStore';
import { rehydrateStoredAdvertiserProfile } from './recoverFromText';

let logged: jest.SpyInstance;
// Member 7 has to be logged in before a test saves: `write` refuses an owner who differs from
// `idState`. `profileEntry()` without an id then means member 7's entry too.
beforeEach(() => {
  entries.clear();
  writeAtom(idState, 7);
  logged = jest.spyOn(console, 'log').mockImplementation(() => {});
});

const shop = { businessName: '서울식당', ownerName: '김하나', phone: '010-1234-5678', lastSource: 'user_confirm' };

test('a profile belongs to its member, who finds it again until they clear it', async () => {
  await saveAdvertiserProfile(shop, { userId: 7 });
  expect(await loadAdvertiserProfile('7')).toMatchObject(shop);
  expect(await loadAdvertiserProfile(8)).toBeNull();
  // Saving and loading do log, so this checks that neither names nor the middle digits of the
  // phone come through.
  expect(JSON.stringify(logged.mock.calls)).not.toMatch(/하나|서울|1234/);

  // Member 7 is still logged in, so the write for 8 throws inside `changeJson` and comes back as
  // null, leaving 7's shop as it was.
  expect(await saveAdvertiserProfile(shop, { userId: 8 })).toBeNull();
  expect(await loadAdvertiserProfile(7)).toMatchObject(shop);
  writeAtom(idState, 8);
  await saveAdvertiserProfile({ ...shop, businessName: '부산어묵' }, { userId: 8 });
  expect(await loadAdvertiserProfile(7)).toMatchObject(shop);

  // Takes no id and so clears the entry of whoever is logged in, here member 8.
  await clearAdvertiserProfile();
  expect(await loadAdvertiserProfile(8)).toBeNull();
});

test('changes made at once all count, and none reach another member’s shop', async () => {
  await saveAdvertiserProfile(shop, { userId: 7 });
  // Neither call waits for the other. Each lays its changes over the record it is handed inside
  // `changeJson`, so the second must see what the first wrote.
  await Promise.all([
    changeAdvertiserProfile({ kioskId: 'k1', kioskApproved: true }, { userId: 7 }),
    changeAdvertiserProfile({ email: 'a@b.kr' }, { userId: 7 }),
  ]);
  expect(await loadAdvertiserProfile(7)).toMatchObject({
    ...shop,
    kioskId: 'k1',
    kioskApproved: true,
    email: 'a@b.kr',
  });
  writeAtom(idState, 8);
  await changeAdvertiserProfile({ businessName: '부산어묵' }, { userId: 8 });
  // Member 8 has nothing stored, so the change starts from an empty profile and must not pick up
  // 7's kiosk or mail.
  expect(await loadAdvertiserProfile(8)).toMatchObject({ businessName: '부산어묵', kioskId: '', email: '' });
});

const CARD_TEXT =
  '하나상회 김하나 대표 010-1234-5678 hana@hana.kr 06234 서울특별시 강남구 테헤란로 123, 4층 www.hana.kr 언제나 신선한 재료로 정성껏 준비합니다';

test('a load puts an older record right once, and never over a save made meanwhile', async () => {
  const old = { ownerUserId: '7', companyName: '하나상회', address: CARD_TEXT, mail: 'u7@quillora.local' };
  entries.set(profileEntry(), JSON.stringify(old));
  const loading = loadAdvertiserProfile(7);
  // Starts while the load is still under way. The load answers with the repaired old record, but
  // `keepRepairs` finds that the entry no longer equals what it read and leaves the new save
  // alone.
  const saving = saveAdvertiserProfile(shop, { userId: 7 });
  expect(await loading).toMatchObject({
    businessName: '하나상회',
    address: '서울 강남구 테헤란로 123',
    email: 'hana@hana.kr',
    homepage: 'www.hana.kr',
  });
  await saving;
  expect((await loadAdvertiserProfile(7))?.businessName).toBe('서울식당');

  entries.set(profileEntry(), JSON.stringify(old));
  await loadAdvertiserProfile(7);
  const repaired = entries.get(profileEntry());
  expect(repaired).toContain('"address":"서울 강남구 테헤란로 123"');
  // A repaired record must read back as itself; otherwise every load would rewrite the entry.
  await loadAdvertiserProfile(7);
  expect(entries.get(profileEntry())).toBe(repaired);
});

test('an address is no name, unless the advertiser says so', async () => {
  const read = { businessName: '서울 중구 을지로 12', phone: '010-1234-5678' };
  // The name looks like an address, so it is emptied and marked for confirmation, which makes
  // `recordOf` throw before anything is stored. With `user_confirm` the same name passes
  // untouched.
  expect(await saveAdvertiserProfile(read, { userId: 7 })).toBeNull();
  expect(entries.has(profileEntry())).toBe(false);
  const own = await saveAdvertiserProfile({ ...read, lastSource: 'user_confirm' }, { userId: 7 });
  expect(own?.businessName).toBe('서울 중구 을지로 12');
});

test('two drafts saved at once both count', async () => {
  await Promise.all([
    saveAdvertiserDraft({ step: 1, data: { phone: '1' } }),
    saveAdvertiserDraft({ step: 2, data: { name: '2' } }),
  ]);
  expect(await loadAdvertiserDraft()).toMatchObject({ step: 2, data: { phone: '1', name: '2' } });
});

// Each row holds a record, then the road and the detail expected of it. A floor behind a comma
// stays with the road, a shop name inside a road name is not cut out, a trailing phone number is
// dropped, and a detail repeated in the address counts once.
test.each([
  [{ address: '서울 강남구 테헤란로 123 하나빌딩 301호' }, '서울 강남구 테헤란로 123', '하나빌딩 301호'],
  [{ address: '서울 강남구 테헤란로 123, 3층' }, '서울 강남구 테헤란로 123, 3층', ''],
  [{ address: '하나빌딩 301호' }, '', '하나빌딩 301호'],
  [{ address: '서울 중구 하나로 12', businessName: '하나' }, '서울 중구 하나로 12', ''],
  [{ address: '서울 중구 을지로 12 02-555-1234', detailAddress: '2층' }, '서울 중구 을지로 12', '2층'],
  [
    { roadAddress: '서울 중구 을지로 12', address: '서울 중구 을지로 12 2층', detailAddress: '2층' },
    '서울 중구 을지로 12',
    '2층',
  ],
  [{ rawText: '하나\n우) 04524 서울특별시 중구 을지로 12' }, '서울 중구 을지로 12', ''],
])('%j is taken apart', (record, roadAddress, detailAddress) => {
  const address = [roadAddress, detailAddress].filter(Boolean).join(' ');
  expect(normalizeAdvertiserProfile(record)).toMatchObject({ roadAddress, detailAddress, address });
});

// An explicit `advertiserApproved: false` outweighs the advertiser's own confirmation. Without a
// source, a saved record counts as confirmed and an unsaved one does not.
test.each([
  [{ lastSource: 'user_confirm' }, true],
  [{ lastSource: 'user_confirm', advertiserApproved: false }, false],
  [{ ...shop, lastSource: '', savedAt: 1 }, true],
  [{ ...shop, lastSource: 'phone_signup', savedAt: 1 }, false],
  [{ ...shop, lastSource: '' }, false],
])('whether %j is confirmed', (record, isConfirmed) => expect(isConfirmedAdvertiserProfile(record)).toBe(isConfirmed));

test('what the advertiser confirmed stays, and weaker sources fill the gaps', () => {
  const server = {
    name: '다른가게',
    adress: '부산 중구 중앙대로 1',
    homepageUrl: 'www.hana.kr',
    mb_email: 'me@hana.kr',
  };
  const stored = { ...shop, email: 'u7@quillora.local' };
  const merged = resolveAdvertiserProfileFromSources({ asyncStorageAdvertiserProfile: stored, server });
  // The confirmed record's empty address stays empty although the server has one, while the
  // missing homepage and the placeholder mail are taken from the server.
  expect(merged).toMatchObject({ businessName: '서울식당', address: '', homepage: 'www.hana.kr', email: 'me@hana.kr' });
  expect(resolveAdvertiserProfileFromSources({ server })).toMatchObject({ businessName: '다른가게' });
  expect(resolveAdvertiserProfileFromSources({}).businessName).toBe('');

  const elsewhere = { address: '서울 중구 을지로 12', businessName: '서울식당', lastSource: 'phone_signup' };
  const placed = resolveAdvertiserProfileFromSources({ asyncStorageAdvertiserProfile: elsewhere, server });
  expect(placed).toMatchObject({ address: '서울 중구 을지로 12', roadAddress: '' });
  // Unconfirmed and without an address, the same record now takes the server's.
  const unplaced = { ...elsewhere, address: '' };
  const found = resolveAdvertiserProfileFromSources({ asyncStorageAdvertiserProfile: unplaced, server });
  expect(found.address).toBe('부산 중구 중앙대로 1');
});

test('a stored profile is filled from its own text, and what is shown stays', () => {
  // Read without normalizing, so the mail is still empty here. The shown owner beats the card's
  // 김하나, the stored phone beats the card's number, and only the mail comes from the text.
  const stored = readAdvertiserProfile({ businessName: '하나상회', phone: '010-9999-9999', rawText: CARD_TEXT });
  const filled = rehydrateStoredAdvertiserProfile(stored, { existingDisplay: { ownerName: '박둘' } });
  expect(filled).toMatchObject({ ownerName: '박둘', phone: '010-9999-9999', email: 'hana@hana.kr' });
});
