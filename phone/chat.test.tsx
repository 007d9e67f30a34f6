/*
 * Three roads through the same room with a friend. Messages are put into the records of member
 * 1001 on the sandbox server, either before the app starts, so that they are already there, or
 * while the room is open, so that they come in as new.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { keepFor } from '../sandbox/records/chats.ts';
import { measured, openApp, press, raiseKeyboard, sandbox, sees, startApp } from './phone';

const TIME = { time: '오후 3:07', date: { year: 2027, month: 1, day: 2 } };

test("a friend's video plays within the app", async () => {
  // The quotation mark in the id is deliberate: put raw into the page's HTML it would end the src
  // attribute, so it has to arrive as %22.
  const video = { topic: 'room-haneul-bada', chatId: 'clip"1002', sendId: 1002, time: TIME };
  keepFor(sandbox.db, 1001, { type: 'RecvInChatVideo', ...video });
  await openApp();
  await press('채팅', 'tab');
  await press('바다');
  await press('동영상 재생');
  await sees('1 / 1');
  // Nothing is laid out in a test, so each part that listens for its size is told 360 by 600.
  const bodies = screen.container.queryAll(({ props }) => Boolean(props.onLayout));
  for (const body of bodies) await fireEvent(body, 'layout', measured(360, 600));
  const page = await screen.findByTestId('page');
  expect(page.props.source.html).toMatch(/<video controls playsinline autoplay src="http[^"]*\/clip%221002\.mp4">/);
});

test('whoever has written in a room chooses a region afterwards', async () => {
  await startApp();
  await press('채팅', 'tab');
  await press('바다');
  const lowerKeyboard = await raiseKeyboard();
  await lowerKeyboard();
  await press('뒤로 가기');
  await press('보상마켓', 'tab');
  await press(/지역 변경$/);
  await press(/이벤트 보기$/);
});

test("a friend's new message is read aloud, and nothing that stood there before", async () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  const write = (chatId: string, chatting: string) => {
    const message = { topic: 'room-haneul-bada', chatId, sendId: 1002, time: TIME, chatting, mirvoInfo: {} };
    keepFor(sandbox.db, 1001, { type: 'RecvChat', ...message });
    // On the first call no phone has been started in this test yet; on the second the room is
    // open.
    sandbox.deliver(1001);
  };
  write('before1002', '어디쯤이야?');
  await startApp();
  await press('채팅', 'tab');
  await press('바다');
  await sees('어디쯤이야?');
  // Forgets what was announced while the room opened, so that the exact comparison below covers
  // the later message alone.
  announce.mockClear();
  write('after1002', '지금 출발해요');
  await sees('지금 출발해요');
  expect(announce.mock.calls).toEqual([['바다 지금 출발해요']]);
});
