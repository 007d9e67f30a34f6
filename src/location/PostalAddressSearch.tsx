/*
 * Opens a full-screen panel in which a member types a keyword, searches for postal addresses and
 * taps one of those found. Typing changes only the keyword; submitting the field, the button
 * beside it and the retry button all run the same search. Its progress and outcome share one
 * result value, which decides what stands under the field. A tapped row hands its address to the
 * caller, and the panel doesn't close itself after that.
 */
import { useState } from 'react';
import { ActivityIndicator, Platform, StyleSheet, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { RetryButton } from '@/ui/controls/RetryButton';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { Icon } from '@/ui/icons/Icon';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { FullScreenPanel } from '@/ui/workspaceKit/FullScreenPanel';
import { type PostalAddress, searchPostalAddresses } from './postalAddress';

interface PostalAddressSearchProps {
  visible: boolean;
  title?: string;
  onClose: () => void;
  /** The caller closes the search. */
  onPick: (address: string) => void;
}

/** Finds an address of the country by its street, its town or its building. */
export const PostalAddressSearch = ({ visible, title = '주소 검색', onClose, onPick }: PostalAddressSearchProps) => (
  <FullScreenPanel visible={visible} title={title} maxWidth={640} onClose={onClose}>
    <Search onPick={onPick} />
  </FullScreenPanel>
);

/**
 * One value in place of separate flags, so that a running search, a failure and a list can't hold
 * at once. An empty array means that a search found nothing, unlike 'none yet'. Strings have a
 * length too, so the markup asks Array.isArray before it looks at the length.
 */
type Result = 'none yet' | 'searching' | 'failed' | PostalAddress[];

function Search({ onPick }: { onPick: (address: string) => void }) {
  const [keyword, setKeyword] = useState('');
  // The border belongs to the View around the input and the button, so the input's focus has to be
  // passed up to it through this state.
  const [isFocused, setIsFocused] = useState(false);
  // Outlives typing: rows found for the old keyword stay on screen until the next search replaces
  // them.
  const [result, setResult] = useState<Result>('none yet');

  // Takes no argument and reads the keyword as last rendered, so a retry sends what the field
  // holds now, which may differ from the keyword that failed.
  const search = async () => {
    // Blanks alone send nothing and leave the earlier result standing. While 'searching' is
    // rendered, another press does nothing, so two answers don't compete for the result.
    if (!keyword.trim() || result === 'searching') return;
    setResult('searching');
    // The catch makes a rejected request a result like the others; without it the state would stay
    // at 'searching' and the check above would block every later attempt. A keyword such as " 정자일로
    // 95 " is sent without its outer blanks.
    setResult(await searchPostalAddresses(keyword.trim()).catch(() => 'failed' as const));
  };

  return (
    <>
      <View style={[styles.field, isFocused && styles.focused]}>
        <TextInput
          autoFocus
          accessibilityLabel="주소"
          placeholder="예) 정자일로 140, 정자동, 건물 이름"
          // A browser would pass the focus on to the button that closes the search.
          blurOnSubmit={Platform.OS !== 'web'}
          returnKeyType="search"
          enterKeyHint="search"
          value={keyword}
          style={styles.input}
          onChangeText={setKeyword}
          onSubmitEditing={search}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
        />
        <HighlightPressable accessibilityLabel="주소 찾기" opacity={0.5} style={styles.button} onPress={search}>
          <Icon name="search" size={24} color={color.colorButtonBackgroundColor} />
        </HighlightPressable>
      </View>
      {result === 'searching' && <ActivityIndicator size="large" color={color.colorButtonBackgroundColor} />}
      {result === 'none yet' && <Text style={styles.note}>도로명이나 동네, 건물 이름으로 찾을 수 있어요.</Text>}
      {result === 'failed' && (
        <View style={styles.failure}>
          <Text style={styles.note}>지금은 주소를 검색할 수 없어요.</Text>
          <RetryButton onPress={search} />
        </View>
      )}
      {Array.isArray(result) && result.length === 0 && (
        <Text style={styles.note}>검색 결과가 없습니다. 도로명과 건물 번호를 확인해 주세요.</Text>
      )}
      {Array.isArray(result) && result.length > 0 && (
        <View style={styles.list}>
          {result.map(({ address, building }) => (
            <HighlightPressable
              key={address}
              highlightColor={color.backgroundColor}
              style={styles.row}
              onPress={() => onPick(address)}
            >
              <Text style={styles.address}>{address}</Text>
              {building !== '' && <Text style={styles.building}>{building}</Text>}
            </HighlightPressable>
          ))}
        </View>
      )}
    </>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

/**
 * The button is as high as the input, 52, so the two fill the field evenly, and minWidth 0 lets
 * the input shrink instead of pushing the button out. In the list, overflow clips the rows to the
 * rounded corners.
 */
const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 16,
    backgroundColor: colors.surface,
  },
  focused: { borderColor: colors.brandPrimary },
  input: {
    flex: 1,
    minWidth: 0,
    height: 52,
    paddingLeft: spacing.lg,
    fontSize: 16,
    color: colors.ink,
    // The whole field shows it, with its button.
    outlineWidth: 0,
  },
  button: { width: 52, height: 52, alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
  note: { fontSize: 15, lineHeight: 23, textAlign: 'center', color: colors.secondary },
  failure: { alignItems: 'center', gap: spacing.md },
  list: { borderWidth: 1, borderColor: colors.border, borderRadius: 16, overflow: 'hidden' },
  row: {
    gap: 2,
    paddingHorizontal: spacing.lg,
    paddingVertical: 14,
    marginBottom: 1,
    backgroundColor: colors.surface,
  },
  address: { fontSize: 16, lineHeight: 23, fontWeight: '600', color: colors.ink },
  building: { fontSize: 14, lineHeight: 20, color: colors.secondary },
});
