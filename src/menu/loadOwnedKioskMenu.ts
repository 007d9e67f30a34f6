import { idState } from '@/core/atoms/member';
import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { sharesKioskMenus } from '@/core/config/abilities';
import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import { createLoader } from '@/core/loader';
import { savedRecord } from '@/core/storage/savedRecord';
import { row } from '@/core/storage/storedShapes';
import type { Row } from '@/core/values/read';

/** As it was told last. */
const ownedKioskState = atom<Row | null>({ lasts: 'session', default: null });
/** When this phone changed its menu last, in milliseconds: a page that shows the kiosk asks for it anew. */
export const kioskChangedAtState = atom<number>({ lasts: 'session', default: 0 });
const loader = createLoader((kiosk: Row | null) => writeAtom(ownedKioskState, kiosk));

/** What this phone has last made the menu of the member's kiosk: some servers take one, and never hand it back. */
const soldMenu = savedRecord('soldMenu', row, null, { save: 'Save SoldMenu Error', load: 'Load SoldMenu Error' });
export const keepSoldMenu = soldMenu.save;
const findSoldMenu = async (): Promise<Row | null> => (await soldMenu.load()) ?? null;

async function askServer(): Promise<Row | null> {
  const reply = await callServer('merchant/kiosk-menu/load', { myId: readAtom(idState) });
  const isNone = reply.is === 'refused' && reply.why === 'none';
  return isNone ? findSoldMenu() : saidOrFail(reply, 'KIOSK_MENU_UNKNOWN').kiosk;
}

/**
 * The menu of the member's own kiosk, or what this phone has sold there where the server has none to tell; null without
 * either. Fails without an answer. A caller who asks while another waits for it gets the same answer.
 */
export async function findOwnedKioskMenu(): Promise<Row | null> {
  await loader.load('', sharesKioskMenus ? askServer : findSoldMenu);
  return readAtom(ownedKioskState);
}

/**
 * The same for who is about to change it: an answer that is still on its way may be older than the last change. Every
 * server is asked, or what another phone has sold there would be written over.
 */
export async function renewOwnedKioskMenu(): Promise<Row | null> {
  await loader.load('anew', askServer);
  return readAtom(ownedKioskState);
}

/** As it was told last, for a screen that asks as well; null says nothing. */
export const knownKioskMenu = (): Row | null => readAtom(ownedKioskState);

/** The same for those who do as well without it. */
export const loadOwnedKioskMenu = (): Promise<Row | null> => findOwnedKioskMenu().catch(() => null);
