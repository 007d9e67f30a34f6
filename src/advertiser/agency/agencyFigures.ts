import { numberOf } from '@/core/values/read';
import { AGENCY_COMMISSION_BP } from './agencyCommission';

/** Money is in won. Null is what the server didn't tell: it is shown as unknown, never worked out from other figures. */
export interface AgencyAdvertiserRow {
  id: string;
  name: string;
  region: string;
  category: string;
  impressions: number | null;
  clicks: number | null;
  payments: number | null;
  grossRevenue: number | null;
  commissionRateBp: number;
  commission: number | null;
}

export interface AgencySettlement {
  gross: number | null;
  commission: number | null;
  advertiserCount: number | null;
  totalPayments: number | null;
  /** Null where agencies with several rates stand together. */
  commissionRateBp: number | null;
}

export interface AgencyChartPoint {
  label: string;
  impressions: number;
  clicks: number;
  payments: number;
}

export const CHART_PERIODS = { '7d': '7일', '30d': '30일', '90d': '90일' };
export type ChartPeriod = keyof typeof CHART_PERIODS;

export interface AgencyDashboardData {
  source: 'api' | 'demo';
  agencyName: string;
  /** Null when they couldn't be read. */
  advertisers: AgencyAdvertiserRow[] | null;
  settlement: AgencySettlement;
  period: ChartPeriod;
  /** Null when it couldn't be read. */
  chartData: AgencyChartPoint[] | null;
}

export const DEFAULT_AGENCY_NAME = '퀼로라 영업대행';

/** No agency earns more than the usual rate; one without a rate of its own earns just that. */
export function commissionBpOf(value: unknown): number {
  const bp = numberOf(value) ?? 0;
  return bp > 0 ? Math.min(bp, AGENCY_COMMISSION_BP) : AGENCY_COMMISSION_BP;
}

export const commissionOn = (gross: number | null, bp: number): number | null =>
  gross === null ? null : Math.floor((gross * bp) / 10_000);

/** One unknown figure makes the sum unknown. */
const sumOf = (figures: (number | null)[]) =>
  figures.reduce<number | null>((sum, figure) => (sum === null || figure === null ? null : sum + figure), 0);

export function computeRealtimeSettlement(rows: AgencyAdvertiserRow[]): AgencySettlement {
  const rates = new Set(rows.map(({ commissionRateBp }) => commissionRateBp));
  const [rate = AGENCY_COMMISSION_BP] = rates;
  return {
    gross: sumOf(rows.map(({ grossRevenue }) => grossRevenue)),
    commission: sumOf(rows.map(({ commission }) => commission)),
    advertiserCount: rows.length,
    totalPayments: sumOf(rows.map(({ payments }) => payments)),
    commissionRateBp: rates.size > 1 ? null : rate,
  };
}

/** Clicks among the impressions, in per cent. */
export function clickRate({ impressions, clicks }: AgencyAdvertiserRow): number | null {
  if (impressions === null || clicks === null) return null;
  return impressions > 0 ? (clicks / impressions) * 100 : 0;
}

export const SORTS = { efficiency: '효율순', payments: '결제순', clicks: '클릭순', name: '이름순' };
export type AgencySort = keyof typeof SORTS;

const figureFor = (row: AgencyAdvertiserRow, sort: Exclude<AgencySort, 'name'>) =>
  (sort === 'efficiency' ? clickRate(row) : row[sort]) ?? -1;

/** The best first, the unknown last. */
export function sortAdvertisers(rows: AgencyAdvertiserRow[], sort: AgencySort): AgencyAdvertiserRow[] {
  return sort === 'name'
    ? [...rows].sort((a, b) => a.name.localeCompare(b.name, 'ko'))
    : [...rows].sort((a, b) => figureFor(b, sort) - figureFor(a, sort));
}

/** 10.1만, 5.0k, 348. */
export function formatCompact(value: number): string {
  if (value >= 10_000) return `${(value / 10_000).toFixed(1)}만`;
  return value >= 1000 ? `${(value / 1000).toFixed(1)}k` : String(value);
}
