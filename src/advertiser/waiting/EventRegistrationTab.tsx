/*
 * Introduces the registration of an event: a row of numbered steps, a button that opens the
 * onboarding route, and a card of fixed text. It holds no state and reads no draft, so the first
 * step is highlighted on every visit, whatever was done before. The only thing that leaves the
 * page is the button's push, which carries where it came from and the mode to start in.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { StatusChip, SurfaceCard } from '@/ui/workspaceKit/cards';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { ResponsiveScreen, ScreenHeader } from '@/ui/workspaceKit/pages';

// No tab bar offers it at present.
const REGISTRATION_STEPS = ['등록 유형', '혜택·대상', '기간·지역', '검수·게시'];

/**
 * The steps come from the list above and are numbered `index + 1`, so four entries show 1 to 4.
 * Each text is also its React key, so no two may be the same.
 */
export function EventRegistrationTab() {
  const navigation = useNavigation();
  // For the later steps `index === 0 && …` yields false, which a style array ignores. For the
  // first step the last entry wins: `current` replaces the circle's background and `onBrand` the
  // number's colour, so both have to stay behind the base style.
  return (
    <ResponsiveScreen testID="tab-event-registration">
      <ScreenHeader
        eyebrow="CAMPAIGN"
        title="이벤트 등록"
        description="저장된 초안에서 이어서 시작하거나 새 이벤트를 만들 수 있어요."
      />
      <SurfaceCard>
        <View style={styles.steps}>
          {REGISTRATION_STEPS.map((step, index) => (
            <View key={step} style={styles.step}>
              <View style={[styles.circle, index === 0 && styles.current]}>
                <Text style={[styles.number, index === 0 && styles.onBrand]}>{index + 1}</Text>
              </View>
              <Text style={styles.label}>{step}</Text>
            </View>
          ))}
        </View>
        <PrimaryCTA
          icon="event-note"
          label="EventAdd1 시작"
          onPress={() =>
            navigation.push('OneClickOnboarding', { from: 'six_tab_event', mode: 'existing_advertiser_ai' })
          }
        />
      </SurfaceCard>
      <SurfaceCard>
        <StatusChip label="자동 저장" tone="success" />
        <Text style={styles.title}>작성 중인 내용은 안전하게 이어집니다</Text>
        <Text style={styles.text}>화면을 나갔다 돌아와도 마지막 완료 단계와 검수 상태를 복원합니다.</Text>
      </SurfaceCard>
    </ResponsiveScreen>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The circle's radius of 18 is half of its 36 by 36; another size needs another radius.
 */
const styles = StyleSheet.create({
  title: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: colors.ink },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  label: { fontSize: 13, lineHeight: 20, color: colors.muted },
  steps: { flexDirection: 'row', justifyContent: 'space-between' },
  step: { alignItems: 'center', gap: spacing.xs },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: colors.disabledSurface,
  },
  number: { fontSize: 15, fontWeight: '800', color: colors.secondary },
  current: { backgroundColor: colors.accent },
  onBrand: { color: '#fff' },
});
