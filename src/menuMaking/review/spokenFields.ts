import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { POLITE } from '@/core/text/polite';
import { isRemark } from '@/core/text/remark';
import { amountsIn } from '@/core/values/amountsIn';

export type SpokenTexts = Partial<Pick<KioskMenuItem, 'name' | 'introLine' | 'detailDescription'>>;
export type TextField = keyof SpokenTexts;

const NAMES: TextField[] = ['name', 'introLine', 'detailDescription'];
/** "이름처럼", "다른 이름으로" and "가격표" name no field. */
const FIELD =
  /(?:(메뉴명|메뉴 이름|이름|제목)|(소개\s?글|한 줄 소개|소개\s?문구)|(상세\s?글|상세\s?설명|상세 소개)|가격)(?!처럼|만큼|대로|표|으로|이랑|랑|하고|[과와] )/g;
const PARTICLE = /^(?:\s?(?:은|는|을|를|도|만|이|가|에|에는|에서|:)(?=\s)|은|는|을|를|:)?\s*/;

const QUOTED = /["“]([^"”]+)["”]|['‘]([^'’]+)['’]/g;
const QUOTED_NAME = /^[^,]*["'“‘]/;
const CHANGED = String.raw`(?:수정|변경|바꿔|바꾸고|고쳐)(?:해|하고)?(?:\s?(?:줘요?|주세요))?`;
/** "김치찜으로 바꿔줘", "김치찜으로, …": what stands before it is the new text. */
const GIVEN = new RegExp(String.raw`^([^,]+?)\s*(?:으로|로)\s*(?:${CHANGED}|,|$)`);
const MARKED = `["'“‘]([^"'”’]+)["'”’]`;
/** "'김치찜'으로 바꿔줘", "'순대'에서 '김치찜'으로", "'김치찜'" */
const GIVEN_IN_MARKS = new RegExp(
  String.raw`^(?:[^"'“‘]*["'”’]\s?(?:에서|말고|대신)\s)?${MARKED}(?:이?라고|으?로)?\s*(?:${CHANGED}|(?:해|써|적어|넣어)\s?(?:줘|주세요)|,|[.!]*$)`,
);
/** Says how a text shall be, or which one it replaces: "영어로", "더 짧은 걸로", "순대 말고 찹쌀순대로". */
const NO_TEXT =
  /(?:말고|대신|에서)\s|^(?:더|좀|다시|새로|바꿔|수정)\S*\s|(?:걸|것|거|적|이름|문구|설명|글|[국본문]어|영어|마음대|맘대|말투|느낌|스타일|버전)$/;
/** "김치찜이라고 해줘" */
const CALLED = /^(.+?)라고(?:\s.*)?$/;

const TO_WRITE = /추천|작성|생성|정리|다듬|자동|써\s?[주줘]|만들어/;
const CHANGES = /수정(?!과)|변경|바꿔|바꾸|고쳐/;
const ASKS = /[주줘]\S*[\s.!]*$/;

interface Spoken {
  /** What the sentence gives word by word. */
  given: SpokenTexts;
  /** What may be a text, or only a remark on the present one. */
  open: SpokenTexts;
  /** The texts that shall be written for the owner. */
  toWrite: TextField[];
  /** The first field that is named without a text for it. */
  asked?: TextField;
  /** The sentence with blanks in place of all this, which may name dishes and prices of its own. */
  rest: string;
}

/** The text that is plainly given for a field, behind all words that belong to it. */
function givenText(joint: string, said: string): readonly string[] {
  // "소개글이 …" and "소개글에 …" speak of the present one.
  const inMarks = /^\s?에서/.test(joint) ? null : GIVEN_IN_MARKS.exec(said);
  const found = inMarks ?? GIVEN.exec(said) ?? [];
  const [, text = ''] = found;
  return inMarks || !(/^\s?[이가에]/.test(joint) || NO_TEXT.test(text) || isRemark(text)) ? found : [];
}

/** The words that follow on a field, as a text for it; empty where they ask or judge. */
function openText(name: TextField, joint: string, said: string): string {
  const words = said.trim();
  const called = name === 'name' || ASKS.test(words) ? CALLED.exec(words)?.[1] : undefined;
  if (called) return called;
  if (name === 'name' && (ASKS.test(words) || TO_WRITE.test(words))) return '';
  const isTold = /^\s?[은는:]/.test(joint) || (joint.trim() === '' && !ASKS.test(words));
  if (!isTold || CHANGES.test(words) || isRemark(words)) return '';
  return name === 'name' ? words.replace(new RegExp(`${POLITE}$`), '') : words;
}

const blank = (text: string) => ' '.repeat(text.length);

/** Reads each field up to where the next one is named. */
export function readFields(sentence: string): Spoken {
  // What stands between quotation marks is a text, whatever it says.
  const fields = [...sentence.replace(QUOTED, (text) => '"'.repeat(text.length)).matchAll(FIELD)];
  const spoken: Spoken = { given: {}, open: {}, toWrite: [], rest: sentence.slice(0, fields[0]?.index) };
  fields.forEach((field, place) => {
    const behind = sentence.slice(field.index, fields[place + 1]?.index);
    const name = NAMES[field.slice(1).findIndex((word) => word !== undefined)];
    if (!name) {
      spoken.rest += behind;
      return;
    }
    const [joint = ''] = PARTICLE.exec(behind.slice(field[0].length)) ?? [];
    const head = field[0].length + joint.length;
    const said = behind.slice(head);
    const [given = '', text = ''] = givenText(joint, said);
    // "이름을 한우 불고기 15000원으로" gives a price as well.
    const isMixed = name === 'name' && !QUOTED_NAME.test(said) && amountsIn(text).length > 0;
    if (text && !isMixed) {
      spoken.given[name] = text.trim();
      spoken.rest += blank(behind.slice(0, head + given.length)) + said.slice(given.length);
      return;
    }
    spoken.rest += blank(behind);
    const isLast = place === fields.length - 1;
    const words = isLast ? openText(name, joint, said) : '';
    if (name !== 'name' && TO_WRITE.test(said) && ASKS.test(said) && !CALLED.test(said.trim())) {
      spoken.toWrite.push(name);
    } else if (words) spoken.open[name] = words;
    // "이름은 그대로 두고 가격만 …"
    else if (isLast || !isRemark(said)) spoken.asked ??= name;
  });
  return spoken;
}
