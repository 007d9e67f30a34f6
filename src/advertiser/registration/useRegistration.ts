import { useEffect, useRef, useState } from 'react';
import { checkAdvertiser } from '@/advertiser/access/advertiserAccess';
import { loadAdvertiserAccessEvidence } from '@/advertiser/access/approvalMarker';
import { loadAdvertiserProfile } from '@/advertiser/profile/profileStore';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { confirm, tell } from '@/core/notice';
import { loadSignupProfile } from '@/core/storage/signupProfile';
import { messageOf } from '@/core/values/messageOf';
import type { Row } from '@/core/values/read';
import { wait } from '@/core/wait';
import type { PictureSource } from '@/platform/pictures';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import { useBackStop } from '@/ui/navigation/useBackStop';
import { useWhileInFront } from '@/ui/navigation/useWhileInFront';
import { approveAdvertiser, gapsOf, type RegisteredAdvertiser } from './approve';
import { pickCardPhoto, takeLeftCardPhoto } from './cardPhoto';
import { runStorePhotoOcr } from './cardReading';
import { openingOf } from './entry';
import { loadEventAdd0AdvertiserProfile, loadEventAddCheckpoint } from './loadProfile';
import {
  type Consent,
  hasValues,
  layOver,
  NO_VALUES,
  type ReviewValues,
  readReviewValues,
  valuesOfProfile,
  withOwnWords,
} from './review';
import { keepUnfinished, loadUnfinished } from './unfinished';

export type Phase = 'opening' | 'welcome' | 'analyzing' | 'review' | 'processing' | 'complete';

export interface RegistrationState {
  phase: Phase;
  values: ReviewValues;
  /** What the member wrote themselves; no photo takes it away. */
  own: ReviewValues;
  /** The business as the server knows it; null until it has said so. */
  server: ReviewValues | null;
  /** Whether the values came from a photo that could be read. */
  isRead: boolean;
  /** A photo that couldn't be read, for another try. */
  unreadPhoto: string | null;
  /** Whether the member chose to write everything themselves. */
  isManual: boolean;
  /** Whether the values are the member's own, from a photo or by hand, and not yet registered. */
  isUnfinished: boolean;
  /** The tax office knows no such business: something has to be corrected first. */
  isRefused: boolean;
  feedback: string;
  /** Whether that tells of something that went wrong. */
  isProblem: boolean;
}

const START: RegistrationState = {
  phase: 'opening',
  values: NO_VALUES,
  own: NO_VALUES,
  server: null,
  isRead: false,
  unreadPhoto: null,
  isManual: false,
  isUnfinished: false,
  isRefused: false,
  feedback: '',
  isProblem: false,
};

const NOT_LOADED = '광고주 정보를 불러오지 못했습니다. 명함을 선택하거나 직접 입력해 주세요.';
const PREFILLED = '회원가입 때 확인한 정보와 명함 인식 정보를 불러왔습니다. 제출 전 확인해 주세요.';
const RESUMED = '작성하던 내용을 불러왔습니다. 제출 전 확인해 주세요.';
const UNANSWERED = '등록 상태를 확인하지 못했습니다. 잠시 후 다시 시도해 주세요.';
const QUIETLY = { silentNetworkAlert: true, timeoutMs: 8000 };
const SHORTEST_SAVE_MS = 500;
const PATIENCE_MS = 600;

/** The business as it was last registered on this phone. */
async function registeredHere(): Promise<ReviewValues> {
  const profile = await loadAdvertiserProfile(readAtom(idState));
  return profile ? valuesOfProfile(profile) : NO_VALUES;
}

interface ServerWord {
  business?: ReviewValues | null;
  /** For who wants to go on from it. */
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
  const patch = (changes: Partial<RegistrationState>) =>
    setState((known) => ({ ...known, ...('feedback' in changes && { isProblem: false }), ...changes }));
  // Whatever the member begins makes the answers to what went before worthless.
  const turn = useRef(0);
  const begin = () => {
    turn.current += 1;
    const own = turn.current;
    return () => turn.current === own;
  };
  useEffect(() => () => void begin(), []);

  const isStandingKnown = useRef(true);

  const { phase, values, server, isUnfinished } = state;
  useEffect(() => {
    if (phase === 'review' && isUnfinished) void keepUnfinished(values);
  }, [phase, isUnfinished, values]);

  const takeServer = async (shown: ReviewValues, isWanted: () => boolean) => {
    const known = await askServer(params);
    if (!isWanted()) return;
    if (known.hasFailed) return patch({ feedback: NOT_LOADED, isProblem: true });
    if (known.kiosk) return onEvent(known.kiosk);
    const { business } = known;
    if (!business) return;
    // What the member has corrected meanwhile stays.
    setState((now) => ({
      ...now,
      phase: 'review',
      server: business,
      values: now.values === shown ? layOver(shown, business) : now.values,
    }));
  };

  const read = async (uri: string) => {
    const isWanted = begin();
    patch({ phase: 'analyzing', feedback: '' });
    const { message, values: found } = await runStorePhotoOcr(uri);
    if (!isWanted()) return;
    setState((known) => ({
      ...known,
      phase: 'review',
      isManual: false,
      isRead: found !== null,
      unreadPhoto: found ? null : uri,
      feedback: message,
      isProblem: found === null,
      ...(found && {
        values: layOver(layOver(known.server ?? NO_VALUES, known.own), found),
        isRefused: false,
        isUnfinished: true,
      }),
    }));
  };

  const capture = async (source: PictureSource) => {
    const uri = await pickCardPhoto(source);
    if (uri) await read(uri);
  };

  const open = async () => {
    const isWanted = begin();
    const left = await takeLeftCardPhoto();
    if (left && isWanted()) return read(left);
    // Nobody waits for a slow server before they may begin.
    const impatience = setTimeout(() => isWanted() && patch({ phase: 'welcome' }), PATIENCE_MS);
    const isAnswered = await checkAdvertiser(QUIETLY, { once: true });
    isStandingKnown.current = isAnswered;
    const isAdvertiser = readAtom(isAdvertiserState) === true;
    const { approvalCompleted } = await loadAdvertiserAccessEvidence(readAtom(idState));
    const opening = openingOf(params, { isAdvertiser, isApprovedHere: approvalCompleted });
    const unfinished = params.allowAdvertiserRescan ? null : await loadUnfinished();
    const known = opening === 'review' ? await registeredHere() : NO_VALUES;
    clearTimeout(impatience);
    if (!isWanted()) return;
    if (opening === 'passed') return onRegistered(null);
    if (unfinished) {
      const written = { values: unfinished, own: unfinished };
      return patch({ ...written, phase: 'review', isManual: true, isUnfinished: true, feedback: RESUMED });
    }
    patch({
      ...{ phase: hasValues(known) ? 'review' : 'welcome', values: known },
      // Who has a shop already would write over it.
      ...(!isAnswered && { feedback: NOT_LOADED, isProblem: true }),
    });
    if (opening === 'review' && isAdvertiser) await takeServer(known, isWanted);
  };

  // Another screen may have made the member an advertiser meanwhile.
  useWhileInFront(() => {
    if (phase === 'opening' || phase === 'welcome') void open();
  });

  const enterByHand = async () => {
    const isWanted = begin();
    // Nothing is written twice, whether it was typed before or read from a card.
    const typed = isUnfinished ? values : NO_VALUES;
    const begun = { values: typed, own: typed, feedback: '' };
    patch({ ...begun, phase: 'review', isManual: true, isRead: false, isRefused: false });
    if (hasValues(typed)) return;
    const known = readReviewValues(await loadSignupProfile());
    if (!isWanted() || !hasValues(known)) return;
    setState((now) => (now.values === typed ? { ...now, values: known, own: known, feedback: PREFILLED } : now));
  };

  /** Who has a shop that the server couldn't tell of before doesn't write over it unawares. */
  const mayWrite = async (): Promise<boolean> => {
    if (isStandingKnown.current) return true;
    if (!(await checkAdvertiser(QUIETLY, { once: true }))) {
      patch({ feedback: UNANSWERED, isProblem: true });
      return false;
    }
    const isNew = readAtom(isAdvertiserState) !== true;
    isStandingKnown.current =
      isNew || (await confirm('이미 등록한 가게가 있어요', '지금 적은 내용으로 가게 정보를 바꿀까요?'));
    return isStandingKnown.current;
  };

  const approve = async (consent: Consent) => {
    if (phase !== 'review') return;
    const gaps = gapsOf(values, consent);
    if (gaps) return patch({ feedback: gaps });
    const isWanted = begin();
    patch({ phase: 'processing', feedback: '' });
    const isAllowed = await mayWrite();
    if (!isWanted()) return;
    if (!isAllowed) return patch({ phase: 'review' });
    const [approval] = await Promise.all([approveAdvertiser(values, consent, server), wait(SHORTEST_SAVE_MS)]);
    if (!isWanted()) return;
    if (approval.is === 'registered') {
      patch({ phase: 'complete' });
      return onRegistered(approval);
    }
    const isRefused = approval.is === 'refused';
    patch({ phase: 'review', isRefused, feedback: approval.message, isProblem: true });
    await tell(isRefused ? '등록 불가' : '저장 실패', approval.message);
  };

  const goBack = () => {
    begin();
    patch({ phase: phase === 'processing' ? 'review' : 'welcome', feedback: '' });
  };
  useBackStop(['analyzing', 'review', 'processing'].includes(phase), goBack);

  return {
    state,
    /** Lays changes over the values; a correction is worth another look at the tax office. */
    change: (next: ReviewValues, feedback: string) =>
      patch({
        ...{ values: next, own: withOwnWords(state.own, values, next) },
        ...{ isUnfinished: true, isRefused: false, feedback },
      }),
    say: (feedback: string) => patch({ feedback }),
    capture: (source: PictureSource) => void capture(source),
    readAgain: () => void (state.unreadPhoto && read(state.unreadPhoto)),
    enterByHand: () => void enterByHand(),
    approve: (consent: Consent) => void approve(consent),
    goBack,
  };
}
