import { idState } from '@/core/atoms/member';
import { atom, readAtom, writeAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import { createLoader } from '@/core/loader';
import type { Row } from '@/core/values/read';

/** As the server told it last. */
const ownedKioskState = atom<Row | null>({ lasts: 'session', default: null });
/** When this phone changed its menu last, in milliseconds: a page that shows the kiosk asks for it anew. */
export const kioskChangedAtState = atom<number>({ lasts: 'session', default: 0 });
const loader = createLoader((kiosk: Row | null) => writeAtom(ownedKioskState, kiosk));

async function askServer(): Promise<Row | null> {
  const reply = await callServer('merchant/kiosk-menu/load', { myId: readAtom(idState) });
  const isNone = reply.is === 'refused' && reply.why === 'none';
  return isNone ? null : saidOrFail(reply, 'KIOSK_MENU_UNKNOWN').kiosk;
}

/**
 * The menu of the member's own kiosk; null when there is none. Fails without an answer. A caller who asks while another
 * waits for it gets the same answer.
 */
export async function findOwnedKioskMenu(): Promise<Row | null> {
  await loader.load('', askServer);
  return readAtom(ownedKioskState);
}

/** The same for who is about to change it: an answer that is still on its way may be older than the last change. */
export async function renewOwnedKioskMenu(): Promise<Row | null> {
  await loader.load('anew', askServer);
  return readAtom(ownedKioskState);
}

/** As it was told last, for a screen that asks as well; null says nothing. */
export const knownKioskMenu = (): Row | null => readAtom(ownedKioskState);

/** The same for those who do as well without it. */
export const loadOwnedKioskMenu = (): Promise<Row | null> => findOwnedKioskMenu().catch(() => null);
