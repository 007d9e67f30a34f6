/*
 * Builds the sandbox's register of shops without chance, so that the same tables give the same
 * shops at every start. Two text tables become trades, and three makers turn these into shops: the
 * ones in BUSINESSES, the ones around Jeongja station and the ones in other towns. For the last
 * two, a shop's place in its list settles its spot, id and phone; its place in the joined list
 * then settles the day, views and rate. A name added in the middle of a table therefore changes
 * the shops after it. SHOPS is put together once, when the module loads.
 */
import { BUSINESSES, type Business } from './businesses.ts';

/** A shop as the public register of stores lists it. */
export interface Shop {
  /**
   * Each maker counts in a range of its own: from 190000 for shops with events, from 200000 in
   * steps of 37 around Jeongja, and under MA0102 from 300000 in steps of 41 elsewhere.
   */
  id: string;
  name: string;
  /**
   * One object shared by all shops of the trade, so a change to it through one shop would show in
   * the others.
   */
  trade: Trade;
  province: string;
  district: string;
  /**
   * Empty for a shop with events whose address names none of the STREETS.
   */
  town: string;
  roadAddress: string;
  latitude: number;
  longitude: number;
  /**
   * Empty where the register has no number, so it has to be checked before it is shown or dialled.
   */
  phone: string;
  /**
   * Only shops with events bring these along; the other two makers leave the field out.
   */
  hours?: [string, string];
}

/** What members can put the shops in order by. */
interface Standing {
  /** The day on which the shop came into the register. */
  listedOn: string;
  /**
   * From 0 to 900.
   */
  views: number;
  /** Percent that paying with the local currency saves; 0 where it isn't taken. */
  localCurrencyRate: number;
}

interface Trade {
  category: string;
  major: [code: string, name: string];
  middle: [code: string, name: string];
  /**
   * Its code begins with that of the middle step: I20101 belongs to I201.
   */
  minor: [code: string, name: string];
  /**
   * Names of shops in TRADES, but keys of BUSINESSES in TRADES_WITH_EVENTS. It must hold no spaces
   * around its commas, as nothing trims the parts.
   */
  names: string[];
}

/** Category, code and name of the trade in three steps, and who is in it around Jeongja station. */
const TRADES = `
food            I2 음식|I201 한식|I20101 백반/한정식|정자백반,느티나무밥상,한술식당,어머니손맛
food            I2 음식|I201 한식|I20107 족발/보쌈|장터보쌈,탄천족발,야들족발
food            I2 음식|I201 한식|I20103 냉면/밀면|평안면옥,여울냉면,동치미막국수
food            I2 음식|I202 중식|I20201 중국집|금룡반점,홍복각,마라공방
food            I2 음식|I203 일식|I20303 일식 면 요리|우동한그릇,멘야가을,소바마을
food            I2 음식|I210 기타 간이|I21001 빵/도넛|밀과소금,오늘의식빵,도넛구멍
food            I2 음식|I210 기타 간이|I21007 김밥/만두/분식|또와김밥,엄지분식,만두빚는날,떡볶이연구소
food            I2 음식|I212 비알코올|I21201 카페|커피하는집,모퉁이커피,구름다방,공원앞커피,디저트온도
food            I2 음식|I211 주점|I21103 생맥주 전문|퇴근맥주,노가리골목,별빛호프
shopping        G2 소매|G209 섬유·의복·신발|G20901 여성 의류|옷장산책,미담의류,디어린넨
shopping        G2 소매|G209 섬유·의복·신발|G20906 신발|편한발걸음,구두수선과신발,하루운동화
shopping        G2 소매|G212 안경·정밀기기|G21202 안경렌즈|밝은세상안경,가온안경
shopping        G2 소매|G214 장식품|G21402 액세서리/잡화|소소한잡화점,은방울공예
shopping        G2 소매|G204 종합 소매|G20404 슈퍼마켓|느티슈퍼,정자식자재마트
life            S2 수리·개인|S208 세탁|S20802 세탁소|흰구름세탁,정자크린세탁,아파트세탁소
life            S2 수리·개인|S210 기타 개인|S21002 옷 수선|바늘과실,꼼꼼수선
life            G2 소매|G216 꽃·식물|G21601 꽃집|수국이피면,초록손화원
life            N1 시설관리·임대|N102 청소·방제|N10201 청소 서비스|반짝홈클린,새집같이청소
life            S2 수리·개인|S203 생활용품 수리|S20304 가전 수리|고쳐쓰는집,한빛가전수리
health          Q1 보건의료|Q102 의원|Q10201 내과/소아과 의원|햇살소아과의원,정자속편한내과의원
health          Q1 보건의료|Q102 의원|Q10209 치과의원|고른이치과의원,분당미소치과의원
health          G2 소매|G215 의약·화장품|G21501 약국|정자온누리약국,느티약국,역앞약국
health          S2 수리·개인|S207 이용·미용|S20701 미용실|머리하는날,살롱드봄,오늘헤어,단골이발관
health          S2 수리·개인|S207 이용·미용|S20703 네일숍|손끝네일,네일정원
health          R1 예술·스포츠|R103 스포츠 서비스|R10307 헬스장|튼튼헬스,정자요가원
education       P1 교육|P105 일반 교육|P10501 입시·교과학원|수내수학학원,깊은국어학원,바른영어학원
education       P1 교육|P106 기타 교육|P10604 음악학원|도레미음악학원,건반위의하루
education       P1 교육|P106 기타 교육|P10613 태권도/무술학원|분당태권도장,한얼검도관
education       R1 예술·스포츠|R102 도서관·독서실|R10202 독서실/스터디 카페|조용한스터디카페,집중독서실
real_estate     L1 부동산|L102 부동산 서비스|L10203 부동산 중개/대리업|정자역공인중개사,느티마을공인중개사,탄천뷰공인중개사,상가전문공인중개사
real_estate     L1 부동산|L102 부동산 서비스|L10201 주거용 건물 관리|편한집관리,우리단지관리
real_estate     L1 부동산|L102 부동산 서비스|L10204 부동산 투자 자문|동네부동산상담소,첫집길잡이
mobility        S2 수리·개인|S201 자동차 수리·세차|S20101 자동차 정비소|정자카센터,믿음자동차정비,달림오토정비
mobility        S2 수리·개인|S201 자동차 수리·세차|S20104 자동차 세차장|물방울손세차,새차같은세차장
mobility        G2 소매|G203 자동차 부품|G20301 타이어 판매|둥근타이어,분당타이어센터
mobility        N1 시설관리·임대|N109 운송장비 대여|N10901 자동차 대여|하루렌터카
leisure_culture R1 예술·스포츠|R104 유원지·오락|R10407 노래방|한소절노래연습장,마이크노래방
leisure_culture R1 예술·스포츠|R104 유원지·오락|R10408 PC방|번개PC방,정자역PC방
leisure_culture N1 시설관리·임대|N108 여행사|N10801 여행사|느린걸음여행사,주말여행상담소
leisure_culture G2 소매|G213 서적·문구|G21301 서점|골목서점,그림책다락
leisure_culture R1 예술·스포츠|R101 창작·예술|R10101 공예 공방|흙손도예공방,가죽한땀공방
professional_services M1 과학·기술|M103 법무|M10302 법무사|바른길법무사사무소,정자등기법무사
professional_services M1 과학·기술|M104 회계·세무|M10402 세무사|든든세무회계,사장님세무사무소
professional_services M1 과학·기술|M106 경영 컨설팅|M10601 경영 컨설팅업|작은가게연구소,창업길잡이컨설팅
professional_services M1 과학·기술|M111 기술 서비스|M11101 건축 설계|여백건축사사무소,햇빛건축설계
pet             S2 수리·개인|S210 기타 개인|S21005 반려동물 미용|복실미용실,꼬리살랑,댕댕살롱
pet             Q1 보건의료|Q201 수의업|Q20101 동물병원|정자동물병원,다정한동물병원
pet             G2 소매|G220 반려동물|G22001 반려동물용품|멍냥상점,산책가방,고양이발바닥
it_telecom      S2 수리·개인|S202 컴퓨터·통신 수리|S20201 컴퓨터 수리|느려진컴퓨터,정자컴닥터,노트북병원
it_telecom      G2 소매|G208 가전·통신|G20803 핸드폰 소매|모두의통신,정직한휴대폰,우리동네통신
it_telecom      M1 과학·기술|M107 정보 서비스|M10702 소프트웨어 개발|점심개발사,탄천소프트
construction_tools G2 소매|G210 철물·건설자재|G21001 철물/공구|정자철물,만물공구,못과망치
construction_tools G2 소매|G210 철물·건설자재|G21003 페인트/벽지|무지개페인트,새벽지마을
construction_tools N1 시설관리·임대|N104 실내 건축|N10401 실내 인테리어|하얀집인테리어,손끝인테리어,욕실고치는집
other           N1 시설관리·임대|N110 개인·가정용품 대여|N11003 가정용품 대여|빌려쓰는창고,파티소품대여
other           M1 과학·기술|M112 기타 전문|M11203 번역/통역|한줄번역,다리통역
other           S2 수리·개인|S211 예식·장례|S21101 예식장|작은결혼식장,들꽃예식
other           N1 시설관리·임대|N111 사무 지원|N11101 복사/인쇄|빠른인쇄복사,문서작업실
`;

/** A street in the order of its house numbers, with the point where it begins and the one where it ends. */
const STREETS: [name: string, town: string, from: [number, number], to: [number, number], lastNumber: number][] = [
  ['정자일로', '정자동', [37.3596, 127.1068], [37.3722, 127.1057], 190],
  ['성남대로', '정자동', [37.3588, 127.1086], [37.3738, 127.1118], 393],
  ['느티로', '정자동', [37.3652, 127.1098], [37.3689, 127.1176], 87],
  ['불정로', '정자동', [37.367, 127.1032], [37.3657, 127.1236], 166],
  ['정자로', '정자동', [37.3679, 127.1062], [37.3711, 127.1108], 64],
  ['백현로', '정자동', [37.3719, 127.1096], [37.3702, 127.1226], 148],
  ['내정로', '수내동', [37.3722, 127.1108], [37.3798, 127.1238], 173],
  ['수내로', '수내동', [37.3758, 127.1152], [37.3792, 127.1203], 74],
  ['황새울로', '서현동', [37.3812, 127.1128], [37.3848, 127.1242], 360],
  ['미금일로', '구미동', [37.3482, 127.1061], [37.3556, 127.1075], 154],
];

/** Other towns, with the name that their shops put in front of their own. */
const ELSEWHERE: [
  short: string,
  province: string,
  district: string,
  town: string,
  road: string,
  at: [number, number],
][] = [
  ['역삼', '서울특별시', '강남구', '역삼동', '테헤란로', [37.5006, 127.0364]],
  ['연남', '서울특별시', '마포구', '연남동', '동교로', [37.5627, 126.9257]],
  ['혜화', '서울특별시', '종로구', '혜화동', '대학로', [37.5826, 127.0019]],
  ['해운대', '부산광역시', '해운대구', '중동', '해운대로', [35.1631, 129.1636]],
  ['전포', '부산광역시', '부산진구', '전포동', '전포대로', [35.1553, 129.0651]],
  ['동인', '대구광역시', '중구', '동인동', '국채보상로', [35.8703, 128.6024]],
  ['송도', '인천광역시', '연수구', '송도동', '컨벤시아대로', [37.3897, 126.6441]],
  ['동명', '광주광역시', '동구', '동명동', '동명로', [35.1502, 126.9264]],
  ['둔산', '대전광역시', '서구', '둔산동', '대덕대로', [36.3515, 127.3781]],
  ['강릉', '강원특별자치도', '강릉시', '교동', '경강로', [37.7645, 128.8993]],
  ['전주', '전북특별자치도', '전주시', '풍남동', '태조로', [35.8147, 127.1526]],
  ['제주', '제주특별자치도', '제주시', '연동', '신대로', [33.4889, 126.4983]],
];
/**
 * It also goes into the running number of every shop elsewhere: another value changes trades, ids
 * and phones from the second town on, not just how many shops there are.
 */
const SHOPS_ELSEWHERE = 7;

/**
 * Takes one line of a table apart: the first run of blanks ends the category, and bars part the
 * three steps and the names. The blanks that align the columns are thus free to vary.
 */
function readTrade(line: string): Trade {
  const [, category = '', rest = ''] = /^(\S+)\s+(.*)$/.exec(line) ?? [];
  const [major = '', middle = '', minor = '', names = ''] = rest.split('|');
  // Cuts at the first blank only, so "I210 기타 간이" gives the code I210 and the name "기타 간이". A step
  // needs that blank: without it, the code would lose its last letter.
  const coded = (text: string): [string, string] => [
    text.slice(0, text.indexOf(' ')),
    text.slice(text.indexOf(' ') + 1),
  ];
  return { category, major: coded(major), middle: coded(middle), minor: coded(minor), names: names.split(',') };
}

/**
 * The trim matters: the line breaks next to the backticks would otherwise become two trades
 * without category or code. The order of the lines counts too, since shops elsewhere pick their
 * trade by its position.
 */
const trades = TRADES.trim().split('\n').map(readTrade);

/** Spreads anything evenly without a visible pattern, and the same way at every start. */
const spread = (index: number) => (index * 0.618034) % 1;

/**
 * Names that tie a shop to the neighbourhood: shopsElsewhere passes over 정자백반 but may use 한술식당.
 * Without the flag "g", test keeps no position between calls, so one expression can serve all
 * names.
 */
const LOCAL_NAME = /정자|분당|수내|탄천|느티/;

/**
 * Steps of 7 from 1000, cut to four digits: index 3 gives 1021, and index 1286 reaches 10002,
 * which becomes 0002. No number comes twice within 10000 indices.
 */
const phone = (area: string, index: number) => `${area}-555-${String(1000 + index * 7).slice(-4)}`;

function shopsAroundJeongja(): Shop[] {
  // Flattened first, so that the index runs through the names of all trades and not anew in each.
  // Neighbours in a trade thereby land on different streets.
  return trades
    .flatMap((trade) => trade.names.map((name) => ({ trade, name })))
    .map(({ trade, name }, index) => {
      const [road, town, from, to, lastNumber] = STREETS[index % STREETS.length] as (typeof STREETS)[number];
      // How far down the street the shop lies, from 0 to just under 1. House number and
      // coordinates both come from it, so they agree: index 1 is 0.618 of the way along 성남대로,
      // which gives 1 + round(0.618 × 393) = 244.
      const along = spread(index);
      // Up to 0.0003 degrees, some 30 metres, off the straight line between the street's ends. It
      // is added to the latitude and taken from the longitude, which moves the shop diagonally.
      // The factor 7 keeps it from following the position along the street.
      const aside = (spread(index * 7) - 0.5) * 0.0006;
      return {
        id: `MA0101-${200_000 + index * 37}`,
        name,
        trade,
        province: '경기도',
        district: '성남시 분당구',
        town,
        roadAddress: `경기도 성남시 분당구 ${road} ${1 + Math.round(along * lastNumber)}`,
        latitude: from[0] + (to[0] - from[0]) * along + aside,
        longitude: from[1] + (to[1] - from[1]) * along - aside,
        // Not every shop has its number in the register.
        phone: index % 5 === 3 ? '' : phone('031', index),
      };
    });
}

function shopsElsewhere(): Shop[] {
  return ELSEWHERE.flatMap(([short, province, district, town, road, at], place) =>
    Array.from({ length: SHOPS_ELSEWHERE }, (_, index) => {
      // Runs on across the towns, from 0 to 83, while the index starts again at 0 in each of them.
      const number = place * SHOPS_ELSEWHERE + index;
      // 5 and the 58 trades have no common factor, so any 58 numbers in a row meet every trade
      // once. Number 8, the second shop in 연남, takes trades[40], the craft workshops, and becomes
      // "연남 가죽한땀공방" at house number 12 + 17 = 29.
      const trade = trades[(number * 5) % trades.length] as Trade;
      const names = trade.names.filter((name) => !LOCAL_NAME.test(name));
      // The spot lies within 0.006 degrees of the town's point each way. Longitude spreads three
      // times the number, as the same value for both would line the shops up on a diagonal.
      return {
        id: `MA0102-${300_000 + number * 41}`,
        name: `${short} ${names[index % names.length]}`,
        trade,
        province,
        district,
        town,
        roadAddress: `${province} ${district} ${road} ${12 + index * 17}`,
        latitude: at[0] + (spread(number) - 0.5) * 0.012,
        longitude: at[1] + (spread(number * 3) - 0.5) * 0.012,
        phone: phone('070', number),
      };
    }),
  );
}

/** The same of the shops that have events, which are known by their own names. */
const TRADES_WITH_EVENTS = `
food            I2 음식|I210 기타 간이|I21001 빵/도넛|bakery
food            I2 음식|I212 비알코올|I21201 카페|cafe
food            I2 음식|I201 한식|I20109 국/탕/찌개류|soup
food            I2 음식|I203 일식|I20301 일식 회/초밥|sushi
food            I2 음식|I210 기타 간이|I21006 치킨|chicken
food            I2 음식|I210 기타 간이|I21003 피자|pizza
food            I2 음식|I210 기타 간이|I21004 버거|burger
food            I2 음식|I210 기타 간이|I21008 아이스크림/빙수|gelato
food            G2 소매|G205 음·식료품|G20506 과일/채소|citrus
shopping        G2 소매|G212 안경·정밀기기|G21202 안경렌즈|glasses
life            G2 소매|G216 꽃·식물|G21601 꽃집|flowers
life            S2 수리·개인|S208 세탁|S20802 세탁소|laundry
health          S2 수리·개인|S207 이용·미용|S20701 미용실|hair
health          S2 수리·개인|S207 이용·미용|S20703 네일숍|nails
health          R1 예술·스포츠|R103 스포츠 서비스|R10307 헬스장|gym,pilates
education       P1 교육|P105 일반 교육|P10501 입시·교과학원|academy
mobility        S2 수리·개인|S203 생활용품 수리|S20302 자전거 수리|bicycle
leisure_culture G2 소매|G213 서적·문구|G21301 서점|books
leisure_culture R1 예술·스포츠|R103 스포츠 서비스|R10312 수상 레저|surf
professional_services M1 과학·기술|M113 사진 촬영|M11301 사진관|photo
pet             S2 수리·개인|S210 기타 개인|S21005 반려동물 미용|pet
it_telecom      S2 수리·개인|S202 컴퓨터·통신 수리|S20202 핸드폰 수리|phones
other           S2 수리·개인|S201 협회·단체|S20102 상인회|merchants
`;

/** Whoever registers events is in the register as well. */
function shopsWithEvents(): Shop[] {
  // Here the names are keys, and one line may serve several businesses, as "gym,pilates" does.
  const tradesWithEvents = TRADES_WITH_EVENTS.trim().split('\n').map(readTrade);
  // The key finds the trade. A new business needs its key in TRADES_WITH_EVENTS, because the cast
  // to Trade would let an undefined one through unnoticed.
  return Object.entries<Business>(BUSINESSES).map(([key, business], index) => {
    const [province = '', ...rest] = business.adress.split(' ');
    // Keeps the words that end like a city, county or district: "경기도 성남시 분당구 정자일로 1" gives "성남시
    // 분당구", and an address in Seoul gives its 구 alone.
    const district = rest.filter((word) => /[시군구]$/.test(word)).join(' ');
    return {
      id: `MA0101-${190_000 + index}`,
      name: business.name,
      trade: tradesWithEvents.find(({ names }) => names.includes(key)) as Trade,
      province,
      district,
      town: STREETS.find(([road]) => business.adress.includes(road))?.[1] ?? '',
      roadAddress: business.adress,
      latitude: business.latitude,
      longitude: business.longitude,
      phone: business.phone,
      hours: business.hours,
    };
  });
}

/**
 * Works from the place in the joined list. Index 1 gives month 1 + floor(0.798 × 12) = 10 and day
 * 11, round(0.090 × 900) = 81 views and a rate of 5 + 1 × 5 = 10. Days stay between 10 and 27, so
 * they have two digits and exist in every month. One shop in four takes the local currency, at 5,
 * 10 or 15 percent.
 */
function standingOf(index: number): Standing {
  const month = 1 + Math.floor(spread(index * 11) * 12);
  return {
    listedOn: `${index % 3 === 0 ? 2026 : 2025}-${String(month).padStart(2, '0')}-${10 + (index % 18)}`,
    views: Math.round(spread(index * 5) * 900),
    localCurrencyRate: index % 4 === 1 ? 5 + (index % 3) * 5 : 0,
  };
}

/**
 * The order counts: another business at the front moves every later shop by one and so gives it a
 * different standing, though its id stays.
 */
export const SHOPS: (Shop & Standing)[] = [...shopsWithEvents(), ...shopsAroundJeongja(), ...shopsElsewhere()].map(
  (shop, index) => ({ ...shop, ...standingOf(index) }),
);
