import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { tell } from '@/core/notice';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import type { WayBack } from '../routes';
import { Chips } from './Chips';
import { ItemCard } from './ItemCard';
import { OrderBar } from './OrderBar';
import { ShopInformation } from './ShopInformation';
import { ShopTitle } from './ShopTitle';
import { type Quantities, updateQuantity } from './shopOrder';
import { type ShopPage, withItemAt } from './shopPage';
import { getMiniHomeTemplate, MINI_HOME_TEMPLATES } from './templates';
import { useEventStart } from './useEventStart';
import { useItemPictures } from './useItemPictures';

interface ShopPageContentProps {
  page: ShopPage;
  change: (next: (page: ShopPage) => ShopPage) => void;
  /** Only the merchant changes the page. */
  isOwner: boolean;
  isSaved: boolean;
  back: WayBack;
}

const WIDE = 768;

export function ShopPageContent({ page, change, isOwner, isSaved, back }: ShopPageContentProps) {
  const { width } = useWindowDimensions();
  const [quantities, setQuantities] = useState<Quantities>({});
  const pictures = useItemPictures(page, change);
  const { goOn, isGoingOn, startWithItem } = useEventStart(page, back);
  const template = getMiniHomeTemplate(page.categoryKey);
  const { menuItems } = page;

  const count = (place: number, step: 1 | -1) => {
    const item = menuItems[place];
    const next = item && updateQuantity(quantities, place, step, item);
    if (next) setQuantities(next);
    else void tell('', t('MINIHOME_STOCK_EXCEED'));
  };

  return (
    <>
      <ShopTitle page={page} isSaved={isSaved} onChange={isOwner ? change : undefined} />
      {isOwner && (
        <Chips
          chips={MINI_HOME_TEMPLATES}
          chosen={template.key}
          onChoose={(categoryKey) => change((now) => ({ ...now, categoryKey }))}
        />
      )}
      {menuItems.length > 0 && (
        <View style={styles.grid}>
          {menuItems.map((item, place) => (
            <View key={item.id} style={{ width: width < WIDE ? '50%' : '25%', padding: spacing.sm }}>
              <ItemCard
                item={item}
                page={page}
                qty={quantities[place] ?? 0}
                onCount={(step) => count(place, step)}
                isDrawn={pictures.isDrawn(place)}
                editing={
                  isOwner
                    ? {
                        onChange: (changes) => change((now) => withItemAt(now, place, changes)),
                        onPicture: () => void pictures.changePicture(place),
                        onDraw: () => void pictures.generateMenuImage(place),
                        onStartEvent: () => void startWithItem(item),
                      }
                    : undefined
                }
              />
            </View>
          ))}
        </View>
      )}
      {menuItems.length > 0 && <OrderBar page={page} quantities={quantities} />}
      {back.returnTo && (
        <PrimaryCTA label={t('KIOSK_EVENT_CONTINUE')} disabled={isGoingOn} onPress={() => void goOn()} />
      )}
      <ShopInformation page={page} isOwner={isOwner} />
    </>
  );
}

const { spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  // The cells bring half of every gap, those at the edge as well.
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -spacing.sm },
});
