import { IS, POLITE } from '@/core/text/polite';
import { FOR_ONE } from '@/core/values/amountsIn';
import { REDUCTION, TAKES_OFF } from '@/core/values/money';

/**
 * The words beside dishes and figures that change nothing. One more may join them only if it can neither limit customers
 * nor name a thing: what is missing here costs a question, and what wrongly stands here costs money.
 */
const PRAISE = '(?:맛있|맛난|따끈|바삭|촉촉|쫄깃|달콤|고소|부드러|부드럽|신선|든든|푸짐|저렴)';
/** What is said of a thing that is good: "맛있는", "바삭해요". "맛있으면" is a condition. */
const GOOD = `${PRAISE}{1,2}(?:[는운고게한]|하[고게]|[어해]요|습니다|합니다)?`;
/** "예약하고 오세요" still asks for something: what stands before isn't plain. */
const INVITES =
  '(?<![가-힣])(?:(?:많이|꼭|어서|얼른|빨리|언제든지?)\\s)?(?:(?:[가-힣]{1,3}러|찾아)\\s?오|(?:찾아|들러)\\s?(?:와\\s?)?주|(?:문의|연락|전화|기대해|사랑해|응원해)\\s?주|구경\\s?오|(?:가져|데려|챙겨|담아|받아|사)\\s?가|드|오|맛보|즐기|만나(?:\\s?보)?|들르|힘내|서두르|놓치지\\s?마)세요';
const DOES = '(?:깎아|빼|내려|낮춰|올려|팔아|받아|바꿔|모셔)';
const PLAIN = [
  GOOD,
  // Behind a dish or a figure.
  `[은는이가을를에로만씩인원]|으로|에서|짜리|인데요?|(?:이었|였|이)(?:는데요?|지만)|이?고요?|${POLITE}`,
  // Around them.
  '여러분|우리|저희|집|가게|모든|전체|전부|모두|다|메뉴|품목|상품|제품|누구나|거|것?[걸건을]',
  '(?:특가|행사가|균일가|할인가|세일가|판매가|가격|지금|이제|메뉴|상품|이벤트|행사)(?:[은는이가을를에엔]|으?로|에서|부터)?',
  '단돈|딱|그냥|그대로|다시|드디어|정말|진짜|역시|바로|요즘|오랜만에|이번에는?|특별히?|깜짝|파격|오픈|개업|기념(?:으로)?|싸게|싸요|할인율?은?|낫겠(?:네요|어요)|줄라고요',
  // What for, and how well it is done.
  '(?:새해|신년|봄|여름|가을|겨울|설|추석|명절|연말)맞이|(?:깨끗|꼼꼼)(?:하게|히)|예쁘게',
  // What is done with a price.
  `(?:${REDUCTION}|판매|행사|이벤트|모집|진행|준비)(?:해|하고|하여|해서|합니다|해요|할게요|했어요|했습니다|하던|하는|중|중${IS}|중입니다|된|됩니다|돼요|이고|${POLITE}|으로)?`,
  `(?:(?:${REDUCTION}|판매)?해|싸게|${DOES})?(?:주세요|드려요?|드립니다|드릴게요|드리고|드림|드리겠습니다|줄게요|줘요|줍니다|준다)`,
  `해요?|${DOES}(?:서|요)?|(?:[합팝뺍]|깎습|내립|낮춥|올립|받습|모십|모시겠습|쌉)니다|(?:[할팔뺄갈]|깎을|내릴|낮출|올릴|받을|모실|바꿀|기다릴)게요|(?:깎았|뺐|내렸|낮췄|올렸|싸졌)(?:어요|습니다)|(?:하|팔|받)(?:던|다가)|하는|하세요|파는|받는`,
].join('|');
const IS_PLAIN = new RegExp(`^(?:${PLAIN})$`);

/** "드릴게영", "2천원입니당" */
const inEarnest = (word: string): string =>
  word
    .replace(/당$/, '다')
    .replace(/[여영용욤염]$/, '요')
    .replace(/께요$/, '게요');
export const isPlain = (word: string): boolean => IS_PLAIN.test(inEarnest(word));

const THANKS =
  '(?:(?:잘|많은\\s(?:관심|사랑))\\s)?부탁\\s?(?:드려요|드립니다|드릴게요|해요|합니다)|(?:감사|고맙|고마워)(?:합니다|습니다|해요|요)';
/** Who ends a sentence with it has said all before. */
const SMALL_TALK = new RegExp(
  `${THANKS}|(?:수고|안녕히\\s?계|안녕히\\s?가)(?:하)?세요|안녕하세요|반갑습니다|새해\\s복\\s많이\\s받으세요|${INVITES}`,
  'g',
);

const ENDS_IN_THANKS = new RegExp(`(?<=\\S)[\\s,.!]+(?:${THANKS})[\\s.!~]*$`);

const BEGINS_WITH_GREETING = /^(?:안녕하(?:세요|십니까)|수고하(?:세요|십니다))[\s,.!~^]+(?=[가-힣\d])/;

/** What somebody says between greeting the agent and thanking it. */
export const withoutGreeting = (text: string): string =>
  text.replace(BEGINS_WITH_GREETING, '').replace(ENDS_IN_THANKS, '');

/** Whether somebody is only polite: "감사합니다", "감사합니다 ㅎㅎ". */
export function isSmallTalk(text: string): boolean {
  const rest = text.replace(SMALL_TALK, '');
  return rest !== text && !/[가-힣\d]/.test(rest);
}

/**
 * What is plain only together: alone, customers are a condition. The days of an event are taken out before, and each ◆ stands
 * for a letter of a dish or a figure.
 */
export const PLAIN_TOGETHER = new RegExp(
  [
    '전\\s?(?:메뉴|품목|상품|제품|시술)',
    // Said to the agent: "이벤트 하고 싶어요".
    '(?:하고|열고|만들고)\\s?싶(?:어요|습니다|은데요?)|(?:만들어|등록해)\\s?주세요',
    // Behind a discount, "이제 정가" ends it.
    `(?:정가|정상가|원래)(?:\\s?가격)?(?:에서|[의은는이가])?(?=\\s?(?:${FOR_ONE}\\s?)?◆)`,
    `${FOR_ONE}(?=\\s?◆)`,
    // Behind a figure.
    '(?<=◆)(?:밖에\\s안\\s?(?:해요|합니다|받아요|받습니다)|이면\\s?(?:돼요|됩니다|충분해요|충분합니다))|(?<=◆)만\\s?내세요',
    '[Dd]\\.[Cc](?![A-Za-z])',
    `더(?=\\s?${TAKES_OFF})`,
    // What was baked yesterday is sold apart, and so is "갓 구운 빵만".
    '매일\\s(?:아침\\s)?(?:굽는|만드는)|(?:갓|직접|손수)\\s?(?:구운|구워낸|만든|나온|튀긴|볶은|지은|내린|찐)(?!\\s(?:메뉴|상품|제품|품목))(?=\\s[^\\s,]*(?<!만)(?:\\s|$))',
    `${REDUCTION}\\s들어(?:가요|갑니다)`,
    `(?:${REDUCTION}|판매|행사|이벤트)\\s중(?:${IS}|입니다)?(?=[\\s,.!~]|$)`,
    '(?:모든|전|우리|저희)\\s?(?:손님|고객|분)(?:님|들|님들)?(?:께|에게)?(?=[\\s,.!]|$)',
    // Why they get it.
    '[가-힣]+\\s(?:덕분에|힘입어)|(?:감사|보답)(?:의|하는)\\s(?:마음|뜻)으로',
    SMALL_TALK.source,
  ].join('|'),
  'g',
);
