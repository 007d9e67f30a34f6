import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheet, useHeldSheet } from '@/ui/controls/BottomSheet';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { useOpenedSheet } from '@/ui/controls/useOpenedSheet';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';

interface Field<Key extends string> {
  key: Key;
  label: string;
  placeholder?: string;
  maxLength?: number;
  inputMode?: 'numeric' | 'tel' | 'url';
}

interface FieldsSheetProps<Key extends string> {
  title: string;
  fields: readonly Field<Key>[];
  values: Readonly<Partial<Record<Key, string>>>;
  onSave: (values: Record<Key, string>) => void;
  /** Once the sheet has gone, saved or not. */
  onClose: () => void;
}

/** Asks the merchant for a few texts. It is there only while it shows. */
export function FieldsSheet<Key extends string>({ title, fields, values, onSave, onClose }: FieldsSheetProps<Key>) {
  const { sheet, closeAnd } = useOpenedSheet();
  const [typed, setTyped] = useState(
    () => Object.fromEntries(fields.map(({ key }) => [key, values[key] ?? ''])) as Record<Key, string>,
  );
  const footer = (
    <View style={styles.buttons}>
      <View style={styles.button}>
        <PrimaryCTA secondary icon="close" label={t('COMMON_CANCEL')} onPress={() => closeAnd(() => {})} />
      </View>
      <View style={styles.button}>
        <PrimaryCTA icon="check" label={t('RM_MINIHOMEPAGE_9D0A47E6')} onPress={() => closeAnd(() => onSave(typed))} />
      </View>
    </View>
  );
  return (
    <BottomSheet ref={sheet} footer={footer} onDismiss={onClose}>
      <Held isHeld={fields.some(({ key }) => typed[key] !== (values[key] ?? ''))} />
      <View style={styles.form}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {fields.map(({ key, label, ...input }) => (
          <View key={key} style={styles.field}>
            <Text style={styles.label}>{label}</Text>
            <TextInput
              {...input}
              accessibilityLabel={label}
              style={styles.input}
              value={typed[key]}
              onChangeText={(text) => setTyped((now) => ({ ...now, [key]: text }))}
            />
          </View>
        ))}
      </View>
    </BottomSheet>
  );
}

/** Only what lies in a sheet can hold it. */
function Held({ isHeld }: { isHeld: boolean }) {
  useHeldSheet(isHeld);
  return null;
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  form: { gap: spacing.lg, paddingHorizontal: spacing.xl, paddingBottom: spacing.md },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  field: { gap: 6 },
  label: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.secondary },
  input: {
    minHeight: 48,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 12,
    fontSize: 16,
    color: colors.ink,
  },
  buttons: { flexDirection: 'row', gap: spacing.md, paddingHorizontal: spacing.xl, paddingVertical: spacing.md },
  button: { flex: 1 },
});
