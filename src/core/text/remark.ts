import { IS, POLITE } from './polite';
import { VERB_END } from './verbs';

/** What a talk with an assistant is about. By themselves they may be an answer: "저희 가게예요". */
const SUBJECTS = [
  'AI|손님|저희|우리|저|제|제가|나|내|내가|니가|네가|너|전화|이름|상호명?|가게명?|회사명?|매장|업종|카테고리|주소|위치|제목|상품명?',
  '메뉴명?|문구|특전|키워드|소개글?|설명|혜택|조건|방법|주최|주관|이벤트|행사|가격|사진|이미지|말|말씀|얘기',
  '이야기|질문|답|마음|맘|기억|내용|거|게|걸|건|것|수|중|적|번|개|하나|더|많이|조금|줘|주세',
].join('|');
/** What people say of it, in words that never change. */
const WORDS = [
  '생각|이건|그건|저건|이거|그거|저거|이게|그게|이걸|그걸|이래|그래|이렇게|그렇게|이런|그런|뭐|뭘|무엇|무슨',
  '어떤|어떻게|왜|어디|언제|누구|몇|음+|어+|아+|글쎄|네|넵|예|응|아니|아닙니다|아닌데요?|아뇨|그냥|좀|잘|다시|한|한번|너무|아주',
  '별로|딱히|특별히|전혀|아직|이미|벌써|아까|방금|지금|나중|다음|이전|이따가?|먼저|일단|우선|그대로|똑같이|새로|직접|빨리',
  '천천히|잠깐|잠시|안|못|말고|여보세요|예쁘게|멋지게|다른|새|새로운|좋은|예쁜|멋진|짧은|긴|짧게|길게|알아서|대충|적당히|아무거나',
].join('|');
/** Short verbs, in forms that no thing begins with: "해요" is one, "해물" isn't. */
const SHORT_DEEDS = [
  '(?:하|되|두|놔|쓰|빼|보|들|묻|않|싫)(?:고|니|자|면|죠|기|려고?|지|는|나요|세요|시면|네요)',
  '(?:해|돼|둬|놔둬?|써|빼|봐|지워|바꿔|고쳐|골라|지어|들어|물어|돌아)(?:요|서|도|줘요?|주세요|주실래요|줄래요?|봐요?|가[가-힣]*)?',
  '(?:했|해봤|됐|뒀|썼|뺐|봤|들었|물었|있|없|많)(?:어요?|는데요?|습니다|음|잖아요|지만|나요|을까요)',
  '(?:할|될|둘|쓸|뺄|볼|들|줄|있을|없을)(?:게요?|래요?|까요?|지|거예요)?|합니다|됩니다|된|한|긴데요',
  `길[어네지](?:요|서)?|짧[아네](?:요|서)?|싫어요?|싶[가-힣]+|${IS}|입니다|거예요`,
].join('|');
/** Longer verbs, and how they may end: 수정과, 정한우 and 생각나는집 are names. */
const DEEDS = [
  '말하|말해|말했|말한|말할|말씀드|말씀하|말씀해|얘기[하해했]|이야기[하해했]|들[으리려]|들릴|물어보|여쭤|추천',
  '고르|고를|골랐|정하|정해|정했|정할|정한|만들어|알려|가르쳐|도와|모르|몰라|몰랐|모를|생각|기억|기다|취소|그만',
  '넘어가|넘어갈|넘길|건너|패스|스킵|돌아가|돌아갈|바꾸|바꿀|바꿨|바뀌|바뀐|바뀔|고치|고칠|수정|변경|삭제|지울',
  '남겨|같[아은]|똑같|좋[아겠을습네]|괜찮|상관|필요|이상[하해한]|어려|어렵|어울|틀[렸린려]|잘못|맞[아나습]|헷갈',
  '등록|입력|맡기|맡길|맡겨|부탁|왔[어네]',
].join('|');
const ENDING = `(?:[가-힣]*(?:[다죠지네래까고서면게데야줘해어아음중건걸거은는을인한할된될만도니]|(?:${VERB_END}|[게네세죠까나래데지])요)|이?요|[이가자])?`;
const PARTICLE = '(?:은|는|이|가|을|를|도|만|로|으로|에|에서|부터|까지|의)?';
const SAID_SO = `(?:${POLITE}|인데요|인가요|이죠|라고요?)?`;
const SUBJECT = new RegExp(`^(?:${SUBJECTS})${PARTICLE}${SAID_SO}$`);
const SAID_OF_IT = new RegExp(`^(?:(?:${WORDS})${PARTICLE}${SAID_SO}|${SHORT_DEEDS}|(?:${DEEDS})${ENDING})$`);
const ENDS_SENTENCE = /(?:요|죠|다|까|래|줘|네|지|해|어|야|음|글쎄|[?？])[\s.!~…]*$/;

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
