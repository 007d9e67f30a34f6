const CLOSED =
  /((?:[월화수목금토일]요일(?:[과와,·]|이?랑|하고)?\s?)+)(?:은|에는|에|엔|마다)?\s*(?:정기\s?)?(?:쉬|쉽|휴무|휴업|문\s?닫|안\s?열)/;
/** Ends what was said before: "11시부터 8시까지 하고 월요일은 쉬어요". */
const ENDS = /(?<=[요다고만는은지,.]|\d시\S*)\s+(?!\S+째)/;
const ONCE = /(?:이번|다음)\s?주$/;

/** On which days a shop is closed again and again: "매주 월요일은 쉬어요". An event has no field for them. */
export function closingDaysIn(sentence: string): string {
  const found = CLOSED.exec(sentence);
  const days = found?.[1]?.trim();
  const before = sentence.slice(0, found?.index).trim().split(ENDS).at(-1) ?? '';
  if (!days || ONCE.test(before)) return '';
  // "둘째 주 화요일", "격주 월요일"
  const when = /[요다고만는은지,.]$|\d시\S*$/.test(before) ? '' : before;
  return `${when || '매주'} ${days} 휴무`;
}
