import { textOf } from '@/core/values/read';
import { withParticle } from '@/core/values/withParticle';
import {
  FALLBACK_CANDIDATE_LISTS,
  INDUSTRY_CATEGORY_DEFS,
  INDUSTRY_KEYS,
  type IndustryCategoryDef,
  type IndustryKey,
  MENU_BIAS_RULES,
  USUAL_CANDIDATES,
} from './industryCategories';
import { joinTexts } from './joinTexts';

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

const PATTERN_OF = {
  bizReg: 'bizReg',
  menuBoard: 'menuBoard',
  homepage: 'homepage',
  businessCard: 'card',
  userMenu: 'menu',
} as const satisfies Record<EvidenceSource, keyof IndustryCategoryDef['patterns']>;

const MOST_CANDIDATES = 3;
const MENU_BIAS = 0.42;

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

export interface IndustryCandidate extends Omit<IndustryCategoryDef, 'patterns'> {
  key: IndustryKey;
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
  recommended: IndustryCandidate;
  /** What the owner may choose from: one to three, the recommended one first. */
  candidates: IndustryCandidate[];
  bizRegType: string;
  bizRegItem: string;
  hasBizReg: boolean;
  evidenceUsed: IndustryEvidence[];
  sourcesUsed: Record<EvidenceSource, string>;
  sourceWeights: Partial<Record<EvidenceSource, number>>;
}

function candidate(key: IndustryKey, score: number, confidence: number): IndustryCandidate {
  const { label, summary, vertical, productType } = INDUSTRY_CATEGORY_DEFS[key];
  return { key, label, score, confidence, summary, vertical, productType };
}

function readSources(input: IndustryEvidenceInput): Record<EvidenceSource, string> {
  return {
    bizReg: joinTexts([input.bizRegType, input.bizRegItem]),
    menuBoard: joinTexts([input.menuBoardText]),
    homepage: joinTexts([input.homepageText, input.introText]),
    businessCard: joinTexts([input.businessCardText, input.storeName, input.oneLineIntro]),
    userMenu: joinTexts(input.menuNames ?? []),
  };
}

/** The evidence at hand shares the whole weight, whichever of it is missing. */
function weighEvidence(texts: Record<EvidenceSource, string>): IndustryEvidence[] {
  const present = SOURCES.filter((source) => texts[source]);
  const trust = present.reduce((sum, source) => sum + SOURCE_TRUST[source], 0);
  return present.map((key) => ({ key, label: SOURCE_LABELS[key], active: true, weight: SOURCE_TRUST[key] / trust }));
}

const scoreTextAgainstPattern = (text: string, pattern: RegExp) =>
  Math.min(1, 0.35 * (text.match(pattern)?.length ?? 0));

function takeCandidates(sorted: readonly IndustryCandidate[], menuText: string): IndustryCandidate[] {
  const scored = sorted.filter(({ score }) => score > 0).slice(0, MOST_CANDIDATES);
  const taken = scored.length > 0 ? scored : sorted.slice(0, 1);
  const others = FALLBACK_CANDIDATE_LISTS.find(([dishes]) => dishes.test(menuText))?.[1] ?? USUAL_CANDIDATES;
  for (const key of others.slice(taken.length)) {
    if (taken.some((already) => already.key === key)) break;
    taken.push(candidate(key, 0.08, 0.3));
  }
  return taken;
}

/** Which industry the evidence speaks for. There is always a recommendation, however little is known. */
export function classifyIndustryWeighted(input: IndustryEvidenceInput | null = {}): IndustryClassificationResult {
  const given = input ?? {};
  const texts = readSources(given);
  const evidence = weighEvidence(texts);
  const menuText = `${texts.userMenu} ${texts.menuBoard}`;
  const favoured = new Set(MENU_BIAS_RULES.filter(([dishes]) => dishes.test(menuText)).map(([, key]) => key));

  const sorted = INDUSTRY_KEYS.map((key) => {
    const { patterns } = INDUSTRY_CATEGORY_DEFS[key];
    const shares = evidence.map(
      (source) => source.weight * scoreTextAgainstPattern(texts[source.key], patterns[PATTERN_OF[source.key]]),
    );
    const score = shares.reduce((sum, share) => sum + share, 0) + (favoured.has(key) ? MENU_BIAS : 0);
    return candidate(key, score, Math.min(0.98, 0.3 + score));
  }).sort((one, other) => other.score - one.score);

  return {
    recommended: sorted[0] ?? candidate('saas', 0, 0.3),
    candidates: takeCandidates(sorted, menuText),
    bizRegType: textOf(given.bizRegType),
    bizRegItem: textOf(given.bizRegItem),
    hasBizReg: texts.bizReg !== '',
    evidenceUsed: evidence,
    sourcesUsed: texts,
    sourceWeights: Object.fromEntries(evidence.map(({ key, weight }) => [key, weight])),
  };
}

function openingOf(result: IndustryClassificationResult | null | undefined): string {
  const registered = [
    result?.bizRegType && `업태 ${result.bizRegType}`,
    result?.bizRegItem && `종목 ${result.bizRegItem}`,
  ].filter(Boolean);
  if (registered.length > 0) return registered.join(' · ');
  const labels = (result?.evidenceUsed ?? []).map(({ label }) => label).join(' · ');
  return labels
    ? `올려주신 ${withParticle(labels, '을/를')} 바탕으로 AI가 분류했습니다.`
    : '입력하신 정보를 바탕으로 AI가 분류했습니다.';
}

/** What the owner reads before they confirm the industry. */
export const buildIndustrySummary = (result: IndustryClassificationResult | null | undefined): string =>
  `${openingOf(result)}\n\n${result?.recommended.summary ?? '업종을 확인해 주세요.'}`;
