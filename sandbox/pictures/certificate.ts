import { drawCard, SAMPLE_CARDS } from './cards.ts';
import { printPaper } from './paper.ts';

/** What stands on the sample certificate. */
export const CERTIFICATE = {
  businessName: '부산어묵',
  ownerName: '윤서아',
  address: '경기도 성남시 분당구 정자로 5',
  businessNumber: '1234567890',
  businessOpenDate: '20220401',
};

const { certificate = { lines: [] } } = SAMPLE_CARDS;

export const drawCertificate = (): string => drawCard(certificate);

/** The same on paper. */
export const printCertificate = (): string => printPaper(certificate.lines);
