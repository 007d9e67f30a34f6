/*
 * Builds a form from a list of field descriptions and hands all its texts back at once on save.
 * The texts live here while the sheet is mounted, so the caller's values stay as they were until
 * `onSave` runs. `Key` ties fields, values and result together, which lets a caller read the saved
 * record by its own keys.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { EntrySheet } from './EntrySheet';

interface Field<Key extends string> {
  key: Key;
  label: string;
  placeholder?: string;
  maxLength?: number;
  inputMode?: 'tel' | 'url';
}

interface FieldsSheetProps<Key extends string> {
  title: string;
  fields: readonly Field<Key>[];
  values: Readonly<Partial<Record<Key, string>>>;
  onSave: (values: Record<Key, string>) => void;
  onClose: () => void;
}

/** Asks the merchant for a few texts. */
export function FieldsSheet<Key extends string>({ title, fields, values, onSave, onClose }: FieldsSheetProps<Key>) {
  // Filled once, at mount: a field without a value starts as '', and values that arrive later
  // don't overwrite what is being typed.
  const [typed, setTyped] = useState(
    () => Object.fromEntries(fields.map(({ key }) => [key, values[key] ?? ''])) as Record<Key, string>,
  );
  // A missing value is compared as '', so typing "a" into an empty field and deleting it again
  // counts as unchanged.
  const isChanged = fields.some(({ key }) => typed[key] !== (values[key] ?? ''));
  return (
    <EntrySheet title={title} isChanged={isChanged} onSave={() => onSave(typed)} onClose={onClose}>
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
    </EntrySheet>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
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
});
