import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { currentSession } from '@/core/http/session';
import { ownKey } from '@/core/storage/entryKey';
import { normalizeAdvertiserSession } from '@/core/wire/rest/advertiserStanding';
import { entries } from '@/platform/keyValue.memory';
import { checkAdvertiser } from './advertiserAccess';
import {
  approvalEntry,
  createAdvertiserApprovalMarker,
  isAdvertiserApprovalMarkerForUser,
  loadAdvertiserAccessEvidence,
} from './approvalMarker';

let reply: { status: number; body: object } | null;
let calls = 0;
/** Answers wait for this. */
let gate = Promise.resolve();
globalThis.fetch = (async () => {
  const current = reply;
  calls += 1;
  await gate;
  if (!current) throw new TypeError('Failed to fetch');
  return { status: current.status, headers: new Headers(), text: async () => JSON.stringify(current.body) };
}) as unknown as typeof fetch;

const silent = {};

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  gate = Promise.resolve();
  entries.clear();
  writeAtom(idState, 7);
  writeAtom(tokenState, 'token');
  writeAtom(isAdvertiserState, '');
});

const approved = { isAdvertiser: true, advertiserApproved: true, advertiserId: 5 };

test.each([
  ['an approved advertiser', 200, approved, true, true],
  ['the same, wrapped once more', 200, { data: approved }, true, true],
  ['one told by status alone', 200, { userInfo: { mb_id: 7 }, advertiser: { id: 5, status: 'approved' } }, true, true],
  ['one whose status is another', 200, { advertiser: { id: 5, status: 'pending' } }, false, true],
  ['one who waits for approval', 200, { ...approved, advertiserApproved: false }, false, true],
  ['a flag that is a text', 200, { ...approved, isAdvertiser: 'true' }, true, true],
  ['nobody registered', 404, { ok: false, message: '광고주 등록이 필요합니다.' }, false, true],
  ['a missing endpoint', 404, { message: 'not found' }, false, false],
  ['a broken server', 500, {}, false, false],
  ['an answer that names no advertiser', 200, {}, false, true],
])('%s', async (_name, status, body, isAdvertiser, answered) => {
  reply = { status, body };
  await expect(checkAdvertiser(silent)).resolves.toBe(answered);
  expect(readAtom(isAdvertiserState)).toBe(isAdvertiser);
  expect(entries.has(ownKey('QUILLORA_ADVERTISER_SESSION_V1'))).toBe(isAdvertiser);
});

test('a failed check takes the advertiser workspace from nobody who had it', async () => {
  writeAtom(isAdvertiserState, true);
  reply = null;
  await expect(checkAdvertiser(silent)).resolves.toBe(false);
  expect(readAtom(isAdvertiserState)).toBe(true);
});

test('what the server has said holds until the member logs in anew, whatever becomes of the token', async () => {
  reply = { status: 200, body: approved };
  await checkAdvertiser(silent);
  calls = 0;
  reply = { status: 500, body: {} };
  currentSession().token = 'renewed';
  writeAtom(tokenState, 'renewed');
  expect([await checkAdvertiser(silent, { once: true }), calls]).toEqual([true, 0]);
  writeAtom(tokenState, 'of another login');
  expect([await checkAdvertiser(silent, { once: true }), calls]).toEqual([false, 1]);
});

test('an answer for the member before says nothing of the next one', async () => {
  reply = { status: 200, body: approved };
  let open = () => {};
  gate = new Promise((resolve) => {
    open = resolve;
  });
  void checkAdvertiser(silent);
  writeAtom(tokenState, 'of the next member');
  open();
  await new Promise((resolve) => setTimeout(resolve));
  expect(readAtom(isAdvertiserState)).toBe('');
});

const nobody = { userId: null, advertiserId: null, isAdvertiser: false, advertiserApproved: false };
test.each([
  [
    { data: { userInfo: { mb_id: '12' }, advertiser: { id: 0, status: 'APPROVED' } } },
    { userId: 12, advertiserId: null, isAdvertiser: true, advertiserApproved: true, status: 'approved' },
  ],
  [{ advertiserId: 'shop-1' }, { ...nobody, advertiserId: 'shop-1', isAdvertiser: true, status: 'registered' }],
  [
    { mb_id: 'null', status: 'Waiting' },
    { ...nobody, status: 'waiting' },
  ],
  [undefined, { ...nobody, status: 'unregistered' }],
])('the session of %j', (answer, session) => expect(normalizeAdvertiserSession(answer)).toEqual(session));

test('what a phone remembers of an approval counts for its own member alone', async () => {
  const marker = createAdvertiserApprovalMarker('42');
  entries.set(approvalEntry(42), marker);
  expect(await loadAdvertiserAccessEvidence(42)).toEqual({ signupSource: '', approvalCompleted: true });
  expect(await loadAdvertiserAccessEvidence(43)).toMatchObject({ approvalCompleted: false });
  const others = [
    '1',
    'null',
    '{}',
    '[]',
    '{"us',
    createAdvertiserApprovalMarker(42, 0),
    marker.replace('save', 'load'),
  ];
  expect(others.filter((other) => isAdvertiserApprovalMarkerForUser(other, 42))).toEqual([]);
  expect(createAdvertiserApprovalMarker('  ')).toBe('');
});
