import type { EventId } from '@/core/records/event';
import type { MemberId } from '@/core/records/member';
import type { Row } from '@/core/values/read';
import { affirms, type RulesOf } from '../reply';
import type { Call } from './call';
import type { SourceDraftId } from './kioskSource';

/** The order board that goes with an approved event. */
export interface ApprovedCompanyBoard {
  ownerId: MemberId;
  draftId: SourceDraftId;
  recoveryEventId?: EventId;
  /** Each with its `menuId` or `id`. */
  items: Row[];
  representativeMenuId: number | string;
}

export interface SCRecoverApprovedBoard {
  environment: 'test' | 'production';
  readbackVerified: boolean;
  /** How many photos of its menus may be sent at once. */
  maximumPhotoBatchSize?: number;
  kiosk: ApprovedCompanyBoard;
}

interface CompanyRecoveryCalls {
  'merchant/kiosk-menu/recover-approved': Call<{ myId: MemberId; eventId: EventId }, SCRecoverApprovedBoard>;
}

export const companyRecoveryRules = {
  'merchant/kiosk-menu/recover-approved': affirms('readbackVerified'),
} satisfies RulesOf<CompanyRecoveryCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends CompanyRecoveryCalls {}
}
