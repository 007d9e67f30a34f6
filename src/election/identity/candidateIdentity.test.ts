import { resetForm, writeForm } from '@/eventForm/formFields';
import { forgetElectionPromotion } from '../registration/candidateDraft';
import { isAboutCandidate, isRegionUnclear, raceNamed, regionOfRace } from './candidateIdentity';
import { addKnown, beginWithKnown, changeElectionMeta, readElectionBundle } from './electionBundle';

const OFFICE = '경기도 성남시 분당구 정자일로 95';

test.each([
  ['', OFFICE, '경기도 성남시', '경기도', '성남시'],
  ['', '서울 종로구 세종대로 1', '서울특별시 종로구', '서울특별시', '종로구'],
  ['', '세종특별자치시 한누리대로 1', '세종특별자치시', '세종특별자치시', ''],
  ['', '정자역 5번 출구', '정자역 5번 출구', '', ''],
  ['', '분당구 정자일로 95', '경기도 성남시', '경기도', '성남시'],
  ['경기도 성남시', '부산광역시 해운대구 중동2로 11', '경기도 성남시', '경기도', '성남시'],
  ['성남시 분당구', OFFICE, '경기도 성남시 분당구', '경기도', '성남시'],
  ['성남', OFFICE, '경기도 성남시', '경기도', '성남시'],
  ['성남시장', OFFICE, '경기도 성남시', '경기도', '성남시'],
  ['분당', OFFICE, '경기도 성남시 분당구', '경기도', '성남시'],
  ['분당구 을', OFFICE, '경기도 성남시 분당구 을', '경기도', '성남시'],
  ['성남시라선거구', OFFICE, '경기도 성남시 라선거구', '경기도', '성남시'],
  ['라선거구', OFFICE, '경기도 성남시 라선거구', '경기도', '성남시'],
  ['경기도 성남시 제2선거구', '부산광역시 해운대구 중동2로 11', '경기도 성남시 제2선거구', '경기도', '성남시'],
  ['중구성동구갑', '서울 중구 퇴계로 1', '서울특별시 중구성동구 갑', '서울특별시', '중구성동구'],
  ['경기도지사', '경기도 수원시 팔달구 효원로 1', '경기도', '경기도', ''],
  ['강원도지사', '강원도 춘천시 중앙로 1', '강원특별자치도', '강원특별자치도', ''],
  ['경기도 교육감', '경기도 수원시 팔달구 효원로 1', '경기도', '경기도', ''],
  ['교육감', OFFICE, '경기도', '경기도', ''],
  ['서울시장', '서울 중구 세종대로 110', '서울특별시', '서울특별시', ''],
  ['서울시 중구', '서울 중구 세종대로 110', '서울특별시 중구', '서울특별시', '중구'],
  ['경기 성남', OFFICE, '경기도 성남시', '경기도', '성남시'],
  ['3층', OFFICE, '경기도 성남시', '경기도', '성남시'],
  ['광주시장', '경기도 광주시 행정타운로 50', '경기도 광주시', '경기도', '광주시'],
  ['시장', OFFICE, '경기도 성남시', '경기도', '성남시'],
  ['강남구갑 국회의원', '서울 강남구 테헤란로 1', '서울특별시 강남구 갑', '서울특별시', '강남구'],
  ['국회의원 후보 강남구갑', '서울 강남구 테헤란로 1', '서울특별시 강남구 갑', '서울특별시', '강남구'],
  ['강남갑', '서울 강남구 테헤란로 1', '서울특별시 강남구 갑', '서울특별시', '강남구'],
  ['분당갑', OFFICE, '경기도 성남시 분당구 갑', '경기도', '성남시'],
  ['국회의원 (강남구갑)', '서울 강남구 테헤란로 1', '서울특별시 강남구 갑', '서울특별시', '강남구'],
  ['강남갑 지역구', '서울 강남구 테헤란로 1', '서울특별시 강남구 갑', '서울특별시', '강남구'],
  ['대통령 후보', OFFICE, '전국', '', ''],
  [
    '전북도의원 전주시 제2선거구',
    '전북 전주시 완산구 효자로 225',
    '전북특별자치도 전주시 제2선거구',
    '전북특별자치도',
    '전주시',
  ],
  ['국회의원 분당을 예비후보', OFFICE, '경기도 성남시 분당구 을', '경기도', '성남시'],
  ['부산시장 후보', '부산광역시 해운대구 중동2로 11', '부산광역시', '부산광역시', ''],
  ['종로구 국회의원 예비후보', '서울 종로구 세종대로 1', '서울특별시 종로구', '서울특별시', '종로구'],
  ['국회의원', '서울 종로구 세종대로 1', '서울특별시 종로구', '서울특별시', '종로구'],
  ['서울시의원 강남구 제3선거구', '서울 강남구 테헤란로 1', '서울특별시 강남구 제3선거구', '서울특별시', '강남구'],
  ['도지사 후보', OFFICE, '경기도', '경기도', ''],
  ['성남시의원 비례대표', OFFICE, '경기도 성남시 비례대표', '경기도', '성남시'],
  ['성남시의원 성남시 바선거구', OFFICE, '경기도 성남시 바선거구', '경기도', '성남시'],
  ['성남시 제2선거구', '부산광역시 해운대구 중동2로 11', '경기도 성남시 제2선거구', '경기도', '성남시'],
  ['부산 해운대', OFFICE, '부산광역시 해운대구', '부산광역시', '해운대구'],
  ['양구군수', OFFICE, '강원특별자치도 양구군', '강원특별자치도', '양구군'],
  ['수원특례시장', OFFICE, '경기도 수원시', '경기도', '수원시'],
  // Younger than the table.
  ['인천광역시 제물포구', OFFICE, '인천광역시 제물포구', '인천광역시', '제물포구'],
  // The address leaves its province out.
  ['충청북도 청주시', '청주시 상당구 상당로 82', '충청북도 청주시', '충청북도', '청주시'],
  ['전라북도 전주시', '전주시 완산구 효자로 225', '전북특별자치도 전주시', '전북특별자치도', '전주시'],
  ['경상남도 창원시', '창원시 의창구 중앙대로 1', '경상남도 창원시', '경상남도', '창원시'],
  ['전라남도', '목포시 산정로 5', '전라남도', '전라남도', ''],
  ['제주특별자치도 제주시', '제주시 문연로 6', '제주특별자치도 제주시', '제주특별자치도', '제주시'],
  ['강원특별자치도 춘천시', '춘천시 중앙로 1', '강원특별자치도 춘천시', '강원특별자치도', '춘천시'],
  ['충북도 청주시', '청주시 상당구 상당로 82', '충청북도 청주시', '충청북도', '청주시'],
  // Something else stands beside the place.
  ['광역의원 성남시 제2선거구', OFFICE, '경기도 성남시 제2선거구', '경기도', '성남시'],
  ['기초의원 성남시 나선거구', OFFICE, '경기도 성남시 나선거구', '경기도', '성남시'],
  ['무소속 성남시장', OFFICE, '경기도 성남시', '경기도', '성남시'],
  ['무소속 부산 해운대', OFFICE, '부산광역시 해운대구', '부산광역시', '해운대구'],
  ['성남시 나선거구(정자동)', OFFICE, '경기도 성남시 나선거구', '경기도', '성남시'],
  ['성남시 분당구 정자동', OFFICE, '경기도 성남시 분당구', '경기도', '성남시'],
  ['여주·양평', '여주시 세종로 1', '경기도 여주시양평군', '경기도', '여주시양평군'],
  ['여주·평양', '청주시 상당구 상당로 82', '경기도 여주시', '경기도', '여주시'],
  ['여주시·양평군', OFFICE, '경기도 여주시양평군', '경기도', '여주시양평군'],
  ['고양 을', '경기도 고양시 덕양구 화중로 1', '경기도 고양시 을', '경기도', '고양시'],
  ['경기 김포갑', '경기도 김포시 중봉로 1', '경기도 김포시 갑', '경기도', '김포시'],
  ['고양일산동갑 선거구', '경기도 고양시 덕양구 화중로 1', '경기도 고양시 일산동구 갑', '경기도', '고양시'],
  ['제주시 제3선거구', '제주시 문연로 6', '제주특별자치도 제주시 제3선거구', '제주특별자치도', '제주시'],
  ['광주 갑', '경기도 광주시 행정타운로 50', '경기도 광주시 갑', '경기도', '광주시'],
  ['광주 남구 제1선거구', OFFICE, '광주광역시 남구 제1선거구', '광주광역시', '남구'],
  // In short, or as it is said.
  ...['성남시 라 선거구', '성남 라', '성남라', '성남시 (라)', '라선거구예요', '시의원 라'].map(
    (written): [string, string, string, string, string] => [
      written,
      OFFICE,
      '경기도 성남시 라선거구',
      '경기도',
      '성남시',
    ],
  ),
  ...['분당을이요', '분당乙', '분당구 을입니다', '분당을 국회의원 후보예요'].map(
    (written): [string, string, string, string, string] => [
      written,
      OFFICE,
      '경기도 성남시 분당구 을',
      '경기도',
      '성남시',
    ],
  ),
  ['도의원 성남6', OFFICE, '경기도 성남시 제6선거구', '경기도', '성남시'],
  // Each list of a party has voters of its own.
  ['비례대표', OFFICE, '비례대표', '', ''],
  ['국회의원 비례대표', OFFICE, '전국', '', ''],
  ['도의원 비례대표', OFFICE, '경기도 비례대표', '경기도', ''],
  // Without a place it is the office's.
  ['기초의원', OFFICE, '경기도 성남시', '경기도', '성남시'],
  ['고성군수', OFFICE, '경기도 성남시', '경기도', '성남시'],
])('the race in "%s" with its office at %s is in %s', (district, address, region, sdName, sggName) =>
  expect(regionOfRace(district, address)).toEqual({ region, sdName, sggName }),
);

test.each([
  ['', '3', '경기도'],
  ['성남', '10', '경기도'],
  ['', '4', '경기도 성남시'],
])('who writes "%s" and has chosen race %s stands in %s', (district, race, region) =>
  expect(regionOfRace(district, OFFICE, race).region).toBe(region),
);

test.each([
  // Who names no place stands where their office is, and reads that beneath the field.
  ...['기초의원', '정자동', '전국', '대통령 선거', '국회의원 보궐선거', '울산남구갑'].map(
    (written): [string, boolean] => [written, false],
  ),
  ['광역의원 성남시 제2선거구', false],
  // There are two.
  ['고성군수', true],
  ['강원 고성군수', false],
  ['성남시의원', false],
  ['대통령', false],
  ['3층', false],
  ['', false],
])('whoever writes "%s" is asked where they stand: %s', (written, isUnclear) =>
  expect(isRegionUnclear(written, OFFICE)).toBe(isUnclear),
);

test.each([
  ['성남시장', OFFICE, '4'],
  ['강남구갑 국회의원', '서울 강남구 테헤란로 1', '2'],
  ['서울시의원 강남구 제3선거구', '서울 강남구 테헤란로 1', '5'],
  ['부산시장 예비후보', '부산광역시 해운대구 중동2로 11', '3'],
  ['서울시장 후보', '서울 중구 세종대로 110', '3'],
  ['경기도지사', OFFICE, '3'],
  ['교육감', OFFICE, '10'],
  ['해운대구청장', '부산광역시 해운대구 중동2로 11', '4'],
  ['성남시의원', OFFICE, '6'],
  ['부산시의원', '부산광역시 해운대구 중동2로 11', '5'],
  ['분당구 을', OFFICE, '2'],
  ['분당갑', OFFICE, '2'],
  ['국회의원 (강남구갑)', '서울 강남구 테헤란로 1', '2'],
  ['강남갑 지역구', '서울 강남구 테헤란로 1', '2'],
  ['대통령', OFFICE, '1'],
  ['대통령 선거', OFFICE, '1'],
  ['전국', OFFICE, ''],
  ['서울시장 보궐선거', '서울 중구 세종대로 110', '3'],
  ['전북도의원 전주시 제2선거구', '전북 전주시 완산구 효자로 225', '5'],
  ['성남시 제2선거구', OFFICE, '5'],
  ['성남시라선거구', OFFICE, '6'],
  ['성남 라', OFFICE, '6'],
  ['성남6', OFFICE, '5'],
  // Any of several races may be meant.
  ['성남시 분당구', OFFICE, ''],
  ['성남시의원 비례대표', OFFICE, ''],
  ['시장', '정자역 5번 출구', ''],
  ['', OFFICE, ''],
])('"%s" with its office at %s is race "%s"', (district, address, race) =>
  expect(raceNamed(district, address)).toBe(race),
);

const candidate = {
  ...{ candidateName: '한누리', partyName: '푸른내일당', candidateAddress: OFFICE, districtName: '' },
  ...{ homepageUrl: '', officialYoutubeUrl: '', subYoutubeUrl: '' },
};
const official = { candidateName: '한누리', partyName: '푸른 내일당', region: '경기도 성남시', sgTypecode: '4' };

test.each<[string, object, boolean]>([
  ['the same in all', {}, true],
  ['standing for the whole province', { region: '경기도' }, true],
  ['standing in a part of the city', { region: '경기도 성남시라선거구' }, true],
  ['of another name', { candidateName: '한누림' }, false],
  ['of another party', { partyName: '새봄당' }, false],
  ['in another city', { region: '부산광역시 해운대구' }, false],
  ['in another race', { sgTypecode: '2' }, false],
])('a record of somebody %s', (_who, other, isSame) =>
  expect(isAboutCandidate({ ...official, ...other }, candidate, '4')).toBe(isSame),
);

describe('the candidate’s block', () => {
  const metaNow = () => readElectionBundle()?.election_meta;
  beforeEach(() => {
    resetForm();
    forgetElectionPromotion();
    writeForm({ businessName: '한누리', partyName: '푸른내일당', adress: OFFICE });
  });

  test('is completed by the commission’s data, which never take the place of what was entered', () => {
    addKnown({ ...official, huboId: '7', career: ['시의원'] });
    expect(metaNow()).toMatchObject({ partyName: '푸른내일당', sgTypecode: '4', huboId: '7', career: ['시의원'] });

    changeElectionMeta({ sgTypecode: '2', electionTypeCode: '2' });
    expect(metaNow()).toMatchObject({ sgTypecode: '2', electionTypeCode: '2' });
    expect(metaNow()).not.toHaveProperty('huboId');
  });

  test('says the race that the district tells, until the candidate chooses another', () => {
    writeForm({ detailAdress: '성남시장' });
    expect(metaNow()).toMatchObject({ sgTypecode: '4', electionType: '구·시·군의 장 후보' });
    changeElectionMeta({ sgTypecode: '6', electionTypeCode: '6' });
    expect(metaNow()).toMatchObject({ sgTypecode: '6', electionTypeCode: '6' });
  });

  test('calls everybody without a party by one word', () => {
    writeForm({ partyName: '정당 없음' });
    expect(metaNow()).toMatchObject({ partyName: '무소속' });
  });

  test('says nothing of a former candidate, and all of the one whose name was only mistyped for a while', () => {
    beginWithKnown({ ...official, huboId: '7' });
    writeForm({ businessName: '박이웃' });
    expect(metaNow()).toEqual({
      sgTypecode: '4',
      ...{ candidateName: '박이웃', partyName: '푸른내일당', necAddr: OFFICE },
      ...{ region: '경기도 성남시', regionName: '경기도 성남시', regionLabel: '경기도 성남시' },
      ...{ sdName: '경기도', sggName: '성남시' },
    });
    writeForm({ businessName: '한누리' });
    expect(metaNow()).toMatchObject({ huboId: '7' });
    writeForm({ businessName: '' });
    expect(metaNow()).toMatchObject({ candidateName: '' });
  });
});
