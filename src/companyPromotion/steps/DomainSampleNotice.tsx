import { StyleSheet, View } from 'react-native';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { useFormField } from '@/eventForm/useForm';
import { Text } from '@/ui/controls/Text';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Marks each step of an event that was made from a company's web address, which nobody but its owner sees yet. */
export function DomainSampleNotice({ sample }: { sample: EventAddRouteParams['sampleEventCard'] }) {
  // Its owner may have given the event another title since.
  const [title] = useFormField('title');
  if (!sample) return null;
  return (
    <View accessible accessibilityLabel="도메인 자동화 검수용 샘플 미게시" style={styles.box}>
      <Text style={styles.mark}>도메인 자동화 샘플 · 미게시</Text>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Text style={styles.text}>{`주문판 ${sample.menuCount}개 · 대표 메뉴 1개 · 11단계 검수 대기`}</Text>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  box: {
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.prepared,
    borderRadius: 12,
    backgroundColor: colors.aiSurface,
  },
  mark: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: EVENT_ADD_UI.prepared },
  title: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: colors.ink },
  text: { fontSize: 13, lineHeight: 19, color: colors.secondary },
});
