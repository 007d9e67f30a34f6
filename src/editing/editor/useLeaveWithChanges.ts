import { confirmLoss } from '@/ui/dialog/confirmLoss';
import { useBackStop } from '@/ui/navigation/useBackStop';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useGuardedChanges } from '@/ui/useGuardedChanges';

/** The way out of a page whose changes would be lost with it: it asks first, and so do Back and the browser. */
export function useLeaveWithChanges(hasChanges: boolean): () => void {
  const navigation = useNavigation();
  const leave = async () => {
    if (!hasChanges || (await confirmLoss())) navigation.leave();
  };
  useBackStop(hasChanges, () => void leave());
  useGuardedChanges(hasChanges);
  return () => void leave();
}
