import { type AssetType, parseSalesAsset } from './parseSalesAsset';

const read = (text: string, assetType?: AssetType) => {
  const { menuItems, incentivePackages } = parseSalesAsset(text, { assetType });
  return [
    ...menuItems.map(({ name, price }) => `${name} ${price ?? '?'}`),
    ...incentivePackages.map(({ name, price, participationLimit, condition, conditionalMax }) =>
      [`[${name}]`, price ?? '?', participationLimit, condition, conditionalMax].filter(Boolean).join(' '),
    ),
  ];
};

/** Texts as photo reading hands them over, and what their owner finds; "?" asks for the price. */
const BOARDS: [what: string, text: string, offers: string[]][] = [
  [
    'a café',
    '메뉴판\n아메리카노 4.5\n라떼(ICE) 5.0\n카페라떼 ５,000원\n바닐라 Latte 5.5',
    ['아메리카노 4500', '라떼(ICE) 5000', '카페라떼 5000', '바닐라 Latte 5500'],
  ],
  [
    'a fish restaurant',
    '메뉴\n매운탕 15,000원\n광어회 시가\n킹크랩 (싯가)\n멍게',
    ['매운탕 15000', '광어회 ?', '킹크랩 ?', '멍게 ?'],
  ],
  [
    'market prices without a heading',
    '매운탕 15,000원 우럭회 시가\n광어회 시가',
    ['매운탕 15000', '우럭회 ?', '광어회 ?'],
  ],
  [
    'a column of names, then one of prices',
    '하늘분식\n메뉴\n찌개류\n김치찌개\n된장찌개\n밥류\n비빔밥\n8,000원\n7,000원\n9,000원',
    ['김치찌개 8000', '된장찌개 7000', '비빔밥 9000'],
  ],
  [
    'columns that lost a price',
    '메뉴\n김치찌개\n된장찌개\n비빔밥\n8,000원\n7,000원',
    ['김치찌개 ?', '된장찌개 ?', '비빔밥 ?'],
  ],
  [
    'each price under its name',
    '소금빵\n3,000원\n앙버터\n4.8\n아메리카노\n4,500\n5,000',
    ['소금빵 3000', '앙버터 4800', '아메리카노 ?'],
  ],
  [
    'two columns to a line',
    '불고기 12,000 비빔밥 9,000\n김밥 ······ 3,500   라면 4 ,000원',
    ['불고기 12000', '비빔밥 9000', '김밥 3500', '라면 4000'],
  ],
  [
    'sizes',
    '족발 소 30,000 중 35,000 대 40,000\n김치찌개(대) 25,000\n아메리카노 HOT 4.5 ICE 5.0\n후라이드 18,000 순살 20,000',
    [
      '족발 소 30000',
      '족발 중 35000',
      '족발 대 40000',
      '김치찌개(대) 25000',
      '아메리카노 HOT 4500',
      '아메리카노 ICE 5000',
      '후라이드 18000',
      '후라이드 순살 20000',
    ],
  ],
  [
    'sizes in Chinese characters',
    '메뉴\n탕수육 小 18,000 中 25,000 大 32,000\n짜장면 7,000 特 8,500\n깐풍기\n小 20,000\n大 30,000',
    [
      '탕수육 소 18000',
      '탕수육 중 25000',
      '탕수육 대 32000',
      '짜장면 7000',
      '짜장면 특 8500',
      '깐풍기 소 20000',
      '깐풍기 대 30000',
    ],
  ],
  [
    'sizes in brackets, with a price behind each or behind all',
    '메뉴\n탕수육(소) 18,000 (중) 25,000\n수육(대/중/소) 40,000/35,000/30,000\n찜닭 반마리 18,000 한마리 30,000',
    [
      '탕수육(소) 18000',
      '탕수육 (중) 25000',
      '수육 대 40000',
      '수육 중 35000',
      '수육 소 30000',
      '찜닭 반마리 18000',
      '찜닭 한마리 30000',
    ],
  ],
  [
    'sizes that no list holds',
    '클리닉 숏 5.0 미디움 7.0 롱 9.0\n목욕(소형견/대형견) 30,000 / 45,000\n이불 (싱글) 9,000 (라지킹) 13,000\n와플 S 6.0 L 8.0',
    [
      ...['클리닉 숏 5000', '클리닉 미디움 7000', '클리닉 롱 9000', '목욕 소형견 30000', '목욕 대형견 45000'],
      ...['이불 (싱글) 9000', '이불 (라지킹) 13000', '와플 S 6000', '와플 L 8000'],
    ],
  ],
  [
    'a column under a heading in capitals',
    'COLOR\n뿌리 염색\n전체 염색\n₩40,000\n₩80,000',
    ['뿌리 염색 40000', '전체 염색 80000'],
  ],
  [
    'another form or a portion in brackets behind the price',
    '메뉴\n아메리카노 3,500(ICE 4,000)\n비빔밥 8,000 (돌솥 9,000)\n군만두 5,000원(5개) 찐만두 5,000원(5개)',
    [
      '아메리카노 3500',
      '아메리카노 ICE 4000',
      '비빔밥 8000',
      '비빔밥 돌솥 9000',
      '군만두 (5개) 5000',
      '찐만두 (5개) 5000',
    ],
  ],
  [
    'prices of which nobody can tell the right one',
    '메뉴\n라떼 4,000 4,500\n주말 9,000\n치킨 18,000 → 15,000\n모카 4,000 (ICE +500)',
    ['라떼 ?', '주말 9000', '치킨 ?', '모카 4000', '모카 ICE ?'],
  ],
  [
    'days of the week',
    '요금표\n커플룸 주중 60,000 주말 90,000\n독채\n주중 160,000 주말 190,000',
    ['커플룸 주중 60000', '커플룸 주말 90000', '독채 주중 160000', '독채 주말 190000'],
  ],
  [
    'rules and opening hours between the dishes',
    '메뉴\n삼겹살 15,000\n추가주문은 2인분부터\n목살 15,000\n평일 10시~21시\n오전 10시 ~ 오후 9시\n브레이크타임 15~17시\n24시 해장국 9,000',
    ['삼겹살 15000', '목살 15000', '24시 해장국 9000'],
  ],
  [
    'what is free, and what the shop offers besides',
    '메뉴\n김치찌개 9,000\n공기밥 무료\n음료 무료\n주차 무료\n포장 무료\n단체 손님 콜라 무료',
    ['김치찌개 9000', '공기밥 0'],
  ],
  [
    'extras',
    '떡볶이 4,500\n치즈추가 +1,000\n곱빼기 1천원\n공기밥 1,000원',
    ['떡볶이 4500', '치즈추가 1000', '곱빼기 1000', '공기밥 1000'],
  ],
  [
    'numbers that are no prices',
    '1. 삼겹살 200g 15,000\n2.생맥주 500ml 4,000\n2인 세트 29,000\n세트 2 : 12,000\n모둠회 (3인분) 5만원',
    ['삼겹살 200g 15000', '생맥주 500ml 4000', '2인 세트 29000', '세트 2 12000', '모둠회 (3인분) 50000'],
  ],
  [
    'what bears a price and an unusual word',
    '예약 케이크 30,000\n아메리카노 4,500 (포장 3,500)\n방문 수리 50,000원\n스파 패키지 120,000원',
    ['예약 케이크 30000', '아메리카노 4500', '아메리카노 포장 3500', '방문 수리 50000', '스파 패키지 120000'],
  ],
  [
    'all that stands on a board',
    '하늘분식\nSINCE 1998\n메뉴\n김밥 3,500\n매일 아침 새로 지은 밥으로 말아요\n라면\n음료\n콜라 2,000\n배달비 3,000원\n전화 031-555-0101\n성남시 분당구 정자로 500\n영업시간 09:00~21:00\n원산지: 쌀(국내산)\n물은 셀프입니다',
    ['김밥 3500', '라면 ?', '콜라 2000'],
  ],
  [
    'headings over some of the dishes',
    '카페 느티\nCOFFEE & TEA\n카페라떼 5.0\n식사류\n클럽 샌드위치\n8,000원\n포장 시 500원 할인',
    ['카페라떼 5000', '클럽 샌드위치 8000'],
  ],
  [
    'headings that are dishes elsewhere',
    '카페 느티\n커피\n아메리카노 4,500\n논커피\n유자차 5,000\n디저트\n치즈케이크 7,000\n쿠키',
    ['아메리카노 4500', '유자차 5000', '치즈케이크 7000', '쿠키 ?'],
  ],
  [
    'headings whose word their dishes repeat',
    '국밥\n순대국밥 9,000\n돼지국밥 9,000\n수육\n수육(소) 20,000\n냉면\n물냉면 9,000\n비빔냉면 9,000\n점심특선\n제육정식 8,000\n물은 셀프',
    ['순대국밥 9000', '돼지국밥 9000', '수육(소) 20000', '물냉면 9000', '비빔냉면 9000', '제육정식 8000'],
  ],
  [
    'a dish without its price beside one of its kind',
    '순대 5,000\n라면\n떡라면 4,500\n김밥 3,000',
    ['순대 5000', '라면 ?', '떡라면 4500', '김밥 3000'],
  ],
  [
    'what is said of a group of dishes',
    '오늘의 메뉴\n제육볶음 9,000\n전골\n(2인 이상 주문)\n곱창전골 15,000\n오늘의 메뉴 8,000',
    ['제육볶음 9000', '곱창전골 15000', '오늘의 메뉴 8000'],
  ],
  [
    'headings in a column of names',
    '커피\n아메리카노\n라떼\n디저트\n치즈케이크\n4,500원\n5,000원\n7,000원',
    ['아메리카노 4500', '라떼 5000', '치즈케이크 7000'],
  ],
  [
    'headings that a board makes stand out',
    '[면류]\n칼국수 8,000\n■ 사이드\n왕만두 5,000\n- 국물안주 -\n어묵탕 15,000\n‹주류>\n소주 5,000\n★ SIGNATURE ★\n느티라떼 6.5\n후식\n식혜 2,000',
    ['칼국수 8000', '왕만두 5000', '어묵탕 15000', '소주 5000', '느티라떼 6500', '식혜 2000'],
  ],
  ['dishes that a board marks', '★ 라떼 4,000\n★ 모카\n★ 쿠키 2,000', ['★ 라떼 4000', '★ 모카 ?', '★ 쿠키 2000']],
  [
    'sizes beneath the name of their dish',
    '생맥주\n500cc 4,000\n1000cc 8,000\n[족발]\n소 33,000\n대 43,000\n갈비탕 12,000\n특 15,000\n곱빼기 1,000',
    [
      '생맥주 500cc 4000',
      '생맥주 1000cc 8000',
      '족발 소 33000',
      '족발 대 43000',
      '갈비탕 12000',
      '갈비탕 특 15000',
      '곱빼기 1000',
    ],
  ],
  [
    'dishes of one name beneath several headings',
    '[HOT]\n아메리카노 3,500\n[ICE]\n아메리카노 4,000\n소형견\n목욕 20,000\n중형견\n목욕 30,000\n발톱 5,000',
    ['아메리카노 HOT 3500', '아메리카노 ICE 4000', '소형견 목욕 20000', '중형견 목욕 30000', '발톱 5000'],
  ],
  [
    'a massage, a gym and a burger',
    '아로마\n60분 50,000\n90분 70,000\n회원권\n1개월 80,000\n단품 세트\n치즈버거 5,000 7,500',
    ['아로마 60분 50000', '아로마 90분 70000', '회원권 1개월 80000', '치즈버거 단품 5000', '치즈버거 세트 7500'],
  ],
  [
    'a buffet, a garage and a photographer',
    '평일 런치\n성인 19,900\n초등학생 12,900\n평일 디너 / 주말\n성인 29,900\n엔진오일\n국산 60,000\n브레이크 (앞) 80,000 (뒤) 70,000\n가족사진\n8x10 150,000',
    [
      '평일 런치 성인 19900',
      '평일 런치 초등학생 12900',
      '평일 디너 / 주말 성인 29900',
      '엔진오일 국산 60000',
      '브레이크 (앞) 80000',
      '브레이크 (뒤) 70000',
      '가족사진 8x10 150000',
    ],
  ],
  [
    'a butcher',
    '오늘의 시세 (100g)\n등심 1++ 12,900\n※ 선물세트 주문 문의\n삼겹살 2,980\n순살은 2,000원 추가\n킹크랩 시세',
    ['등심 1++ 12900', '삼겹살 2980', '순살 추가 2000', '킹크랩 시세 ?'],
  ],
  ['a short list of drinks', '커피\n녹차\n3,000원\n2,000원', ['커피 3000', '녹차 2000']],
  [
    'a price list of services',
    '서비스 요금표\n남성 커트 20,000원\n디자인 펌 80,000원~\n두피 케어 별도 문의',
    ['남성 커트 20000', '디자인 펌 80000', '두피 케어 ?'],
  ],
  [
    'prices under HOT and ICE',
    'COFFEE HOT ICE\n아메리카노 3,500 4,000\n초코라떼 5,000\n샷추가 500',
    ['아메리카노 HOT 3500', '아메리카노 ICE 4000', '초코라떼 5000', '샷추가 500'],
  ],
  [
    'prices in words, in dots and in a table',
    '| 메뉴 | 가격 |\n| 공기밥 | 천원 |\n치즈라면 4천5백원\n쫄면...6.500\n돈까스 → 1만2천원\n군만두 서비스 (3만원 이상 주문 시)',
    ['공기밥 1000', '치즈라면 4500', '쫄면 6500', '돈까스 12000'],
  ],
  [
    'people and services',
    '시술 가격표\n커트 남 15,000 여 20,000\n염색 60,000원부터\n매직 80,000 ~ 150,000\n대표번호 1588-1234',
    ['커트 남 15000', '커트 여 20000', '염색 60000', '매직 80000'],
  ],
  [
    'dishes for lunch and offers',
    '점심특선 (11:30~14:00) 9,000원\n할인 세트 12,000원\n첫 방문 할인 3,000원\n영업 11:30~22:00',
    ['점심특선 9000', '할인 세트 12000'],
  ],
  [
    'a first line that may be the shop or a dish',
    '부산돼지국밥\n순대국밥 ￦9,000\n수육 30,000',
    ['순대국밥 9000', '수육 30000', '부산돼지국밥 ?'],
  ],
  ['names under a heading', '메뉴\n김밥\n떡볶이', ['김밥 ?', '떡볶이 ?']],
  ['a poster', '오픈 기념 이벤트\n많은 방문 바랍니다', []],
  ['the fields of a form', '패키지 선택\n가격 직접 입력 (원)', []],
  [
    'packages in columns',
    '베이직\n스탠다드\n프리미엄\n스타터 신규\n최대 10회 · 조건 충족 시 최대 3회\n5,000원\n50,000원\n100,000원\n1,000원',
    ['[베이직] 5000', '[스탠다드] 50000', '[프리미엄] 100000', '[스타터] 1000 10 조건 충족 시 최대 3회 3'],
  ],
  [
    'a package to a line',
    '패키지 선택\n스타터 1,000원 최대 10회 조건 충족 시 최대 3회',
    ['[스타터] 1000 10 조건 충족 시 최대 3회 3'],
  ],
  ['a package over several lines', '우리 가게 홍보 추천\n7,000원\n최대 70회', ['[우리 가게 홍보] 7000 70']],
  ['packages beside a menu', '김밥 3,000원\n스타터 1,000원 최대 10회', ['김밥 3000', '[스타터] 1000 10']],
  [
    'packages that lost a price',
    '베이직\n스탠다드\n프리미엄\n5,000원\n50,000원',
    ['[베이직] ?', '[스탠다드] ?', '[프리미엄] ?'],
  ],
  [
    "a shop's own packages in columns",
    '하늘미용실\n가격표\n커트\n펌\n염색\n프리미엄 패키지\n20,000원\n80,000원\n60,000원\n300,000원',
    ['커트 20000', '펌 80000', '염색 60000', '프리미엄 패키지 300000'],
  ],
  [
    "a shop's own packages without their prices",
    '점심 특선\n가족 패키지\n생일 패키지\n12,000원\n55,000원',
    ['점심 특선 ?', '가족 패키지 ?', '생일 패키지 ?'],
  ],
  [
    'a column of dishes beside a package',
    '메뉴\n김밥\n라면\n3,000원\n4,000원\n스타터 1,000원 최대 10회',
    ['김밥 3000', '라면 4000', '[스타터] 1000 10'],
  ],
  [
    'dishes named like packages',
    '프리미엄 한우 35,000원\n스탠다드 한우 25,000원',
    ['프리미엄 한우 35000', '스탠다드 한우 25000'],
  ],
];

test.each(BOARDS)('%s', (_what, text, offers) => expect(read(text)).toEqual(offers));

test('a sentence under a dish describes it', () => {
  const { menuItems } = parseSalesAsset('메뉴\n김밥 3,500\n매일 아침 새로 지은 밥\n직화 제육 쌈밥\n원산지: 쌀(국내산)');
  expect(menuItems).toMatchObject([
    { name: '김밥', description: '매일 아침 새로 지은 밥' },
    { name: '직화 제육 쌈밥' },
  ]);
});

test('what stands without a price apart from the dishes is set aside, unless it is known to be sold', () => {
  const { menuItems, setAside } = parseSalesAsset(
    '브레이크타임 있음\n우동 8,000\n도다리 시가\n돈까스 9,000\n떡볶이\n연중무휴\nWIFI 1234abcd\nTEL 02)345-6789',
  );
  expect(menuItems.map(({ name }) => name)).toEqual(['우동', '도다리', '돈까스', '떡볶이']);
  expect(setAside.map(({ name }) => name)).toEqual(['연중무휴', 'WIFI 1234abcd', '브레이크타임 있음']);
});

test('the name of the shop is no dish', () => {
  const dishes = (text: string) =>
    parseSalesAsset(text, { shopNames: ['', '부산 돼지국밥 정자점'] }).menuItems.map(({ name }) => name);
  expect(dishes('부산돼지국밥\n순대국밥 9,000')).toEqual(['순대국밥']);
  expect(dishes('부산돼지국밥\n9,000\n수육 30,000')).toEqual(['부산돼지국밥', '수육']);
  expect(dishes('부산돼지국밥\n부산돼지국밥\n보통 9,000\n특 12,000')).toEqual(['부산돼지국밥 보통', '부산돼지국밥 특']);
});

test('what the owner says of a photo decides', () => {
  expect(read('김밥 3,000원', 'promotion')).toEqual([]);
  expect(read('순대\n라면')).toEqual([]);
  expect(read('순대\n라면', 'menu')).toEqual(['순대 ?', '라면 ?']);
  expect(read('메뉴\n라볶이\n김밥\n6,500원\n4,500원', 'incentive_package')).toEqual(['라볶이 6500', '김밥 4500']);
  expect(parseSalesAsset('패키지 안내')).toMatchObject({ classification: 'incentive_package', canContinue: false });
});
