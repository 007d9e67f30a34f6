import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { RewardMarketColumnEvent } from '@/event/cards/RewardMarketColumnEvent';
import { readEvent } from '@/event/eventRecord';
import { Text } from '@/ui/controls/Text';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';
import { useForm } from '../form/useForm';
import { previewOf } from './previewData';

/** The event's card as the reward market will list it. It follows a typed letter rather than hold it up. */
export function EventAddExecutivePreviewStrip() {
  const event = readEvent(previewOf(useDeferredValue(useForm())));
  return (
    <View style={styles.strip}>
      <Text style={styles.label}>
        미리보기: <Text style={styles.accent}>퀼로라 보상마켓</Text> 노출 예시
      </Text>
      <RewardMarketColumnEvent
        item={event}
        listScope={event.electionMode ? 'election' : 'reward'}
        placementType="eventadd_executive_preview"
        disabled
        isPreview
      />
    </View>
  );
}

const { colors } = QUILLORA_TOKENS;

const styles = StyleSheet.create({
  strip: { paddingTop: 4, paddingHorizontal: 12 },
  label: { marginBottom: 4, fontSize: 12, lineHeight: 17, color: colors.secondary },
  accent: { fontWeight: '700', color: colors.brandPrimary },
});
