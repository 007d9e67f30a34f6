import { tell } from '@/core/notice';
import { readText } from '@/core/values/read';
import { readForm, writeForm } from '@/eventForm/formFields';
import { readEventAddParams, writeEventAddParams } from '@/eventForm/routeParams';
import { buildElectionFabEntryParams } from '@/registration/entry/electionEntry';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { candidateOfForm, type ElectionCandidateData, formOfCandidate } from './candidateIdentity';

const REQUIRED = ['candidateName', 'candidateAddress', 'partyName'] as const;

export const ELECTION_CANDIDATE_REQUIRED_MISSING_ALERT = '필수 정보가 누락되었습니다';

export const buildElectionCandidatePage1CandidateData = (given: unknown): ElectionCandidateData => ({
  candidateName: readText(given, 'candidateName'),
  candidateAddress: readText(given, 'candidateAddress'),
  partyName: readText(given, 'partyName'),
  districtName: readText(given, 'districtName'),
  homepageUrl: readText(given, 'homepageUrl'),
  officialYoutubeUrl: readText(given, 'officialYoutubeUrl'),
  subYoutubeUrl: readText(given, 'subYoutubeUrl'),
});

/**
 * Whom the registration is about. Whoever opened its steps may have brought the candidate along: that counts for as
 * long as the form names nobody.
 */
export function resolveElectionCandidateDataForGate({ candidateData }: EventAddRouteParams): ElectionCandidateData {
  const candidate = candidateOfForm(readForm());
  return candidate.candidateName || !candidateData
    ? candidate
    : buildElectionCandidatePage1CandidateData(candidateData);
}

/** The first thing that a candidate has to say and hasn't; null when nothing is missing. */
export const getElectionCandidateRequiredMissingField = (
  candidate: Pick<ElectionCandidateData, (typeof REQUIRED)[number]>,
) => REQUIRED.find((field) => !candidate[field].trim()) ?? null;

export function buildElectionCandidateFlowParams(params: EventAddRouteParams): EventAddRouteParams {
  const submitSource = readText(params, 'submitSource', 'rm_submit_source') || 'election_promo';
  return buildElectionFabEntryParams({
    ...params,
    mode: 'election',
    electionMode: true,
    submitSource,
    rm_submit_source: readText(params, 'rm_submit_source') || submitSource,
  });
}

/** Puts a candidate into the form. What isn't known of them stays as it was. */
export function applyElectionCandidateDataToAtoms(candidate: ElectionCandidateData): void {
  const known = Object.fromEntries(Object.entries(candidate).filter(([, text]) => text));
  const [link = '', secondLink = '', ...links] = readForm().youtubeUrl;
  writeForm({
    ...formOfCandidate(known),
    youtubeUrl: [candidate.officialYoutubeUrl || link, candidate.subYoutubeUrl || secondLink, ...links],
  });
}

/** From here on the form says who the candidate is. */
function nextParams(params: EventAddRouteParams): EventAddRouteParams {
  const next = { ...buildElectionCandidateFlowParams(readEventAddParams(params)), candidateData: undefined };
  writeEventAddParams(next);
  return next;
}

/** From the candidate's page to that of their symbol. */
export function navigateElectionCandidatePage1Next(navigation: Navigation, params: EventAddRouteParams): void {
  navigation.navigate('PartyLogoUpload', nextParams(params));
}

/**
 * Who came to a step without what a candidate has to say is told so, and led back to the page that asks for it: null
 * then. Otherwise it answers the candidate.
 */
export function guardElectionCandidateDataOnEventAdd1(
  navigation: Navigation,
  params: EventAddRouteParams,
): ElectionCandidateData | null {
  const candidate = resolveElectionCandidateDataForGate(params);
  applyElectionCandidateDataToAtoms(candidate);
  if (!getElectionCandidateRequiredMissingField(candidate)) return candidate;
  void tell('안내', ELECTION_CANDIDATE_REQUIRED_MISSING_ALERT);
  navigation.replace('ElectionCandidateUpdate1', nextParams(params));
  return null;
}

/** From the candidate's symbol to the first step. False when something is missing: see above. */
export function navigateElectionCandidatePage2ToEventAdd1(
  navigation: Navigation,
  params: EventAddRouteParams,
): boolean {
  if (!guardElectionCandidateDataOnEventAdd1(navigation, params)) return false;
  navigation.replace('EventAdd1', nextParams(params));
  return true;
}
