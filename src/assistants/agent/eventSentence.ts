/*
 * Reads a yes or no, and a whole event, out of one Korean sentence by patterns alone. The draft
 * that comes out holds plain strings, and a second step turns it into the capture that fills the
 * form, the offer and the server's context. Nothing is kept between calls.
 */
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { NO, YES } from '@/core/text/yesAndNo';
import { amountsIn } from '@/core/values/amountsIn';
import { normalizeText } from '@/core/values/read';
import { t } from '@/ui/copy/t';
import type { Capture } from './capture';
import { shouldAdvanceOnConfirm } from './intent';

/** An event as one sentence describes it. What it doesn't say is empty. */
export interface AgentV2VDraft {
  businessName: string;
  eventTitle: string;
  priceValue: string;
  quizValue: string;
}

/** "예약 가능해요" is no yes. */
const AGREES = new RegExp(`^${YES}+(?:$|[\\s,.!~])|^(?:맞[아습]|그래|그렇|좋[아습])`);

const REFUSES = new RegExp(`${NO}|싫`);

export type Reply = 'yes' | 'no' | 'other';

export function replyOf(sentence: string): Reply {
  const text = normalizeText(sentence);
  // Refusal is tested first and anywhere in the text, so "아니 좋아" is a no although it also agrees.
  if (REFUSES.test(text)) return 'no';
  return AGREES.test(text) || shouldAdvanceOnConfirm(text) ? 'yes' : 'other';
}

/** "라떼 반값 이벤트 등록해 줘" */
const REQUEST =
  /\s*(?:(?:이벤트)?[를을]?\s*(?:등록|시작|진행|올려|만들어)\S*(?:\s*(?:줘|주세요|줄래|싶어)\S*)?|이벤트[를을]?(?:\s*(?:좀|하나))*\s*[가-힣]{1,3}\s*(?:줘|주세요|줄래|싶어|게)\S*|이벤트[를을]?\s*하자)[\s.!]*$/;

const NAMED_SHOP = /[가-힣\dA-Za-z]+(?:식당|카페|가게)/;

/** "수원카페에서 이벤트 라떼 1+1". `knownName` is the shop's where the sentence names none. */
export function readEventSentence(sentence: string, knownName: string): AgentV2VDraft {
  const text = normalizeText(sentence);
  const at = t('RM_ADVERTISERAGENT_420E118C');
  const place = text.indexOf(at);
  // The place word counts only behind something: at the very start it leaves no name, and
  // `knownName` steps in.
  const named = place > 0 ? text.slice(0, place).trim() : knownName;
  const businessName = named || NAMED_SHOP.exec(text)?.[0] || t('RM_ADVERTISERAGENT_F2519C75');
  const quizValue = /퀴즈\s*(.*)$/.exec(text)?.[1] ?? '';
  // The quiz goes before the request does, because REQUEST matches only at the end. It also keeps
  // amounts in the quiz from passing for the price.
  const told = text.replace(/\s*퀴즈.*$/, '').replace(REQUEST, '');
  // "정자동빵집에서 소금빵 반값 이벤트 등록해 줘" has lost its "이벤트" with the request, so the title is what remains
  // without the shop and the place word: "소금빵 반값".
  const title = /이벤트\s*(.*)$/.exec(told)?.[1] || told.replace(businessName, '').replace(at, '').trim();
  const price = amountsIn(told).find(({ role }) => role !== 'rate' && role !== 'beside')?.figure;
  return {
    businessName,
    eventTitle: title || t('RM_ADVERTISERAGENT_D9ECF6C9'),
    priceValue: price === undefined ? '' : String(price),
    quizValue,
  };
}

/** What the registration and the server are told of it. */
export function captureEvent({ businessName, eventTitle, priceValue, quizValue }: AgentV2VDraft): Capture {
  const prices = { originPrice: priceValue, salePrice: priceValue };
  // Stays empty without a quiz, and then the spread below leaves both texts out of the form.
  const quiz = quizValue && `퀴즈: ${quizValue}`;
  return {
    form: {
      businessName,
      title: eventTitle,
      ...(quiz && { introduce: quiz, copywrite: quiz }),
    },
    offer: {
      about: { item: eventTitle, regular: priceValue ? Number(priceValue) : null },
      who: 'all',
      words: '',
      by: 'said',
    },
    context: {
      companyName: businessName,
      event: { title: eventTitle, rewardPoint: POINT_PER_PARTICIPANT, ...prices, quiz: quizValue },
    },
  };
}
