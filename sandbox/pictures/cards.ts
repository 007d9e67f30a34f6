/** A card or certificate that the local server can read. */
export interface SampleCard {
  /** What stands on it, line by line. */
  lines: string[];
  /** What the members' reader makes out by itself; the rest is left to the app. */
  profile: Record<string, string>;
  /** What the document reader makes out. */
  document: Record<string, string>;
}

export const SAMPLE_CARDS: Record<string, SampleCard> = {
  company: {
    lines: [
      'HANBIT',
      '(주)한빛커피',
      '서지안 대표이사',
      'M. 010-1000-0001   T. 031)555-0177',
      'jian@hanbitcoffee.kr',
      'www.hanbitcoffee.kr',
      '13561 경기도 성남시 분당구 정자일로 95, 2층',
    ],
    profile: { businessName: '(주)한빛커피', ownerName: '서지안', phone: '010-1000-0001', category: '카페' },
    document: {
      businessName: '(주)한빛커피',
      ownerName: '서지안',
      phone: '010-1000-0001',
      email: 'jian@hanbitcoffee.kr',
      homepage: 'www.hanbitcoffee.kr',
      roadAddress: '경기도 성남시 분당구 정자일로 95',
      detailAddress: '2층',
    },
  },
  shop: {
    lines: ['서울식당', '대표 박도윤', '031-555-0188', '경기도 성남시 분당구 느티로 16'],
    profile: {},
    document: {
      businessName: '서울식당',
      ownerName: '박도윤',
      phone: '031-555-0188',
      roadAddress: '경기도 성남시 분당구 느티로 16',
    },
  },
  certificate: {
    lines: [
      '사업자등록증',
      '등록번호 : 123-45-67890',
      '상 호 : 부산어묵',
      '성 명 : 윤서아',
      '개 업 연 월 일 : 2022 년 4 월 1 일',
      '사업장 소재지 : 경기도 성남시 분당구 정자로 5',
      '업태 음식점업   종목 분식',
    ],
    profile: {},
    document: { businessName: '부산어묵', ownerName: '윤서아', roadAddress: '경기도 성남시 분당구 정자로 5' },
  },
};

const escaped = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

const lineAt = (text: string, index: number) =>
  `<text x="64" y="${108 + index * 62}" font-size="${index < 2 ? 44 : 28}" font-weight="${index < 2 ? 700 : 400}" xml:space="preserve">${escaped(text)}</text>`;

export const drawCard = ({ lines }: Pick<SampleCard, 'lines'>): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="900" height="540" viewBox="0 0 900 540" font-family="Noto Sans KR, sans-serif" fill="#222">
    <rect width="900" height="540" fill="#FFFDF8"/><rect width="24" height="540" fill="#F05A7E"/>${lines.map(lineAt).join('')}</svg>`;
