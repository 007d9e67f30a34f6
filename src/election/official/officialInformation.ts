import { callServer } from '@/core/http/callServer';
import { type Row, readText } from '@/core/values/read';
import { FALLBACK_NEC_POLICIES, WINNER_PROFILE_ASSETS } from './buildRecords';
import {
  isPolicy,
  type NecPolicyItem,
  normalizeNecPolicyItem,
  normalizeNecWinnerItem,
  type PublicRepresentativeCard,
} from './officialItem';

export type OfficialItem = PublicRepresentativeCard | NecPolicyItem;

export interface OfficialInformation {
  items: OfficialItem[];
  /** There are no winners to show: neither the commission nor the build names any. */
  lacksWinners: boolean;
}

/** The elections that the commission's catalogue is asked for, with its numbers. */
const ELECTIONS: Record<string, string> = {
  nationalAssembly: '2',
  metropolitanMayor: '3',
  municipalMayor: '4',
  metropolitanCouncil: '5',
  municipalCouncil: '6',
  education: '10',
};

/** A region has dozens of council members. Of them only the pledges are told. */
const isOfCouncil = (row: Row) => readText(row, 'electionCategory').endsWith('Council');

/** Elections that this server doesn't know: asking again brings the same answer. */
const refused = new Set<string>();
/** What the commission said last of each election stands while it is silent. */
const saidLast = new Map<string, Row[]>();

/** Empty when this part of the catalogue was never to be had. */
async function fetchNecCatalogByCategory(electionCategory: string): Promise<Row[]> {
  if (refused.has(electionCategory)) return [];
  const sgTypeCode = ELECTIONS[electionCategory] ?? '';
  const asked = { electionCategory, category: electionCategory, sgTypeCode };
  const reply = await callServer('election/necCatalog', asked, { timeoutMs: 20_000 });
  if (reply.is !== 'done') {
    if (reply.is === 'refused' && reply.why === 'unknownRace') refused.add(electionCategory);
    console.log('[NEC_CATALOG_FETCH]', { category: electionCategory, reply: reply.is });
    return saidLast.get(electionCategory) ?? [];
  }
  const rows = reply.said.map((row) => ({
    ...row,
    electionCategory: readText(row, 'electionCategory') || electionCategory,
  }));
  saidLast.set(electionCategory, rows);
  return rows;
}

/** Lets through whom the commission itself calls elected, and says in the log why others stay out. */
function gateNecRepresentatives(rows: readonly Row[]): PublicRepresentativeCard[] {
  const accepted: PublicRepresentativeCard[] = [];
  const reason: Record<string, number> = {};
  for (const card of rows.map(normalizeNecWinnerItem)) {
    if (typeof card === 'string') reason[card] = (reason[card] ?? 0) + 1;
    else accepted.push(card);
  }
  console.log('[REGION_NEC_GATE]', { inputCount: rows.length, acceptedCount: accepted.length, reason });
  return accepted;
}

const readPolicies = (rows: readonly Row[]) => rows.flatMap((row) => normalizeNecPolicyItem(row) ?? []);

/** What the commission says of all offices. Where it says nothing, the build's own records stand in for it. */
export async function loadOfficialInformation(): Promise<OfficialInformation> {
  const catalogues = await Promise.all(Object.keys(ELECTIONS).map(fetchNecCatalogByCategory));
  const rows = catalogues.flat();
  const told = gateNecRepresentatives(rows.filter((row) => !isPolicy(row) && !isOfCouncil(row)));
  const winners = told.length > 0 ? told : gateNecRepresentatives(WINNER_PROFILE_ASSETS);
  const pledged = readPolicies(rows.filter(isPolicy));
  const policies = pledged.length > 0 ? pledged : readPolicies(FALLBACK_NEC_POLICIES);
  return { items: [...winners, ...policies], lacksWinners: winners.length === 0 };
}
