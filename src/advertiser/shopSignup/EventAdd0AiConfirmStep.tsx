import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDisplayContact } from '@/core/text/phoneNumbers';
import type { PictureSource } from '@/platform/pictures';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { LineButton } from '@/ui/controls/LineButton';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { isLocated, isNoBusinessName, PUBLIC_ADDRESS } from '../shopRules';
import { BusinessCheckFields } from './BusinessCheckFields';
import { EventAdd0AgreementCard } from './EventAdd0AgreementCard';
import { FeedbackLine } from './FeedbackLine';
import { FieldRow } from './FieldRow';
import type { ReviewedField } from './fieldTexts';
import type { RegistrationState } from './registrationState';
import { type Changes, writtenIn } from './review';
import { registrationStyles } from './styles';
import { Tick } from './Tick';

export interface ConfirmStepProps {
  state: RegistrationState;
  onNumbersChange: (changes: Changes) => void;
  onVerifyBusiness: () => void;
  onFieldPress: (field: ReviewedField) => void;
  onPhoto: (source: PictureSource) => void;
  onReadAgain: () => void;
  onUseDeviceLocation: () => void;
  /** The number that the member proved when they signed up, partly hidden; empty where there is none. */
  signupPhoneMasked: string;
  signupPhoneContactEnabled: boolean;
  onSignupPhoneContactChange: (isOn: boolean) => void;
  /** Looks for the number that the member signed up with. */
  onVerifiedPhonePress: () => void;
  agreementAccepted: boolean;
  onAgreementToggle: (isAccepted: boolean) => void;
}

const titleOf = ({ isManual, isRead, unreadPhoto }: RegistrationState) => {
  if (isManual) return '등록 정보를 입력해 주세요';
  if (isRead) return 'AI가 읽은 정보를 확인해 주세요';
  return unreadPhoto ? '명함 인식 결과를 확인해 주세요' : '등록 정보를 확인해 주세요';
};

/** All that will be registered, each field open to correction. */
export function EventAdd0AiConfirmStep(props: ConfirmStepProps) {
  const { state, onFieldPress, onPhoto, signupPhoneMasked, signupPhoneContactEnabled } = props;
  const { values, isManual, isRead, unreadPhoto, feedback, asking } = state;
  const { address, email, homepage } = values;
  // Open from the start where the photo gave no telephone or mail address, of which the advertiser is told.
  const [isExpanded, setIsExpanded] = useState(isRead && !(values.phone && email));
  // Numbers are there to be compared with the certificate, whenever they come.
  const hasNumbers = values.businessNumber !== '' || values.businessOpenDate !== '';
  const [wantsCheck, setWantsCheck] = useState<boolean>();
  const isCheckOpen = wantsCheck ?? hasNumbers;
  const businessName = isNoBusinessName(values) ? '' : values.businessName;
  const missing = [businessName, address].filter((text) => text === '').length;
  const contact = formatDisplayContact(values);
  const edit = (field: ReviewedField) => () => onFieldPress(field);

  return (
    <>
      {!isManual && (
        <View style={styles.photos}>
          <Text style={styles.photosText}>사진 변경</Text>
          <Small text="다시 촬영" onPress={() => onPhoto('camera')} />
          <Small text="사진 선택" onPress={() => onPhoto('library')} />
        </View>
      )}
      {!isManual && unreadPhoto && (
        <View style={styles.photos}>
          <Picture
            accessibilityLabel="읽지 못한 사진"
            source={unreadPhoto}
            contentFit="contain"
            style={styles.unread}
          />
          <Small text="다시 시도" onPress={props.onReadAgain} />
        </View>
      )}
      <View>
        <Text role="heading" style={registrationStyles.title}>
          {titleOf(state)}
        </Text>
        {isRead && <Text style={registrationStyles.note}>틀린 정보는 항목을 눌러 바로 고쳐주세요.</Text>}
      </View>
      <FeedbackLine feedback={feedback} />

      <View style={styles.head}>
        <Text role="heading" aria-level={2} style={styles.heading}>
          필수 정보
        </Text>
        <Text style={styles.left}>{missing > 0 ? `필수 ${missing}개 남음` : '확인 필요'}</Text>
      </View>
      <View style={registrationStyles.card}>
        <FieldRow required aiRead={isRead} label="상호명" value={businessName} onPress={edit('businessName')} />
        <FieldRow
          required
          aiRead={isRead}
          isUnfit={!isLocated({ address, point: values.coordinate })}
          label="사업장 주소"
          value={writtenIn(values, 'address')}
          onPress={edit('address')}
        />
      </View>
      <Text style={registrationStyles.note}>{PUBLIC_ADDRESS}</Text>

      <OptionalPart
        title="사업자등록증"
        note="사업자등록증에 적힌 내용을 확인해 주세요."
        isOpen={isCheckOpen}
        onPress={() => setWantsCheck(!isCheckOpen)}
      />
      {isCheckOpen && (
        <BusinessCheckFields
          values={values}
          onChange={(changes) => {
            // Emptied to be written anew, they would close the part under the owner's hands.
            setWantsCheck(true);
            props.onNumbersChange(changes);
          }}
          onOwnerPress={edit('ownerName')}
          businessCheckBusy={asking.business !== undefined}
          onVerifyBusiness={props.onVerifyBusiness}
          feedback={feedback}
        />
      )}

      <OptionalPart
        title="추가 정보"
        note="연락처, 채널은 필요할 때만 입력하세요."
        isOpen={isExpanded}
        onPress={() => setIsExpanded(!isExpanded)}
      />
      {isExpanded && (
        <View style={registrationStyles.card}>
          <FieldRow
            label="휴대전화"
            value={signupPhoneContactEnabled ? signupPhoneMasked : contact}
            onPress={signupPhoneContactEnabled ? () => props.onSignupPhoneContactChange(false) : edit('phone')}
          />
          <FieldRow label="이메일" value={email} onPress={edit('email')} />
          <FieldRow label="홈페이지·채널" value={homepage} placeholder="선택 입력" onPress={edit('homepage')} />
          <FieldRow
            label="위치(LBS)"
            tone="candidate"
            value={address ? '주소 기반 위치 후보 · 최종 주소 확인 후 적용' : '주소를 입력하면 위치 후보를 제안합니다'}
            onPress={props.onUseDeviceLocation}
          />
        </View>
      )}
      <FeedbackLine feedback={feedback} about="place" />
      {isExpanded && signupPhoneMasked !== '' && (
        <Tick
          isOn={signupPhoneContactEnabled}
          text={`가입 인증 휴대전화로 연락받기 · ${signupPhoneMasked}`}
          onToggle={props.onSignupPhoneContactChange}
        />
      )}
      {contact === '' && signupPhoneMasked === '' && (
        <LineButton text="가입 인증 연락처 불러오기" onPress={props.onVerifiedPhonePress} />
      )}
      <FeedbackLine feedback={feedback} about="contact" />
      {contact === '' && !signupPhoneContactEnabled && (
        <Text style={registrationStyles.note}>
          전화·이메일을 입력하지 않으면 앱 내 비즈니스 채팅으로 등록·심사 안내를 받습니다.
        </Text>
      )}
      <EventAdd0AgreementCard accepted={props.agreementAccepted} onToggle={props.onAgreementToggle} />
    </>
  );
}

interface OptionalPartProps {
  title: string;
  note: string;
  isOpen: boolean;
  onPress: () => void;
}

/** Opens what nobody has to fill in. */
const OptionalPart = ({ title, note, isOpen, onPress }: OptionalPartProps) => (
  <HighlightPressable
    aria-expanded={isOpen}
    accessibilityLabel={`${title} 선택`}
    opacity={0.7}
    style={styles.more}
    onPress={onPress}
  >
    <View style={styles.moreTexts}>
      <Text style={styles.heading}>
        {title} <Text style={styles.optional}>선택</Text>
      </Text>
      {isOpen && <Text style={registrationStyles.note}>{note}</Text>}
    </View>
    <Icon name={isOpen ? 'expand-less' : 'expand-more'} size={24} color={colors.muted} />
  </HighlightPressable>
);

const Small = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <HighlightPressable opacity={0.7} style={styles.small} onPress={onPress}>
    <Text style={styles.smallText}>{text}</Text>
  </HighlightPressable>
);

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  photos: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  photosText: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.secondary },
  unread: { flex: 1, height: 120, borderRadius: 12, backgroundColor: colors.surface },
  small: {
    minHeight: layout.touchTarget,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 22,
    backgroundColor: colors.surface,
  },
  smallText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.ink },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  heading: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  left: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.accent },
  more: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  moreTexts: { flex: 1 },
  optional: { fontSize: 13, fontWeight: '600', color: colors.secondary },
});
