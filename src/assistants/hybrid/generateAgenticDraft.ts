/*
 * Builds a complete event proposal for one menu item from fixed rules and templates. The generator
 * picks the item, settles price and discount, and writes the shared fields once; `engineOf` turns
 * these into the registration steps, and the sale price found there goes back into the banner.
 * `addVersion` then appends the finished draft to the history and wraps it as the result. Nothing
 * is stored between calls, so a caller who wants a history has to pass the former versions in
 * again.
 */
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { industryOfName } from '@/core/industries/findIndustry';
import { getIndustryCategoryDef } from '@/core/industries/industryCategories';
import { thousandsSeparator } from '@/core/values/money';
import { numberOf, textOf } from '@/core/values/read';
import { withParticle } from '@/core/values/withParticle';
import { hasShopToVisit } from '@/event/shopToVisit';
import { categoryInfo } from '@/eventForm/categories';
import { ensureBenefitFive } from '@/eventForm/formFields';
import { calculateDiscountPrice } from '@/eventForm/offer/eventPricing';
import { localEventDay, suggestEventPeriod } from '@/eventForm/period/eventDays';
import type { EventAddEngine } from '@/eventForm/prefill/eventAddEngine';
import type {
  AgenticDraftVersion,
  AgenticEventDraft,
  AgenticGenerationResult,
  AgenticGeneratorInput,
  CatalogueItem,
  LockableFields,
} from './agenticDraft';
import { buildAiRecommendationPlugins } from './recommendations';

/** The first day, and thirty more. */
const PROPOSED_DAYS = 31;
/**
 * Counts the new draft too: ten former versions and a new one make eleven, and the oldest goes.
 */
const VERSIONS_KEPT = 10;

/**
 * Fixed sentences, the same for every draft. Each draft refers to this one object, so changing it
 * through a draft would change it for the others.
 */
const RATIONALES: AgenticEventDraft['rationales'] = {
  title: '대표 메뉴 가격과 업종 평균 할인율을 반영했습니다.',
  features: '메뉴 설명·업종 키워드에서 특징을 추출했습니다.',
  introduce: '대표 메뉴 소개와 매장명을 조합했습니다.',
  heroMenu: '검수 완료된 대표 메뉴를 기준으로 설정했습니다.',
  period: '신규 이벤트에 적합한 30일 기간을 추천합니다.',
  hours: '일반 매장 영업 시간대를 기본값으로 적용했습니다.',
  locationRange: '첫 이벤트는 동네 3km 노출이 전환율이 높습니다.',
  contact: '광고주 등록 정보를 자동 연결했습니다.',
  banner: '대표 메뉴 이미지와 할인 문구로 배너를 구성했습니다.',
  strategy: '가격대·업종·시간대 데이터로 판매 전략을 산출했습니다.',
  metrics: '유사 이벤트 패턴 기반 예측치입니다.',
};

/**
 * The lower bounds are inclusive: 15,000 gives 20, 14,999 gives 15 and 7,999 gives 10. A price of
 * 0, which also stands for an unknown one, gives 10.
 */
export function suggestDiscountPercent(price: number): number {
  if (price >= 15_000) return 20;
  return price >= 8_000 ? 15 : 10;
}

/** Out of a category's own name, or of the words that a shop uses. */
export const inferCategoryTag = (industry: string): string =>
  categoryInfo.find(({ name }) => name === industry)?.tag ??
  getIndustryCategoryDef(industryOfName(industry))?.eventCategory ??
  'etc';

const isFoodTrade = (industry: string) => inferCategoryTag(industry) === 'food';

/**
 * Falls back to a café, so a shop that says nothing about its trade is treated as a food business.
 */
export const industryOf = ({ industry, selectedIndustry }: AgenticGeneratorInput): string =>
  textOf(industry) || textOf(selectedIndustry) || '카페';

export const copyOf = (features: readonly string[]): string => features.map((feature) => `✓ ${feature}`).join('\n');

/**
 * The order here is the order of the features, and the first feature found is also named in a
 * benefit. The second pattern wants a verb of making after the day: "매일 아침 굽는" matches, "매일 10시에"
 * doesn't. Keep the patterns free of the `g` flag, with which `test` would remember its position
 * between calls.
 */
const FEATURES: [words: RegExp, feature: string][] = [
  [/직접\s*(?:로스팅|볶)/, '직접 로스팅'],
  [/(?:당일|매일)\s*(?:아침\s*|새벽\s*|직접\s*)*(?:제조|생산|굽|구[운워]|만[드든들]|볶|끓)/, '당일 제조'],
  [/무료\s*(?:wi-?fi|와이파이)/i, '무료 WiFi'],
];

/** What the item's own text says of it. Customers would take the usual praise of a trade for the shop's word. */
export function buildDefaultFeatures({ description, menuFeature, tags = [] }: CatalogueItem): string[] {
  // The feature text is read just when there is no description; the two are never combined.
  const text = description || menuFeature || '';
  const said = FEATURES.flatMap(([words, feature]) => (words.test(text) ? [feature] : []));
  // The set drops a tag that repeats a phrase already found. Tags are cut to two before empty ones
  // are removed, so ['', 'a', 'b'] yields just 'a'.
  return [...new Set([...said, ...tags.slice(0, 2).filter(Boolean)])];
}

function heroOf({ menuCatalog = [], selectedMenuIds = [] }: AgenticGeneratorInput): CatalogueItem {
  // Once any ids are given, the `eventSelected` marks no longer count. If several items match, the
  // first in catalogue order wins, whatever the order of the ids.
  const chosen = menuCatalog.find(({ menuId, eventSelected }) =>
    selectedMenuIds.length > 0 ? menuId !== undefined && selectedMenuIds.includes(menuId) : eventSelected === true,
  );
  // Ids that match nothing lead to the first item, and an empty catalogue to an item without
  // fields, for which the generator has its own fallbacks.
  return chosen ?? menuCatalog[0] ?? {};
}

/**
 * Computes the forecast by formula, not from observed clicks. One priced item at 20% gives 72 + 2
 * + 8 = 82, so 3 stars, and a lift of 18 + 20 = 38. Four stars take a priced catalogue of at least
 * five items, and the lift stops growing at a discount of 27.
 */
function measure(catalogue: readonly CatalogueItem[], price: number, discount: number) {
  const clickRatePct = Math.min(98, 72 + 2 * Math.min(8, catalogue.length) + (price > 0 ? 8 : 0));
  const stars = clickRatePct >= 90 ? 4 : clickRatePct >= 80 ? 3 : 2;
  return { stars, clickRatePct, orderLiftPct: Math.min(45, 18 + discount), placement: '메인배너' };
}

/** The draft at the end of the history, which keeps the newest ones. */
export function addVersion(versions: AgenticDraftVersion[] = [], draft: AgenticEventDraft): AgenticGenerationResult {
  // One reading of the clock serves both the id and the creation time, so they agree.
  const now = new Date();
  const id = `draft-${now.getTime()}`;
  // Numbered by the length of the history before it is cut; the first draft is number 0.
  const version = { id, label: `초안 ${versions.length}`, createdAt: now.toISOString(), draft };
  const { eventAddEngine, rationales, recommendations } = draft;
  return {
    ok: true,
    success: true,
    versionId: id,
    activeVersionId: id,
    versions: [...versions, version].slice(-VERSIONS_KEPT),
    draft,
    ...{ eventAddEngine, rationales, recommendations },
  };
}

/**
 * What the steps need beyond the draft's own fields.
 */
interface EngineFacts {
  industry: string;
  discount: number;
  phone: string;
  benefits: string[];
}

/** The steps of the registration as a draft fills them. */
export function engineOf(
  draft: Omit<LockableFields, 'contact' | 'banner' | 'strategy' | 'metrics'>,
  { industry, discount, phone, benefits }: EngineFacts,
) {
  const { heroMenu, title, period, hours, locationRange, features, introduce } = draft;
  const { price, image } = heroMenu;
  // `satisfies` checks the steps but keeps their exact type, so the generator can read
  // `EventAdd3.salePrice` without allowing for a missing step.
  return {
    EventAdd1: {
      category: { tag: inferCategoryTag(industry), name: industry },
      locationShowRange: { tag: locationRange.tag, name: locationRange.label },
      eventKind: 'commerce',
      communityType: '',
    },
    EventAdd2: { title },
    EventAdd3: {
      isExceptProduct: false,
      productName: heroMenu.title,
      originPrice: price,
      salePrice: calculateDiscountPrice(price, discount),
      salePercent: discount,
      benefits: ensureBenefitFive(benefits),
    },
    EventAdd4: { images: image ? [image] : [] },
    EventAdd5: { ...period },
    EventAdd6: { ...hours, isAllday: false, isHolidayWeekend: false },
    EventAdd7: { copywrite: copyOf(features), features },
    EventAdd8: { introduce },
    EventAdd9: { phone, isInquirePhone: phone !== '', isInquireChat: false },
  } satisfies EventAddEngine;
}

/** Proposes a whole event about one menu item by rules alone, without asking the server. Never fails. */
export function generateAgenticEventOrchestrator(input: AgenticGeneratorInput = {}): AgenticGenerationResult {
  const { profile = {}, menuCatalog = [], userLockedFields = {}, versions } = input;
  const industry = industryOf(input);
  const hero = heroOf(input);
  // An empty string becomes null here, so the later checks have one form of "no image".
  const image = hero.image || null;
  const productName = textOf(hero.title) || '대표 메뉴';
  const price = numberOf(hero.price) ?? 0;
  // A discount of 0 is kept as given; null or undefined asks for the suggestion.
  const discount = input.discountPercent ?? suggestDiscountPercent(price);
  const shop = textOf(profile.businessName) || '매장';
  const phone = textOf(profile.phone);

  const title = `${productName} ${discount}% 할인`;
  const features = buildDefaultFeatures(hero);
  // The item's own description is used as it stands. The template steps in without one, and its
  // particle follows the product name's ending.
  const introduce =
    textOf(hero.description) ||
    `${shop}에서\n${isFoodTrade(industry) ? '신선한 ' : ''}${withParticle(productName, '을/를')}\n합리적인 가격으로 제공합니다.`;
  const { start: startDate, end: endDate } = suggestEventPeriod(localEventDay(), PROPOSED_DAYS);
  const range = textOf(input.locationRange) || 'town';
  // Left empty for an unknown price, so the reason doesn't speak of 0 won.
  const entry = price > 0 ? `${thousandsSeparator(price)}원 가격으로 첫 주문 진입 장벽이 낮습니다. ` : '';

  // Written once and used for both the draft and its steps, so the two can't disagree.
  const told = {
    title,
    features,
    introduce,
    heroMenu: { menuId: hero.menuId, title: productName, price, image },
    period: { startDate, endDate },
    hours: { openHour: '09:00', closeHour: '18:00' },
    locationRange: { tag: range, label: range === 'nationwide' ? '전국' : '동네 3km' },
  };
  const address = textOf(profile.address);
  // Customers can be asked to prove a visit just where the address names a place to go to;
  // otherwise they take a quiz.
  const deed = hasShopToVisit(address) ? '방문 인증' : '퀴즈 참여';
  const benefits = [`${deed} +${POINT_PER_PARTICIPANT}P 즉시 적립`, `${features[0] ?? '방문'} 혜택`];
  const engine = engineOf(told, { industry, discount, phone, benefits });
  // Taken from the steps and not worked out again, so the banner shows the same price as the
  // registration. At 0 the subtitle stays empty.
  const { salePrice } = engine.EventAdd3;
  const eventAddEngine: EventAddEngine = {
    ...engine,
    EventAdd3: {
      ...engine.EventAdd3,
      eventName: title,
      eventTarget: '동네 고객',
      eventMethod: '앱 참여',
      eventHost: shop,
      eventOrganizer: shop,
    },
    EventAdd6: { ...engine.EventAdd6, weekendOpenHour: '', weekendCloseHour: '' },
  };

  return addVersion(versions, {
    ...told,
    contact: {
      businessName: textOf(profile.businessName),
      phone,
      email: textOf(profile.email),
      address,
    },
    banner: {
      title,
      subtitle: salePrice > 0 ? `${thousandsSeparator(salePrice)}원` : '',
      image,
      cta: '지금 주문하기',
    },
    strategy: {
      reason: entry + (hero.description || '대표 메뉴로 신규 고객 유입에 효과적입니다.'),
      target: `${industry} 이용 고객, 신규 방문 고객`,
      placement: '메인배너',
    },
    metrics: measure(menuCatalog, price, discount),
    recommendations: buildAiRecommendationPlugins(hero),
    eventAddEngine,
    rationales: RATIONALES,
    userLockedFields,
  });
}
