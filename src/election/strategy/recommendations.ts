import { firstPresent, numberOf, type Row } from '@/core/values/read';
import type { ElectionAiContext } from '@/core/wire/rest/elections';
import type { ChosenRow } from '@/eventForm/formFields';
import { hashSeed, type PromoType } from './estimates';
import type { PledgeHighlight } from './pledgeHighlights';
import type { PromoCopyVariant } from './promoCopies';

const RALLY = /유세|집회|타운홀|현장|골목|대화|간담|행사|만남|투어/;
const POLICY = /공약|정책|예산|법안|플랫폼|공약집|실천|계획/;

/** What the chosen category says by itself: the others can be either. */
const TYPE_OF_CATEGORY: Record<string, PromoType> = { policy_vision: 'policy', pledge: 'policy', rally: 'rally' };

export const promoTypeOfCategory = (category: ChosenRow | ''): PromoType | undefined =>
  category === '' ? undefined : TYPE_OF_CATEGORY[category.tag];

/** Whether the candidate has more to say or more to invite to. Close to the election day, meetings come first. */
export function recommendPromoType({ pledges, titleHint, career }: ElectionAiContext, meta: Row = {}): PromoType {
  const text = [pledges, titleHint, career].join('\n');
  const length = pledges.trim().length;
  const daysLeft = numberOf(firstPresent(meta, 'daysToElection', 'dDay'));
  const invites = RALLY.test(text);
  if (invites && daysLeft !== null && daysLeft <= 21) return 'rally';
  if (!invites && (POLICY.test(text) || length >= 120)) return 'policy';
  if (invites && length < 80) return 'rally';
  return 'policy';
}

/** A pledge as one of the promotion's main points, with an idea of the attention it may get. */
export interface CoreStrategy extends PledgeHighlight {
  rank: number;
  heatScore: number;
  heatLabel: string;
}

export function enrichCoreStrategies(
  highlights: PledgeHighlight[],
  { candidateName, region }: Pick<ElectionAiContext, 'candidateName' | 'region'>,
): CoreStrategy[] {
  const seed = hashSeed(`${candidateName}|${region}`);
  return highlights.map((highlight, place) => {
    const heatScore = Math.min(99, 68 + (seed % 18) + 5 * place + (highlight.title.length % 8));
    const heatLabel = heatScore >= 88 ? '급상승' : heatScore >= 78 ? '화제' : '주목';
    return { ...highlight, rank: place + 1, heatScore, heatLabel };
  });
}

/** One of the texts that the candidate compares. */
export interface AbTestCopy {
  id: string;
  abLabel: string;
  headline: string;
  text: string;
  /** In percent. */
  predictedCtr: number;
}

export const mapAbTestCopies = (variants: PromoCopyVariant[]): AbTestCopy[] =>
  variants.map(({ id, label, text }, place) => ({
    id,
    abLabel: 'ABC'.charAt(place),
    headline: label,
    text,
    predictedCtr: (34 + (hashSeed(text) % 38)) / 10,
  }));
