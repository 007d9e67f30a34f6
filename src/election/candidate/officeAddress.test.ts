/*
 * Covers splitting an office line into address and detail, joining it again, the street sent to
 * the map, and the order of refusals.
 */
import { formOf } from '@/eventForm/formFields';
import { officeLine, officeRefusal, partsOfOffice, streetOfOffice } from './officeAddress';

test('an office’s floor stands in the line of its address, and nowhere else', () => {
  // The split is at the first comma, and later parts are joined again: "3층, 301호" stays one
  // detail.
  const line = '경기도 성남시 분당구 정자일로 95, 3층, 301호';
  const { address, detail } = partsOfOffice(line);
  expect([address, detail, officeLine(address, detail)]).toEqual([
    '경기도 성남시 분당구 정자일로 95',
    '3층, 301호',
    line,
  ]);
  const official = '정자일로 95 (정자동, 파크뷰)';
  expect(partsOfOffice(officeLine(official, '3층'))).toEqual({ address: official, detail: '3층' });
  expect(partsOfOffice(official).detail).toBe('');
  // An empty address still keeps its detail, since ", 3층" splits into "" and "3층".
  expect(partsOfOffice(officeLine('', '3층'))).toEqual({ address: '', detail: '3층' });
});

test.each(['정자일로 95, 3층', '정자일로 95 3층', '정자일로 95 정자빌딩 502호', '정자일로 95'])(
  'the map is asked for the street of "%s"',
  (line) => expect(streetOfOffice(line)).toBe('정자일로 95'),
);

// Each row spoils one field of a complete office, so the refusal shown belongs to that field; the
// row without a change expects none.
test.each([
  [{ businessName: '' }, '후보자명을 입력해주세요.'],
  [{ coordinate: '' }, '다음 단계는 위치 좌표가 있어야 합니다. 우편번호 검색 또는 지도에서 위치를 지정해 주세요.'],
  [{ adress: '정자일로 95' }, '선거사무소 상세 주소를 입력해주세요.'],
  [{ phoneNumber: '010' }, '연락처를 입력해주세요.'],
  [{}, ''],
])('an office with %j: "%s"', (change, refusal) => {
  const office = { businessName: '김이웃', adress: '정자일로 95, 3층', phoneNumber: '031-700-0000' };
  expect(officeRefusal(formOf({ ...office, coordinate: { latitude: 37, longitude: 127 }, ...change }))).toBe(refusal);
});
