import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { HighlightPressable } from './HighlightPressable';
import { Text } from './Text';

interface TabRowProps<Key extends string> {
  /** In the order in which they stand. */
  tabs: readonly (readonly [key: Key, text: string])[];
  /** Null while something else is shown than what they lead to. */
  shown: Key | null;
  /** What they choose, for those who can't see it. */
  label?: string;
  look: {
    row?: StyleProp<ViewStyle>;
    tab: StyleProp<ViewStyle>;
    chosen: StyleProp<ViewStyle>;
    text: StyleProp<TextStyle>;
    chosenText: StyleProp<TextStyle>;
  };
  onShow: (key: Key) => void;
}

/** A few views of one page, of which one is shown; each page gives them a look of its own. */
export const TabRow = <Key extends string>({ tabs, shown, label, look, onShow }: TabRowProps<Key>) => (
  <View role="tablist" aria-label={label} style={look.row}>
    {tabs.map(([key, text]) => {
      const isShown = key === shown;
      return (
        <HighlightPressable
          key={key}
          accessibilityRole="tab"
          aria-selected={isShown}
          opacity={0.7}
          style={[look.tab, isShown && look.chosen]}
          onPress={() => onShow(key)}
        >
          <Text style={[look.text, isShown && look.chosenText]}>{text}</Text>
        </HighlightPressable>
      );
    })}
  </View>
);
