import type { MemberId } from '@/core/records/member';
import { numberOf, readRecord, textOf } from '@/core/values/read';
import { normalizeMenuId } from '../eventSubject';
import type { EventAddEngine } from './eventAddEngine';

/** What a prepared event is about: a menu item of the kiosk, something new that is sold, or nothing that is sold. */
export const HYBRID_EVENT_MODE = { KIOSK: 'kiosk', MANUAL: 'manual', GENERAL: 'general' } as const;

export type HybridEventMode = (typeof HYBRID_EVENT_MODE)[keyof typeof HYBRID_EVENT_MODE];

export const FIELD_SOURCE = { AI_RECOMMENDED: 'ai_recommended', OWNER_CONFIRMED: 'owner_confirmed' } as const;

export type FieldSources = Record<string, (typeof FIELD_SOURCE)[keyof typeof FIELD_SOURCE]>;

export const REVIEW_PENDING = 'REVIEW_PENDING';

/** What the owner has typed or chosen. No assistant ever changes it. */
export type HybridOwnerFields = {
  mode: HybridEventMode;
  /** Only for a menu item of the kiosk; the list then holds this one. */
  menuId: string | null;
  selectedMenuIds: string[];
  kioskId: string | null;
  subject: string;
  description: string;
  /** Whole won; null where nothing is sold. */
  price: number | null;
  benefitType: string | null;
  benefitValue: string;
  quantity: string;
  startDate: string;
  endDate: string;
  place: string;
  target: string;
  orderCondition: string;
  cta: string;
  contact: string;
  eventType: string;
  image: string | null;
  addToKioskMenu: boolean;
};

/** An event that was prepared from what its owner has confirmed, as the registration takes it over. */
export type PreparedEvent = {
  schemaVersion: number;
  mode: HybridEventMode;
  status: 'DRAFT';
  ownerConfirmed: HybridOwnerFields;
  /** Whose the values are, by their paths in `eventAddEngine`. */
  fieldSources: FieldSources;
  eventAddEngine: EventAddEngine;
  learningContent: string;
  quizDraft: { question: string; answer: string };
  rewardPreview: { points: number; label: string };
  cta: { type: string; contact: string };
};

interface ApprovalOptions {
  myId?: MemberId | null;
  draftId?: string | null;
  /** Only `false` makes it more than a rehearsal. */
  dryRun?: boolean;
}

/** What the review of a prepared event would be asked for. Nothing is sent. Fails where the owner has confirmed nothing. */
export function buildHybridApprovalPayload(
  draft: Partial<PreparedEvent>,
  { myId, draftId, dryRun }: ApprovalOptions = {},
) {
  const owner = readRecord(draft, 'ownerConfirmed', 'owner_confirmed') as HybridOwnerFields | null;
  if (!owner) throw new Error('제출할 하이브리드 초안이 없습니다.');
  const menuId = owner.mode === HYBRID_EVENT_MODE.KIOSK ? normalizeMenuId(owner.menuId) : null;
  const subject = { menuId, selectedMenuIds: menuId === null ? [] : [menuId] };
  const { schemaVersion, eventAddEngine, fieldSources, learningContent, quizDraft, rewardPreview, cta } = draft;
  return {
    myId: numberOf(myId),
    draftId: textOf(draftId) || null,
    submitSource: 'hybrid_event_registration',
    dryRun: dryRun !== false,
    requestedStatus: REVIEW_PENDING,
    ...subject,
    final_event_payload: {
      schemaVersion,
      registrationMode: owner.mode,
      ...subject,
      owner_confirmed: owner,
      ...{ eventAddEngine, fieldSources, learningContent, quizDraft, rewardPreview, cta },
      requestedStatus: REVIEW_PENDING,
    },
  };
}
