import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { type Row, readRecord } from '@/core/values/read';

/** The menu of the member's own kiosk; null when there is none or it can't be had. */
export async function loadOwnedKioskMenu(): Promise<Row | null> {
  const options = { silentNetworkAlert: true, alertContext: 'owned_kiosk_menu_load' };
  try {
    const { ok, data } = await APIfetch('merchant/kiosk-menu/load', { myId: readAtom(idState) }, options);
    return ok && data?.ok === true ? readRecord(data, 'kiosk') : null;
  } catch {
    return null;
  }
}
