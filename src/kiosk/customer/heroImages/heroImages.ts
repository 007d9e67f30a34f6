export const MOST_HERO_IMAGES = 10;

/** How long a picture stands before the next one; null for one that stands alone. */
export function getSlideInterval(count: number, place: number): number | null {
  if (count <= 1) return null;
  return count <= 5 || place === 0 ? 3000 : 2000;
}

export const isWideWindow = (width: number): boolean => width >= 600;

/** Of pictures in 16:9 across the window, which must leave the board in view. */
export const heroHeight = (width: number): number =>
  Math.min(Math.round(width * 0.5625), isWideWindow(width) ? 360 : 260);

export interface HeroStore {
  storeName: string;
  category: string;
  /** What the shop sells, the best first. */
  menuNames: readonly string[];
  /** Of the best, in won; null while it isn't known. */
  price: number | null;
}

/** Photo services know English best. */
export function buildSearchQuery({ storeName, category, menuNames }: Omit<HeroStore, 'price'>): string {
  const menu = menuNames[0]?.trim();
  if (menu) return `${menu} food`;
  if (category) return `${category} restaurant food`;
  return storeName ? `${storeName} food restaurant` : 'restaurant food menu';
}

/** What a poster of the shop's pictures is written about. */
export function sampleMenuItem({ menuNames: [name], price }: Pick<HeroStore, 'menuNames' | 'price'>) {
  const kind = { productType: 'food', promotionType: '' };
  if (!name) {
    return {
      ...{ name: '메뉴', price: 0, ...kind },
      menuFeature: '특별한 혜택을 확인하세요',
      menuDescription: '이벤트 참여로 특별한 혜택을 받아보세요.',
    };
  }
  return {
    ...{ name, price: price ?? 0, ...kind },
    menuFeature: `${name}의 핵심 혜택을 확인하세요`,
    menuDescription: `${name} 상품을 이벤트 혜택과 함께 이용해 보세요.`,
  };
}
