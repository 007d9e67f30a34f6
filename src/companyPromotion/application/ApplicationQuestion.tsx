/*
 * Shows an event's title and its number of menu items, and keeps the apply button disabled until
 * the member ticks that they have checked them. The tick is the only state held here. Applying and
 * closing go out through callbacks, so sending the application and taking the question off the
 * screen are up to whoever renders it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TickBox } from '@/ui/controls/TickBox';
import { WideButton } from '@/ui/controls/WideButton';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

interface ApplicationQuestionProps {
  /** The event's. */
  title: string;
  /**
   * Put into the sentence as it is, so 0 reads '메뉴 0개'.
   */
  productCount: number;
  /**
   * Runs only from the button that needs the tick. Nothing is awaited or reported here, so
   * progress and failure are for the caller to show.
   */
  onApply: () => void;
  /**
   * Open with or without the tick, so the member can always step back.
   */
  onClose: () => void;
}

/** Asks for a yes in so many words before a company promotion goes out. */
export function ApplicationQuestion({ title, productCount, onApply, onClose }: ApplicationQuestionProps) {
  // Starts unticked with every mount, so an earlier yes doesn't carry over to a question that is
  // opened anew. A changed title alone doesn't clear it.
  const [isConfirmed, setIsConfirmed] = useState(false);
  return (
    <View style={styles.page}>
      <Text accessibilityRole="header" style={styles.heading}>
        이 내용으로 신청할까요?
      </Text>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.text}>
        {`일반 홍보 이벤트 · 메뉴 ${productCount}개\n신청 후 승인 상태를 이벤트 관리에서 확인할 수 있어요. 자동 승인·공개는 하지 않아요.`}
      </Text>
      <HighlightPressable
        accessibilityRole="checkbox"
        accessibilityLabel="내용을 확인했고, 등록을 신청해요"
        aria-checked={isConfirmed}
        opacity={0.7}
        style={styles.tick}
        onPress={() => setIsConfirmed(!isConfirmed)}
      >
        <TickBox isTicked={isConfirmed} />
        <Text style={[styles.title, styles.agreement]}>내용을 확인했고, 등록을 신청해요</Text>
      </HighlightPressable>
      <WideButton isRound text="등록 신청하기" disabled={!isConfirmed} onPress={onApply} />
      <HighlightPressable opacity={0.6} style={styles.close} onPress={onClose}>
        <Text style={styles.closeText}>조금 더 살펴보기</Text>
      </HighlightPressable>
    </View>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The agreement may shrink, so that a long text wraps beside the box instead of running out of the
 * row. The tick and close rows are at least 48 high to stay easy to press.
 */
const styles = StyleSheet.create({
  page: { gap: spacing.md, paddingHorizontal: 20, paddingBottom: spacing.lg },
  heading: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: colors.ink },
  text: { fontSize: 15, lineHeight: 23, color: colors.secondary },
  tick: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 48 },
  agreement: { flexShrink: 1 },
  close: { justifyContent: 'center', minHeight: 48 },
  closeText: { fontSize: 15, fontWeight: '700', textAlign: 'center', color: colors.secondary },
});
