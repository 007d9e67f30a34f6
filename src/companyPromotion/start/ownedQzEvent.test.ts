import { selectOwnedQzApprovedEvent, verifiedQzApprovedBoard } from './ownedQzEvent';

jest.mock('@/core/config/abilities', () => ({ serverEnvironment: 'test' }));

const event = (rm_title: string, more = {}) => ({ rm_id: 10, rm_title, review_status: 'approved', ...more });

test.each([
  [[event('QZ맞춤 PC'), event('소금빵'), event('qz 상담', { review_status: 'pending_review' })], '10'],
  [[event('QZ 상담'), event('dj_qz 파티'), event('qzx')], '10'],
  [[event('집에서 상담하고, 맞춤 PC 받다'), event('소금빵')], '10'],
  [[event('우리 회사 PC 이야기', { rm_name: '전국 맞춤 조립 PC 상담·제작·배송 직거래 소개' })], '10'],
  [[event('소금빵')], 'QZ_APPROVED_EVENT_NOT_FOUND'],
  [[event('QZ 하나'), event('QZ 둘')], 'QZ_APPROVED_EVENT_AMBIGUOUS'],
  [[event('QZ', { rm_id: '0' })], 'QZ_APPROVED_EVENT_ID_REQUIRED'],
  [[event('QZ', { ownerId: 8 })], 'QZ_EVENT_OWNER_MISMATCH'],
  [null, 'OWNED_EVENT_LIST_INVALID'],
])('of the events %j the firm has: %s', (rows, found) => {
  const select = () => selectOwnedQzApprovedEvent(rows, 7);
  if (found === '10') expect(select()).toBe(found);
  else expect(select).toThrow(found);
});

test.each([
  [{}, ''],
  [{ ownerId: 8 }, 'QZ_APPROVED_BOARD_UNVERIFIED'],
  [{ recoveryEventId: 11 }, 'QZ_APPROVED_BOARD_EVENT_MISMATCH'],
  [{ items: [] }, 'QZ_APPROVED_BOARD_MENU_REQUIRED'],
  [{ items: [{ id: 1 }, { menuId: '1' }] }, 'QZ_APPROVED_BOARD_MENU_IDS_INVALID'],
  [{ representativeMenuId: 3 }, 'QZ_APPROVED_BOARD_MENU_IDS_INVALID'],
])('a board with %j is refused with "%s"', (change, code) => {
  const kiosk = { ownerId: 7, draftId: 'd', items: [{ menuId: 1 }, { id: 2 }], representativeMenuId: '2', ...change };
  const restored = { environment: 'test', kiosk };
  const verify = () => verifiedQzApprovedBoard(restored, 7, '10');
  if (code) expect(verify).toThrow(code);
  else expect(verify()).toMatchObject({ draftId: 'd' });
});
