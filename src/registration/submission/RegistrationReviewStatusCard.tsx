/*
 * Draws the waiting stage of a review from three props and keeps no state: received, waiting, then
 * shown at `place` after approval. The two figures are optional and appear independently of each
 * other.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { COMPLETE_REVIEW_ETA } from '../preview/reviewTexts';

/**
 * Both figures may be null, since the server's answer needn't carry them; the card then shows the
 * stages alone.
 */
interface ReviewStatusCardProps {
  /** Where members will find the event. */
  place: string;
  /** The event's place among those that wait; only a place from 1 on is shown. */
  queuePosition: number | null;
  /**
   * How many events wait in all. Like the position, it is shown only from 1 on.
   */
  pendingReviewTotal: number | null;
}

/** How far a new event has come on its way to the members. */
export function RegistrationReviewStatusCard({ place, queuePosition, pendingReviewTotal }: ReviewStatusCardProps) {
  // `Number(null)` is 0 and `Number(undefined)` is NaN, so neither passes `> 0` and the row is
  // left out. The comparison also yields a boolean: a bare `queuePosition &&` would hand a 0 to
  // the `View`, and React Native can't render a number outside a `Text`.
  return (
    <View style={styles.card}>
      <Text style={styles.stage}>✓ 신청 접수 완료</Text>
      <View style={styles.row}>
        <Text style={[styles.stage, styles.current]}>● 심사 대기</Text>
        <Text style={styles.stage}>{COMPLETE_REVIEW_ETA}</Text>
      </View>
      {Number(queuePosition) > 0 && (
        <View style={[styles.row, styles.place]}>
          <Text style={styles.stage}>현재 순번</Text>
          <Text style={styles.number}>{queuePosition}</Text>
        </View>
      )}
      {Number(pendingReviewTotal) > 0 && (
        <Text style={styles.detail}>{`전체 심사 대기 ${pendingReviewTotal}건 중 처리 예정입니다.`}</Text>
      )}
      <Text style={styles.detail}>{`○ 승인 후 ${place} 노출`}</Text>
      <Text style={styles.detail}>심사 결과는 광고주 모드의 ‘이벤트관리’에서 볼 수 있어요.</Text>
    </View>
  );
}

/**
 * The white letters and translucent white fills need a dark ground behind the card, which the
 * completion screen's gradient gives.
 */
const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', gap: 10, padding: 16, borderRadius: 16, backgroundColor: 'rgba(255,255,255,0.16)' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  stage: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: '#FFFFFF' },
  current: { fontWeight: '800' },
  place: { paddingHorizontal: 14, paddingVertical: 10, borderRadius: 12, backgroundColor: 'rgba(255,255,255,0.16)' },
  number: { fontSize: 24, lineHeight: 32, fontWeight: '800', color: '#FFFFFF' },
  detail: { fontSize: 13, lineHeight: 20, color: '#FFFFFF' },
});
