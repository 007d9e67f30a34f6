/*
 * Draws a bar and a count for the length of the title, both changing colour once the limit is
 * reached.
 */
import { StyleSheet, View } from 'react-native';
import { lettersIn } from '@/core/text/letters';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { LONGEST_TITLE } from '@/eventForm/title/compactTitle';
import { Text } from '@/ui/controls/Text';

/** A single letter is seen on the bar, too. */
const LEAST_PERCENT = 8;

/** How much of a card's room the title takes. */
export function TitleLength({ title }: { title: string }) {
  const letters = lettersIn(title);
  // Warns at the limit itself, not only beyond it.
  const isFull = letters >= LONGEST_TITLE;
  // No letters give 0 and an empty bar, as && stops there. Otherwise the share is held between 8
  // and 100: half of LONGEST_TITLE gives 50, and a title that is too long doesn't overrun the
  // track.
  const percent = letters && Math.max(LEAST_PERCENT, Math.min(1, letters / LONGEST_TITLE) * 100);
  return (
    <View style={styles.length}>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${percent}%` }, isFull && styles.full]} />
      </View>
      <Text style={[styles.text, isFull && styles.fullText]}>
        {`20자 이내의 짧은 이벤트 명을 권장합니다 · ${letters}/${LONGEST_TITLE}`}
      </Text>
    </View>
  );
}

/**
 * The track hides its overflow, so the fill stays within the rounded ends.
 */
const styles = StyleSheet.create({
  length: { gap: 6, marginTop: 10 },
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: EVENT_ADD_UI.border },
  fill: { height: 6, borderRadius: 3, backgroundColor: EVENT_ADD_UI.primary },
  full: { backgroundColor: EVENT_ADD_UI.counterWarn },
  text: { fontSize: 13, lineHeight: 19, color: EVENT_ADD_UI.muted },
  fullText: { color: EVENT_ADD_UI.counterWarn },
});
