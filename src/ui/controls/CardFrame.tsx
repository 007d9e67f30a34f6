import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { RM_PREMIUM } from '../theme/marketColours';
import { HighlightPressable, type HighlightPressableProps } from './HighlightPressable';

interface CardFrameProps extends HighlightPressableProps {
  /** Buttons of the card's own. They lie beside its surface: a button inside a button is none to a screen reader. */
  buttons?: ReactNode;
}

/** The frame of every event and shop in a list: one surface to press, as high as its neighbour in the row. */
export function CardFrame({ buttons, style, children, ...surface }: CardFrameProps) {
  return (
    <View style={styles.frame}>
      <HighlightPressable {...surface} style={[styles.surface, style]}>
        {children}
      </HighlightPressable>
      {buttons}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    flexGrow: 1,
    borderWidth: 1,
    borderColor: RM_PREMIUM.borderSubtle,
    borderRadius: 18,
    backgroundColor: RM_PREMIUM.cardBg,
  },
  surface: { flexGrow: 1, overflow: 'hidden', borderRadius: 17 },
});
