import { screen } from '@testing-library/react-native';
import { wrongPinsState } from '@/core/atoms/settings';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { confirm } from '@/core/notice';
import { navigationRef } from '@/ui/navigation/rootNavigation';
import { DEMO_PASSWORD } from '../sandbox/records/members.ts';
import { isAtHome, openApp, press, rest, sees, startApp, write } from './phone';

async function typePin(pin: string): Promise<void> {
  for (const digit of pin) await press(digit);
}

function isInScreen(part: Awaited<ReturnType<typeof sees>>): boolean {
  return part.type === 'RNSScreen' || (part.parent !== null && isInScreen(part.parent));
}

test('the lock covers every screen, and who has forgotten its PIN has to type the password', async () => {
  await openApp();
  navigationRef.navigate('LockSetting' as never);
  await press('네');
  await typePin('12341234');
  await sees('비밀번호 변경');
  navigationRef.navigate('Home' as never);
  navigationRef.navigate('LockSetting' as never);

  // Android takes what lies over a screen away with that screen, as soon as another one covers it.
  const shown = [await sees('화면 잠금 설정'), await sees('비밀번호를 입력해주세요.')];
  expect(shown.map(isInScreen)).toEqual([true, false]);

  // Whoever holds the phone could answer what lies over the lock.
  const answered = confirm('본인 인증 요청', '직접 요청하셨나요?');
  await rest();
  expect(screen.queryByText('본인 인증 요청')).toBeNull();
  await typePin('1234');
  await sees('본인 인증 요청');
  await press('취소');
  expect(await answered).toBe(false);

  navigationRef.navigate('Home' as never);
  navigationRef.navigate('LockSetting' as never);
  await sees('비밀번호를 입력해주세요.');
  await typePin('0000');
  const problem = await sees('비밀번호가 일치하지 않습니다.');
  expect(problem.props.accessibilityLiveRegion).toBe('polite');
  await rest();
  // Once too often, the right one has to wait as well.
  writeAtom(wrongPinsState, { count: 4, at: 0 });
  await typePin('0000');
  await sees(/^여러 번 틀렸어요. 30초 뒤에/);
  await rest();
  await typePin('1234');
  await rest();
  await press('비밀번호를 잊었어요 · 다시 로그인');
  await press('로그인');
  await sees('이 기기에 저장된 비밀번호가 없습니다. 기존 비밀번호를 입력해 주세요.');
  await write('비밀번호', DEMO_PASSWORD);
  await press('로그인');
  await isAtHome();
  navigationRef.navigate('LockSetting' as never);
  await sees('화면 잠금을 설정하시겠어요?');
  await press('네');
  await typePin('56785678');
  await sees('비밀번호 변경');
  expect(readAtom(wrongPinsState).count).toBe(0);
});

test('the PIN is asked for again when Android draws the app anew, as for another display size, while its code lives on', async () => {
  await startApp();
  await isAtHome();
  await sees('비밀번호를 입력해주세요.');
});
