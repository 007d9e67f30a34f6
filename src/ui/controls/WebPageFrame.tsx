import { View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAtomValue } from '@/core/atoms/hooks';
import { keyboardHeightState } from '@/core/atoms/settings';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Room for a page of the web: it knows nothing of the phone's own bar, nor of the keyboard, and may end with a button. */
export function WebPageFrame({ style, ...props }: ViewProps) {
  const { bottom } = useSafeAreaInsets();
  const paddingBottom = bottom + useAtomValue(keyboardHeightState);
  return (
    <View {...props} style={[{ flex: 1, backgroundColor: QUILLORA_TOKENS.colors.surface, paddingBottom }, style]} />
  );
}
