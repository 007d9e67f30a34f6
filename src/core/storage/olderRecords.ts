import { messageOf } from '@/core/values/messageOf';
import { isRow, readRecord, readText } from '@/core/values/read';
import { draftDatabase } from '@/platform/draftDatabase';
import { keyValue } from '@/platform/keyValue';
import { tabMemory } from '@/platform/tabMemory';
import { ownKey } from './entryKey';
import { parseOrForget } from './keyValueStore';
import { loadLoginOwner } from './lastLogin';
import { loadSecret, ownSecret, saveSecret } from './secrets';

// Older versions had one entry for all members, or named the member in their own way. Nothing is added here any more.

/** The member, whom the new name doesn't repeat. */
const NUMBERED =
  /^(tempRewardMarketInfo|@quillora:electionCandidateDraft:v2|@quillora:miniHomePhoto|quillora:arrival-seen|quillora:unanswered-withdrawal|quillora:unconfirmed-payments|@quillora:domainDraft(?::latest|:earlier)?:v1|@quillora:quizRewarded|@quillora\/reward_participation)[:/](\d+)(.*)$/;

/** The member as a part of the name. */
const NAMED =
  /^(?:quillora:owned-review-index|quillora:message-favorites|quillora:onboarding40:[^:]+|@quillora:miniHomeDraft:v1|eventAdvUpdate1_payBannerDismissed)[:_](\d+)(?=[:_]|$)/;

/** What is kept says whose it is. */
const SAYING =
  /^(QUILLORA_ADVERTISER_PROFILE_V1|QUILLORA_ADVERTISER_SESSION_V1|@eventAdd0:advertiserApprovalCompleted:v4|@quillora\/unsent_visits|quillora:eventadd0:.+)$/;

/** Whoever had logged in last. */
const OF_LAST_MEMBER = new Set([
  ...['quillora_signup_profile_v1', 'quillora_signup_profile_web_v1', 'quillora_account_profile_image_v1'],
  ...['business_card_ocr_completed', 'advertiser_profile_status'],
  ...['onboardingCompleted', 'userAddress', 'userInterests'],
  ...['newFriends', 'friendList', 'favorList', 'blockList'],
  ...['chatRoomList', 'unconfirmChatIds', 'lastChat', 'lastChatOrder', 'lastReadChatOrder', 'unprocessedData'],
  ...['recvPointMirvo', 'recentEmoticonList', 'favorEmoticonList', 'begunBroadcasts', 'pushNoty'],
  ...['isSetGlobalNotice', 'isSetScreenLock', 'isSetAutoAddFriend'],
  ...['eventLocation', 'quillora:foundTown', 'rewardMarketRecentRegions', 'QUILLORA_RETURN_AFTER_NAVIGATION'],
  ...['quillora:registration:leftStep', 'quillora:registration:tab', 'quillora:registration:sent'],
  ...['quillora:sync:v1:registrationProgress', 'quillora:sync:v1:lastFabLaunch'],
  ...[
    '@quillora:advertiserDraft:v1',
    'quillora:companySignup',
    'quillora:companySignup:v2',
    'quillora:preparedEvent:facts',
  ],
  ...['quillora:ocr-images-review:v2', 'quillora:pending-incentive-draft:v1'],
]);
const OF_ROOM = /^(?!member\.).*@(readerBuf|inChatImageList|exitMbInfo)$/;

/** Records that no version reads any more. */
const NEEDLESS =
  /^(@quillora:receiptRequest:.*|quillora_awaited_card_photo_v1|quillora_advertiser_profile|quillora_advertiser_approval_completed|quillora:sync:v1:electionDraftMirror|authProvider)$/;

function ownersIn(kept: unknown): string[] {
  const value = typeof kept === 'string' ? parseOrForget(kept) : kept;
  const rows = Array.isArray(value) ? value : [readRecord(value, 'draft') ?? value];
  return [...new Set(rows.filter(isRow).map((row) => readText(row, 'ownerUserId', 'ownerId', 'userId')))];
}

/** What an entry is called now, and whose it is; null for one that is in its place. */
function placeOf(key: string, kept: unknown, lastMember: string): { name: string; owners: string[] } | null {
  const [, start, number, rest] = NUMBERED.exec(key) ?? [];
  if (number) return { name: `${start}${rest}`, owners: [number] };
  const owner = NAMED.exec(key)?.[1];
  if (owner) return { name: key, owners: [owner] };
  if (SAYING.test(key)) return { name: key, owners: ownersIn(kept) };
  if (OF_LAST_MEMBER.has(key) || OF_ROOM.test(key)) return { name: key, owners: [lastMember] };
  return NEEDLESS.test(key) ? { name: key, owners: [] } : null;
}

interface Store<Kept> {
  keys(): Promise<string[]>;
  get(key: string): Promise<Kept | null | undefined>;
  put(key: string, kept: Kept): Promise<void>;
  remove(key: string): Promise<void>;
}

const ENTRIES: Store<string> = {
  keys: keyValue.keys,
  get: keyValue.get,
  put: keyValue.setForGood,
  remove: (key) => keyValue.remove([key]),
};

const TAB_NOTES: Store<string> = {
  keys: async () => tabMemory.keys(),
  get: async (key) => tabMemory.read(key),
  put: async (key, text) => tabMemory.keep(key, text),
  remove: async (key) => tabMemory.forget(key),
};

async function moveAll<Kept>(store: Store<Kept>, lastMember: string): Promise<void> {
  for (const key of await store.keys()) {
    if (!placeOf(key, null, lastMember)) continue;
    const kept = await store.get(key);
    const { name, owners } = placeOf(key, kept, lastMember) ?? { name: key, owners: [] };
    for (const owner of owners.filter(Boolean)) {
      const place = ownKey(name, owner);
      // What this version has kept since is newer.
      if (kept == null || (await store.get(place)) != null) continue;
      // Where the device is full, the entry makes room for itself.
      await store.put(place, kept).catch(() => store.remove(key).then(() => store.put(place, kept)));
    }
    await store.remove(key);
  }
}

async function moveLock(lastMember: string): Promise<void> {
  const pin = await loadSecret('lockPassword');
  if (!pin) return;
  if (lastMember) await saveSecret(ownSecret('lockPassword', lastMember), pin);
  await saveSecret('lockPassword', '');
}

/**
 * Gives the records of older versions to their members. A tab that is still of an older version may leave some more, so
 * every login looks for them.
 */
export async function moveOlderRecords(): Promise<void> {
  try {
    const lastMember = (await loadLoginOwner()) ?? '';
    await Promise.all([
      moveAll(ENTRIES, lastMember),
      moveAll(TAB_NOTES, lastMember),
      draftDatabase && moveAll(draftDatabase, lastMember),
      moveLock(lastMember),
    ]);
  } catch (error) {
    console.warn('[OLDER_RECORDS]', messageOf(error));
  }
}
