/*
 * Keeps the chosen package in step with what the server says about the buyer. The loader fills
 * status, which closes or opens the starter and feeds the check for PayBar; a recommended price
 * selects its package without waiting for that answer. The mode lives in this hook, the package in
 * a session atom.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { type AdvertiserRewardStatus, loadRewardStatus } from '@/advertiser/loadRewardStatus';
import { logAdvertiserFunnelEvent } from '@/advertiser/logAdvertiserFunnelEvent';
import { advertiserRewardStatusTickState, isAdvertiserState } from '@/core/atoms/advertiser';
import { useAtomState, useAtomValue } from '@/core/atoms/hooks';
import { BASIC_PACKAGE, BILLING_MODE_TOPUP, type BillingMode, STARTER_PACKAGE } from '@/core/constants/adPackages';
import { useAskOnReturn, useLoader } from '@/core/loading';
import { type AdPackageSelection, advertiserBalanceState } from './chosenPackage';
import { isStarter, recommendedSelection, starterOffer } from './packageChoice';

/**
 * Prices without an entry are selected without logging a click.
 */
const CLICKS: Record<number, string> = {
  [STARTER_PACKAGE.price]: 'advertiser_starter_cta_click',
  [BASIC_PACKAGE.price]: 'advertiser_basic5k_cta_click',
};

/** `shopless`: no shop of theirs could use what they pay for. */
export type BuyerCheck = 'done' | 'running' | 'failed' | 'shopless';

/** The package that the member chooses, and whether they may buy it, which only the server knows. */
export function usePackageChoice(recommendedPrice: number | undefined) {
  const [mode, setMode] = useState<BillingMode>(BILLING_MODE_TOPUP);
  const [chosen, setChosen] = useAtomState(advertiserBalanceState);
  /** Null when the server couldn't be asked, undefined until it has been. */
  const [status, setStatus] = useState<AdvertiserRewardStatus | null>();
  const tick = useAtomValue(advertiserRewardStatusTickState);
  const isAdvertiser = useAtomValue(isAdvertiserState) === true;

  const loader = useLoader<AdvertiserRewardStatus | null>((told) => {
    // A failed request keeps what was known before; null is set if there was nothing.
    setStatus((known) => told ?? known ?? null);
    // Takes back a starter chosen before the answer came. The current value is read inside the
    // setter, as it may have changed since the request.
    if (told && starterOffer(told).isClosed) setChosen((current) => (isStarter(current) ? '' : current));
  });
  const ask = () => void loader.load(`status ${tick}`, () => loadRewardStatus());
  useAskOnReturn(String(tick), ask);

  const recommend = useEffectEvent(() => {
    const selection = recommendedSelection(recommendedPrice);
    // With the status still unknown the starter is selected all the same; the loader above removes
    // it if it proves closed.
    if (!selection || (status && isStarter(selection) && starterOffer(status).isClosed)) return;
    setMode(BILLING_MODE_TOPUP);
    setChosen(selection);
  });
  // An effect event sees the latest status without being a dependency, so a new status doesn't
  // select the recommendation again over the member's own choice.
  useEffect(() => recommend(), [recommendedPrice]);

  const checkBuyer = (): BuyerCheck => {
    // An advertiser needs the server's answer for the starter alone.
    if (isAdvertiser && !isStarter(chosen)) return 'done';
    // Null means failed, undefined still asking.
    if (!status) return status === null ? 'failed' : 'running';
    return isAdvertiser || status.hasShop ? 'done' : 'shopless';
  };

  return {
    mode,
    chosen,
    status: status ?? null,
    check: checkBuyer(),
    askAgain: () => {
      // Back to undefined, so that the bar shows the check as running and not as failed.
      setStatus(undefined);
      ask();
    },
    changeMode: (next: BillingMode) => {
      setMode(next);
      setChosen('');
    },
    selectPackage: (selection: AdPackageSelection) => {
      const click = CLICKS[selection.balance];
      if (click) logAdvertiserFunnelEvent(click, status ?? {});
      setChosen(selection);
    },
  } as const;
}
