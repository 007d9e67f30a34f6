import { useEffect, useEffectEvent, useState } from 'react';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { useLoader } from '@/core/loading';
import { ownKey } from '@/core/storage/entryKey';
import { changeJsonForGood, loadJson } from '@/core/storage/keyValueStore';
import { addMessageFavorite, type MessageFavorite, messageFavoritesKey, normalizeMessageFavorites } from './favourites';

/** The member's saved sentences, read anew whenever the composer opens: the other one may have added some. */
export function useMessageFavorites(isOpen: boolean) {
  const myId = useAtomValue(idState);
  const key = ownKey(messageFavoritesKey(myId), myId);
  const [favorites, setFavorites] = useState<MessageFavorite[]>([]);
  const loader = useLoader(setFavorites);
  const read = useEffectEvent(() =>
    loader.load(`${key} ${isOpen}`, async () => normalizeMessageFavorites(await loadJson(key).catch(() => null))),
  );
  useEffect(() => void read(), [key, isOpen]);

  /** Fails for a blank sentence, and where nothing can be stored. */
  const save = async (sentence: string, label?: string) => {
    const list = await changeJsonForGood(key, (stored) => addMessageFavorite(stored, sentence, label));
    loader.forget();
    setFavorites(list);
  };
  return { favorites, save };
}
