import { atom, writeAtom } from '@/core/atoms/store';
import { callServer } from '@/core/http/callServer';
import { saidOrFail } from '@/core/http/saidOrFail';
import { type BenefitCampaignRow, isSale, readBenefitCampaign } from './benefitCampaign';

export const participationBenefitListState = atom<BenefitCampaignRow[]>({
  key: 'participationBenefitListState',
  lasts: 'app',
  default: [],
});

export const saleBenefitListState = atom<BenefitCampaignRow[]>({
  key: 'saleBenefitListState',
  lasts: 'app',
  default: [],
});

/** Puts the campaigns into their two lists, or fails and leaves both as they are. */
export async function loadViewBenefitList(signal: AbortSignal): Promise<void> {
  const reply = await callServer('loadViewBenefitList', { os: 'android' }, { signal });
  const campaigns = saidOrFail(reply, 'benefit_request_failed').map(readBenefitCampaign);
  signal.throwIfAborted();
  const toJoin = campaigns.filter((campaign) => !isSale(campaign));
  writeAtom(
    participationBenefitListState,
    toJoin.sort((one, other) => one.price - other.price),
  );
  writeAtom(saleBenefitListState, campaigns.filter(isSale));
}
