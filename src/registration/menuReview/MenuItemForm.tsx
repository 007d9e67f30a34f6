/*
 * Edits a copy of one menu item, held in local state, and gives it back only when the owner saves.
 * The same form serves a new item and an existing one; the presence of onRemove tells them apart
 * and sets the heading and the hide button. While missingOf names something absent, the save
 * button is disabled and shows that text as its label.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { thousandsSeparator } from '@/core/values/money';
import { MENU_REVIEW_LABEL } from '@/menu/menuName';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import type { PictureSource } from '@/platform/pictures';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { StepTextField } from '../components/StepTextField';
import { startStyles } from '../kioskStart/startStyles';
import { pageStyles } from '../styles/pageStyles';
import { EVENT_ADD_UI } from '../styles/palette';
import { missingOf } from './approveMenu';
import { pickItemPhoto } from './pickItemPhoto';

interface MenuItemFormProps {
  item: MiniHomeMenuItem;
  /**
   * Receives the original item with the edited fields laid over it, so fields this form doesn't
   * show survive. Name and description are trimmed first.
   */
  onKeep: (item: MiniHomeMenuItem) => void;
  /** Absent for an item that isn't on the menu yet. */
  onRemove?: (item: MiniHomeMenuItem) => void;
}

/** Where an item of the menu is put right, or written. */
export function MenuItemForm({ item, onKeep, onRemove }: MenuItemFormProps) {
  // The review label stands for a name still to be settled. It is shown as an empty field, so that
  // it can't be saved as if it were the name. The state takes its start from the item once: to
  // edit another item, the form has to be mounted anew, for instance with a key.
  const [name, setName] = useState(item.name === MENU_REVIEW_LABEL ? '' : item.name);
  // Held as a number, while the field shows it with separators. Typing "4,500" drops all but the
  // digits and stores 4500; at most eight digits are kept, so the price can't pass 99,999,999. An
  // emptied field becomes 0, which is shown as empty again and not as "0".
  const [unitPrice, setUnitPrice] = useState(item.unitPrice);
  const [description, setDescription] = useState(item.description ?? '');
  // Null once the owner takes the photo out, and saved as such.
  const [imageUri, setImageUri] = useState(item.imageUri);
  // Worked out at each render from the edited values, not from the item, so the button follows the
  // typing.
  const missing = missingOf({ name, unitPrice });
  const takePhoto = async (source: PictureSource) => {
    // Without a photo in the answer, the present one stays.
    const photo = await pickItemPhoto(source);
    if (photo) setImageUri(photo);
  };
  return (
    <View style={styles.form}>
      <Text role="heading" style={pageStyles.cardTitle}>
        {onRemove ? '메뉴 수정' : '메뉴 추가'}
      </Text>
      <StepTextField label="메뉴명" placeholder="아메리카노" maxLength={40} value={name} onChangeText={setName} />
      <StepTextField
        label="가격"
        placeholder="4,500"
        unit="원"
        keyboardType="number-pad"
        value={unitPrice > 0 ? thousandsSeparator(unitPrice) : ''}
        onChangeText={(text) => setUnitPrice(Number(text.replace(/\D/g, '').slice(0, 8)))}
      />
      <StepTextField
        label="상세글"
        placeholder="어떤 메뉴인지 고객에게 알려 주세요."
        multiline
        numberOfLines={2}
        maxLength={200}
        value={description}
        onChangeText={setDescription}
      />
      <View style={styles.photoRow}>
        {imageUri ? (
          <Picture source={{ uri: imageUri }} accessibilityLabel={`${name} 사진`} style={styles.photo} />
        ) : (
          <View style={[styles.photo, styles.none]}>
            <Text style={styles.noneText}>사진 없음</Text>
          </View>
        )}
        <View style={styles.photoWays}>
          <HighlightPressable style={styles.way} opacity={0.7} onPress={() => takePhoto('camera')}>
            <Text style={startStyles.outlinedText}>사진 촬영</Text>
          </HighlightPressable>
          <HighlightPressable style={styles.way} opacity={0.7} onPress={() => takePhoto('library')}>
            <Text style={startStyles.outlinedText}>갤러리에서 선택</Text>
          </HighlightPressable>
          {imageUri && (
            <HighlightPressable style={styles.way} opacity={0.7} onPress={() => setImageUri(null)}>
              <Text style={pageStyles.cardSubtitle}>사진 빼기</Text>
            </HighlightPressable>
          )}
        </View>
      </View>
      <HighlightPressable
        style={[startStyles.filled, missing !== '' && startStyles.disabled]}
        opacity={0.9}
        disabled={missing !== ''}
        onPress={() => onKeep({ ...item, name: name.trim(), unitPrice, imageUri, description: description.trim() })}
      >
        <Text style={startStyles.filledText}>{missing || '저장'}</Text>
      </HighlightPressable>
      {onRemove && (
        <HighlightPressable style={startStyles.outlined} opacity={0.7} onPress={() => onRemove(item)}>
          <Text style={startStyles.outlinedText}>이 메뉴 숨기기</Text>
        </HighlightPressable>
      )}
    </View>
  );
}

/**
 * The empty box shares the photo's size, so the row doesn't jump when a photo is added or taken
 * out.
 */
const styles = StyleSheet.create({
  form: { gap: 16, padding: 20, paddingTop: 0 },
  photoRow: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  photo: { width: 96, height: 96, borderRadius: 12 },
  none: { alignItems: 'center', justifyContent: 'center', backgroundColor: EVENT_ADD_UI.screenBg },
  noneText: { fontSize: 13, color: EVENT_ADD_UI.muted },
  photoWays: { flex: 1 },
  way: { minHeight: 48, justifyContent: 'center' },
});
