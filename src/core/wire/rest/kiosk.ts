import type { MemberId } from '@/core/records/member';
import type { Row } from '@/core/values/read';
import type { Call } from './call';

/** The menu that the advertiser's kiosk shows. */
export interface SCLoadKioskMenu {
  ok: boolean;
  kiosk: Row;
  /** "NOT_FOUND" or "KIOSK_MENU_OWNERSHIP_REQUIRED". */
  code: string;
}

/** Of a kiosk source draft. */
export type SourceDraftId = string | number;

export interface CSLoadKioskSourceDraft {
  myId: MemberId;
  draftId: SourceDraftId;
}

/** The order board that a merchant builds from a web site, a flyer or photos. */
export interface SCLoadKioskSourceDraft {
  environment: 'test' | 'production';
  draft: Row;
}

/** The dishes on a photo of a menu board. */
export interface SCMenuDetect {
  ok: boolean;
  message: string;
  /** Each with `name`, `price`, `priceNumber`, `unitPrice`, `category` and `description`, as far as they were read. */
  mappedData: Row[];
  rawText: string;
}

interface KioskCalls {
  'ai/menu-detect': Call<{ imageBase64: string }, SCMenuDetect>;
  'merchant/kiosk-menu/load': Call<{ myId: MemberId }, SCLoadKioskMenu>;
  'merchant/kiosk-source/draft/load': Call<CSLoadKioskSourceDraft, SCLoadKioskSourceDraft>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends KioskCalls {}
}
