import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { registrationStyles } from './styles';
import { Tick } from './Tick';

const TERMS = [
  '허위·타인 사업자 정보로 광고주 등록을 신청하지 않습니다.',
  '제출 후 사업자 심사가 완료되기 전에는 공개 노출되지 않습니다.',
  '등록 정보는 수정·처리상태 안내와 상점 정보·이벤트·키오스크 운영에 사용됩니다.',
];

interface AgreementCardProps {
  accepted: boolean;
  onToggle: (isAccepted: boolean) => void;
}

/** What an advertiser stands for. */
export function EventAdd0AgreementCard({ accepted, onToggle }: AgreementCardProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View accessibilityLabel="광고주 등록 약정 확인" style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.title}>이 내용으로 등록 신청합니다</Text>
        <HighlightPressable opacity={0.6} aria-expanded={isOpen} style={styles.more} onPress={() => setIsOpen(!isOpen)}>
          <Text style={styles.moreText}>{isOpen ? '접기' : '자세히 보기'}</Text>
        </HighlightPressable>
      </View>
      {isOpen && (
        <View style={styles.terms}>
          {TERMS.map((term, place) => (
            <Text key={term} style={registrationStyles.note}>{`${place + 1}. ${term}`}</Text>
          ))}
        </View>
      )}
      <Tick isOn={accepted} text="약정을 확인했습니다. (필수)" onToggle={onToggle} />
    </View>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: {
    padding: spacing.lg,
    paddingBottom: spacing.sm,
    borderWidth: 1,
    borderColor: '#A7E8D0',
    borderRadius: 16,
    backgroundColor: colors.successSurface,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: { flex: 1, fontSize: 16, lineHeight: 23, fontWeight: '800', color: colors.ink },
  more: { minHeight: layout.touchTarget, justifyContent: 'center' },
  moreText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.successDark },
  terms: { gap: 6, marginVertical: spacing.sm, padding: spacing.md, borderRadius: 12, backgroundColor: colors.surface },
});
