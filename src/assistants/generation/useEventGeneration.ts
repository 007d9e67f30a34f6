/*
 * Turns a typed idea or a photo into a generated event and hands that on to the registration. A
 * run started by generate goes through beginEvent and generateEvent and comes back to the loader's
 * callback as one Outcome. A question waits for answer, which runs generateEvent again once the
 * heard idea has an offer; an event becomes the result, which take passes to takeGeneratedEvent
 * before the next page opens. The heard idea links these steps: it keeps what was answered, so
 * that the same words can be generated again without asking.
 */
import { useEffect, useState } from 'react';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { useAtomState } from '@/core/atoms/hooks';
import { readAtom } from '@/core/atoms/store';
import { pickPictures } from '@/core/images/pickPictures';
import { useLoader } from '@/core/loading';
import { tell } from '@/core/notice';
import { messageOf } from '@/core/values/messageOf';
import { textOf } from '@/core/values/read';
import { askCandidacy } from '@/event/candidates/askCandidacy';
import { maySpeakOfCandidacy } from '@/event/candidates/campaignWords';
import type { CommunityTypeId } from '@/eventForm/communityTypes';
import { mediaItemOf } from '@/eventForm/media/addPictures';
import type { EventImageEntry } from '@/eventForm/mediaItem';
import { readApprovedMenus } from '@/eventForm/offer/approvedMenus';
import { questionOf } from '@/eventForm/offer/offerChoices';
import { aiGenerateEvent } from '@/eventForm/prefill/aiGenerateEvent';
import { readEventAddParams } from '@/eventForm/routeParams';
import { findOwnedKioskMenu } from '@/menu/loadOwnedKioskMenu';
import { putDraftAside } from '@/registration/drafts/ownedDraft';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useOnceAtATime } from '@/ui/useOnce';
import { answerIdea, type HeardIdea, hearIdea, settledIdea } from './hearIdea';
import { ideaOfPhoto } from './ideaOfPhoto';
import { ideaState } from './keptIdea';
import { mapAIResultToEventStore } from './mapAIResultToEventStore';
import { type SettledEvent, settleOffer } from './settleOffer';
import { type TakenEvent, takeGeneratedEvent } from './takeGeneratedEvent';

const REFUSED = {
  title: '권한 필요',
  message: '이미지 선택을 위해 미디어 라이브러리 접근 권한이 필요합니다.',
};

interface Result {
  event: SettledEvent;
  type: string;
  communityType?: CommunityTypeId;
}

const UNREAD = {
  kind: 'failure',
  title: '입력 필요',
  message: '사진만으로는 어떤 이벤트인지 알 수 없어요. 상품이나 혜택을 한두 마디 적어 주세요.',
} as const;

const MENU_UNKNOWN = {
  kind: 'failure',
  title: '메뉴를 불러오지 못했어요',
  message: '키오스크의 메뉴와 가격을 확인해야 해요. 잠시 후 다시 시도해 주세요.',
} as const;

/**
 * An event and a question bring their heard idea along, since the loader's callback stores it for
 * later answers. A failure has none, so what was heard before stays as it is.
 */
type Outcome =
  | { kind: 'event'; result: Result; heard: HeardIdea }
  /** Its advertiser has to be asked first. */
  | { kind: 'question'; heard: HeardIdea }
  | { kind: 'failure'; title: string; message: string };

async function generateEvent(heard: HeardIdea): Promise<Outcome> {
  // As long as the idea can't be settled, the server isn't asked at all; the caller gets the
  // question instead.
  const settled = settledIdea(heard);
  if (!settled) return { kind: 'question', heard };
  const { offer, communityType, prompt, days, hours } = settled;
  const reply = await aiGenerateEvent(prompt);
  if (reply.is !== 'done') {
    const message = reply.told || '이벤트 생성에 실패했습니다. 잠시 후 다시 시도해 주세요.';
    return { kind: 'failure', title: 'AI 생성 실패', message };
  }
  // The hours are spread last, so they win over fields of the same name that come out of
  // settleOffer.
  const event = { ...settleOffer(mapAIResultToEventStore(reply.said, days), offer, prompt), ...hours };
  return { kind: 'event', heard, result: { event, type: textOf(reply.said.rmType), communityType } };
}

/** The server writes the event without seeing the photo. Where the advertiser says nothing, the words on it serve. */
async function beginEvent(written: string, photo: EventImageEntry | null): Promise<Outcome> {
  // Written words win: the photo is read only if there are none. If that yields nothing either,
  // there is no idea to work with and the run ends in UNREAD.
  const idea = written || (photo?.uri ? await ideaOfPhoto(photo.uri) : '');
  if (!idea) return UNREAD;
  // Without its answer, a dish of the kiosk would pass for one that no kiosk sells.
  const kiosk = await findOwnedKioskMenu().catch(() => (readAtom(isAdvertiserState) === true ? undefined : null));
  // Undefined stands for a failed lookup by an advertiser and ends the run. For anybody else the
  // same failure has become null, and the idea is heard without a kiosk.
  return kiosk === undefined ? MENU_UNKNOWN : generateEvent(hearIdea(idea, readApprovedMenus(kiosk).menus));
}

/** An idea for an event, what the server has made of it, and what its advertiser can do with either. */
export function useEventGeneration() {
  const navigation = useNavigation();
  const [idea, setIdea] = useAtomState(ideaState);
  // The idea is kept in an atom, which outlives this page; without this cleanup it would still be
  // there after the page is gone.
  useEffect(() => () => setIdea(''), [setIdea]);
  /** The idea as long as it is the photo's: another one has its own. */
  const [onPhoto, setOnPhoto] = useState('');
  const [photo, setPhoto] = useState<EventImageEntry | null>(null);
  const [result, setResult] = useState<Result | null>(null);
  /** The idea that the question or the result is about. */
  const [heard, setHeard] = useState<HeardIdea | null>(null);
  const [isGenerating, setIsGenerating] = useState(false);
  const [isForNoCandidate, setIsForNoCandidate] = useState(false);
  /** The registration that this page has begun. */
  const [taken, setTaken] = useState<TakenEvent | null>(null);
  const loader = useLoader<Outcome>((outcome) => {
    // Cleared before the kinds are told apart, so a failure ends the waiting as well.
    setIsGenerating(false);
    if (outcome.kind === 'failure') return void tell(outcome.title, outcome.message);
    setHeard(outcome.heard);
    if (outcome.kind === 'event') setResult(outcome.result);
    // Their advertiser can correct the words, and have the event written anew.
    if (idea.trim() === '') {
      // The idea read from the photo goes into the field and into onPhoto alike. This equality is
      // how changePhoto later knows that nobody has edited it.
      setIdea(outcome.heard.idea);
      setOnPhoto(outcome.heard.idea);
    }
  });

  const changePhoto = (changed: EventImageEntry | null) => {
    setPhoto(changed);
    // If the photo gave "A" and the field still says "A", the text goes with the photo. Once it
    // was edited to "A, B" it no longer equals onPhoto and stays.
    setIdea((typed) => (typed === onPhoto ? '' : typed));
  };

  const isEmpty = idea.trim() === '' && photo === null;
  // The former result goes before the new run starts, so a run that fails or ends in a question
  // leaves no outdated event to be taken.
  const begin = (about: string, ask: () => Promise<Outcome>) => {
    setIsGenerating(true);
    setResult(null);
    void loader.load(about, ask);
  };
  const generate = async () => {
    if (isEmpty) return void tell('입력 필요', '텍스트나 이미지를 먼저 입력해 주세요.');
    const written = idea.trim();
    if (!isForNoCandidate && maySpeakOfCandidacy(written)) {
      // Only 'goOn' continues. It is remembered, so this page doesn't ask a second time, and take
      // passes it on with the event. With any other answer nothing is generated.
      const way = await askCandidacy();
      if (way === 'ElectionList') navigation.push(way);
      if (way !== 'goOn') return;
      setIsForNoCandidate(true);
    }
    // What was answered for this idea isn't asked again.
    if (heard?.idea === written && heard.said.offer) return begin(written, () => generateEvent(heard));
    // The words differ from those heard, or had no offer yet: what was heard for them is dropped
    // and the idea is heard from the start.
    setHeard(null);
    begin(written || textOf(photo?.uri), () => beginEvent(written, photo));
  };
  // It may take several rounds. While the offer is missing, only the heard idea changes, and the
  // next question is worked out from it; generation starts with the answer that completes the
  // offer.
  const answer = (given: string) => {
    if (!heard) return;
    const next = answerIdea(heard, given);
    setHeard(next);
    if (next.said.offer) begin(next.idea, () => generateEvent(next));
  };

  const [take, isTaking] = useOnceAtATime(async ({ event, communityType }: Result) => {
    // This has to finish before the draft is put aside: takeGeneratedEvent writes the route params
    // that readEventAddParams reads below. Passing the former taken event lets it return the same
    // registration if event, photo and draft are unchanged.
    setTaken(await takeGeneratedEvent({ event, communityType, photo, isForNoCandidate }, taken));
    const isAdvertiser = readAtom(isAdvertiserState) === true;
    // A member without a shop registers that first, and is offered the event afterwards.
    if (!isAdvertiser) await putDraftAside(readEventAddParams()).catch(() => {});
    // The member may have left the page during the waiting. The registration is begun all the
    // same, but no page is pushed over the one they are on now.
    if (!navigation.isFocused()) return;
    if (isAdvertiser) navigation.push('EventAdd9');
    else navigation.push('OneClickOnboarding', { from: 'ai_event_generate', mode: 'new_advertiser' });
  });

  // The question shows only while the trimmed text equals the heard idea, so editing the words
  // hides it, and typing them back brings it up again.
  return {
    ...{ idea, photo, result, isGenerating, isTaking, isEmpty },
    question: heard && heard.idea === idea.trim() && !heard.said.offer ? questionOf(heard.said) : null,
    ...{ setIdea, generate, answer, take },
    // A heard idea that has its offer is kept, because generate reuses it for the same words.
    closeQuestion: () => setHeard((asked) => (asked?.said.offer ? asked : null)),
    removePhoto: () => changePhoto(null),
    /** False when the member turned back without one. */
    async pickPhoto(): Promise<boolean> {
      const [picked] = await pickPictures('library', { refused: REFUSED });
      if (!picked) return false;
      try {
        // The conversion is awaited before anything changes, so a picture that can't be read
        // leaves the former photo and its idea in place. The answer is false then, too.
        changePhoto(await mediaItemOf(picked));
        return true;
      } catch (error) {
        console.warn('[AI_EVENT_PHOTO]', messageOf(error));
        void tell('읽을 수 없는 사진이에요', '다른 사진으로 다시 시도해 주세요.');
        return false;
      }
    },
  };
}
