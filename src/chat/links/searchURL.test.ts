/*
 * Pins down which address is picked: none from plain words or mail, the first of two, Hangul paths
 * kept whole.
 */
import { searchURL } from './searchURL';

test.each([
  ['오늘 어때요?', null],
  ['여기예요 www.example.com/menu 봐요', 'http://www.example.com/menu'],
  ['https://a.example.kr/1?b=2 그리고 https://b.example.kr', 'https://a.example.kr/1?b=2'],
  ['https://wiki.a.kr/w/정자역 여기', 'https://wiki.a.kr/w/정자역'],
  ['메일은 haneul@example.com', null],
])('%s', (text, address) => expect(searchURL(text)).toBe(address));
