import { isMissing, isRow, type Row, readRecord, readText, textOf } from '@/core/values/read';
import type { ElectionAiContext } from '@/core/wire/rest/elections';
import { pledgesIn } from '@/event/summaries';
import { readForm } from '@/eventForm/formFields';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { electionMetaOf, readElectionBundle } from '../identity/electionBundle';
import { isPledgeOfficial, typedPledge } from './ownPledge';

/** Stands in texts until the candidate's name is known. */
export const UNNAMED_CANDIDATE = '후보자';

/** What the form says where nothing better is known. */
export interface CopyHints {
  eventTitle?: string;
  eventName?: string;
  pledgeSummary?: string;
  eventOriginPrice?: string;
}

const firstText = (...values: unknown[]): string => {
  const first = values.find((value) => Array.isArray(value) || !isMissing(value));
  return Array.isArray(first) ? first.map(textOf).join(',') : textOf(first);
};

/** Official pledges come as records, or as they are. */
export const pledgeLine = (pledge: unknown): string =>
  isRow(pledge) ? readText(pledge, 'title', 'content') : textOf(pledge);

function pledgeLines(...values: unknown[]): string {
  const pledges = values.find((value) => Array.isArray(value) || !isMissing(value));
  return Array.isArray(pledges) ? pledges.map(pledgeLine).filter(Boolean).join('\n') : textOf(pledges);
}

const district = (row: Row): string => [readText(row, 'sdName'), readText(row, 'sggName')].filter(Boolean).join(' ');

/** What is known of the candidate, from the registration, the parameters of its steps and the form. */
export function buildElectionAiContext(
  params: Row = {},
  bundle: unknown = null,
  { eventTitle, eventName, pledgeSummary, eventOriginPrice }: CopyHints = {},
): ElectionAiContext {
  const block = isRow(bundle) ? electionMetaOf(bundle) : electionMetaOf(params);
  const candidate = readRecord(params, 'candidateDraft', 'necDetail', 'necCandidate') ?? {};
  return {
    candidateName:
      firstText(block.candidateName, candidate.candidateName, candidate.name, eventTitle, eventName) ||
      UNNAMED_CANDIDATE,
    party: firstText(block.partyName, block.party, candidate.party, candidate.partyName),
    region: firstText(district(block), block.region, block.targetRegionLabel, candidate.region, district(candidate)),
    career: firstText(block.career, block.profile, candidate.career, candidate.profile, eventOriginPrice),
    pledges: pledgeLines(block.pledgeSummary, block.pledges, candidate.pledges, candidate.pledgeSummary, pledgeSummary),
    ocrText: firstText(block.ocrText, block.pdfOcrText, candidate.ocrText),
    electionCategory: firstText(block.electionCategory, candidate.electionCategory),
    titleHint: firstText(eventTitle, candidate.title),
  };
}

/** What the candidate promises, a line each. What others have published in their name counts until they say so themselves. */
export const pledgesNow = (published: string): string =>
  isPledgeOfficial() ? published : pledgesIn(typedPledge()).join('\n');

/** The same with what the form says now. The title is no name: a slogan about a slogan would come of it. */
export function contextOfForm(params: EventAddRouteParams): ElectionAiContext {
  const known = buildElectionAiContext(params, readElectionBundle());
  return { ...known, pledges: pledgesNow(known.pledges), titleHint: readForm().title };
}
