import { useState } from 'react';
import { confirmsCompanyMedia } from '@/core/config/abilities';
import { useFormField } from '@/eventForm/useForm';
import type { MadePictures } from '@/registration/steps/media/MediaStep';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { CompanyMediaWorkflowController, UNREACHED } from './CompanyMediaWorkflowController';
import { type CompanyMediaSubject, companyContextKey } from './companyMedia';
import { OutdatedCompanyMedia } from './OutdatedCompanyMedia';
import { OwnedCompanyMediaSource } from './OwnedCompanyMediaSource';
import type { MediaWork } from './useCompanyMediaJob';

function obstacleOf(work: MediaWork, isOutdated: boolean, count: number): string {
  if (work === 'unreached') return UNREACHED;
  if (work === 'making') return '사진 준비 중이에요.';
  if (isOutdated) return '위에서 사진을 새로 준비해 주세요.';
  return count === 0 ? '아직 준비된 사진이 없어요. 위 안내를 확인해 주세요.' : '';
}

/** The pictures that are made from the company's order board, as they stand. */
export function useCompanyMedia({ sourceDraftId }: EventAddRouteParams): MadePictures {
  const [subject, setSubject] = useState<CompanyMediaSubject | null>(null);
  const [work, setWork] = useState<MediaWork>('none');
  const [title] = useFormField('title');
  const [images] = useFormField('images');
  const key = subject && companyContextKey(subject, title);
  // They were made for another title or order board, and the application wouldn't take them.
  const isOutdated = confirmsCompanyMedia && key !== null && images.some((item) => item.companyContextKey !== key);
  return {
    isMaking: work !== 'none',
    notice: isOutdated && <OutdatedCompanyMedia />,
    /** The application takes no others. */
    isClosed: confirmsCompanyMedia,
    obstacle: confirmsCompanyMedia ? obstacleOf(work, isOutdated, images.length) : '',
    preparation: (
      <>
        <OwnedCompanyMediaSource draftId={sourceDraftId} onResolved={setSubject} />
        <CompanyMediaWorkflowController subject={subject} work={work} onWork={setWork} />
      </>
    ),
  };
}
