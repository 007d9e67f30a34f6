/*
 * Checks that trades are recognised from Korean text in three ways: by a shop's name, by a
 * sentence that speaks of a shop, and by the name of something sold. Most tests run long lists of
 * samples and collect those that came out wrong, so a failure shows the names themselves. The last
 * one checks that each trade's event category exists among the event form's tags.
 */
import { categoryInfo } from '@/eventForm/categories';
import { industryCalled, industryOfName, industrySelling } from './findIndustry';
import { getIndustryCategoryDef, INDUSTRY_CATEGORY_DEFS, type IndustryKey } from './industryCategories';

/**
 * Typed by IndustryKey, so a new trade doesn't compile until it has sample names here.
 */
const SHOPS: Record<IndustryKey, string> = {
  cafe: '모퉁이커피, 구름다방, 책읽는카페, 꽃보다 커피, 로스터리 온',
  bakery:
    '정자동빵집, 낙원떡집, 떡공방 봄, 하얀풍차베이커리, 파리제과점, 도넛구멍, 젤라또공방, 정자케이크공방, 마카롱 공방',
  korean_food:
    '할머니족발, 속초횟집, 왕십리곱창타운, 순천아구찜, 춘천닭갈비, 봉추찜닭, 진주냉면, 남원추어탕, 종로설렁탕, 소문난감자탕, ' +
    '쌍둥이돼지국밥, 유황오리집, 꽃돼지식당, 엄마손밥상, 을지로골뱅이, 김치찌개 식당, 백반/한정식, 족발/보쌈',
  japanese_food: '스시히로, 우동한그릇, 하루돈까스, 동해참치, 일식 회/초밥',
  chinese_food: '금룡반점, 교동짬뽕, 마라공방, 양꼬치나라, 중화요리 만강홍',
  western_food: '피자굽는집, 수제버거하우스, 파스타공작소, 스테이크하우스',
  snack_food: '또와김밥, 떡볶이연구소, 부산어묵, 만두빚는날, 하늘분식',
  chicken: '옛날통닭, 동네치킨, 닭강정집',
  pub: '퇴근맥주, 별빛호프, 달빛포차, 이자카야 밤',
  restaurant: '동네식당, 루이키친, 장미식당, 음식점업',
  grocery: '우리정육점, 싱싱과일, 총각네야채가게, 엄마손반찬',
  beauty: '헤어살롱결, 단골이발관, 손끝네일, 네일샵 봄, 장미미용실, 왁싱하우스, 미소피부관리실',
  medical: '고른이치과, 자생한의원, 정자온누리약국, 튼튼정형외과, 피부과의원',
  fitness: '튼튼헬스, 정자요가원, 라온필라테스, 분당태권도장, 스크린골프존',
  education: '수내수학학원, 요리학원, 태권도학원, 해법공부방, 조용한스터디카페, 햇살어린이집',
  fashion: '미담의류, 하루운동화, 밝은세상안경, 종로금은방, 옷가게 봄',
  florist: '꽃집온다, 초록손화원, 플라워샵로즈',
  laundry: '흰구름세탁, 셀프빨래방, 꼼꼼수선',
  mart: '느티슈퍼, 하나로마트, GS 25 정자점',
  life: '입주청소천사, 한빛가전수리, 알파문구',
  auto: '정자카센터, 물방울손세차, 하루렌터카, 자전거 수리',
  real_estate: '느티마을공인중개사사무소, 한강부동산, 주거용 건물 관리',
  construction: '정자철물, 하얀집인테리어, 무지개페인트',
  pet: '정자동물병원, 애견미용 복실, 애견 카페, 고양이호텔, 반려견유치원, 강아지 분양',
  travel: '느린걸음여행사, 바다펜션, 별빛글램핑',
  culture: '한소절노래연습장, 번개PC방, 골목서점, 가죽공방, 가구공방, 유리공방, 보드게임카페, 키즈카페',
  creator: '정자사진관, 웨딩스튜디오, 빠른인쇄, 한줄번역',
  professional: '바른길법무사사무소, 든든세무회계, 햇빛건축설계, 창업길잡이컨설팅',
  marketing: '봄날광고, 마케팅연구소',
  incentive: '리워드몰',
  saas: '느티소프트웨어, 클라우드솔루션',
  it_service: '느려진컴퓨터, 노트북병원, 정직한휴대폰, 웹  개발',
  ai_platform: '인공지능연구소',
};

/**
 * Splits at a comma with a blank, so names may hold blanks and slashes, and a list that runs over
 * several strings needs the separator at each seam.
 */
const list = (names: string) => names.split(', ');

test.each(Object.entries(SHOPS))('a shop of the trade "%s" is known by its name', (key, names) =>
  expect(list(names).filter((name) => industryOfName(name) !== key)).toEqual([]),
);

test('neither a district nor a promise tells a trade', () => {
  const sentences = [
    '분당구 정자일로 121',
    '칠천원에 드릴게요',
    '반값에 드릴까요',
    '하나 더 드릴 거예요',
    '2천원에 드릴라고요',
    '드릴 말씀이 있어요',
  ];
  // A null becomes an empty list, which flatMap drops, so only trades found by mistake remain.
  expect(sentences.flatMap((sentence) => industryOfName(sentence) ?? [])).toEqual([]);
});

test('a name that tells no trade is no software firm’s', () => {
  const names = '할매집, 어머니손맛, 오늘 뭐 먹지?, 상인회, 작은결혼식장, 스마트, 퀼로라 매장, it 소식';
  expect(list(names).flatMap((name) => industryOfName(name) ?? [])).toEqual([]);
});

// The last shop named counts, so the bakery wins over the salon next to it. Goods without a shop
// word name none, which leaves the flowers at null. "빵 점심" must not be read as "빵점", and "분당구점"
// holds "당구", billiards, only by chance.
test.each([
  ['미용실 옆 빵집이에요', 'bakery'],
  ['인테리어가 예쁜 카페예요', 'cafe'],
  ['저는 분당에서 꽃집을 해요', 'florist'],
  ['주말에 영화 티켓과 꽃을 드려요', null],
  ['빵 점심 세트', null],
  ['김가네 분당구점이에요', null],
])('"%s" speaks of a shop: %s', (sentence, key) => expect(industryCalled(sentence)).toBe(key));

const FOOD =
  '족발 (중), 마늘보쌈, 광어회, 모둠회 大, 물회, 소곱창, 삼겹살 200g, 치마살, 바지락칼국수, 들깨수제비, 부대찌개 2인, 찜닭, 닭볶음탕, 알탕, ' +
  '코다리조림, 간장게장, 메밀전병, 계란말이, 돌솥비빔밥, 카츠동, 모듬초밥, 탕수육, 마라샹궈, 까르보나라, 드라이에이징 스테이크, 펌킨 수프, ' +
  '해시브라운, 로제떡볶이, 후라이드, 딸기스무디, 쌍화차, 모카빵, 백설기, 브라운 치즈 크로플, 커피 쿠폰, 전기구이, 유리병 우유, 수국차, 프리미엄 한우세트, 베이직 도시락';

const OTHERS: Partial<Record<IndustryKey, string>> = {
  beauty: '남성커트, 디자인펌, 모카 브라운 염색, 모카 브라운, 젤네일, 두피스케일링, 발마사지',
  medical: '스케일링, 도수치료, 독감 예방접종',
  fitness: 'PT 10회, 필라테스 3개월',
  education: '초등 수학반, 피아노 레슨, 베이킹 클래스',
  florist: '장미 꽃다발, 수국 한 단, 개업 화환',
  laundry: '와이셔츠 5장 세탁, 드라이클리닝, 바지 기장 수선',
  fashion: '린넨 셔츠, 누진안경',
  pet: '전체 미용, 고양이 미용, 강아지 사료',
  auto: '엔진오일 교환, 손세차',
  creator: '증명사진, 명함 200매',
  it_service: '홈페이지 제작, 액정 교체',
};

test('a dish is one by its own name, and so is what no kitchen makes', () => {
  // An unknown name gives undefined here, so it fails the check for food as well. Which food trade
  // was found doesn't matter; the other names must hit their exact trade.
  const typeOf = (name: string) => getIndustryCategoryDef(industrySelling(name))?.productType;
  expect(list(FOOD).filter((name) => typeOf(name) !== 'food')).toEqual([]);
  for (const [key, names] of Object.entries(OTHERS)) {
    // The key stands in the comparison only so that a failure tells which trade it belongs to.
    expect([key, list(names).filter((name) => industrySelling(name) !== key)]).toEqual([key, []]);
  }
});

test('words of any price list tell nothing', () => {
  const names = '가족 패키지, 기본, 스탠다드, 프리미엄, 포인트 적립, 세트 A, 얼큰이, 2인';
  expect(list(names).flatMap((name) => industrySelling(name) ?? [])).toEqual([]);
});

test('events of every trade have a category to be filed under', () => {
  const tags = categoryInfo.map(({ tag }) => tag);
  for (const { eventCategory } of Object.values(INDUSTRY_CATEGORY_DEFS)) expect(tags).toContain(eventCategory);
});
