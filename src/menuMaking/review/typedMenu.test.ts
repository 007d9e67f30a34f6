/*
 * Runs typed menu texts through reviewOfText and compares the names, prices and hidden items that
 * come out. With null as the second argument the text is read from scratch; with an earlier
 * review, what its owner changed has to carry over to the lines that stayed the same. Tests of
 * that second kind therefore build a chain of reviews, in which the typedText of one step decides
 * what counts as changed in the next.
 */
import { newMenuItem, withChanges, withItem, withoutItem, withRead, withShown } from './reviewedMenu';
import { reviewOfText } from './typedMenu';

test('what was put right holds for every line that stays as it was', () => {
  const first = reviewOfText('순대 5000\n라면 4000\n김밥 3000', null);
  const [sundae, ramen] = first.editableMenuItems.map(({ id }) => id) as [string, string];
  const corrected = withoutItem(withChanges(first, sundae, { name: '찹쌀순대', unitPrice: 7777 }), ramen);
  const written = withItem(corrected, { ...newMenuItem(), name: '콜라', unitPrice: 2000 });
  const shown = (text: string) =>
    reviewOfText(text, written).editableMenuItems.map(({ name, unitPrice }) => `${name} ${unitPrice}`);
  // The text is the kept one, so reviewOfText hands back the corrected review as it is.
  expect(shown('순대 5000\n라면 4000\n김밥 3000')).toEqual(['찹쌀순대 7777', '김밥 3000', '콜라 2000']);
  // A line's id holds its name and price: 김밥 3500 is a new line and replaces 김밥 3000, while 라면
  // 4000 is a known one and stays off. 콜라 came from no line and goes last.
  expect(shown('순대 5000\n만두 4000\n라면 4000\n김밥 3500')).toEqual([
    '찹쌀순대 7777',
    '만두 4000',
    '김밥 3500',
    '콜라 2000',
  ]);
});

test('a dish that is on sale can be brought back once its line is gone', () => {
  const typed = reviewOfText('순대 5000\n라면 4000', null);
  const hiddenIn = (kioskJson: object | null) =>
    reviewOfText('라면 4000', { ...typed, kioskJson: kioskJson as null }).hiddenItems?.map(({ item }) => item.name);
  // A kept kioskJson sends an item whose line is gone through withoutItem, which leaves it in
  // hiddenItems; without one it is simply dropped.
  expect(hiddenIn({ kioskId: 'K' })).toEqual(['순대']);
  expect(hiddenIn(null)).toBeUndefined();
});

test('what an owner types as free costs nothing, unless it may be free only for some', () => {
  const { editableMenuItems } = reviewOfText('김밥 3000\n국물 무료\n리뷰 쓰면 커피 무료', null);
  // Only a single word before 무료 is rewritten to "0원"; the longer line keeps all its words as a
  // name, with no price.
  expect(editableMenuItems.map(({ name, unitPrice }) => [name, unitPrice])).toEqual([
    ['김밥', 3000],
    ['국물', 0],
    ['리뷰 쓰면 커피 무료', null],
  ]);
});

test('what is typed of the shop is no dish, and of a word that may be anything its owner is asked', () => {
  const ofShop = '포장시 1,000원 할인\n전화 031-123-4567\n영업시간 10:00~22:00\n추가주문은 2인분부터';
  const { editableMenuItems: asked } = reviewOfText('이불 12,000 더블 15,000', null);
  // The price is known but not what it is for, so the name stays empty and rawOcrName holds the
  // whole line.
  expect(asked.map(({ name, rawOcrName }) => [name, rawOcrName])).toEqual([
    ['이불', undefined],
    ['', '이불 12,000 더블 15,000'],
  ]);
  const { editableMenuItems } = reviewOfText(`김밥 3000\n${ofShop}`, null);
  expect(editableMenuItems.map(({ name }) => name)).toEqual(['김밥']);
});

test('where ingredients come from and what costs extra is no dish, but a dish may say both of itself', () => {
  const notes = [
    '닭고기(국내산)',
    '김치 국내산',
    '원산지: 삼겹살(독일산)',
    '쌀 국내산, 배추김치 중국산',
    '음료 별도',
    '공기밥 포함',
  ];
  // These come close to the notes above: 우동산 merely ends like an origin, and 삼겹살(국내산) lacks the
  // label 원산지.
  const dishes = ['삼겹살(국내산)', '두부김치(국내산)', '갈비정식 음료 포함', '우동산'];
  const { editableMenuItems } = reviewOfText(['치킨 18,000', ...notes, ...dishes].join('\n'), null);
  expect(editableMenuItems.map(({ name }) => name)).toEqual(['치킨', ...dishes]);
});

test('no dish that an owner types is taken for something else because its price is missing', () => {
  const typed = ['회', '예약 케이크', 'COLD BREW', '우리집 손맛 그대로 담은 된장찌개'];
  const { editableMenuItems } = reviewOfText(['김밥 3000', ...typed].join('\n'), null);
  expect(editableMenuItems.map(({ name }) => name)).toEqual(['김밥', ...typed]);
});

test('a typed dish without a price is asked for wherever it stands, and headings and remarks are none', () => {
  const read = (text: string) =>
    reviewOfText(text, null).editableMenuItems.map(({ name, unitPrice }) => [name, unitPrice]);
  expect(read('수제버거\n음료\n콜라 2,000\n커피\n만두 3,000')).toEqual([
    ['콜라', 2000],
    ['커피', null],
    ['만두', 3000],
    ['수제버거', null],
  ]);
  expect(read('카페 라떼\n디저트\n쿠키 2,000')).toEqual([
    ['쿠키', 2000],
    ['카페 라떼', null],
  ]);
  expect(read('달빛식당\n[커피]\n라떼 4,000\n주차 가능\n사장님 추천')).toEqual([['라떼', 4000]]);
});

test('of a word that may be another form of the dish before it, or a dish of its own, its owner is asked', () => {
  const namesIn = (text: string) => reviewOfText(text, null).editableMenuItems.map(({ name }) => name);
  // 참치 and 치즈 could be kinds of 김밥, so their names are left empty; 라면 further down can't, and
  // keeps its own.
  expect(namesIn('김밥 야채 3,000 참치 4,000 치즈 4,500')).toEqual(['김밥 야채', '', '']);
  expect(namesIn('치킨 후라이드 18,000 / 양념 19,000')).toEqual(['치킨 후라이드', '']);
  expect(namesIn('순대 국밥 8,000 수육 20,000')).toEqual(['순대 국밥', '수육']);
  expect(namesIn('김밥 참치 4,000 라면 4,000')).toEqual(['김밥 참치', '라면']);
});

const shownIn = ({ editableMenuItems, hiddenItems = [] }: ReturnType<typeof reviewOfText>) => [
  editableMenuItems.map(({ name }) => name).join(),
  hiddenItems.map(({ item }) => item.name).join(),
];

// Each row holds the text, the names on the menu and the names set aside.
test.each([
  ['치킨\n후라이드 18,000\n양념치킨 19,000\n피자\n치즈피자 15,000', '후라이드,양념치킨,치즈피자', '치킨,피자'],
  ['커피\n아메리카노 3,000\n빵\n소금빵 3,000\n크루아상 3,500', '아메리카노,소금빵,크루아상', '커피,빵'],
  ['커트\n남성컷 15,000\n학생 12,000\n펌\n볼륨펌 70,000', '남성컷,학생,볼륨펌', '커트,펌'],
  ['떡볶이 4,500\n순대\n라면 4,000\n커피', '떡볶이,순대,라면,커피', ''],
  ['라면 4,000\n김밥\n참치김밥 4,500\n만두 4,000', '라면,김밥,참치김밥,만두', ''],
])('a name over dishes of its kind is set aside, and any other without a price is asked for: %s', (text, ...shown) =>
  expect(shownIn(reviewOfText(text, null))).toEqual(shown),
);

test('lines that are added make a heading of a name or a dish, unless its owner has said what it is', () => {
  const asked = reviewOfText('라면 4,000\n커피', null);
  const aside = reviewOfText('라면 4,000\n커피\n라떼 4,000', asked);
  expect(shownIn(aside)).toEqual(['라면,라떼', '커피']);
  expect(shownIn(reviewOfText('라면 4,000\n라떼 4,000\n커피', aside))).toEqual(['라면,라떼,커피', '']);
  // Without its line 커피 is no heading any more, so it counts as read anew and leaves hiddenItems
  // too.
  expect(shownIn(reviewOfText('라면 4,000\n라떼 4,000', aside))).toEqual(['라면,라떼', '']);
  const back = withShown(aside, aside.hiddenItems?.[0]?.item.id ?? '');
  // 커피 is a heading in both texts, so nothing is read anew and the owner's choice to show it
  // stands.
  expect(shownIn(reviewOfText('라면 4,000\n커피\n라떼 4,000\n콜라 2,000', back))).toEqual(['라면,커피,라떼,콜라', '']);
  // A photo that names its price shows that it is sold.
  const priced = { ...newMenuItem(), name: '커피', unitPrice: 3000 };
  expect(shownIn(withRead(aside, [priced]))[0]).toBe('라면,라떼,커피');
});
