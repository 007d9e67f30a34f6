import { useState } from 'react';
import { type NativeScrollEvent, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { thousandsSeparator } from '@/core/values/money';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { SimpleImageCarousel } from '@/ui/pictures/ImageCarousel';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useResponsive } from '@/ui/theme/useResponsive';
import { useOnceAtATime } from '@/ui/useOnce';
import { billingModelOf, rewardPoints } from './benefitCampaign';
import { goOn, type Participation } from './takePart';

const TOP_BAR = 60;
const PICTURE = 360;

/** One campaign: read to its end, taken part in elsewhere, and paid here. */
export default function BenefitCampaignScreen({ route }: ScreenProps<'BenefitCampaign'>) {
  const { campaign } = route.params;
  const { top, bottom } = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const { wp } = useResponsive();
  const [isAtEnd, setIsAtEnd] = useState(false);
  const [isPastPicture, setIsPastPicture] = useState(false);
  const [participation, setParticipation] = useState<Participation>('none');
  const [press, isBusy] = useOnceAtATime(async () => setParticipation(await goOn(participation, campaign)));

  const points = rewardPoints(campaign);
  const pageWidth = Math.min(width, listColumn.maxWidth);
  // On a wide window the picture would leave no room for the text.
  const pictureHeight = Math.min(wp(PICTURE), Math.round(height / 2));
  const follow = ({ layoutMeasurement, contentOffset, contentSize }: NativeScrollEvent) => {
    setIsAtEnd(layoutMeasurement.height + contentOffset.y >= contentSize.height - 10);
    setIsPastPicture(contentOffset.y > pictureHeight - TOP_BAR);
  };

  return (
    <View style={styles.page}>
      <View style={styles.page}>
        <ScrollView
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => follow(nativeEvent)}
          // A page that is too short to scroll would never report its end, so it is always a little longer than the
          // window.
          contentContainerStyle={[styles.content, { minHeight: height }]}
        >
          {campaign.ctv.length > 0 ? (
            <SimpleImageCarousel images={campaign.ctv.map(({ url }) => url)} width={pageWidth} height={pictureHeight} />
          ) : (
            <View style={[styles.noPicture, { height: pictureHeight }]}>
              <Text style={styles.text}>제공되는 캠페인 이미지가 없습니다.</Text>
            </View>
          )}
          <View style={styles.head}>
            <Picture source={campaign.iconurl} contentFit="cover" style={styles.icon} />
            <View style={styles.names}>
              <Text accessibilityRole="header" aria-level={1} style={styles.name}>
                {campaign.name}
              </Text>
              <Text style={styles.text}>{billingModelOf(campaign)?.means}</Text>
            </View>
            <Text style={styles.points}>{`${thousandsSeparator(points)} P`}</Text>
          </View>
          <Section title="참가 방법" text={campaign.joindesc} />
          <Section title="보상 방법" text={campaign.rewarddesc} />
          <Section title="안내 사항" text="캠페인 참여 완료 후 포인트 적립하기 버튼을 클릭해 주세요." />
        </ScrollView>
        <TopBar top={top} isWhite={isPastPicture} />
      </View>
      <View style={[styles.bottom, { paddingBottom: spacing.md + bottom }]}>
        <Action
          participation={participation}
          isAtEnd={isAtEnd}
          points={points}
          isBusy={isBusy}
          onPress={() => press()}
        />
      </View>
    </View>
  );
}

function Section({ title, text }: { title: string; text: string }) {
  if (!text) return null;
  return (
    <View style={styles.section}>
      <Text role="heading" style={styles.sectionTitle}>
        {title}
      </Text>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

function TopBar({ top, isWhite }: { top: number; isWhite: boolean }) {
  const navigation = useNavigation();
  return (
    <View
      pointerEvents="box-none"
      style={[styles.top, { height: TOP_BAR + top, paddingTop: top }, isWhite && styles.white]}
    >
      <HighlightPressable
        accessibilityLabel="뒤로 가기"
        opacity={0.6}
        style={[styles.back, !isWhite && styles.overPicture]}
        onPress={navigation.leave}
      >
        <Icon name="arrow-back" color={isWhite ? colors.ink : '#fff'} />
      </HighlightPressable>
    </View>
  );
}

interface ActionProps {
  participation: Participation;
  isAtEnd: boolean;
  points: number;
  isBusy: boolean;
  onPress: () => void;
}

function Action({ participation, isAtEnd, points, isBusy, onPress }: ActionProps) {
  const isDone = participation === 'done';
  if (isDone || (participation === 'none' && !isAtEnd)) {
    return (
      <View style={[styles.action, styles.closed]}>
        <Text aria-live="polite" style={styles.closedText}>
          {isDone ? '이미 참여한 캠페인입니다.' : '캠페인 내용을 끝까지 확인해 주세요.'}
        </Text>
      </View>
    );
  }
  return (
    <HighlightPressable
      disabled={isBusy}
      opacity={0.8}
      style={[styles.action, isBusy && styles.busy]}
      onPress={onPress}
    >
      <Text style={styles.actionText}>
        {participation === 'requested' ? `${thousandsSeparator(points)}포인트 적립하기` : '캠페인 참여하러 가기'}
      </Text>
    </HighlightPressable>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  content: { ...listColumn, paddingBottom: spacing.xl },
  noPicture: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.disabledSurface },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.lg,
    borderBottomWidth: 8,
    borderBottomColor: colors.background,
  },
  icon: { width: 56, height: 56, borderRadius: 16, backgroundColor: colors.disabledSurface },
  names: { flex: 1 },
  name: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  text: { fontSize: 15, lineHeight: 24, color: colors.secondary },
  points: { fontSize: 20, lineHeight: 29, fontWeight: '900', color: colors.accent },
  section: { gap: spacing.xs, padding: spacing.lg, paddingBottom: 0 },
  sectionTitle: { fontSize: 17, lineHeight: 25, fontWeight: '800', color: colors.ink },
  top: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    justifyContent: 'center',
    paddingHorizontal: spacing.sm,
    borderBottomWidth: 1,
    borderBottomColor: 'transparent',
  },
  white: { backgroundColor: colors.surface, borderBottomColor: colors.border },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
  // The arrow is white, and so may be the picture.
  overPicture: { backgroundColor: 'rgba(23,26,43,0.35)' },
  bottom: {
    padding: spacing.md,
    borderTopWidth: 1,
    borderTopColor: colors.border,
    backgroundColor: colors.surface,
  },
  action: {
    ...listColumn,
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderRadius: radius.input,
    backgroundColor: colors.accent,
  },
  actionText: { fontSize: 17, fontWeight: '800', color: '#fff' },
  busy: { opacity: 0.5 },
  closed: { backgroundColor: colors.disabledSurface },
  closedText: { fontSize: 16, fontWeight: '700', color: colors.secondary },
});
