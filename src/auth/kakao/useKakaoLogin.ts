import { useEffect } from 'react';
import type { LoginStatus } from '@/auth/login/useLoginStatus';
import { handOnNewcomer } from '@/auth/signup/newcomer';
import { contents } from '@/core/constants/tabs';
import { confirm, tell } from '@/core/notice';
import { useNavigation } from '@/ui/navigation/useNavigation';
import type { KakaoOutcome } from './kakaoLogin';

/** Most people log in by number: the rest of the code comes only for those who don't. */
const loginWithKakao = () =>
  import('./kakaoLogin').then(
    (kakao) => kakao.loginWithKakao(),
    (): KakaoOutcome => ({ message: '카카오 로그인을 시작하지 못했습니다. 연결 상태를 확인한 뒤 다시 시도해 주세요.' }),
  );

/** What the Kakao button does. It begins by itself where the member has already agreed to log in anew. */
export function useKakaoLogin({ run, setMessage }: LoginStatus, startAtOnce: boolean) {
  const navigation = useNavigation<'Login'>();

  async function pressKakaoLogin(): Promise<void> {
    const outcome = await run(loginWithKakao);
    if (!outcome) return;
    if ('userId' in outcome) {
      const { userId } = outcome;
      navigation.reset('Load', { userId, initialTab: contents.rewardMarket });
    } else if ('signup' in outcome) {
      handOnNewcomer(outcome.signup);
      navigation.reset('SignUp');
    } else if ('knownPhone' in outcome) {
      const question = '이미 존재하는 계정이 있습니다.\n카카오 계정을 기존 계정에 연동하시겠습니까?';
      if (!(await confirm('카카오 계정 연동', question, { yes: '연동하기' }))) return outcome.forget();
      // First they have to show that the older account is theirs.
      navigation.setParams({ loginInfo: { phoneLoginId: outcome.knownPhone } });
      setMessage('휴대폰 번호와 비밀번호로 로그인해 주세요.');
    } else {
      setMessage(outcome.message);
      if (outcome.alert) void tell(outcome.alert.title, outcome.alert.text);
    }
  }

  useEffect(() => {
    if (startAtOnce) void pressKakaoLogin();
  }, [startAtOnce]);

  return pressKakaoLogin;
}
