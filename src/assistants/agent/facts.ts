import { normalizeText } from '@/core/values/read';

/** What an advertiser names in so many words: "상호명은 온드레비아, 주소는 정자로 5". */
const LABELS = {
  businessName: '상호명?|회사명|가게명',
  detailAdress: '상세\\s*주소',
  adress: '주소',
  category: '카테고리|업종',
  title: '이벤트\\s*제목|제목',
  name: '이벤트\\s*명',
  productName: '상품명|메뉴명|상품',
  copywrite: '특전|문구|키워드',
  introduce: '소개글|소개',
  target: '참여\\s*조건',
  method: '참여\\s*방법',
  host: '주최',
  organizer: '주관',
} as const;

export type Fact = keyof typeof LABELS;

const isProse = (fact: Fact) => fact === 'copywrite' || fact === 'introduce';

const ANY_LABEL = new RegExp(
  `(?<![가-힣a-z\\d])(?:${Object.entries(LABELS)
    .map(([fact, words]) => `(?<${fact}>${words})`)
    .join('|')})(?:(?:은|는|이|가|을|를)?(?:\\s+|$)|\\s*[:：]\\s*)`,
  'gi',
);

const AS_TOLD = /\s*(?:으로|로)\s*(?:해|정해|등록해|넣어|적어)\s*(?:주세요|줘요?|요)[\s.!]*$/;
const POLITE_END = /\s*(?:이고요?|이며|입니다|이에요|예요|이요|에\s*(?:있|위치)\S*(?:\s+있\S*)?)[\s,.!]*$/;
/** "저희 가게는 정자동이에요" */
const SUBJECT = /^(?:저희|우리|제)?\s*(?:가게|매장|식당|카페|회사|이벤트)?\s*(?:이름|위치)?(?:은|는)\s+/;
/** "제목을 추천해 주세요" names none. */
const REQUEST = /^(?:추천|알려|골라|만들|바꿔|고쳐|수정|삭제|뭐|무엇|없)/;

function meantBy(fact: Fact, written: string): string {
  const told = written.replace(AS_TOLD, '').replace(/[\s,]+$/, '');
  const value = isProse(fact)
    ? told
    : told
        .replace(SUBJECT, '')
        .replace(POLITE_END, '')
        .replace(/[\s,.!]+$/, '');
  return REQUEST.test(value) ? '' : value;
}

/**
 * What a sentence names. A value ends where the next one begins. `asked` is what the advertiser was asked for: who
 * answers a question needn't name it again.
 */
export function readFacts(sentence: string, asked?: Fact): Partial<Record<Fact, string>> {
  const text = normalizeText(sentence);
  const labels: { fact: Fact; start: number; from: number }[] = [];
  for (const { index, 0: label, groups = {} } of text.matchAll(ANY_LABEL)) {
    const fact = (Object.keys(LABELS) as Fact[]).find((one) => groups[one]);
    // "제목 상품 할인": a label without a value was one, and what follows is its value.
    if (fact && labels.at(-1)?.from !== index) labels.push({ fact, start: index, from: index + label.length });
  }
  if (labels.length === 0 && asked) labels.push({ fact: asked, start: 0, from: 0 });
  const values = labels.map(({ fact, from }, place) => [
    fact,
    meantBy(fact, text.slice(from, labels[place + 1]?.start)),
  ]);
  return Object.fromEntries(values.filter(([, value]) => value));
}
