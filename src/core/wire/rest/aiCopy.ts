import type { EventId } from '@/core/records/event';
import type { MemberId } from '@/core/records/member';
import { readList, readText } from '@/core/values/read';
import { affirms, byStatus, type Reply, type Rule, type RulesOf, says } from '../reply';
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

const readEvent = says((event) => event as Partial<AIEventResult>);

/** Writers answer in many shapes, bare lists and texts among them: whoever shows a text finds it there. */
const written: Rule<unknown, never> = (answer) => {
  const reply = byStatus()(answer);
  return reply.is === 'done' ? { ...reply, said: answer.data } : reply;
};

export const aiCopyRules = {
  /** It may hold no more than what one step of a registration has asked for. */
  aiGenerateEvent: (answer): Reply<Partial<AIEventResult>> => {
    const reply = readEvent(answer);
    const texts = readText(answer.data, 'title', 'productName', 'name', 'copywrite', 'introduce');
    const times = readText(answer.data, 'startDate', 'endDate', 'openHour', 'closeHour');
    return reply.is === 'done' && !texts && !times ? { is: 'unknown', told: reply.told } : reply;
  },
  'ai/event-instructions': affirms('ok', { 503: 'notOffered', notOffered: 'notOffered' }),
  recommendTitleFromGPT: written,
  recommendCopywriteFromGPT: written,
  recommendIntroduceFromGPT: written,
  recommendSelectionFromGPT: says((quiz) => ({
    isStored: readText(quiz, 'quizSource') === 'fallback_db',
    subject: readText(quiz, 'selectedSubject'),
    choices: readList(quiz, 'recommendSelection'),
  })),
} satisfies RulesOf<AiCopyCalls>;

declare module '@/core/wire/payload' {
  interface RestCalls extends AiCopyCalls {}
}
