import { StyleSheet, View } from 'react-native';
import {
  EVENT_TYPE_BG,
  EVENT_TYPE_COLOR,
  EVENT_TYPE_LABEL,
  EVENT_TYPE_POLICY,
  type EventType,
} from '@/event/eventType';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface EventTypeNoteProps {
  type: EventType;
  /** Where it comes elsewhere than its type would. */
  policy?: string;
}

/** What kind of event it is, and how such a one comes into the market. */
export const EventTypeNote = ({ type, policy = EVENT_TYPE_POLICY[type] }: EventTypeNoteProps) => (
  <View style={styles.note}>
    <View style={[styles.badge, { borderColor: EVENT_TYPE_COLOR[type], backgroundColor: EVENT_TYPE_BG[type] }]}>
      <Text style={[styles.label, { color: EVENT_TYPE_COLOR[type] }]}>{`${EVENT_TYPE_LABEL[type]} 이벤트`}</Text>
    </View>
    <Text style={styles.policy}>{policy}</Text>
  </View>
);

const { colors, radius } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  note: { alignItems: 'flex-start', gap: 6 },
  badge: { paddingVertical: 3, paddingHorizontal: 12, borderWidth: 1, borderRadius: radius.pill },
  label: { fontSize: 13, lineHeight: 19, fontWeight: '800' },
  policy: { fontSize: 13, lineHeight: 20, color: colors.secondary },
});
