/** People who don't exist, in the offices of real places. */

const SURNAMES = [...'강고김남도류문박서송안오윤이임장정조차최하한'];
const NAMES = ['가람', '나래', '다온', '라온', '마루', '보람', '새벽', '아라', '온유', '이든', '지우', '하람', '해솔'];
const PARTIES = ['새봄당', '한빛당', '푸른내일당', '무소속'];

interface Office {
  code: string;
  election: string;
  position: (place: string) => string;
  places: string[];
}

const PROVINCES = [
  '서울특별시',
  '부산광역시',
  '대구광역시',
  '인천광역시',
  '광주광역시',
  '대전광역시',
  '울산광역시',
  '세종특별자치시',
  '경기도',
  '강원특별자치도',
  '충청북도',
  '충청남도',
  '전북특별자치도',
  '전라남도',
  '경상북도',
  '경상남도',
  '제주특별자치도',
];

const DISTRICTS = {
  서울특별시:
    '종로구 중구 용산구 성동구 광진구 동대문구 중랑구 성북구 강북구 도봉구 노원구 은평구 서대문구 마포구 양천구 강서구 구로구 금천구 영등포구 동작구 관악구 서초구 강남구 송파구 강동구',
  경기도:
    '성남시 수원시 용인시 고양시 화성시 부천시 안산시 남양주시 안양시 평택시 시흥시 파주시 의정부시 김포시 광주시 광명시 군포시 하남시 오산시 양주시 이천시 구리시 안성시 포천시 의왕시 여주시 동두천시 과천시 가평군 양평군 연천군',
};

const towns = Object.entries(DISTRICTS).flatMap(([province, names]) =>
  names.split(' ').map((name) => `${province} ${name}`),
);

const headOf = (place: string) => place.replace(/(특별자치시|특별시|광역시|시)$/, '시장').replace(/도$/, '도지사');

const OFFICES: Office[] = [
  { code: '3', election: 'metropolitanMayor', position: headOf, places: PROVINCES },
  {
    code: '4',
    election: 'municipalMayor',
    position: (place) =>
      (place.split(' ')[1] ?? '').replace(/시$/, '시장').replace(/구$/, '구청장').replace(/군$/, '군수'),
    places: towns,
  },
  { code: '10', election: 'education', position: (place) => `${place} 교육감`, places: PROVINCES },
  {
    code: '2',
    election: 'nationalAssembly',
    position: () => '국회의원',
    places: ['경기도 성남시', '인천광역시 계양구'],
  },
];

export const OFFICIALS = OFFICES.flatMap(({ code, election, position, places }, office) =>
  places.map((region, place) => ({
    id: `official-${code}-${place + 1}`,
    code,
    election,
    region,
    position: position(region),
    name: `${SURNAMES[(place * 5 + office * 7) % SURNAMES.length]}${NAMES[(place * 3 + office) % NAMES.length]}`,
    party: (election !== 'education' && PARTIES[(place + office) % PARTIES.length]) || '',
  })),
);

const pledge = (election: string, region: string, title: string, summary: string) => {
  const {
    name = '',
    position = '',
    party = '',
  } = OFFICIALS.find((official) => official.election === election && official.region === region) ?? {};
  return { id: `pledge-${election}-${region}`, election, region, name, position, party, title, summary };
};

/** What some of them have promised where the demonstration shops stand. */
export const PLEDGES = [
  pledge(
    'metropolitanMayor',
    '경기도',
    '심야 광역버스 20개 노선 신설',
    '막차가 끊긴 뒤에도 서울에서 집까지 갈 수 있습니다.',
  ),
  pledge('municipalMayor', '경기도 성남시', '탄천 산책로 야간 조명 확대', '정자동부터 수내동까지 밤길을 밝힙니다.'),
  pledge('education', '경기도', '초등 돌봄교실 저녁 8시까지', '맞벌이 가정의 아이가 학교에서 안전하게 기다립니다.'),
  pledge('nationalAssembly', '경기도 성남시', '골목 상권 임대료 상담소', '재계약을 앞둔 가게가 무료로 상담받습니다.'),
];
