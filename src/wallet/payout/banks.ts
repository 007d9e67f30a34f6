/** A bank with how it groups its account numbers. */
export interface BankEntry {
  name: string;
  /** Two letters that stand for the bank in lists. */
  mark: string;
  /** Three digits, as banks name each other. */
  code: string;
  /** One for each length that the bank knows: the sizes of the groups. */
  patterns: string[];
}

const bank = (name: string, mark: string, code: string, ...patterns: string[]): BankEntry => ({
  name,
  mark,
  code,
  patterns,
});

/** In the order of the picker. */
export const bankName: readonly BankEntry[] = [
  bank('신한은행', '신한', '088', '3-3-6', '3-2-6'),
  bank('NH농협은행', 'NH', '011', '3-4-4-2', '4-2-6', '3-2-6'),
  bank('지역농협은행', '지역', '012', '6-2-6', '3-4-4-2'),
  bank('기업은행', '기업', '003', '3-6-2-3', '3-2-6-1'),
  bank('하나은행', '하나', '081', '3-6-5'),
  bank('국민은행', '국민', '004', '6-2-6', '3-2-4-3'),
  bank('우리은행', '우리', '020', '3-6-2-3', '4-3-6'),
  bank('신협은행', '신협', '048', '3-3-6'),
  bank('우체국', '우체', '071', '6-2-6'),
  bank('SC제일은행', 'SC', '023', '3-2-9', '3-2-6'),
  bank('수협은행', '수협', '007', '4-4-4', '3-2-5-1'),
  bank('씨티은행', '씨티', '027', '3-5-3-2'),
  bank('토스', '토스', '092', '4-4-4'),
  bank('케이뱅크', '케뱅', '089', '3-3-6'),
  bank('카카오뱅크', '카뱅', '090', '4-2-7'),
];

const sizesOf = (pattern: string) => pattern.split('-').map(Number);
const lengthOf = (pattern: string) => sizesOf(pattern).reduce((sum, size) => sum + size, 0);

/** The digits of what was typed or pasted. None is cut off: what is left could be somebody else's number. */
export const accountDigits = (typed: string): string => typed.replace(/\D/g, '');

/** How many digits the numbers of this bank have, the fewest first. */
export const bankLengths = ({ patterns }: BankEntry): number[] =>
  [...new Set(patterns.map(lengthOf))].sort((a, b) => a - b);

/** The number as the bank writes it; empty unless the digits are a whole number of this bank. */
export function bankNumFn(digits: string, chosen: BankEntry | undefined): string {
  const pattern = chosen?.patterns.find((one) => lengthOf(one) === digits.length);
  if (!pattern) return '';
  let from = 0;
  const groups = sizesOf(pattern).map((size) => {
    from += size;
    return digits.slice(from - size, from);
  });
  return groups.join('-');
}
