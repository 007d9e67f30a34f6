import { extractFavorEventIdList } from '@/core/http/lists';
import { toldReason } from '@/core/http/toldReason';
import type { EventId } from '@/core/records/event';
import type { MemberId } from '@/core/records/member';
import type { Coordinate } from '@/core/records/place';
import { isRow, type Row, readAnswer, readFlag, readRecord, readRows, readText, textOf } from '@/core/values/read';
import { httpStatusCode } from '../httpStatusCode';
import { affirms, anySuccess, byStatus, lists, mustList, type Reply, type RulesOf, says } from '../reply';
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
  /** Whether they are known there by the name of the event alone, and tell it as a neighbour. */
  namedByPost?: boolean;
  isNeighbour?: boolean;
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
}

/** The events of a place, and those among them that the member marked; null where the answer doesn't say. */
interface HomeEvents {
  events: (RewardMarketEventRow & Row)[];
  marked: string[] | null;
}

/** Where a member writes to an event's advertiser. */
interface InquiryRoom {
  topic: string;
  isKnown: boolean;
  advertiserId: string;
  name: string;
  nick: string;
  about: string;
  createdAt: string;
  namedByPost: boolean;
  isNeighbour: boolean;
}

export const eventRules = {
  'reward-market/live-events': (answer): Reply<(LiveEventRow & Row)[]> => {
    const isOpen = affirms('ok')(answer);
    return isOpen.is === 'done' ? mustList<LiveEventRow>('events')(anySuccess(answer)) : isOpen;
  },
  loadHomeEventList: (answer): Reply<HomeEvents, 'none'> => {
    const reply = lists<RewardMarketEventRow>('items', 'eventList', 'tagEventList')(anySuccess(answer));
    const marked = extractFavorEventIdList(answer.data)?.map(textOf) ?? null;
    return reply.is === 'done' ? { ...reply, said: { events: reply.said, marked } } : reply;
  },
  // Which shops count, and what it means where there are none, is read from all that the answer says.
  loadNearbySmallShops: (answer): Reply<Row> => {
    const { status, data } = answer;
    const isTold = status === httpStatusCode.SUCCESS || readText(data, 'code') === 'SOURCE_UNAVAILABLE';
    return isTold && isRow(data) ? { is: 'done', said: data, told: '' } : { is: 'unknown', told: toldReason(data) };
  },
  loadEvent: says((event) => event, { 404: 'gone' }),
  loadAdvertiserEditEvent: says((event) => event, { 404: 'gone' }),
  changeEventFavor: says((answer) => readAnswer(answer, 'isFavor') ?? undefined),
  // Who has written to the advertiser before is told the same room under 404.
  createChatInquiry: (answer): Reply<InquiryRoom, 'told'> => {
    const { status, data } = answer;
    const topic = readText(data, 'topic');
    const isKnown = status === httpStatusCode.NOTFOUND && topic !== '';
    const reply = byStatus({ 400: 'told' })(answer);
    if (reply.is !== 'done' && !isKnown) return reply;
    if (!topic) return { is: 'unknown', told: reply.told };
    const room = {
      topic,
      isKnown,
      advertiserId: readText(data, 'advertiserId'),
      name: readText(data, 'name'),
      nick: readText(data, 'nick', 'name'),
      about: readText(data, 'message'),
      createdAt: readText(readRows(data, 'chatRoomInfo')[0], 'createdAt'),
      namedByPost: readFlag(data, 'namedByPost'),
      isNeighbour: readFlag(data, 'isNeighbour'),
    };
    return { is: 'done', said: room, told: '' };
  },
  'reward-market/event-advertisement': says((answer) =>
    readFlag(answer, 'success') ? (readRecord(answer, 'data') ?? undefined) : undefined,
  ),
} satisfies RulesOf<EventCalls>;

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

export interface CSClaimVisitReward {
  rmId: EventId;
}
