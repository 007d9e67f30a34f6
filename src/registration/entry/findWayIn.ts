import { loadShopOnlyHere } from '@/advertiser/profile/profileStore';
import { isAdvertiserState } from '@/core/atoms/advertiser';
import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { ask, confirm, tell } from '@/core/notice';
import { readText } from '@/core/values/read';
import { endRegistration } from '@/eventForm/flowContext';
import { leavePromotion } from '@/eventForm/shopForm';
import type { Destination } from '@/ui/navigation/route';
import { offerDraft } from '../drafts/offerDraft';
import { loadOwnDraft, removeOwnDraft } from '../drafts/ownedDraft';
import { restoreDraft } from '../drafts/resumeDraft';
import { findFirstStep } from './firstStep';
import type { OnboardingParams } from './onboarding';
import { askForEntry } from './precheck';

type Begin = () => Promise<Destination | null>;

/** Goes on with the member's draft, or with a new registration, as they want it. Null when they want neither. */
async function resumeOr(begin: Begin, returnTab: string): Promise<Destination | null> {
  leavePromotion();
  const draft = await loadOwnDraft();
  if (!draft) return begin();
  const answer = await offerDraft(draft.draft);
  if (answer === null) return null;
  if (answer === 'take') return restoreDraft(draft, { returnTab });
  // One that is kept is offered again when the new registration is done.
  if (answer === 'remove') await removeOwnDraft(readText(draft.draft, 'draftId'));
  endRegistration();
  return begin();
}

const TRY_AGAIN = { yes: '다시 시도', no: '닫기' };

async function mayTryAgain(): Promise<boolean> {
  const message = '일부 확인이 지연되고 있습니다.\n네트워크 확인 후 다시 시도해 주세요.';
  return confirm('안내', message, TRY_AGAIN);
}

async function beginAnew(returnTab: string, isAgreed?: boolean): Promise<Destination | null> {
  const start = await findFirstStep(returnTab, isAgreed);
  return start ?? ((await mayTryAgain()) ? beginAnew(returnTab, isAgreed) : null);
}

/**
 * Where a member goes on who wants to register an event, by the server's word. Null when they stay where they are;
 * they have been told why.
 */
export async function findWayIn(params: OnboardingParams = {}): Promise<Destination | null> {
  const {
    mode = 'new_advertiser',
    skipToEventAdd1,
    eventAdd1Params,
    draft,
    isAgreed,
    paidAmount,
    returnTab = 'reward',
  } = params;
  if (paidAmount !== undefined) {
    const start: Destination = [
      'EventAdvertiserUpdate1',
      { registrationKind: 'shop', fromPaymentComplete: true, paidAmount },
    ];
    return resumeOr(async () => start, returnTab);
  }
  // Who has a shop that their server takes with its first event isn't sent to register another.
  const hasShopHere = (await loadShopOnlyHere(readAtom(idState))) !== null;
  if (mode === 'new_advertiser' && readAtom(isAdvertiserState) !== true && !hasShopHere) return ['AdvertiserGuide'];

  const verdict = await askForEntry();
  const begin = async (): Promise<Destination | null> => {
    if (draft) return restoreDraft(draft, eventAdd1Params ?? {});
    if (skipToEventAdd1 === true && eventAdd1Params) return ['EventAdd1', eventAdd1Params];
    return isAgreed ? beginAnew(returnTab, isAgreed) : resumeOr(() => beginAnew(returnTab), returnTab);
  };
  switch (verdict.is) {
    case 'allowed':
      return begin();
    case 'guide':
      return hasShopHere ? begin() : ['AdvertiserGuide'];
    case 'package': {
      const title = '패키지 구매가 필요합니다.';
      const wantsPackage = await confirm(title, '패키지 구매 화면으로 이동할까요?', { yes: '예', no: '아니요' });
      return wantsPackage ? ['AdCostCharge'] : null;
    }
    case 'balance': {
      const buttons = [{ text: '패키지 구매' }, { text: '닫기', style: 'cancel' as const }];
      return (await ask('잔액 부족', verdict.message, buttons)) === 0 ? ['AdCostCharge'] : null;
    }
    case 'refused':
      await tell('', verdict.message);
      return null;
    case 'failed':
      return (await confirm('', verdict.message, TRY_AGAIN)) ? findWayIn(params) : null;
    case 'late':
      return (await mayTryAgain()) ? findWayIn(params) : null;
  }
}
