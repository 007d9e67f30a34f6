import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { type Row, readRecord } from '@/core/values/read';

/** The menu of the member's own kiosk; null when there is none. Fails when nobody can tell. */
export async function findOwnedKioskMenu(): Promise<Row | null> {
  const options = { silentNetworkAlert: true, alertContext: 'owned_kiosk_menu_load' };
  const { ok, data } = await APIfetch('merchant/kiosk-menu/load', { myId: readAtom(idState) }, options);
  const kiosk = ok && data?.ok === true ? readRecord(data, 'kiosk') : null;
  if (!kiosk && data?.code !== 'NOT_FOUND') throw new Error('KIOSK_MENU_UNKNOWN');
  return kiosk;
}

/** The same for those who do as well without it. */
export const loadOwnedKioskMenu = (): Promise<Row | null> => findOwnedKioskMenu().catch(() => null);
