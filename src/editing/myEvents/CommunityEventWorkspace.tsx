/*
 * Draws the search card for a member's own events: a word field, a row of type chips and a reset
 * button. It keeps no choice of its own: the current one comes in through `filters`, each edit
 * goes out through `onChange` as a whole new choice, and the next render shows it. EventTools
 * unfolds the card and, while it is folded, uses `namesOfChoice` to say what is still being looked
 * for.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COMMUNITY_EVENT_TYPES } from '@/eventForm/communityTypes';
import { ChipRow } from '@/ui/controls/ChipRow';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * `type` holds a `tag` from TYPES, not the label a member sees. `query` is kept as typed, spaces
 * included; `namesOfChoice` and `filterCommunityWorkspace` each trim it for themselves.
 */
export interface WorkspaceChoice {
  type: string;
  query: string;
}

/**
 * Filters nothing: 'all' switches the type off and an empty query is found in every text. The
 * reset button compares with these same two values, so a query of two spaces brings it up although
 * it hides no event.
 */
export const WHOLE_WORKSPACE: WorkspaceChoice = { type: 'all', query: '' };

/**
 * Tag 'community' lets community events of any type through, a tag after it just its own type.
 * `namesOfChoice` takes names from here, so { type: 'community', query: '장터' } reads "일반 이벤트 ·
 * 장터".
 */
const TYPES = [
  { name: '전체', tag: 'all' },
  { name: '일반 이벤트', tag: 'community' },
  ...COMMUNITY_EVENT_TYPES.map(({ id, label }) => ({ name: label, tag: id })),
];

/** What is looked for, in a few words; empty where everything is shown. */
export const namesOfChoice = ({ type, query }: WorkspaceChoice): string =>
  [type !== 'all' && TYPES.find(({ tag }) => tag === type)?.name, query.trim()].filter(Boolean).join(' · ');

interface CommunityEventWorkspaceProps {
  filters: WorkspaceChoice;
  onChange: (filters: WorkspaceChoice) => void;
}

/** Finds one of the member's own events by its type or by a word. */
export function CommunityEventWorkspace({ filters, onChange }: CommunityEventWorkspaceProps) {
  // Each handler replaces one half of the choice and must hand the other one back, or typing would
  // lose the chosen type and choosing a type would lose the words.
  const { type, query } = filters;
  // Colours the border of the search box. The input's own outline has no width, so this border is
  // what shows the focus.
  const [isTyping, setIsTyping] = useState(false);
  return (
    <View style={styles.card}>
      <View style={styles.inset}>
        <Text style={styles.brand}>QUILLORA LOCAL STUDIO</Text>
        <Text role="heading" aria-level={2} style={styles.title}>
          일자리부터 동네 소식까지
        </Text>
        <Text style={styles.text}>내가 등록한 기록을 찾고, 내용을 확인하고, 필요한 부분을 수정하세요.</Text>
        <View style={[styles.search, isTyping && styles.typing]}>
          <Icon name="search" size={22} color={colors.muted} />
          <TextInput
            accessibilityLabel="내 이벤트 제목 검색"
            placeholder="내 이벤트 제목·주최자 검색"
            autoFocus
            value={query}
            autoCorrect={false}
            autoCapitalize="none"
            returnKeyType="search"
            style={styles.input}
            onChangeText={(text) => onChange({ type, query: text })}
            onFocus={() => setIsTyping(true)}
            onBlur={() => setIsTyping(false)}
          />
        </View>
      </View>
      <ChipRow label="이벤트 유형" chips={TYPES} chosen={type} onChoose={(tag) => onChange({ type: tag, query })} />
      <View style={styles.inset}>
        <Text style={styles.note}>
          일반 이벤트 유형은 등록 1단계에서 선택합니다. 과거 기록에 유형 정보가 없으면 전체에서 확인하세요. 심사 상태
          필터와 함께 적용됩니다.
        </Text>
        {(type !== 'all' || query !== '') && (
          <HighlightPressable opacity={0.6} style={styles.reset} onPress={() => onChange(WHOLE_WORKSPACE)}>
            <Text style={styles.resetText}>검색·유형 초기화</Text>
          </HighlightPressable>
        )}
      </View>
    </View>
  );
}

const { colors, layout, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  card: {
    gap: spacing.md,
    paddingVertical: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  inset: { gap: spacing.xs, paddingHorizontal: layout.gutter },
  brand: { fontSize: 12, lineHeight: 18, fontWeight: '800', letterSpacing: 0.6, color: colors.accent },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 48,
    marginTop: spacing.sm,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.background,
  },
  typing: { borderColor: colors.accent },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 46,
    paddingVertical: 0,
    fontSize: 16,
    color: colors.ink,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  note: { fontSize: 13, lineHeight: 20, color: colors.secondary },
  reset: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: layout.touchTarget },
  resetText: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: colors.accent },
});
