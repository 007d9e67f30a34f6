/*
 * Two ways to pass on an invitation: to a friend through the server, and to a contact through the
 * phone's own message app. The first is checked in the broadcast table, the second by the link
 * that was opened.
 */
import { screen } from '@testing-library/react-native';
import { addressBook } from '@/platform/contacts.memory';
import { outside } from '@/platform/links.memory';
import { openApp, press, sandbox, sees, startApp, write } from './phone';

test('a member passes the official news on to a friend, with a line of their own', async () => {
  await openApp();
  await press('채팅', 'tab');
  await press(/퀼로라 소식/);
  await press(/읽기 ›/);
  await press('친구 초대장 만들기');
  await write('알릴 소식', '토요일에 같이 걷자');
  await press('친구 고르기 →');
  await press('바다', 'checkbox');
  await press('확인하기 →');
  await press('내용과 받는 사람이 맞아요', 'checkbox');
  await press('확인하고 보내기');
  await sees('바다 · 서버 저장 확인');
  const sent = sandbox.db.prepare('SELECT recipient_id, body FROM broadcast').all();
  // The body joins the ready greeting and the member's line with an empty line between. The exact
  // comparison also rules out a second recipient.
  expect(sent).toEqual([{ recipient_id: 1002, body: '같이 퀼로라를 만나봐요!\n\n토요일에 같이 걷자' }]);
});

test('somebody in a thick phone book is found by name, and invited by text message', async () => {
  // Place 7 gets 010-2000-0007 and place 1234 gets 010-2000-1234, so each name has a number of its
  // own.
  addressBook.people = Array.from({ length: 1500 }, (_, place) => ({
    name: `이웃 ${place}`,
    numbers: [`010-2000-${String(place).padStart(4, '0')}`],
  }));
  outside.schemes = ['sms'];
  await startApp();
  await press('채팅', 'tab');
  await press(/퀼로라 소식/);
  await press(/읽기 ›/);
  await press('친구 초대장 만들기');
  await press('새 메시지 만들기');
  await press('친구 고르기 →');
  await press('문자', 'radio');
  await sees(/이웃 0$/);
  // With 1,500 people in the book, fewer than 50 rows may be drawn at once.
  expect(screen.getAllByRole('checkbox').length).toBeLessThan(50);
  await write('이름이나 번호로 찾기', '이웃 1234');
  await press('이웃 1234', 'checkbox');
  await press('확인하기 →');
  await press('내용과 받는 사람이 맞아요', 'checkbox');
  await press('문자 앱 열기');
  await sees(/문자 앱을 열었어요/);
  // The number loses its hyphens in the link; the text itself isn't compared.
  expect(outside.opened.at(-1)).toMatch(/^sms:01020001234\?body=/);
});
