import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { isSetAutoAddFriendState } from '@/core/atoms/settings';
import { useAskOnReturn } from '@/core/loading';
import { EVERY_MS, findContactFriends } from './friendDiscovery';

/** Keeps the recommended friends fresh while the member looks at the screen. */
export function useFriendDiscovery(): void {
  const isEnabled = useAtomValue(isSetAutoAddFriendState);
  const myId = useAtomValue(idState);
  useAskOnReturn(`${myId} ${isEnabled}`, () => void findContactFriends(), EVERY_MS);
}
