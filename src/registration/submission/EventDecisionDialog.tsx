import { DialogBox } from '@/ui/dialog/DialogBox';

interface EventDecisionDialogProps {
  title: string;
  message: string;
  confirmLabel: string;
  cancelLabel: string;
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
    />
  );
}
