import { type MemberId, sameMember } from '@/core/records/member';
import { KEYS, MEMBER_KEYS, ROOM_KEYS, SECRETS } from './keys';
import { loadText, removeKeys, saveText, storedKeys } from './keyValueStore';
import { saveSecret } from './secrets';

const memberKeys = new Set<string>(Object.values(MEMBER_KEYS));
const LOGIN_KEYS: string[] = [KEYS.loginInfo, KEYS.loginMeta];
const isOfFormerMember = (key: string) =>
  (memberKeys.has(key) && !LOGIN_KEYS.includes(key)) || Object.values(ROOM_KEYS).some((suffix) => key.endsWith(suffix));

/**
 * Makes the stored records those of the member who logs in: what another one left behind, or nobody
 * knows the owner of, is deleted. Only what the login itself has just written stays.
 * True means that the phone changed hands, so that the chat messages must go too.
 */
export async function claimRecords(memberId: MemberId): Promise<boolean> {
  const owner = (await loadText(KEYS.recordsOwner)) ?? (await loadText(KEYS.userId));
  const changed = !sameMember(owner, memberId);
  if (changed) {
    const { loginPassword, quickStart, lockPassword, outdatedPasswords } = SECRETS;
    await Promise.all(
      [loginPassword, quickStart, lockPassword, ...outdatedPasswords].map((name) => saveSecret(name, '')),
    );
    await removeKeys((await storedKeys()).filter(isOfFormerMember));
  }
  await saveText(KEYS.recordsOwner, String(memberId));
  return changed;
}
