import { idState } from '@/core/atoms/member';
import { readAtom } from '@/core/atoms/store';
import { ownKey } from '@/core/storage/entryKey';
import { SYNC_KEYS } from '@/core/storage/keys';
import { platformStorageSetJson } from '@/core/storage/platformStorage';
import { saveRegistrationProgress } from '@/core/sync/registrationProgress';
import { FAB_ENTRY_ROUTES } from '@/core/sync/routeTable';
import { endRegistration } from '@/eventForm/flowContext';
import { getIsElectionModeFromParams, readEventAddParams, writeEventAddParams } from '@/eventForm/routeParams';
import type { EventAddRouteParams, RegistrationStart } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { keepOwnDraft } from '../drafts/ownedDraft';
import { loadElectionPart } from '../parts/electionPart';

/** What every candidate's promotion starts with. */
export const buildElectionFabEntryParams = (overrides: EventAddRouteParams = {}): RegistrationStart => ({
  mode: 'election',
  electionMode: true,
  fromTab: 'election',
  returnTab: 'election',
  submitSource: 'election_promo',
  rm_submit_source: 'election_promo',
  source: 'election_board',
  myId: readAtom(idState),
  ...overrides,
  registrationKind: 'election',
});

/** Both share one form: a shop's event is kept as a draft before a promotion begins. A promotion under way goes on. */
async function leaveShopEvent(): Promise<void> {
  const params = readEventAddParams();
  if (getIsElectionModeFromParams(params)) return;
  await keepOwnDraft(params).catch(() => {});
  endRegistration();
}

/** From the floating button of the promotions to the candidate's details; other tabs of a browser hear of it. */
export async function navigateFabEntry(navigation: Navigation, overrides: EventAddRouteParams = {}): Promise<void> {
  const { nativeScreen, ...paths } = FAB_ENTRY_ROUTES.election;
  const source = 'election_promo_fab';
  const params = buildElectionFabEntryParams({ source, ...overrides });
  await leaveShopEvent();
  writeEventAddParams(params);
  const launch = { tab: 'election', params, route: { nativeScreen, ...paths }, at: Date.now() };
  await platformStorageSetJson(ownKey(SYNC_KEYS.lastFabLaunch), launch);
  await saveRegistrationProgress({ tab: 'election', screen: nativeScreen, launchSource: params.source });
  navigation.navigate(nativeScreen, params);
}

/** From the board of promotions to the start of one's own, filled from the draft where there is one. */
export async function openElectionPromoRegistration(
  navigation: Navigation,
  overrides: EventAddRouteParams = {},
): Promise<void> {
  const params = buildElectionFabEntryParams(overrides);
  await leaveShopEvent();
  writeEventAddParams(params);
  const election = await loadElectionPart().catch(() => null);
  await election?.restoreDraft();
  navigation.navigate('EventAdd0', params);
}
