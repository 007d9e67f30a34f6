import { APIfetch } from '@/core/http/calls';
import { APIfetchMedia } from '@/core/http/upload';
import { disk } from '@/platform/files.memory';
import { normalizeKioskIntake } from './kioskIntakeSource';
import { requestKioskSourceAnalysis } from './requestKioskSourceAnalysis';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));
jest.mock('@/core/http/upload', () => ({ APIfetchMedia: jest.fn() }));
const answer = (data: object, status = 200) => {
  for (const call of [APIfetch, APIfetchMedia]) {
    (call as jest.Mock).mockResolvedValue({ status, data: { environment: 'test', ownerId: '7', ...data } });
  }
};

const OWNER = { ownerId: 7, environment: 'test' } as const;
const site = normalizeKioskIntake({ type: 'domain', domain: 'cafe.example.kr' });
const flyer = (size: number) =>
  normalizeKioskIntake({ type: 'pdf', assets: [{ uri: 'file:///a.pdf', mimeType: 'application/pdf', size }] });
const menu = { id: 'a', name: '라떼', status: 'pending', source: {} };

test('only menus of this member and server, each with its origin, are taken', async () => {
  answer({ menuItems: [menu], accuracy: 0.99 });
  expect(await requestKioskSourceAnalysis(site, OWNER)).toMatchObject({ menuItems: [menu], accuracy: null });
  const refusals: [object, number, string][] = [
    [{ menuItems: [menu] }, 400, 'SOURCE_ANALYSIS_OR_OWNER_CHECK_FAILED'],
    [{ menuItems: [menu], ownerId: 8 }, 200, 'SOURCE_ANALYSIS_OR_OWNER_CHECK_FAILED'],
    [{ menuItems: [menu], environment: 'production' }, 200, 'SOURCE_ANALYSIS_OR_OWNER_CHECK_FAILED'],
    [{ menuItems: [{ ...menu, source: null }] }, 200, 'SOURCE_EVIDENCE_REQUIRED'],
    [{ menuItems: [null] }, 200, 'SOURCE_EVIDENCE_REQUIRED'],
    [{ code: 'PDF_FLYER_EVENT_NOT_CONFIGURED' }, 200, 'PDF_FLYER_EVENT_NOT_CONFIGURED'],
  ];
  (APIfetch as jest.Mock).mockResolvedValueOnce({ status: 502, data: '' });
  await expect(requestKioskSourceAnalysis(site, OWNER)).rejects.toThrow('SOURCE_SERVER_FAILED');
  for (const [data, status, code] of refusals) {
    answer(data, status);
    await expect(requestKioskSourceAnalysis(site, OWNER)).rejects.toThrow(code);
  }
});

test('a flyer of up to 10 MiB is sent, and its merchant told in words what it waits for', async () => {
  disk.set('file:///a.pdf', new Blob(['%PDF-'], { type: 'application/pdf' }));
  const waiting = { workflowTarget: 'pdf_flyer_event', status: 'AWAITING_FACT_REVIEW', stage: 'summarize_flyer' };
  answer(waiting);
  const unread = await requestKioskSourceAnalysis(flyer(10_485_760), OWNER);
  expect(unread.message).toMatch(/내용을 확인해야 합니다. 아직 읽은 메뉴가 없으니/);
  answer({ ...waiting, menuItems: [menu] });
  const { message } = await requestKioskSourceAnalysis(flyer(10_485_760), OWNER);
  expect(message).toBe('PDF 전단지 검수 대기 · 내용 요약 단계의 미확인 내용을 확인해야 합니다.');
  const sent: FormData = (APIfetchMedia as jest.Mock).mock.lastCall[1];
  expect([sent.get('myId'), sent.get('autoSubmit'), sent.get('workflowTarget')]).toEqual([
    '7',
    'false',
    'pdf_flyer_event',
  ]);
  await expect(requestKioskSourceAnalysis(flyer(10_485_761), OWNER)).rejects.toThrow('PDF_SIZE_OR_TYPE_INVALID');
  answer({ workflowTarget: 'pdf_flyer_event', status: 'COMPLETED' });
  await expect(requestKioskSourceAnalysis(flyer(5), OWNER)).rejects.toThrow('PDF_FLYER_EVENT_BLOCKED');
});
