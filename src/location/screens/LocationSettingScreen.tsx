/*
 * Shows a map that moves under a fixed pin, with the address of the place and a button that
 * confirms it. `useLocationSetting` holds the place: the map reports to it when it is ready and
 * when a move starts or ends, and the screen draws the pin, address and flags that come back. The
 * hook also gets the map's handle, the mode switch and the picked postal address. The screen
 * itself keeps only the map's starting view and whether the address search is open.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { MapHandle } from '@/platform/mapView';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import type { ScreenProps } from '@/ui/navigation/route';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { CenterPin } from '../map/MapPin';
import { MapView } from '../map/MapView';
import { zoomOfSpan } from '../map/mapGeometry';
import { PostalAddressSearch } from '../PostalAddressSearch';
import { NATIONWIDE_REGION_HINT, REGION_MODE_NATIONWIDE, REGION_MODE_TOWN } from '../regionMode';
import { RegionModeSwitch } from './RegionModeSwitch';
import { useLocationSetting } from './useLocationSetting';

/** How far around the pin the town's events come from. */
const TOWN_RADIUS_M = 8000;

/**
 * Picks one of four texts. The ones about candidates need both the second route and
 * `fromElectionPromo`; the plain route accepts that parameter but shows its usual text. Without
 * it, the second route says "전국 이벤트 보기" for the country and "동네 이벤트 보기" for a town.
 */
function confirmText(isNationwide: boolean, isAboutCandidates: boolean): string {
  if (isAboutCandidates) return t(isNationwide ? 'RM_LOCATIONSETTINGDEV_0131E94C' : 'RM_LOCATIONSETTINGDEV_505A3AD1');
  return t(isNationwide ? 'RM_LOCATIONSETTING_8960FF61' : 'RM_LOCATIONSETTING_DB5D64C0');
}

/** Sets the place that the member browses by moving a map under a pin. Its second route offers more ways to do so. */
export default function LocationSettingScreen({
  route: { name, params },
}: ScreenProps<'LocationSetting' | 'LocationSettingDev'>) {
  // Both routes open this same component, so the route's name is what tells them apart. It adds
  // the address search and a second line for the address, and is passed on to the hook.
  const hasMore = name === 'LocationSettingDev';
  const navigation = useNavigation();
  const insets = useSafeAreaInsets();
  // Empty until the map is mounted; the hook shares it.
  const map = useRef<MapHandle>(null);
  const place = useLocationSetting(map, hasMore);
  // Two flags tell of the country: `isNationwide` sets the switch and the button's text,
  // `isCountryShown` hides the pin and puts 전국 in place of the address.
  const { pin, address, isNationwide, isCountryShown, isFinding, isDragging } = place;
  // Kept from the first render on purpose of a stable start: `pin` changes with the member's
  // moves, but the view that the map opened with stays the same object.
  const [start] = useState({ ...pin, zoom: zoomOfSpan(0.01) });
  // Only the button of the second route opens the search, so on the plain route this stays false.
  const [isSearchOpen, setSearchOpen] = useState(false);

  // The message for a missing address exists only here, for display. It never goes back into the
  // hook, so it can't be saved as an address. An empty string is not replaced, since `??` steps in
  // for null and undefined alone.
  const known = isCountryShown ? NATIONWIDE_REGION_HINT : (address ?? t('RM_LOCATIONSETTING_0AF33101'));
  // During a drag the circle disappears, the pin fades and a text replaces the address, until the
  // hook reports the drag as over. The confirm button is disabled while a save is running, so
  // pressing it again doesn't start a second one. The panel's bottom padding is the larger of the
  // inset and the usual spacing, not their sum.
  return (
    <View style={styles.page}>
      <View style={styles.map}>
        <MapView
          ref={map}
          tag="LocationSetting"
          start={start}
          style={StyleSheet.absoluteFill}
          circle={isDragging ? null : { center: pin, radiusM: TOWN_RADIUS_M }}
          onReady={place.findCurrentPosition}
          onMoveStart={place.startMove}
          onMoveEnd={place.endMove}
        />
        {!isCountryShown && <CenterPin isFaded={isDragging} />}
        <HighlightPressable
          accessibilityLabel="현재 위치 찾기"
          opacity={0.6}
          style={styles.position}
          onPress={place.findCurrentPosition}
        >
          <Icon name="my-location" size={24} color={color.coloredTextBackgroundColor} />
        </HighlightPressable>
      </View>

      <View style={[styles.panel, { paddingBottom: Math.max(insets.bottom, spacing.lg) }]}>
        <Text numberOfLines={hasMore ? 2 : 1} style={styles.address}>
          {isDragging ? t('RM_LOCATIONSETTING_7ABCB578') : known}
        </Text>
        <HighlightPressable disabled={place.isSaving} opacity={0.5} style={styles.confirm} onPress={place.save}>
          <Text style={styles.confirmText}>
            {confirmText(isNationwide, hasMore && params?.fromElectionPromo === true)}
          </Text>
        </HighlightPressable>
        {hasMore && (
          <HighlightPressable opacity={0.5} style={styles.search} onPress={() => setSearchOpen(true)}>
            <Icon name="search" size={20} color={colors.secondary} />
            <Text style={styles.searchText}>{t('RM_EVENTADVERTISERUPDATE1_693A02A6')}</Text>
          </HighlightPressable>
        )}
      </View>

      {isFinding && (
        <View style={styles.finding} aria-live="polite">
          <ActivityIndicator size="large" color={colors.brandPrimary} />
          <Text style={styles.findingText}>{t('RM_LOCATIONSETTING_JSX_C86B8DA6')}</Text>
        </View>
      )}

      <View style={[styles.top, { top: insets.top + spacing.md }]}>
        <HighlightPressable accessibilityLabel="닫기" opacity={0.6} style={styles.close} onPress={navigation.goBack}>
          <Icon name="close" size={26} />
        </HighlightPressable>
        <RegionModeSwitch
          mode={isNationwide ? REGION_MODE_NATIONWIDE : REGION_MODE_TOWN}
          style={styles.mode}
          onChoose={place.chooseMode}
        />
      </View>

      <PostalAddressSearch
        visible={isSearchOpen}
        onClose={() => setSearchOpen(false)}
        onPick={(picked) => {
          // The search closes first and the choice is not awaited, so the map is in view again
          // while the picked address is still being applied.
          setSearchOpen(false);
          void place.choosePostalAddress(picked);
        }}
      />
    </View>
  );
}

/**
 * These must stand above `styles`, which reads them as soon as the module loads. The component may
 * use them from further up, because it runs only after that.
 */
const { colors, radius, spacing } = QUILLORA_TOKENS;
/**
 * Shared by the controls that float over the map: the position button, the close button and the
 * mode switch.
 */
const SHADOW = '0 2px 8px rgba(23, 26, 43, 0.18)';

/**
 * `finding` covers the whole page, but `top` is drawn after it, so the member can still close the
 * screen or switch the mode while the position is being sought. `top` spans the width with
 * `box-none`: its buttons take touches, and the gap between them lets the map be dragged.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  map: { flex: 1, backgroundColor: '#F2F2F2' },
  position: {
    position: 'absolute',
    right: spacing.lg,
    bottom: spacing.lg,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: colors.surface,
    boxShadow: SHADOW,
  },
  panel: {
    gap: spacing.md,
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    paddingTop: spacing.lg,
    paddingHorizontal: spacing.lg,
  },
  address: { fontSize: 17, lineHeight: 25, fontWeight: '700', textAlign: 'center', color: colors.ink },
  confirm: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.input,
    backgroundColor: color.coloredTextBackgroundColor,
  },
  confirmText: { fontSize: 17, fontWeight: '800', color: '#fff' },
  search: { flexDirection: 'row', gap: 6, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  searchText: { fontSize: 16, fontWeight: '700', color: colors.secondary },
  finding: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    gap: spacing.md,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  findingText: { fontSize: 16, fontWeight: '700', color: '#fff' },
  top: {
    position: 'absolute',
    left: spacing.lg,
    right: spacing.lg,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  close: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: colors.surface,
    boxShadow: SHADOW,
  },
  mode: { width: 168, boxShadow: SHADOW },
});
