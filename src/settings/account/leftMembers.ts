import { deleteAllChatList } from '@/chat/history/messageStore';
import { forgetEventsOf } from '@/core/analytics/retryQueue';
import type { MemberId } from '@/core/records/member';
import { KEYS } from '@/core/storage/keys';
import { changeJson, loadJson, loadText } from '@/core/storage/keyValueStore';
import { removeAllItem } from '@/core/storage/memberRecords';
import { messageOf } from '@/core/values/messageOf';

const forget = (memberId: MemberId) =>
  Promise.all([removeAllItem(memberId), deleteAllChatList(memberId), forgetEventsOf(memberId)]);

const readIds = (stored: unknown): string[] => (Array.isArray(stored) ? stored.map(String) : []);

/** Removes all that this device holds of a member who has left the service, whoever is logged in by now. */
export async function forgetLeftMember(memberId: MemberId): Promise<void> {
  // Another tab may still hold the chats, or write something that it had begun: the next start looks again.
  const note = changeJson(KEYS.leftMembers, (stored) => [...new Set([...readIds(stored), String(memberId)])]);
  await note.catch(() => {});
  await forget(memberId);
}

/** Ends what a tab or a start before this one may not have brought to its end. */
export async function finishForgetting(): Promise<void> {
  try {
    const left = readIds(await loadJson(KEYS.leftMembers));
    // A server that has forgotten everything may give its numbers anew.
    const here = await loadText(KEYS.userId);
    await Promise.all(left.filter((id) => id !== here).map(forget));
    await changeJson(KEYS.leftMembers, (stored) => readIds(stored).filter((id) => !left.includes(id)));
  } catch (error) {
    console.warn('[LEFT_MEMBERS]', messageOf(error));
  }
}
