/*
 * Checks that banner and label count a step's place by the order of its own registration kind.
 */
import { getRegistrationStepCopy, stepLabelOf } from './stepTexts';

test('a step says the same place everywhere, for a candidate in the order of their own steps', () => {
  expect(getRegistrationStepCopy('EventAdd2', 'reward').banner).toBe('이벤트 등록 · 2/11');
  expect(getRegistrationStepCopy('EventAdd7', 'election').banner).toBe('후보자 등록 · 3/9');
  expect(stepLabelOf('EventAdd7', 'election')).toBe('3/9 후보자 정보 확인');
  expect(stepLabelOf('EventAdd0', 'election')).toBe('');
  // This screen is in no chain, so its index 0 falls back to 1, while the 11 includes both preview
  // stages.
  expect(getRegistrationStepCopy('EventAdvertiserUpdate1', 'region')).toMatchObject({
    stepTitle: '이벤트 등록',
    pageTitle: '',
    banner: '지역소식 등록 · 1/11',
  });
});
