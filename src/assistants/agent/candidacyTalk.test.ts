import { createCandidacyTalk } from './candidacyTalk';

const told: string[] = [];
const change = jest.fn();
const listen = () => {
  told.length = 0;
  return createCandidacyTalk({ change, tell: (text) => told.push(text) });
};

test('a candidate is led to where they register', () => {
  const talk = listen();
  expect(talk.hear('성남시의원 후보 민가온입니다')).toBeNull();
  expect(talk.hear('네')).toBeNull();
  expect(change).toHaveBeenCalledWith({ isCandidate: true });
});

test('a shop that only used such a word loses nothing of what it said, and is asked once', () => {
  const talk = listen();
  const said = '신메뉴 후보 투표하면 10% 할인';
  expect(talk.hear(said)).toBeNull();
  expect(talk.hear('아니요, 매장 이벤트예요')).toBe(said);
  expect(talk.hear('다음 후보는 소금빵이에요')).toBe('다음 후보는 소금빵이에요');
  expect(told).toHaveLength(1);
});

test('nothing is given for coming to a rally, whoever says it', () => {
  const talk = listen();
  expect([talk.hear('정자역 유세에 오시면 커피를 드립니다'), talk.hear('아니요')]).toEqual([null, null]);
  expect(told.at(-1)).toMatch(/^유세나 선거운동에는/);
});
