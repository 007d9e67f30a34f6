import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { wonText } from '@/core/values/money';
import { RadioRow } from '@/eventForm/components/RadioRow';
import { isAboutAnyDish, sellsNewProduct } from '@/eventForm/offer/offerSubject';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { useForm } from '@/eventForm/useForm';
import type { MiniHomeMenuItem } from '@/menu/miniHome';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { pressDish } from './pressDish';

interface ApprovedMenuCardProps {
  menus: MiniHomeMenuItem[];
  /** The menu that the event is about. */
  current: MiniHomeMenuItem | null;
  productName: string;
  onChange: () => void;
  /** Told where the title had to follow. */
  onRetitled: (text: string) => void;
}

/** The approved menu that the event is about, and the others in its place. */
export function ApprovedMenuCard({ menus, current, productName, onChange, onRetitled }: ApprovedMenuCardProps) {
  const [isPicking, setIsPicking] = useState(false);
  const pick = (menu: MiniHomeMenuItem) => {
    if (!pressDish(menu, onRetitled)) return;
    setIsPicking(false);
    onChange();
  };
  const form = useForm();
  const { kioskConfirmedRegularPrice: sold, isExceptProduct: isNews } = form;
  const isNew = sellsNewProduct(form);
  const isOpen = !isNews && isAboutAnyDish(form);
  // The kiosk may have changed since the registration got its menu along.
  const unitPrice = sold ?? current?.unitPrice ?? 0;
  const price = unitPrice > 0 ? `${wonText(unitPrice)} · ` : '';
  return (
    <View style={pageStyles.card}>
      <Text style={pageStyles.cardTitle}>{isNew ? '이벤트 메뉴' : '승인된 대표 메뉴'}</Text>
      {isNews || isOpen ? (
        <Text style={pageStyles.hint}>
          {isOpen
            ? '어느 메뉴의 혜택인지 골라 주세요. 다음 단계에서 고르셔도 돼요.'
            : '지금은 메뉴를 팔지 않고 소식만 알려요. 메뉴를 고르면 다시 판매 이벤트가 돼요.'}
        </Text>
      ) : (
        <View style={styles.menu}>
          {!isNew && <Icon name="check-circle" color={EVENT_ADD_UI.primary} />}
          <View style={styles.texts}>
            <Text numberOfLines={1} style={pageStyles.optionTitle}>
              {productName}
            </Text>
            <Text style={styles.price}>{isNew ? '키오스크에 없는 메뉴' : `${price}키오스크에서 확인한 메뉴`}</Text>
          </View>
          {!isNew && <Text style={pageStyles.badge}>승인됨</Text>}
        </View>
      )}
      <LineButton
        text={isPicking ? '메뉴 선택 닫기' : isNews || isOpen ? '대표 메뉴 고르기' : '대표 메뉴 바꾸기'}
        aria-expanded={isPicking}
        style={styles.change}
        onPress={() => setIsPicking(!isPicking)}
      />
      {isPicking && (
        <View>
          <Text style={pageStyles.hint}>이벤트를 진행할 승인 메뉴를 선택해 주세요.</Text>
          {menus.length > 1 ? (
            <View accessibilityRole="radiogroup" accessibilityLabel="승인 메뉴">
              {menus.map((menu, index) => (
                <MenuRow
                  key={menu.id}
                  name={menu.name || `메뉴 ${index + 1}`}
                  price={menu.unitPrice}
                  isChosen={!isNews && !isNew && menu.id === current?.id}
                  onPress={() => pick(menu)}
                />
              ))}
            </View>
          ) : (
            <Text style={pageStyles.hint}>키오스크에 승인된 다른 메뉴가 없습니다.</Text>
          )}
        </View>
      )}
    </View>
  );
}

interface MenuRowProps {
  name: string;
  price: number | null;
  isChosen: boolean;
  onPress: () => void;
}

function MenuRow({ name, price, isChosen, onPress }: MenuRowProps) {
  const told = price === null ? '가격 확인 필요' : wonText(price);
  return (
    <RadioRow name={`${name}, ${told}`} isChosen={isChosen} style={styles.row} onPress={onPress}>
      <View style={styles.texts}>
        <Text style={pageStyles.optionTitle}>{name}</Text>
        <Text style={styles.price}>{told}</Text>
      </View>
      <Text style={styles.choice}>{isChosen ? '선택됨' : '선택'}</Text>
    </RadioRow>
  );
}

const styles = StyleSheet.create({
  change: { marginTop: 12 },
  choice: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  menu: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 12 },
  texts: { flex: 1 },
  price: { fontSize: 13, lineHeight: 19, color: EVENT_ADD_UI.muted },
  row: {
    minHeight: 56,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: EVENT_ADD_UI.border,
  },
});
