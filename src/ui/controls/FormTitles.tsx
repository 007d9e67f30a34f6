/*
 * Draws two headings for forms: a bold label with a star, and a step count above a title with an
 * optional line beneath. Both are plain views without state, sized in multiples of the shared
 * width.
 */
import { StyleSheet, View } from 'react-native';
import { color, width } from '@/ui/theme/legacy';
import { Text } from './Text';

/** The label of a field that must be filled. */
export function RequireText({ text }: { text: string }) {
  // The star is nested in the label's Text, so it follows the last word even where the label
  // wraps.
  return (
    <View style={styles.require}>
      <Text style={styles.requireText}>
        {text}
        <Text style={styles.star}>*</Text>
      </Text>
    </View>
  );
}

interface ProgressTitleProps {
  progress: number;
  maxProgress: number;
  title: string;
  desc?: string;
}

export function ProgressTitle({ progress, maxProgress, title, desc }: ProgressTitleProps) {
  // With progress 2 and maxProgress 5 the count reads 2/5; neither number is checked here. An
  // empty desc draws no line, like a missing one.
  return (
    <View style={styles.progress}>
      <Text style={styles.count}>{`${progress}/${maxProgress}`}</Text>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {!!desc && <Text style={styles.desc}>{desc}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  require: { flexDirection: 'row', marginVertical: width * 4 },
  requireText: { fontSize: width * 16, fontWeight: '700', color: color.defaultTextColor },
  star: { color: color.coloredTextColor },
  progress: { paddingTop: width * 24, paddingBottom: width * 16, paddingHorizontal: width * 24 },
  count: { fontSize: width * 14, fontWeight: '700', color: color.subTextColor },
  title: { marginTop: width * 8, fontSize: width * 18, fontWeight: '700', color: color.defaultTextColor },
  desc: { marginTop: width * 8, fontSize: width * 12, fontWeight: '500', color: color.subTextColor },
});
