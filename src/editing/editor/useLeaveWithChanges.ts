import { useEffect } from 'react';
import { confirm } from '@/core/notice';
import { askBeforeClosing } from '@/platform/unsavedWork';
import { useBackStop } from '@/ui/navigation/useBackStop';
import { useNavigation } from '@/ui/navigation/useNavigation';

/** The way out of a page whose changes would be lost with it: it asks first, and so do Back and the browser. */
export function useLeaveWithChanges(hasChanges: boolean): () => void {
  const navigation = useNavigation();
  const leave = async () => {
    const answers = { yes: '나가기', no: '계속 수정', destructive: true };
    const question = '저장하지 않은 내용은 사라집니다.';
    if (!hasChanges || (await confirm('수정을 그만둘까요?', question, answers))) navigation.leave();
  };
  useBackStop(hasChanges, () => void leave());
  useEffect(() => (hasChanges ? askBeforeClosing() : undefined), [hasChanges]);
  return () => void leave();
}
