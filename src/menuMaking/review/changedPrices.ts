import { confirm, tell } from '@/core/notice';
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import type { KioskReview } from '@/kiosk/kioskReview';
import { priceText } from '@/menu/menuPrice';
import { type RepricedDish, repricedIn, withRead } from './reviewedMenu';

/** So many dishes fit in a question on a small phone. */
const MOST_NAMED = 5;

function linesOf(dishes: readonly RepricedDish[]): string[] {
  const lines = dishes.map(({ name, before, after }) => `${name} ${priceText(before)} → ${priceText(after)}`);
  const more = lines.length > MOST_NAMED ? [`… 외 ${lines.length - MOST_NAMED}개`] : [];
  return [...lines.slice(0, MOST_NAMED), ...more];
}

/** Whether the prices of photos hold for dishes that have another one on the menu. */
export async function askForPhotoPrices(review: KioskReview, read: readonly KioskMenuItem[]): Promise<boolean> {
  const others = repricedIn(review, withRead(review, read)).filter(({ before }) => before !== null);
  if (others.length === 0) return false;
  const question = [...linesOf(others), '사진에 있는 가격으로 바꿀까요?'].join('\n');
  return confirm('사진과 가격이 달라요', question, { yes: '사진 가격으로', no: '그대로 두기' });
}

/** An owner who has priced a dish in two tabs learns which price stands. */
export function tellOverruled(dishes: readonly RepricedDish[]): void {
  if (dishes.length === 0) return;
  const text = [...linesOf(dishes), '나중에 고친 가격으로 두었어요. 아니라면 다시 고쳐 주세요.'].join('\n');
  void tell('다른 화면에서 가격을 고쳤어요', text);
}

/** What photos have changed, as its owner is told. */
export function newsOfPhotos(before: KioskReview, after: KioskReview): string {
  const added = after.editableMenuItems.length - before.editableMenuItems.length;
  const repriced = repricedIn(before, after).length;
  if (added === 0 && repriced === 0) return '사진에서 새로 더할 메뉴는 없었어요.';
  const prices = repriced > 0 ? `메뉴 ${repriced}개의 가격을 사진대로 적었어요.` : '';
  return added > 0 ? `사진에서 읽은 메뉴 ${added}개를 더했어요. ${prices}`.trim() : prices;
}
