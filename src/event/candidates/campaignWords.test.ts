import { campaignRefusal, maySpeakOfCandidacy } from './campaignWords';

test.each([
  ['저는 성남시의원 후보 민가온입니다. 선거 홍보를 하고 싶어요', true, false],
  ['분당구청장후보 민가온, 정자역 유세에 오시면 커피를 드립니다', true, true],
  ['선거 운동원 커피 무료', true, true],
  ['보유세 상담 무료', false, false],
  ['카페 후보지 답사 모임', false, false],
  ['소금빵 2개 사면 1개 더', false, false],
])('「%s」: a candidate may speak %s, and no shop may say it %s', (text, isAsked, isRefused) =>
  expect([maySpeakOfCandidacy(text), campaignRefusal(text) !== '']).toEqual([isAsked, isRefused]),
);
