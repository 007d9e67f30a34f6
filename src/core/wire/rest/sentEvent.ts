import type { MemberId } from '@/core/records/member';
import type { Coordinate } from '@/core/records/place';
import type { Row } from '@/core/values/read';
import type { EventDetails } from './eventFields';
import type { SourceDraftId } from './kioskSource';

/** What every registration says of its event, whoever announces it. */
export interface SentEventDetails extends EventDetails {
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
}

/** What a shop's owner has said yes to. The server compares it with what it knows itself. */
export interface ConfirmedOffer {
  /** "one_plus_one", "two_plus_one" or "free", where no percentage says what is paid. */
  promotionType?: string;
  /** How many customers come first; null for all. */
  benefitAudienceLimit?: number | null;
  /** The shop sells it for the first time: its kiosk takes it up, by the next three. */
  addToKioskMenu?: boolean;
  subject?: string;
  description?: string;
  price?: number | string | null;
}

/** The one thing that a shop's event is about, and its price. The client only proposes prices. */
export interface SentOffer {
  subjectType: 'menu' | 'product' | 'service' | 'general';
  subjectId: string | null;
  noticeTopic: string | null;
  /** "menu:1203" or "general:" and the topic. */
  canonicalSubjectKey: string;
  menuId: string | null;
  menuIds: string[];
  selectedMenuIds: string[];
  kioskId: string | null;
  regularPrice: number | null;
  clientKioskDisplayedPrice: number | null;
  discountRate: number | null;
  discountPrice: number | null;
  pricingSource: string | null;
  pricingValidationStatus: string | null;
  authoritativePriceConfirmed: false;
  originPriceConflict: boolean;
  /** By field: "owner_confirmed", "calculated" or where its value was read. */
  fieldSources: Record<string, string>;
  ownerConfirmedFields: ConfirmedOffer;
  owner_confirmed: ConfirmedOffer;
  submissionStatus: string;
  requestedStatus: string;
}

/** What members are paid for, and how many points. */
interface SentReward {
  reward_enabled: boolean;
  /** "visit" or "quiz". */
  reward_type: string;
  reward_point: number;
}

/** A second number under which somebody answers customers. */
interface SentContact {
  quillora_contact?: { landline: string };
}

/** What a shop sells, or the gathering to which it invites. */
export interface SentShopEvent extends SentEventDetails, SentOffer, SentReward {
  event_kind: 'commerce' | 'community';
  /** Of a gathering: "meeting", "company" and others. */
  community_type?: string;
  election_mode: 0;
  rm_submit_source: 'reward_market';
  election_meta?: SentContact & { quillora_reward?: SentReward };
  /** The order board whose products a company's introduction shows: the company's kiosk sells none of them. */
  sourceDraftId?: SourceDraftId;
}

/** News for the neighbourhood, which pay nothing. */
export interface SentNews extends SentEventDetails {
  rmType: 'public';
  community_type?: string;
  election_mode: 0;
  rm_submit_source: 'region_communication_fab';
  /** Where they belong, and what is shown of them there. */
  election_meta: SentContact & Row;
}

/** The promotion of somebody who stands for election. */
export interface SentPromotion extends SentEventDetails {
  election_mode: 1;
  /** Where it was begun: "nec_api", "election_promo" or "election_tab…". */
  rm_submit_source: string;
  /** The candidate, the party and the constituency. */
  election_meta: Row;
  quiz_json: { question: string; choices: string[]; correctIndex: number };
  electionPromoAutoApprove: boolean;
}

export type CSRegistEvent = SentShopEvent | SentNews | SentPromotion;

type FieldOf<Sent> = Sent extends unknown ? keyof Sent : never;

/** A registration as the server finds it: nobody has checked whose it is, nor what stands in it. */
export type ReceivedEvent = { readonly [Field in FieldOf<CSRegistEvent>]?: unknown };
