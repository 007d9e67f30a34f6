import { readAtom } from '@/core/atoms/store';
import { askQuietly } from '@/core/http/askQuietly';
import { extractEventList } from '@/core/http/lists';
import { perSession } from '@/core/http/session';
import { messageOf } from '@/core/values/messageOf';
import type { Row } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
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
  try {
    const { status, data } = await askQuietly(
      'election/listV2',
      {
        mode: 'nationwide',
        electionCategory: 'metropolitanMayor',
        includeAll: true,
        page: 1,
        pageSize: 100,
        traceId: 'candidate-update1-nec-autofill',
      },
      45_000,
    );
    if (status !== httpStatusCode.SUCCESS) return [];
    const rows = normalizeListV2CandidateRows(extractEventList(data));
    lastList().rows = rows;
    return rows;
  } catch (error) {
    console.warn('[ELECTION_CU1_NEC_LISTV2][ERR]', messageOf(error));
    return [];
  }
}
