import type { KioskMenuItem } from '@/core/records/kioskMenuItem';
import { isRemark } from '@/core/text/remark';
import { asksForName, nameIn, withoutLink } from './spokenName';

export type SpokenChanges = Partial<Pick<KioskMenuItem, 'name' | 'introLine' | 'detailDescription' | 'unitPrice'>>;

/** "이름처럼", "다른 이름으로" and "가격표" name no field. */
const FIELD =
  /(?:(메뉴명|메뉴 이름|이름|제목)|(소개\s?글|한 줄 소개|소개\s?문구)|(상세\s?글|상세\s?설명|상세 소개)|(가격))(?!처럼|만큼|대로|표|으로|이랑|랑|하고|[과와] )/g;
const NAMES = ['name', 'introLine', 'detailDescription', 'unitPrice'] as const;

/** "이름을", "소개글에", "이름 : "; "이름 도토리묵으로" has none. */
const PARTICLE = /^(?:\s?(은|는|을|를|도|만|이|가|에|에는|에도|에서|:)(?=\s)|(은|는|을|를|:))?\s*/;

/** Only behind these a field's text may stand as it is: "이름은 도토리묵". "소개글이 …" speaks of the present one. */
const BEFORE_NAME = ['', ':', '은', '는', '을', '를'];
const BEFORE_TEXT = ['', ':', '은', '는'];

const ENDS = String.raw`(?=[\s.!]*(?:$|,))`;
/** "이름은 그대로 두고 …", "이름 말고 …", "이름은 바꾸지 말고 …"; "그대로 구워도 맛있어요" and "유지방이 적어요" are texts. */
const LEFT_ALONE = new RegExp(
  String.raw`^(?:(?:절대|그냥|일단)\s+)*(?:${[
    String.raw`(?:말고|빼고|제외하고|됐고)(?=$|[\s,])`,
    String.raw`그대로(?:\s*(?:두[고세어자]|둬|놔|놓|유지|하[고세자]|해(?=$|[\s,.!주줘])|가[고자세]|쓰[고세자]|써)\S*|인데|(?:요|예요)?${ENDS}|(?=\s+\S*[\d천만]\s?원))`,
    String.raw`(?:(?:놔|냅|내버려)\s?)?(?:두(?:고|세요|자|어)(?=$|[\s,.!])|둬\S*)`,
    String.raw`유지(?:\s?[하해했]\S*|${ENDS})`,
    String.raw`(?:바꾸|고치|건드리|손대|지우|만지|[하쓰적빼])지\s*(?:말|마(?=$|[\s세시라요.!,]))\S*`,
  ].join('|')})[\s,]*`,
);

/** "바꿔줘 찹쌀순대로", "신당동 떡볶이로 바꾸지 말고 국물떡볶이로": what comes before the new text. */
const BEFORE_GIVEN =
  /^(?:(?:바꿔|고쳐|(?:수정|변경)해)\s?(?:줘|주세요|줄래)\S*(?=[\s,]+\S)|.+?로\s*(?:바꾸|고치|(?:수정|변경)?하|적|쓰)지\s*(?:말|마)\S*)(?:[\s,]+|$)/;

/** What stands between quotation marks, and what becomes of it. */
const QUOTED = /^["'“‘](.+?)["'”’](?=$|[\s.,!]|이?라고|으?로|[을를은는이가도만에])/;
/** "'순대' 말고 '찹쌀순대'로", "'국내산'은 빼줘" */
const IS_FORMER = /^\s*(?:에서|말고|대신)\s*/;
const IS_PART = /^[을를은는도만]?\s*(?:빼|지워|지우|삭제|없애|추가|더해|덧붙)/;

/** "김치찜으로 바꿔줘", "김치찜으로, …": what stands before it is the new text. */
const CHANGED = /^(.+?)\s*(?:으로|로)\s*(?:(?:수정|바꿔|바꾸|변경|고쳐|고치|적어|표기|번역|해|하[고자며])\S*|(?=,|$))/;
/** "김치찜이라고 해줘" */
const CALLED = /^(.+?)라고\s*(?:(?:수정|바꿔|바꾸|변경|고쳐|고치|해|하|불러|부르|적어|써|지어|넣어)\S*|(?=,|$))/;
/** "… 바꿔줘"; "다들 최고라고 해요" asks for nothing. */
const ASKS_KINDLY = /[주줘줄]\S*\s*$/;
/** "써 주세요", "좀 추천해 줘", "자동 생성"; "셰프가 추천해요" and "셰프 추천" are texts. */
const ASKED_FOR =
  /(?:^(?:(?:좀|자동)\s?)*(?:추천|작성|생성|정리)|(?:추천|작성|생성|정리)\s?(?:해(?!요)|좀|부탁)\S*|(?:다듬|자동|알아서|써(?!요|\s?드[려립]))\s?\S*|(?:만들어|지어)(?=\s?[주줘줄])\S*)(?:\s[주줘줄]\S*)?\s*$/;

/** Something has to change, and nobody says to what: "바꿔줘", "너무 길어요", "수정 좀", … */
const ONLY_ASKS =
  /^(?:(?:좀|더|너무|다시|새로)\s*)*(?:바꿔|바꾸|바꿀|변경|수정(?!과)|교체|고쳐|고치|고칠|지워|지우|삭제|없애|빼|틀[렸려린]|잘못|이상[해하]|짧[아게]|길[어게])\S*(?:\s*(?:줘|주세요|줄래|싶어|됐어|했어)\S*)?$/;
/** … "국내산 재료 넣어줘", "더 짧게 해 주세요", "수정 좀" */
const ENDS_ASKING =
  /(?:(?:^|\s)(?:바꿔|변경|수정|고쳐|지워|삭제|없애|빼|넣어|추가|줄여|늘려|더해|붙여)|게\s?해)\S*?\s*(?:줘|주세요|줄래|주실래)\S*$|줘요?[.!~]*$|(?:^|\s)(?:좀|부탁|요망|요청)\S*$|^(?:변경|수정|교체)\s/;
/** … "다른 걸로 바꿔줘", "영어로 바꿔줘", "감성적으로 바꿔줘". */
const NAMES_NOTHING =
  /(?:^|\s)(?:걸|것|거|이름|메뉴명|제목|문구|소개글?|설명|글|영어|영문|한글|한국어|일본어|일어|중국어|한자|외국어|존댓말|반말|\S*글자|\S+적|(?:\S+\s)?(?:느낌|말투|스타일|분위기|방향|버전|톤)|(?:원래|예전|처음)대?|(?:마음|맘|멋|그|이|메뉴판|사진|간판)대|임의)$/;
/** No dish is called so: "안 바꿔도 돼요", "틀렸어요 찹쌀순대로". */
const HOLDS_SENTENCE = /(?:[아어에여해돼]요|니다)(?=[\s,.!~]|$)|[가-힣]요[.!~]*$|돼$|[은는]데$|지만$/;
/** "순대 말고 찹쌀순대로", "좀 찹쌀순대로" */
const BEFORE_NEW_NAME = /^(?:.+\s(?:말고|대신)|좀|다시|이제|그냥)\s+/;

const isNoName = (text: string): boolean => asksForName(text) || HOLDS_SENTENCE.test(text);

interface Given {
  text: string;
  /** How the sentence goes on. */
  rest: string;
  /** It may as well be a remark on what stands there. */
  isDoubtful?: boolean;
}

/** The text that is said for a field. Null where only a wish or a judgement is: written down, it would be sold so. */
function givenText(field: (typeof NAMES)[number], particle: string, spoken: string): Given | null {
  const said = spoken.replace(BEFORE_GIVEN, '');
  const quoted = QUOTED.exec(said);
  if (quoted?.[1]) {
    const rest = said.slice(quoted[0].length);
    if (IS_FORMER.test(rest)) return givenText(field, particle, rest.replace(IS_FORMER, ''));
    return IS_PART.test(rest) ? null : { text: quoted[1], rest };
  }
  const isName = field === 'name';
  const called = isName || ASKS_KINDLY.test(said) ? CALLED.exec(said) : null;
  const changed = called ?? (particle.startsWith('에') ? null : CHANGED.exec(said));
  if (changed?.[1]) {
    const written = (called ? withoutLink(changed[1]) : changed[1]).trim();
    const text = isName ? written.replace(BEFORE_NEW_NAME, '') : written;
    const isTold = !isRemark(text) && !ONLY_ASKS.test(text) && !NAMES_NOTHING.test(text) && !(isName && isNoName(text));
    return isTold ? { text, rest: said.slice(changed[0].length) } : null;
  }
  const words = said.trim().replace(/,$/, '');
  if (isRemark(words) || ONLY_ASKS.test(words) || ENDS_ASKING.test(words)) return null;
  if (isName) {
    const text = nameIn(words);
    return BEFORE_NAME.includes(particle) && !isNoName(text) ? { text, rest: '', isDoubtful: true } : null;
  }
  // "소개글 확인해 주세요" is for us, "소개글은 맛있게 드셔 주세요" for customers.
  const isForUs = ASKED_FOR.test(said) || (particle === '' && ASKS_KINDLY.test(said));
  return BEFORE_TEXT.includes(particle) && !isForUs ? { text: words, rest: '', isDoubtful: true } : null;
}

interface Spoken {
  changes: SpokenChanges;
  /** Which of them may be no change at all: their owner has to be asked. */
  doubtful: (keyof SpokenChanges)[];
  /** The sentence asks for texts that it doesn't give. */
  isToWrite: boolean;
  /** The sentence without the texts that it gives: those may say anything. */
  rest: string;
}

/** Reads each field up to where the next one is named. */
export function readFields(sentence: string): Spoken {
  const fields = [...sentence.matchAll(FIELD)];
  const spoken: Spoken = { changes: {}, doubtful: [], isToWrite: false, rest: sentence.slice(0, fields[0]?.index) };
  fields.forEach((field, place) => {
    const name = NAMES[field.slice(1).findIndex((word) => word !== undefined)];
    const behind = sentence.slice(field.index + field[0].length, fields[place + 1]?.index);
    const [joint = '', spaced, close] = PARTICLE.exec(behind) ?? [];
    const said = behind.slice(joint.length);
    if (!name || name === 'unitPrice') {
      // "가격이 만원" is 10,000, "가격 이 만원" 20,000.
      spoken.rest += ` ${behind.startsWith(' ') ? behind : said}`;
      return;
    }
    const left = LEFT_ALONE.exec(said);
    if (left) {
      spoken.rest += ` ${said.slice(left[0].length)}`;
      return;
    }
    const particle = spaced ?? close ?? '';
    const given = givenText(name, particle, said);
    if (given?.text) {
      spoken.changes[name] = given.text;
      if (given.isDoubtful) spoken.doubtful.push(name);
    } else if (name !== 'name' && !particle.startsWith('에') && ASKED_FOR.test(said)) spoken.isToWrite = true;
    spoken.rest += ` ${given?.rest ?? ''}`;
  });
  return spoken;
}
