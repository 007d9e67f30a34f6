import { maySpeakOfCandidacy } from './campaignWords';

test.each([
  ['성남시의원 후보 민가온입니다', true],
  ['선거유세 오시면 커피 무료', true],
  ['정자역유세에 오시면 커피 무료', true],
  // Their shop says once that it isn't meant so.
  ['개그맨 유세윤 사인회', true],
  ['유세트럭에 오시면 커피 무료', true],
  ['소금빵 우유세트 20% 할인', false],
  ['소금빵 2개 사면 1개 더', false],
])('whoever writes 「%s」 is asked whether it is for a candidate: %s', (text, isAsked) =>
  expect(maySpeakOfCandidacy(text)).toBe(isAsked),
);
