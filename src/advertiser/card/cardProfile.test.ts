import { enrichBusinessCardDisplayFields } from './cardProfile';

interface Expected {
  businessName: string;
  ownerName: string;
  phone: string;
  landlinePhone?: string;
  email?: string;
  homepage?: string;
  address?: string;
  businessNumber?: string;
  businessOpenDate?: string;
}

const CARDS: [string, string, Expected][] = [
  [
    'a shop with its owner',
    '하나상회\n김하나 대표\nM. 010-1234-5678\nT. 02)555-1234  F. 02)555-1235\n서울특별시 마포구 월드컵로 12, 1층\nhana@naver.com',
    {
      businessName: '하나상회',
      ownerName: '김하나',
      phone: '010-1234-5678',
      landlinePhone: '02-555-1234',
      email: 'hana@naver.com',
      address: '서울 마포구 월드컵로 12',
    },
  ],
  [
    'two columns, read across',
    '서울식당     대표 박서준\n서울 종로구 종로 33길 15     010 9876 5432',
    { businessName: '서울식당', ownerName: '박서준', phone: '010-9876-5432', address: '서울 종로구 종로 33길 15' },
  ],
  [
    'a company with a brand in capitals',
    'HANAFOOD\n(주)하나유통\n홍길동 대표이사\n010-1234-5678 / hong@hanafood.co.kr\nwww.hanafood.co.kr\n06234 서울특별시 강남구 테헤란로 123, 4층 401호',
    {
      businessName: '(주)하나유통 / HANAFOOD',
      ownerName: '홍길동',
      phone: '010-1234-5678',
      email: 'hong@hanafood.co.kr',
      homepage: 'www.hanafood.co.kr',
      address: '서울 강남구 테헤란로 123',
    },
  ],
  [
    'a company whose line goes on with its owner',
    '(주)다온건축 이도현 대표 010-2222-3333\n경기도 수원시 팔달구 정조로 825',
    {
      businessName: '(주)다온건축',
      ownerName: '이도현',
      phone: '010-2222-3333',
      address: '경기도 수원시 팔달구 정조로 825',
    },
  ],
  [
    '주식회사 behind the name, a name set wide',
    '푸른들 주식회사\n대표이사 : 최 유 나\n전화 031-123-4567\n팩스 031-123-4568',
    { businessName: '푸른들 주식회사', ownerName: '최유나', phone: '031-123-4567', landlinePhone: '031-123-4567' },
  ],
  [
    'an English card',
    'Blue Door Coffee\nHana Kim / Manager\n+82 10 4567 8901\nhello@bluedoor.kr\nbluedoor.kr',
    {
      businessName: 'Blue Door Coffee',
      ownerName: 'Hana Kim',
      phone: '010-4567-8901',
      email: 'hello@bluedoor.kr',
      homepage: 'bluedoor.kr',
    },
  ],
  [
    'a region and 스시 in the name',
    '부산 하나스시\n점장 정민수\n051-746-1234\n부산광역시 해운대구 구남로 24번길 8',
    {
      businessName: '부산 하나스시',
      ownerName: '정민수',
      phone: '051-746-1234',
      landlinePhone: '051-746-1234',
      address: '부산 해운대구 구남로 24번길 8',
    },
  ],
  [
    'the name first, then the shop',
    '김하나\n카페 온도\nMobile 01055556666\nInstagram instagram.com/cafe_ondo\n제주특별자치도 제주시 한림읍 한림로 300',
    {
      businessName: '카페 온도',
      ownerName: '김하나',
      phone: '010-5555-6666',
      homepage: 'instagram.com/cafe_ondo',
      address: '제주특별자치도 제주시 한림읍 한림로 300',
    },
  ],
  [
    'a hairdresser with a 070 number',
    '헤어살롱 미인\n원장 윤미인\n예약 070-4123-5678\n대구 중구 동성로2길 81 2층',
    {
      businessName: '헤어살롱 미인',
      ownerName: '윤미인',
      phone: '070-4123-5678',
      landlinePhone: '070-4123-5678',
      address: '대구 중구 동성로2길 81',
    },
  ],
  [
    'a registration certificate',
    '사업자등록증\n( 일반과세자 )\n등록번호 : 123-45-67890\n상 호 : 한빛분식\n성 명 : 강한빛\n개 업 연 월 일 : 2021 년 3 월 5 일\n사업장 소재지 : 인천광역시 부평구 부평대로 20\n사업의 종류 업태 음식점업 종목 분식',
    {
      businessName: '한빛분식',
      ownerName: '강한빛',
      phone: '',
      address: '인천 부평구 부평대로 20',
      businessNumber: '123-45-67890',
      businessOpenDate: '20210305',
    },
  ],
  [
    'a receipt',
    '영수증\n가맹점명: 종로3가 떡볶이\n대표자 오세훈  사업자번호 2018112345\n전화 0227651234\n승인번호 12345678',
    {
      businessName: '종로3가 떡볶이',
      ownerName: '오세훈',
      phone: '02-2765-1234',
      landlinePhone: '02-2765-1234',
      businessNumber: '201-81-12345',
    },
  ],
  [
    'nothing but contacts and a domain',
    '대표 한지민\n010-7777-8888\njm@moonbakery.com\nwww.moonbakery.com',
    {
      businessName: 'MOONBAKERY',
      ownerName: '한지민',
      phone: '010-7777-8888',
      email: 'jm@moonbakery.com',
      homepage: 'www.moonbakery.com',
    },
  ],
  [
    'a title written to the name, and dashes as readers see them',
    '김하나대표\n하나네일\n010—1111—3333',
    { businessName: '하나네일', ownerName: '김하나', phone: '010-1111-3333' },
  ],
  [
    'a name in both scripts',
    '서울시 강남구 논현로 508\n누리유통\n과장 Kim Minji 김민지\nT 02-2006-1234',
    {
      businessName: '누리유통',
      ownerName: '김민지',
      phone: '02-2006-1234',
      landlinePhone: '02-2006-1234',
      address: '서울시 강남구 논현로 508',
    },
  ],
  [
    'a trade in place of a title',
    'STARLIGHT STUDIO\n사진작가 강민호\nM 010 5544 3322\nE starlight.photo@gmail.com\n서울 성동구 성수이로 88, 지하 1층',
    {
      businessName: 'STARLIGHT STUDIO',
      ownerName: '강민호',
      phone: '010-5544-3322',
      email: 'starlight.photo@gmail.com',
      address: '서울 성동구 성수이로 88',
    },
  ],
  [
    'a company certificate with a second number',
    '사 업 자 등 록 증\n등록번호 : 220-88-12345\n법인명(단체명) : 주식회사 달빛소프트\n대 표 자 : 정다은\n개 업 연 월 일 : 2019 년 11 월 20 일   법인등록번호 : 110111-1234567\n사업장소재지 : 서울특별시 송파구 올림픽로 300, 15층 (신천동)',
    {
      businessName: '(주)달빛소프트',
      ownerName: '정다은',
      phone: '',
      address: '서울 송파구 올림픽로 300',
      businessNumber: '220-88-12345',
      businessOpenDate: '20191120',
    },
  ],
  [
    'a lot address and a slogan',
    '맛있는 하루를 굽습니다\n빵굽는마을\n대표이사 서지우 010.3333.4444\n서울 마포구 서교동 395-12',
    { businessName: '빵굽는마을', ownerName: '서지우', phone: '010-3333-4444', address: '서울 마포구 서교동 395-12' },
  ],
  [
    'a company name of several words',
    '주식회사 정자 상회\n김하나 대표\n010-1111-2222\nhana@chol.com',
    { businessName: '(주)정자 상회', ownerName: '김하나', phone: '010-1111-2222', email: 'hana@chol.com' },
  ],
  [
    '주식회사 on a line of its own, and a fax first',
    '주식회사\n하나유통\n대표 김하나\n팩스번호 02-555-1235\n전화 02-555-1234',
    { businessName: '(주)하나유통', ownerName: '김하나', phone: '02-555-1234', landlinePhone: '02-555-1234' },
  ],
  [
    'the owner in both scripts above a menu',
    '정자동 24시 해장국\nKIM MIN JUN\n국밥\n김민준\n010-1111-2222',
    { businessName: '정자동 24시 해장국', ownerName: '김민준', phone: '010-1111-2222' },
  ],
  [
    'a shop named after its street',
    '을지로 88\n대표 김하나\n서울 중구 을지로 88\n010-1111-2222',
    { businessName: '을지로 88', ownerName: '김하나', phone: '010-1111-2222', address: '서울 중구 을지로 88' },
  ],
  [
    'a certificate with labels set wide',
    '사업자등록증\n(일반과세자)\n등록번호 : 123-45-67890\n상        호 : 한빛분식\n성        명 : 이순신\n종목\n김밥',
    { businessName: '한빛분식', ownerName: '이순신', phone: '', businessNumber: '123-45-67890' },
  ],
  [
    'an address with its neighbourhood before the street',
    '한빛분식\n대표 홍길동\n서울 강남구 역삼동 테헤란로 123\n010-1234-5678',
    {
      businessName: '한빛분식',
      ownerName: '홍길동',
      phone: '010-1234-5678',
      address: '서울 강남구 역삼동 테헤란로 123',
    },
  ],
  [
    'a certificate with its values below the labels',
    '사업자등록증\n(일반과세자)\n상 호 (법인명)\n한빛분식\n성 명 (대표자)\n이순신\n업태\n음식점업\n종목\n김밥',
    { businessName: '한빛분식', ownerName: '이순신', phone: '' },
  ],
];

const NOTHING = { landlinePhone: '', email: '', homepage: '', address: '', businessNumber: '', businessOpenDate: '' };

test.each(CARDS)('%s', (_name, rawText, expected) => {
  expect(enrichBusinessCardDisplayFields({ rawText })).toMatchObject({ ...NOTHING, ...expected });
});

test('what the reader made out holds, but for the words that it writes for nothing', () => {
  const rawText = '대표 김하나\nwww.hanabakery.co.kr\n계좌 110-12-345678';
  const reading = { businessName: 'unknown', ownerName: '', businessNumber: '123-45-67890', rawText };
  expect(enrichBusinessCardDisplayFields(reading)).toMatchObject({
    businessName: 'HANABAKERY',
    businessNameSource: 'domain',
    ownerName: '김하나',
    businessNumber: '123-45-67890',
    needsVerification: false,
  });
  const nameOf = (businessName: string) => enrichBusinessCardDisplayFields({ ...reading, businessName }).businessName;
  expect(nameOf('서울식당')).toBe('서울식당');
  expect(nameOf('(주)하나 푸드 시스템')).toBe('(주)하나 푸드 시스템 / HANABAKERY');
});

test.each([
  ['only an owner', '김하나 대표'],
  ['an address for a name', '서울 중구 을지로 12'],
  ['a certificate without its date', '사업자등록증 상호: 하나식당\n대표자 김하나\n123-45-67890'],
  ['nothing', ''],
])('%s has to be looked at', (_name, rawText) =>
  expect(enrichBusinessCardDisplayFields({ rawText }).needsVerification).toBe(true),
);
