import type { StyleSpecification } from '@maplibre/maplibre-react-native';
import {
  Camera,
  type CameraRef,
  GeoJSONSource,
  Layer,
  Marker,
  Map as NativeMap,
} from '@maplibre/maplibre-react-native';
import { type ReactElement, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

export interface MapPoint {
  latitude: number;
  longitude: number;
}

/** At zoom 0 the world is 256 units wide, and each level doubles it. */
export interface MapCamera extends MapPoint {
  zoom: number;
}

/** What the map shows once it has come to rest. */
export interface MapSight extends MapCamera {
  north: number;
  east: number;
  south: number;
  west: number;
}

export interface MapMarker extends MapPoint {
  id: string;
  /** The part of the view that stands on the point. */
  anchor: 'center' | 'bottom';
  view: ReactElement;
}

export interface MapArea {
  /** The outline, closed, as pairs of longitude and latitude. */
  outline: [number, number][];
  fill: string;
  /** Closer than this only the line is drawn. */
  fillUntilZoom: number;
  line: string;
}

export interface MapHandle {
  moveTo(camera: MapCamera, durationMs: number): void;
}

/** An address, or the style itself. */
export type MapStyle = string | StyleSpecification;

export interface MapProps {
  ref?: Ref<MapHandle>;
  mapStyle: MapStyle;
  start: MapCamera;
  /** Without gestures the map is a picture. */
  isStill: boolean;
  /** One finger scrolls the page around the map, two move the map. */
  isInPage: boolean;
  zoomRange: [number, number];
  /** West, south, east, north: the map's centre stays inside. */
  bounds: [number, number, number, number];
  markers: MapMarker[];
  area: MapArea | null;
  onReady(): void;
  /** A missing tile leaves a hole; without its style, or the means to draw, there is no map. */
  onError(message: string, isFatal: boolean): void;
  onMoveStart(byMember: boolean): void;
  onMoveEnd(sight: MapSight, byMember: boolean): void;
}

/** The library counts from a world of 512 units. */
const ownZoom = (zoom: number) => zoom - 1;

export default function MapView({ ref, start, isStill, isInPage, zoomRange, bounds, markers, ...props }: MapProps) {
  const { area } = props;
  const [fingers, setFingers] = useState(0);
  const camera = useRef<CameraRef>(null);
  useImperativeHandle(ref, () => ({
    moveTo: ({ latitude, longitude, zoom }, duration) =>
      camera.current?.easeTo({ center: [longitude, latitude], zoom: ownZoom(zoom), bearing: 0, pitch: 0, duration }),
  }));
  const countFingers = ({ nativeEvent }: GestureResponderEvent) => setFingers(nativeEvent.touches.length);
  return (
    <View
      style={StyleSheet.absoluteFill}
      onTouchStart={countFingers}
      onTouchEnd={countFingers}
      onTouchCancel={() => setFingers(0)}
    >
      <NativeMap
        style={StyleSheet.absoluteFill}
        mapStyle={props.mapStyle}
        dragPan={!isStill && (!isInPage || fingers > 1)}
        touchZoom={!isStill}
        doubleTapZoom={!isStill}
        touchRotate={false}
        touchPitch={false}
        compass={false}
        logo={false}
        // A surface of its own would lie over whatever the screen draws on top of the map.
        androidView="texture"
        onDidFinishLoadingMap={props.onReady}
        onDidFailLoadingMap={() => props.onError('the style could not be loaded', true)}
        onRegionWillChange={({ nativeEvent }) => props.onMoveStart(nativeEvent.userInteraction)}
        onRegionDidChange={({ nativeEvent }) => {
          const [longitude, latitude] = nativeEvent.center;
          const [west, south, east, north] = nativeEvent.bounds;
          const sight = { latitude, longitude, zoom: nativeEvent.zoom + 1, north, east, south, west };
          props.onMoveEnd(sight, nativeEvent.userInteraction);
        }}
      >
        <Camera
          ref={camera}
          initialViewState={{ center: [start.longitude, start.latitude], zoom: ownZoom(start.zoom) }}
          minZoom={ownZoom(zoomRange[0])}
          maxZoom={ownZoom(zoomRange[1])}
          maxBounds={bounds}
        />
        {area && (
          <GeoJSONSource id="area" data={{ type: 'Polygon', coordinates: [area.outline] }}>
            <Layer
              id="area-fill"
              type="fill"
              maxzoom={ownZoom(area.fillUntilZoom)}
              paint={{ 'fill-color': area.fill }}
            />
            <Layer id="area-line" type="line" paint={{ 'line-color': area.line, 'line-width': 1 }} />
          </GeoJSONSource>
        )}
        {markers.map(({ id, latitude, longitude, anchor, view }) => (
          <Marker key={id} id={id} lngLat={[longitude, latitude]} anchor={anchor}>
            {view}
          </Marker>
        ))}
      </NativeMap>
    </View>
  );
}
