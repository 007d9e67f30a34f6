import { readEventAddParams } from '@/eventForm/routeParams';
import { type CompanyPart, companyPartOf } from '@/registration/parts/companyPart';
import type { QuizSheetProps } from './sheetInput';

/** What a preview has to go by whose event introduces a company; null for any other event. */
export const previewedCompany = ({ flowMode }: QuizSheetProps): CompanyPart | null =>
  flowMode === 'preview' ? companyPartOf(readEventAddParams()) : null;

/** Notes how far the advertiser has gone through such a preview: they apply after the whole of it. */
export function notePreview(progress: 'watched' | 'passed', sheet: QuizSheetProps): void {
  previewedCompany(sheet)?.notePreview(progress, { ownerId: sheet.myId, input: sheet.submissionPreviewInput });
}
