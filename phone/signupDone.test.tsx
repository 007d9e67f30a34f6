/*
 * Hands a number and password that already belong to a member to the last sign-up screen, jumps
 * straight there, and checks that its button leads on to proving the number by a code.
 */
import { act } from '@testing-library/react-native';
import { handOnNewcomer } from '@/auth/signup/newcomer';
import { navigateRoot } from '@/ui/navigation/rootNavigation';
import { DEMO_PASSWORD } from '../sandbox/records/members.ts';
import { MEMBER, press, sees, startApp } from './phone';

test('who opened their account elsewhere logs in from the welcome, and proves the number for payouts', async () => {
  await startApp();
  await sees('휴대폰 번호로 가입하기');
  handOnNewcomer({ phone: MEMBER, password: DEMO_PASSWORD });
  await act(async () => void navigateRoot('SignUpEnd'));
  await press('시작하기');
  await press('인증번호 받기');
  await sees('인증번호를 발송했습니다.');
});
