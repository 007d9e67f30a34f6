/*
 * Checks titles against the keyword groups: 협찬 outranks 중고, EXPO matches in capitals, and no match
 * means commercial.
 */
import { classifyEventType } from './eventType';

test.each([
  ['동네 재능기부 모임', 'public'],
  ['중고 협찬 행사', 'campaign'],
  ['겨울옷 팝니다', 'personal'],
  ['펫 EXPO 2027', 'campaign'],
  ['치킨 할인', 'commercial'],
  ['', 'commercial'],
])('"%s" is %s', (title, type) => expect(classifyEventType({ title, tag: null })).toBe(type));
