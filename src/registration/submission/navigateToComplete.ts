import { refreshMarketLists } from '@/core/atoms/browsing';
import { publishRewardMarketDataChange } from '@/core/sync/dataVersion';
import type { Row } from '@/core/values/read';
import { endRegistration } from '@/eventForm/flowContext';
import { registrationKindOf } from '@/eventForm/routeParams';
import type { EventAddRouteParams } from '@/ui/navigation/eventAddRouteParams';
import type { Navigation } from '@/ui/navigation/useNavigation';
import { removeRegistration } from '../drafts/registrationDraft';
import { buildEventAddListPreviewItem } from '../preview/previewCard';
import { collectEventAddPreviewPayloadFromAtoms } from '../preview/previewData';
import { acceptedEvent } from './registrationOutcome';

/**
 * The server has the event: nothing leads back into its registration, and the lists load again. `former` says that it
 * has an earlier version than the form, and whether the draft was kept for what was changed since.
 */
export function navigateToComplete(
  navigation: Navigation,
  params: EventAddRouteParams,
  answer: Row,
  sentImages: number,
  former: { isKept: boolean } | null = null,
): void {
  const { mode, electionMode, fromTab, returnTab, submitSource, rm_submit_source } = params;
  const registered = acceptedEvent(answer, sentImages);
  const { rmId, title, summary } = registered.event;
  const election = registrationKindOf(params) === 'election';
  // The answer says nothing of the candidate.
  const promotion = election && buildEventAddListPreviewItem(collectEventAddPreviewPayloadFromAtoms());
  navigation.finishWith('EventAddComplete', {
    ...registered,
    ...(promotion && { event: { ...promotion, rmId, ...(former && { title, summary }) } }),
    ...{ mode, electionMode, fromTab, returnTab, submitSource, rm_submit_source },
    electionPromoRegistration: election,
  });
  if (!former?.isKept) void removeRegistration(params);
  endRegistration();
  refreshMarketLists();
  void publishRewardMarketDataChange({ type: 'event_registered', rmId, election }).catch(() => {});
}
