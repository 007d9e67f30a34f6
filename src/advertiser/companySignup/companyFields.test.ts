import { readForm, writeForm } from '@/eventForm/formFields';
import { changeCompany, companyRefusal, readCompany, resetAdvertiserInfo, withLink } from './companyFields';

const POINT = { latitude: 37.5665, longitude: 126.978 };

test('a company needs its name and its place on the map', () => {
  const refusals = [
    {},
    { businessName: '하늘분식' },
    { address: '정자일로 95', businessName: ' ' },
    { businessName: '하늘분식', point: POINT },
    { homepage: '하늘 분식' },
    { homepage: '@haneul_shop' },
  ].map((changes) => {
    changeCompany(changes);
    return companyRefusal(readCompany());
  });
  expect(refusals).toEqual([
    '상호명을 입력해 주세요.',
    '지도에서 위치를 선택해 주세요.',
    '상호명을 입력해 주세요.',
    '',
    '홈페이지를 확인해 주세요. 예: https://example.com 또는 @채널이름',
    '',
  ]);
});

test('a candidate’s promotion is none of a company’s registration, and outlasts the end of it', () => {
  resetAdvertiserInfo();
  writeForm({ businessName: '김이웃', adress: '정자일로 95' });
  expect(readCompany()).toMatchObject({ businessName: '', address: '' });
  changeCompany({ businessName: '하늘분식', address: '정자로 5' });
  expect(readForm()).toMatchObject({ businessName: '김이웃', adress: '정자일로 95' });
  resetAdvertiserInfo();
  expect(readForm()).toMatchObject({ businessName: '김이웃', adress: '정자일로 95' });
});

test('each promotional address keeps its place', () => {
  const third = withLink([], 2, 'c');
  expect(third).toEqual(['', '', 'c']);
  expect(withLink(withLink(third, 1, 'b'), 1, '')).toEqual(['', '', 'c']);
});
