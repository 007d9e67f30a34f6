/*
 * Checks that sharing still counts as an open question after `Share.share` has answered, and stops
 * doing so once the wait of one second is over.
 */
import { Share } from 'react-native';
import { isQuestionOpen } from './question';
import { shareText } from './share.ts';

test('an app that is put aside for the sheet was not left by its member, though the phone has answered by then', async () => {
  // Has to come before `shareText`, or its timeout would run on the real clock and advancing the
  // time would do nothing.
  jest.useFakeTimers();
  jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction', activityType: undefined });
  expect(await shareText('여름 빙수')).toBe('shared');
  expect(isQuestionOpen()).toBe(true);
  await jest.advanceTimersByTimeAsync(1000);
  expect(isQuestionOpen()).toBe(false);
});
