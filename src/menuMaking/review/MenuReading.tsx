import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { EventAdd0KioskPipelineProgress } from '@/kiosk/EventAdd0KioskPipelineProgress';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Stands while the photos are read, one after the other. `read` counts those that are done. */
export function MenuReading({ read, total }: { read: number; total: number }) {
  return (
    <View style={[pageStyles.card, styles.reading]}>
      <Text role="heading" style={pageStyles.cardTitle}>
        AI가 메뉴를 읽고 있어요
      </Text>
      <Text style={pageStyles.cardSubtitle}>메뉴명과 가격을 자동으로 정리 중입니다.</Text>
      {total > 1 && <PhotoCount read={read} total={total} />}
      <View style={styles.pipeline}>
        <EventAdd0KioskPipelineProgress phase="scanning" />
      </View>
    </View>
  );
}

function PhotoCount({ read, total }: { read: number; total: number }) {
  return (
    <View style={styles.photos}>
      <Text style={styles.mark}>분석</Text>
      <Text role="status" style={styles.count}>{`이미지 ${Math.min(read + 1, total)}/${total} 분석 중`}</Text>
      <Text style={styles.text}>메뉴명과 가격을 자동 정리 중입니다.</Text>
      <View style={styles.track}>
        <View style={[styles.bar, { width: `${Math.round((read / total) * 100)}%` }]} />
      </View>
      <View aria-hidden style={styles.dots}>
        {Array.from({ length: total }, (_, place) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a photo is its place here
            key={place}
            style={[styles.dot, place < read && styles.done, place === read && styles.active]}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  reading: { alignItems: 'center', gap: 8, paddingVertical: 24 },
  pipeline: { width: '100%', marginTop: 16 },
  photos: {
    alignItems: 'center',
    gap: 4,
    width: '100%',
    marginTop: 8,
    padding: 16,
    borderRadius: 16,
    backgroundColor: EVENT_ADD_UI.screenBg,
  },
  mark: { fontSize: 12, lineHeight: 18, fontWeight: '800', color: QUILLORA_TOKENS.colors.accent },
  count: { fontSize: 16, lineHeight: 24, fontWeight: '800', color: EVENT_ADD_UI.text },
  text: { fontSize: 13, lineHeight: 20, textAlign: 'center', color: EVENT_ADD_UI.muted },
  track: {
    width: '100%',
    height: 8,
    marginTop: 8,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: QUILLORA_TOKENS.colors.brandTint,
  },
  bar: { height: '100%', backgroundColor: QUILLORA_TOKENS.colors.accent },
  dots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 6, marginTop: 8 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: '#E5E7EB' },
  done: { backgroundColor: '#10B981' },
  active: { backgroundColor: QUILLORA_TOKENS.colors.accent },
});
