/*
 * Offers the keywords that contain the typed text and reports the one that is pressed or
 * submitted. The typed text is its only state and is gone once the caller unmounts it. It loads no
 * gifts itself: the caller turns the keyword into a tab.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { Icon } from '@/ui/icons/Icon';
import { useBackStop } from '@/ui/navigation/useBackStop';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { type GiftKeyword, getSearchedKeyowrd } from './giftCatalogue';

interface MirvoSearchProps {
  keywords: GiftKeyword[];
  /**
   * Called with a whole keyword from the list, not with the typed text.
   */
  onFind: (keyword: string) => void;
  onCancel: () => void;
}

/** Leads to the gifts of a keyword by some of its letters. */
export function MirvoSearch({ keywords, onFind, onCancel }: MirvoSearchProps) {
  const [text, setText] = useState('');
  // Worked out in each render, so it can't lag behind the text. With 'love' and 'lovely', typing
  // 'lo' finds both and submitting takes 'love', the first; 'vel' finds just 'lovely'. An empty
  // text finds nothing.
  const found = getSearchedKeyowrd(keywords, text);
  // Can be on without a condition, because this component is mounted only while the search is
  // open.
  useBackStop(true, onCancel);
  // Submitting without a match does nothing, and the note about no match waits until something is
  // typed. Taps persist in the list, so the first one reaches a suggestion instead of just closing
  // the keyboard.
  return (
    <>
      <View style={styles.row}>
        <Icon name="search" size={22} color={colors.muted} />
        <TextInput
          autoFocus
          autoCorrect={false}
          accessibilityLabel="이모티콘 검색"
          placeholder="이모티콘 검색"
          returnKeyType="search"
          value={text}
          onChangeText={setText}
          onSubmitEditing={() => found[0] && onFind(found[0])}
          style={styles.input}
        />
        <HighlightPressable
          accessibilityLabel="이모티콘 검색 닫기"
          highlightColor={colors.disabledSurface}
          style={styles.close}
          onPress={onCancel}
        >
          <Icon name="close" />
        </HighlightPressable>
      </View>
      <ScrollView keyboardShouldPersistTaps="always">
        {found.map((keyword) => (
          <HighlightPressable
            key={keyword}
            highlightColor={colors.disabledSurface}
            style={styles.suggestion}
            onPress={() => onFind(keyword)}
          >
            <Text style={styles.keyword}>{keyword}</Text>
            <Icon name="chevron-right" color={colors.muted} />
          </HighlightPressable>
        ))}
        {text !== '' && found.length === 0 && <Text style={styles.nothing}>맞는 키워드가 없어요.</Text>}
      </ScrollView>
    </>
  );
}

const { colors } = QUILLORA_TOKENS;

/**
 * The suggestions' left padding of 46 is the row's padding of 16, the icon's 22 and the gap of 8,
 * so they line up with the input. Change these together.
 */
const styles = StyleSheet.create({
  row: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 16,
    paddingRight: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.border,
  },
  input: { flex: 1, minWidth: 0, height: 44, fontSize: 16, color: colors.ink, outlineWidth: 0 },
  close: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
  suggestion: { height: 48, flexDirection: 'row', alignItems: 'center', paddingLeft: 46, paddingRight: 16 },
  keyword: { flex: 1, fontSize: 15, lineHeight: 22, color: colors.ink },
  nothing: { padding: 24, textAlign: 'center', color: colors.secondary },
});
