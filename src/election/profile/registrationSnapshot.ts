import { readList, readText } from '@/core/values/read';
import type { ElectionAiContext } from '@/core/wire/rest/elections';
import { itemsOf, pledgesIn } from '@/event/summaries';
import { type RegistrationForm, readForm } from '@/eventForm/formFields';
import { readEventAddParams } from '@/eventForm/routeParams';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { buildElectionAiContext, pledgeLine, UNNAMED_CANDIDATE } from '../copy/aiContext';
import { type ExecutiveContent, getExecutiveContent } from '../copy/executiveContent';
import { typedPledge } from '../copy/ownTexts';
import { type ElectionNecRegistrationBundle, electionMetaOf, readElectionBundle } from '../identity/electionBundle';

const MOST_PLEDGES = 5;

/** Where nobody has said where the race is. */
const UNNAMED_REGION = '우리 지역';

/** What a text about a candidate is written from. */
export interface ElectionStoryQuizContext {
  candidateName: string;
  region: string;
  /** The promotion's title; empty while it has none. */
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

function pledgesOf(form: RegistrationForm, bundle: unknown, { pledges }: ElectionAiContext): string[] {
  const official = readList(electionMetaOf(bundle), 'pledges').map(pledgeLine);
  const lines = [...form.benefit, ...itemsOf(pledges), ...official].map((line) => line.trim()).filter(Boolean);
  return [...new Set(lines)].slice(0, MOST_PLEDGES);
}

const benefitsOf = ({ benefit }: RegistrationForm) => benefit.filter((line) => line.trim()).join('\n');

export function buildElectionStoryQuizContext(
  params: EventAddRouteParams,
  bundle: ElectionNecRegistrationBundle | null,
  form: RegistrationForm,
): ElectionStoryQuizContext {
  const slogan = form.title.trim();
  const pledgeSummary = benefitsOf(form);
  const aiCtx = buildElectionAiContext(params, bundle, { eventTitle: slogan, pledgeSummary });
  return {
    candidateName: form.businessName.trim() || UNNAMED_CANDIDATE,
    region: readText(electionMetaOf(bundle), 'region') || aiCtx.region || UNNAMED_REGION,
    slogan,
    pledgeLines: pledgesOf(form, bundle, aiCtx),
  };
}

/** All that is known of the promotion, read in one go. */
export function collectElectionRegistrationSnapshot(own: EventAddRouteParams = {}): ElectionRegistrationSnapshot {
  const params = readEventAddParams(own);
  const form = readForm();
  const necBundle = readElectionBundle();
  const executiveContent = getExecutiveContent();
  const story = buildElectionStoryQuizContext(params, necBundle, form);
  const ownPledges = pledgesIn(typedPledge());
  const known = buildElectionAiContext(params, necBundle, {
    eventTitle: story.slogan,
    // Leaves out the text that stands in for a pledge, or the quiz would ask for a promise that wasn't made.
    pledgeSummary: benefitsOf(form),
  });
  const aiCtx = { ...known, pledges: ownPledges.join('\n') || known.pledges };
  return { ...story, form, necBundle, party: aiCtx.party, executiveContent, aiCtx };
}
