/*
 * Gives the Kakao twin an account, signs in with it, agrees to the terms and confirms the phone
 * number by code before the sign-up is finished.
 */
import { kakaoUser } from '@/platform/kakao.memory';
import { isAtHome, press, sees, startApp, write } from './phone';

test('somebody new comes by Kakao', async () => {
  const account = { name: '한새롬', phone_number: '+82 10-2000-0007' };
  // An imported binding can't be assigned anew, so the shared object is changed in place.
  Object.assign(kakaoUser, { token: 'demo-kakao-saerom', profile: { id: 'kakao-7', kakao_account: account } });
  await startApp();
  await press(/다른 방법으로 로그인/);
  await press('카카오로 로그인');
  await press('전체 동의', 'checkbox');
  await press('다음');
  await press('인증번호 받기');
  await write('문자로 받은 6자리 인증번호', '123456');
  await press('확인');
  await sees('✓ 휴대폰 인증이 완료되었습니다');
  await press('가입 완료');
  await isAtHome();
});
