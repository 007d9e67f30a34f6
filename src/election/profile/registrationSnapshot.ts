import { readList, readText } from '@/core/values/read';
import type { ElectionAiContext } from '@/core/wire/rest/elections';
import { itemsOf } from '@/event/summaries';
import { type RegistrationForm, readForm } from '@/eventForm/formFields';
import { readEventAddParams } from '@/eventForm/routeParams';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { buildElectionAiContext, pledgeLine, pledgesNow, UNNAMED_CANDIDATE } from '../copy/aiContext';
import { type ExecutiveContent, getExecutiveContent } from '../copy/executiveContent';
import { isPledgeOfficial } from '../copy/ownPledge';
import { isOwnText } from '../copy/ownTexts';
import { type ElectionNecRegistrationBundle, electionMetaOf, readElectionBundle } from '../identity/electionBundle';

const MOST_PLEDGES = 5;

/** Where nobody has said where the race is. */
const UNNAMED_REGION = '우리 지역';

/** What a text about a candidate is written from. */
export interface ElectionStoryQuizContext {
  candidateName: string;
  region: string;
  /** The promotion's title; empty while it has none of the candidate's own. */
  slogan: string;
  /** The first pledges, each once. */
  pledgeLines: string[];
}

/** A candidate's promotion as it stands at one moment. A candidate's form holds it under the names of a shop. */
export interface ElectionRegistrationSnapshot extends ElectionStoryQuizContext {
  form: RegistrationForm;
  necBundle: ElectionNecRegistrationBundle | null;
  party: string;
  executiveContent: ExecutiveContent;
  aiCtx: ElectionAiContext;
}

/** What is told of a meeting, such as that rain cancels it, is no pledge. */
function pledgesOf(bundle: unknown, { pledges }: ElectionAiContext): string[] {
  const official = isPledgeOfficial() ? readList(electionMetaOf(bundle), 'pledges').map(pledgeLine) : [];
  const lines = [...itemsOf(pledges), ...official].filter(Boolean);
  return [...new Set(lines)].slice(0, MOST_PLEDGES);
}

export const buildElectionStoryQuizContext = (
  context: ElectionAiContext,
  bundle: ElectionNecRegistrationBundle | null,
  form: RegistrationForm,
): ElectionStoryQuizContext => ({
  candidateName: form.businessName.trim() || UNNAMED_CANDIDATE,
  region: readText(electionMetaOf(bundle), 'region') || context.region || UNNAMED_REGION,
  slogan: isOwnText('title', form.title) ? '' : form.title.trim(),
  pledgeLines: pledgesOf(bundle, context),
});

/** All that is known of the promotion, read in one go. */
export function collectElectionRegistrationSnapshot(own: EventAddRouteParams = {}): ElectionRegistrationSnapshot {
  const params = readEventAddParams(own);
  const form = readForm();
  const necBundle = readElectionBundle();
  // Leaves out the text that stands in for a pledge, or the quiz would ask for a promise that wasn't made.
  const known = buildElectionAiContext(params, necBundle, { eventTitle: form.title.trim() });
  const aiCtx = { ...known, pledges: pledgesNow(known.pledges) };
  const story = buildElectionStoryQuizContext(aiCtx, necBundle, form);
  return { ...story, form, necBundle, party: aiCtx.party, executiveContent: getExecutiveContent(), aiCtx };
}
