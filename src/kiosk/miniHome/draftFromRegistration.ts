/*
 * Gathers a shop page from the several shapes in which a registration may carry its menu and shop,
 * and has `normalizeMiniHomePayload` bring it into form.
 */
import { type Row, readText, textOf } from '@/core/values/read';
import { getCanonicalMenuId } from '@/menu/menuName';
import { type MiniHomePayload, normalizeMiniHomePayload } from '@/menu/miniHome';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

/** The shop's page out of what a registration knows of its menu; null while it knows none. */
export function buildMiniHomeDraftFromEventAddParams(params: EventAddRouteParams = {}): MiniHomePayload | null {
  const kioskDraft: Row = params.kioskDraft || params.kioskPayload || {};
  const kioskJson = (params.kioskJson || kioskDraft.kioskJson || params.kioskPrefill || {}) as Row;
  // An empty list is truthy and ends the search: `menus: []` gives null even if `kioskJson` has
  // items.
  const menuItems = params.menus || kioskDraft.items || kioskJson.items;
  if (!Array.isArray(menuItems) || menuItems.length === 0) return null;

  const { storeInfo, homepageData, miniHomePreview } = params;
  // The first source with a text wins, field by field, so the name may come from `storeInfo` and
  // the address from `homepageData`.
  const shop = (field: 'businessName' | 'address' | 'phone') =>
    [storeInfo, homepageData, miniHomePreview].map((known) => textOf(known?.[field])).find(Boolean) ?? '';
  const representative =
    params.selectedMainItem || params.heroMenu || kioskDraft.selectedMainItem || kioskJson.hero_item || menuItems[0];
  // The preview comes first, so that the fields named after it win.
  return normalizeMiniHomePayload({
    ...miniHomePreview,
    kioskId: readText(kioskJson, 'kioskId', 'kiosk_id') || readText(kioskDraft, 'kioskId') || params.kiosk_id,
    businessName: shop('businessName'),
    address: shop('address'),
    phone: shop('phone'),
    menuItems,
    representativeMenuId: getCanonicalMenuId(representative),
    confirmationStatus: readText(kioskJson, 'confirmationStatus') || readText(params, 'confirmationStatus'),
  });
}
