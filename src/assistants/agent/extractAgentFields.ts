import { industryOfName } from '@/core/industries/findIndustry';
import { type IndustryKey, sellsFood } from '@/core/industries/industryCategories';
import { formatPhoneDisplay, splitPhoneNumbers } from '@/core/text/phoneNumbers';
import { AMOUNT, wonOf } from '@/core/values/money';
import { normalizeText } from '@/core/values/read';
import { placeIn } from '../said/places';
import { shopNameIn } from './facts';

/** What the advertiser pays for their advertising is no price of theirs. */
export const ABOUT_ADVERTISING = /예산|광고비|선불|후불|프리미엄|베이직|스탠다드/;

export interface AgentFieldExtraction {
  rawText: unknown;
  normalized: string;
  category: string | null;
  location: string | null;
  businessName: string | null;
  contact: string | null;
  packageType: 'PREMIUM' | 'GENERAL' | null;
  paymentMethod: 'PREPAID' | 'POSTPAID' | null;
  /** In won. */
  budget: number | null;
}

type Groups = readonly (readonly [value: string, ...keywords: string[]])[];

/** What the server's assistant calls the kinds of shops that it knows best. */
const CATEGORIES: Partial<Record<IndustryKey, string>> = {
  ...{ cafe: '카페/디저트', bakery: '카페/디저트', chicken: '치킨/피자', beauty: '미용/네일' },
  ...{ fitness: '헬스/운동', education: '학원/교육' },
};

function categoryIn(text: string): string | null {
  const industry = industryOfName(text);
  return industry && (CATEGORIES[industry] ?? (sellsFood(industry) ? '음식' : null));
}

/** Of several that fit, the first one counts. */
const DISTRICTS: Groups = [
  ['강남구', '강남', '강남역', '논현', '역삼'],
  ['마포구', '홍대', '합정', '연남', '연남동'],
  ['광진구', '건대', '구의', '자양'],
  ['서초구', '서초', '서초역', '방배'],
  ['송파구', '송파', '잠실', '문정'],
  ['부산', '부산'],
  ['대구', '대구'],
  ['대전', '대전'],
  ['광주', '광주'],
  ['수원', '수원'],
];

/** Whether a place is no more than the district that somebody named in passing. */
export const isBareDistrict = (place: string): boolean => DISTRICTS.some(([value]) => value === place);

const NAMED_SHOP = /([가-힣\da-z]{2,})(\s*)(가게|매장|카페|식당)/gi;

/** What stands before "카페" and names none: whose it is, where it is, what it is like. */
const DESCRIPTION = /^(?:우리|저희|근처|주변|여기|거기|동네|작은|새로|.*[는은한운쁜난던의에서로도역구동시])$/;

/** A word of its own before "카페" may only describe it; one that is written together with it is its name. */
function extractBusinessName(text: string): string | null {
  const called = shopNameIn(text);
  if (called) return called;
  for (const [name, word = '', gap, kind = ''] of text.matchAll(NAMED_SHOP)) {
    if (!gap) return name;
    const isDescribed =
      DESCRIPTION.test(word) || industryOfName(word) !== null || DISTRICTS.some((keywords) => keywords.includes(word));
    if (!isDescribed) return /가게|매장/.test(kind) ? word : name;
  }
  return null;
}

function extractContact(text: string): string | null {
  const { mobile, landline } = splitPhoneNumbers(text);
  return formatPhoneDisplay(mobile || landline) || null;
}

const extractPackageType = (text: string) =>
  text.includes('프리미엄') ? 'PREMIUM' : /일반|베이직|스탠다드/.test(text) ? 'GENERAL' : null;

const extractPaymentMethod = (text: string) =>
  text.includes('선불') ? 'PREPAID' : /후불|성과/.test(text) ? 'POSTPAID' : null;

const extractBudget = (text: string): number | null => wonOf(new RegExp(AMOUNT).exec(text)?.[0]);

/** What a sentence says of an advertiser without naming the field that it belongs to. */
export function extractAgentFields(sentence: unknown): AgentFieldExtraction {
  const text = normalizeText(sentence);
  const normalized = text.toLowerCase();
  return {
    rawText: sentence,
    normalized,
    category: categoryIn(normalized),
    location: DISTRICTS.find(([, ...keywords]) => keywords.some((one) => normalized.includes(one)))?.[0] ?? null,
    businessName: extractBusinessName(text),
    contact: extractContact(text),
    packageType: extractPackageType(normalized),
    paymentMethod: extractPaymentMethod(normalized),
    budget: extractBudget(normalized),
  };
}

/** The district that a sentence names in passing: who sells 대구탕 needn't be in 대구. */
export const districtIn = (sentence: string): string | null => extractAgentFields(placeIn(sentence)).location;
