/*
 * Lays out a whole shop page for its merchant and its customers alike, from the title over the
 * grid of dishes to the ways to the shop. The page itself belongs to the parent: edits go up
 * through `change` as functions of the page and come back as a new `page`. Only the quantities
 * live here; the cards change them through `count`, and the order bar reads them. `isOwner`
 * decides whether the editing handlers are handed down at all.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { tell } from '@/core/notice';
import { ChipRow } from '@/ui/controls/ChipRow';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { PrimaryCTA } from '@/ui/workspaceKit/PrimaryCTA';
import { type Cart, updateQuantity } from '../customer/cart';
import type { WayBack } from '../routeParams';
import { ItemCard } from './ItemCard';
import { NoMenu } from './NoMenu';
import { OrderBar } from './OrderBar';
import { ShopInformation } from './ShopInformation';
import { ShopTitle } from './ShopTitle';
import { type ShopPage, withItem } from './shopPage';
import { getMiniHomeTemplate, MINI_HOME_TEMPLATES } from './templates';
import { useEventStart } from './useEventStart';
import { useItemPictures } from './useItemPictures';

interface ShopPageContentProps {
  page: ShopPage;
  /**
   * Takes a function instead of a finished page, so that an edit builds on the page it is given
   * and not on the one its handler was rendered with.
   */
  change: (next: (page: ShopPage) => ShopPage) => void;
  /** Only the merchant changes the page. */
  isOwner: boolean;
  /**
   * Goes straight to the title card, which shows it beside the edit button and thus to the
   * merchant alone.
   */
  isSaved: boolean;
  back: WayBack;
}

/**
 * In window width: at 767 a row holds two cells of 50%, from 768 on four of 25%.
 */
const WIDE = 768;
const TEMPLATES = MINI_HOME_TEMPLATES.map(({ key, label }) => ({ tag: key, name: label }));

export function ShopPageContent({ page, change, isOwner, isSaved, back }: ShopPageContentProps) {
  const { width } = useWindowDimensions();
  // Keyed by the place of a dish in `menuItems`, not by its id; a place without an entry counts as
  // 0.
  const [quantities, setQuantities] = useState<Cart>({});
  const pictures = useItemPictures(page, change, isOwner);
  // `isGoingOn` blocks the continue button, which is there only while `back.returnTo` is set.
  const { goOn, isGoingOn, startWithItem } = useEventStart(page, back);
  const template = getMiniHomeTemplate(page.categoryKey);
  const { menuItems } = page;

  // A step that `updateQuantity` answers with nothing leaves the cart as it was and brings the
  // notice instead. The check of `item` covers a place that the menu doesn't have.
  const count = (place: number, step: 1 | -1) => {
    const item = menuItems[place];
    const next = item && updateQuantity(quantities, place, step, item);
    if (next) setQuantities(next);
    else void tell('', t('MINIHOME_STOCK_EXCEED'));
  };

  // Without dishes there is neither grid nor order bar, and only the merchant gets `NoMenu` in
  // their place.
  return (
    <>
      <ShopTitle page={page} isSaved={isSaved} onChange={isOwner ? change : undefined} />
      {isOwner && (
        <View style={styles.toEdge}>
          <ChipRow
            chips={TEMPLATES}
            chosen={template.key}
            label="업종"
            onChoose={(categoryKey) => change((now) => ({ ...now, categoryKey }))}
          />
        </View>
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
                isDrawn={pictures.isDrawn(item)}
                editing={
                  isOwner
                    ? {
                        // Edits find their dish by id, unlike the quantities, which go by place.
                        onChange: (changes) => change((now) => withItem(now, item.id, changes)),
                        onPicture: () => void pictures.changePicture(item),
                        onDraw: () => void pictures.generateMenuImage(item),
                        onStartEvent: () => void startWithItem(item),
                      }
                    : undefined
                }
              />
            </View>
          ))}
        </View>
      )}
      {menuItems.length === 0 && isOwner && <NoMenu back={back} />}
      {menuItems.length > 0 && <OrderBar page={page} quantities={quantities} />}
      {back.returnTo && (
        <PrimaryCTA label={t('KIOSK_EVENT_CONTINUE')} disabled={isGoingOn} onPress={() => void goOn()} />
      )}
      <ShopInformation page={page} isOwner={isOwner} />
    </>
  );
}

const { layout, spacing } = QUILLORA_TOKENS;

/**
 * The negative margin of `toEdge` widens the chip row by one gutter on either side.
 */
const styles = StyleSheet.create({
  toEdge: { marginHorizontal: -layout.gutter },
  // The cells bring half of every gap, those at the edge as well.
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -spacing.sm },
});
