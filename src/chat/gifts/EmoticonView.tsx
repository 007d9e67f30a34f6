import { StyleSheet, View } from 'react-native';
import { S3_URL_MIRVO } from '@/core/config/services';
import { APIfetch } from '@/core/http/calls';
import { useAnswer } from '@/core/loading';
import type { MirvoInfo } from '@/core/records/chat';
import { HighlightPressable } from '@/ui/controls/HighlightPressable';
import { Picture } from '@/ui/controls/Picture';
import { Text } from '@/ui/controls/Text';

interface EmoticonViewProps {
  setMirvoPreView: (gift: MirvoInfo) => void;
  /** The panel takes the keyboard's place. */
  keyboardHeight: number;
}

const loadGifts = () =>
  APIfetch('loadMirvoList', {}, { silentNetworkAlert: true }).then(
    ({ data }) => data?.mirvoList ?? [],
    () => [],
  );

/** The gifts that can be sent. */
export function EmoticonView({ setMirvoPreView, keyboardHeight }: EmoticonViewProps) {
  const gifts = useAnswer('gifts', loadGifts);
  return (
    <View style={[styles.panel, { height: keyboardHeight }]}>
      {gifts?.length === 0 && <Text>보낼 수 있는 이모티콘이 없어요.</Text>}
      {gifts?.map((gift) => (
        <HighlightPressable key={String(gift.ad_mirvo)} onPress={() => setMirvoPreView(gift)}>
          <Picture source={`${S3_URL_MIRVO}${gift.ad_mirvo}_thumb`} style={styles.gift} />
        </HighlightPressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', padding: 20, gap: 20 },
  gift: { width: 64, height: 64 },
});
