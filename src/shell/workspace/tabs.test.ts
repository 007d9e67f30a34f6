/*
 * Checks which tabs a role is offered, which body stands under a tab, and which tab opens when
 * another is wanted. The cases build on `renewed` and `older`, two kinds of workspace that differ
 * in `uiRenewal`.
 */
import { contents, type TabLabel } from '@/core/constants/tabs';
import { firstTab, shownTab } from './shownTab';
import { AdvertiserTabConfig, bodyOf, ConsumerTabConfig, defaultTabForRole, getV207Tabs } from './tabs';
import type { WorkspaceRole } from './workspace';

const renewed = (role: WorkspaceRole) => ({ uiRenewal: true, role, showInformationHubTab: true, isSafeMode: false });
const older = { ...renewed('consumer'), uiRenewal: false };

// Without confirmation `advertiser` gets the consumer's tabs, and so does an unknown role; the
// preview needs none.
test.each([
  ['hydrating', true, ConsumerTabConfig],
  ['consumer', true, ConsumerTabConfig],
  ['advertiser', true, AdvertiserTabConfig],
  ['advertiser', undefined, ConsumerTabConfig],
  ['advertiser_preview', false, AdvertiserTabConfig],
  ['anything else', true, ConsumerTabConfig],
])('the tabs of %s, confirmed as advertiser: %s', (role, serverConfirmedAdvertiser, tabs) => {
  expect(getV207Tabs(role, { serverConfirmedAdvertiser })).toBe(tabs);
  expect(defaultTabForRole(role)).toBe('홈');
});

// The advertiser's settings entry is added by hand and not filtered by its body, so a role without
// one would show up here.
test('every tab that a bar offers has a body', () => {
  for (const role of ['hydrating', 'consumer', 'advertiser', 'advertiser_preview'] as const) {
    const tabs = getV207Tabs(role, { serverConfirmedAdvertiser: true });
    expect(tabs.filter(({ key }) => !bodyOf(key, renewed(role)))).toEqual([]);
  }
});

// `friend` matters just where the table of bodies says chat: the consumer gets the friend list,
// the advertiser keeps the unified chat. The renewed interface has no body for the benefit tab,
// hence null.
test.each([
  [renewed('consumer'), contents.chatting, 'friend', { name: 'FriendListTab' }],
  [renewed('advertiser'), contents.chatting, 'friend', { name: 'UnifiedChatTab', advertiserMode: true }],
  [renewed('hydrating'), contents.chatting, 'chat', { name: 'StandingNotice' }],
  [renewed('advertiser_preview'), contents.setting, 'chat', { name: 'AdvertiserPreviewTab', section: 'account' }],
  [renewed('consumer'), contents.benefit, 'chat', null],
  [older, contents.chatting, 'chat', { name: 'ChatRoomListTab' }],
  [older, contents.home, 'chat', null],
  [{ ...older, showInformationHubTab: false }, contents.informationHub, 'chat', null],
  [{ ...older, isSafeMode: true }, contents.electionPromoBoard, 'chat', { name: 'SafeModeNotice' }],
] as const)('in %j the tab %s, %s, shows %j', (workspace, tab, topChatContent, body) =>
  expect(bodyOf(tab, workspace, topChatContent)).toEqual(body),
);

// Old names lead to their successors in the renewed interface alone. 'constructor' finds an
// inherited property in the lookup object, but that matches no label, so the default tab opens.
test.each([
  ['혜택적립', renewed('consumer'), contents.rewardMarket],
  ['정보광장', renewed('consumer'), contents.electionBoard],
  ['정보광장', older, contents.informationHub],
  ['광고주 관리', renewed('consumer'), contents.home],
  ['constructor', renewed('consumer'), contents.home],
  ['', older, contents.rewardMarket],
] as const)('who wants "%s" in %j sees %s', (wanted, workspace, tab) => {
  expect(shownTab(wanted, workspace)).toBe(tab);
});

// The market has a body for an advertiser but isn't in their bar, so home opens instead. The
// election board is in neither bar and stays.
test.each<[TabLabel, WorkspaceRole, TabLabel]>([
  [contents.rewardMarket, 'consumer', contents.rewardMarket],
  [contents.rewardMarket, 'advertiser', contents.home],
  [contents.chatting, 'advertiser', contents.chatting],
  [contents.electionBoard, 'advertiser', contents.electionBoard],
])('a login that asks for %s opens, for the role %s, %s', (wanted, role, tab) =>
  expect(firstTab(wanted, renewed(role))).toBe(tab),
);
