/*
 * Bottom sheet that turns a keyword into suggested texts and hands the accepted one to its host. A
 * request first tries `known`, which answers at once, and otherwise goes through the loader to
 * `ask`; both ways end in `take`, which fills the results. `chosen` is the text that the apply
 * button passes on, after which the sheet closes. With `isChoice` the user has to pick it from a
 * list, without it the first text offered is taken.
 */
import { type RefObject, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLoader } from '@/core/loading';
import { tell } from '@/core/notice';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { CustomRadioButton } from '@/ui/controls/CustomRadioButton';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { LoadingModal } from '@/ui/controls/Loading';
import { Text } from '@/ui/controls/Text';
import { TextInput } from '@/ui/controls/TextInput';
import { Icon } from '@/ui/icons/Icon';
import type { Suggestion } from '../prefill/suggestions';
import { EVENT_ADD_UI } from '../styles/palette';
import { sheetStyles } from '../styles/sheetStyles';

/** What the screen around a sheet says: the sheet opens with `sheet.current?.present()`. */
export interface SuggestionHost {
  sheet: RefObject<BottomSheetHandle | null>;
  /** What the first question is about, such as the text that the field holds. */
  keyword: string;
  /**
   * Gets the accepted text, just before the sheet is dismissed.
   */
  onApply: (text: string) => void;
}

/**
 * Leaves out `sheet`, because the form inside never closes anything itself; `SuggestionSheet` does
 * that in its wrapped `onApply`.
 */
interface SuggestionFormProps extends Omit<SuggestionHost, 'sheet'> {
  heading: string;
  resultsLabel: string;
  loadingText: string;
  /**
   * Limits the keyword typed in, not the texts that come back.
   */
  mostLetters: number;
  /** Several texts to choose from instead of one to take. */
  isChoice?: boolean;
  /** What is known without asking the server; null where it has to be asked. */
  known?: (keyword: string) => Suggestion | null;
  /**
   * Called only when `known` is absent or gives null.
   */
  ask: (keyword: string) => Promise<Suggestion>;
}

/** Asks for a text by a keyword and offers what comes. Every opening begins anew. */
export function SuggestionSheet({ sheet, onApply, ...form }: SuggestionFormProps & SuggestionHost) {
  const apply = (text: string) => {
    onApply(text);
    sheet.current?.dismiss();
  };
  return (
    <BottomSheet ref={sheet}>
      <SuggestionForm {...form} onApply={apply} />
    </BottomSheet>
  );
}

function SuggestionForm(props: SuggestionFormProps) {
  const { heading, resultsLabel, loadingText, mostLetters, isChoice = false, known, ask, onApply } = props;
  // The host's keyword is just the starting value: typing changes this copy, and a later change of
  // the prop doesn't overwrite it.
  const [keyword, setKeyword] = useState(props.keyword);
  // Undefined until the first texts arrive, which keeps the whole results part hidden.
  const [options, setOptions] = useState<string[]>();
  // An empty string means nothing is chosen and disables the apply button.
  const [chosen, setChosen] = useState('');
  const [isLoading, setIsLoading] = useState(false);

  // An answer may carry texts, a notice, both or neither. Without texts the earlier results stay
  // on show. For a single text, `['A', 'B']` chooses 'A' and an empty list chooses '', so there is
  // nothing to apply.
  const take = ({ options: offered, notice }: Suggestion) => {
    setIsLoading(false);
    if (offered) {
      setOptions(offered);
      setChosen(isChoice ? '' : (offered[0] ?? ''));
    }
    if (notice) void tell(...notice);
  };
  const loader = useLoader(take);

  const request = () => {
    // A list asks for a fresh pick after each request. A single text stays chosen, since it
    // remains on show until another replaces it.
    if (isChoice) setChosen('');
    const answer = known?.(keyword);
    // Returns before the loading state is set, so a known answer shows no loading modal. An empty
    // object counts as an answer too: it ends the request without asking.
    if (answer) return take(answer);
    setIsLoading(true);
    void loader.load(keyword, () => ask(keyword));
  };

  return (
    <View style={sheetStyles.content}>
      <Text accessibilityRole="header" style={sheetStyles.title}>
        {heading}
      </Text>
      <View style={styles.keywordRow}>
        <TextInput
          accessibilityLabel="키워드"
          placeholder="키워드 입력"
          maxLength={mostLetters}
          returnKeyType="search"
          style={styles.keyword}
          value={keyword}
          onChangeText={setKeyword}
          onSubmitEditing={request}
        />
        <HighlightPressable style={styles.ask} opacity={0.6} onPress={request}>
          <Text style={styles.askText}>추천</Text>
        </HighlightPressable>
      </View>

      {options && (
        <>
          <View style={styles.resultsRow}>
            <Text style={styles.resultsLabel}>{resultsLabel}</Text>
            <HighlightPressable accessibilityLabel="다시 추천받기" style={styles.again} opacity={0.5} onPress={request}>
              <Icon name="refresh" size={22} color={EVENT_ADD_UI.muted} />
            </HighlightPressable>
          </View>
          {isChoice ? (
            options.map((option) => (
              <CustomRadioButton key={option} name={option} value={chosen} setValue={setChosen} />
            ))
          ) : (
            <Text style={styles.text}>{options[0]}</Text>
          )}
          <HighlightPressable
            disabled={!chosen}
            style={[sheetStyles.button, !chosen && sheetStyles.buttonInactive]}
            opacity={0.7}
            onPress={() => onApply(chosen)}
          >
            <Text style={[sheetStyles.buttonText, !chosen && sheetStyles.buttonTextInactive]}>적용하기</Text>
          </HighlightPressable>
        </>
      )}
      <LoadingModal isVisible={isLoading} text={loadingText} />
    </View>
  );
}

const styles = StyleSheet.create({
  keywordRow: { flexDirection: 'row', gap: 8, marginTop: 8 },
  keyword: {
    flex: 1,
    // A browser's field would not get narrower than twenty letters.
    minWidth: 0,
    minHeight: 48,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 12,
    fontSize: 16,
    color: EVENT_ADD_UI.text,
  },
  ask: {
    minWidth: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.primary,
    borderRadius: 12,
    backgroundColor: EVENT_ADD_UI.cardBg,
  },
  askText: { fontSize: 15, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  resultsRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 16 },
  resultsLabel: { fontSize: 15, lineHeight: 22, fontWeight: '700', color: EVENT_ADD_UI.text },
  again: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  text: {
    padding: 14,
    borderRadius: 12,
    backgroundColor: EVENT_ADD_UI.screenBg,
    fontSize: 15,
    lineHeight: 23,
    color: EVENT_ADD_UI.text,
  },
});
