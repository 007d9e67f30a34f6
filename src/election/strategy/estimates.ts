import type { ElectionAiContext } from '@/core/wire/rest/elections';

/** Policies and pledges, or meetings and speeches. */
export type PromoType = 'policy' | 'rally';

/** Stands wherever one of these figures does. */
export const ESTIMATE_NOTE = '실제로 측정한 값이 아닌 참고용 예상치입니다.';

/** The same number for the same text, on every phone. */
export function hashSeed(text: string): number {
  let hash = 0;
  for (let place = 0; place < text.length; place++) hash = (Math.imul(hash, 31) + text.charCodeAt(place)) | 0;
  return Math.abs(hash);
}

export interface PromoPerformanceMetrics {
  reachPct: number;
  responseIndex: number;
  bars: { key: string; label: string; value: number; color: string }[];
}

const within = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value));

/** An idea of how a promotion may do, for comparing one with another. Nothing of it was measured. */
export function estimatePromoPerformanceMetrics(
  { candidateName, region, pledges }: Pick<ElectionAiContext, 'candidateName' | 'region' | 'pledges'>,
  type: PromoType = 'policy',
): PromoPerformanceMetrics {
  const seed = hashSeed([candidateName, region, pledges, type].join('|'));
  const isPolicy = type === 'policy';
  const reachPct = within((isPolicy ? 58 : 64) + (pledges.length > 80 ? 12 : 6) + (seed % 14), 52, 92);
  const response = (isPolicy ? 62 : 71) + (pledges.length > 120 ? 10 : 4) + (Math.floor(seed / 16) % 16);
  const responseIndex = within(response, 55, 95);
  const engagement = within(Math.round((reachPct + responseIndex) / 2) + (seed % 8), 50, 94);
  const trust = within(responseIndex - 4 + (seed % 10), 48, 90);
  return {
    reachPct,
    responseIndex,
    bars: [
      { key: 'reach', label: '예상 도달률', value: reachPct, color: '#1565C0' },
      { key: 'response', label: '유권자 반응 지수', value: responseIndex, color: '#FF2D92' },
      { key: 'engagement', label: '참여 전환', value: engagement, color: '#7C3AED' },
      { key: 'trust', label: '신뢰 지표', value: trust, color: '#059669' },
    ],
  };
}
