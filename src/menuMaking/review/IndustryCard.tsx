import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getIndustryCategoryDef } from '@/core/industries/industryCategories';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import type { KioskReview } from '@/kiosk/kioskReview';
import { EventAdd0IndustryConfirmStep } from '@/menu/industry/EventAdd0IndustryConfirmStep';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Text } from '@/ui/controls/Text';
import { menuStyles } from '../menuStyles';
import { classifyMerchant, type Merchant } from './merchant';

interface IndustryCardProps {
  merchant: Merchant;
  review: KioskReview;
  /** The owner has named it, or approved it before. */
  isOwners: boolean;
  onConfirm: (key: string) => void;
}

/** What the shop sells, as its menu tells, until its owner names it themselves. */
export function IndustryCard({ merchant, review, isOwners, onConfirm }: IndustryCardProps) {
  const [selectedKey, setSelectedKey] = useState(review.confirmedIndustryKey);
  const [isChanging, setIsChanging] = useState(false);
  const confirm = (key: string) => {
    setIsChanging(false);
    onConfirm(key);
  };
  if (isChanging) {
    return (
      <EventAdd0IndustryConfirmStep
        classification={classifyMerchant(merchant, review)}
        selectedKey={selectedKey}
        onSelectKey={setSelectedKey}
        onConfirm={confirm}
      />
    );
  }
  return (
    <View style={styles.line}>
      <Text style={styles.texts}>
        {isOwners ? '선택한 판매 유형' : 'AI가 선택한 판매 유형'}{' '}
        <Text style={styles.industry}>{getIndustryCategoryDef(review.confirmedIndustryKey)?.label}</Text>
      </Text>
      <HighlightPressable style={styles.change} opacity={0.6} onPress={() => setIsChanging(true)}>
        <Text style={menuStyles.linkText}>판매 유형 바꾸기</Text>
      </HighlightPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, marginVertical: -12 },
  texts: { flexGrow: 1, flexShrink: 1, fontSize: 14, lineHeight: 21, color: EVENT_ADD_UI.muted },
  industry: { fontSize: 16, fontWeight: '800', color: EVENT_ADD_UI.text },
  change: { minHeight: 44, justifyContent: 'center' },
});
