/*
 * Sums up what the customer has counted and leads to the shop by whichever contact the page
 * offers. The sum is worked out anew on each render from the menu and the cart, so nothing here
 * has to be kept in step. With an empty cart the button goes straight to `contactShop`; otherwise
 * `finalizeOrder` first explains that nothing has been ordered yet.
 */
import { StyleSheet, View } from 'react-native';
import { ask, tell } from '@/core/notice';
import { priceText } from '@/menu/menuPrice';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import type { Cart } from '../customer/cart';
import { contactShop } from './contactShop';
import { contactOf, totalOf } from './shopOrder';
import type { ShopPage } from './shopPage';

const CONTACT = {
  homepage: '홈페이지에서 주문하기',
  phone: '전화로 주문하기',
  chat: '채팅으로 문의하기',
  none: '확인',
};

/** What has been counted so far, and the way to the shop with it. */
export function OrderBar({ page, quantities }: { page: ShopPage; quantities: Cart }) {
  // Null stands for a sum that can't be given because a counted item has no price; `finalizeOrder`
  // then adds a line asking the customer to check with the shop.
  const total = totalOf(page.menuItems, quantities);
  const sum = priceText(total);

  const finalizeOrder = async () => {
    // The shop doesn't know of the order yet: the customer has to call or write to it.
    const open = total === null ? '\n가격이 정해지지 않은 메뉴는 매장에 확인해 주세요.' : '';
    const message = `합계 ${sum}${open}\n아직 접수된 주문이 아니에요. 매장에 연락해 주문을 마쳐 주세요.`;
    // Looked up before asking, since it decides both the label of the second button and whether
    // there is a question at all: with 'none' the customer only gets the message.
    const contact = contactOf(page);
    if (contact === 'none') return tell(t('RM_MINIHOMEPAGE_1B9E6961'), message);
    // The order matters: the answer is compared with 1, the place of the contact button. Swapping
    // the two would contact the shop on "닫기".
    const buttons = [{ text: '닫기', style: 'cancel' as const }, { text: CONTACT[contact] }];
    if ((await ask(t('RM_MINIHOMEPAGE_1B9E6961'), message, buttons)) === 1) await contactShop(page);
  };

  return (
    <View style={styles.bar}>
      <View style={styles.sum}>
        <Text style={styles.label}>{t('RM_MINIHOMEPAGE_C1C127D6')}</Text>
        <Text aria-live="polite" style={styles.total}>
          {sum}
        </Text>
      </View>
      <PrimaryCTA
        label={t('RM_MINIHOMEPAGE_D0D3B9F5')}
        onPress={() => void (Object.keys(quantities).length > 0 ? finalizeOrder() : contactShop(page))}
      />
    </View>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
    padding: spacing.lg,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  sum: { flexGrow: 1 },
  label: { fontSize: 14, lineHeight: 20, color: colors.secondary },
  total: { fontSize: 22, lineHeight: 30, fontWeight: '900', color: colors.ink },
});
