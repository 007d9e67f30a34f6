const DIGITS = '일이삼사오육칠팔구';
const NUMERAL = `(\\d[\\d,]*(?:\\.\\d+)?|[${DIGITS}])?`;
const UNITS: [string, number][] = [
  ['만', 10_000],
  ['천', 1000],
  ['백', 100],
  ['십', 10],
];
const AMOUNT = new RegExp(
  `${UNITS.map(([unit]) => `(?:${NUMERAL}\\s*(${unit})\\s*)?`).join('')}(\\d[\\d,]*)?\\s*(원)?(\\s*(?:으로|로))?`,
  'g',
);
const HIGHEST_PRICE = 99_999_999;

const numberOf = (numeral: string | undefined) =>
  numeral === undefined ? 1 : DIGITS.indexOf(numeral) + 1 || Number(numeral.replaceAll(',', ''));

function amountOf([, ...parts]: RegExpMatchArray): { won: number; isGoal: boolean } | null {
  const [rest, currency, goal] = parts.slice(-3);
  const counted = UNITS.map(([, worth], place) => ({ worth, numeral: parts[place * 2], unit: parts[place * 2 + 1] }));
  const used = counted.filter(({ unit }) => unit !== undefined);
  // Any other number may belong to a name, as "만" does in "만두".
  const isCalledOne = currency
    ? used.length > 0 || rest !== undefined
    : used.some(({ numeral }) => /\d/.test(numeral ?? ''));
  if (!isCalledOne) return null;
  const won = used.reduce((sum, { worth, numeral }) => sum + worth * numberOf(numeral), rest ? numberOf(rest) : 0);
  return won <= HIGHEST_PRICE ? { won: Math.round(won), isGoal: goal !== undefined } : null;
}

/** The price that somebody says: "3천5백원", "만오천원"; of "5000원에서 6000원으로" the second. Null where they say none. */
export function parseAiWonPrice(sentence: string): number | null {
  const amounts = [...sentence.matchAll(AMOUNT)].flatMap((match) => amountOf(match) ?? []);
  return (amounts.find(({ isGoal }) => isGoal) ?? amounts.at(-1))?.won ?? null;
}
