/*
 * Shows the loaded board as a card: the shop's name, a summary in one line, and a row for each
 * dish. One test, whether the board has dishes, decides over the summary, the edit button and the
 * rows together, so a card without dishes is left with its name and a sentence on why. Nothing is
 * loaded or changed here; editing is handed to the parent through onEdit.
 */
import { StyleSheet, View } from 'react-native';
import { priceText } from '@/menu/menuPrice';
import type { MiniHomeMenuItem, MiniHomePayload } from '@/menu/miniHome';
import { LineButton } from '@/ui/controls/LineButton';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import { approvalFirstSummary } from '../approvalFirstSummary';
import type { OwnedKiosk } from './loadKioskHome';
import { managementStyles } from './managementStyles';

/**
 * Stands for every source but 'not_found' when there are no dishes to show, so the merchant isn't
 * told that the menu is empty when that wasn't established.
 */
const UNKNOWN = '저장된 메뉴를 아직 확인하지 못했어요. 기존 주문판은 유지됩니다.';
/**
 * Shown only where the source is 'not_found'.
 */
const NONE = '현재 조회한 주문판에 메뉴가 없어요. 자료로 새 초안을 준비할 수 있어요.';

/**
 * With 12 dishes, a representative called 김밥 and 2 prices missing this gives "상품 12개 · 대표: 김밥 · 가격
 * 확인 2개". Without a representative the middle part asks the merchant to check it, and with no
 * price missing the last part is left out.
 */
function summaryOf({ menuItems: items, representativeMenuId }: MiniHomePayload): string {
  // The counting is left to approvalFirstSummary, which wants the dishes under the name items.
  const { menuCount, representativeName, missingPrices } = approvalFirstSummary({ items, representativeMenuId });
  const unpriced = missingPrices > 0 ? ` · 가격 확인 ${missingPrices}개` : '';
  return `상품 ${menuCount}개 · ${representativeName ? `대표: ${representativeName}` : '대표 상품 확인 필요'}${unpriced}`;
}

interface KioskMenuCardProps {
  /**
   * Its board may be null; its source then picks the sentence that is shown instead.
   */
  kiosk: OwnedKiosk;
  /**
   * Can be called only while there are dishes, as the button is missing otherwise.
   */
  onEdit: () => void;
}

/** The menu as the merchant's kiosk has it. */
export function KioskMenuCard({ kiosk: { board, source }, onEdit }: KioskMenuCardProps) {
  // A null board and an empty one are treated alike. The test for null also lets the code below
  // use board without asking again.
  const hasMenus = board !== null && board.menuItems.length > 0;
  return (
    <SurfaceCard style={styles.card}>
      <View style={styles.head}>
        <View style={styles.shop}>
          <Text role="heading" style={styles.title}>
            {board?.businessName || t('RM_MERCHANTKIOSKPREVIEW_EA2847A9')}
          </Text>
          <Text style={managementStyles.text}>
            {hasMenus ? summaryOf(board) : source === 'not_found' ? NONE : UNKNOWN}
          </Text>
        </View>
        {hasMenus && <LineButton isAccent text="메뉴 고치기" style={styles.edit} onPress={onEdit} />}
      </View>
      {hasMenus && (
        <View>
          {board.menuItems.map((menu) => (
            <MenuRow key={menu.id} menu={menu} isRepresentative={menu.id === board.representativeMenuId} />
          ))}
        </View>
      )}
    </SurfaceCard>
  );
}

/**
 * The parent compares ids to find the representative, so no row gets the badge if
 * representativeMenuId fits none of them. Photo and description are left out where the dish has
 * none, and a description is cut after two lines.
 */
function MenuRow({ menu, isRepresentative }: { menu: MiniHomeMenuItem; isRepresentative: boolean }) {
  const { name, unitPrice, description, imageUri } = menu;
  return (
    <View style={styles.row}>
      {imageUri && <Picture source={{ uri: imageUri }} style={styles.photo} />}
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text style={styles.name}>{name}</Text>
          {isRepresentative && <Text style={styles.badge}>{t('RM_MERCHANTKIOSKPREVIEW_JSX_46CFE343')}</Text>}
          <Text style={styles.price}>{priceText(unitPrice)}</Text>
        </View>
        {!!description && (
          <Text numberOfLines={2} style={managementStyles.text}>
            {description}
          </Text>
        )}
      </View>
    </View>
  );
}

/**
 * Read by the styles below when the module is evaluated, so it can't move beneath them.
 */
const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: { padding: spacing.lg },
  edit: { paddingHorizontal: spacing.md },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.md },
  shop: { flexGrow: 1, flexShrink: 1, flexBasis: 140 },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderColor: colors.border,
  },
  photo: { width: 48, height: 48, borderRadius: 12 },
  texts: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 1,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 18,
    fontWeight: '700',
    color: colors.accentText,
    backgroundColor: colors.brandSurface,
  },
  name: { flexShrink: 1, minWidth: 0, fontSize: 17, lineHeight: 24, fontWeight: '700', color: colors.ink },
  // At the end of its line, also where a long name has left none for it.
  price: { marginLeft: 'auto', fontSize: 17, lineHeight: 24, fontWeight: '700', color: colors.ink },
});
