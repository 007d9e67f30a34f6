import { normalizeOcrMenuPrice } from './menuPrice';

type Named = { id: string; name: string };

/** What an owner asks of their menu in one sentence. */
export type EditCommand<Item extends Named> =
  | { kind: 'approve' }
  | { kind: 'photo'; item: Item }
  | { kind: 'write'; item: Item }
  | { kind: 'change'; item: Item; changes: { name?: string; description?: string; unitPrice?: number } }
  | { kind: 'unclear'; reply: string };

const START = [/이벤트\s*등록|다음\s*단계/, /시작|신청|이동|넘어|진행/];
const PHOTO = [/사진|이미지/, /찾|검색|바꿔|교체|다시/];
const WRITE = [/소개\s?글|소개 문구|한 줄 소개|상세\s?글|상세\s?설명/, /추천|작성|생성|정리|다듬|자동|써\s?줘/];
const holds = (rule: RegExp[], sentence: string) => rule.every((words) => words.test(sentence));

const NAME = '메뉴명|메뉴 이름|이름|제목';
const TEXT = '소개글|한 줄 소개|소개\\s?문구|상세글|상세\\s?설명|상세 소개';

/** The text that a field shall get: "이름을 김치찜으로 바꿔줘", or all that follows: "상세글 국산 배추로 끓였어요". */
function textFor(field: string, sentence: string): string {
  const start = `(?:${field})\\s*(?:은|는|을|를|:)?\\s*`;
  const changed = new RegExp(`${start}(.+?)\\s*(?:으로|로)\\s*(?:수정|바꿔|바꾸|변경)`).exec(sentence);
  const value = (changed ?? new RegExp(`${start}(.+)$`).exec(sentence))?.[1] ?? '';
  return value.trim().replace(/^["']|["']$/g, '');
}

const AMOUNTS = /\d[\d,]*(?:\s*[만천](?:\s*\d[\d,]*)?)*\s*원?/g;
const HIGHEST_PRICE = 99_999_999;

/** Only an amount that is called one counts: any other number may belong to a name. */
function priceIn(sentence: string): number {
  const price = normalizeOcrMenuPrice(sentence.match(AMOUNTS)?.find((amount) => /[만천원]/.test(amount)));
  return price <= HIGHEST_PRICE ? price : 0;
}

const bare = (text: string) => text.toLowerCase().replace(/\s/g, '');

/** The item that the sentence names; the longest name counts. A menu of one needs no name. */
function itemIn<Item extends Named>(sentence: string, items: readonly Item[]): Item | undefined {
  const named = items.filter(({ name }) => bare(name) && bare(sentence).includes(bare(name)));
  const [longest] = named.toSorted((one, other) => bare(other.name).length - bare(one.name).length);
  return longest ?? (items.length === 1 ? items[0] : undefined);
}

export function readEditCommand<Item extends Named>(given: string, items: readonly Item[]): EditCommand<Item> {
  const sentence = given.trim();
  if (!sentence) {
    return {
      kind: 'unclear',
      reply: '수정할 내용을 한 문장으로 말씀해 주세요. 예: 김치찌개 가격을 7000원으로 바꿔줘',
    };
  }
  if (holds(START, sentence)) return { kind: 'approve' };
  const item = itemIn(sentence, items);
  if (!item) return { kind: 'unclear', reply: '수정할 메뉴를 찾지 못했어요. 메뉴명을 함께 말씀해 주세요.' };
  if (holds(PHOTO, sentence)) return { kind: 'photo', item };
  if (holds(WRITE, sentence)) return { kind: 'write', item };

  const name = textFor(NAME, sentence);
  const description = textFor(TEXT, sentence);
  const unitPrice = name || description ? 0 : priceIn(sentence);
  const changes = { ...(name && { name }), ...(description && { description }), ...(unitPrice > 0 && { unitPrice }) };
  if (Object.keys(changes).length > 0) return { kind: 'change', item, changes };
  return {
    kind: 'unclear',
    reply: '예: ‘김치찌개 가격을 7000원으로 바꿔줘’, ‘아메리카노 소개글 써줘’처럼 말씀해 주세요.',
  };
}
