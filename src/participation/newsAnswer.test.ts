/*
 * Table test of the answer that readers may give to news. Each row passes through readEvent before
 * newsAnswerOf sees it, so the reading of raw fields is tested along with the choice.
 */
import { readEvent } from '@/event/eventRecord';
import { newsAnswerOf } from './newsAnswer';

const POST = { title: '아이 하원 도우미 구해요', isExceptProduct: true, reward_enabled: false, reward_point: 0 };
const NEIGHBOUR = { ...POST, businessName: '정자동 이웃', adress: '경기 성남시 분당구 정자동' };
const SHOP = { ...POST, businessName: '정자동빵집', adress: '경기 성남시 분당구 정자로 5' };
const CANDIDATE = { title: '김하늘 후보', election_mode: true, adress: '경기 성남시 분당구 정자로 5' };
const PHONE = { isInquirePhone: true, phoneNumber: '01012345678' };

// Rows spread a base first, so later keys win. The closed shop also takes chats, yet 'see_shop' is
// expected because the closed day is checked before chat; the neighbour's day off still gives
// 'write', as that check is for shops.
test.each([
  ['a neighbour by chat', { ...NEIGHBOUR, ...PHONE, isInquireChat: true }, 'write'],
  ['a neighbour by phone', { ...NEIGHBOUR, ...PHONE }, 'call'],
  ['a neighbour who has no page', NEIGHBOUR, 'unreachable'],
  ['a neighbour who has a day off', { ...NEIGHBOUR, title: '이번 주 모임은 쉽니다', isInquireChat: true }, 'write'],
  ['a shop by chat', { ...SHOP, isInquireChat: true }, 'write'],
  ['a shop by its page', SHOP, 'see_teller'],
  ['a closed shop', { ...SHOP, title: '화요일 쉽니다', isInquireChat: true }, 'see_shop'],
  ['a candidate by chat', { ...CANDIDATE, isInquireChat: true }, 'write'],
  ['a candidate who has no shop', CANDIDATE, 'unreachable'],
  ['nobody where a quiz is paid', { ...SHOP, reward_point: 40, isInquireChat: true }, null],
  ['nobody where something is sold', { ...SHOP, isExceptProduct: false, isInquireChat: true }, null],
])('news lead to %s', (_whom, row, answer) => expect(newsAnswerOf(readEvent(row))).toBe(answer));
