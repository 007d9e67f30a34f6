import { isAdvertiserState } from '@/core/atoms/advertiser';
import { readAtom } from '@/core/atoms/store';
import { isRemark } from '@/core/text/remark';
import { messageOf } from '@/core/values/messageOf';
import { normalizeText } from '@/core/values/read';
import { withParticle } from '@/core/values/withParticle';
import { lacksHalfOfDay, withHalfOfDay } from '../said/hours';
import { priceIn } from '../said/offer';
import { houseIn, namesPlace } from '../said/places';
import { withoutWithdrawn } from '../said/withdrawn';
import { acknowledgement, knownPlace } from './acknowledgement';
import { asksAgain, judge, passesBy } from './answers';
import { captureFields, extractEntities, findOpenFact } from './capture';
import { replyOf } from './eventSentence';
import { FACT_NAMES, type Fact } from './factNames';
import { isWording, likelyShopNameIn, readFacts } from './facts';
import { analyzeIntent, shouldAdvanceOnConfirm } from './intent';
import { ADVERTISER_AGENT_PROMPTS, asPrice, findPrompt, isTold } from './prompts';
import { createShopQuestions } from './shopQuestions';
import type { Talk } from './talk';

const LAST_PROMPT = ADVERTISER_AGENT_PROMPTS.length - 1;

const AGREES_TO_LISTEN = /(?:^|\s)동의(?!.*(?:안|않|못))/;

/** "아니요, 행운떡집이요" */
const REFUSES = /^(?:아니\S*|아뇨)[\s,.]+/;

const WANTS_HALF_OF_DAY = '오전인가요, 오후인가요? 「오후 5시부터 밤 12시까지」처럼 말씀해 주세요.';

const NEW_EVENT = /(?:^|\s)(?:새로운?|새|다른)\s*이벤트(?:를|도)?(?:\s+(?:하나|더))*\s+(?:등록|시작|만들|할게|하고)/;

/** "다 됐어요", "끝이에요", "이대로 등록해 주세요"; "됐어요" alone only declines what was asked. */
const ENDS_TALK =
  /^(?:(?:네|예|자|이제|다|그럼|그러면|이걸로|이대로)[\s,.]*)*(?:끝|그만|등록[해할하]|(?<=(?:이제|다|이걸로|이대로)\s*)됐[어습])\S*(?:\s*주세요)?[\s.!]*$/;

/** Asks for the shop's place and kind, and beside them one prompt after the other. */
export function createGuidedTalk({ now, change, say, tell, known, take, startAnew, consent }: Talk) {
  const shopQuestions = createShopQuestions({ now, change, say, tell, known });
  /** What somebody was unhappy with, and is asked to say anew beside the prompts. */
  let reopened: Fact | undefined;
  /** The prompt to which an example was given: after another answer that isn't understood the next one follows. */
  let explained = -1;
  /** In won: what is taken off a price that is still to be named. */
  let takenOff: number | undefined;
  /** Opening hours of which nobody can say whether they begin in the morning or in the afternoon. */
  let halfless = '';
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
    if (promptIndex < 0 && (isReady || /광고\s*시작/.test(text))) promptStep(0);
    else if (promptIndex >= 0 && promptIndex < LAST_PROMPT) promptStep(promptIndex + (hasPassedBy ? 0 : 1));
    else return false;
    return true;
  }

  /** What a plain answer is about, by the question before it. */
  function askedFor(text: string): Fact | undefined {
    if (shouldAdvanceOnConfirm(text) || (takenOff !== undefined && priceIn(text) !== null)) return undefined;
    const asksFor = reopened ?? ADVERTISER_AGENT_PROMPTS[now().promptIndex]?.asksFor;
    // A whole address is found without being asked for, and "near the station" replaces none that is on the map.
    const isNewPlace = !houseIn(text) && !known().coordinate;
    const isAnswered = asksFor && (asksFor !== 'adress' || isNewPlace) && readFacts(text, asksFor).facts[asksFor];
    if (asksFor) return isAnswered ? asksFor : undefined;
    return shopQuestions.askedFor(text, isNewPlace);
  }

  function askWhether(fact: Fact, text: string): void {
    doubtful = { fact, text };
    tell(`「${text}」, 이대로 ${withParticle(FACT_NAMES[fact], '으로/로')} 적을까요?`);
  }

  /** "하늘분식이고 주소는 …" may tell the shop's name, and as well its kind. */
  function askForName(text: string): boolean {
    const name = known().businessName ? '' : likelyShopNameIn(text);
    if (name) askWhether('businessName', name);
    return name !== '';
  }

  /** Fills in what the sentence says, in passing or by name; false where the agent has understood nothing. */
  function applyExtractedFields(sentence: string, said?: Fact): boolean {
    if (AGREES_TO_LISTEN.test(sentence)) consent();
    const prompt = ADVERTISER_AGENT_PROMPTS[now().promptIndex];
    const complete = takenOff === undefined ? prompt?.complete : asPrice;
    const isToPrompt = !reopened && !shouldAdvanceOnConfirm(sentence);
    const text = complete && isToPrompt ? complete(sentence) : sentence;
    const asked = said ?? askedFor(text);
    const news = captureFields(text, known(), asked);
    const isNews = take(news);
    const { promise, withdrawn, ...told } = extractEntities(text, known(), asked, takenOff);
    const isTaken = take(told) || isNews;
    takenOff = told.takenOff ?? (known().originPrice ? undefined : takenOff);
    if (isTaken) {
      const written = { ...news.form, ...told.form };
      tell(acknowledgement({ text, asked, written, promise, withdrawn }, known()));
    }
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
    if (adress && namesPlace(text)) tell(knownPlace(adress));
    else if (promptIndex === LAST_PROMPT) promptStep(LAST_PROMPT);
    else if (promptIndex >= 0 || !shopQuestions.askAgain()) say('RM_ADVERTISERAGENT_29378CD1');
  }

  /** Whether the sentence waits for a word of its advertiser before anything of it is written down. */
  function askBack(text: string): boolean {
    const fact = askedFor(text);
    if (!fact || !isWording(fact) || judge(fact, text) !== 'unsure' || readFacts(text, fact).facts[fact] === undefined)
      return false;
    askWhether(fact, text);
    return true;
  }

  /** Gives an example for the prompt once, before an answer that wasn't understood is passed over. */
  function explain(text: string): boolean {
    const { promptIndex } = now();
    const { example } = ADVERTISER_AGENT_PROMPTS[promptIndex] ?? {};
    if (!example || explained === promptIndex || shouldAdvanceOnConfirm(text) || passesBy(text)) return false;
    explained = promptIndex;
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

  const findIntent = (text: string) =>
    analyzeIntent(text).catch((error) => console.log('[AI_Agent] intent error', messageOf(error)));

  return {
    /** The first prompt, unless one was given. */
    begin(): void {
      if (now().promptIndex < 0) promptStep(0);
    },
    askForShop: shopQuestions.begin,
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
      const text = shopQuestions.takeProposal(reply === 'yes') ?? agreed?.text ?? (hours || normalizeText(told));
      if (isCorrected) reopened = doubtful?.fact;
      halfless = '';
      doubtful = null;
      if (now().promptIndex >= 0 && (isDeclined || asksAgain(text))) {
        reopened = undefined;
        return promptStep(now().promptIndex);
      }
      if (NEW_EVENT.test(text)) {
        takenOff = undefined;
        startAnew();
      }
      if (now().isTold && ENDS_TALK.test(text)) {
        reopened = undefined;
        if (isSpoken) await findIntent(text);
        return promptStep(LAST_PROMPT);
      }
      if (shopQuestions.proposePlace(text) || (!agreed && askBack(text))) return;
      const formerlyOff = takenOff;
      const isUnderstood = applyExtractedFields(text, agreed?.fact);
      const isOther = isUnderstood && asksFor !== undefined && !isTold(asksFor, known());
      const hasPassedBy = reopened !== undefined || isOther;
      reopened = undefined;
      if (isSpoken) await findIntent(text);
      if (doubtful) return;
      if (takenOff !== undefined && takenOff !== formerlyOff) return say('RM_ADVERTISERAGENT_32EB0E96');
      if (lacksHalfOfDay(text)) {
        halfless = text;
        return tell(WANTS_HALF_OF_DAY);
      }
      if (!isUnderstood && (reopen(text) || explain(text))) return;
      if (moveScript(text, hasPassedBy)) return;
      if (!isSpoken) void findIntent(text);
      if (!isUnderstood) askAgain(text);
    },
  };
}
