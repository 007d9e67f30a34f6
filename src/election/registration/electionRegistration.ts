import { electionAiCopyMetaState } from '@/core/atoms/electionDraft';
import { readAtom } from '@/core/atoms/store';
import { type Row, readText, textOf } from '@/core/values/read';
import type { SentEventDetails, SentPromotion } from '@/core/wire/rest/sentEvent';
import { type RegistrationForm, readForm } from '@/eventForm/formFields';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { electionMetaOf, readElectionBundle } from '../identity/electionBundle';
import { lockPilotMeta } from '../identity/pilot';
import { settleElectionQuiz } from '../profile/writeElectionQuiz';
import {
  ensureElectionPromoGeneralMeta,
  mergeExecutiveSummariesIntoMeta,
  PROMOTION_SOURCE,
  withoutMeeting,
} from './electionMeta';
import { writtenNow } from './writtenNow';

const LONGEST_SOURCE = 64;

/** Where the promotion was begun, as the server sorts them. */
export function electionSubmitSource(params: EventAddRouteParams, traceId: string): string {
  const source = readText(params, 'rm_submit_source', 'submitSource');
  if (/^(nec_api|election_nec)$/i.test(source)) return 'nec_api';
  if (/^election_promo/i.test(source)) return 'election_promo';
  return (/^election_tab/i.test(source) ? source : `election_tab_${traceId}`).slice(0, LONGEST_SOURCE);
}

function metaOf(params: EventAddRouteParams, isPromotion: boolean) {
  const meta = ensureElectionPromoGeneralMeta(readElectionBundle(), params);
  const { aiGenerated, aiGeneratedFields } = readAtom(electionAiCopyMetaState);
  return {
    ...meta,
    electionCategory: textOf(meta.electionCategory),
    rewardEnabled: false,
    practiceMode: !isPromotion && meta.practiceMode === true,
    monetizationState: textOf(meta.monetizationState) || 'NOT_STARTED',
    exposureEnabled: meta.exposureEnabled === true,
    source: isPromotion ? PROMOTION_SOURCE : 'election_fab',
    ...(aiGenerated && { aiGenerated, aiGeneratedFields }),
    ...writtenNow(),
  };
}

/** The form may know the candidate's own number, though nobody has offered it to voters: it stays here. */
const unofferedContacts = ({ isInquirePhone, isInquireEmail }: RegistrationForm): Row => ({
  ...(!isInquirePhone && { phoneNumber: null }),
  ...(!isInquireEmail && { email: null }),
});

/** Adds the candidate, the party and the quiz to what is sent. */
export async function completeRegistration(
  details: SentEventDetails,
  params: EventAddRouteParams,
): Promise<SentPromotion> {
  const submitSource = electionSubmitSource(params, details.traceId);
  return {
    ...details,
    election_mode: 1,
    isExceptProduct: true,
    rm_submit_source: submitSource,
    election_meta: lockPilotMeta(
      mergeExecutiveSummariesIntoMeta(metaOf(params, submitSource === 'election_promo')),
      readForm().businessName,
    ),
    quiz_json: settleElectionQuiz(params),
    electionPromoAutoApprove: readElectionBundle()?.electionPromoAutoApprove === true,
    ...unofferedContacts(readForm()),
    ...withoutMeeting(readForm(), electionMetaOf(readElectionBundle())),
  };
}
