import { drawCard, SAMPLE_CARDS } from './cards.ts';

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

const utf16 = (text: string) => Buffer.from(text, 'utf16le').swap16().toString('hex');

/** The same on paper: one page, set in a Korean font that viewers have themselves. */
export function printCertificate(): string {
  const text = certificate.lines.map((line) => `<${utf16(line)}> Tj T*`).join('\n');
  const content = `BT /F1 16 Tf 32 TL 64 720 Td\n${text}\nET`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    '<< /Type /Font /Subtype /Type0 /BaseFont /HYGoThic-Medium /Encoding /UniKS-UTF16-H /DescendantFonts [6 0 R] >>',
    `<< /Type /Font /Subtype /CIDFontType0 /BaseFont /HYGoThic-Medium /DW 1000 /FontDescriptor 7 0 R
      /CIDSystemInfo << /Registry (Adobe) /Ordering (Korea1) /Supplement 1 >> >>`,
    `<< /Type /FontDescriptor /FontName /HYGoThic-Medium /Flags 4 /FontBBox [0 -200 1000 900] /ItalicAngle 0
      /Ascent 800 /Descent -200 /CapHeight 700 /StemV 80 >>`,
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = String(file.length).padStart(10, '0');
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${place} 00000 n \n`;
  });
  const size = objects.length + 1;
  return `${file}xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
}
