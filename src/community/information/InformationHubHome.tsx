import { ScrollView, StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { TabBodyProps } from '@/ui/navigation/tab';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { scrollCue } from '@/ui/workspaceKit/scrollCue';
import { INFORMATION_HUB_CATEGORIES } from './categories';
import { HubNotice } from './hubParts';

/** Where members find what is public and what goes on nearby. */
export default function InformationHubHome({ setIsScrollDown }: Pick<TabBodyProps, 'setIsScrollDown'>) {
  const navigation = useNavigation();
  return (
    <ScrollView {...scrollCue(setIsScrollDown)} style={styles.page} contentContainerStyle={styles.content}>
      <Text role="heading" style={styles.title}>
        정보광장
      </Text>
      <HubNotice />
      <View style={styles.cards}>
        {INFORMATION_HUB_CATEGORIES.map(({ category, label, icon }) => (
          <HighlightPressable
            key={category}
            accessibilityLabel={label}
            opacity={0.7}
            style={styles.card}
            onPress={() => navigation.push('InformationHubList', { category, title: label })}
          >
            <Icon name={icon} size={32} color={colors.accent} />
            <Text style={styles.label}>{label}</Text>
          </HighlightPressable>
        ))}
      </View>
    </ScrollView>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  content: { ...pageColumn, gap: spacing.lg, paddingVertical: spacing.xl },
  title: { fontSize: 24, lineHeight: 34, fontWeight: '900', color: colors.ink },
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: spacing.lg },
  card: {
    width: '47%',
    minHeight: 120,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  label: { fontSize: 17, lineHeight: 25, fontWeight: '700', textAlign: 'center', color: colors.ink },
});
