import { ownKey } from '@/core/storage/entryKey';
import { loadJson, removeItem, saveJson } from '@/core/storage/keyValueStore';
import { readText } from '@/core/values/read';
import { newReadingKey } from '@/kiosk/kioskReview';

/** What the owner of a new shop has typed of its menu. */
export interface TypedMenu {
  text: string;
  /** Under this its owner puts right what comes of the text, which may still grow then. */
  readingKey: string;
}

export const NOTHING_TYPED: TypedMenu = { text: '', readingKey: '' };

const entry = () => ownKey('quillora:eventadd0:typed-menu');

export async function loadTypedMenu(): Promise<TypedMenu> {
  const kept = await loadJson(entry()).catch(() => null);
  const text = readText(kept, 'text');
  return text ? { text, readingKey: readText(kept, 'readingKey') || newReadingKey() } : NOTHING_TYPED;
}

/** A phone without room for it costs the owner only what a reload would take. */
export const keepTypedMenu = (menu: TypedMenu) => saveJson(entry(), menu).catch(() => {});

export const forgetTypedMenu = () => removeItem(entry());
