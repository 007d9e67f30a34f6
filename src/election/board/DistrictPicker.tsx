/*
 * Lets voters choose province and district through two boxes that share one bottom sheet. A press
 * on a box notes which list is wanted and presents the sheet; a press on an option dismisses it
 * and reports province and district together through onChange. The choice itself lives with the
 * caller, so the boxes change when new properties arrive.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BoardRace } from '@/event/candidates/electionCalendar';
import { BottomSheet, type BottomSheetHandle } from '@/ui/controls/BottomSheet';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/**
 * Names serve as label, key and reported value at once, so each must be unique within its list and
 * spelled as the caller expects to receive it.
 */
const PROVINCES = ['경기도'];
const DISTRICTS = [
  '수원시 장안구',
  '수원시 권선구',
  '수원시 팔달구',
  '수원시 영통구',
  '성남시 수정구',
  '성남시 중원구',
  '성남시 분당구',
];

interface DistrictPickerProps {
  race: BoardRace;
  province: string | null;
  district: string | null;
  onChange: (province: string | null, district: string | null) => void;
}

/** Where the race is. A governor's is the whole province. */
export function DistrictPicker({ race, province, district, onChange }: DistrictPickerProps) {
  const sheet = useRef<BottomSheetHandle>(null);
  // Which list the shared sheet holds. It stays as it is when the sheet is dismissed, so the
  // options don't change while it closes.
  const [isOfDistricts, setOfDistricts] = useState(false);
  const isForProvince = race === 'governor';
  // The option to mark with a check in the list now shown; null marks none.
  const chosen = isOfDistricts ? district : province;

  // Sets the list before presenting, so the sheet doesn't come up with the options of the other
  // box.
  const open = (ofDistricts: boolean) => {
    setOfDistricts(ofDistricts);
    sheet.current?.present();
  };
  const choose = (name: string) => {
    sheet.current?.dismiss();
    // A governor's race has no district, so null goes out with the province. In the other race the
    // district chosen before is kept: with 성남시 분당구 set, pressing 경기도 reports both.
    if (!isOfDistricts) onChange(name, isForProvince ? null : district);
    // All districts on offer lie in one province, which then needs no choice of its own.
    else onChange(province ?? PROVINCES[0] ?? null, name);
  };

  // For a governor the second box shows a dash and is disabled, even if a district is still passed
  // in.
  return (
    <View style={styles.row}>
      <Box label="시·도" text={province ?? '시·도'} onPress={() => open(false)} />
      <Box
        label="시·군·구"
        text={isForProvince ? '—' : (district ?? '시·군·구')}
        disabled={isForProvince}
        onPress={() => open(true)}
      />
      <BottomSheet ref={sheet}>
        <View style={styles.options}>
          <Text role="heading" style={styles.title}>
            {isOfDistricts ? '시·군·구' : '시·도'}
          </Text>
          {(isOfDistricts ? DISTRICTS : PROVINCES).map((name) => (
            <HighlightPressable
              key={name}
              aria-selected={name === chosen}
              highlightColor={colors.background}
              style={styles.option}
              onPress={() => choose(name)}
            >
              <Text style={[styles.optionText, name === chosen && styles.chosen]}>{name}</Text>
              {name === chosen && <Icon name="check" size={22} color={colors.accent} />}
            </HighlightPressable>
          ))}
        </View>
      </BottomSheet>
    </View>
  );
}

interface BoxProps {
  label: string;
  text: string;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * Reads out label and current text as one phrase, such as "시·도 선택, 경기도". A disabled box is dimmed
 * and loses its arrow, so that it doesn't look like something to open.
 */
function Box({ label, text, disabled, onPress }: BoxProps) {
  return (
    <HighlightPressable
      accessibilityLabel={`${label} 선택, ${text}`}
      disabled={disabled}
      opacity={0.7}
      style={[styles.box, disabled && styles.dimmed]}
      onPress={onPress}
    >
      <Text numberOfLines={1} style={styles.boxText}>
        {text}
      </Text>
      {!disabled && <Icon name="expand-more" size={22} color={colors.secondary} />}
    </HighlightPressable>
  );
}

const { colors, radius, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.input,
    backgroundColor: colors.surface,
  },
  dimmed: { opacity: 0.45 },
  boxText: { flexShrink: 1, fontSize: 16, lineHeight: 23, fontWeight: '600', color: colors.ink },
  options: { paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
  title: { paddingBottom: spacing.sm, fontSize: 18, lineHeight: 26, fontWeight: '800', color: colors.ink },
  option: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 52 },
  optionText: { fontSize: 17, lineHeight: 25, color: colors.ink },
  chosen: { fontWeight: '800', color: colors.accent },
});
