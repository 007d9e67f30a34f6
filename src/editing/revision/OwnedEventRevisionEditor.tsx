/*
 * Lists events and, on a press, looks up the revision of one and passes it to the parent through
 * `onOpen`. While a lookup runs all rows are disabled. A lookup that finds nothing ends in a
 * message within the card. The list starts short and can be unfolded in full.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { EventId } from '@/core/records/event';
import type { EventPageModel } from '@/event/eventRecord';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useOnceAtATime } from '@/ui/useOnce';
import { type OwnedRevision, openRevision } from './ownedRevision';

const UNREADABLE = '소유 수정본 조회에 실패했습니다. 원본을 빈 값으로 대체하지 않습니다.';
/** More than these would push the list itself out of sight. */
const FEW = 3;

interface OwnedEventRevisionEditorProps {
  records: EventPageModel[];
  /** Folded it stays where it is: a revision may be on its way. */
  isFolded: boolean;
  /**
   * Called with a revision that was found, and only if this page still has the focus by then.
   */
  onOpen: (revision: OwnedRevision) => void;
}

/** Lets an advertiser write a revision of an event, which itself stays as it was approved. */
export function OwnedEventRevisionEditor({ records, isFolded, onOpen }: OwnedEventRevisionEditorProps) {
  const navigation = useNavigation();
  const [message, setMessage] = useState('');
  const [showsAll, setShowsAll] = useState(false);
  // The old message is cleared first, so that a past failure doesn't stand beside a new attempt. A
  // new failure is noted even when the page has lost the focus, and can be read on return.
  const [open, isWaiting] = useOnceAtATime(async (eventId: EventId) => {
    setMessage('');
    const found = await openRevision(eventId);
    if (!found) setMessage(UNREADABLE);
    // An advertiser who has opened another page meanwhile isn't interrupted.
    else if (navigation.isFocused()) onOpen(found);
  });
  // Has to come after the hooks, since React needs the same ones on each render. The component
  // stays mounted, so the message and the unfolded list outlast folding.
  if (isFolded) return null;
  // Of 5 records 3 are shown and the button offers the other 2. Once all are shown the two lengths
  // are equal and the button goes; with 3 records or fewer it doesn't appear at all.
  const shown = showsAll ? records : records.slice(0, FEW);
  return (
    <View style={styles.card}>
      <Text style={styles.text}>승인 원본은 보존합니다. 저장한 수정본은 다시 조회해 이어서 수정할 수 있습니다.</Text>
      {shown.map(({ rmId, title }) => (
        <HighlightPressable
          key={rmId}
          opacity={0.6}
          disabled={isWaiting}
          style={[styles.event, isWaiting && styles.waiting]}
          onPress={() => rmId && open(rmId)}
        >
          <Text style={styles.eventText}>{title} · 수정본 열기</Text>
        </HighlightPressable>
      ))}
      {shown.length < records.length && (
        <HighlightPressable opacity={0.6} style={styles.more} onPress={() => setShowsAll(true)}>
          <Text style={styles.moreText}>{records.length - shown.length}개 더 보기</Text>
        </HighlightPressable>
      )}
      {message !== '' && (
        <Text aria-live="polite" style={styles.message}>
          {message}
        </Text>
      )}
    </View>
  );
}

const { colors, layout, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: {
    gap: spacing.sm,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  event: {
    justifyContent: 'center',
    minHeight: layout.touchTarget,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.md,
    borderRadius: 12,
    backgroundColor: colors.brandSurface,
  },
  waiting: { opacity: 0.5 },
  eventText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.accent },
  more: { alignItems: 'center', justifyContent: 'center', minHeight: layout.touchTarget },
  moreText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.secondary },
  message: { fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.danger },
});
