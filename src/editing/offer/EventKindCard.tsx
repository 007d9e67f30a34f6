/*
 * Draws a fixed card with a check mark, a title and a text for one of two event kinds. It holds no
 * state and takes no press.
 */
import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { Text } from '@/ui/controls/Text';
import { type CopyKey, t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * `satisfies` checks that each entry is a pair of copy keys but keeps the exact names, so the type
 * of `kind` follows from this table and grows with it.
 */
const KINDS = {
  product: ['EVENT_ADD3_TYPE_PRODUCT_REWARD', 'RM_EVENTADD3_3D65987F'],
  general: ['RM_EVENTADD3_185CA73B', 'RM_EVENTADD3_DC906D28'],
} satisfies Record<string, [title: CopyKey, text: CopyKey]>;

/** States which kind of event this is; it was chosen when the event was registered. */
export function EventKindCard({ kind }: { kind: keyof typeof KINDS }) {
  const [title, text] = KINDS[kind];
  return (
    <View style={[pageStyles.option, pageStyles.optionChosen, styles.card]}>
      <Icon name="check-circle" size={22} color={colors.accent} />
      <View style={styles.words}>
        <Text style={[pageStyles.optionTitle, pageStyles.optionTitleChosen]}>{t(title)}</Text>
        <Text style={pageStyles.optionText}>{t(text)}</Text>
      </View>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: spacing.md },
  words: { flex: 1 },
});
