import { useEffect, useState } from 'react';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { sameMember } from '@/core/records/member';
import { TYPED_MENU_KEY } from '@/core/storage/keys';
import { loadJson, saveJson } from '@/core/storage/keyValueStore';
import { readText } from '@/core/values/read';

async function loadTypedMenu(): Promise<string> {
  const kept = await loadJson(TYPED_MENU_KEY).catch(() => null);
  return sameMember(readText(kept, 'ownerId'), readAtom(idState)) ? readText(kept, 'text') : '';
}

/** A menu takes long to type: a reload or a call in between costs its owner nothing. */
export function useTypedMenu(): [text: string, type: (text: string) => void] {
  const [text, setText] = useState('');
  useEffect(() => {
    void loadTypedMenu().then((kept) => setText((typed) => typed || kept));
  }, []);
  const type = (next: string) => {
    setText(next);
    saveJson(TYPED_MENU_KEY, { ownerId: readAtom(idState), text: next }).catch(() => {});
  };
  return [text, type];
}
