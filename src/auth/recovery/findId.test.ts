/*
 * Pins down how normalizeFoundLoginId turns a raw id and its type into what is shown, or into
 * null.
 */
import { normalizeFoundLoginId } from './findId';

// '1234' gives null because maskPhoneLoginId asks for 8 digits; an already masked number keeps its
// id empty.
test.each([
  ['010-1234-5678', undefined, { id: '01012345678', idType: 'phone', masked: '010-****-5678' }],
  [' 01012345678 ', 'phone', { id: '01012345678', idType: 'phone', masked: '010-****-5678' }],
  ['010-****-5678', 'maskedPhone', { id: '', idType: 'phone', masked: '010-****-5678' }],
  ['haneul@example.com', 'email', { id: 'haneul@example.com', idType: 'email', masked: '등록된 이메일 로그인' }],
  ['1234', 'phone', null],
  ['', 'maskedPhone', null],
])('the id %j of type %j is shown as %j', (id, type, found) => expect(normalizeFoundLoginId(id, type)).toEqual(found));
