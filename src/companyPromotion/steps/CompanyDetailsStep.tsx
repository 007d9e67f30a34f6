import { useEffect, useState } from 'react';
import { isEmptyString } from '@/core/values/read';
import { AgreementBar } from '@/eventForm/components/AgreementBar';
import { proposeForm, writeForm } from '@/eventForm/formFields';
import { confirmOffer } from '@/eventForm/offer/offerChecks';
import { fieldsOfKind } from '@/eventForm/offer/offerSubject';
import { loadShopDetails } from '@/eventForm/prefill/loadShopDetails';
import { useForm } from '@/eventForm/useForm';
import { StepFrame } from '@/registration/frame/StepFrame';
import { useRegistrationOrchestrator } from '@/registration/funnel/useRegistrationOrchestrator';
import type { ScreenProps } from '@/ui/navigation/route';
import { COMPANY_NEWS, FIRM_REACH } from '../company/companyPromotionDraft';
import { CompanyPromotionDetailsCard } from './CompanyPromotionDetailsCard';
import { OwnedCompanyKioskSummary } from './OwnedCompanyKioskSummary';

const INCOMPLETE = '비어 있는 소개·대상·참여 방법·회사 정보를 수정해 주세요. 가격 입력은 필요하지 않아요.';

/** The third step of the computer firm: nothing has a price, so it only looks through what was prepared. */
export default function CompanyDetailsStep({ route }: ScreenProps<'EventAdd3'>) {
  const flow = useRegistrationOrchestrator(route);
  const { title, name, target, method, host, introduce } = useForm();
  const shown = JSON.stringify([title, name, target, method, host, introduce]);
  const [agreedTo, setAgreedTo] = useState('');
  const isAgreed = agreedTo === shown;
  useEffect(() => {
    // Members all over the country take part from home: there is no shop to visit.
    writeForm({ ...fieldsOfKind('general'), rewardType: 'quiz' });
    // A recovered promotion begins here: what the first step settles is still open.
    const { category, range: locationShowRange } = FIRM_REACH;
    proposeForm({ communityType: COMPANY_NEWS.communityType, category, locationShowRange });
    void loadShopDetails();
  }, []);

  const goOn = () => {
    confirmOffer();
    void flow.goNext();
  };
  return (
    <StepFrame
      flow={flow}
      title="회사 소개 · 참여 방법"
      question=""
      hint={INCOMPLETE}
      obstacle={isEmptyString(introduce) ? INCOMPLETE : ''}
      isNextActive={isAgreed}
      nextText="사진 준비하기"
      onNext={goOn}
      showExecutivePreview={false}
      aboveFooter={
        <AgreementBar text="내용을 확인했어요" isAgreed={isAgreed} onPress={() => setAgreedTo(isAgreed ? '' : shown)} />
      }
    >
      <CompanyPromotionDetailsCard
        {...{ title, target, method, host }}
        topic={name}
        introduction={introduce}
        onTopic={(text) => writeForm({ name: text })}
        onTarget={(text) => writeForm({ target: text })}
        onMethod={(text) => writeForm({ method: text })}
        onHost={(text) => writeForm({ host: text })}
        onIntroduction={(text) => writeForm({ introduce: text })}
        onReviewed={() => setAgreedTo('')}
      />
      <OwnedCompanyKioskSummary params={flow.params} />
    </StepFrame>
  );
}
