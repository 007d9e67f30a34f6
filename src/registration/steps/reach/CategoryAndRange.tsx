import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { categoryInfo, locationShowRange } from '@/eventForm/categories';
import { CategorySheet } from '@/eventForm/components/CategorySheet';
import { NextToFill } from '@/eventForm/components/NextToFill';
import { PickerField } from '@/eventForm/components/PickerField';
import { isRadiusDecided } from '@/eventForm/reach/exposureRange';
import { RangeChoice } from '@/eventForm/reach/RangeChoice';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { useForm, useFormField } from '@/eventForm/useForm';
import type { BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { TownRadius } from './TownRadius';

/** What the event is filed under, and who gets to see it. */
export function CategoryAndRange({ isNext }: { isNext: boolean }) {
  const sheet = useRef<Pick<BottomSheetHandle, 'present'>>(null);
  const [category, setCategory] = useFormField('category');
  const [range, setRange] = useFormField('locationShowRange');
  const isTown = range !== '' && range.tag === 'town';
  const isOfNeighbour = useForm().newsTeller === 'neighbour';
  const [kind, readers] = isOfNeighbour ? ['주제', '이웃'] : ['업종', '고객'];
  const isProposed = category !== '' && !category.isOwnChoice;
  /** Whether only the distance is left to decide. The page then leads to it: on a phone it lies below the window. */
  const asksDistance = category !== '' && isTown && !isRadiusDecided(range);
  return (
    <NextToFill isNext={isNext && !asksDistance}>
      <View style={[pageStyles.card, styles.category]}>
        <Text style={pageStyles.cardTitle}>{`1. ${isProposed ? 'AI가 선택한 ' : ''}${kind}`}</Text>
        <Text style={[pageStyles.cardSubtitle, styles.guide]}>
          {isProposed
            ? '맞으면 그대로 두세요. 다를 때만 눌러 바꾸면 됩니다.'
            : category
              ? `직접 선택한 ${isOfNeighbour ? '주제예요' : '업종이에요'}. 눌러서 바꿀 수 있어요.`
              : '눌러서 선택해 주세요.'}
        </Text>
        <PickerField
          value={category ? category.name : ''}
          placeholder={t('EVENT_ADD1_CATEGORY_PLACEHOLDER')}
          onPress={() => sheet.current?.present()}
        />
      </View>

      <View style={pageStyles.card}>
        <Text style={pageStyles.cardTitle}>{`2. ${readers}에게 보여줄 지역`}</Text>
        <Text style={[pageStyles.cardSubtitle, styles.guide]}>전국 또는 우리 동네 중 하나만 선택해 주세요.</Text>
        <RangeChoice
          label={`${readers}에게 보여줄 지역`}
          ranges={locationShowRange}
          range={range}
          onChoose={setRange}
        />
        {isTown && (
          <NextToFill isNext={asksDistance}>
            <TownRadius range={range} onChange={setRange} />
          </NextToFill>
        )}
      </View>

      <CategorySheet
        ref={sheet}
        categories={categoryInfo}
        category={category}
        onChoose={(chosen) => setCategory({ ...chosen, isOwnChoice: true })}
      />
    </NextToFill>
  );
}

const styles = StyleSheet.create({
  category: { marginBottom: QUILLORA_TOKENS.spacing.lg },
  guide: { marginBottom: 12 },
});
