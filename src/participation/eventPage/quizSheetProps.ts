import { readRecord } from '@/core/values/read';
import type { EventPageModel } from '@/event/eventRecord';
import type { QuizSheetProps } from '../quizSheet/sheetInput';
import type { EventPageParams } from './pageParams';

/** Names the event's fields as the learning and quiz sheet asks for them. */
export function quizSheetProps(page: EventPageParams, event: EventPageModel, isRehearsal: boolean): QuizSheetProps {
  const rmId = page.rmId ?? (page.isPreview ? 'eventadd_preview' : null);
  return {
    ...event,
    rmId,
    eventId: rmId,
    flowMode: isRehearsal ? 'preview' : 'viewer',
    introduction: event.introduce,
    originPrice: event.origin,
    salePrice: event.sale,
    imageCandidates: event.image_candidates,
    imageUrlPrimary: event.image_url,
    previewFixedQuiz: readRecord(page.previewData, 'quizPreview'),
  };
}
