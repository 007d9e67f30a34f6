import type { ComponentProps } from 'react';
import { KeyboardAvoidingView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * A page or a sheet whose lower end a keyboard pushes up. What stands there leaves room for the phone's own bar, which the
 * keyboard covers: it takes so much less.
 */
export function AboveKeyboard(props: ComponentProps<typeof KeyboardAvoidingView>) {
  const { bottom } = useSafeAreaInsets();
  return <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={-bottom} {...props} />;
}
