/*
 * Bottom sheet in which one category is picked from explained rows and handed over on
 * confirmation. The parent opens it through `present` on its ref. A press on a row only stores the
 * row in `picked`; the footer button closes the sheet and passes that row to `onChoose`.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import type { ChosenRow } from '../formFields';
import { sheetStyles } from '../styles/sheetStyles';
import { ChoiceRows } from './ChoiceRows';

interface CategorySheetProps<Choice> {
  ref: Ref<Pick<BottomSheetHandle, 'present'>>;
  title?: string;
  text?: string;
  categories: readonly Choice[];
  /**
   * The row the form holds now, or an empty string while it has none.
   */
  category: ChosenRow | '';
  onChoose: (category: Choice) => void;
}

/** Lets the advertiser compare categories. Nothing changes before "선택 완료". */
export function CategorySheet<Choice extends ChosenRow>(props: CategorySheetProps<Choice>) {
  const { ref, title = '카테고리 선택', text, categories, category, onChoose } = props;
  const sheet = useRef<BottomSheetHandle>(null);
  const [picked, setPicked] = useState<Choice | null>(null);
  useImperativeHandle(ref, () => ({
    present: () => {
      // Drops a pick left from an earlier opening that was closed unconfirmed, so the rows show
      // the form's own category again.
      setPicked(null);
      sheet.current?.present();
    },
  }));

  // A category already in the form is enough to enable the button. Confirming without a new pick
  // then just closes the sheet, and `onChoose` isn't called.
  const isReady = picked !== null || category !== '';
  const confirm = () => {
    sheet.current?.dismiss();
    if (picked) onChoose(picked);
  };

  return (
    <BottomSheet
      ref={sheet}
      footer={
        <View style={sheetStyles.footer}>
          <HighlightPressable
            style={[sheetStyles.button, !isReady && sheetStyles.buttonInactive]}
            opacity={0.8}
            disabled={!isReady}
            onPress={confirm}
          >
            <Text style={[sheetStyles.buttonText, !isReady && sheetStyles.buttonTextInactive]}>선택 완료</Text>
          </HighlightPressable>
        </View>
      }
    >
      <View style={sheetStyles.content}>
        <Text accessibilityRole="header" style={sheetStyles.title}>
          {title}
        </Text>
        {text && <Text style={sheetStyles.desc}>{text}</Text>}
        <ChoiceRows choices={categories} chosen={picked ?? category} onChoose={setPicked} />
      </View>
    </BottomSheet>
  );
}
