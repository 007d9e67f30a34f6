/*
 * Draws a candidate's promotion as a portrait beside a few lines of text, in a compact, a roomy or
 * a preview form. The flags worked out at the top decide which buttons exist, and the text then
 * keeps clear of them. Directions appear as a small chip on a compact card and as a row of actions
 * on a roomy one. The buttons are handed to the frame apart from the content, so pressing them is
 * separate from opening the card. The card holds no state; presses go to the caller or to the
 * visit helpers.
 */
import { StyleSheet, View } from 'react-native';
import { canOpenVisitDirections, openVisitDirections } from '@/location/visitTarget';
import { CardFrame } from '@/ui/controls/CardFrame';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { AuthorMark } from '../candidates/AuthorMark';
import type { ElectionEventCard as Candidacy } from '../candidates/normalizeElectionRowToEventCard';
import { visitTargetOf } from '../visitTargetOf';
import { CardHeart } from './CardHeart';
import type { ListCardContent } from './cardText';
import { EventPicture } from './EventPicture';
import { EventVisitActionRow } from './EventVisitActionRow';
import { resolveRewardEventFallbackEmoji } from './resolveRewardEventFallbackEmoji';

interface ElectionEventCardProps {
  item: Candidacy;
  content: ListCardContent;
  /** Takes less room, as among the events of shops. */
  isCompact: boolean;
  /** A registration that isn't sent yet says all it has. */
  isPreview: boolean;
  /** A word on why the promotion stands in its list. */
  sortContextLabel?: string | null;
  /**
   * Also takes away the ways to the office, while the heart stays visible but can't be pressed.
   */
  disabled?: boolean;
  onPress: () => void;
  /**
   * Required here, so whether the heart shows depends on the record alone.
   */
  onFavorite: () => void;
}

/** The promotion of a candidate. It sells nothing, so it tells no price. */
export function ElectionEventCard({ item, content, isCompact, isPreview, disabled, ...props }: ElectionEventCardProps) {
  const target = visitTargetOf(item);
  // Without an office there is nowhere to go, so neither the chip nor the action row is offered.
  const hasWays = item.hasOffice && !disabled;
  // The chip needs a target that directions can be opened for. The roomy card leaves that check to
  // its action row, which may still offer a phone call.
  const hasChip = isCompact && hasWays && canOpenVisitDirections(target);
  const hasHeart = item.isFavor !== null;
  // A promotion may lead with what it promises.
  const name = content.headline !== item.candidateName && item.candidateName;
  // The chip takes up 10 to 38 from the top. With it the heart gets 58 and its touch area starts
  // at 47, below the chip; at its usual place it would start at 1 and lie over it.
  const buttons = (
    <>
      {hasChip && (
        <HighlightPressable
          highlightColor="#ECEEF2"
          opacity={0.6}
          hitSlop={10}
          style={styles.chip}
          onPress={() => void openVisitDirections(target)}
        >
          <Text style={styles.chipText}>길찾기</Text>
        </HighlightPressable>
      )}
      {hasHeart && (
        <CardHeart
          isFavor={item.isFavor === true}
          top={hasChip ? 58 : undefined}
          disabled={disabled}
          onPress={props.onFavorite}
        />
      )}
      {!isCompact && hasWays && (
        <View style={styles.actions}>
          <EventVisitActionRow item={target} />
        </View>
      )}
    </>
  );
  // The first line joins what there is of name, party and context; a name that already serves as
  // the headline is false here and drops out. The chip's wider margin wins over the heart's on
  // that line, while the headline lower down only has to clear the heart. A preview lifts the
  // headline's limit, otherwise it is 3 lines when compact and 2 when roomy.
  return (
    <CardFrame
      disabled={disabled}
      highlightColor="#F4F4F4"
      style={styles.surface}
      onPress={props.onPress}
      buttons={buttons}
    >
      <Portrait item={item} isCompact={isCompact} />
      <View style={styles.text}>
        <Text numberOfLines={2} style={[styles.party, hasChip ? styles.besideChip : hasHeart && styles.besideHeart]}>
          {[name, item.businessName, props.sortContextLabel].filter(Boolean).join(' · ')}
        </Text>
        <Text
          numberOfLines={isPreview ? undefined : isCompact ? 3 : 2}
          style={[styles.headline, hasHeart && styles.besideHeart]}
        >
          {content.headline}
        </Text>
        {isPreview && <PreviewLines item={item} period={content.dateRange} />}
        {!isPreview && !isCompact && (
          <Text numberOfLines={2} style={styles.line}>
            {item.standsFor}
          </Text>
        )}
        {!isPreview && !isCompact && Boolean(item.candidacy?.election) && (
          <Text numberOfLines={1} style={styles.line}>
            {item.candidacy?.election}
          </Text>
        )}
        {!isPreview && !isCompact && <AuthorMark author={item.hasOffice ? 'candidate' : 'commission'} />}
        {!isPreview && (
          <Text numberOfLines={1} style={styles.line}>
            {content.dateRange}
          </Text>
        )}
      </View>
    </CardFrame>
  );
}

interface PreviewLinesProps {
  item: Candidacy;
  period: string;
}

/**
 * The period needs both dates, as a registration may still lack one; the other forms print the
 * prepared range without this check.
 */
const PreviewLines = ({ item: { copywrite, startDate, endDate }, period }: PreviewLinesProps) => (
  <>
    <Text numberOfLines={3} style={styles.line}>
      {copywrite}
    </Text>
    {startDate !== '' && endDate !== '' && <Text style={styles.line}>{`홍보 기간 ${period}`}</Text>}
  </>
);

/**
 * The circle is given twice because the picture's style doesn't reach what is shown in its place.
 * Half the size as radius makes it round: 28 for 56, 36 for 72.
 */
function Portrait({ item, isCompact }: { item: Candidacy; isCompact: boolean }) {
  const size = isCompact ? 56 : 72;
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <EventPicture address={item.cover.address} cacheKey={item.coverKey} style={circle}>
      <View style={[circle, styles.noPicture]}>
        <Text allowFontScaling={false} style={isCompact ? styles.emoji : styles.largeEmoji}>
          {resolveRewardEventFallbackEmoji(item)}
        </Text>
      </View>
    </EventPicture>
  );
}

/**
 * The least height of 92 makes room for the chip with the heart under it, which ends at 47 + 44 =
 * 91. A compact portrait with its padding would need just 80.
 */
const styles = StyleSheet.create({
  surface: { flexDirection: 'row', gap: 14, minHeight: 92, padding: 12 },
  noPicture: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFF3E4' },
  emoji: { fontSize: 24, lineHeight: 32 },
  largeEmoji: { fontSize: 30, lineHeight: 40 },
  text: { flex: 1 },
  party: { fontSize: 13, lineHeight: 18, fontWeight: '600', color: RM_PREMIUM.textSecondary },
  besideChip: { marginRight: 72 },
  besideHeart: { marginRight: 32 },
  headline: {
    marginTop: 2,
    fontSize: 16,
    lineHeight: 22,
    fontWeight: '700',
    letterSpacing: -0.3,
    color: RM_PREMIUM.textPrimary,
  },
  line: { marginTop: 4, fontSize: 13, lineHeight: 18, color: RM_PREMIUM.textSecondary },
  chip: {
    position: 'absolute',
    top: 10,
    right: 12,
    justifyContent: 'center',
    height: 28,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: '#E5E7EB',
    borderRadius: 14,
    backgroundColor: '#fff',
  },
  chipText: { fontSize: 13, lineHeight: 18, fontWeight: '700', color: '#4A4F57' },
  actions: { paddingHorizontal: 12, paddingBottom: 12 },
});
