import { idState, waitingVisitsState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom, writeAtom } from '@/core/atoms/store';
import { APIfetch } from '@/core/http/calls';
import { noticesState, toastState } from '@/core/notice';
import { ownKey } from '@/core/storage/entryKey';
import { entries, failNextWrites } from '@/platform/keyValue.memory';
import { phone } from '@/platform/location.memory';
import { dropNote } from '@/platform/otherTabs';
import { loadRewardParticipationPhase } from './participationRecord';
import { runGpsVisitVerify, sendKeptVisits, startRewardParticipation, visitMessages } from './visitProof';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));

const SHOP = { latitude: 37.3661, longitude: 127.1086 };
const METRE = 360 / (Math.PI * 12_742_000);
const metresNorth = (metres: number) => ({ ...SHOP, latitude: SHOP.latitude + metres * METRE });

const prove = (targetItem: object = SHOP) =>
  runGpsVisitVerify({ userId: 1001, targetKey: '5002', targetItem, rmId: 5002, screenName: 'EventPage' });
const reported = () => jest.mocked(APIfetch).mock.calls.map(([, body]) => body as Record<string, unknown>);

beforeEach(async () => {
  entries.clear();
  // Two tests may measure within one millisecond.
  await dropNote('visit');
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  jest
    .mocked(APIfetch)
    .mockReset()
    .mockResolvedValue({ ok: true, status: 200, data: { ok: true } } as never);
  writeAtom(tokenState, 'access');
  Object.assign(phone, { permission: 'granted', reply: 'granted', fixes: { High: SHOP }, asked: [] });
});

test.each([
  [100.4, 'SUCCESS', 100],
  [100.6, 'TOO_FAR', 101],
])('%d metres from the shop: %s', async (metres, code, distance_m) => {
  phone.fixes.High = metresNorth(metres);
  expect(await prove()).toMatchObject({ code, distance_m });
});

test.each([
  ['NO_COORDINATE', {}, { latitude: 0, longitude: 0, businessName: '정자동빵집' }, []],
  ['PERMISSION_DENIED', { permission: 'undetermined', reply: 'denied' }, SHOP, ['permission']],
  ['LOCATION_UNAVAILABLE', { fixes: {}, lastFix: { position: SHOP, ageMs: 10 } }, SHOP, ['High']],
])('%s leaves the visit open, and is reported', async (code, state, target, asked) => {
  Object.assign(phone, state);
  await startRewardParticipation(1001, '5002');
  expect(await prove(target)).toMatchObject({ ok: false, code, distance_m: null, record: null });
  expect(phone.asked).toEqual(asked);
  expect(reported().map(({ event_name, success }) => [event_name, success])).toEqual([
    ['rm_visit_verify_fail', false],
    ['rm_visit_verify_attempt', false],
  ]);
  expect(await loadRewardParticipationPhase(1001, '5002')).toBe('in_progress');
});

test.each([
  ['a page that a proxy put in its place', 403, '<html>'],
  ['a server in trouble', 500, {}],
  ['an event that is being reviewed', 409, { message: '이벤트를 검토하고 있습니다.' }],
])('%s accepts no proof, which is sent again', async (_name, status, data) => {
  jest.mocked(APIfetch).mockResolvedValue({ ok: false, status, data } as never);
  expect((await prove()).code).toBe('NOT_SENT');
  jest.mocked(APIfetch).mockResolvedValue({ ok: true, status: 200, data: { success: true } } as never);
  phone.fixes = {};
  expect((await prove()).code).toBe('SUCCESS');
});

test('what the server says of a visit is what the member reads', async () => {
  const reason = '가게에서 준비한 포인트가 모두 나갔습니다.';
  const answerWith = (status: number, data: object) =>
    jest.mocked(APIfetch).mockResolvedValue({ ok: status === 200, status, data } as never);
  answerWith(409, { message: reason });
  expect(await prove()).toMatchObject({ code: 'NOT_SENT', message: expect.stringContaining(reason) });
  answerWith(200, { ok: false, message: reason });
  expect(await prove()).toMatchObject({ code: 'REFUSED', message: reason });
  answerWith(200, { ok: false, message: 'event_over' });
  expect((await prove()).message).toBe(visitMessages.REFUSED);
});

test('a phone that can neither send nor keep the proof promises nothing', async () => {
  jest.mocked(APIfetch).mockRejectedValue(new Error('offline'));
  failNextWrites(1);
  expect((await prove()).code).toBe('NOT_KEPT');
});

test('a kept visit that is refused in the end is told to the member, once', async () => {
  jest.mocked(APIfetch).mockRejectedValueOnce(new Error('offline')).mockRejectedValueOnce(new Error('offline'));
  expect((await prove({ ...SHOP, businessName: '정자동빵집' })).code).toBe('NOT_SENT');
  jest.mocked(APIfetch).mockResolvedValue({ ok: true, status: 200, data: { ok: false } } as never);
  for (let round = 0; round < 2; round += 1) await sendKeptVisits(1001);
  const told = readAtom(noticesState).map(({ message }) => message);
  expect(told).toEqual([expect.stringContaining('정자동빵집 방문 인증이 접수되지 않았습니다.')]);
});

test('a visit waits in sight of the member, who hears when the server has it', async () => {
  writeAtom(idState, 1001);
  jest.mocked(APIfetch).mockRejectedValueOnce(new Error('offline')).mockRejectedValueOnce(new Error('offline'));
  expect((await prove({ ...SHOP, businessName: '정자동빵집' })).code).toBe('NOT_SENT');
  expect(readAtom(waitingVisitsState)).toEqual(['5002']);
  await sendKeptVisits(1001);
  expect(readAtom(waitingVisitsState)).toEqual([]);
  expect(readAtom(toastState)?.text).toBe('정자동빵집 방문 인증이 접수되었어요. 포인트가 적립돼요.');
});

test.each(['its page', 'the next round'])(
  'a visit that %s is sending goes out once, and is told once',
  async (first) => {
    writeAtom(toastState, null);
    jest.mocked(APIfetch).mockRejectedValueOnce(new Error('offline')).mockRejectedValueOnce(new Error('offline'));
    expect((await prove()).code).toBe('NOT_SENT');
    const answers: (() => void)[] = [];
    const taken = { ok: true, status: 200, data: { ok: true } } as never;
    jest
      .mocked(APIfetch)
      .mockClear()
      .mockImplementation(() => new Promise((resolve) => answers.push(() => resolve(taken))));
    const senders = [prove, () => sendKeptVisits(1001)];
    if (first === 'the next round') senders.reverse();
    const ends = [];
    for (const send of senders) {
      ends.push(send());
      await new Promise((resolve) => setTimeout(resolve));
    }
    expect(reported().map(({ event_name }) => event_name)).toEqual(['rm_visit_verify_success']);
    for (const answer of answers) answer();
    expect(await Promise.all(ends)).toContainEqual(expect.objectContaining({ code: 'SUCCESS' }));
    expect(readAtom(toastState)).toBeNull();
  },
);

test('what damaged the kept visits keeps nobody from proving another one', async () => {
  entries.set(ownKey('@quillora/unsent_visits', 1001), '{"0":[null]}');
  expect((await prove()).code).toBe('SUCCESS');
});

test('a full phone says that it could not write the visit down', async () => {
  failNextWrites(3);
  expect((await prove()).code).toBe('NOT_SAVED');
  const proof = { event_name: 'rm_visit_verify_success', event_id: 5002, distance_m: 0 };
  expect(reported()).toContainEqual(expect.objectContaining(proof));
  failNextWrites(0);
});
