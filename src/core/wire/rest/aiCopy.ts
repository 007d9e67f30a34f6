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
}

interface AiCopyCalls {
  aiGenerateEvent: Call<FormData, AIEventResult>;
  recommendTitleFromGPT: Call<CSRecommendTitleFromGPT, SCRecommendTitleFromGPT>;
  recommendCopywriteFromGPT: Call<CSRecommendCopywriteFromGPT, SCRecommendCopywriteFromGPT>;
  recommendIntroduceFromGPT: Call<CSRecommendIntroduceFromGPT, SCRecommendIntroduceFromGPT>;
  recommendSelectionFromGPT: Call<CSRecommendSelectionFromGPT, SCRecommendSelectionFromGPT>;
}

declare module '@/core/wire/payload' {
  interface RestCalls extends AiCopyCalls {}
}
