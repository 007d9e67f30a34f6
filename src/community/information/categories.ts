/** What the information hub is sorted by, as the server names it and as members do. */
export const INFORMATION_HUB_CATEGORIES = [
  { category: 'all', label: '전체', icon: 'apps' },
  { category: 'election', label: '선거정보', icon: 'how-to-vote' },
  { category: 'public', label: '공지/정책', icon: 'campaign' },
  { category: 'local', label: '지역소식', icon: 'place' },
  { category: 'campaign', label: '이벤트/캠페인', icon: 'card-giftcard' },
] as const;
