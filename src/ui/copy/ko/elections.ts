/**
 * Korean texts for the list of candidates with its region filter, and for the pages about one
 * candidate. They reach the screen through KO_COPY_TABLE and `t`, which needs no values for them
 * since none has a gap. Several rows say that a reward is paid only after a check: when that rule
 * changes, reword them together, and look at the quiz texts in eventPage.ts too.
 */
export const elections = {
  RM_ELECTIONLIST_92191FE3: '후보',
  RM_ELECTIONLIST_769CF4C9: '정당',
  RM_ELECTIONLIST_C5CA7F39: '보상은 운영 검수 후 지급됩니다.',
  RM_ELECTIONLIST_F19EFF82: '예: 성남시',
  RM_ELECTIONLIST_JSX_9DA6AA33: '선관위 자료 기반',
  RM_ELECTIONLIST_JSX_8651E049: '선거판',
  RM_ELECTIONLIST_JSX_F486E479:
    '승인된 선거 이벤트만 표시됩니다. 보상 지급은 홀드 정책에 따라 검수 후 지급될 수 있습니다.',
  RM_ELECTIONLIST_JSX_1823295D: '지역 필터(선택)',
  RM_ELECTIONLIST_JSX_F3CD3A74: '적용 / 새로고침',
  RM_ELECTIONLIST_JSX_01C14603: '등록된 후보가 없습니다.',

  RM_ELECTIONDETAIL_JSX_6D3C8B9C: '불러올 수 없습니다.',
  RM_ELECTIONDETAIL_JSX_92CC5AF3:
    '본 정보는 공개된 선거자료를 기반으로 구성되며, 실제 공식 정보는 중앙선거관리위원회 자료를 우선합니다.',
  RM_ELECTIONDETAIL_JSX_D685DA8E: '공약',
  RM_ELECTIONDETAIL_JSX_32CBBCAA: '공약집(PDF)',
  RM_ELECTIONDETAIL_JSX_19312FC0: '브라우저에서 열기',
  RM_ELECTIONDETAIL_JSX_0C005C1A: '영상',
  RM_ELECTIONDETAIL_JSX_1D4DF87B: '동영상 링크 열기',
  RM_ELECTIONDETAIL_JSX_39641397: '등록된 영상이 없습니다.',
  RM_ELECTIONDETAIL_JSX_0F6BE3D7: '퀴즈 참여 (보상은 검수 후 지급)',

  RM_ELECTIONNECDETAIL_JSX_6FA91BB0: '참여 적립(포인트) 안내가 활성화된 캠페인입니다.',
  RM_ELECTIONNECDETAIL_JSX_F054720F: '경력',
  RM_ELECTIONNECDETAIL_JSX_404D9F18: '정당 정책',
  RM_ELECTIONNECDETAIL_JSX_D0D86D9A:
    '후보 정보를 끝까지 확인하면 「이벤트 알아보기」를 눌러 광고·퀴즈 체험으로 이동할 수 있습니다.',
  RM_ELECTIONNECDETAIL_JSX_6D80D985:
    '단계별 폼이 NEC·공약·PDF 기반으로 채워집니다. 미리보기와 최종 단계에서 반드시 확인한 뒤 제출하세요.',
  RM_ELECTIONNECDETAIL_JSX_CBE27559: 'AI로 선거홍보 등록',
} as const;
