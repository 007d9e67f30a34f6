import { ApiError } from '@/core/http/answer';
import { gotNoAnswer } from '@/core/http/request';
import { toldReason } from '@/core/http/toldReason';
import { type Row, readNumber, readText } from '@/core/values/read';
import type { ReplyOf } from '@/core/wire/rules';
import { type EventPageModel, readEvent } from '@/event/eventRecord';
import { t } from '@/ui/copy/t';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

const TEXT_ONLY = /^TEXT_ONLY_FALLBACK_SUCCESS/;

type Origin = Pick<
  EventAddRouteParams,
  'mode' | 'electionMode' | 'fromTab' | 'returnTab' | 'submitSource' | 'rm_submit_source'
>;

/** An event that the server has just taken, and how its review stands. */
export interface RegisteredEvent extends Origin {
  event: EventPageModel;
  pendingReview: boolean;
  /** The place among those that wait. */
  reviewQueuePosition: number | null;
  pendingReviewTotal: number | null;
  /** The server's own words; empty where it has none. */
  reviewMessage: string;
  registResultCode: string;
  requestedImageCount: number | null;
  savedImageCount: number | null;
  electionPromoRegistration?: boolean;
}

/**
 * What the completion screen is told. The server has the event also where it lost the pictures: registering it
 * again would make a second one, so the screen says that they are missing.
 */
export function acceptedEvent(answer: Row, sentImages: number): RegisteredEvent {
  // Other than everywhere else, `rm_images` holds the addresses here and `image` the key.
  const event = readEvent({ ...answer, rm_images: answer.image, imageUrls: answer.rm_images });
  const code = readText(answer, 'code');
  const kept = readNumber(answer, 'imageNum', 'rm_image_num', 'savedImageCount');
  const reviewQueuePosition = readNumber(answer, 'reviewQueuePosition', 'queuePosition');
  const isPending =
    answer.pendingReview === true ||
    ['pending', 'review'].includes(event.rm_state) ||
    code.endsWith('_PENDING') ||
    (reviewQueuePosition ?? 0) > 0;
  const lostImages = sentImages > 0 && kept === 0 && !TEXT_ONLY.test(code);
  return {
    event,
    pendingReview: isPending,
    reviewQueuePosition,
    pendingReviewTotal: readNumber(answer, 'pendingReviewTotal'),
    reviewMessage: lostImages ? '' : toldReason(answer),
    registResultCode: lostImages ? `TEXT_ONLY_FALLBACK_SUCCESS${isPending ? '_PENDING' : ''}` : code,
    requestedImageCount: readNumber(answer, 'requestedImageCount'),
    savedImageCount: readNumber(answer, 'savedImageCount'),
  };
}

const UNCLEAR = '등록 결과를 확인하지 못했습니다. 다시 신청해도 이벤트는 한 번만 등록됩니다.';

/** What the advertiser reads when the server didn't say yes. */
export function refusalMessage(reply: ReplyOf<'registEvent'>): string {
  if (reply.is !== 'refused') return reply.told || UNCLEAR;
  return reply.told || t(reply.why === 'failed' ? 'RM_EVENTADD9_A7B89AD1' : 'RM_EVENTADD9_A868E0D1');
}

/** What the advertiser reads when the registration couldn't be sent, or no answer came. */
export function failureMessage(failure: unknown): string {
  const reason = failure instanceof ApiError ? toldReason(failure.data) : '';
  return reason || t(gotNoAnswer(failure) ? 'RM_EVENTADD9_D7873D03' : 'RM_EVENTADD9_115C1449');
}
