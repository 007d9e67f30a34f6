import { ownedReadFailure } from '@/core/http/ownedReadFailure';
import type { MemberId } from '@/core/records/member';
import { type Row, readAnswer, readFlag, readNumber, readRecord, readRows } from '@/core/values/read';
import { type Answer, affirms, anySuccess, type Reply, type RulesOf, says } from '../reply';
import type { Call } from './call';
import type { SourceDraftId } from './kioskSource';

/** One state in which a merchant's order board was made or changed. None is ever written over. */
export interface SCKioskRecord {
  draftId: SourceDraftId;
  version: number;
  createdAt: string | null;
  /** "pending" while it waits for the merchant's word, "confirmed" after it, or a text for them to read. */
  status: string;
  kiosk: { businessName: string; menuItems: Row[] };
}

export interface SCKioskHistory {
  /** The newest first. */
  records: SCKioskRecord[];
  nextOffset: number;
  hasMore: boolean;
  /** False while older records may exist that nobody has linked to the member yet. */
  completeHistory: boolean;
}

export interface RevisedMenu {
  id: string;
  name: string;
  unitPrice: number;
}

export interface CSReviseKiosk {
  myId: MemberId;
  /** The same however often this correction is sent. A server that knows it keeps one record. */
  requestId: string;
  draftId: SourceDraftId;
  expectedVersion: number;
  /** All of the record's menus, in their order. */
  menuItems: RevisedMenu[];
}

/** A record is asked for by itself, or by the reading of photos that it came from. */
export type CSLoadKioskDraft = { myId: MemberId } & ({ draftId: SourceDraftId } | { analysisRunKey: string });

export interface SCLoadKioskDraft {
  draft: {
    ownerId: MemberId;
    draftId: SourceDraftId;
    analysisRunKey: string;
    version: number;
    createdAt: string | null;
    status: string;
    businessName: string;
    menuItems: Row[];
  };
}

interface KioskHistoryCalls {
  'merchant/kiosk-menu/history': Call<{ myId: MemberId; offset: number }, SCKioskHistory>;
  /** Answers with the new record. */
  'merchant/kiosk-menu/revision': Call<CSReviseKiosk, { record: { draftId: SourceDraftId } }>;
  'merchant/kiosk-draft/load': Call<CSLoadKioskDraft, SCLoadKioskDraft>;
}

const readPage = (answer: Row) => ({
  records: readRows(answer, 'records'),
  /** Where the next page begins; null after the last. */
  nextOffset: readFlag(answer, 'hasMore') ? (readNumber(answer, 'nextOffset') ?? 0) : null,
  isPartial: readAnswer(answer, 'completeHistory') === false,
});

/** What can't be read is no empty history. The refusal says what has to be looked into, as the merchant reads it. */
function history(answer: Answer): Reply<ReturnType<typeof readPage>, string> {
  const reply = affirms('ok')(answer);
  if (reply.is === 'done' && Array.isArray(reply.said.records)) return { ...reply, said: readPage(reply.said) };
  return { is: 'refused', why: ownedReadFailure(answer.status, answer.data), told: reply.told };
}

/** The number of the new record. */
const revisionIn = (answer: Row) =>
  readFlag(answer, 'ok') ? (readRecord(answer, 'record')?.draftId as SourceDraftId) || undefined : undefined;

export const kioskHistoryRules = {
  'merchant/kiosk-menu/history': history,
  'merchant/kiosk-menu/revision': (answer) => says(revisionIn)(anySuccess(answer)),
  'merchant/kiosk-draft/load': (answer) =>
    says((told) => readRecord(told, 'draft') ?? undefined, { 401: 'foreign', 403: 'foreign' })(anySuccess(answer)),
} satisfies RulesOf<KioskHistoryCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends KioskHistoryCalls {}
}
