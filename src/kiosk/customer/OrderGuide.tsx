import { StyleSheet, View } from 'react-native';
import { ADVERTISER_COST_PER_PARTICIPANT, POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { wonText } from '@/core/values/money';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { KioskStrings } from './kioskStrings';
import { ORDER_MODE_GUIDE } from './orderViewCopy';
import type { OrderMode } from './virtualCheckout';

interface OrderGuideProps {
  strings: KioskStrings;
  orderType: OrderMode;
  onChoose: (mode: OrderMode) => void;
}

const MODES: readonly OrderMode[] = ['store', 'pickup', 'delivery', 'reserve'];

/** The ways to order from a menu, and what holds for the chosen one. */
export function OrderGuide({ strings, orderType, onChoose }: OrderGuideProps) {
  const { icon, title } = ORDER_MODE_GUIDE[orderType];
  return (
    <View style={styles.ways}>
      <SteadyText>
        <View role="tablist" style={styles.track}>
          {MODES.map((mode) => {
            const isChosen = mode === orderType;
            return (
              <HighlightPressable
                key={mode}
                accessibilityRole="tab"
                aria-selected={isChosen}
                opacity={0.8}
                style={[styles.mode, isChosen && styles.thumb]}
                onPress={() => onChoose(mode)}
              >
                <Text style={[styles.modeText, isChosen && styles.chosenText]}>{strings[mode]}</Text>
              </HighlightPressable>
            );
          })}
        </View>
      </SteadyText>
      <Text style={styles.hint}>
        <Text style={styles.chosenText}>{`${icon} ${title} · 조건 확인 필요`}</Text>
        {'  실제 이용·배송 가능 여부와 조건은 업체 확인이 필요합니다.'}
      </Text>
    </View>
  );
}

const METRICS = [
  [wonText(ADVERTISER_COST_PER_PARTICIPANT), '고객 1명 광고비'],
  [`+${POINT_PER_PARTICIPANT}P`, '참여자 적립'],
  ['1개', '패키지 선택'],
] as const;

export function PackageGuide() {
  return (
    <View style={styles.guide}>
      <Text style={styles.state}>광고 운영 기준</Text>
      <Text style={styles.title}>결제한 만큼 고객 참여 기회를 운영합니다</Text>
      <View style={styles.metrics}>
        {METRICS.map(([value, label]) => (
          <View key={label} style={styles.metric}>
            <Text style={styles.value}>{value}</Text>
            <Text style={styles.label}>{label}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const { colors, layout, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  ways: { gap: spacing.sm },
  track: { flexDirection: 'row', padding: 4, borderRadius: 16, backgroundColor: colors.disabledSurface },
  mode: { flex: 1, minHeight: layout.touchTarget, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  thumb: { backgroundColor: colors.surface },
  modeText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.secondary },
  chosenText: { fontWeight: '800', color: colors.ink },
  hint: { fontSize: 13, lineHeight: 20, color: colors.secondary },
  guide: { gap: spacing.xs, padding: spacing.lg, borderRadius: radius.input, backgroundColor: colors.background },
  title: { fontSize: 16, lineHeight: 23, fontWeight: '800', color: colors.ink },
  state: { fontSize: 13, fontWeight: '700', color: colors.accent },
  metrics: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.sm },
  metric: { flex: 1, alignItems: 'center' },
  value: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  label: { fontSize: 13, lineHeight: 19, textAlign: 'center', color: colors.secondary },
});
