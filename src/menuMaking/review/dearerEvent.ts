import { loadRunningEvents } from '@/advertiser/runningEvents';
import { confirm } from '@/core/notice';
import { withParticle } from '@/core/values/withParticle';
import { basesOf } from '@/kiosk/kioskMenu';
import type { KioskReview } from '@/kiosk/kioskReview';
import { isSameDish } from '@/menu/findDish';
import { priceText } from '@/menu/menuPrice';
import type { Navigation } from '@/ui/navigation/useNavigation';

/**
 * An event goes on selling at its own price. Where a dish has just become cheaper than that, its owner is asked whether they
 * would rather change the event. True when they have gone there.
 */
export async function changesDearerEvent(
  navigation: Navigation,
  before: KioskReview,
  approved: KioskReview,
): Promise<boolean> {
  const bases = basesOf(before) ?? [];
  const cheaper = approved.editableMenuItems.flatMap(({ menuId, name, unitPrice }) => {
    const former = bases.find(({ id }) => id === menuId)?.unitPrice;
    return unitPrice !== null && former && unitPrice < former ? [{ name, unitPrice }] : [];
  });
  if (cheaper.length === 0) return false;
  for (const { rmId, productName, sale } of await loadRunningEvents()) {
    const dish = cheaper.find((item) => isSameDish(item, { name: productName }));
    if (!dish || sale === null || sale <= dish.unitPrice) continue;
    const text = `메뉴는 저장했어요. 그런데 ${withParticle(`‘${dish.name}’`, '은/는')} 이제 메뉴에서 ${priceText(dish.unitPrice)}인데, 진행 중인 이벤트에서는 ${priceText(sale)}에 팔고 있어요.`;
    const isWilling = await confirm('이벤트가 메뉴보다 비싸요', text, { yes: '이벤트 고치기', no: '그대로 두기' });
    if (isWilling) navigation.push('AdEventPageEdit', { rmId });
    return isWilling;
  }
  return false;
}
