import { flagOf } from '@/core/values/read';
import { getIsElectionModeFromParams, registrationKindOf } from '@/eventForm/routeParams';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';

const KNOWN_SOURCES = [
  'reward_market',
  'rewardMarketFab',
  'reward_market_fab',
  'election_board',
  'election_promo_fab',
  'region_communication_fab',
  'regionCommunicationFab',
];

/**
 * What `EventAdd0` shows. `menuPhotos`: the menu is read from photos. `hybridInput`: a form that an assistant fills.
 * `shop`: the advertiser's own details. `candidate`: a candidate's. `door`: nobody has looked yet whether this member
 * may register an event.
 */
export type StartFace = 'menuPhotos' | 'hybridInput' | 'shop' | 'candidate' | 'door';

/** Null for parameters that name no known way in. `current` are those of the registration under way, these on top. */
export function startFaceOf(params: EventAddRouteParams, current = params): StartFace | null {
  const { source = '', hybridMode = '', mode, workflowIntent } = params;
  if (params.resumeKioskSelection === true || source === 'hybrid_kiosk_menu_board') return 'menuPhotos';
  if (['manual', 'general'].includes(hybridMode)) return 'hybridInput';
  // An address in the browser says it as text.
  if (hybridMode === 'kiosk' || flagOf(params.forceAdvertiserRegistration)) return 'shop';

  const kind = registrationKindOf(params, 'commerce');
  const isBack = params.eventAddNavDirection === 'back';
  // Without `myId` the page was opened by a link: the door has to ask first whether this member may register.
  if (kind === 'reward' && !isBack && (workflowIntent === 'event' || !params.myId)) return 'door';
  if (kind === 'reward' && !isBack && !mode && !KNOWN_SOURCES.includes(source)) return null;
  const isCandidate = getIsElectionModeFromParams(current) && current.forceAdvertiserRegistration !== true;
  return isCandidate ? 'candidate' : 'shop';
}
