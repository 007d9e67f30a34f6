/*
 * Looks up the shop and offers its present address for the event in one press. Nothing is shown
 * unless the shop has an address and a coordinate and the address differs from the event's.
 */
import { StyleSheet, View } from 'react-native';
import { findShop } from '@/advertiser/profile/findShop';
import { useAnswer } from '@/core/loading';
import type { ShopAddress } from '@/eventForm/shop/ShopAddressField';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';

interface MovedShopAddressProps {
  adress: string;
  isLocating: boolean;
  onChange: (address: ShopAddress) => void;
}

/** Offers where the shop is by now to an event that still names another address. */
export function MovedShopAddress({ adress, isLocating, onChange }: MovedShopAddressProps) {
  // A failed lookup counts as no shop: the offer stays away and the rest of the page can still be
  // used.
  const [shop] = useAnswer('shop', () => findShop().catch(() => null));
  // Only the main address is compared, so a shop that merely moved from one floor to another in
  // the same building gets no offer here.
  if (!shop?.address || !shop.coordinate || shop.address === adress) return null;
  const { address, detailAddress, coordinate } = shop;
  return (
    <View style={styles.offer}>
      <Text style={pageStyles.optionText}>
        {`지금 매장 주소: ${[address, detailAddress].filter(Boolean).join(', ')}`}
      </Text>
      <LineButton
        text="지금 매장 주소로 바꾸기"
        disabled={isLocating}
        onPress={() => onChange({ adress: address, detailAdress: detailAddress, coordinate })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ offer: { gap: 8 } });
