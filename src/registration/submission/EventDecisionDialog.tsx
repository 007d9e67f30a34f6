import { StyleSheet, View } from 'react-native';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { Text } from '@/ui/controls/Text';
import { DialogBox } from '@/ui/dialog/DialogBox';

interface EventDecisionDialogProps {
  title: string;
  message: string;
  confirmLabel: string;
  cancelLabel: string;
  /** What the answer is about, a line for each. */
  details?: string[];
  onConfirm: () => void;
  onCancel: () => void;
  /** While the answer is being carried out: neither button can be pressed then. */
  busy?: boolean;
}

/** A question that stays until its answer has been carried out. */
export function EventDecisionDialog({
  title,
  message,
  confirmLabel,
  cancelLabel,
  details = [],
  onConfirm,
  onCancel,
  busy = false,
}: EventDecisionDialogProps) {
  return (
    <DialogBox
      title={title}
      message={message}
      buttons={[
        { text: cancelLabel, look: 'outlined', disabled: busy, onPress: onCancel },
        { text: busy ? '처리 중…' : confirmLabel, look: 'filled', disabled: busy, onPress: onConfirm },
      ]}
      onClose={() => {
        if (!busy) onCancel();
      }}
    >
      {details.length > 0 && (
        <View style={styles.details}>
          {details.map((line, place) => (
            <Text key={line} style={place === 0 ? styles.offer : styles.detail}>
              {line}
            </Text>
          ))}
        </View>
      )}
    </DialogBox>
  );
}

const styles = StyleSheet.create({
  details: { gap: 4, padding: 14, borderRadius: 12, backgroundColor: EVENT_ADD_UI.primarySurface },
  offer: { fontSize: 16, lineHeight: 23, fontWeight: '700', color: EVENT_ADD_UI.text },
  detail: { fontSize: 15, lineHeight: 22, color: EVENT_ADD_UI.text },
});
