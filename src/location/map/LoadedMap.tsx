/*
 * Draws the map and keeps something on the screen when its background fails. A fatal error steps
 * down from the map service to a plain style and then to no map at all; a later retry starts again
 * from the best background. Beside that it looks up the member's position, which adds a dot and a
 * button leading there. Callbacks of the caller are passed on after the component has updated its
 * own state.
 */
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MAP_STYLE_URL } from '@/core/config/map';
import { MAX_SCALE, MIN_SCALE } from '@/core/constants/limits';
import { useAskAgain } from '@/core/loading';
import type { Coordinate } from '@/core/records/place';
import PlatformMap, { type MapHandle, type MapMarker } from '@/platform/mapView';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Icon } from '@/ui/icons/Icon';
import { knownPosition } from '../position';
import type { MapViewProps } from './MapView';
import MissingMap from './MissingMap';
import { circleOutline, zoomInsideCircle } from './mapGeometry';
import { plainStyle } from './plainStyle';

/** West, south, east, north of the country. */
const KOREA: [number, number, number, number] = [124.3, 33, 131.53, 38.5];
const MEMBER_ZOOM = 17;

/**
 * Without a style address there is nothing to load from a service, so the plain style is the first
 * and only attempt.
 */
const BEST_BACKGROUND = MAP_STYLE_URL ? 'service' : 'plain';

export default function LoadedMap({ ref, tag, start, markers = [], circle, ...props }: MapViewProps) {
  const map = useRef<MapHandle>(null);
  // Also the key of the platform map: a change discards the failed map and mounts a fresh one.
  const [background, setBackground] = useState<'service' | 'plain' | 'none'>(BEST_BACKGROUND);
  /** Until a map is drawn after all. */
  const [isMissing, setMissing] = useState(false);
  const [member, setMember] = useState<Coordinate | null>(null);
  // Looks the map up at the time of the call, so the caller's handle still works after a remount
  // and does nothing while no map is mounted.
  useImperativeHandle(ref, () => ({ moveTo: (camera, durationMs) => map.current?.moveTo(camera, durationMs) }));

  // The position may be null; then neither dot nor button appears.
  useEffect(() => {
    if (props.showsMember) void knownPosition('Map').then(setMember);
  }, [props.showsMember]);

  // Only a map that is really drawn ends the missing state, not the mere start of a retry.
  function ready() {
    console.log('[MAP_READY]', { tag, background });
    setMissing(false);
    props.onReady?.();
  }

  // Errors that aren't fatal are logged and passed on, but leave the background alone. A fatal one
  // on "service" gives "plain"; a second one, on "plain", gives "none" and marks the map as
  // missing, which starts the retries.
  function fail(message: string, isFatal: boolean) {
    console.warn('[MAP_ERROR]', { tag, message });
    if (isFatal) setBackground(background === 'service' ? 'plain' : 'none');
    if (isFatal && background === 'plain') setMissing(true);
    props.onError?.(message);
  }

  // During a retry the map is mounted again while `isMissing` stays true, so the notice lies over
  // it until `ready` runs. This hook has to stand above the early return below, as hooks must run
  // in every render.
  useAskAgain(isMissing, () => setBackground(BEST_BACKGROUND));

  // Asks for the position again, since the member may have walked on since the dot was drawn.
  // Without an answer the old dot and the camera stay.
  async function showMember() {
    const position = await knownPosition('Map');
    if (!position) return;
    setMember(position);
    map.current?.moveTo({ ...position, zoom: MEMBER_ZOOM }, 400);
  }

  // Goes before the caller's markers in the list that the map receives.
  const dot: MapMarker[] = member ? [{ id: 'member', ...member, anchor: 'center', view: <MemberDot /> }] : [];
  if (background === 'none') return <MissingMap />;
  return (
    <>
      <PlatformMap
        key={background}
        ref={map}
        mapStyle={background === 'plain' ? plainStyle(start) : MAP_STYLE_URL}
        start={start}
        isStill={props.isStill ?? false}
        isInPage={props.isInPage ?? false}
        zoomRange={[MIN_SCALE, MAX_SCALE]}
        bounds={KOREA}
        markers={[...dot, ...markers]}
        area={
          circle
            ? {
                outline: circleOutline(circle.center, circle.radiusM),
                fill: 'rgba(255, 58, 165, 0.15)',
                fillUntilZoom: zoomInsideCircle(circle.radiusM),
                line: 'rgba(255, 58, 165, 0.5)',
              }
            : null
        }
        onReady={ready}
        onError={fail}
        onMoveStart={(byMember) => props.onMoveStart?.(byMember)}
        onMoveEnd={(sight, byMember) => props.onMoveEnd?.(sight, byMember)}
      />
      {isMissing && <MissingMap />}
      {member && (
        <HighlightPressable style={styles.button} accessibilityLabel="내 위치로 이동" onPress={showMember}>
          <Icon name="my-location" size={22} color="#2D63E2" />
        </HighlightPressable>
      )}
    </>
  );
}

const MemberDot = () => <View style={styles.dot} />;

const styles = StyleSheet.create({
  dot: {
    width: 18,
    height: 18,
    borderRadius: 9,
    borderWidth: 3,
    borderColor: '#fff',
    backgroundColor: '#2D63E2',
    boxShadow: '0 1px 4px rgba(23, 26, 43, 0.35)',
  },
  button: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: '#fff',
    boxShadow: '0 2px 6px rgba(23, 26, 43, 0.2)',
  },
});
