/*
 * Draws one feed entry as a round sign with texts beside it. Whether a press handler is given
 * decides two things together: the wrapper, pressable or plain, and whether the texts are cut
 * short. The wording comes from the text helpers, so this code only lays it out.
 */
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';
import { MARKETPLACE_LAYOUT } from '@/ui/theme/marketplaceLayout';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { CommonRegionItem, RegionFeedType } from './commonRegionItem';
import { detailLines, metaLine } from './feedCardTexts';

/**
 * Being a record over the feed types, it fails to compile when a new type has no sign. The sign is
 * drawn only where the entry has no picture.
 */
const SIGNS: Record<RegionFeedType, string> = {
  public_representative: '🏛️',
  public_policy: '📋',
  notice: '📢',
  local_event: '📅',
  local_news: '📍',
  incentive_event: '📍',
};

interface RegionCommunicationFeedCardProps {
  item: CommonRegionItem;
  /** Official information leads nowhere: all of it has to stand here. */
  onPress?: () => void;
}

export function RegionCommunicationFeedCard({ item, onPress }: RegionCommunicationFeedCardProps) {
  // An event of type local_event 0.35 km away, hosted by 문화원 and without a picture note, reads "도보
  // 350m · 지역행사 · 문화원".
  const meta = metaLine(item);
  // Without a handler, numberOfLines becomes undefined and the title and details run to their full
  // length; with one they stop at two lines and one. An empty party colour leaves the ring out.
  // The detail lines are already free of duplicates, so each can be its own key.
  const content = (
    <>
      <View style={[styles.sign, item.partyColor !== '' && { borderWidth: 2, borderColor: item.partyColor }]}>
        {item.imageUrl ? (
          <Picture source={item.imageUrl} cachePolicy="memory-disk" contentFit="cover" style={styles.photo} />
        ) : (
          <Text style={styles.emoji}>{SIGNS[item.type]}</Text>
        )}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={onPress && 2} style={styles.title}>
          {item.title}
        </Text>
        {meta !== '' && (
          <Text numberOfLines={1} style={styles.meta}>
            {meta}
          </Text>
        )}
        {detailLines(item).map((line) => (
          <Text key={line} numberOfLines={onPress && 1} style={styles.line}>
            {line}
          </Text>
        ))}
      </View>
    </>
  );
  // A plain view, so an entry that leads nowhere doesn't answer to touch.
  if (!onPress) return <View style={styles.card}>{content}</View>;
  return (
    <HighlightPressable highlightColor={colors.brandSurface} style={styles.card} onPress={onPress}>
      {content}
    </HighlightPressable>
  );
}

const { colors } = QUILLORA_TOKENS;
const { CARD_IMAGE_SIZE, CARD_PADDING_V, CARD_IMAGE_GAP, CARD_DIVIDER, CARD_TITLE_SIZE, MUTED_TEXT } =
  MARKETPLACE_LAYOUT;

/**
 * Half the picture size as radius makes the sign a circle, and the hidden overflow clips a square
 * photo to it.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: CARD_IMAGE_GAP,
    paddingVertical: CARD_PADDING_V,
    borderBottomWidth: 1,
    borderBottomColor: CARD_DIVIDER,
  },
  sign: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    width: CARD_IMAGE_SIZE,
    height: CARD_IMAGE_SIZE,
    borderRadius: CARD_IMAGE_SIZE / 2,
    backgroundColor: colors.brandSurface,
  },
  photo: { width: '100%', height: '100%' },
  emoji: { fontSize: 26, lineHeight: 36 },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: CARD_TITLE_SIZE, lineHeight: 26, fontWeight: '800', color: colors.ink },
  meta: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.accent },
  line: { fontSize: 15, lineHeight: 22, color: MUTED_TEXT },
});
