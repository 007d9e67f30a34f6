/*
 * Runs the watching and the reading hook together against a phone held in memory, through the
 * wait, the refusal and the found position.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { phone } from '@/platform/location.memory';
import { useMemberPosition, useMemberWatch } from './memberPosition';

// Stands in for the navigation's focus, as no navigator is rendered here.
jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));

function useShown() {
  useMemberWatch();
  return useMemberPosition();
}

test('a distance waits only until the phone has said whether it knows the member’s place, and asks them nothing', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  const open = () => renderHook(useShown).result;
  Object.assign(phone, { permission: 'denied', isOff: true });
  const unknown = open();
  // Undefined means not answered yet; null is the answer that the place is unknown.
  expect(unknown.current).toBeUndefined();
  await waitFor(() => expect(unknown.current).toBeNull());

  phone.permission = 'granted';
  phone.fixes.Balanced = { latitude: 37.3661, longitude: 127.1086 };
  const known = open();
  await waitFor(() => expect(known.current).toEqual(phone.fixes.Balanced));
  // Neither the permission nor the switch was asked for, although isOff is still true.
  expect(phone.asked).toEqual(['Balanced']);
});
