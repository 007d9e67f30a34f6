/**
 * Writes a PDF of one page by hand and reads the lines of such a page back. Text becomes
 * big-endian UTF-16 in hex, as the font's UniKS-UTF16-H encoding expects; Node only writes
 * little-endian, hence the byte swap, and the reader swaps back. Hex is ASCII like the rest of the
 * file, so string lengths equal byte counts, and the stream length and the offsets rely on that.
 * An empty line is written as an empty hex string, which the reader's pattern doesn't match, so it
 * is missing from what comes back.
 */
const utf16 = (text: string) => Buffer.from(text, 'utf16le').swap16().toString('hex');

/** A PDF of one page, set in a Korean font that viewers have themselves. */
export function printPaper(lines: readonly string[]): string {
  // `T*` moves down by the leading that `TL` sets in the next statement, so a blank line still
  // takes up its space on the page.
  const text = lines.map((line) => `<${utf16(line)}> Tj T*`).join('\n');
  // The first baseline is at 720 and each further one 32 lower: 720, 688, 656. Nothing wraps or
  // starts a second page, so the 23rd line at 16 is the last one above the lower edge.
  const content = `BT /F1 16 Tf 32 TL 64 720 Td\n${text}\nET`;
  // An object's number is its position here plus one, and references such as `4 0 R` are written
  // out by hand. Moving or inserting an entry means renumbering them; the catalog has to stay
  // first because the trailer names `1 0 R` as the root.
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
  // Each offset is taken before its object is appended, so it points at the object's first
  // character. The first one is 9, the length of the version line, written as 0000000009. An entry
  // in the xref table must be exactly 20 bytes long, which is why the number is padded and a space
  // stands before the line break.
  const places = objects.map((object, index) => {
    const place = String(file.length).padStart(10, '0');
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${place} 00000 n \n`;
  });
  // One more than the objects, because the table starts with the free entry 0: seven objects give
  // a size of 8.
  const size = objects.length + 1;
  // `file` ends right where `xref` begins, so its length is the offset that `startxref` has to
  // give.
  return `${file}xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
}

/** What stands on such a page. Other PDFs pack their texts away, and nobody here unpacks them. */
export const linesOnPaper = (file: Buffer): string[] =>
  [...file.toString('latin1').matchAll(/<((?:[\da-f]{4})+)> Tj/g)].map(([, hex = '']) =>
    Buffer.from(hex, 'hex').swap16().toString('utf16le'),
  );
