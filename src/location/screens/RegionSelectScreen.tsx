/*
 * Lays out the page for choosing a region: a header, a scrolling body and a footer that confirms.
 * The choice lives in useRegionSelection, whose one result is handed to the header and to both
 * bodies, so they agree on tab, drill and selected region. The town body offers a map, what lies
 * nearby and a search; the nationwide body offers the drill. Both change the choice through the
 * methods of region, and apply carries it out. The route's context decides whether this serves a
 * shop's address or browsing.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  ActivityIndicator,
  type ScrollViewInstance,
  StyleSheet,
  type TextInputInstance,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAtomValue } from '@/core/atoms/hooks';
import { keyboardHeightState } from '@/core/atoms/settings';
import { BarredScroll } from '@/ui/controls/BarredScroll';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { SteadyText } from '@/ui/controls/SteadyText';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { logMapRuntime } from '../map/mapDiagnostics';
import type { MapMarker } from '../nearbyMarkers';
import { PostalAddressSearch } from '../PostalAddressSearch';
import { MarkerSheet } from './MarkerSheet';
import { NationwideTab } from './NationwideTab';
import { RegionEventInventory } from './RegionEventInventory';
import { RegionMapSection } from './RegionMapSection';
import { RegionModeSwitch, regionSwitch } from './RegionModeSwitch';
import { RegionSelectorFooterCTAs } from './RegionSelectorFooterCTAs';
import { regionLook, WIDE } from './regionLook';
import { confirmLabel, townName } from './regionSelectLabels';
import { TownCard, TownFinder } from './TownTab';
import { useNearbyMarkers } from './useNearbyMarkers';
import { type RegionSelection, useRegionSelection } from './useRegionSelection';

/** Where a member chooses the region that they browse, and an advertiser the address of their shop. */
export default function RegionSelectScreen({ route: { params } }: ScreenProps<'RegionSelect'>) {
  // Either parameter may carry the context. The first wins, and the second counts where the first
  // is null or undefined; without params the page is the plain browsing one.
  const context = params?.selectorContext ?? params?.context;
  const isForShop = context === 'event_add';
  const region = useRegionSelection(isForShop);
  const insets = useSafeAreaInsets();
  const { isTown, isBusy, selected } = region;
  // A town has a chip of its own for its news.
  const opensNews = context === 'region_communication' && !isTown;
  // A keyboard height above zero counts as typing, which removes the footer and, in a narrow
  // window, the town's card and map.
  const isTyping = useAtomValue(keyboardHeightState) > 0;
  useEffect(() => logMapRuntime('RegionSelect'), []);

  const header = <Header region={region} isForShop={isForShop} />;
  // While typing this is false, which React draws as nothing. The bottom padding is the larger of
  // the inset and the spacing, not their sum, so a phone without an inset still has room. The
  // confirm button needs a selection and an idle region, but is dimmed just for a missing
  // selection.
  const footer = !isTyping && (
    <SteadyText>
      <View style={[styles.footer, { paddingBottom: Math.max(insets.bottom, spacing.md) }]}>
        {isTown && !isForShop && (
          <RegionSelectorFooterCTAs
            dongLabel={townName(selected)}
            disabled={!selected || isBusy}
            onView={region.apply}
          />
        )}
        <HighlightPressable
          disabled={!selected || isBusy}
          opacity={0.7}
          style={[styles.confirm, !selected && styles.dimmed]}
          onPress={() => region.apply(opensNews ? 'news' : 'events')}
        >
          <Text style={styles.confirmText}>
            {confirmLabel(region.tab, selected, isForShop ? '주소' : opensNews ? '소식' : '이벤트')}
          </Text>
        </HighlightPressable>
      </View>
    </SteadyText>
  );

  // The two bodies are alternatives, so changing tabs unmounts one of them. An open marker sheet
  // is forgotten with Town, whereas what region holds is kept up here. The busy layer comes last
  // and so lies over header, body and footer.
  return (
    <View style={[styles.page, { paddingTop: insets.top }]}>
      {isTown ? (
        <Town region={region} isForShop={isForShop} isTyping={isTyping} head={header} foot={footer} />
      ) : (
        <BarredScroll
          // Each step of the way down begins at its top, however far the one before was scrolled.
          key={`${region.drill.sido} ${region.drill.sigungu}`}
          head={header}
          foot={footer}
          contentStyle={styles.content}
        >
          <NationwideTab drill={region.drill} selected={selected} onStep={region.goTo} />
        </BarredScroll>
      )}
      {isBusy && (
        <View style={styles.busy} aria-busy>
          <ActivityIndicator size="large" color={color.colorButtonBackgroundColor} />
        </View>
      )}
    </View>
  );
}

/**
 * A shop gets one fixed tab in place of the switch, so there is nothing to press. The title is
 * clipped to a single point: out of sight, yet still there for screen readers.
 */
function Header({ region, isForShop }: { region: RegionSelection; isForShop: boolean }) {
  const navigation = useNavigation();
  return (
    <View style={styles.header}>
      {/* The page shows its switch in the place of a title. */}
      <Text accessibilityRole="header" aria-level={1} style={styles.spokenTitle}>
        지역 선택
      </Text>
      <HighlightPressable accessibilityLabel="닫기" opacity={0.5} style={styles.close} onPress={navigation.goBack}>
        <Icon name="close" size={28} />
      </HighlightPressable>
      {isForShop ? (
        <View style={[regionSwitch.row, styles.tabs]}>
          <View style={[regionSwitch.tab, regionSwitch.chosen]}>
            <Text style={[regionSwitch.text, regionSwitch.chosenText]}>주소 · 상권 선택</Text>
          </View>
        </View>
      ) : (
        <RegionModeSwitch beginsWith="nationwide" mode={region.tab} style={styles.tabs} onChoose={region.showTab} />
      )}
    </View>
  );
}

interface TownProps {
  region: RegionSelection;
  isForShop: boolean;
  /** The keyboard of a phone leaves room for little more than the search. */
  isTyping: boolean;
  /**
   * Head and foot are made by the screen and passed in, so both tabs show the same ones around
   * their own scrolling.
   */
  head: ReactNode;
  foot: ReactNode;
}

/**
 * Keeps what concerns this view alone, such as the pressed marker and the open postal search; the
 * choice itself goes through region.
 */
function Town({ region, isForShop, isTyping, head, foot }: TownProps) {
  const { center, apply } = region;
  const isWide = useWindowDimensions().width >= WIDE;
  const around = useNearbyMarkers(center);
  // Until the member has a town, the map only opens somewhere: what lies there isn't around them.
  const nearby = region.selected && around.nearby;
  // Goes with nearby, which is null without a selection: the counts then show a dash, not an
  // ellipsis for a request that doesn't concern the member.
  const isLoading = region.selected !== null && around.isLoading;
  // Holding a marker mounts its sheet, and null unmounts it.
  const [pressed, setPressed] = useState<MapMarker | null>(null);
  const [isPostalSearchOpen, setPostalSearchOpen] = useState(false);
  const page = useRef<ScrollViewInstance>(null);
  // Lent to the finder, so that a press on the card can put the cursor in its search field.
  const field = useRef<TextInputInstance>(null);

  // In a narrow window the finder is the last thing in the page, so the end of the scroll brings
  // it into view.
  const showSearch = () => page.current?.scrollToEnd({ animated: true });
  // Typing in a narrow window takes the card and map away. As an effect, the scroll starts after
  // that shorter page is committed. In a wide window the finder stands beside the map, and the
  // page stays where it is.
  useEffect(() => {
    if (isTyping && !isWide) showSearch();
  }, [isTyping, isWide]);
  // Focusing may bring up a keyboard, and the effect above then scrolls once more for the
  // shortened page.
  const findOther = () => {
    if (!isWide) showSearch();
    field.current?.focus();
  };

  // Applies the region together with one advertiser. Empty strings become null, so a missing value
  // has one form: an empty id with the name "Cafe" is passed as null and "Cafe".
  const viewEventsOf = (advertiserId: string, businessName: string) =>
    apply('events', { advertiserId: advertiserId || null, businessName: businessName || null, intent: 'events' });

  // Placed under the card in a wide window and after everything else in a narrow one. The narrow
  // place is a child slot of its own, so the finder isn't remounted when typing removes the block
  // before it. That matters because a remount would take the focus from the field. Crossing WIDE
  // does remount it.
  const finder = <TownFinder region={region} field={field} onOpenPostalSearch={() => setPostalSearchOpen(true)} />;
  return (
    <>
      <BarredScroll
        ref={page}
        keyboardShouldPersistTaps="handled"
        head={head}
        foot={foot}
        contentStyle={styles.content}
      >
        {(isWide || !isTyping) && (
          <View style={isWide ? regionLook.columns : regionLook.stack}>
            <View style={isWide && regionLook.side}>
              <TownCard
                region={region}
                onLocate={() => {
                  // What lies around the present center is asked for again at once, without
                  // waiting for the member to be located.
                  around.askAgain();
                  void region.locate();
                }}
                onFindOther={findOther}
              />
              {isWide && finder}
            </View>
            <View style={isWide ? regionLook.main : regionLook.stack}>
              <RegionMapSection
                center={center}
                nearby={nearby}
                isLoading={isLoading}
                onAskAgain={around.hasFailed ? around.askAgain : undefined}
                onMove={(sight) => {
                  // A settled move both loads what lies around the new view and makes that point
                  // the choice. This relies on NearbyMap dropping rests without movement;
                  // otherwise a map that merely opened could choose a point by itself.
                  void around.lookAround(sight);
                  region.choosePoint(sight);
                }}
                onPressMarker={setPressed}
              />
              {!isForShop && (
                <RegionEventInventory
                  dongLabel={townName(region.selected)}
                  events={nearby?.events ?? []}
                  onPressEvent={(event) => viewEventsOf(event.advertiserId, event.businessName)}
                  onPressMore={apply}
                />
              )}
            </View>
          </View>
        )}
        {!isWide && finder}
      </BarredScroll>
      {pressed && (
        <MarkerSheet
          marker={pressed}
          member={region.member}
          onClose={() => setPressed(null)}
          onViewEvents={() => {
            // Setting the state doesn't change the marker captured by this render, so pressed can
            // still be read on the next line. The marker's title serves as the business name.
            setPressed(null);
            viewEventsOf(pressed.advertiserId, pressed.title);
          }}
        />
      )}
      <PostalAddressSearch
        visible={isPostalSearchOpen}
        onClose={() => setPostalSearchOpen(false)}
        onPick={(address) => {
          // A picked address closes the search and goes to region; closing without a pick leaves
          // the choice alone.
          setPostalSearchOpen(false);
          region.choosePostalAddress(address);
        }}
      />
    </>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * Header and content share a maximum width of 960 and are both centred, so their edges stay in
 * line in wide windows.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  spokenTitle: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.lg,
    width: '100%',
    maxWidth: 960,
    alignSelf: 'center',
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
  },
  close: { width: 44, height: 44, marginHorizontal: -8, alignItems: 'center', justifyContent: 'center' },
  tabs: { flex: 1, maxWidth: 480 },
  content: {
    gap: spacing.xl,
    width: '100%',
    maxWidth: 960,
    alignSelf: 'center',
    padding: spacing.lg,
    paddingTop: spacing.xs,
    paddingBottom: spacing.xl,
  },
  footer: {
    gap: spacing.sm,
    paddingTop: spacing.sm,
    paddingHorizontal: spacing.lg,
    borderTopWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  confirm: {
    minHeight: 52,
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderRadius: radius.input,
    backgroundColor: color.coloredTextBackgroundColor,
  },
  dimmed: { opacity: 0.45 },
  confirmText: { fontSize: 17, fontWeight: '800', color: '#fff' },
  busy: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.6)',
  },
});
