import { APIfetch } from '@/core/http/calls';
import { whileOpen } from '@/core/http/session';
import { confirm, tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { readRecord } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
import type { CSNecCandidate } from '@/core/wire/rest/candidates';
import { endRegistration } from '@/registration/funnel/flowContext';
import { writeEventAddParams } from '@/registration/funnel/routeParams';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { locateOffice } from '../candidate/locateOffice';
import {
  buildElectionCandidateFlowParams,
  getElectionCandidateRequiredMissingField,
} from '../registration/candidateData';
import { loadElectionCandidateDraft, saveElectionCandidateDraft } from '../registration/candidateDraft';
import { applyElectionNecDraftPrefill } from './draftPrefill';

const refuse = (reason: string) => tell('안내', reason);

async function mayReplaceDraft(): Promise<boolean> {
  const draft = await whileOpen(loadElectionCandidateDraft().catch(() => null));
  if (!draft) return true;
  return confirm('안내', '작성 중인 선거홍보가 있어요. 이 후보의 새 초안으로 바꿀까요?', { yes: '바꾸기' });
}

/** Has a candidate's promotion written, and leads to where it is looked through. Says why when there is none. */
export async function beginPromotionOf(navigation: Navigation, asked: CSNecCandidate): Promise<void> {
  const options = { timeoutMs: 45_000, silentNetworkAlert: true, alertContext: 'election_nec_advertiser_draft' };
  try {
    const { status, data } = await APIfetch('election/necAdvertiserDraft', asked, options);
    if (status !== httpStatusCode.SUCCESS) return refuse('초안을 불러오지 못했습니다. 잠시 후 다시 시도해 주세요.');
    if (!data?.ok || !readRecord(data, 'election_meta')) return refuse('후보 초안을 만들 수 없습니다.');
    // Whoever went on reading elsewhere meanwhile is not torn away.
    if (!navigation.isFocused() || !(await mayReplaceDraft())) return;
    endRegistration();
    const candidate = applyElectionNecDraftPrefill(data);
    const params = buildElectionCandidateFlowParams({ submitSource: 'nec_api' }, candidate);
    writeEventAddParams(params);
    const isReady = getElectionCandidateRequiredMissingField(candidate) === null && (await locateOffice()).ok;
    // The steps begin with the stored draft.
    await whileOpen(saveElectionCandidateDraft());
    if (navigation.isFocused()) navigation.push(isReady ? 'EventAdd1' : 'ElectionCandidateUpdate1', params);
  } catch (error) {
    console.warn('[ElectionNecDetail][AI]', messageOf(error));
    await refuse('네트워크 오류로 초안을 적용하지 못했습니다.');
  }
}
