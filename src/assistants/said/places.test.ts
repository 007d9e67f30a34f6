import { namesPlace } from './places';

test.each([
  ['서울이요', true],
  ['판교예요', true],
  ['제주도', true],
  ['정자역 근처예요', true],
  ['라떼 할인', false],
  ['버스에서 내리시면 보여요', false],
  ['10시에 열어요', false],
  ['첫 손님이면 반값', false],
  ['그러면 빵집이요', false],
  ['남해군 상주면이요', true],
])('"%s" is a place: %s', (answer, isSo) => expect(namesPlace(answer)).toBe(isSo));
