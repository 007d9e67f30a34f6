/** Members who chat but have no account to log in with. They are found by 010-1000 and their id, or by mail. */
export const NEIGHBOURS = [
  { id: 1201, name: '정다온', nick: '다온', message: '탄천 5km 매일 달리는 중' },
  { id: 1202, name: '한지우', nick: '지우언니', message: '라떼는 역시 오트밀크' },
  { id: 1203, name: '오세린', nick: '세린', message: '' },
  { id: 1204, name: '윤도현', nick: '도현', message: '주말엔 등산' },
  { id: 1205, name: '서민재', nick: '민재', message: '이사 준비 중 📦' },
  { id: 1206, name: '강예린', nick: '예린맘', message: '두 아이와 정자동 산책' },
  { id: 1207, name: '문가온', nick: '가온', message: '동네 책모임 같이 해요' },
  { id: 1208, name: '배은솔', nick: '은솔', message: '' },
];

/** What the demonstration accounts say about themselves. */
export const STATE_MESSAGES = [
  { id: 1001, message: '오늘도 맑음' },
  { id: 1002, message: '바다 보러 가고 싶다' },
  { id: 1003, message: '소금빵은 10시, 3시에 나와요' },
  { id: 1004, message: '' },
];

export const FRIENDSHIPS: { of: number; friends: number[]; favourites?: number[]; blocked?: number[] }[] = [
  { of: 1001, friends: [1002, 1003, 1004, 1201, 1202, 1203, 1206], favourites: [1002], blocked: [1205] },
  { of: 1002, friends: [1001, 1004, 1201, 1204], favourites: [1001] },
  { of: 1003, friends: [1001, 1202, 1206] },
  { of: 1004, friends: [1001, 1002] },
];

interface Room {
  topic: string;
  type: 'private' | 'group';
  members: number[];
  /** Written while the others were away; each finds them at the next login. */
  lines: { by: number; text: string; minutesAgo: number }[];
}

export const ROOMS: Room[] = [
  {
    topic: 'room-haneul-bada',
    type: 'private',
    members: [1001, 1002],
    lines: [
      { by: 1002, text: '하늘아 오늘 저녁에 탄천 걸을래?', minutesAgo: 34 },
      { by: 1002, text: '정자동빵집 소금빵 쿠폰도 생겼어!', minutesAgo: 33 },
    ],
  },
  {
    topic: 'room-walkers',
    type: 'group',
    members: [1001, 1002, 1201, 1206],
    lines: [
      { by: 1201, text: '이번 토요일 아침 7시, 정자역 5번 출구에서 만나요.', minutesAgo: 190 },
      { by: 1206, text: '저는 유모차 끌고 갈게요 ㅎㅎ', minutesAgo: 176 },
    ],
  },
  {
    topic: 'room-bakery',
    type: 'private',
    members: [1003, 1202],
    lines: [{ by: 1202, text: '사장님, 내일 딸기 생크림 케이크 예약 될까요?', minutesAgo: 52 }],
  },
  { topic: 'room-haneul-bakery', type: 'private', members: [1001, 1003], lines: [] },
];
