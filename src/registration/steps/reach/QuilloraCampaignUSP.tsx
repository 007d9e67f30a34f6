import { StyleSheet, View } from 'react-native';
import { POINT_PER_PARTICIPANT } from '@/core/constants/adPackages';
import { EVENT_ADD_UI } from '@/eventForm/styles/palette';
import { Text } from '@/ui/controls/Text';

const POINTS = [
  ['👥', '고객 유입 10명 보장'],
  ['🎁', `+${POINT_PER_PARTICIPANT}P 인센티브 제공`],
  ['✂️', '중개수수료 없음'],
  ['🛒', '직거래 주문 지원'],
] as const;

/** What a campaign gives the shop. */
export function QuilloraCampaignUSP() {
  return (
    <View style={styles.band}>
      {POINTS.map(([emoji, label]) => (
        <Text key={label} style={styles.point}>
          {emoji} <Text style={styles.label}>{label}</Text>
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 16,
    rowGap: 4,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderTopWidth: 1,
    borderColor: EVENT_ADD_UI.border,
    backgroundColor: EVENT_ADD_UI.primarySurface,
  },
  point: { fontSize: 13, lineHeight: 20 },
  label: { fontWeight: '700', color: EVENT_ADD_UI.text },
});
