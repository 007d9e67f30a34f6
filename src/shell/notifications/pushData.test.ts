/*
 * Runs made-up push responses through the real functions and compares the event id, or the page
 * with its parameters, that comes out. The tables cover the places where an id may stand, which of
 * them wins, and the cases in which nothing may open.
 */
import type { NotificationResponse } from '@/platform/push';
import { TAP_ACTION_IDENTIFIER } from '@/platform/push';
import { extractRewardMarketRmIdFromNotification, PUSHES } from './pushData';

interface Push {
  action?: string;
  identifier?: string;
  data?: Record<string, unknown>;
  channelId?: string;
  payload?: Record<string, unknown>;
  remoteMessage?: { notification?: { channelId: string } | null; data?: { channelId?: string } };
}

/**
 * What is left of the push after action, identifier and data becomes the trigger, so channelId,
 * payload and remoteMessage land where the code looks for them.
 */
const tapped = ({ action = TAP_ACTION_IDENTIFIER, identifier = 'push-1', data, ...trigger }: Push) =>
  ({
    actionIdentifier: action,
    notification: { request: { identifier, content: { data }, trigger } },
  }) satisfies NotificationResponse;

// A given id ends the search even when it is no number: "abc" yields null although the channel is
// 987. An empty id counts as not given, so the channel decides and yields 987.
test.each<[Push, number | null]>([
  [{ data: { rmId: '1234' } }, 1234],
  [{ payload: { rmId: 55 } }, 55],
  [{ data: { rmId: 'abc' }, channelId: '987' }, null],
  [{ data: { rmId: '' }, channelId: '987' }, 987],
  [{ remoteMessage: { notification: { channelId: '987' }, data: {} } }, 987],
  [{ remoteMessage: { notification: null, data: { channelId: '987' } } }, 987],
  [{ data: { rmId: 1 }, remoteMessage: { notification: { channelId: 'chat' } } }, null],
  [{ channelId: 'rewardMarket' }, null],
  [{ data: { rmId: 1 }, identifier: 'chat' }, null],
  [{ data: { rmId: 1 }, channelId: 'chat' }, null],
  [{ data: { rmId: 1 }, action: 'reply' }, null],
])('%j opens event %s', (push, rmId) => expect(extractRewardMarketRmIdFromNotification(tapped(push))).toBe(rmId));

const ASKED = { type: 'signup_verification', requestId: '7', token: 'signed', title: '이바다' };

test.each<[string, Push, unknown[]]>([
  ['an event', { data: { rmId: '12' } }, [['EventPage', { rmId: 12 }]]],
  [
    'a friend who signs up',
    { data: ASKED },
    [['ApproveVerification', { requestId: '7', otpCode: '', token: 'signed', requesterName: '이바다' }]],
  ],
  ['a friend without the signed token', { data: { ...ASKED, token: '' } }, []],
  ["the member's own code", { data: { ...ASKED, type: 'SIGNUP_AUTH' } }, []],
  ['a message', { identifier: 'chat', data: { rmId: 1 } }, []],
])('a tapped push about %s opens its page, or none', (_what, push, pages) => {
  // Asks each kind of push for its page, so a push that two kinds claimed would fail here too.
  expect(Object.values(PUSHES).flatMap(({ pageOf }) => [pageOf(tapped(push))].filter(Boolean))).toEqual(pages);
});
