/*
 * Collects the required agreements as the first stage of the member signup. `AgreementList`
 * changes the local state, `areTermsReady` unlocks the next button from it, and `goOn` hands the
 * result on to `Authentication`.
 */
import { useState } from 'react';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { AgreementList } from './AgreementList';
import { areTermsReady, NOTHING_AGREED, REQUIRED_AGREEMENTS } from './agreements';
import { Desc } from './form/Desc';
import { MEMBER_SIGNUP_STAGES } from './memberSignupStages';
import { handOnNewcomer, useNewcomer } from './newcomer';
import { SignupFrame } from './SignupFrame';
import { useSignupExit } from './useSignupExit';

/** The terms, before anything is asked of a new member. */
export default function TermsScreen() {
  const navigation = useNavigation();
  const { leave } = useSignupExit();
  const known = useNewcomer();
  // Starts with nothing agreed on each mount, even if `known` already carries agreements.
  const [agreements, setAgreements] = useState(NOTHING_AGREED);

  function goOn(): void {
    // The spread keeps what is known of the newcomer and replaces just the agreements; it is
    // stored before the next screen opens.
    handOnNewcomer({ ...known, agreements });
    navigation.replace('Authentication');
  }

  return (
    <SignupFrame
      stages={MEMBER_SIGNUP_STAGES}
      stage={1}
      onLeave={leave}
      footer={{ onBack: leave, onNext: goOn, isNextActive: areTermsReady(agreements) }}
    >
      <Desc title="약관 동의" content={'퀼로라 서비스 이용을 위해\n이용약관 및 개인정보 수집활용에 동의해 주세요.'} />
      <AgreementList offer={REQUIRED_AGREEMENTS} agreements={agreements} onChange={setAgreements} />
    </SignupFrame>
  );
}
