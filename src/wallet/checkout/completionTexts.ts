import { STARTER_PACKAGE } from '@/core/constants/adPackages';

const SMALLEST_PACKAGE = 5000;

/** How the member is thanked for what they paid. */
export function completionTexts(paidAmount: number): [title: string, text: string] {
  if (paidAmount === STARTER_PACKAGE.price) {
    return ['스타터 충전 완료', '스타터 충전이 완료되었습니다. 이제 바로 첫 광고를 등록해보세요.'];
  }
  if (paidAmount >= SMALLEST_PACKAGE) {
    return ['패키지 충전 완료', '패키지 충전이 완료되었습니다. 지금 이벤트를 등록하고 참여를 시작해보세요.'];
  }
  return ['결제가 완료되었습니다', '충전이 완료되었습니다. 이벤트를 등록하고 참여를 시작해보세요.'];
}
