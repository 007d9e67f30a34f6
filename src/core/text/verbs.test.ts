import { mayEndInVerb } from './verbs';

test('a verb keeps its 요, and what names somebody or a time needs none', () => {
  const verbs = ['포장은 맡겨요', '버스를 타요', '둘이서 나눠요', '재료가 떨어지면 끝나요', '친구랑 와요.'];
  const others = ['평일만요', '학생이요', '어르신께요', '3시부터요', '배달비는 3,000원이에요', '점심에만이라니까요'];
  expect([...verbs, ...others].filter(mayEndInVerb)).toEqual(verbs);
});
