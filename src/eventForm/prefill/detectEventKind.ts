import { REDUCTION } from '@/core/values/money';
import { numberOf, type Row, readList, readText } from '@/core/values/read';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { CommunityTypeId } from '../communityTypes';

export type EventKind = 'commerce' | 'community';

interface Guess {
  kind: EventKind;
  /** From 0 to 1. */
  confidence: number;
  reason: string;
}

type Weights = [weight: number, words: string][];

/** What an offer with a price is written with. */
const COMMERCE: Weights = [
  [3, '온드레비아 문화상품권 상품권 기프티콘 이용권 할인가 판매가 정가 원판매'],
  [2, '쿠폰 할인 판매 가격 원 주문 예약 배달 메뉴 세트 패키지 입장권 수강권'],
  [1, '교육 온라인강의 음식 카페 베이커리 디저트 치킨 피자 한식 일식 중식 뷔페 고기 포장 매장 오픈'],
];

/** And what notices, gatherings and campaigns are. */
const COMMUNITY: Weights = [
  [3, '선거 후보 캠프 설명회 봉사활동 동호회 플리마켓'],
  [2, '공지 모임 초대 초청 축하 캠페인 봉사 채용 구인 행사 지역 주민 안내 알림'],
  [1, '소식 파티 세미나 강연 마켓 축제 페스티벌 바자 홍보 지지 구직'],
];

type GuessedType = CommunityTypeId | 'election' | 'festival' | 'campaign' | 'invitation' | 'celebration';

/** The first that fits counts. What has no words is for its author to say. */
const WORDS_OF_TYPES: Record<GuessedType, string | null> = {
  election: '선거 후보 캠프 홍보 지지',
  festival: '축제 페스티벌 마켓 플리마켓 바자',
  campaign: '캠페인 봉사',
  hiring: '채용 구인',
  invitation: '초대 초청 웨딩 돌잔치',
  celebration: '축하 생일 기념',
  meeting: '모임 소모임 동호회 스터디',
  notice: '공지 안내 알림 소식 설명회',
  seeking: null,
  trade: null,
  property: null,
  company: null,
};

const TRADES: [EventKind, string][] = [
  [
    'commerce',
    '음식 카페 베이커리 디저트 치킨 피자 한식 일식 중식 분식 술집 뷔페 미용 네일 쇼핑 의류 상품 판매 서비스 학원 교육',
  ],
  ['community', '기관 단체 협회 복지관 주민센터 도서관 종교 교회 성당 절 봉사 캠페인'],
];

/** How sure a kind of photo makes us that the shop sells something. */
const PHOTO_CONFIDENCE: Record<string, number> = {
  menu_partial: 0.9,
  receipt: 0.85,
  receipt_biz_stamp: 0.7,
  storefront: 0.6,
};

const found = (words: string, text: string) => words.split(' ').filter((word) => text.includes(word));

const score = (weights: Weights, text: string) =>
  weights.reduce((sum, [weight, words]) => sum + weight * found(words, text).length, 0);

interface EventTexts {
  productName?: string;
  categoryName?: string;
  introduce?: string;
  hasKioskId?: boolean;
  isElectionMode?: boolean;
}

/** Guesses from what the advertiser wrote whether an event sells something. */
export function detectEventKind(texts: EventTexts): Guess {
  const { productName = '', categoryName = '', introduce = '' } = texts;
  if (texts.isElectionMode) return { kind: 'community', confidence: 1, reason: 'election_mode' };
  if (texts.hasKioskId) return { kind: 'commerce', confidence: 0.95, reason: 'kiosk_linked' };
  const text = `${productName} ${categoryName} ${introduce}`.toLowerCase();
  const commerce = score(COMMERCE, text);
  const community = score(COMMUNITY, text);
  const higher = Math.max(commerce, community);
  if (higher === 0) return { kind: 'commerce', confidence: 0, reason: 'no_signal' };
  const confidence = (higher / (commerce + community)) * Math.min(higher / 6, 1);
  return {
    kind: commerce >= community ? 'commerce' : 'community',
    confidence: Math.round(confidence * 100) / 100,
    reason: 'keyword_match',
  };
}

const SELLS = new RegExp(`${REDUCTION}|상품|메뉴|판매|쿠폰`);

/** The kind as its advertiser calls it; null where they name none. In "직원 채용" 원 is no price. */
export function kindCalled(answer: string): EventKind | null {
  if (SELLS.test(answer)) return 'commerce';
  if (answer.includes('모집') || score(COMMUNITY, answer) > 0) return 'community';
  return score(COMMERCE, answer) > 0 ? 'commerce' : null;
}

export function detectCommunityType({ productName = '', categoryName = '', isElectionMode }: EventTexts): string {
  if (isElectionMode) return 'election';
  const text = `${productName} ${categoryName}`.toLowerCase();
  return Object.entries(WORDS_OF_TYPES).find(([, words]) => words && found(words, text).length > 0)?.[0] ?? '';
}

/** A guess is shown as a recommendation unless it is "low". */
export function confidenceLevel(confidence: number): 'high' | 'medium' | 'low' {
  if (confidence >= 0.7) return 'high';
  return confidence >= 0.4 ? 'medium' : 'low';
}

/** What the photos of a menu or a shop have told. */
export interface PhotoSignals {
  menuItems?: unknown[];
  homepageData?: Row;
  storeInfo?: Row;
  merchantCategory?: string;
  imageType?: string;
  rawText?: string;
  hasKioskId?: boolean;
  isElectionMode?: boolean;
}

interface PhotoGuess {
  eventKind: EventKind;
  communityType: string;
  confidence: number;
  reason: string;
  source: 'ocr_pipeline';
}

const LONGEST_TEXT = 200;

/** The first sign that says something decides. */
function guessFromPhotos(signals: PhotoSignals): Guess & { communityType?: string } {
  const { homepageData, storeInfo, merchantCategory = '', imageType = '', isElectionMode } = signals;
  if (isElectionMode) return { kind: 'community', communityType: 'election', confidence: 1, reason: 'election_mode' };

  const menuItems = signals.menuItems ?? readList(homepageData, 'menuItems');
  const priced = menuItems.filter((item) => (numberOf(readText(item, 'price', 'unitPrice')) ?? 0) > 0).length;
  if (priced > 0) {
    const confidence = priced < 3 ? 0.75 : Math.min(0.97, (70 + 3 * priced) / 100);
    return { kind: 'commerce', confidence, reason: 'menu_items_with_price' };
  }
  const trade = TRADES.find(([, words]) => found(words, merchantCategory).length > 0)?.[0];
  if (trade) {
    const communityType = detectCommunityType({ categoryName: merchantCategory });
    return { kind: trade, communityType, confidence: 0.72, reason: 'merchant_category' };
  }
  const ofPhoto = PHOTO_CONFIDENCE[imageType];
  if (ofPhoto) return { kind: 'commerce', confidence: ofPhoto, reason: `image_type:${imageType}` };

  const productName = readText(storeInfo, 'businessName') || readText(homepageData, 'businessName');
  const introduce = (signals.rawText?.trim() || readText(homepageData, 'rawText')).slice(0, LONGEST_TEXT);
  const texts = { productName, categoryName: merchantCategory, introduce, hasKioskId: signals.hasKioskId };
  const ofTexts = detectEventKind(texts);
  if (confidenceLevel(ofTexts.confidence) !== 'low') {
    return { ...ofTexts, communityType: detectCommunityType(texts), reason: `text_analysis:${ofTexts.reason}` };
  }
  if (menuItems.length > 0) return { kind: 'commerce', confidence: 0.55, reason: 'menu_items_no_price' };
  return { kind: 'commerce', confidence: 0, reason: 'no_ocr_signal' };
}

export function detectEventKindFromOcr(signals: PhotoSignals): PhotoGuess {
  const { kind: eventKind, communityType = '', confidence, reason } = guessFromPhotos(signals);
  const type = eventKind === 'community' ? communityType : '';
  return { eventKind, communityType: type, confidence, reason, source: 'ocr_pipeline' };
}

/** Hands a guess that is worth something to the first step, which chooses the kind by it. */
export function injectEventKindToNavParams(params: EventAddRouteParams, signals: PhotoSignals): EventAddRouteParams {
  const { eventKind, communityType, confidence } = detectEventKindFromOcr(signals);
  if (confidenceLevel(confidence) === 'low') return params;
  return { ...params, eventKind, communityType, eventKindOcrConfidence: confidence };
}
