import { isAddressInTown } from '@/core/text/koreanAddress';
import { messageOf } from '@/core/values/messageOf';
import { normalizeText } from '@/core/values/read';
import { readForm } from '@/registration/form/formFields';
import { type Capture, captureFields, extractEntities } from './capture';
import { findCategory } from './category';
import { replyOf } from './eventSentence';
import { type AgentFieldExtraction, extractAgentFields } from './extractAgentFields';
import type { Fact } from './facts';
import { analyzeIntent, shouldAdvanceOnConfirm } from './intent';
import { ADVERTISER_AGENT_PROMPTS } from './prompts';
import type { Talk } from './talk';

const LAST_PROMPT = ADVERTISER_AGENT_PROMPTS.length - 1;
const QUESTION_PAUSE_MS = 2000;

const VAGUE = /알아서|대충|적당히|아무거나|맡겨|모르겠/;
const POINTS_AT_PLACE = /거기|여기|저기|그쪽|근처|주변/;
const NAMES_PLACE = /[가-힣]{2,}(?:시|군|구|읍|면|동|역|로|길)(?:$|[\s,.\d]|이|예|입|에|쪽)/;
const AGREES_TO_LISTEN = /(?:^|\s)동의(?!.*(?:안|않|못))/;

/** Who says no more than this answers no question. */
const WORDS_OF_ASSENT =
  /네|예|응|오케이?|ok|확인|다음|단계|넘어|진행|계속|맞아|시작|으로|가자|갈게|해|주세요|줘|할게|했어|요|[\s,.!]/gi;
const isRefusal = (text: string) => /^(?:아니|아뇨|없|몰라|싫)/.test(text) || VAGUE.test(text);

/** Asks for the shop's place and kind, and beside them one prompt after the other. */
export function createGuidedTalk({ now, change, say, take, consent }: Talk) {
  let askedForPlaceAt = 0;
  /** What the agent proposes has to be answered at once. */
  let isPlaceProposed = false;

  function promptStep(index: number): void {
    const prompt = ADVERTISER_AGENT_PROMPTS[index];
    if (!prompt) return;
    change({ promptIndex: index });
    say(prompt.text);
  }

  /** Whether there is a prompt to follow the sentence. */
  function moveScript(text: string, isSpoken: boolean): boolean {
    const { promptIndex } = now();
    if (promptIndex < 0 && /광고\s*시작/.test(text)) promptStep(0);
    else if (promptIndex >= 0 && promptIndex < LAST_PROMPT) promptStep(promptIndex + 1);
    else if (promptIndex === LAST_PROMPT && isSpoken && shouldAdvanceOnConfirm(text)) promptStep(LAST_PROMPT);
    else return false;
    return true;
  }

  function shouldClarifyLocation(text: string, location: string | null): boolean {
    if (readForm().adress || location || !VAGUE.test(text)) return false;
    return POINTS_AT_PLACE.test(text) || now().collectionStage === 'ask_location';
  }

  function requestLocationClarification(): void {
    if (Date.now() - askedForPlaceAt < QUESTION_PAUSE_MS) return;
    askedForPlaceAt = Date.now();
    isPlaceProposed = true;
    change({ collectionStage: 'ask_location' });
    say('RM_ADVERTISERAGENT_1EE056E1');
  }

  /** What a plain answer is about, by the question before it. */
  function askedFor(text: string, { location }: AgentFieldExtraction): Fact | undefined {
    if (text.replace(WORDS_OF_ASSENT, '') === '' || isRefusal(text)) return undefined;
    const { promptIndex, collectionStage } = now();
    const asked = ADVERTISER_AGENT_PROMPTS[promptIndex]?.asksFor;
    // A whole address is found without being asked for, and "near the station" replaces none that is on the map.
    const isNewPlace = !isAddressInTown(text) && !readForm().coordinate;
    if (asked) return asked === 'adress' && !isNewPlace ? undefined : asked;
    if (collectionStage === 'ask_location') {
      return isNewPlace && !location && NAMES_PLACE.test(text) ? 'adress' : undefined;
    }
    return collectionStage === 'ask_category' && findCategory(text) ? 'category' : undefined;
  }

  /** Whether the sentence has told the shop's place or kind, for which the agent was waiting. */
  function moveCollection(text: string, { location, category }: AgentFieldExtraction, form: Capture['form']): boolean {
    const { collectionStage } = now();
    const hasKind = Boolean(category || form.category);
    const hasPlace = Boolean(location || form.adress) || NAMES_PLACE.test(text);
    const isPlaced = collectionStage === 'ask_location' && hasPlace;
    if (!isPlaced && !(hasKind && collectionStage === 'ask_category')) return false;
    change({ collectionStage: hasKind ? 'done' : 'ask_category' });
    say(hasKind ? 'RM_ADVERTISERAGENT_2A7532D3' : 'RM_ADVERTISERAGENT_DF7C19A2');
    return true;
  }

  /** Fills in what the sentence says, in passing or by name; false where the agent has understood nothing. */
  function applyExtractedFields(text: string, found: AgentFieldExtraction): boolean {
    if (AGREES_TO_LISTEN.test(text)) consent();
    const asked = askedFor(text, found);
    const passing = captureFields(found, readForm());
    const isNews = take(passing);
    const named = extractEntities(text, readForm(), asked);
    const isTaken = take(named) || isNews;
    if (isTaken) say('RM_ADVERTISERAGENT_1E7BC4F1');
    return moveCollection(text, found, { ...passing.form, ...named.form }) || isTaken;
  }

  /** Who gets no answer believes that nobody listens. */
  function askAgain(): void {
    const { collectionStage, promptIndex } = now();
    const isAskingForPlace = collectionStage === 'ask_location' && promptIndex < 0;
    say(isAskingForPlace ? 'RM_ADVERTISERAGENT_840E0327' : 'RM_ADVERTISERAGENT_29378CD1');
  }

  const findIntent = (text: string) =>
    analyzeIntent(text).catch((error) => console.log('[AI_Agent] intent error', messageOf(error)));

  return {
    /** The first prompt, unless one was given. */
    begin(): void {
      if (now().promptIndex < 0) promptStep(0);
    },
    askForPlace(): void {
      if (now().collectionStage !== 'idle') return;
      change({ collectionStage: 'ask_location' });
      say('RM_ADVERTISERAGENT_840E0327');
    },
    async answer(sentence: string, isSpoken: boolean): Promise<void> {
      const text = isPlaceProposed && replyOf(sentence) === 'yes' ? '강남역' : normalizeText(sentence);
      isPlaceProposed = false;
      const found = extractAgentFields(text);
      if (shouldClarifyLocation(text, found.location)) {
        requestLocationClarification();
        return;
      }
      const isUnderstood = applyExtractedFields(text, found);
      if (isSpoken) await findIntent(text);
      if (moveScript(text, isSpoken)) return;
      if (!isSpoken) void findIntent(text);
      if (!isUnderstood) askAgain();
    },
  };
}
