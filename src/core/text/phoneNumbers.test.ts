import { formatPhoneDisplay, normalizePhone } from './phoneNumbers';

test.each([
  ['010-1234-5678', '01012345678'],
  ['+82 10-1234-5678', '01012345678'],
  ['+82 (0)10 1234 5678', '01012345678'],
  ['+82 2-123-4567', '021234567'],
  ['10 1234 5678', '01012345678'],
  ['1588-1234', '15881234'],
  [1012345678, '01012345678'], // a sheet or a card reader dropped the leading zero
  [null, ''],
])('%j is dialled %s', (value, digits) => expect(normalizePhone(value)).toBe(digits));

test.each([
  ['01012345678', '010-1234-5678'],
  ['0212345678', '02-1234-5678'],
  [' 031-123-4567 ', '031-123-4567'],
  ['0311234567', '031-123-4567'],
  ['031 123 4567', '031 123 4567'],
])('%j is shown as %s', (value, text) => expect(formatPhoneDisplay(value)).toBe(text));
