import { logEvent } from '@/core/analytics/usage';
import { readFlag } from '@/core/values/read';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { normalizeElectionRowToEventCard } from '../candidates/normalizeElectionRowToEventCard';
import { changeEventFavor } from '../changeEventFavor';
import type { RewardMarketEventRow } from '../eventKind';
import { readEventPrice } from '../eventPrice';
import { CustomerEventCard } from './CustomerEventCard';
import { resolveRewardMarketListCardContent } from './cardText';
import { ElectionEventCard } from './ElectionEventCard';

interface RewardMarketColumnEventProps {
  item: RewardMarketEventRow;
  /** Candidates' promotions have lists of their own. */
  listScope?: 'reward' | 'election';
  /** Where in the app the card stands, and at which place of its list, for the usage statistics. */
  placementType?: string;
  listIndex?: number | null;
  sortContextLabel?: string | null;
  disabled?: boolean;
  /** What a press does on a registration that isn't sent yet. */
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
  onPreviewPress,
}: RewardMarketColumnEventProps) {
  const navigation = useNavigation();
  const isElection = listScope === 'election' || readFlag(item, 'election_mode') || readFlag(item, '__electionSource');
  const open = (row: RewardMarketEventRow) => {
    if (item.__previewDraft) return onPreviewPress?.();
    const section = isElection ? 'election_list' : 'reward_list';
    logEvent('home_card_click', {
      card_id: item.rm_id,
      card_position: listIndex,
      list_type: placementType,
      impression_event_id: null,
      time_since_impression_ms: null,
    });
    navigation.push('EventPage', {
      rmId: item.rm_id,
      eventFallbackData: row,
      preview: false,
      fromRewardMarket: listScope === 'reward',
      isParticipantView: listScope === 'reward',
      source_section: section,
      entry_path: section,
      rank_index: listIndex,
    });
  };
  const mark = () => {
    if (item.rm_id !== undefined) void changeEventFavor(item.rm_id);
  };

  if (isElection) {
    const candidacy = normalizeElectionRowToEventCard(item);
    return (
      <ElectionEventCard
        item={candidacy}
        content={resolveRewardMarketListCardContent(candidacy)}
        isCompact={listScope === 'reward'}
        sortContextLabel={sortContextLabel}
        disabled={disabled}
        onPress={() => open(candidacy)}
        onFavorite={mark}
      />
    );
  }
  // Rows without any price carry a sale price of 0, which is not an offer.
  const { origin, sale } = readEventPrice(item);
  return (
    <CustomerEventCard
      item={item}
      content={resolveRewardMarketListCardContent(item)}
      showPrice={!item.__hideListPrice && Boolean(origin || sale)}
      disabled={disabled}
      onPress={() => open(item)}
      onFavorite={mark}
    />
  );
}
