export const QZ_COMPANY_TITLE_OPTIONS = [
  { title: '용도만 말하세요, PC는 맞춤으로', focus: '쉽게 시작하는 맞춤 조립 PC' },
  { title: '내 일에 딱 맞는 PC, 함께 찾다', focus: '용도에 맞는 전문 상담' },
  { title: '예산에 맞춰, 나만의 조립 PC', focus: '예산에 맞는 구성 제안' },
  { title: '당신의 용도에서 시작하는 PC', focus: '사용 목적부터 함께 설계' },
  { title: '조립 PC, 상담부터 직거래까지', focus: '상담과 직거래를 한 번에' },
  { title: '게임도 업무도, 내게 맞는 PC', focus: '생활 속 다양한 용도' },
] as const;

/** Each time another suggestion. After the last one, or a title of the advertiser's own, it is the first. */
export function nextQzCompanyTitle(title = ''): string {
  const place = QZ_COMPANY_TITLE_OPTIONS.findIndex((option) => option.title === title);
  return (QZ_COMPANY_TITLE_OPTIONS[place + 1] ?? QZ_COMPANY_TITLE_OPTIONS[0]).title;
}
