/*
 * Runs makeCompanyMedia against a scripted server: APIfetch is mocked, and each test lists the
 * answers it gives in order. The sequence is a question about abilities, then the order, then
 * questions about the job until it is done. The tests separate answers that say something of the
 * pictures, which may end the work, from lost or foreign ones, after which it goes on. Results
 * arrive as the list of pictures or as an error code.
 */
import { APIfetch } from '@/core/http/calls';
import { NoAnswerError } from '@/core/http/request';
import type { CompanyMediaSubject } from './companyMedia';
import { makeCompanyMedia } from './makeCompanyMedia';

// Jest lifts these mocks above the imports, so makeCompanyMedia already gets the replaced modules.
jest.mock('@/core/http/calls');
// Pauses end at once, so long runs of repeated questions take no real time.
jest.mock('@/core/wait', () => ({ wait: async () => {} }));
jest.mock('@/core/config/services', () => ({ COMPANY_MEDIA_BASE: 'https://media.example/' }));
const server = APIfetch as unknown as jest.Mock;

const subject: CompanyMediaSubject = {
  ...{ ownerId: '7', name: '미니 PC', menuId: 'm1', sourceDraftId: 12, version: 3 },
  ...{ description: '', sourceDomain: '' },
};
const film = { gifUri: 'https://media.example/a.gif', gifFrames: 4, gifDurationMs: 2000 };
/**
 * Ten pictures of 1536 by 864, of which those at places 0 and 1 are animated.
 */
const images = Array.from({ length: 10 }, (_, place) => ({
  ...{ assetKey: `a${place}`, uri: `https://media.example/${place}.png`, width: 1536, height: 864 },
  ...(place < 2 && film),
}));
const ABLE = {
  ...{ ok: true, companyPromotionEnabled: true, companyStorageReadback: true },
  companyWorkflowRoute: '/ai/company-event-media',
};
/**
 * A complete result that fits the subject in draft, version and menu. The failing cases below each
 * spoil one thing in it.
 */
const DONE = {
  ...{ ok: true, status: 'succeeded', jobId: 'j1', storageReadbackVerified: true, completedGifs: 2, images },
  ...{ sourceDraftId: 12, sourceVersion: 3, menuId: 'm1' },
};
const RUNNING = { ok: true, status: 'running', jobId: 'j1', completedImages: 4 };

/** Makes the pictures with a server that gives these answers one after the other. */
async function make(answers: [status: number, data: object | string][], isWanted = () => true) {
  // Also drops answers that an earlier run left unused; they would otherwise be given first here.
  server.mockReset();
  for (const [status, data] of answers) {
    // Status 0 stands for a request that got no answer: its data is the error to reject with.
    if (status === 0) server.mockRejectedValueOnce(data);
    else server.mockResolvedValueOnce({ ok: status < 300, status, data });
  }
  const counts: (number | 'unreached')[] = [];
  const onProgress = (count: number) => void counts.push(count);
  const onUnreached = () => void counts.push('unreached');
  const job = { subject, title: '맞춤 PC', retry: false, isWanted, onProgress, onUnreached };
  // A failure becomes its message, so a test compares made with either pictures or a code.
  return { counts, made: await makeCompanyMedia(job).catch((error: Error) => error.message) };
}

test('the pictures come once the server has made and stored them, each marked with what it belongs to', async () => {
  const { counts, made } = await make([
    [0, new NoAnswerError('network', null)],
    [200, ABLE],
    [202, RUNNING],
    // The server goes on, and its advertiser is told why nothing moves.
    [0, new NoAnswerError('network', null)],
    [202, { ...RUNNING, completedImages: 8 }],
    [200, DONE],
  ]);
  // The first entry comes from the lost question about abilities, the second 'unreached' from the
  // lost question about the job. The final answer adds no count.
  expect(counts).toEqual(['unreached', 4, 'unreached', 8]);
  expect(made).toHaveLength(10);
  expect(made[0]).toMatchObject({ ...film, companyContextKey: '["7",12,3,"m1","맞춤 PC"]', workflowJobId: 'j1' });
});

// Each answer is put in front of all three kinds of request: abilities, order and job. The 500 has
// no code here; with one it would end the work, as a later table shows.
test.each<[status: number, data: object | string]>([
  [200, '<html>Wi-Fi login</html>'],
  [200, '{"ok":true,"sta'],
  [200, ''],
  [429, { ok: false, code: 'RATE_LIMITED' }],
  [500, {}],
  [502, '<html>Bad gateway</html>'],
  [503, { ok: false, code: 'UNAVAILABLE' }],
])('an answer with status %i that says %j of no pictures ends nothing', async (status, data) => {
  const { made } = await make([
    [status, data],
    [200, ABLE],
    [status, data],
    [202, RUNNING],
    [status, data],
    [200, DONE],
  ]);
  expect(made).toHaveLength(10);
});

test('only what the server itself says makes a job take too long, not the hours of a phone that was offline', async () => {
  // Every look at the clock moves it on by 30 minutes, so a limit measured by the phone's time
  // would soon be passed.
  let now = 0;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => {
    now += 30 * 60_000;
    return now;
  });
  const { made } = await make([
    [200, ABLE],
    [202, RUNNING],
    [0, new NoAnswerError('network', null)],
    [202, RUNNING],
    [200, DONE],
  ]);
  clock.mockRestore();
  expect(made).toHaveLength(10);
  // The real clock is back and hardly moves, since pauses are skipped. The timeout therefore has
  // to follow from the many running answers themselves.
  expect((await make([[200, ABLE], ...Array(700).fill([202, RUNNING])])).made).toBe('WORKFLOW_TIMEOUT');
});

test('where the answer to the order gets lost, the server is asked to go on with it', async () => {
  const { made } = await make([
    [200, ABLE],
    [0, new NoAnswerError('network', null)],
    [504, {}],
    [202, RUNNING],
    [200, DONE],
  ]);
  expect(made).toHaveLength(10);
  // The question about abilities is left out. The first order has retry false; after its answer is
  // lost, and again after the 504, it is sent with retry true. Once the job is known, its id is
  // asked for instead.
  const asked = server.mock.calls.slice(1).map(([, { retry, jobId }]) => jobId ?? retry);
  expect(asked).toEqual([false, true, true, 'j1']);
});

/**
 * The finished answer with only its first picture changed, which shows that one bad picture
 * rejects the whole set.
 */
const withFirst = (change: object) => ({ ...DONE, images: [{ ...images[0], ...change }, ...images.slice(1)] });

// The answer follows directly on the abilities, so it is the reply to the order. RUNNING is
// refused here because it comes with 200, while the tests above send it with 202. The version '3'
// fails as text, nine pictures are too few, and a picture from another host than the media base
// isn't accepted.
test.each([
  ['COMPANY_MEDIA_FAILED', 200, RUNNING],
  ['NO_PHOTO', 200, { ok: false, code: 'NO_PHOTO' }],
  ['NO_PHOTO', 500, { ok: false, code: 'NO_PHOTO' }],
  ['COMPANY_MEDIA_FAILED', 404, '<pre>Cannot POST /ai/company-event-media</pre>'],
  ['MEDIA_READBACK_FAILED', 200, { ...DONE, sourceVersion: '3' }],
  ['MEDIA_READBACK_FAILED', 200, { ...DONE, images: images.slice(1) }],
  ['MEDIA_ASSET_INVALID', 200, withFirst({ height: 863 })],
  ['MEDIA_ASSET_INVALID', 200, withFirst({ uri: 'https://elsewhere.example/0.png' })],
  ['GIF_PROOF_REQUIRED', 200, withFirst({ gifFrames: 1 })],
])('%s: nothing is taken from an answer with status %i and %j', async (code, status, data) => {
  const { made } = await make([
    [200, ABLE],
    [status, data],
  ]);
  expect(made).toBe(code);
});

test('a server that can’t make or store them isn’t asked, and what is no longer wanted isn’t taken', async () => {
  // Just the answer about abilities is scripted, as the work must stop before an order is sent.
  expect((await make([[200, { ...ABLE, companyStorageReadback: false }]])).made).toBe('COMPANY_MEDIA_NOT_SUPPORTED');
  expect((await make([[404, {}]])).made).toBe('COMPANY_MEDIA_NOT_SUPPORTED');
  // The server delivers a complete set, but isWanted is false, so the pictures are dropped with a
  // code instead of being returned.
  const late = await make(
    [
      [200, ABLE],
      [200, DONE],
    ],
    () => false,
  );
  expect(late.made).toBe('DRAFT_CONTEXT_CHANGED');
});
