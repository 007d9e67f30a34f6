/*
 * Holds the table of trades that a merchant can be sorted into, along with the word lists that
 * point to them. Each entry joins what the owner reads, what is sold and one pattern for each kind
 * of evidence. The keys, their type and the lookup are derived from that one table, so a new trade
 * is added there and nowhere else. The dish tables below refer back to those keys. Their patterns
 * carry no g flag, so unlike the ones in the table they keep no position and can be used with
 * `test` again and again. Order matters in the table and in the fallback lists.
 */
import type { IndustryVertical, ProductType } from './productTypes';

/** All are counted with `match`: `test` would go on where it last stopped. */
type IndustryPatterns = Readonly<Record<'bizReg' | 'menuBoard' | 'card' | 'homepage' | 'menu', RegExp>>;

/**
 * Every entry of the table is checked against this shape through `satisfies`, which leaves the
 * literal types of the entry intact. Readonly holds for the compiler only, and the RegExp objects
 * inside still carry a `lastIndex` that changes when they are run with `test` or `exec`.
 */
export interface IndustryCategoryDef {
  /** As the owner reads it. */
  readonly label: string;
  /**
   * A finished Korean sentence with its full stop, whereas the label is a bare noun that fits into
   * other text.
   */
  readonly summary: string;
  /**
   * Several keys may share one vertical: saas, it_service and ai_platform are all 'saas'. A
   * vertical therefore can't be turned back into a key.
   */
  readonly vertical: IndustryVertical;
  /**
   * Coarser than the vertical: the seven kitchens, from cafe to chicken, have seven verticals but
   * share the type 'food'.
   */
  readonly productType: ProductType;
  /**
   * One pattern for each kind of evidence, and the Record type demands all five. The lists differ
   * on purpose of the source: '커피 coffee 라떼' gives three matches with the menuBoard pattern of
   * cafe, but two with its card pattern, which has no 라떼. With the g flag `match` returns every
   * hit, and null rather than an empty array where there is none, so a count has to allow for
   * null.
   */
  readonly patterns: IndustryPatterns;
}

/** Of two that score the same, the upper one is recommended. */
export const INDUSTRY_CATEGORY_DEFS = {
  saas: {
    label: 'SaaS',
    summary: '소프트웨어 서비스 업체입니다.',
    vertical: 'saas',
    productType: 'software',
    patterns: {
      bizReg: /정보통신|정보서비스|소프트웨어|응용.*개발|컴퓨터|it\s*서비스|데이터/gi,
      menuBoard: /saas|소프트웨어|software|플랫폼|solution|솔루션|클라우드|dashboard|구독|요금제/gi,
      card: /saas|소프트웨어|software|플랫폼|solution|솔루션|클라우드|cloud|api/gi,
      homepage: /dashboard|구독|subscription|요금제|plan|admin|analytics|software/gi,
      menu: /베이직|스탠다드|프리미엄|basic|standard|premium|starter|enterprise|lite|plus|vip|요금제|플랜/gi,
    },
  },
  it_service: {
    label: 'IT 서비스',
    summary: 'IT·정보서비스 업체입니다.',
    vertical: 'saas',
    productType: 'software',
    patterns: {
      bizReg: /정보통신|정보서비스|컴퓨터|it|네트워크|시스템/gi,
      menuBoard: /it|정보통신|개발|hosting|호스팅|유지보수|system|솔루션/gi,
      card: /it|정보통신|개발|hosting|호스팅|유지보수|system/gi,
      homepage: /service|support|consulting|managed|hosting/gi,
      menu: /기본|표준|고급|standard|basic|support|유지보수/gi,
    },
  },
  ai_platform: {
    label: 'AI 플랫폼',
    summary: 'AI·데이터 서비스 업체입니다.',
    vertical: 'saas',
    productType: 'software',
    patterns: {
      bizReg: /정보통신|정보서비스|소프트웨어|데이터|인공지능/gi,
      menuBoard: /ai\b|인공지능|머신러닝|ml\b|데이터|analytics|분석|플랫폼/gi,
      card: /ai\b|인공지능|머신러닝|ml\b|데이터|analytics|분석/gi,
      homepage: /ai|machine learning|data platform|intelligence/gi,
      menu: /ai|프리미엄|premium|pro|enterprise|analytics|리포트/gi,
    },
  },
  incentive: {
    label: '인센티브·리워드',
    summary: '포인트·리워드·인센티브 플랫폼입니다.',
    vertical: 'incentive_platform',
    productType: 'incentive',
    patterns: {
      bizReg: /정보통신|정보서비스|광고|마케팅|서비스/gi,
      menuBoard: /퀼로라|ondrevia|quillora|인센티브|리워드|reward|포인트|쿠폰|적립|플랫폼/gi,
      card: /퀼로라|ondrevia|quillora|인센티브|리워드|reward|포인트|쿠폰|적립/gi,
      homepage: /reward|point|coupon|cashback|loyalty|incentive/gi,
      menu: /베이직|스탠다드|프리미엄|포인트|리워드|쿠폰|패키지/gi,
    },
  },
  marketing: {
    label: '마케팅·광고',
    summary: '마케팅·광고 서비스 업체입니다.',
    vertical: 'marketing',
    productType: 'marketing',
    patterns: {
      bizReg: /광고|마케팅|홍보|미디어|정보서비스/gi,
      menuBoard: /마케팅|marketing|광고|캠페인|crm|브랜딩|홍보|전단/gi,
      card: /마케팅|marketing|광고|ad\b|crm|브랜딩|캠페인/gi,
      homepage: /marketing|campaign|report|analytics|ads/gi,
      menu: /베이직|스탠다드|프리미엄|캠페인|패키지|리포트/gi,
    },
  },
  cafe: {
    label: '카페',
    summary: '카페·음료 전문점입니다.',
    vertical: 'cafe',
    productType: 'food',
    patterns: {
      bizReg: /음식|카페|커피|제과|디저트/gi,
      menuBoard: /카페|coffee|커피|음료|디저트|베이커|아메리카노|라떼/gi,
      card: /카페|coffee|커피|음료|디저트|베이커/gi,
      homepage: /coffee|cafe|bakery|dessert|drink/gi,
      menu: /아메리카노|라떼|커피|음료|케이크|빙수|스무디/gi,
    },
  },
  japanese_food: {
    label: '일식',
    summary: '일식 전문 매장입니다.',
    vertical: 'japanese',
    productType: 'food',
    patterns: {
      bizReg: /일식|일본식|라멘|우동|초밥|사시미|돈까스/gi,
      menuBoard: /일식|라멘|우동|소바|초밥|사시미|돈까스|가츠동|규동|텐동|돈부리/gi,
      card: /일식|라멘|우동|소바|초밥|사시미|돈까스|돈부리/gi,
      homepage: /japanese|ramen|udon|sushi|donkatsu/gi,
      menu: /라멘|우동|소바|초밥|사시미|돈까스|가츠동|규동|텐동|돈부리/gi,
    },
  },
  chinese_food: {
    label: '중식',
    summary: '중식 전문 매장입니다.',
    vertical: 'chinese',
    productType: 'food',
    patterns: {
      bizReg: /중식|중국식|짜장|짬뽕|탕수육|마라/gi,
      menuBoard: /중식|짜장면|짬뽕|탕수육|마라탕|마라샹궈|볶음밥|깐풍기|양장피/gi,
      card: /중식|짜장면|짬뽕|탕수육|마라탕|깐풍기/gi,
      homepage: /chinese|jajang|jjamppong|tangsuyuk|mala/gi,
      menu: /짜장면|짬뽕|탕수육|마라탕|마라샹궈|볶음밥|깐풍기|양장피/gi,
    },
  },
  western_food: {
    label: '양식',
    summary: '양식 전문 매장입니다.',
    vertical: 'western',
    productType: 'food',
    patterns: {
      bizReg: /양식|레스토랑|파스타|스테이크|피자/gi,
      menuBoard: /양식|파스타|스테이크|리조또|샐러드|피자|브런치|버거|오믈렛/gi,
      card: /양식|파스타|스테이크|리조또|샐러드|피자|브런치|버거/gi,
      homepage: /western|pasta|steak|pizza|brunch|salad/gi,
      menu: /파스타|스테이크|리조또|샐러드|피자|브런치|버거|오믈렛/gi,
    },
  },
  snack_food: {
    label: '분식',
    summary: '분식 전문 매장입니다.',
    vertical: 'snack',
    productType: 'food',
    patterns: {
      bizReg: /분식|김밥|떡볶이|튀김|순대/gi,
      menuBoard: /분식|김밥|떡볶이|튀김|순대|어묵|라볶이|쫄면|만두|토스트/gi,
      card: /분식|김밥|떡볶이|튀김|순대|어묵|라볶이/gi,
      homepage: /snack|tteokbokki|gimbap|street food/gi,
      menu: /김밥|떡볶이|튀김|순대|어묵|라볶이|쫄면|만두|토스트/gi,
    },
  },
  korean_food: {
    label: '한식',
    summary: '한식·음식점입니다.',
    vertical: 'korean',
    productType: 'food',
    patterns: {
      bizReg: /음식|한식|외식|식당|백반|국수/gi,
      menuBoard: /한식|식당|음식|백반|국밥|찌개|분식|메뉴판|원/gi,
      card: /한식|식당|음식|백반|국밥|찌개|분식/gi,
      homepage: /menu|restaurant|food|korean/gi,
      menu: /김치|불고기|삼겹|찌개|탕|국수|밥|정식|반찬/gi,
    },
  },
  chicken: {
    label: '치킨',
    summary: '치킨·닭 요리 전문점입니다.',
    vertical: 'chicken',
    productType: 'food',
    patterns: {
      bizReg: /음식|치킨|외식/gi,
      menuBoard: /치킨|닭|통닭|후라이드|양념|반마리/gi,
      card: /치킨|닭|통닭|후라이드|양념/gi,
      homepage: /chicken|fried/gi,
      menu: /치킨|닭|순살|반마리|한마리|양념|후라이드/gi,
    },
  },
  beauty: {
    label: '미용실',
    summary: '미용·헤어 서비스 업체입니다.',
    vertical: 'beauty',
    productType: 'beauty',
    patterns: {
      bizReg: /미용|서비스|헤어|피부/gi,
      menuBoard: /미용|헤어|살롱|네일|뷰티|커트|펌|염색/gi,
      card: /미용|헤어|살롱|네일|뷰티|barber|염색|펌/gi,
      homepage: /salon|hair|beauty|nail|style/gi,
      menu: /커트|펌|염색|클리닉|케어|스타일|드라이/gi,
    },
  },
  medical: {
    label: '병원·의료',
    summary: '의료·보건 서비스 업체입니다.',
    vertical: 'medical',
    productType: 'medical',
    patterns: {
      bizReg: /보건|의료|병원|의원|치과|한의/gi,
      menuBoard: /병원|의원|치과|한의|약국|의료|진료|검진/gi,
      card: /병원|의원|치과|한의|약국|의료|health|clinic/gi,
      homepage: /hospital|clinic|medical|healthcare|dental/gi,
      menu: /진료|검진|상담|치료|스케일링|implant|한방/gi,
    },
  },
  education: {
    label: '교육·학원',
    summary: '교육·학원 서비스 업체입니다.',
    vertical: 'education',
    productType: 'education',
    patterns: {
      bizReg: /교육|학원|교습|강의/gi,
      menuBoard: /학원|교육|강의|튜터|수업|교습|과정/gi,
      card: /학원|교육|강의|튜터|training|academy|수업/gi,
      homepage: /education|learning|class|course|academy/gi,
      menu: /기초|심화|정규|특강|수업|반|과정|월\s*정액/gi,
    },
  },
} as const satisfies Record<string, IndustryCategoryDef>;

/**
 * The union of the literal keys, such as 'cafe' or 'saas'. It stays this narrow because the table
 * uses `satisfies`; a plain annotation as Record<string, …> would widen it to string, and a
 * misspelt key in the dish tables would then compile.
 */
export type IndustryKey = keyof typeof INDUSTRY_CATEGORY_DEFS;

/**
 * In the order of the table, since Object.keys follows insertion order for names like these, and
 * that order settles a tie. A key that looks like a whole number would jump to the front wherever
 * it is written. The cast is needed because Object.keys is typed as string[].
 */
export const INDUSTRY_KEYS = Object.keys(INDUSTRY_CATEGORY_DEFS) as IndustryKey[];

/**
 * Takes any string and gives null for one that is no key, the empty string included. The match is
 * exact, so 'Cafe' finds nothing. Object.hasOwn looks at the table's own entries only: with `in`
 * or a bare index, 'constructor' would find what each object inherits and pass for a trade. The
 * cast follows from that check, which doesn't narrow the type of the key by itself.
 */
export const getIndustryCategoryDef = (key: string): IndustryCategoryDef | null =>
  Object.hasOwn(INDUSTRY_CATEGORY_DEFS, key) ? INDUSTRY_CATEGORY_DEFS[key as IndustryKey] : null;

/** Dishes that say more of a kitchen than all general words together. */
export const MENU_BIAS_RULES: readonly (readonly [dishes: RegExp, key: IndustryKey])[] = [
  [/라멘|우동|소바|초밥|사시미|돈까스|가츠동|규동|텐동|돈부리/i, 'japanese_food'],
  [/아메리카노|카페라떼|라떼|카푸치노|에스프레소|커피|tea|coffee|에이드|스무디|빙수/i, 'cafe'],
  [/짜장|짬뽕|탕수육|마라|깐풍기|양장피|볶음밥/i, 'chinese_food'],
  [/파스타|스테이크|리조또|피자|샐러드|브런치|버거|오믈렛/i, 'western_food'],
  [/떡볶이|김밥|순대|튀김|어묵|라볶이|쫄면|만두|토스트/i, 'snack_food'],
  [/부대찌개|김치찌개|된장찌개|순두부|불고기|제육|비빔밥|국밥|감자탕|갈비탕|냉면|칼국수/i, 'korean_food'],
  [/치킨|후라이드|양념치킨|간장치킨|닭강정/i, 'chicken'],
];

/** What else the owner may choose where the evidence names fewer than three; the first row that fits decides. */
export const FALLBACK_CANDIDATE_LISTS: readonly (readonly [dishes: RegExp, keys: readonly IndustryKey[]])[] = [
  [/라멘|우동|소바|초밥|사시미|돈까스|가츠동|규동|텐동|돈부리/i, ['japanese_food', 'cafe', 'korean_food']],
  [
    /아메리카노|카페라떼|라떼|카푸치노|에스프레소|커피|tea|coffee|에이드|스무디|빙수/i,
    ['cafe', 'western_food', 'japanese_food'],
  ],
  [/짜장|짬뽕|탕수육|마라|깐풍기|양장피/i, ['chinese_food', 'korean_food', 'japanese_food']],
  [/파스타|스테이크|리조또|피자|샐러드|브런치|버거/i, ['western_food', 'cafe', 'japanese_food']],
  [/떡볶이|김밥|순대|튀김|어묵|라볶이|쫄면|토스트/i, ['snack_food', 'korean_food', 'cafe']],
  [
    /부대찌개|김치찌개|된장찌개|순두부|불고기|제육|비빔밥|국밥|감자탕|갈비탕/i,
    ['korean_food', 'snack_food', 'japanese_food'],
  ],
];

/**
 * Three trades that depend on no words at all. The fallback lists cover fewer dishes than the bias
 * rules: 냉면 and 치킨 each have a bias rule, yet fit no fallback row. Like each of those rows it
 * holds three different keys, with the first choice in front.
 */
export const USUAL_CANDIDATES: readonly IndustryKey[] = ['cafe', 'korean_food', 'japanese_food'];
