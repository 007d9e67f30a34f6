/** The firm of the first company promotion. */
export const COMPUTER_FIRM = 'DI zav';

/** How it introduces its custom-built computers. */
export const QZ_PC_DIRECT_TRADE = {
  title: '집에서 상담하고, 맞춤 PC 받다',
  topic: '전국 맞춤 조립 PC 상담·제작·배송 직거래 소개',
  target: '전국에서 용도와 예산에 맞는 조립 PC를 원하는 회원',
  method: '용도·예산 상담 → 회사 견적 확인 → 주문 결정 → 조립·검수 → 배송. 배송비·일정·보증은 견적에서 확인해요.',
  host: COMPUTER_FIRM,
  introduction:
    '전자상가 방문 없이, 내게 필요한 PC를 함께 설계합니다. 퀼로라 AI 상담이 용도·예산·필수 기능을 정리하면 DI zav가 구성과 견적을 확인합니다. OEM·ODM 제조의 특징을 살려 합의한 사양으로 조립·검수하고 배송하는 직거래 서비스를 준비합니다. 최종 사양·가격·배송 가능 지역·배송비·일정·보증·사후지원은 회사 검수와 회원의 주문 결정 후 확정합니다.',
  /** For the firm alone, as long as it looks its promotion through. */
  conditions: '전국 상담을 지향하는 서비스 초안입니다. 실제 제작·배송 가능 여부와 조건은 회사 검수가 필요합니다.',
  consultation: '가격과 배송 조건은 상담에서 확인해요.',
} as const;

/** The way to such a computer, and whose turn it is at each step. */
export const QZ_PC_DIRECT_TRADE_STAGES = [
  {
    key: 'consultation',
    title: '1. 필요한 PC를 말해요',
    description: 'AI 상담이 용도·예산·필수 기능을 정리해요.',
    actor: 'member_and_ai',
  },
  {
    key: 'quote',
    title: '2. 회사가 견적을 확인해요',
    description: '부품·호환성·총가격·배송·보증 조건을 검수해요.',
    actor: 'company',
  },
  {
    key: 'decision',
    title: '3. 회원이 주문을 결정해요',
    description: '견적 확인 전에는 주문·결제를 확정하지 않아요.',
    actor: 'member',
  },
  {
    key: 'assembly',
    title: '4. 회사가 조립하고 검수해요',
    description: '합의한 사양과 기능을 확인하고 진행 상태를 안내해요.',
    actor: 'company',
  },
  {
    key: 'delivery',
    title: '5. 배송받고 지원을 요청해요',
    description: '발송·배송 조회와 사후지원으로 연결해요.',
    actor: 'company_and_member',
  },
] as const;
