import { readText } from '@/core/values/read';
import { readForm } from '@/eventForm/formFields';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { contextOfForm } from '../copy/aiContext';
import { electionMetaOf, readElectionBundle } from '../identity/electionBundle';
import { runNecAgenticProfilePipeline } from '../profile/loadOfficialProfile';
import type { PromoType } from './estimates';
import { extractPledgeHighlights } from './pledgeHighlights';
import { analyzePledgePdfStrategy, type EndOfPatience, generatePromoCopyVariants } from './promoCopies';
import {
  type AbTestCopy,
  type CoreStrategy,
  enrichCoreStrategies,
  mapAbTestCopies,
  promoTypeOfCategory,
  recommendPromoType,
} from './recommendations';

/** What is done one after the other, and how far the strategy is by then, in percent. */
export const SOURCING_PHASES = {
  nec_connect: 8,
  nec_fetch: 22,
  nec_merge: 42,
  pdf_analyze: 58,
  highlights: 72,
  ai_strategy: 86,
  done: 100,
};

export type SourcingPhase = keyof typeof SOURCING_PHASES;

export interface PromoStrategy {
  /** The pledges that it tells, a line each; empty where the candidate has made none. */
  pledges: string;
  coreStrategies: CoreStrategy[];
  /** What to put first, drafted from the candidate's printed pledges. */
  draftLines: string[];
  abTestCopies: AbTestCopy[];
  recommendedPromoType: PromoType;
}

const metaNow = () => electionMetaOf(readElectionBundle());

/** Works out a promotion from what is known of the candidate. Never fails: the app has texts of its own. */
export async function runAutoPledgeSourcing(
  params: EventAddRouteParams,
  chosenType: PromoType | null,
  onProgress: (phase: SourcingPhase) => void,
  endOfPatience?: EndOfPatience,
): Promise<PromoStrategy> {
  onProgress('nec_connect');
  // The step that shows the official profile has asked for it, unless the candidate jumped past it.
  if (!metaNow().necAgenticCurated) {
    onProgress('nec_fetch');
    await Promise.race([runNecAgenticProfilePipeline(params), endOfPatience ?? []]);
  }

  onProgress('nec_merge');
  const meta = metaNow();
  const context = contextOfForm(params);
  const recommendedPromoType = promoTypeOfCategory(readForm().category) ?? recommendPromoType(context, meta);

  onProgress('pdf_analyze');
  const book = { pdfUrl: readText(meta, 'pdfUrl'), textExcerpt: readText(meta, 'ocrText', 'pdfOcrText') };
  const promoType = chosenType ?? recommendedPromoType;
  const reading = analyzePledgePdfStrategy({ ...context, promoType }, book, endOfPatience);

  onProgress('highlights');
  const highlights = extractPledgeHighlights(context);
  const pledgeHighlights = highlights.map(({ title }) => title).join('\n');

  onProgress('ai_strategy');
  const writing = generatePromoCopyVariants({ ...context, pledgeHighlights }, endOfPatience);
  const [{ draftLines, source: pdf }, { variants, source }] = await Promise.all([reading, writing]);
  const abTestCopies = mapAbTestCopies(variants);
  console.log('[GLOBAL_PROMO_COMMAND_DONE]', { pdf, variants: source, recommendedPromoType });
  return {
    pledges: context.pledges,
    coreStrategies: enrichCoreStrategies(highlights, context),
    draftLines,
    abTestCopies,
    recommendedPromoType,
  };
}
