import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { buildMiniHomeDraftFromEventAddParams } from '@/kiosk/miniHome/draftFromRegistration';
import { loadOwnedKioskMenuDraft, type OwnedKioskMenuDraft } from '@/kiosk/miniHome/loadOwnedKioskMenuDraft';
import type { MiniHomeMenuItem, MiniHomePayload } from '@/menu/miniHome';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

export interface KioskMenus extends Pick<OwnedKioskMenuDraft, 'draft'> {
  source: OwnedKioskMenuDraft['source'] | 'eventadd_flow';
}

/** The menu item that stands for the shop until its owner picks another. */
export const representativeMenuOf = ({
  menuItems,
  representativeMenuId,
}: MiniHomePayload): MiniHomeMenuItem | undefined =>
  menuItems.find(({ id }) => id === representativeMenuId) ?? menuItems[0];

/** The menu that was made on the way here or, where there is none, that of the owner's kiosk. */
export async function loadKioskMenus(params: EventAddRouteParams): Promise<KioskMenus> {
  const owned = await loadOwnedKioskMenuDraft({ userId: readAtom(idState), token: readAtom(tokenState) ?? '' });
  const brought = buildMiniHomeDraftFromEventAddParams(params);
  if (!brought) return owned;
  // Photos of a menu don't always tell whose it is.
  const { businessName = '', address = '', phone = '' } = owned.draft ?? {};
  const draft = {
    ...brought,
    businessName: brought.businessName || businessName,
    address: brought.address || address,
    phone: brought.phone || phone,
  };
  return { draft, source: 'eventadd_flow' };
}
