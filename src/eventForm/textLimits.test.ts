import { textRefusal } from './textLimits';

test.each([
  ['title', '🎁🎁', '제목은 3글자 이상 입력해주세요.'],
  ['title', '🎁🎁🎁', ''],
  ['title', '빵값', '제목은 3글자 이상 입력해주세요.'],
  ['title', '     ', '제목은 3글자 이상 입력해주세요.'],
  ['title', '빵'.repeat(30), ''],
  ['title', '빵'.repeat(31), '제목은 30글자 이내로 입력해주세요.'],
  ['copywrite', ' ', '이벤트 특징을 입력해주세요.'],
  ['introduce', '아홉 글자입니다.', '이벤트 소개글은 10글자 이상 입력해주세요.'],
  ['introduce', '열 글자가 넘는 소개', ''],
] as const)('%s "%s"', (field, text, refusal) => {
  expect(textRefusal(field, text, 'editor')).toBe(refusal);
});
