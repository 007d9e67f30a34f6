import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { entries } from '@/platform/keyValue.memory';
import { approvalEntry, isAdvertiserApprovalMarkerForUser } from './approvalMarker';
import { confirmAdvertiser } from './confirmAdvertiser';

let answers: Record<string, { status: number; body: object }>;
globalThis.fetch = (async (url: string) => {
  const answer = Object.entries(answers).find(([path]) => url.includes(path))?.[1];
  if (!answer) throw new TypeError('Failed to fetch');
  return { status: answer.status, headers: new Headers(), text: async () => JSON.stringify(answer.body) };
}) as unknown as typeof fetch;

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  entries.clear();
  writeAtom(idState, 7);
  writeAtom(tokenState, 'token');
  writeAtom(isAdvertiserState, false);
  answers = {
    isSignAdvertiser: { status: 200, body: { isAdvertiser: true, advertiserApproved: true, advertiserId: 5 } },
  };
});

test('a registration counts once the server knows the member as an advertiser', async () => {
  await expect(confirmAdvertiser()).resolves.toBe(5);
  expect(readAtom(isAdvertiserState)).toBe(true);
  expect(isAdvertiserApprovalMarkerForUser(entries.get(approvalEntry(7)), 7)).toBe(true);
});

test('what the server has said itself counts though it can’t be read back', async () => {
  answers = {};
  await expect(confirmAdvertiser({ isTold: true })).resolves.toBe(7);
  expect(readAtom(isAdvertiserState)).toBe(true);
});

test.each([
  ['the member is no advertiser', { status: 200, body: { isAdvertiser: false } }],
  ['the server is in trouble', { status: 500, body: {} }],
])('nothing is confirmed when %s', async (_case, answer) => {
  answers.isSignAdvertiser = answer;
  await expect(confirmAdvertiser()).rejects.toThrow();
  expect(entries.has(approvalEntry(7))).toBe(false);
});
