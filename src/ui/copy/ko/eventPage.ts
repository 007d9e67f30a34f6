/*
 * Korean texts for an event's page, its quiz, the reward message and sharing. KO_COPY_TABLE takes
 * them in, and `t` gives them out by key.
 */
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
/**
 * The two rows in backticks take the points from the constant once, when the module loads. To `t`
 * they are finished texts without a gap, so callers pass no value; with a constant of 50 they
 * would read 50P. Other rows name no amount.
 */
export const eventPage = {
  RM_EVENTPAGE_ELECTION_QUIZ_CTA: `후보자를 알아보는 퀴즈(${POINT_PER_PARTICIPANT}P 지급)`,
  RM_EVENTPAGE_4F564D79: '이벤트 알아보기',
  RM_EVENTPAGE_D2B85FDC: '이벤트 내용을 끝까지 확인해 주세요.',
  RM_EVENTPAGE_849DD1CE: '이벤트 참여하기',
  RM_EVENTPAGE_7911B3F5: '광고를 확인한 뒤 퀴즈를 완료해 보세요.',
  RM_EVENTPAGE_JSX_787CEF85: '검토 중인 광고입니다. 승인 완료 후 사용자에게 노출됩니다.',
  RM_EVENTPAGE_JSX_3521ED10: '연습 운영 안내',
  RM_EVENTPAGE_JSX_0A419579:
    '현재 선거판은 연습 운영 중입니다. 광고 참여와 퀴즈는 체험할 수 있으며 포인트는 지급되지 않습니다.',
  RM_EVENTPAGE_JSX_F6331488: '후보 정보',
  RM_EVENTPAGE_JSX_172EE24A: '이미지 없음',
  RM_EVENTPAGE_JSX_8CEBC48E: '참여 대상',
  RM_EVENTPAGE_JSX_A3054B04: '참여 방법',
  RM_EVENTPAGE_JSX_4A655AB7: '주최',
  RM_EVENTPAGE_JSX_ACD1232B: '주관',
  RM_EVENTPAGE_JSX_3BD05056: '지도 위치 정보가 없습니다.',
  RM_EVENTPAGE_JSX_24A7533F: '채팅문의',
  RM_EVENTPAGE_JSX_813C6BE8: '미리보기 전용 화면입니다.',

  RM_EVENTQUIZ_06F44035: `퀴즈를 풀고 ${POINT_PER_PARTICIPANT}P 받기`,
  RM_EVENTQUIZ_1A4EE7A9: '선거 퀴즈',
  RM_EVENTQUIZ_B450FE99: '이벤트 내용과 가장 알맞은 문구를 고르세요.',
  RM_EVENTQUIZ_3BCAC296: '정답이 확인되었습니다. 보상은 운영정책 검수 후 지급됩니다.',
  RM_EVENTQUIZ_1A3C86E6: '다시 한번 생각해 보세요.',
  RM_EVENTQUIZ_359D85D5: '퀴즈를 불러오는 중입니다.',
  RM_EVENTQUIZ_JSX_F10D5EBD: '정답 시 포인트는 즉시 지급되지 않으며, 검수 후 지급될 수 있습니다.',

  RM_EVENTREWARDPOPUP_747FBB2E: '포인트가 적립되지 않았습니다. 이미 참여했거나 조건을 확인해 주세요.',

  RM_EVENTSHARE_C058A8ED: '이벤트 참여후기',
  RM_EVENTSHARE_JSX_69285783: '이벤트 참여 이미지',
  RM_EVENTSHARE_JSX_17AEA9A3: '친구에게 공유하기',
} as const;
