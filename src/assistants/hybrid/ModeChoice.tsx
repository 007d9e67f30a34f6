/*
 * Offers the ways of making an event as a list of large buttons and reports the mode of the one
 * pressed. Below them a plain link leads to registration by photo, which reports no mode. The
 * component keeps nothing itself; the parent decides what follows.
 */
import { StyleSheet } from 'react-native';
import { HYBRID_EVENT_MODE, type HybridEventMode } from '@/eventForm/prefill/hybridDraft';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * A caption does two things: it adds a second line and gives its entry the highlighted look.
 * Giving another entry a caption would highlight that one as well. The titles carry their own
 * numbers, so a new order here needs them rewritten.
 */
const WAYS = [
  {
    mode: HYBRID_EVENT_MODE.KIOSK,
    title: '1. 키오스크 메뉴로 만들기',
    caption: '추천 · 승인된 메뉴 1개를 선택합니다.',
  },
  { mode: HYBRID_EVENT_MODE.MANUAL, title: '2. 새 상품·서비스 직접 입력', caption: '' },
  { mode: HYBRID_EVENT_MODE.GENERAL, title: '3. 일반 이벤트 만들기', caption: '' },
];

interface ModeChoiceProps {
  onChoose: (mode: HybridEventMode) => void;
  /**
   * Kept apart from onChoose because this way leaves for another page and sets no mode here.
   */
  onTakePhotos: () => void;
}

/**
 * The highlight is only visual: the entries are plain buttons, not radio buttons, and pressing one
 * takes effect at once.
 */
export function ModeChoice({ onChoose, onTakePhotos }: ModeChoiceProps) {
  return (
    <>
      <Text role="heading" aria-level={2} style={pageStyles.pageTitle}>
        어떤 방식으로 이벤트를 만들까요?
      </Text>
      {WAYS.map(({ mode, title, caption }) => (
        <HighlightPressable
          key={mode}
          accessibilityLabel={title}
          style={[pageStyles.option, styles.way, !!caption && pageStyles.optionChosen]}
          opacity={0.7}
          onPress={() => onChoose(mode)}
        >
          <Text style={[pageStyles.optionTitle, !!caption && pageStyles.optionTitleChosen]}>{title}</Text>
          {caption !== '' && <Text style={pageStyles.optionText}>{caption}</Text>}
        </HighlightPressable>
      ))}
      <HighlightPressable style={styles.link} opacity={0.6} onPress={onTakePhotos}>
        <Text style={styles.linkText}>기존 촬영·OCR 방식으로 등록</Text>
      </HighlightPressable>
    </>
  );
}

const { colors, layout } = QUILLORA_TOKENS;

/**
 * The minimum height keeps entries without a caption from being much lower than the one that has
 * two lines.
 */
const styles = StyleSheet.create({
  way: { minHeight: 76, justifyContent: 'center' },
  link: { minHeight: layout.touchTarget, alignItems: 'center', justifyContent: 'center' },
  linkText: { fontSize: 15, lineHeight: 22, color: colors.secondary, textDecorationLine: 'underline' },
});
