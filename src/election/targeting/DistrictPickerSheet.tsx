/*
 * Lets a candidate name a target region in two steps inside a bottom sheet. DistrictPicker holds
 * the district picked so far and shows either the list of districts or the towns of that one. A
 * tap on a town, or a typed name, becomes a complete region through targetRegionOf and goes up to
 * the caller, after which the sheet closes. Nothing is reported before that, so closing the sheet
 * halfway leaves the former region as it was.
 */
import { type RefObject, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { StepTextField } from '@/eventForm/components/StepTextField';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { sheetStyles } from '@/eventForm/styles/sheetStyles';
import {
  ADMIN_DISTRICT_CUSTOM_EMD,
  ADMIN_DISTRICT_WHOLE_SGG,
  getEmdOptionsForSigungu,
  getSigunguSections,
  type SigunguSection,
} from '@/location/koreaRegions';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { type ElectionTargetRegion, targetRegionOf } from './targetRegion';

/**
 * One row of a section, taken from the list's own type so that the two can't drift apart.
 */
type District = SigunguSection['data'][number];

interface DistrictPickerProps {
  /**
   * The region that stands now: it marks the chosen chips, decides where the list opens and fills
   * the text field.
   */
  region: ElectionTargetRegion;
  onConfirm: (region: ElectionTargetRegion) => void;
}

/** Asks for a district, then for a town of it or all of it. Every opening begins anew. */
export function DistrictPickerSheet({
  sheet,
  region,
  onConfirm,
}: DistrictPickerProps & { sheet: RefObject<BottomSheetHandle | null> }) {
  // The region is reported first, then the sheet closes. The caller owns the ref, which is null
  // while no sheet is mounted.
  const confirm = (chosen: ElectionTargetRegion) => {
    onConfirm(chosen);
    sheet.current?.dismiss();
  };
  return (
    <BottomSheet ref={sheet}>
      <DistrictPicker region={region} onConfirm={confirm} />
    </BottomSheet>
  );
}

function DistrictPicker({ region, onConfirm }: DistrictPickerProps) {
  // Null means the first step. It starts out null even where a region is known, so a change of
  // town passes through the district list again.
  const [district, setDistrict] = useState<District | null>(null);
  return (
    <View style={sheetStyles.content}>
      <Text accessibilityRole="header" style={sheetStyles.title}>
        {district ? '읍·면·동 선택' : '시·군·구 선택'}
      </Text>
      <Text style={sheetStyles.desc}>
        {district ? `2단계: ${district.label}의 읍·면·동을 선택하세요.` : '1단계: 시·도 아래 시·군·구를 선택하세요.'}
      </Text>
      {district ? (
        <>
          <HighlightPressable style={styles.back} opacity={0.6} onPress={() => setDistrict(null)}>
            <Text style={styles.action}>← 시·군·구</Text>
          </HighlightPressable>
          <Towns district={district} region={region} onConfirm={onConfirm} />
        </>
      ) : (
        <Districts region={region} onPick={setDistrict} />
      )}
    </View>
  );
}

/**
 * Used both for the height of a header and for the scroll position below; if the two differed, the
 * list would stop at the wrong place.
 */
const PROVINCE_HEIGHT = 36;

interface DistrictsProps {
  region: ElectionTargetRegion;
  onPick: (district: District) => void;
}

/** All districts of the country, under the names of their provinces. */
function Districts({ region, onPick }: DistrictsProps) {
  const sections = getSigunguSections();
  const scroller = useRef<ScrollViewInstance>(null);
  // Each section adds exactly two children, a header and its chips, so the header of section n has
  // index 2n: the third section (n = 2) sticks at index 4. A further child per section would make
  // the wrong views stick.
  return (
    <ScrollView
      ref={scroller}
      nestedScrollEnabled
      style={styles.districts}
      stickyHeaderIndices={sections.map((_, section) => section * 2)}
    >
      {sections.flatMap(({ title, data }) => [
        <Text key={title} accessibilityRole="header" style={styles.province}>
          {title}
        </Text>,
        <View
          key={`${title} 시·군·구`}
          style={styles.chips}
          // The candidate's own province comes into view by itself.
          onLayout={({ nativeEvent }) => {
            // The position is that of the chips, and their header lies 36 above. Chips at 536 give
            // a scroll to 500, which puts the header at the top edge. A region whose sdName equals
            // no title leaves the list where it is.
            if (title !== region.sdName) return;
            scroller.current?.scrollTo({ y: nativeEvent.layout.y - PROVINCE_HEIGHT, animated: false });
          }}
        >
          {data.map((district) => (
            <Chip
              key={district.key}
              text={district.sigungu}
              label={district.label}
              isChosen={district.sido === region.sdName && district.sigungu === region.sggName}
              onPress={() => onPick(district)}
            />
          ))}
        </View>,
      ])}
    </ScrollView>
  );
}

function Towns({ district, region, onConfirm }: DistrictPickerProps & { district: District }) {
  // Both names have to match, because a district name such as 중구 exists in several cities.
  const isKnown = district.sido === region.sdName && district.sigungu === region.sggName;
  // Read once, when the towns appear. Going back to the districts unmounts this component, so text
  // typed for one district never turns up under another.
  const [typed, setTyped] = useState(isKnown ? region.emdName : '');
  // Serves the chips and the text field alike. targetRegionOf trims the name, so " 효자1동 " is kept
  // as "효자1동", and "user_picker" records that the candidate chose it.
  const confirm = (emdName: string) =>
    onConfirm(targetRegionOf({ sdName: district.sido, sggName: district.sigungu, emdName }, 'user_picker'));
  // The field is there for a town that isn't listed.
  const towns = getEmdOptionsForSigungu(district.sido, district.sigungu).filter(
    ({ value }) => value !== ADMIN_DISTRICT_CUSTOM_EMD,
  );
  return (
    <>
      <View style={styles.chips}>
        {towns.map(({ name, value }) => {
          // The whole district is stored as an empty emdName. The list's own marker must not get
          // into the region, where it would be taken for the name of a town.
          const town = value === ADMIN_DISTRICT_WHOLE_SGG ? '' : value;
          // An empty emdName alone would mark the whole-district chip under every district, hence
          // isKnown. A typed town that isn't listed marks no chip and shows up in the field
          // instead.
          return (
            <Chip
              key={value}
              text={name}
              label={name}
              isChosen={isKnown && region.emdName === town}
              onPress={() => confirm(town)}
            />
          );
        })}
      </View>
      <StepTextField
        label="읍·면·동 직접 입력"
        placeholder="읍·면·동 직접 입력 (예: 효자1동)"
        longest={30}
        returnKeyType="done"
        value={typed}
        onChangeText={setTyped}
        onSubmitEditing={() => typed.trim() && confirm(typed)}
      />
      <HighlightPressable style={styles.apply} opacity={0.6} disabled={!typed.trim()} onPress={() => confirm(typed)}>
        <Text style={[styles.action, !typed.trim() && styles.inactive]}>직접 입력 적용</Text>
      </HighlightPressable>
    </>
  );
}

interface ChipProps {
  text: string;
  /**
   * What a screen reader says. For a district it is the label that the second step also shows,
   * while the chip itself shows just the sigungu.
   */
  label: string;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * The choice is told through aria-selected as well as through colour, so that it isn't lost on
 * those who can't see the chip.
 */
const Chip = ({ text, label, isChosen, onPress }: ChipProps) => (
  <HighlightPressable
    accessibilityLabel={label}
    aria-selected={isChosen}
    style={[styles.chip, isChosen && styles.chosen]}
    opacity={0.6}
    onPress={onPress}
  >
    <Text style={[styles.chipText, isChosen && styles.chosenText]}>{text}</Text>
  </HighlightPressable>
);

const { layout, spacing } = QUILLORA_TOKENS;

/**
 * The list has a greatest height so that it scrolls within the sheet. A header has its own
 * background because chips pass beneath it while it sticks, and its padding and line add up to
 * PROVINCE_HEIGHT: 8 + 20 + 8 = 36.
 */
const styles = StyleSheet.create({
  districts: { maxHeight: 400, marginTop: spacing.sm },
  province: {
    height: PROVINCE_HEIGHT,
    paddingVertical: 8,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: '800',
    color: EVENT_ADD_UI.text,
    backgroundColor: EVENT_ADD_UI.cardBg,
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, paddingBottom: spacing.lg },
  chip: {
    minHeight: layout.touchTarget,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    borderRadius: 12,
  },
  chosen: { borderColor: EVENT_ADD_UI.primary, backgroundColor: EVENT_ADD_UI.primarySurface },
  chipText: { fontSize: 15, lineHeight: 22, color: EVENT_ADD_UI.text },
  chosenText: { fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  back: { alignSelf: 'flex-start', minHeight: layout.touchTarget, justifyContent: 'center' },
  apply: { alignSelf: 'flex-end', minHeight: layout.touchTarget, justifyContent: 'center' },
  action: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: EVENT_ADD_UI.primaryText },
  inactive: { color: EVENT_ADD_UI.placeholder },
});
