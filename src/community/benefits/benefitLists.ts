import { atom, writeAtom } from '@/core/atoms/store';
import { APIfetchAbort } from '@/core/http/calls';
import { extractList } from '@/core/http/lists';
import { isRow } from '@/core/values/read';
import { httpStatusCode } from '@/core/wire/httpStatusCode';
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
  const { status, data } = await APIfetchAbort('loadViewBenefitList', { os: 'android' }, signal);
  if (status !== httpStatusCode.SUCCESS) throw new Error('benefit_request_failed');
  const rows = extractList(data, ['pageList']);
  if (!rows?.every(isRow)) throw new Error('benefit_response_invalid');
  signal.throwIfAborted();
  const campaigns = rows.map(readBenefitCampaign);
  const toJoin = campaigns.filter((campaign) => !isSale(campaign));
  writeAtom(
    participationBenefitListState,
    toJoin.sort((one, other) => one.price - other.price),
  );
  writeAtom(saleBenefitListState, campaigns.filter(isSale));
}
