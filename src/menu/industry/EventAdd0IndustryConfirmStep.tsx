/*
 * Shows the result of the industry classification as a card in which the owner picks one industry
 * and confirms it. The marked choice is the owner's tap or, before any tap, the recommendation.
 * The parent keeps the tapped key: a tap goes out through onSelectKey and shows once it comes back
 * as selectedKey. The card itself only remembers whether the full list was opened.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { INDUSTRY_CATEGORY_DEFS, INDUSTRY_KEYS, isIndustryKey } from '@/core/industries/industryCategories';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { FUNNEL_BUTTON, QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { buildIndustrySummary, type IndustryClassificationResult } from './classifyIndustry';

interface EventAdd0IndustryConfirmStepProps {
  /**
   * While this is null the card renders nothing.
   */
  classification: IndustryClassificationResult | null;
  /** What the owner has tapped; empty while they haven't. */
  selectedKey: string;
  /**
   * Only reports the tap; a parent that doesn't pass the key back as selectedKey leaves the mark
   * where it was.
   */
  onSelectKey: (key: string) => void;
  /**
   * Gets the key that is marked, which is the recommended one if the owner confirms without
   * tapping.
   */
  onConfirm: (key: string) => void;
}

/** Asks the owner once which industry their shop belongs to. */
export function EventAdd0IndustryConfirmStep(props: EventAdd0IndustryConfirmStepProps) {
  const { classification, selectedKey, onSelectKey, onConfirm } = props;
  // Must stay above the early return: React needs the same hooks in every render, also when the
  // classification changes from null to a result. Nothing sets it back to false, so a list opened
  // by the button stays open while the card is mounted.
  const [isOpen, setIsOpen] = useState(false);
  if (!classification) return null;
  const { candidates, recommended, evidenceUsed, bizRegType, bizRegItem } = classification;
  // An untouched selection is an empty string, not null, so || is needed to reach the
  // recommendation. With neither, the key stays empty, no option is marked and the confirm button
  // is disabled.
  const currentKey = selectedKey || (recommended?.key ?? '');
  // Keeps the order of the candidates, which classifyIndustryWeighted fills with the scored
  // industries first and similar or usual ones after them.
  const likely = candidates.map(({ key }) => key);
  // A choice outside the candidates opens the full list by itself, or its mark would be nowhere to
  // be seen. With cafe, western_food and japanese_food as candidates, a selectedKey of beauty
  // shows all industries, even on a fresh mount. An empty or unknown key doesn't, since no option
  // could show it.
  const showsAll = isOpen || (isIndustryKey(currentKey) && !likely.includes(currentKey));
  return (
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        AI 업종 추천
      </Text>
      <Text style={styles.text}>
        {recommended
          ? '있는 자료만으로 AI가 업종을 분류했습니다. 한 번만 확인해 주세요.'
          : '있는 자료만으로는 AI가 업종을 알 수 없었습니다. 한 번만 골라 주세요.'}
      </Text>
      <Text style={styles.summary}>{buildIndustrySummary(classification)}</Text>
      {evidenceUsed.length > 0 && (
        <View style={styles.chips}>
          {evidenceUsed.map(({ key, label }) => (
            <Text key={key} style={styles.chip}>
              {label}
            </Text>
          ))}
        </View>
      )}
      {(bizRegType || bizRegItem) && (
        <View style={styles.registration}>
          {bizRegType !== '' && <Text style={styles.text}>{`업태 ${bizRegType}`}</Text>}
          {bizRegItem !== '' && <Text style={styles.text}>{`종목 ${bizRegItem}`}</Text>}
        </View>
      )}
      <Text style={styles.hint}>{showsAll ? '전체 업종 중 선택' : '카테고리 후보 3개 중 선택'}</Text>
      <View role="radiogroup" aria-label="업종" style={showsAll ? styles.all : styles.options}>
        {(showsAll ? INDUSTRY_KEYS : likely).map((key) => {
          // True for the recommendation too before any tap, so the owner sees beforehand what the
          // confirm button will send.
          const isCurrent = key === currentKey;
          // Looked up by key because the full list has keys without candidate records; both lists
          // thus share one source of labels.
          const { label } = INDUSTRY_CATEGORY_DEFS[key];
          // The short list marks every option with a tick or a circle, while the full list leaves
          // out the circles and ticks only the current one. Screen readers get the state from
          // aria-checked, so it doesn't depend on the mark.
          return (
            <HighlightPressable
              key={key}
              accessibilityRole="radio"
              aria-checked={isCurrent}
              accessibilityLabel={label}
              opacity={0.7}
              style={[showsAll ? styles.short : styles.option, isCurrent && styles.chosen]}
              onPress={() => onSelectKey(key)}
            >
              {(!showsAll || isCurrent) && (
                <Text style={[styles.mark, isCurrent && styles.chosenMark]}>{isCurrent ? '✓' : '○'}</Text>
              )}
              <Text style={[styles.label, isCurrent && styles.chosenLabel]}>{label}</Text>
            </HighlightPressable>
          );
        })}
      </View>
      {!showsAll && (
        <HighlightPressable opacity={0.6} style={styles.more} onPress={() => setIsOpen(true)}>
          <Text style={styles.moreText}>다른 업종 보기</Text>
        </HighlightPressable>
      )}
      <HighlightPressable
        disabled={!currentKey}
        opacity={0.8}
        style={[styles.confirm, !currentKey && styles.unready]}
        onPress={() => onConfirm(currentKey)}
      >
        <Text style={styles.confirmText}>맞습니다</Text>
      </HighlightPressable>
    </View>
  );
}

/**
 * Read once when the module loads, and needed before the style sheet below is built.
 */
const { colors, radius, spacing } = QUILLORA_TOKENS;

/**
 * The chosen and unready styles hold only what differs from their base. They have to come after it
 * in a style array, where the later entry wins; otherwise the base border and background would
 * hide the choice.
 */
const styles = StyleSheet.create({
  card: {
    gap: spacing.md,
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  summary: { fontSize: 15, lineHeight: 23, fontWeight: '600', color: colors.ink },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chip: {
    paddingVertical: 5,
    paddingHorizontal: 10,
    borderRadius: 14,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 18,
    fontWeight: '700',
    color: colors.accent,
    backgroundColor: colors.brandSurface,
  },
  registration: { padding: spacing.md, borderRadius: 12, backgroundColor: colors.neutralSurface },
  hint: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: colors.secondary },
  options: { gap: spacing.sm },
  all: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  short: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 44,
    paddingHorizontal: spacing.md,
    borderWidth: 1.5,
    borderColor: colors.border,
    borderRadius: 22,
    backgroundColor: colors.surface,
  },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 52,
    paddingHorizontal: spacing.lg,
    borderWidth: 1.5,
    borderColor: colors.border,
    borderRadius: FUNNEL_BUTTON.radius,
    backgroundColor: colors.surface,
  },
  chosen: { borderColor: colors.accent, backgroundColor: colors.brandSurface },
  mark: { width: 20, fontSize: 16, lineHeight: 24, textAlign: 'center', color: colors.muted },
  chosenMark: { fontWeight: '800', color: colors.accent },
  label: { flexShrink: 1, fontSize: 16, lineHeight: 24, color: colors.ink },
  chosenLabel: { fontWeight: '800' },
  more: { alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  moreText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.accent },
  unready: { opacity: 0.4 },
  confirm: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: FUNNEL_BUTTON.ctaHeight,
    borderRadius: FUNNEL_BUTTON.radius,
    backgroundColor: colors.accent,
  },
  confirmText: { fontSize: 16, lineHeight: 24, fontWeight: '800', color: '#fff' },
});
