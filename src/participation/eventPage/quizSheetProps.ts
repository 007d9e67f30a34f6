import { readRecord } from '@/core/values/read';
import type { EventPageModel } from '@/event/eventRecord';
import type { QuizSheetProps } from '../quizSheet/sheetInput';
import type { EventPageParams } from './pageParams';

/** What the learning and quiz sheet asks of the screen that opens it. */
export function quizSheetProps(page: EventPageParams, event: EventPageModel, isRehearsal: boolean): QuizSheetProps {
  return {
    event,
    rmId: page.rmId ?? (page.isPreview ? 'eventadd_preview' : null),
    flowMode: isRehearsal ? 'preview' : 'viewer',
    previewFixedQuiz: readRecord(page.previewData, 'quizPreview'),
  };
}
