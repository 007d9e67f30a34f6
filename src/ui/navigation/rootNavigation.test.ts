/*
 * Checks what navigateRoot answers without a stack, which tab a registration returns to, and what
 * Home is reset with.
 */
import { navigateRoot, resetToHomeTab, resolveInitialTab } from './rootNavigation';
import type { Navigation } from './useNavigation';

// No container is attached to the ref here, so isReady answers false without a mock.
test('before the stack stands a navigation is refused, and not made up for later', () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  expect(navigateRoot('Home')).toBe(false);
  expect(warn).toHaveBeenCalledWith('[ROOT_NAVIGATE_FAIL]', { name: 'Home', reason: 'navigation_not_ready' });
});

// The string 'true' isn't the boolean and doesn't count, and a stated kind of shop outweighs
// fromTab.
test.each([
  [{ electionMode: true }, '선거홍보'],
  [{ electionMode: 'true' }, '보상마켓'],
  [{ mode: 'reward', returnTab: 'election' }, '선거홍보'],
  [{ registrationKind: 'shop' as const, fromTab: 'election' }, '보상마켓'],
  [{ registrationKind: 'region' as const }, '선거홍보'],
  [undefined, '보상마켓'],
])('a registration with %j returns to %s', (params, tab) => expect(resolveInitialTab(params)).toBe(tab));

test('the end of a registration leaves Home alone, on the tab that the caller asks for', () => {
  const reset = jest.fn();
  resetToHomeTab({ reset } as Partial<Navigation> as Navigation, { mode: 'election' }, { initialTab: '채팅' });
  // The mode alone would give 선거홍보, but the caller's extra is spread last and wins.
  expect(reset).toHaveBeenCalledWith('Home', { initialTab: '채팅', refresh: expect.any(Number) });
});
