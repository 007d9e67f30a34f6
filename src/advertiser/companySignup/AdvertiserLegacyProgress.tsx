import { useWindowDimensions } from 'react-native';
import { getWorkflowHorizontalInset } from '@/ui/workflow/inset';
import { WorkflowStageProgress } from '@/ui/workflow/WorkflowStageProgress';

export const COMPANY_SIGNUP = '광고주 등록';
export const COMPANY_STAGES = ['약관 동의', '매장 정보', '사진 등록'];

export function AdvertiserLegacyProgress({ currentStep }: { currentStep: number }) {
  const inset = getWorkflowHorizontalInset(useWindowDimensions().width);
  return (
    <WorkflowStageProgress
      title={COMPANY_SIGNUP}
      steps={COMPANY_STAGES}
      currentStep={currentStep}
      horizontalPadding={inset}
    />
  );
}
