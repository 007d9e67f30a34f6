/*
 * A heart that marks an event as a favourite. It holds no state: the parent passes isFavor and
 * gets each change through onChange, first the wish and then the outcome of changeEventFavor.
 */
import { StyleSheet } from 'react-native';
import type { EventId } from '@/core/records/event';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { color } from '@/ui/theme/legacy';
import { changeEventFavor } from './changeEventFavor';

interface FavorButtonProps {
  rmId: EventId;
  /**
   * Has to follow onChange, or the heart won't move when pressed.
   */
  isFavor: boolean;
  /** Told what the member wants, and then what the server keeps. */
  onChange: (isFavor: boolean) => void;
  showLabel?: boolean;
}

export function FavorButton({ rmId, isFavor, onChange, showLabel = false }: FavorButtonProps) {
  const press = () => {
    // Reported before the request, so the heart turns at once and doesn't wait for the network.
    onChange(!isFavor);
    // The outcome is reported as well, which turns the heart back if the kept value differs from
    // the wish.
    void changeEventFavor(rmId, !isFavor).then(onChange);
  };

  return (
    <HighlightPressable
      style={styles.button}
      opacity={0.6}
      onPress={press}
      aria-selected={isFavor}
      accessibilityLabel={isFavor ? '관심 이벤트 저장 취소' : '관심 이벤트 저장'}
    >
      <Icon
        family="ionicons"
        name={isFavor ? 'heart' : 'heart-outline'}
        size={26}
        color={isFavor ? color.coloredTextColor : color.subTextColor}
      />
      {showLabel && <Text style={[styles.label, isFavor && styles.labelOn]}>관심</Text>}
    </HighlightPressable>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 48, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  label: { marginTop: 1, fontSize: 11, lineHeight: 14, fontWeight: '600', color: color.subTextColor },
  labelOn: { color: color.coloredTextColor },
});
