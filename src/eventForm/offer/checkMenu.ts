import { tell } from '@/core/notice';
import { followOffer } from '../copy/ownTexts';
import { followKiosk } from './approvedMenus';

/** Brings the event's menu up to date with the kiosk, and tells its advertiser what is different now. */
export async function checkMenu(): Promise<void> {
  const change = await followKiosk();
  if (!change) return;
  followOffer();
  void tell('메뉴 확인', change);
}
