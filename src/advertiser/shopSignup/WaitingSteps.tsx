import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { registrationStyles } from './styles';

/** Counts up to `most` while it is shown, one every so many milliseconds. */
function useSteps(most: number, everyMs: number): number {
  const [steps, setSteps] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setSteps((count) => Math.min(count + 1, most)), everyMs);
    return () => clearInterval(timer);
  }, [most, everyMs]);
  return steps;
}

const READ = ['이름 확인 중...', '연락처 확인 중...', '이메일 확인 중...', '주소 확인 중...', '광고주 카드 생성 중...'];

/** While a photo is read. The ticks follow the time: it isn't known how far the reader has come. */
export function EventAdd0OcrAnalyzingStep() {
  const done = useSteps(READ.length, 280);
  return (
    <View style={registrationStyles.waiting}>
      <Text style={styles.robot}>🤖</Text>
      <Text role="status" style={styles.title}>
        퀼로라 AI가 정보를 읽고 있습니다
      </Text>
      <ActivityIndicator size="large" color={colors.brandPrimary} />
      <View style={styles.rows}>
        {READ.map((row, place) => (
          <Text key={row} style={[styles.row, place < done && styles.doneRow]}>
            <Text style={place < done && styles.tick}>{place < done ? '✓ ' : '· '}</Text>
            {row}
          </Text>
        ))}
      </View>
    </View>
  );
}

const SAVED = ['광고주 카드를 생성 중입니다.', '사업자 등록 정보를 확인 중입니다.', '광고주 계정을 준비 중입니다.'];

/** While the server registers the advertiser. */
export function EventAdd0ProcessingStep() {
  const step = useSteps(SAVED.length - 1, 1000);
  return (
    <View style={registrationStyles.waiting}>
      <ActivityIndicator size="large" color={colors.brandPrimary} />
      <Text role="status" aria-live="polite" style={styles.title}>
        {SAVED[step]}
      </Text>
      <Text style={registrationStyles.note}>AI가 명함 정보를 등록하고 있어요</Text>
    </View>
  );
}

export const EventAdd0AdvertiserSuccessFlash = () => (
  <View style={registrationStyles.waiting}>
    <Text role="status" style={styles.title}>
      광고주 등록 완료
    </Text>
    <Text style={registrationStyles.note}>보상마켓 이벤트를 생성할 준비가 되었습니다.</Text>
  </View>
);

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  robot: { fontSize: 48, lineHeight: 60 },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', textAlign: 'center', color: colors.ink },
  rows: { gap: spacing.sm },
  row: { fontSize: 15, lineHeight: 22, color: colors.muted },
  doneRow: { color: colors.ink },
  tick: { fontWeight: '800', color: colors.accent },
});
