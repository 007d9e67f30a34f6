const DATE = /(\d{4})[./-](\d{1,2})[./-](\d{1,2})/g;

/** What a Korean voice is given to read: dates as words, and no line breaks that would make it pause. */
export const spokenText = (text: string | null | undefined): string =>
  (text ?? '')
    .replace(DATE, (_, year, month, day) => `${year}년 ${Number(month)}월 ${Number(day)}일`)
    .replace(/\s+/g, ' ')
    .trim();
