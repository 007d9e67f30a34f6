/*
 * Draws a bar with a line of status beside a checkbox, and keeps no state of its own. The caller
 * passes the text, whether the box may be ticked and whether it is ticked. A press only calls
 * back, so the tick changes once the caller passes the new value.
 */
import { StyleSheet, View } from 'react-native';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TickBox } from '@/ui/controls/TickBox';
import { WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';

interface MediaAgreementProps {
  /**
   * Shown in a polite live region, so a screen reader can announce a change without cutting off
   * what it is saying.
   */
  status: string;
  /**
   * While this is false the box is dimmed and disabled, so a tick that is already set can't be
   * taken back either.
   */
  canConfirm: boolean;
  confirmed: boolean;
  toggleConfirmed: () => void;
}

/** Says what the photos still need, and asks the advertiser whether they are right. */
export function MediaAgreement({ status, canConfirm, confirmed, toggleConfirmed }: MediaAgreementProps) {
  return (
    <View style={styles.bar}>
      <View style={styles.row}>
        <Text role="status" aria-live="polite" style={styles.status}>
          {status}
        </Text>
        <HighlightPressable
          accessibilityRole="checkbox"
          aria-checked={confirmed}
          disabled={!canConfirm}
          opacity={0.8}
          style={[styles.tick, confirmed && styles.ticked, !canConfirm && styles.disabled]}
          onPress={toggleConfirmed}
        >
          <TickBox isTicked={confirmed} />
          <Text style={[styles.tickText, confirmed && styles.tickedText]}>
            {confirmed ? '확인했어요' : '사진이 맞아요'}
          </Text>
        </HighlightPressable>
      </View>
    </View>
  );
}

/**
 * The bar spans the page while its row is held to the content width. `ticked` changes only the
 * background and `disabled` only the opacity, so a box can be both at once.
 */
const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, borderColor: EVENT_ADD_UI.border, backgroundColor: EVENT_ADD_UI.cardBg },
  row: {
    width: '100%',
    maxWidth: WORKFLOW_CONTENT_MAX_WIDTH,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  status: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: '600', color: EVENT_ADD_UI.text },
  tick: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderWidth: 1.5,
    borderColor: EVENT_ADD_UI.primary,
    borderRadius: 12,
  },
  ticked: { backgroundColor: EVENT_ADD_UI.primarySurface },
  disabled: { opacity: 0.4 },
  tickText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  tickedText: { fontWeight: '800' },
});
