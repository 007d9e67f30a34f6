import { isRow } from '@/core/values/read';

/** Endpoints and server versions name the same rows differently; the first key that holds a list wins. */
const LIST_KEYS = [
  'result',
  'data',
  'list',
  'pageList',
  'eventList',
  'tagEventList',
  'withdrawLog',
  'pointLog',
  'useHistory',
  'paymentHistory',
];

export function extractList(body: unknown, preferredKeys: string[] = []): unknown[] | null {
  if (Array.isArray(body)) return body;
  if (!isRow(body)) return null;
  const key = [...preferredKeys, ...LIST_KEYS].find((name) => name && Array.isArray(body[name]));
  return key ? (body[key] as unknown[]) : null;
}

export const extractEventList = (body: unknown) => extractList(body, ['items', 'eventList', 'tagEventList']);

/** The events that the member marked; null where the answer doesn't say, which isn't the same as none. */
export function extractFavorEventIdList(body: unknown): unknown[] | null {
  if (!isRow(body)) return null;
  return [body.favorEventIDList, body.favorEventIdList].find(Array.isArray) ?? null;
}
