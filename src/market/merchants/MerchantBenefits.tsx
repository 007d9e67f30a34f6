/*
 * Draws the benefit card of a shop in one of two forms. resolveMerchantDetailBenefitBlock turns
 * the row into a block whose mode decides: a registered shop lists its benefits, any other gets a
 * headline, a request to the owner and two ticked lists. The wording comes from the block, so this
 * code only lays it out.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { resolveMerchantDetailBenefitBlock } from './merchantDisplay';
import type { MerchantDiscoveryRow } from './merchantRow';

/** What a partner offers, or what a shop that isn't one could. */
export function MerchantBenefits({ shop }: { shop: MerchantDiscoveryRow }) {
  // The mode also tells TypeScript which fields the block has: benefits can be read only after the
  // check for "registered", the owner's texts only in the other branch. The text of a benefit is
  // its React key, so it must be unique within the list.
  const block = resolveMerchantDetailBenefitBlock(shop);
  return (
    <View style={styles.card}>
      <Text style={[styles.pill, block.mode === 'registered' && styles.partnerPill]}>{block.statusLabel}</Text>
      {block.mode === 'registered' ? (
        block.benefits.map((benefit) => (
          <Text key={benefit} style={styles.benefit}>
            {benefit}
          </Text>
        ))
      ) : (
        <>
          <Text style={styles.headline}>{block.headline}</Text>
          <Text style={styles.muted}>{block.noBenefit}</Text>
          <Text style={styles.title}>{block.ownerRequestTitle}</Text>
          <Text style={styles.text}>{block.ownerRequestBody}</Text>
          <Text style={styles.title}>{block.upsellTitle}</Text>
          <Ticked items={block.upsellItems} />
          <View style={styles.hint}>
            <Text style={styles.text}>{block.userHint}</Text>
            <Ticked items={block.userBenefits} />
          </View>
        </>
      )}
    </View>
  );
}

/**
 * Returns the lines without a View around them, so they become children of whatever holds the
 * list: in the card its gap sets them apart, in the hint they stand close together. Here too the
 * text is the key and must not occur twice in one list.
 */
const Ticked = ({ items }: { items: string[] }) =>
  items.map((item) => (
    <Text key={item} style={styles.text}>
      ✔ {item}
    </Text>
  ));

/**
 * The pill needs alignSelf, or it would stretch across the card, and overflow, or iOS may draw the
 * background of a Text past its round corners. partnerPill replaces only the two colours, so it
 * has to come after pill in the style array.
 */
const styles = StyleSheet.create({
  card: {
    gap: 4,
    padding: 20,
    borderWidth: 1,
    borderColor: RM_PREMIUM.borderSubtle,
    borderRadius: 18,
    backgroundColor: RM_PREMIUM.pageBg,
  },
  pill: {
    alignSelf: 'flex-start',
    overflow: 'hidden',
    marginBottom: 8,
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderRadius: 14,
    backgroundColor: '#E9ECF1',
    fontSize: 13,
    lineHeight: 18,
    fontWeight: '700',
    color: '#3F4756',
  },
  partnerPill: { backgroundColor: QUILLORA_TOKENS.colors.brandTint, color: QUILLORA_TOKENS.colors.accentText },
  benefit: { fontSize: 17, lineHeight: 28, fontWeight: '700', color: RM_PREMIUM.accent },
  headline: { fontSize: 18, lineHeight: 26, fontWeight: '800', color: RM_PREMIUM.textPrimary },
  muted: { fontSize: 15, lineHeight: 23, color: RM_PREMIUM.textSecondary },
  title: { marginTop: 12, fontSize: 15, lineHeight: 23, fontWeight: '800', color: RM_PREMIUM.textPrimary },
  text: { fontSize: 15, lineHeight: 23, color: '#4A4F57' },
  hint: { marginTop: 14, paddingTop: 14, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#D9DDE3' },
});
