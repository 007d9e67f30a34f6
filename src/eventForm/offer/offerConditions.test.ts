import { offerForAll, promiseIn } from './offerConditions';

test.each([
  ['소금빵이고 첫 방문 손님만 반값', '소금빵이고', '첫 방문 손님만 반값'],
  ['3만원 이상 사시면 30%', '', '3만원 이상 사시면 30%'],
  ['학생 30% 할인이요', '', '학생 30% 할인이요'],
  ['최대 50%', '', '최대 50%'],
  ['30% 할인이요, 학생만요', '', '30% 할인이요, 학생만요'],
  ['떡볶이 반값! 단, 포장만 됩니다', '', '떡볶이 반값! 단, 포장만 됩니다'],
  ['주말엔 모든 메뉴 반값이에요', '', '주말엔 모든 메뉴 반값이에요'],
  ['1시부터 4시까지 20명만 받아요', '', '1시부터 4시까지 20명만 받아요'],
  ['20% 할인하고 리뷰 쓰면 쿠키 드려요', '20% 할인하고 리뷰', '20% 할인하고 리뷰 쓰면 쿠키 드려요'],
  ['비빔밥 8천원, 세 그릇 사면 2만원', '비빔밥 8천원, 세 그릇', '세 그릇 사면 2만원'],
  ['김밥 열 줄에 2만원, 한 줄은 3천원', '김밥, 한 줄은 3천원', '김밥 열 줄에 2만원'],
  [
    '족발 사만원인데 막국수 공짜로 드려요',
    '족발 사만원인데 막국수 공짜로 드려요',
    '족발 사만원인데 막국수 공짜로 드려요',
  ],
])('"%s" offers "%s" to everybody, and promises "%s"', (sentence, forAll, promise) =>
  expect([offerForAll(sentence), promiseIn(sentence)]).toEqual([forAll, promise]),
);

test.each([
  '냉면 20% 할인',
  '여성컷 30% 할인',
  '가족 세트 20% 할인',
  '이번 주말까지만 반값',
  '10% 할인하면 7천원이에요',
  '만원이면 드려요',
  '공짜예요',
])('"%s" is for everybody', (sentence) => expect([offerForAll(sentence), promiseIn(sentence)]).toEqual([sentence, '']));

test.each(['무료로 등록되나요', '쿠폰은 안 돼요', '20% 할인하면 얼마예요?', '채팅으로 물어보시면 답해 드려요'])(
  '"%s" promises nothing',
  (sentence) => expect(promiseIn(sentence)).toBe(''),
);
