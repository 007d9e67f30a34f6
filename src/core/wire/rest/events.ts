import type { EventId } from '@/core/records/event';
import type { MemberId } from '@/core/records/member';
import type { Coordinate } from '@/core/records/place';
import { type Row, readFlag, readNumber, readText } from '@/core/values/read';
import { byStatus, type Reply, type RulesOf } from '../reply';
import type { Call } from './call';
import type { LoadedEvent } from './eventFields';
import type { LiveEventRow, RewardMarketEventRow } from './eventRow';
import type { NearbyShopRow } from './shopRow';

export interface CSLoadHomeEventList {
  coordinate?: Coordinate | null;
  isNationwide: boolean;
  myId?: MemberId;
  radiusKm?: number;
  traceId?: string;
}

export interface SCLoadHomeEventList {
  favorEventIDList: EventId[];
  hotEventList: RewardMarketEventRow[];
  tagEventList: RewardMarketEventRow[];
  eventList: RewardMarketEventRow[];
}

export interface CSLoadNearbySmallShops {
  coordinate: Coordinate | null;
  radiusKm: number;
  /** The server grew up with several callers: each of these says "one page with everything" to one of its sources. */
  limit: number;
  page: number;
  pageNo: number;
  offset: number;
  start: number;
  pageSize: number;
  numOfRows: number;
  categoryName: string;
  adongCd: string;
  regionHint: string;
  isNationwide: boolean;
}

export interface SCLoadNearbySmallShops {
  ok: boolean;
  /** "SOURCE_UNAVAILABLE" where the public register can't be reached. */
  code: string;
  searchItems: NearbyShopRow[];
  shops: NearbyShopRow[];
  radiusKm: number;
  appliedRadiusKm: number;
  totalWithinRadius: number;
  totalCap: number;
  totalIsCapped: boolean;
  categoryCounts: Record<string, number>;
  dataTrustStatus: string;
  sourceStatus: string;
}

export interface CSLoadEvent {
  rmId: EventId;
  myId?: MemberId;
}

export interface SCLoadEvent extends LoadedEvent {
  isFavor: boolean;
  isRecvPoint: boolean;
  isMyAd: boolean;
  locationShowRange: string;
  rm_state: string;
  election_mode: boolean;
  election_meta: Row;
  electionQuiz: Row;
  reward_enabled: boolean;
  reward_type: string;
  reward_point: number;
  rm_type: string;
  /** "company" introduces a company or a product. */
  communityType?: string | null;
  rm_promotion_label: string;
  benefitAudienceLimit: number | null;
  imageUrls: string[];
  /** What the shop sells by now. */
  menuItems: object[];
  /** Where customers may write to, if the shop wants that. */
  email?: string | null;
  isInquireEmail?: boolean;
  /** An assistant answers customers in the event's chat. */
  aiChatbotPaid?: boolean;
}

/** The same event for its owner's editor. */
export interface SCLoadAdvertiserEditEvent extends LoadedEvent {
  state: string;
  rm_submit_source: string;
  /** Where each picture lies, by its number. */
  imageUrls: string[];
  election_mode: boolean;
  election_meta: Row | null;
  quiz_json: Row | null;
}

export interface CSChangeEventFavor {
  rmId: EventId;
}

export interface SCChangeEventFavor {
  isFavor: boolean;
}

export interface CSCreateChatInquiry {
  rmId: EventId;
}

export interface SCCreateChatInquiry {
  topic: string;
  chatRoomInfo: { createdAt?: string }[];
  advertiserId: MemberId;
  /** What the advertiser's friends see of them. */
  name: string;
  nick: string;
  message: string;
}

export interface CSEventAdvertisement {
  eventId: number;
  userId?: MemberId;
  platform: 'rn';
}

export interface SCEventAdvertisement {
  success: boolean;
  /** The advertisement story. */
  data: Row;
}

export interface CSClaimQuizReward {
  rmId: EventId;
  myId?: MemberId;
  selectedIndex: number;
  /** One opening of the quiz: a repeated claim gets the payment of the first. */
  quizSessionId?: string;
}

/** What both ways of answering a quiz say of the points. */
interface QuizVerdict {
  ok: boolean;
  message: string;
  fail_reason: string;
  code: string;
  duplicateBlocked: boolean;
  pointDelta: number | string;
}

export interface SCClaimQuizReward extends QuizVerdict {
  rewardGranted: boolean;
  result: string;
  correctAnswer: number;
  /** The entry of the point ledger. */
  settlementId: number | string;
  alreadyGranted: boolean;
  salesChannel: string;
  agencyId: number;
}

export interface CSSubmitElectionQuiz {
  rmId: EventId;
  myId?: MemberId;
  answer: number;
  deviceId?: string;
}

export interface SCSubmitElectionQuiz extends QuizVerdict {
  /** The answer is right, but the points wait for a review. */
  rewardHeld: boolean;
}

export interface CSCampaignQuiz {
  rmId: EventId;
  myId?: MemberId;
}

export interface SCCampaignQuiz {
  question: string;
  recommendSelection: string[];
  choices: string[];
}

export interface CSVerifyCampaignQuiz extends CSCampaignQuiz {
  answer: number;
}

export interface SCVerifyCampaignQuiz {
  success: boolean;
  rewardGranted: boolean;
  alreadyGranted: boolean;
  duplicateBlocked: boolean;
  hint: string;
}

export interface SCRewardCampaignQuiz {
  success: boolean;
  rewardGranted: boolean;
  /** "success" or "incorrect". */
  result: string;
  fail_reason: string;
  pointDelta: number;
  rewardPoint: number;
}

/** The list that everybody may read. */
export interface SCLiveEvents {
  ok: boolean;
  events: LiveEventRow[];
}

interface EventCalls {
  'reward-market/live-events': Call<object, SCLiveEvents>;
  loadHomeEventList: Call<CSLoadHomeEventList, SCLoadHomeEventList>;
  loadNearbySmallShops: Call<CSLoadNearbySmallShops, SCLoadNearbySmallShops>;
  loadEvent: Call<CSLoadEvent, SCLoadEvent>;
  loadAdvertiserEditEvent: Call<CSLoadEvent, SCLoadAdvertiserEditEvent>;
  changeEventFavor: Call<CSChangeEventFavor, SCChangeEventFavor>;
  createChatInquiry: Call<CSCreateChatInquiry, SCCreateChatInquiry>;
  'reward-market/event-advertisement': Call<CSEventAdvertisement, SCEventAdvertisement>;
  'rewardMarket/claimQuizReward': Call<CSClaimQuizReward, SCClaimQuizReward>;
  'election/submitQuiz': Call<CSSubmitElectionQuiz, SCSubmitElectionQuiz>;
  'campaign/quiz': Call<CSCampaignQuiz, SCCampaignQuiz>;
  'campaign/quiz/verify': Call<CSVerifyCampaignQuiz, SCVerifyCampaignQuiz>;
  'campaign/quiz/reward': Call<CSCampaignQuiz, SCRewardCampaignQuiz>;
}

/** Either way of answering a quiz may say so under any of these. */
const CAN_SAY_INCORRECT: number[] = [200, 400, 409, 422];

export const isQuizIncorrectResponse = (status: number, body: unknown): boolean =>
  CAN_SAY_INCORRECT.includes(status) &&
  (readText(body, 'result') === 'incorrect' ||
    readText(body, 'fail_reason') === 'QUIZ_INCORRECT' ||
    readText(body, 'code') === 'QUIZ_INCORRECT' ||
    readText(body, 'message') === 'wrong_answer');

interface AcceptedAnswer {
  /** Nothing is paid yet. */
  rewardHeld: boolean;
  message: string;
  pointDelta: number;
}

export const eventRules = {
  'election/submitQuiz': ({
    status,
    data,
  }): Reply<AcceptedAnswer, 'incorrect' | 'duplicate' | 'closed' | 'conflict'> => {
    const reply = byStatus({ 400: 'closed', 409: 'conflict' })({ status, data });
    const { told } = reply;
    if (isQuizIncorrectResponse(status, data)) return { is: 'refused', why: 'incorrect', told };
    if (reply.is === 'refused' && readFlag(data, 'duplicateBlocked')) return { is: 'refused', why: 'duplicate', told };
    if (reply.is !== 'done') return reply;
    const pointDelta = Math.max(0, readNumber(data, 'pointDelta') ?? 0);
    return { ...reply, said: { rewardHeld: readFlag(data, 'rewardHeld'), message: told, pointDelta } };
  },
} satisfies Partial<RulesOf<EventCalls>>;

declare module '@/core/wire/payload' {
  interface RestCalls extends EventCalls {}
}

// The server offers these as well; the app does without them.

export interface CSLoadTagEventList {
  tag: string;
  coordinate: Coordinate;
  isNationwide: boolean;
}

export interface SCLoadTagEventList {
  tagEventList: RewardMarketEventRow[];
}

export type CSLoadEventList = object;
export type SCLoadEventList = Pick<SCLoadHomeEventList, 'eventList' | 'hotEventList' | 'favorEventIDList'>;

export interface CSResetDevEventParticipation {
  rmId: EventId;
  myId: MemberId;
}

export interface CSIsCorrectAnswer {
  answer: number;
  rmId: EventId;
}

export interface CSClaimVisitReward {
  rmId: EventId;
}
