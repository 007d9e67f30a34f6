import { readForm, resetForm, writeForm } from '@/eventForm/formFields';
import { offerOf, tellOffer } from '@/eventForm/offer/offerOf';
import { writeOffer } from '@/eventForm/offer/writeOffer';
import { extractEntities } from './capture';
import { createOfferTalk } from './offerTalk';

const SALT_BREAD = { id: 'm1', name: '소금빵', unitPrice: 3000 };

/** What the agent writes down of these sentences, and what it asks at the end. */
function tell(sentences: string[]) {
  resetForm();
  const offers = createOfferTalk(readForm, () => []);
  for (const sentence of sentences) {
    const { form, named, rest } = extractEntities(sentence, readForm());
    const settled = offers.takeBack(sentence, rest) ?? offers.hear({ text: rest, named });
    if (settled?.offer) writeOffer(settled.offer);
    writeForm({ ...form, ...settled?.form });
  }
  return { ...readForm(), asked: offers.isOpen() ? offers.question()?.text : undefined };
}
const told = (...sentences: string[]): string => tell(sentences).asked ?? tellOffer(offerOf(readForm()));

test.each([
  ['상품명은 라떼고 가격은 4,500원이에요', '라떼 · 4,500원'],
  ['상품명은 라떼 오천원이에요', '라떼 · 5,000원'],
  ['상품은 소금빵이고 반값이에요', '소금빵 · 50% 할인'],
  ['상품명은 온드레비아 세트', '온드레비아 세트'],
  ['소금빵 2천원, 10시부터 8시까지', '소금빵 · 2,000원'],
  ['빵집이에요, 사이다 2천원이요', '사이다 · 2,000원'],
  ['소금빵 오늘부터 일요일까지 20% 할인할게요', '소금빵 · 20% 할인'],
  ['소금빵 내일 하루 20% 할인', '소금빵 · 20% 할인'],
  ['소금빵 20% 할인 이벤트 하고 싶어요', '소금빵 · 20% 할인'],
  ['소금빵 20% 할인 이벤트 만들어 주세요', '소금빵 · 20% 할인'],
  ['안녕하세요 점심에만 소금빵 2천원에 드리려고요', '소금빵 · 「점심에만 소금빵 2천원」'],
  ['안녕하세요, 학생만 소금빵 20% 할인해 드리고 싶어요', '소금빵 · 「학생만 소금빵 20% 할인」'],
  ['두 개 사면 쿠키 드려요', '「두 개 사면 쿠키 드려요」, 고객에게 이대로 보여 드릴까요?'],
  ['월 30만원 선불', ''],
  ['보증금 3만원', ''],
  ['010-1234-5678이요', ''],
  ['제목은 커피 3,000원의 행복', ''],
])('"%s" offers "%s"', (sentence, offer) => expect(told(sentence)).toBe(offer));

test('a word of correction counts for what the form offers now', () => {
  resetForm();
  const offers = createOfferTalk(readForm, () => []);
  const say = (text: string) => {
    const offer = offers.hear({ text })?.offer;
    if (offer) writeOffer(offer);
  };
  say('크루아상 4천원, 20% 할인');
  say('아니 10%요');
  expect(tellOffer(offerOf(readForm()))).toBe('크루아상 · 4,000원 → 3,600원');
  writeOffer({ about: { item: '소금빵', regular: 3000 }, who: 'all', words: '', by: 'chosen' });
  say('아니 30%요');
  expect(tellOffer(offerOf(readForm()))).toBe('소금빵 · 3,000원 → 2,100원');
});

test('what was asked of a price is asked beside the one that the steps have set since', () => {
  resetForm();
  const offers = createOfferTalk(readForm, () => [SALT_BREAD]);
  const say = (text: string) => {
    const heard = offers.hear({ text });
    if (heard?.offer) writeOffer(heard.offer);
    return offers.question()?.text ?? tellOffer(offerOf(readForm()));
  };
  say('소금빵 2천원이요');
  expect(say('평일만요')).toBe('「평일만」, 손님께 드리는 조건인가요?');
  writeOffer({ about: { dish: SALT_BREAD }, off: { paid: 2500 }, who: 'all', words: '', by: 'chosen' });
  expect(say('네')).toBe('소금빵 · 「평일만, 소금빵 2,500원」 · 그 밖에는 3,000원');
});

test('what may limit an offer that counts for all is asked about, and what is said to the agent limits nobody', () => {
  resetForm();
  const offers = createOfferTalk(readForm, () => [SALT_BREAD]);
  const say = (text: string) => {
    const heard = offers.hear({ text });
    if (heard?.offer) writeOffer(heard.offer);
    return offers.question()?.text ?? tellOffer(offerOf(readForm()));
  };
  expect(say('소금빵 반값이요')).toBe('소금빵 · 3,000원 → 1,500원');
  for (const aside of ['잠깐만요', '질문 하나만요', '감사합니다', 'ㅋㅋㅋ', '이거 언제 올라가나요'])
    expect(say(aside)).toBe('소금빵 · 3,000원 → 1,500원');
  expect(say('비 오는 날만요')).toBe('「비 오는 날만」, 손님께 드리는 조건인가요?');
  expect(say('네')).toBe('소금빵 · 「비 오는 날만, 소금빵 1,500원」 · 그 밖에는 3,000원');
});

/** What the agent says to each of these sentences, in a talk of which no other question is open. */
function talk(...sentences: string[]): string {
  resetForm();
  const offers = createOfferTalk(readForm, () => []);
  for (const text of sentences) {
    const heard = offers.hear({ text });
    if (heard?.offer) writeOffer(heard.offer);
    if (!heard) offers.miss(text, false);
  }
  return offers.question()?.text ?? tellOffer(offerOf(readForm()));
}

test.each([
  ['평일이요', '평일'],
  ['선착순 10명', '선착순 10명'],
  ['현금가예요', '현금가'],
  ['부가세 별도예요', '부가세 별도'],
  ['긴머리는 안 돼요', '긴머리는 안 돼요'],
  ['현금만 받아요', '현금만 받아요'],
  ['재료 소진되면 끝나요', '재료 소진되면 끝나요'],
  ['저녁에는 안 해요', '저녁에는 안 해요'],
  ['하루 세 분만 받아요', '하루 세 분만 받아요'],
])('"%s" behind a settled price may limit it, and its owner is asked', (condition, words) => {
  const price = '커트 2만원인데 만오천원이요';
  expect(talk(price, condition)).toBe(`「${words}」, 손님께 드리는 조건인가요?`);
  expect(talk(price, condition, '네')).toBe(`커트 · 「${words}, 커트 15,000원」 · 그 밖에는 20,000원`);
  expect(talk(price, condition, '아니요')).toBe('커트 · 20,000원 → 15,000원');
});

test('what is no condition can be told to customers all the same', () => {
  const said = ['커트 2만원인데 만오천원이요', '부가세 별도예요', '조건이 아니라 안내예요'];
  expect(talk(...said)).toBe('커트 · 20,000원 → 15,000원 · 부가세 별도');
  for (const denial of ['조건은 아니에요', '조건 아니고 안내예요', '그냥 알려드리는 거예요'])
    expect(talk(...said.slice(0, 2), denial)).toBe('커트 · 20,000원 → 15,000원 · 부가세 별도');
  expect(talk('커트 2만원인데 만오천원이요', '평일만요', '조건은 아니에요')).toBe('커트 · 20,000원 → 15,000원');
  expect(talk('커트 2만원인데 만오천원이요', '현금만 받아요', '안내예요')).toMatch(/15,000원 · 현금만 받아요$/);
  expect(talk(...said, '평일만요', '아니요')).toBe('커트 · 20,000원 → 15,000원 · 부가세 별도');
  for (const aside of ['사진은 어떻게 올려요', '빨리 올려 주세요', '이제 뭐 해요'])
    expect(talk('커트 2만원인데 만오천원이요', aside)).toBe('커트 · 20,000원 → 15,000원');
});

test('what was told of one dish stays with it at another price, and says nothing of another dish', () => {
  const said = ['앙버터 4천원이요', '견과류 들어가요', '조건이 아니라 안내예요'];
  expect(talk(...said, '아니 3천원이요')).toBe('앙버터 · 3,000원 · 견과류 들어가요');
  expect(talk(...said, '아니 우유식빵 5천원이요')).toBe('우유식빵 · 5,000원');
  expect(readForm().title).toBe('우유식빵 5,000원');
  expect(talk(...said, '우유식빵이요')).toBe('앙버터 4,000원 대신 우유식빵으로 할까요?');
  expect(talk('떡볶이 4천원이요', '조금 매워요', '조건이 아니라 안내예요')).toBe('떡볶이 · 4,000원 · 조금 매워요');
});

test('a second price replaces none that is still asked about, unless its owner says so', () => {
  const first = '강아지 목욕 2만5천원 소형견 기준이에요';
  const second = [first, '대형견은 4만원요'];
  expect(talk(...second)).toBe('강아지 목욕 25,000원 대신 대형견 · 40,000원으로 할까요?');
  expect(talk(...second, '아니요, 그대로 둘게요')).toBe(talk(first));
  expect(talk(...second, '아니요', '네', '아니요')).toBe('강아지 목욕 · 25,000원');
  expect(talk(...second, '네, 바꿀게요')).toBe('대형견 · 40,000원');
  expect(talk(...second, '평일만요', '네, 바꿀게요')).toBe('「평일만」, 손님께 드리는 조건인가요?');
  expect(talk('학생만 커트 만원이요', '펌은 3만원이요')).toMatch(/대신 펌 · 30,000원으로 할까요\?$/);
});

test('a price that was told on another visit can be for some hours alone', () => {
  resetForm();
  writeOffer({ about: { item: '잡채', regular: 8000 }, off: { paid: 6000 }, who: 'all', words: '', by: 'said' });
  const offers = createOfferTalk(readForm, () => []);
  const { offer } = offers.limitTo('저녁 6시부터 8시까지') ?? {};
  expect(offer && tellOffer(offer)).toBe('잡채 · 「저녁 6시부터 8시까지만, 잡채 6,000원」 · 그 밖에는 8,000원');
});

test('a price for some can be limited further, and stays as it is otherwise', () => {
  const price = ['학생만 커트 만원이요', '만오천원이요'];
  expect(talk(...price, '평일이요', '네')).toBe('커트 · 「학생만 커트 만원, 평일」 · 그 밖에는 15,000원');
  expect(talk(...price, '선생님도요', '네')).toBe('커트 · 「학생만 커트 만원, 선생님도」 · 그 밖에는 15,000원');
  expect(talk(...price, '아니 어르신이요', '「학생만 커트 만원」 대신이에요')).toBe(
    '커트 · 「어르신, 커트 10,000원」 · 그 밖에는 15,000원',
  );
  expect(talk(...price, '평일이요', '아니요')).toBe('커트 · 「학생만 커트 만원」 · 그 밖에는 15,000원');
});

test('a condition is a part of what customers are to read, also behind a "네"', () => {
  const gift = '우산 고쳐드려요 공짜로요';
  const asked = '「우산 고쳐드려요 공짜로요, 비 오는 날만」, 고객에게 이대로 보여 드릴까요?';
  expect(talk(gift, '비 오는 날만요')).toBe(asked);
  expect(talk(gift, '네, 비 오는 날만요')).toBe(asked);
  expect(talk(gift, '비 오는 날만요', '네')).toBe('우산 고쳐드려요 공짜로요, 비 오는 날만');
  expect(talk(gift, '선착순 10명이요')).toBe(
    '「우산 고쳐드려요 공짜로요, 선착순 10명」, 고객에게 이대로 보여 드릴까요?',
  );
  expect(talk(gift, '아니 비 오는 날만 드린다고요')).toBe(asked);
  expect(talk(gift, '네, 그대로 보여 주세요')).toBe(gift);
  expect(talk('첫 수업은 무료로 해드려요', '네', '원래는 한 번에 4만원이에요')).toBe(
    '첫 수업 · 40,000원 → 무료 · 첫 수업은 무료로 해드려요',
  );
  expect(talk('후기 써주시면 줄 조절 무료. 감사합니다', '네')).toBe('후기 써주시면 줄 조절 무료');
});

test('thanks leave a question as it is: "네" still means what was asked', () => {
  resetForm();
  const offers = createOfferTalk(readForm, () => [SALT_BREAD]);
  const say = (text: string) => {
    const heard = offers.hear({ text });
    if (heard?.offer) writeOffer(heard.offer);
    if (!heard) offers.miss(text, false);
    return offers.question()?.text;
  };
  const asked = say('소금빵 20% 할인, 점심에');
  expect(asked).toMatch(/조건 없이 모든 손님께 드리나요/);
  for (const thanks of ['감사합니다', '안녕하세요 ㅎㅎ']) expect(say(thanks)).toBe(asked);
  say('네');
  expect(readForm().salePrice).toBe('2400');
});

test('a gift stays whoever pays the price, and takes nothing off it', () => {
  const gift = ['소금빵 3천원인데 2천원', '두 개 사면 쿠키 드려요', '네'];
  expect(told(...gift)).toBe('소금빵 · 3,000원 → 2,000원 · 두 개 사면 쿠키 드려요');
  expect(told(...gift, '점심에만요', '네')).toMatch('「두 개 사면 쿠키 드려요, 점심에만, 소금빵 2,000원」');
});

test('after a reload, a question is open again with its buttons', () => {
  const resumed = (says: string[], question: string) => {
    resetForm();
    writeOffer({ about: { dish: SALT_BREAD }, off: { percent: 50 }, who: 'all', words: '', by: 'said' });
    const offers = createOfferTalk(readForm, () => [SALT_BREAD, { id: 'm2', name: '앙버터', unitPrice: 4500 }]);
    return offers.resume(says, question) && offers.question()?.answers;
  };
  expect(resumed(['앙버터 2천원이요'], '소금빵 1,500원 대신 앙버터 · 4,500원 → 2,000원으로 할까요?')).toContain(
    '네, 바꿀게요',
  );
  expect(resumed(['평일만요'], '「평일만」, 손님께 드리는 조건인가요?')).toContain('조건이에요');
  const asked = '「마감 때 앙버터 2천원이요」\n앙버터 · 4,500원 → 2,000원, 조건 없이 모든 손님께 드리나요?';
  const said = ['마감 때 앙버터 2천원이요'];
  expect(resumed(said, asked)).toContain('조건이 있어요');
  expect(resumed([...said, '조건이 있어요'], asked)).toBe(false);
  expect(resumed(['두 개 사면 쿠키 드려요'], '「두 개 사면 쿠키 드려요」, 고객에게 이대로 보여 드릴까요?')).toContain(
    '네',
  );
  expect(resumed(['빵의 날'], '이벤트 제목을 말씀해 주세요.')).toBe(false);
});

test('what customers were promised can be taken back, and so can a discount', () => {
  const promised = ['소금빵 3천원', '첫 방문 손님만 반값', '두 개 사면 쿠키 드려요', '네'];
  expect(told(...promised, '첫 방문 반값 취소할게요')).toBe('소금빵 · 3,000원 · 두 개 사면 쿠키 드려요');
  expect(told(...promised, '쿠키는 빼 주세요')).toMatch('「첫 방문 손님만 반값」');
  expect(told(...promised, '방금 말한 거 지워 주세요')).toMatch('「첫 방문 손님만 반값」');
  expect(told('라떼 4천원, 20% 할인', '할인은 취소할게요')).toBe('라떼 · 4,000원');
  expect(told('라떼 4천원, 20% 할인', '라떼 20% 할인하는 거 빼주세요')).toBe('라떼 · 4,000원');
  expect(told('라떼 4천원, 20% 할인', '그냥 정가로 팔게요')).toBe('라떼 · 4,000원');
  for (const refusal of ['할인 안 할래요', '제값 받을게요', '정상가로 할게요', '할인은 빼 주세요', '할인 없이 할게요'])
    expect([refusal, told(...promised, refusal)]).toEqual([refusal, '소금빵 · 3,000원 · 두 개 사면 쿠키 드려요']);
  expect(told('라떼 4천원, 20% 할인', '중복 할인은 빼고요')).toMatch(/손님께 드리는 조건인가요/);
  expect(told('라떼 4천원, 20% 할인', '천원 빼 주세요')).not.toBe('라떼 · 4,000원');
});

test.each([
  [['동네 독서 모임 열어요', '참가비는 5천원이에요'], ['참가비는 5천원']],
  [['동네 독서 모임 열어요, 참가비는 5천원이에요'], ['참가비는 5천원']],
  [['주말 아르바이트 구해요', '시급 12,000원이요'], ['시급 12,000원']],
  [
    ['동네 독서 모임 열어요', '참가비는 5천원이에요', '쿠키 드려요', '아니 6천원이요'],
    ['쿠키 드려요', '참가비는 6천원'],
  ],
  [['동네 독서 모임 열어요', '5천원이요'], []],
  [['회비 없는 독서 모임 열어요'], []],
  [['동네 독서 모임 열어요 참가비는 5천원이에요', '참가비는 빼 주세요'], []],
  [['동네 독서 모임 열어요', '참가비는 5천원이에요', '내일부터 일주일 동안이요'], ['참가비는 5천원']],
])('%j sells nothing, and tells guests %j', (sentences, lines) => {
  const { benefit, ...form } = tell(sentences);
  expect(benefit.filter(Boolean)).toEqual(lines);
  expect(form).toMatchObject({ eventKind: 'community', introduce: '', productName: '', originPrice: '' });
});
