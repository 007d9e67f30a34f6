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

interface KioskCalls {
  'merchant/kiosk-menu/load': Call<{ myId: MemberId }, SCLoadKioskMenu>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends KioskCalls {}
}
