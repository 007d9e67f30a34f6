/*
 * Feeds sentences to a fresh candidacy talk, backed by the real form reader, and checks what it
 * leaves for the other listeners: nothing for a candidate, the held-back offer for a shop.
 */
import { readForm } from '@/eventForm/formFields';
import { createCandidacyTalk } from './candidacyTalk';

const OFFER = '신메뉴 후보 시음회, 소금빵 20% 할인';

const told: string[] = [];
const change = jest.fn();
const listen = () => {
  told.length = 0;
  return createCandidacyTalk({ change, tell: (text) => told.push(text), known: readForm });
};

test('a candidate is led to where they register', () => {
  const talk = listen();
  expect(talk.hear('성남시의원 후보 민가온입니다')).toEqual([]);
  expect(talk.hear('맞습니다')).toEqual([]);
  expect(change).toHaveBeenCalledWith({ isCandidate: true });
});

test.each([
  [['아니요, 매장 이벤트예요'], [OFFER]],
  [['아닙니다'], [OFFER]],
  [['저희는 빵집이에요'], [OFFER, '저희는 빵집이에요']],
  [['아니요, 소금빵 반값이요'], [OFFER, '소금빵 반값이요']],
  // Pressed by mistake.
  [['네, 선거홍보예요', '아니요, 매장 이벤트예요'], [OFFER]],
])(
  'a shop that only used such a word and answers %j loses nothing of what it said, and is asked once',
  (answers, heard) => {
    const talk = listen();
    expect(talk.hear(OFFER)).toEqual([]);
    // `flatMap` also hands over an index, which `hear` ignores, and `hear` works unbound since its
    // state lives in the closure.
    expect(answers.flatMap(talk.hear)).toEqual(heard);
    expect(talk.hear('다음 후보는 크루아상이에요')).toEqual(['다음 후보는 크루아상이에요']);
  },
);
