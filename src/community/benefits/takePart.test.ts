import { readAtom, resetAtom } from '@/core/atoms/store';
import { toApiResult } from '@/core/http/answer';
import { APIfetch, APIfetchAbort } from '@/core/http/calls';
import { noticesState, toastState } from '@/core/notice';
import { entries } from '@/platform/keyValue.memory';
import { outside } from '@/platform/links.memory';
import { readBenefitCampaign } from './benefitCampaign';
import { goOn, type Participation } from './takePart';

jest.mock('@/core/http/calls');

const [INSTALLATION, OTHER] = [3, 1];

beforeEach(() => {
  entries.clear();
  jest.mocked(APIfetch).mockResolvedValue(toApiResult({ status: 200 }) as never);
});

/** Presses the button, reads what is said, and closes it. */
async function press(participation: Participation, bm: number, data: unknown, status = 200) {
  const isLost = data instanceof Error;
  jest
    .mocked(APIfetchAbort)
    .mockReturnValueOnce((isLost ? Promise.reject(data) : Promise.resolve(toApiResult({ status, data }))) as never);
  resetAtom(toastState);
  const reached = goOn(participation, readBenefitCampaign({ bm, campid: 1 }));
  await new Promise((resolve) => setTimeout(resolve));
  const [notice] = readAtom(noticesState);
  notice?.answer(0);
  return [await reached, notice?.title ?? 'toast'];
}

test.each<[number, unknown, number, Participation, string]>([
  [OTHER, {}, 200, 'done', '적립 완료'],
  [OTHER, {}, 500, 'requested', 'toast'],
  [OTHER, {}, 409, 'requested', '적립 실패'],
  [OTHER, { ok: false }, 200, 'requested', '적립 실패'],
  [OTHER, null, 200, 'done', '적립 완료'],
  [INSTALLATION, { result: 200 }, 200, 'done', '설치확인 완료'],
  [INSTALLATION, {}, 500, 'requested', 'toast'],
  [INSTALLATION, {}, 400, 'requested', '설치확인 실패'],
  [INSTALLATION, { result: 409 }, 200, 'requested', '설치확인 실패'],
  [INSTALLATION, {}, 200, 'requested', 'toast'],
  [INSTALLATION, new Error('lost'), 0, 'requested', 'toast'],
  [OTHER, new Error('lost'), 0, 'requested', 'toast'],
])('points are only said to be paid by the server itself: model %s, %j under %s', async (bm, data, status, ...then) => {
  expect(await press('requested', bm, data, status)).toEqual(then);
  if (then[1] === 'toast') expect(JSON.stringify(readAtom(toastState))).toContain('적립 결과를 확인하지 못했어요');
});

test('points that were paid before a gateway failed are known by the refusal to pay them again', async () => {
  const reached = [];
  for (const status of [409, 502, 409, 409]) reached.push((await press('requested', OTHER, {}, status))[0]);
  expect(reached).toEqual(['requested', 'requested', 'done', 'done']);
});

test('who has joined and comes back later goes on where they were, until they are paid', async () => {
  const joined = { data: { result: 200, lurl: 'https://partner.example' } };
  const known = { data: { result: 409, errmsg: '중복 참여' } };
  const reached = [];
  for (const [participation, data] of [
    ['none', joined],
    ['none', known],
    ['requested', {}],
    ['none', known],
  ] as const) {
    reached.push((await press(participation, OTHER, data))[0]);
  }
  expect(reached).toEqual(['requested', 'requested', 'done', 'done']);
  expect(outside.opened).toEqual([joined.data.lurl, joined.data.lurl]);
});
