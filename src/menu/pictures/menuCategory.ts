import { textOf } from '@/core/values/read';
import { type ContextSource, contextOf } from '../industry/merchantImageContext';
import { resolveIndustryMenuCategory, type ServiceMenuCategory } from '../industry/templatePlaceholder';

/** A dish, or what a shop without dishes sells. */
export type MenuCategoryInfo =
  | {
      category: string;
      emoji: string | null;
      bgColor?: undefined;
      placeholderLabel?: undefined;
      isServiceProduct?: false;
    }
  | ServiceMenuCategory;

/**
 * The first row with a word of the name decides. 면, 전 and 회 count at the end of a word alone: 전복죽 is no pancake,
 * and a course of "4회" no sashimi.
 */
export const MENU_CATEGORY_RULES: readonly (readonly [category: string, emoji: string, words: RegExp])[] = [
  ['noodles', '🍜', /칼국수|국수|소면|냉면|라면|짜장|짬뽕|우동|비빔면|면(?![가-힣])/],
  ['stew', '🍲', /감자탕|해장국|설렁탕|곰탕|육개장|찌개|탕|찜|전골/],
  ['pancake', '🥞', /파전|빈대떡|전병|지짐|부침|전(?![가-힣])/],
  ['dumpling', '🥟', /만두|교자/],
  ['rice', '🍚', /볶음밥|비빔밥|덮밥|솥밥|돌솥|오므라이스|김밥/],
  ['grilled', '🥩', /삼겹살|항정살|오겹살|목살|갈비|불고기|곱창|막창|대창/],
  ['chicken', '🍗', /치킨|닭볶음|순살|반마리|한마리|통닭/],
  ['western', '🍕', /피자|파스타|리조또|스파게티|스테이크|햄버거|샐러드/],
  ['korean', '🥢', /두부|된장|청국장|제육|김치/],
  ['alcohol', '🍺', /소주|맥주|막걸리|동동주|청하|탁주|와인|양주|칵테일/],
  ['beverage', '☕', /음료|주스|커피|아메리카노|라떼|녹차|식혜|수정과|콜라|사이다/],
  ['dessert', '🍰', /케이크|아이스크림|빙수|디저트|마카롱|와플/],
  ['sashimi', '🍣', /초밥|광어|우럭|연어|참치|사시미|(?:^|[^\d])회(?![가-힣])/],
];

export const MENU_CATEGORY_COLORS: Readonly<Record<string, string>> = {
  noodles: '#F59E0B',
  stew: '#DC2626',
  pancake: '#D97706',
  dumpling: '#7C3AED',
  rice: '#059669',
  grilled: '#B45309',
  chicken: '#D97706',
  western: '#2563EB',
  korean: '#16A34A',
  alcohol: '#4338CA',
  beverage: '#0284C7',
  dessert: '#DB2777',
  sashimi: '#0891B2',
};

export const getCategoryColor = (category: string): string => MENU_CATEGORY_COLORS[category] ?? '#6B7280';

/** Without a merchant the name alone has to tell whether it is food at all. */
export function resolveMenuCategory(menuName: unknown, source?: ContextSource): MenuCategoryInfo {
  const name = textOf(menuName);
  const service = resolveIndustryMenuCategory(name, contextOf(source ?? { menuItems: [{ name }] }));
  if (service) return service;
  const [category, emoji] = MENU_CATEGORY_RULES.find(([, , words]) => words.test(name)) ?? ['default', null];
  return { category, emoji };
}
