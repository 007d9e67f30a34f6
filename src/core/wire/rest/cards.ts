import { type Row, readNumber, readText } from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import { type Answer, affirms, type Reply, type RulesOf } from '../reply';
import type { Call } from './call';

export interface CSReadBusinessCard {
  imageBase64: string;
}

export interface SCReadBusinessCard {
  ok: boolean;
  code: string;
  /** Which reader it was: some belong to test runs alone. */
  source: string;
  profile: Row;
  rawText: string;
  /** 0 to 1 */
  confidence: number;
}

interface CardCalls {
  'ocr/business-card': Call<CSReadBusinessCard, SCReadBusinessCard>;
  'auth/business-card-ocr': Call<CSReadBusinessCard, SCReadBusinessCard>;
}

/** `unreadable` says something of the photo, and all others of the server. */
export type CardRefusalReason = 'loggedOut' | 'usedUp' | 'notSetUp' | 'unreadable' | 'broken';

const BY_STATUS: Record<number, CardRefusalReason> = {
  ...{ 401: 'loggedOut', 403: 'loggedOut', 429: 'usedUp' },
  ...{ 400: 'unreadable', 413: 'unreadable', 415: 'unreadable', 422: 'unreadable' },
};

/** The number by which the recognition behind the server says that its quota is used up. */
const QUOTA_USED_UP = 8;

function reasonIn({ status, data }: Answer): CardRefusalReason | null {
  const code = readText(data, 'code');
  const known = BY_STATUS[status];
  if (known && known !== 'unreadable') return known;
  if (/RESOURCE_EXHAUSTED|QUOTA|RATE_LIMIT/.test(code) || readNumber(data, 'grpcCode') === QUOTA_USED_UP)
    return 'usedUp';
  if (/CREDENTIALS|NOT_CONFIGURED/.test(code)) return 'notSetUp';
  return known ?? (status >= httpStatusCode.SERVERERROR ? 'broken' : null);
}

function readCard(answer: Answer): Reply<Row, CardRefusalReason> {
  const reply = affirms('ok')(answer);
  const why = reply.is === 'done' ? null : reasonIn(answer);
  return why ? { is: 'refused', why, told: reply.told } : reply;
}

export const cardRules = {
  'ocr/business-card': readCard,
  'auth/business-card-ocr': readCard,
} satisfies RulesOf<CardCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends CardCalls {}
}
