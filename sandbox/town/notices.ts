/** What the operator tells every member, the latest first. */
export const NOTICES = [
  {
    type: '이벤트',
    title: '정자동 걷기 모임 보상 안내',
    contents:
      '이번 주말 탄천 걷기 모임에 참여하는 가게가 세 곳 늘었어요.\n\n가게 이벤트를 열어 끝까지 읽고 퀴즈를 풀면 포인트가 바로 적립됩니다.',
    daysAgo: 1,
  },
  {
    type: '운영',
    title: '출금 점검 시간',
    contents: '매달 첫째 주 월요일 새벽 2시부터 4시까지는 은행 점검으로 출금이 늦어질 수 있습니다.',
    daysAgo: 6,
  },
];
