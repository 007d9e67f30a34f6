/*
 * Chooses the words of the completion screen from the server's answer and, where there is one, the
 * review that followed. `completionSummary` works out the kind, the place and the picture notice
 * first, then takes the first case that fits: promotion, reviewed, pending, accepted outright. The
 * order matters, as a promotion ignores a review and a review outranks the pending state of the
 * answer. It is free of state, so it can run on each render.
 */
import { aboutReward } from '@/event/candidates/rewardLock';
import { type EventReview, getReviewFeedbackText, resolveAdvertiserReviewStatus } from '@/event/reviewStatus';
import { registrationKindOf } from '@/eventForm/routeParams';
import { t } from '@/ui/copy/t';
import { COMPLETE_TITLE_PENDING, completeBodyPending, placeOfEvent } from '../preview/reviewTexts';
import type { RegisteredEvent } from './registrationOutcome';

export interface CompletionSummary {
  isElection: boolean;
  /**
   * False as soon as a review is passed in for an event that isn't a promotion, even if the answer
   * said pending.
   */
  isPending: boolean;
  /** Where members find it: the market doesn't list gatherings. */
  place: string;
  title: string;
  body: string;
  /** What became of the pictures; empty where the body says it. */
  notice: string;
}

function pictureNotice(registered: RegisteredEvent, isElection: boolean, isPending: boolean): string {
  // An unknown count reads '?', while a real 0 stays 0, as `??` replaces only null and undefined.
  const count = (number: number | null | undefined) => number ?? '?';
  // Without the suffix one case serves both states: 'PARTIAL_IMAGE_SUCCESS_PENDING' ends up at
  // 'PARTIAL_IMAGE_SUCCESS'.
  switch (registered.registResultCode.replace(/_PENDING$/, '')) {
    case 'TEXT_ONLY_FALLBACK_SUCCESS':
      return t(isElection ? 'RM_EVENTADDCOMPLETE_EA80D935' : 'RM_EVENTADDCOMPLETE_734FD8AF');
    case 'PARTIAL_IMAGE_SUCCESS': {
      // With 3 of 5 pictures saved this gives '3/5장'; with the saved count missing, '?/5장'.
      const kept = `${count(registered.savedImageCount)}/${count(registered.requestedImageCount)}장`;
      return `요청한 이미지 중 일부만 반영되었습니다. (${kept})`;
    }
    case 'MULTIPART_IMAGE_SUCCESS':
      return t(isElection && isPending ? 'RM_EVENTADDCOMPLETE_306C1C18' : 'RM_EVENTADDCOMPLETE_219C24D4');
    default:
      return '';
  }
}

function electionBody(registered: RegisteredEvent, isPending: boolean): string {
  if (isPending) {
    const review = registered.reviewMessage || t('RM_EVENTADDCOMPLETE_60598537');
    const offer = aboutReward('유권자 참여를 더 늘리고 싶다면 승인 후 선거홍보 패키지를 검토해 보세요.');
    // Empty parts are dropped before joining, so they leave no blank line.
    return [review, offer].filter(Boolean).join('\n');
  }
  // `||` passes over an empty source as well as a missing one. Lower case comes first because the
  // comparisons below are exact.
  const source = (registered.rm_submit_source || registered.submitSource || '').toLowerCase();
  const isPractice = source.startsWith('election_tab') || source === 'election_promo';
  return [
    '후보자 정보가 선거판에 노출되었습니다.',
    aboutReward('유권자 참여를 더 늘리고 싶다면 선거홍보 패키지를 시작하세요.'),
    isPractice && aboutReward(t('RM_EVENTADDCOMPLETE_JSX_87C3A29F')),
  ]
    .filter(Boolean)
    .join('\n');
}

/** What the advertiser is told whose event was reviewed while they looked on. */
function reviewedSummary(review: EventReview, place: string): Pick<CompletionSummary, 'title' | 'body'> {
  // Any label but this one leads to the text about correcting and applying again, so pass only a
  // review that has been decided.
  if (resolveAdvertiserReviewStatus(review).label === '승인') {
    return { title: '이벤트가 승인되었습니다!', body: `지금 ${place}에 노출 중입니다.` };
  }
  const reason = getReviewFeedbackText(review);
  return {
    title: '심사 결과를 확인해 주세요.',
    body: [reason, '내 이벤트에서 내용을 고쳐 다시 신청할 수 있어요.'].filter(Boolean).join('\n'),
  };
}

/** What the advertiser or candidate is told once the server has the event. */
export function completionSummary(registered: RegisteredEvent, review: EventReview | null = null): CompletionSummary {
  const isElection = registered.electionPromoRegistration === true;
  const isPending = registered.pendingReview;
  const notice = pictureNotice(registered, isElection, isPending);
  const place = placeOfEvent(isElection || registered.event.isCommunity, registrationKindOf(registered));
  // Once the event isn't pending, the notice moves into the body of the last case and stays empty
  // here, so it isn't read twice.
  const stand = { isElection, isPending, place, notice: isPending ? notice : '' };
  if (isElection) {
    return { ...stand, title: t('RM_EVENTADDCOMPLETE_JSX_658ECCD4'), body: electionBody(registered, isPending) };
  }
  // The overrides must follow `stand`, which still holds the pending state and notice of the
  // answer.
  if (review) return { ...stand, isPending: false, notice: '', ...reviewedSummary(review, place) };
  if (isPending)
    return { ...stand, title: COMPLETE_TITLE_PENDING, body: registered.reviewMessage || completeBodyPending(place) };
  const title = '짝짝짝 👏\n이벤트 등록이\n접수 완료되었습니다!';
  return { ...stand, title, body: notice || t('RM_EVENTADDCOMPLETE_567CB9CA') };
}
