import { tell } from '@/core/notice';
import { readText } from '@/core/values/read';
import { buildElectionFabEntryParams } from '@/registration/entry/electionEntry';
import { type RegistrationForm, readForm, writeForm } from '@/registration/form/formFields';
import { readEventAddParams, writeEventAddParams } from '@/registration/funnel/routeParams';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { regionOfAddress } from './electionMeta';

/** What the first page asks of a candidate; it goes along to the steps that follow. */
export type ElectionCandidateData = {
  candidateName: string;
  /** Of the campaign's office. */
  candidateAddress: string;
  partyName: string;
  districtName: string;
  homepageUrl: string;
  officialYoutubeUrl: string;
  subYoutubeUrl: string;
};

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

/** The candidate as the form of the registration holds them, under the names of a shop. */
const candidateOfForm = (form: RegistrationForm): ElectionCandidateData => ({
  candidateName: form.businessName.trim(),
  candidateAddress: form.adress.trim(),
  partyName: form.host.trim() || form.organizer.trim(),
  districtName: form.detailAdress.trim(),
  homepageUrl: form.homepageUrl.trim(),
  officialYoutubeUrl: form.youtubeUrl[0]?.trim() ?? '',
  subYoutubeUrl: form.youtubeUrl[1]?.trim() ?? '',
});

/** The candidate in the form, who may have changed since, completed from what came along from their pages. */
export function resolveElectionCandidateDataForGate({ candidateData }: EventAddRouteParams): ElectionCandidateData {
  const written = Object.entries(candidateOfForm(readForm())).filter(([, text]) => text);
  return { ...buildElectionCandidatePage1CandidateData(candidateData), ...Object.fromEntries(written) };
}

/** The first thing that a candidate has to say and hasn't; null when nothing is missing. */
export const getElectionCandidateRequiredMissingField = (
  candidate: Pick<ElectionCandidateData, (typeof REQUIRED)[number]>,
) => REQUIRED.find((field) => !candidate[field].trim()) ?? null;

export function buildElectionCandidateFlowParams(
  params: EventAddRouteParams,
  candidateData = params.candidateData,
): EventAddRouteParams {
  const submitSource = readText(params, 'submitSource', 'rm_submit_source') || 'election_promo';
  return buildElectionFabEntryParams({
    ...params,
    mode: 'election',
    electionMode: true,
    election_mode: true,
    submitSource,
    rm_submit_source: readText(params, 'rm_submit_source') || submitSource,
    ...(candidateData && { candidateData }),
  });
}

/** Of the race; where nobody has named it, of the office's town. */
function votersOf({ districtName, candidateAddress }: ElectionCandidateData): string {
  const region = districtName || regionOfAddress(candidateAddress);
  return region && `${region} 유권자`;
}

/** Puts the candidate into the form. What they left out stays as it was. */
export function applyElectionCandidateDataToAtoms(candidate: ElectionCandidateData): void {
  const { target, youtubeUrl } = readForm();
  const former = buildElectionCandidatePage1CandidateData(readEventAddParams().candidateData);
  const { candidateName, candidateAddress, partyName, districtName, homepageUrl } = candidate;
  const isOwnTarget = target.trim() !== '' && target !== votersOf(former);
  writeForm({
    ...(candidateName && { businessName: candidateName, name: candidateName }),
    ...(candidateAddress && { adress: candidateAddress }),
    ...(partyName && { host: partyName, organizer: partyName }),
    ...(districtName && { detailAdress: districtName }),
    ...(!isOwnTarget && { target: votersOf(candidate) }),
    ...(homepageUrl && { homepageUrl }),
    youtubeUrl: [candidate.officialYoutubeUrl, candidate.subYoutubeUrl, youtubeUrl[2] ?? ''],
  });
}

function nextParams(params: EventAddRouteParams, candidate: ElectionCandidateData): EventAddRouteParams {
  const next = buildElectionCandidateFlowParams(readEventAddParams(params), candidate);
  writeEventAddParams(next);
  return next;
}

/** From the candidate's page to that of their symbol. */
export function navigateElectionCandidatePage1Next(
  navigation: Navigation,
  params: EventAddRouteParams,
  candidate: ElectionCandidateData,
): void {
  navigation.navigate('PartyLogoUpload', nextParams(params, candidate));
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
  if (!getElectionCandidateRequiredMissingField(candidate)) return candidate;
  void tell('안내', ELECTION_CANDIDATE_REQUIRED_MISSING_ALERT);
  navigation.replace('ElectionCandidateUpdate1', nextParams(params, candidate));
  return null;
}

/** From the candidate's symbol to the first step. False when something is missing: see above. */
export function navigateElectionCandidatePage2ToEventAdd1(
  navigation: Navigation,
  params: EventAddRouteParams,
): boolean {
  const candidate = guardElectionCandidateDataOnEventAdd1(navigation, params);
  if (!candidate) return false;
  applyElectionCandidateDataToAtoms(candidate);
  navigation.replace('EventAdd1', nextParams(params, candidate));
  return true;
}
