import type { MemberId } from '@/core/records/member';
import type { Row } from '@/core/values/read';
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

declare module '@/core/wire/payload' {
  interface RestCalls extends KioskHistoryCalls {}
}
