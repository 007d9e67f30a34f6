/*
 * Starts `toggleInterest` from the three suggestions, which fill the limit, and shows that a new
 * choice goes last.
 */
import { SUGGESTED_INTERESTS, toggleInterest } from './onboarding';

test('a fourth interest has to wait until another one has gone', () => {
  expect(toggleInterest(SUGGESTED_INTERESTS, 'welfare')).toBeNull();
  const fewer = toggleInterest(SUGGESTED_INTERESTS, 'news') ?? [];
  expect(toggleInterest(fewer, 'welfare')).toEqual(['events', 'rewards', 'welfare']);
});
