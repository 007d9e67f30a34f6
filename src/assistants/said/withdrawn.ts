import { amountsIn } from '@/core/values/amountsIn';
import { AMOUNT, RATE, SHORT_AMOUNT } from '@/core/values/money';
import { normalizeText } from '@/core/values/read';

/** "30% 아니 20%", "5천원이에요. 아니요, 음 6천원이에요"; "아니면" offers a choice. */
const CORRECTS = /(?<=\S)[\s,.…]+(?:아\s+)?(?:아니(?:야|다|요)?|아뇨)[\s,.…]+(?:[음어아]+[\s,.…]+)*(?=\S)/;
/** "30%가 아니라 20%", "30% 말고 20%" */
const CONTRASTS = /(?<=\S)(?:[이가]?\s+아니[라고]|\s+말고)[\s,.]+(?=\S)/;
/** Customers may read "커피 말고 빵", and "커피 말고 빵으로 해 주세요" is only for the agent. */
const IS_TEXT = /제목|문구|특전|키워드|소개|조건|방법|혜택/;
const IS_REQUEST = /으?로(?:요|\s*(?:해|할|하|바꿔|바꾸|부탁)\S*(?:\s*(?:주세요|줘요?))?)?[\s.!]*$/;
/** "채팅 말고 전화로" says of both whether customers may ask that way. */
const REFUSES_CHANNEL = /(?:채팅|전화)$/;

/** Where a phrase ends, and where the one before it does. */
const CLOSES = /(?:으?로|요|니다|이?고|이며|부터|까지|[,.!])$/;
const LEADS_IN = /(?:[은는을를:,.]|에서)$/;

const PRICE = `(?:${AMOUNT}|${SHORT_AMOUNT})`;

/** Where the figure stands that the first one of what follows replaces: a rate never corrects a price. -1 for none. */
function findFormerFigure(before: string, after: string): number {
  const unit = /^\d[\d,.]*\s*([가-힣]?)/.exec(after)?.[1];
  const alike = [RATE, PRICE].find((shape) => new RegExp(`^${shape}`).test(after));
  const shape = alike ?? (unit === undefined ? '$.' : `\\d[\\d,.]*\\s*${unit || '\\S?$'}`);
  return [...before.matchAll(new RegExp(shape, 'g'))].at(-1)?.index ?? -1;
}

/** As many words are taken back as are put in their place, and none of what leads to them. */
function withoutFormerWords(before: string, after: string): string {
  const words = after.split(' ');
  const ends = [
    words.findIndex((word, place) => place > 0 && /^\d/.test(word)),
    words.findIndex((word) => CLOSES.test(word)) + 1,
  ];
  const count = Math.min(...ends.filter((end) => end > 0), words.length);
  const kept = before.split(' ').slice(0, -1);
  for (let more = count - 1; more > 0 && kept.length > 0 && !LEADS_IN.test(kept.at(-1) ?? ''); more -= 1) kept.pop();
  return kept.map((word) => `${word} `).join('');
}

/** The sentence without what its speaker takes back in it. `isText`: it may be one for customers. */
export function withoutWithdrawn(sentence: string, isText = false): string {
  const text = normalizeText(sentence);
  const corrected = CORRECTS.exec(text);
  const turn = corrected ?? CONTRASTS.exec(text);
  if (!turn) return text;
  const before = text.slice(0, turn.index);
  const after = text.slice(turn.index + turn[0].length);
  const figure = findFormerFigure(before, after);
  // Behind "천원 할인 아니 20%" its owner is asked what counts.
  if (figure < 0 && amountsIn(before).length > 0 && amountsIn(after).length > 0) return text;
  const isMeant = corrected || figure >= 0 || IS_REQUEST.test(after) || !(isText || IS_TEXT.test(before));
  if (!isMeant || REFUSES_CHANNEL.test(before)) return text;
  // Of "1킬로에 8천원이 아니고 500그램" nothing is left: "1킬로에 500그램" was never said.
  if (figure < 0 && amountsIn(before).length > 0) return withoutWithdrawn(after, isText);
  const kept = figure >= 0 ? before.slice(0, figure) : withoutFormerWords(before, after);
  return withoutWithdrawn(kept + after, isText);
}
