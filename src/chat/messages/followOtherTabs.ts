/*
 * Takes over what another tab of the browser has stored about room ends, read positions and unread
 * messages. A changed key leads to a fresh load from storage, then to the atom, and at last to a
 * read report for the room open here.
 */
import {
  lastChatOrderState,
  lastChatState,
  lastReadChatOrderState,
  nowSeeChatRoomState,
  unconfirmChatIdsState,
} from '@/core/atoms/chat';
import { type Atom, readAtom, writeAtom } from '@/core/atoms/store';
import {
  loadLastChat,
  loadLastChatOrder,
  loadLastReadChatOrder,
  loadUnconfirmChatIds,
} from '@/core/storage/chatRecords';
import { KEYS } from '@/core/storage/keys';
import { watchOtherTabs } from '@/platform/otherTabs';
import { reportRead } from './reportRead';

const followed =
  <T>(state: Atom<T>, load: () => Promise<NonNullable<T> | undefined>) =>
  async () => {
    const value = await load();
    // If nothing could be loaded, the atom keeps its value.
    if (value) writeAtom(state, value);
  };

const FOLLOWED: Record<string, () => Promise<void>> = {
  [KEYS.lastChat]: followed(lastChatState, loadLastChat),
  [KEYS.lastChatOrder]: followed(lastChatOrderState, loadLastChatOrder),
  [KEYS.lastReadChatOrder]: followed(lastReadChatOrderState, loadLastReadChatOrder),
  [KEYS.unconfirmChatIds]: followed(unconfirmChatIdsState, loadUnconfirmChatIds),
};

async function follow(key: string): Promise<void> {
  // Keys outside the table end here, without a read report.
  if (!Object.hasOwn(FOLLOWED, key)) return;
  await FOLLOWED[key]?.();
  // What counts as unread there is being read here.
  const open = readAtom(nowSeeChatRoomState);
  if (open) reportRead(open);
}

let stop = () => {};

/** The tabs of one browser have one history, so they also count in one way. */
export function followOtherTabs(): void {
  // Ends the former watch first, so a repeated call doesn't handle each change twice.
  stop();
  stop = watchOtherTabs((key) => void follow(key));
}
