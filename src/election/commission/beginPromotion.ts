import { callServer } from '@/core/http/callServer';
import { whileOpen } from '@/core/http/session';
import { confirm, tell } from '@/core/notice';
import type { Row } from '@/core/values/read';
import type { CSNecCandidate } from '@/core/wire/rest/candidates';
import { endRegistration } from '@/eventForm/flowContext';
import { formOf } from '@/eventForm/formFields';
import { writeEventAddParams } from '@/eventForm/routeParams';
import { saveBeforeMove } from '@/registration/drafts/saveBeforeMove';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { followCandidate } from '../candidate/followCandidate';
import { locateOffice } from '../candidate/locateOffice';
import { buildElectionCandidateFlowParams, getElectionCandidateRequiredMissingField } from '../identity/candidateData';
import { findElectionPromotion, saveElectionCandidateDraft } from '../registration/candidateDraft';
import { applyElectionNecDraftPrefill } from './draftPrefill';

const refuse = (reason: string) => tell('안내', reason);

/** A candidate who has only opened the first page has a draft, too, but nothing in it that could get lost. */
async function hasWrittenPromotion(): Promise<boolean> {
  const { businessName, adress, partyName, title, introduce, images } = formOf(
    await whileOpen(findElectionPromotion().catch(() => null)),
  );
  return images.length > 0 || [businessName, adress, partyName, title, introduce].some((text) => text.trim() !== '');
}

const mayReplacePromotion = async (): Promise<boolean> =>
  !(await hasWrittenPromotion()) ||
  confirm('안내', '작성 중인 선거홍보가 있어요. 이 후보의 새 초안으로 바꿀까요?', { yes: '바꾸기' });

/** Null when the member was told why there is none. */
async function requestDraft(asked: CSNecCandidate): Promise<Row | null> {
  const options = { timeoutMs: 45_000 };
  const reply = await callServer('election/necAdvertiserDraft', asked, options);
  if (reply.is === 'done') return reply.said;
  if (reply.is === 'refused' && reply.why === 'none') await refuse('후보 초안을 만들 수 없습니다.');
  else if (reply.is === 'unknown' && reply.lost) await refuse('네트워크 오류로 초안을 적용하지 못했습니다.');
  else await refuse('초안을 불러오지 못했습니다. 잠시 후 다시 시도해 주세요.');
  return null;
}

/**
 * Has a candidate's promotion written, and leads by the page of their symbol, which nobody else can give, to where it is
 * looked through. Says why when there is none.
 */
export async function beginPromotionOf(navigation: Navigation, asked: CSNecCandidate): Promise<void> {
  if (!(await mayReplacePromotion())) return;
  const draft = await requestDraft(asked);
  // A member who has opened another page meanwhile stays there.
  if (!draft || !navigation.isFocused()) return;
  endRegistration();
  const candidate = applyElectionNecDraftPrefill(draft);
  followCandidate();
  const params = buildElectionCandidateFlowParams({ submitSource: 'nec_api' });
  writeEventAddParams(params);
  const isReady = getElectionCandidateRequiredMissingField(candidate) === null && (await locateOffice()).ok;
  const isKept = await whileOpen(
    saveBeforeMove(saveElectionCandidateDraft, '임시 저장', '초안을 이 기기에 저장하지 못했습니다.'),
  );
  if (isKept && navigation.isFocused())
    navigation.push(isReady ? 'PartyLogoUpload' : 'ElectionCandidateUpdate1', params);
}
