import { ask } from '@/core/notice';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { withParticle } from '@/core/values/withParticle';
import { type HiddenItem, loadPwaKioskReviewSession, ownMenuKey } from '@/kiosk/kioskReview';
import { isSameDish, withoutDishes } from '@/menu/findDish';
import { untilKept } from './keepReview';
import { hiddenOf } from './reviewedMenu';

type Named = Pick<KioskMenuItem, 'name'>;

/** What the shop's owner has hidden and its kiosk doesn't sell. A heading was never on sale. */
async function findSoldOut(kiosk: KioskMenuItem[]): Promise<HiddenItem[]> {
  await untilKept(ownMenuKey());
  const own = await loadPwaKioskReviewSession(ownMenuKey());
  const hidden = own ? hiddenOf({ ...own, editableMenuItems: kiosk }) : [];
  return (own?.hiddenItems ?? []).filter(({ item }) => hidden.includes(item) && item.unitPrice !== null);
}

/**
 * Another menu may list what was hidden because it is sold out: its owner says whether that is sold again. Answers what
 * stays hidden; null when they would rather leave all as it is. What is `wanted` of the menu has to be sold.
 */
export async function askForSoldOut(
  menu: readonly Named[],
  kiosk: KioskMenuItem[],
  wanted?: Named,
): Promise<HiddenItem[] | null> {
  const isListed = ({ item }: HiddenItem) => menu.some((other) => isSameDish(other, item));
  const soldOut = (await findSoldOut(kiosk)).filter(isListed);
  const [first] = soldOut;
  if (!first) return [];
  const others = soldOut.filter(({ item }) => !wanted || !isSameDish(wanted, item));
  const isWanted = others.length < soldOut.length;
  const more = soldOut.length > 1 ? ` 외 ${soldOut.length - 1}개` : '';
  const question = `${withParticle(`‘${first.item.name}’${more}`, '은/는')} 숨겨 둔 메뉴예요. 다시 팔면 손님에게도 보여요.`;
  const hide = { text: isWanted ? `‘${wanted?.name}’만 다시 팔기` : '계속 숨기기' };
  // Without them there has to be something left to sell.
  const rest = withoutDishes(
    menu,
    others.map(({ item }) => item),
  );
  const canHide = others.length > 0 && rest.length > 0;
  const choice = await ask('숨긴 메뉴를 다시 팔까요?', question, [
    { text: '다시 팔기' },
    ...(canHide ? [hide] : []),
    { text: '취소', style: 'cancel' },
  ]);
  if (choice === 0) return [];
  return choice === 1 && canHide ? others : null;
}
