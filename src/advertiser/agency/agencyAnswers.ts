/*
 * Turns three raw server answers into the data of the agency dashboard. Inactive agencies are
 * dropped, the rest narrowed to the one asked for, if any, and mapped to rows with their
 * commission. One agency's settlement is computed from its own row; that of all agencies prefers
 * the server's channel totals and falls back on the rows. Null means unknown and is kept apart
 * from 0 and from an empty list, except in chart points, where a missing figure becomes 0.
 */
import { type Row, readNumber, readRecord, readRows, readText } from '@/core/values/read';
import {
  type AgencyAdvertiserRow,
  type AgencyChartPoint,
  type AgencyDashboardData,
  type AgencySettlement,
  type ChartPeriod,
  commissionBpOf,
  commissionOn,
  computeRealtimeSettlement,
  DEFAULT_AGENCY_NAME,
} from './agencyFigures';

/** What the server answered; null for an answer that couldn't be read. */
export interface AgencyAnswers {
  agencies: Row | null;
  kpi: Row | null;
  participation: Row | null;
}

export interface AgencyQuestion {
  /** One agency alone; all of them together without it. */
  agencyId?: number | string;
  period: ChartPeriod;
}

/**
 * The `| undefined` makes the type admit that a server may send a level not listed here.
 */
const ORG_LEVELS: Record<string, string | undefined> = { hq: '본사', metro: '광역', region: '지역', agent: '대행' };

/**
 * Figures that the server doesn't give stay null, and the commission follows from the gross and
 * the limited rate: 333,333 at 1000 basis points gives 33,333. An unlisted level is shown as the
 * server wrote it.
 */
function readAgency(row: Row): AgencyAdvertiserRow {
  const id = readText(row, 'id');
  const level = readText(row, 'org_level');
  const grossRevenue = readNumber(row, 'gross_krw');
  const commissionRateBp = commissionBpOf(row.commission_rate_bp);
  return {
    id: `agency-${id}`,
    name: readText(row, 'name') || `대행 #${id}`,
    region: readText(row, 'region_code') || '전국',
    category: ORG_LEVELS[level] ?? (level || '대행'),
    impressions: readNumber(row, 'impressions'),
    clicks: readNumber(row, 'clicks'),
    payments: readNumber(row, 'payments'),
    grossRevenue,
    commissionRateBp,
    commission: commissionOn(grossRevenue, commissionRateBp),
  };
}

/** The agencies' part of a revenue; an older server books it as that of franchises. */
function channelRowOf(answer: Row | null): Row | undefined {
  // The 'agency' row wins wherever it stands in the list; 'franchise' is looked up only when there
  // is none.
  const rows = readRows(answer, 'byChannel');
  const ofChannel = (channel: string) => rows.find((row) => readText(row, 'sales_channel').toLowerCase() === channel);
  return ofChannel('agency') ?? ofChannel('franchise');
}

/** Servers fill one source and leave 0 in another: the first that holds something counts. */
const firstFigure = (...figures: (number | null)[]): number | null =>
  figures.find(Boolean) ?? figures.find((figure) => figure !== null) ?? null;

/**
 * Each figure falls back by itself, so the gross may be the server's while the commission is
 * summed from the rows. The number of advertisers and the rate are taken from the rows alone.
 */
function settlementOfAll(rows: AgencyAdvertiserRow[] | null, { kpi, participation }: AgencyAnswers): AgencySettlement {
  const settled = channelRowOf(participation);
  const paid = channelRowOf(kpi);
  const summary = readRecord(kpi, 'summary');
  const own = rows ? computeRealtimeSettlement(rows) : null;
  // The order is the precedence: participation row, KPI row, KPI summary. With 0, 500,000 and null
  // the result is 500,000; with 0, null and null it is 0, so a true zero isn't lost.
  const figure = (field: string, summed: string) =>
    firstFigure(readNumber(settled, field), readNumber(paid, field), readNumber(summary, summed));
  const payments = firstFigure(readNumber(settled, 'participation_count'), readNumber(paid, 'paid_count'));
  // `??` and not `||`: a 0 from the server stands, and only null gives way to the sum of the rows.
  return {
    gross: figure('gross_krw', 'grossKrw') ?? own?.gross ?? null,
    commission: figure('agency_commission_krw', 'agencyCommissionKrw') ?? own?.commission ?? null,
    advertiserCount: own?.advertiserCount ?? null,
    totalPayments: payments ?? own?.totalPayments ?? null,
    commissionRateBp: own?.commissionRateBp ?? null,
  };
}

const UNKNOWN: AgencySettlement = {
  gross: null,
  commission: null,
  advertiserCount: null,
  totalPayments: null,
  commissionRateBp: null,
};

/**
 * Takes no channel totals, because those cover all agencies together and would be credited to this
 * one.
 */
const settlementOfOne = (rows: AgencyAdvertiserRow[] | null) => (rows ? computeRealtimeSettlement(rows) : UNKNOWN);

const readPoint = (row: Row): AgencyChartPoint => ({
  label: readText(row, 'label'),
  impressions: readNumber(row, 'impressions') ?? 0,
  clicks: readNumber(row, 'clicks') ?? 0,
  payments: readNumber(row, 'payments') ?? 0,
});

/** The figures of one agency stand under its name, and those of all under the service's: neither is taken for the other. */
export function readAgencyDashboard(answers: AgencyAnswers, { agencyId, period }: AgencyQuestion): AgencyDashboardData {
  // Only the exact status 'inactive' removes an agency; one without a status stays.
  const active = readRows(answers.agencies, 'agencies').filter(({ status }) => status !== 'inactive');
  const isOne = agencyId !== undefined;
  // Compared as text, so '8' from a route finds the server's 8.
  const asked = isOne ? active.filter(({ id }) => String(id) === String(agencyId)) : active;
  const rows = asked.map(readAgency);
  const [only] = rows;
  // Null when the agencies weren't read, or when the one asked for isn't among the active ones.
  // Without an id an empty list stays a list: it was read, and there are none.
  const advertisers = answers.agencies && (only || !isOne) ? rows : null;
  return {
    source: 'api',
    agencyName: (isOne && only?.name) || DEFAULT_AGENCY_NAME,
    advertisers,
    settlement: isOne ? settlementOfOne(advertisers) : settlementOfAll(advertisers, answers),
    period,
    chartData: answers.participation && readRows(answers.participation, 'series').map(readPoint),
  };
}
