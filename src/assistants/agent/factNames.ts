/** What an advertiser is asked for or names, as the agent calls it. */
export const FACT_NAMES = {
  businessName: '상호명',
  detailAdress: '상세 주소',
  adress: '가게 주소',
  category: '업종',
  eventKind: '이벤트 종류',
  title: '이벤트 제목',
  name: '이벤트명',
  productName: '상품명',
  copywrite: '이벤트 특전',
  introduce: '소개글',
  target: '참여 조건',
  method: '참여 방법',
  host: '주최',
  organizer: '주관',
  benefit: '혜택',
};

export type Fact = keyof typeof FACT_NAMES;
