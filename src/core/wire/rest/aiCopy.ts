import type { EventId } from '@/core/records/event';
import type { MemberId } from '@/core/records/member';
import type { Call } from './call';
import type { EventTerms } from './eventFields';

export interface CSRecommendTitleFromGPT {
  keyword: string;
  traceId?: string;
}

export interface SCRecommendTitleFromGPT {
  recommendTitle: unknown[];
}

/** The draft as it stands, so that the text fits what is already filled in. */
export interface CSRecommendCopywriteFromGPT extends Partial<EventTerms> {
  keyword: string;
  category?: string;
  locationShowRange?: string;
  /** Empty while the advertiser hasn't said. */
  isExceptProduct?: boolean | '';
  originPrice?: number | string | null;
  salePercent?: number | string | null;
  salePrice?: number | string | null;
}

export interface SCRecommendCopywriteFromGPT {
  recommendCopywrite: string;
}

export type CSRecommendIntroduceFromGPT = CSRecommendCopywriteFromGPT;

export interface SCRecommendIntroduceFromGPT {
  recommendIntroduce: string;
}

export interface CSRecommendSelectionFromGPT {
  rmId: EventId;
  myId?: MemberId;
}

export interface SCRecommendSelectionFromGPT {
  /** "fallback_db" for a stored question. */
  quizSource: string;
  selectedSubject: string;
  recommendSelection: string[];
}

/** An event as the server imagines it; any of it may be missing. */
export interface AIEventResult {
  title: string;
  copywrite: string;
  introduce: string;
  productName: string;
  originPrice: number | string;
  salePrice: number | string;
  startDate: string;
  endDate: string;
  openHour: string;
  closeHour: string;
  /** The event is about something that has no price. */
  isExceptProduct: boolean;
  name: string;
  target: string;
  method: string;
  host: string;
  organizer: string;
  benefit: string[];
  /** "commercial", "public", "personal" or "campaign". */
  rmType: string;
}

/** What an advertiser wants to read about their general event, in their own words. */
export interface CSEventInstructions {
  myId: MemberId;
  instruction: string;
  /** The event's title may be empty still. */
  context: { title: string };
  autoSubmit: false;
}

export interface SCEventInstructions {
  ok: true;
  reviewStatus: 'pending';
  autoSubmit: false;
  copy: string;
  introduction: string;
  features: string;
  /** What the shop's order board could show beside the event. */
  kioskSuggestions: { name: string; sourceProductId: string }[];
}

interface AiCopyCalls {
  aiGenerateEvent: Call<FormData, AIEventResult>;
  'ai/event-instructions': Call<CSEventInstructions, SCEventInstructions>;
  recommendTitleFromGPT: Call<CSRecommendTitleFromGPT, SCRecommendTitleFromGPT>;
  recommendCopywriteFromGPT: Call<CSRecommendCopywriteFromGPT, SCRecommendCopywriteFromGPT>;
  recommendIntroduceFromGPT: Call<CSRecommendIntroduceFromGPT, SCRecommendIntroduceFromGPT>;
  recommendSelectionFromGPT: Call<CSRecommendSelectionFromGPT, SCRecommendSelectionFromGPT>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends AiCopyCalls {}
}
