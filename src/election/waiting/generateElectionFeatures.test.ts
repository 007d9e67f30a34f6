/*
 * Checks the fallback when the server refuses, with the network call replaced by a mock.
 */
import { APIfetch } from '@/core/http/calls';
import { buildElectionAiContext } from '../copy/aiContext';
import { generateElectionFeatures } from './generateElectionFeatures';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));

const serve = (data: unknown, status = 200) => jest.mocked(APIfetch).mockResolvedValue({ status, data } as never);

/**
 * Built by the real context builder; the test adds only the pledges.
 */
const context = buildElectionAiContext(
  {},
  { election_meta: { candidateName: '김하나', region: '서울특별시 강남구 역삼동' } },
);

test('refused features are written from what is known, and say so', async () => {
  serve({ ok: true, text: 'never shown' }, 500);
  // 주차 and 청년 each match a pattern, which gives two tags, and the topic is the first line of the
  // pledges.
  expect(await generateElectionFeatures({ ...context, pledges: '주차장\n청년 주택' })).toMatchObject({
    keywords: '교통·생활 인프라 중심, 청년·일자리 정책',
    topic: '주차장',
    source: 'fallback',
  });
});
