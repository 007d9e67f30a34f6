/*
 * Loads one page of elected people for a chosen office and election, and searches the rows already
 * loaded. The tags of the two lists are what a query carries: they go to the server and are
 * compared with each row that comes back.
 */
import { callServer } from '@/core/http/callServer';
import type { OfficialWinnerRow } from '@/core/wire/rest/elections';
import { ELECTION_DAY, NEC_REGISTRATION_SG_ID } from '@/event/candidates/electionCalendar';

export const OFFICES = [
  { name: '시·도지사', tag: '3' },
  { name: '시장·군수·구청장', tag: '4' },
  { name: '시·도의원', tag: '5' },
  { name: '구·시·군의원', tag: '6' },
  { name: '교육감', tag: '10' },
  { name: '국회의원', tag: '2' },
];
/** Its members weren't all elected on one day. */
export const NATIONAL_ASSEMBLY = '2';

export const LATEST_ELECTION = NEC_REGISTRATION_SG_ID;
/** As in "2026.6.3". */
const LATEST_DAY = ELECTION_DAY.replace(/-0?/g, '.');
export const ELECTIONS = [
  { name: `${LATEST_DAY} 재·보궐`, tag: LATEST_ELECTION, day: LATEST_DAY },
  { name: '2024.4.10 총선', tag: '20240410', day: '2024.4.10' },
];

/**
 * Isn't sent with the query, so changing it alone doesn't change what the server is asked for.
 */
export const WINNERS_ON_A_PAGE = 50;

export interface WinnersQuery {
  office: string;
  election: string;
  page: number;
}

export interface OfficialWinners {
  winners: OfficialWinnerRow[];
  /** On all pages. */
  total: number;
}

/** Null when they can't be loaded, which doesn't say that there are none. */
export async function loadOfficialWinners({ office, election, page }: WinnersQuery): Promise<OfficialWinners | null> {
  const query = { sgId: election, sgTypecode: office, pageNo: page };
  const reply = await callServer('election/officialWinners', query, { timeoutMs: 20_000 });
  if (reply.is !== 'done') return null;
  const { winners, total } = reply.said;
  // Rows of another election or office are dropped, while total stays as the server gave it and
  // may count more than is returned.
  return { total, winners: winners.filter(({ sgId, sgTypecode }) => sgId === election && sgTypecode === office) };
}

/**
 * An empty query matches everyone. The fields are joined by spaces, so "서다온 경기도" finds a name
 * followed by its region. Case matters.
 */
export function findWinners(winners: readonly OfficialWinnerRow[], query: string): OfficialWinnerRow[] {
  const wanted = query.trim();
  return winners.filter(({ name, region, partyName }) =>
    [name, region, partyName]
      .map((text) => text ?? '')
      .join(' ')
      .includes(wanted),
  );
}
