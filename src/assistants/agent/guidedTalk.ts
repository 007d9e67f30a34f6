import { isAdvertiserState } from '@/core/atoms/advertiser';
import { readAtom } from '@/core/atoms/store';
import { industryOfName } from '@/core/industries/findIndustry';
import { isRemark } from '@/core/text/remark';
import { amountsIn } from '@/core/values/amountsIn';
import { messageOf } from '@/core/values/messageOf';
import { normalizeText } from '@/core/values/read';
import { withParticle } from '@/core/values/withParticle';
import { AGREES, DECLINES } from '@/eventForm/offer/offerChoices';
import { isSmallTalk } from '@/eventForm/offer/plainWords';
import { daysSaidIn, periodIn, withoutDays } from '@/eventForm/period/saidPeriod';
import type { KioskMenu } from '@/menu/miniHome';
import { closingDaysIn } from '../said/closingDays';
import { lacksHalfOfDay, withHalfOfDay } from '../said/hours';
import { houseIn, namesPlace } from '../said/places';
import { withoutWithdrawn } from '../said/withdrawn';
import { acknowledgement, knownPlace } from './acknowledgement';
import { asksAgain, isForAgent, isSeeking, judge, mayLimit, passesBy, REFUSES } from './answers';
import { captureFields, extractEntities, findOpenFact } from './capture';
import { replyOf } from './eventSentence';
import { FACT_NAMES, type Fact } from './factNames';
import { isWording, likelyShopNameIn, readFacts, valueSaid } from './facts';
import { createHoursQuestion } from './hoursQuestion';
import { analyzeIntent, shouldAdvanceOnConfirm } from './intent';
import { createOfferTalk, type HeardOffer } from './offerTalk';
import { isGathering } from './promises';
import { ADVERTISER_AGENT_PROMPTS, asLastDay, findPrompt, isTold } from './prompts';
import { createShopQuestions } from './shopQuestions';
import type { Talk } from './talk';

const LAST_PROMPT = ADVERTISER_AGENT_PROMPTS.length - 1;

/** In messages, from the sentence that left something open to the last question about it. */
const LONGEST_QUESTIONING = 12;

const AGREES_TO_LISTEN = /(?:^|\s)동의(?!.*(?:안|않|못))/;

const WANTS_HALF_OF_DAY = '오전인가요, 오후인가요? 「오후 5시부터 밤 12시까지」처럼 말씀해 주세요.';

const WANTS_LAST_DAY = '며칠까지인가요? 「5월 10일까지」처럼 말씀해 주세요.';

/** "일요일까지만요", "이번 주까지요": the last day of the event, and not who pays a price. */
const endsEvent = (text: string): boolean =>
  withoutDays(text) === '' && /까지/.test(daysSaidIn(text)) && !/부터/.test(text);

const PURPOSE =
  '이 대화에서는 가게와 이벤트 등록을 도와드려요. 매장과 이벤트는 사용자 화면의 「보상」에서, 포인트는 「지갑」에서 보실 수 있어요.';

const NEW_EVENT = /(?:^|\s)(?:새로운?|새|다른)\s*이벤트(?:를|도)?(?:\s+(?:하나|더))*\s+(?:등록|시작|만들|할게|하고)/;

/** "다 됐어요", "끝이에요", "이대로 등록해 주세요"; "됐어요" alone only declines what was asked. */
const ENDS_TALK =
  /^(?:(?:네|예|자|이제|다|그럼|그러면|이걸로|이대로)[\s,.]*)*(?:끝|그만|[그이]게\s?다(?=[예입이])|등록[해할하]|(?<=(?:이제|다|이걸로|이대로)\s*)됐[어습])\S*(?:\s*주세요)?[\s.!]*$/;

/** Asks for the shop's place and kind, and beside them one prompt after the other. */
export function createGuidedTalk(
  { now, change, say, tell, known, take, startAnew, consent }: Talk,
  menus: () => readonly KioskMenu[],
) {
  const offers = createOfferTalk(known, menus);
  const hoursQuestion = createHoursQuestion(tell);
  const shopQuestions = createShopQuestions({ now, change, say, tell, known });
  /** What somebody was unhappy with, and is asked to say anew beside the prompts. */
  let reopened: Fact | undefined;
  /** The prompt to which an example was given: after another answer that isn't understood the next one follows. */
  let explained = -1;
  /** Opening hours of which nobody can say whether they begin in the morning or in the afternoon. */
  let halfless = '';
  /** Whether the last day was named so that it may be one of several. */
  let lacksLastDay = false;
  /** An answer that could as well be a question to the agent: the advertiser is asked whether to write it down. */
  let doubtful: { fact: Fact; text: string } | null = null;

  /** Gives the next prompt from this place on that the advertiser needs. */
  function promptStep(from: number): void {
    const form = known();
    const isAdvertiser = readAtom(isAdvertiserState) === true;
    const promptIndex = findPrompt(from, { form, isAdvertiser, hasConsent: now().hasConsent });
    const { text } = ADVERTISER_AGENT_PROMPTS[promptIndex] ?? {};
    if (!text) return;
    change({ promptIndex });
    tell(typeof text === 'string' ? text : text(form));
  }

  /** Whether there is a prompt to follow the sentence. A question that somebody has passed by comes again. */
  function moveScript(text: string, hasPassedBy: boolean): boolean {
    const { promptIndex, collectionStage } = now();
    const isReady = !/^ask_/.test(collectionStage) && shouldAdvanceOnConfirm(text);
    // "네" behind all that was written down agrees to it.
    if (promptIndex < 0 && isReady && now().isTold && AGREES.test(text)) promptStep(LAST_PROMPT);
    else if (promptIndex < 0 && (isReady || /광고\s*시작/.test(text))) promptStep(0);
    else if (promptIndex >= 0 && promptIndex < LAST_PROMPT) promptStep(promptIndex + (hasPassedBy ? 0 : 1));
    else return false;
    return true;
  }

  /** What a plain answer is about, by the question before it. */
  function askedFor(text: string): Fact | undefined {
    if (shouldAdvanceOnConfirm(text)) return undefined;
    const asksFor = reopened ?? ADVERTISER_AGENT_PROMPTS[now().promptIndex]?.asksFor;
    // A whole address is found without being asked for, and "near the station" replaces none that is on the map.
    const isNewPlace = !houseIn(text) && !known().coordinate;
    const isAnswered = asksFor && (asksFor !== 'adress' || isNewPlace) && readFacts(text, asksFor).facts[asksFor];
    if (asksFor) return isAnswered ? asksFor : undefined;
    return shopQuestions.askedFor(text, isNewPlace);
  }

  function askWhether(fact: Fact, text: string): void {
    doubtful = { fact, text };
    tell(`「${text}」, 이대로 ${withParticle(FACT_NAMES[fact], '으로/로')} 적을까요?`, ['네', '아니요']);
  }

  /** "오직너만" names the shop where there is nothing to limit: its owner is asked, and it counts as if they had said so. */
  function askForLimit(text: string): boolean {
    const isAsked = ADVERTISER_AGENT_PROMPTS[now().promptIndex]?.asksFor === 'businessName';
    if (!isAsked || !mayLimit('businessName', text)) return false;
    const name = valueSaid('businessName', text);
    askWhether('businessName', name);
    doubtful = { fact: 'businessName', text: `상호명은 ${name}` };
    return true;
  }

  /** "하늘분식이고 주소는 …" may tell the shop's name, and as well its kind. */
  function askForName(text: string, tradeOf?: typeof industryOfName): boolean {
    const name = known().businessName ? '' : likelyShopNameIn(text, tradeOf);
    if (name) askWhether('businessName', name);
    return name !== '';
  }

  /** Writes down what an answer has settled of the offer. */
  function settle({ form, offer, withdrawn }: HeardOffer & { withdrawn?: string }): boolean {
    const isTaken = take({ form, offer, context: {} });
    if (isTaken) tell(acknowledgement({ text: '', written: form, hasOffer: offer !== undefined, withdrawn }, known()));
    else if (!offer && !offers.isOpen()) tell('네, 그 말씀은 적지 않을게요.');
    return true;
  }

  /** Whether the offer has to be settled before anything else: the question comes once more. */
  function askOpen(): boolean {
    if (hoursQuestion.ask()) return true;
    const question = offers.question();
    if (question) tell(question.text, question.answers);
    return question !== null;
  }

  /** Fills in what the sentence says, in passing or by name; false where the agent has understood nothing. */
  function applyExtractedFields(sentence: string, said?: Fact): boolean {
    if (AGREES_TO_LISTEN.test(sentence)) consent();
    const prompt = ADVERTISER_AGENT_PROMPTS[now().promptIndex];
    const isToPrompt = !reopened && !shouldAdvanceOnConfirm(sentence);
    const text = isToPrompt && prompt?.complete ? prompt.complete(sentence) : sentence;
    const asked = said ?? askedFor(text);
    const spoken = readFacts(text, asked).rest;
    const back = offers.takeBack(text, spoken);
    if (back?.offer || back?.withdrawn) return settle(back);
    if (back) {
      tell('무엇을 취소할까요? 「할인은 취소할게요」처럼 말씀해 주세요.');
      return true;
    }
    const news = captureFields(text, known(), asked);
    const isNews = take(news);
    const { named, rest, ...told } = extractEntities(text, known(), asked);
    // "학생만요" is no feature: it says whom the discount is for.
    const feature = told.form.copywrite ?? told.form.benefit?.[0];
    const ofFeature = feature ? offers.hear({ text: feature, isText: true }) : null;
    if (ofFeature) delete told.form.copywrite;
    // Of "다음달 말까지 할게요" a "할게요" is left, which agrees to no price.
    const isLeftOver = offers.isOpen() && (AGREES.test(rest) || DECLINES.test(rest));
    const heard = ofFeature ?? offers.hear({ text: isLeftOver ? '' : rest, named });
    const isTaken = take({ ...told, ...heard, form: { ...told.form, ...heard?.form } }) || isNews;
    if (isTaken) {
      const written = { ...news.form, ...told.form };
      tell(acknowledgement({ text, asked, written, hasOffer: heard?.offer !== undefined }, known()));
    }
    const closed = told.form.isHolidayWeekend === undefined ? closingDaysIn(spoken) : '';
    // An offer that is asked about tells them itself.
    const isLine = closed !== '' && !(heard && offers.isOpen()) && !isGathering(known());
    if (isLine) offers.proposeLine(closed);
    // "10명만요" may limit the price that is asked about.
    const isAsked = asked !== undefined || prompt?.asksFor !== undefined || /^ask_/.test(now().collectionStage);
    if (!isTaken && !heard && !isLine)
      offers.miss(namesPlace(text) ? '' : text, isAsked || prompt?.example !== undefined || lacksHalfOfDay(text));
    if (offers.isOpen()) return true;
    if (isTaken && !said && askForName(text)) return true;
    if (shopQuestions.moveOn()) return true;
    // The agent had asked for the house and for the shop's kind at once: the kind is still to be told.
    if (news.form.adress && now().collectionStage === 'ask_category') say('RM_ADVERTISERAGENT_DF7C19A2');
    return isTaken;
  }

  /** Answers a sentence of which nothing was understood: silence would look as if the agent didn't listen. */
  function askAgain(text: string): void {
    const { promptIndex } = now();
    const { adress } = known();
    change({ isLost: true });
    if (adress && namesPlace(text)) tell(knownPlace(adress));
    else if (promptIndex === LAST_PROMPT) promptStep(LAST_PROMPT);
    // "하늘네일이에요"
    else if (askForName(text, industryOfName)) return;
    else if (promptIndex < 0 && shopQuestions.askAgain()) return;
    else if (!isSmallTalk(text) && !isForAgent(text)) say('RM_ADVERTISERAGENT_29378CD1');
    // "감사합니다", "뭐부터 하면 되나요"
    else if (now().isTold) promptStep(LAST_PROMPT);
    else tell('무엇을 얼마에 드리는지 말씀해 주세요. 「첫 방문 손님만 20% 할인」처럼 말씀하시면 돼요.');
  }

  /** Whether the sentence waits for a word of its advertiser before anything of it is written down. */
  function askBack(text: string): boolean {
    const fact = askedFor(text);
    if (!fact || !isWording(fact) || judge(fact, text) !== 'unsure' || readFacts(text, fact).facts[fact] === undefined)
      return false;
    askWhether(fact, text);
    return true;
  }

  /** A member who looks for a café has none to register: they hear what this talk is for, and nothing is written down. */
  function tellPurpose(text: string): boolean {
    const { facts, open } = readFacts(text);
    const isTelling = Object.keys(facts).some((fact) => !/^(?:target|method|benefit)$/.test(fact));
    if (!isSeeking(text) || open || isTelling || amountsIn(text).length > 0 || isWording(askedFor(text))) return false;
    const { promptIndex, isTold: isEventTold } = now();
    if (promptIndex < 0 && isEventTold) askAgain(text);
    else tell(PURPOSE);
    if (promptIndex >= 0) promptStep(promptIndex);
    return true;
  }

  /** Gives an example for the prompt once, before an answer that wasn't understood is passed over. */
  function explain(text: string): boolean {
    const { promptIndex } = now();
    const { example } = ADVERTISER_AGENT_PROMPTS[promptIndex] ?? {};
    if (!example || explained === promptIndex || shouldAdvanceOnConfirm(text) || passesBy(text)) return false;
    explained = promptIndex;
    change({ isLost: true });
    tell(`잘 알아듣지 못했습니다. ${example}`);
    return true;
  }

  /** Asks anew for a fact with which the advertiser isn't happy, instead of going on to the next prompt. */
  function reopen(text: string): boolean {
    const fact = findOpenFact(text);
    if (!fact || fact === ADVERTISER_AGENT_PROMPTS[now().promptIndex]?.asksFor) return false;
    reopened = fact;
    tell(`${withParticle(FACT_NAMES[fact], '을/를')} 어떻게 적을까요? 새로 말씀해 주시면 바꿔 적을게요.`);
    return true;
  }

  /** Comes back to what was open before an answer to another question. */
  function goOn(): void {
    if (!askOpen() && !shopQuestions.moveOn() && now().promptIndex >= 0) promptStep(now().promptIndex);
  }

  /** Whether a sentence answers what is open of the offer. It is heard before all else: its "네" agrees to a price. */
  function answerOffer(text: string): boolean {
    if (asksAgain(text) || ENDS_TALK.test(text)) return askOpen();
    const heard = offers.hear({ text });
    if (!heard) return false;
    settle(heard);
    goOn();
    return true;
  }

  /** Hours beside a price are the shop's only where their owner says so; else they limit it, or its owner is asked whether. */
  function withoutUnclearHours(text: string): string {
    const { complete } = ADVERTISER_AGENT_PROMPTS[now().promptIndex] ?? {};
    const { originPrice, salePercent, salePrice } = known();
    const isPriced = offers.isOpen() || amountsIn(text).length > 0 || Boolean(originPrice || salePercent || salePrice);
    const isAsked = !offers.isOpen() && complete?.(text) !== text && complete !== undefined;
    return isPriced && !isAsked && !isGathering(known()) ? hoursQuestion.keepFrom(text) : text;
  }

  /** Whether a sentence has said whose hours those before it were, and nothing more. */
  function answerHours(hours: string, isOf: 'discount' | 'unclear'): void {
    const heard = isOf === 'discount' ? offers.limitTo(hours) : null;
    if (heard) settle(heard);
    else offers.miss(hours, false);
    goOn();
  }

  const findIntent = (text: string) =>
    analyzeIntent(text).catch((error) => console.log('[AI_Agent] intent error', messageOf(error)));

  return {
    /** The first prompt, unless one was given. */
    begin(): void {
      if (now().promptIndex < 0) promptStep(0);
    },
    askForShop: shopQuestions.begin,
    /** Takes up the question with which the last visit has ended, such as before a reload; false where it hasn't. */
    resume(): boolean {
      const messages = now().messages.slice(-LONGEST_QUESTIONING);
      const said = messages.filter(({ role }) => role === 'user').map(({ text }) => text);
      const asked = messages.at(-1);
      if (asked?.role !== 'agent') return false;
      const ofHours = hoursQuestion.resume(asked.text);
      const isOpen = ofHours.length > 0 || offers.resume(said, asked.text);
      if (isOpen) change({ answers: ofHours.length > 0 ? ofHours : (offers.question()?.answers ?? []) });
      return isOpen;
    },
    asksFirst: () => hoursQuestion.ask() || (offers.isOpen() && askOpen()),
    async answer(spoken: string, isSpoken: boolean): Promise<void> {
      const asksFor = reopened ?? ADVERTISER_AGENT_PROMPTS[now().promptIndex]?.asksFor;
      const sentence = withoutWithdrawn(spoken, isWording(asksFor));
      const reply = replyOf(sentence);
      const agreed = reply === 'yes' ? doubtful : null;
      // "아니요, 소금빵 반값이요" says it anew.
      const isDeclined = doubtful !== null && reply === 'no' && isRemark(sentence);
      const hours = halfless && withHalfOfDay(halfless, sentence);
      const isCorrected = doubtful !== null && reply === 'no' && !isDeclined;
      const told = isCorrected ? sentence.replace(REFUSES, '') : sentence;
      const whose = hoursQuestion.take(sentence);
      if (whose && whose.isOf !== 'shop') return answerHours(whose.hours, whose.isOf);
      const said =
        shopQuestions.takeProposal(reply === 'yes') ??
        agreed?.text ??
        (hours || normalizeText(lacksLastDay ? asLastDay(told) : told));
      const text = whose ? `영업시간은 ${whose.hours}` : withoutUnclearHours(said);
      if (isCorrected) reopened = doubtful?.fact;
      halfless = '';
      doubtful = null;
      lacksLastDay = endsEvent(text) && Object.keys(periodIn(text, undefined, known().startDate)).length === 0;
      if (lacksLastDay) return tell(WANTS_LAST_DAY);
      // Hours alone were all that was said.
      if (!text && hoursQuestion.ask()) return;
      if (now().promptIndex >= 0 && !offers.isOpen() && (isDeclined || asksAgain(text))) {
        reopened = undefined;
        return promptStep(now().promptIndex);
      }
      if (NEW_EVENT.test(text)) {
        offers.forget();
        startAnew();
      }
      if (!whose && offers.isOpen() && !endsEvent(text) && answerOffer(text)) return;
      if (now().isTold && ENDS_TALK.test(text)) {
        reopened = undefined;
        if (isSpoken) await findIntent(text);
        return promptStep(LAST_PROMPT);
      }
      if (shopQuestions.proposePlace(text) || (!agreed && (askBack(text) || tellPurpose(text)))) return;
      const isUnderstood = applyExtractedFields(text, agreed?.fact);
      const isOther = isUnderstood && asksFor !== undefined && !isTold(asksFor, known());
      const hasPassedBy = reopened !== undefined || isOther;
      reopened = undefined;
      if (isSpoken) await findIntent(text);
      if (doubtful || askOpen()) return;
      if (lacksHalfOfDay(text)) {
        halfless = text;
        return tell(WANTS_HALF_OF_DAY, ['오전', '오후']);
      }
      if (!isUnderstood && (reopen(text) || askForLimit(text) || explain(text))) return;
      if (moveScript(text, hasPassedBy)) return;
      if (!isSpoken) void findIntent(text);
      if (!isUnderstood) askAgain(text);
    },
  };
}
