interface CommunityType {
  id: string;
  label: string;
  icon: string;
  description: string;
  /** What such news should say. */
  fields: readonly string[];
  /** What it counts as in the neighbourhood's feed. */
  feed: 'notice' | 'local_event' | 'local_news';
  /** What it is about and what readers can do, in the service's own words; null where they are invited to come. */
  text: { subject: string; call: string } | null;
  /** Whether it is a private matter, such as a sale or a job: its page doesn't call it a public one then. */
  isPrivate: boolean;
}

/** What neighbours and companies tell. A new kind is a row here; the compiler asks for what else it needs. */
export const COMMUNITY_EVENT_TYPES = [
  {
    id: 'hiring',
    label: '구인',
    icon: 'work-outline',
    description: '함께 일할 사람을 찾고 있어요',
    fields: ['근무 지역·업직종', '급여 기준·금액', '근무 요일·시간', '지원 방법·마감일'],
    feed: 'local_news',
    text: { subject: '함께 일할 분을 찾습니다.', call: '지원해 주세요.' },
    isPrivate: true,
  },
  {
    id: 'seeking',
    label: '구직',
    icon: 'person-search',
    description: '내 경험과 가능한 일을 소개해요',
    fields: ['희망 지역·업직종', '경력·가능 업무', '가능 요일·시간', '연락 공개 범위'],
    feed: 'local_news',
    text: { subject: '일할 곳을 찾고 있습니다.', call: '연락해 주세요.' },
    isPrivate: true,
  },
  {
    id: 'trade',
    label: '중고·나눔',
    icon: 'swap-horiz',
    description: '동네에서 물건을 거래하거나 나눠요',
    fields: ['물품 상태·실제 사진', '가격 또는 무료 여부', '거래 지역·방법', '문의 방법'],
    feed: 'local_news',
    text: { subject: '필요한 이웃을 찾습니다.', call: '문의해 주세요.' },
    isPrivate: true,
  },
  {
    id: 'property',
    label: '부동산',
    icon: 'home-work',
    description: '공간과 거래 조건을 알려요',
    fields: ['매물 종류·위치', '거래 조건·비용', '실제 사진·설명', '게시 권한·문의 방법'],
    feed: 'local_news',
    text: { subject: '공간을 찾는 분께 알려 드립니다.', call: '문의해 주세요.' },
    isPrivate: true,
  },
  {
    id: 'meeting',
    label: '모임',
    icon: 'groups',
    description: '관심사가 같은 이웃과 함께해요',
    fields: ['모임 목적·장소', '일정·참여 조건', '비용 여부', '신청 방법'],
    feed: 'local_event',
    text: null,
    isPrivate: false,
  },
  {
    id: 'notice',
    label: '동네 소식',
    icon: 'campaign',
    description: '행사와 생활 소식을 전해요',
    fields: ['소식의 출처·주최', '장소·일정', '참여 조건', '문의 방법'],
    feed: 'notice',
    text: { subject: '이웃에게 알려 드립니다.', call: '참고해 주세요.' },
    isPrivate: false,
  },
  {
    id: 'company',
    label: '회사·제품',
    icon: 'business',
    description: '우리 회사와 제품을 소개해요',
    fields: ['회사와 하는 일', '제품 특징·실제 사진', '상담·문의 방법', '공식 홈페이지'],
    feed: 'local_news',
    text: { subject: '회사와 제품을 소개합니다.', call: '궁금한 점을 문의해 주세요.' },
    isPrivate: true,
  },
] as const satisfies readonly CommunityType[];

export type CommunityTypeId = (typeof COMMUNITY_EVENT_TYPES)[number]['id'];

/** Undefined also for the kinds that nobody can choose: photos, older events and other clients name them. */
export const findCommunityType = (id: string): CommunityType | undefined =>
  COMMUNITY_EVENT_TYPES.find((type) => type.id === id);
