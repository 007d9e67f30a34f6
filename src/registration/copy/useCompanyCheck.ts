import { useEffect, useEffectEvent, useState } from 'react';
import { useLoader } from '@/core/loading';
import { messageOf } from '@/core/values/messageOf';
import { type RegistrationForm, readForm } from '@/eventForm/formFields';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { CompanyMediaSubject } from '../companyPromotion/companyMedia';
import { loadCompanyProduct } from '../companyPromotion/loadCompanyProduct';
import { type CompanyCheck, correctCompanyTexts } from './companyCopy';

/**
 * Whether the texts of a company promotion speak of the product on its order board. Until that is known nobody can
 * agree to them; those of a shop need no check.
 */
export function useCompanyCheck({ contentIntent, sourceDraftId }: EventAddRouteParams) {
  const companySource = contentIntent === 'company_promotion' ? sourceDraftId : undefined;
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

  return { isVerified: !companySource || outcome === 'right' || outcome === 'corrected', outcome, check };
}
