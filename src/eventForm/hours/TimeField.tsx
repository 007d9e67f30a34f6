/*
 * Shows one time as a field and mounts the dialog only while it is open. Each opening therefore
 * starts the wheels from the current `time`, and positions left by a cancelled dialog are gone.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PickerField } from '../components/PickerField';
import { TimeDialog } from './TimeDialog';

interface TimeFieldProps {
  /** Which days it is about. */
  days: string;
  label: string;
  time: string;
  placeholder?: string;
  /** Beside an arrow. */
  isNarrow?: boolean;
  onChange: (time: string) => void;
}

/** One time of the opening hours; a press opens the wheels. */
export function TimeField({ days, label, time, placeholder = '선택하기', isNarrow = false, onChange }: TimeFieldProps) {
  const [isOpen, setIsOpen] = useState(false);
  // Passes the time on and then closes, since the dialog doesn't close itself after applying.
  const apply = (chosen: string) => {
    onChange(chosen);
    setIsOpen(false);
  };
  // The spoken label falls back to the placeholder, so a field without a time is still read out as
  // something.
  return (
    <View style={styles.field}>
      <PickerField
        label={label}
        value={time}
        placeholder={placeholder}
        icon={isNarrow ? null : 'schedule'}
        accessibilityLabel={`${label} ${time || placeholder}, 시간 변경`}
        onPress={() => setIsOpen(true)}
      />
      {isOpen && (
        <TimeDialog title={`${days} ${label} 시간`} time={time} onApply={apply} onClose={() => setIsOpen(false)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ field: { flex: 1 } });
