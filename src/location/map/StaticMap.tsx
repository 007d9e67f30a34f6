/*
 * Draws one place at a fixed height in one of three ways: a notice when there is no coordinate, a
 * plain tile while it is far, or else a still map with a single named pin. The three share one
 * height, so the layout around them doesn't jump when one replaces another.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Coordinate } from '@/core/records/place';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { color } from '@/ui/theme/legacy';
import { MapPin } from './MapPin';
import { MapView } from './MapView';
import { logMapMount } from './mapDiagnostics';
import { zoomOfSpan } from './mapGeometry';

const HEIGHT = 220;

interface StaticMapProps {
  tag: string;
  coordinate: Coordinate | null;
  title: string;
  /** Keeps its place free: a map is much to load and to start for somebody who may never see it. */
  isFar?: boolean;
}

/** Where a shop is: a map that can't be moved, with the shop's name over its pin. */
export function StaticMap({ tag, coordinate, title, isFar = false }: StaticMapProps) {
  const isShown = coordinate !== null && !isFar;
  // Stays above the early returns, since hooks must run in the same order in each render. With
  // isShown as its only dependency, a parent's render that brings a new coordinate object logs
  // nothing again.
  useEffect(() => {
    if (isShown) logMapMount(tag, coordinate);
  }, [isShown]);

  // Comes before the check of isFar, so a shop without a place shows its notice even while far.
  if (!coordinate) {
    return (
      <View style={[styles.map, styles.missing]}>
        <Text style={styles.missingText}>{t('RM_EVENTPAGE_JSX_3BD05056')}</Text>
      </View>
    );
  }
  if (isFar) return <View style={[styles.map, styles.far]} />;
  // Anchored at the bottom, so the pin's foot stays on the point while a longer title grows
  // upward.
  const pin = { id: 'shop', ...coordinate, anchor: 'bottom' as const, view: <NamedPin title={title} /> };
  // The zoom is log2(360 / 0.01), about 15.1.
  return (
    <MapView isStill tag={tag} style={styles.map} start={{ ...coordinate, zoom: zoomOfSpan(0.01) }} markers={[pin]} />
  );
}

const NamedPin = ({ title }: { title: string }) => (
  <View style={styles.named}>
    {title !== '' && (
      <View style={styles.callout}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
      </View>
    )}
    <MapPin tint="#2D63E2" />
  </View>
);

const styles = StyleSheet.create({
  map: { height: HEIGHT, borderRadius: 16 },
  far: { backgroundColor: '#F4F1EA' },
  missing: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#F3F4F6' },
  missingText: { fontSize: 14, color: color.subTextColor },
  named: { alignItems: 'center' },
  callout: {
    maxWidth: 240,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 10,
    backgroundColor: '#fff',
    boxShadow: '0 2px 6px rgba(23, 26, 43, 0.2)',
  },
  title: { fontSize: 14, fontWeight: '700', textAlign: 'center', color: color.defaultTextColor },
});
