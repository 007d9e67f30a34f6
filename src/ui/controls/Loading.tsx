/*
 * Shows that something is under way, within a page or in a Layer over the whole screen. Both forms
 * put their text in a polite live region, so a screen reader tells it without breaking off.
 * Neither keeps state or measures time: the caller ends the waiting, by no longer rendering
 * Loading or by turning isVisible off.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { color, height, width } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { HighlightPressable } from './HighlightPressable';
import { Layer } from './Layer';
import { Text } from './Text';

/** Fills its parent while there is nothing to show yet. */
export function Loading() {
  return (
    <View style={styles.page} aria-live="polite">
      <ActivityIndicator size="large" color={QUILLORA_TOKENS.colors.brandPrimary} />
      <Text style={styles.pageText}>로딩 중</Text>
    </View>
  );
}

interface LoadingModalProps {
  isVisible: boolean;
  text: string;
  /** For what may take longer than somebody wants to wait. Without it only the caller ends the waiting. */
  onClose?: () => void;
}

/** Takes every touch while it shows. */
export function LoadingModal({ isVisible, text, onClose }: LoadingModalProps) {
  // Layer and the button get the same onClose, so Back and a press do the same. Without it Layer
  // falls back to an empty function: Back does nothing, and no button is drawn.
  return (
    <Layer transparent visible={isVisible} onClose={onClose}>
      <View style={styles.dim}>
        <View style={styles.box} aria-live="polite">
          <ActivityIndicator size="large" color={QUILLORA_TOKENS.colors.brandPrimary} style={styles.spinner} />
          <Text style={styles.boxText}>{text}</Text>
        </View>
        {onClose && (
          <HighlightPressable opacity={0.7} style={styles.close} onPress={onClose}>
            <Text style={styles.closeText}>기다리지 않고 닫기</Text>
          </HighlightPressable>
        )}
      </View>
    </Layer>
  );
}

/**
 * The box has no padding of its own on the left, as the spinner's margin already keeps width * 20
 * free there. In a narrow window its maxWidth of 92% wins over width * 250.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  pageText: { marginTop: width * 4, fontSize: width * 16, fontWeight: '500', color: color.subTextColor },
  dim: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.5)' },
  box: {
    width: width * 250,
    maxWidth: '92%',
    minHeight: height * 80,
    paddingVertical: width * 8,
    paddingRight: width * 16,
    borderWidth: 1,
    borderColor: QUILLORA_TOKENS.colors.brandTint,
    borderRadius: width * 5,
    backgroundColor: '#FFFFFF',
    flexDirection: 'row',
    alignItems: 'center',
  },
  spinner: { marginHorizontal: width * 20 },
  close: {
    minWidth: width * 250,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 8,
    borderRadius: width * 5,
    backgroundColor: '#FFFFFF',
  },
  closeText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: color.subTextColor },
  boxText: { flexShrink: 1, fontSize: width * 13, color: color.subTextColor },
});
