import type { Coordinate } from '@/core/records/place';

const names = (text: string) => text.split(' ');

export interface Province {
  sido: string;
  short: string;
  centre: Coordinate;
  sigungu: string[];
}

/** All provinces with their districts, in the order in which pickers show them. */
export const KOREA_SIDO_SIGUNGU_TREE: Province[] = [
  {
    sido: '서울특별시',
    short: '서울',
    centre: { latitude: 37.5663, longitude: 126.9779 },
    sigungu: names(
      '종로구 중구 용산구 성동구 광진구 동대문구 중랑구 성북구 강북구 도봉구 노원구 은평구 서대문구 마포구 양천구 강서구 구로구 금천구 영등포구 동작구 관악구 서초구 강남구 송파구 강동구',
    ),
  },
  {
    sido: '부산광역시',
    short: '부산',
    centre: { latitude: 35.1796, longitude: 129.0756 },
    sigungu: names(
      '중구 서구 동구 영도구 부산진구 동래구 남구 북구 해운대구 사하구 금정구 강서구 연제구 수영구 사상구 기장군',
    ),
  },
  {
    sido: '대구광역시',
    short: '대구',
    centre: { latitude: 35.8714, longitude: 128.6014 },
    sigungu: names('중구 동구 서구 남구 북구 수성구 달서구 달성군 군위군'),
  },
  {
    sido: '인천광역시',
    short: '인천',
    centre: { latitude: 37.4563, longitude: 126.7052 },
    sigungu: names('중구 동구 미추홀구 연수구 남동구 부평구 계양구 서구 강화군 옹진군'),
  },
  {
    sido: '광주광역시',
    short: '광주',
    centre: { latitude: 35.1595, longitude: 126.8526 },
    sigungu: names('동구 서구 남구 북구 광산구'),
  },
  {
    sido: '대전광역시',
    short: '대전',
    centre: { latitude: 36.3504, longitude: 127.3845 },
    sigungu: names('동구 중구 서구 유성구 대덕구'),
  },
  {
    sido: '울산광역시',
    short: '울산',
    centre: { latitude: 35.5384, longitude: 129.3114 },
    sigungu: names('중구 남구 동구 북구 울주군'),
  },
  {
    sido: '세종특별자치시',
    short: '세종',
    centre: { latitude: 36.4801, longitude: 127.289 },
    sigungu: names('세종시'),
  },
  {
    sido: '경기도',
    short: '경기',
    centre: { latitude: 37.2752, longitude: 127.0095 },
    sigungu: names(
      '수원시 성남시 고양시 용인시 부천시 안산시 안양시 남양주시 화성시 평택시 의정부시 시흥시 파주시 김포시 광명시 광주시 군포시 하남시 오산시 이천시 안성시 양주시 구리시 포천시 의왕시 여주시 연천군 가평군 양평군 동두천시 과천시',
    ),
  },
  {
    sido: '강원특별자치도',
    short: '강원',
    centre: { latitude: 37.8228, longitude: 128.1555 },
    sigungu: names(
      '춘천시 원주시 강릉시 동해시 태백시 속초시 삼척시 홍천군 횡성군 영월군 평창군 정선군 철원군 화천군 양구군 인제군 고성군 양양군',
    ),
  },
  {
    sido: '충청북도',
    short: '충북',
    centre: { latitude: 36.6357, longitude: 127.4915 },
    sigungu: names('청주시 충주시 제천시 보은군 옥천군 영동군 증평군 진천군 괴산군 음성군 단양군'),
  },
  {
    sido: '충청남도',
    short: '충남',
    centre: { latitude: 36.6588, longitude: 126.6728 },
    sigungu: names(
      '천안시 공주시 보령시 아산시 서산시 논산시 계룡시 당진시 금산군 부여군 서천군 청양군 홍성군 예산군 태안군',
    ),
  },
  {
    sido: '전북특별자치도',
    short: '전북',
    centre: { latitude: 35.7175, longitude: 127.153 },
    sigungu: names('전주시 군산시 익산시 정읍시 남원시 김제시 완주군 진안군 무주군 장수군 임실군 순창군 고창군 부안군'),
  },
  {
    sido: '전라남도',
    short: '전남',
    centre: { latitude: 34.8161, longitude: 126.463 },
    sigungu: names(
      '목포시 여수시 순천시 나주시 광양시 담양군 곡성군 구례군 고흥군 보성군 화순군 장흥군 강진군 해남군 영암군 무안군 함평군 영광군 장성군 완도군 진도군 신안군',
    ),
  },
  {
    sido: '경상북도',
    short: '경북',
    centre: { latitude: 36.5759, longitude: 128.5057 },
    sigungu: names(
      '포항시 경주시 김천시 안동시 구미시 영주시 영천시 상주시 문경시 경산시 의성군 청송군 영양군 영덕군 청도군 고령군 성주군 칠곡군 예천군 봉화군 울진군 울릉군',
    ),
  },
  {
    sido: '경상남도',
    short: '경남',
    centre: { latitude: 35.2383, longitude: 128.6924 },
    sigungu: names(
      '창원시 진주시 통영시 사천시 김해시 밀양시 거제시 양산시 의령군 함안군 창녕군 고성군 남해군 하동군 산청군 함양군 거창군 합천군',
    ),
  },
  {
    sido: '제주특별자치도',
    short: '제주',
    centre: { latitude: 33.4996, longitude: 126.5312 },
    sigungu: names('제주시 서귀포시'),
  },
];

/** The districts of cities. People leave the city out before them: "분당구 정자일로 95". */
const CITY_DISTRICTS: Record<string, string[]> = {
  수원시: names('장안구 권선구 팔달구 영통구'),
  성남시: names('수정구 중원구 분당구'),
  고양시: names('덕양구 일산동구 일산서구'),
  용인시: names('처인구 기흥구 수지구'),
  부천시: names('원미구 소사구 오정구'),
  안산시: names('상록구 단원구'),
  안양시: names('만안구 동안구'),
  화성시: names('만세구 효행구 병점구 동탄구'),
  청주시: names('상당구 서원구 흥덕구 청원구'),
  천안시: names('동남구 서북구'),
  전주시: names('완산구 덕진구'),
  포항시: names('남구 북구'),
  창원시: names('의창구 성산구 마산합포구 마산회원구 진해구'),
};

/** Cities as people name them: 수원. */
export const SHORT_CITIES = KOREA_SIDO_SIGUNGU_TREE.flatMap(({ sigungu }) =>
  sigungu.filter((name) => /^..+시$/.test(name)).map((name) => name.slice(0, -1)),
);
const PROVINCES = KOREA_SIDO_SIGUNGU_TREE.map(({ short }) => short).join('|');
const CITIES = SHORT_CITIES.join('|');
/** 광주 is a town only behind 경기. */
const SHORT_CITY = new RegExp(`(?<=^(?:\\S+도|${PROVINCES})\\s+|^(?!${PROVINCES}))(?:${CITIES})(?=\\s|$)`);
const RUN_TOGETHER = new RegExp(
  `(?<=^(?:(?:\\S+도|${PROVINCES})\\s*)?(?:${PROVINCES}|${CITIES})시)(?=[가-힣]+[구읍면동]\\s)`,
);

/** "수원 정조로 800" and "성남시분당구 정자일로 95" as the map knows them. */
export const withWholeCity = (address: string): string =>
  address.replace(RUN_TOGETHER, ' ').replace(SHORT_CITY, '$&시');

const DISTRICT_PATHS = KOREA_SIDO_SIGUNGU_TREE.flatMap(({ sido, sigungu }) =>
  sigungu.flatMap((name) => [
    { name, above: [sido] },
    ...(CITY_DISTRICTS[name] ?? []).map((part) => ({ name: part, above: [sido, name] })),
  ]),
);

/** The districts that are called so, each behind what it lies in: 분당 is 분당구 of 성남시 in 경기도. */
export const districtsCalled = (name: string): string[][] =>
  DISTRICT_PATHS.filter(({ name: whole }) => whole === name || (whole.length > 2 && whole.slice(0, -1) === name)).map(
    ({ name: whole, above }) => [...above, whole],
  );

/** What a district lies in, the province first: 분당구 in 경기도 and 성남시. Empty where several have one of that name. */
export function placesAbove(district: string): string[] {
  const [found, ...others] = DISTRICT_PATHS.filter(({ name }) => name === district);
  return found && others.length === 0 ? found.above : [];
}
