import type { Fact } from './facts';

/** Who leaves it to the agent. */
export const VAGUE = /알아서|대충|적당히|아무거나|맡겨|모르겠/;

export const isRefusal = (text: string): boolean => /^(?:아니|아뇨|없|몰라|싫)/.test(text) || VAGUE.test(text);

const REMARKS = [
  '이미(?!지)|아까|방금|말씀드|말했|얘기했|등록(?:되|돼|됐|했|하셨|해\\s?[놨뒀])|그대로\\s*(?:해|두|둬|쓰|써|요|$)',
  '(?:잠깐|잠시)만|기다려|(?:나중|다음)에\\s*(?:할|정|말|알|입력)|아직\\s*(?:안|못|없|모르|정)|[못안]\\s*정했|취소|그만',
  '글쎄|몰라요|생각\\s*(?:중|해|이?\\s*안)|추천|골라\\s*[주줘]|정해\\s*[주줘]|알려\\s*[주줘]|도와\\s*[주줘]',
  '필요\\s*없|상관\\s*없|없(?:어요|습니다|는데|음)|괜찮(?:아|습)|똑같',
];
const REMARK = new RegExp(REMARKS.join('|'));
const QUESTION = /뭐|무엇|무슨|어떤|어떻게|어디|어느|왜\s|(?:까|(?<!누구)나)요\s*[?？]?$|(?:인가|는가|은가)요/;
const FIGURE = /^[\d,.\s만천원%]+(?:이요|요|입니다|이에요|예요)?[.!]*$/;
/** "맛있어요", "팔아요", "드립니다": a shop and a thing have names, and a name is no sentence. */
const SENTENCE = /(?:(?<!입)니다|[세해줘돼네려져]요|[할갈줄]게요|거든요|잖아요|는데요?|죠)[\s.!]*$/;
const PREDICATE = /([가-힣])[아어]요[\s.!]*$/;

/** "좋아요" says something, and "온드레비아요" names somebody: verbs end in a consonant before 아요. */
function isSentence(answer: string): boolean {
  const text = answer.replace(/(?:라고|로)\s*(?:합니다|해요|불러요|해\s?주세요|할게요)[\s.!]*$/, '');
  const stem = PREDICATE.exec(text)?.[1];
  return SENTENCE.test(text) || (stem !== undefined && (stem.charCodeAt(0) - 0xac00) % 28 > 0);
}

const NAMES: readonly Fact[] = ['businessName', 'productName', 'host', 'organizer'];

/** Whether plain words answer what was asked, or are a question or a remark of their own. */
export const isAnswerTo = (asked: Fact, text: string): boolean =>
  !isRefusal(text) &&
  !REMARK.test(text) &&
  !QUESTION.test(text) &&
  !FIGURE.test(text) &&
  !(NAMES.includes(asked) && isSentence(text));
