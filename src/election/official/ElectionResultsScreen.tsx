/*
 * Frames the cards of elected candidates as a page of their own, with a title bar that stays in
 * place while the cards scroll. Loading, choosing and paging are left to NecWinnerCards.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TopView } from '@/ui/settings/TopView';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { NecWinnerCards } from './NecWinnerCards';

/** Who was elected, for whoever comes from those who stood. */
export default function ElectionResultsScreen() {
  // Added to the padding below, so the last card can be scrolled clear of the system's bar.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <TopView title="당선 결과" />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.xl }]}>
        <NecWinnerCards query="" />
      </ScrollView>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  content: { ...listColumn, paddingTop: spacing.lg, paddingHorizontal: spacing.lg },
});
