import { readForm } from '@/eventForm/formFields';
import { readEventAddParams } from '@/eventForm/routeParams';
import type { PreviewMark } from '@/registration/companyPromotion/previewMarks';
import { collectEventAddPreviewPayloadFromAtoms } from '@/registration/preview/previewData';
import type { QuizSheetProps } from './sheetInput';

/** The company promotion that is being previewed, as its application will look for it; null for any other event. */
export function companyPreviewOf({ flowMode, myId, submissionPreviewInput }: QuizSheetProps): PreviewMark | null {
  const { contentIntent, sourceDraftId } = readEventAddParams();
  if (flowMode !== 'preview' || contentIntent !== 'company_promotion') return null;
  const assetKeys = readForm().images.map(({ assetKey }) => assetKey);
  const input = submissionPreviewInput ?? collectEventAddPreviewPayloadFromAtoms();
  return { ownerId: myId, sourceDraftId, input, assetKeys };
}
