import type { ComponentProps } from 'react';
import { SignupFrame } from '@/auth/signup/SignupFrame';
import { confirm } from '@/core/notice';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { COMPANY_SIGNUP, COMPANY_STAGES } from './AdvertiserLegacyProgress';
import { resetAdvertiserInfo } from './companyFields';
import { useKeptCompany } from './useKeptCompany';

type CompanyFrameProps = Omit<ComponentProps<typeof SignupFrame>, 'title' | 'process' | 'stages' | 'onLeave'>;

/** What stands around the pages of a company's registration. Its cross gives up all of them. */
export function CompanyFrame(props: CompanyFrameProps) {
  const navigation = useNavigation();
  useKeptCompany();
  const giveUp = async () => {
    const choices = { yes: '네', no: '아니요', destructive: true };
    const question = '정말 광고주 회원가입을 취소하시겠습니까?';
    if (!(await confirm('광고주 회원가입 취소', question, choices))) return;
    resetAdvertiserInfo();
    navigation.reset('Home');
  };
  return (
    <SignupFrame
      {...props}
      title={COMPANY_SIGNUP}
      process={COMPANY_SIGNUP}
      stages={COMPANY_STAGES}
      closeLabel="광고주 등록 취소"
      onLeave={giveUp}
    />
  );
}
