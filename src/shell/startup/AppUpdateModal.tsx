/*
 * Asks the member to update the app, with or without a button to put it off. The mode decides both
 * the buttons and what closing the dialog does.
 */
import { DialogBox, type DialogButton } from '@/ui/dialog/DialogBox';

export interface AppUpdateModalProps {
  visible: boolean;
  /** "force" leaves no way around the update. */
  mode: 'force' | 'optional';
  title: string;
  message: string;
  onPressUpdate: () => void;
  onPressLater: () => void;
}

/**
 * Keeps a press outside without effect in both modes, and closing without effect when the update
 * is forced.
 */
const ignore = () => {};

export function AppUpdateModal({ visible, mode, title, message, onPressUpdate, onPressLater }: AppUpdateModalProps) {
  if (!visible) return null;
  const isForced = mode === 'force';
  const later: DialogButton = { text: '다음에', look: 'outlined', onPress: onPressLater };
  const update: DialogButton = { text: '업데이트하기', look: 'filled', onPress: onPressUpdate };
  return (
    <DialogBox
      title={title}
      message={message}
      inRow
      buttons={isForced ? [update] : [later, update]}
      onClose={isForced ? ignore : onPressLater}
      onPressOutside={ignore}
    />
  );
}
