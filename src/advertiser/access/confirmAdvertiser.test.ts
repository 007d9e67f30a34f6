import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { entries } from '@/platform/keyValue.memory';
import { approvalEntry, isAdvertiserApprovalMarkerForUser } from './approvalMarker';
import { confirmAdvertiser } from './confirmAdvertiser';

const BUSINESS = { businessName: '한빛커피', address: '경기도 성남시 분당구 정자일로 95' };
const STORED = { name: '한빛커피 ', adress: BUSINESS.address };
const POINT = { latitude: 37.36, longitude: 127.1 };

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
    loadAdvertiserInfo: { status: 200, body: { ok: true, advertiserInfo: STORED } },
  };
});

test('a registration counts once the server knows the member and the business', async () => {
  await expect(confirmAdvertiser(BUSINESS)).resolves.toBe(5);
  expect(readAtom(isAdvertiserState)).toBe(true);
  expect(isAdvertiserApprovalMarkerForUser(entries.get(approvalEntry(7)), 7)).toBe(true);
});

test.each([
  ['the member is no advertiser', { isSignAdvertiser: { status: 200, body: { isAdvertiser: false } } }],
  [
    'the business is the one from before',
    { loadAdvertiserInfo: { status: 200, body: { ...STORED, name: '옛 상호' } } },
  ],
  [
    'the business stands elsewhere',
    { loadAdvertiserInfo: { status: 200, body: { ...STORED, coordinate: { ...POINT, latitude: 37.365 } } } },
  ],
  ['the business can’t be read', { loadAdvertiserInfo: { status: 500, body: {} } }],
])('nothing is confirmed when %s', async (_case, answer) => {
  Object.assign(answers, answer);
  await expect(confirmAdvertiser({ ...BUSINESS, point: POINT })).rejects.toThrow();
  expect(entries.has(approvalEntry(7))).toBe(false);
});
