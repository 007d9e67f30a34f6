import { type Ref, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { WideButton } from '@/ui/controls/WideButton';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { faultOfText, PUBLIC_ADDRESS, SHOP_LENGTHS } from '../shopRules';
import { type EditedField, textsOfField } from './fieldTexts';
import { registrationStyles } from './styles';

const LONGEST: Partial<Record<EditedField, number>> = SHOP_LENGTHS.record;

interface FieldFormProps {
  field: EditedField;
  currentValue: string;
  onSave: (text: string) => void;
  onOpenAddressSearch: () => void;
  onOpenRegionSelector: () => void;
  /** Once nothing of the sheet is left. */
  onGone: () => void;
}

/** Corrects one field. What was typed and not saved is gone with the sheet. */
export const EventAdd0FieldEditSheet = ({ ref, ...form }: FieldFormProps & { ref: Ref<BottomSheetHandle> }) => (
  <BottomSheet ref={ref}>
    <FieldForm key={form.field} {...form} />
  </BottomSheet>
);

function FieldForm(props: FieldFormProps) {
  const { field, currentValue, onSave, onOpenAddressSearch, onOpenRegionSelector, onGone } = props;
  const { title, prompt, placeholder, keyboard, mayBeEmpty } = textsOfField(field);
  const [text, setText] = useState(currentValue);
  const [fault, setFault] = useState('');
  const typed = text.trim();
  const maySave = typed !== '' || mayBeEmpty === true;
  const save = () => {
    // An unchanged text is no fault: a place that was set on the map has no address by the rules.
    const found = typed === currentValue ? '' : faultOfText(field, typed);
    setFault(found);
    if (maySave && !found) onSave(typed);
  };
  const leave = useEffectEvent(onGone);
  useEffect(() => () => leave(), []);
  return (
    <View style={styles.form}>
      <Text role="heading" style={registrationStyles.title}>
        {title}
      </Text>
      <Text style={registrationStyles.note}>{prompt}</Text>
      {field === 'address' && <Text style={registrationStyles.note}>{PUBLIC_ADDRESS}</Text>}
      {currentValue !== '' && <Text style={registrationStyles.note}>{`현재  ${currentValue}`}</Text>}
      <TextInput
        autoFocus
        accessibilityLabel={title}
        placeholder={placeholder}
        keyboardType={keyboard}
        maxLength={LONGEST[field]}
        autoCapitalize={field === 'email' || field === 'homepage' ? 'none' : 'sentences'}
        returnKeyType="done"
        style={registrationStyles.input}
        value={text}
        onChangeText={setText}
        onSubmitEditing={save}
      />
      {fault !== '' && (
        <Text role="alert" style={styles.fault}>
          {fault}
        </Text>
      )}
      {field === 'address' && (
        <View style={styles.ways}>
          <LineButton text="지도에서 선택" style={styles.way} onPress={onOpenRegionSelector} />
          <LineButton text="주소 검색" style={styles.way} onPress={onOpenAddressSearch} />
        </View>
      )}
      <WideButton text="저장" disabled={!maySave} onPress={save} />
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  form: { gap: spacing.md, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
  fault: { fontSize: 14, lineHeight: 21, fontWeight: '600', color: colors.accent },
  ways: { flexDirection: 'row', gap: spacing.sm },
  way: { flex: 1 },
});
