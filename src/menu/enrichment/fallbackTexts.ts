/** What stands for a text that is still to be written. */

export const generateFallbackFeature = (name: string): string =>
  name ? `${name}의 핵심 혜택을 확인하세요` : '핵심 혜택을 확인하세요';

export const generateFallbackDescription = (name: string): string =>
  `${name} 상품 정보를 확인하고 이벤트 혜택과 함께 이용해 보세요. 퀼로라에서 특별한 혜택을 만나보세요.`.trim();

/** One to four lines: those that were written, else some that hold for every menu. */
export function normalizeMenuFeatures(written: readonly string[], feature: string, name: string): string[] {
  const lines = written.filter(Boolean);
  if (lines.length > 0) return lines.slice(0, 4);
  const usual = [
    feature,
    name && `${name} 메뉴의 특징을 빠르게 확인할 수 있어요`,
    '사진과 가격을 함께 보고 주문을 결정할 수 있어요',
    '이벤트 참여 혜택과 함께 메뉴를 비교해 볼 수 있어요',
  ];
  return [...new Set(usual)].filter(Boolean).slice(0, 4);
}
