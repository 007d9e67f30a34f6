/*
 * Holds the two bars of a conversation search: the field at the top and the arrows at the foot.
 * The typed text stays within `SearchingText` until it is submitted; finding, moving between hits
 * and closing are left to the callbacks of the chat screen.
 */
import { type Ref, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { TextInput } from '@/ui/controls/TextInput';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { HeaderButton } from './ChatRoomHeader';

interface SearchingTextProps {
  /**
   * Lets the screen take the focus away once something has been found.
   */
  searchInputRef: Ref<TextInputInstance>;
  /**
   * Gets the text as typed, perhaps empty; it is up to the receiver to ignore that.
   */
  searchChattingLog: (text: string) => void;
  cancelSearchedChatting: () => void;
}

/** Takes the header's place while the member searches the conversation. */
export function SearchingText({ searchInputRef, searchChattingLog, cancelSearchedChatting }: SearchingTextProps) {
  // Kept here so that typing redraws only this bar and not the messages. It starts out empty each
  // time the search opens, since closing unmounts the bar.
  const [text, setText] = useState('');
  // Only darkens the border. As the style sets the outline's width to 0, that border is the
  // field's own mark of focus.
  const [isFocused, setIsFocused] = useState(false);
  // Shared by the keyboard's search key and the button, so both submit the same text.
  // `submitBehavior` keeps the focus after the key is pressed, which lets a search without a find
  // be corrected at once.
  const search = () => searchChattingLog(text);
  return (
    <View style={styles.top}>
      <TextInput
        ref={searchInputRef}
        autoFocus
        accessibilityLabel="대화내용 검색"
        placeholder="대화내용 검색"
        maxLength={20}
        returnKeyType="search"
        submitBehavior="submit"
        value={text}
        onChangeText={setText}
        onSubmitEditing={search}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={[styles.input, isFocused && styles.focused]}
      />
      <HeaderButton name="search" label="검색" onPress={search} />
      <HeaderButton name="close" label="검색 닫기" onPress={cancelSearchedChatting} />
    </View>
  );
}

interface SearchResultProps {
  /**
   * Leads to an older message, which stands higher in the conversation.
   */
  searchResultUp: () => void;
  /**
   * Leads back to a newer one. At either end of the hits the chat screen keeps the current one.
   */
  searchResultDown: () => void;
}

/** Takes the composer's place: leads from one found message to the next. */
export const SearchResult = ({ searchResultUp, searchResultDown }: SearchResultProps) => (
  <View style={styles.foot}>
    <Arrow name="keyboard-arrow-up" label="이전 검색 결과" onPress={searchResultUp} />
    <Arrow name="keyboard-arrow-down" label="다음 검색 결과" onPress={searchResultDown} />
  </View>
);

interface ArrowProps {
  name: 'keyboard-arrow-up' | 'keyboard-arrow-down';
  label: string;
  onPress: () => void;
}

/**
 * `name` picks the picture and `label` the spoken words, as the icon alone says nothing to a
 * screen reader.
 */
const Arrow = ({ name, label, onPress }: ArrowProps) => (
  <HighlightPressable accessibilityLabel={label} highlightColor="#f4f4f4" style={styles.arrow} onPress={onPress}>
    <Icon name={name} size={32} />
  </HighlightPressable>
);

const { colors } = QUILLORA_TOKENS;

/**
 * Reads `colors` while the module loads, so the line that defines it has to come first. `top` is
 * 56 high, like the header it replaces, so the messages don't jump when a search opens.
 */
const styles = StyleSheet.create({
  top: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingLeft: 14,
    paddingRight: 8,
    backgroundColor: colors.surface,
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: 40,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 20,
    fontSize: 16,
    color: colors.ink,
    outlineWidth: 0,
  },
  focused: { borderColor: colors.ink },
  foot: { flexDirection: 'row', justifyContent: 'flex-end', backgroundColor: colors.surface },
  arrow: { width: 58, height: 58, alignItems: 'center', justifyContent: 'center' },
});
