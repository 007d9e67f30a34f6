/*
 * Draws the event that is being registered as a list card. The settled form becomes a preview
 * record, and that becomes the event model which the full card, its one-line form and the name of
 * the list all share. On a low screen a card with content shrinks to the line, and a press on it
 * opens the full card beneath.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAtomValue } from '@/core/atoms/hooks';
import { EventPicture } from '@/event/cards/EventPicture';
import { PriceLine } from '@/event/cards/Price';
import { RewardMarketColumnEvent } from '@/event/cards/RewardMarketColumnEvent';
import type { EventPageModel } from '@/event/eventRecord';
import { lastParamsState } from '@/eventForm/routeParams';
import { useSettledForm } from '@/eventForm/useForm';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { WORKFLOW_CONTENT_MAX_WIDTH } from '@/ui/workflow/inset';
import { buildEventAddListPreviewItem } from '../preview/previewCard';
import { previewOf } from '../preview/previewData';
import type { EventAddPreviewData } from '../preview/previewRecord';
import { useIsLowScreen } from './useIsLowScreen';

/** Whether the card has anything to show: a candidate's stays an empty frame until something is written. */
const hasContent = ({ election_mode, ...preview }: EventAddPreviewData) =>
  !election_mode ||
  preview.imageNum > 0 ||
  [preview.title, preview.copywrite, preview.businessName, preview.productName].some((text) => text.trim() !== '');

/** What members call the list in which the event will stand. */
function placeOf({ electionMode, isCommunity }: EventPageModel): string {
  // Asked first, so an event with both marks counts as a candidate's.
  if (electionMode) return '퀼로라 선거홍보';
  return isCommunity ? '퀼로라 지역소통' : '퀼로라 보상마켓';
}

/** The event's card as the lists will hold it. It follows when the advertiser pauses. */
export function EventAddExecutivePreviewStrip() {
  // `previewOf` reads there who registers. After a reload that is known only once the page has been drawn.
  useAtomValue(lastParamsState);
  const preview = previewOf(useSettledForm());
  const event = buildEventAddListPreviewItem(preview);
  const isLow = useIsLowScreen();
  const [isOpen, setIsOpen] = useState(false);
  // False on a higher screen, and also on a low one while the card is empty: a candidate's hint is
  // then shown in full, not hidden behind a line with nothing in it.
  const line = isLow && hasContent(preview) && (
    <CardLine event={event} isOpen={isOpen} onPress={() => setIsOpen(!isOpen)} />
  );
  // Only a closed line stands alone. Without a line `isOpen` has no say, and the full strip below
  // is drawn.
  if (line && !isOpen) return line;
  return (
    <>
      {line}
      <View style={styles.strip}>
        <Text style={styles.label}>
          미리보기: <Text style={styles.accent}>{placeOf(event)}</Text> 노출 예시
        </Text>
        {hasContent(preview) ? (
          <RewardMarketColumnEvent
            item={event}
            listScope={event.electionMode ? 'election' : 'reward'}
            placementType="eventadd_executive_preview"
            disabled
            isPreview
          />
        ) : (
          <Text style={styles.hint}>{'후보자 이름과 제목을 입력하면\n선거홍보 목록과 같은 카드로 표시됩니다.'}</Text>
        )}
      </View>
    </>
  );
}

/**
 * The line keeps no state of its own. The strip holds `isOpen`, because the same flag decides
 * whether the full card is drawn.
 */
interface CardLineProps {
  event: EventPageModel;
  isOpen: boolean;
  onPress: () => void;
}

/** The card in one line, which opens it in full. */
const CardLine = ({ event, isOpen, onPress }: CardLineProps) => (
  <HighlightPressable
    accessibilityLabel={isOpen ? '카드 미리보기 접기' : '카드 미리보기 펼치기'}
    aria-expanded={isOpen}
    style={styles.line}
    opacity={0.7}
    onPress={onPress}
  >
    <EventPicture address={event.cover.address} style={styles.picture} />
    <Text numberOfLines={1} style={styles.title}>
      {event.title || event.businessName || '미리보기'}
    </Text>
    {!event.isExceptProduct && <PriceLine price={{ ...event, origin: null }} promotion={event.promotionLabel} />}
    <Icon name={isOpen ? 'expand-more' : 'expand-less'} size={20} color={colors.muted} />
  </HighlightPressable>
);

/**
 * Has to stand above `styles`, which reads it while the module loads. The components further up
 * read it only when they are drawn.
 */
const { colors } = QUILLORA_TOKENS;
/**
 * Shared by strip and line, so that both keep the same width and stay centred on a wide page. `as
 * const` keeps 'center' a literal; widened to string, it would not fit the style types.
 */
const column = { width: '100%', maxWidth: WORKFLOW_CONTENT_MAX_WIDTH, alignSelf: 'center' } as const;

/**
 * In the line the title takes what picture and price leave over. Being held to one line, a long
 * title is cut off there and does not make the row taller.
 */
const styles = StyleSheet.create({
  strip: { ...column, paddingTop: 4, paddingHorizontal: 16 },
  label: { marginBottom: 4, fontSize: 12, lineHeight: 17, color: colors.secondary },
  line: { ...column, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  picture: { width: 32, height: 32, borderRadius: 8 },
  title: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: '700', color: colors.ink },
  hint: { paddingVertical: 16, fontSize: 13, lineHeight: 20, textAlign: 'center', color: colors.muted },
  accent: { fontWeight: '700', color: colors.accent },
});
