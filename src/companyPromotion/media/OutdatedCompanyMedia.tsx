import { View } from 'react-native';
import { writeForm } from '@/eventForm/formFields';
import { pageStyles } from '@/eventForm/styles/pageStyles';
import { LineButton } from '@/ui/controls/LineButton';
import { Text } from '@/ui/controls/Text';
import { mediaPanelStyles } from './mediaPanelStyles';

/** The advertiser decides when their pictures give way to new ones: an emptied list is filled by itself. */
export const OutdatedCompanyMedia = () => (
  <View role="status" aria-live="polite" style={[pageStyles.card, { gap: 12 }]}>
    <Text style={mediaPanelStyles.title}>사진을 새로 준비해 주세요</Text>
    <Text style={mediaPanelStyles.text}>
      이벤트 제목이나 주문판이 바뀌어, 앞서 만든 사진으로는 등록을 신청할 수 없어요.
    </Text>
    <LineButton isAccent text="지금 제목으로 사진 새로 만들기" onPress={() => writeForm({ images: [] })} />
  </View>
);
