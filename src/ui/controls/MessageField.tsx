import type { ComponentProps } from 'react';
import { isSendKey } from '@/platform/sendKey';
import { TextInput } from './TextInput';

interface MessageFieldProps extends Omit<ComponentProps<typeof TextInput>, 'multiline' | 'onKeyPress'> {
  onSend: () => void;
}

/** A field that grows with the message in it, and sends it by Enter at a desk. */
export const MessageField = ({ onSend, style, ...field }: MessageFieldProps) => (
  <TextInput
    accessibilityLabel="메시지"
    {...field}
    multiline
    style={[style, GROWING]}
    onKeyPress={(event) => {
      if (!isSendKey(event.nativeEvent)) return;
      event.preventDefault();
      onSend();
    }}
  />
);

/** Phones let a field grow with its text; browsers have to be told. */
const GROWING: object = { fieldSizing: 'content' };
