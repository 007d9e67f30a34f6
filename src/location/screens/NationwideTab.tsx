/*
 * Shows one level of a drill through regions: a card with the current choice and a way back, and
 * grids of places to choose from. It keeps no state of its own. The drill comes from the parent,
 * drillBack and drillGrids turn it into steps, and a press hands the step to onStep. The parent
 * answers with a new drill, which renders the next level.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { Icon } from '@/ui/icons/Icon';
import { color } from '@/ui/theme/legacy';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { RecentRegionEntry } from '../regionChoice';
import { type Drill, type DrillStep, drillBack, drillGrids } from './nationwideDrill';
import { regionLook, WIDE } from './regionLook';
import { describeRegion } from './regionSelectLabels';

interface NationwideTabProps {
  drill: Drill;
  /**
   * Null while nothing is chosen; describeRegion then has the drill to go by for the card's text.
   */
  selected: RecentRegionEntry | null;
  /**
   * Receives the way back as well as the places in the grids, so the parent handles both through
   * one function.
   */
  onStep: (step: DrillStep) => void;
}

/**
 * Grid titles serve as React keys, and so do step labels within a grid, so siblings need distinct
 * texts or React will mix them up.
 */
export function NationwideTab({ drill, selected, onStep }: NationwideTabProps) {
  // The order of the pair matters: first the large name, then the smaller line below it.
  const [name, detail] = describeRegion(selected, drill);
  // A falsy value means there is no way back from here, and the button is left out. Otherwise the
  // step brings its own label and goes to onStep unchanged.
  const back = drillBack(drill);
  // The hook renders again when the window is turned or resized, so the layout can change while
  // open. A width equal to WIDE already gets columns.
  const isWide = useWindowDimensions().width >= WIDE;
  return (
    <View style={isWide ? regionLook.columns : regionLook.stack}>
      <View style={isWide && regionLook.side}>
        <View style={regionLook.card}>
          {back && (
            <HighlightPressable
              accessibilityLabel="상위 지역으로"
              opacity={0.5}
              hitSlop={8}
              style={styles.back}
              onPress={() => onStep(back)}
            >
              <Icon name="chevron-left" size={24} color={colors.secondary} />
              <Text style={styles.backText}>{back.label}</Text>
            </HighlightPressable>
          )}
          <Text style={regionLook.eyebrow}>📍 선택 지역</Text>
          <Text style={regionLook.name}>{name}</Text>
          <Text style={regionLook.detail}>{detail}</Text>
        </View>
      </View>
      <View style={isWide ? regionLook.main : regionLook.stack}>
        {drillGrids(drill).map(({ title, steps }) => (
          <View key={title} style={styles.section}>
            <Text accessibilityRole="header" style={regionLook.heading}>
              {title}
            </Text>
            <View style={styles.grid}>
              {steps.map((step) => (
                <Cell
                  key={step.label}
                  label={step.label}
                  isSelected={step.selects?.address === selected?.address}
                  onPress={() => onStep(step)}
                />
              ))}
            </View>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The outer View takes a third of the row and holds the padding, so gaps lie outside the border.
 * Three cells make 99.99% and fit one row. In a grid 270 wide a third is 90, so minWidth lifts it
 * to 96; three would need 288, and two stand in a row instead.
 */
function Cell({ label, isSelected, onPress }: { label: string; isSelected: boolean; onPress: () => void }) {
  return (
    <View style={styles.place}>
      <HighlightPressable
        aria-selected={isSelected}
        opacity={0.7}
        style={[styles.cell, isSelected && styles.selected]}
        onPress={onPress}
      >
        <Text style={[styles.cellText, isSelected && styles.selectedText]}>{label}</Text>
      </HighlightPressable>
    </View>
  );
}

const { colors, layout, spacing } = QUILLORA_TOKENS;

/**
 * The grid's negative margin equals the padding around a cell, so the outer cells line up with the
 * heading above them.
 */
const styles = StyleSheet.create({
  back: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', marginLeft: -6, marginBottom: 4 },
  backText: { fontSize: 16, fontWeight: '700', color: colors.secondary },
  section: { gap: spacing.md },
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -spacing.xs },
  place: { width: '33.33%', minWidth: 96, padding: spacing.xs },
  cell: {
    minHeight: layout.touchTarget + 4,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    paddingVertical: 10,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: 14,
    backgroundColor: colors.surface,
  },
  selected: { borderColor: color.colorBorderColor, backgroundColor: color.backgroundColor },
  cellText: { fontSize: 15, fontWeight: '600', textAlign: 'center', color: colors.ink },
  selectedText: { fontWeight: '800', color: color.coloredTextColor },
});
