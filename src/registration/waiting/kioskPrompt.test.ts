/*
 * Runs two questions, the kiosk prompt and the business card sheet, against the real notice store,
 * answering each notice by the place of its button as a member's press would.
 */
import { showBusinessCardPickSheet } from '@/advertiser/waiting/cardPickSheet';
import { readAtom } from '@/core/atoms/store';
import { DISMISSED, noticesState } from '@/core/notice';
import { promptKioskStepAfterAdvertiserSave } from './kioskPrompt';

const notice = () => {
  const [shown] = readAtom(noticesState);
  if (!shown) throw new Error('nothing is asked');
  return shown;
};

test('the kiosk is opened only for who wants it now, with what the registration knows', async () => {
  const onKiosk = jest.fn();
  const params = { source: 'reward_market' };
  for (const [message, answer] of [
    ['저장했습니다.', 0],
    [' ', 1],
  ] as const) {
    // Not awaited yet: the promise settles only after the notice is answered, so awaiting it here
    // would hang.
    const done = promptKioskStepAfterAdvertiserSave({ message }, params, onKiosk);
    expect(notice().message).toBe(message.trim() || '축하합니다! 이제 키오스크 판매판을 만들 차례예요.');
    notice().answer(answer);
    await done;
  }
  // Two rounds but one call, from answer 1; answer 0 puts the kiosk off.
  expect(onKiosk.mock.calls).toEqual([[params]]);
});

test('a card comes from the chosen place, and from none where the question was closed', async () => {
  const taken: string[] = [];
  for (const answer of [0, 1, 2, DISMISSED]) {
    const done = showBusinessCardPickSheet({
      onCamera: () => taken.push('camera'),
      onGallery: () => taken.push('gallery'),
    });
    notice().answer(answer);
    await done;
  }
  // Place 2 and a dismissal add nothing.
  expect(taken).toEqual(['camera', 'gallery']);
});
