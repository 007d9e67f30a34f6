import { signupStyles } from '@/auth/signup/styles';
import { Text } from '@/ui/controls/Text';

/** What is wrong with the field above; nothing while nothing is. */
export const ErrorMessage = ({ message }: { message: string }) =>
  message === '' ? null : (
    <Text aria-live="polite" style={signupStyles.problem}>
      {message}
    </Text>
  );
