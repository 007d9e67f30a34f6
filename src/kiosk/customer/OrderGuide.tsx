/*
 * Provides two guides to stand with a board: `OrderGuide` for menus, with tabs for the way to
 * order, and `PackageGuide` for packages, with fixed figures. The chosen way belongs to the parent
 * and comes back as `orderType` after `onChoose`. `PackageGuide` takes no input and draws figures
 * prepared when the module loads.
 */
import { StyleSheet, View } from 'react-native';
import { ADVERTISER_COST_PER_PARTICIPANT, POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { wonText } from '@/core/values/money';
import { SteadyText } from '@/ui/controls/SteadyText';
import { TabRow } from '@/ui/controls/TabRow';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { KioskStrings } from './kioskStrings';
import { ORDER_MODE_GUIDE } from './orderViewCopy';
import type { OrderMode } from './virtualCheckout';

interface OrderGuideProps {
  /**
   * Supplies the tab labels, looked up by mode. The hint below the tabs does not use it and stays
   * Korean.
   */
  strings: KioskStrings;
  orderType: OrderMode;
  onChoose: (mode: OrderMode) => void;
}

/**
 * Sets the order of the tabs. A mode left out here could not be picked, even if it had a label and
 * a guide.
 */
const MODES: readonly OrderMode[] = ['store', 'pickup', 'delivery', 'reserve'];

/** The ways to order from a menu, and what holds for the chosen one. */
export function OrderGuide({ strings, orderType, onChoose }: OrderGuideProps) {
  // Read by the current mode on each render, so the hint changes together with the chosen tab.
  const { icon, title } = ORDER_MODE_GUIDE[orderType];
  return (
    <View style={styles.ways}>
      <SteadyText>
        <TabRow
          tabs={MODES.map((mode) => [mode, strings[mode]] as const)}
          shown={orderType}
          look={modeLook}
          onShow={onChoose}
        />
      </SteadyText>
      <Text style={styles.hint}>
        <Text style={modeLook.chosenText}>{`${icon} ${title} · 조건 확인 필요`}</Text>
        {'  실제 이용·배송 가능 여부와 조건은 업체 확인이 필요합니다.'}
      </Text>
    </View>
  );
}

/**
 * Worked out once, since the amounts are constants. The labels double as React keys and must stay
 * distinct.
 */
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

/**
 * Handed whole to `TabRow` as its look, so the key names matter beyond this module. `chosenText`
 * is also used for the title in the hint, which ties it to the chosen tab by eye.
 */
const modeLook = StyleSheet.create({
  row: { flexDirection: 'row', padding: 4, borderRadius: 16, backgroundColor: colors.disabledSurface },
  tab: { flex: 1, minHeight: layout.touchTarget, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  chosen: { backgroundColor: colors.surface },
  text: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.secondary },
  chosenText: { fontWeight: '800', color: colors.ink },
});

const styles = StyleSheet.create({
  ways: { gap: spacing.sm },
  hint: { fontSize: 13, lineHeight: 20, color: colors.secondary },
  guide: { gap: spacing.xs, padding: spacing.lg, borderRadius: radius.input, backgroundColor: colors.background },
  title: { fontSize: 16, lineHeight: 23, fontWeight: '800', color: colors.ink },
  state: { fontSize: 13, fontWeight: '700', color: colors.accent },
  metrics: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.sm },
  metric: { flex: 1, alignItems: 'center' },
  value: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  label: { fontSize: 13, lineHeight: 19, textAlign: 'center', color: colors.secondary },
});
