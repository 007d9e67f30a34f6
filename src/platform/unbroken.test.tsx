/*
 * Renders texts through the browser's variant and compares the spans, in order, with the pieces
 * expected.
 */
import { render } from '@testing-library/react';
import { unbroken } from './unbroken.web';

// A piece joins at most four numbers, so the row of seven splits after 4.
test.each([
  ['행사는 2027-01-16까지 열려요', ['2027-01-16']],
  ['평일 10:00–20:00에 오세요', ['10:00–20:00']],
  ['1-2-3-4-5-6-7', ['1-2-3-4', '5-6-7']],
  ['100%를 ‘이벤트관리’에서 돌려받아요', ['%를', '리’에']],
  ['「탄천 물놀이장 설치」에서 (푸른내일당)입니다', ['치」에', '당)입']],
  ['봄·가을 정기권 · 개인', ['봄·', '권 ·']],
  ['50% 할인, ‘소금빵’ 다섯 개', []],
  ['031-711-0101', []],
])('"%s" keeps %j on one line, and reads the same', (text, pieces) => {
  const { container } = render(<p>{unbroken(text)}</p>);
  expect([...container.querySelectorAll('span')].map((piece) => piece.textContent)).toEqual(pieces);
  expect(container.textContent).toBe(text);
});
