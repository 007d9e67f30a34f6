import { StyleSheet, View } from 'react-native';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import type { PromoType } from './estimates';
import { StrategyOverview } from './StrategyOverview';
import type { Strategy } from './useStrategy';

const TYPES: { type: PromoType; label: string }[] = [
  { type: 'policy', label: t('EVENT_ADD3_TYPE_PRODUCT_ELECTION') },
  { type: 'rally', label: t('RM_EVENTADD3_6AEDD0FC') },
];

/** What was worked out for the candidate, and the kind of promotion that they choose. */
export const ElectionGlobalPromoCommandCenter = ({ plan }: { plan: Strategy }) => (
  <>
    <StrategyOverview {...plan} />
    <View>
      <Text style={pageStyles.fieldLabel}>{t('RM_EVENTADD3_COMMAND_TYPE_TITLE')}</Text>
      <View accessibilityRole="radiogroup" style={styles.track}>
        {TYPES.map(({ type, label }) => (
          <TypeChoice
            key={type}
            label={label}
            isChosen={plan.type === type}
            isRecommended={plan.strategy?.recommendedPromoType === type}
            onPress={() => plan.chooseType(type)}
          />
        ))}
      </View>
    </View>
  </>
);

interface TypeChoiceProps {
  label: string;
  isChosen: boolean;
  isRecommended: boolean;
  onPress: () => void;
}

const TypeChoice = ({ label, isChosen, isRecommended, onPress }: TypeChoiceProps) => (
  <HighlightPressable
    accessibilityRole="radio"
    aria-checked={isChosen}
    style={[styles.type, isChosen && styles.chosen]}
    opacity={0.8}
    onPress={onPress}
  >
    <Text style={[styles.label, isChosen && styles.chosenLabel]}>{label}</Text>
    {isRecommended && <Text style={styles.recommended}>{t('RM_EVENTADD3_COMMAND_AI_RECOMMEND')}</Text>}
  </HighlightPressable>
);

const styles = StyleSheet.create({
  track: {
    flexDirection: 'row',
    gap: 4,
    padding: 4,
    borderRadius: 12,
    backgroundColor: QUILLORA_TOKENS.colors.disabledSurface,
  },
  type: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
  chosen: { backgroundColor: EVENT_ADD_UI.cardBg },
  label: { fontSize: 15, lineHeight: 21, fontWeight: '600', textAlign: 'center', color: EVENT_ADD_UI.muted },
  chosenLabel: { fontWeight: '800', color: EVENT_ADD_UI.text },
  recommended: { fontSize: 12, lineHeight: 17, fontWeight: '800', color: '#1565C0' },
});
