import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { collectEventAddPreviewPayloadFromAtoms } from '@/registration/preview/previewData';
import { Text } from '@/ui/controls/Text';
import { t } from '@/ui/copy/t';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { QUILLORA_TOKENS } from '@/ui/theme/tokens';

/** Opens the event page with the registration as it stands in its form. */
export default function EventPagePreviewScreen() {
  const navigation = useNavigation();
  useEffect(() => {
    navigation.replace('EventPage', { preview: true, previewData: collectEventAddPreviewPayloadFromAtoms() });
  }, [navigation]);
  return (
    <View style={styles.page}>
      <ActivityIndicator size="large" color={QUILLORA_TOKENS.colors.brandPrimary} />
      <Text style={styles.text}>{t('RM_EVENTPAGE_JSX_813C6BE8')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, backgroundColor: '#FFFFFF' },
  text: { fontSize: 15, color: '#747379' },
});
