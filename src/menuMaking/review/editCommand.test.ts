import type { KioskMenuItem } from '@/menu/kioskMenuItem';
import { readEditCommand } from './editCommand';

const item = (name: string, unitPrice: number): KioskMenuItem => ({ id: name, name, unitPrice });
const MENU = [
  item('순대', 5000),
  item('김치찌개', 8000),
  item('된장찌개', 8000),
  item('모둠튀김', 6000),
  item('만두', 4000),
];

const heard = (sentence: string) => {
  const command = readEditCommand(sentence, MENU);
  if (command.kind !== 'change') return command.kind;
  return { [command.item.name]: command.changes, ...(command.isToWrite && { isToWrite: true }) };
};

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
  ['만두 공짜로', 'unclear'],
  ['순대 가격 12000', 'unclear'],
  ['순대 이름을 찹쌀순대로, 가격을 6000원으로 바꿔줘', { 순대: { name: '찹쌀순대', unitPrice: 6000 } }],
  ['순대 이름을 찹쌀순대로 바꾸고 가격은 6천원', { 순대: { name: '찹쌀순대', unitPrice: 6000 } }],
  ['순대 가격을 8천원으로 바꾸고 소개글은 매일 삶아요', { 순대: { introLine: '매일 삶아요', unitPrice: 8000 } }],
  ['된장찌개 이름을 김치찌개로 바꿔줘', { 된장찌개: { name: '김치찌개' } }],
  ['모둠튀김 소개글을 이름처럼 푸짐한 튀김으로 바꿔줘', { 모둠튀김: { introLine: '이름처럼 푸짐한 튀김' } }],
  ['순대 소개글을 5천원의 행복으로 바꿔줘', { 순대: { introLine: '5천원의 행복' } }],
  ['순대 상세글을 사진 찍어 다시 찾는 맛으로 바꿔줘', { 순대: { detailDescription: '사진 찍어 다시 찾는 맛' } }],
  ['순대 소개글 써줘 가격은 9천원', { 순대: { unitPrice: 9000 }, isToWrite: true }],
  ['순대 상세 설명을 가족 외식용으로 정리해줘', { 순대: {}, isToWrite: true }],
  ['순대 사진 다시 찾아줘 가격 7000원', 'photo'],
  ['순대 이름을 바꿔줘', 'unclear'],
  ['모둠튀김 이름이 틀렸어', 'unclear'],
  ['순대 이름만 바꿔줘', 'unclear'],
  ['순대 이름을 더 짧게 바꿔줘', 'unclear'],
  ['순대 이름을 다른 걸로 바꿔줘', 'unclear'],
  ['순대 이름이 너무 길어요', 'unclear'],
  ['순대 소개글에 국내산 재료 넣어줘', 'unclear'],
  ['순대 소개글에서 가격 얘기는 빼 주세요', 'unclear'],
  ['순대 소개글은 맛있게 드셔 주세요', { 순대: { introLine: '맛있게 드셔 주세요' } }],
  ['순대 이름 도토리묵으로 바꿔줘', { 순대: { name: '도토리묵' } }],
  ['순대 이름은 찹쌀순대예요', { 순대: { name: '찹쌀순대' } }],
  ['순대 이름만 바꾸고 가격은 6천원', { 순대: { unitPrice: 6000 } }],
  ['만두 소개글을 지워줘', 'unclear'],
  ['만두 소개글 좀 바꿔 주세요', 'unclear'],
  ['이벤트 등록 시작해줘', 'start'],
  ['가격을 7000원으로 바꿔줘', 'unclear'],
  [' ', 'unclear'],
])('%s', (sentence, expected) => expect(heard(sentence)).toEqual(expected));
