/*
 * Turns the current form into a list item and picks the card that draws it: the community card for
 * a community event outside election mode, the market's column card for the rest.
 */
import { CommunityDiscoveryCard } from '@/event/cards/CommunityDiscoveryCard';
import { RewardMarketColumnEvent } from '@/event/cards/RewardMarketColumnEvent';
import { useForm } from '@/eventForm/useForm';
import { buildEventAddListPreviewItem } from './previewCard';
import { previewOf } from './previewData';

/** The registration on the very card on which members will meet it. */
export function PreviewedCard() {
  const event = buildEventAddListPreviewItem(previewOf(useForm()));
  // Election mode is checked as well, so a candidate's event stays on the column card even if it
  // counts as a community event.
  if (event.isCommunity && !event.electionMode) return <CommunityDiscoveryCard item={event} />;
  return (
    <RewardMarketColumnEvent
      item={event}
      listScope={event.electionMode ? 'election' : 'reward'}
      placementType="eventadd_step9_preview"
      disabled
      isPreview
    />
  );
}
