import { useAtomValue } from '@/core/atoms/hooks';
import { atom, writeAtom } from '@/core/atoms/store';
import { useAskOnReturn } from '@/core/loading';
import type { Coordinate } from '@/core/records/place';
import { isSameData } from '@/core/values/canonicalText';
import { positionAtHand } from './position';

/** Undefined until the phone has answered once. */
const memberPositionState = atom<Coordinate | null | undefined>({
  key: 'memberPositionState',
  lasts: 'app',
  default: undefined,
});

/** Where the member is, for whatever tells how far something is from them; null where the phone doesn't say. */
export const useMemberPosition = (): Coordinate | null | undefined => useAtomValue(memberPositionState);

/** For the screens that show distances: what they show follows the member. */
export function useMemberWatch(): void {
  useAskOnReturn('position', async () => {
    const position = await positionAtHand('Distance');
    writeAtom(memberPositionState, (known) => (known && isSameData(known, position) ? known : position));
  });
}
