import { writeAtom } from '@/core/atoms/store';
import { isFavorEmoticon } from './gift';
import { favorEmoticonListState } from './ownEmoticons';

/** Marks a gift as a favourite, before all others, or takes the mark away. */
export function setFavorPreViewMirvo(giftId: string): void {
  writeAtom(favorEmoticonListState, (favourites) => {
    const others = favourites.filter((id) => id !== giftId);
    return isFavorEmoticon(favourites, giftId) ? others : [giftId, ...others];
  });
}
