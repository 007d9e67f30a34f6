/*
 * Shows the pictures made of one item as numbered tiles, and reports the address of the one that
 * is pressed. It keeps no state: its owner passes the pictures and the `loading` flag, and reacts
 * to the three callbacks. While `loading` is set, the waiting text takes the place of the grid, so
 * no older picture can be chosen, and asking for more is disabled. Closing stays possible
 * throughout.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { PickerButton, PickerWaiting } from '../pictures/PickerParts';
import { pickerStyles } from '../pictures/pickerStyles';

interface VariantPickerProps {
  /**
   * May be empty; the line under the title is then left out.
   */
  itemName: string;
  /** The addresses of the pictures that were made. */
  variants: readonly string[];
  /** More are being made. */
  loading: boolean;
  /**
   * Gets the address itself, not its place in the list.
   */
  onSelect: (address: string) => void;
  onRegenerate: () => void;
  onClose: () => void;
}

/** The content of a sheet in which an owner chooses between the pictures that were made of one item. */
export function EventAdd0KioskAiVariantPickerModal(props: VariantPickerProps) {
  // Addresses also serve as the keys of the tiles, so `variants` must not hold the same one twice.
  const { itemName, variants, loading, onSelect, onRegenerate, onClose } = props;
  return (
    <View style={pickerStyles.sheet}>
      <View>
        <Text accessibilityRole="header" style={pickerStyles.title}>
          이미지 선택
        </Text>
        {itemName !== '' && (
          <Text numberOfLines={1} style={pickerStyles.text}>
            {itemName}
          </Text>
        )}
      </View>
      {loading ? (
        <PickerWaiting text="AI가 4가지 이미지를 만들고 있습니다" />
      ) : (
        <View style={pickerStyles.grid}>
          {variants.map((address, place) => (
            <View key={address} style={[pickerStyles.tile, styles.half]}>
              <HighlightPressable
                accessibilityLabel={`${itemName} 이미지 ${place + 1}`}
                opacity={0.8}
                style={pickerStyles.picture}
                onPress={() => onSelect(address)}
              >
                <Picture source={address} contentFit="cover" style={StyleSheet.absoluteFill} />
                <Text style={[pickerStyles.badge, styles.number]}>{place + 1}</Text>
              </HighlightPressable>
            </View>
          ))}
        </View>
      )}
      <PickerButton disabled={loading} text="🔄 다른 이미지 4장 더 보기" onPress={onRegenerate} />
      <PickerButton text="닫기" onPress={onClose} />
    </View>
  );
}

/**
 * Half the width puts two tiles in a row, so four pictures make two rows. A radius of 13 on a side
 * of 26 makes the number's badge a circle.
 */
const styles = StyleSheet.create({
  half: { width: '50%' },
  number: { top: 8, left: 8, width: 26, height: 26, borderRadius: 13, lineHeight: 26, textAlign: 'center' },
});
