import type { MemberId } from '@/core/records/member';
import { isSameData } from '@/core/values/canonicalText';
import { joinItems } from '@/core/values/joinChanges';
import { messageOf } from '@/core/values/messageOf';
import type { Row } from '@/core/values/read';
import { type MiniHomePayload, normalizeMiniHomePayload } from '@/menu/miniHome';
import { beginMiniHomeDraft, changeMiniHomeDraft, loadMiniHomeDraft } from './miniHomeDraft';

/** What is only true of each other. */
const TOGETHER = [
  ['unitPrice', 'unit', 'priceSource'],
  ['imageUri', 'imageSource', 'imageDisclosure'],
];

type Menu = Pick<MiniHomePayload, 'menuItems' | 'soldThen'>;

/** The page's menu with what has become of the kiosk's since. What its merchant has written on the page counts there. */
function withNews({ menuItems, soldThen }: Menu, sold: MiniHomePayload['menuItems']): Menu {
  // The page of another menu, such as a photo's, numbers its dishes in the same way.
  if (!soldThen) return { menuItems, soldThen };
  return { menuItems: joinItems(menuItems, soldThen, sold, TOGETHER), soldThen: sold };
}

/** Gives the merchant's page on this phone the menu of their kiosk as it is now. Never fails. */
export async function followKiosk(userId: MemberId, kiosk: Row): Promise<void> {
  const { menuItems: sold } = normalizeMiniHomePayload(kiosk);
  await beginMiniHomeDraft(userId, { ...kiosk, soldThen: sold });
  const page = await loadMiniHomeDraft(userId);
  const isNews = page?.soldThen && !isSameData(page.soldThen, sold);
  if (!isNews) return;
  try {
    await changeMiniHomeDraft(userId, (former) => ({ ...former, ...withNews(normalizeMiniHomePayload(former), sold) }));
  } catch (error) {
    console.log('[MiniHomepage] Save draft error:', messageOf(error));
  }
}
