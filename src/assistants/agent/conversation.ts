import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { AGENT_V2V_ACCOUNT_ID } from '@/core/config/agent';
import { confirm, toast } from '@/core/notice';
import { howToAllowMicrophone } from '@/core/speech/allowMicrophone';
import { wait } from '@/core/wait';
import type { AgentCampaignContext, AgentMessage } from '@/core/wire/rest/advertiserAgent';
import { type RegistrationForm, readForm } from '@/eventForm/formFields';
import { readApprovedMenus } from '@/eventForm/offer/approvedMenus';
import { offerOf, tellOffer } from '@/eventForm/offer/offerOf';
import { isSoldOnKiosk } from '@/eventForm/offer/writeOffer';
import { loadShopDetails } from '@/eventForm/prefill/loadShopDetails';
import { findOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import type { KioskMenu } from '@/menu/miniHome';
import { runtime } from '@/platform/runtime';
import { type CopyKey, t } from '@/ui/copy/t';
import { approveCampaign, loadCampaign } from './campaign';
import { createCandidacyTalk } from './candidacyTalk';
import { type Capture, isEmptyCapture } from './capture';
import { fillForm, keepFilledForm } from './fillForm';
import { createGuidedTalk } from './guidedTalk';
import { createListener, type Deafness } from './listener';
import { createOneSentenceTalk } from './oneSentenceTalk';
import {
  beginAgentsRegistration,
  findFormerEvent,
  hasAgentsEvent,
  isAgentsRegistration,
  leaveAgentsRegistration,
  readAgentsForm,
} from './ownRegistration';
import type { AdvertiserAgentRouteParams, AgentSeedContext } from './routeParams';
import type { Conversation, Talk } from './talk';
import { createTranscript } from './transcript';
import { createVoice } from './voice';

const OPENING_MS = 300;
/** How long the first question waits for what the server knows of the shop and of the last visit. */
const PATIENCE_MS = 2000;
/** How long an answer waits for the registered shop. */
const SHOP_MS = 5000;

function tellDeafness(reason: Deafness): string {
  if (reason === 'failed') return t('RM_ADVERTISERAGENT_2CEAC768');
  // The copy speaks of a browser's address bar.
  return runtime.native ? `마이크 권한이 필요합니다. ${howToAllowMicrophone()}` : t('RM_ADVERTISERAGENT_76A9351D');
}

/** The line that its owner reads before they go on with it. */
function offerInWords(): string {
  const form = readForm();
  const isSale = isAgentsRegistration() && form.eventKind !== 'community';
  return isSale && (form.productName || form.salePrice || form.salePercent) ? tellOffer(offerOf(form)) : '';
}

function openingOf({ entry, consentRequired }: AdvertiserAgentRouteParams): Conversation {
  const isPilot = AGENT_V2V_ACCOUNT_ID !== '' && String(readAtom(idState)).toUpperCase() === AGENT_V2V_ACCOUNT_ID;
  const greeting = entry === 'event' ? 'RM_ADVERTISERAGENT_A0482892' : 'RM_ADVERTISERAGENT_9048E5A6';
  return {
    messages: [{ role: 'agent', text: t(greeting) }],
    answers: [],
    offer: entry !== 'register' ? offerInWords() : '',
    promptIndex: -1,
    collectionStage: 'idle',
    hasConsent: false,
    isListening: false,
    isTold: entry !== 'register' && hasAgentsEvent(),
    isCandidate: false,
    isLost: false,
    campaign: null,
    oneSentence: entry === 'event' && isPilot ? { stage: consentRequired ? 'consent' : 'collect', draft: null } : null,
    caption: '',
  };
}

const seedOf = ({ companyName, location, category, agencyCode, locationDetail }: AgentSeedContext): Capture => ({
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

const shopIn = ({ businessName, adress, category }: RegistrationForm): AgentCampaignContext => ({
  ...(businessName && { companyName: businessName }),
  ...(adress && { location: adress }),
  ...(category && { category: category.name }),
});

/** One visit of an advertiser, who speaks or types. What they say goes straight into the registration's form. */
export function createConversation(params: AdvertiserAgentRouteParams) {
  /** The member came from the registration of their shop, and goes back to it: no event is told here. */
  const isForShop = params.entry === 'register';
  const transcript = createTranscript(openingOf(params));
  const { now, change } = transcript;
  let isInFront = false;
  let hasOpened = false;
  /** Whether the form holds something that was said here. */
  let hasTaken = false;
  let isApproving = false;
  /** While the registered shop and its menu are on their way: what is said would be taken for another one's. */
  let shop: Promise<void> | null = null;
  let menus: readonly KioskMenu[] = [];
  let isMenuKnown = true;

  const voice = createVoice();

  function speak(text: string): Promise<void> {
    if (!isInFront) return Promise.resolve();
    const said = voice.speak(text);
    listener.interrupt();
    return said;
  }

  function pushMessage(role: AgentMessage['role'], text: string, answers: readonly string[] = []): void {
    transcript.add({ role, text });
    change({ answers });
    if (role === 'agent') void speak(text);
  }

  const say = (text: CopyKey) => pushMessage('agent', t(text));

  const talk: Talk = {
    now,
    change,
    say,
    tell: (text, answers) => pushMessage('agent', text, answers),
    known: () => (isForShop ? readForm() : readAgentsForm()),
    startAnew() {
      if (isForShop || !hasAgentsEvent()) return;
      void keepFilledForm();
      leaveAgentsRegistration();
      change({ isTold: false, offer: '' });
    },
    take(capture) {
      if (isEmptyCapture(capture)) return false;
      if (!isForShop) beginAgentsRegistration();
      // A campaign needs the shop, which its advertiser won't tell again once it is registered.
      const context = hasTaken ? capture.context : { ...shopIn(readForm()), ...capture.context };
      const form = { ...capture.form, ...(candidacy.isForNoCandidate() && { isForNoCandidate: true }) };
      const refusal = fillForm({ ...capture, form, context });
      if (refusal) pushMessage('agent', refusal);
      hasTaken = true;
      change({ isTold: isForShop || hasAgentsEvent(), offer: offerInWords() });
      // A reload may be the next thing that happens.
      void keepFilledForm();
      return refusal === '';
    },
    consent: () => void handleConsent(),
  };
  const guided = createGuidedTalk(talk, () => menus);
  const { handleV2VInput } = createOneSentenceTalk(talk);
  const candidacy = createCandidacyTalk(talk);

  async function takeTurn(said: string, isSpoken: boolean): Promise<void> {
    pushMessage('user', said);
    change({ isCandidate: false, isLost: false });
    for (const text of candidacy.hear(said)) {
      if (!isMenuKnown && !shop) shop = waitFor(loadMenus());
      if (shop && !now().oneSentence) await shop;
      if (now().oneSentence) handleV2VInput(text);
      else await guided.answer(text, isSpoken);
    }
  }

  const listener = createListener({
    shouldLoopRecording: () => isInFront && now().hasConsent && now().oneSentence?.stage !== 'complete',
    isQuiet: voice.isQuiet,
    quiet: voice.quiet,
    onListening: (isListening) => change({ isListening, ...(isListening && { caption: '' }) }),
    onHeard(text) {
      if (now().oneSentence) change({ caption: text });
      void takeTurn(text, true);
    },
    onSilence: () => say('RM_ADVERTISERAGENT_3DF20EBC'),
    onMissed: () => talk.tell('방금 하신 말씀을 듣지 못했습니다. 다시 말씀하시거나, 아래 입력창에 적어 주세요.'),
    onEnd(reason) {
      // The button asks again: the member may have allowed the microphone meanwhile.
      change({ hasConsent: false, isListening: false });
      if (isInFront) talk.tell(tellDeafness(reason));
    },
  });

  async function handleConsent(): Promise<void> {
    if (now().hasConsent) return;
    change({ hasConsent: true });
    if (now().oneSentence) {
      change({ oneSentence: { stage: 'collect', draft: null } });
      say('RM_ADVERTISERAGENT_72D6A23D');
      return listener.startRecording();
    }
    const greeted = speak(t('RM_ADVERTISERAGENT_1EBE3472'));
    await listener.startRecording();
    await greeted;
    if (isInFront) guided.begin();
  }

  /** An event that was told before isn't written over by the next one. */
  async function recallEvent(): Promise<void> {
    const former = isForShop ? null : await findFormerEvent();
    if (!former || hasTaken) return;
    const question = `지난번에 말씀하신 「${former.name}」 이벤트를 이어서 작성할까요?`;
    const goesOn = await confirm('', question, { yes: '이어서 작성', no: '새 이벤트' });
    if (goesOn) former.resume();
    else leaveAgentsRegistration();
    change({ isTold: goesOn, offer: offerInWords() });
  }

  /** Without an answer, the next sentence asks again: a dish of the kiosk would pass for one that no kiosk sells. */
  async function loadMenus(): Promise<void> {
    const kiosk = await findOwnedKioskMenu().catch(() => undefined);
    isMenuKnown = kiosk !== undefined;
    if (kiosk) menus = readApprovedMenus(kiosk).menus.filter(isSoldOnKiosk);
  }

  const waitFor = (work: Promise<unknown>) =>
    Promise.race([work, wait(SHOP_MS)]).then(() => {
      shop = null;
    });

  async function askForShop(): Promise<void> {
    const loaded = loadShopDetails();
    if (readAtom(isAdvertiserState) === true) {
      shop = waitFor(Promise.all([loaded, loadMenus()]));
    }
    const memory = Promise.race([Promise.all([transcript.untilStored(), loaded]), wait(PATIENCE_MS)]);
    await Promise.all([wait(OPENING_MS), memory, shop]);
    const isResumed = !isForShop && guided.resume();
    if (isInFront && params.entry !== 'event' && !isResumed) guided.askForShop();
  }

  function open(): void {
    hasOpened = true;
    transcript.recall();
    void recallEvent();
    if (isForShop && params.autoStart) {
      change({ hasConsent: true });
      say('RM_ADVERTISERAGENT_E79AEEE4');
    }
    void loadCampaign().then((campaign) => change({ campaign }));
    if (params.seedContext) fillForm(seedOf(params.seedContext));
    void askForShop();
  }

  return {
    opening: now(),
    follow: transcript.follow,
    /** The member looks at the conversation; the answer is called when they don't any more. */
    enter(): () => void {
      isInFront = true;
      if (!hasOpened) open();
      if (now().hasConsent) void listener.startRecording();
      return () => {
        isInFront = false;
        voice.stop();
        listener.interrupt();
        if (hasTaken) void keepFilledForm();
        hasTaken = false;
      };
    },
    startOnboarding: guided.begin,
    handleConsent: talk.consent,
    /** Whether something has to be answered before the registration goes on; it is asked once more. */
    asksFirst: guided.asksFirst,
    stopListening() {
      change({ hasConsent: false });
      listener.interrupt();
    },
    handleSend(input: string): void {
      const text = input.trim();
      if (text) void takeTurn(text, false);
    },
    async approve(): Promise<void> {
      const { campaign } = now();
      if (!campaign || isApproving) return;
      isApproving = true;
      const isApproved = await approveCampaign(campaign);
      isApproving = false;
      if (!isApproved) return toast('승인하지 못했어요. 잠시 후 다시 시도해 주세요.');
      change({ campaign: { ...campaign, status: 'approved' } });
      say('RM_ADVERTISERAGENT_C25DEB8D');
    },
  };
}
