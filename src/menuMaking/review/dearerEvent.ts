import { loadRunningEvents } from '@/advertiser/runningEvents';
import { confirm } from '@/core/notice';
import type { EventId } from '@/core/records/event';
import { withParticle } from '@/core/values/withParticle';
import { basesOf } from '@/kiosk/kioskMenu';
import type { KioskReview } from '@/kiosk/kioskReview';
import { isSameDish } from '@/menu/findDish';
import { priceText } from '@/menu/menuPrice';
import type { Navigation } from '@/ui/navigation/useNavigation';

interface CheaperDish {
  name: string;
  formerName: string;
  unitPrice: number;
}

function cheaperDishes(before: KioskReview, { editableMenuItems }: KioskReview): CheaperDish[] {
  const bases = basesOf(before) ?? [];
  return editableMenuItems.flatMap(({ menuId, name, unitPrice }) => {
    const former = bases.find(({ id }) => id === menuId);
    const isCheaper = unitPrice !== null && former?.unitPrice && unitPrice < former.unitPrice;
    return isCheaper ? [{ name, formerName: former.name, unitPrice }] : [];
  });
}

interface DearerEvent {
  rmId: EventId | undefined;
  dish: CheaperDish;
  sale: number;
}

/** The running events that go on selling a dish for more than it costs by now. */
async function findDearerEvents(
  cheaper: readonly CheaperDish[],
  { editableMenuItems }: KioskReview,
): Promise<DearerEvent[]> {
  if (cheaper.length === 0) return [];
  return (await loadRunningEvents()).flatMap(({ rmId, productName, sale }) => {
    const isMeant = ({ name }: { name: string }) => isSameDish({ name }, { name: productName });
    // An event keeps the name under which it began, unless another dish is called that by now.
    const isRenamed = !editableMenuItems.some(isMeant);
    const dish = cheaper.find(({ name, formerName }) => isMeant({ name: isRenamed ? formerName : name }));
    return dish && sale !== null && sale > dish.unitPrice ? [{ rmId, dish, sale }] : [];
  });
}

function textOf([first, ...others]: readonly [DearerEvent, ...DearerEvent[]]): string {
  if (others.length === 0) {
    const { dish, sale } = first;
    const { name, unitPrice } = dish;
    return `메뉴는 저장했어요. 그런데 ${withParticle(`‘${name}’`, '은/는')} 이제 메뉴에서 ${priceText(unitPrice)}인데, 진행 중인 이벤트에서는 ${priceText(sale)}에 팔고 있어요.`;
  }
  const prices = [first, ...others].map(
    ({ dish, sale }) => `${dish.name}\n메뉴: ${priceText(dish.unitPrice)}\n이벤트: ${priceText(sale)}`,
  );
  return ['메뉴는 저장했어요. 그런데 진행 중인 이벤트에서는 더 비싸게 팔고 있어요.', ...prices].join('\n\n');
}

/**
 * An event goes on selling at its own price. Where dishes have just become cheaper than that, their owner is asked whether
 * they would rather change the events. True when they have gone there.
 */
export async function changesDearerEvent(
  navigation: Navigation,
  before: KioskReview,
  approved: KioskReview,
): Promise<boolean> {
  const [first, ...others] = await findDearerEvents(cheaperDishes(before, approved), approved);
  if (!first) return false;
  const text = textOf([first, ...others]);
  const isWilling = await confirm('이벤트가 메뉴보다 비싸요', text, { yes: '이벤트 고치기', no: '그대로 두기' });
  if (isWilling && others.length > 0) navigation.push('MyRewardMarketList');
  else if (isWilling) navigation.push('AdEventPageEdit', { rmId: first.rmId });
  return isWilling;
}
