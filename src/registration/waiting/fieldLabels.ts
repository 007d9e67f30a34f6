/*
 * Supplies the wording of registration forms by kind of registration. The offer and period texts
 * are written out here in one set per voice, and `voiceOf` maps a kind to its voice. The
 * advertiser texts are held as pairs of copy keys instead, and a flag picks the shop's or the
 * candidate's key before `t` turns it into words.
 */
import type { RegistrationKind } from '@/eventForm/routeParams';
import { type CopyKey, t } from '@/ui/copy/t';
import { type Voice, voiceOf } from '../parts/stepTexts';

/* The steps that these were written for have words of their own by now: changing one here changes no screen. */

interface OfferLabels {
  productNameLabel: string;
  productNamePlaceholder: string;
  eventNameLabel: string;
  eventNamePlaceholder: string;
  targetLabel: string;
  targetPlaceholder: string;
  methodLabel: string;
  methodPlaceholder: string;
  /**
   * The host is the one in whose name the event is held: a brand, a group or a candidate. The
   * organizer below is asked for separately, and two of the three voices tell the reader that it
   * may be left out.
   */
  hostLabel: string;
  hostPlaceholder: string;
  organizerLabel: string;
  organizerPlaceholder: string;
}

/**
 * Keyed by `Voice`, so a voice added to that type won't compile until it has a full set here.
 */
const EA3_LABELS: Record<Voice, OfferLabels> = {
  reward: {
    productNameLabel: '상품명 (메뉴명)',
    productNamePlaceholder: '판매할 상품명을 입력해주세요',
    eventNameLabel: '이벤트 제목',
    eventNamePlaceholder: '이벤트의 제목을 입력해주세요',
    targetLabel: '대상 고객',
    targetPlaceholder: '예: 전 연령, 가족, 20~30대',
    methodLabel: '참여 방법',
    methodPlaceholder: '예: 매장 방문, 앱에서 쿠폰 다운로드',
    hostLabel: '주최자 / 브랜드',
    hostPlaceholder: '상호명 또는 브랜드명',
    organizerLabel: '주관',
    organizerPlaceholder: '주관사명 (없으면 생략)',
  },
  community: {
    productNameLabel: '모임·행사 이름',
    productNamePlaceholder: '예: 3월 지역 청년 모임, 봄꽃 봉사활동',
    eventNameLabel: '상세 제목',
    eventNamePlaceholder: '이벤트를 더 자세히 설명하는 제목',
    targetLabel: '참여 대상',
    targetPlaceholder: '예: 누구나, 20대 청년, 지역 주민',
    methodLabel: '참여 방법',
    methodPlaceholder: '예: 사전 신청 후 당일 방문, 링크 클릭 후 접수',
    hostLabel: '주최 기관 / 단체',
    hostPlaceholder: '예: 퀼로라 지역문화재단, 마을공동체',
    organizerLabel: '주관 기관',
    organizerPlaceholder: '주관 기관명 (없으면 생략)',
  },
  election: {
    productNameLabel: '홍보 요약',
    productNamePlaceholder: '선거 홍보 내용이나 공약을 요약해주세요',
    eventNameLabel: '선거 행사 제목',
    eventNamePlaceholder: '설명회, 유세, 토론회 등 행사 이름',
    targetLabel: '대상 유권자',
    targetPlaceholder: '예: 지역구 전체 주민, 20~30대 청년',
    methodLabel: '참여 방법',
    methodPlaceholder: '예: 유세장 방문, 온라인 라이브 시청',
    hostLabel: '후보자 / 선거캠프',
    hostPlaceholder: '후보자명 또는 캠프명',
    organizerLabel: '캠프 기관',
    organizerPlaceholder: '운영 기관명',
  },
};

interface PeriodLabels {
  pageTitle: string;
  startLabel: string;
  endLabel: string;
  startAlert: string;
  endAlert: string;
  /**
   * For an end that doesn't come after the start; the two alerts above are for a date that is
   * missing altogether.
   */
  orderAlert: string;
}

/**
 * Builds five texts around one noun: '행사' gives '행사 시작일' and '행사 종료일시를 입력해주세요.' No particle is
 * attached to the noun, so one with or without a final consonant fits. The page title comes in
 * whole because its particle does depend on the word before it, and the order alert names no noun,
 * so it is the same for each voice.
 */
const periodLabels = (pageTitle: string, what: string): PeriodLabels => ({
  pageTitle,
  startLabel: `${what} 시작일`,
  endLabel: `${what} 종료일`,
  startAlert: `${what} 시작일시를 입력해주세요.`,
  endAlert: `${what} 종료일시를 입력해주세요.`,
  orderAlert: '종료일시는 시작일시 이후로 입력해주세요.',
});

const EA5_LABELS: Record<Voice, PeriodLabels> = {
  reward: periodLabels('이벤트 기간을 설정해주세요', '이벤트'),
  community: periodLabels('행사·모임 일정을 설정해주세요', '행사'),
  election: periodLabels('선거 홍보 기간을 설정해주세요', '홍보'),
};

/** The words of the offer and period steps for each kind of registration. */
export const getEA3Labels = (kind: RegistrationKind): OfferLabels => EA3_LABELS[voiceOf(kind)];
export const getEA5Labels = (kind: RegistrationKind): PeriodLabels => EA5_LABELS[voiceOf(kind)];

/** Who advertises: a shop or, in the second place, a candidate. */
const ADVERTISER_LABELS = {
  pageTitleUpdate: ['EVENT_ADD_LABEL_PAGE_TITLE_UPDATE_REWARD', 'EVENT_ADD_LABEL_PAGE_TITLE_UPDATE_ELECTION'],
  sectionTitleInfo: ['EVENT_ADD_LABEL_SECTION_INFO_REWARD', 'EVENT_ADD_LABEL_SECTION_INFO_ELECTION'],
  nameLabel: ['EVENT_ADD_LABEL_NAME_REWARD', 'EVENT_ADD_LABEL_NAME_ELECTION'],
  nameHint: ['EVENT_ADD_LABEL_NAME_HINT_REWARD', 'EVENT_ADD_LABEL_NAME_HINT_ELECTION'],
  addressLabel: ['EVENT_ADD_LABEL_ADDRESS_REWARD', 'EVENT_ADD_LABEL_ADDRESS_ELECTION'],
  addressDetailPlaceholder: ['EVENT_ADD_LABEL_ADDRESS_DETAIL_REWARD', 'EVENT_ADD_LABEL_ADDRESS_DETAIL_ELECTION'],
  homepageLabel: ['EVENT_ADD_LABEL_HOMEPAGE_REWARD', 'EVENT_ADD_LABEL_HOMEPAGE_ELECTION'],
  homepagePlaceholder: ['EVENT_ADD_LABEL_HOMEPAGE_PLACEHOLDER_REWARD', 'EVENT_ADD_LABEL_HOMEPAGE_PLACEHOLDER_ELECTION'],
  promoUrlLabel: ['EVENT_ADD_LABEL_PROMO_URL', 'EVENT_ADD_LABEL_PROMO_URL'],
  promoUrlPlaceholder: ['EVENT_ADD_LABEL_PROMO_URL_PLACEHOLDER', 'EVENT_ADD_LABEL_PROMO_URL_PLACEHOLDER'],
  companyInfoTitle: ['EVENT_ADD_LABEL_COMPANY_INFO_REWARD', 'EVENT_ADD_LABEL_COMPANY_INFO_ELECTION'],
} satisfies Record<string, [shop: CopyKey, candidate: CopyKey]>;

/**
 * Takes its keys from the table, so a new row there becomes a new label here. The function below
 * picks place 1 of each pair in election mode and place 0 otherwise; the promo rows repeat one
 * key, so they read alike in both. Its casts are needed because `Object.entries` and
 * `Object.fromEntries` lose the exact key types.
 */
type AdvertiserLabels = Record<keyof typeof ADVERTISER_LABELS, string>;

/** The words of the forms that ask who advertises. */
export const getEventAddLabels = (isElectionMode: boolean): AdvertiserLabels =>
  Object.fromEntries(
    Object.entries(ADVERTISER_LABELS).map(([label, keys]) => [label, t(keys[isElectionMode ? 1 : 0] as CopyKey)]),
  ) as AdvertiserLabels;
