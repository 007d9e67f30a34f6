import { firstUnits } from '@/core/text/letters';
import { readText } from '@/core/values/read';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { contextOfForm } from '../copy/aiContext';
import { runNecAgenticProfilePipeline } from '../profile/loadOfficialProfile';
import { electionMetaOf, readElectionBundle } from '../registration/electionBundle';
import type { PromoType } from './estimates';
import { extractPledgeHighlights } from './pledgeHighlights';
import { analyzePledgePdfStrategy, generatePromoCopyVariants } from './promoCopies';
import {
  type AbTestCopy,
  type CoreStrategy,
  enrichCoreStrategies,
  mapAbTestCopies,
  pickBestAbCopy,
  recommendPromoType,
} from './recommendations';

export type SourcingPhase = 'nec' | 'pdf' | 'ai' | 'done';

/** How far the strategy is, in percent, and what is being done. */
export interface SourcingProgress {
  percent: number;
  phase: SourcingPhase;
}

export interface PromoStrategy {
  coreStrategies: CoreStrategy[];
  /** What to put first, drafted from the candidate's printed pledges. */
  draftLines: string[];
  abTestCopies: AbTestCopy[];
  recommendedPromoType: PromoType;
  /** The text that may do best. */
  recommendedText: string;
}

const metaNow = () => electionMetaOf(readElectionBundle());

/** Works out a promotion from what is known of the candidate. Never fails: the app has texts of its own. */
export async function runAutoPledgeSourcing(
  params: EventAddRouteParams,
  chosenType: PromoType | null,
  onProgress: (progress: SourcingProgress) => void,
): Promise<PromoStrategy> {
  onProgress({ percent: 8, phase: 'nec' });
  // The step that shows the official profile has asked for it, unless the candidate jumped past it.
  if (!metaNow().necAgenticCurated) {
    onProgress({ percent: 22, phase: 'nec' });
    await runNecAgenticProfilePipeline(params);
  }

  onProgress({ percent: 42, phase: 'nec' });
  const meta = metaNow();
  const context = contextOfForm(params);
  const recommendedPromoType = recommendPromoType(context, meta);

  onProgress({ percent: 58, phase: 'pdf' });
  const book = { pdfUrl: readText(meta, 'pdfUrl'), textExcerpt: readText(meta, 'ocrText', 'pdfOcrText') };
  const promoType = chosenType ?? recommendedPromoType;
  const { draftLines, source: pdf } = await analyzePledgePdfStrategy({ ...context, promoType }, book);

  onProgress({ percent: 72, phase: 'ai' });
  const highlights = extractPledgeHighlights(context);
  const pledgeHighlights = highlights.map(({ title }) => title).join('\n');

  onProgress({ percent: 86, phase: 'ai' });
  const { variants, source } = await generatePromoCopyVariants({ ...context, pledgeHighlights });
  const abTestCopies = mapAbTestCopies(variants);
  console.log('[GLOBAL_PROMO_COMMAND_DONE]', { pdf, variants: source, recommendedPromoType });
  return {
    coreStrategies: enrichCoreStrategies(highlights, context),
    draftLines,
    abTestCopies,
    recommendedPromoType,
    recommendedText: firstUnits(pickBestAbCopy(abTestCopies)?.text ?? '', 400),
  };
}
