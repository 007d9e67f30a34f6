/*
 * Checks how a sentence about a menu is read, without changing any menu. Each sentence goes
 * through readEditCommands, `heard` shortens the commands to a plain value, and the tables compare
 * that value with the expected one. What matters throughout is the line between a change that
 * counts at once, a sheet that the owner has to look at first, a question about which dish is
 * meant, and a sentence that is turned down as unclear. The second menu repeats this for names
 * that carry a size, and the last test covers a dish that the owner has chosen.
 */
import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { readEditCommands } from './editCommand';

const item = (name: string, unitPrice: number): KioskMenuItem => ({ id: name, name, unitPrice });
/**
 * Amounts to add are reckoned from these prices: 500 more makes 5,500 of 순대 and 4,500 of 만두. 떡볶이
 * is left out on purpose for the rows below: a sentence that also prices this unknown dish must
 * not hand its amount to 순대, so only the price sheet of 순대 opens.
 */
const MENU = [
  item('순대', 5000),
  item('김치찌개', 8000),
  item('된장찌개', 8000),
  item('모둠튀김', 6000),
  item('만두', 4000),
];

/**
 * Gives the bare result for a single command and one merged object for several. The merge is keyed
 * by dish name, so a sentence that changes two dishes is expected as one object with two entries.
 */
const heard = (sentence: string, menu = MENU) => {
  const commands = readEditCommands(sentence, menu);
  const done = commands.map((command) => {
    // The key is the name that the dish had before the sentence: 된장찌개 renamed to 김치찌개 is still
    // expected under 된장찌개.
    if (command.kind === 'change') return { [command.item.name]: command.changes };
    if (command.kind === 'which') return command.items.map(({ name }) => name);
    // Commands such as ‘photo’, ‘start’ and ‘unclear’ are compared by their kind alone.
    if (command.kind !== 'look') return command.kind;
    const { item, field, changes, toWrite } = command;
    // The list holds the dish, the field that the sheet opens at (undefined when none was named)
    // and then the values already filled in, in the order of the keys in `changes`: a text comes
    // before the price even if the price was said first. `toWrite` appears only when the AI is to
    // write something, so a row without it also proves that nothing was left to the AI.
    return { look: [item.name, field, ...Object.values(changes)], ...(toWrite.length > 0 && { toWrite }) };
  });
  return done.length === 1 ? done[0] : Object.assign({}, ...done);
};

// Rows that expect a bare change are the ones where both field and value are beyond doubt; a
// doubtful one expects `look`, with whatever part was understood. Spacing and particles decide
// amounts: ‘가격을 이 만원으로’ is 20,000, but in ‘가격이 만원이야’ the 이 belongs to 가격 and leaves 10,000. An
// amount with 올려줘 is added, 5,000 + 500 = 5,500, while ‘6000원으로 올려줘’ names the new price itself.
// Words inside a new text must not be taken for commands: ‘5천원의 행복’ stays a 소개글 and sets no price.
test.each([
  ['김치찌개 가격을 7000원으로 바꿔줘', { 김치찌개: { unitPrice: 7000 } }],
  ['순대 가격을 3천5백원으로 바꿔줘', { 순대: { unitPrice: 3500 } }],
  ['순대 3천500원', { 순대: { unitPrice: 3500 } }],
  ['순대는 만오천원이야', { 순대: { unitPrice: 15000 } }],
  ['순대 1만 5천원으로', { 순대: { unitPrice: 15000 } }],
  ['순대 가격을 이 만원으로 바꿔줘', { 순대: { unitPrice: 20000 } }],
  ['순대 가격 이 만원으로 바꿔줘', { 순대: { unitPrice: 20000 } }],
  ['순대 가격이 만원이야', { 순대: { unitPrice: 10000 } }],
  ['순대 이  만원으로', { 순대: { unitPrice: 20000 } }],
  ['순대 육 천원', { 순대: { unitPrice: 6000 } }],
  ['순대 이만 오 천원으로', { 순대: { unitPrice: 25000 } }],
  ['순대 가격을 5,000원에서 6,000원으로 바꿔줘', { 순대: { unitPrice: 6000 } }],
  ['순대 500원 올려줘', { 순대: { unitPrice: 5500 } }],
  ['순대 가격을 6000원으로 올려줘', { 순대: { unitPrice: 6000 } }],
  ['만두 공짜로', { 만두: { unitPrice: 0 } }],
  ['순대 가격 12000', { look: ['순대', 'price'] }],
  ['순대 이름을 찹쌀순대로, 가격을 6000원으로 바꿔줘', { 순대: { name: '찹쌀순대', unitPrice: 6000 } }],
  ['순대 이름을 찹쌀순대로 바꾸고 가격은 6천원', { 순대: { name: '찹쌀순대', unitPrice: 6000 } }],
  ['순대 가격을 8천원으로 바꾸고 소개글은 매일 삶아요', { look: ['순대', 'introLine', '매일 삶아요', 8000] }],
  ['된장찌개 이름을 김치찌개로 바꿔줘', { 된장찌개: { name: '김치찌개' } }],
  ['모둠튀김 소개글을 이름처럼 푸짐한 튀김으로 바꿔줘', { 모둠튀김: { introLine: '이름처럼 푸짐한 튀김' } }],
  ['순대 소개글을 5천원의 행복으로 바꿔줘', { 순대: { introLine: '5천원의 행복' } }],
  ['순대 상세글을 사진 찍어 다시 찾는 맛으로 바꿔줘', { 순대: { detailDescription: '사진 찍어 다시 찾는 맛' } }],
  ['순대 소개글 써줘 가격은 9천원', { look: ['순대', 'introLine', 9000], toWrite: ['introLine'] }],
  [
    '순대 상세 설명을 가족 외식용으로 정리해줘',
    { look: ['순대', 'detailDescription'], toWrite: ['detailDescription'] },
  ],
  ['순대 사진 다시 찾아줘 가격 7000원', 'photo'],
  ['순대 이름을 바꿔줘', { look: ['순대', 'name'] }],
  ['모둠튀김 이름이 틀렸어', { look: ['모둠튀김', 'name'] }],
  ['순대 이름만 바꿔줘', { look: ['순대', 'name'] }],
  ['순대 이름을 더 짧게 바꿔줘', { look: ['순대', 'name'] }],
  ['순대 이름을 다른 걸로 바꿔줘', { look: ['순대', 'name'] }],
  ['순대 이름이 너무 길어요', { look: ['순대', 'name'] }],
  ['순대 소개글에 국내산 재료 넣어줘', { look: ['순대', 'introLine'] }],
  ['순대 소개글에서 가격 얘기는 빼 주세요', { look: ['순대', 'introLine'] }],
  ['순대 소개글은 맛있게 드셔 주세요', { look: ['순대', 'introLine', '맛있게 드셔 주세요'] }],
  ['순대 이름 도토리묵으로 바꿔줘', { 순대: { name: '도토리묵' } }],
  ['순대 이름은 찹쌀순대예요', { look: ['순대', 'name', '찹쌀순대'] }],
  ['순대 이름 예쁘게 지어줘', { look: ['순대', 'name'] }],
  ['순대 이름 추천해줘', { look: ['순대', 'name'] }],
  ['순대 이름 좀 추천해 주실 수 있어요?', { look: ['순대', 'name'] }],
  ['순대 이름은 뭐가 좋을까?', { look: ['순대', 'name'] }],
  ['순대 이름 좀 더 예쁘게', { look: ['순대', 'name'] }],
  ['순대 소개글 만들어줘', { look: ['순대', 'introLine'], toWrite: ['introLine'] }],
  ['순대 소개글은 다들 최고라고 해요', { look: ['순대', 'introLine', '다들 최고라고 해요'] }],
  ['순대 이름은 찹쌀순대라고 해요', { look: ['순대', 'name', '찹쌀순대'] }],
  ['순대 이름을 찹쌀순대라고', { look: ['순대', 'name', '찹쌀순대'] }],
  ['순대 이름을 다른 이름으로 바꿔줘', { look: ['순대', 'name'] }],
  ['순대 이름이랑 소개글 써줘', { look: ['순대', 'introLine'], toWrite: ['introLine'] }],
  ['김치찌개 이름을 돼지김치찌개라고 해줘', { look: ['김치찌개', 'name', '돼지김치찌개'] }],
  ['순대 이름을 찹쌀떡이라고 바꿔줘', { look: ['순대', 'name', '찹쌀떡이'] }],
  ['순대 이름을 떡볶이라고 해 주세요', { look: ['순대', 'name', '떡볶이'] }],
  ['순대 이름은 고등어구이야', { look: ['순대', 'name', '고등어구이야'] }],
  ['순대 이름은 찹쌀떡이에요', { look: ['순대', 'name', '찹쌀떡'] }],
  ['순대 이름은 셰프 추천', { look: ['순대', 'name'] }],
  ['순대 이름을 수정과로 바꿔줘', { 순대: { name: '수정과' } }],
  ['순대 이름만 바꾸고 가격은 6천원', { 순대: { unitPrice: 6000 } }],
  ['만두 소개글을 지워줘', { look: ['만두', 'introLine'] }],
  ['만두 소개글 좀 바꿔 주세요', { look: ['만두', 'introLine'] }],
  ['순대를 6000원으로 바꾸고 모둠튀김은 5000원으로', { 순대: { unitPrice: 6000 }, 모둠튀김: { unitPrice: 5000 } }],
  ['순대 이름을 만두로 바꾸고 만두는 500원 올려줘', { 순대: { name: '만두' }, 만두: { unitPrice: 4500 } }],
  ['순대 소개글은 매일 삶아요, 만두는 5000원', { look: ['순대', 'introLine', '매일 삶아요, 만두는 5000원'] }],
  ['순대랑 만두 6000원으로', 'unclear'],
  ['6000원으로 순대 바꾸고 5000원으로 만두 바꿔줘', 'unclear'],
  ['떡볶이는 5000원으로 바꾸고 순대는 6000원으로', { look: ['순대', 'price'] }],
  ['순대 5000원 말고 6000원', { 순대: { unitPrice: 6000 } }],
  ['순대 500원 올려서 5500원으로 해줘', { look: ['순대', 'price'] }],
  ['순대 6천원 만두 4천5백원으로 바꿔줘', { 순대: { unitPrice: 6000 }, 만두: { unitPrice: 4500 } }],
  ['순대를 2천원 깎지 말고 4천원으로', { look: ['순대', 'price'] }],
  ['순대 500원 올리지 말고 내려줘', { look: ['순대', 'price'] }],
  ['순대 500원 싸게 해줘', { look: ['순대', 'price'] }],
  ['순대는 6000원으로 바꾸고 만두는 빼줘', 'unclear'],
  ['순대 2천원 하고 간은 빼줘', { look: ['순대', 'price'] }],
  ['순대 할인해서 4000원', { look: ['순대', 'price'] }],
  ['떡볶이 4천원으로 순대 6천원', { look: ['순대', 'price'] }],
  ['떡볶이를 10000원으로 바꾸고 순대는 그대로 둬', { look: ['순대', 'price'] }],
  ['순대는 6000원으로 바꾸고 떡볶이는 5천원', { look: ['순대', 'price'] }],
  ['순대 6000원으로 천원 올려줘', { look: ['순대', 'price'] }],
  ['6000원으로 순대 바꿔줘', { 순대: { unitPrice: 6000 } }],
  ['5천원인 순대를 6천원으로', { 순대: { unitPrice: 6000 } }],
  ['순대 이름을 찹쌀순대 6000원으로 바꿔줘', { look: ['순대', 'name'] }],
  ['순대 이름을 영어로 바꿔줘', { look: ['순대', 'name'] }],
  ['순대 이름을 영어로 적어줘', { look: ['순대', 'name'] }],
  ['순대만 숨겨줘', { look: ['순대', undefined] }],
  ['순대 이름을 떡볶이로 바꿔줘 아니다 그대로 둬', { look: ['순대', 'name', '떡볶이'] }],
  ['순대 품절', { look: ['순대', undefined] }],
  ['순대 이름은 그대로 두고 가격만 만원으로 바꿔줘', { 순대: { unitPrice: 10000 } }],
  ['순대 이름은 그대로 두고 만원으로 해줘', { look: ['순대', 'name'] }],
  ['순대 이름 말고 가격만 5500원으로', { 순대: { unitPrice: 5500 } }],
  ['순대 이름은 바꾸지 말고 소개글만 써줘', { look: ['순대', 'introLine'], toWrite: ['introLine'] }],
  ['순대 소개글은 자연 그대로의 맛', { look: ['순대', 'introLine', '자연 그대로의 맛'] }],
  ['순대 이름 수정 좀', { look: ['순대', 'name'] }],
  ['순대 이름은 안 바꿔도 돼요', { look: ['순대', 'name'] }],
  ['순대 이름이 틀렸어요 찹쌀순대로 바꿔 주세요', { look: ['순대', 'name'] }],
  ['순대 소개글이 마음에 안 들어요', { look: ['순대', 'introLine'] }],
  ['순대 소개글은 별로예요', { look: ['순대', 'introLine'] }],
  ['순대 소개글을 감성적으로 바꿔줘', { look: ['순대', 'introLine'] }],
  ['순대 소개글 확인해 주세요', { look: ['순대', 'introLine'] }],
  ['순대 상세글에 원산지 표시해줘', { look: ['순대', 'detailDescription'] }],
  ['순대 소개글에 국내산 재료 강조해줘', { look: ['순대', 'introLine'] }],
  ['순대 소개글에 매일 삶아요라고 써줘', { look: ['순대', 'introLine', '매일 삶아요'] }],
  ['순대 소개글에 "매일 삶아요" 넣어줘', { 순대: { introLine: '매일 삶아요' } }],
  ['순대 소개글에서 "국내산"은 빼줘', { look: ['순대', 'introLine'] }],
  ["순대 이름을 '순대'에서 '찹쌀순대'로 바꿔줘", { look: ['순대', 'name'] }],
  ['순대 이름을 순대에서 찹쌀순대로 바꿔줘', { look: ['순대', 'name'] }],
  ['순대 이름을 병천에서 온 순대로 바꿔줘', { look: ['순대', 'name'] }],
  ['순대 이름은 찹쌀순대고 가격은 6천원', { look: ['순대', 'name', 6000] }],
  ['순대 이름은 맞고 가격이 틀렸어요 5800원이에요', { look: ['순대', 'name'] }],
  ['순대 이름은 그냥 두고 가격만 6천원으로', { 순대: { unitPrice: 6000 } }],
  ['순대 이름은 내버려두고 가격은 6천원', { look: ['순대', 'name', 6000] }],
  ['순대 이름은 그대로인데 가격이 6천원이에요', { look: ['순대', 'name', 6000] }],
  ['순대 이름은 잘 모르겠고 가격은 6천원', { 순대: { unitPrice: 6000 } }],
  ['순대 이름은 맞는데 가격이 6천원이에요', { look: ['순대', 'name', 6000] }],
  ['순대 이름은 마음대로 해줘', { look: ['순대', 'name'] }],
  ['순대 이름을 메뉴판대로 해줘', { look: ['순대', 'name'] }],
  ['순대 이름 좀 찹쌀순대로 바꿔줘', { look: ['순대', 'name'] }],
  ['순대 소개글은 됐어', { look: ['순대', 'introLine'] }],
  ['순대 소개글은 필요 없어요', { look: ['순대', 'introLine'] }],
  [
    '순대 소개글은 손대지 마시고 상세글만 새로 써주세요',
    { look: ['순대', 'introLine'], toWrite: ['detailDescription'] },
  ],
  ['순대 이름 바꿔줘 찹쌀순대로', { look: ['순대', 'name'] }],
  ['순대 이름을 신당동 떡볶이로 바꾸지 말고 국물떡볶이로', { look: ['순대', 'name'] }],
  ['순대 이름을 떡볶이로 바꾸지 마세요', { look: ['순대', 'name'] }],
  ['순대 소개글은 유지방이 적어요', { look: ['순대', 'introLine', '유지방이 적어요'] }],
  ['순대 소개글은 셰프가 추천해요', { look: ['순대', 'introLine', '셰프가 추천해요'] }],
  ['순대 소개글은 셰프 추천 메뉴', { look: ['순대', 'introLine', '셰프 추천 메뉴'] }],
  ['순대 소개글은 모르겠어요', { look: ['순대', 'introLine'] }],
  ['순대 소개글을 이걸로 해줘', { look: ['순대', 'introLine'] }],
  ['순대 소개글은 생각해 볼게요', { look: ['순대', 'introLine'] }],
  ['순대 소개글은 추천해 주세요', { look: ['순대', 'introLine'], toWrite: ['introLine'] }],
  ['순대 소개글은 알아서 해 주세요', { look: ['순대', 'introLine'] }],
  ['이벤트 등록 시작해줘', 'start'],
  ['가격을 7000원으로 바꿔줘', 'unclear'],
  [' ', 'unclear'],
])('%s', (sentence, expected) => expect(heard(sentence)).toEqual(expected));

/**
 * Names here carry a size or portion that owners leave out when they speak. 아메리카노 and 떡볶이 fit one
 * dish each, 라떼 fits two, and 갈비탕 is both a full name and the beginning of another.
 */
const SIZED = [
  item('아메리카노 HOT', 3500),
  item('소금빵', 3000),
  item('생크림케이크', 30000),
  item('떡볶이(2인분)', 9000),
  item('라떼 HOT', 4000),
  item('라떼 ICE', 4500),
  item('갈비탕', 12000),
  item('갈비탕 특', 15000),
];

// A shortened name counts when a single dish fits it, and 라떼 alone asks which of the two is meant.
// A full name wins over a longer one, so 갈비탕 at 13,000 leaves 갈비탕 특 alone. 국물떡볶이 says more than
// the menu does, so even its one candidate is asked about. Where one part of a sentence can't be
// done or settled, the whole is unclear: 아메리카노 doesn't get its 4,000 while 소금빵 is to be hidden.
test.each([
  ['아메리카노는 4000원으로, 소금빵은 숨겨줘', 'unclear'],
  [
    '생크림케이크 가격을 35000원으로 바꾸고 아메리카노는 4천원',
    { 생크림케이크: { unitPrice: 35000 }, '아메리카노 HOT': { unitPrice: 4000 } },
  ],
  ['떡볶이를 10000원으로 바꾸고 소금빵은 그대로 둬', 'unclear'],
  ['떡볶이 만원으로', { '떡볶이(2인분)': { unitPrice: 10000 } }],
  ['국물떡볶이 만원으로', ['떡볶이(2인분)']],
  ['아메리카노 이름을 소금빵으로 바꿔줘', { '아메리카노 HOT': { name: '소금빵' } }],
  ['라떼 5천원으로', ['라떼 HOT', '라떼 ICE']],
  ['라떼는 5천원으로, 소금빵은 3500원으로', 'unclear'],
  ['라떼 소개글을 소금빵과 어울려요로 바꿔줘', ['라떼 HOT', '라떼 ICE']],
  ['라떼 hot 4300원, 라떼 ice 4800원', { '라떼 HOT': { unitPrice: 4300 }, '라떼 ICE': { unitPrice: 4800 } }],
  ['갈비탕 13000원으로', { 갈비탕: { unitPrice: 13000 } }],
  ['갈비탕 특은 16000원으로', { '갈비탕 특': { unitPrice: 16000 } }],
])('a menu with sizes: %s', (sentence, expected) => expect(heard(sentence, SIZED)).toEqual(expected));

test('a name of one letter is a dish, and the price that was said counts for the one that its owner chooses', () => {
  const [perm, digital] = [item('펌', 70_000), item('디지털 펌', 120_000)];
  // 디지털 펌 contains 펌 too, but the dish with exactly that name is taken without a question.
  expect(heard('펌 8만원', [perm, digital])).toEqual({ 펌: { unitPrice: 80_000 } });
  // Without a plain 펌 both remaining dishes fit equally, so the owner has to choose.
  const menu = [digital, item('볼륨 펌', 90_000)];
  expect(heard('펌 8만원', menu)).toEqual(['디지털 펌', '볼륨 펌']);
  // The same sentence is read again with the chosen dish as third argument, and the 80,000 said at
  // first now goes to it.
  expect(readEditCommands('펌 8만원', menu, digital)).toMatchObject([
    { kind: 'change', changes: { unitPrice: 80_000 } },
  ]);
  // A range names no single price, so neither 8 nor 15만원 is filled in and the sheet opens at the
  // price.
  expect(heard('펌 8~15만원', [perm])).toEqual({ look: ['펌', 'price'] });
});
