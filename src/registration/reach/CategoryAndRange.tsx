/*
 * Shows two cards of the registration form: one for the category of the event and one for the area
 * in which customers see it. Both values live in the shared form fields, so a choice is written
 * there at once and there is no save step in this component. The category is chosen in a bottom
 * sheet that the first card opens, the area by radio rows in the second. Choosing the town opens a
 * further control for its radius, which writes to the same field as the rows.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { CategorySheet } from '../components/CategorySheet';
import { PickerField } from '../components/PickerField';
import { categoryInfo, locationShowRange } from '../form/categories';
import { useFormField } from '../form/useForm';
import { NextToFill } from '../funnel/NextToFill';
import { pageStyles } from '../styles/pageStyles';
import { EVENT_ADD_UI } from '../styles/palette';
import { TownRadius } from './TownRadius';

/** What the event is filed under, and who gets to see it. */
export function CategoryAndRange({ isNext }: { isNext: boolean }) {
  // The ref is empty until the sheet has mounted, hence the optional call when the field is
  // pressed. Only `present` is needed here; the sheet reports a choice through `onChoose`.
  const sheet = useRef<Pick<BottomSheetHandle, 'present'>>(null);
  // Without a chosen category the field holds a falsy value, which leaves the picker empty with
  // its placeholder.
  const [category, setCategory] = useFormField('category');
  // An empty text stands for no choice yet, so it has to be ruled out before `tag` is read.
  const [range, setRange] = useFormField('locationShowRange');
  return (
    <NextToFill isNext={isNext}>
      <View style={[pageStyles.card, styles.category]}>
        <Text style={pageStyles.cardTitle}>1. AI가 선택한 업종</Text>
        <Text style={[pageStyles.cardSubtitle, styles.guide]}>맞으면 그대로 두세요. 다를 때만 눌러 바꾸면 됩니다.</Text>
        <PickerField
          value={category ? category.name : ''}
          placeholder={t('EVENT_ADD1_CATEGORY_PLACEHOLDER')}
          onPress={() => sheet.current?.present()}
        />
      </View>

      <View style={pageStyles.card}>
        <Text style={pageStyles.cardTitle}>2. 고객에게 보여줄 지역</Text>
        <Text style={[pageStyles.cardSubtitle, styles.guide]}>전국 또는 우리 동네 중 하나만 선택해 주세요.</Text>
        <View accessibilityRole="radiogroup" accessibilityLabel="고객에게 보여줄 지역" style={styles.ranges}>
          {locationShowRange.map((row) => {
            // Rows are compared by tag and not by identity: the radius control also writes this
            // field, and a range that it hands over may be another object than the row of the
            // list.
            const isChosen = range !== '' && range.tag === row.tag;
            return (
              <HighlightPressable
                key={row.tag}
                accessibilityRole="radio"
                accessibilityLabel={row.name}
                aria-checked={isChosen}
                style={[pageStyles.option, styles.range, isChosen && pageStyles.optionChosen]}
                opacity={0.88}
                onPress={() => setRange(row)}
              >
                <Icon
                  name={isChosen ? 'radio-button-checked' : 'radio-button-unchecked'}
                  color={isChosen ? EVENT_ADD_UI.primary : EVENT_ADD_UI.placeholder}
                />
                <View style={styles.texts}>
                  <Text style={[pageStyles.optionTitle, isChosen && pageStyles.optionTitleChosen]}>{row.name}</Text>
                  <Text style={pageStyles.optionText}>{row.desc}</Text>
                </View>
                {isChosen && <Text style={styles.chip}>선택됨</Text>}
              </HighlightPressable>
            );
          })}
        </View>
        {range !== '' && range.tag === 'town' && <TownRadius range={range} onChange={setRange} />}
      </View>

      <CategorySheet ref={sheet} categories={categoryInfo} category={category} onChoose={setCategory} />
    </NextToFill>
  );
}

const styles = StyleSheet.create({
  category: { marginBottom: QUILLORA_TOKENS.spacing.lg },
  guide: { marginBottom: 12 },
  ranges: { gap: 12 },
  range: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  chip: { fontSize: 13, lineHeight: 19, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
});
