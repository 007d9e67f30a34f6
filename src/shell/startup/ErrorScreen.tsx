/*
 * Fills a page with an error icon and the text from the route's parameters; opened without
 * parameters, it shows an empty title instead of failing.
 */
import { StyleSheet, View } from 'react-native';
import { CentredNotice } from '@/ui/information/CentredNotice';
import type { ScreenProps } from '@/ui/navigation/route';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Says one thing and nothing else. */
export default function ErrorScreen({ route }: ScreenProps<'ErrorScreen'>) {
  return (
    <View style={styles.page}>
      <CentredNotice icon="error-outline" title={route.params?.stringRes ?? ''} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: QUILLORA_TOKENS.colors.surface } });
