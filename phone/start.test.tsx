/*
 * Covers two ways in which the app can start: with a server that fails at first, and from a tapped
 * push. Both prepare the surroundings before `startApp`, since what counts is what the app meets
 * as it opens.
 */
import { act, screen } from '@testing-library/react-native';
import { idState } from '@/core/atoms/member';
import { refreshTokenState, tokenState } from '@/core/atoms/session';
import { writeAtom } from '@/core/atoms/store';
import { moveOutOfReach } from '@/platform/network.memory';
import { notificationService, TAP_ACTION_IDENTIFIER } from '@/platform/push';
import { isAtHome, openApp, press, sandbox, sees, startApp } from './phone';

test('a member whose server is away when the app opens types no password, and is at Home once it is back', async () => {
  await openApp();
  await screen.unmount();
  for (const token of [tokenState, refreshTokenState]) writeAtom(token, undefined);
  writeAtom(idState, '');

  // Two failures match the two times the notice is expected: at the start and after the retry. The
  // next call gets through, and it is the network's return that sets it off, not another press.
  sandbox.control.force('verifyLoginInfo', { status: 503, times: 2 });
  await startApp();
  await sees('서버에 연결하지 못했어요');
  expect(screen.queryByText('로그인')).toBeNull();
  await press('다시 시도');
  await sees('서버에 연결하지 못했어요');
  await act(async () => {
    for (const isOut of [true, false]) moveOutOfReach(isOut);
  });
  await isAtHome();
});

test('a tapped push that starts the app leads to its event', async () => {
  const event = sandbox.db.prepare("SELECT rm_id FROM event WHERE state = 'run' LIMIT 1").get();
  const request = { identifier: 'push-1', content: { data: { rmId: String(event?.rm_id) } } };
  // Has to be in place before the app starts, because the tap lies in the past by then and is
  // asked for, not announced.
  jest.spyOn(notificationService, 'getLastNotificationResponse').mockResolvedValue({
    actionIdentifier: TAP_ACTION_IDENTIFIER,
    notification: { request },
  });
  await startApp();
  await sees('상세내용');
});
