import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { AGENT_V2V_ACCOUNT_ID } from '@/core/config/agent';
import { toast } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { normalizeText } from '@/core/values/read';
import type { AgentCampaign, AgentMessage } from '@/core/wire/rest/advertiserAgent';
import { readForm } from '@/registration/form/formFields';
import { loadShopDetails } from '@/registration/form/loadShopDetails';
import { type CopyKey, t } from '@/ui/copy/t';
import { approveCampaign, loadCampaign, loadContext, persistMessage } from './campaign';
import { type Capture, captureFields, extractEntities } from './capture';
import { findCategory } from './category';
import { type AgentV2VDraft, captureEvent, readEventSentence, replyOf } from './eventSentence';
import { type AgentFieldExtraction, extractAgentFields } from './extractAgentFields';
import type { Fact } from './facts';
import { fillForm, keepFilledForm } from './fillForm';
import { analyzeIntent, shouldAdvanceOnConfirm } from './intent';
import { createListener, type Deafness } from './listener';
import { ADVERTISER_AGENT_PROMPTS } from './prompts';
import type { AdvertiserAgentRouteParams, AgentSeedContext } from './routeParams';
import { createVoice } from './voice';

/** How far the member is who describes an event in one sentence. */
interface OneSentence {
  stage: 'consent' | 'collect' | 'confirm' | 'complete';
  draft: AgentV2VDraft | null;
}

export interface Conversation {
  /** The oldest first. */
  messages: AgentMessage[];
  /** The prompt that was given last; -1 before the first. */
  promptIndex: number;
  collectionStage: 'idle' | 'ask_location' | 'ask_category' | 'done';
  hasConsent: boolean;
  isListening: boolean;
  campaign: AgentCampaign | null;
  /** Null for everybody who is led through all questions. */
  oneSentence: OneSentence | null;
  /** What the microphone has heard last, for the member who says it all in one sentence. */
  caption: string;
}

const OPENING_MS = 300;
const LAST_PROMPT = ADVERTISER_AGENT_PROMPTS.length - 1;
const QUESTION_PAUSE_MS = 2000;

const VAGUE = /알아서|대충|적당히|아무거나|맡겨|모르겠/;
const POINTS_AT_PLACE = /거기|여기|저기|그쪽|근처|주변/;
const NAMES_PLACE = /[가-힣]{2,}(?:시|군|구|읍|면|동|역|로|길)(?:$|[\s,.\d]|이|예|입|에|쪽)/;
/** Who says no more than this answers no question. */
const WORDS_OF_ASSENT =
  /네|예|응|오케이?|ok|확인|다음|단계|넘어|진행|계속|맞아|시작|으로|가자|갈게|해|주세요|줘|할게|했어|요|[\s,.!]/gi;

const isRefusal = (text: string) => /^(?:아니|아뇨|없|몰라|싫)/.test(text) || VAGUE.test(text);

const WHY_DEAF: Record<Deafness, CopyKey> = {
  refused: 'RM_ADVERTISERAGENT_76A9351D',
  failed: 'RM_ADVERTISERAGENT_2CEAC768',
};

function openingOf({ entry, consentRequired }: AdvertiserAgentRouteParams): Conversation {
  const isPilot = AGENT_V2V_ACCOUNT_ID !== '' && String(readAtom(idState)).toUpperCase() === AGENT_V2V_ACCOUNT_ID;
  const greeting = entry === 'event' ? 'RM_ADVERTISERAGENT_A0482892' : 'RM_ADVERTISERAGENT_9048E5A6';
  return {
    messages: [{ role: 'agent', text: t(greeting) }],
    promptIndex: -1,
    collectionStage: 'idle',
    hasConsent: false,
    isListening: false,
    campaign: null,
    oneSentence: entry === 'event' && isPilot ? { stage: consentRequired ? 'consent' : 'collect', draft: null } : null,
    caption: '',
  };
}

/** One visit of an advertiser, who speaks or types. What they say goes straight into the registration's form. */
export function createConversation(params: AdvertiserAgentRouteParams) {
  let now = openingOf(params);
  let isInFront = false;
  let hasOpened = false;
  let askedForPlaceAt = 0;
  let isPlaceProposed = false;
  /** Whether the form holds something that was said here. */
  let hasTaken = false;
  let isRegistering = false;
  let isApproving = false;
  /** Messages are stored in the order in which they were given, once the former ones are known. */
  let stored: Promise<unknown> = Promise.resolve();

  let show = (_now: Conversation) => {};
  const voice = createVoice();
  const change = (changes: Partial<Conversation>) => {
    now = { ...now, ...changes };
    show(now);
  };

  function speak(text: string): Promise<void> {
    if (!isInFront) return Promise.resolve();
    const said = voice.speak(text);
    listener.interrupt();
    return said;
  }

  function pushMessage(role: AgentMessage['role'], text: string): void {
    const message = { role, text };
    change({ messages: [...now.messages, message] });
    if (role === 'agent') void speak(text);
    stored = stored.then(() => persistMessage(message));
  }

  const say = (text: CopyKey) => pushMessage('agent', t(text));

  function promptStep(index: number): void {
    const prompt = ADVERTISER_AGENT_PROMPTS[index];
    if (!prompt) return;
    change({ promptIndex: index });
    say(prompt.text);
  }

  /** Whether the conversation has an answer to the sentence. */
  function moveScript(text: string, isSpoken: boolean): boolean {
    const { promptIndex } = now;
    if (promptIndex < 0 && /광고\s*시작/.test(text)) promptStep(0);
    else if (promptIndex >= 0 && promptIndex < LAST_PROMPT) promptStep(promptIndex + 1);
    else if (promptIndex === LAST_PROMPT && isSpoken && shouldAdvanceOnConfirm(text)) promptStep(LAST_PROMPT);
    else return false;
    return true;
  }

  const shouldLoopRecording = () => isInFront && now.hasConsent && now.oneSentence?.stage !== 'complete';

  const listener = createListener({
    shouldLoopRecording,
    isQuiet: voice.isQuiet,
    quiet: voice.quiet,
    onListening: (isListening) => change({ isListening, ...(isListening && { caption: '' }) }),
    onHeard: handleSttResult,
    onSilence: () => say('RM_ADVERTISERAGENT_3DF20EBC'),
    onEnd: (reason) => {
      // The button asks again: the member may have allowed the microphone meanwhile.
      change({ hasConsent: false, isListening: false });
      if (isInFront) say(WHY_DEAF[reason]);
    },
  });

  async function handleConsent(): Promise<void> {
    if (now.hasConsent) return;
    change({ hasConsent: true });
    if (now.oneSentence) {
      change({ oneSentence: { stage: 'collect', draft: null } });
      say('RM_ADVERTISERAGENT_72D6A23D');
      return listener.startRecording();
    }
    const greeted = speak(t('RM_ADVERTISERAGENT_1EBE3472'));
    await listener.startRecording();
    await greeted;
    if (now.promptIndex < 0 && isInFront) promptStep(0);
  }

  function take(capture: Capture): boolean {
    const isTaken = fillForm(capture);
    hasTaken ||= isTaken;
    return isTaken;
  }

  function shouldClarifyLocation(text: string, location: string | null): boolean {
    if (readForm().adress || location || !VAGUE.test(text)) return false;
    return POINTS_AT_PLACE.test(text) || now.collectionStage === 'ask_location';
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
    const asked = ADVERTISER_AGENT_PROMPTS[now.promptIndex]?.asksFor;
    if (asked) return asked;
    if (now.collectionStage === 'ask_location' && !location && NAMES_PLACE.test(text)) return 'adress';
    return now.collectionStage === 'ask_category' && findCategory(text) ? 'category' : undefined;
  }

  /** Asks for the place and the kind of the shop until it knows both. */
  function moveCollection({ form }: Capture, { location, category }: AgentFieldExtraction): boolean {
    const { collectionStage: before } = now;
    const hasKind = Boolean(category || form.category);
    const isPlaced = before === 'ask_location' && Boolean(location || form.adress);
    if (hasKind && (isPlaced || before === 'ask_category')) {
      change({ collectionStage: 'done' });
      say('RM_ADVERTISERAGENT_2A7532D3');
    } else if (isPlaced) {
      change({ collectionStage: 'ask_category' });
      say('RM_ADVERTISERAGENT_DF7C19A2');
    }
    return now.collectionStage !== before;
  }

  /** False where the agent has nothing to say to it yet. Null ends the turn. */
  function takeSentence(written: string): boolean | null {
    const text = isPlaceProposed && replyOf(written) === 'yes' ? '강남역' : normalizeText(written);
    isPlaceProposed = false;
    const found = extractAgentFields(text);
    if (shouldClarifyLocation(text, found.location)) {
      requestLocationClarification();
      return null;
    }
    if (/(?:^|\s)동의(?!.*(?:안|않|못))/.test(text)) void handleConsent();
    const asked = askedFor(text, found);
    const passing = captureFields(found, readForm());
    const isNews = take(passing);
    const named = extractEntities(text, readForm(), asked);
    const isTaken = take(named) || isNews;
    if (isTaken) say('RM_ADVERTISERAGENT_1E7BC4F1');
    return moveCollection({ ...named, form: { ...passing.form, ...named.form } }, found) || isTaken;
  }

  /** Who gets no answer believes that nobody listens. */
  function askAgain(): void {
    const isAskingForPlace = now.collectionStage === 'ask_location' && now.promptIndex < 0;
    say(isAskingForPlace ? 'RM_ADVERTISERAGENT_840E0327' : 'RM_ADVERTISERAGENT_29378CD1');
  }

  const findIntent = (text: string) =>
    analyzeIntent(text).catch((error) => console.log('[AI_Agent] intent error', messageOf(error)));

  /** What was typed or said becomes a message, and changes the form. */
  async function takeTurn(text: string, isSpoken: boolean): Promise<void> {
    pushMessage('user', text);
    if (now.oneSentence) {
      handleV2VInput(text, now.oneSentence);
      return;
    }
    const isAnswered = takeSentence(text);
    if (isAnswered === null) return;
    if (isSpoken) await findIntent(text);
    if (moveScript(text, isSpoken)) return;
    if (!isSpoken) void findIntent(text);
    if (!isAnswered) askAgain();
  }

  function handleSend(input: string): void {
    const text = input.trim();
    if (text) void takeTurn(text, false);
  }

  function handleSttResult(text: string): void {
    if (now.oneSentence) change({ caption: text });
    void takeTurn(text, true);
  }

  function handleV2VInput(text: string, { stage, draft }: OneSentence): void {
    const reply = replyOf(text);
    if (stage === 'confirm' && reply === 'no') {
      change({ oneSentence: { stage: 'collect', draft: null } });
      say('RM_ADVERTISERAGENT_29378CD1');
    } else if (stage === 'confirm' && reply === 'yes' && draft) takeEvent(draft);
    else askWhetherSo(readEventSentence(text, readForm().businessName));
  }

  function askWhetherSo(described: AgentV2VDraft): void {
    change({ oneSentence: { stage: 'confirm', draft: described } });
    const { businessName, eventTitle } = described;
    const at = t('RM_ADVERTISERAGENT_420E118C');
    pushMessage('agent', `사장님, ${businessName}${at} ${eventTitle}${t('RM_ADVERTISERAGENT_111981C0')}`);
  }

  function takeEvent(draft: AgentV2VDraft): void {
    take(captureEvent(draft));
    change({ oneSentence: { stage: 'complete', draft: null }, hasConsent: false });
    // Nothing is registered before its advertiser has seen the form and sent it.
    say('RM_ADVERTISERAGENT_1E7BC4F1');
  }

  async function recall(): Promise<void> {
    const [greeting] = now.messages;
    if (!greeting) return;
    const former = await loadContext(greeting);
    if (former.length > 0) change({ messages: [...former, ...now.messages.slice(1)] });
  }

  function open(): void {
    hasOpened = true;
    stored = recall();
    if (params.entry === 'register' && params.autoStart) {
      change({ hasConsent: true });
      say('RM_ADVERTISERAGENT_E79AEEE4');
    }
    void loadCampaign().then((campaign) => change({ campaign }));
    if (params.seedContext) takeSeed(params.seedContext);
    void loadShopDetails();
    if (params.entry === 'event') return;
    setTimeout(() => {
      if (!isInFront || now.collectionStage !== 'idle') return;
      change({ collectionStage: 'ask_location' });
      say('RM_ADVERTISERAGENT_840E0327');
    }, OPENING_MS);
  }

  function takeSeed({ companyName, location, category, agencyCode, locationDetail }: AgentSeedContext): void {
    fillForm({
      form: {
        ...(companyName && { businessName: companyName }),
        ...(location && { adress: location, coordinate: '' }),
        ...(locationDetail && { detailAdress: locationDetail }),
      },
      context: {
        companyName: companyName ?? null,
        location: location ?? null,
        category: category ?? null,
        agencyCode: agencyCode ?? 'AGENCY_',
        event: { locationDetail: locationDetail ?? null },
      },
    });
  }

  return {
    opening: now,
    /** Tells of each change, until the answer is called. */
    follow(listener: (now: Conversation) => void): () => void {
      show = listener;
      listener(now);
      return () => {
        show = () => {};
      };
    },
    handleConsent: () => void handleConsent(),
    /** Right before the registration opens. */
    goOn() {
      isRegistering = true;
    },
    stopListening() {
      change({ hasConsent: false });
      listener.interrupt();
    },
    handleSend,
    startOnboarding: () => void (now.promptIndex < 0 && promptStep(0)),
    async approve(): Promise<void> {
      const { campaign } = now;
      if (!campaign || isApproving) return;
      isApproving = true;
      const isApproved = await approveCampaign(campaign);
      isApproving = false;
      if (!isApproved) return toast('승인하지 못했어요. 잠시 후 다시 시도해 주세요.');
      change({ campaign: { ...campaign, status: 'approved' } });
      say('RM_ADVERTISERAGENT_C25DEB8D');
    },
    /** The member looks at the conversation; the answer is called when they don't any more. */
    enter(): () => void {
      isInFront = true;
      if (!hasOpened) open();
      if (now.hasConsent) void listener.startRecording();
      return () => {
        isInFront = false;
        voice.stop();
        listener.interrupt();
        if (hasTaken) void keepFilledForm(isRegistering);
        hasTaken = false;
        isRegistering = false;
      };
    },
  };
}
