import { useEffect, useState } from 'react';
import { newReadingKey } from '@/kiosk/kioskReview';
import { keepTypedMenu, loadTypedMenu, NOTHING_TYPED, type TypedMenu } from '../keepTypedMenu';

/** A menu takes long to type: a reload or a call in between costs its owner nothing. */
export function useTypedMenu(): [menu: TypedMenu, type: (text: string) => void] {
  const [menu, setMenu] = useState(NOTHING_TYPED);
  useEffect(() => {
    void loadTypedMenu().then((kept) => setMenu((typed) => (typed.text ? typed : kept)));
  }, []);
  const type = (text: string) => {
    const next = { text, readingKey: (menu.text.trim() && menu.readingKey) || newReadingKey() };
    setMenu(next);
    void keepTypedMenu(next);
  };
  return [menu, type];
}
