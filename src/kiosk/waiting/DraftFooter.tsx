import { OwnerFooter } from '../customer/OwnerProgress';

/** Leads from the first look at a draft to its review. */
export const DraftFooter = ({ onContinue }: { onContinue: () => void }) => (
  <OwnerFooter
    eyebrow="다음 단계"
    title="AI가 사진과 세부 내용을 완성합니다"
    action="마지막 검수로 이동"
    testID="kiosk-owner-continue"
    onPress={onContinue}
  />
);
