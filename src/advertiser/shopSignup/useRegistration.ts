import { useEffect, useRef, useState } from 'react';
import { checkAdvertiser } from '@/advertiser/access/advertiserAccess';
import { loadAdvertiserAccessEvidence } from '@/advertiser/access/approvalMarker';
import { loadAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { confirm, tell } from '@/core/notice';
import { loadSignupProfile } from '@/core/storage/signupProfile';
import { useTurn } from '@/core/turn';
import { messageOf } from '@/core/values/messageOf';
import type { Row } from '@/core/values/read';
import { wait } from '@/core/wait';
import type { PictureSource } from '@/platform/pictures';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { useBackStop } from '@/ui/navigation/useBackStop';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { approveAdvertiser, gapsOf, type RegisteredAdvertiser } from './approve';
import { lightCardPhoto, pickCardPhoto, takeLeftCardPhoto } from './cardPhoto';
import { runStorePhotoOcr } from './cardReading';
import { openingOf } from './entry';
import { loadEventAdd0AdvertiserProfile, loadEventAddCheckpoint } from './loadProfile';
import {
  byHand,
  type Feedback,
  type FieldAnswer,
  type RegistrationState,
  resumed,
  START,
  type Topic,
  withAnswer,
  withBusiness,
  withCorrections,
  withReadPhoto,
} from './registrationState';
import {
  type Changes,
  type Consent,
  changesSince,
  filledOf,
  hasValues,
  NO_VALUES,
  type ReviewValues,
  readReviewValues,
  valuesOfProfile,
} from './review';
import { dropUnfinished, forgetUnfinished, keepUnfinished, loadUnfinished, setUnfinishedAside } from './unfinished';

const NOT_LOADED: Feedback = {
  text: '광고주 정보를 불러오지 못했습니다. 명함을 선택하거나 직접 입력해 주세요.',
  isProblem: true,
};
const PREFILLED = '회원가입 때 확인한 정보를 불러왔습니다. 제출 전 확인해 주세요.';
const RESUMED = '작성하던 내용을 불러왔습니다. 제출 전 확인해 주세요.';
const UNANSWERED: Feedback = {
  text: '등록 상태를 확인하지 못했습니다. 잠시 후 다시 시도해 주세요.',
  isProblem: true,
};
const TOO_LONG: Feedback = {
  text: '광고주 등록 처리 시간이 초과되었습니다. 입력값을 유지한 채 다시 승인해 주세요.',
  isProblem: true,
};
const QUIETLY = { timeoutMs: 8000 };
const SHORTEST_SAVE_MS = 500;
const LONGEST_APPROVAL_MS = 30_000;
const PATIENCE_MS = 600;

/** The business as it was last registered on this phone. */
async function registeredHere(): Promise<ReviewValues> {
  const profile = await loadAdvertiserProfile(readAtom(idState));
  return profile ? valuesOfProfile(profile) : NO_VALUES;
}

interface ServerWord {
  business?: ReviewValues | null;
  /** The finished kiosk, where the registration was opened to go on from it. */
  kiosk?: Row | null;
  hasFailed?: boolean;
}

async function askServer({ checkpointRecovery }: EventAddRouteParams): Promise<ServerWord> {
  try {
    const business = await loadEventAdd0AdvertiserProfile();
    return { business, kiosk: business && checkpointRecovery ? await loadEventAddCheckpoint() : null };
  } catch (error) {
    console.log('[ADVERTISER_CHECK_ERROR]', messageOf(error));
    return { hasFailed: true };
  }
}

export interface Exits {
  /** The server knows the advertiser; null for one who had nothing to do here. */
  onRegistered: (registered: RegisteredAdvertiser | null) => void;
  /** On with the event, from the finished kiosk where there is one. */
  onEvent: (kiosk: Row | null) => void;
}

/** The way from a photo or an empty form to an advertiser whom the server knows. */
export function useRegistration(params: EventAddRouteParams, { onRegistered, onEvent }: Exits) {
  const [state, setState] = useState(START);
  const patch = (changes: Partial<RegistrationState>) => setState((now) => ({ ...now, ...changes }));
  // Once the member begins something else, answers to what went before don't count any more.
  const begin = useTurn();

  /** Whether the server has said if the member has a shop, and which. */
  const isShopKnown = useRef(true);

  const { phase, values, known, isKnownByServer, isUnfinished, asking } = state;
  const written = changesSince(known, values);
  const shown = useRef(values);
  useEffect(() => {
    shown.current = values;
  }, [values]);
  const isWriting = phase === 'review' && isUnfinished;
  useEffect(() => {
    if (isWriting) void keepUnfinished(written);
  }, [isWriting, JSON.stringify(written)]);

  const takeServer = async (isWanted: () => boolean) => {
    isShopKnown.current = false;
    const said = await askServer(params);
    if (!isWanted()) return;
    if (said.hasFailed) return patch({ feedback: NOT_LOADED });
    if (said.kiosk) return onEvent(said.kiosk);
    isShopKnown.current = true;
    const { business } = said;
    if (business) setState((now) => withBusiness(now, business));
  };

  const read = async (photo: string | Promise<string>) => {
    const isWanted = begin();
    patch({ phase: 'analyzing', feedback: null });
    const uri = await photo;
    if (!isWanted()) return;
    const reading = await runStorePhotoOcr(uri);
    if (isWanted()) setState((now) => withReadPhoto(now, uri, reading));
  };

  const capture = async (source: PictureSource) => {
    const photo = await pickCardPhoto(source);
    if (photo) await read(lightCardPhoto(photo));
  };

  const open = async () => {
    const isWanted = begin();
    const left = await takeLeftCardPhoto();
    if (left && isWanted()) return read(lightCardPhoto(left));
    // With a slow server the member may begin before it has answered.
    const impatience = setTimeout(() => isWanted() && patch({ phase: 'welcome' }), PATIENCE_MS);
    const isAnswered = await checkAdvertiser(QUIETLY, { once: true });
    isShopKnown.current = isAnswered;
    const isAdvertiser = readAtom(isAdvertiserState) === true;
    const { approvalCompleted } = await loadAdvertiserAccessEvidence(readAtom(idState));
    const opening = openingOf(params, { isAdvertiser, isApprovedHere: approvalCompleted });
    const before = params.allowAdvertiserRescan ? null : await loadUnfinished();
    const start = resumed(opening === 'capture' ? NO_VALUES : await registeredHere(), before);
    clearTimeout(impatience);
    if (!isWanted()) return;
    if (opening === 'passed' && (!start.isUnfinished || params.skipAdvertiserReview)) return onRegistered(null);
    // Without the server's answer the member may have a shop already, which the form would replace.
    const news = isAnswered ? null : NOT_LOADED;
    patch({ ...start, feedback: start.isUnfinished ? { text: RESUMED } : news });
    if (opening !== 'capture' && isAdvertiser) await takeServer(isWanted);
  };

  // Another screen may have made the member an advertiser meanwhile.
  useWhileInFront(() => {
    if (phase === 'opening' || phase === 'welcome') void open();
  });

  const enterByHand = async () => {
    const isWanted = begin();
    const typed = byHand(state);
    patch(typed);
    if (hasValues(typed.values)) return;
    const shop = await registeredHere();
    const found = hasValues(shop) ? shop : readReviewValues(await loadSignupProfile());
    if (!isWanted() || !hasValues(found)) return;
    const prefilled = { values: found, own: filledOf(found), feedback: { text: PREFILLED } };
    setState((now) => (now.values === typed.values ? { ...now, ...prefilled } : now));
  };

  /** Asks before the form replaces a shop that the server couldn't tell of when the form was opened. */
  const mayWrite = async (): Promise<boolean> => {
    if (isShopKnown.current) return true;
    if (!(await checkAdvertiser(QUIETLY, { once: true }))) {
      patch({ feedback: UNANSWERED });
      return false;
    }
    const isNew = readAtom(isAdvertiserState) !== true;
    isShopKnown.current =
      isNew || (await confirm('이미 등록한 가게가 있어요', '지금 적은 내용으로 가게 정보를 바꿀까요?'));
    return isShopKnown.current;
  };

  const approve = async (consent: Consent) => {
    if (phase !== 'review' || asking.place) return;
    const gaps = gapsOf(values, consent, known);
    if (gaps) return patch({ feedback: { text: gaps, isProblem: true } });
    const isWanted = begin();
    patch({ phase: 'processing', feedback: null });
    const isAllowed = await mayWrite();
    if (!isWanted()) return;
    if (!isAllowed) return patch({ phase: 'review' });
    const patience = setTimeout(
      () => isWanted() && patch({ phase: 'review', feedback: TOO_LONG }),
      LONGEST_APPROVAL_MS,
    );
    const approving = approveAdvertiser(values, consent, isKnownByServer ? known : null);
    const [approval] = await Promise.all([approving, wait(SHORTEST_SAVE_MS)]);
    clearTimeout(patience);
    // The member may have gone back and corrected something: that is still to be registered.
    if (!isWanted() || shown.current !== values) return;
    if (approval.is === 'registered') {
      await forgetUnfinished();
      patch({ phase: 'complete' });
      return onRegistered(approval);
    }
    const isRefused = approval.is === 'refused';
    patch({ phase: 'review', isRefused, feedback: { text: approval.message, isProblem: true } });
    await tell(isRefused ? '등록 불가' : '저장 실패', approval.message);
  };

  const goBack = () => {
    begin();
    patch({ phase: phase === 'processing' ? 'review' : 'welcome', feedback: null });
  };
  useBackStop(['analyzing', 'review', 'processing'].includes(phase), goBack);

  const questions = useRef(0);

  return {
    state,
    change: (changes: Changes, feedback: Feedback | null = null) =>
      setState((now) => withCorrections(now, changes, feedback)),
    /** The member goes on writing meanwhile, so the answer changes only the field that it is about. */
    ask: async (about: Topic, answering: Promise<FieldAnswer>) => {
      questions.current += 1;
      const question = questions.current;
      setState((now) => ({ ...now, asking: { ...now.asking, [about]: question } }));
      const answer = await answering;
      setState((now) => withAnswer(now, about, question, answer));
    },
    capture: (source: PictureSource) => void capture(source),
    readAgain: () => void (state.unreadPhoto && read(state.unreadPhoto)),
    enterByHand: () => void enterByHand(),
    approve: (consent: Consent) => void approve(consent),
    goBack,
    /** Keeps what was written until the member comes back to it. */
    setAside: () => setUnfinishedAside(written),
    giveUp: () => void dropUnfinished(),
  };
}
