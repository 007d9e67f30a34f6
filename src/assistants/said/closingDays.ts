const CLOSED =
  /(?<!(?:이번|다음|다다음)\s?주\s?)((?:[월화수목금토일]요일(?:[과와,·]|이?랑|하고)?\s?)+)(?:은|에는|에|엔|마다)?\s*(?:정기\s?)?(?:쉬|쉽|휴무|휴업|문\s?닫)/;

/** On which days of each week a shop is closed: "매주 월요일은 쉬어요". An event has no field for them. */
export function closingDaysIn(sentence: string): string {
  const days = CLOSED.exec(sentence)?.[1]?.trim();
  return days ? `매주 ${days} 휴무` : '';
}
