import { withoutParticle, withParticle } from './withParticle';

test.each([
  ['정자동빵집', '정자동빵집은'],
  ['느티 라떼', '느티 라떼는'],
  ['소금빵(5개)', '소금빵(5개)는'],
  ['세트 3', '세트 3은'],
  ['세트 5', '세트 5는'],
  ['', '는'],
])('"%s" is followed by the particle of its last sound', (word, said) =>
  expect(withParticle(word, '은/는')).toBe(said),
);

test.each([
  ['정자동', '정자동으로'],
  ['서울', '서울로'],
  ['을지로', '을지로로'],
  ['정자일로 18', '정자일로 18로'],
  ['정자역 3', '정자역 3으로'],
])('somebody goes to "%s" as %s', (place, said) => expect(withParticle(place, '으로/로')).toBe(said));

test('a name loses its particle, and no letter of its own', () => {
  const words = '소금빵이 라떼가 수박이 양말이 젓갈이 장어구이 떡볶이 목걸이 바람막이 분갈이 다육이 가을';
  const names = '소금빵 라떼 수박 양말 젓갈 장어구이 떡볶이 목걸이 바람막이 분갈이 다육이 가을';
  expect(words.split(' ').map(withoutParticle)).toEqual(names.split(' '));
});
