/*
 * Leads out of an unfinished signup, at once or after a question: back to the previous screen if
 * there is one, otherwise by a reset to Login.
 */
import { confirm } from '@/core/notice';
import { useNavigation } from '@/ui/navigation/useNavigation';

/** The ways out of a signup that isn't finished. */
export function useSignupExit() {
  const navigation = useNavigation();

  function leave(): void {
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.reset('Login');
  }

  return {
    leave,
    async askToLeave(): Promise<void> {
      const choices = { yes: '네', no: '아니요', destructive: true };
      if (await confirm('회원가입 취소', '정말 회원가입을 취소하시겠습니까?', choices)) leave();
    },
  };
}
