/*
 * Lists the members of a sales organisation in a card, telling a failed reading (null) apart from
 * an empty list, and otherwise drawing a row for each member.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { SurfaceCard } from '@/ui/workspaceKit/cards';
import type { AgencyAdvertiserRow } from './agencyFigures';
import { CardTitle } from './CardTitle';

/** Who belongs to the sales organisation, where, and at which commission. Null when that couldn't be read. */
export function OrganizationCard({ members }: { members: AgencyAdvertiserRow[] | null }) {
  // The three branches exclude one another, since `members?.length` is undefined for null and so
  // never equals 0. Rates come in basis points and aren't rounded: 1250 / 100 reads 12.5%. The ids
  // serve as keys and must differ.
  return (
    <SurfaceCard>
      <CardTitle title="조직" isDemo={false} />
      {!members && <Text style={styles.text}>조직 정보를 불러오지 못했습니다.</Text>}
      {members?.length === 0 && <Text style={styles.text}>확인된 조직 정보가 없습니다.</Text>}
      {members?.map(({ id, name, region, category, commissionRateBp }) => (
        <View key={id} style={styles.row}>
          <View style={styles.names}>
            <Text style={styles.name}>{name}</Text>
            <Text style={styles.text}>{`${category} · ${region}`}</Text>
          </View>
          <Text style={styles.text}>{`수수료율 ${commissionRateBp / 100}%`}</Text>
        </View>
      ))}
    </SurfaceCard>
  );
}

const { colors, spacing } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
  names: { flexShrink: 1 },
  name: { fontSize: 16, lineHeight: 24, fontWeight: '800', color: colors.ink },
  text: { fontSize: 14, lineHeight: 21, color: colors.secondary },
});
