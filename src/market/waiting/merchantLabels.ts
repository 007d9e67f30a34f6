import type { MerchantCategory } from '../merchants/merchantCategories';
import type { MerchantDiscoveryRow } from '../merchants/merchantRow';
import { isForVisit, rewardOf } from '../merchants/merchantVisit';

/** For a list that has a word's room for whether a shop is a partner, and for what a visit pays. */
export const getMerchantStatusBadge = ({ isRegistered }: MerchantDiscoveryRow): string =>
  isRegistered ? '공식 제휴점' : '무료 노출 중';

export function getMerchantBenefitCopy(shop: MerchantDiscoveryRow): string {
  const reward = rewardOf(shop);
  return reward && isForVisit(reward) ? `🎁 방문 시 ${reward.reward_point}P` : '🎁 혜택 없음';
}

const WALK_M_PER_MINUTE = 67;

export const resolveMerchantWalkingMinutes = (metres: number): number | null =>
  metres >= 0 && Number.isFinite(metres) ? Math.max(1, Math.ceil(metres / WALK_M_PER_MINUTE)) : null;

const GROUP_WORDS: Partial<Record<MerchantCategory, string>> = {
  food: '식사·휴식',
  shopping: '쇼핑·관리',
  life: '생활편의',
  health: '건강관리',
  mobility: '차량·이동',
};

interface Tagged {
  canonicalCategory: MerchantCategory;
  businessCategoryLabel: string;
}

/** Offers have lines of their own; a tag that promises one is left out. */
export const buildSmallMerchantDisplayTags = ({ canonicalCategory, businessCategoryLabel }: Tagged): string[] =>
  [businessCategoryLabel, GROUP_WORDS[canonicalCategory] ?? ''].filter(
    (tag) => tag && !/\d\s*P|가격|할인|기간/.test(tag),
  );
