/*
 * Runs leaveSplash on fake timers with in-memory links, orientation and secure store, and records
 * each call that opens the login. What counts is the parameters and the number of calls, under
 * slow, failing and competing starts.
 */
import { SECRETS } from '@/core/storage/keys';
import { outside, receiveLink } from '@/platform/links.memory';
import { frame } from '@/platform/orientation.memory';
import { secrets } from '@/platform/secureStore.memory';
import { leaveSplash } from './leaveSplash';
import { isLoginDeepLinkUrl } from './splashDecision';

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
  secrets.clear();
  outside.startLink = null;
  frame.answers = true;
});
afterEach(() => jest.useRealTimers());

const forced = { forceLoginScreen: true };

test.each([
  ['without a session', null, false, undefined],
  ['with a session, which the login finds by itself', null, true, undefined],
  ['for another login', 'https://m.example/x/Open/Login?from=mail', true, forced],
  ['by a login link but without a session', 'https://m.example/open/login', false, undefined],
])('the start goes on to the login %s', async (_what, link, hasSession, params) => {
  outside.startLink = link;
  if (hasSession) secrets.set(SECRETS.session, '{"accessToken":"a","refreshToken":"r"}');
  const open = jest.fn();
  leaveSplash(open);
  // Goes well past the 17-second failsafe, so a second opening would show up in the calls.
  await jest.advanceTimersByTimeAsync(30_000);
  expect(open.mock.calls).toEqual([[params]]);
});

test('a phone that never turns upright, or a link that comes meanwhile, opens the login once', async () => {
  frame.answers = false;
  const open = jest.fn();
  leaveSplash(open);
  // Just short of the 3 seconds after which the orientation lock is given up, so the start is
  // still waiting when the link comes.
  await jest.advanceTimersByTimeAsync(2900);
  expect(open).not.toHaveBeenCalled();
  receiveLink('quillora://open/login');
  await jest.advanceTimersByTimeAsync(30_000);
  // The link won; the start that goes on after the lock's timeout finds the login already opened.
  expect(open.mock.calls).toEqual([[forced]]);
});

test('a stack that isn’t ready is asked again, but not for ever', async () => {
  const open = jest.fn(() => {
    throw new Error('no navigator');
  });
  leaveSplash(open);
  await jest.advanceTimersByTimeAsync(60_000);
  // The first try and five more, 600 ms apart.
  expect(open).toHaveBeenCalledTimes(6);
});

test('links are told apart by how they end, not by how they are spelled', () => {
  expect(['QUILLORA://OPEN/LOGIN', 'quillora://open/logout', null].map(isLoginDeepLinkUrl)).toEqual([
    true,
    false,
    false,
  ]);
});
