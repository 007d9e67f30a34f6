import type { EventId } from '@/core/records/event';
import type { MemberId } from '@/core/records/member';
import type { Coordinate } from '@/core/records/place';
import type { Row } from '@/core/values/read';
import { byStatus, type RulesOf } from '../reply';
import type { Call } from './call';
import type { EventDetails } from './eventFields';
import type { SourceDraftId } from './kioskSource';

/** The part that every registration carries; its flow adds more. */
export interface CSRegistEvent extends EventDetails {
  /** The server knows a repeated registration by it, and answers it with its first event. */
  traceId: string;
  id: MemberId;
  coordinate: Coordinate;
  youtubeUrl: (string | null)[];
  tag: string | null;
  locationShowRange: string | null;
  /** How far around the shop an event of its town is shown. */
  radiusKm?: number;
  /** Empty for news and candidates, who aren't asked whether they sell something. */
  isExceptProduct: boolean | '';
  /** Whether the shop has a logo, sent along or not. */
  isSetLogo: boolean;
  /** How many pictures the advertiser chose; as many come with it. */
  requestedImageCount: number;
  /** "ai_chatbot_paid", "chat", "mobile" and "landline", as far as customers may use them. */
  inquiryChannels: string[];
  aiChatbotPaid: boolean;
  email: string | null;
  isInquireEmail: boolean;
  landlineNumber: string | null;
  /** The order board whose products a company's introduction shows: the company's kiosk sells none of them. */
  sourceDraftId?: SourceDraftId;
}

/** The event as it was taken, and how its review stands. */
export interface SCRegistEvent {
  success: boolean;
  rmId: EventId;
  /** "pending" or "review" until somebody has approved it. */
  rm_state: string;
  /** What became of the pictures, such as "PARTIAL_IMAGE_SUCCESS_PENDING". */
  code: string;
  message: string;
  title: string;
  isExceptProduct: boolean;
  businessName: string;
  productName: string | null;
  image: string;
  originPrice: number | string | null;
  salePrice: number | string | null;
  rm_promotion_label: string;
  startDate: string;
  endDate: string;
  imageNum: number;
  /** The addresses of the pictures that were kept. */
  rm_images: string[];
  requestedImageCount: number;
  savedImageCount: number;
  pendingReview: boolean;
  reviewQueuePosition: number;
  pendingReviewTotal: number;
}

export interface CSEditEvent extends EventDetails {
  rmId: EventId;
  id: MemberId;
  /** Left out where the server has none either. */
  coordinate?: Coordinate;
  youtubeUrl: (string | null)[];
  election_mode: boolean;
  election_meta: Row | null;
  quiz_json: Row | null;
  imageKey: string;
  imageNum: number;
}

export type SCEditEvent = object;

export interface CSExtendEventDate {
  rmId: EventId;
  startDate: string;
  endDate: string;
}

export type SCExtendEventDate = object;

export interface CSDeleteEvent {
  myId: MemberId;
  rmId: EventId;
}

export type SCDeleteEvent = object;

/** Whether the member may register an event now. Any of the three flags says yes. */
export interface PossibleEventAddResponse {
  allow: boolean;
  ok: boolean;
  success: boolean;
  /** "INSUFFICIENT_INCENTIVE", "INSUFFICIENT_AD_BALANCE" or another reason. */
  code: string;
  message: string;
}

interface RegistrationCalls {
  isPossibleEventAdd: Call<{ myId: MemberId }, PossibleEventAddResponse>;
  registEvent: Call<FormData, SCRegistEvent>;
  editEvent: Call<FormData, SCEditEvent>;
  extendEventDate: Call<CSExtendEventDate, SCExtendEventDate>;
  deleteEvent: Call<CSDeleteEvent, SCDeleteEvent>;
}

/** Whoever sends these again changes nothing twice: a failure of the server's own is one, and needs no looking into. */
const changed = byStatus({ 500: 'failed' });

export const registrationRules = {
  editEvent: changed,
  extendEventDate: changed,
  deleteEvent: changed,
} satisfies Partial<RulesOf<RegistrationCalls>>;

declare module '@/core/wire/payload' {
  interface RestCalls extends RegistrationCalls {}

  interface FormPayloads {
    CSRegistEvent: CSRegistEvent;
    CSEditEvent: CSEditEvent;
  }
}
