/*
 * Shows where a promotion will be seen and lets the candidate change it. The state comes from
 * useReach: this section reads it and calls chooseRange, chooseRegion and restore, keeping nothing
 * itself but the ref to the picker. While the region is being looked up, a status line takes the
 * place of the controls. After that come the recommendation, the choice between the whole country
 * and the town, and, for the town, a row that opens the district picker.
 */
import { useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { aboutReward } from '@/event/candidates/rewardLock';
import { RangeChoice } from '@/eventForm/reach/RangeChoice';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { DistrictPickerSheet } from './DistrictPickerSheet';
import { ELECTION_LOCATION_SHOW_RANGE } from './exposureRange';
import { formatZeroTouchPromoRegionLabel } from './targetRegion';
import type { Reach } from './useReach';

/** Only a package opens those lists to a candidate, and none is sold while nobody is paid. */
const IN_OTHER_REGIONS = `다른 지역의 동네 목록에는 ${aboutReward('참여 패키지를 시작한 뒤에 보입니다.') || '보이지 않습니다.'}`;

/** Where the promotion is shown: what was found for the candidate, and what they make of it. */
export function LocationSection({ reach }: { reach: Reach }) {
  // Must stay above the early return: React needs the same hooks in each render, whether the
  // search is running or not.
  const picker = useRef<BottomSheetHandle>(null);
  const { range, region, isNationwide } = reach;
  // The choices aren't drawn during the search, so the candidate can't pick a range or region that
  // its result would then meet.
  if (reach.isLooking) {
    return (
      <View role="status" aria-live="polite" style={[pageStyles.card, styles.looking]}>
        <ActivityIndicator color={EVENT_ADD_UI.prepared} />
        <Text style={[pageStyles.cardSubtitle, styles.lookingText]}>AI가 최적 홍보 지역을 분석하는 중입니다…</Text>
      </View>
    );
  }
  // Two regions are at work here: recommended feeds the card at the top, while region is what
  // holds now and is what the row and the picker show. The row needs a chosen range other than the
  // whole country, so an empty range hides it. An empty displayLabel turns its button from "변경"
  // into "등록" and shows how to register a town.
  return (
    <>
      {(isNationwide || reach.recommended.displayLabel !== '') && <Recommendation reach={reach} />}
      <View style={pageStyles.card}>
        <Text style={pageStyles.cardTitle}>홍보 범위</Text>
        <Text style={[pageStyles.cardSubtitle, styles.guide]}>
          기본은 AI가 분석한 동네입니다. 전국을 누르면 즉시 전국 홍보로 확장됩니다.
        </Text>
        <RangeChoice
          label="홍보 범위"
          ranges={ELECTION_LOCATION_SHOW_RANGE}
          range={range}
          onChoose={reach.chooseRange}
        />
        {range !== '' && !isNationwide && (
          <View style={styles.town}>
            <Text style={styles.pin}>📍</Text>
            <View style={styles.texts}>
              <Text style={pageStyles.optionTitle}>내 동네</Text>
              <Text numberOfLines={2} style={pageStyles.optionText}>
                {region.displayLabel || '시·군·구 → 읍·면·동 순서로 등록해 주세요.'}
              </Text>
            </View>
            <LineButton
              text={region.displayLabel ? '변경' : '등록'}
              accessibilityLabel={region.displayLabel ? '내 동네 변경' : '내 동네 등록'}
              isAccent
              onPress={() => picker.current?.present()}
            />
          </View>
        )}
      </View>
      <DistrictPickerSheet sheet={picker} region={region} onConfirm={reach.chooseRegion} />
    </>
  );
}

function Recommendation({ reach }: { reach: Reach }) {
  // The button below appears only when reach offers restore; the whole-country mode merely changes
  // its wording.
  const { isNationwide, restore } = reach;
  // One card for two states. For the whole country it confirms the choice. Otherwise it names the
  // recommended district without its town, so "서울특별시 마포구 합정동" is shown as "서울특별시 마포구", followed by
  // the note from reach or, if that is empty, a general sentence.
  return (
    <View style={[styles.recommendation, isNationwide && styles.neutral]}>
      <Text style={[styles.badge, isNationwide && styles.neutralBadge]}>
        {isNationwide ? '홍보 범위 상태' : 'AI LBS 분석'}
      </Text>
      <Text style={pageStyles.optionTitle}>
        {isNationwide
          ? '전국 홍보 모드 활성화됨'
          : `AI가 분석한 최적 홍보 지역: ${formatZeroTouchPromoRegionLabel(reach.recommended)}`}
      </Text>
      <Text style={pageStyles.optionText}>
        {isNationwide
          ? `후보자님의 전략적 결정이 즉시 반영되었습니다. 전국 유권자 대상으로 홍보가 노출됩니다. ${IN_OTHER_REGIONS}`
          : reach.note || '출마 선거구·실시간 위치(LBS)를 바탕으로 동네 홍보 범위를 추천했습니다.'}
      </Text>
      {restore && (
        <LineButton
          text={isNationwide ? 'AI 추천 동네로 되돌리기' : 'AI 추천 다시 적용'}
          isAccent
          style={styles.restore}
          onPress={restore}
        />
      )}
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

/**
 * The neutral styles come later in their arrays than those they adjust, so their colours win. The
 * flex of texts and lookingText lets long Korean lines wrap beside the button or the spinner
 * instead of pushing it out of the row.
 */
const styles = StyleSheet.create({
  looking: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  lookingText: { flex: 1, marginTop: 0 },
  guide: { marginBottom: 12 },
  recommendation: { gap: 4, padding: 16, borderRadius: 16, backgroundColor: colors.aiSurface },
  neutral: { backgroundColor: colors.disabledSurface },
  badge: { fontSize: 13, lineHeight: 19, fontWeight: '800', color: EVENT_ADD_UI.prepared },
  neutralBadge: { color: EVENT_ADD_UI.muted },
  town: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 16,
    paddingTop: 16,
    borderTopWidth: 1,
    borderColor: EVENT_ADD_UI.border,
  },
  pin: { fontSize: 20, lineHeight: 28 },
  texts: { flex: 1 },
  restore: { alignSelf: 'flex-start', marginTop: 8 },
});
