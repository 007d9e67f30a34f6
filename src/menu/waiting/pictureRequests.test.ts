/*
 * Checks the search queries and generator prompts for four shops: a café known by its menu alone,
 * and a clinic, a software firm and a Korean restaurant known by a confirmed industry key. The
 * order of the queries is part of what is expected, since the best come first.
 */
import { buildMerchantImageContext } from '../industry/merchantImageContext';
import { buildDalleImagePrompt, buildImageSearchQueries } from './pictureRequests';

const cafe = buildMerchantImageContext({ menuItems: [{ name: '아메리카노' }] });
const clinic = buildMerchantImageContext({ confirmedIndustryKey: 'medical' });
const firm = buildMerchantImageContext({ confirmedIndustryKey: 'saas' });
const korean = buildMerchantImageContext({ confirmedIndustryKey: 'korean_food', category: '한식' });

test.each([
  ['바닐라라떼', cafe, ['vanilla latte', 'vanilla latte coffee', '바닐라라떼', '바닐라라떼 Korean food']],
  ['', clinic, ['medical clinic service', 'healthcare consultation']],
  ['1회 관리', clinic, ['1회 관리 medical service', 'medical clinic service', 'healthcare consultation']],
  ['베이직', firm, ['mobile app dashboard UI', 'software app interface minimal', '베이직 software dashboard UI']],
])('searches pictures of "%s"', (menuName, merchantContext, first) => {
  const queries = buildImageSearchQueries({ menuName, merchantContext });
  // Only the head of the list is compared, so a query added at its end leaves the table valid as
  // long as the total stays within six.
  expect(queries.slice(0, first.length)).toEqual(first);
  expect(queries.length).toBeLessThanOrEqual(6);
});

test('has pictures made of dishes, apps and points alone', () => {
  expect(buildDalleImagePrompt({ menuName: '비빔밥', merchantContext: korean })).toMatch(
    /^비빔밥 \(한식\) 음식 사진, /,
  );
  expect(buildDalleImagePrompt({ menuName: '아메리카노', merchantContext: cafe })).toMatch(/^아메리카노 음식 사진, /);
  expect(buildDalleImagePrompt({ menuName: '스탠다드', merchantContext: firm })).toMatch(/^스탠다드 analytics report /);
  expect(buildDalleImagePrompt({ menuName: '스케일링', merchantContext: clinic })).toBeNull();
});
