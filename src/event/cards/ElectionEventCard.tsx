import { StyleSheet, View } from 'react-native';
import { firstPresent, readText } from '@/core/values/read';
import { canOpenVisitDirections, openVisitDirections } from '@/location/visitTarget';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import type { ElectionEventCard as Candidacy } from '../candidates/normalizeElectionRowToEventCard';
import { resolveDorvaineCardImageSource } from '../candidates/pilotCandidate';
import { getFirstDisplayableImageUri, resolveElectionCardImageCandidates } from '../eventImages';
import { eventIdOf } from '../eventKind';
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
  /** A word on how the list is ordered; the compact card has a line for it. */
  sortContextLabel?: string | null;
  disabled?: boolean;
  onPress: () => void;
  onFavorite: () => void;
}

/** The promotion of a candidate. It sells nothing, so it tells no price. */
export function ElectionEventCard({ item, content, isCompact, disabled, ...props }: ElectionEventCardProps) {
  const isPreview = Boolean(item.__previewDraft);
  const hasChip = isCompact && !disabled && canOpenVisitDirections(item);
  const hasHeart = item.isFavor !== undefined;
  return (
    <View style={styles.card}>
      <HighlightPressable disabled={disabled} highlightColor="#F4F4F4" style={styles.surface} onPress={props.onPress}>
        <Portrait item={item} isCompact={isCompact} />
        <View style={styles.text}>
          <Text numberOfLines={1} style={[styles.party, hasChip ? styles.besideChip : hasHeart && styles.besideHeart]}>
            {item.ad_business_name}
          </Text>
          {isCompact && props.sortContextLabel && (
            <Text allowFontScaling={false} numberOfLines={1} style={styles.line}>
              {props.sortContextLabel}
            </Text>
          )}
          <Text
            numberOfLines={isPreview ? undefined : isCompact ? 3 : 2}
            style={[styles.headline, hasHeart && styles.besideHeart]}
          >
            {content.headline}
          </Text>
          {isPreview && <PreviewLines item={item} />}
          {!item.__hideDateRange && (
            <Text numberOfLines={isPreview ? undefined : 1} style={styles.line}>
              {isPreview ? `이벤트 기간 ${content.dateRange}` : content.dateRange}
            </Text>
          )}
        </View>
      </HighlightPressable>
      {hasChip && (
        <HighlightPressable
          highlightColor="#ECEEF2"
          opacity={0.6}
          hitSlop={10}
          style={styles.chip}
          onPress={() => void openVisitDirections(item)}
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
      {!isCompact && !disabled && (
        <View style={styles.actions}>
          <EventVisitActionRow item={item} />
        </View>
      )}
    </View>
  );
}

function PreviewLines({ item: { rm_copywrite, rm_product_name } }: { item: Candidacy }) {
  return (
    <>
      <Text numberOfLines={3} style={styles.line}>
        {rm_copywrite}
      </Text>
      {rm_product_name !== rm_copywrite && <Text style={styles.line}>{rm_product_name}</Text>}
    </>
  );
}

/** Changes with the promotion: a candidate's new photo often takes the address of the old one. */
const cacheKeyOf = (item: Candidacy) =>
  readText(item, '__electionCardCacheKey') ||
  [eventIdOf(item), item.candidateName, firstPresent(item, 'updated_at', 'timestamp', 'election_approved_at')].join(
    '_',
  );

function Portrait({ item, isCompact }: { item: Candidacy; isCompact: boolean }) {
  const size = isCompact ? 56 : 72;
  const circle = { width: size, height: size, borderRadius: size / 2 };
  const address =
    resolveDorvaineCardImageSource(item) ?? getFirstDisplayableImageUri(resolveElectionCardImageCandidates(item));
  return (
    <EventPicture address={address} cacheKey={cacheKeyOf(item)} style={circle}>
      <View style={[circle, styles.noPicture]}>
        <Text allowFontScaling={false} style={isCompact ? styles.emoji : styles.largeEmoji}>
          {resolveRewardEventFallbackEmoji(item)}
        </Text>
      </View>
    </EventPicture>
  );
}

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: RM_PREMIUM.borderSubtle,
    borderRadius: 18,
    backgroundColor: RM_PREMIUM.cardBg,
  },
  surface: { flexGrow: 1, flexDirection: 'row', gap: 14, minHeight: 92, padding: 12 },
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
