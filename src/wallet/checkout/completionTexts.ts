import { getPaymentBannerType } from '@/core/constants/adPackages';

const THANKS = {
  starter: ['스타터 충전 완료', '스타터 충전이 완료되었습니다. 이제 바로 광고를 등록해보세요.'],
  basic_or_more: ['패키지 충전 완료', '패키지 충전이 완료되었습니다. 지금 이벤트를 등록하고 참여를 시작해보세요.'],
  other: ['결제가 완료되었습니다', '충전이 완료되었습니다. 이벤트를 등록하고 참여를 시작해보세요.'],
} as const;

/** How the member is thanked for what they paid. */
export const completionTexts = (paidAmount: number): readonly [title: string, text: string] =>
  THANKS[getPaymentBannerType(paidAmount) ?? 'other'];
