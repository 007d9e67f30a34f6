/*
 * Walks one new member through sign-up from the first screen to Home. Each step relies on the
 * screen that the one before it opened: the code can be typed only after it was requested.
 */
import { isAtHome, press, sees, startApp, write } from './phone';

test('somebody new proves a number, chooses a password, agrees, and is at Home', async () => {
  await startApp();
  await press('휴대폰 번호로 가입하기');
  await write('가입할 이름', '한새롬');
  await press(/본인확인/, 'checkbox');
  await write('가입할 휴대폰 번호', '010-2000-0001');
  await press('문자 받기');
  await sees('문자로 인증번호를 보냈어요.');
  await press('확인');
  await write('문자로 받은 6자리 인증번호', '123456');
  await press('확인');
  await write('새 비밀번호', 'saerom2027');
  await write('새 비밀번호 확인', 'saerom2027');
  await press('다음');
  await press('전체 동의', 'checkbox');
  await press('가입 완료');
  await isAtHome();
});
