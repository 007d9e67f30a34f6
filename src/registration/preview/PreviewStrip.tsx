/*
 * Draws the list card from the form while the advertiser is still filling it in. The settled form
 * goes through previewOf, which adds what the route params decide, and then through
 * buildEventAddListPreviewItem, whose result picks the label and the list scope. A candidate's
 * preview that has neither pictures nor words gets a hint in place of the card.
 */
import { StyleSheet, View } from 'react-native';
import { RewardMarketColumnEvent } from '@/event/cards/RewardMarketColumnEvent';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useSettledForm } from '../form/useForm';
import { buildEventAddListPreviewItem } from './previewCard';
import { type EventAddPreviewData, previewOf } from './previewData';

/** A candidate's card without any words would be an empty frame. */
const hasContent = ({ election_mode, ...preview }: EventAddPreviewData) =>
  !election_mode ||
  preview.imageNum > 0 ||
  [preview.title, preview.copywrite, preview.businessName, preview.productName].some((text) => text.trim() !== '');

/** The event's card as the lists will hold it. It follows when the advertiser pauses. */
export function EventAddExecutivePreviewStrip() {
  const preview = previewOf(useSettledForm());
  const event = buildEventAddListPreviewItem(preview);
  // hasContent looks at the preview and not at the finished card. A candidate with the title "  "
  // and imageNum 0 gets the hint, and one picture is enough for the card. Other registrations get
  // the card even when the form is empty.
  return (
    <View style={styles.strip}>
      <Text style={styles.label}>
        미리보기: <Text style={styles.accent}>{event.isCommunity ? '퀼로라 지역소통' : '퀼로라 보상마켓'}</Text> 노출
        예시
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
        <Text style={styles.hint}>{'상호·제목·상품 정보를 입력하면\n보상마켓 리스트와 동일한 카드로 표시됩니다.'}</Text>
      )}
    </View>
  );
}

/**
 * Has to stand above the styles, which read the colours as soon as the module loads.
 */
const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  strip: { paddingTop: 4, paddingHorizontal: 12 },
  label: { marginBottom: 4, fontSize: 12, lineHeight: 17, color: colors.secondary },
  hint: { paddingVertical: 16, fontSize: 13, lineHeight: 20, textAlign: 'center', color: colors.muted },
  accent: { fontWeight: '700', color: colors.brandPrimary },
});
