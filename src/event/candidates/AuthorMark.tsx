/*
 * Labels a text with its origin, by an icon and a short phrase chosen by the kind of author.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { Author } from './candidacy';

/**
 * Indexed directly by the author, so a new kind of author needs an entry here. The literal types
 * keep the icon names narrow enough for Icon to check them.
 */
const MARKS = {
  commission: { icon: 'account-balance', text: '선거관리위원회 자료' },
  candidate: { icon: 'edit', text: '후보자 측 입력' },
  draft: { icon: 'auto-awesome', text: 'AI 초안(후보자 확인)' },
} as const;

/** Says whose words stand beneath a heading, all in one colour: another one would look like a verdict. */
export const AuthorMark = ({ author }: { author: Author }) => (
  <View style={styles.mark}>
    <Icon name={MARKS[author].icon} size={16} color={QUILLORA_TOKENS.colors.secondary} />
    <Text style={styles.text}>{MARKS[author].text}</Text>
  </View>
);

/**
 * The text may shrink, so a long label wraps beside the icon and doesn't run out of the row.
 */
const styles = StyleSheet.create({
  mark: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1, fontSize: 14, lineHeight: 21, fontWeight: '600', color: QUILLORA_TOKENS.colors.secondary },
});
