/** What an event says of itself, as its registration and its editor hold it. */
interface EventWords {
  title: string;
  copywrite: string;
  introduce: string;
  productName: string;
  name: string;
  target: string;
  method: string;
  benefit: readonly string[];
}

/**
 * Whether words may speak for somebody who stands for election. They are broad on purpose: no pattern tells a rally (유세)
 * from 유세윤, or a candidate from a dish that may be next. Whoever uses one of them is asked, once. Only a set of milk
 * (우유세트) is plainly no rally, unless it comes with a truck (유세트럭).
 */
export const maySpeakOfCandidacy = (text: string): boolean => /후보|출마|유세(?!트(?!럭))|선거/.test(text);

export const mayBeForCandidate = ({ benefit, ...event }: EventWords): boolean =>
  maySpeakOfCandidacy(
    [event.title, event.copywrite, event.introduce, event.productName, event.name, event.target, event.method]
      .concat(benefit)
      .join('\n'),
  );
