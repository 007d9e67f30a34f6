import { StyleSheet, View } from 'react-native';
import { preparesCompanyPromotions } from '@/core/config/abilities';
import { useAnswer } from '@/core/loading';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { isFirmsOwner } from '../company/isFirmsOwner';

/** Begins the computer firm's promotion with nothing but its web address. */
export function DomainGeneralSampleEntry() {
  const navigation = useNavigation();
  const [isOwner] = useAnswer(preparesCompanyPromotions ? 'owner' : null, isFirmsOwner);
  if (!isOwner) return null;
  return (
    <View style={styles.card}>
      <Text style={styles.eyebrow}>DOMAIN → BUSINESS</Text>
      <Text role="heading" aria-level={2} style={styles.title}>
        회사 주소 하나로 시작해요
      </Text>
      <Text style={styles.text}>회사·제품 분석 → 주문판 검수 → 일반 이벤트 초안</Text>
      <HighlightPressable
        opacity={0.8}
        style={styles.button}
        onPress={() => navigation.navigate('MerchantKioskPreview', { startNewDomainSample: true })}
      >
        <Text style={styles.buttonText}>도메인 주소 입력으로 시작하기</Text>
      </HighlightPressable>
      <Text style={styles.text}>검수용 샘플이며 자동 신청·공개되지 않습니다.</Text>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: {
    gap: spacing.sm,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.prepared,
    borderRadius: 16,
    backgroundColor: colors.aiSurface,
  },
  eyebrow: { fontSize: 12, lineHeight: 18, fontWeight: '800', color: EVENT_ADD_UI.prepared },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  button: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: EVENT_ADD_UI.prepared,
  },
  buttonText: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: colors.surface },
});
