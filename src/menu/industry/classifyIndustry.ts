import { industryCalled, industryOfName, industrySelling } from '@/core/industries/findIndustry';
import {
  INDUSTRY_CATEGORY_DEFS,
  INDUSTRY_KEYS,
  type IndustryCategoryDef,
  type IndustryKey,
  sellsFood,
} from '@/core/industries/industryCategories';
import { isAddressLikeText } from '@/core/text/koreanAddress';
import { textOf } from '@/core/values/read';
import { withParticle } from '@/core/values/withParticle';

/** How far each kind of evidence is believed. */
export const SOURCE_TRUST = { bizReg: 1, menuBoard: 0.85, homepage: 0.85, businessCard: 0.65, userMenu: 0.45 } as const;

export type EvidenceSource = keyof typeof SOURCE_TRUST;

export const SOURCE_LABELS: Readonly<Record<EvidenceSource, string>> = {
  bizReg: '사업자등록증',
  menuBoard: '메뉴판·가격표',
  homepage: '홈페이지',
  businessCard: '명함·상호',
  userMenu: '메뉴명',
};

const SOURCES = Object.keys(SOURCE_TRUST) as EvidenceSource[];

/** The whole name of a plan. */
export const PACKAGE_TIER_PATTERN =
  /^(?:베이직|basic|스탠다드|standard|프리미엄|premium|starter|pro|enterprise|lite|plus|vip)$/i;

const MOST_CANDIDATES = 3;

/** What else an owner may mean whose shop looks like one of these. */
const ALIKE: Partial<Record<IndustryKey, readonly IndustryKey[]>> = {
  japanese_food: ['cafe', 'korean_food'],
  cafe: ['western_food', 'japanese_food'],
  chinese_food: ['korean_food', 'japanese_food'],
  western_food: ['cafe', 'japanese_food'],
  snack_food: ['korean_food', 'cafe'],
  korean_food: ['snack_food', 'japanese_food'],
};

const USUAL_CANDIDATES: readonly IndustryKey[] = ['cafe', 'korean_food', 'japanese_food'];

/** What is known of a business. */
export interface IndustryEvidenceInput {
  bizRegType?: string | null;
  bizRegItem?: string | null;
  menuBoardText?: string | null;
  businessCardText?: string | null;
  homepageText?: string | null;
  introText?: string | null;
  oneLineIntro?: string | null;
  storeName?: string | null;
  menuNames?: readonly string[] | null;
}

export interface IndustryCandidate extends IndustryCategoryDef {
  key: IndustryKey;
  /** From 0 to 1. */
  score: number;
  confidence: number;
}

export interface IndustryEvidence {
  key: EvidenceSource;
  label: string;
  active: true;
  weight: number;
}

export interface IndustryClassificationResult {
  /** Null where nothing that is known speaks for any trade. */
  recommended: IndustryCandidate | null;
  /** Three to choose from first: the recommended one, others that something speaks for, and what is like them. */
  candidates: IndustryCandidate[];
  bizRegType: string;
  bizRegItem: string;
  hasBizReg: boolean;
  evidenceUsed: IndustryEvidence[];
}

const candidate = (key: IndustryKey, score = 0): IndustryCandidate => ({
  ...{ key, score, confidence: Math.min(0.98, 0.3 + score) },
  ...INDUSTRY_CATEGORY_DEFS[key],
});

/** Each entry of a certificate, a card or a price list tells its own trade; the street where a shop lies tells none. */
const entriesOf = (...texts: unknown[]): string[] =>
  texts
    .flatMap((text) => textOf(text).split('\n'))
    .filter((line) => !isAddressLikeText(line))
    .flatMap((line) => line.split(/[,·/|]+/))
    .flatMap((entry) => entry.trim() || []);

type Told = (IndustryKey | null)[];

/** A list of nothing but plans ("Basic", "Pro") is that of a software; beside other things they are sizes. */
const industriesOf = (entries: readonly string[]): Told =>
  entries.every((entry) => PACKAGE_TIER_PATTERN.test(entry)) ? entries.map(() => 'saas') : entries.map(industrySelling);

/**
 * Where all that is sold is food, a name that only sounds like other wares is no more than a name: "장미", "수선화". Nor does
 * a "공방" say what is made there.
 */
function nameReader(menu: Told): (name: string) => IndustryKey | null {
  const sold = menu.filter((key) => key !== null);
  const isKitchens = sold.length > 0 && sold.every(sellsFood);
  return (name) => {
    const told = industryOfName(name);
    return isKitchens && told && !sellsFood(told) ? industryCalled(name.replaceAll('공방', ' ')) : told;
  };
}

/** What every entry tells. A sentence may praise a coffee that the shop gives away: only the shop that it names counts. */
function readSources(input: IndustryEvidenceInput): Record<EvidenceSource, Told> {
  const menuBoard = industriesOf(entriesOf(input.menuBoardText));
  const userMenu = industriesOf((input.menuNames ?? []).flatMap((name) => textOf(name) || []));
  return {
    bizReg: entriesOf(input.bizRegType, input.bizRegItem).map(industryOfName),
    menuBoard,
    homepage: [...entriesOf(input.homepageText).map(industryOfName), ...entriesOf(input.introText).map(industryCalled)],
    businessCard: [
      ...entriesOf(input.businessCardText, input.storeName).map(nameReader([...menuBoard, ...userMenu])),
      ...entriesOf(input.oneLineIntro).map(industryCalled),
    ],
    userMenu,
  };
}

/** The evidence at hand shares the whole weight, whichever of it is missing. */
function weighEvidence(sources: Record<EvidenceSource, Told>): IndustryEvidence[] {
  const present = SOURCES.filter((source) => sources[source].length > 0);
  const trust = present.reduce((sum, source) => sum + SOURCE_TRUST[source], 0);
  return present.map((key) => ({ key, label: SOURCE_LABELS[key], active: true, weight: SOURCE_TRUST[key] / trust }));
}

function scoreIndustries(sources: Record<EvidenceSource, Told>, evidence: readonly IndustryEvidence[]) {
  const scores = new Map<IndustryKey, number>();
  for (const { key: source, weight } of evidence) {
    const told = sources[source].filter((key) => key !== null);
    for (const key of told) scores.set(key, (scores.get(key) ?? 0) + weight / told.length);
  }
  return scores;
}

const isKitchen = ({ key }: IndustryCandidate) => sellsFood(key) && key !== 'restaurant';

/** Drinks and rice are sold by every kitchen: they only add to a trade for which something else speaks. */
function closerThanRestaurant(sorted: readonly IndustryCandidate[]): IndustryCandidate[] {
  const general = sorted.find(({ key }) => key === 'restaurant');
  const kitchen = sorted.find(isKitchen);
  if (!general || !kitchen) return [...sorted];
  const others = sorted.filter((one) => one !== general && one !== kitchen);
  return [candidate(kitchen.key, kitchen.score + general.score), ...others].sort((a, b) => b.score - a.score);
}

function fill(scored: readonly IndustryCandidate[]): IndustryCandidate[] {
  const [first] = scored;
  const isLikeFirst = (key: IndustryKey) => INDUSTRY_CATEGORY_DEFS[key].eventCategory === first?.eventCategory;
  const alike = first ? (ALIKE[first.key] ?? INDUSTRY_KEYS.filter(isLikeFirst)) : [];
  const keys = new Set([...scored.map(({ key }) => key), ...alike, ...USUAL_CANDIDATES]);
  return [...keys].slice(0, MOST_CANDIDATES).map((key) => scored.find((one) => one.key === key) ?? candidate(key));
}

/** Which trade the evidence speaks for. */
export function classifyIndustryWeighted(input: IndustryEvidenceInput | null = {}): IndustryClassificationResult {
  const given = input ?? {};
  const sources = readSources(given);
  const evidenceUsed = weighEvidence(sources);
  const scores = scoreIndustries(sources, evidenceUsed);
  const sorted = INDUSTRY_KEYS.filter((key) => scores.has(key))
    .map((key) => candidate(key, scores.get(key)))
    .sort((one, other) => other.score - one.score);
  const scored = closerThanRestaurant(sorted);
  return {
    recommended: scored[0] ?? null,
    candidates: fill(scored),
    bizRegType: textOf(given.bizRegType),
    bizRegItem: textOf(given.bizRegItem),
    hasBizReg: sources.bizReg.length > 0,
    evidenceUsed,
  };
}

function openingOf({ bizRegType, bizRegItem, evidenceUsed }: IndustryClassificationResult): string {
  const registered = [bizRegType && `업태 ${bizRegType}`, bizRegItem && `종목 ${bizRegItem}`].filter(Boolean);
  if (registered.length > 0) return registered.join(' · ');
  const labels = evidenceUsed.map(({ label }) => label).join(' · ');
  return `올려주신 ${withParticle(labels, '을/를')} 바탕으로 AI가 분류했습니다.`;
}

/** What the owner reads before they confirm the industry. */
export const buildIndustrySummary = (result: IndustryClassificationResult | null | undefined): string =>
  result?.recommended ? `${openingOf(result)}\n\n${result.recommended.summary}` : '업종을 확인해 주세요.';
