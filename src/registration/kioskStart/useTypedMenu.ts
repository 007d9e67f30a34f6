import { useEffect, useState } from 'react';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { sameMember } from '@/core/records/member';
import { TYPED_MENU_KEY } from '@/core/storage/keys';
import { loadJson, saveJson } from '@/core/storage/keyValueStore';
import { readText } from '@/core/values/read';
import { newReadingKey } from '@/kiosk/kioskReview';

interface TypedMenu {
  text: string;
  /** Under this its owner puts right what comes of the text, which may still grow then. */
  readingKey: string;
}

const NOTHING: TypedMenu = { text: '', readingKey: '' };

async function loadTypedMenu(): Promise<TypedMenu> {
  const kept = await loadJson(TYPED_MENU_KEY).catch(() => null);
  const isOwn = sameMember(readText(kept, 'ownerId'), readAtom(idState));
  const text = isOwn ? readText(kept, 'text') : '';
  return text ? { text, readingKey: readText(kept, 'readingKey') || newReadingKey() } : NOTHING;
}

/** A menu takes long to type: a reload or a call in between costs its owner nothing. */
export function useTypedMenu(): [menu: TypedMenu, type: (text: string) => void] {
  const [menu, setMenu] = useState(NOTHING);
  useEffect(() => {
    void loadTypedMenu().then((kept) => setMenu((typed) => (typed.text ? typed : kept)));
  }, []);
  const type = (text: string) => {
    const next = { text, readingKey: (menu.text.trim() && menu.readingKey) || newReadingKey() };
    setMenu(next);
    saveJson(TYPED_MENU_KEY, { ownerId: readAtom(idState), ...next }).catch(() => {});
  };
  return [menu, type];
}
