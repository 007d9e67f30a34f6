import { firstPresent, readText } from '@/core/values/read';
import { NEC_REGISTRATION_SG_ID } from '@/event/candidates/electionCalendar';
import { votersIn } from '@/event/candidates/raceLabels';
import { createDualContent } from '@/event/summaries';
import { ensureBenefitFive, type RegistrationForm, readForm } from '@/eventForm/formFields';
import { getIsElectionModeFromParams, readEventAddParams } from '@/eventForm/routeParams';
import type { EventAddPreviewData } from '@/registration/preview/previewRecord';
import { t } from '@/ui/copy/t';
import { contextOfForm } from '../copy/aiContext';
import { getExecutiveContent } from '../copy/executiveContent';
import { isPledgeOfApp, isPledgeOfficial, isPledgeOfRecord } from '../copy/ownPledge';
import { type ElectionMeta, type ElectionNecRegistrationBundle, electionMetaOf } from '../identity/electionBundle';
import { quizOfPromotion } from '../profile/writeElectionQuiz';
import { writtenNow } from './writtenNow';

/** By this mark voters' pages know that the candidate speaks, also where official data were the beginning. */
export const PROMOTION_SOURCE = 'election_promo_fab';

/** No race has this number. */
const NO_RACE = '99';

/** What is known of the candidate. Nothing is made up: what is missing is an empty text. */
export function buildElectionMetaForValidation(bundle: ElectionNecRegistrationBundle | null) {
  const meta = electionMetaOf(bundle);
  const region = readText(meta, 'region', 'regionName');
  return {
    candidateName: readText(meta, 'candidateName'),
    partyName: readText(meta, 'partyName', 'party'),
    region,
    regionName: region,
    sgId: readText(meta, 'sgId', 'electionId'),
    sgTypecode: readText(meta, 'sgTypecode', 'sgTypeCode', 'electionTypeCode'),
    necCandidateId: firstPresent(meta, 'necCandidateId', 'huboid', 'huboId') ?? null,
  };
}

/** The same with all that the candidate's block says besides, and words in place of what is missing. */
export function buildElectionMetaForRegister(bundle: ElectionNecRegistrationBundle | null) {
  const meta = electionMetaOf(bundle);
  const known = buildElectionMetaForValidation(bundle);
  const region = known.region || '지역미입력';
  const sgId = known.sgId || NEC_REGISTRATION_SG_ID;
  const sgTypecode = known.sgTypecode || NO_RACE;
  return {
    ...meta,
    ...known,
    candidateName: known.candidateName || '후보자명 미입력',
    partyName: known.partyName || '정당 미입력',
    region,
    regionName: readText(meta, 'regionName') || region,
    sgId,
    // The server wants a number. Where nobody has named the election, voters' pages name none.
    ...(!known.sgId && { assumedSgId: sgId }),
    electionId: readText(meta, 'electionId') || sgId,
    sgTypecode,
    electionTypeCode: readText(meta, 'electionTypeCode') || sgTypecode,
  } satisfies ElectionMeta;
}

/** A promotion that began with the floating button, about a candidate whom no list may know. */
export const isGeneralElectionPromoFlow = (params: unknown): boolean =>
  getIsElectionModeFromParams(params) &&
  readText(params, 'submitSource', 'rm_submit_source', 'source').toLowerCase().startsWith('election_promo');

export function ensureElectionPromoGeneralMeta(
  bundle: ElectionNecRegistrationBundle | null,
  params: unknown,
): ElectionMeta {
  const meta: ElectionMeta = buildElectionMetaForRegister(bundle);
  if (!isGeneralElectionPromoFlow(params)) return meta;
  return { ...meta, practiceMode: meta.practiceMode === true, generalPromoEvent: true };
}

/** What the server is told of the texts, beside who the candidate is. */
export function mergeExecutiveSummariesIntoMeta(meta: ElectionMeta = {}): ElectionMeta {
  const { pledgeNote: _own, ...summaries } = getExecutiveContent();
  const { pledge } = summaries;
  const published = isPledgeOfficial() ? meta : {};
  const pledgeFull = pledge.full_content.trim() || readText(published, 'pledgeFull');
  // A text of the app's own that tells of no pledge only speaks for the candidate.
  const isPromise = !isPledgeOfApp() || contextOfForm(readEventAddParams()).pledges !== '';
  return {
    ...meta,
    pledgeSummary: pledge.summary_content.trim() || readText(published, 'pledgeSummary'),
    pledgeFull,
    // What others have published in the candidate's name isn't what they promise here.
    pledges: isPromise ? pledgeFull.split('\n').filter(Boolean) : [],
    pledgeKeywords: pledge.keywords,
    pledgeImpactLine: pledge.impactLine.trim(),
    executive_summaries: { ...summaries, title: createDualContent(readForm().title, 'title') },
  };
}

/** Only who invites to a meeting is asked about it: nothing that was written for one goes out, unseen, with a policy. */
export const withoutMeeting = ({ isExceptProduct, businessName }: RegistrationForm, { region = '' }: ElectionMeta) =>
  isExceptProduct !== true && {
    ...{ name: businessName, target: votersIn(region), method: '', host: '', organizer: '' },
    benefit: ensureBenefitFive([]),
  };

/** Adds the candidate, the party and the quiz to what members will see. */
export function mergeElectionIntoPreview(
  preview: EventAddPreviewData,
  bundle: ElectionNecRegistrationBundle | null,
): EventAddPreviewData {
  return {
    ...preview,
    ...withoutMeeting(readForm(), electionMetaOf(bundle)),
    election_mode: true,
    rm_submit_source: 'election_promo',
    // A candidate sells nothing.
    isExceptProduct: true,
    // As it goes out: the preview names the same authors as voters read.
    election_meta: mergeExecutiveSummariesIntoMeta({
      ...buildElectionMetaForRegister(bundle),
      source: PROMOTION_SOURCE,
      ...writtenNow(),
      // The server will find that out by itself.
      ...(isPledgeOfRecord() && { pledgeSource: 'NEC_API' }),
    }),
    electionFixedQuiz: { ...quizOfPromotion() },
    electionQuizCtaLabel: bundle?.quizPreview?.rewardLabel || t('RM_EVENTPAGE_ELECTION_QUIZ_CTA'),
  };
}
