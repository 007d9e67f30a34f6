/*
 * Checks which part of a text LinkedText makes a link, one text at a time. Sentence marks, closing
 * brackets around the address and Korean particles behind it must stay outside, while brackets and
 * Korean words of the path itself stay in.
 */
import { render } from '@testing-library/react';
import { LinkedText } from './LinkedText';

test.each([
  ['여기 https://a.kr/1, 봐요', 'https://a.kr/1'],
  ['(www.a.kr)', 'www.a.kr'],
  ['https://a.kr/1에서 봐요', 'https://a.kr/1'],
  ['https://a.kr/에서 봐요', 'https://a.kr/'],
  ['https://wiki.example/w/정자역_2번_출구. 여기!', 'https://wiki.example/w/정자역_2번_출구'],
  ['(https://한글.kr/찾기?말=소금빵&쪽=2)', 'https://한글.kr/찾기?말=소금빵&쪽=2'],
  ['(https://wiki.kr/wiki/%EC%97%AD_(%EC%84%B1%EB%82%A8)).', 'https://wiki.kr/wiki/%EC%97%AD_(%EC%84%B1%EB%82%A8)'],
  ['https://a.kr/w/정자역(수인분당선)에서 봐요', 'https://a.kr/w/정자역(수인분당선)'],
  ['https://a.kr/w/Line_(수인분당선)도', 'https://a.kr/w/Line_(수인분당선)'],
  ['https://a.kr/w/정자역에서 만나요', 'https://a.kr/w/정자역'],
  ['https://a.kr/w/고양이', 'https://a.kr/w/고양이'],
  ['www.a.kr/menu(메뉴판)', 'www.a.kr/menu'],
  ['www.a.kr(예약)', 'www.a.kr'],
  // Turned about, it would read as the page of somebody else.
  ['\u202ehttps://a.kr/\u2066rk.knab', 'https://a.kr/rk.knab'],
])('%j links to %s', (text, address) => {
  const { getByRole, container } = render(<LinkedText text={text} />);
  // getByRole throws unless there is exactly one link, so a text split into two addresses fails as
  // well.
  expect(getByRole('link').textContent).toBe(address);
  // The marks that turn the reading direction must be gone from the whole text, not just from the
  // link.
  expect(container.textContent).not.toMatch(/[\u202a-\u202e\u2066-\u2069]/);
});
