import { readNumeral } from './numerals';

test.each([
  ['12,000', 12_000],
  ['1만 5천', 15_000],
  ['1만2천', 12_000],
  ['3천500', 3500],
  ['2.5만', 25_000],
  ['십이만', 120_000],
  ['만 이천', 12_000],
  ['삼십오만 오천', 355_000],
  ['백오십', 150],
  ['사십 일', 41],
  ['이 만', 20_000],
  ['이만 오 천', 25_000],
  ['십 이 만 삼 천 오 백', 123_500],
  ['오십 만', 500_000],
  ['구', 9],
  ['영', 0],
  ['1,2345', null],
  ['1.2.5', null],
  ['오일', null], // the fifth and the first, or a Friday's oil: no number
  ['1만5', null], // 10,005 to a machine, 15,000 to most people
  ['만두', null],
  ['', null],
])('"%s" is the number %j', (text, number) => expect(readNumeral(text)).toBe(number));
