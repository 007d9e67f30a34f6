import { affirms, type RulesOf } from '../reply';
import type { Call } from './call';

/** A sales agency. Its own figures come along where the server keeps them for each; money is in won. */
export interface SalesAgencyRecord {
  id: number;
  name: string;
  status: string;
  region_code: string;
  org_level: string;
  /** In hundredths of a per cent. */
  commission_rate_bp: number;
  impressions?: number;
  clicks?: number;
  payments?: number;
  gross_krw?: number;
}

export interface SalesChannelRow {
  sales_channel: string;
  gross_krw: number;
  agency_commission_krw: number;
  participation_count?: number;
  paid_count?: number;
}

export interface PerformancePoint {
  label: string;
  impressions: number;
  clicks: number;
  payments: number;
}

interface ChannelAnswer {
  ok: boolean;
  byChannel: SalesChannelRow[];
  updatedAt: string;
}

interface AgencyCalls {
  'admin/sales-agencies': Call<object, { ok: boolean; agencies: SalesAgencyRecord[] }>;
  'admin/revenue/sales-channel-kpi': Call<
    object,
    ChannelAnswer & { summary: { grossKrw: number; agencyCommissionKrw: number } }
  >;
  /** Asked for a `period`, and for an `agencyId` where only one agency is looked at. */
  'admin/revenue/participation-settlement-by-channel': Call<object, ChannelAnswer & { series: PerformancePoint[] }>;
}

export const agencyRules = {
  'admin/sales-agencies': affirms('ok'),
  'admin/revenue/sales-channel-kpi': affirms('ok'),
  'admin/revenue/participation-settlement-by-channel': affirms('ok'),
} satisfies RulesOf<AgencyCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends AgencyCalls {}
}
