/*
 * Holds the fixed wording with which a shop's page presents its goods, one record per category
 * key. `field` builds each extra fact, the records stand in one ordered list, and
 * `getMiniHomeTemplate` finds the record for a key. All of it is constant data, so a lookup has no
 * effect beyond its result.
 */
import type { MiniHomeCategory } from '@/menu/miniHome';

interface ExtraField {
  /** Names the value among an item's extra facts. */
  key: string;
  label: string;
  placeholder: string;
}

/** How the page of one kind of business speaks of what it sells. */
export interface MiniHomeTemplate {
  key: MiniHomeCategory;
  label: string;
  itemSectionLabel: string;
  /** Stands before every price. */
  unitLabel: string;
  /**
   * A key has its meaning only within its template: 'duration' is 소요시간 for beauty but 기간 for
   * education.
   */
  extraFields: readonly ExtraField[];
}

const field = (key: string, label: string, example: string): ExtraField => ({
  key,
  label,
  placeholder: `예: ${example}`,
});

/**
 * Has a name of its own because it is both the first entry of the list and the fallback of the
 * lookup.
 */
const FOOD: MiniHomeTemplate = {
  ...{ key: 'food', label: '음식/분식', itemSectionLabel: '메뉴/가격', unitLabel: '단가' },
  extraFields: [field('spicy', '맵기', '순한맛/보통/매운맛'), field('origin', '원산지', '국내산')],
};

/** In the order in which a merchant chooses among them. */
export const MINI_HOME_TEMPLATES: readonly MiniHomeTemplate[] = [
  FOOD,
  {
    ...{ key: 'cafe', label: '카페/베이커리', itemSectionLabel: '메뉴/가격', unitLabel: '단가' },
    extraFields: [field('size', '사이즈', 'S/M/L'), field('icehot', '타입', 'HOT/ICE')],
  },
  {
    ...{ key: 'beauty', label: '미용/뷰티', itemSectionLabel: '시술/가격', unitLabel: '시술가' },
    extraFields: [field('duration', '소요시간', '40분'), field('style', '스타일', '레이어드 컷')],
  },
  {
    ...{ key: 'repair', label: '수리/서비스', itemSectionLabel: '서비스/요금', unitLabel: '요금' },
    extraFields: [field('visit', '출장비', '5,000원'), field('note', '범위', '부품별 별도')],
  },
  {
    ...{ key: 'education', label: '학원/교육', itemSectionLabel: '과정/수강료', unitLabel: '수강료' },
    extraFields: [field('sessions', '횟수', '주 2회'), field('duration', '기간', '4주')],
  },
  {
    ...{ key: 'lodging', label: '숙박/대여', itemSectionLabel: '객실/요금', unitLabel: '요금' },
    extraFields: [field('capacity', '정원', '2인'), field('checkin', '체크인', '15:00')],
  },
  {
    ...{ key: 'retail', label: '소매/판매', itemSectionLabel: '상품/가격', unitLabel: '가격' },
    extraFields: [field('unit', '단위', '1개/1세트'), field('origin', '원산지', '국내산')],
  },
  {
    ...{ key: 'etc', label: '기타', itemSectionLabel: '상품/가격', unitLabel: '가격' },
    extraFields: [field('note', '추가 정보', '예약 필요')],
  },
];

/**
 * An undefined or unknown key gets FOOD, not the 'etc' entry, so callers need no check for a
 * missing template: 'cafe' gives 카페/베이커리, while 'bakery' would give 음식/분식.
 */
export const getMiniHomeTemplate = (key: string | undefined): MiniHomeTemplate =>
  MINI_HOME_TEMPLATES.find((template) => template.key === key) ?? FOOD;
