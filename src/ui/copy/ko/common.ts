/**
 * Korean words for plain answers, and one message for a registration step that wasn't found.
 */
export const common = {
  COMMON_CONFIRM: '확인',
  COMMON_CANCEL: '취소',
  COMMON_YES: '네',
  COMMON_NO: '아니요',
  COMMON_NEXT_STEP_NOT_FOUND: '다음 등록 단계를 찾을 수 없습니다. 처음부터 다시 시도해 주세요.',
} as const;
