/**
 * Korean texts for an event list: "all", and nothing running.
 */
export const rewardMarket = {
  RM_REWARDMARKETEVENTLIST_D1D0DE88: '전체',
  RM_REWARDMARKETEVENTLIST_JSX_F2FC93B1: '진행중인 이벤트가 없습니다.',
} as const;
