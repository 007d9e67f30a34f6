/*
 * Checks how replies become suggestions, from the reading of odd shapes to the notices for failed
 * calls. Only `APIfetch` is mocked, so the suggestion functions run through the real `callServer`
 * and the real reply parsing. The answer set by `serve` holds until the next one replaces it,
 * which lets a single test walk through several outcomes.
 */
import { APIfetch } from '@/core/http/calls';
import { resetForm, writeFields } from '../formFields';
import { extractIntroduceFromPayload, normalizeRecommendTitleResponse } from './suggestionReplies';
import { packageFeature, suggestFeature, suggestIntroduction, suggestTitles } from './suggestions';

jest.mock('@/core/http/calls', () => ({ APIfetch: jest.fn() }));

const serve = (status: number, data: unknown = null) =>
  jest.mocked(APIfetch).mockResolvedValue({ status, data } as never);

// The form is shared between tests, and the last one writes a product into it.
beforeEach(() => resetForm());

test.each([
  [{ recommendTitle: [' 소금빵 반값 ', '소금빵 반값', '', 7] }, ['소금빵 반값']],
  [{ candidates: [{ message: { content: '하나' } }], recommendTitle: ['둘'] }, ['하나']],
  [{ candidates: [], title: '셋' }, ['셋']],
  [
    [{ title: '넷' }, { text: '다섯' }],
    ['넷', '다섯'],
  ],
  ['["여섯"]', ['여섯']],
  ['<html>', []],
  [null, []],
])('%j offers the titles %j', (reply, titles) => expect(normalizeRecommendTitleResponse(reply)).toEqual(titles));

test('an introduction is never the word by which the server says how it went', () => {
  const choices = [{ message: { content: ' 갓 구운 빵 ' } }];
  // The empty `recommendIntroduce` is present, so the search stops there and 'success' is never
  // taken for a text.
  expect(extractIntroduceFromPayload({ recommendIntroduce: '', message: 'success' })).toBe('');
  expect(extractIntroduceFromPayload({ recommendIntroduce: ' ', message: 'success', choices })).toBe('갓 구운 빵');
  expect(extractIntroduceFromPayload({ data: { choices } })).toBe('갓 구운 빵');
});

// With a limit of 20, the long title counts 21 letters, spaces included. Alone, it loses its last
// word and keeps 17; beside a shorter title it is dropped.
test.each([
  [['소금빵 반값', '갓 구운 소금빵을 오늘만 반값에 드려요'], ['소금빵 반값']],
  [['갓 구운 소금빵을 오늘만 반값에 드려요'], ['갓 구운 소금빵을 오늘만 반값에']],
])('of %j a card has room for %j', async (recommendTitle, options) => {
  serve(200, { recommendTitle });
  expect(await suggestTitles('빵', 20)).toEqual({ options });
});

test('who gets no title or introduction is told why, and what was offered before stays', async () => {
  serve(500);
  expect(await suggestTitles('빵', 20)).toEqual({ notice: ['제목 추천 실패', '서버 처리 중 오류가 발생했습니다.'] });
  serve(404);
  expect((await suggestIntroduction('빵')).notice?.[1]).toMatch(/^추천 소개글을 불러오지/);
  // A rejected call counts as lost, which gives another notice than an answer of 500.
  jest.mocked(APIfetch).mockRejectedValue(new Error('Request aborted: timeout'));
  expect((await suggestTitles('빵', 20)).notice?.[1]).toMatch(/^응답 시간이 초과/);
  serve(200, { recommendTitle: [] });
  expect(await suggestTitles('빵', 20)).toMatchObject({ options: [] });
});

test('there is always a feature to offer', async () => {
  writeFields({ productName: '소금빵', salePercent: '15', salePrice: '2,550' });
  serve(500);
  const [text] = (await suggestFeature('빵')).options ?? [];
  expect(text).toBe('소금빵 15% 할인, 결제 예상 금액 2,550원. 참여 방법은 이벤트 페이지에서 확인하세요.');
  expect(packageFeature()).toBeNull();
  writeFields({ productName: '베이직 패키지' });
  // The fixed package text is cut to the 100 letters that the field takes.
  expect(packageFeature()?.options?.[0]).toHaveLength(100);
});
