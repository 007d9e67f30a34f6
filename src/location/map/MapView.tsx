import type { Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Coordinate } from '@/core/records/place';
import type { MapCamera, MapHandle, MapMarker, MapSight } from '@/platform/mapView';
import { lazy } from '@/ui/lazy';
import MissingMap from './MissingMap';

export interface MapViewProps {
  ref?: Ref<MapHandle>;
  /** Names the map in the log. */
  tag: string;
  start: MapCamera;
  style?: StyleProp<ViewStyle>;
  /** A picture that can't be moved. */
  isStill?: boolean;
  /** The map is part of a page that one finger scrolls: it takes two to move the map. */
  isInPage?: boolean;
  markers?: MapMarker[];
  circle?: { center: Coordinate; radiusM: number } | null;
  /** Shows where the member is, if the phone may tell, and a button that leads there. */
  showsMember?: boolean;
  onReady?(): void;
  onError?(message: string): void;
  /** Also called for moves that a screen asked for; `byMember` tells them apart. */
  onMoveStart?(byMember: boolean): void;
  onMoveEnd?(sight: MapSight, byMember: boolean): void;
}

// The map's code is larger than the rest of the app together.
const LoadedMap = lazy(() => import('./LoadedMap'), { Missing: MissingMap });

/** The one map of the app. Its frame takes the place that the style gives it. */
export function MapView({ style, ...props }: MapViewProps) {
  return (
    <View style={[styles.frame, style]}>
      <LoadedMap {...props} />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden', backgroundColor: '#F4F1EA' } });
