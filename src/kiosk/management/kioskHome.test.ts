/*
 * Checks how a kiosk's standing turns into a chip, a heading title and a main action. Each case
 * lays its changes over one neutral standing, so a row names only what differs from it.
 */
import { kioskHomeOf } from './kioskHome';

/**
 * Dishes alone don't make a kiosk ready: without approval these three still lead to 'photos', as
 * the first case shows.
 */
const standing = { isApproved: false, isDeferred: false, isPending: false, menuCount: 3, isUnread: false };

test.each([
  ['is new', {}, '준비', null, 'photos'],
  ['is approved', { isApproved: true }, '완료', '키오스크가 준비됐어요', 'event'],
  ['has lost its menu', { isApproved: true, menuCount: 0 }, '복구 필요', '기존 판매판을 확인해 주세요', 'photos'],
  [
    'has lost its menu and can wait',
    { isApproved: true, isDeferred: true, menuCount: 0 },
    ...(['복구 필요', '기존 판매판을 확인해 주세요', 'eventWithoutMenu'] as const),
  ],
  ['can’t be read', { isUnread: true, menuCount: 0 }, '확인 필요', '기존 판매판을 확인해 주세요', 'retry'],
  ['is only remembered', { isUnread: true }, '확인 필요', '기존 판매판을 확인해 주세요', 'retry'],
  ['is remembered as approved', { isUnread: true, isApproved: true }, '완료', '키오스크가 준비됐어요', 'event'],
  ['waits for its merchant', { isApproved: true, isPending: true }, '준비', null, 'photos'],
  ['comes later', { isDeferred: true }, '나중에 만들기', null, 'eventWithoutMenu'],
  ['comes later and waits', { isDeferred: true, isPending: true }, '나중에 만들기', null, 'photos'],
])('a kiosk that %s', (_case, changes, chip, title, action) => {
  const home = kioskHomeOf({ ...standing, ...changes });
  expect([home.chip, home.heading?.title ?? null, home.action]).toEqual([chip, title, action]);
  // Both event actions begin with 'event', so registration has to be open for those two and shut
  // for 'retry' and 'photos'.
  expect(home.isOpen).toBe(action.startsWith('event'));
});
