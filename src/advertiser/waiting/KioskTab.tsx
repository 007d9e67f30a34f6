/*
 * Leads from one page to two kiosk tasks: opening the draft of the menu, and going on with the
 * check of its items. Nothing is loaded or kept here, and the figures are fixed dashes. Both
 * buttons navigate with a `source` that names this tab.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { Metric } from '@/ui/waiting/Metric';
import { StatusChip, SurfaceCard } from '@/ui/workspaceKit/cards';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { ResponsiveScreen, ScreenHeader } from '@/ui/workspaceKit/pages';

// No tab bar offers it at present.
export function KioskTab() {
  const navigation = useNavigation();
  // The two `source` values differ, so the two ways out of this tab can be told apart. A dash in
  // the metrics, unlike a 0, doesn't claim that somebody has counted.
  return (
    <ResponsiveScreen testID="tab-kiosk">
      <ScreenHeader
        eyebrow="SMART MENU"
        title="키오스크"
        description="OCR 검수 결과로 매장용 메뉴 초안을 준비해요."
        action={<StatusChip label="검수 후 반영" tone="ai" />}
      />
      <SurfaceCard>
        {/* Nothing counts the drafts yet. */}
        <View style={styles.metrics}>
          <Metric value="—" label="메뉴판 초안" tone="brand" />
          <Metric value="—" label="검수 대기" />
          <Metric value="—" label="대표 메뉴" />
        </View>
        <PrimaryCTA
          icon="point-of-sale"
          label="키오스크 초안 열기"
          onPress={() => navigation.navigate('MerchantKioskPreview', { source: 'six_tab_kiosk' })}
        />
      </SurfaceCard>
      <SurfaceCard>
        <Text style={styles.title}>대표 메뉴 지정</Text>
        <Text style={styles.text}>OCR 후보 중 실제 판매 메뉴를 확인한 뒤 대표 메뉴를 하나 선택합니다.</Text>
        <PrimaryCTA
          secondary
          icon="fact-check"
          label="메뉴 검수 계속하기"
          onPress={() =>
            navigation.navigate('EventAdd0Complete', { registrationKind: 'shop', source: 'six_tab_kiosk_review' })
          }
        />
      </SurfaceCard>
    </ResponsiveScreen>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * Metrics that don't fit beside each other wrap onto another row, and the one gap serves between
 * rows as well as between columns.
 */
const styles = StyleSheet.create({
  title: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: colors.ink },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  metrics: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
});
