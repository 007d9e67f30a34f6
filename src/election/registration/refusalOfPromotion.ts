import { readForm } from '@/registration/form/formFields';
import { readEventAddParams } from '@/registration/funnel/routeParams';
import { RegistrationRefusal } from '@/registration/submission/refusal';
import { whenRefusal } from '@/registration/submission/whenRefusal';
import { titleRefusal } from '@/registration/title/titleRules';
import { contextOfForm } from '../copy/aiContext';
import { isBareCandidateTitle } from '../copy/slogans';
import { NO_PICTURE } from '../profile/initialImages';
import { introductionRefusal } from '../profile/introduction';
import { findStrategyGap } from '../strategy/findStrategyGap';
import { votersRefusal } from '../targeting/exposureRange';
import { targetRegionIn } from '../targeting/targetRegion';
import { electionMetaOf, readElectionBundle } from './electionBundle';
import { missingOfCandidate, type RequiredElectionField } from './electionMeta';

const CALLED: Record<RequiredElectionField, string> = {
  candidateName: '후보자명',
  partyName: '정당',
  regionName: '지역',
  sgId: '선거',
  sgTypeCode: '선거 종류',
};

function refusalOfCandidate(): RegistrationRefusal | null {
  const missing = missingOfCandidate(readElectionBundle());
  if (missing.length === 0) return null;
  console.warn('[ELECTION_REQUIRED_FIELDS_FAIL]', missing);
  return new RegistrationRefusal(`누락 필드: ${missing.map((label) => CALLED[label]).join(', ')}`, {
    title: '선거홍보 필수정보 누락',
    field: 'name',
  });
}

/**
 * Why the promotion can't go out yet; null when the candidate has said all that it takes. The list of steps leads past
 * each of them: what they insist on holds here, too.
 */
export function refusalOfPromotion(): RegistrationRefusal | null {
  const form = readForm();
  const { category, locationShowRange, title, isExceptProduct, images, introduce } = form;
  const region = targetRegionIn(electionMetaOf(readElectionBundle()));
  const refuse = (message: string, field: string) => (message ? new RegistrationRefusal(message, { field }) : null);
  return (
    refusalOfCandidate() ??
    refuse(votersRefusal(category, locationShowRange, region.displayLabel), 'category') ??
    refuse(titleRefusal(title), 'title') ??
    // Every promotion begins with the name as its title. The step itself proposes a better one.
    refuse(
      isBareCandidateTitle(title, contextOfForm(readEventAddParams())) ? '홍보 제목을 정해 주세요.' : '',
      'title',
    ) ??
    refuse(findStrategyGap(form, isExceptProduct === true)?.message ?? '', 'eventType') ??
    refuse(images.length === 0 ? NO_PICTURE : '', 'images') ??
    whenRefusal(form, 'election') ??
    refuse(introductionRefusal(introduce), 'copywrite')
  );
}
