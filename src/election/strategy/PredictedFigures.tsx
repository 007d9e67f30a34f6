/*
 * Lays out finished PromoPerformanceMetrics in a card that folds: reach and response index as two
 * tiles, then the bars in the order they come. It calculates nothing, and a bar's value is both
 * its printed number and its width in percent. That needs values from 0 to 100, which
 * estimatePromoPerformanceMetrics ensures by clamping them, with 95 as the highest limit.
 */
import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { Fold } from '@/ui/controls/Fold';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { ESTIMATE_NOTE, type PromoPerformanceMetrics } from './estimates';

/** What the promotion may bring, for comparison. */
export const PredictedFigures = ({ reachPct, responseIndex, bars }: PromoPerformanceMetrics) => (
  <View style={[pageStyles.card, styles.card]}>
    <Fold title={t('RM_EVENTADD3_COMMAND_ANALYTICS_TITLE')} note={ESTIMATE_NOTE}>
      <View style={styles.panel}>
        <View style={styles.tiles}>
          <Tile figure={`${reachPct}%`} label={t('RM_EVENTADD3_COMMAND_REACH')} />
          <Tile figure={`${responseIndex}`} label={t('RM_EVENTADD3_COMMAND_ENGAGEMENT')} />
        </View>
        {bars.map(({ key, label, value, color }) => (
          <View key={key} style={styles.row}>
            <Text style={styles.label}>{label}</Text>
            <View style={styles.track}>
              <View style={[styles.fill, { width: `${value}%`, backgroundColor: color }]} />
            </View>
            <Text style={styles.value}>{value}</Text>
          </View>
        ))}
      </View>
    </Fold>
  </View>
);

/**
 * Takes the figure as finished text, since the units differ: a reach of 70 comes as "70%", a
 * response index of 81 as "81".
 */
const Tile = ({ figure, label }: { figure: string; label: string }) => (
  <View style={styles.tile}>
    <Text style={styles.figure}>{figure}</Text>
    <Text style={styles.note}>{label}</Text>
  </View>
);

/**
 * Has to stand above the styles, which read it as soon as the module loads; further down, it would
 * throw there.
 */
const LIGHT = '#C9D2F0';

/**
 * Fixed widths for label and value leave the track the same room in every row, so bars of equal
 * value end at the same point.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, paddingVertical: 4 },
  panel: {
    gap: 10,
    marginBottom: 12,
    padding: 16,
    borderRadius: 16,
    backgroundColor: QUILLORA_TOKENS.colors.darkSurface,
  },
  note: { fontSize: 13, lineHeight: 19, color: LIGHT },
  tiles: { flexDirection: 'row', gap: 10 },
  tile: { flex: 1, padding: 12, borderRadius: 12, backgroundColor: 'rgba(255,255,255,0.08)' },
  figure: { fontSize: 24, lineHeight: 32, fontWeight: '800', color: '#FFFFFF' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  label: { width: 108, fontSize: 13, lineHeight: 19, color: LIGHT },
  track: { flex: 1, height: 8, borderRadius: 4, backgroundColor: 'rgba(255,255,255,0.16)', overflow: 'hidden' },
  fill: { height: '100%', borderRadius: 4 },
  value: { width: 24, fontSize: 13, lineHeight: 19, fontWeight: '700', textAlign: 'right', color: '#FFFFFF' },
});
