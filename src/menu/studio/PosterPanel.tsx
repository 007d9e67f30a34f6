/*
 * Draws a dark strip over the bottom of its parent with a title, price, feature line and badge.
 * Title, price and feature are each chosen separately, so a caption that lacks one of them still
 * shows the menu item's value there. The badge and the line about AI come from the caption alone.
 */
import { StyleSheet, View } from 'react-native';
import { wonText } from '@/core/values/money';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { CaptionMenuItem } from './captionTexts';
import type { MenuCaption } from './menuCaption';

interface PosterPanelProps {
  caption: MenuCaption | null;
  menuItem: CaptionMenuItem | undefined;
}

/** What a poster says, across the foot of its picture: the menu's own words until the caption has come. */
export function PosterPanel({ caption, menuItem }: PosterPanelProps) {
  // `||` rather than `??`, so that an empty text in the caption also gives way to the menu item.
  const title = caption?.title || menuItem?.name;
  // The caption's price is finished text, while the item's is a number that `wonText` turns into
  // words. An item price of 0 stays 0 here, and the check below then leaves the line out.
  const price = caption?.price || (menuItem?.price && wonText(menuItem.price));
  const feature = caption?.feature || menuItem?.menuFeature;
  return (
    <View style={styles.panel}>
      <View style={styles.top}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {caption?.promotionBadge ? <Text style={styles.badge}>{caption.promotionBadge}</Text> : null}
      </View>
      {price ? <Text style={styles.price}>{price}</Text> : null}
      {feature ? (
        <Text numberOfLines={2} style={styles.feature}>
          {feature}
        </Text>
      ) : null}
      {caption?.generated && <Text style={styles.maker}>✨ AI 자동 생성</Text>}
    </View>
  );
}

const { spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.md,
    backgroundColor: 'rgba(0, 0, 0, 0.68)',
  },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  title: { flexShrink: 1, fontSize: 18, lineHeight: 26, fontWeight: '800', color: '#fff' },
  badge: {
    paddingVertical: 2,
    paddingHorizontal: 10,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '800',
    color: '#fff',
    backgroundColor: QUILLORA_TOKENS.colors.accent,
  },
  price: { fontSize: 16, lineHeight: 23, fontWeight: '800', color: '#FFD700' },
  feature: { fontSize: 13, lineHeight: 18, color: '#fff' },
  maker: { fontSize: 11, lineHeight: 16, fontStyle: 'italic', color: '#D8DBE7' },
});
