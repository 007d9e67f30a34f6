import { useEffect, useEffectEvent, useState } from 'react';
import { useLoader } from '@/core/loading';
import { messageOf } from '@/core/values/messageOf';
import { type RegistrationForm, readForm } from '@/eventForm/formFields';
import type { TextCheck } from '@/registration/steps/copy/SimpleEventCopyReview';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { CompanyMediaSubject } from '../media/companyMedia';
import { loadCompanyProduct } from '../media/loadCompanyProduct';
import { CompanyCheckLine } from './CompanyCheckLine';
import { type CompanyCheck, correctCompanyTexts } from './companyCopy';

/**
 * Whether the texts of a company promotion speak of the product on its order board. Until that is known nobody can
 * agree to them.
 */
export function useCompanyCheck({ sourceDraftId: companySource }: EventAddRouteParams): TextCheck {
  const [outcome, setOutcome] = useState<CompanyCheck>();
  const loader = useLoader<[CompanyMediaSubject, RegistrationForm]>((found) =>
    setOutcome(correctCompanyTexts(...found)),
  );

  const check = () => {
    if (!companySource) return;
    setOutcome(undefined);
    const asked = readForm();
    loader
      .load(String(companySource), async () => [await loadCompanyProduct(companySource), asked])
      .catch((error) => {
        console.warn('[COMPANY_COPY_CHECK]', messageOf(error));
        setOutcome('failed');
      });
  };
  const checkFirst = useEffectEvent(check);
  useEffect(() => {
    checkFirst();
  }, [companySource]);

  const isVerified = !companySource || outcome === 'right' || outcome === 'corrected';
  const obstacle = outcome === 'failed' ? '연결된 메뉴를 확인하지 못했어요' : '연결된 메뉴 확인 중…';
  return { obstacle: isVerified ? '' : obstacle, notice: <CompanyCheckLine outcome={outcome} onRetry={check} /> };
}
