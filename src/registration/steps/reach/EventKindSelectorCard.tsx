import { StyleSheet, View } from 'react-native';
import type { RegistrationForm } from '@/eventForm/formFields';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';

type EventKind = RegistrationForm['eventKind'];

const KINDS = [
  { kind: 'commerce', title: '🛍  상품·할인 이벤트', text: '음식·카페·상품권·이용권·예약 등 판매 이벤트' },
  { kind: 'community', title: '📢  공지·모임 이벤트', text: '공지·모임·초대·캠페인·지역행사 등' },
] as const;

interface EventKindSelectorCardProps {
  selected: EventKind;
  /** What the shop's photos speak of, if anything; the confidence goes from 0 to 1. */
  aiDetected: { kind: EventKind; confidence: number } | null;
  onSelect: (kind: EventKind) => void;
}

/** Asks what kind of event it becomes. */
export function EventKindSelectorCard({ selected, aiDetected, onSelect }: EventKindSelectorCardProps) {
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel="이벤트 종류">
      <Text style={pageStyles.cardTitle}>어떤 이벤트를 만들까요?</Text>
      <View style={styles.cards}>
        {KINDS.map(({ kind, title, text }) => {
          const isSelected = kind === selected;
          const badge = aiDetected?.kind === kind ? `AI 추천 ${Math.round(aiDetected.confidence * 100)}%` : '';
          return (
            <HighlightPressable
              key={kind}
              accessibilityRole="radio"
              accessibilityLabel={badge ? `${title}, ${badge}` : title}
              accessibilityHint={text}
              aria-checked={isSelected}
              style={[pageStyles.option, styles.card, isSelected && pageStyles.optionChosen]}
              opacity={0.88}
              onPress={() => !isSelected && onSelect(kind)}
            >
              {badge !== '' && <Text style={styles.badge}>{badge}</Text>}
              <Text style={[pageStyles.optionTitle, isSelected && pageStyles.optionTitleChosen]}>{title}</Text>
              <Text style={pageStyles.optionText}>{text}</Text>
            </HighlightPressable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 12 },
  // Side by side only where the texts have room.
  card: { flexGrow: 1, flexBasis: 220 },
  badge: {
    alignSelf: 'flex-start',
    marginBottom: 8,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '700',
    color: '#FFFFFF',
    backgroundColor: EVENT_ADD_UI.primaryText,
  },
});
