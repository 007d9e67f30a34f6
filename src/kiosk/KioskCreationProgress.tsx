import { WorkflowStageProgress } from '@/ui/workflow/WorkflowStageProgress';

const STEPS = ['사진 등록', 'OCR 분석', '메뉴 검수', '대표 메뉴', '판매판 완료'];

interface KioskCreationProgressProps {
  currentStep?: number;
  unknown?: string;
  horizontalPadding?: number;
}

/** How far a shop has come on the way to its kiosk. */
export const KioskCreationProgress = (props: KioskCreationProgressProps) => (
  <WorkflowStageProgress title="키오스크 만들기" steps={STEPS} {...props} />
);
