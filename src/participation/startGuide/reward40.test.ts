import { entries, failNextWrites } from '@/platform/keyValue.memory';
import {
  guideEntry,
  isGuidePutAway,
  persistGuideHandoff,
  type Reward40Action,
  type Reward40State,
  reward40StorageKey,
  transitionReward40,
} from './reward40';

const follow = (start: Reward40State, ...actions: Reward40Action[]) => actions.reduce(transitionReward40, start);

test('the guide leads to a reward, and what is over stays over', () => {
  expect(follow('eligible', 'OFFER', 'PLAY', 'PARTICIPATE', 'DISMISS', 'VERIFY', 'FAIL', 'RETRY', 'CONFIRM')).toBe(
    'rewarded',
  );
  expect(follow('playing', 'DISMISS', 'OFFER')).toBe('dismissed');
});

test.each([
  ['a.b c', 'a_b_c'],
  ['', 'anonymous'],
  [0, 'anonymous'],
  ['하늘😀', '____'],
  ['x'.repeat(60), 'x'.repeat(48)],
])('the entry of member %j ends in %s', (member, account) =>
  expect(reward40StorageKey(member)).toBe(`quillora:onboarding40:v207-onboarding-recovery:${account}`),
);

test('a guide is put away for good, unless the phone could not keep it', async () => {
  const key = guideEntry(1001);
  failNextWrites();
  expect([await persistGuideHandoff(key), await isGuidePutAway(key)]).toEqual([false, false]);
  expect([await persistGuideHandoff(key), await isGuidePutAway(key)]).toEqual([true, true]);
  expect(entries.get(key)).toBe('dismissed');
});
