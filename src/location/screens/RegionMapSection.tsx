/*
 * Shows a town's three counts, a retry block after a failure, and a map of its markers and
 * clusters. The data comes in as props and the map's movements go out through onMove, once
 * NearbyMap has dropped those that changed nothing. A press on a marker goes to the parent, while
 * a press on a cluster is answered here by moving the map closer. Without a center, a panel of
 * text takes the map's place.
 */
import { useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { Coordinate } from '@/core/records/place';
import { thousandsSeparator } from '@/core/values/money';
import type { MapHandle, MapMarker as MapPlace, MapSight } from '@/platform/mapView';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { MapView } from '../map/MapView';
import { ClusterBubble, MarkerBubble } from '../map/MarkerBubble';
import { zoomOfSpan } from '../map/mapGeometry';
import {
  formatRewardPointBadge,
  MAP_CLUSTER_COLOR,
  MAP_MARKER_COLORS,
  MAP_MARKER_EMOJI,
  type MapCluster,
  type MapMarker,
  type NearbyMarkersResponse,
} from '../nearbyMarkers';
import { SMALL_MERCHANT_REFERENCE_LOCATION } from '../referenceLocation';
import { regionLook } from './regionLook';

/**
 * The map fills its frame absolutely and lends it no height, so the frame needs this fixed one.
 */
export const REGION_SELECTOR_MAP_HEIGHT = 320;

/**
 * The first of each pair is a key of nearby.counts. With as const the keys keep their literal
 * types, so a wrong one fails the type check. The order here is the order on screen.
 */
const COUNTS = [
  ['events', '주변 이벤트'],
  ['shops', '주변 상점'],
  ['news', '주변 소식'],
] as const;

interface RegionMapSectionProps {
  /**
   * Null shows the text panel. Other coordinates make another key, which mounts a fresh map with a
   * fresh starting view.
   */
  center: Coordinate | null;
  /**
   * While null and not loading, the counts show a dash rather than 0, and the map has no markers.
   */
  nearby: NearbyMarkersResponse | null;
  /**
   * Wins over nearby in the counts: an ellipsis replaces the old numbers, while markers still
   * passed in stay on the map.
   */
  isLoading: boolean;
  /** Present where no answer came. */
  onAskAgain?: () => void;
  onMove: (sight: MapSight) => void;
  onPressMarker: (marker: MapMarker) => void;
}

/** What the town holds, in three numbers and on the map. */
export function RegionMapSection(props: RegionMapSectionProps) {
  const { center, nearby, isLoading, onAskAgain, onMove, onPressMarker } = props;
  return (
    <View style={styles.section}>
      <View style={styles.titles}>
        <Text accessibilityRole="header" style={regionLook.heading}>
          실시간 동네 현황
        </Text>
        {Boolean(nearby?.radiusKm) && <Text style={regionLook.detail}>{`반경 ${nearby?.radiusKm}km`}</Text>}
      </View>
      <View style={styles.counts}>
        {COUNTS.map(([name, label]) => (
          <View key={name} accessible style={styles.count}>
            <Text style={styles.countLabel}>{label}</Text>
            <Text style={styles.countValue}>
              {isLoading ? '…' : nearby ? `${thousandsSeparator(nearby.counts[name])}개` : '-'}
            </Text>
          </View>
        ))}
      </View>
      {onAskAgain && (
        <View style={styles.failure}>
          <Text role="alert" style={regionLook.detail}>
            동네 현황을 불러오지 못했어요.
          </Text>
          <RetryButton onPress={onAskAgain} />
        </View>
      )}
      <View style={styles.map}>
        {center ? (
          <NearbyMap
            // A new town is a new map: it opens there at once, without a flight over the country.
            key={`${center.latitude},${center.longitude}`}
            center={center}
            nearby={nearby}
            onMove={onMove}
            onPressMarker={onPressMarker}
          />
        ) : (
          <MissingPlace />
        )}
        {center && isLoading && (
          <View style={styles.loading} aria-live="polite">
            <ActivityIndicator size="small" color={color.colorButtonBackgroundColor} />
            <Text style={styles.loadingText}>동네 현황을 불러오는 중입니다.</Text>
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * Turns a marker into what the map draws. The anchor puts the middle of the bubble, not its lower
 * edge, on the coordinate.
 */
function placePin(marker: MapMarker, onPress: () => void): MapPlace {
  const { id, latitude, longitude, type, title, rewardPoint } = marker;
  // Other types get no badge, even if their marker carries points.
  const badge = type === 'event' ? formatRewardPointBadge(rewardPoint) : undefined;
  const drawn = { emoji: MAP_MARKER_EMOJI[type], look: MAP_MARKER_COLORS[type], badge };
  const view = <MarkerBubble {...drawn} label={title || '상점'} onPress={onPress} />;
  return { id, latitude, longitude, anchor: 'center', view };
}

/**
 * The center can't be null here, because the section renders the map after checking for one.
 */
type NearbyMapProps = Pick<RegionMapSectionProps, 'nearby' | 'onMove' | 'onPressMarker'> & { center: Coordinate };

function NearbyMap({ center, nearby, onMove, onPressMarker }: NearbyMapProps) {
  const map = useRef<MapHandle>(null);
  // Computed on each render, but from the same center for as long as this map lives, since a new
  // center remounts it.
  const start = { ...center, zoom: zoomOfSpan(0.02) };
  // The last view that counted as a move. A ref is enough because nothing drawn depends on it, and
  // the callbacks below read its latest value. The start is taken on the first render and ignored
  // later.
  const sight = useRef(start);

  // A map also comes to rest where it was, when it opens or its frame changes.
  const settle = (next: MapSight) => {
    const last = sight.current;
    // Adds up the differences in degrees on both axes, which is cheap and close enough to tell
    // rest from movement.
    const moved = Math.abs(next.latitude - last.latitude) + Math.abs(next.longitude - last.longitude);
    // Both place and zoom must have held still. Shifts of 0.000004 and 0.000003 add up to 0.000007
    // and are dropped at an unchanged zoom; a zoom from 14 to 14.5 passes even with no shift. A
    // hundred-thousandth of a degree of latitude is about a metre.
    if (moved < 0.00001 && Math.abs(next.zoom - last.zoom) < 0.01) return;
    // Stored for real moves alone. Small drifts are thus measured from the last reported view and
    // count once they add up, instead of slipping by one at a time.
    sight.current = next;
    onMove(next);
  };
  // Goes in by at least one zoom level, and at least as far as the narrower span. If that span
  // meant zoom 15, a press at 12 would lead to 15 and a press at 16 to 17. The ref isn't touched
  // here: the end of the movement arrives in settle, which records and reports it.
  const comeCloser = ({ latitude, longitude }: MapCluster) =>
    map.current?.moveTo({ latitude, longitude, zoom: Math.max(sight.current.zoom + 1, zoomOfSpan(0.01)) }, 400);

  return (
    <MapView
      ref={map}
      tag="RegionSelect"
      isInPage
      showsMember
      start={start}
      style={StyleSheet.absoluteFill}
      markers={[
        ...(nearby?.markers ?? []).map((marker) => placePin(marker, () => onPressMarker(marker))),
        ...(nearby?.clusters ?? []).map((cluster): MapPlace => {
          // Clusters take the same shape as pins, so the map gets both in one list.
          const { id, latitude, longitude, count } = cluster;
          const drawn = { count, look: MAP_CLUSTER_COLOR, label: `상점 ${count}곳 자세히 보기` };
          const view = <ClusterBubble key={id} {...drawn} onPress={() => comeCloser(cluster)} />;
          return { id, latitude, longitude, anchor: 'center', view };
        }),
      ]}
      onMoveEnd={settle}
    />
  );
}

/**
 * Takes no props: apart from the label of the reference location, its text is fixed.
 */
const MissingPlace = () => (
  <View style={styles.missing}>
    <Text style={regionLook.detail}>{`기준 위치: ${SMALL_MERCHANT_REFERENCE_LOCATION.label}`}</Text>
    <Text style={regionLook.detail}>위치 상태: 확인됨</Text>
    <Text style={regionLook.detail}>지도 대신 검증된 좌표 기반 10km 내 사업장만 표시합니다.</Text>
  </View>
);

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The loading note lies over the map with pointerEvents set to none, so the map below can still be
 * dragged through it.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.md },
  titles: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: spacing.sm },
  counts: { flexDirection: 'row', gap: spacing.sm },
  count: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 14,
    backgroundColor: colors.surface,
  },
  countLabel: { fontSize: 13, lineHeight: 19, color: colors.secondary },
  countValue: { fontSize: 17, lineHeight: 25, fontWeight: '800', color: color.coloredTextColor },
  failure: { alignItems: 'center', gap: spacing.sm },
  map: {
    height: REGION_SELECTOR_MAP_HEIGHT,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 22,
    overflow: 'hidden',
    backgroundColor: '#F4F1EA',
  },
  loading: {
    position: 'absolute',
    top: 12,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 20,
    backgroundColor: 'rgba(255, 255, 255, 0.92)',
    pointerEvents: 'none',
  },
  loadingText: { fontSize: 13, color: colors.secondary },
  missing: { flex: 1, justifyContent: 'center', padding: spacing.xl },
});
