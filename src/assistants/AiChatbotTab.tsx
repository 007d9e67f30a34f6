/*
 * Shows the ways into the AI tools: a grid of tiles and a start button below it, each of which
 * pushes a route. The tiles are drawn from a list, so another tool is another entry and needs no
 * new markup. Each push carries a `source`, one value shared by the tiles and another for the
 * button. The page keeps no state of its own; the parent's setter goes to `scrollCue`, whose props
 * are spread onto the scroll view.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { RouteName } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { AiReviewBanner, SurfaceCard } from '@/ui/workspaceKit/cards';
import type { MaterialIcon } from '@/ui/workspaceKit/PrimaryCTA';
import { scrollCue } from '@/ui/workspaceKit/scrollCue';

/**
 * What one tile needs. It is plain data, so the press handler is made where the tile is drawn.
 */
interface QuickAction {
  icon: MaterialIcon;
  /**
   * Serves as the visible text, the accessibility label and the React key. The first label of a
   * pair is the key of the whole pair too, so labels have to differ across the list.
   */
  label: string;
  /**
   * Typed as a route name, so a tile that leads to an unknown page doesn't compile.
   */
  route: RouteName;
}

/** In pairs, so that no tile is ever left alone on a row. */
const QUICK_ACTIONS: QuickAction[][] = [
  [
    { icon: 'storefront', label: '매장 정보 정리', route: 'AdvertiserAgentScreen' },
    { icon: 'add-photo-alternate', label: '메뉴판 분석', route: 'EventAdd0Complete' },
  ],
  [
    { icon: 'point-of-sale', label: '키오스크 초안', route: 'MerchantKioskPreview' },
    { icon: 'event-note', label: '이벤트 초안', route: 'AIEventGenerate' },
  ],
];

/** The member's way to the AI tools. */
export default function AiChatbotTab({ setIsScrollDown }: { setIsScrollDown: (isDown: boolean) => void }) {
  const navigation = useNavigation();
  // `nestedScrollEnabled` lets this view scroll on Android even inside another scrolling one. The
  // props from `scrollCue` are spread last, so one of the same name would win over those before
  // it. The tiles share one `source`; only the route tells which of them was pressed.
  return (
    <ScrollView nestedScrollEnabled contentContainerStyle={styles.content} {...scrollCue(setIsScrollDown)}>
      <Text style={styles.text}>AI의 도움으로 가게와 이벤트를 등록해 보세요.</Text>
      <AiReviewBanner />
      <View style={styles.grid}>
        {QUICK_ACTIONS.map((pair) => (
          <View key={pair[0]?.label} style={styles.pair}>
            {pair.map(({ icon, label, route }) => (
              <HighlightPressable
                key={label}
                accessibilityLabel={label}
                opacity={0.75}
                style={styles.tile}
                onPress={() => navigation.push(route, { source: 'ai_helper_quick_action' })}
              >
                <Icon name={icon} size={24} color={colors.brandPrimary} />
                <Text style={styles.tileLabel}>{label}</Text>
              </HighlightPressable>
            ))}
          </View>
        ))}
      </View>
      <SurfaceCard>
        <Text style={styles.cardTitle}>대화로 작업 이어가기</Text>
        <Text style={styles.text}>
          마이크 권한은 음성 대화를 시작할 때만 요청하며, 텍스트만으로도 모든 안내를 받을 수 있어요.
        </Text>
      </SurfaceCard>
      <Text style={styles.hint}>포인트는 이벤트 참여 조건을 완료한 뒤 확인해요.</Text>
      <HighlightPressable
        accessibilityLabel="AI와 대화 시작"
        opacity={0.82}
        style={styles.start}
        onPress={() => navigation.push('AdvertiserAgentScreen', { source: 'ai_chatbot_tab' })}
      >
        <Icon name="mic-none" size={22} color="#fff" />
        <Text style={styles.startText}>AI와 대화 시작</Text>
      </HighlightPressable>
    </ScrollView>
  );
}

const { colors } = QUILLORA_TOKENS;

/**
 * Two tiles need 150 + 12 + 150 = 312 to stand side by side, and both pairs need 312 + 12 + 312 =
 * 636 for a single row. In between, the pairs stand one below the other, and under 312 each tile
 * gets its own row; `flexGrow` then fills the width. Wrapping four loose tiles instead could leave
 * three on one row and one on the next. In `content`, `pageColumn` is spread first, so the gap and
 * paddings given here override its own.
 */
const styles = StyleSheet.create({
  content: {
    ...pageColumn,
    // The last button has to be in sight above the bar of a small phone.
    gap: 12,
    paddingTop: 12,
    paddingBottom: 24 + 32,
  },
  text: { fontSize: 15, lineHeight: 22, color: colors.secondary },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  pair: { flexGrow: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  tile: {
    flexGrow: 1,
    flexBasis: 150,
    justifyContent: 'space-between',
    minWidth: 150,
    minHeight: 84,
    padding: 14,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 22,
    backgroundColor: colors.surface,
  },
  tileLabel: { fontSize: 15, fontWeight: '800', color: colors.ink },
  cardTitle: { fontSize: 19, fontWeight: '900', color: colors.ink },
  hint: { fontSize: 16, fontWeight: '800', color: colors.accent },
  start: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 48,
    paddingVertical: 14,
    borderRadius: 20,
    backgroundColor: colors.accent,
  },
  startText: { fontSize: 16, fontWeight: '800', color: '#fff' },
});
