/*
 * Shows a bottom sheet for one map marker, with its title, category, distance and two actions. The
 * parent opens the sheet by mounting it, since it presents itself after the first render. The
 * close button asks the sheet to dismiss, and the sheet's dismissal then runs onClose, where the
 * parent can drop the marker. Viewing events is left to the parent, while the way there is handled
 * here by passing the marker to the navigation chooser.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Coordinate } from '@/core/records/place';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { formatDistanceMeters, haversineMeters } from '../coordinate';
import { showNavigationChooser } from '../directionsPicker';
import type { MapMarker } from '../nearbyMarkers';

interface MarkerSheetProps {
  marker: MapMarker;
  /** Where the member is; null while nobody knows. */
  member: Coordinate | null;
  onViewEvents: () => void;
  /**
   * Handed to the sheet as its dismiss callback; the close button reaches it by way of dismiss(),
   * not directly.
   */
  onClose: () => void;
}

/** The server measures from the middle of what it searched, which the member may have moved anywhere. */
function distanceText(marker: MapMarker, member: Coordinate | null): string {
  // A known member position wins: the distance is measured here from member to marker, and the
  // server's figure is ignored even when present.
  if (member) return `현재 위치 ${formatDistanceMeters(haversineMeters(member, marker))}`;
  // Null gives an empty string, which the sheet takes as a reason to draw no line. A distance of 0
  // isn't null and still gets its text.
  return marker.distanceMeters === null ? '' : `지도 가운데에서 ${formatDistanceMeters(marker.distanceMeters)}`;
}

/** One place of the map: what it is, how far away, and the way there. */
export function MarkerSheet({ marker, member, onViewEvents, onClose }: MarkerSheetProps) {
  const sheet = useRef<BottomSheetHandle>(null);
  // Effects run after React has attached refs, so the handle can be there; during render it would
  // still be null. The empty list keeps later renders from presenting the sheet again.
  useEffect(() => sheet.current?.present(), []);
  const { title, category } = marker;
  const distance = distanceText(marker, member);
  return (
    <BottomSheet ref={sheet} onDismiss={onClose}>
      <View style={styles.content}>
        <Text accessibilityRole="header" numberOfLines={2} style={styles.title}>
          {title || '상점'}
        </Text>
        {category !== '' && <Text style={styles.detail}>{category}</Text>}
        {distance !== '' && <Text style={styles.detail}>{distance}</Text>}
        <View style={styles.buttons}>
          <SheetButton isFilled text="이벤트 보기" onPress={onViewEvents} />
          <SheetButton text="길찾기" onPress={() => showNavigationChooser(marker)} />
        </View>
        <HighlightPressable opacity={0.5} style={styles.close} onPress={() => sheet.current?.dismiss()}>
          <Text style={styles.detail}>닫기</Text>
        </HighlightPressable>
      </View>
    </BottomSheet>
  );
}

/**
 * Both buttons share the row equally through flex: 1. The filled styles come last in their arrays,
 * so they override the base background and text colour.
 */
const SheetButton = ({
  text,
  isFilled = false,
  onPress,
}: {
  text: string;
  isFilled?: boolean;
  onPress: () => void;
}) => (
  <HighlightPressable opacity={0.7} style={[styles.button, isFilled && styles.filled]} onPress={onPress}>
    <Text style={[styles.buttonText, isFilled && styles.filledText]}>{text}</Text>
  </HighlightPressable>
);

/**
 * Components above may use these constants because they read them when rendering, after the whole
 * module has run.
 */
const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  content: { gap: 4, paddingHorizontal: spacing.xl, paddingBottom: spacing.lg },
  title: { fontSize: 22, lineHeight: 31, fontWeight: '800', color: colors.ink },
  detail: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  buttons: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.lg },
  button: {
    flex: 1,
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.disabledSurface,
  },
  filled: { backgroundColor: color.coloredTextBackgroundColor },
  buttonText: { fontSize: 16, fontWeight: '700', color: colors.ink },
  filledText: { color: '#fff' },
  close: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
