import { logEvent } from '@/core/analytics/usage';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { isElectionEventCard } from '../candidates/normalizeElectionRowToEventCard';
import { changeEventFavor } from '../changeEventFavor';
import type { EventPageModel } from '../eventRecord';
import { CustomerEventCard } from './CustomerEventCard';
import { resolveRewardMarketListCardContent } from './cardText';
import { ElectionEventCard } from './ElectionEventCard';

interface RewardMarketColumnEventProps {
  item: EventPageModel;
  /** Candidates' promotions have lists of their own. */
  listScope?: 'reward' | 'election';
  /** Where in the app the card stands, and at which place of its list, for the usage statistics. */
  placementType?: string;
  listIndex?: number | null;
  sortContextLabel?: string | null;
  disabled?: boolean;
  /** A registration that isn't sent yet, and what a press on it does. */
  isPreview?: boolean;
  onPreviewPress?: () => void;
}

/** Any event as members will meet it, a registration on its way included. */
export function RewardMarketColumnEvent({
  item,
  listScope = 'reward',
  placementType = 'reward_list',
  listIndex = null,
  sortContextLabel,
  disabled,
  isPreview = false,
  onPreviewPress,
}: RewardMarketColumnEventProps) {
  const navigation = useNavigation();
  const open = () => {
    if (isPreview) return onPreviewPress?.();
    const section = isElectionEventCard(item) ? 'election_list' : 'reward_list';
    logEvent('home_card_click', {
      card_id: item.rmId,
      card_position: listIndex,
      list_type: placementType,
      impression_event_id: null,
      time_since_impression_ms: null,
    });
    navigation.push('EventPage', {
      rmId: item.rmId,
      eventFallbackData: item,
      preview: false,
      fromRewardMarket: listScope === 'reward',
      isParticipantView: listScope === 'reward',
      source_section: section,
      entry_path: section,
      rank_index: listIndex,
    });
  };
  const mark = () => {
    if (item.rmId !== undefined) void changeEventFavor(item.rmId, !item.isFavor);
  };

  const content = resolveRewardMarketListCardContent(item);
  if (isElectionEventCard(item)) {
    return (
      <ElectionEventCard
        item={item}
        content={content}
        isCompact={listScope === 'reward'}
        isPreview={isPreview}
        sortContextLabel={sortContextLabel}
        disabled={disabled}
        onPress={open}
        onFavorite={mark}
      />
    );
  }
  return (
    <CustomerEventCard
      item={item}
      content={content}
      // Events without any price carry a sale price of 0, which is not an offer.
      showPrice={Boolean(item.origin || item.sale)}
      disabled={disabled}
      onPress={open}
      onFavorite={mark}
    />
  );
}
