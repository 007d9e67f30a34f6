import { type RefObject, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { isCheckImageSource } from '@/core/constants/images';
import { useAnswer } from '@/core/loading';
import { saveIsCheckNotAgain } from '@/core/storage/settings';
import { thousandsSeparator } from '@/core/values/money';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { chargeAlramStyles as styles } from './chargeAlramStyles';
import { loadRewardStatus } from './loadRewardStatus';

/** Tells an advertiser that the paid participations are used up, and offers to buy more. */
export function ChargeAlramBottomModal({
  bottomSheetModalRef,
}: {
  bottomSheetModalRef: RefObject<BottomSheetHandle | null>;
}) {
  const navigation = useNavigation();
  const [isNotAgain, setIsNotAgain] = useState(false);

  const close = async () => {
    await saveIsCheckNotAgain(isNotAgain);
    bottomSheetModalRef.current?.dismiss();
  };
  const buyMore = async () => {
    await close();
    navigation.push('AdCostCharge');
  };

  return (
    <View style={styles.chargeAlramSheet}>
      <View style={styles.chargeAlramHeader}>
        <View style={styles.chargeAlramAiBadge}>
          <Text style={styles.chargeAlramAiBadgeText}>퀼로라 AI 마케팅 분석</Text>
        </View>
        <Text style={styles.chargeAlramCongrats}>축하합니다!</Text>
        <Text role="heading" style={styles.chargeAlramTitle}>
          {'훌륭해요! 광고가\n고객에게 닿았어요'}
        </Text>
        <Text style={styles.chargeAlramSubtitle}>
          {
            '지금까지 보상마켓에서 이벤트를 확인·검증한 고객이 쌓였습니다.\n슬롯을 추가하면 같은 흐름으로 더 많은 분들에게 노출할 수 있어요.'
          }
        </Text>
        <Results />
        <View style={styles.chargeAlramCtaRow}>
          <HighlightPressable opacity={0.7} style={styles.chargeAlramCtaSecondary} onPress={close}>
            <Text style={styles.chargeAlramCtaSecondaryText}>나중에</Text>
          </HighlightPressable>
          <HighlightPressable
            accessibilityLabel="광고 슬롯 추가하기"
            opacity={0.85}
            style={styles.chargeAlramCtaPrimaryWrap}
            onPress={buyMore}
          >
            <View style={[styles.chargeAlramCtaPrimaryGradient, { backgroundImage: GRADIENT }]}>
              <Text style={styles.chargeAlramCtaPrimaryEmoji}>📈</Text>
              <Text style={styles.chargeAlramCtaPrimaryText}>추가하기</Text>
            </View>
          </HighlightPressable>
        </View>
      </View>
      <HighlightPressable
        accessibilityRole="checkbox"
        aria-checked={isNotAgain}
        opacity={0.7}
        style={styles.chargeAlramSeeAgain}
        onPress={() => setIsNotAgain(!isNotAgain)}
      >
        <Picture source={isCheckImageSource[isNotAgain ? 'check' : 'unCheck']} style={styles.seeAgainImage} />
        <Text style={styles.seeAgainText}>다시 보지 않기</Text>
      </HighlightPressable>
    </View>
  );
}

const { accent, accentText } = QUILLORA_TOKENS.colors;
/** White is read on all of it. */
const GRADIENT = `linear-gradient(90deg, ${accent}, ${accentText})`;

/** A count that the server didn't tell isn't shown as none. */
const people = (count: number | null) => (count === null ? '—' : `${thousandsSeparator(Math.max(0, count))}명`);

function Results() {
  const [status, askAgain] = useAnswer('reward status', () => loadRewardStatus());

  return (
    <View style={styles.chargeAlramStatsCard}>
      <Text style={styles.chargeAlramStatsCardTitle}>나의 광고 성과 요약</Text>
      {status === undefined && <ActivityIndicator size="small" style={styles.chargeAlramStatsLoading} />}
      {status === null && (
        <View style={styles.chargeAlramStatsMissing}>
          <Text style={styles.chargeAlramStatLabel}>광고 성과를 불러오지 못했어요.</Text>
          <RetryButton onPress={askAgain} />
        </View>
      )}
      {status && (
        <View style={styles.chargeAlramStatsRow}>
          <View style={styles.chargeAlramStatBlock}>
            <Text style={styles.chargeAlramStatValue}>{people(status.usedReward)}</Text>
            <Text style={styles.chargeAlramStatLabel}>도달 고객</Text>
          </View>
          <View style={styles.chargeAlramStatDivider} />
          <View style={styles.chargeAlramStatBlock}>
            <Text style={styles.chargeAlramStatValueHighlight}>{people(status.totalReward)}</Text>
            <Text style={styles.chargeAlramStatLabel}>보장 인센티브</Text>
          </View>
        </View>
      )}
    </View>
  );
}
