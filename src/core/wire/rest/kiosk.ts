import type { MemberId } from '@/core/records/member';
import { type Row, readFlag, readRecord, readText } from '@/core/values/read';
import { type Answer, affirms, anySuccess, type Reply, type RulesOf, says } from '../reply';
import type { Call } from './call';
import type { SCRecoverApprovedBoard } from './companyRecovery';
import type { BoardEnvironment, SourceDraftId } from './kioskSource';
import { readsPhoto } from './menuBoards';

/** The menu that the advertiser's kiosk shows. */
export interface SCLoadKioskMenu {
  ok: boolean;
  environment: BoardEnvironment;
  kiosk: Row;
  /** "NOT_FOUND" or "KIOSK_MENU_OWNERSHIP_REQUIRED". */
  code: string;
}

/** The dishes on a photo of a menu board. */
export interface SCMenuDetect {
  ok: boolean;
  message: string;
  /** Each with `name`, `price`, `priceNumber`, `unitPrice`, `category` and `description`, as far as they were read. */
  mappedData: Row[];
  rawText: string;
}

/** What was read on a photo of a shop's menu board. */
export interface SCAnalyzeBusinessImage {
  ok: boolean;
  /** Why nothing was read. */
  message: string;
  homepageData: Row;
  menuItems: Row[];
  /** All that stands on the photo, line by line. */
  rawText: string;
}

export interface CSKioskPreview {
  myId?: MemberId;
  store_name?: string;
  menu_items: object[];
  theme?: 'default';
  /** Makes the menu the one of the member's kiosk, instead of only showing it. */
  confirmationRequested?: true;
  kioskId?: string | null;
  draftId?: SourceDraftId | null;
  /** The trade that the owner has named for their shop; without it the server's record stays. */
  confirmedIndustryKey?: string;
}

/** An item whose name and price its owner has approved, with whatever else they have written of it. */
export interface KioskConfirmMenuItem {
  /** Null for an item that the kiosk doesn't know yet. */
  menuId: string | null;
  name: string;
  price: number;
  advertiserPriceConfirmed: true;
  priceUnit: 'KRW';
  description: string;
  options: unknown[];
  image: string | null;
  /** What the reading of a photo took for the price. */
  proposedPrice?: number;
  proposedPriceText?: string;
  introLine?: string;
  detailDescription?: string;
  features?: string[];
  tags?: string[];
  category?: string;
  /** It stands for the shop. */
  isRepresentative?: true;
  /** What tells customers that a picture is none of the dish. */
  imageSource?: unknown;
  imageDisclosure?: string;
  /** How many participations a package buys. */
  participationLimit?: number;
  storeEnabled: boolean;
  pickupEnabled: boolean;
  deliveryEnabled: boolean;
  reserveEnabled: boolean;
  deliveryRequestEnabled: boolean;
  pickupLabelAsTakeout: boolean;
}

/** How a kiosk shows a menu, with a picture for each item. */
export interface SCKioskPreview {
  ok: boolean;
  kiosk_json: Row;
  /** "advertiser_confirmed" once the menu is the kiosk's. */
  confirmationStatus: string;
}

/** An event about the menu that stands for its shop, in the words of the server's AI. */
export interface CSAutoDraftEvent {
  myId: MemberId;
  advertiser: { businessName: string };
  menu_items: object[];
  hero_item: object;
  tone: 'friendly';
}

export interface SCAutoDraftEvent {
  ok: boolean;
  /** `title`, `short_copy`, `subtitle`, `summary`, `benefit_text`, `kiosk_id` and `advertiser_info`. */
  eventad_prefill: Row;
}

interface KioskCalls {
  analyzeBusinessImage: Call<FormData, SCAnalyzeBusinessImage>;
  'merchant/kiosk-preview': Call<CSKioskPreview, SCKioskPreview>;
  /** A form: the photos, and as "draft" which menu each of them is for. */
  'merchant/kiosk-menu/photo': Call<FormData, SCRecoverApprovedBoard>;
  'event/auto-draft': Call<CSAutoDraftEvent, SCAutoDraftEvent>;
  'ai/menu-detect': Call<{ imageBase64: string }, SCMenuDetect>;
  'merchant/kiosk-menu/load': Call<{ myId: MemberId }, SCLoadKioskMenu>;
}

const CONFIRMED = ['advertiser_confirmed', 'advertiser_confirmed_local'];

const readPreview = (answer: Row) => ({
  kiosk: readRecord(answer, 'kiosk_json'),
  /** The menu is the kiosk's now, and not only shown. */
  isConfirmed: CONFIRMED.includes(readText(answer, 'confirmationStatus')),
});

function loadsKiosk(answer: Answer): Reply<{ environment: string; kiosk: Row }, 'none' | 'foreign'> {
  const code = readText(answer.data, 'code');
  if (code === 'NOT_FOUND') return { is: 'refused', why: 'none', told: '' };
  if (code === 'KIOSK_MENU_OWNERSHIP_REQUIRED') return { is: 'refused', why: 'foreign', told: '' };
  const reply = says((told) => told, { notOffered: 'none' })(anySuccess(answer));
  if (reply.is !== 'done') return reply;
  if (reply.said.kiosk == null) return { is: 'refused', why: 'none', told: '' };
  const kiosk = readRecord(reply.said, 'kiosk');
  const environment = readText(reply.said, 'environment');
  return kiosk ? { ...reply, said: { environment, kiosk } } : { is: 'unknown', told: reply.told };
}

export const kioskRules = {
  analyzeBusinessImage: readsPhoto(),
  'merchant/kiosk-preview': (answer) =>
    says((told) => (readFlag(told, 'ok') ? readPreview(told) : undefined), { notOffered: 'notOffered' })(
      anySuccess(answer),
    ),
  'merchant/kiosk-menu/photo': affirms('readbackVerified'),
  'event/auto-draft': affirms('ok'),
  'ai/menu-detect': readsPhoto('SERVER_MENU_DETECT_FAILED'),
  'merchant/kiosk-menu/load': loadsKiosk,
} satisfies RulesOf<KioskCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends KioskCalls {}
}
