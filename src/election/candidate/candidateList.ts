import { readAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { perSession } from '@/core/http/session';
import type { Row } from '@/core/values/read';
import { electionPromoEventListState } from '@/event/eventLists';
import { normalizeListV2CandidateRows } from './candidateRow';

/** The list as it came last, for the next registration. */
const lastList = perSession(() => ({ rows: [] as Row[] }));

/** What is known of listed candidates without asking: the promotions that the member has just looked at come first. */
export function readListV2AutofillRows(): Row[] {
  const rows = readAtom(electionPromoEventListState);
  return rows.length > 0 ? normalizeListV2CandidateRows(rows) : lastList().rows;
}

/** The same, from the server where nothing is known yet. It never fails: a candidate can fill the form by hand. */
export async function ensureElectionListV2AutofillRows(): Promise<Row[]> {
  const known = readListV2AutofillRows();
  if (known.length > 0) return known;
  const wanted = {
    ...({ mode: 'nationwide', electionCategory: 'metropolitanMayor', includeAll: true } as const),
    ...{ page: 1, pageSize: 100, traceId: 'candidate-update1-nec-autofill' },
  };
  const reply = await callServer('election/listV2', wanted, { timeoutMs: 45_000 });
  if (reply.is !== 'done') return [];
  const rows = normalizeListV2CandidateRows(reply.said.rows);
  lastList().rows = rows;
  return rows;
}
