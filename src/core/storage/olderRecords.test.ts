/*
 * Puts entries under their former names straight into the in-memory stores, runs moveOlderRecords
 * and compares what the stores hold afterwards. Whole stores are compared, so a former entry left
 * behind or a copy too many fails as well. Where neither the name nor the content tells the owner,
 * it is the member noted as the last login, which each test sets beforehand.
 */
import { drafts } from '@/platform/draftDatabase.memory';
import { entries, failNextWrites } from '@/platform/keyValue.memory';
import { secrets } from '@/platform/secureStore.memory';
import { tabMemory } from '@/platform/tabMemory.memory';
import { moveOlderRecords } from './olderRecords';

beforeEach(() => {
  for (const store of [entries, secrets, drafts]) store.clear();
});

/**
 * The owner is read from userId. A list with visits of 7 and 8 is not split: each of the two gets
 * the whole list.
 */
const visit = (userId: number) => ({ userId, targetKey: '5' });

/** As older versions named them, and where their members find them now. */
const MOVED: [former: string, kept: unknown, ...now: string[]][] = [
  ['isSetScreenLock', true, 'member.7.isSetScreenLock'],
  ['room-1@readerBuf', {}, 'member.7.room-1@readerBuf'],
  ['quillora:unconfirmed-payments:8', [], 'member.8.quillora:unconfirmed-payments'],
  ['@quillora:domainDraft:latest:v1:8', '"a:domain-1"', 'member.8.@quillora:domainDraft:latest:v1'],
  ['@quillora:domainDraft:v1:8:domain-1', {}, 'member.8.@quillora:domainDraft:v1:domain-1'],
  ['@quillora/reward_participation/8/5002', {}, 'member.8.@quillora/reward_participation/5002'],
  ['quillora:onboarding40:v2:8', 'dismissed', 'member.8.quillora:onboarding40:v2:8'],
  ['eventAdvUpdate1_payBannerDismissed_8_starter', 1, 'member.8.eventAdvUpdate1_payBannerDismissed_8_starter'],
  ['QUILLORA_ADVERTISER_PROFILE_V1', { ownerUserId: '8' }, 'member.8.QUILLORA_ADVERTISER_PROFILE_V1'],
  [
    '@quillora/unsent_visits',
    [visit(7), visit(8)],
    'member.7.@quillora/unsent_visits',
    'member.8.@quillora/unsent_visits',
  ],
  ['@quillora:receiptRequest:receipt-1', { businessRegNo: '123-45-67890' }],
  ['@quillora_device_uuid', 'this phone', '@quillora_device_uuid'],
  ['quillora:kiosk-pending:8:x', {}, 'quillora:kiosk-pending:8:x'],
];

test.each(MOVED)('%s goes to its member', async (former, kept, ...now) => {
  entries.set('quillora_records_owner_v1', '7').set(former, JSON.stringify(kept));
  await moveOlderRecords();
  // The note of the last login is no part of the expectation, so it goes before the comparison.
  entries.delete('quillora_records_owner_v1');
  expect([...entries]).toEqual(now.map((key) => [key, JSON.stringify(kept)]));
});

test('drafts with their pictures, notes of a tab and the PIN of the lock are found again as well', async () => {
  // No login owner is noted here, so loadLoginOwner falls back to this entry and 7 counts as the
  // last member.
  entries.set('userId', '7');
  secrets.set('lockPassword', '[1,2,3,4]');
  tabMemory.keep('quillora:registration:tab', '{}');
  // The name of this draft tells no member; the owner 8 is found one level down, in its "draft"
  // part.
  const review = { draft: { ownerId: 8 }, pictures: {} };
  drafts
    .set('tempRewardMarketInfo:8:evt_1', 'draft')
    .set('quillora:eventadd0:menu-image-session:a:kiosk-review', review);
  await moveOlderRecords();
  expect([...secrets]).toEqual([['member.7.lockPassword', '[1,2,3,4]']]);
  expect(tabMemory.keys()).toEqual(['member.7.quillora:registration:tab']);
  expect([...drafts]).toEqual([
    ['member.8.tempRewardMarketInfo:evt_1', 'draft'],
    ['member.8.quillora:eventadd0:menu-image-session:a:kiosk-review', review],
  ]);
});

test('a full phone loses nothing, and what a newer version has kept counts', async () => {
  // The former "friendList" has no successor yet, while "lastChat" already has one under member 7.
  // The first is moved even though a write fails: its former entry is removed to make room and the
  // text is put again. The second is only dropped.
  entries.set('userId', '7').set('friendList', 'former').set('lastChat', 'former').set('member.7.lastChat', 'newer');
  failNextWrites();
  await moveOlderRecords();
  await moveOlderRecords();
  // This entry is not moved, as it is the note that names the last member.
  entries.delete('userId');
  expect(Object.fromEntries(entries)).toEqual({ 'member.7.friendList': 'former', 'member.7.lastChat': 'newer' });
});
