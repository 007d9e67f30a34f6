/*
 * Full-screen layer with example introductions on pages that are swiped sideways, and a row of
 * dots below. The scroll handler turns the offset into a page position in `progress`, and the dots
 * read that same animated value. Page width, paging and the division in the handler all rest on
 * one `width`, so they have to change together.
 */
import { useState } from 'react';
import { Animated, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { WhiteCancelButton } from '@/ui/controls/IconButtons';
import { Layer } from '@/ui/controls/Layer';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { EventAddExampleDot } from './EventAddExampleDot';

/**
 * Upper bound for a page: a window 390 wide gets pages of 390, one 800 wide gets pages of 480 in
 * the middle.
 */
const WIDEST = 480;

export interface IntroductionExample {
  title: string;
  contents: string;
}

/**
 * The parent owns `visible`; the cancel button and the layer both only report through `onClose`.
 */
interface IntroductionExamplesProps {
  examples: readonly IntroductionExample[];
  visible: boolean;
  onClose: () => void;
}

/** Shows how others introduce their events, one after the other. */
export function IntroductionExamples({ examples, visible, onClose }: IntroductionExamplesProps) {
  // `index` counts from 0 for the dots, `number` from 1 for the caption. Keys use the position, so
  // two examples with the same title don't clash.
  const numbered = examples.map((example, index) => ({ ...example, index, number: index + 1 }));
  const width = Math.min(useWindowDimensions().width, WIDEST);
  // Kept in state so that one value lives through all renders. Scrolling writes to it without
  // rendering the pages again: at width 390, an offset of 585 gives 1.5, halfway between the
  // second and third page.
  const [progress] = useState(() => new Animated.Value(0));
  return (
    <Layer transparent visible={visible} animationType="fade" onClose={onClose}>
      <View style={styles.dim}>
        <View style={{ width }}>
          <WhiteCancelButton style={styles.close} onPress={onClose} />
          <ScrollView
            horizontal
            pagingEnabled
            showsHorizontalScrollIndicator={false}
            scrollEventThrottle={16}
            onScroll={({ nativeEvent }) => progress.setValue(nativeEvent.contentOffset.x / width)}
          >
            {numbered.map(({ number, title, contents }) => (
              <View key={number} style={[styles.page, { width }]}>
                <ScrollView style={styles.card} contentContainerStyle={styles.words}>
                  <Text style={styles.number}>예시 {number}</Text>
                  <Text role="heading" style={styles.title}>
                    {title}
                  </Text>
                  <Text style={styles.text}>{contents}</Text>
                </ScrollView>
              </View>
            ))}
          </ScrollView>
          <View style={styles.dots}>
            {numbered.map(({ number, index }) => (
              <EventAddExampleDot key={number} index={index} length={examples.length} progress={progress} />
            ))}
          </View>
        </View>
      </View>
    </Layer>
  );
}

/**
 * Has to stand before `styles`, which reads these tokens as soon as the module loads.
 */
const { colors, layout, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  dim: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.7)' },
  close: {
    alignSelf: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
    width: layout.touchTarget,
    height: layout.touchTarget,
    marginRight: spacing.md,
  },
  page: { paddingHorizontal: layout.gutter },
  card: { maxHeight: 400, borderRadius: radius.input, backgroundColor: colors.surface },
  words: { gap: spacing.sm, padding: spacing.xl },
  number: { fontSize: 14, lineHeight: 20, fontWeight: '800', color: colors.accent },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '800', color: colors.ink },
  text: { fontSize: 16, lineHeight: 26, color: colors.secondary },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: spacing.sm, paddingTop: spacing.lg },
});
