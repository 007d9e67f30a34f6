/*
 * Pins what is masked and what stays as typed: 011 numbers, an @ without a dotted domain, and
 * identifiers that follow an underscore or have no value.
 */
import { redactCommunityText } from './socialPreview';

test.each([
  ['010-1234-5678로 주세요', '[전화번호 숨김]로 주세요'],
  ['010 123 4567, 01012345678', '[전화번호 숨김], [전화번호 숨김]'],
  ['01012345678901', '[전화번호 숨김]901'],
  ['011-1234-5678', '011-1234-5678'],
  ['SKY@QUILLORA.KR 또는 sky@home', '[이메일 숨김] 또는 sky@home'],
  ['internal_id=42 확인', '[내부 식별자 숨김] 확인'],
  ['FIXTURE ID : \n a1 끝', '[내부 식별자 숨김] 끝'],
  ['my_internal_id=42, internal id: ', 'my_internal_id=42, internal id: '],
])('"%s" is shown as "%s"', (text, shown) => expect(redactCommunityText(text)).toBe(shown));
