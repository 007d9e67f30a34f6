/*
 * Heads the shop page with its name, title and introduction, and lets the merchant edit these and
 * the shop's other texts. Whether `onChange` is given tells the two readers apart: with it,
 * missing texts become prompts and the edit button appears. The button opens a sheet over the
 * page's values, and what it saves goes through `withTexts` to `onChange` as a function of the
 * current page.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { FieldsSheet } from './FieldsSheet';
import { type ShopPage, withTexts } from './shopPage';

/**
 * The keys are the names of the page's own fields, since the sheet gets the page itself as its
 * `values`. Address, phone, homepage and payment note are edited here although this card doesn't
 * show them. The floor, `detailAdress`, has no field.
 */
const FIELDS = [
  { key: 'businessName', label: '상호', maxLength: 40 },
  { key: 'title', label: '타이틀', maxLength: 40 },
  { key: 'copywrite', label: '소개 문구', maxLength: 200 },
  { key: 'address', label: '주소', maxLength: 100 },
  { key: 'phone', label: '전화번호', maxLength: 20, inputMode: 'tel' },
  { key: 'homepageUrl', label: '홈페이지', placeholder: '예: https://quillora.kr', maxLength: 200, inputMode: 'url' },
  { key: 'paymentNote', label: '현장 결제 안내', placeholder: '예: 10% 적립', maxLength: 60 },
] as const;

interface ShopTitleProps {
  page: ShopPage;
  isSaved: boolean;
  /** Only for the merchant, who is asked for what the page doesn't say yet. */
  onChange?: (next: (page: ShopPage) => ShopPage) => void;
}

export function ShopTitle({ page, isSaved, onChange }: ShopTitleProps) {
  // The sheet is mounted only while this is true, so each opening starts it afresh.
  const [isEdited, setIsEdited] = useState(false);
  const { businessName, title, copywrite } = page;
  // Customers read nothing in the place of what the shop doesn't say.
  const shownName = businessName || (onChange ? t('RM_MINIHOMEPAGE_B2889EEB') : '');
  const shownTitle = title || (onChange ? t('RM_MINIHOMEPAGE_E6438BE3') : '');
  const shownCopy = copywrite || (onChange ? t('RM_MINIHOMEPAGE_F3F720BD') : '');
  // A customer of a shop that has written none of the three gets no card at all, rather than an
  // empty box.
  if (!shownName && !shownTitle && !shownCopy) return null;
  // A customer of a shop with just the name '하늘분식' sees that one header and nothing below it.
  // Saving doesn't clear `isEdited`; only `onClose` does. The optional call in `onSave` satisfies
  // the type, as the button that opens the sheet needs `onChange` itself.
  return (
    <View style={styles.card}>
      {shownName !== '' && (
        <Text accessibilityRole="header" style={styles.name}>
          {shownName}
        </Text>
      )}
      {shownTitle !== '' && <Text style={styles.title}>{shownTitle}</Text>}
      {shownCopy !== '' && <Text style={styles.copy}>{shownCopy}</Text>}
      {onChange && (
        <View style={styles.line}>
          <HighlightPressable opacity={0.6} style={styles.edit} onPress={() => setIsEdited(true)}>
            <Icon name="edit" size={18} color={colors.accent} />
            <Text style={styles.editText}>매장 정보 수정</Text>
          </HighlightPressable>
          {isSaved && <Text style={styles.saved}>저장됨</Text>}
        </View>
      )}
      {isEdited && (
        <FieldsSheet
          title="매장 정보"
          fields={FIELDS}
          values={page}
          onSave={(texts) => onChange?.((now) => withTexts(now, texts))}
          onClose={() => setIsEdited(false)}
        />
      )}
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * The edit button keeps a height of 44 around text of 22, which leaves enough to touch.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.xs, padding: spacing.xl, borderRadius: radius.card, backgroundColor: colors.surface },
  name: { fontSize: 26, lineHeight: 36, fontWeight: '900', color: colors.ink },
  title: { fontSize: 17, lineHeight: 25, fontWeight: '700', color: colors.ink },
  copy: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  edit: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  saved: { fontSize: 14, lineHeight: 20, color: colors.muted },
  editText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.accent },
});
