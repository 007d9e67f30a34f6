import { useEffect, useEffectEvent, useState } from 'react';
import { loadShopProfile } from '@/advertiser/profile/loadShopProfile';
import { idState } from '@/core/atoms/member';
import { tokenState } from '@/core/atoms/session';
import { readAtom } from '@/core/atoms/store';
import { useAskAgain, useAskOnReturn } from '@/core/loading';
import { tell } from '@/core/notice';
import type { MemberId } from '@/core/records/member';
import { withTimeout } from '@/core/wait';
import { loadEventPage } from '@/event/loadEventPage';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import type { MiniHomepageRouteParams } from '../routeParams';
import { loadOwnedKioskMenuDraft } from './loadOwnedKioskMenuDraft';
import { loadShopPage, newShopPage, pageOfEvent, readShopPage, type ShopPage, withShop } from './shopPage';
import { useKeptPage } from './useKeptPage';

type Found = ShopPage | 'refused' | 'unanswered';

/** The merchant's page with the name of their shop, which the server may not have told when the page was made. */
async function withName(page: ShopPage, myId: MemberId): Promise<ShopPage> {
  const shop = page.businessName ? null : await loadShopProfile(myId);
  return shop ? withShop(page, shop) : page;
}

/** Brings the page what has become of the kiosk's menu. */
const askKiosk = (myId: MemberId) => loadOwnedKioskMenuDraft({ userId: myId, token: readAtom(tokenState) ?? '' });

/** A merchant on a slow line finds their page as this phone has it. */
const PATIENCE_MS = 3000;

/** As its merchant has made it on this phone, with the menu of their kiosk. */
async function findOwnPage(myId: MemberId): Promise<Found> {
  const asked = askKiosk(myId);
  if ((await loadShopPage(myId))?.menuItems.length) await withTimeout(asked, PATIENCE_MS).catch(() => {});
  const kept = await loadShopPage(myId);
  if (kept?.menuItems.length) return withName(kept, myId);
  // A shop whose kiosk can't be asked for may well have a menu.
  if ((await asked).source === 'cache') return 'unanswered';
  return withName((await loadShopPage(myId)) ?? newShopPage(myId, await loadShopProfile(myId)), myId);
}

async function findPage(params: MiniHomepageRouteParams, isOwner: boolean, tellsLoss: boolean): Promise<Found> {
  const { previewData, previewSource, previewIndex, rmId } = params;
  const myId = readAtom(idState);
  if (previewData) {
    const page = readShopPage(previewData);
    const kept = isOwner ? await loadShopPage(myId) : null;
    // The merchant may have changed the page since it was opened with these data.
    return kept?.id === page.id ? withName(kept, myId) : page;
  }
  if (previewSource) {
    const samples = await import('./sampleBoards').catch(() => null);
    return samples ? readShopPage(samples.findSample(previewSource, previewIndex)) : 'unanswered';
  }
  if (isOwner) return findOwnPage(myId);
  if (!rmId) return readShopPage(null);
  const answer = await loadEventPage(rmId, { tellsLoss });
  if (answer.event) return pageOfEvent(answer.event);
  return answer.reason === 'unanswered' ? 'unanswered' : 'refused';
}

/** The page, which its merchant's changes are written to at once. A customer's last as long as the screen. */
export function useShopPage(params: MiniHomepageRouteParams, isOwner: boolean) {
  const navigation = useNavigation();
  const { open, renew, ...shown } = useKeptPage(isOwner);
  const [isUnanswered, setIsUnanswered] = useState(false);
  const [attempt, setAttempt] = useState({ isSeen: true });

  const load = useEffectEvent(async (isGone: () => boolean) => {
    const found = await findPage(params, isOwner, attempt.isSeen);
    if (isGone()) return;
    setIsUnanswered(found === 'unanswered');
    if (typeof found === 'object') return open(found);
    if (found === 'unanswered') return;
    void tell('', t('RM_MINIHOMEPAGE_753F83F2'));
    navigation.leave();
  });
  useEffect(() => {
    let isGone = false;
    if (attempt.isSeen) setIsUnanswered(false);
    void load(() => isGone);
    return () => {
      isGone = true;
    };
  }, [params.previewData, params.previewSource, params.previewIndex, params.rmId, isOwner, attempt]);

  useAskAgain(isUnanswered, () => setAttempt({ isSeen: false }));
  useAskOnReturn('page', () => {
    void renew();
    if (isOwner && shown.page) void askKiosk(readAtom(idState)).then(renew);
  });

  return { ...shown, isUnanswered, tryAgain: () => setAttempt({ isSeen: true }) };
}
