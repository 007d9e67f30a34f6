import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

const MARKET = 'reward_market';

const SOURCES: Record<string, string> = {
  rewardMarket: MARKET,
  rewardMarketFab: MARKET,
  regionCommunicationFab: 'region_communication_fab',
};

/** A registration is entered from many places and by links: its first screen must know from where, in one spelling. */
export function normalizeEventAdd0RouteParams(given: EventAddRouteParams = {}): EventAddRouteParams {
  const params = { ...given };
  if (!(params.source || params.submitSource || params.rm_submit_source || params.mode || params.hybridMode)) {
    Object.assign(params, { source: MARKET, submitSource: MARKET, rm_submit_source: MARKET });
  }
  if (typeof params.source === 'string') params.source = SOURCES[params.source] ?? params.source;
  if (params.submitSource === 'rewardMarket') params.submitSource = MARKET;
  if (params.rm_submit_source === 'rewardMarket') params.rm_submit_source = MARKET;

  // To publish news of the neighbourhood a member registers as an advertiser first. An earlier registration is given
  // up.
  if (params.source === 'region_communication_fab' || params.entryType === 'regionCommunication') {
    params.forceAdvertiserRegistration = true;
    params.resetEventAddFlow = params.resetEventAddFlow !== false;
  }
  if (params.resetEventAddFlow === true) params.forceAdvertiserRegistration ??= true;
  return params;
}
