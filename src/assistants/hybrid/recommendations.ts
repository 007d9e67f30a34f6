/*
 * Builds three suggestions from fixed texts, each with the patch that belongs to it. Two things
 * vary: the hour picks the wording of the first, and the hero item's own placement reason, where
 * it has one, replaces the rationale of the last.
 */
import type { AgenticRecommendation, CatalogueItem } from './agenticDraft';

const IN_THE_COLD = {
  message: '현재 비가 옵니다. 따뜻한 라떼 20% 할인을 추천합니다.',
  rationale: '저녁·아침 시간대에는 따뜻한 음료 전환율이 높습니다.',
};
/**
 * Used for the hours 10 to 16; 17 to 9 take the other text. The patch is the same for both.
 */
const AT_NOON = {
  message: '점심 시간대 주문 비중이 높습니다. 세트 메뉴 노출을 추천합니다.',
  rationale: '점심 시간 주문 비중이 높습니다.',
};

/** What else an owner could do for the event. */
export function buildAiRecommendationPlugins(
  hero: CatalogueItem,
  hour = new Date().getHours(),
): AgenticRecommendation[] {
  const texts = { title: 'AI', cta: '적용' };
  return [
    {
      ...texts,
      id: 'weather-context',
      engine: 'contextual',
      ...(hour >= 17 || hour < 10 ? IN_THE_COLD : AT_NOON),
      applyPatch: { discountPercent: 20, suggestMenu: '라떼' },
    },
    {
      ...texts,
      id: 'competition-local',
      engine: 'local',
      message: '현재 주변 경쟁카페 8곳. 무료 쿠키 증정을 추천합니다.',
      rationale: '반경 3km 내 유사 업종 매장이 많아 체험 혜택이 유리합니다.',
      applyPatch: { benefitExtra: '방문 시 무료 쿠키 1개' },
    },
    {
      ...texts,
      id: 'placement-main',
      engine: 'placement',
      message: '예상 클릭률 92% · 메인배너 배치를 추천합니다.',
      rationale: hero.aiMetrics?.placementReason || '대표 메뉴 가격대가 첫 주문 전환에 유리합니다.',
      applyPatch: { placement: '메인배너' },
    },
  ];
}
