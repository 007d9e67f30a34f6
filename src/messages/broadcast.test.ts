import { RULES, type RuledPath } from '@/core/wire/rules';
import { type BroadcastPost, type ChatBroadcastRequest, createChatBroadcastClient } from './broadcast';
import { inParts } from './broadcastParts';

type Answer = Record<string, unknown>;
interface Sent {
  path: string;
  body: { requestId: string; recipientIds: string[]; body?: string };
}

/** A server that does all it is asked, but for what a test has it answer instead. */
function openServer(change: (path: string, answer: Answer, call: Sent['body']) => Answer & { status?: number }) {
  const calls: Sent[] = [];
  const batches = new Map<string, string[]>();
  const post = (async (path: RuledPath, body: Sent['body']) => {
    calls.push({ path, body });
    const { requestId, recipientIds } = body;
    if (path.endsWith('send')) batches.set(requestId, recipientIds);
    const answers: Record<string, Answer> = {
      'chat/broadcast/eligibility': {
        advertiserVerified: true,
        receiveConsentVerified: true,
        sourceVerified: true,
        eligibleRecipientIds: recipientIds,
      },
      'chat/broadcast/status': {
        results: batches.get(requestId)?.map((recipientId) => ({ recipientId: Number(recipientId), status: 'stored' })),
      },
    };
    const { status = 200, ...data } = change(path, { ok: true, requestId, ...answers[path] }, body);
    return RULES[path]({ status, data });
  }) as unknown as BroadcastPost;
  return { calls, send: createChatBroadcastClient(post) };
}

const asIs = (_path: string, answer: Answer) => answer;
/** Only some take advertisements. */
const consentOf =
  (agreed: (id: string) => boolean) =>
  (path: string, answer: Answer, { recipientIds }: Sent['body']) =>
    path.endsWith('eligibility')
      ? {
          ...answer,
          receiveConsentVerified: recipientIds.every(agreed),
          eligibleRecipientIds: recipientIds.filter(agreed),
        }
      : answer;
const ids = (count: number) => Array.from({ length: count }, (_, place) => place + 1);
const REQUEST: ChatBroadcastRequest = { recipientIds: ids(12), body: ' 안녕 ', requestId: 'r', consent: true };
const notice = { type: 'notice', link: '' } as const;
const event = { type: 'event', link: '' } as const;

test('a message goes out five at a time, each once, and every outcome is read back', async () => {
  const { calls, send } = openServer(asIs);
  const onProgress = jest.fn();
  const done = await send({ ...REQUEST, recipientIds: [...ids(12), '7'], onProgress });
  expect(done.readbackVerified).toBe(true);
  expect(done.results).toHaveLength(12);
  const sent = calls.filter(({ path }) => path.endsWith('send')).map(({ body }) => body);
  expect(sent.map(({ requestId, recipientIds }) => [requestId, recipientIds.length])).toEqual([
    ['r:0', 5],
    ['r:1', 5],
    ['r:2', 2],
  ]);
  expect(sent[0]).toMatchObject({ body: '안녕', recipientIds: ['1', '10', '11', '12', '2'] });
  expect(onProgress.mock.calls.map(([, progress]) => progress.completed)).toEqual([5, 10, 12]);
});

test.each([
  ['BROADCAST_CONSENT_REQUIRED', { consent: false, recipientIds: [] }],
  ['BROADCAST_INVALID', { recipientIds: ids(1001) }],
  ['BROADCAST_INVALID', { body: `${'x'.repeat(2000)} ` }],
  ['BROADCAST_INVALID', { requestId: '' }],
  ['CAMPAIGN_INVALID', { campaign: { type: 'invite', link: '' } }],
])('asks the server nothing after %s', async (code, wrong) => {
  const { calls, send } = openServer(asIs);
  await expect(send({ ...REQUEST, ...(wrong as object) })).rejects.toThrow(code);
  expect(calls).toEqual([]);
});

test.each<[string, Answer, typeof notice | typeof event]>([
  ['one stands there twice', { eligibleRecipientIds: [...ids(11), 11] }, notice],
  ['somebody else is named besides', { eligibleRecipientIds: ids(13) }, notice],
  ['the recipients have not agreed', { receiveConsentVerified: false }, notice],
  ['the agreement is only hinted at', { receiveConsentVerified: 'true' }, notice],
  ['the sender is no advertiser', { advertiserVerified: undefined }, notice],
  ['the answer is to another question', { requestId: 'other' }, notice],
  ['nothing is said of the event', { sourceVerified: undefined }, event],
  ['the status says no', { status: 500 }, notice],
])('an advertisement reaches nobody when %s', async (_why, wrong, campaign) => {
  const { calls, send } = openServer((_path, answer) => ({ ...answer, ...wrong }));
  await expect(send({ ...REQUEST, campaign })).rejects.toThrow('CAMPAIGN_ELIGIBILITY_UNCONFIRMED');
  expect(calls.map(({ path }) => path)).toEqual(['chat/broadcast/eligibility']);
});

test.each<[string, Answer]>([
  ['CAMPAIGN_NO_SOURCE', { sourceVerified: false }],
  ['CAMPAIGN_NO_ADVERTISER', { sourceVerified: false, advertiserVerified: false }],
])('%s says why news of an event reach nobody', async (code, wrong) => {
  const { calls, send } = openServer((_path, answer) => ({ ...answer, ...wrong }));
  await expect(send({ ...REQUEST, campaign: event })).rejects.toThrow(code);
  expect(calls).toHaveLength(1);
});

test('news go on where somebody whom they have reached is no customer any more', async () => {
  const stays = (id: string) => id !== '10';
  const { send } = openServer((path, answer, call) =>
    path.endsWith('status')
      ? { ...answer, results: [1, 10, 11].map((recipientId) => ({ recipientId, status: 'stored' })) }
      : consentOf(stays)(path, answer, call),
  );
  const { results } = await send({ ...REQUEST, recipientIds: [1, 10, 11], campaign: notice });
  expect(results.map(({ recipientId, status }) => `${recipientId} ${status}`).sort()).toEqual([
    '1 stored',
    '10 stored',
    '11 stored',
  ]);
});

test('those who have agreed get the advertisement, and its sender is told who hasn’t', async () => {
  const agreed = (id: string) => Number(id) % 2 === 0 && Number(id) !== 12;
  const { calls, send } = openServer(consentOf(agreed));
  const { results, readbackVerified } = await send({ ...REQUEST, campaign: notice });
  const sentTo = calls.filter(({ path }) => path.endsWith('send')).flatMap(({ body }) => body.recipientIds);
  expect(sentTo.sort()).toEqual(['10', '2', '4', '6', '8']);
  const unagreed = results.filter(({ status }) => status === 'unagreed').map(({ recipientId }) => recipientId);
  expect([readbackVerified, results.length, unagreed]).toEqual([true, 12, ['1', '11', '12', '3', '5', '7', '9']]);

  calls.length = 0;
  const alone = send({ ...REQUEST, recipientIds: [1, 3], campaign: notice });
  await expect(alone).rejects.toThrow('CAMPAIGN_NOBODY_AGREED');
  expect(calls).toHaveLength(1);
});

test('a notice needs no event, and an invitation no agreement to advertisements', async () => {
  const { calls, send } = openServer((_path, answer) => ({ ...answer, sourceVerified: false }));
  await send({ ...REQUEST, campaign: notice });
  expect(calls[0]?.path).toBe('chat/broadcast/eligibility');
  calls.length = 0;
  await send(REQUEST);
  expect(calls[0]?.path).toBe('chat/broadcast/send');
});

test.each<[string, string, Answer]>([
  ['BROADCAST_NOT_CONFIGURED', 'send', { status: 501 }],
  ['BROADCAST_SEND_UNCONFIRMED', 'send', { status: 500 }],
  ['BROADCAST_SEND_UNCONFIRMED', 'send', { ok: false }],
  ['BROADCAST_READBACK_FAILED', 'status', { results: [] }],
  ['BROADCAST_READBACK_FAILED', 'status', { results: ids(5).map(() => ({ recipientId: 1, status: 'stored' })) }],
  [
    'BROADCAST_READBACK_FAILED',
    'status',
    { results: [1, 10, 11, 12, 2].map((recipientId) => ({ recipientId, status: 'read' })) },
  ],
])('%s ends it at the first batch', async (code, path, wrong) => {
  const { calls, send } = openServer((asked, answer) => (asked.endsWith(path) ? { ...answer, ...wrong } : answer));
  await expect(send(REQUEST)).rejects.toThrow(code);
  expect(calls.filter((call) => call.path.endsWith('send'))).toHaveLength(1);
});

test('what is still open is shown, and nothing more is sent', async () => {
  const results = [1, 10, 11, 12, 2].map((recipientId) => ({
    recipientId,
    status: recipientId === 1 ? 'pending' : 'stored',
  }));
  const { calls, send } = openServer((path, answer) => (path.endsWith('status') ? { ...answer, results } : answer));
  const onProgress = jest.fn();
  await expect(send({ ...REQUEST, onProgress })).rejects.toThrow('BROADCAST_PENDING');
  expect(onProgress).toHaveBeenCalledWith(expect.anything(), { completed: 4, total: 12 });
  expect(calls).toHaveLength(2);
});

test('a stop lets what is on its way end, and comes before the first question too', async () => {
  const { calls, send } = openServer(asIs);
  const isCancelled = () => calls.length >= 3;
  const stopped = await send({ ...REQUEST, isCancelled });
  expect(stopped).toMatchObject({ cancelled: true, readbackVerified: false });
  expect(stopped.results).toHaveLength(10);
  calls.length = 0;
  expect((await send({ ...REQUEST, campaign: event, isCancelled: () => true })).results).toEqual([]);
  expect(calls).toEqual([]);
});

test('more friends than one broadcast takes are reached by several, and those who want no news hold up nobody', async () => {
  const agreed = (id: string) => Number(id) <= 3;
  const { calls, send } = openServer(consentOf(agreed));
  const onProgress = jest.fn();
  const { results, readbackVerified } = await inParts(send)({
    ...REQUEST,
    recipientIds: ids(2500),
    campaign: notice,
    onProgress,
  });
  expect([readbackVerified, results.length]).toEqual([true, 2500]);
  expect(results.filter(({ status }) => status === 'stored').map(({ recipientId }) => recipientId)).toEqual([
    '1',
    '2',
    '3',
  ]);
  expect(onProgress.mock.lastCall[1]).toEqual({ completed: 2500, total: 2500 });
  const sent = calls.filter(({ path }) => path.endsWith('send')).map(({ body }) => body.requestId);
  expect(new Set(sent).size).toBe(sent.length);
});

test('a large broadcast counts to its end where the last of its parts want no news', async () => {
  const { send } = openServer(consentOf((id) => id === '1'));
  const onProgress = jest.fn();
  await inParts(send)({ ...REQUEST, recipientIds: ids(1103), campaign: notice, onProgress });
  expect(onProgress.mock.lastCall[1]).toEqual({ completed: 1103, total: 1103 });
});
