/*
 * Runs owners' sentences through readEditCommand against a small menu, first checking the exact
 * changes, then only the kind of command.
 */
import { readEditCommand } from './editCommand';

/**
 * 김치찌개 contains 김치, so a sentence about the former matches both items and passes only if the
 * longest name wins.
 */
const MENUS = ['김치찌개', '김치', '아메리카노'].map((name) => ({ id: name, name }));

test.each([
  ['김치찌개 가격을 7000원으로 바꿔줘', '김치찌개', { unitPrice: 7000 }],
  ['김치 찌개 8,500원', '김치찌개', { unitPrice: 8500 }],
  ['아메리카노 가격 3천500원', '아메리카노', { unitPrice: 3500 }],
  ['아메리카노 1만5천원으로', '아메리카노', { unitPrice: 15000 }],
  ['아메리카노는 2만원', '아메리카노', { unitPrice: 20000 }],
  ['김치 이름을 묵은지로 바꿔줘', '김치', { name: '묵은지' }],
  ['김치찌개 상세설명 국산 배추로 끓였어요', '김치찌개', { description: '국산 배추로 끓였어요' }],
])('"%s" changes %s', (sentence, id, changes) =>
  expect(readEditCommand(sentence, MENUS)).toEqual({ kind: 'change', item: { id, name: id }, changes }),
);

// A bare 12000 is no price, as an amount needs 원, 천 or 만.
test.each([
  ['', 'unclear'],
  ['가격을 7000원으로 바꿔줘', 'unclear'],
  ['아메리카노 가격 12000', 'unclear'],
  ['아메리카노 12345678901원', 'unclear'],
  ['이벤트 등록 시작해줘', 'approve'],
  ['김치찌개 사진 다시 찾아줘 7000원', 'photo'],
  ['아메리카노 소개글 써줘', 'write'],
])('"%s" is understood as %s', (sentence, kind) => expect(readEditCommand(sentence, MENUS).kind).toBe(kind));
