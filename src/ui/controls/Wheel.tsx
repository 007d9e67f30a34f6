import { useId, useRef } from 'react';
import { Platform, Pressable, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

const ROW = 44;
/** Rows in sight above and below the chosen one. */
const AROUND = ['far', 'near'];

interface WheelProps {
  label: string;
  options: readonly string[];
  /** The place of the chosen option. */
  chosen: number;
  onChoose: (place: number) => void;
}

/** A column to turn: the option that stands in its middle is the chosen one. */
export function Wheel({ label, options, chosen, onChoose }: WheelProps) {
  const id = useId();
  const column = useRef<ScrollViewInstance>(null);
  /** The arrow keys turn the whole wheel: a browser's screen reader has to be told where it stands then. */
  const spoken: object = { 'aria-activedescendant': `${id}${chosen}` };
  const turnTo = (place: number) => column.current?.scrollTo({ y: place * ROW, animated: false });
  const blanks = (side: string) => AROUND.map((row) => <View key={`${side} ${row}`} style={styles.row} />);

  return (
    <View style={styles.wheel}>
      <View style={styles.middle} />
      <ScrollView
        ref={column}
        role="radiogroup"
        // Else Safari gives the focus to the first option, and turns the wheel to it.
        tabIndex={0}
        accessibilityLabel={label}
        {...spoken}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        decelerationRate="fast"
        // A browser knows pages of one row each, a phone distances.
        pagingEnabled={Platform.OS === 'web'}
        snapToInterval={ROW}
        onLayout={() => turnTo(chosen)}
        onScroll={({ nativeEvent }) => {
          const place = Math.round(nativeEvent.contentOffset.y / ROW);
          if (place !== chosen && place in options) onChoose(place);
        }}
      >
        {blanks('above')}
        {options.map((option, place) => (
          <Pressable
            key={option}
            id={`${id}${place}`}
            role="radio"
            tabIndex={-1}
            aria-checked={place === chosen}
            style={styles.row}
            onPress={() => turnTo(place)}
          >
            <Text style={[styles.option, place === chosen && styles.chosen]}>{option}</Text>
          </Pressable>
        ))}
        {blanks('below')}
      </ScrollView>
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  wheel: { width: 88, height: (2 * AROUND.length + 1) * ROW },
  middle: {
    position: 'absolute',
    top: AROUND.length * ROW,
    left: 0,
    right: 0,
    height: ROW,
    borderRadius: 12,
    backgroundColor: colors.brandSurface,
  },
  row: { height: ROW, alignItems: 'center', justifyContent: 'center' },
  option: { fontSize: 18, lineHeight: 26, color: colors.muted },
  chosen: { fontSize: 22, fontWeight: '700', color: colors.ink },
});
