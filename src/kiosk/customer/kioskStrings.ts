/**
 * Holds the kiosk's labels by language and hands out one set for a locale, Korean when it has
 * none.
 */
const KIOSK_STRINGS = {
  ko: {
    allMenu: '전체 메뉴',
    visitInfo: '방문 정보',
    totalOrder: '총 주문금액',
    preview: '미리보기',
    store: '매장',
    pickup: '포장',
    delivery: '배달',
    reserve: '예약',
    deliveryOk: '배달 가능',
  },
  en: {
    allMenu: 'Full menu',
    visitInfo: 'Visit info',
    totalOrder: 'Total',
    preview: 'Preview',
    store: 'Dine-in',
    pickup: 'Pickup',
    delivery: 'Delivery',
    reserve: 'Reserve',
    deliveryOk: 'Delivery',
  },
  ja: {
    allMenu: '全メニュー',
    visitInfo: '来店情報',
    totalOrder: '合計',
    preview: 'プレビュー',
    store: '店内',
    pickup: 'テイクアウト',
    delivery: '配達',
    reserve: '予約',
    deliveryOk: '配達可',
  },
  zh: {
    allMenu: '全部菜单',
    visitInfo: '到店信息',
    totalOrder: '订单总额',
    preview: '预览',
    store: '堂食',
    pickup: '外带',
    delivery: '外卖',
    reserve: '预约',
    deliveryOk: '可外卖',
  },
};

/**
 * Shaped by the Korean set, so a key missing from another language fails type checking in
 * getKioskStrings.
 */
export type KioskStrings = (typeof KIOSK_STRINGS)['ko'];

/**
 * Looks at own keys only, so a locale such as 'toString' isn't taken for a language.
 */
const isKnown = (locale: string): locale is keyof typeof KIOSK_STRINGS => Object.hasOwn(KIOSK_STRINGS, locale);

/**
 * Only exact keys match: 'en-US' gets Korean, not English.
 */
export const getKioskStrings = (locale = 'ko'): KioskStrings => KIOSK_STRINGS[isKnown(locale) ? locale : 'ko'];
