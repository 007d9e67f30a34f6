/*
 * Lists a member's own events with their review counts, unfinished drafts, search tools and
 * revision sheet. `loadMyEvents` fills `found`, from which the rest is derived on each render: the
 * review filter and then the workspace filter give the rows, while the counts are taken from the
 * unfiltered events. `found` has three states that must be kept apart: null before an answer,
 * `events` null after a failure, and an array, perhaps empty, after a success. A later failure
 * leaves the earlier list standing.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAtomValue } from '@/core/atoms/hooks';
import { idState } from '@/core/atoms/member';
import { keepsRevisions, recoversCompanyEvents } from '@/core/config/abilities';
import { useAskOnReturn, useLoader } from '@/core/loading';
import { readText } from '@/core/values/read';
import { MyRewardMarketColumnEvent } from '@/event/cards/MyRewardMarketColumnEvent';
import type { EventPageModel } from '@/event/eventRecord';
import {
  EVENT_MANAGEMENT_FILTERS,
  filterManagedEvents,
  type ManagementTag,
  summarizeMyEventReview,
} from '@/event/managedEvents';
import { nameOfDraft } from '@/registration/drafts/draftRecord';
import type { ResumableDraft } from '@/registration/drafts/ownedDraft';
import { resumeDraft } from '@/registration/drafts/resumeDraft';
import { CompanyRecovery } from '@/registration/entry/companyCards';
import { navigateFabEntry } from '@/registration/entry/electionEntry';
import { AboveKeyboard } from '@/ui/controls/AboveKeyboard';
import { ChipRow } from '@/ui/controls/ChipRow';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { type Navigation, useNavigation } from '@/ui/navigation/useNavigation';
import { TopView } from '@/ui/settings/TopView';
import { listColumn } from '@/ui/theme/pageColumn';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { OwnedEventRevisionEditor } from '../revision/OwnedEventRevisionEditor';
import type { OwnedRevision } from '../revision/ownedRevision';
import { RevisionSheet } from '../revision/RevisionSheet';
import { WHOLE_WORKSPACE } from './CommunityEventWorkspace';
import { EventTools } from './EventTools';
import { filterCommunityWorkspace } from './filterCommunityWorkspace';
import { loadMyEvents, type MyEvents } from './loadMyEvents';
import { MyEventsTrustDashboard } from './MyEventsTrustDashboard';
import { NoEvents } from './NoEvents';

/** An advertiser's own events: where each one stands, and the ways to change it or to register another. */
export default function MyRewardMarketListScreen() {
  // Used as the key of OwnEvents, so a change of member mounts it afresh. Without that, the
  // events, filters and open revision of one account would stay on screen for the next.
  const memberId = useAtomValue(idState);
  return (
    <AboveKeyboard style={styles.page}>
      <TopView title="이벤트 관리" />
      <OwnEvents key={memberId} />
    </AboveKeyboard>
  );
}

/** Who has only promoted themselves as a candidate goes on so: they have no shop whose packages they could buy. */
function startAnew(navigation: Navigation, events: readonly EventPageModel[]): void {
  // `every` is true of an empty list, so the length has to be asked first: else a member without
  // events, or whose events are unknown and passed as [], would land in the candidate's entry. One
  // event without `electionMode` is enough to go to the shop's form.
  if (events.length > 0 && events.every(({ electionMode }) => electionMode)) return void navigateFabEntry(navigation);
  navigation.navigate('EventAdd0', {
    registrationKind: 'shop',
    source: 'event_management_new',
    workflowIntent: 'event',
    autoSubmit: false,
  });
}

/**
 * Holds all the state of the page. The filters live here and not in EventTools, because the rows
 * are computed here and the choice has to outlast the folding of the search card.
 */
function OwnEvents() {
  const navigation = useNavigation();
  const insets = useSafeAreaInsets();
  /** Null until the server has answered. While it is asked again, what it said last stays. */
  const [found, setFound] = useState<MyEvents | null>(null);
  // True only for a pull on the list. Loads that start in another way leave the spinner alone; the
  // loader's callback clears it whichever of them answered.
  const [isRefreshing, setIsRefreshing] = useState(false);
  const [tag, setTag] = useState<ManagementTag>('all');
  const [filters, setFilters] = useState(WHOLE_WORKSPACE);
  // Draws a line under the bar once the list has moved more than 10 points. Scroll events come
  // often, but setting the same boolean again doesn't redraw the rows.
  const [isScrolled, setIsScrolled] = useState(false);
  /** Held beside the list: loading that anew must not close the sheet in which a revision is being written. */
  const [revision, setRevision] = useState<OwnedRevision | null>(null);
  // Replaces `found` as a whole, so whatever should survive a failed load has to be put into the
  // answer beforehand, as `ask` does.
  const loader = useLoader<MyEvents>((told) => {
    setFound(told);
    setIsRefreshing(false);
  });
  // `isSeen` goes to `loadMyEvents` as `tellsLoss` and also decides whether a failure is shown
  // above a list that is kept. Pulling and retrying call this without an argument, so they count
  // as seen.
  const ask = (isSeen = true) =>
    void loader.load('', async () => {
      // With three events on screen and an answer whose `events` is null, the three stay, and so
      // do the old drafts, even if the drafts were read anew. The failure text is then the new one
      // if seen, or '' if not. With no earlier list the answer passes through unchanged, which
      // leads NoEvents to its retry button.
      const told = await loadMyEvents(isSeen);
      // A failure takes no list away, and is told to who asked.
      return told.events || !found?.events ? told : { ...found, failure: isSeen ? told.failure : '' };
    });
  useAskOnReturn('', ask);

  // Undefined before the first answer and null after a failure; both are falsy, whereas an empty
  // array is truthy and counts as a real answer.
  const events = found?.events;
  // Both filters only narrow, so an event must pass the review state, the type and the words.
  // Unknown events give [] as well, which makes FlatList draw NoEvents; that one looks at `found`
  // to tell the cases apart.
  const shown = events ? filterCommunityWorkspace(filterManagedEvents(events, tag), filters) : [];
  // Turns the create button from filled to outlined, so that it steps back behind the retry
  // button.
  const hasFailed = found !== null && !events;
  // A function, because EventTools owns the folding while the records and the open revision are
  // held here. EventTools calls it folded or not, so the editor stays mounted and is merely told
  // to fold.
  const renderRevisions = (isFolded: boolean) => (
    <OwnedEventRevisionEditor records={events ?? []} isFolded={isFolded} onOpen={setRevision} />
  );
  return (
    <>
      <View style={[styles.bar, isScrolled && styles.scrolled]}>
        {!!found?.failure && (
          <Text aria-live="polite" style={styles.failure}>
            {found.failure}
          </Text>
        )}
        <HighlightPressable
          accessibilityLabel="새 이벤트 만들기"
          opacity={0.8}
          style={[styles.create, hasFailed && styles.aside]}
          onPress={() => startAnew(navigation, events ?? [])}
        >
          <Text style={[styles.createText, hasFailed && styles.asideText]}>＋ 새 이벤트 만들기</Text>
        </HighlightPressable>
        <ChipRow label="심사 상태" chips={EVENT_MANAGEMENT_FILTERS} chosen={tag} onChoose={setTag} />
      </View>
      <FlatList
        data={shown}
        keyExtractor={({ rmId }, place) => String(rmId ?? `nameless ${place}`)}
        renderItem={({ item }) => <MyRewardMarketColumnEvent item={item} />}
        ListHeaderComponent={
          <View style={styles.head}>
            {recoversCompanyEvents && <CompanyRecovery isCovered={revision !== null} />}
            {found?.drafts.map((draft) => (
              <DraftButton key={readText(draft.draft, 'draftId')} draft={draft} />
            ))}
            <EventTools
              filters={filters}
              onFilter={setFilters}
              renderRevisions={keepsRevisions && events?.length ? renderRevisions : undefined}
            />
            <MyEventsTrustDashboard summary={events ? summarizeMyEventReview(events) : null} />
            <ListTitle tag={tag} count={events ? shown.length : null} isLoading={!found} />
          </View>
        }
        ListEmptyComponent={
          <NoEvents
            found={found}
            onAdd={() => startAnew(navigation, events ?? [])}
            onRetry={() => {
              // Back to the loading state, so that skeletons replace the failure. `ask` still sees
              // the `found` of this render, but retry is offered only where that has no events, so
              // the new answer is taken as it comes.
              setFound(null);
              ask();
            }}
          />
        }
        refreshing={isRefreshing}
        onRefresh={() => {
          // Set before asking, to keep the spinner up until the loader's callback lowers it.
          setIsRefreshing(true);
          ask();
        }}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.list, { paddingBottom: insets.bottom + spacing.xl }]}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setIsScrolled(nativeEvent.contentOffset.y > 10)}
      />
      {revision && (
        <RevisionSheet
          revision={revision}
          event={events?.find(({ rmId }) => String(rmId) === String(revision.eventId))}
          onClose={() => setRevision(null)}
        />
      )}
    </>
  );
}

/**
 * `count` alone can't tell loading from failure, since it is null in both. `isLoading` separates
 * them: a first load says "확인 중", a failure says neither that nor a number.
 */
interface ListTitleProps {
  tag: ManagementTag;
  /** Null while the events are unknown. */
  count: number | null;
  isLoading: boolean;
}

/**
 * Compares `count` with null and not for truth, so that an empty result still reads "0건".
 */
const ListTitle = ({ tag, count, isLoading }: ListTitleProps) => (
  <View style={styles.heading}>
    <Text role="heading" aria-level={2} style={styles.title}>
      {EVENT_MANAGEMENT_FILTERS.find((filter) => filter.tag === tag)?.name}{' '}
      {count !== null && <Text style={styles.number}>{count}건</Text>}
      {isLoading && <Text style={styles.note}>확인 중</Text>}
    </Text>
    <Text style={styles.note}>최신 순</Text>
    <Icon name="swap-vert" size={18} color={colors.secondary} />
  </View>
);

/**
 * Resuming takes the whole ResumableDraft, while the name comes from the record inside it,
 * `draft.draft`. A `step` of 4 reads "4/11".
 */
function DraftButton({ draft }: { draft: ResumableDraft }) {
  const navigation = useNavigation();
  return (
    <HighlightPressable
      opacity={0.8}
      style={styles.draft}
      onPress={() => resumeDraft(navigation, draft, { source: 'owner_management_resume' })}
    >
      <Text style={styles.draftStep}>작성 중 초안 이어가기 · {draft.step}/11</Text>
      <Text numberOfLines={2} style={styles.draftTitle}>
        {nameOfDraft(draft.draft)}
      </Text>
    </HighlightPressable>
  );
}

const { colors, layout, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  bar: {
    ...listColumn,
    gap: spacing.sm,
    paddingBottom: spacing.sm,
    borderBottomWidth: 1,
    borderBottomColor: 'transparent',
  },
  scrolled: { borderBottomColor: colors.border },
  failure: {
    marginHorizontal: layout.gutter,
    fontSize: 14,
    lineHeight: 21,
    fontWeight: '700',
    textAlign: 'center',
    color: colors.danger,
  },
  create: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    marginHorizontal: layout.gutter,
    borderWidth: 1,
    borderColor: colors.accent,
    borderRadius: radius.input,
    backgroundColor: colors.accent,
  },
  aside: { backgroundColor: colors.surface },
  createText: { fontSize: 16, lineHeight: 24, fontWeight: '800', color: '#fff' },
  asideText: { color: colors.accent },
  list: { ...listColumn, gap: spacing.md, paddingHorizontal: layout.gutter },
  head: { gap: spacing.sm },
  draft: {
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: colors.accent,
    borderRadius: radius.input,
    backgroundColor: colors.brandSurface,
  },
  draftStep: { fontSize: 14, lineHeight: 21, fontWeight: '800', color: colors.accent },
  draftTitle: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.ink },
  note: { fontSize: 14, lineHeight: 21, fontWeight: '400', color: colors.secondary },
  heading: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  title: { flexGrow: 1, flexShrink: 1, fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  number: { color: colors.accent },
});
