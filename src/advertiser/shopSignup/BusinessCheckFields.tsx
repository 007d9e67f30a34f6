import { StyleSheet, View } from 'react-native';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { FeedbackLine } from './FeedbackLine';
import { FieldRow } from './FieldRow';
import type { Feedback } from './registrationState';
import type { Changes, ReviewValues } from './review';
import { registrationStyles } from './styles';

interface BusinessCheckFieldsProps {
  values: ReviewValues;
  onChange: (changes: Changes) => void;
  onOwnerPress: () => void;
  businessCheckBusy: boolean;
  onVerifyBusiness: () => void;
  feedback: Feedback | null;
}

/** What the tax office is asked about. */
export function BusinessCheckFields(props: BusinessCheckFieldsProps) {
  const { values, onChange, onOwnerPress, businessCheckBusy, onVerifyBusiness } = props;
  return (
    <View style={[registrationStyles.card, styles.card]}>
      <View style={styles.field}>
        {values.businessNumber !== '' && <Text style={registrationStyles.note}>사업자등록번호</Text>}
        <TextInput
          accessibilityLabel="사업자등록번호"
          placeholder="사업자등록번호 10자리"
          keyboardType="number-pad"
          maxLength={12}
          style={registrationStyles.input}
          value={values.businessNumber}
          onChangeText={(businessNumber) => onChange({ businessNumber })}
        />
      </View>
      <View style={styles.field}>
        {values.businessOpenDate !== '' && <Text style={registrationStyles.note}>개업일</Text>}
        <TextInput
          accessibilityLabel="개업일자"
          placeholder="개업일 8자리 (예: 20200101)"
          keyboardType="number-pad"
          maxLength={10}
          style={registrationStyles.input}
          value={values.businessOpenDate}
          onChangeText={(businessOpenDate) => onChange({ businessOpenDate })}
        />
      </View>
      <FieldRow label="대표자명" value={values.ownerName} onPress={onOwnerPress} />
      <Text style={registrationStyles.note}>
        버튼을 누르면 위 정보와 상호를 국세청에 보내 대조합니다. 대표·대행 권한 확인과는 별개입니다.
      </Text>
      {/* Beneath the button it could lie behind the bar at the foot of the page. */}
      <FeedbackLine feedback={props.feedback} about="business" />
      <LineButton
        disabled={businessCheckBusy}
        text={businessCheckBusy ? '사업자 정보를 확인하고 있어요…' : '사업자 정보 확인'}
        onPress={onVerifyBusiness}
      />
    </View>
  );
}

const { spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: { gap: spacing.md, paddingVertical: spacing.lg },
  // The ring around the field that is written in needs room.
  field: { gap: 6 },
});
