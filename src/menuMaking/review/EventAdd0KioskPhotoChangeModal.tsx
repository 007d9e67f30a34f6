/*
 * Lists the ways to change an item's photo as rows of one shape, with a closing button below. It
 * keeps no state and draws the contents alone: the sheet around them belongs to the parent, and
 * each press goes straight to a handler from the props.
 */
import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import type { PictureSource } from '@/platform/pictures';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';

interface EventAdd0KioskPhotoChangeModalProps {
  /**
   * Shown on one line and cut off when longer, so it serves as a reminder of the item and not as
   * its full name.
   */
  itemName: string;
  /**
   * Serves two rows: `camera` for taking a photo, `library` for choosing one.
   */
  onPickPhoto: (source: PictureSource) => void;
  onFindImage: () => void;
  /** Takes the photo off the item; absent for an item without any. */
  onDefaultImage?: () => void;
  /**
   * Called by the closing button alone. The other rows don't call it, so a parent that wants the
   * sheet gone after a choice has to see to that in those handlers.
   */
  onClose: () => void;
}

/** The sheet in which an owner gives an item another photo. */
export function EventAdd0KioskPhotoChangeModal(props: EventAdd0KioskPhotoChangeModalProps) {
  const { itemName, onPickPhoto, onFindImage, onDefaultImage, onClose } = props;
  return (
    <View style={styles.sheet}>
      <View>
        <Text role="heading" style={pageStyles.cardTitle}>
          사진 변경
        </Text>
        <Text numberOfLines={1} style={pageStyles.cardSubtitle}>
          {itemName}
        </Text>
      </View>
      <Row icon="📷" label="사진 촬영" onPress={() => onPickPhoto('camera')} />
      <Row icon="🖼" label="사진 선택" onPress={() => onPickPhoto('library')} />
      <Row icon="🔍" label="이미지 찾기" onPress={onFindImage} />
      {onDefaultImage && (
        <Row icon="◻" label="직접 수정" caption="지금 사진을 빼고 새로 정해요" onPress={onDefaultImage} />
      )}
      <HighlightPressable style={styles.close} opacity={0.6} onPress={onClose}>
        <Text style={pageStyles.optionTitle}>닫기</Text>
      </HighlightPressable>
    </View>
  );
}

interface RowProps {
  /**
   * Decoration for the eye: it is hidden from screen readers, which get `label` instead.
   */
  icon: string;
  label: string;
  caption?: string;
  onPress: () => void;
}

/**
 * Draws one way to change the photo. The caption is left out when absent, and the row then keeps
 * its minimum height.
 */
function Row({ icon, label, caption, onPress }: RowProps) {
  return (
    <HighlightPressable
      accessibilityLabel={label}
      style={[pageStyles.option, styles.row]}
      opacity={0.7}
      onPress={onPress}
    >
      <Text aria-hidden style={styles.icon}>
        {icon}
      </Text>
      <View>
        <Text style={pageStyles.optionTitle}>{label}</Text>
        {caption && <Text style={pageStyles.optionText}>{caption}</Text>}
      </View>
    </HighlightPressable>
  );
}

/**
 * The fixed icon width lines the labels up, though emoji differ in width. `minHeight` rather than
 * `height` lets a row grow with its caption.
 */
const styles = StyleSheet.create({
  sheet: { gap: 10, padding: 20, paddingTop: 0 },
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 28, fontSize: 20, lineHeight: 28, textAlign: 'center' },
  close: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
});
