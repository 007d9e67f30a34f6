import { StyleSheet, View } from 'react-native';
import type { EventPageModel } from '@/event/eventRecord';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

export const Term = ({ name, value }: { name: string; value: string }) =>
  value !== '' && (
    <View style={styles.term}>
      <Text style={styles.termName}>{name}</Text>
      <Text style={styles.termValue}>{value}</Text>
    </View>
  );

/** Who can come, how, and what they get for it. */
export const Terms = ({ event }: { event: EventPageModel }) => (
  <>
    <Term name={t('RM_EVENTPAGE_JSX_8CEBC48E')} value={event.target} />
    <Term name={t('RM_EVENTPAGE_JSX_A3054B04')} value={event.method} />
    <Term name={t('RM_EVENTPAGE_JSX_4A655AB7')} value={event.host} />
    <Term name={t('RM_EVENTPAGE_JSX_ACD1232B')} value={event.organizer} />
    {event.benefit.map((benefit, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: benefits are known by their number
      <Term key={place} name={`${event.electionMode ? '안내' : '혜택'} ${place + 1}`} value={benefit} />
    ))}
  </>
);

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  term: { flexDirection: 'row', gap: 12, marginTop: 10 },
  termName: { width: 72, fontSize: 14, lineHeight: 21, fontWeight: '700', color: colors.ink },
  termValue: { flex: 1, fontSize: 14, lineHeight: 21, color: colors.secondary },
});
