import { DeviceEventEmitter, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { homeTabSwitchRequestState } from '@/core/atoms/browsing';
import { useAtomValue } from '@/core/atoms/hooks';
import { writeAtom } from '@/core/atoms/store';
import { OPEN_START_GUIDE } from '@/core/constants/appEvents';
import { contents } from '@/core/constants/tabs';
import { ApprovedEventSection } from '@/market/events/ApprovedEventSection';
import { showAllEvents, showEventsOfHome } from '@/market/marketChoice';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { pageColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { scrollCue } from '@/ui/workspaceKit/scrollCue';

interface HomeDashboardTabProps {
  setIsScrollDown?: (isDown: boolean) => void;
  onStartAdvertiser?: () => void;
}

function openRewardMarket(show: () => void): void {
  show();
  writeAtom(homeTabSwitchRequestState, contents.rewardMarket);
}

/** The member's daily landing page. */
export default function HomeDashboardTab({ setIsScrollDown, onStartAdvertiser }: HomeDashboardTabProps) {
  const isAdvertiser = useAtomValue(isAdvertiserState) === true;
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content} {...scrollCue(setIsScrollDown)}>
      <ApprovedEventSection compact homeRolling onViewAll={() => openRewardMarket(showEventsOfHome)} />
      <HighlightPressable
        accessibilityLabel="보상마켓 둘러보기"
        accessibilityHint="보상마켓 탭으로 이동합니다"
        opacity={0.75}
        style={styles.market}
        onPress={() => openRewardMarket(showAllEvents)}
      >
        <Text style={styles.marketText}>혜택 보러 가기</Text>
        <Text style={styles.marketText}>→</Text>
      </HighlightPressable>
      <StartGuide />
      {!isAdvertiser && onStartAdvertiser && (
        <HighlightPressable
          accessibilityLabel="광고주로 시작하기"
          opacity={0.75}
          style={styles.advertiser}
          onPress={onStartAdvertiser}
        >
          <View style={styles.fill}>
            <Text style={styles.stepTitle}>내 가게도 소개하고 싶나요?</Text>
            <Text style={styles.stepDetail}>광고주로 시작하기</Text>
          </View>
          <Text style={styles.advertiserArrow}>→</Text>
        </HighlightPressable>
      )}
    </ScrollView>
  );
}

const STEPS = [
  ['이벤트 고르기', '마음에 드는 카드를 눌러요.'],
  ['혜택 확인하기', '기간과 참여 방법을 확인해요.'],
  ['안내대로 참여하기', '포인트 지급 조건을 확인해요.'],
];

function StartGuide() {
  const isWide = useWindowDimensions().width >= 600;
  return (
    <View style={styles.guide}>
      <Text accessibilityRole="header" style={styles.guideTitle}>
        처음이라면, 세 번만 따라 해요
      </Text>
      <View style={[styles.steps, isWide && styles.wideSteps]}>
        {STEPS.map(([title, detail], index) => (
          <View key={title} style={isWide ? styles.wideStep : styles.step}>
            <View style={styles.numberBox}>
              <SteadyText>
                <Text style={styles.number}>{index + 1}</Text>
              </SteadyText>
            </View>
            <View style={!isWide && styles.fill}>
              <Text style={styles.stepTitle}>{title}</Text>
              <Text style={styles.stepDetail}>{detail}</Text>
            </View>
          </View>
        ))}
      </View>
      <HighlightPressable
        accessibilityLabel="시작 가이드 다시 보기"
        opacity={0.75}
        style={styles.guideButton}
        onPress={() => DeviceEventEmitter.emit(OPEN_START_GUIDE)}
      >
        <Text style={styles.guideButtonText}>{'시작 가이드 보기  ▶'}</Text>
      </HighlightPressable>
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  content: { ...pageColumn, gap: 20, paddingTop: 16, paddingBottom: 40 },
  fill: { flex: 1 },

  market: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    marginTop: 8,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: colors.brandTint,
  },
  marketText: { fontSize: 18, lineHeight: 27, fontWeight: '800', color: colors.ink },

  guide: {
    gap: 16,
    padding: 20,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 24,
    backgroundColor: colors.surface,
  },
  guideTitle: { fontSize: 20, lineHeight: 29, fontWeight: '800', color: colors.ink },
  steps: { gap: 16 },
  wideSteps: { flexDirection: 'row' },
  step: { flexDirection: 'row', gap: 12 },
  wideStep: { flex: 1, gap: 12 },
  numberBox: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 12,
    backgroundColor: colors.brandSurface,
  },
  number: { fontSize: 17, fontWeight: '800', color: colors.accentText },
  stepTitle: { fontSize: 16, lineHeight: 25, fontWeight: '700', color: colors.ink },
  stepDetail: { marginTop: 4, fontSize: 14, lineHeight: 22, color: colors.secondary },
  guideButton: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    padding: 12,
    borderRadius: 14,
    backgroundColor: colors.aiSurface,
  },
  guideButtonText: { fontSize: 16, lineHeight: 25, fontWeight: '700', color: '#5425A6' },

  advertiser: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 72,
    padding: 20,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 20,
    backgroundColor: colors.surface,
  },
  advertiserArrow: { fontSize: 24, fontWeight: '700', color: colors.accentText },
});
