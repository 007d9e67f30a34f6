import { readEvent } from '@/event/eventRecord';
import { type CtaFacts, inlineButton } from './eventCta';
import { orderBoardOf } from './orderBoard';

const quizEvent: CtaFacts = {
  isPreview: false,
  isPractice: false,
  isElectionQuiz: false,
  hasOwnQuiz: false,
  electionQuizCtaLabel: '',
  isRecvPoint: false,
  isOver: false,
  beginsOn: '',
  isStale: false,
  isScrollEnd: false,
  isVisitFlow: false,
  isOwn: false,
  newsAnswer: null,
  status: 'idle',
  rewardPoint: 40,
  hasBoard: true,
};
const visit = { isVisitFlow: true };
const election = { isElectionQuiz: true, hasOwnQuiz: true };

test.each<[string, Partial<CtaFacts>, string, string | undefined]>([
  ['before the end of the page', {}, '이벤트 내용을 끝까지 확인해 주세요.', undefined],
  ['at the end', { isScrollEnd: true }, '이벤트 알아보기', 'participate'],
  ['paid', { isScrollEnd: true, isRecvPoint: true, isOver: true }, '주문판 보기', 'openBoard'],
  ['paid for mere news', { isRecvPoint: true, hasBoard: false }, '이벤트를 연 곳 보기', 'openBoard'],
  ['over', { isScrollEnd: true, isOver: true }, '종료된 이벤트입니다.', undefined],
  ['before its first day', { ...visit, beginsOn: '2027.03.01' }, '2027.03.01부터 참여할 수 있어요.', undefined],
  ['out of date', { isScrollEnd: true, isStale: true }, '다시 불러오기', 'reload'],
  ['for a visit', visit, '🎁 +40P 참여하기', 'participate'],
  ['for a visit to one’s own shop', { ...visit, isOwn: true }, '내가 등록한 이벤트입니다.', undefined],
  ['for one’s own quiz', { isOwn: true, isScrollEnd: true }, '내가 등록한 이벤트입니다.', undefined],
  ['for a quiz about oneself', { ...election, isOwn: true }, '내가 등록한 이벤트입니다.', undefined],
  [
    'for news, before their first day too',
    { newsAnswer: 'write', beginsOn: '2027.03.01' },
    '채팅으로 문의하기',
    'openChat',
  ],
  ['for news whose quiz was once solved', { newsAnswer: 'call', isRecvPoint: true }, '전화로 문의하기', 'call'],
  ['for news of the past', { newsAnswer: 'write', isOver: true }, '종료된 이벤트입니다.', undefined],
  ['for one’s own news', { newsAnswer: 'write', isOwn: true }, '내가 등록한 이벤트입니다.', undefined],
  ['for a visit under way', { ...visit, status: 'in_progress' }, '참여 진행 중', undefined],
  ['for a visit that is proven', { ...visit, status: 'verified' }, '인증 완료 · 지급 대기', undefined],
  ['in a preview', { isPreview: true, isScrollEnd: true }, '+40P 적립하기', 'participate'],
  [
    'in a preview of what pays nothing',
    { isPreview: true, isScrollEnd: true, rewardPoint: 0 },
    '등록 단계로 돌아가기',
    'returnToRegistration',
  ],
  [
    'after a preview',
    { isPreview: true, isRecvPoint: true },
    '체험 완료 · 등록 단계로 돌아가기',
    'returnToRegistration',
  ],
  [
    'after the preview of a promotion',
    { ...election, isPreview: true, isRecvPoint: true },
    '체험 완료 · 등록 단계로 돌아가기',
    'returnToRegistration',
  ],
  [
    'after a practice',
    { ...election, isPractice: true, isRecvPoint: true },
    '체험 완료 · 후보 정보로 돌아가기',
    'leave',
  ],
  ['with a quiz of its own', { ...election, isScrollEnd: true }, '후보자를 알아보는 퀴즈', 'participate'],
  ['in practice', { isElectionQuiz: true, isPreview: true, isScrollEnd: true }, '이벤트 참여하기', 'participate'],
])('%s the button says "%4$s"', (_when, facts, text, action) =>
  expect(inlineButton({ ...quizEvent, ...facts })).toMatchObject({ text, ...(action && { action }) }),
);

test('a button that leads nowhere can not be pressed', () => {
  expect(inlineButton(quizEvent).action).toBeUndefined();
  expect(inlineButton({ ...quizEvent, ...visit, status: 'verified' }).action).toBeUndefined();
});

test('after the reward comes the menu, and the page of a shop that has none', () => {
  const menuItems = [
    { id: 'm1', name: '소금빵', price: 3000 },
    { id: 'm2', name: '식빵', price: 3000 },
  ];
  const event = readEvent({
    title: '소금빵 반값',
    productName: '소금빵',
    originPrice: 3000,
    salePrice: 1500,
    menuItems,
  });
  const promised = { name: '소금빵', unitPrice: 1500, discountPercent: 50 };
  expect(orderBoardOf(event, 7, false)).toMatchObject({
    name: 'CustomerKioskScreen',
    params: { menuItems: [promised, { name: '식빵', unitPrice: 3000 }], previewMode: false },
  });
  const bare = readEvent({ title: '소금빵 반값', salePrice: 1500 });
  expect(orderBoardOf(bare, 7, false)).toEqual({ name: 'MiniHomepage', params: { rmId: 7 } });
  expect(orderBoardOf(bare, null, true)).toMatchObject({
    params: { menuItems: [{ name: '소금빵 반값', price: 1500 }] },
  });
  expect(orderBoardOf(bare, null, false)).toBeNull();
  // What sells nothing has no product to stand in for a menu.
  const gathering = readEvent({ title: '빵 굽기 모임', adress: '정자로 5', isExceptProduct: true });
  expect(orderBoardOf(gathering, null, true)).toMatchObject({
    name: 'MiniHomepage',
    params: { previewData: { title: '빵 굽기 모임', address: '정자로 5' } },
  });
});

test.each([
  ['무료', 0, { name: '여성 커트', unitPrice: 0, discountPercent: 100, priceSource: 'advertiser_confirmed' }],
  ['', 0, { name: '여성 커트', unitPrice: 0, discountPercent: 100, priceSource: 'advertiser_confirmed' }],
  ['1+1', 25000, { name: '여성 커트 1+1', unitPrice: 25000, discountPercent: 0 }],
  ['2+1', 50000, { name: '여성 커트 2+1', unitPrice: 50000, discountPercent: 0 }],
])('the menu sells the product of a "%s" offer for %i won, as the event does', (label, salePrice, offer) => {
  const cut = { name: '여성 커트', price: 25000 };
  const row = { productName: cut.name, originPrice: 25000, salePrice, rm_promotion_label: label };
  const boardOf = (menuItems: object[]) => orderBoardOf(readEvent({ ...row, menuItems }), 7, true)?.params;
  const perm = { name: '펌', price: 70000 };
  expect(boardOf([perm, cut])).toMatchObject({
    menuItems: [{ name: '펌', unitPrice: 70000 }, offer],
    representativeMenuName: offer.name,
  });
  const { name, unitPrice: price } = offer;
  expect(boardOf([])).toMatchObject({ menuItems: [{ name, price }], representativeMenuName: name });
  expect(boardOf([perm])).toMatchObject({ menuItems: [{ name, price }, { name: '펌' }], representativeMenuName: name });
  // The shop has another price by now, and sells the item for it.
  expect(boardOf([{ ...cut, price: 27000 }])).toMatchObject({
    menuItems: [{ name: '여성 커트', unitPrice: 27000 }],
    representativeMenuName: '여성 커트',
  });
});
