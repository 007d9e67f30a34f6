/*
 * Pins down how paths and routes translate into each other, and how the parameters of a
 * registration are brought into one form. The tests run against the real `ROUTES`, so a changed
 * address there shows up here. Reading and writing are checked apart, and two tests go on from a
 * path to the pages that Back leads to.
 */
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { needsLogin, pagesBeneath, pathOf, readPath } from './linkedRoutes';
import { normalizeEventAdd0RouteParams } from './normalizeEventAdd0RouteParams';

const market = { source: 'reward_market', submitSource: 'reward_market', rm_submit_source: 'reward_market' };

// A value that isn't allowed is dropped and the link still opens, as with `initialTab=x`. It
// closes the path only if the route needs it: `topic=../x` fails its pattern, so Chat gives null
// just as without a topic. `EventAdd3` shows a parameter that the route adds itself.
test.each([
  ['open/login', { name: 'Login' }],
  ['/Open/Login/', { name: 'Login' }],
  ['/Home?initialTab=%EC%B1%84%ED%8C%85', { name: 'Home', params: { initialTab: '채팅' } }],
  ['/Home?initialTab=x&token=secret', { name: 'Home' }],
  ['EventAdd0?source=rewardMarketFab&advertiserId=7', { name: 'EventAdd0', params: { source: 'rewardMarketFab' } }],
  ['EventAdd0Complete?businessName=x&resetEventAddFlow=true', { name: 'EventAdd0Complete' }],
  ['EventAdd3?mode=election&myId=7', { name: 'EventAdd3', params: { mode: 'election', resumeEventAddParams: true } }],
  ['/event?rmId=15', { name: 'EventPage', params: { rmId: 15 } }],
  ['event/15', { name: 'EventPage', params: { rmId: 15 } }],
  ['/ai', { name: 'Home', params: { initialTab: 'AI 도우미' } }],
  ['/Chat?topic=room-1&title=x', { name: 'Chat', params: { topic: 'room-1' } }],
  ['/Chat?topic=../x', null],
  ['/Chat', null],
  ['/', null],
  ['/EventPage?rmId=15', null],
  ['/PointWithdraw', null],
])('the path %s leads to %j', (path, target) => expect(readPath(path)).toEqual(target));

test('only the ways to a login open without one', () => {
  const open = (['Login', 'PhoneSignUp', 'SignupComplete', 'Home', 'EventAdd0Complete', 'EventPage'] as const).filter(
    (name) => !needsLogin({ name }),
  );
  expect(open).toEqual(['Login', 'PhoneSignUp', 'SignupComplete']);
});

// Each route lies on a Home, so a page that has no address to show can fall back on it, as the
// preview of an event does. Login data, codes and ids of members must not appear in any of these
// addresses.
test.each([
  [{ name: 'Login', params: { loginInfo: { phoneLoginId: '01010000001' }, token: 'secret' } }, '/open/login'],
  [{ name: 'Load', params: { userId: 7 } }, '/'],
  [{ name: 'Home', params: { initialTab: '채팅', refresh: 1 } }, '/Home?initialTab=%EC%B1%84%ED%8C%85'],
  [{ name: 'OwnChat', params: { topic: 'mine' } }, '/OwnChat?topic=mine'],
  [{ name: 'EventPage', params: { rmId: '15', eventFallbackData: {} } }, '/event?rmId=15'],
  [{ name: 'EventPage', params: { rmId: 15, preview: true } }, '/Home'],
  [{ name: 'EventAdd0', params: { source: 'reward_market', myId: 7 } }, '/EventAdd0?source=reward_market'],
  [{ name: 'PasswordReset', params: { code: '123456' } }, '/PasswordReset'],
] as const)('the address of %j is %s', (route, path) => expect(pathOf([{ name: 'Home' }, route])).toBe(path));

test('a section of the editor stands at the address of the event that it changes', () => {
  const pages = [{ name: 'Home' }, { name: 'AdEventPageEdit', params: { rmId: 5003 } }, { name: 'EventEditTitle' }];
  const path = pathOf(pages as Parameters<typeof pathOf>[0]);
  // The title section has no address of its own and takes that of the page beneath it. Reading
  // this address back opens the editor, not the section.
  expect(path).toBe('/AdEventPageEdit?rmId=5003');
  expect(pagesBeneath(readPath(path) ?? { name: 'Home' })).toEqual([
    { name: 'Home', params: { initialTab: '설정' } },
    { name: 'MyRewardMarketList' },
  ]);
});

test('Back from a reloaded entry leads to the list that it was opened from, and on to the hub', () => {
  const entry = readPath('/InformationHubDetail?rmId=7&category=election');
  // The link carries only the category; the title of the list is worked out from it.
  expect(pagesBeneath(entry ?? { name: 'Home' })).toEqual([
    { name: 'Home', params: { initialTab: '정보광장' } },
    { name: 'InformationHubList', params: { category: 'election', title: '선거정보' } },
  ]);
});

// Without any hint of its origin a registration counts as coming from the market, under all three
// names. News of the region forces the advertiser's registration, but an explicit
// `resetEventAddFlow: false` stays, as does an explicit `forceAdvertiserRegistration: false`. The
// text 'true' isn't the value true and so forces nothing.
test.each([
  [undefined, market],
  [{ mode: 'election' }, { mode: 'election' }],
  [{ submitSource: 'rewardMarket' }, { submitSource: 'reward_market' }],
  [
    { source: 'regionCommunicationFab' },
    { source: 'region_communication_fab', forceAdvertiserRegistration: true, resetEventAddFlow: true },
  ],
  [
    { entryType: 'regionCommunication', resetEventAddFlow: false },
    { ...market, entryType: 'regionCommunication', forceAdvertiserRegistration: true, resetEventAddFlow: false },
  ],
  [
    { mode: 'reward', resetEventAddFlow: true, forceAdvertiserRegistration: false },
    { mode: 'reward', resetEventAddFlow: true, forceAdvertiserRegistration: false },
  ],
  [
    { mode: 'reward', resetEventAddFlow: 'true' },
    { mode: 'reward', resetEventAddFlow: 'true' },
  ],
])('a registration opened with %j starts with %j', (given, expected) =>
  expect(normalizeEventAdd0RouteParams(given as EventAddRouteParams)).toEqual(expected),
);
