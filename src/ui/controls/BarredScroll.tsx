import type { ReactNode, RefObject } from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';

/** In a browser at 200 % a window may be as low as this: bars that stay in sight would leave a form a few lines. */
export const LOW_WINDOW = 500;

interface BarredScrollProps extends Omit<ScrollViewProps, 'style' | 'contentContainerStyle'> {
  ref?: RefObject<ScrollViewInstance | null>;
  head: ReactNode;
  foot?: ReactNode;
  contentStyle: StyleProp<ViewStyle>;
}

/** Scrolls a form between two bars, and in a low window the bars with it. */
export function BarredScroll({ head, foot, contentStyle, children, ...scroll }: BarredScrollProps) {
  const isLow = useWindowDimensions().height < LOW_WINDOW;
  return (
    <>
      {!isLow && head}
      <ScrollView {...scroll} style={styles.scroll} contentContainerStyle={styles.content}>
        {isLow && head}
        <View style={contentStyle}>{children}</View>
        {isLow && foot}
      </ScrollView>
      {!isLow && foot}
    </>
  );
}

const styles = StyleSheet.create({ scroll: { flex: 1 }, content: { flexGrow: 1 } });
