/*
 * Draws the live events as a grid of cards, as a rolling panel, or as a message that says why
 * there are none. useLiveEvents supplies the list, its status and a reload; selectLiveEvents
 * narrows the list down by the caller's choice and cuts it at a limit. Cards win over a loading or
 * failed status, so messages appear only where there is nothing to show. The caller counts the
 * pages: a press on the button for more calls onMore, and a higher morePages comes back as a
 * higher limit.
 */
import { type ReactNode, useDeferredValue, useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { withParticle } from '@/core/values/withParticle';
import { CommunityDiscoveryCard } from '@/event/cards/CommunityDiscoveryCard';
import { CustomerEventCard } from '@/event/cards/CustomerEventCard';
import { pointLabelOf } from '@/event/cards/cardText';
import { changeEventFavor } from '@/event/changeEventFavor';
import { formatEventDateRange } from '@/event/eventPeriod';
import type { EventPageModel } from '@/event/eventRecord';
import { focusPart } from '@/platform/focus';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useCardGrid } from '@/ui/workspaceKit/useCardGrid';
import { CardSkeletons } from '../CardSkeletons';
import { HomeRollingEvents, RollingEventsOutline } from './HomeRollingEvents';
import { selectLiveEvents } from './selectLiveEvents';
import { useLiveEvents } from './useLiveEvents';

/**
 * Props that the section doesn't take out for itself go to selectLiveEvents as they are, so a new
 * one ends up there unless it is destructured.
 */
interface ApprovedEventSectionProps {
  /** A few events only, closer to what stands above. */
  compact?: boolean;
  /** However many there are. */
  showAll?: boolean;
  /** Shows one event after the other, with the rest below. */
  homeRolling?: boolean;
  /**
   * Reaches only the rolling panel; the plain grid draws no such link.
   */
  onViewAll?: () => void;
  /** The newest events of the featured business alone, one row of them, or all but these. */
  homePlacement?: 'featured' | 'remaining';
  /** Leaves out what belongs to the community tab. */
  rewardOnly?: boolean;
  filterRows?: (event: EventPageModel) => boolean;
  order?: (events: EventPageModel[]) => EventPageModel[];
  /** Posts of the neighbourhood instead of rewards, narrowed down by a search and a category. */
  community?: boolean;
  query?: string;
  category?: string;
  featuredBrand?: string;
  featuredOnly?: boolean;
  /** Draws the first events ahead of the others, which lie further down than the screen reaches. */
  isGradual?: boolean;
  /** How often the member has asked for more. */
  morePages?: number;
  /** Without it, the events that have no place are found elsewhere. */
  onMore?: () => void;
  /**
   * Without it, a search that finds nothing gets the general message, since there would be no
   * button to offer.
   */
  onClearSearch?: () => void;
}

/**
 * Both the first batch and the size of each further page.
 */
const MOST = 10;
/**
 * Also the number of skeletons, and of the rows drawn first when isGradual is set.
 */
const MOST_COMPACT = 3;

/** The live events of the market, for any screen: the section finds them itself and keeps them up to date. */
export function ApprovedEventSection(props: ApprovedEventSectionProps) {
  const {
    compact,
    showAll,
    homeRolling,
    onViewAll,
    community = false,
    isGradual,
    morePages = 0,
    onMore,
    onClearSearch,
    ...choice
  } = props;
  const live = useLiveEvents(community);
  const grid = useCardGrid();
  // A compact section that rolls still gets ten, as one list has to fill both the panel and the
  // grid below it.
  const first = compact && !homeRolling ? MOST_COMPACT : MOST;
  // With morePages at 2 this gives 10 + 20 = 30, or 3 + 20 = 23 in a compact section.
  const wanted = showAll ? Number.POSITIVE_INFINITY : first + MOST * morePages;
  // On two columns a gradual section first draws 3 × 2 = 6 events, then React renders again with
  // the full number at a lower priority. Later rises lag in the same way, with or without
  // isGradual, so limit can trail behind wanted for a moment. The button for more stays away until
  // they are equal.
  const limit = useDeferredValue(wanted, isGradual ? MOST_COMPACT * grid.columns : wanted);
  const { events, count, isEmpty, isEmptyHere } = selectLiveEvents(live.events, {
    ...choice,
    columns: grid.columns,
    limit,
  });
  // Only for the message: selectLiveEvents gets the query untrimmed. Blanks alone become an empty
  // text, which counts as no search here.
  const search = choice.query?.trim();
  /** The place of the first card that a press brings. */
  const awaited = useRef(-1);
  // With 10 cards shown, the first new one will stand at index 10, so the present length is the
  // place to wait for.
  const showMore = () => {
    awaited.current = events.length;
    onMore?.();
  };
  // Events from an earlier load stay visible while a reload runs or after it has failed.
  const status = events.length > 0 ? 'ready' : live.status;

  // Where the others stand, it also says why there are none.
  if (choice.homePlacement === 'featured' && status !== 'loading' && events.length === 0) return null;
  if (homeRolling && events.length > 0) {
    return (
      <HomeRollingEvents events={events} renderCard={(event) => <LiveEvent event={event} />} onViewAll={onViewAll} />
    );
  }
  // Once loading is over, a rolling section without events falls through to the messages below.
  if (homeRolling && status === 'loading') return <RollingEventsOutline />;
  return (
    <View style={[styles.section, compact && styles.compact]}>
      {status === 'loading' && (
        <>
          <View style={styles.progress}>
            <ActivityIndicator color={RM_PREMIUM.accent} />
            <Text style={styles.line}>이벤트를 불러오고 있어요.</Text>
          </View>
          <CardSkeletons count={MOST_COMPACT} label="이벤트 불러오는 중" />
        </>
      )}
      {status === 'error' && (
        <Message
          isAlert
          title="이벤트를 확인할 수 없습니다"
          line="연결이 복구되면 참여 가능한 이벤트를 다시 보여드릴게요."
        >
          <HighlightPressable
            accessibilityLabel="이벤트 다시 불러오기"
            opacity={0.8}
            style={styles.retry}
            onPress={live.reload}
          >
            <Text style={styles.retryText}>다시 불러오기</Text>
          </HighlightPressable>
        </Message>
      )}
      {status === 'ready' && isEmptyHere && (
        <Message
          title="선택한 지역에서 확인된 이벤트가 없습니다"
          line="주소·위치가 확인된 이벤트만 지역 결과에 표시합니다."
        />
      )}
      {status === 'ready' &&
        isEmpty &&
        !isEmptyHere &&
        (search && onClearSearch ? (
          <Message title={`${withParticle(`‘${search}’`, '과/와')} 일치하는 소식이 없습니다`}>
            <HighlightPressable opacity={0.8} style={styles.retry} onPress={onClearSearch}>
              <Text style={styles.retryText}>검색어 지우기</Text>
            </HighlightPressable>
          </Message>
        ) : (
          <Message
            title="새로운 이벤트를 기다리고 있어요"
            line="참여 가능한 이벤트가 열리면 이곳에 가장 먼저 표시됩니다."
          />
        ))}
      <View style={grid.rows}>
        {events.map((event, place) => (
          <View
            key={event.rmId}
            ref={(cell) => {
              // The inline ref is a new function on each render, so React calls it again for every
              // cell, with null for the old function and the cell for the new one.
              if (!cell || place !== awaited.current) return;
              // Cleared so that later renders don't pull the focus back to this card. No index
              // equals -1.
              awaited.current = -1;
              focusPart(cell);
            }}
            style={grid.cell}
          >
            <LiveEvent event={event} isPost={community} />
          </View>
        ))}
      </View>
      {onMore && limit === wanted && count > events.length && (
        <HighlightPressable opacity={0.8} style={styles.more} onPress={showMore}>
          <Text style={styles.retryText}>
            {`${community ? '소식' : '이벤트'} 더 보기 (${count}개 중 ${events.length}개)`}
          </Text>
        </HighlightPressable>
      )}
    </View>
  );
}

/**
 * The section decides on the look of the card through isPost, while the event's own isCommunity
 * decides which origin the event page is told. A community event in a reward list therefore keeps
 * the reward card but opens with fromRegionCommunication set.
 */
function LiveEvent({ event, isPost = false }: { event: EventPageModel; isPost?: boolean }) {
  const navigation = useNavigation();
  const { rmId, isCommunity } = event;
  const open = () =>
    navigation.push('EventPage', {
      rmId,
      preview: false,
      fromRewardMarket: !isCommunity,
      fromRegionCommunication: isCommunity,
      eventFallbackData: event,
    });
  if (isPost) return <CommunityDiscoveryCard item={event} onPress={open} />;
  const content = {
    headline: event.title,
    dateRange: formatEventDateRange(event),
    pointLabel: pointLabelOf(event),
  };
  const mark = () => {
    // Compared with undefined rather than tested for truth, so an id of 0 would count too. The new
    // value is the opposite of what the event held at this render.
    if (rmId !== undefined) void changeEventFavor(rmId, !event.isFavor);
  };
  return <CustomerEventCard item={event} content={content} showPrice onPress={open} onFavorite={mark} />;
}

interface MessageProps {
  title: string;
  line?: string;
  isAlert?: boolean;
  children?: ReactNode;
}

/**
 * An alert is announced at once, ahead of other speech, while the remaining messages appear
 * without an announcement.
 */
const Message = ({ title, line, isAlert, children }: MessageProps) => (
  <View role={isAlert ? 'alert' : undefined} aria-live={isAlert ? 'assertive' : 'off'} style={styles.message}>
    <Text style={styles.title}>{title}</Text>
    {line && <Text style={styles.line}>{line}</Text>}
    {children}
  </View>
);

/**
 * The line style may shrink because it also stands beside the spinner, where a long text would
 * otherwise run past the edge instead of wrapping.
 */
const styles = StyleSheet.create({
  section: { paddingTop: 12 },
  compact: { paddingTop: 8 },
  progress: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 40 },
  message: {
    marginBottom: 12,
    padding: 20,
    borderWidth: 1,
    borderColor: RM_PREMIUM.borderSubtle,
    borderRadius: 18,
    backgroundColor: RM_PREMIUM.cardBg,
  },
  title: { fontSize: 17, lineHeight: 25, fontWeight: '800', color: RM_PREMIUM.textPrimary },
  line: { flexShrink: 1, marginTop: 2, fontSize: 14, lineHeight: 21, color: RM_PREMIUM.textSecondary },
  retry: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    minHeight: 48,
    marginTop: 12,
    paddingHorizontal: 20,
    borderRadius: 14,
    backgroundColor: QUILLORA_TOKENS.colors.brandSurface,
  },
  more: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    marginBottom: 12,
    borderRadius: 14,
    backgroundColor: QUILLORA_TOKENS.colors.brandSurface,
  },
  retryText: { fontSize: 15, lineHeight: 20, fontWeight: '700', color: QUILLORA_TOKENS.colors.accentText },
});
