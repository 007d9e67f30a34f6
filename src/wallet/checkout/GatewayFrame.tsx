import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAtomValue } from '@/core/atoms/hooks';
import { keyboardHeightState } from '@/core/atoms/settings';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Room for a gateway's page: it knows nothing of the phone's own bar, nor of the keyboard, and pays at its lower end. */
export function GatewayFrame({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  const keyboardHeight = useAtomValue(keyboardHeightState);
  return <View style={[styles.page, { paddingBottom: bottom + keyboardHeight }]}>{children}</View>;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: QUILLORA_TOKENS.colors.surface } });
