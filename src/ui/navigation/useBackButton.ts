import { useFocusEffect } from '@react-navigation/native';
import { onBackButton } from '@/platform/backButton';

/** Hears the back key while the screen is in front; answering true keeps the screen open. */
export function useBackButton(onBack: () => boolean): void {
  useFocusEffect(() => onBackButton(onBack));
}
