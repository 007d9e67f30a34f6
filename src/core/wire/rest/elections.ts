import type { EventId } from '@/core/records/event';
import type { MemberId } from '@/core/records/member';
import type { Row } from '@/core/values/read';
import type { Call } from './call';
import type { RewardMarketEventRow } from './eventRow';

export interface CSOfficialWinners {
  /** The election, by the commission's number. */
  sgId: string;
  /** The office. */
  sgTypecode: string;
  pageNo: number;
}

export interface OfficialWinnerRow {
  id: string;
  name: string;
  position: string;
  region: string;
  partyName?: string;
  /** "nec_official_winner" for what the commission itself says. */
  source: string;
  isWinnerVerified: boolean;
  sgId: string;
  sgTypecode: string;
}

export interface SCOfficialWinners {
  ok: boolean;
  source: string;
  items: OfficialWinnerRow[];
  /** Of the office and the election, on all pages. */
  totalCount: number;
}

export interface CSNecCatalog {
  electionCategory: string;
  /** The same again, for older servers. */
  category: string;
  sgTypeCode: string;
}

export interface SCNecCatalog {
  ok: boolean;
  /** Elected representatives and pledges, as the commission writes them down. */
  items: Row[];
}

/** One page of the promotions that candidates have registered. */
export interface CSElectionList {
  mode: 'local' | 'nationwide';
  electionCategory: string;
  /** Set for all offices; otherwise their numbers are. */
  includeAll?: true;
  sgTypecodes?: number[];
  page: number;
  pageSize: number;
  traceId: string;
  latitude?: number;
  longitude?: number;
  sdName?: string;
  sggName?: string;
  emdName?: string;
  myId?: MemberId;
  /** The time, where no kept answer will do. */
  listCacheBust?: number;
}

export interface SCElectionList {
  items: RewardMarketEventRow[];
  favorEventIDList: EventId[];
  totalCount: number;
  categoryCounts: Record<string, number>;
  hasMore: boolean;
}

interface ElectionCalls {
  'election/officialWinners': Call<CSOfficialWinners, SCOfficialWinners>;
  'election/necCatalog': Call<CSNecCatalog, SCNecCatalog>;
  'election/listV2': Call<CSElectionList, SCElectionList>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends ElectionCalls {}
}
