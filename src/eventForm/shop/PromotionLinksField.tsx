/*
 * Edits a short list of links that its parent owns. Each keystroke, added row or removal hands the
 * parent a whole new list, and nothing is kept here. The first row carries the button that adds,
 * the later ones a button that removes themselves, so one row is left at the least.
 */
import { StyleSheet, View } from 'react-native';
import { tell } from '@/core/notice';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import { EVENT_ADD_UI } from '../styles/palette';
import { PageField } from './PageField';

const MOST = 3;

interface PromotionLinksFieldProps {
  links: string[];
  onChange: (links: string[]) => void;
}

/** Up to three pages that speak of the shop. */
export function PromotionLinksField({ links, onChange }: PromotionLinksFieldProps) {
  // An empty list still shows one blank row, which enters the parent's list with the first change.
  // Links beyond the third are not shown, and the next change leaves them out, because changes are
  // built from these rows.
  const rows = links.length > 0 ? links.slice(0, MOST) : [''];
  // A blank row counts as well: with ['a', '', ''] nothing more can be added.
  const add = () => {
    if (rows.length < MOST) onChange([...rows, '']);
    else void tell('', '더 이상 추가할 수 없습니다.');
  };
  // Removing place 1 from ['a', 'b', 'c'] gives ['a', 'c'], and the last link moves up into the
  // key and label of place 1.
  return (
    <View style={styles.rows}>
      {rows.map((link, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a link has nothing but its place.
        <View key={place} style={styles.row}>
          <View style={styles.field}>
            <PageField
              label={`${t('EVENT_ADD_LABEL_PROMO_URL')}${place > 0 ? ` ${place + 1}` : ''}`}
              placeholder={t('EVENT_ADD_LABEL_PROMO_URL_PLACEHOLDER')}
              value={link}
              onChangeText={(text) => onChange(rows.map((row, other) => (other === place ? text : row)))}
            />
          </View>
          <HighlightPressable
            accessibilityLabel={place === 0 ? '홍보 URL 추가' : `홍보 URL ${place + 1} 삭제`}
            opacity={0.6}
            style={styles.button}
            onPress={place === 0 ? add : () => onChange(rows.filter((_, other) => other !== place))}
          >
            <Icon name={place === 0 ? 'add' : 'remove'} color={EVENT_ADD_UI.primaryText} />
          </HighlightPressable>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  field: { flex: 1 },
  button: {
    width: 48,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 12,
    backgroundColor: EVENT_ADD_UI.cardBg,
  },
});
