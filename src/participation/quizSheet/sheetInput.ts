import type { RefObject } from 'react';
import type { EventId } from '@/core/records/event';
import type { MemberId } from '@/core/records/member';
import { textOf } from '@/core/values/read';
import type { EventPageModel } from '@/event/eventRecord';

/** A question that came with the event. Only a rehearsal brings its answer along. */
export interface FixedQuiz {
  question?: unknown;
  choices?: unknown;
  correctIndex?: unknown;
}

/** The quiz that an advertiser prepared for the preview. */
export interface PreviewFixedQuiz {
  question?: unknown;
  choices?: unknown;
  correctAnswer?: unknown;
}

export interface QuizSheetProps {
  event: EventPageModel;
  bottomSheetModalRef?: RefObject<{ dismiss: () => void } | null>;
  isSheetOpen?: boolean;
  rmId: EventId | null;
  myId?: MemberId;
  /** A preview pays nothing and reports nothing. */
  flowMode?: 'viewer' | 'preview';
  /** Ends after the introduction, without a quiz. */
  introductionOnly?: boolean;
  previewFixedQuiz?: PreviewFixedQuiz | null;
  /** The preview record of the registration, by which a finished preview is recognised. */
  submissionPreviewInput?: unknown;
  electionFixedQuiz?: FixedQuiz | null;
  /** Told that an answer may have been paid, even when the sheet was closed before the server spoke. */
  onAnswered?: () => void;
  /** Told true when the member has finished, after the reward or the preview of it was shown. */
  setIsRecvPoint?: (received: boolean) => void;
}

/** The number under which the server knows the event; null for previews and practice pages. */
export function eventNumberOf({ rmId, flowMode }: QuizSheetProps): number | null {
  const number = Number(textOf(rmId));
  return flowMode !== 'preview' && Number.isFinite(number) && number > 0 ? number : null;
}
