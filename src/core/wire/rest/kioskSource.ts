import type { MemberId } from '@/core/records/member';
import { wonOf } from '@/core/values/money';
import {
  flagOf,
  isRow,
  numberOf,
  type Row,
  readEach,
  readFlag,
  readNumber,
  readRecord,
  readText,
  textOf,
} from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import { type Answer, anySuccess, type Reply, type Rule, type RulesOf, says } from '../reply';
import type { Call } from './call';

/** Each answer about an order board says which server gave it. */
export type BoardEnvironment = 'test' | 'production';

/** One menu of an order board that a merchant builds from a web site, a flyer or photos. */
export type KioskSourceMenu = {
  /** Unique in its board. */
  id: string;
  name: string;
  /** Whole won; null while nobody has determined it. */
  price?: number | null;
  priceLabel?: string;
  /** The price as a photo showed it, before its owner said whether it counts won or thousands. */
  priceText?: string;
  priceUnit?: 'krw' | 'thousand_krw';
  priceUnitConfirmed?: boolean;
  /** Its owner has written the price, whatever its source says. */
  isPriceTyped?: boolean;
  description?: string;
  /** Stands in where there is no description. */
  summary?: string;
  /** Where it was found; "ocr_photo" on a photo of a menu board. */
  source?: { url?: string; page?: number; type?: string };
  productUrl?: string;
  status?: string;
  /** An address of the server's, or a photo on this device that still has to be sent. */
  imageUrl?: string;
  /** The server's name for the photo that it keeps. */
  imageKey?: string | null;
  /** "ai_generated_example" or "advertiser_selected". */
  imageSource?: { type?: string } | null;
  /** The merchant has confirmed the photo. */
  imageVerified?: boolean;
  imageReviewRequired?: boolean;
  /** No picture is made for it before its name was looked at. */
  requiresNameReview?: boolean;
};

/** How far the merchant has come: 3 the menus, 4 the representative one, 5 the finished board. */
export type ReviewStep = 3 | 4 | 5;

/** A dish as it was when a board last met its kiosk. */
export interface KnownDish {
  /** The kiosk's, by which it is found under another name. */
  id?: string;
  /** The board's own, once the kiosk has it from there. */
  boardMenuId?: string;
  name: string;
  unitPrice: number | null;
}

/** An order board while its merchant looks it through. The server gives back every field that it was sent. */
export type OrderboardWorkflowDraft = {
  status?: string;
  menus: KioskSourceMenu[];
  representativeMenuId: string;
  /** Why that menu was proposed. */
  representativeReason?: string;
  reviewStep?: ReviewStep;
  menuReviewConfirmed?: boolean;
  representativeConfirmed?: boolean;
  /** Empty for a board made from photos. */
  sourceDomain?: string;
  kioskSteps?: { step: number; status: string }[];
  eventSteps?: { step: number; route: string; label: string; status: string; validated: boolean }[];
  autoSubmit?: false;
  serverDraftId?: SourceDraftId | null;
  serverVersion?: number | null;
  serverSaved?: boolean;
  readbackVerified?: boolean;
  /** The same on all tabs and phones of its merchant, from before the server has it. */
  boardId?: string;
  /** What the server has of the menus, as far as is known here, which isn't sent. Whatever differs there is news. */
  savedMenus?: { id: string; name: string; price: number | null }[];
  /** What the kiosk sold when the board was read, and later what it was given of it. Only this phone notes it. */
  knownDishes?: KnownDish[];
};

/** Of a kiosk source draft. */
export type SourceDraftId = string | number;

/** The board as the server keeps it. */
export type KioskSourceDraft = OrderboardWorkflowDraft & {
  draftId: SourceDraftId;
  ownerId: MemberId;
  version: number;
};

export interface CSSaveKioskSourceDraft {
  myId: MemberId;
  draft: OrderboardWorkflowDraft;
  /** The menu whose photo comes along. */
  photoMenuId?: string;
}

interface SCSaveKioskSourceDraft {
  environment: BoardEnvironment;
  /** The server has read its own write back. */
  readbackVerified: boolean;
  draft: KioskSourceDraft;
}

export interface SCLoadKioskSourceDraft {
  environment: BoardEnvironment;
  draft: KioskSourceDraft;
}

/** What the server found on a web site, in a flyer or on a photo. */
export type KioskSourceAnalysis = {
  environment: BoardEnvironment;
  ownerId: MemberId;
  menuItems: KioskSourceMenu[];
  /** "ocr_photo" for a photo of a menu board. */
  sourceType?: string;
  pages?: Row[];
  /** There were more menus than are listed. */
  truncated?: boolean;
  /** Only of a flyer that becomes an event. */
  workflowTarget?: string;
  status?: string;
  stage?: string;
};

export interface SCStartMenuImage {
  environment: BoardEnvironment;
  ownerId: MemberId;
  jobId: string;
  /** Of the menu as it was when the job began. */
  sourceSignature: string;
}

export interface SCLoadMenuImage {
  environment: BoardEnvironment;
  ownerId: MemberId;
  /** "READY", "FAILED", or anything else while it works. */
  status: string;
  menuId: string;
  sourceSignature: string;
  imageSource: { type?: string };
  imageKey: string;
  imageUrl: string;
  width: number;
  height: number;
  readbackVerified: boolean;
}

interface KioskSourceCalls {
  'merchant/kiosk-source/domain': Call<{ myId: MemberId; domain: string; autoSubmit: false }, KioskSourceAnalysis>;
  'merchant/kiosk-source/pdf': Call<FormData, KioskSourceAnalysis>;
  'merchant/kiosk-source/photo': Call<FormData, KioskSourceAnalysis>;
  /** A form when a photo comes along, whose field "draft" holds the same record. */
  'merchant/kiosk-source/draft/save': Call<CSSaveKioskSourceDraft | FormData, SCSaveKioskSourceDraft>;
  'merchant/kiosk-source/draft/load': Call<{ myId: MemberId; draftId: SourceDraftId }, SCLoadKioskSourceDraft>;
  'merchant/kiosk-source/menu-image/start': Call<{ myId: MemberId; menu: KioskSourceMenu }, SCStartMenuImage>;
  'merchant/kiosk-source/menu-image/load': Call<{ myId: MemberId; jobId: string }, SCLoadMenuImage>;
}

const TEXTS = ['priceLabel', 'priceText', 'description', 'summary', 'imageUrl', 'imageKey', 'productUrl', 'status'];
const FLAGS = ['priceUnitConfirmed', 'isPriceTyped', 'imageVerified', 'imageReviewRequired', 'requiresNameReview'];

/** As it was written, blanks included: a board is compared with what was sent of it. */
const writtenText = (value: unknown): string => (typeof value === 'string' ? value : textOf(value));

/** Null for what is no menu: it lacks its id or its name. A price that says no amount isn't known. */
function readSourceMenu(row: unknown): KioskSourceMenu | null {
  if (!isRow(row) || !textOf(row.id) || row.name == null) return null;
  return {
    ...row,
    ...readEach(row, TEXTS, writtenText),
    ...readEach(row, FLAGS, flagOf),
    ...readEach(row, ['price'], (price) => numberOf(price) ?? wonOf(price)),
    id: writtenText(row.id),
    name: writtenText(row.name),
  };
}

/** The menus of an order board; null where any of them is none. */
export function readSourceMenus(list: unknown): KioskSourceMenu[] | null {
  const menus = Array.isArray(list) ? list.map(readSourceMenu) : [null];
  return menus.every((menu) => menu !== null) ? menus : null;
}

const CODE = /^[A-Z][A-Z0-9_]{1,79}$/;

const codeIn = (data: unknown): string => {
  const code = readText(data, 'code');
  return CODE.test(code) ? code : '';
};

/** What isn't done goes by the code that the server gives it, whatever the status. */
const orCode =
  <Said>(rule: Rule<Said, never>): Rule<Said, string> =>
  (answer) => {
    const reply = rule(anySuccess(answer));
    const code = codeIn(answer.data);
    return reply.is !== 'done' && code ? { is: 'refused', why: code, told: reply.told } : reply;
  };

/** `menuItems` is null where any of them lacks what makes it a menu. */
export type ReadAnalysis = Omit<KioskSourceAnalysis, 'menuItems'> & { menuItems: KioskSourceMenu[] | null };

const NOT_CONFIGURED = 'PDF_FLYER_EVENT_NOT_CONFIGURED';

function analysis(answer: Answer): Reply<ReadAnalysis, typeof NOT_CONFIGURED> {
  if (codeIn(answer.data) === NOT_CONFIGURED) return { is: 'refused', why: NOT_CONFIGURED, told: '' };
  const read = says((found) => ({
    ...(found as KioskSourceAnalysis),
    menuItems: readSourceMenus(found.menuItems),
  }));
  return isRow(answer.data) ? read(anySuccess(answer)) : { is: 'unknown', told: '' };
}

/** Some databases write numbers as text, and an event takes its board's number for one. */
const draftIdOf = (value: SourceDraftId): SourceDraftId =>
  typeof value === 'string' && /^[1-9]\d{0,14}$/.test(value) ? Number(value) : value;

/** The board that the server keeps, and which server that is. */
function readBoard(answer: Row): SCLoadKioskSourceDraft | undefined {
  const draft = readRecord(answer, 'draft') as KioskSourceDraft | null;
  const menus = readSourceMenus(draft?.menus);
  if (!draft || !menus) return undefined;
  return {
    environment: answer.environment as BoardEnvironment,
    draft: {
      ...draft,
      menus,
      draftId: draftIdOf(draft.draftId),
      representativeMenuId: readText(draft, 'representativeMenuId'),
      version: readNumber(draft, 'version') ?? draft.version,
      ...readEach(draft, ['reviewStep'], Number),
      ...readEach(draft, ['menuReviewConfirmed', 'representativeConfirmed'], flagOf),
    },
  };
}

const readJob = (answer: Row) => ({
  ...(answer as Partial<SCLoadMenuImage>),
  width: readNumber(answer, 'width'),
  height: readNumber(answer, 'height'),
  readbackVerified: readFlag(answer, 'readbackVerified'),
});

export const kioskSourceRules = {
  'merchant/kiosk-source/domain': analysis,
  'merchant/kiosk-source/pdf': analysis,
  /** The status stands before the code: whoever helps the merchant asks for both. */
  'merchant/kiosk-source/photo': (answer): Reply<ReadAnalysis, string> => {
    const reply = analysis(answer);
    const isAnswered = anySuccess(answer).status === httpStatusCode.SUCCESS;
    const why = `PHOTO_API_${answer.status}_${codeIn(answer.data) || 'REJECTED'}`;
    return reply.is === 'done' || isAnswered ? reply : { is: 'refused', why, told: '' };
  },
  'merchant/kiosk-source/draft/save': orCode(
    says((answer) => (readFlag(answer, 'readbackVerified') ? readBoard(answer) : undefined)),
  ),
  'merchant/kiosk-source/draft/load': (answer) => says(readBoard)(anySuccess(answer)),
  'merchant/kiosk-source/menu-image/start': orCode(
    says((answer) => (readText(answer, 'jobId') ? (answer as unknown as SCStartMenuImage) : undefined)),
  ),
  'merchant/kiosk-source/menu-image/load': (answer): Reply<ReturnType<typeof readJob>, string> => {
    if (readText(answer.data, 'status') !== 'FAILED') return says(readJob)(anySuccess(answer));
    return { is: 'refused', why: codeIn(answer.data) || 'IMAGE_PREPARATION_FAILED', told: '' };
  },
} satisfies RulesOf<KioskSourceCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends KioskSourceCalls {}
}
