/*
 * Collects the business number and the proof photo for a cash receipt, then lets the customer go
 * on to order. The receipt belongs to the parent: typing or picking sends a whole new one through
 * `onChange`, and the sheet shows what comes back as a prop. `onOrder` carries no data, so the
 * parent orders with the receipt it already holds.
 */
import { StyleSheet, View } from 'react-native';
import { pickPictures } from '@/core/images/pickPictures';
import { BottomSheet } from '@/ui/controls/BottomSheet';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { useOpenedSheet } from '@/ui/controls/useOpenedSheet';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import type { MiniHomeReceiptRequest } from './shopOrder';

/**
 * Picked from the request type, so the form's fields keep the types that the order needs.
 */
export type Receipt = Pick<MiniHomeReceiptRequest, 'businessRegNo' | 'memoImageUri'>;

/**
 * The starting value for a parent: '' for no number and null for no photo. It is one shared
 * object, so changes must go into copies, as the spreads below do.
 */
export const NO_RECEIPT: Receipt = { businessRegNo: '', memoImageUri: null };

interface ReceiptSheetProps {
  receipt: Receipt;
  onChange: (receipt: Receipt) => void;
  onOrder: () => void;
  onClose: () => void;
}

/** Asks what a cash receipt needs. Both may stay empty. */
export function ReceiptSheet({ receipt, onChange, onOrder, onClose }: ReceiptSheetProps) {
  // As the receipt isn't kept here, closing has nothing to save or undo: cancelling runs an empty
  // function, and what was already sent through `onChange` stays with the parent. Only the order
  // button passes on `onOrder`.
  const { sheet, closeAnd } = useOpenedSheet();
  // The number is handed on just as typed, up to 12 characters. `inputMode` only suggests a
  // keyboard and checks nothing, so hyphens or other characters can be in it.
  const { businessRegNo, memoImageUri } = receipt;
  // Opens the photo library and puts the first picture into the receipt. `refused` is the notice
  // handed to the picker, with an empty title and only a message.
  const pickProof = async () => {
    const refused = { title: '', message: t('RM_MINIHOMEPAGE_6550C3D2') };
    // Only the first picture is used. An empty result leaves `proof` undefined, and the check
    // below then keeps the photo chosen earlier.
    const [proof] = await pickPictures('library', { refused });
    // The spread carries the typed number over; without it, picking a photo would drop it.
    if (proof) onChange({ ...receipt, memoImageUri: proof.uri });
  };
  // A photo in the receipt changes the label of the pick button and adds the preview below it.
  // Picking again replaces the photo, and the sheet has no button to remove one.
  return (
    <BottomSheet ref={sheet} onDismiss={onClose}>
      <View style={styles.form}>
        <Text accessibilityRole="header" style={styles.title}>
          {t('RM_MINIHOMEPAGE_0FA193F4')}
        </Text>
        <Text style={styles.text}>{t('RM_MINIHOMEPAGE_68B0AB6B')}</Text>
        <TextInput
          accessibilityLabel="사업자등록번호"
          inputMode="numeric"
          maxLength={12}
          placeholder={t('RM_MINIHOMEPAGE_8788D796')}
          style={styles.input}
          value={businessRegNo}
          onChangeText={(text) => onChange({ ...receipt, businessRegNo: text })}
        />
        <PrimaryCTA
          secondary
          icon="photo-camera"
          label={t(memoImageUri ? 'RM_MINIHOMEPAGE_A31F0468' : 'RM_MINIHOMEPAGE_4FBAB0C7')}
          onPress={() => void pickProof()}
        />
        {memoImageUri && (
          <Picture
            source={{ uri: memoImageUri }}
            accessibilityLabel="증빙 사진"
            contentFit="contain"
            style={styles.proof}
          />
        )}
        <View style={styles.buttons}>
          <View style={styles.button}>
            <PrimaryCTA secondary icon="close" label={t('COMMON_CANCEL')} onPress={() => closeAnd(() => {})} />
          </View>
          <View style={styles.button}>
            <PrimaryCTA label={t('RM_MINIHOMEPAGE_D0D3B9F5')} onPress={() => closeAnd(onOrder)} />
          </View>
        </View>
        <Text style={styles.note}>{t('RM_MINIHOMEPAGE_F93F2C59')}</Text>
      </View>
    </BottomSheet>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  form: { gap: spacing.lg, paddingHorizontal: spacing.xl, paddingBottom: spacing.xl },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  input: {
    minHeight: 48,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 12,
    fontSize: 16,
    color: colors.ink,
  },
  proof: { width: '100%', height: 200, borderRadius: 12, backgroundColor: colors.neutralSurface },
  buttons: { flexDirection: 'row', gap: spacing.md },
  button: { flex: 1 },
  note: { fontSize: 13, lineHeight: 19, textAlign: 'center', color: colors.muted },
});
