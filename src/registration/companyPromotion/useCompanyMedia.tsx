import { useState } from 'react';
import { confirmsCompanyMedia } from '@/core/config/abilities';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { useFormField } from '../form/useForm';
import { CompanyMediaWorkflowController } from './CompanyMediaWorkflowController';
import { type CompanyMediaSubject, companyContextKey } from './companyMedia';
import { OwnedCompanyMediaSource } from './OwnedCompanyMediaSource';

const statusOf = (isMaking: boolean) => (isMaking ? '사진 준비 중이에요.' : '사진 준비를 마치면 확인할 수 있어요.');

/** The pictures of a company promotion, which are made for it. Null for all other events. */
export function useCompanyMedia({ contentIntent, sourceDraftId }: EventAddRouteParams) {
  const [subject, setSubject] = useState<CompanyMediaSubject | null>(null);
  const [isMaking, setIsMaking] = useState(false);
  const [title] = useFormField('title');
  const [images] = useFormField('images');
  if (contentIntent !== 'company_promotion') return null;
  const key = subject && companyContextKey(subject, title);
  return {
    isMaking,
    /** In place of the request to add pictures, which nobody can do here. */
    status: confirmsCompanyMedia && images.length === 0 ? statusOf(isMaking) : undefined,
    /** The application takes no others. */
    isClosed: confirmsCompanyMedia,
    /** They were made for another title or order board, and the application wouldn't take them. */
    isOutdated: confirmsCompanyMedia && key !== null && images.some((item) => item.companyContextKey !== key),
    preparation: (
      <>
        <OwnedCompanyMediaSource draftId={sourceDraftId} onResolved={setSubject} />
        <CompanyMediaWorkflowController subject={subject} onBusy={setIsMaking} />
      </>
    ),
  };
}
