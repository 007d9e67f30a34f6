/*
 * Draws the frame around proposed texts and a row of slogans to choose from. Neither component
 * keeps state: the parent owns the texts, the choice and the loading flag, and hears of presses
 * through callbacks. The two share only the stylesheet, so either can be used without the other.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface ElectionAiCopyPanelProps {
  label?: string;
  /** While a text is being written. */
  loading?: boolean;
  /**
   * Without it there is no button at all, and loading then shows nowhere in the panel.
   */
  onRegenerate?: () => void;
  /**
   * An empty string counts as none. It is turned into a boolean before rendering, because React
   * Native can't draw a bare string inside a View.
   */
  hint?: string;
  /**
   * Stay in place while loading, so the previous proposal can still be read.
   */
  children?: ReactNode;
}

/** Frames what the assistant proposes, and asks it for another one. */
export function ElectionAiCopyPanel({
  label = 'AI 추천',
  loading = false,
  onRegenerate,
  hint,
  children,
}: ElectionAiCopyPanelProps) {
  // While loading, the button is disabled and shows a spinner in place of its text, which keeps a
  // second request from being started by a press.
  return (
    <View style={styles.panel}>
      <View style={styles.head}>
        <Text style={styles.badge}>AI</Text>
        <Text style={styles.label}>✨ {label}</Text>
        {onRegenerate && (
          <HighlightPressable
            accessibilityLabel="다시 생성"
            disabled={loading}
            opacity={0.6}
            style={styles.again}
            onPress={onRegenerate}
          >
            {loading ? (
              <ActivityIndicator size="small" color={EVENT_ADD_UI.primaryText} />
            ) : (
              <Text style={styles.againText}>다시 생성</Text>
            )}
          </HighlightPressable>
        )}
      </View>
      {!!hint && <Text style={styles.hint}>{hint}</Text>}
      {children}
    </View>
  );
}

interface ElectionAiSloganChipsProps {
  candidates?: readonly string[];
  /**
   * Compared by exact text. A slogan that was edited afterwards matches no chip, and none is
   * marked.
   */
  selected?: string;
  /**
   * Also called for the chip already chosen; pressing it again doesn't clear the choice here.
   */
  onSelect: (slogan: string) => void;
}

/** The slogans that the assistant proposes, of which one holds. */
export function ElectionAiSloganChips({ candidates = [], selected, onSelect }: ElectionAiSloganChipsProps) {
  // Leaves out the whole row, so that its top margin doesn't remain as a gap.
  if (candidates.length === 0) return null;
  // The slogan is the React key and must be unique, hence the Set. It keeps the first of equal
  // ones in order: A, B, A becomes A, B.
  return (
    <View style={styles.chips}>
      {[...new Set(candidates)].map((slogan) => {
        const isChosen = slogan === selected;
        return (
          <HighlightPressable
            key={slogan}
            aria-selected={isChosen}
            opacity={0.6}
            style={[styles.chip, isChosen && styles.chosen]}
            onPress={() => onSelect(slogan)}
          >
            <Text style={[styles.chipText, isChosen && styles.chosenText]}>{slogan}</Text>
          </HighlightPressable>
        );
      })}
    </View>
  );
}

/**
 * The touch target sets the least height of the button and the chips. The head has it too, so its
 * height is the same with and without a button.
 */
const { layout, radius } = QUILLORA_TOKENS;

/**
 * A chip is at most as wide as its row, so a long slogan wraps inside it instead of running out of
 * the panel.
 */
const styles = StyleSheet.create({
  panel: {
    padding: 16,
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 16,
    backgroundColor: EVENT_ADD_UI.cardBg,
  },
  head: { minHeight: layout.touchTarget, flexDirection: 'row', alignItems: 'center', gap: 8 },
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 8,
    backgroundColor: EVENT_ADD_UI.primarySurface,
    fontSize: 12,
    lineHeight: 18,
    fontWeight: '800',
    color: EVENT_ADD_UI.primaryText,
  },
  label: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  again: { minWidth: 72, minHeight: layout.touchTarget, alignItems: 'center', justifyContent: 'center' },
  againText: { fontSize: 13, lineHeight: 19, fontWeight: '600', color: EVENT_ADD_UI.muted },
  hint: { fontSize: 13, lineHeight: 19, color: EVENT_ADD_UI.muted },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 6 },
  chip: {
    maxWidth: '100%',
    minHeight: layout.touchTarget,
    justifyContent: 'center',
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: radius.pill,
    backgroundColor: EVENT_ADD_UI.cardBg,
  },
  chosen: { borderColor: EVENT_ADD_UI.primary, backgroundColor: EVENT_ADD_UI.primarySurface },
  chipText: { fontSize: 13, lineHeight: 19, color: EVENT_ADD_UI.text },
  chosenText: { fontWeight: '700', color: EVENT_ADD_UI.primaryText },
});
