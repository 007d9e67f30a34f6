import { numberOf } from '@/core/values/read';

/** What each of the five steps from a source to an order board is about. */
export const kioskStepPresentation = Object.freeze([
  {
    title: '자료 하나로 시작하세요',
    detail: '회사 도메인, PDF 전단지 또는 메뉴판 사진을 선택하세요. 기존 주문판은 그대로 보존됩니다.',
  },
  {
    title: '자료를 읽고 있어요',
    detail: '상품명·가격·사진의 출처를 확인하고 초안을 준비합니다. 확인되지 않은 정보는 만들지 않습니다.',
  },
  {
    title: '내 메뉴를 한눈에 검수하세요',
    detail: '상품 사진과 메뉴명을 확인하고 필요한 내용만 수정하세요. 마지막 확인 체크 후 대표 메뉴로 이동합니다.',
  },
  {
    title: '가장 먼저 보여줄 메뉴 하나',
    detail: 'AI가 제안한 대표 메뉴를 확인하세요. 다른 메뉴로 바꿀 수 있으며 최종 선택은 광고주가 합니다.',
  },
  {
    title: '주문판을 확인하고 다음으로',
    detail: '전체 메뉴와 대표 상품을 확인하세요. 서버 보관과 이벤트 초안 작성은 별도이며 자동 공개되지 않습니다.',
  },
] as const);

type StepCopy = (typeof kioskStepPresentation)[number];

/** Counted from 1. What is no step is the nearest one. */
export function kioskStepCopy(step: unknown): StepCopy {
  const place = Math.trunc(Math.min(Math.max((numberOf(step) ?? 1) - 1, 0), kioskStepPresentation.length - 1));
  return kioskStepPresentation[place] as StepCopy;
}
