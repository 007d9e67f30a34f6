import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TickBox } from '@/ui/controls/TickBox';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

export const MESSAGE_BLUE = '#174EA6';

interface MessageButtonProps {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  /** The one that leads on. */
  main?: boolean;
  /** For the composer whose buttons are meant to be hard to miss. */
  large?: boolean;
  oneLine?: boolean;
}

export function MessageButton({
  label,
  onPress,
  disabled = false,
  main = false,
  large = false,
  oneLine = false,
}: MessageButtonProps) {
  return (
    <HighlightPressable
      accessibilityLabel={label}
      disabled={disabled}
      opacity={0.8}
      style={[styles.button, large && styles.large, main && styles.main, disabled && (main ? styles.grey : styles.dim)]}
      onPress={onPress}
    >
      <Text
        numberOfLines={oneLine ? 1 : undefined}
        style={[
          styles.label,
          large && styles.largeLabel,
          main && styles.mainLabel,
          main && disabled && styles.greyLabel,
        ]}
      >
        {label}
      </Text>
    </HighlightPressable>
  );
}

interface ChoicesProps<Id extends string> {
  choices: readonly { id: Id; label: string }[];
  chosen: Id;
  onChoose: (id: Id) => void;
  disabled?: boolean;
  /** Two to a row instead of as many as fit. */
  paired?: boolean;
}

export function Choices<Id extends string>({ choices, chosen, onChoose, disabled, paired }: ChoicesProps<Id>) {
  return (
    <View role="radiogroup" style={styles.choices}>
      {choices.map(({ id, label }) => {
        const isChosen = id === chosen;
        return (
          <HighlightPressable
            key={id}
            accessibilityRole="radio"
            aria-checked={isChosen}
            disabled={disabled}
            opacity={0.7}
            style={[styles.choice, paired && styles.paired, isChosen && styles.chosen, disabled && styles.dim]}
            onPress={() => onChoose(id)}
          >
            <Text style={[styles.choiceLabel, isChosen && styles.mainLabel]}>{label}</Text>
          </HighlightPressable>
        );
      })}
    </View>
  );
}

interface CheckRowProps {
  label: string;
  checked: boolean;
  onPress: () => void;
  disabled?: boolean;
}

export function CheckRow({ label, checked, onPress, disabled = false }: CheckRowProps) {
  return (
    <HighlightPressable
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={checked}
      disabled={disabled}
      opacity={0.7}
      style={[styles.check, checked && styles.checked, disabled && styles.dim]}
      onPress={onPress}
    >
      <TickBox isTicked={checked} />
      <Text style={styles.checkLabel}>{label}</Text>
    </HighlightPressable>
  );
}

export const Heading = ({ text }: { text: string }) => (
  <Text role="heading" style={styles.heading}>
    {text}
  </Text>
);

export const Note = ({ text }: { text: string }) => <Text style={styles.note}>{text}</Text>;

/** How the last press ended; read out as it changes. */
export const StatusLine = ({ text }: { text: string }) => (
  <Text aria-live="polite" style={[styles.status, text === '' && styles.silent]}>
    {text}
  </Text>
);

const { colors, spacing } = QUILLORA_TOKENS;

/** A text that the member writes. */
export const fieldStyle = StyleSheet.create({
  field: {
    minHeight: 56,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 16,
    backgroundColor: colors.surface,
    fontSize: 17,
    lineHeight: 25,
    color: colors.ink,
  },
  long: { minHeight: 96 },
  message: { minHeight: 200 },
  locked: { backgroundColor: colors.disabledSurface, color: colors.secondary },
}) satisfies object;

const styles = StyleSheet.create({
  button: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 16,
    backgroundColor: colors.surface,
  },
  large: { minHeight: 64, borderRadius: 20 },
  main: { borderColor: MESSAGE_BLUE, backgroundColor: MESSAGE_BLUE },
  grey: { borderColor: '#E2E8F0', backgroundColor: '#E2E8F0' },
  dim: { opacity: 0.45 },
  label: { fontSize: 16, lineHeight: 23, fontWeight: '700', textAlign: 'center', color: colors.ink },
  largeLabel: { fontSize: 21, lineHeight: 30, fontWeight: '800' },
  mainLabel: { color: '#fff', fontWeight: '800' },
  greyLabel: { color: colors.secondary },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  choice: {
    flexGrow: 1,
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.sm,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 16,
    backgroundColor: colors.surface,
  },
  paired: { flexBasis: '45%' },
  chosen: { borderColor: MESSAGE_BLUE, backgroundColor: MESSAGE_BLUE },
  choiceLabel: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: colors.ink },
  check: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 52,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderWidth: 1.5,
    borderColor: colors.border,
    borderRadius: 16,
    backgroundColor: colors.surface,
  },
  checked: { borderColor: MESSAGE_BLUE },
  checkLabel: { flexShrink: 1, fontSize: 17, lineHeight: 25, fontWeight: '600', color: colors.ink },
  heading: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: colors.ink },
  note: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  status: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: MESSAGE_BLUE },
  // Stays in the page, or the first text would not be read out.
  silent: { height: 0, marginTop: -spacing.lg },
});
