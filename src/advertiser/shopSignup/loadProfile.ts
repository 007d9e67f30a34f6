import { findShop } from '@/advertiser/profile/findShop';
import { readText } from '@/core/values/read';
import { loadOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { type ReviewValues, valuesOfProfile } from './review';

/** What the server knows of the member's business; null when it knows none. Fails when that can't be told. */
export async function loadEventAdd0AdvertiserProfile(): Promise<ReviewValues | null> {
  const shop = await findShop();
  return shop && valuesOfProfile(shop);
}

/** The kiosk with which an advertiser can go on to the event at once; null while its menu isn't finished. */
export async function loadEventAddCheckpoint() {
  const kiosk = await loadOwnedKioskMenu();
  const menuItems = [kiosk?.menuItems, kiosk?.items].find(Array.isArray) ?? [];
  const isReady = menuItems.length > 0 && readText(kiosk, 'representativeMenuId') !== '';
  return isReady ? { ...kiosk, menuItems } : null;
}
