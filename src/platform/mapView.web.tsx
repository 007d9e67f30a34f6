import { Map as BrowserMap, type GeoJSONSource, Marker, setWorkerUrl } from 'maplibre-gl';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import type { MapArea, MapMarker, MapProps, MapSight } from './mapView';

/** Both lie beside the page, because the bundler can't pack a worker. */
const FILES = { worker: '/map/worker.mjs', look: '/map/map.css' };
setWorkerUrl(FILES.worker);

/** What goes along with the library's events of a move that the member didn't make. */
const BY_SCREEN = { cause: 'screen' };
const NEW_SIZE = { cause: 'size' };
const causeOf = (event: object) => ('cause' in event ? event.cause : 'member');

/** The library counts from a world of 512 units. */
const ownZoom = (zoom: number) => zoom - 1;

const WORDS = {
  'Map.Title': '지도',
  'CooperativeGesturesHandler.MobileHelpText': '두 손가락으로 지도를 움직여 주세요',
  'CooperativeGesturesHandler.WindowsHelpText': 'Ctrl 키를 누르고 스크롤하면 지도가 확대돼요',
  'CooperativeGesturesHandler.MacHelpText': '⌘ 키를 누르고 스크롤하면 지도가 확대돼요',
};

function openMap(container: HTMLElement, props: MapProps): BrowserMap {
  const { mapStyle, start, isStill, isInPage, zoomRange, bounds } = props;
  const map = new BrowserMap({
    container,
    style: mapStyle,
    center: [start.longitude, start.latitude],
    zoom: ownZoom(start.zoom),
    minZoom: ownZoom(zoomRange[0]),
    maxZoom: ownZoom(zoomRange[1]),
    maxBounds: bounds,
    interactive: !isStill,
    cooperativeGestures: isInPage,
    locale: WORDS,
    dragRotate: false,
    touchPitch: false,
    trackResize: false,
    attributionControl: typeof mapStyle === 'string' && { compact: true },
  });
  map.touchZoomRotate.disableRotation();
  map.keyboard.disableRotation();
  // Without a graphics card, Chromium leaves out the lower end of a canvas whose upper end lies under a bar, unless it
  // is turned by a hair.
  map.getCanvas().style.transform = 'rotate(0.0001deg)';
  return map;
}

function sightOf(map: BrowserMap): MapSight {
  const { lat: latitude, lng: longitude } = map.getCenter();
  const seen = map.getBounds();
  const sides = { north: seen.getNorth(), east: seen.getEast(), south: seen.getSouth(), west: seen.getWest() };
  return { latitude, longitude, zoom: map.getZoom() + 1, ...sides };
}

function drawArea(map: BrowserMap, area: MapArea | null): void {
  const data = { type: 'Polygon' as const, coordinates: area ? [area.outline] : [] };
  const source = map.getSource<GeoJSONSource>('area');
  if (source) {
    void source.setData(data);
  } else if (area) {
    map.addSource('area', { type: 'geojson', data });
    const maxzoom = ownZoom(area.fillUntilZoom);
    map.addLayer({ id: 'area-fill', type: 'fill', source: 'area', maxzoom, paint: { 'fill-color': area.fill } });
    map.addLayer({ id: 'area-line', type: 'line', source: 'area', paint: { 'line-color': area.line } });
  }
}

export default function MapView(props: MapProps) {
  const { ref, markers, area } = props;
  const frame = useRef<HTMLDivElement>(null);
  const [map, setMap] = useState<BrowserMap | null>(null);
  const [isReady, setReady] = useState(false);
  const [isStyled, setStyled] = useState(false);

  const open = useEffectEvent((container: HTMLElement) => {
    try {
      return openMap(container, props);
    } catch (error) {
      // The browser gives out no graphics context.
      props.onError(String(error), true);
      return null;
    }
  });
  const onReady = useEffectEvent(() => props.onReady());
  const onError = useEffectEvent((message: string, isFatal: boolean) => props.onError(message, isFatal));
  const onMoveStart = useEffectEvent((byMember: boolean) => props.onMoveStart(byMember));
  const onMoveEnd = useEffectEvent((sight: MapSight, byMember: boolean) => props.onMoveEnd(sight, byMember));

  useEffect(() => {
    const container = frame.current;
    const opened = isStyled && container && open(container);
    if (!opened) return;
    opened.on('load', () => {
      setReady(true);
      onReady();
    });
    let isDrawn = false;
    opened.on('style.load', () => {
      isDrawn = true;
    });
    opened.on('error', ({ error }) => {
      // The worker cuts the tiles: without it nothing is ever drawn.
      const isFatal = !isDrawn || error.message.startsWith('Worker failed');
      onError(error.message, isFatal);
    });
    opened.on('movestart', (event) => {
      if (causeOf(event) !== 'size') onMoveStart(causeOf(event) === 'member');
    });
    opened.on('moveend', (event) => {
      if (causeOf(event) !== 'size') onMoveEnd(sightOf(opened), causeOf(event) === 'member');
    });
    setMap(opened);
    // Left to itself, the library reports a new size like a move of the member's.
    const size = new ResizeObserver(() => opened.resize(NEW_SIZE));
    size.observe(container);
    return () => {
      size.disconnect();
      opened.remove();
    };
  }, [isStyled]);

  useEffect(() => {
    if (map && isReady) drawArea(map, area);
  }, [map, isReady, area]);

  useImperativeHandle(ref, () => ({
    moveTo: ({ latitude, longitude, zoom }, duration) =>
      map?.easeTo({ center: [longitude, latitude], zoom: ownZoom(zoom), duration }, BY_SCREEN),
  }));

  return (
    <>
      {/* With a `precedence` React would hold up the whole page until it is there, also what is being typed. */}
      <link rel="stylesheet" href={FILES.look} onLoad={() => setStyled(true)} onError={() => setStyled(true)} />
      <div ref={frame} style={{ position: 'absolute', inset: 0 }} />
      {map && markers.map((marker) => <Pin key={marker.id} map={map} marker={marker} />)}
    </>
  );
}

function Pin({ map, marker }: { map: BrowserMap; marker: MapMarker }) {
  const { latitude, longitude, anchor, view } = marker;
  const [element] = useState(() => document.createElement('div'));

  useEffect(() => {
    const pin = new Marker({ element, anchor }).setLngLat([longitude, latitude]).addTo(map);
    return () => {
      pin.remove();
    };
  }, [map, element, anchor, latitude, longitude]);

  return createPortal(view, element);
}
