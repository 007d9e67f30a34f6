import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface RewardDetailActionRowProps {
  /** Absent where the place offers no reward. */
  participate?: { label: string; disabled: boolean; onPress: () => void };
  /** Absent where there is no number to call. */
  onPhone?: () => void;
  /** Absent where nobody can be visited. */
  onDirections?: () => void;
  /** Absent where the shop takes no messages. */
  onChat?: () => void;
}

/** The ways to a shop: take part, call, go there, write. */
export function RewardDetailActionRow({ participate, onPhone, onDirections, onChat }: RewardDetailActionRowProps) {
  return (
    <View style={styles.row}>
      {participate && (
        <HighlightPressable
          style={[styles.button, styles.participate, participate.disabled && styles.inert]}
          opacity={0.88}
          disabled={participate.disabled}
          onPress={participate.onPress}
        >
          <Text numberOfLines={1} style={[styles.participateText, participate.disabled && styles.inertText]}>
            {participate.label}
          </Text>
        </HighlightPressable>
      )}
      {onPhone && <PlainButton label="전화" onPress={onPhone} />}
      {onDirections && <PlainButton label="길찾기" onPress={onDirections} />}
      {onChat && <PlainButton label={t('RM_EVENTPAGE_JSX_24A7533F')} onPress={onChat} />}
    </View>
  );
}

const PlainButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <HighlightPressable style={[styles.button, styles.plain]} opacity={0.85} onPress={onPress}>
    <Text numberOfLines={1} style={styles.plainText}>
      {label}
    </Text>
  </HighlightPressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  button: { minHeight: 48, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8, borderRadius: 14 },
  participate: { flexBasis: '100%', backgroundColor: color.coloredTextBackgroundColor },
  participateText: { fontSize: 16, fontWeight: '700', color: '#fff' },
  inert: { backgroundColor: '#E3E6EB' },
  inertText: { color: QUILLORA_TOKENS.colors.secondary },
  plain: { flexGrow: 1, flexBasis: '22%', borderWidth: 1, borderColor: '#E3E6EB', backgroundColor: '#F3F4F6' },
  plainText: { fontSize: 15, fontWeight: '700', color: color.defaultTextColor },
});
