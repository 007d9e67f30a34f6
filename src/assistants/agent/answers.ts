import { industryOfName } from '@/core/industries/findIndustry';
import { AMOUNT, RATE } from '@/core/values/money';
import { isConditional, promiseIn } from '@/eventForm/offer/offerConditions';
import type { Fact } from './factNames';
import { withHoursInFigures } from './hours';
import { isWholeAddress } from './places';

/** The advertiser leaves the answer to the agent. */
export const VAGUE = /알아서|대충|적당히|아무거나|맡겨|모르겠/;

/** What a talk with the agent is about. By themselves they may be an answer: "저희 가게예요". */
const SUBJECTS = [
  'AI|손님|저희|우리|저|제|제가|나|내|내가|니가|네가|너|전화|이름|상호명?|가게명?|회사명?|매장|업종|카테고리|주소|위치|제목|상품명?',
  '메뉴명?|문구|특전|키워드|소개글?|설명|혜택|조건|방법|주최|주관|이벤트|행사|가격|사진|이미지|말|말씀|얘기',
  '이야기|질문|답|마음|맘|기억|내용|거|게|걸|건|것|수|중|적|번|개|하나|더|많이|조금|줘|주세',
].join('|');
/** What people say of it, in words that never change. */
const WORDS = [
  '생각|이건|그건|저건|이거|그거|저거|이게|그게|이걸|그걸|이래|그래|이렇게|그렇게|이런|그런|뭐|뭘|무엇|무슨',
  '어떤|어떻게|왜|어디|언제|누구|몇|음+|어+|아+|글쎄|네|넵|예|응|아니|아뇨|그냥|좀|잘|다시|한|한번|너무|아주',
  '별로|딱히|특별히|전혀|아직|이미|벌써|아까|방금|지금|나중|다음|이전|이따가?|먼저|일단|우선|그대로|똑같이|새로|직접|빨리',
  '천천히|잠깐|잠시|안|못|말고|여보세요|예쁘게|멋지게|다른|새|새로운|좋은|예쁜|멋진|짧은|긴|짧게|길게|알아서|대충|적당히|아무거나',
].join('|');
/** Short verbs, in forms that no thing begins with: "해요" is one, "해물" isn't. */
const SHORT_DEEDS = [
  '(?:하|되|두|놔|쓰|빼|보|들|묻|않|싫)(?:고|자|면|죠|기|려고?|지|는|나요|세요|시면|네요)',
  '(?:해|돼|둬|놔둬?|써|빼|봐|지워|바꿔|고쳐|골라|지어|들어|물어|돌아)(?:요|서|도|줘요?|주세요|주실래요|줄래요?|봐요?|가[가-힣]*)?',
  '(?:했|해봤|됐|뒀|썼|뺐|봤|들었|물었|있|없|많)(?:어요?|는데요?|습니다|음|잖아요|지만|나요|을까요)',
  '(?:할|될|둘|쓸|뺄|볼|들|줄|있을|없을)(?:게요?|래요?|까요?|지|거예요)?|합니다|됩니다|된|한|긴데요',
  '길[어네지](?:요|서)?|짧[아네](?:요|서)?|싫어요?|싶[가-힣]+|예요|이에요|입니다|거예요',
].join('|');
/** Longer verbs, whatever follows. */
const DEEDS = [
  '말하|말해|말했|말한|말할|말씀드|말씀하|말씀해|얘기[하해했]|이야기[하해했]|들[으리려]|들릴|물어보|여쭤|추천',
  '고르|고를|골랐|정하|정해|정했|정할|정한|만들어|알려|가르쳐|도와|모르|몰라|몰랐|모를|생각|기억|기다|취소|그만',
  '넘어가|넘어갈|넘길|건너|패스|스킵|돌아가|돌아갈|바꾸|바꿀|바꿨|바뀌|바뀐|바뀔|고치|고칠|수정|변경|삭제|지울',
  '남겨|같[아은]|똑같|좋[아겠을습네]|괜찮|상관|필요|이상[하해한]|어려|어렵|어울|틀[렸린려]|잘못|맞[아나습]|헷갈',
  '등록|입력|맡기|맡길|맡겨|부탁|왔[어네]',
].join('|');
const PARTICLE = '(?:은|는|이|가|을|를|도|만|로|으로|에|에서|부터|까지|의)?';
const POLITE = '(?:요|이요|이에요|예요|입니다|인데요|인가요|이죠|에요|라고요?)?';
const SUBJECT = new RegExp(`^(?:${SUBJECTS})${PARTICLE}${POLITE}$`);
const SAID_OF_IT = new RegExp(`^(?:(?:${WORDS})${PARTICLE}${POLITE}|${SHORT_DEEDS}|(?:${DEEDS})[가-힣]*)$`);
const ENDS_SENTENCE = /(?:요|죠|다|까|래|줘|네|지|해|어|야|음|글쎄|[?？])[\s.!~…]*$/;

/** "ㅋㅋㅋㅋ", "?" */
const hasWords = (text: string): boolean => /[가-힣a-z\d]/i.test(text);

/**
 * Whether somebody speaks of the talk ("아까 말씀드렸어요", "마음에 안 들어요") and of nothing else. One more word, and it may
 * be a text about bread: "방금 구운 빵을 드려요".
 */
export function isRemark(text: string): boolean {
  const words = text.split(/[\s,.!?？~…'"]+/).filter(Boolean);
  const others = words.filter((word) => !SUBJECT.test(word));
  // "새로운 메뉴" may be a title, "나중에" is none.
  const isSaid =
    ENDS_SENTENCE.test(text) || !SUBJECT.test(words.at(-1) ?? '') || /^(?:[거건걸것]|질문)/.test(words.at(-1) ?? '');
  return isSaid && others.length > 0 && others.every((word) => SAID_OF_IT.test(word));
}

const QUESTION =
  /(?:^|\s)(?:뭐|뭘|무엇|무슨|어떤|어떻게|어디(?!서나|든)|어느|왜|언제|몇|얼마)(?:.*)(?:요|까|죠|지)\s*[?？]?$|[?？]\s*$/;
const FIGURE = new RegExp(
  String.raw`^(?:[\d,.\s만천원%]+|${AMOUNT}|(?:한|두|세|네|\d+)\s*(?:개|가지|종류))(?:이요|요|입니다|이에요|예요)?[.!]*$`,
);
const KIND = /^(?:할인|세일)(?:이?요|이에요|입니다)?[\s.!]*$/;
/** "11시부터 9시까지 해요" */
const HOURS = /^(?:\S+\s)?\d{1,2}시.*\d{1,2}시(?:까지)?(?:만)?\s*(?:해요|합니다|이?요|이에요|예요)?[\s.!]*$/;
/** "3,000원에 팔아", "2,000원 싸게요", "반값" */
const OFFER = new RegExp(
  String.raw`^${AMOUNT}(?:에|으로|부터|이상|\s*(?:할인|싸|깎|빼))|^(?:할인|세일|반값|공짜|무료|\d\s*\+\s*\d|${RATE}(?:\s*할인)?)(?:이?요|이에요|예요|입니다)?[\s.!]*$`,
);
/** "맛있어요", "팔아요", "드립니다": a shop and a thing have names, and a name is no sentence. */
const SENTENCE =
  /(?:(?<!입)니다|[세해줘돼네려져]요|[할갈줄]게요|거든요|잖아요|는데요?|죠|[었았였했겠뀌쉬띄뛰]어요)[\s.!]*$/;
/** Fish end like verbs: 연어, 장어. */
const PREDICATE = /(?![연장문북복방홍민농전붕청숭]어)([가-힣])[아어]요[\s.!]*$/;

/** "좋아요" says something, and "온드레비아요" names somebody: verbs end in a consonant before 아요. */
function isSentence(answer: string): boolean {
  const text = answer.replace(/(?:라고|로)\s*(?:합니다|해요|불러요|해\s?주세요|할게요)[\s.!]*$/, '');
  const stem = PREDICATE.exec(text)?.[1];
  return SENTENCE.test(text) || (stem !== undefined && (stem.charCodeAt(0) - 0xac00) % 28 > 0);
}

const TEXTS: readonly Fact[] = ['title', 'copywrite', 'introduce', 'benefit'];
const SOUNDS_SAID = /(?:요|네|고|든|까|대로|게나|해|나|지|죠|서)[\s.!~…]*$/;

/**
 * "바빠서요", "생각이 안 나네": what is short, sounds spoken and names nothing that a shop sells or gives is more often said to
 * the agent than to customers.
 */
const saysLittle = (text: string): boolean =>
  text.split(/\s+/).length <= 3 &&
  SOUNDS_SAID.test(text) &&
  !/\d/.test(text) &&
  industryOfName(text) === null &&
  promiseIn(text) === '';

const NAMES: readonly Fact[] = ['businessName', 'productName', 'host', 'organizer'];

/** "그런 건 없어요", "할인은 없습니다": a text for customers says more than that. */
const HAS_NONE = /^(?:\S+\s+){0,2}(?:\S+[은는도이가건]\s+)?없(?:어요?|습니다|음|는데요?|네요|을\S*)[\s.!]*$/;

export type Judgement = 'value' | 'remark' | 'unsure';

/**
 * Whether words say what a fact is, or are a question or a remark of their own. A text for customers may ask something as
 * well: then nobody but its advertiser can tell.
 */
export function judge(fact: Fact, text: string): Judgement {
  const isName = NAMES.includes(fact);
  if (HOURS.test(withHoursInFigures(text)) && fact !== 'target' && fact !== 'method') return 'remark';
  // "두 개 사면 반값" sells no dish of that name, and "할인이요" tells customers nothing.
  if (fact === 'productName' ? isConditional(text) || /없고/.test(text) : fact === 'copywrite' && KIND.test(text))
    return 'remark';
  if (isName && isWholeAddress(text)) return 'remark';
  if (
    !hasWords(text) ||
    isRemark(text) ||
    (fact !== 'target' && HAS_NONE.test(text)) ||
    ((isName || fact === 'title') && FIGURE.test(text))
  )
    return 'remark';
  if (isName) return [QUESTION, OFFER].some((shape) => shape.test(text)) || isSentence(text) ? 'remark' : 'value';
  return QUESTION.test(text) || (TEXTS.includes(fact) && saysLittle(text)) ? 'unsure' : 'value';
}

/** "못 들었어요", "다시 말해 주세요", or no word at all. */
export const asksAgain = (text: string): boolean =>
  !hasWords(text) ||
  (isRemark(text) && /다시\s*(?:한\s*번\s*)?(?:말|얘기|물어)|한\s*번\s*더|[못안]\s*들|뭐라고/.test(text));

/** "할인은 없어요", "나중에 정할게요" */
export const passesBy = (text: string): boolean =>
  isRemark(text) || /없[어는이습]|안\s?[하해할합]|않|나중|모르|몰라|아직|패스|건너/.test(text);
