/*
 * Draws the card in which an advertiser picks a company, hands in its registration certificate as
 * a photo or PDF, corrects the fields and saves. It holds no state of its own: `useCompanies`
 * supplies the companies, the selection, the profile being edited and the actions, and the buttons
 * and inputs only call those actions. While `isBusy` is true every button and input is locked, so
 * no second action can be started from here until the first one ends. There is a single message at
 * a time, and `subject` decides whether it appears under the upload buttons or under the save
 * button.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { MaterialIcon } from '@/ui/workspaceKit/PrimaryCTA';
import { COMPANY_FIELDS, COMPANY_PROFILE_LABELS, type CompanyField } from './companyRegistrations';
import { informationStyles } from './informationStyles';
import type { Shop } from './shopInformation';
import { useCompanies } from './useCompanies';

/**
 * What a row button of this panel needs. `isSelected` may be left out, since only the buttons of
 * the company list can be selected.
 */
interface PanelButtonProps {
  icon: MaterialIcon;
  label: string;
  disabled: boolean;
  isSelected?: boolean;
  onPress: () => void;
}

/**
 * The label is both the visible text and the accessible name, so a selected company is also read
 * out with the suffix that the list adds to its name.
 */
function PanelButton({ icon, label, disabled, isSelected = false, onPress }: PanelButtonProps) {
  // Icon and text take their colour from this one value, so both turn grey together when the
  // button is disabled.
  const color = disabled ? colors.disabledText : colors.ink;
  return (
    <HighlightPressable
      accessibilityLabel={label}
      disabled={disabled}
      opacity={0.7}
      style={[styles.button, isSelected && styles.selected]}
      onPress={onPress}
    >
      <Icon name={icon} size={22} color={color} />
      <Text style={[styles.buttonText, { color }]}>{label}</Text>
    </HighlightPressable>
  );
}

/**
 * The outer view stays mounted while the text is empty. Screen readers announce changes within a
 * live region that is already there, so rendering the whole view only together with its text could
 * leave the message unspoken.
 */
const Message = ({ text }: { text: string }) => (
  <View aria-live="polite">{text !== '' && <Text style={styles.message}>{text}</Text>}</View>
);

/**
 * These fields ask for the numeric keyboard. `inputMode` is only a hint and filters nothing:
 * pasted text such as 123-45 still reaches `panel.change` as it is.
 */
const DIGITS: CompanyField[] = ['businessNumber', 'businessOpenDate'];

/** Keeps the registration certificates of all companies that the advertiser runs. */
export function CompanyRegistrationPanel({ shop }: { shop: Shop }) {
  // The one source of state here. The handlers below pass on an id, a field name or a source, and
  // the new values come back through the next render.
  const panel = useCompanies(shop);
  // `selected` may be null. Then `selected?.id` is undefined, which equals no company's id, so no
  // button is marked. A message whose `subject` is 'papers' goes to the upload group and one with
  // 'form' goes below the save button, while the other place gets an empty string.
  const { companies, selected, profile, isBusy, message, subject } = panel;
  return (
    <View style={[informationStyles.advertiserSectionCard, styles.panel]}>
      <View style={informationStyles.advertiserSectionHeader}>
        <Text role="heading" style={informationStyles.advertiserSectionTitle}>
          회사별 사업자등록증
        </Text>
        <Text style={styles.note}>1. 회사 선택 → 2. 사진 올리기 → 3. 확인하고 저장</Text>
      </View>

      <PanelButton icon="folder-open" label="저장된 회사 불러오기" disabled={isBusy} onPress={panel.list} />
      {companies.map(({ id, profile: { businessName } }) => (
        <PanelButton
          key={id}
          icon="business"
          label={id === selected?.id ? `${businessName} · 선택됨` : businessName}
          isSelected={id === selected?.id}
          disabled={isBusy}
          onPress={() => panel.open(id)}
        />
      ))}
      <PanelButton icon="add" label="다른 회사 추가" disabled={isBusy} onPress={panel.startNew} />
      <Text style={styles.note}>
        계정 하나로는 매장 한 곳의 이벤트와 메뉴를 운영해요. 다른 매장은 다른 계정으로 등록해 주세요. 여기에는 회사별
        서류만 보관돼요.
      </Text>

      <View style={styles.group}>
        <PanelButton
          icon="photo-camera"
          label="사업자등록증을 사진으로 찍어 주세요"
          disabled={isBusy}
          onPress={() => panel.takePhoto('camera')}
        />
        <PanelButton
          icon="photo-library"
          label="저장된 사업자등록증 사진을 골라 주세요"
          disabled={isBusy}
          onPress={() => panel.takePhoto('library')}
        />
        <PanelButton
          icon="picture-as-pdf"
          label="사업자등록증 PDF를 골라 주세요"
          disabled={isBusy}
          onPress={panel.takePdf}
        />
        <Text style={styles.note}>한 번에 한 회사의 서류만 올려 주세요. 사진·PDF는 분석에만 사용합니다.</Text>
        <Message text={subject === 'papers' ? message : ''} />
      </View>

      {COMPANY_FIELDS.map((field) => (
        <View key={field}>
          <Text style={informationStyles.advertiserFieldLabel}>{COMPANY_PROFILE_LABELS[field]}</Text>
          <TextInput
            accessibilityLabel={COMPANY_PROFILE_LABELS[field]}
            inputMode={DIGITS.includes(field) ? 'numeric' : 'text'}
            editable={!isBusy}
            style={[informationStyles.advertiserFieldInput, styles.input, isBusy && styles.off]}
            value={profile[field]}
            onChangeText={(text) => panel.change(field, text)}
          />
        </View>
      ))}
      <HighlightPressable
        disabled={isBusy}
        opacity={0.85}
        style={[informationStyles.advertiserSaveButton, isBusy && informationStyles.advertiserSaveButtonDisabled]}
        onPress={panel.save}
      >
        <Text style={informationStyles.advertiserSaveButtonText}>내용 확인했어요 · 이 회사에 저장</Text>
      </HighlightPressable>
      <Message text={subject === 'form' ? message : ''} />
      <Text style={styles.note}>
        기존 광고주·이벤트·포인트는 바꾸지 않습니다. 이 저장만으로 사업자 진위확인이나 광고주 권한 승인이 완료되지는
        않습니다.
      </Text>
    </View>
  );
}

/**
 * The components above may use these constants although they stand further down, because they read
 * them only when they render, after the module has run. Reading them at the top level above this
 * line would throw.
 */
const { colors, spacing } = QUILLORA_TOKENS;

/**
 * These styles are laid over the shared ones, and the later entry in a style array wins: `input`
 * lowers the shared minimum height of 54 to 48. `panel` adds the bottom padding that the shared
 * section card doesn't have.
 */
const styles = StyleSheet.create({
  panel: { gap: spacing.sm, paddingBottom: spacing.lg },
  group: { gap: spacing.sm, marginTop: spacing.sm },
  button: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 14,
    backgroundColor: colors.background,
  },
  selected: { backgroundColor: colors.brandSurface },
  buttonText: { flex: 1, fontSize: 15, lineHeight: 22, fontWeight: '700' },
  input: { minHeight: 48, marginTop: 4 },
  off: { color: colors.disabledText },
  message: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.ink },
  note: { fontSize: 13, lineHeight: 19, color: colors.secondary },
});
