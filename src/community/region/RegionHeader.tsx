/*
 * Heads a region's list with its title, the scope tabs and the browsed place, and carries out a
 * change of scope. The browsed place is the single source: the chosen tab is derived from it and
 * not stored, so it moves only once the place itself has changed.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { refreshMarketLists } from '@/core/atoms/browsing';
import { type BrowsedPlace, useBrowsedPlace } from '@/location/browsedPlace';
import { readBrowsedRegion, syncRewardMarketRegionMode } from '@/location/browsedRegion';
import { NATIONWIDE_REGION_HINT, REGION_MODE_NATIONWIDE, REGION_MODE_TOWN } from '@/location/regionMode';
import { Text } from '@/ui/controls/Text';
import { type Navigation, useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { BrowsedPlaceButton } from './BrowsedPlaceButton';
import { type FeedScope, RegionCommunicationScopeToggle } from './RegionCommunicationScopeToggle';

/** A region picked by name is neither. */
function scopeOf({ isNationwide, address }: BrowsedPlace): FeedScope | null {
  // The nationwide flag is also set for a region picked by name, so the flag alone can't tell the
  // two apart.
  if (!isNationwide) return 'local';
  // With the flag set, the address decides: the nationwide hint gives 'nationwide', while an
  // address such as '부산' gives null and no tab is marked.
  return address === NATIONWIDE_REGION_HINT ? 'nationwide' : null;
}

/**
 * Going local needs a known town; without one the member is sent to choose a region first. The
 * town is read at the time of the call, and the mode change isn't awaited, so callers can't count
 * on it being finished when this returns.
 */
export function showScope(navigation: Navigation, scope: FeedScope): void {
  if (scope === 'nationwide') void syncRewardMarketRegionMode(REGION_MODE_NATIONWIDE);
  else if (readBrowsedRegion().town) void syncRewardMarketRegionMode(REGION_MODE_TOWN);
  else navigation.push('RegionSelect', { selectorContext: 'region_communication' });
}

interface RegionHeaderProps {
  title: string;
  /** Stands beside the place. */
  action?: ReactElement;
}

/** Says of which region a list tells, and leads to others. */
export function RegionHeader({ title, action }: RegionHeaderProps) {
  // Pressing the tab already shown refreshes the lists, while another one changes the scope. For a
  // region picked by name nothing is shown, so both tabs change the scope.
  const navigation = useNavigation();
  const place = useBrowsedPlace();
  const shown = scopeOf(place);
  return (
    <>
      <Text accessibilityRole="header" aria-level={1} style={styles.title}>
        {title}
      </Text>
      <RegionCommunicationScopeToggle
        shown={shown}
        onShow={(scope) => (scope === shown ? refreshMarketLists() : showScope(navigation, scope))}
      />
      <View style={styles.placeRow}>
        <BrowsedPlaceButton />
        {action}
      </View>
      {place.isStandIn && <Text style={styles.hint}>위치 권한을 허용하면 지역 소식을 더 정확하게 볼 수 있습니다.</Text>}
    </>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 26, lineHeight: 36, fontWeight: '900', color: QUILLORA_TOKENS.colors.ink },
  placeRow: { flexDirection: 'row', justifyContent: 'space-between', gap: QUILLORA_TOKENS.spacing.sm },
  hint: { fontSize: 15, lineHeight: 22, color: QUILLORA_TOKENS.colors.secondary },
});
