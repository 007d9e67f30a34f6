import { namesHouse } from '@/core/text/koreanAddress';
import { POLITE } from '@/core/text/polite';
import { AMOUNT, thousandsSeparator } from '@/core/values/money';
import { readNumeral } from '@/core/values/numerals';
import { isMissing } from '@/core/values/read';
import type { RegistrationForm } from '@/eventForm/formFields';
import { periodIn } from '@/eventForm/period/saidPeriod';
import { t } from '@/ui/copy/t';
import { withHoursInFigures } from '../said/hours';
import type { Fact } from './factNames';

/** What decides which prompts an advertiser needs. */
export interface Circumstances {
  form: RegistrationForm;
  isAdvertiser: boolean;
  hasConsent: boolean;
}

interface Prompt {
  text: string | ((form: RegistrationForm) => string);
  /** What a plain answer fills in. Nobody is asked for what is known. */
  asksFor?: Fact;
  /** The answer as a sentence that says what it is about. */
  complete?: (answer: string) => string;
  /** What an answer may look like, for who has given one that says nothing of it. */
  example?: string;
  isDue?: (circumstances: Circumstances) => boolean;
}

const BEHIND_FIGURE = new RegExp(`(?<=[\\d십백천만])${POLITE}?[\\s.!]*$`);

/** "30이요", "사천오백이요" */
const withUnit = (unit: string) => (answer: string) => {
  const figure = answer.replace(BEHIND_FIGURE, '');
  return readNumeral(figure) === null ? answer : figure + unit + answer.slice(figure.length);
};

const BEHIND_AMOUNT = new RegExp(`${POLITE}?[\\s.!]*$`);
/** "2천원" may be what is paid as well as what is taken off: only more words tell. */
const BARE_AMOUNT = new RegExp(`^${AMOUNT}${BEHIND_AMOUNT.source}`);

/** Asked whether customers pay the right price, another one is what they pay. */
function asPaid(answer: string): string {
  const text = withUnit('원')(answer);
  return BARE_AMOUNT.test(text) ? text.replace(BEHIND_AMOUNT, '에 드려요') : text;
}

const BEHIND_DAY = new RegExp(String.raw`(?:으?로\s*(?:해|할|하)\S*(?:\s*주세요)?|${POLITE})?[\s.!]*$`);
const hasDay = (answer: string) => Object.keys(periodIn(answer)).length > 0;

/** "5월 1일이요", "내일이요": by itself a day is neither the first nor the last one. */
const asEdge = (edge: '부터' | '까지') => (answer: string) => {
  const day = answer.replace(BEHIND_DAY, edge);
  return !hasDay(answer) && hasDay(day) ? day : answer;
};

export const asLastDay = asEdge('까지');

/** Asked for its hours, "11시부터 9시까지 받아요" is said of the shop. */
const asHours = (answer: string) => (/\d시/.test(withHoursInFigures(answer)) ? `영업시간은 ${answer}` : answer);

/** One kind has a price, the other its conditions and a host. */
const sells = ({ form }: Circumstances) => form.eventKind === 'commerce';
const sellsNothing = ({ form }: Circumstances) => form.eventKind === 'community';

/** What the agent says one after the other, one for each answer. It only fills in the form: the rest is done there. */
export const ADVERTISER_AGENT_PROMPTS: readonly Prompt[] = [
  { text: t('RM_ADVERTISERAGENT_C2D30299'), isDue: ({ isAdvertiser, hasConsent }) => !isAdvertiser && !hasConsent },
  { text: t('RM_ADVERTISERAGENT_63C925E8'), asksFor: 'businessName' },
  { text: t('RM_ADVERTISERAGENT_998C73C5'), asksFor: 'adress' },
  { text: t('RM_ADVERTISERAGENT_168A513C'), isDue: ({ isAdvertiser }) => isAdvertiser },
  {
    text: '광고주 등록은 등록 화면에서 마치실 수 있습니다. 이벤트 시작 및 등록을 하시겠어요?',
    isDue: ({ isAdvertiser }) => !isAdvertiser,
  },
  { text: t('RM_ADVERTISERAGENT_06B9D0C8'), asksFor: 'category' },
  { text: t('RM_ADVERTISERAGENT_09DE4DDD'), isDue: ({ form }) => isMissing(form.locationShowRange) },
  { text: t('RM_ADVERTISERAGENT_B6C8E132'), asksFor: 'title' },
  {
    text: '이벤트 제목은 등록 화면에서 추천해 드립니다. 생각해 두신 제목이 있으면 말씀해 주세요.',
    asksFor: 'title',
  },
  { text: t('RM_ADVERTISERAGENT_53E21DAE'), asksFor: 'copywrite' },
  {
    text: '이벤트 특전은 등록 화면에서 추천해 드립니다. 생각해 두신 특전이 있으면 말씀해 주세요.',
    asksFor: 'copywrite',
  },
  {
    text: `${t('RM_ADVERTISERAGENT_5ED3BDE1')} 상품·할인 이벤트 또는 공지·모임 이벤트 중 하나를 말씀해 주세요.`,
    complete: (answer) => `이벤트 종류는 ${answer}`,
    example: '「할인」이나 「모임」처럼 말씀해 주세요.',
    isDue: ({ form }) => isMissing(form.productName) && isMissing(form.name),
  },
  { text: t('RM_ADVERTISERAGENT_9D98558F'), asksFor: 'productName', isDue: sells },
  {
    text: t('RM_ADVERTISERAGENT_32EB0E96'),
    complete: withUnit('원'),
    example: '「5,000원」처럼 금액으로 말씀해 주세요.',
    isDue: (now) => sells(now) && isMissing(now.form.originPrice),
  },
  {
    text: t('RM_ADVERTISERAGENT_EEF848D0'),
    complete: (answer) => (BARE_AMOUNT.test(answer) ? '' : withUnit('%')(answer)),
    example: '「20%」나 「2,000원 할인」처럼 말씀해 주세요.',
    isDue: (now) => sells(now) && isMissing(now.form.salePercent),
  },
  {
    text: ({ salePrice }) =>
      `할인가격은 ${thousandsSeparator(salePrice)}원입니다. 이상이 없으면 다음 단계로 진행해 주세요.`,
    complete: asPaid,
    isDue: (now) => sells(now) && Number(now.form.salePercent) > 0 && !isMissing(now.form.salePrice),
  },
  { text: t('RM_ADVERTISERAGENT_A86EE931'), asksFor: 'name', isDue: sellsNothing },
  { text: t('RM_ADVERTISERAGENT_44A76A67'), asksFor: 'target', isDue: sellsNothing },
  { text: t('RM_ADVERTISERAGENT_5CBAC1A3'), asksFor: 'method', isDue: sellsNothing },
  { text: t('RM_ADVERTISERAGENT_03EE82E0'), asksFor: 'host', isDue: sellsNothing },
  { text: t('RM_ADVERTISERAGENT_69246BB6'), asksFor: 'organizer', isDue: sellsNothing },
  { text: t('RM_ADVERTISERAGENT_1455ACEA'), asksFor: 'benefit' },
  { text: t('RM_ADVERTISERAGENT_82FB08F5') },
  { text: '이벤트 광고에 사용할 이미지는 등록 화면에서 올려 주세요. 다음 단계로 진행할까요?' },
  { text: t('RM_ADVERTISERAGENT_7AEF3344'), isDue: ({ form }) => isMissing(form.startDate) && isMissing(form.endDate) },
  {
    text: t('RM_ADVERTISERAGENT_167F4CAC'),
    complete: asEdge('부터'),
    example: '「5월 1일」이나 「내일」처럼 말씀해 주세요.',
    isDue: ({ form }) => isMissing(form.startDate),
  },
  {
    text: t('RM_ADVERTISERAGENT_CC74E1AC'),
    complete: asLastDay,
    example: '「5월 10일」이나 「일주일 뒤」처럼 말씀해 주세요.',
    isDue: ({ form }) => isMissing(form.endDate),
  },
  { text: t('RM_ADVERTISERAGENT_9F285FB2'), asksFor: 'introduce' },
  {
    text: '이벤트 소개글은 등록 화면에서 추천해 드립니다. 생각해 두신 소개글이 있으면 말씀해 주세요.',
    asksFor: 'introduce',
  },
  { text: t('RM_ADVERTISERAGENT_E53E380C'), complete: asHours },
  {
    text: t('RM_ADVERTISERAGENT_BBC50028'),
    complete: asHours,
    example: '「오전 9시부터 밤 10시까지」처럼 말씀해 주세요.',
    isDue: ({ form }) => !form.openHour,
  },
  {
    text: t('RM_ADVERTISERAGENT_06F24E4E'),
    complete: (answer) => `주말 영업은 ${answer}`,
    example: '「쉬어요」나 「11시부터 5시까지」처럼 말씀해 주세요.',
  },
  { text: t('RM_ADVERTISERAGENT_C09AF063') },
  { text: t('RM_ADVERTISERAGENT_461E69C8'), asksFor: 'adress' },
  {
    text: '말씀하실 내용은 여기까지입니다. 「이대로 등록하기」를 누르면 사용자에게 보일 화면까지 확인하실 수 있습니다.',
  },
];

/** Whether the form holds anything of it, if only a place without a number. */
export const isTold = (fact: Fact, form: RegistrationForm): boolean =>
  fact === 'benefit' ? form.benefit.some(Boolean) : !isMissing(form[fact]);

const isKnown = (fact: Fact, form: RegistrationForm): boolean =>
  fact === 'adress' ? namesHouse(form.adress) : isTold(fact, form);

/** The next prompt from this place on that still has something to ask or to tell; -1 where there is none. */
export const findPrompt = (from: number, circumstances: Circumstances): number =>
  ADVERTISER_AGENT_PROMPTS.findIndex(
    ({ asksFor, isDue }, place) =>
      place >= from && (!asksFor || !isKnown(asksFor, circumstances.form)) && (isDue?.(circumstances) ?? true),
  );
