/**
 * Turns short text tables of dishes into ready-made readings of menu boards, without a photo or a
 * request. `itemsOf` splits each table while the module loads, `sampleBoard` adds the shared texts
 * and the picture's name, and the combined menu is built from the finished boards, so the order of
 * declarations matters. `findSample` hands out these same objects, not copies: a change to one
 * would show wherever it is used.
 */
interface SampleItem {
  name: string;
  price: string;
  description: string | null;
}

interface SampleReading {
  title: string;
  copywrite: string;
  businessName: string | null;
  address: string | null;
  phone: string | null;
  menuItems: SampleItem[];
  imageSources: string[];
  sourceImages: string[];
}

export interface MiniHomeSampleBoard extends SampleReading {
  /** The file name of the board's picture. */
  id: string;
}

/** One item a line: its name, its price and, where the board says more, a description. */
const itemsOf = (board: string): SampleItem[] =>
  board
    .trim()
    .split('\n')
    .map((line) => {
      // A line without a second bar gets a null description: `라볶이 | 6,000원` gives the name, the
      // price as text, and null. A fourth part would be dropped, so a description can't hold a bar
      // itself.
      const [name = '', price = '', description = null] = line.split('|').map((part) => part.trim());
      return { name, price, description };
    });

type Shop = Pick<SampleReading, 'businessName' | 'address' | 'phone'>;

/**
 * `shop` is spread after the nulls, so a board given `{}` has null for name, address and phone.
 */
function sampleBoard(number: number, shop: Partial<Shop>, board: string): MiniHomeSampleBoard {
  const picture = `Menu_${number}.jpg`;
  return {
    id: picture,
    title: '오늘도 정성껏 준비했어요',
    copywrite: '메뉴를 고르고 매장에 바로 주문하세요.',
    ...{ businessName: null, address: null, phone: null, ...shop },
    menuItems: itemsOf(board),
    imageSources: [picture],
    sourceImages: [picture],
  };
}

export const MINI_HOME_SAMPLE_BOARDS: readonly MiniHomeSampleBoard[] = [
  sampleBoard(
    1,
    { businessName: '한강분식', phone: '02-123-4567' },
    `국물떡볶이 | 5,000원
     라볶이 | 6,000원
     모둠튀김 | 5,500원
     찹쌀순대 | 5,000원
     참치김밥 | 4,500원
     치즈김밥 | 4,500원
     어묵탕 | 6,000원
     쫄면 | 7,000원`,
  ),
  sampleBoard(
    2,
    { businessName: '느티나무 커피' },
    `아메리카노 | 3,500원
     카페라떼 | 4,500원
     바닐라라떼 | 5,000원
     콜드브루 | 4,800원
     자몽에이드 | 5,500원
     유자차 | 5,000원
     소금빵 | 3,200원
     바스크 치즈케이크 | 6,500원`,
  ),
  sampleBoard(
    3,
    { businessName: '정자 손칼국수', address: '경기도 성남시 분당구 정자로 12', phone: '031-234-5678' },
    `바지락칼국수 | 9,000
     들깨칼국수 | 10,000
     얼큰칼국수 | 9,500
     왕만두 | 7,000
     해물파전 | 15,000
     콩국수 | 11,000`,
  ),
  sampleBoard(
    4,
    {},
    `후라이드치킨 | 18,000원
     양념치킨 | 19,000원
     간장치킨 | 19,000원
     반반치킨 | 19,000원 | 후라이드와 양념을 반씩 담아 드려요
     순살치킨 | 20,000원
     파닭 | 20,000원
     마늘치킨 | 20,000원
     닭똥집튀김 | 13,000원
     골뱅이무침 | 18,000원
     모둠튀김 | 12,000원
     어묵탕 | 14,000원
     치즈볼 | 5,000원
     감자튀김 | 6,000원
     치킨무 | 1,000원
     생맥주 500cc | 4,500원
     콜라 1.25L | 2,500원
     계절과일 | 15,000원 | 그날 들어온 과일로 준비해요`,
  ),
  sampleBoard(
    5,
    {},
    `제육덮밥 | 8,500 | 국내산 돼지고기를 센 불에 볶았어요
     불고기덮밥 | 9,000 | 달콤한 간장 양념에 하루 재웠어요
     김치찌개 | 8,500 | 묵은지와 돼지고기를 넉넉히 넣었어요
     된장찌개 | 8,000 | 집된장으로 끓여 구수해요
     비빔밥 | 8,500 | 나물 여섯 가지와 달걀을 올려요
     돈가스 | 9,500 | 매일 아침 두드려 만들어요`,
  ),
];

/**
 * Taken by place: reordering the boards would change whose name, phone and address the combined
 * menu shows.
 */
const [first, , third] = MINI_HOME_SAMPLE_BOARDS;

/** All boards as the menu of one shop. */
export const MINI_HOME_SAMPLE_MENU: SampleReading = {
  title: '우리 동네 맛집 한눈에 보기',
  copywrite: '다섯 가지 메뉴판을 한 페이지에 모았어요.',
  businessName: first?.businessName ?? null,
  address: third?.address ?? null,
  phone: first?.phone ?? null,
  menuItems: MINI_HOME_SAMPLE_BOARDS.flatMap(({ menuItems }) => menuItems),
  imageSources: [],
  sourceImages: MINI_HOME_SAMPLE_BOARDS.map(({ id }) => id),
};

/**
 * Counts from zero, while pictures count from one: index 3 gives `Menu_4.jpg`. An index that is no
 * number falls back to the first board; 9 finds nothing.
 */
export const findSample = (source: 'local-menu' | 'local-menu-list', index: unknown): SampleReading | undefined =>
  source === 'local-menu' ? MINI_HOME_SAMPLE_MENU : MINI_HOME_SAMPLE_BOARDS[Number(index) || 0];
