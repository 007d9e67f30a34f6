/*
 * Shows a titled bottom sheet with one radio row for each choice. The parent opens it through the
 * ref and owns the chosen key, so the sheet keeps no selection of its own. A press closes the
 * sheet and reports the choice; the check mark moves only once the parent passes a new `chosen`.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface ChoiceSheetProps<Choice> {
  ref: Ref<Pick<BottomSheetHandle, 'present'>>;
  title: string;
  choices: readonly Choice[];
  /**
   * The `key` of the choice that holds. If it matches none of them, no row is marked.
   */
  chosen: string;
  onChoose: (choice: Choice) => void;
}

/** Offers a few choices of which one holds; picking one closes the sheet. */
export function ChoiceSheet<Choice extends { key: string; label: string; hint?: string }>(
  props: ChoiceSheetProps<Choice>,
) {
  const { ref, title, choices, chosen, onChoose } = props;
  const sheet = useRef<BottomSheetHandle>(null);
  // Callers get `present` alone, while the inner ref keeps the whole handle because `pick` needs
  // `dismiss`. The handle is looked up at the moment of the call, so opening does nothing while no
  // sheet is mounted.
  useImperativeHandle(ref, () => ({ present: () => sheet.current?.present() }));

  // Also runs for the row that is already chosen, so `onChoose` has to bear hearing the same
  // choice twice.
  const pick = (choice: Choice) => {
    sheet.current?.dismiss();
    onChoose(choice);
  };

  return (
    <BottomSheet ref={sheet}>
      <View style={styles.content}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <View role="radiogroup" aria-label={title}>
          {choices.map((choice) => {
            const isChosen = choice.key === chosen;
            return (
              <HighlightPressable
                key={choice.key}
                accessibilityRole="radio"
                aria-checked={isChosen}
                highlightColor="#F4F5F7"
                style={[styles.row, isChosen && styles.chosenRow]}
                onPress={() => pick(choice)}
              >
                <View style={styles.text}>
                  <Text style={[styles.label, isChosen && styles.chosenLabel]}>{choice.label}</Text>
                  {choice.hint && <Text style={styles.hint}>{choice.hint}</Text>}
                </View>
                {isChosen && <Icon name="check" size={22} color={RM_PREMIUM.accent} />}
              </HighlightPressable>
            );
          })}
        </View>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 12, paddingBottom: 16 },
  title: { paddingHorizontal: 12, paddingBottom: 8, fontSize: 18, lineHeight: 26, fontWeight: '800', color: '#172033' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 12,
  },
  chosenRow: { backgroundColor: QUILLORA_TOKENS.colors.brandSurface },
  text: { flex: 1 },
  label: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: RM_PREMIUM.textPrimary },
  chosenLabel: { fontWeight: '800', color: RM_PREMIUM.accent },
  hint: { marginTop: 1, fontSize: 13, lineHeight: 18, color: RM_PREMIUM.textSecondary },
});
