export const CHECK_TEXTS = '글도 확인해 주세요';

/** A text in which something stands that isn't true any more. */
export interface OutdatedText {
  name: string;
  /** What is left there, as the subject of a sentence: "이전 가격(4,000원)이". */
  left: string;
}

/** One word about all of them, however many there are. */
export const tellOutdated = (texts: readonly OutdatedText[]): string =>
  [...new Set(texts.map(({ left }) => left))]
    .map((left) => {
      const names = texts.flatMap((text) => (text.left === left ? `‘${text.name}’` : []));
      return `${names.join(', ')}에 ${left} 남아 있어요.`;
    })
    .join('\n');
