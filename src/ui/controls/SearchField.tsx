/*
 * Draws a framed search field whose text belongs to the caller: each change goes out through
 * `onChange` and comes back as `text`. The button that empties it stands there only while there is
 * text, and it takes the same way with an empty string. Only the focus is kept here, to colour the
 * frame.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { RM_PREMIUM } from '@/ui/theme/marketColours';
import { HighlightPressable } from './HighlightPressable';
import { SteadyText } from './SteadyText';
import { TextInput } from './TextInput';

interface SearchFieldProps {
  label: string;
  placeholder?: string;
  text: string;
  /**
   * Gets the whole text, not the last key.
   */
  onChange: (text: string) => void;
  clearLabel?: string;
}

/** Narrows a list down while the member types. */
export function SearchField(props: SearchFieldProps) {
  const { label, placeholder = label, text, onChange, clearLabel = '검색어 지우기' } = props;
  // The input's own outline has no width, so the frame's border is what shows the focus.
  const [isFocused, setIsFocused] = useState(false);
  // The frame is 44 high whatever the phone's letter size, so the text may grow to 1.3 times at
  // most: 16 becomes 20.8.
  return (
    <SteadyText>
      <View style={[searchFrame, isFocused && styles.focused]}>
        <Icon name="search" size={22} color={RM_PREMIUM.textSecondary} />
        <TextInput
          accessibilityLabel={label}
          placeholder={placeholder}
          value={text}
          autoCorrect={false}
          autoCapitalize="none"
          returnKeyType="search"
          submitBehavior="submit"
          style={styles.input}
          onChangeText={onChange}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
        />
        {text !== '' && (
          <HighlightPressable accessibilityLabel={clearLabel} opacity={0.5} hitSlop={10} onPress={() => onChange('')}>
            <Icon name="cancel" size={20} color={RM_PREMIUM.textMuted} />
          </HighlightPressable>
        )}
      </View>
    </SteadyText>
  );
}

/** Also frames what narrows a list down beside it. */
export const searchFrame = {
  flexGrow: 1,
  flexBasis: 280,
  flexDirection: 'row',
  alignItems: 'center',
  height: 44,
  paddingHorizontal: 16,
  borderWidth: 1,
  borderColor: RM_PREMIUM.borderSubtle,
  borderRadius: 26,
  backgroundColor: '#fff',
} as const;

/**
 * The input's height of 42 is the frame's 44 less its two borders of 1.
 */
const styles = StyleSheet.create({
  input: {
    flex: 1,
    minWidth: 0,
    height: 42,
    marginLeft: 8,
    paddingVertical: 0,
    fontSize: 16,
    color: RM_PREMIUM.textPrimary,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  focused: { borderColor: RM_PREMIUM.accent },
});
