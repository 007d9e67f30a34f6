import { isAtHome, MEMBER, press, sees, startApp, write } from './phone';

const NEW_PASSWORD = 'haneul-2028!';

test('a member who forgot their password sets a new one and is back in Home', async () => {
  await startApp();
  await press('비밀번호 재설정', 'link');
  await sees('STEP 1/2');
  await write('휴대폰 번호', MEMBER);
  await press('인증번호 전송');
  await sees('인증번호를 보냈어요.');
  await press('확인');
  await write('문자로 받은 6자리 인증번호', '123456');
  await press('다음');
  await sees('STEP 2/2');
  await write('비밀번호', NEW_PASSWORD);
  await write('비밀번호 확인', NEW_PASSWORD);
  await press('비밀번호 재설정하기');
  await sees('비밀번호가 변경되었습니다.');
  await press('확인');
  await write('비밀번호', NEW_PASSWORD);
  await press('로그인');
  await isAtHome();
});
