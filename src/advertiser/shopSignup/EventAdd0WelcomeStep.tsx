import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OriginalMediaGuide } from '@/advertiser/guide/OriginalMediaGuide';
import type { PictureSource } from '@/platform/pictures';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { registrationStyles } from './styles';

interface WelcomeStepProps {
  feedback: string;
  onPhoto: (source: PictureSource) => void;
  onDirectRegister: () => void;
  onVoiceRegister: () => void;
  /** Says aloud what to do. */
  guidance: ReactNode;
  /** Ways for companies, which begin with what is known of them. */
  forCompanies: ReactNode;
}

/** Asks how the member wants to begin. Every photo is read in the same way, whatever it shows. */
export function EventAdd0WelcomeStep(props: WelcomeStepProps) {
  const { feedback, onPhoto, onDirectRegister, onVoiceRegister, guidance, forCompanies } = props;
  const take = () => onPhoto('camera');
  const choose = () => onPhoto('library');
  return (
    <>
      {forCompanies}
      <OriginalMediaGuide purpose="advertiser" />
      <View>
        <Text style={styles.place}>광고주 등록 · 시작</Text>
        <Text role="heading" style={registrationStyles.title}>
          어떻게 시작할까요?
        </Text>
      </View>
      {feedback !== '' && (
        <Text role="status" style={styles.feedback}>
          {feedback}
        </Text>
      )}
      <View style={styles.options}>
        <Text style={registrationStyles.note}>사업자등록증을 준비해 주세요.</Text>
        <Highlighted badge="1. 사진 올리기" title="사업자등록증을 사진으로 찍어 주세요" onPress={take} />
        <LineButton
          isAccent
          text="저장된 사진을 골라 주세요"
          accessibilityLabel="저장된 사업자등록증 사진을 골라 주세요"
          onPress={choose}
        />
        <Text style={registrationStyles.note}>2. 읽은 내용 확인 → 3. 사업자 정보 확인</Text>
        <Text style={registrationStyles.note}>
          사진에서 읽은 사업자번호·대표자명·개업일을 확인한 뒤 국세청 등록정보와 대조합니다. 업체를 대신해 등록하는
          권한은 별도로 확인합니다.
        </Text>
        <Highlighted badge="명함이 있다면" title="명함 촬영하기" onPress={take} />
        <LineButton isAccent text="저장된 사진 선택하기" accessibilityLabel="저장된 명함 사진 선택" onPress={choose} />
        <LineButton text="명함 없나요? 메모지 촬영" accessibilityLabel="메모지 촬영하기" onPress={take} />
        <LineButton text="직접 입력하기" accessibilityLabel="명함 없이 광고주 등록 시작" onPress={onDirectRegister} />
        <LineButton text="대화로 등록하기" accessibilityLabel="AI와 대화하며 광고주 등록" onPress={onVoiceRegister} />
      </View>
      {guidance}
    </>
  );
}

function Highlighted({ badge, title, onPress }: { badge: string; title: string; onPress: () => void }) {
  return (
    <HighlightPressable accessibilityLabel={title} opacity={0.8} style={styles.highlighted} onPress={onPress}>
      <Text style={styles.badge}>{badge}</Text>
      <Text style={styles.highlightedText}>{title}</Text>
    </HighlightPressable>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  place: { marginBottom: 2, fontSize: 13, lineHeight: 19, fontWeight: '700', color: colors.accent },
  feedback: { fontSize: 14, lineHeight: 21, fontWeight: '600', color: colors.accent },
  options: { gap: spacing.sm },
  highlighted: {
    minHeight: 94,
    justifyContent: 'center',
    alignItems: 'flex-start',
    gap: spacing.sm,
    padding: spacing.lg,
    borderWidth: 2,
    borderColor: colors.brandPrimary,
    borderRadius: 16,
    backgroundColor: colors.brandSurface,
  },
  highlightedText: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  badge: {
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 10,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '700',
    color: '#fff',
    backgroundColor: colors.accent,
  },
});
