import { readEvent } from '@/event/eventRecord';
import { buildPreviewAdvertisementStory } from './buildPreviewAdvertisementStory';
import { extractYouTubeId, productLine } from './learningMedia';
import { buildMenuPreviewNarration, questionNarration } from './quizSpeech';

const CLOSING =
  '소개를 확인한 뒤 네 가지 보기에서 정답을 골라 주세요. 적립 조건을 충족하면 40포인트를 받을 수 있습니다.';

test.each<[{ variant?: number; [field: string]: unknown }, string]>([
  [
    { productName: '아메리카노', salePrice: '4,500' },
    '오늘 소개할 메뉴는 아메리카노입니다. 행사 가격은 4,500원입니다.',
  ],
  [{ productName: '무소음 PC', community_type: 'company' }, '오늘 소개할 제품은 무소음 PC입니다.'],
  [{ productName: '아메리카노', salePrice: '약 4500원' }, '오늘 소개할 메뉴는 아메리카노입니다.'],
  [{ productName: '라떼', originPrice: 5000, salePrice: 0 }, '오늘 소개할 메뉴는 라떼입니다. 행사 가격은 무료입니다.'],
  [{ productName: '라떼', variant: -2, copywrite: '광고주 등록하면 무료!' }, '이번 행사의 주인공, 라떼를 소개합니다.'],
  [
    { title: '빵 축제', variant: 4, copywrite: `${'긴 '.repeat(60)}말. 갓 구운 빵` },
    '빵 축제, 이번 행사에서 만나보세요. 갓 구운 빵.',
  ],
])('%j is introduced with "%s"', ({ variant, ...event }, spoken) =>
  expect(buildMenuPreviewNarration(readEvent(event), variant)).toBe(`${spoken} ${CLOSING}`),
);

test('questions are read out, and what is only to be picked is put into words', () => {
  expect(questionNarration('', '판매가', true, false)).toBe('퀴즈입니다. 판매가를 맞춰 주세요.');
  expect(questionNarration('첫 번째 공약은?', '', false, true)).toBe('다시 풀어보세요. 첫 번째 공약은?');
});

test.each([
  [{ productName: '소금빵', originPrice: '10,000', salePrice: 7000 }, '소금빵 정가 10,000원, 30% 할인가 7,000원.'],
  [{ productName: '소금빵', originPrice: 10000, salePrice: 0 }, '소금빵 정가 10,000원, 무료로 드려요.'],
  [{ productName: '소금빵', originPrice: 10000, salePrice: 12000 }, '소금빵 12,000원.'],
  [{ isExceptProduct: true, title: '토요 장터', target: '누구나' }, '토요 장터. 대상 누구나.'],
])('%j offers "%s"', (event, line) => expect(productLine(readEvent(event))).toBe(line));

test.each([
  ['https://youtu.be/AbC_123-x?t=4', 'AbC_123-x'],
  ['https://www.youtube.com/watch?list=1&v=AbC_123-x', 'AbC_123-x'],
  ['https://www.YouTube.com/embed/AbC_123-x', 'AbC_123-x'],
  ['https://youtu.be/abcde', null],
])('the video of %s is %s', (link, id) => expect(extractYouTubeId(link)).toBe(id));

test('a preview is told with its own pictures, every one of which must be seen', () => {
  const images = Array.from({ length: 12 }, (_, place) => `https://cdn.kr/${place}.png`);
  const story = buildPreviewAdvertisementStory(['', ...images], readEvent({ title: '빵 축제' }));
  expect(story).toMatchObject({ durationMs: 20_000, completionPolicy: { minimumViewedSceneCount: 10 } });
  expect(buildPreviewAdvertisementStory(images.slice(0, 1), readEvent({}))?.completionPolicy.requiredRoles).toEqual([]);
  expect(buildPreviewAdvertisementStory(['ev/key'], readEvent({}))).toBeNull();
});
