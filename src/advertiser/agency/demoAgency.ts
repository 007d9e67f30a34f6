import { AGENCY_COMMISSION_BP } from './agencyCommission';
import {
  type AgencyAdvertiserRow,
  type AgencyChartPoint,
  type AgencyDashboardData,
  type ChartPeriod,
  commissionOn,
  computeRealtimeSettlement,
  DEFAULT_AGENCY_NAME,
} from './agencyFigures';

// What the console can show, for those whose own figures can't be read. The console marks all of it.

type Figures = [impressions: number, clicks: number, payments: number, grossRevenue: number];

function demoRow(id: string, name: string, region: string, category: string, figures: Figures): AgencyAdvertiserRow {
  const [impressions, clicks, payments, grossRevenue] = figures;
  const commissionRateBp = AGENCY_COMMISSION_BP;
  const commission = commissionOn(grossRevenue, commissionRateBp);
  return { id, name, region, category, impressions, clicks, payments, grossRevenue, commissionRateBp, commission };
}

export const DEMO_AGENCY_ADVERTISERS: AgencyAdvertiserRow[] = [
  demoRow('adv-1', '한입김밥 마포점', '서울', '음식', [12_400, 892, 156, 780_000]),
  demoRow('adv-2', '카페 느린오후', '경기', '카페', [9800, 710, 98, 490_000]),
  demoRow('adv-3', '봄결 헤어', '서울', '뷰티', [6200, 520, 64, 320_000]),
  demoRow('adv-4', '맑은날 세탁소', '인천', '생활', [4100, 210, 22, 110_000]),
  demoRow('adv-5', '달빛피자 성수점', '서울', '음식', [15_200, 1100, 201, 1_005_000]),
];

const numbered = (count: number, unit: string) => Array.from({ length: count }, (_, place) => `${place + 1}${unit}`);

const LABELS: Record<ChartPeriod, string[]> = {
  '7d': ['월', '화', '수', '목', '금', '토', '일'],
  '30d': numbered(8, '주'),
  '90d': numbered(12, '월'),
};

export const buildChartSeriesByPeriod = (period: ChartPeriod): AgencyChartPoint[] =>
  LABELS[period].map((label, place) => ({
    label,
    impressions: 8000 + 1200 * place + 500 * (place % 3),
    clicks: 420 + 55 * place + 30 * (place % 2),
    payments: 28 + 4 * place + (place % 4),
  }));

export const demoAgencyDashboard = (period: ChartPeriod): AgencyDashboardData => ({
  source: 'demo',
  agencyName: DEFAULT_AGENCY_NAME,
  advertisers: DEMO_AGENCY_ADVERTISERS,
  settlement: computeRealtimeSettlement(DEMO_AGENCY_ADVERTISERS),
  period,
  chartData: buildChartSeriesByPeriod(period),
});
