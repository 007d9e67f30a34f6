import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import { sessionToken } from '@/core/http/session';
import { messageOf } from '@/core/values/messageOf';
import { readRecord, readText } from '@/core/values/read';
import { readForm } from '@/eventForm/formFields';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { candidateOfForm } from '../identity/candidateIdentity';
import {
  addKnown,
  changeElectionBundle,
  type ElectionMeta,
  electionMetaOf,
  isKnownOfficially,
  isRecordOf,
  type NecCuratedProfile,
  readElectionBundle,
} from '../identity/electionBundle';
import { categoryOfRace } from '../promotions/promotionRules';
import { persistElectionInternalQuiz } from './electionQuiz';
import { curateProfileFromNecMeta, readCuratedProfile } from './officialProfile';
import { collectElectionRegistrationSnapshot } from './registrationSnapshot';
import { buildLocalElectionAutoQuiz } from './writeElectionQuiz';

/** By what the election commission's data is searched. */
export interface NecProfileLookup {
  candidateId: string;
  candidateName: string;
  electionCategory: string;
}

export interface NecAgenticProfileResult {
  /** "nec_api" for the election commission's own data, "local_fallback" for what the registration knows itself. */
  source: 'nec_api' | 'local_fallback';
  /** The commission has answered that it knows nobody of that name. */
  isNobodyKnown?: boolean;
  election_meta: ElectionMeta;
  curatedProfile: NecCuratedProfile;
  internal_quiz_json: unknown;
}

/** The race that is looked through where nobody has named one. */
const ELECTION_DEFAULT_ENTRY_CATEGORY = 'metropolitanMayor';

export function resolveNecLookupFromRegistration(params: EventAddRouteParams): NecProfileLookup {
  const meta = electionMetaOf(readElectionBundle() ?? params);
  return {
    candidateId: readText(meta, 'candidateId', 'huboId') || readText(params, 'candidateId', 'necCandidateId', 'huboId'),
    candidateName: readText(meta, 'candidateName') || readText(params, 'candidateName'),
    electionCategory:
      categoryOfRace(readText(meta, 'sgTypecode', 'electionTypeCode')) ||
      readText(meta, 'electionCategory') ||
      readText(params, 'electionCategory') ||
      ELECTION_DEFAULT_ENTRY_CATEGORY,
  };
}

/** Null when the election commission doesn't know the candidate. Fails without an answer; the member isn't told. */
export async function fetchNecAgenticProfileBundle({
  electionCategory,
  candidateId,
  candidateName,
}: NecProfileLookup): Promise<NecAgenticProfileResult | null> {
  const wanted = { electionCategory, ...(candidateId && { candidateId }), ...(candidateName && { candidateName }) };
  const options = { timeoutMs: 35_000 };
  const reply = await callServer('election/necAgenticProfile', wanted, options);
  if (reply.is === 'refused' && reply.why === 'nobody') return null;
  const answer = saidOrFail(reply, 'nec_profile_unavailable');
  return {
    source: 'nec_api',
    election_meta: readRecord(answer, 'election_meta') ?? {},
    curatedProfile: readCuratedProfile(answer),
    internal_quiz_json: readRecord(answer, 'internal_quiz_json', 'quiz_json'),
  };
}

/** What the registration itself knows, where the election commission's data can't be had. */
export function buildFallbackAgenticProfile(params: EventAddRouteParams): NecAgenticProfileResult {
  const snapshot = collectElectionRegistrationSnapshot(params);
  const { necBundle, candidateName, party, region } = snapshot;
  return {
    source: 'local_fallback',
    // It adds nothing to what is known officially, and must not take its place.
    election_meta: {},
    curatedProfile: curateProfileFromNecMeta({
      ...electionMetaOf(necBundle),
      ...{ candidateName, partyName: party, region },
    }),
    internal_quiz_json: { ...buildLocalElectionAutoQuiz(snapshot), source: 'local_fallback' },
  };
}

/** Adds a profile to what is known of the candidate. */
export function persistNecAgenticBundleToAtoms(profile: NecAgenticProfileResult): void {
  const { source, election_meta, curatedProfile, internal_quiz_json } = profile;
  addKnown({ ...election_meta, necAgenticCurated: true });
  changeElectionBundle({ necCuratedProfile: curatedProfile });
  persistElectionInternalQuiz(internal_quiz_json, { phase: source });
}

const subjectNow = () => JSON.stringify(candidateOfForm(readForm()));

/** "nobody" where the commission doesn't know this very candidate, "unknown" where it doesn't say. */
async function findOfficialProfile(
  params: EventAddRouteParams,
): Promise<NecAgenticProfileResult | 'nobody' | 'unknown'> {
  const lookup = resolveNecLookupFromRegistration(params);
  if (!sessionToken() || !(lookup.candidateId || lookup.candidateName)) return 'unknown';
  try {
    const official = await fetchNecAgenticProfileBundle(lookup);
    return official && isRecordOf(official.election_meta) ? official : 'nobody';
  } catch (error) {
    console.warn('[NEC_AGENTIC_PROFILE_FALLBACK]', messageOf(error));
    return 'unknown';
  }
}

/** The candidate's official profile or, without any, one of the app's own. It never fails. */
export async function runNecAgenticProfilePipeline(params: EventAddRouteParams): Promise<NecAgenticProfileResult> {
  const subject = subjectNow();
  const official = await findOfficialProfile(params);
  const profile =
    typeof official === 'object'
      ? official
      : { ...buildFallbackAgenticProfile(params), isNobodyKnown: official === 'nobody' };
  // The candidate in the form may have been changed meanwhile: this one's data would be added to another.
  if (subjectNow() === subject) persistNecAgenticBundleToAtoms(profile);
  return profile;
}

/** For a candidate who was corrected from the preview, past the step that loads the official data. It never fails. */
export async function completeCorrectedCandidate(params: EventAddRouteParams): Promise<void> {
  if (isKnownOfficially()) return;
  const subject = subjectNow();
  const official = await findOfficialProfile(params);
  if (typeof official === 'object' && subjectNow() === subject) {
    addKnown({ ...official.election_meta, necAgenticCurated: true });
  }
}
