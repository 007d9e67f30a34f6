import { QZ_COMPANY_WEB_HOST } from '@/core/config/flags';

/** How the computer firm of the first company promotion introduces its custom-built computers. */
export const QZ_PC_DIRECT_TRADE = {
  introduction:
    '전자상가 방문 없이, 내게 필요한 PC를 함께 설계합니다. 퀼로라 AI 상담이 용도·예산·필수 기능을 정리하면 DI zav가 구성과 견적을 확인합니다. OEM·ODM 제조의 특징을 살려 합의한 사양으로 조립·검수하고 배송하는 직거래 서비스를 준비합니다. 최종 사양·가격·배송 가능 지역·배송비·일정·보증·사후지원은 회사 검수와 회원의 주문 결정 후 확정합니다.',
  conditions: '전국 상담을 지향하는 서비스 초안입니다. 실제 제작·배송 가능 여부와 조건은 회사 검수가 필요합니다.',
} as const;

/** Whether a web address is that firm's. */
export function isComputerFirm(address: unknown): boolean {
  if (!QZ_COMPANY_WEB_HOST) return false;
  try {
    return new URL(String(address)).hostname.replace(/^www\./, '') === QZ_COMPANY_WEB_HOST;
  } catch {
    return false;
  }
}
