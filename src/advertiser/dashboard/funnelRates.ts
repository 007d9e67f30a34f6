import { numberOf, type Row } from '@/core/values/read';

/** How far the advertiser came within the last 24 hours. The server leaves out what didn't happen; null is unknown. */
export type AdvertiserFunnelSummary = Record<(typeof COUNTERS)[number], number | null>;

const COUNTERS = [
  'freeTrialViews',
  'starterClicks',
  'basicClicks',
  'payments',
  'goToRegister',
  'registerView',
  'registerAttempt',
  'registerSuccess',
] as const;

export function readFunnelSummary(answer: Row): AdvertiserFunnelSummary {
  const counter = (row: Row, name: string) => (row[name] === undefined ? 0 : numberOf(row[name]));
  return Object.fromEntries(COUNTERS.map((name) => [name, counter(answer, name)])) as AdvertiserFunnelSummary;
}

/** Null where there was nothing to take a share of. More than all is possible: people come back. */
export const pct = (part: number | null, whole: number | null): number | null =>
  part === null || whole === null || whole <= 0 ? null : (part / whole) * 100;

export const fmtPct = (rate: number | null): string => (rate === null ? '—' : `${rate.toFixed(1)}%`);

interface Step {
  label: string;
  part: keyof AdvertiserFunnelSummary;
  whole: keyof AdvertiserFunnelSummary;
  /** Below this share something keeps advertisers from going on. */
  enough?: number;
  issue?: string;
}

const STEPS: Step[] = [
  {
    label: '무료 → 스타터',
    part: 'starterClicks',
    whole: 'freeTrialViews',
    enough: 20,
    issue: '스타터 전환이 낮습니다 (CTA/신뢰 문제)',
  },
  {
    label: '스타터 → 결제',
    part: 'payments',
    whole: 'starterClicks',
    enough: 30,
    issue: '결제 전환이 낮습니다 (가격/설득 문제)',
  },
  {
    label: '결제 → 등록 진입',
    part: 'goToRegister',
    whole: 'payments',
    enough: 50,
    issue: '결제 후 행동이 부족합니다 (CTA 문제)',
  },
  { label: '등록 진입 → 시작', part: 'registerView', whole: 'goToRegister' },
  {
    label: '시작 → 성공',
    part: 'registerSuccess',
    whole: 'registerView',
    enough: 60,
    issue: '입력 과정 이탈이 높습니다 (UX 문제)',
  },
];

export interface FunnelRate {
  label: string;
  rate: number | null;
  /** What a low rate hints at; empty while it isn't low. */
  issue: string;
}

export const funnelRates = (summary: AdvertiserFunnelSummary): FunnelRate[] =>
  STEPS.map(({ label, part, whole, enough = 0, issue = '' }) => {
    const rate = pct(summary[part], summary[whole]);
    return { label, rate, issue: rate !== null && rate < enough ? issue : '' };
  });
