import { eventImagesState } from '@/core/atoms/eventDraft';
import { readAtom } from '@/core/atoms/store';
import { readText } from '@/core/values/read';
import type { PreviewMark } from '@/registration/companyPromotion/previewMarks';
import { readEventAddParams } from '@/registration/routeParams';
import type { QuizSheetProps } from './sheetInput';

/** The company promotion that is being previewed, as its application will look for it; null for any other event. */
export function companyPreviewOf({ flowMode, myId, submissionPreviewInput }: QuizSheetProps): PreviewMark | null {
  const { contentIntent, sourceDraftId, previewData } = readEventAddParams();
  if (flowMode !== 'preview' || contentIntent !== 'company_promotion') return null;
  const assetKeys = readAtom(eventImagesState).map((image) => readText(image, 'assetKey'));
  return { ownerId: myId, sourceDraftId, input: submissionPreviewInput ?? previewData, assetKeys };
}
