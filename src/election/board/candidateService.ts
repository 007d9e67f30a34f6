import { buildVariables, NEC_SERVICE_URL } from '@/core/config/services';
import { fetchWithTimeout } from '@/core/http/request';
import { decodeEntities } from '@/core/text/entities';
import { isRow, type Row, textOf } from '@/core/values/read';
import { NEC_REGISTRATION_SG_ID } from '@/event/candidates/electionCalendar';

/** More candidates than any race has ever had. */
const MOST_ROWS = 500;
const PATIENCE_MS = 15_000;

const ITEM = /<item(?:\s[^>]*)?>([\s\S]*?)<\/item>/gi;
const FIELD = /<(\w+)(?:\s[^>]*)?>([\s\S]*?)<\/\1>/g;

const readItem = (item: string): Row =>
  Object.fromEntries(
    [...item.matchAll(FIELD)].map(([, name = '', content = '']) => [
      name,
      decodeEntities(content.replace(/<[^>]*>/g, '')),
    ]),
  );

/** What lies around the rows, from the outside to the inside; some answers leave out a layer or two. */
const AROUND = ['response', 'body'];
const ROWS = ['items', 'item', 'row'];

/** Null for a list in which nothing is a row. */
function rowsIn(found: unknown): Row[] | null {
  if (Array.isArray(found)) {
    const rows = found.filter(isRow);
    return rows.length > 0 || found.length === 0 ? rows : null;
  }
  // No row at all is an empty text.
  if (!isRow(found)) return [];
  const layer = ROWS.find((name) => name in found);
  // A single row stands there by itself.
  return layer ? rowsIn(found[layer]) : [found];
}

function readJsonRows(answer: unknown): Row[] | null {
  if (Array.isArray(answer)) return rowsIn(answer);
  if (!isRow(answer)) return null;
  const layer = AROUND.find((name) => isRow(answer[name]));
  if (layer) return readJsonRows(answer[layer]);
  return ROWS.some((name) => answer[name] != null) ? rowsIn(answer) : null;
}

/** By this code, and without a list, the service says that it has no candidates. */
const NOBODY = /resultCode[">:\s]+(INFO-)?0*3\b/;

/** The rows of an answer in XML or JSON; null where it holds no list, as when the service refuses a key. */
export function readCandidateRows(answer: unknown): Row[] | null {
  const text = textOf(answer);
  const rows = text.startsWith('<')
    ? /<items?[\s/>]/i.test(text)
      ? [...text.matchAll(ITEM)].map(([, item = '']) => readItem(item))
      : null
    : readJsonRows(answer);
  return rows ?? (NOBODY.test(text || JSON.stringify(answer ?? '')) ? [] : null);
}

export interface CandidateQuery {
  sgTypecode: number;
  sgId?: string;
  /** The province. */
  sido: string;
  sigungu?: string | null;
}

export interface NecCandidateFetchResult {
  status: number;
  /** Whether the service has answered, be it without candidates. It also refuses with the status of an answer. */
  ok: boolean;
  items: Row[];
}

/** Asks the election commission's open service who stands for election. Fails only when no answer comes. */
export async function fetchNecCandidates(query: CandidateQuery): Promise<NecCandidateFetchResult> {
  const { sgTypecode, sgId = NEC_REGISTRATION_SG_ID, sido, sigungu } = query;
  const { NEC_API_KEY } = buildVariables;
  const asked = new URLSearchParams({
    ...(NEC_API_KEY && { serviceKey: NEC_API_KEY }),
    numOfRows: String(MOST_ROWS),
    pageNo: '1',
    resultType: 'json',
    sgTypecode: String(sgTypecode),
    sgId,
    sdName: sido,
    ...(sigungu && { sggName: sigungu }),
  });
  const { ok, status, data } = await fetchWithTimeout(`${NEC_SERVICE_URL}?${asked}`, {}, PATIENCE_MS);
  const items = readCandidateRows(data);
  return { status, ok: ok && items !== null, items: items ?? [] };
}
