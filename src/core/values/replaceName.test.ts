import { replaceName } from './replaceName';

test.each([
  ['김이웃은 약속을 지킵니다. 김이웃과 함께!', '박하나는 약속을 지킵니다. 박하나와 함께!'],
  ['김이웃, 이웃의 말부터 듣습니다', '박하나, 이웃의 말부터 듣습니다'],
  ['김이웃 후보의 계획', '박하나 후보의 계획'],
  ['김이웃이라는 이름', '박하나이라는 이름'],
  ['다른 글', '다른 글'],
])('%s', (text, renamed) => expect(replaceName(text, '김이웃', '박하나')).toBe(renamed));
