/** How a kind of shop looks and how it is introduced. */
export interface MerchantIcon {
  /**
   * Kept as a string because one emoji can take several code units; ✂️ is a sign followed by a
   * variation selector. Cutting it by length or index could break it.
   */
  emoji: string;
  /** The tint behind the emoji. */
  bg: string;
  /**
   * Korean wording that is independent of the key: the entry food reads 맛집 and mart reads 편의·마트.
   * Rewording a label therefore leaves the lookup by key as it was.
   */
  label: string;
  /**
   * A tuple of exactly three, so an entry with two or four lines doesn't compile. The lines belong
   * to the kind and not to one shop, so they have to hold for whichever shop is shown with them.
   */
  lines: [string, string, string];
}

/**
 * With satisfies, each entry is checked against MerchantIcon while the keys stay known one by one;
 * annotating the constant as a Record of strings would widen them to string and MerchantDisplayKey
 * with them. Keys mix two spellings, such as realEstate and health_beauty, and must be used
 * exactly as written. Looks don't identify a kind: architecture and realEstate share both emoji
 * and tint.
 */
export const MERCHANT_ICON_MAP = {
  food: {
    emoji: '🍜',
    bg: '#FFF5E6',
    label: '맛집',
    lines: ['신선한 재료로 만드는 맛집', '다양한 메뉴를 편하게 즐길 수 있어요', '동네 주민이 자주 찾는 맛집'],
  },
  chicken: {
    emoji: '🍗',
    bg: '#FFF5E6',
    label: '치킨·요리',
    lines: ['바삭한 치킨과 요리를 제공해요', '가까운 거리에서 포장·배달하기 좋아요', '동네에서 자주 찾는 치킨·요리집'],
  },
  cafe: {
    emoji: '☕',
    bg: '#F3EDE4',
    label: '카페',
    lines: ['신선한 원두로 내린 커피', '디저트와 음료를 다양하게 제공', '잠깐 쉬기 좋은 동네 카페'],
  },
  bakery: {
    emoji: '🥐',
    bg: '#FFF5E6',
    label: '빵·디저트',
    lines: ['매일 굽는 빵과 과자', '가까운 거리에서 포장하기 좋아요', '동네 주민이 자주 찾는 빵집'],
  },
  beauty: {
    emoji: '✂️',
    bg: '#FDF0F7',
    label: '미용',
    lines: ['동네에서 받는 미용·헤어 서비스', '가까운 거리에서 관리받기 좋아요', '지역 주민 이용 미용샵'],
  },
  fashion: {
    emoji: '👕',
    bg: '#EEF2FF',
    label: '패션',
    lines: ['동네에서 찾기 쉬운 패션·잡화', '가까운 거리에서 쇼핑하기 좋아요', '지역 주민이 이용하는 패션 매장'],
  },
  laundry: {
    emoji: '🧺',
    bg: '#EEF8F4',
    label: '세탁·수선',
    lines: ['세탁·수선을 가까운 곳에서', '명품·의류 관리 서비스를 제공해요', '동네 주민이 이용하는 세탁·수선점'],
  },
  mart: {
    emoji: '🛒',
    bg: '#FFF8EE',
    label: '편의·마트',
    lines: ['생활에 필요한 물품을 가까운 곳에서', '편리하게 이용할 수 있는 매장', '동네 생활 편의를 돕는 상점'],
  },
  hospital: {
    emoji: '🏥',
    bg: '#EEF6FF',
    label: '병원',
    lines: ['동네에서 편하게 방문하는 의료기관', '가까운 거리에서 진료 받기 좋아요', '지역 주민이 이용하는 병원'],
  },
  medicalDevice: {
    emoji: '🩺',
    bg: '#EEF6FF',
    label: '의료기기',
    lines: ['의료기기 공급 및 서비스 업체', '지역 의료기관과 협력합니다', '가까운 거리에서 문의하기 좋아요'],
  },
  pharmacy: {
    emoji: '💊',
    bg: '#EEF8F2',
    label: '약국',
    lines: ['필요한 약품을 가까운 곳에서', '건강 관리에 도움이 되는 상점', '동네 약국'],
  },
  academy: {
    emoji: '📚',
    bg: '#EEF2FF',
    label: '학원',
    lines: ['동네 학습·교육 프로그램', '가까운 거리에서 수강하기 좋아요', '지역 학원'],
  },
  architecture: {
    emoji: '🏢',
    bg: '#F2F4F7',
    label: '건축·설계',
    lines: ['지역 건축·설계 전문 업체', '상담 및 설계 서비스를 제공합니다', '가까운 거리에서 문의하기 좋아요'],
  },
  realEstate: {
    emoji: '🏢',
    bg: '#F2F4F7',
    label: '부동산',
    lines: ['지역 부동산 중개·컨설팅', '매매·임대 상담을 제공합니다', '동네에서 찾기 쉬운 부동산'],
  },
  auto: {
    emoji: '🚗',
    bg: '#F2F4F7',
    label: '자동차',
    lines: ['자동차 관리·정비 서비스', '가까운 거리에서 이용하기 좋아요', '지역 자동차 서비스'],
  },
  fitness: {
    emoji: '🏋️',
    bg: '#EEF8F4',
    label: '운동',
    lines: ['동네 운동·헬스 공간', '가까운 거리에서 운동하기 좋아요', '지역 주민 이용 운동시설'],
  },
  pet: {
    emoji: '🐾',
    bg: '#FFF8EE',
    label: '반려동물',
    lines: ['반려동물 관련 서비스', '가까운 거리에서 이용하기 좋아요', '동네 반려동물 상점'],
  },
  professional: {
    emoji: '💼',
    bg: '#EEF2FF',
    label: '전문서비스',
    lines: [
      '법무·세무·회계 상담이 가능한 전문 사무소',
      '가까운 거리에서 전문 상담을 받을 수 있어요',
      '지역 주민과 사업자를 돕는 전문 서비스',
    ],
  },
  health_beauty: {
    emoji: '💇',
    bg: '#FDF0F7',
    label: '건강 & 뷰티',
    lines: [
      '가까운 거리에서 관리받기 좋은 곳',
      '헤어·뷰티·건강 서비스를 편하게 이용할 수 있어요',
      '지역 주민 이용 건강·뷰티 매장',
    ],
  },
  travel_leisure: {
    emoji: '🏕️',
    bg: '#EEF8F4',
    label: '여행 & 레저',
    lines: ['주말에 들르기 좋은 여가 공간', '가볍게 체험하고 쉬어가기 좋아요', '지역에서 즐기는 레저 서비스'],
  },
  culture_entertainment: {
    emoji: '🎬',
    bg: '#EEF2FF',
    label: '문화 & 엔터테인먼트',
    lines: ['동네 문화 경험을 제공하는 공간', '전시와 공연 정보를 확인하기 좋아요', '지역 문화·엔터테인먼트 서비스'],
  },
  it: {
    emoji: '💻',
    bg: '#EEF6FF',
    label: 'IT·통신',
    lines: ['컴퓨터·휴대전화·통신 서비스', '가까운 거리에서 문의하기 좋아요', '지역 IT·통신 매장'],
  },
  construction: {
    emoji: '🔧',
    bg: '#FFF8EE',
    label: '건설·철물·공구',
    lines: ['철물·공구와 집수리를 가까운 곳에서', '가까운 거리에서 문의하기 좋아요', '지역 철물·시공 업체'],
  },
  life: {
    emoji: '🏪',
    bg: '#FFF5F7',
    label: '생활서비스',
    lines: ['동네 생활 편의를 돕는 상점', '가까운 거리에서 이용하기 좋아요', '지역 상권 매장'],
  },
} satisfies Record<string, MerchantIcon>;

/**
 * Follows the map by itself: a new entry adds its key, and removing one makes code that names it
 * fail to compile. These aren't the shop categories: food and life are in both, but shopping,
 * health and mobility have no entry here, so a category needs translating before it can serve as a
 * key. The type is gone at run time and checks no text that comes from outside.
 */
export type MerchantDisplayKey = keyof typeof MERCHANT_ICON_MAP;
