/** The steps in which anything but a shop's offer is registered, and what each is called. */
export const GENERAL_EVENT_STEPS = [
  ['EventAdd1', '이벤트 유형'],
  ['EventAdd2', '이벤트명'],
  ['EventAdd3', '행사 정보'],
  ['EventAdd4', '대표 사진·미디어'],
  ['EventAdd5', '참여 기간'],
  ['EventAdd6', '운영·행사 시간'],
  ['EventAdd7', '핵심 특징'],
  ['EventAdd8', '상세 소개'],
  ['EventAdd9', '이벤트 카드 검수'],
  ['EventAdd10', '상세 페이지 검수'],
  ['EventAdd11', '참여 흐름·최종 검수'],
] as const;
