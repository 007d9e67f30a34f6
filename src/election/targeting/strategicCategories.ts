import type { ChosenRow } from '@/eventForm/formFields';

/** What a candidate's promotion can be about. */
export const ELECTION_EVENTADD_STRATEGIC_CATEGORIES: readonly ChosenRow[] = [
  {
    name: '정책·비전 홍보',
    desc: '후보자 비전, 지역 발전 방향, 핵심 정책 메시지',
    caution: '사실에 기반한 정보를 제공해 주세요.',
    tag: 'policy_vision',
  },
  {
    name: '핵심 공약 안내',
    desc: '생활 밀착 공약, 지역 현안 해결 방안',
    caution: '공약 내용은 검증 가능한 범위에서 작성해 주세요.',
    tag: 'pledge',
  },
  {
    name: '유세·참여 독려',
    desc: '유세 일정, 토론회, 현장 참여 안내',
    caution: '일정·장소 정보를 정확히 기재해 주세요.',
    tag: 'rally',
  },
  {
    name: '지지·당원 모집',
    desc: '지지 호소, 당원·서포터즈 참여 안내',
    caution: '선거법에 따른 표시 의무를 준수해 주세요.',
    tag: 'support',
  },
  {
    name: '기타 홍보',
    desc: '위 유형에 해당하지 않는 선거 홍보',
    caution: '허위·과장 표현은 등록이 제한될 수 있습니다.',
    tag: 'promo_etc',
  },
];
